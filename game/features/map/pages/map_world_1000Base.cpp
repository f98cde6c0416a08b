#include "game/features/map/pages/PageLayout.h"

// The dungeons: an island with a little of every land, between two ranges.
namespace mapArt::dungeons {

// clang-format off
constexpr MapPiece strips[] = {
    {coast, 0, 2},            {meadow, 286, 2},         {meadow, 518, 2},         {meadow, 647, 2},
    {coast, 1840, 0, mirror}, {meadow, 1086, 1},        {meadow, 862, 2},         {meadow, 1316, 0},
};

constexpr MapPiece scenery[] = {
    {house3, 190, 449},             {farmland2, 389, 442},          {farmland2, 264, 434},          {farmland2, 342, 444},
    {house6, 314, 471},             {tree12, 284, 482},             {desert8, 747, 255},            {desert3, 725, 307},
    {desert3, 769, 325},            {desert3, 869, 326},            {desert6, 913, 355},            {desert8, 718, 346},
    {desert4, 800, 355},            {desert3, 757, 359},            {desert8, 715, 380},            {desert3, 794, 382},
    {desert3, 747, 398},            {desert8, 777, 432},            {rift2, 722, 193, mirror},      {lake2, 285, 237},
    {rift1, 772, 295},              {farmland2, 1327, 392},         {farmland1, 1295, 425},         {farmland1, 1355, 438},
    {farmland2, 1227, 464},         {farmland2, 211, 520},          {rift2, 603, 451},              {farmland2, 227, 558},
    {lake1, 1407, 477},             {farmland2, 281, 566},          {farmland2, 334, 566},          {farmland2, 387, 566},
    {farmland2, 440, 566},          {farmland2, 1245, 566},         {farmland2, 1371, 566},         {mountain2, 136, 5},
    {mountain2, 249, 5},            {mountain2, 309, 5},            {mountain2, 375, 5},            {mountain2, 436, 5},
    {mountain2, 489, 5},            {mountain2, 553, 5},            {mountain2, 712, 5},            {mountain2, 765, 5},
    {mountain2, 825, 5},            {mountain2, 890, 5},            {tree3, 1290, 5},               {tree3, 1334, 5},
    {tree3, 1400, 5},               {tree3, 1557, 5, mirror},       {tree3, 1492, 5},               {mountain5, 577, 5},
    {mountain5, 930, 5},            {mountain5, 968, 5},            {mountain5, 1066, 5},           {mountain3, 1054, 5},
    {mountain3, 1141, 5},           {mountain3, 1610, 5},           {mountain3, 625, 6, mirror},    {mountain3, 329, 8, mirror},
    {mountain3, 790, 8, mirror},    {mountain3, 915, 8, mirror},    {tree2, 1343, 5},               {tree2, 1535, 5},
    {mountain3, 470, 10, mirror},   {mountain3, 1034, 10, mirror},  {mountain3, 110, 14},           {mountain3, 850, 14, mirror},
    {mountain3, 1762, 14, mirror},  {mountain3, 975, 16, mirror},   {mountain3, 545, 18, mirror},   {mountain1, 980, 91},
    {tree7, 1466, 103},             {mountain3, 400, 22, mirror},   {tree7, 1628, 111},             {tree3, 1320, 65},
    {mountain1, 1002, 116},         {mountain5, 1016, 47},          {mountain7, 1070, 80},          {mountain3, 1646, 49},
    {tree7, 1338, 139},             {tree2, 1353, 54},              {tree7, 1468, 143},             {tree8, 759, 160},
    {tree13, 321, 155},             {mountain3, 60, 73},            {mountain3, 1800, 73, mirror},  {mountain6, 1080, 132},
    {tree7, 1679, 159},             {tree3, 1395, 100},             {tree8, 753, 176},              {tree13, 295, 169},
    {tree7, 1477, 167},             {tree13, 342, 174},             {tree7, 1452, 169},             {tree13, 316, 176},
    {tree8, 735, 185},              {tree8, 658, 186},              {tree13, 372, 181},             {tree7, 1260, 176},
    {tree8, 764, 190},              {tree3, 1344, 117},             {cave, 806, 177},               {tree13, 352, 193},
    {city1, 1021, 175},             {grave3, 1228, 201},            {tree7, 1278, 190},             {tree13, 319, 196},
    {tree7, 1581, 191},             {tree7, 1604, 195},             {tree7, 1559, 197},             {tree13, 372, 203},
    {tree7, 1375, 202},             {tree13, 394, 210},             {tree13, 338, 211},             {tree7, 1262, 209},
    {tree3, 1376, 149},             {tree7, 1286, 211},             {tree7, 1584, 213},             {mountain3, 41, 132},
    {mountain3, 1826, 132, mirror}, {grave3, 1199, 227},            {tree7, 1607, 216},             {tree9, 730, 200},
    {tree7, 1563, 221},             {tree13, 393, 231},             {tree7, 1368, 227},             {grave4, 1237, 246},
    {tree7, 1622, 234},             {tree7, 1594, 236},             {grave4, 1278, 254},            {grave4, 1196, 257},
    {tree7, 1572, 245},             {tree7, 1359, 248},             {tree10, 634, 174},             {tree7, 1613, 256},
    {tree7, 1589, 259},             {mountain3, 84, 191},           {mountain3, 1815, 191, mirror}, {tree7, 1572, 274},
    {grave1, 1247, 291},            {tree7, 1366, 277},             {grave4, 1283, 291},            {grave4, 1198, 292},
    {tree7, 1590, 289},             {tree7, 1388, 290},             {city3, 1388, 201},             {tree7, 1568, 297},
    {tree7, 1401, 309},             {grave1, 1302, 326},            {tree7, 1378, 311},             {tree7, 1585, 312},
    {tree7, 1424, 317},             {tree7, 1662, 317},             {tree7, 1686, 324},             {tree13, 379, 331},
    {cave, 550, 319},               {mountain3, 48, 250},           {tree13, 335, 337},             {mountain3, 1826, 250, mirror},
    {tree13, 307, 339},             {tree7, 1407, 334},             {tree13, 284, 341},             {tree13, 359, 341},
    {tree7, 1671, 341},             {tree7, 1430, 342},             {tree7, 1650, 350},             {tree7, 1668, 364},
    {tree6, 1089, 376},             {tree7, 1647, 376},             {tree7, 1684, 383},             {tree7, 1624, 386},
    {tree8, 932, 402},              {mountain3, 41, 309},           {mountain3, 1808, 309, mirror}, {tree7, 1664, 392},
    {tree11, 1100, 402},            {tree6, 1080, 397},             {grave5, 1165, 321},            {tree9, 872, 378},
    {city1, 512, 387},              {tree8, 644, 413},              {city2, 1101, 347, mirror},     {tree7, 1644, 403},
    {tree7, 1683, 407},             {tree7, 1622, 411},             {tree11, 1080, 423},            {tree7, 1662, 416},
    {tree6, 1059, 420},             {grave1, 1263, 436},            {tree9, 575, 400},              {tree9, 934, 406},
    {grave3, 1218, 440},            {tree7, 1693, 430},             {tree6, 1036, 436},             {tree11, 1055, 445},
    {tree7, 1679, 448},             {mountain3, 44, 368},           {mountain3, 1822, 368, mirror}, {tree12, 490, 468},
    {tree9, 541, 432},              {cave, 1691, 447, mirror},      {tree9, 968, 435},              {tree12, 426, 480},
    {tree8, 560, 477},              {tree9, 500, 444},              {house6, 462, 486},             {tree12, 501, 482},
    {house6, 380, 488},             {tree12, 540, 489},             {tree10, 840, 396},             {mountain8, 1520, 433},
    {house6, 1347, 500},            {tree12, 521, 497},             {tree10, 561, 409},             {house6, 485, 508},
    {house6, 274, 509},             {house6, 567, 511},             {house6, 1245, 514},            {tree12, 387, 512},
    {house1, 1275, 481},            {house6, 1338, 526},            {mountain3, 70, 427},           {mountain3, 1790, 427, mirror},
    {house2, 393, 490, mirror},     {house6, 279, 538},             {tree8, 1217, 531},             {house6, 1281, 539},
    {house6, 1368, 539},            {house6, 380, 540},             {tree12, 583, 537},             {house2, 414, 503},
    {tree8, 1085, 540},             {tree8, 1203, 545},             {mountain5, 1497, 454},         {mountain1, 748, 527},
    {mountain5, 1590, 460},         {house4, 482, 521},             {tree12, 580, 560},             {mountain4, 976, 524},
    {mountain5, 1536, 467},         {mountain1, 695, 546},          {tree12, 573, 580},             {mountain1, 598, 553},
    {tree9, 1203, 544},             {house6, 538, 586},             {house1, 1300, 549},            {tree12, 504, 583},
    {mountain1, 645, 556},          {mountain1, 749, 556},          {mountain2, 1517, 529},         {mountain2, 1592, 529},
    {mountain2, 1692, 529},         {mountain3, 126, 486},          {mountain3, 1770, 486, mirror}, {tree8, 894, 580},
    {mountain4, 1061, 546, mirror}, {mountain4, 1130, 546, mirror}, {mountain4, 1059, 546},         {mountain4, 1257, 546, mirror},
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
