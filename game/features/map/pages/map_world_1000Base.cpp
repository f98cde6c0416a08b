/*
 * Holds the tables of the dungeon page and binds them into the layout that PageLayout::ofChapter()
 * returns for dungeonChapter. The page is 1840 wide, nearly twice a page of the main line, and has
 * a coast at both ends. The right coast is mirrored, so it reaches back from x 1840 to 1552, where
 * it overlaps the meadow that ends at 1553 by one. The other strips overlap too, by 2 at the left
 * coast and by up to 108 between meadows, so a strip that is moved must still meet both its
 * neighbours.
 */
#include "game/features/map/pages/PageLayout.h"

// The dungeons: an island with a little of every land, between two ranges.
namespace mapArt::dungeons {

// clang-format off
constexpr MapPiece strips[] = {
    {coast, 0, 2},            {meadow, 286, 2},         {meadow, 518, 2},         {meadow, 647, 2},
    {coast, 1840, 0, mirror}, {meadow, 1086, 1},        {meadow, 862, 2},         {meadow, 1316, 0},
};

// Nothing here crosses a side edge, so no piece needs a twin on another page. The two ranges are
// columns of nine mountain3 pieces at the same heights, from y 14 to 485, the right one mirrored:
// the piece at x 1762 covers 1654 to 1762. Each column is listed from top to bottom, because a
// later piece lies above an earlier one and the nearer mountain must cover the foot of the one
// behind it. The lowest pieces end at y 620, such as farmland2 at 566 with its height of 54, so a
// taller picture in that row needs a smaller y.
constexpr MapPiece scenery[] = {
    {house3, 190, 449},             {tree13, 321, 155},             {tree13, 295, 169},             {tree13, 342, 174},
    {tree13, 316, 176},             {tree13, 372, 181},             {tree13, 352, 193},             {tree13, 319, 196},
    {tree13, 372, 203},             {tree13, 394, 210},             {tree13, 338, 211},             {tree13, 391, 230},
    {tree13, 379, 331},             {tree13, 335, 337},             {tree13, 307, 339},             {tree13, 284, 341},
    {tree13, 359, 341},             {grave5, 1172, 300},            {grave4, 1282, 256},            {grave4, 1232, 260},
    {grave4, 1196, 287},            {grave4, 1281, 291},            {mountain5, 1068, 5},           {house6, 314, 471},
    {mountain3, 1621, 5},           {mountain1, 760, 525},          {mountain6, 1196, 22},          {house6, 454, 479},
    {house6, 380, 488},             {house6, 1345, 505},            {house6, 485, 508},             {house6, 274, 509},
    {house6, 571, 509},             {house6, 1243, 517},            {house6, 1268, 536},            {house6, 279, 538},
    {house6, 380, 540},             {house6, 1362, 540},            {mountain1, 720, 536},          {mountain1, 652, 547},
    {house6, 552, 583},             {mountain1, 699, 556},          {mountain1, 757, 556},          {rift1, 846, 262},
    {rift2, 687, 206, mirror},      {mountain2, 136, 5},            {city1, 515, 379},              {cave, 820, 185},
    {lake2, 285, 237},              {tree12, 482, 458},             {farmland2, 1300, 414},         {mountain4, 1011, 523},
    {tree9, 737, 161},              {farmland2, 1215, 433},         {farmland2, 264, 434},          {farmland2, 389, 442},
    {farmland2, 342, 444},          {farmland2, 1227, 464},         {farmland2, 211, 520},          {farmland2, 227, 558},
    {farmland2, 281, 566},          {farmland2, 334, 566},          {farmland2, 387, 566},          {farmland2, 440, 566},
    {mountain2, 249, 5},            {mountain2, 312, 5},            {mountain2, 390, 5},            {mountain2, 456, 5},
    {mountain2, 559, 5},            {mountain2, 710, 5},            {mountain2, 765, 5},            {mountain2, 825, 5},
    {mountain2, 885, 5},            {mountain2, 950, 5},            {mountain5, 980, 5},            {mountain3, 1070, 5},
    {mountain3, 1142, 5},           {mountain3, 329, 8, mirror},    {mountain3, 915, 8, mirror},    {mountain3, 470, 10, mirror},
    {mountain3, 1034, 10, mirror},  {mountain3, 110, 14},           {mountain3, 975, 16, mirror},   {mountain5, 955, 18},
    {mountain3, 400, 22, mirror},   {mountain1, 990, 99},           {mountain3, 1049, 51},          {mountain3, 60, 73},
    {city1, 1018, 162},             {mountain3, 41, 132},           {mountain3, 84, 191},           {cave, 550, 319},
    {mountain3, 48, 250},           {mountain3, 41, 309},           {cave, 1650, 409, mirror},      {mountain3, 44, 368},
    {tree9, 958, 437},              {tree12, 489, 479},             {tree12, 284, 482},             {tree12, 416, 483},
    {tree12, 387, 512},             {mountain3, 70, 427},           {mountain4, 939, 525},          {mountain3, 126, 485},
    {mountain4, 1041, 546, mirror}, {mountain4, 1117, 546, mirror}, {mountain4, 1186, 546, mirror}, {house4, 482, 521},
    {tree12, 504, 583},             {tree10, 1096, 489},            {house2, 393, 490, mirror},     {tree8, 785, 207},
    {desert8, 712, 378},            {mountain7, 560, 18},           {desert4, 1390, 530},           {desert6, 690, 430},
    {desert3, 716, 261},            {desert3, 770, 280},            {desert3, 690, 292},            {desert3, 745, 308},
    {desert3, 806, 326},            {desert3, 868, 335},            {desert8, 766, 384},            {desert8, 820, 390},
    {desert8, 748, 432},            {rift2, 603, 451},              {farmland2, 1358, 566},         {mountain5, 496, 5},
    {mountain3, 625, 6, mirror},    {mountain3, 790, 8, mirror},    {mountain3, 850, 14, mirror},   {mountain3, 545, 18, mirror},
    {tree10, 659, 161},             {tree8, 608, 402},              {tree9, 879, 379},              {tree9, 609, 408},
    {tree9, 565, 410},              {tree8, 602, 455},              {tree9, 533, 429},              {tree8, 579, 471},
    {tree8, 554, 477},              {tree9, 494, 446},              {tree12, 540, 489},             {tree12, 521, 497},
    {tree12, 583, 537},             {house2, 414, 503},             {tree12, 598, 551},             {tree12, 580, 560},
    {tree8, 1258, 559},             {mountain1, 594, 555},          {tree8, 1226, 580},             {tree8, 892, 580},
    {tree8, 1170, 580},             {tree8, 1193, 580},             {tree9, 1198, 546},             {tree8, 1257, 580},
    {city2, 1101, 347, mirror},     {grave1, 1258, 233},            {tree6, 1089, 376},             {tree11, 1100, 402},
    {grave3, 1236, 195},            {tree7, 1271, 175},             {tree7, 1274, 194},             {tree7, 1580, 194},
    {tree7, 1604, 195},             {tree7, 1553, 198},             {tree7, 1290, 210},             {grave3, 1215, 223},
    {tree7, 1567, 213},             {tree7, 1362, 214},             {tree7, 1605, 218},             {tree7, 1629, 225},
    {tree7, 1584, 228},             {grave4, 1189, 245},            {tree7, 1610, 240},             {tree7, 1587, 253},
    {tree7, 1607, 263},             {tree7, 1595, 279},             {grave3, 1240, 291},            {tree7, 1572, 282},
    {city3, 1410, 201},             {tree7, 1394, 294},             {tree7, 1585, 303},             {grave1, 1303, 324},
    {tree7, 1417, 310},             {tree7, 1662, 317},             {tree7, 1394, 318},             {tree7, 1686, 324},
    {tree7, 1408, 336},             {tree7, 1671, 341},             {tree7, 1431, 344},             {tree7, 1650, 350},
    {tree7, 1688, 358},             {tree7, 1668, 364},             {tree7, 1644, 372},             {tree7, 1623, 379},
    {tree7, 1683, 382},             {tree7, 1661, 388},             {tree6, 1080, 397},             {tree7, 1641, 398},
    {tree8, 946, 419},              {tree11, 1080, 423},            {tree7, 1661, 418},             {mountain8, 1612, 430},
    {tree6, 1059, 420},             {grave1, 1286, 448},            {tree6, 1036, 436},             {tree11, 1055, 445},
    {tree10, 834, 399},             {mountain5, 1510, 420},         {tree2, 1537, 5},               {tree3, 1288, 5},
    {house1, 1273, 483},            {lake1, 1397, 462},             {farmland1, 1350, 411},         {farmland1, 1316, 446},
    {tree3, 1334, 5},               {tree3, 1400, 5},               {tree3, 1557, 5, mirror},       {tree3, 1452, 5},
    {tree2, 1341, 5},               {tree7, 1624, 95},              {mountain3, 1762, 14, mirror},  {tree7, 1465, 98},
    {tree7, 1638, 117},             {tree7, 1461, 122},             {tree7, 1672, 124},             {tree2, 1355, 47},
    {tree3, 1335, 72},              {tree7, 1340, 135},             {tree7, 1652, 136},             {tree7, 1468, 143},
    {tree7, 1673, 147},             {mountain3, 1800, 73, mirror},  {tree3, 1391, 106},             {tree7, 1477, 167},
    {tree7, 1452, 171},             {tree3, 1345, 119},             {mountain3, 1826, 132, mirror}, {tree3, 1320, 176},
    {tree7, 1363, 238},             {tree7, 1363, 261},             {mountain3, 1815, 191, mirror}, {tree7, 1377, 281},
    {tree7, 1374, 304},             {mountain3, 1826, 250, mirror}, {mountain3, 1808, 309, mirror}, {tree7, 1682, 408},
    {tree7, 1690, 429},             {mountain3, 1822, 368, mirror}, {mountain3, 1790, 427, mirror}, {house6, 1331, 530},
    {mountain5, 1586, 452},         {mountain5, 1505, 453},         {mountain2, 1494, 529},         {mountain5, 1524, 486},
    {mountain2, 1602, 529},         {mountain2, 1692, 529},         {mountain3, 1770, 485, mirror}, {house1, 1289, 550},
    {tree9, 838, 546},
};

// Three to nine pieces join each gate to the next, where chapter 1 has one for each gap. The four
// from x 260 to 357 link the second gate to the third; they stand 32 or 33 apart and are 37 wide,
// so their frames overlap slightly. A flipped piece reaches up from its y: the one at (771, 157)
// covers y 120 to 157 and falls to the right, toward the sixth gate. The last entry, at (1638,
// 298), belongs between the pieces at y 319 and 265. It may stand out of order, since the order
// only decides what lies on top.
constexpr MapPiece trail[] = {
    {stones5, 220, 239},          {stones7, 223, 203},          {stones6, 198, 270},          {stones5, 183, 303},
    {stones1, 260, 396},          {stones1, 292, 400},          {stones1, 325, 405},          {stones1, 357, 409},
    {stones6, 444, 323},          {stones6, 450, 282},          {stones6, 456, 240},          {stones3, 539, 152},
    {stones1, 574, 142},          {stones1, 608, 132},          {stones2, 771, 157, flip},    {stones2, 815, 172, flip},
    {stones2, 855, 191, flip},    {stones3, 869, 229},          {stones3, 834, 244},          {stones3, 800, 261},
    {stones3, 768, 281},          {stones3, 736, 301},          {stones4, 747, 407, mirror},  {stones4, 779, 435, mirror},
    {stones4, 812, 460, mirror},  {stones2, 811, 519, flip},    {stones1, 971, 507},          {stones1, 1005, 506},
    {stones1, 1040, 505},         {stones1, 1074, 504},         {stones5, 1179, 418, mirror}, {stones5, 1173, 384, mirror},
    {stones7, 1130, 349},         {stones5, 1164, 218},         {stones3, 1190, 192},         {stones5, 1215, 166},
    {stones4, 1349, 173, mirror}, {stones5, 1367, 204, mirror}, {stones7, 1330, 240},         {stones7, 1328, 275},
    {stones5, 1376, 309, mirror}, {stones4, 1390, 342, mirror}, {stones4, 1417, 364, mirror}, {stones2, 1409, 421, flip},
    {stones2, 1444, 430, flip},   {stones3, 1594, 371},         {stones5, 1618, 349},         {stones5, 1630, 319},
    {stones5, 1664, 265},         {stones7, 1675, 237},         {stones4, 1709, 205, mirror}, {stones4, 1685, 183, mirror},
    {stones4, 1661, 162, mirror}, {stones3, 1638, 298},
};

// Thirteen gates, placed by their middle: the first, at (250, 150) and 150 by 120 in size, covers
// x 175 to 325 and y 90 to 210. The order is that of the stage numbers and not that of the map
// from left to right; the seventh gate, at x 678, lies to the left of the fifth and sixth. A new
// gate goes at the end, or the numbers of those after it shift. If a gate moves, the stones that
// lead to it and away from it have to follow.
constexpr MapPiece stages[] = {
    {gate, 250, 150},  {gate, 200, 396},  {gate, 453, 421},  {gate, 483, 184},
    {gate, 705, 137},  {gate, 955, 191},  {gate, 678, 360},  {gate, 910, 517},
    {gate, 1171, 511}, {gate, 1138, 299}, {gate, 1293, 125}, {gate, 1541, 405},
    {gate, 1569, 148},
};
// clang-format on

}  // namespace mapArt::dungeons

// As every page names its tables strips, scenery, trail and stages, each set has a namespace of
// its own, and the directive inside the lambda picks the dungeon set for this constant alone. The
// header has to be included here, because its extern declaration lets PageLayout.cpp link to the
// constant. The spans point at tables with static storage, so they stay valid for the whole run.
const PageLayout map_world_1000Base = [] {
    using namespace mapArt::dungeons;
    // The fields are filled by position, in the order of PageLayout. The four tables have the same
    // element type, so two of them swapped would still compile and would draw, for one, the trail
    // beneath the scenery's place in the layout. The 1001 is the number of the first gate, which
    // makes the thirteenth 1013. It has the same value as dungeonChapter but is a stage number, so
    // the two are separate settings.
    return PageLayout{1001, strips, scenery, trail, stages};
}();
