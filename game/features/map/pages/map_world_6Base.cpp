#include "game/features/map/pages/PageLayout.h"

// Chapter 7: moor and red clay, then a castle in a wood in blossom.
namespace mapArt::chapter7 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 729, 0},
};

constexpr MapPiece scenery[] = {
    {mountain4, -123, 380},       {desert3, 317, 119},          {desert3, 230, 131},          {desert3, 424, 143},
    {desert3, 366, 147},          {desert3, 281, 152},          {desert3, 228, 171},          {desert2, 128, 175},
    {desert3, 328, 179},          {desert3, 397, 180},          {desert2, 164, 207},          {desert2, 109, 230},
    {desert2, 172, 247},          {desert3, 494, 252},          {desert3, 372, 253},          {desert3, 435, 255},
    {desert2, 86, 269},           {desert3, 322, 277},          {desert3, 470, 288},          {desert3, 398, 289},
    {desert3, 343, 314},          {desert3, 433, 321},          {desert2, 51, 331},           {desert6, 373, 353},
    {desert2, 211, 333},          {desert6, 371, 381},          {desert2, 56, 370},           {desert2, 198, 376},
    {desert2, 129, 382},          {desert6, 378, 408},          {desert2, 49, 408},           {desert2, 176, 414},
    {desert2, 109, 425},          {desert2, 153, 454},          {desert2, 106, 486},          {desert2, 173, 493},
    {desert2, 306, 503},          {desert2, 0, 519},            {desert2, 129, 530},          {desert2, 62, 534},
    {desert2, 197, 534},          {desert2, 265, 534},          {desert1, 170, 259},          {desert1, 174, 324},
    {desert1, 169, 374},          {desert1, 167, 432},          {desert1, 113, 463},          {desert1, 160, 498},
    {desert1, 228, 501},          {desert1, 338, 543},          {desert1, 184, 546},          {desert1, 259, 546},
    {desert1, 52, 548},           {desert1, 118, 548},          {mountain4, 269, 21, mirror}, {mountain4, 334, 21, mirror},
    {mountain4, 520, 21, mirror}, {tree10, 769, 21},            {tree10, 831, 23},            {mountain3, 37, 21},
    {mountain3, 91, 21},          {tree10, 683, 25},            {grave1, 315, 136},           {mountain3, 36, 41, mirror},
    {grave1, 356, 141},           {tree8, 596, 151},            {grave1, 456, 156},           {grave4, 407, 159},
    {tree9, 890, 129},            {grave4, 251, 164},           {grave1, 374, 169},           {grave4, 322, 167},
    {tree9, 640, 136},            {grave1, 292, 186},           {grave1, 448, 187},           {tree9, 693, 154},
    {mountain3, 66, 95, mirror},  {grave1, 256, 201},           {grave1, 337, 203},           {tree9, 882, 200},
    {tree8, 809, 250},            {tree8, 836, 250},            {tree8, 929, 270},            {tree8, 819, 271},
    {grave1, 561, 278},           {tree9, 854, 248},            {grave1, 351, 286},           {grave1, 388, 287},
    {grave1, 425, 287},           {tree13, 686, 277},           {mountain3, 57, 196, mirror}, {tree13, 711, 289},
    {grave1, 534, 302},           {tree13, 739, 295},           {tree13, 770, 299},           {grave4, 315, 310},
    {tree13, 581, 304},           {tree13, 639, 305},           {tree13, 672, 307},           {tree13, 610, 309},
    {boat, 184, 317},             {house1, 454, 291},           {tree13, 720, 315},           {grave1, 523, 334},
    {tree13, 695, 324},           {tree13, 767, 325},           {grave1, 348, 341},           {tree13, 635, 330},
    {tree13, 665, 335},           {house1, 382, 317},           {tree13, 715, 343},           {tree13, 745, 344},
    {tree13, 762, 367},           {tree13, 735, 379},           {tree13, 767, 396},           {tree13, 902, 400},
    {tree13, 743, 410},           {tree13, 790, 415},           {tree13, 765, 425},           {tree13, 913, 425},
    {tree13, 891, 440},           {tree13, 786, 442},           {tree13, 507, 448},           {tree13, 913, 457},
    {mountain4, 69, 440, mirror}, {tree13, 496, 472},           {tree13, 894, 476},           {tree13, 684, 496},
    {tree13, 908, 498},           {tree13, 499, 499},           {tree13, 458, 507},           {tree13, 662, 512},
    {city2, 539, 457},            {tree13, 522, 523},           {tree13, 913, 525},           {tree13, 481, 526},
    {tree13, 686, 526},           {tree13, 404, 529},           {tree13, 449, 532},           {tree13, 846, 532},
    {tree13, 884, 532},           {tree13, 639, 534},           {tree13, 512, 548},           {tree13, 539, 550},
    {tree13, 568, 551},           {tree13, 482, 554},           {tree13, 684, 554},           {tree13, 712, 555},
    {tree13, 411, 556},           {tree13, 652, 556},           {tree13, 439, 557},           {tree13, 594, 557},
    {tree13, 624, 557},           {tree13, 752, 557},           {tree13, 780, 557},           {tree13, 810, 557},
    {tree13, 838, 557},           {tree13, 870, 557},           {tree13, 899, 557},           {city1, 523, 140},
};

constexpr MapPiece trail[] = {
    {stones1, 546, 88},        {stones4, 58, 438},        {stones7, 95, 343},        {stones7, 116, 227},
    {stones4, 172, 143},       {stones2, 274, 97},        {stones1, 420, 91},        {stones1, 663, 92},
    {stones4, 768, 169, flip}, {stones5, 782, 202},       {stones1, 696, 238},       {stones1, 544, 233},
    {stones1, 434, 226},       {stones4, 334, 243},       {stones5, 279, 363, flip}, {stones4, 313, 448, flip},
    {stones2, 392, 485, flip}, {stones4, 481, 417},       {stones2, 556, 380},       {stones2, 640, 438, flip},
    {stones4, 728, 508, flip}, {stones2, 806, 495},       {stones6, 848, 467, flip}, {stones1, -24, 486},
};

constexpr MapPiece stages[] = {
    {plain, 41, 492},    {plain, 111, 416},   {boss, 116, 297},    {plain, 150, 197},
    {plain, 231, 122},   {boss, 361, 104},    {plain, 509, 110},   {plain, 626, 106},
    {boss, 743, 111},    {plain, 825, 182},   {plain, 775, 254},   {bigBoss, 638, 255},
    {plain, 504, 246},   {plain, 402, 238},   {boss, 296, 283},    {plain, 298, 395},
    {plain, 365, 460},   {boss, 463, 470},    {plain, 531, 402},   {plain, 619, 390},
    {boss, 703, 450},    {plain, 785, 521},   {plain, 865, 502},   {bigBoss, 868, 375},
};
// clang-format on

}  // namespace mapArt::chapter7

const PageLayout map_world_6Base = [] {
    using namespace mapArt::chapter7;
    return PageLayout{130, strips, scenery, trail, stages};
}();
