/*
 * Lays out one map page from four tables of pieces, each a picture with two coordinates and at
 * times a tag such as mirror or flip. The stages table gives the route, the trail fills the gaps
 * between stages with stones, and strips and scenery make the land around them. All of them fit
 * one coordinate space, so moving a stage means moving the stones on both sides of it too. The
 * lambda at the end joins the tables with a number that depends on the stages of the pages before.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 7: moor and red clay, then a castle in a wood in blossom.
namespace mapArt::chapter7 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 729, 0},
};

// Trees at the right edge have a twin on the next page, about 960 less across and at the same
// height: {tree8, 929, 270} is {tree8, -31, 270} there, and {tree9, 882, 200} is {tree9, -78,
// 200}. Move both together, or the wood no longer lines up at the seam. The rows carry no depth,
// so their order is all they offer to rank overlapping pieces. From {tree13, 710, 344} on, the
// trees run by rising second coordinate up to 557.
constexpr MapPiece scenery[] = {
    {mountain4, -123, 380},       {mountain3, 38, 21},          {desert2, 134, 203},          {desert2, 107, 345},
    {desert2, 185, 348},          {desert1, 174, 324},          {desert3, 402, 114},          {desert3, 325, 119},
    {desert3, 248, 141},          {desert3, 370, 146},          {desert3, 421, 146},          {desert3, 304, 150},
    {desert3, 248, 175},          {desert3, 339, 177},          {desert2, 180, 225},          {desert2, 94, 228},
    {desert2, 141, 252},          {desert3, 316, 260},          {desert2, 198, 263},          {desert3, 397, 265},
    {desert3, 481, 266},          {desert3, 439, 286},          {desert3, 343, 290},          {desert3, 392, 299},
    {desert6, 374, 342},          {boat, 184, 317},             {desert3, 485, 304},          {house1, 459, 274},
    {grave4, 454, 141},           {grave1, 419, 138},           {tree13, 772, 291},           {city2, 539, 457},
    {tree10, 770, 21},            {tree9, 890, 129},            {tree8, 597, 150},            {desert3, 317, 319},
    {desert6, 374, 366},          {desert2, 53, 359},           {desert6, 375, 390},          {desert2, 147, 377},
    {desert2, 60, 395},           {desert2, 136, 410},          {desert2, 190, 424},          {desert2, 147, 448},
    {desert2, 100, 470},          {desert2, 153, 484},          {desert2, 14, 503},           {desert2, 89, 517},
    {desert2, 195, 520},          {desert2, 37, 534},           {desert2, 141, 534},          {desert2, 248, 534},
    {desert2, 309, 534},          {desert1, 170, 259},          {desert1, 142, 369},          {desert1, 147, 416},
    {desert1, 187, 457},          {desert1, 225, 498},          {desert1, 148, 501},          {desert1, 338, 543},
    {desert1, 254, 544},          {desert1, 184, 546},          {desert1, 52, 548},           {desert1, 117, 548},
    {mountain4, 272, 21, mirror}, {mountain4, 338, 21, mirror}, {mountain4, 520, 21, mirror}, {tree10, 831, 23},
    {mountain3, 91, 21},          {tree10, 683, 25},            {mountain3, 36, 41, mirror},  {grave1, 355, 144},
    {grave1, 253, 150},           {grave1, 317, 155},           {grave4, 383, 163},           {grave1, 437, 171},
    {tree9, 640, 136},            {grave4, 274, 174},           {grave4, 339, 178},           {tree9, 689, 153},
    {mountain3, 66, 95, mirror},  {grave1, 309, 202},           {tree9, 882, 200},            {tree8, 814, 239},
    {tree8, 840, 240},            {tree8, 826, 254},            {grave1, 426, 273},           {tree8, 929, 270},
    {tree9, 851, 246},            {grave1, 356, 284},           {grave1, 390, 286},           {grave1, 567, 286},
    {mountain3, 57, 196, mirror}, {grave1, 537, 303},           {grave1, 327, 304},           {tree13, 704, 304},
    {tree13, 750, 305},           {tree13, 727, 306},           {grave1, 363, 319},           {tree13, 675, 308},
    {tree13, 771, 316},           {mountain4, 69, 290, mirror}, {grave1, 519, 333},           {tree13, 724, 326},
    {grave1, 335, 338},           {tree13, 697, 327},           {tree13, 752, 328},           {tree13, 674, 329},
    {house1, 399, 311},           {tree13, 710, 344},           {tree13, 735, 354},           {tree13, 758, 358},
    {tree13, 773, 374},           {tree13, 740, 376},           {tree13, 755, 392},           {tree13, 780, 395},
    {tree13, 762, 412},           {tree13, 786, 416},           {tree13, 740, 418},           {tree13, 514, 466},
    {tree13, 495, 479},           {tree13, 676, 494},           {tree13, 502, 498},           {tree13, 425, 512},
    {tree13, 462, 514},           {tree13, 487, 514},           {tree13, 698, 514},           {tree13, 673, 519},
    {tree13, 854, 530},           {tree13, 448, 531},           {tree13, 500, 531},           {tree13, 712, 531},
    {tree13, 416, 532},           {tree13, 472, 534},           {tree13, 913, 535},           {tree13, 530, 536},
    {tree13, 657, 536},           {tree13, 689, 537},           {tree13, 553, 541},           {tree13, 618, 541},
    {tree13, 594, 546},           {tree13, 431, 547},           {tree13, 890, 548},           {tree13, 639, 549},
    {tree13, 867, 550},           {tree13, 455, 551},           {tree13, 705, 551},           {tree13, 408, 552},
    {tree13, 503, 553},           {tree13, 671, 553},           {tree13, 815, 554},           {tree13, 844, 554},
    {tree13, 479, 555},           {tree13, 913, 556},           {tree13, 531, 557},           {tree13, 571, 557},
    {tree13, 739, 557},           {tree13, 763, 557},           {tree13, 787, 557},           {city1, 523, 140},
};

// Of the 24 pieces, 23 fill the gaps between the 24 stages, and the last, at -24, 486, leads in
// from the left. The rows follow the route except the first, which lies between the seventh stage
// at 509, 110 and the eighth at 626, 106. For stones2 and stones4, flip suits a gap where both
// coordinates grow together, as from 298, 395 to 365, 460.
constexpr MapPiece trail[] = {
    {stones1, 546, 88},        {stones4, 58, 438},        {stones7, 95, 343},        {stones7, 116, 227},
    {stones4, 172, 143},       {stones2, 274, 97},        {stones1, 420, 91},        {stones1, 663, 92},
    {stones4, 768, 169, flip}, {stones5, 782, 202},       {stones1, 696, 238},       {stones1, 544, 233},
    {stones1, 434, 226},       {stones4, 334, 243},       {stones5, 279, 363, flip}, {stones4, 313, 448, flip},
    {stones2, 392, 485, flip}, {stones4, 481, 417},       {stones2, 556, 380},       {stones2, 640, 438, flip},
    {stones4, 728, 508, flip}, {stones2, 806, 501},       {stones6, 870, 467, flip}, {stones1, -24, 486},
};

// The order is the route. Each third entry is a boss, with a bigBoss in twelfth and last place, so
// a stage put in the middle shifts this rhythm for those after it.
constexpr MapPiece stages[] = {
    {plain, 41, 492},    {plain, 111, 416},   {boss, 116, 297},    {plain, 150, 197},
    {plain, 231, 122},   {boss, 361, 104},    {plain, 509, 110},   {plain, 626, 106},
    {boss, 743, 111},    {plain, 825, 182},   {plain, 775, 254},   {bigBoss, 638, 255},
    {plain, 504, 246},   {plain, 402, 238},   {boss, 296, 283},    {plain, 298, 395},
    {plain, 365, 460},   {boss, 463, 470},    {plain, 531, 402},   {plain, 619, 390},
    {boss, 703, 450},    {plain, 785, 521},   {plain, 865, 502},   {bigBoss, 868, 375},
};
// clang-format on

}  // namespace mapArt::chapter7

const PageLayout map_world_6Base = [] {
    using namespace mapArt::chapter7;
    // The number moves with the stages: 130 plus the 24 here gives 154, the number of the next
    // page. A stage more or less here therefore changes the numbers of the pages that follow.
    return PageLayout{130, strips, scenery, trail, stages};
}();
