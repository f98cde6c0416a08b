#include "game/features/map/pages/PageLayout.h"

// Chapter 12: the chapel in the last mountains, and the far coast.
namespace mapArt::chapter12 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0},        {meadow, 436, 0},        {meadow, 0, 0},          {coast, 957, 0, mirror},
};

constexpr MapPiece scenery[] = {
    {mountain1, 539, 161}, {desert2, 383, 218},   {desert2, 453, 234},   {lake2, 635, 282},
    {mountain4, 269, 8},   {mountain4, 410, 8},   {mountain1, 480, 18},  {mountain1, 629, 18},
    {mountain1, 585, 37},  {mountain8, 523, 8},   {tree3, 152, 8},       {tree3, 208, 19},
    {mountain5, 640, 8},   {mountain5, 726, 8},   {tree3, -61, 30},      {tree2, -148, 8},
    {mountain1, 749, 96},  {tree1, 0, 8},         {mountain3, 831, 60},  {tree7, 158, 145},
    {tree1, 29, 45},       {tree7, 185, 149},     {tree3, 27, 100},      {grave4, 285, 175},
    {mountain3, 783, 92},  {grave4, 311, 205},    {grave3, 276, 224},    {tree2, -40, 130},
    {grave2, 573, 237},    {grave4, 520, 231},    {mountain3, 822, 138}, {tree2, 61, 141},
    {grave5, 350, 164},    {mountain2, 599, 205}, {grave3, 568, 264},    {grave4, 513, 267},
    {tree2, 21, 187},      {grave4, 598, 291},    {grave4, 542, 298},    {tree3, -64, 232},
    {tree3, 0, 250},       {tree2, 80, 242},      {tree7, 382, 369},     {house1, 591, 354},
    {tree3, 188, 315},     {tree7, 483, 380},     {tree3, -61, 320},     {tree7, 305, 382},
    {tree7, 332, 384},     {house1, 724, 367},    {tree7, 359, 386},     {tree7, 400, 391},
    {tree7, 457, 391},     {tree7, 428, 394},     {tree2, 65, 315},      {tree3, 0, 340},
    {tree7, 666, 401},     {tree7, 314, 410},     {tree7, 482, 410},     {tree7, 688, 419},
    {tree7, 756, 430},     {tree7, 667, 440},     {mountain3, 682, 417}, {mountain2, 796, 475},
    {mountain3, 732, 433}, {mountain4, 581, 520}, {mountain5, 639, 477}, {mountain5, 727, 489},
    {mountain1, 639, 561}, {tree2, -11, 488},     {tree3, 172, 512},     {mountain4, 568, 552},
    {mountain1, 701, 562}, {mountain1, 810, 562}, {tree3, -80, 520},     {mountain1, 752, 241},
};

constexpr MapPiece trail[] = {
    {stones2, 469, 92},        {stones2, -23, 468},       {stones1, 76, 464},        {stones2, 180, 499, flip},
    {stones2, 420, 518, flip}, {stones1, 524, 475},       {stones5, 562, 436, flip}, {stones3, 496, 376, flip},
    {stones2, 398, 354, flip}, {stones5, 269, 303, flip}, {stones6, 240, 190},       {stones2, 314, 128},
    {stones2, 552, 138, flip}, {stones3, 646, 173, flip}, {stones5, 748, 260, flip}, {stones5, 806, 327, flip},
    {stones6, 835, 402, flip}, {stones1, 325, 472},
};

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
    return PageLayout{247, strips, scenery, trail, stages};
}();
