/*
 * Creates a mountain map page by filling constant tables and passing them to one PageLayout. The
 * route goes in at the left, works along the ridges, doubles back to a bigBoss near the middle
 * left, and then crosses to the right, where it winds down to the last stage. Mountains take up
 * most of the scenery, so the path has little free room and a moved stage can easily land on a
 * peak. The tables are never changed once compiled.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 6: the passes of the high mountains.
namespace mapArt::chapter6 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 731, 0},
};

// The mirrored mountain3 entries form two ridges: one slants from (131, 128) to (304, 355), the
// other runs from (372, 459) to (915, 475). Their entries are scattered through the list, so
// search for all of them before shifting a ridge. {mountain5, -139, 440} and {mountain5, -80, 60}
// are the left-hand copies of mountains on map_world_4Base, where x is 960 higher. The four
// mirrored mountain3 entries from x 965 to 1028 lie at the right edge, beyond the last stage.
constexpr MapPiece scenery[] = {
    {mountain5, -139, 440},         {tree8, 43, 457},               {tree8, 64, 473},               {tree8, -59, 400},
    {tree8, 40, 475},               {tree8, 82, 487},               {mountain2, 1, 482},            {mountain3, 0, 20},
    {mountain2, 72, 8},             {mountain2, 48, 43},            {mountain1, 492, 18},           {mountain2, 320, 8},
    {mountain2, 426, 8},            {mountain2, 184, 8},            {mountain1, 378, 38},           {mountain7, 229, 21},
    {mountain5, 109, 11},           {mountain3, 131, 128, mirror},  {mountain3, 163, 188, mirror},  {mountain3, 189, 247, mirror},
    {mountain3, 227, 301, mirror},  {mountain3, 265, 328, mirror},  {mountain3, 372, 459, mirror},  {mountain3, 418, 470, mirror},
    {mountain3, 474, 463, mirror},  {mountain3, 518, 470, mirror},  {mountain3, 579, 470, mirror},  {mountain3, 634, 470, mirror},
    {mountain2, 203, 69},           {mountain2, 86, 77},            {mountain5, -80, 60},           {mountain2, 174, 497},
    {mountain2, 54, 506},           {mountain2, 116, 515},          {mountain2, 8, 537},            {mountain1, 550, 18},
    {mountain2, 605, 8},            {mountain2, 670, 8},            {mountain2, 735, 8},            {tree8, 0, 590},
    {mountain2, 800, 8},            {tree8, 0, 455},                {mountain1, 676, 48},           {mountain1, 724, 57},
    {tree8, 881, 262},              {tree8, 269, 322},              {mountain1, 782, 57},           {tree8, 868, 276},
    {tree8, 266, 340},              {tree8, 881, 291},              {tree8, 255, 355},              {tree8, 268, 370},
    {desert6, 465, 178},            {desert6, 544, 182},            {desert6, 395, 188},            {desert6, 610, 189},
    {mountain3, 682, 445, mirror},  {desert6, 501, 197},            {desert6, 444, 200},            {desert6, 673, 202},
    {desert6, 569, 206},            {desert6, 396, 213},            {desert6, 505, 314},            {rift2, 473, 166},
    {mountain3, 737, 450, mirror},  {mountain3, 770, 475, mirror},  {mountain3, 827, 486, mirror},  {mountain3, 873, 480, mirror},
    {mountain3, 915, 475, mirror},  {mountain1, 563, 544},          {mountain2, 148, 91},           {mountain10, 665, 174},
    {mountain10, 699, 177},         {mountain10, 730, 179},         {grave4, 396, 201},             {grave3, 442, 216},
    {grave4, 416, 249},             {grave4, 463, 256},             {grave3, 444, 288},             {mountain10, 518, 290},
    {tree8, 792, 315},              {tree8, 748, 316},              {tree8, 771, 322},              {tree8, 720, 323},
    {tree8, 703, 335},              {cave, 312, 335},               {tree8, 539, 364},              {house1, 729, 345},
    {tree8, 544, 383},              {tree8, 568, 389},              {tree8, 551, 403},              {mountain4, 892, 290},
    {tree8, 560, 420},              {mountain4, 837, 380},          {mountain1, 363, 546},          {mountain1, 316, 567},
    {mountain3, 998, 41, mirror},   {mountain3, 1028, 95, mirror},  {mountain3, 965, 31, mirror},   {mountain3, 1019, 196, mirror},
    {mountain3, 304, 355, mirror},  {mountain2, 172, 541},          {mountain2, 615, 541},          {mountain2, 72, 545},
    {mountain2, 248, 545},          {mountain1, 380, 572},          {mountain2, 433, 545},          {mountain2, 499, 545},
    {mountain1, 566, 572},          {mountain2, 672, 545},          {mountain1, 735, 572},          {mountain2, 783, 545},
    {mountain1, 840, 572},
};

// Not in walking order: the first piece joins stages 3 and 4, and the lead-in is the last one, at
// (-24, 298). On the scale of map_world_4Base that is x 936, between its final stage at 868 and
// this page's first at 31 + 960 = 991. If either of those stages moves, this piece has to be
// checked as well.
constexpr MapPiece trail[] = {
    {stones3, 211, 455},       {stones2, 314, 426},       {stones3, 296, 181},       {stones2, 396, 126},
    {stones1, 500, 110},       {stones2, 621, 146, flip}, {stones3, 658, 447, flip}, {stones4, 389, 341, flip},
    {stones5, 456, 407, flip}, {stones5, 37, 382, flip},  {stones5, 92, 473, flip},  {stones3, 837, 223},
    {stones1, 744, 268},       {stones2, 408, 460, flip}, {stones2, 315, 303, flip}, {stones4, 659, 314},
    {stones3, 818, 189, flip}, {stones2, 718, 160, flip}, {stones2, 733, 486, flip}, {stones3, 816, 415},
    {stones3, -24, 298, flip},
};

// The list runs in walking order, with a boss at every third entry and bigBoss at the 9th and the
// 21st. The first stage, at (31, 315), depends on the lead-in piece, and every other stage is
// reached by a piece from the one before it.
constexpr MapPiece stages[] = {
    {plain, 31, 315},    {plain, 87, 415},    {boss, 172, 495},    {plain, 280, 451},
    {plain, 384, 433},   {boss, 492, 442},    {plain, 451, 359},   {plain, 375, 296},
    {bigBoss, 255, 249}, {plain, 362, 157},   {plain, 467, 128},   {boss, 577, 125},
    {plain, 685, 128},   {plain, 797, 155},   {boss, 897, 196},    {plain, 819, 277},
    {plain, 707, 292},   {boss, 644, 374},    {plain, 712, 447},   {plain, 802, 470},
    {bigBoss, 877, 381},
};
// clang-format on

}  // namespace mapArt::chapter6

// Calling the lambda on the spot allows the object to be const and still be built with a using
// directive in scope.
const PageLayout map_world_5Base = [] {
    using namespace mapArt::chapter6;
    // 109 is 88 plus the 21 stages of map_world_4Base. It is written out by hand, so a change in
    // the number of stages on an earlier page does not carry over to it.
    return PageLayout{109, strips, scenery, trail, stages};
}();
