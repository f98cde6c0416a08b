/*
 * Composes a map page that starts in a strip of trees carried over from map_world_8Base and then
 * opens into gorges and mountains. The route goes down the left side, along the bottom, back
 * through the middle, up to the top and out to the right. The trees leave a clearing for its
 * entry, so stages, lead-in stones and scenery at the left border depend on each other as well as
 * on the page before.
 */
#include "game/features/map/pages/PageLayout.h"

// Chapter 10: out of the autumn wood into a land of gorges.
namespace mapArt::chapter10 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 731, 0},
};

// The first 84 rows are the trees, sorted by rising second coordinate from 30 to 566. Among them
// is a regular column along the border: it steps down by 21 from 30 to 555, and its first
// coordinate cycles through -54, -49 and -44. Others, such as -27, 40 and -24, 196, are trees of
// the page before moved by 960. Between the heights 86 and 196 only that column stands, which
// leaves room for the lead-in stones at -10, 149 and the first stage at 47, 163. Mirrored
// mountain3 rows from 955 across close the page at the right.
constexpr MapPiece scenery[] = {
    {tree6, -54, 30},               {tree6, 52, 34},                {tree6, 9, 38},                 {tree6, -27, 40},
    {tree6, 31, 40},                {tree6, -49, 51},               {tree6, 46, 57},                {tree6, 71, 58},
    {tree6, 18, 60},                {tree6, -44, 72},               {tree6, -34, 72},               {tree6, 59, 77},
    {tree6, 35, 78},                {tree6, -3, 84},                {tree6, 77, 86},                {tree6, -54, 93},
    {tree6, -49, 114},              {tree6, -44, 135},              {tree6, -54, 156},              {tree6, -49, 177},
    {tree6, -24, 196},              {tree6, -44, 198},              {tree6, 3, 204},                {tree6, 27, 214},
    {tree6, -54, 219},              {tree6, -3, 228},               {tree6, 19, 235},               {tree6, -49, 240},
    {tree6, 0, 250},                {tree6, -27, 260},              {tree6, -44, 261},              {tree6, 19, 263},
    {tree6, 38, 275},               {tree6, -54, 282},              {tree6, 7, 283},                {tree6, 60, 291},
    {tree6, -34, 292},              {tree6, 24, 298},               {tree6, -49, 303},              {tree6, 43, 305},
    {tree6, 66, 314},               {tree6, 9, 315},                {tree6, -44, 324},              {tree6, -24, 324},
    {tree6, 30, 325},               {tree6, 50, 329},               {tree6, 13, 339},               {tree6, -54, 345},
    {tree6, 31, 352},               {tree6, 54, 354},               {tree6, -3, 356},               {tree6, -49, 366},
    {tree6, 44, 377},               {tree6, 23, 378},               {tree6, 0, 379},                {tree6, 62, 386},
    {tree6, -44, 387},              {tree6, -27, 390},              {tree6, 36, 401},               {tree6, -54, 408},
    {tree6, 67, 409},               {tree6, 23, 420},               {tree6, 45, 421},               {tree6, -34, 424},
    {tree6, -49, 429},              {tree6, -44, 450},              {tree6, -24, 458},              {tree6, -54, 471},
    {tree6, -49, 492},              {tree6, -44, 513},              {tree6, -27, 526},              {tree6, -54, 534},
    {tree6, 0, 541},                {tree6, 108, 542},              {tree6, 20, 543},               {tree6, 43, 543},
    {tree6, 69, 546},               {tree6, -26, 554},              {tree6, -49, 555},              {tree6, 11, 564},
    {tree6, 31, 564},               {tree6, 53, 564},               {tree6, 81, 565},               {tree6, 100, 566},
    {mountain4, 288, 14},           {rift2, 300, 108},              {desert8, 506, 276},            {rift1, 352, 230},
    {mountain5, 75, 14},            {mountain8, 642, 525},          {mountain9, 593, 282},          {mountain1, 178, 473},
    {mountain7, 210, 519},          {mountain10, 190, 271},         {desert6, 450, 200},            {mountain6, 928, 520, mirror},
    {mountain3, 1010, 14, mirror},  {grave3, 530, 140},             {rift2, 638, 116},              {rift2, 673, 299},
    {rift2, 468, 409},              {rift2, -10, 440},              {mountain4, 568, 14},           {mountain5, 142, 14},
    {mountain5, 573, 14},           {mountain5, 648, 14},           {mountain3, 120, 69},           {mountain3, 1030, 104, mirror},
    {mountain3, 214, 113, mirror},  {mountain3, 1041, 170, mirror}, {mountain9, 362, 292},          {mountain9, 404, 304},
    {mountain9, 580, 305},          {mountain9, 514, 306},          {mountain9, 548, 307},          {mountain9, 609, 318},
    {mountain10, 201, 304},         {mountain9, 574, 331},          {mountain9, 522, 332},          {mountain10, 210, 327},
    {mountain3, 1020, 262, mirror}, {mountain10, 217, 348},         {mountain3, 985, 310, mirror},  {mountain10, 358, 399},
    {mountain10, 331, 410},         {mountain3, 955, 330, mirror},  {mountain10, 368, 422},         {mountain3, 1035, 350, mirror},
    {mountain10, 391, 437},         {mountain3, 1000, 400, mirror}, {mountain3, 1028, 444, mirror}, {mountain1, 372, 558},
    {mountain4, 312, 548},          {mountain4, 465, 548},          {mountain5, 688, 488},          {mountain8, 768, 525},
    {tree6, 168, 501},              {tree6, 165, 525},              {tree6, 143, 533},              {tree6, 166, 548},
    {tree6, 187, 548},              {tree6, 140, 556},              {tree6, 123, 562},              {tree6, 156, 569},
    {tree6, 177, 569},              {tree6, 205, 569},              {desert8, 446, 158},            {desert8, 462, 178},
    {desert8, 398, 196},            {desert8, 330, 212},
};

