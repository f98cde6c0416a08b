/*
 * Defines a map page of woods and graves as constant tables, combined into one PageLayout at
 * startup or earlier. The route enters at the left, climbs and falls through the graveyard, and
 * finishes in the lower numbers of the right-hand woods' far corner at (881, 522). Scenery and
 * route are separate lists in the same coordinates, so a change to one has to be compared with the
 * other by eye.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 4: dark woods, and a moor with a graveyard.
namespace mapArt::chapter4 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 732, 0},
};

// The first four entries repeat the right-edge mountains of map_world_2Base with x less 960: 1019
// - 960 = 59 at y 75. They lead the list as a block, which makes the pair easy to compare. {tree2,
// 862, 300} crosses the other edge and returns on map_world_4Base as {tree2, -98, 300}. The nine
// tree7 entries at y 578 and 579 form a hedge from x 687 to 913, with uneven gaps of 23 to 35 that
// keep it from looking like a pattern.
constexpr MapPiece scenery[] = {
    {mountain3, 33, 14, mirror},   {mountain3, 59, 75, mirror},   {mountain3, 47, 129, mirror},  {mountain3, 43, 198, mirror},
    {desert4, 64, 362},            {desert4, 0, 369},             {desert2, 88, 384},            {desert2, 14, 393},
    {desert2, 83, 429},            {desert4, 442, 291},           {desert4, 463, 319},           {desert5, 397, 350},
    {desert2, 403, 309},           {desert4, 408, 346},           {desert2, 353, 352},           {desert4, 328, 386},
    {desert3, 387, 382},           {desert5, 327, 577},           {desert2, 341, 555},           {desert2, 407, 556},
    {lake2, 657, 169},             {desert1, 146, 363},           {desert1, 21, 376},            {desert1, 85, 385},
    {desert1, 142, 412},           {desert1, 408, 569},           {mountain2, 55, 8},            {mountain2, 233, 8},
    {mountain2, 64, 48},           {tree2, 799, 8},               {tree7, 896, 98},              {tree1, 412, 8},
    {tree7, 896, 123},             {tree7, 671, 141},             {tree7, 882, 141},             {tree7, 693, 142},
    {tree7, 717, 142},             {tree7, 913, 144},             {tree2, 426, 62},              {tree7, 757, 152},
    {tree7, 483, 153},             {tree7, 506, 158},             {tree7, 898, 161},             {tree4, 292, 157},
    {tree7, 491, 175},             {tree7, 514, 180},             {grave1, 452, 199},            {tree7, 903, 188},
    {desert2, -12, 440},           {desert2, -12, 486},           {desert4, 74, 465},            {desert4, 97, 491},
    {desert2, 72, 513},            {desert4, 75, 550},            {desert2, 190, 554},           {desert2, 252, 558},
    {desert1, 37, 425},            {desert1, 94, 491},            {desert1, 0, 507},             {desert1, 57, 534},
    {desert1, 130, 534},           {desert1, 0, 561},             {desert1, 249, 568},           {desert1, 332, 570},
    {desert1, 94, 577},            {city1, 230, 182},             {tree7, 497, 199},             {mountain3, 135, 112, mirror},
    {tree7, 904, 215},             {grave3, 462, 230},            {grave1, 427, 236},            {grave3, 500, 245},
    {tree7, 892, 234},             {tree7, 909, 251},             {grave4, 463, 269},            {grave1, 429, 274},
    {tree7, 891, 264},             {house1, 188, 249},            {tree7, 638, 274},             {grave3, 496, 297},
    {grave2, 526, 327},            {house1, 143, 294},            {grave1, 533, 354},            {tree3, 614, 300},
    {tree7, 787, 374},             {grave4, 314, 396},            {tree2, 862, 300},             {grave5, 358, 314},
    {tree7, 903, 394},             {tree7, 791, 397},             {tree3, 604, 344},             {tree7, 885, 409},
    {tree7, 659, 410},             {grave1, 347, 427},            {tree7, 620, 416},             {tree2, 789, 331},
    {grave3, 303, 437},            {tree7, 637, 435},             {tree7, 619, 454},             {tree7, 638, 468},
    {tree7, 621, 483},             {tree7, 643, 490},             {tree7, 687, 578},             {tree7, 711, 578},
    {tree7, 773, 578},             {tree7, 859, 578},             {tree7, 885, 578},             {tree7, 746, 579},
    {tree7, 805, 579},             {tree7, 828, 579},             {tree7, 913, 579},             {tree2, 505, 498},
    {tree2, 592, 498},
};

// Partly out of walking order. The fifth piece, at (373, 218), joins stages 5 and 6, while the
// step from stage 4 to stage 5 is the flipped piece at (389, 164) much further down. The first
// piece, at (0, 324), leads in to the stage at (66, 326), so 21 stages have 21 pieces.
constexpr MapPiece trail[] = {
    {stones3, 0, 324},         {stones4, 88, 268},        {stones4, 171, 172},       {stones2, 287, 100},
    {stones5, 373, 218},       {stones4, 288, 320},       {stones5, 810, 171, flip}, {stones7, 240, 422},
    {stones3, 439, 485},       {stones5, 726, 516, flip}, {stones4, 530, 436},       {stones6, 569, 346},
    {stones7, 577, 225},       {stones4, 608, 137},       {stones5, 389, 164, flip}, {stones1, 692, 98},
    {stones7, 834, 226},       {stones4, 795, 306},       {stones6, 729, 390},       {stones2, 274, 543, flip},
    {stones1, 799, 514},
};

// Every third stage is a boss, and bigBoss stands at the 9th and the 21st. Moving one stage
// usually affects two trail pieces, the one before it and the one after it.
constexpr MapPiece stages[] = {
    {plain, 66, 326},    {plain, 146, 242},   {boss, 238, 129},    {plain, 366, 106},
    {plain, 428, 190},   {boss, 351, 285},    {plain, 266, 382},   {plain, 252, 495},
    {bigBoss, 379, 521}, {plain, 519, 486},   {plain, 578, 418},   {boss, 599, 301},
    {plain, 593, 189},   {plain, 661, 118},   {boss, 767, 111},    {plain, 851, 192},
    {plain, 854, 294},   {boss, 767, 355},    {plain, 730, 452},   {plain, 771, 536},
    {bigBoss, 881, 522},
};
// clang-format on

}  // namespace mapArt::chapter4

// The tables are constexpr, so they hold their values before any run-time initialization begins,
// whatever order the program's files are initialized in.
const PageLayout map_world_3Base = [] {
    using namespace mapArt::chapter4;
    // strips, scenery and trail share the element type MapPiece, so the compiler may accept two of
    // them swapped. Keep this order. 67 + 21 stages = 88, the number on map_world_4Base.
    return PageLayout{67, strips, scenery, trail, stages};
}();
