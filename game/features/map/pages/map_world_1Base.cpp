#include "game/features/map/pages/PageLayout.h"

// Chapter 2: the great desert.
namespace mapArt::chapter2 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 729, 0},
};

constexpr MapPiece scenery[] = {
    {desert6, 575, 176},   {desert6, 493, 181},   {desert6, 255, 186},   {desert6, 321, 186},
    {desert6, 683, 196},   {desert3, 774, 174},   {desert8, 436, 185},   {desert6, 541, 199},
    {desert6, 623, 201},   {desert6, 211, 205},   {desert6, 287, 210},   {desert8, 381, 199},
    {desert3, 843, 194},   {desert8, 478, 208},   {desert3, 734, 204},   {desert3, 791, 213},
    {desert3, 686, 226},   {desert6, 311, 286},   {desert6, 467, 286},   {desert6, 653, 299},
    {desert6, 554, 300},   {desert6, 409, 304},   {desert6, 273, 308},   {desert6, 349, 311},
    {desert6, 492, 311},   {desert6, 605, 316},   {desert6, 546, 327},   {desert6, 441, 328},
    {desert6, 644, 339},   {desert6, 309, 371},   {desert6, 446, 385},   {desert8, 216, 379},
    {desert6, 371, 392},   {desert6, 289, 396},   {desert6, 561, 399},   {desert3, 672, 377},
    {desert6, 500, 401},   {desert8, 728, 397},   {desert6, 238, 414},   {desert6, 438, 414},
    {desert8, 623, 401},   {desert6, 339, 415},   {desert6, 672, 422},   {desert6, 533, 424},
    {desert6, 352, 470},   {desert6, 241, 474},   {desert6, 657, 480},   {desert6, 465, 484},
    {desert6, 297, 485},   {desert6, 597, 485},   {desert6, 531, 486},   {desert6, 402, 488},
    {desert6, 247, 502},   {desert6, 492, 508},   {desert7, 257, 541},   {desert7, 391, 541},
    {desert7, 492, 541},   {desert7, 324, 542},   {rift2, 543, 169},     {rift1, 342, 375},
    {mountain1, 525, 21},  {mountain1, 401, 26},  {mountain1, 90, 28},   {mountain1, 589, 29},
    {mountain1, 671, 30},  {mountain1, 737, 31},  {mountain1, 542, 49},  {mountain5, 824, 6},
    {mountain5, 191, 8},   {mountain5, 300, 8},   {mountain5, 434, 8},   {mountain5, 108, 17},
    {tree9, 52, 82},       {mountain3, -74, 22},  {tree8, 122, 122},     {tree8, 98, 132},
    {tree9, 32, 120},      {tree8, 94, 155},      {tree8, 90, 178},      {mountain3, -55, 84},
    {tree6, 76, 213},      {tree6, 103, 218},     {grave3, 748, 229},    {city1, 310, 207},
    {mountain3, -70, 150}, {tree6, 86, 240},      {mountain5, 839, 180}, {mountain3, -60, 236},
    {tree10, 22, 275},     {tree6, 40, 356},      {mountain5, 863, 286}, {tree6, 18, 372},
    {tree6, 102, 373},     {tree6, 128, 373},     {tree6, 63, 374},      {tree6, 40, 386},
    {tree6, 84, 394},      {tree9, 79, 505},      {tree6, 194, 527},     {mountain9, -22, 560},
    {tree6, 219, 537},     {mountain1, 581, 532}, {mountain1, 522, 536}, {mountain1, 421, 544},
    {tree9, 36, 537},      {tree9, 110, 539},     {mountain1, 742, 555}, {tree9, 163, 553},
    {mountain4, 348, 553}, {mountain4, 236, 554}, {mountain4, 471, 554}, {mountain4, 603, 554},
    {mountain4, 670, 555}, {mountain4, 537, 560}, {mountain5, 824, 500}, {mountain1, 414, 572},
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
