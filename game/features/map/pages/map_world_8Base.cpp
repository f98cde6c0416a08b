#include "game/features/map/pages/PageLayout.h"

// Chapter 9: wasteland, then a great castle in an autumn wood.
namespace mapArt::chapter9 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 737, 0},
};

constexpr MapPiece scenery[] = {
    {desert7, 59, 91},             {desert3, -62, 76},            {desert8, 46, 104},            {desert3, -24, 117},
    {desert8, 60, 139},            {desert3, -48, 158},           {desert8, 73, 172},            {desert7, 115, 209},
    {desert3, -14, 199},           {desert3, -62, 240},           {desert3, -24, 281},           {desert7, 168, 320},
    {desert7, 250, 331},           {desert3, -114, 300},          {desert8, 185, 324},           {desert7, 301, 357},
    {desert3, -48, 322},           {desert8, 236, 346},           {desert8, 284, 371},           {desert3, -14, 363},
    {desert2, 92, 397},            {desert2, 23, 400},            {desert3, -62, 404},           {desert2, 62, 432},
    {desert3, -24, 445},           {desert2, -2, 470},            {desert2, 78, 470},            {desert3, -48, 486},
    {desert2, 220, 495},           {desert2, 287, 500},           {desert2, 46, 504},            {desert2, 141, 504},
    {desert3, -14, 527},           {desert2, -3, 530},            {desert2, 190, 531},           {desert2, 95, 533},
    {desert2, 259, 536},           {rift2, 53, 231},              {rift1, 142, 355},             {tree6, 738, 33},
    {tree6, 879, 35},              {mountain1, 0, 27},            {mountain1, 96, 27},           {mountain1, 216, 27},
    {mountain1, 276, 27},          {mountain1, 337, 27},          {mountain1, 397, 27},          {mountain1, 455, 27},
    {mountain1, 576, 27},          {mountain1, 637, 27},          {tree6, 933, 40},              {tree6, 818, 43},
    {tree6, 848, 43},              {tree6, 763, 44},              {tree6, 789, 44},              {tree6, 903, 46},
    {tree6, 727, 60},              {tree6, 873, 65},              {tree6, 832, 69},              {mountain2, 176, 32, mirror},
    {tree6, 948, 72},              {mountain3, 499, 27, mirror},  {mountain3, 705, 28, mirror},  {tree6, 676, 115},
    {mountain3, 202, 38, mirror},  {grave4, -60, 150},            {tree6, 659, 142},             {mountain3, 403, 68, mirror},
    {tree6, 633, 156},             {mountain9, 162, 186},         {house1, -2, 150},             {mountain9, 101, 193},
    {mountain3, 454, 88, mirror},  {mountain9, 195, 201},         {tree6, 655, 180},             {mountain9, 70, 207},
    {mountain9, 136, 207},         {grave4, -60, 200},            {mountain9, 168, 217},         {mountain9, 102, 220},
    {tree6, 938, 196},             {mountain9, 197, 231},         {mountain9, 140, 232},         {tree6, 654, 210},
    {mountain9, 75, 236},          {tree6, 809, 216},             {tree6, 632, 227},             {tree6, 954, 228},
    {grave1, -2, 250},             {grave4, -60, 250},            {tree6, 653, 240},             {tree6, 800, 244},
    {tree6, 825, 246},             {city3, 338, 161},             {tree6, 517, 258},             {tree6, 933, 260},
    {tree6, 863, 261},             {grave4, 17, 275},             {tree6, 656, 271},             {tree6, 839, 271},
    {tree6, 811, 275},             {tree6, 899, 282},             {tree6, 876, 291},             {tree6, 948, 292},
    {grave4, 1, 312},              {tree6, 660, 300},             {tree6, 853, 302},             {tree6, 916, 306},
    {cave, 500, 301},              {tree6, 892, 314},             {grave4, 42, 330},             {tree6, 676, 323},
    {tree6, 938, 324},             {tree6, 867, 328},             {tree6, 651, 331},             {tree6, 529, 349},
    {tree6, 497, 350},             {tree6, 954, 356},             {tree6, 662, 358},             {tree6, 516, 373},
    {tree6, 642, 373},             {tree6, 493, 388},             {tree6, 933, 390},             {tree6, 701, 392},
    {tree6, 676, 398},             {tree6, 742, 401},             {tree6, 651, 406},             {mountain9, 298, 434},
    {tree6, 512, 409},             {tree6, 716, 415},             {mountain9, 329, 442},         {tree6, 690, 424},
    {tree6, 948, 424},             {tree6, 750, 430},             {mountain9, 303, 459},         {tree6, 775, 438},
    {tree6, 510, 440},             {tree6, 938, 458},             {tree6, 756, 462},             {house6, -50, 500},
    {tree6, 954, 492},             {house4, 468, 483},            {tree6, 933, 526},             {grave4, 206, 556},
    {mountain1, 439, 541},         {mountain4, 438, 533, mirror}, {mountain4, 369, 533},         {mountain4, 498, 533},
    {mountain4, 564, 533},         {tree6, 803, 554},             {tree6, 878, 554},             {tree6, 905, 554},
    {grave5, 40, 484},             {tree6, 948, 560},
};

constexpr MapPiece trail[] = {
    {stones3, 2, 403, flip},   {stones4, 84, 457, flip},  {stones2, 162, 498, flip}, {stones2, 196, 510, flip},
    {stones2, 279, 527, flip}, {stones2, 315, 530, flip}, {stones2, 390, 468},       {stones7, 428, 394},
    {stones3, 374, 355, flip}, {stones3, 291, 307, flip}, {stones5, 229, 227, flip}, {stones1, 264, 112},
    {stones1, 300, 108},       {stones1, 402, 102},       {stones1, 491, 106},       {stones1, 526, 108},
    {stones6, 582, 201, flip}, {stones6, 600, 297, flip}, {stones6, 599, 342},       {stones6, 590, 377},
    {stones4, 618, 498, flip}, {stones2, 694, 555, flip}, {stones1, 786, 525},       {stones4, 854, 463},
    {stones4, 838, 423, flip}, {stones4, 768, 351, flip}, {stones6, 716, 254, flip}, {stones4, 742, 140},
    {stones3, 812, 175, flip},
};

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

const PageLayout map_world_8Base = [] {
    using namespace mapArt::chapter9;
    return PageLayout{175, strips, scenery, trail, stages};
}();
