/*
 * Sets out a map page whose route climbs from the lower left past the rifts, runs along the top,
 * drops through the middle and ends high on the right. Its scenery meets a neighbour on both
 * sides: desert at the left border goes on from map_world_7Base, and trees at the right border go
 * on in map_world_9Base. Edits near either edge therefore touch two files, while edits in the
 * middle concern only the stages and stones here.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 9: wasteland, then a great castle in an autumn wood.
namespace mapArt::chapter9 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 737, 0},
};

// The desert3 rows left of zero are copies from the right edge of the page before, moved by 960:
// {desert3, 898, 76} there is {desert3, -62, 76} here, and {desert3, 862, 527} is {desert3, -98,
// 527}. They step down by 41 from 76 to 527, with one extra at 300. Some tree6 rows at the right
// do the same for the next page, where {tree6, 933, 40} returns as {tree6, -27, 40}. The trees
// from 286 to 319 and from 521 to 540 across flank city3 at 338, 161, and the route passes above
// and below it.
constexpr MapPiece scenery[] = {
    {desert3, -62, 76},            {desert3, -52, 117},           {desert3, -66, 158},           {desert3, -50, 199},
    {desert3, -74, 240},           {grave1, -2, 250},             {grave4, -60, 150},            {house1, -2, 150},
    {house6, -50, 500},            {desert8, 146, 326},           {mountain3, 767, 27, mirror},  {desert3, -56, 281},
    {desert3, -114, 300},          {desert8, 198, 329},           {desert8, 250, 332},           {desert3, -50, 322},
    {desert8, 302, 352},           {desert3, -64, 363},           {desert3, -52, 404},           {desert3, -97, 445},
    {desert3, -100, 486},          {desert3, -98, 527},           {grave4, -60, 200},            {grave4, 33, 249},
    {grave4, -60, 250},            {grave4, 15, 284},             {rift1, 142, 355},             {desert7, 75, 140},
    {desert2, 59, 398},            {desert8, 66, 155},            {desert8, 79, 184},            {desert7, 196, 290},
    {desert7, 112, 312},           {rift2, 53, 231},              {cave, 512, 320},              {desert7, 56, 330},
    {desert7, 92, 348},            {desert2, 57, 431},            {desert2, 57, 464},            {desert2, -2, 470},
    {desert2, 175, 495},           {desert2, 234, 499},           {desert2, 105, 504},           {desert2, 288, 512},
    {desert2, 61, 526},            {desert2, -3, 530},            {desert2, 180, 531},           {desert2, 240, 532},
    {desert2, 120, 536},           {grave4, 27, 323},             {grave4, 206, 553},            {house4, 485, 484},
    {mountain9, 119, 191},         {mountain2, 235, 27, mirror},  {mountain9, 82, 193},          {mountain9, 153, 193},
    {mountain9, 56, 209},          {mountain9, 169, 215},         {mountain9, 201, 215},         {mountain9, 131, 216},
    {mountain9, 86, 218},          {mountain9, 185, 240},         {mountain9, 476, 384},         {mountain9, 331, 428},
    {mountain9, 298, 433},         {mountain9, 326, 453},         {mountain4, 424, 533, mirror}, {mountain1, 236, 27},
    {tree6, 793, 29},              {tree6, 832, 29},              {mountain1, 288, 27},          {mountain1, 346, 27},
    {mountain1, 405, 27},          {mountain1, 465, 27},          {mountain1, 576, 27},          {tree6, 813, 38},
    {tree6, 898, 38},              {tree6, 854, 39},              {tree6, 877, 40},              {tree6, 933, 40},
    {mountain1, 1, 34},            {mountain1, 520, 34},          {tree6, 831, 52},              {tree6, 915, 54},
    {tree6, 893, 60},              {tree6, 926, 72},              {mountain3, 116, 27, mirror},  {mountain3, 729, 27, mirror},
    {mountain3, 790, 40, mirror},  {mountain3, 168, 40, mirror},  {tree6, 521, 162},             {tree6, 286, 170},
    {tree6, 540, 173},             {tree6, 305, 179},             {tree6, 936, 196},             {tree6, 318, 198},
    {tree6, 540, 198},             {tree6, 319, 223},             {tree6, 537, 226},             {tree6, 916, 228},
    {tree6, 529, 248},             {city3, 338, 161},             {grave5, 40, 478},             {tree6, 803, 248},
    {tree6, 824, 253},             {tree6, 933, 260},             {tree6, 810, 270},             {tree6, 789, 271},
    {tree6, 844, 274},             {tree6, 883, 279},             {tree6, 828, 288},             {tree6, 864, 290},
    {tree6, 926, 292},             {tree6, 895, 302},             {tree6, 914, 309},             {tree6, 936, 324},
    {tree6, 886, 340},             {tree6, 913, 361},             {tree6, 526, 369},             {tree6, 668, 371},
    {tree6, 506, 373},             {tree6, 688, 375},             {tree6, 715, 382},             {tree6, 908, 383},
    {tree6, 933, 390},             {tree6, 516, 392},             {tree6, 675, 394},             {tree6, 700, 397},
    {tree6, 730, 402},             {tree6, 498, 403},             {tree6, 766, 404},             {tree6, 746, 416},
    {tree6, 510, 421},             {tree6, 909, 421},             {tree6, 926, 424},             {tree6, 724, 425},
    {tree6, 773, 427},             {tree6, 524, 440},             {tree6, 504, 445},             {tree6, 909, 449},
    {tree6, 486, 455},             {tree6, 936, 458},             {tree6, 907, 475},             {tree6, 916, 492},
    {tree6, 909, 500},             {mountain1, 389, 511},         {tree6, 933, 526},             {tree6, 909, 530},
    {mountain1, 493, 541},         {tree6, 909, 553},             {mountain4, 354, 533},         {mountain4, 422, 533},
    {mountain4, 548, 533},         {tree6, 934, 554},
};

// Here there are more stones than gaps. One piece leads in at 2, 403, and the 23 gaps between the
// 24 stages take 28, since five wide ones get two pieces each: the second to third stage has 162,
// 498 and 196, 510, for example. The other doubled gaps start at the third, ninth, eleventh and
// fourteenth stage. The rows keep strictly to the route, so a stage's stones can be found by
// counting, as long as the pairs are counted too.
constexpr MapPiece trail[] = {
    {stones3, 2, 403, flip},   {stones4, 84, 457, flip},  {stones2, 162, 498, flip}, {stones2, 196, 510, flip},
    {stones2, 279, 527, flip}, {stones2, 315, 530, flip}, {stones2, 390, 468},       {stones7, 428, 394},
    {stones3, 374, 355, flip}, {stones3, 291, 307, flip}, {stones5, 229, 227, flip}, {stones1, 268, 102},
    {stones1, 304, 95},        {stones1, 402, 102},       {stones1, 491, 106},       {stones1, 526, 108},
    {stones6, 582, 201, flip}, {stones6, 600, 297, flip}, {stones6, 599, 342},       {stones6, 590, 377},
    {stones4, 618, 498, flip}, {stones2, 694, 567, flip}, {stones1, 786, 525},       {stones4, 867, 465},
    {stones4, 838, 423, flip}, {stones4, 768, 351, flip}, {stones6, 716, 254, flip}, {stones4, 742, 140},
    {stones3, 812, 175, flip},
};

// The ninth and the last stage are a bigBoss, and each other third one is a boss. The last, at
// 884, 187, sets the height at which the next page has to pick up the route.
constexpr MapPiece stages[] = {
    {plain, 62, 407},    {plain, 144, 466},   {boss, 257, 503},    {plain, 367, 512},
    {plain, 449, 457},   {boss, 444, 358},    {plain, 347, 313},   {plain, 272, 261},
    {bigBoss, 216, 137}, {plain, 368, 118},   {plain, 472, 120},   {boss, 589, 128},
    {plain, 611, 226},   {plain, 626, 327},   {boss, 598, 432},    {plain, 670, 517},
    {plain, 756, 552},   {boss, 859, 529},    {plain, 885, 437},   {plain, 827, 367},
    {boss, 741, 289},    {plain, 729, 184},   {plain, 791, 130},   {bigBoss, 884, 187},
};
// clang-format on

}  // namespace mapArt::chapter9

// The using directive stays inside the lambda, so the short table names, which the chapters share,
// do not spread into the scope of the file.
const PageLayout map_world_8Base = [] {
    using namespace mapArt::chapter9;
    // The tables go in by position and have the same element type, so two in the wrong order may
    // still compile.
    return PageLayout{175, strips, scenery, trail, stages};
}();
