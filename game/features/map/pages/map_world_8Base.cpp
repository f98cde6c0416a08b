#include "game/features/map/pages/PageLayout.h"

// Chapter 9: wasteland, then a great castle in an autumn wood.
namespace mapArt::chapter9 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 737, 0},
};

constexpr MapPiece scenery[] = {
    {desert3, -62, 76},            {desert7, 75, 140},            {desert3, -24, 117},           {desert8, 66, 155},
    {desert3, -48, 158},           {desert8, 79, 184},            {desert3, -14, 199},           {desert3, -62, 240},
    {desert7, 167, 313},           {desert3, -24, 281},           {desert7, 183, 328},           {desert3, -114, 300},
    {desert8, 248, 328},           {desert8, 198, 329},           {desert3, -48, 322},           {desert7, 244, 362},
    {desert8, 264, 357},           {desert8, 184, 358},           {desert7, 315, 384},           {desert3, -14, 363},
    {desert2, 59, 398},            {desert3, -62, 404},           {desert2, 57, 431},            {desert3, -24, 445},
    {desert2, 57, 464},            {desert2, -2, 470},            {desert3, -48, 486},           {desert2, 175, 495},
    {desert2, 234, 499},           {desert2, 105, 504},           {desert2, 288, 512},           {desert2, 61, 526},
    {desert3, -14, 527},           {desert2, -3, 530},            {desert2, 180, 531},           {desert2, 240, 532},
    {desert2, 120, 536},           {rift2, 53, 231},              {rift1, 142, 355},             {tree6, 793, 29},
    {tree6, 832, 29},              {mountain1, 0, 27},            {mountain1, 96, 27},           {mountain1, 288, 27},
    {mountain1, 346, 27},          {mountain1, 405, 27},          {mountain1, 465, 27},          {mountain1, 576, 27},
    {mountain1, 635, 27},          {tree6, 813, 38},              {tree6, 898, 38},              {tree6, 854, 39},
    {tree6, 877, 40},              {tree6, 933, 40},              {tree6, 831, 52},              {tree6, 915, 54},
    {tree6, 893, 60},              {mountain2, 179, 27, mirror},  {tree6, 948, 72},              {mountain3, 354, -1, mirror},
    {mountain3, 116, 27, mirror},  {mountain3, 729, 27, mirror},  {mountain3, 767, 27, mirror},  {mountain3, 168, 40, mirror},
    {grave4, -60, 150},            {tree6, 521, 162},             {mountain9, 119, 191},         {house1, -2, 150},
    {mountain9, 82, 193},          {mountain9, 153, 193},         {tree6, 286, 170},             {tree6, 540, 173},
    {tree6, 305, 179},             {mountain9, 56, 209},          {grave4, -60, 200},            {mountain9, 169, 215},
    {mountain9, 201, 215},         {mountain9, 131, 216},         {mountain9, 86, 218},          {tree6, 938, 196},
    {tree6, 318, 198},             {tree6, 540, 198},             {mountain9, 185, 240},         {tree6, 319, 223},
    {tree6, 537, 226},             {tree6, 954, 228},             {grave1, -2, 250},             {grave4, 33, 249},
    {grave4, -60, 250},            {tree6, 529, 248},             {tree6, 803, 248},             {city3, 338, 161},
    {tree6, 824, 253},             {tree6, 933, 260},             {tree6, 810, 270},             {tree6, 789, 271},
    {grave4, 15, 284},             {tree6, 844, 274},             {tree6, 883, 279},             {tree6, 828, 288},
    {tree6, 864, 290},             {tree6, 948, 292},             {tree6, 895, 302},             {tree6, 914, 309},
    {grave4, 27, 323},             {tree6, 938, 324},             {cave, 512, 320},              {tree6, 954, 356},
    {mountain9, 476, 384},         {tree6, 913, 361},             {tree6, 526, 369},             {tree6, 668, 371},
    {tree6, 506, 373},             {tree6, 688, 375},             {tree6, 715, 382},             {tree6, 908, 383},
    {tree6, 933, 390},             {tree6, 516, 392},             {tree6, 675, 394},             {tree6, 700, 397},
    {tree6, 730, 402},             {mountain9, 331, 428},         {tree6, 498, 403},             {tree6, 766, 404},
    {mountain9, 298, 433},         {tree6, 746, 416},             {tree6, 510, 421},             {tree6, 909, 421},
    {tree6, 948, 424},             {tree6, 724, 425},             {tree6, 773, 427},             {mountain9, 326, 453},
    {tree6, 524, 440},             {tree6, 504, 445},             {tree6, 909, 449},             {tree6, 486, 455},
    {tree6, 938, 458},             {tree6, 907, 475},             {house6, -50, 500},            {tree6, 954, 492},
    {tree6, 909, 500},             {house4, 485, 484},            {mountain1, 389, 511},         {tree6, 933, 526},
    {tree6, 909, 530},             {grave4, 206, 553},            {mountain1, 493, 541},         {tree6, 909, 553},
    {mountain4, 424, 533, mirror}, {mountain4, 354, 533},         {mountain4, 422, 533},         {mountain4, 548, 533},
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
