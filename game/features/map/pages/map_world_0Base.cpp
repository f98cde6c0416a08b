/*
 * Holds the tables of one map page, 960 wide, and binds them into the layout that
 * PageLayout::ofChapter() returns for chapter 1. The tables are constants with static storage, and
 * the layout only points at them through its spans.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 1: from the coast through fields and a village to the first mountains.
namespace mapArt::chapter1 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 287, 0}, {coast, 0, 0},    {meadow, 506, 0}, {meadow, 730, 0},
};

// Four mountain3 pieces cross the right edge. The one at x 886 reaches 994, so its twin on the
// next page belongs at 886 - 960 = -74, and moving one means moving the other.
constexpr MapPiece scenery[] = {
    {desert6, 608, 64},    {desert6, 766, 64},    {desert6, 713, 69},    {desert8, 685, 83},
    {desert8, 615, 84},    {desert8, 759, 85},    {desert6, 648, 110},   {desert6, 777, 116},
    {desert8, 723, 107},   {desert8, 640, 183},   {farmland2, 44, 319},  {farmland2, 56, 355},
    {farmland2, 44, 392},  {farmland2, 88, 412},  {lake2, 253, 349},     {rift2, 403, 371},
    {mountain1, 201, 18},  {mountain1, 80, 30},   {mountain1, 148, 31},  {mountain9, 742, 70},
    {mountain1, 198, 47},  {mountain9, 828, 106}, {mountain5, 304, 8},   {mountain3, 438, 8},
    {mountain9, 800, 132}, {mountain3, 886, 22},  {mountain5, 343, 26},  {mountain3, 905, 84},
    {tree8, 517, 196},     {house5, 148, 206},    {house5, 123, 215},    {tree8, 525, 213},
    {house6, 84, 221},     {grave4, 478, 221},    {mountain3, 890, 150}, {grave4, 490, 257},
    {mountain2, 531, 217}, {grave4, 445, 278},    {tree10, 248, 198},    {grave4, 500, 293},
    {house3, 65, 264},     {mountain5, 576, 213}, {mountain7, 658, 255}, {mountain3, 900, 236},
    {mountain2, 618, 287}, {tree9, 729, 404},     {tree8, 731, 485},     {tree8, 753, 485},
    {tree8, 746, 502},     {mountain3, 44, 423},  {mountain5, 69, 441},  {mountain9, 905, 600},
    {tree6, 265, 543},     {mountain1, 644, 532}, {tree6, 212, 544},     {tree6, 191, 546},
    {tree6, 238, 551},     {tree6, 279, 560},     {tree6, 254, 565},     {tree8, 447, 578},
    {tree6, 307, 566},     {mountain1, 682, 555}, {mountain1, 600, 556}, {tree8, 471, 584},
    {tree8, 495, 584},     {mountain1, 542, 560}, {mountain2, 737, 534}, {mountain2, 820, 534},
    {tree8, 408, 586},     {tree8, 518, 586},     {mountain5, 45, 498},  {tree6, 324, 579},
    {tree8, 431, 592},     {tree6, 290, 580},
};

// One piece for each of the 23 gaps between the 24 stages, so a stage that moves takes the pieces
// on both sides with it. A mirrored piece reaches left: the one at x 256 covers 219 to 256,
// between the second and third stages.
constexpr MapPiece trail[] = {
    {stones2, 128, 124},         {stones2, 256, 118, mirror}, {stones5, 261, 182},         {stones5, 220, 254},
    {stones5, 178, 325},         {stones5, 226, 424, mirror}, {stones2, 288, 474, mirror}, {stones2, 355, 499, mirror},
    {stones1, 463, 510},         {stones2, 553, 502},         {stones3, 629, 462},         {stones2, 656, 393, mirror},
    {stones2, 581, 357, mirror}, {stones1, 447, 340},         {stones5, 404, 278},         {stones5, 440, 196},
    {stones2, 509, 143},         {stones2, 683, 137, mirror}, {stones2, 752, 155, mirror}, {stones5, 824, 189, mirror},
    {stones5, 894, 424, mirror}, {stones7, 824, 290},         {stones7, 836, 363},
};

// The position in this table gives the number, so an entry put in the middle renumbers all that
// follow. Each third stage is a boss, and the 9th, 18th and 24th are the big ones.
constexpr MapPiece stages[] = {
    {plain, 98, 148},    {plain, 196, 134},   {boss, 301, 150},    {plain, 260, 240},
    {plain, 218, 302},   {boss, 172, 388},    {plain, 238, 468},   {plain, 304, 507},
    {bigBoss, 414, 518}, {plain, 533, 533},   {plain, 610, 503},   {boss, 691, 451},
    {plain, 599, 394},   {plain, 517, 362},   {boss, 408, 350},    {plain, 435, 246},
    {plain, 482, 180},   {bigBoss, 588, 133}, {plain, 697, 166},   {plain, 771, 184},
    {boss, 830, 260},    {plain, 854, 346},   {plain, 856, 413},   {bigBoss, 876, 502},
};
// clang-format on

}  // namespace mapArt::chapter1

// The using directive stays inside the lambda, so the short table names do not leak out. The
// extern declaration in the header gives this constant external linkage, which a const at
// namespace scope would otherwise lack.
const PageLayout map_world_0Base = [] {
    using namespace mapArt::chapter1;
    return PageLayout{1, strips, scenery, trail, stages};
}();
