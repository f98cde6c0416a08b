#include "game/features/map/pages/PageLayout.h"

// Chapter 9: wasteland, then a great castle in an autumn wood.
namespace mapArt::chapter9 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 737, 0},
};

constexpr MapPiece scenery[] = {
    {desert3, -62, 76},            {desert7, 56, 132},            {desert3, -24, 117},           {desert8, 62, 143},
    {desert3, -48, 158},           {desert8, 74, 176},            {desert7, 98, 212},            {desert3, -14, 199},
    {desert3, -62, 240},           {desert7, 157, 304},           {desert3, -24, 281},           {desert7, 170, 320},
    {desert3, -114, 300},          {desert7, 252, 347},           {desert8, 181, 322},           {desert3, -48, 322},
    {desert8, 211, 354},           {desert8, 262, 357},           {desert3, -14, 363},           {desert8, 301, 376},
    {desert3, -62, 404},           {desert2, 59, 408},            {desert2, 23, 434},            {desert2, 77, 443},
    {desert3, -24, 445},           {desert2, -2, 470},            {desert2, 76, 479},            {desert3, -48, 486},
    {desert2, 29, 499},            {desert2, 111, 507},           {desert2, 194, 509},           {desert2, 281, 512},
    {desert3, -14, 527},           {desert2, -3, 530},            {desert2, 61, 531},            {desert2, 149, 533},
    {desert2, 236, 534},           {rift2, 53, 231},              {rift1, 142, 355},             {tree6, 818, 29},
    {tree6, 798, 32},              {tree6, 847, 35},              {mountain1, 0, 27},            {mountain1, 96, 27},
    {mountain1, 287, 27},          {mountain1, 345, 27},          {mountain1, 404, 27},          {mountain1, 465, 27},
    {mountain1, 576, 27},          {mountain1, 635, 27},          {tree6, 877, 40},              {tree6, 897, 40},
    {tree6, 933, 40},              {tree6, 831, 49},              {tree6, 862, 56},              {tree6, 918, 58},
    {mountain2, 180, 27, mirror},  {tree6, 948, 72},              {mountain3, 354, -1, mirror},  {mountain3, 118, 27, mirror},
    {mountain3, 729, 27, mirror},  {mountain3, 767, 27, mirror},  {mountain3, 167, 47, mirror},  {grave4, -60, 150},
    {mountain9, 188, 188},         {tree6, 648, 163},             {house1, -2, 150},             {mountain9, 91, 193},
    {mountain9, 130, 201},         {mountain9, 165, 207},         {grave4, -60, 200},            {mountain9, 68, 213},
    {tree6, 651, 189},             {mountain9, 196, 216},         {mountain9, 100, 218},         {tree6, 938, 196},
    {mountain9, 137, 225},         {mountain9, 171, 233},         {tree6, 652, 217},             {tree6, 954, 228},
    {grave1, -2, 250},             {grave4, 33, 248},             {grave4, -60, 250},            {tree6, 653, 241},
    {tree6, 800, 246},             {city3, 338, 161},             {tree6, 827, 253},             {tree6, 933, 260},
    {tree6, 784, 262},             {tree6, 653, 264},             {tree6, 813, 269},             {tree6, 852, 269},
    {tree6, 833, 276},             {tree6, 796, 281},             {grave4, 21, 299},             {tree6, 656, 289},
    {tree6, 864, 290},             {tree6, 948, 292},             {tree6, 890, 299},             {tree6, 842, 300},
    {tree6, 910, 305},             {tree6, 667, 309},             {tree6, 870, 313},             {grave4, 31, 335},
    {tree6, 938, 324},             {cave, 511, 320},              {tree6, 658, 330},             {mountain9, 503, 373},
    {tree6, 650, 353},             {tree6, 954, 356},             {tree6, 666, 370},             {tree6, 910, 370},
    {tree6, 725, 379},             {tree6, 703, 382},             {tree6, 683, 383},             {tree6, 516, 390},
    {tree6, 933, 390},             {tree6, 663, 394},             {tree6, 909, 394},             {tree6, 495, 400},
    {mountain9, 336, 426},         {tree6, 745, 401},             {tree6, 725, 404},             {tree6, 699, 407},
    {mountain9, 306, 436},         {tree6, 512, 414},             {tree6, 918, 416},             {tree6, 765, 418},
    {tree6, 948, 424},             {tree6, 746, 426},             {tree6, 497, 432},             {mountain9, 321, 458},
    {tree6, 760, 444},             {tree6, 909, 445},             {tree6, 515, 446},             {tree6, 938, 458},
    {tree6, 895, 464},             {tree6, 914, 476},             {house6, -50, 500},            {tree6, 954, 492},
    {tree6, 909, 502},             {house4, 484, 485},            {mountain1, 386, 512},         {tree6, 909, 525},
    {tree6, 933, 526},             {grave4, 208, 552},            {tree6, 909, 553},             {mountain4, 418, 533, mirror},
    {mountain4, 348, 533},         {mountain4, 415, 533},         {mountain1, 488, 543},         {mountain4, 542, 533},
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
