/*
 * Puts together a map page that passes from woods into sand, using fixed tables that end up in one
 * PageLayout. The route loops over the left half first, crosses at low y, and then follows the
 * sand on the right before it turns back to the last stage. Pieces at the side edges belong to
 * pictures shared with the neighbouring pages, so their positions are not free to change alone.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 5: from the dark woods over a gorge into the sand.
namespace mapArt::chapter5 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 730, 0},
};

// The desert6 and desert8 entries make a slanting band from about (666, 239) to (511, 523). Two
// mountains run over the right edge and return on map_world_5Base with x less 960: 880 becomes -80
// at y 60, and 821 becomes -139 at y 440. {tree2, -98, 300} is the left-hand copy of a tree at 862
// on map_world_3Base.
constexpr MapPiece scenery[] = {
    {mountain5, 653, 8},      {mountain5, 720, 8},      {mountain3, 639, 8},      {desert6, 666, 239},
    {desert8, 666, 259},      {desert6, 707, 289},      {desert6, 654, 293},      {desert8, 691, 308},
    {desert6, 726, 332},      {tree2, -164, 200},       {desert6, 653, 346},      {desert8, 709, 350},
    {desert6, 755, 367},      {desert6, 663, 373},      {desert8, 720, 379},      {desert8, 651, 394},
    {desert6, 601, 412},      {desert6, 708, 412},      {desert6, 641, 428},      {desert6, 545, 446},
    {desert8, 599, 433},      {desert6, 618, 467},      {desert6, 560, 469},      {desert6, 505, 472},
    {desert6, 577, 494},      {desert8, 530, 491},      {desert6, 511, 523},      {desert2, 268, 534},
    {desert3, 331, 542},      {desert3, 212, 544},      {desert3, 382, 544},      {farmland2, 412, 217},
    {lake2, 280, 165},        {rift1, 162, 355},        {mountain1, 474, 18},     {mountain1, 509, 41},
    {mountain5, 776, 8},      {tree2, 1, 8},            {mountain5, 695, 49},     {mountain5, 880, 60},
    {tree8, 391, 157},        {tree8, 414, 159},        {mountain5, 776, 66},     {tree8, 401, 173},
    {tree8, 419, 184},        {tree8, 444, 185},        {tree9, 171, 163},        {tree8, 477, 207},
    {tree8, 216, 214},        {tree8, 479, 227},        {tree8, 224, 230},        {tree8, 201, 234},
    {tree8, 494, 243},        {tree8, 471, 244},        {tree8, 221, 247},        {tree7, 3, 271},
    {tree7, 53, 276},         {tree7, 27, 281},         {tree7, 1, 293},          {tree7, 0, 130},
    {tree7, 66, 296},         {tree7, 38, 302},         {tree7, 87, 304},         {cave, 512, 310},
    {tree2, -98, 300},        {tree7, 107, 401},        {tree2, 1, 331},          {mountain5, 821, 440},
    {grave4, 361, 536},       {grave3, 449, 538},       {grave4, 271, 550},       {grave4, 318, 551},
    {grave4, 406, 555},       {tree7, 25, 550},         {grave2, 363, 574},       {tree7, 66, 560},
    {cave, 665, 107, mirror}, {mountain5, 640, 80},     {mountain4, 582, 147},    {mountain5, 712, 95},
    {mountain4, 642, 161},    {mountain4, 704, 174},    {mountain4, 629, 193},    {tree7, 6, 564},
    {tree7, 39, 569},         {mountain4, 714, 548},    {mountain4, 647, 549},    {mountain4, 498, 553},
    {mountain4, 567, 553},    {mountain7, 770, 525},    {tree7, 66, 583},         {tree3, 102, 522},
};

// The first five pieces follow the route, but the sixth, at (325, 305), already joins stages 6 and
// 7. The step between stages 5 and 6 is the flipped piece at (448, 373). The first piece, at (4,
// 508), is the lead-in and has no stage before it on this page.
constexpr MapPiece trail[] = {
    {stones1, 4, 508},         {stones3, 112, 496},       {stones2, 221, 478},       {stones1, 347, 471},
    {stones5, 438, 430},       {stones1, 325, 305},       {stones5, 104, 159},       {stones6, 555, 220, flip},
    {stones4, 502, 150, flip}, {stones3, 432, 103, flip}, {stones6, 623, 417, flip}, {stones5, 659, 500, flip},
    {stones6, 598, 340, flip}, {stones4, 174, 80},        {stones1, 273, 55},        {stones3, 448, 373, flip},
    {stones3, 779, 478},       {stones2, 213, 332, flip}, {stones3, 116, 303, flip}, {stones5, 855, 416},
    {stones7, 866, 324},
};

// Every third stage is a boss, with bigBoss at the 12th and the 21st.
constexpr MapPiece stages[] = {
    {plain, 78, 524},    {plain, 184, 501},   {boss, 301, 488},    {plain, 424, 487},
    {plain, 488, 406},   {boss, 402, 324},    {plain, 292, 319},   {plain, 181, 305},
    {boss, 92, 228},     {plain, 150, 129},   {plain, 234, 65},    {bigBoss, 365, 79},
    {plain, 489, 106},   {plain, 547, 166},   {boss, 598, 258},    {plain, 627, 361},
    {plain, 661, 443},   {boss, 739, 516},    {plain, 850, 475},   {plain, 897, 389},
    {bigBoss, 868, 276},
};
// clang-format on

}  // namespace mapArt::chapter5

const PageLayout map_world_4Base = [] {
    using namespace mapArt::chapter5;
    // 88 is 67 plus the 21 stages of map_world_3Base; with the 21 stages here the next page passes
    // 109.
    return PageLayout{88, strips, scenery, trail, stages};
}();
