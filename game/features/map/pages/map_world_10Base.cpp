#include "game/features/map/pages/PageLayout.h"

// Chapter 11: deep forest round a pasture and a castle by the lakes.
namespace mapArt::chapter11 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 727, 0},
};

constexpr MapPiece scenery[] = {
    {desert4, 739, 467},           {desert3, 689, 454},           {desert4, 629, 469},           {desert5, 695, 498},
    {desert4, 692, 470, mirror},   {desert5, 643, 503},           {desert5, 779, 586, mirror},   {desert5, 759, 586},
    {rift2, 78, 163},              {lake2, 695, 289},             {rift1, 282, 382},             {lake1, 692, 387},
    {tree3, 124, -11},             {tree3, 173, -11},             {tree3, 250, -11},             {tree3, 305, -11},
    {tree3, 354, -11},             {tree3, 407, -11},             {tree3, 496, -11},             {tree3, 550, -11},
    {tree3, 605, -11},             {tree3, 659, -11},             {tree3, 714, -11},             {tree3, 209, 12},
    {tree2, 0, -11},               {tree2, 55, -11},              {tree2, 799, -11},             {tree2, 420, -3},
    {tree1, 723, -11},             {tree3, 899, 30},              {tree2, 812, 8},               {mountain3, 50, 14, mirror},
    {tree3, 379, 39},              {tree4, 649, 138},             {tree5, 308, 173},             {sheep, 346, 213},
    {tree4, 519, 168},             {sheep, 312, 216, mirror},     {sheep, 403, 216},             {sheep, 312, 219},
    {mountain3, 70, 104, mirror},  {sheep, 346, 221, mirror},     {sheep, 359, 225},             {sheep, 393, 227, mirror},
    {sheep, 410, 231, mirror},     {sheep, 427, 231, mirror},     {sheep, 342, 232},             {tree2, 920, 130},
    {city2, 694, 182},             {mountain3, 81, 170, mirror},  {tree3, 896, 232},             {tree3, 26, 242},
    {mountain6, 515, 282},         {boat, 738, 323},              {mountain3, 60, 262, mirror},  {tree3, 9, 292},
    {cave, 514, 372},              {tree3, 899, 320},             {mountain3, 25, 310, mirror},  {tree3, 242, 338},
    {tree3, 191, 345},             {mountain3, 10, 326},          {mountain3, -6, 330, mirror},  {boat, 731, 426},
    {mountain3, 75, 350, mirror},  {tree3, 51, 388},              {tree3, 345, 394, mirror},     {mountain3, 40, 400, mirror},
    {tree3, 15, 436},              {tree3, 64, 454},              {mountain3, 68, 444, mirror},  {tree3, 21, 473},
    {tree3, 709, 498},             {tree3, -23, 500},             {mountain7, 235, 513, mirror}, {tree3, 597, 502},
    {tree3, 650, 502},             {tree3, 762, 502},             {tree2, 949, 488},             {tree3, 880, 520},
};

constexpr MapPiece trail[] = {
    {stones1, 123, 118},         {stones1, 256, 120},         {stones3, 389, 177, flip},   {stones6, 468, 233, flip},
    {stones3, 469, 267},         {stones1, 382, 310},         {stones2, 288, 346, flip},   {stones2, 196, 323},
    {stones6, 195, 401, mirror}, {stones4, 256, 484, mirror}, {stones1, 320, 518},         {stones1, 444, 518},
    {stones2, 546, 496},         {stones6, 612, 427},         {stones7, 630, 322},         {stones6, 616, 281, flip},
    {stones6, 598, 201, flip},   {stones2, 650, 103},         {stones3, 743, 141, flip},   {stones3, 862, 141, mirror},
    {stones6, 864, 246},         {stones6, 854, 332},         {stones6, 906, 414, mirror},
};

constexpr MapPiece stages[] = {
    {plain, 77, 133},    {plain, 206, 137},   {boss, 349, 136},    {plain, 459, 175},
    {plain, 515, 250},   {boss, 455, 323},    {plain, 352, 330},   {plain, 261, 321},
    {boss, 161, 361},    {plain, 191, 468},   {plain, 284, 534},   {boss, 400, 536},
    {plain, 519, 533},   {plain, 610, 493},   {boss, 653, 388},    {plain, 645, 295},
    {plain, 623, 226},   {boss, 610, 128},    {plain, 720, 112},   {plain, 803, 130},
    {bigBoss, 898, 195}, {plain, 871, 314},   {plain, 875, 384},   {bigBoss, 904, 493},
};
// clang-format on

}  // namespace mapArt::chapter11

const PageLayout map_world_10Base = [] {
    using namespace mapArt::chapter11;
    return PageLayout{223, strips, scenery, trail, stages};
}();
