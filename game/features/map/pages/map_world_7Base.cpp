/*
 * Builds a map page that continues map_world_6Base on the right. The route enters at the left
 * border, circles the lakes, crosses the ridge once and winds down through the farmland to the
 * right edge. Stages, stones and scenery are separate tables that agree only through their
 * coordinates, so a change in one has to be checked against the others.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 8: the lakes, a ridge, and farms on red clay.
namespace mapArt::chapter8 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 731, 0},
};

// The first rows with negative coordinates repeat trees from the right edge of the page before.
// The mountain4 rows form the ridge, between 405 and 466 across. They stand 42 to 53 apart in
// height, save for one gap from 64 to 170, and there the trail passes, with its stones at 449,
// 118. A mountain put into that gap would block the path. Each boat comes after the lake it sits
// on, as 354, 229 after {lake1, 315, 190}.
constexpr MapPiece scenery[] = {
    {tree9, -68, 129},         {tree10, -128, 23},        {tree9, -78, 200},         {tree8, -31, 270},
    {tree8, -4, 120},          {tree8, -3, 305},          {lake2, 53, 45},           {lake1, 29, 270},
    {desert2, 253, 268},       {desert2, 206, 287},       {desert2, 148, 293},       {desert2, 46, 428},
    {desert2, 0, 454},         {desert2, 69, 459},        {desert2, 117, 481},       {desert2, -4, 492},
    {desert2, 171, 508},       {desert2, 224, 533},       {lake2, 199, 175},         {lake2, 144, 303, turn},
    {lake1, 315, 190},         {boat, 354, 229},          {mountain4, 405, 64},      {tree4, 281, 23},
    {desert3, 632, 73},        {desert3, 714, 73},        {desert3, 771, 74},        {desert3, 846, 75},
    {desert3, 534, 76},        {desert3, 898, 76},        {desert3, 672, 93},        {desert3, 591, 98},
    {desert3, 803, 100},       {desert3, 737, 104},       {desert3, 908, 117},       {desert3, 605, 156},
    {desert3, 894, 158},       {desert3, 719, 185},       {desert3, 612, 191},       {desert3, 668, 193},
    {desert3, 805, 193},       {desert3, 910, 199},       {desert3, 759, 206},       {grave3, 848, 197},
    {grave1, 904, 140},        {grave4, 865, 110},        {house1, 611, 47},         {farmland2, 722, 518},
    {desert3, 847, 215},       {desert3, 709, 219},       {desert3, 637, 221},       {city2, 619, 185},
    {house6, 773, 83},         {cave, 350, 41},           {desert3, 774, 239},       {desert3, 886, 240},
    {desert3, 824, 246},       {desert3, 904, 281},       {desert3, 572, 297},       {desert3, 749, 318},
    {desert3, 846, 321},       {desert3, 910, 322},       {desert3, 689, 328},       {desert3, 567, 331},
    {desert3, 806, 344},       {desert3, 639, 350},       {desert3, 754, 353},       {desert3, 896, 363},
    {desert3, 847, 365},       {desert3, 791, 377},       {desert3, 908, 404},       {desert3, 863, 445},
    {desert3, 818, 484},       {desert3, 860, 486},       {desert3, 862, 527},       {desert3, 812, 533},
    {farmland2, 707, 378},     {lake2, 210, 329},         {farmland2, 746, 405},     {farmland2, 680, 411},
    {lake1, 405, 454, mirror}, {farmland2, 666, 541},     {farmland2, 766, 541},     {farmland2, 617, 557},
    {farmland2, 714, 557},     {lake2, 27, 485},          {lake1, 153, 474},         {tree8, 251, 42},
    {tree9, 170, 24},          {house1, 685, 48},         {house6, 741, 99},         {grave1, 849, 142},
    {grave4, 872, 166},        {grave4, 889, 202},        {mountain4, 450, 170},     {grave4, 869, 236},
    {grave1, 916, 245},        {mountain4, 466, 212},     {house6, 575, 272},        {grave4, 885, 272},
    {mountain4, 440, 258},     {house6, 572, 299},        {mountain4, 462, 300},     {house1, 737, 320},
    {mountain4, 430, 342},     {mountain4, 450, 386},     {mountain4, 410, 432},     {mountain4, 425, 484},
    {boat, 68, 517},           {cave, 371, 551},          {mountain4, 440, 537},     {cave, 162, 352},
};

// The first row belongs to the crossing of the ridge, from the tenth stage to the eleventh; the
// rest keep to the route. The last, at 9, 405, joins the page before, whose final stage at 868,
// 375 would be at -92 here.
constexpr MapPiece trail[] = {
    {stones1, 449, 118},       {stones3, 88, 457, flip},  {stones2, 170, 479, flip}, {stones1, 272, 436},
    {stones5, 330, 390},       {stones6, 296, 365, flip}, {stones2, 188, 317, flip}, {stones7, 140, 219},
    {stones2, 195, 150},       {stones1, 340, 122},       {stones2, 537, 168, flip}, {stones2, 651, 178, flip},
    {stones2, 754, 198, flip}, {stones6, 800, 214},       {stones2, 743, 288},       {stones3, 660, 344},
    {stones4, 605, 415},       {stones2, 642, 523, flip}, {stones2, 738, 480},       {stones3, 824, 432},
    {stones4, 9, 405, flip},
};

// There are 21 stages, and the first bigBoss is the ninth, not the twelfth as on the page before.
constexpr MapPiece stages[] = {
    {plain, 67, 418},    {plain, 146, 454},   {boss, 238, 463},    {plain, 337, 444},
    {plain, 360, 370},   {boss, 263, 315},    {plain, 157, 280},   {plain, 160, 191},
    {bigBoss, 283, 136}, {plain, 418, 141},   {plain, 510, 145},   {boss, 608, 150},
    {plain, 724, 165},   {plain, 820, 190},   {boss, 816, 278},    {plain, 713, 328},
    {plain, 644, 392},   {boss, 600, 478},    {plain, 715, 504},   {plain, 798, 484},
    {bigBoss, 875, 401},
};
// clang-format on

}  // namespace mapArt::chapter8

const PageLayout map_world_7Base = [] {
    using namespace mapArt::chapter8;
    // 154 plus these 21 stages makes 175, which the next page passes.
    return PageLayout{154, strips, scenery, trail, stages};
}();
