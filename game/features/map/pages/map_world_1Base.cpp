#include "game/features/map/pages/PageLayout.h"

// Chapter 2: the great desert.
namespace mapArt::chapter2 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 729, 0},
};

constexpr MapPiece scenery[] = {
    {desert8, 377, 198},   {desert8, 427, 198},   {desert3, 731, 190},   {desert6, 615, 244},
    {desert3, 729, 225},   {desert6, 382, 252},   {desert6, 270, 255},   {desert6, 327, 257},
    {desert6, 518, 258},   {desert6, 579, 262},   {desert6, 648, 262},   {desert6, 443, 264},
    {desert6, 376, 277},   {desert6, 259, 278},   {desert6, 616, 280},   {desert6, 502, 281},
    {desert6, 316, 282},   {desert6, 554, 285},   {desert3, 731, 263},   {desert6, 429, 287},
    {desert6, 666, 288},   {desert6, 225, 298},   {desert6, 279, 300},   {desert6, 383, 301},
    {desert6, 473, 302},   {desert6, 331, 305},   {desert6, 612, 305},   {desert6, 559, 309},
    {desert6, 671, 313},   {desert6, 428, 315},   {desert6, 253, 322},   {desert6, 502, 323},
    {desert6, 378, 325},   {desert6, 315, 328},   {desert6, 639, 331},   {desert6, 552, 333},
    {desert3, 735, 314},   {desert6, 425, 338},   {desert6, 219, 344},   {desert6, 272, 344},
    {desert6, 348, 346},   {desert6, 477, 346},   {desert6, 603, 349},   {desert6, 659, 354},
    {desert6, 553, 357},   {desert6, 435, 361},   {desert6, 277, 368},   {desert3, 735, 349},
    {desert6, 606, 373},   {desert8, 182, 369},   {desert8, 236, 385},   {desert3, 738, 384},
    {desert8, 634, 399},   {desert8, 684, 399},   {desert7, 385, 438},   {desert7, 447, 439},
    {desert7, 500, 440},   {desert7, 565, 441},   {rift2, 543, 169},     {rift1, 342, 375},
    {mountain1, 513, 19},  {mountain1, 90, 28},   {mountain1, 397, 28},  {mountain1, 588, 30},
    {mountain1, 671, 30},  {mountain1, 737, 31},  {mountain1, 538, 45},  {mountain5, 824, 6},
    {mountain5, 191, 8},   {mountain5, 301, 8},   {mountain5, 433, 8},   {mountain5, 108, 17},
    {mountain3, -74, 22},  {tree9, 50, 86},       {tree8, 98, 137},      {tree8, 77, 146},
    {tree8, 99, 155},      {tree8, 93, 172},      {mountain3, -55, 84},  {tree6, 76, 213},
    {tree6, 104, 214},     {grave3, 749, 228},    {city1, 310, 207},     {tree6, 90, 231},
    {mountain3, -70, 150}, {mountain5, 839, 180}, {mountain3, -60, 236}, {tree10, 22, 275},
    {tree6, 21, 363},      {mountain5, 863, 286}, {tree6, 76, 373},      {tree6, 104, 373},
    {tree6, 128, 373},     {tree6, 47, 374},      {tree6, 28, 385},      {tree6, 60, 392},
    {tree6, 93, 393},      {mountain9, -22, 560}, {tree6, 214, 535},     {tree9, 33, 520},
    {tree9, 87, 520},      {mountain1, 581, 532}, {mountain1, 520, 538}, {tree9, 151, 534},
    {mountain1, 421, 544}, {mountain1, 743, 556}, {mountain4, 348, 553}, {mountain4, 673, 553},
    {mountain4, 240, 554}, {mountain4, 603, 554}, {mountain4, 468, 555}, {tree9, 51, 559},
    {tree9, 108, 559},     {mountain4, 536, 559}, {mountain5, 824, 500}, {mountain1, 414, 572},
};

constexpr MapPiece trail[] = {
    {stones3, 8, 458},   {stones1, 124, 458}, {stones1, 249, 477}, {stones1, 394, 497},
    {stones1, 520, 496}, {stones1, 640, 493}, {stones1, 764, 495}, {stones5, 844, 461},
    {stones7, 851, 381}, {stones2, 747, 327}, {stones1, 630, 330}, {stones1, 511, 324},
    {stones2, 375, 326}, {stones1, 258, 312}, {stones5, 185, 241}, {stones4, 219, 156},
    {stones1, 326, 126}, {stones1, 445, 120}, {stones1, 580, 117}, {stones1, 689, 118},
    {stones1, 795, 124},
};

constexpr MapPiece stages[] = {
    {plain, 84, 470},    {plain, 202, 478},   {boss, 340, 511},    {plain, 479, 515},
    {plain, 599, 509},   {boss, 725, 510},    {plain, 834, 512},   {plain, 892, 443},
    {bigBoss, 840, 336}, {plain, 708, 349},   {plain, 590, 345},   {boss, 463, 336},
    {plain, 330, 349},   {plain, 224, 307},   {boss, 181, 201},    {plain, 288, 147},
    {plain, 402, 137},   {boss, 532, 136},    {plain, 659, 131},   {plain, 756, 137},
    {bigBoss, 888, 146},
};
// clang-format on

}  // namespace mapArt::chapter2

const PageLayout map_world_1Base = [] {
    using namespace mapArt::chapter2;
    return PageLayout{25, strips, scenery, trail, stages};
}();
