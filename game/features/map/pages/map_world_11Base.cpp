/*
 * Describes a shorter map page of 18 stages, as constant tables that one initializer gathers into
 * a PageLayout. The route runs right along high y values, turns back through the middle, then
 * crosses right again and ends near the coast strip. Scenery, path and stages are tied together by
 * coordinates alone, so nothing reports a piece left behind after a move.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 12: the chapel in the last mountains, and the far coast.
namespace mapArt::chapter12 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0},        {meadow, 436, 0},        {meadow, 0, 0},          {coast, 957, 0, mirror},
};

// Scenery stops at x 831 and the stages at 859, which leaves the right side to the coast strip at
// 957. Entries far below zero, such as {tree3, -61, 30}, are the other half of trees on
// map_world_10Base: 899 - 960 = -61.
constexpr MapPiece scenery[] = {
    {mountain1, 539, 161}, {tree2, -148, 8},      {tree3, -61, 30},      {mountain3, 677, 419},
    {mountain5, 712, 8},   {lake2, 635, 282},     {tree1, -2, 8},        {grave5, 350, 164},
    {grave3, 531, 293},    {grave2, 578, 243},    {tree7, 162, 157},     {grave4, 294, 189},
    {mountain1, 487, 18},  {mountain1, 601, 23},  {mountain8, 536, 8},   {mountain4, 269, 8},
    {house1, 584, 352},    {mountain2, 603, 207}, {desert2, 318, 548},   {desert2, 398, 554},
    {mountain4, 410, 8},   {mountain5, 624, 8},   {mountain1, 796, 82},  {mountain1, 749, 96},
    {tree1, 96, 8},        {tree2, -106, 40},     {tree3, 0, 83},        {mountain3, 786, 89},
    {mountain3, 831, 120}, {grave4, 522, 223},    {grave4, 289, 226},    {tree2, 58, 144},
    {tree3, -3, 170},      {mountain3, 808, 152}, {grave4, 534, 256},    {grave4, 488, 263},
    {tree3, -64, 196},     {grave4, 577, 271},    {grave3, 600, 303},    {tree3, 0, 250},
    {tree2, -110, 236},    {tree2, 104, 263},     {tree3, -2, 296},      {tree7, 332, 365},
    {tree7, 391, 372},     {tree7, 300, 373},     {tree3, 190, 314},     {tree3, -61, 320},
    {tree7, 429, 383},     {tree7, 660, 384},     {tree7, 320, 385},     {tree7, 346, 385},
    {house1, 726, 368},    {tree7, 371, 388},     {tree7, 406, 390},     {tree7, 482, 391},
    {tree7, 458, 392},     {tree3, -2, 340},      {tree2, 54, 316},      {tree7, 438, 407},
    {mountain2, 782, 475}, {mountain3, 729, 433}, {tree7, 500, 540},     {mountain4, 567, 520},
    {mountain5, 625, 476}, {tree3, -80, 502},     {tree7, 528, 566},     {tree7, 286, 570},
    {mountain5, 713, 489}, {tree2, -11, 488},     {tree3, 172, 512},     {mountain4, 571, 552},
    {mountain1, 642, 562}, {mountain1, 700, 562}, {mountain1, 796, 562}, {mountain1, 752, 241},
};

// Not in walking order: the first piece joins stages 12 and 13, and the last joins stages 3 and 4.
// The 18 pieces are 17 steps between stages plus the one at (-23, 468), which leads in from the
// previous page.
constexpr MapPiece trail[] = {
    {stones2, 469, 92},        {stones2, -23, 468},       {stones1, 76, 464},        {stones2, 180, 499, flip},
    {stones2, 420, 516, flip}, {stones1, 524, 475},       {stones5, 562, 436, flip}, {stones3, 496, 376, flip},
    {stones2, 398, 354, flip}, {stones5, 269, 303, flip}, {stones6, 240, 190},       {stones2, 314, 128},
    {stones2, 552, 138, flip}, {stones3, 646, 173, flip}, {stones5, 748, 260, flip}, {stones5, 806, 327, flip},
    {stones6, 848, 402, flip}, {stones1, 325, 472},
};

// Every third stage is a bigBoss; this page has no plain boss entries.
constexpr MapPiece stages[] = {
    {plain, 42, 484},    {plain, 148, 476},   {bigBoss, 265, 482}, {plain, 386, 494},
    {plain, 492, 501},   {bigBoss, 610, 478}, {plain, 558, 368},   {plain, 470, 343},
    {bigBoss, 347, 320}, {plain, 242, 254},   {plain, 275, 160},   {bigBoss, 407, 124},
    {plain, 521, 108},   {plain, 621, 127},   {bigBoss, 723, 187}, {plain, 799, 278},
    {plain, 850, 335},   {bigBoss, 859, 445},
};
// clang-format on

}  // namespace mapArt::chapter12

const PageLayout map_world_11Base = [] {
    using namespace mapArt::chapter12;
    // 247 continues from map_world_10Base, whose 223 is followed by 24 stages.
    return PageLayout{247, strips, scenery, trail, stages};
}();
