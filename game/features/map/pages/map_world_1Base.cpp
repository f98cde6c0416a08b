/*
 * Sets out a desert map page as fixed tables and hands them to one PageLayout. Its route makes
 * three long passes: right at y 470 to 515, back left at y 307 to 349, then right again at y 131
 * to 147. The sand field fills the middle pass, so changes to that stretch of the route touch the
 * densest part of the scenery. All coordinates are written by hand and do not depend on one
 * another in code.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 2: the great desert.
namespace mapArt::chapter2 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 729, 0},
};

// The desert6 entries cover x 218 to 649 and y 238 to 392, placed closely and without a regular
// grid. Five mountains near the right side are repeated on map_world_2Base with x less 960, for
// example {mountain5, 824, 6} here and {mountain5, -136, 6} there. Edit such pairs together so
// that the mountain still meets its other half.
constexpr MapPiece scenery[] = {
    {desert3, 716, 211},   {desert8, 376, 222},   {desert8, 425, 223},   {desert6, 615, 238},
    {desert6, 486, 254},   {desert6, 330, 256},   {desert6, 570, 259},   {desert6, 270, 262},
    {desert6, 383, 267},   {desert6, 437, 268},   {desert6, 523, 271},   {desert3, 732, 249},
    {desert6, 608, 277},   {desert6, 231, 279},   {desert6, 300, 282},   {desert6, 481, 289},
    {desert6, 407, 290},   {desert6, 554, 290},   {desert6, 350, 291},   {desert6, 649, 293},
    {desert3, 759, 278},   {desert6, 259, 302},   {desert3, 709, 279},   {desert6, 447, 307},
    {desert6, 313, 310},   {desert6, 519, 310},   {desert6, 593, 310},   {desert6, 382, 311},
    {desert6, 648, 317},   {desert6, 218, 318},   {desert6, 269, 326},   {desert6, 484, 328},
    {desert6, 346, 329},   {desert6, 425, 329},   {desert6, 556, 329},   {desert6, 609, 333},
    {desert6, 306, 345},   {desert6, 382, 346},   {desert6, 524, 348},   {desert6, 247, 349},
    {desert6, 453, 349},   {desert6, 577, 351},   {desert3, 723, 331},   {desert6, 634, 357},
    {desert8, 204, 350},   {desert6, 412, 365},   {desert6, 285, 368},   {desert7, 346, 372},
    {desert7, 512, 376},   {desert7, 566, 376},   {desert7, 470, 376},   {desert6, 383, 385},
    {desert8, 238, 373},   {desert3, 716, 365},   {desert6, 300, 391},   {desert6, 537, 392},
    {desert8, 652, 378},   {desert8, 578, 384},   {rift2, 543, 169},     {rift1, 342, 375},
    {mountain1, 513, 19},  {mountain1, 90, 28},   {mountain1, 397, 28},  {mountain1, 588, 30},
    {mountain1, 671, 30},  {mountain1, 737, 31},  {mountain1, 538, 45},  {mountain5, 824, 6},
    {mountain5, 191, 8},   {mountain5, 301, 8},   {mountain5, 433, 8},   {mountain5, 108, 17},
    {mountain9, -22, 322}, {mountain3, -74, 22},  {tree9, 50, 86},       {tree8, 98, 137},
    {tree8, 77, 146},      {tree8, 99, 155},      {tree8, 93, 172},      {mountain3, -55, 84},
    {tree6, 76, 213},      {tree6, 104, 214},     {grave3, 749, 228},    {city1, 310, 207},
    {tree6, 90, 231},      {mountain3, -70, 150}, {mountain5, 839, 180}, {mountain3, -60, 236},
    {tree10, 22, 275},     {tree6, 21, 363},      {mountain5, 863, 286}, {tree6, 76, 373},
    {tree6, 104, 373},     {tree6, 128, 373},     {tree6, 47, 374},      {tree6, 28, 385},
    {tree6, 60, 392},      {tree6, 93, 393},      {tree6, 214, 535},     {tree9, 33, 520},
    {tree9, 87, 520},      {mountain1, 581, 532}, {mountain1, 520, 538}, {tree9, 151, 534},
    {mountain1, 421, 544}, {mountain1, 743, 556}, {mountain4, 348, 553}, {mountain4, 673, 553},
    {mountain4, 240, 554}, {mountain4, 603, 554}, {mountain4, 468, 555}, {tree9, 51, 559},
    {tree9, 108, 559},     {mountain4, 536, 559}, {mountain5, 824, 500}, {mountain1, 940, 566},
};

// Kept in walking order. The first piece, at (8, 458), leads in from the left edge to the stage at
// (84, 470); the other 20 each join two neighbouring stages, which makes 21 pieces for 21 stages.
constexpr MapPiece trail[] = {
    {stones3, 8, 458},   {stones1, 124, 458}, {stones1, 249, 477}, {stones1, 394, 497},
    {stones1, 520, 496}, {stones1, 640, 493}, {stones1, 764, 495}, {stones5, 844, 461},
    {stones7, 851, 381}, {stones2, 747, 327}, {stones1, 630, 330}, {stones1, 511, 324},
    {stones2, 375, 326}, {stones1, 258, 312}, {stones5, 185, 241}, {stones4, 219, 156},
    {stones1, 326, 126}, {stones1, 445, 120}, {stones1, 580, 117}, {stones1, 689, 118},
    {stones1, 795, 124},
};

// Every third stage is a boss, with bigBoss at the 9th and the 21st. Inserting a stage shifts that
// rhythm for all the entries after it.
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

// The lambda runs once, during initialization. Its using directive stays inside its body, so short
// names such as trail and stages do not spill into the global namespace.
const PageLayout map_world_1Base = [] {
    using namespace mapArt::chapter2;
    // 25 plus the 21 stages gives 46, the number passed by map_world_2Base.
    return PageLayout{25, strips, scenery, trail, stages};
}();
