/*
 * Builds one world map page from constant tables of placed pictures and stages, bundled into a
 * single PageLayout object. The tables share one coordinate system, so moving a stage also means
 * moving the path pieces that join it to its neighbours. They sit in a chapter namespace of their
 * own, which lets other pages use the same plain table names.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 11: deep forest round a pasture and a castle by the lakes.
namespace mapArt::chapter11 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 727, 0},
};

// The nine mirrored mountain3 entries at the start form a wall along the left side, x -6 to 81.
// Seven trees near the right side return on map_world_11Base with x less 960: {tree2, 812, 8} here
// is {tree2, -148, 8} there. Change both copies together, or the tree no longer lines up where the
// pages meet.
constexpr MapPiece scenery[] = {
    {mountain3, 50, 14, mirror},   {mountain3, 70, 104, mirror},  {mountain3, 81, 170, mirror},  {mountain3, 60, 262, mirror},
    {mountain3, 25, 310, mirror},  {mountain3, -6, 330, mirror},  {mountain3, 75, 350, mirror},  {mountain3, 40, 400, mirror},
    {mountain3, 68, 444, mirror},  {tree5, 305, 174},             {tree3, 129, -11},             {tree2, 1, 0},
    {tree3, 178, 0},               {tree3, 250, 0},               {tree3, 314, 0},               {tree3, 490, 0, mirror},
    {tree3, 499, 0},               {tree3, 559, 0},               {tree3, 615, 0},               {tree3, 709, 0},
    {tree3, 218, 11},              {tree2, 420, -3},              {tree2, 55, 0},                {tree2, 799, 0},
    {tree3, 899, 30},              {tree2, 812, 8},               {tree1, 723, 0},               {sheep, 364, 215},
    {cave, 556, 410},              {tree3, 381, 39},              {tree2, 854, 40},              {sheep, 312, 216, mirror},
    {sheep, 328, 218},             {sheep, 312, 219},             {sheep, 364, 223, mirror},     {sheep, 393, 227, mirror},
    {sheep, 410, 229, mirror},     {sheep, 427, 231, mirror},     {sheep, 335, 234},             {sheep, 361, 234},
    {tree3, 896, 196},             {tree3, 22, 252},              {tree2, 850, 236},             {tree3, 8, 290},
    {tree3, 899, 320},             {tree3, 190, 347},             {tree3, 30, 348},              {tree3, 213, 383},
    {tree3, 53, 394},              {mountain3, 1, 392},           {tree3, 26, 446},              {tree3, 69, 462},
    {tree3, -23, 502},             {tree3, 7, 502},               {tree3, 135, 502},             {tree3, 561, 502},
    {tree3, 717, 502},             {desert4, 847, 466, mirror},   {city2, 694, 182},             {boat, 796, 468},
    {rift2, 78, 163},              {lake2, 695, 289},             {tree4, 649, 139},             {desert5, 733, 431, mirror},
    {desert3, 639, 433},           {desert5, 628, 479},           {desert4, 677, 456},           {desert5, 718, 494},
    {desert5, 622, 495},           {desert4, 640, 476},           {lake1, 692, 387},             {rift1, 312, 382},
    {mountain6, 513, 282},         {mountain7, 223, 513, mirror}, {tree4, 517, 169},             {boat, 738, 323},
    {tree3, 612, 502},             {tree3, 665, 502},             {tree3, 765, 502},             {tree3, 880, 502},
};

// One piece per step between neighbouring stages, in walking order, so 24 stages need 23 pieces.
// The first, at (119, 118), joins the stages at (77, 133) and (206, 137).
constexpr MapPiece trail[] = {
    {stones1, 119, 118},         {stones1, 256, 120},         {stones3, 389, 177, flip},   {stones6, 468, 233, flip},
    {stones3, 469, 267},         {stones1, 382, 310},         {stones2, 288, 346, flip},   {stones2, 196, 323},
    {stones6, 195, 401, mirror}, {stones4, 256, 484, mirror}, {stones1, 320, 524},         {stones1, 444, 522},
    {stones2, 546, 496},         {stones6, 612, 427},         {stones7, 630, 322},         {stones6, 616, 281, flip},
    {stones6, 598, 201, flip},   {stones2, 650, 95},          {stones3, 743, 141, flip},   {stones3, 862, 141, mirror},
    {stones6, 864, 246},         {stones6, 854, 332},         {stones6, 902, 414, mirror},
};

// Array order is walking order. Every third entry is a boss of some kind, and the 21st and 24th
// are bigBoss.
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
    // 223 plus the 24 stages gives 247, the number map_world_11Base passes. Adding or dropping a
    // stage here breaks that run unless the later number moves too.
    return PageLayout{223, strips, scenery, trail, stages};
}();
