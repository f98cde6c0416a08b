/*
 * Assembles a town and orchard map page from constant tables into one PageLayout. The route weaves
 * up and down across the page, and the houses, fields and tree groups fill the gaps it leaves.
 * Both side edges matter beyond this page, because the mountains there and the first path piece
 * continue on the neighbouring pages. The tables carry no links to each other, so matching
 * positions have to be kept by hand.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 3: a royal town among orchards in blossom.
namespace mapArt::chapter3 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 732, 0},
};

// Two sets of entries cross the page edges. The five mountains with negative x match
// map_world_1Base, as in 839 - 960 = -121 at y 180. The four mirrored mountain3 entries with x
// above 990 match the first four on map_world_3Base, as in 993 - 960 = 33 at y 14. Kind, y and
// mirror must agree in both copies, or the mountains break at the seam.
constexpr MapPiece scenery[] = {
    {desert2, 742, 562},            {desert2, 838, 566},            {desert2, 810, 555},            {lake2, 680, 337},
    {farmland2, 520, 495},          {farmland1, 365, 499},          {farmland1, 474, 522},          {farmland1, 412, 538},
    {farmland2, 475, 567},          {farmland1, 373, 574},          {desert1, 815, 583},            {mountain5, -136, 6},
    {mountain5, 62, 8},             {mountain5, 132, 8},            {mountain5, 211, 8},            {mountain5, 271, 8},
    {mountain5, 706, 8},            {mountain5, 202, 45},           {tree13, 581, 137},             {tree13, 627, 138},
    {tree13, 524, 145},             {house6, 668, 160},             {tree13, 551, 146},             {tree13, 605, 146},
    {mountain5, 57, 65},            {house6, 637, 174},             {house6, 581, 175},             {mountain5, 139, 80},
    {house6, 537, 182},             {tree13, 700, 167},             {house6, 665, 192},             {house6, 607, 194},
    {tree13, 562, 195},             {tree13, 535, 205},             {mountain5, 109, 126},          {tree13, 556, 216},
    {tree13, 762, 252},             {city3, 328, 169},              {mountain5, -121, 180},         {tree13, 745, 269},
    {tree13, 712, 273},             {tree13, 770, 273},             {cave, 177, 270},               {tree13, 342, 286},
    {tree13, 729, 287},             {tree13, 696, 288},             {tree13, 757, 292},             {tree13, 671, 300},
    {tree13, 714, 302},             {tree13, 327, 305},             {tree13, 350, 306},             {tree13, 691, 309},
    {tree13, 736, 309},             {tree13, 648, 312},             {tree13, 606, 319},             {house2, 392, 291},
    {tree13, 669, 321},             {tree13, 628, 322},             {tree13, 337, 324},             {house5, 461, 337},
    {house5, 381, 341},             {tree13, 588, 333},             {tree13, 644, 340},             {tree13, 615, 345},
    {tree8, 197, 362},              {tree13, 587, 354},             {tree13, 630, 361},             {tree8, 177, 371},
    {tree12, 488, 376},             {tree13, 607, 366},             {boat, 724, 371},               {mountain5, -97, 286},
    {tree8, 198, 380},              {house4, 382, 354},             {tree12, 482, 393},             {tree12, 495, 406},
    {house5, 470, 414},             {mountain3, 1, 336},            {mountain3, 993, 14, mirror},   {mountain3, 1019, 75, mirror},
    {mountain3, 1007, 129, mirror}, {mountain3, 1003, 198, mirror}, {tree13, 796, 423},             {tree13, 774, 430},
    {house6, 471, 457},             {house2, 399, 417},             {house6, 457, 484},             {house6, 447, 510},
    {tree9, 79, 494},               {mountain2, 826, 499},          {tree9, 27, 517},               {grave4, 779, 564},
    {tree9, 76, 534},               {tree9, 561, 550},              {mountain5, -136, 500},         {mountain1, -20, 566},
    {tree10, 113, 505},             {tree10, 216, 505},             {tree9, 612, 562},              {tree9, 666, 562},
};

// The order here does not follow the route: the first piece joins stages 2 and 3. The lead-in
// comes last, at (-7, 118); on the scale of map_world_1Base that is x 953, between its final stage
// at 888 and this page's first at 38 + 960 = 998. To find the piece for a step, compare
// coordinates, not positions in the list.
constexpr MapPiece trail[] = {
    {stones7, 85, 263},          {stones4, 278, 445},         {stones5, 292, 236},         {stones3, 349, 154},
    {stones2, 465, 105},         {stones1, 583, 94},          {stones4, 754, 185},         {stones2, 665, 540, flip},
    {stones3, 582, 499, flip},   {stones5, 531, 415, flip},   {stones3, 731, 105, mirror}, {stones3, 686, 250},
    {stones5, 48, 203, flip},    {stones6, 109, 434, flip},   {stones3, 586, 289},         {stones2, 789, 503},
    {stones6, 295, 375, flip},   {stones2, 180, 506, flip},   {stones4, 869, 457},         {stones7, 878, 374},
    {stones5, -7, 118, flip},
};

// Stages are listed in walking order, unlike the trail. Every third one is a boss, and the 12th
// and 21st are bigBoss.
constexpr MapPiece stages[] = {
    {plain, 38, 137},    {plain, 92, 226},    {boss, 116, 340},    {plain, 148, 465},
    {plain, 260, 495},   {boss, 339, 423},    {plain, 297, 303},   {plain, 323, 203},
    {boss, 418, 133},    {plain, 542, 112},   {plain, 661, 110},   {bigBoss, 805, 143},
    {plain, 749, 245},   {plain, 659, 288},   {boss, 544, 325},    {plain, 571, 440},
    {plain, 645, 502},   {boss, 750, 533},    {plain, 858, 507},   {plain, 917, 440},
    {bigBoss, 870, 325},
};
// clang-format on

}  // namespace mapArt::chapter3

// A const object at namespace scope is private to its file unless an earlier extern declaration is
// in view, so other files can link to this one only through such a declaration.
const PageLayout map_world_2Base = [] {
    using namespace mapArt::chapter3;
    // 46 is 25 plus the 21 stages of map_world_1Base, and 46 + 21 = 67 starts map_world_3Base.
    return PageLayout{46, strips, scenery, trail, stages};
}();