// The first row is out of turn: it fills the gap from the sixteenth stage at 331, 129 to the
// seventeenth at 427, 94. The others follow the route up to the last, which leads in from the page
// before. That page's final stage at 884, 187 would be at -76 here, so the stones at -10, 149 lie
// between it and the first stage at 47, 163. With one piece to each of the 23 gaps, this makes 24.
constexpr MapPiece trail[] = {
    {stones2, 356, 90},        {stones4, 58, 229, flip},  {stones6, 115, 330, flip}, {stones4, 196, 433, flip},
    {stones4, 280, 502, flip}, {stones2, 377, 551, flip}, {stones2, 515, 539},       {stones3, 634, 520},
    {stones4, 731, 474},       {stones3, 729, 460, flip}, {stones2, 630, 431, flip}, {stones1, 522, 376},
    {stones2, 383, 393, flip}, {stones4, 305, 353, flip}, {stones6, 255, 278, flip}, {stones5, 274, 149},
    {stones2, 455, 108, flip}, {stones5, 559, 163, flip}, {stones4, 616, 241, flip}, {stones4, 686, 293, flip},
    {stones3, 786, 275},       {stones6, 860, 282, flip}, {stones6, 886, 205, flip}, {stones1, -10, 149},
};

// The twelfth and the twenty-fourth are a bigBoss, the other multiples of three a boss. The route
// doubles back twice, so stages close together on the page can be far apart in this list.
constexpr MapPiece stages[] = {
    {plain, 47, 163},    {plain, 107, 255},   {boss, 163, 370},    {plain, 260, 450},
    {plain, 337, 513},   {boss, 460, 550},    {plain, 601, 558},   {plain, 704, 515},
    {boss, 802, 462},    {plain, 700, 420},   {plain, 596, 400},   {bigBoss, 468, 383},
    {plain, 352, 364},   {plain, 295, 302},   {boss, 249, 206},    {plain, 331, 129},
    {plain, 427, 94},    {boss, 547, 93},     {plain, 604, 186},   {plain, 665, 255},
    {boss, 751, 292},    {plain, 852, 291},   {plain, 905, 232},   {bigBoss, 872, 120},
};
// clang-format on

}  // namespace mapArt::chapter10

// The tables are constexpr at namespace scope and last as long as the program, so the layout may
// be built from them at any time.
const PageLayout map_world_9Base = [] {
    using namespace mapArt::chapter10;
    // 199 is the 175 of the page before plus its 24 stages. With the 24 here, the count goes on at
    // 223.
    return PageLayout{199, strips, scenery, trail, stages};
}();
