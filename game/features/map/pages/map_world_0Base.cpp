#include "game/features/map/pages/PageLayout.h"

// Chapter 1: from the coast through fields and a village to the first mountains.
namespace mapArt::chapter1 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 287, 0}, {coast, 0, 0},    {meadow, 506, 0}, {meadow, 730, 0},
};

constexpr MapPiece scenery[] = {
    {desert6, 642, 65},    {desert6, 733, 65},    {desert8, 693, 80},    {desert8, 611, 85},
    {desert8, 766, 86},    {desert6, 653, 111},   {desert6, 778, 123},   {desert8, 725, 111},
    {desert8, 639, 174},   {desert6, 640, 212},   {farmland2, 30, 315},  {farmland2, 69, 327},
    {farmland2, 30, 353},  {farmland2, 61, 381},  {lake2, 253, 349},     {rift2, 423, 376},
    {mountain1, 201, 18},  {mountain1, 80, 30},   {mountain1, 148, 31},  {mountain1, 198, 47},
    {mountain9, 744, 95},  {mountain5, 304, 8},   {mountain5, 372, 8},   {mountain9, 741, 120},
    {mountain3, 886, 22},  {mountain3, 905, 84},  {tree8, 512, 197},     {house5, 148, 206},
    {tree8, 535, 209},     {house5, 123, 215},    {house6, 84, 221},     {mountain3, 890, 150},
    {grave4, 483, 249},    {grave4, 439, 265},    {mountain2, 523, 228}, {grave4, 489, 286},
    {tree10, 248, 198},    {house3, 65, 264},     {grave4, 443, 300},    {mountain5, 576, 213},
    {mountain7, 658, 255}, {mountain3, 900, 236}, {mountain2, 618, 287}, {mountain9, 409, 411},
    {tree9, 729, 404},     {tree8, 745, 475},     {mountain3, 36, 394},  {tree8, 759, 495},
    {tree8, 731, 499},     {mountain5, 57, 437},  {mountain3, 30, 452},  {tree6, 251, 535},
    {mountain9, 938, 560}, {tree6, 205, 538},     {tree6, 288, 543},     {mountain1, 644, 532},
    {tree6, 229, 547},     {tree8, 427, 566},     {tree6, 266, 559},     {tree6, 305, 563},
    {tree8, 496, 577},     {mountain1, 682, 555}, {mountain1, 600, 556}, {tree6, 206, 568},
    {tree8, 411, 584},     {tree8, 471, 584},     {mountain1, 542, 560}, {tree8, 442, 585},
    {mountain2, 737, 534}, {mountain2, 820, 534}, {mountain5, 41, 496},  {tree8, 518, 590},
    {tree6, 286, 583},     {tree6, 323, 583},
};

constexpr MapPiece trail[] = {
    {stones2, 128, 124},         {stones2, 256, 118, mirror}, {stones5, 261, 182},         {stones5, 220, 254},
    {stones5, 178, 325},         {stones5, 226, 424, mirror}, {stones2, 288, 474, mirror}, {stones2, 355, 499, mirror},
    {stones1, 463, 510},         {stones2, 553, 502},         {stones3, 629, 462},         {stones2, 656, 393, mirror},
    {stones2, 581, 357, mirror}, {stones1, 447, 340},         {stones5, 404, 278},         {stones5, 440, 196},
    {stones2, 509, 143},         {stones2, 683, 137, mirror}, {stones2, 752, 155, mirror}, {stones5, 824, 189, mirror},
    {stones5, 894, 424, mirror}, {stones7, 824, 290},         {stones7, 836, 363},
};

constexpr MapPiece stages[] = {
    {plain, 98, 148},    {plain, 196, 134},   {boss, 301, 150},    {plain, 260, 240},
    {plain, 218, 302},   {boss, 172, 388},    {plain, 238, 468},   {plain, 304, 507},
    {bigBoss, 414, 518}, {plain, 533, 533},   {plain, 610, 503},   {boss, 691, 451},
    {plain, 599, 394},   {plain, 517, 362},   {boss, 408, 350},    {plain, 435, 246},
    {plain, 482, 180},   {bigBoss, 588, 133}, {plain, 697, 166},   {plain, 771, 184},
    {boss, 830, 260},    {plain, 854, 346},   {plain, 856, 413},   {bigBoss, 876, 502},
};
// clang-format on

}  // namespace mapArt::chapter1

const PageLayout map_world_0Base = [] {
    using namespace mapArt::chapter1;
    return PageLayout{1, strips, scenery, trail, stages};
}();
