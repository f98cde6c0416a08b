#include "game/features/map/pages/PageLayout.h"

// The dungeons: an island with a little of every land, between two ranges.
namespace mapArt::dungeons {

// clang-format off
constexpr MapPiece strips[] = {
    {coast, 0, 2},            {meadow, 286, 2},         {meadow, 518, 2},         {meadow, 647, 2},
    {coast, 1840, 0, mirror}, {meadow, 1086, 1},        {meadow, 862, 2},         {meadow, 1316, 0},
};

constexpr MapPiece scenery[] = {
    {house3, 190, 449},             {farmland2, 284, 435},          {farmland2, 212, 515},          {house6, 297, 483},
    {desert8, 736, 263},            {desert8, 681, 273},            {desert3, 849, 289},            {desert8, 788, 302},
    {desert4, 852, 332},            {desert6, 924, 345},            {desert3, 735, 325},            {desert3, 795, 333},
    {desert8, 705, 361},            {desert3, 758, 365},            {desert3, 745, 404},            {desert3, 765, 442},
    {rift2, 697, 193, mirror},      {lake2, 285, 237},              {rift1, 772, 295},              {farmland2, 1327, 389},
    {farmland2, 326, 443},          {farmland1, 1440, 449},         {farmland2, 371, 462},          {farmland2, 1343, 469},
    {farmland1, 1242, 511},         {farmland2, 205, 553},          {rift2, 603, 471},              {lake1, 1377, 472},
    {farmland2, 292, 559},          {farmland2, 336, 562},          {farmland2, 246, 566},          {farmland2, 375, 566},
    {farmland2, 1247, 566},         {farmland2, 1381, 566},         {mountain2, 137, 5},            {mountain2, 252, 5},
    {mountain2, 313, 5},            {mountain2, 391, 5},            {mountain2, 457, 5},            {mountain2, 552, 5},
    {mountain2, 613, 5},            {mountain2, 723, 5},            {mountain2, 786, 5},            {mountain2, 852, 5},
    {mountain2, 917, 5},            {mountain2, 1006, 5},           {mountain2, 1091, 5},           {tree3, 1334, 5},
    {tree3, 1365, 5},               {tree3, 1400, 5},               {tree3, 1547, 5, mirror},       {tree3, 1537, 5},
    {mountain5, 500, 5},            {mountain3, 1059, 5},           {mountain3, 1150, 5},           {mountain3, 1626, 5},
    {mountain3, 625, 6, mirror},    {mountain5, 951, 8},            {mountain3, 329, 8, mirror},    {mountain3, 790, 8, mirror},
    {mountain3, 915, 8, mirror},    {tree2, 1256, 5},               {tree2, 1454, 5},               {tree2, 1559, 5},
    {mountain3, 470, 10, mirror},   {mountain3, 1034, 10, mirror},  {mountain1, 1024, 81},          {mountain3, 110, 14},
    {mountain3, 850, 14, mirror},   {mountain3, 1106, 14},          {mountain3, 1762, 14, mirror},  {tree7, 1625, 97},
    {mountain3, 975, 16, mirror},   {mountain3, 545, 18, mirror},   {mountain3, 400, 22, mirror},   {mountain1, 991, 100},
    {tree7, 1643, 118},             {tree3, 1395, 58},              {tree7, 1353, 120},             {tree3, 1354, 64},
    {tree7, 1459, 125},             {tree7, 1670, 128},             {tree13, 338, 139},             {mountain5, 1060, 54},
    {tree7, 1345, 147},             {tree13, 314, 153},             {tree8, 752, 163},              {mountain3, 60, 73},
    {tree7, 1679, 155},             {mountain3, 1800, 73, mirror},  {tree13, 354, 164},             {tree7, 1469, 164},
    {tree3, 1356, 107},             {tree8, 762, 184},              {tree7, 1142, 171},             {tree7, 1359, 172},
    {city1, 1033, 160},             {tree13, 319, 180},             {tree7, 1702, 176},             {tree7, 1246, 183},
    {tree3, 1393, 122},             {tree13, 346, 190},             {tree9, 592, 165},              {tree7, 1399, 186},
    {tree13, 378, 193},             {tree13, 278, 194},             {tree7, 1271, 190},             {tree7, 1584, 191},
    {tree13, 304, 203},             {tree8, 758, 211},              {cave, 799, 191},               {tree7, 1223, 200},
    {tree7, 1369, 201},             {tree7, 1610, 201},             {tree13, 328, 212},             {tree7, 1562, 208},
    {tree13, 361, 215},             {tree7, 1244, 210},             {tree7, 1288, 213},             {mountain3, 41, 132},
    {tree13, 390, 219},             {tree7, 1393, 214},             {mountain3, 1826, 132, mirror}, {grave1, 1198, 234},
    {tree8, 765, 233},              {tree7, 1265, 222},             {tree7, 1589, 222},             {tree10, 634, 146},
    {tree8, 683, 242},              {tree7, 1623, 230},             {tree7, 1367, 232},             {mountain8, 967, 191},
    {tree9, 697, 217},              {tree7, 1240, 239},             {tree7, 1601, 247},             {grave3, 1203, 266},
    {grave4, 1279, 267},            {tree7, 1576, 256},             {tree7, 1365, 266},             {tree7, 1391, 268},
    {mountain3, 84, 191},           {mountain3, 1815, 191, mirror}, {mountain7, 905, 224},          {grave4, 1228, 287},
    {tree7, 1595, 276},             {tree7, 1569, 285},             {grave3, 1267, 297},            {grave1, 1301, 306},
    {city3, 1388, 201},             {tree7, 1402, 293},             {tree7, 1375, 294},             {tree7, 1687, 305},
    {tree7, 1584, 310},             {tree13, 387, 316},             {tree7, 1390, 317},             {tree13, 266, 326},
    {tree7, 1664, 321},             {tree7, 1416, 322},             {cave, 550, 319},               {tree13, 362, 336},
    {tree7, 1441, 331},             {mountain3, 48, 250},           {mountain3, 1826, 250, mirror}, {tree13, 289, 341},
    {tree7, 1685, 337},             {tree13, 317, 343},             {tree7, 1657, 348},             {tree6, 1091, 365},
    {tree7, 1679, 365},             {tree7, 1642, 373},             {city1, 512, 364},              {tree7, 1621, 389},
    {tree7, 1667, 390},             {mountain3, 41, 309},           {tree9, 885, 370},              {mountain3, 1808, 309, mirror},
    {tree6, 1086, 393},             {grave5, 1165, 321},            {city2, 1101, 347, mirror},     {tree7, 1643, 409},
    {tree7, 1690, 409},             {grave3, 1301, 424},            {tree8, 942, 427},              {tree6, 1071, 416},
    {tree9, 560, 398},              {grave4, 1220, 440},            {tree12, 534, 446},             {tree11, 1022, 438},
    {tree6, 1050, 431},             {cave, 1648, 426, mirror},      {tree7, 1676, 434},             {tree8, 506, 449},
    {grave4, 1263, 448},            {house1, 1375, 419},            {tree7, 1646, 441},             {tree11, 1068, 449},
    {house6, 1309, 462},            {tree10, 813, 369},             {mountain3, 44, 368},           {tree9, 636, 429},
    {mountain3, 1822, 368, mirror}, {tree12, 520, 470},             {tree11, 1040, 461},            {house6, 1523, 474},
    {tree12, 482, 472},             {tree9, 963, 436},              {grave4, 1235, 475},            {grave1, 1283, 481},
    {tree12, 455, 483},             {tree12, 432, 490},             {tree9, 537, 453},              {house6, 1498, 494},
    {house6, 505, 499},             {house6, 1312, 501},            {house6, 274, 502},             {tree8, 549, 497},
    {tree10, 540, 407},             {mountain6, 1550, 462},         {house6, 471, 509},             {house6, 386, 511},
    {tree12, 574, 511},             {house6, 1332, 525},            {mountain3, 70, 427},           {house6, 280, 529},
    {mountain3, 1790, 427, mirror}, {tree12, 584, 530},             {house2, 398, 493, mirror},     {house6, 379, 537},
    {mountain5, 1583, 438},         {tree8, 1054, 536},             {tree8, 1081, 543},             {tree12, 585, 554},
    {mountain1, 755, 527},          {house2, 412, 515},             {house4, 484, 521},             {mountain4, 945, 525},
    {mountain5, 1499, 469},         {tree12, 462, 571},             {tree9, 1194, 537},             {house6, 567, 586},
    {tree12, 441, 583},             {house6, 494, 587},             {tree12, 530, 583},             {mountain1, 596, 556},
    {mountain1, 653, 556},          {mountain1, 706, 556},          {mountain1, 758, 556},          {house1, 1307, 550},
    {mountain5, 1454, 486},         {mountain5, 1539, 486},         {mountain5, 1587, 486},         {mountain2, 1692, 529},
    {mountain3, 126, 486},          {mountain3, 1770, 486, mirror}, {tree8, 899, 580},              {mountain4, 1051, 546, mirror},
    {mountain4, 983, 546},          {mountain4, 1176, 546, mirror}, {mountain4, 1236, 546, mirror}, {tree8, 1204, 580},
    {tree9, 838, 546},
};

constexpr MapPiece trail[] = {
    {stones5, 220, 239},          {stones7, 223, 203},          {stones6, 209, 270},          {stones5, 199, 303},
    {stones1, 260, 396},          {stones1, 292, 400},          {stones1, 325, 405},          {stones1, 357, 409},
    {stones6, 444, 323},          {stones6, 450, 282},          {stones6, 456, 240},          {stones3, 539, 152},
    {stones1, 574, 142},          {stones1, 608, 132},          {stones2, 771, 163, flip},    {stones2, 815, 172, flip},
    {stones2, 855, 191, flip},    {stones3, 869, 229},          {stones3, 834, 244},          {stones3, 800, 261},
    {stones3, 768, 281},          {stones3, 736, 301},          {stones4, 747, 407, mirror},  {stones4, 779, 435, mirror},
    {stones4, 812, 460, mirror},  {stones2, 811, 519, flip},    {stones1, 971, 507},          {stones1, 1005, 506},
    {stones1, 1040, 505},         {stones1, 1074, 504},         {stones5, 1179, 418, mirror}, {stones5, 1173, 384, mirror},
    {stones7, 1130, 349},         {stones5, 1164, 218},         {stones3, 1190, 192},         {stones5, 1215, 166},
    {stones4, 1349, 173, mirror}, {stones5, 1367, 204, mirror}, {stones7, 1330, 240},         {stones7, 1328, 275},
    {stones5, 1376, 309, mirror}, {stones4, 1390, 342, mirror}, {stones4, 1417, 364, mirror}, {stones2, 1409, 421, flip},
    {stones2, 1444, 430, flip},   {stones3, 1594, 371},         {stones5, 1618, 349},         {stones5, 1630, 319},
    {stones5, 1664, 265},         {stones7, 1674, 237},         {stones4, 1709, 205, mirror}, {stones4, 1685, 183, mirror},
    {stones4, 1661, 162, mirror}, {stones3, 1638, 298},
};

constexpr MapPiece stages[] = {
    {gate, 250, 150},  {gate, 200, 396},  {gate, 453, 421},  {gate, 483, 184},
    {gate, 705, 137},  {gate, 955, 191},  {gate, 678, 360},  {gate, 910, 517},
    {gate, 1171, 511}, {gate, 1138, 299}, {gate, 1293, 125}, {gate, 1541, 405},
    {gate, 1569, 148},
};
// clang-format on

}  // namespace mapArt::dungeons

const PageLayout map_world_1000Base = [] {
    using namespace mapArt::dungeons;
    return PageLayout{1001, strips, scenery, trail, stages};
}();
