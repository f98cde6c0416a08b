#include "game/features/map/pages/PageLayout.h"

// Chapter 8: the lakes, a ridge, and farms on red clay.
namespace mapArt::chapter8 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 731, 0},
};

constexpr MapPiece scenery[] = {
    {tree9, -68, 129},         {tree10, -128, 23},        {tree9, -78, 200},         {tree8, -31, 270},
    {tree8, -4, 120},          {tree8, -3, 305},          {lake2, 144, 303, turn},   {desert2, 262, 266},
    {desert2, 151, 292},       {lake1, 29, 270},          {desert3, 562, 62},        {desert3, 650, 73},
    {desert3, 825, 74},        {desert3, 710, 75},        {desert3, 898, 76},        {desert3, 767, 83},
    {desert3, 600, 93},        {desert3, 855, 107},       {desert3, 677, 108},       {desert3, 936, 117},
    {desert3, 912, 158},       {desert3, 641, 160},       {desert3, 855, 168},       {desert3, 729, 177},
    {desert3, 802, 186},       {desert3, 605, 192},       {desert3, 664, 198},       {desert3, 946, 199},
    {desert3, 756, 211},       {desert3, 846, 213},       {desert3, 571, 224},       {desert3, 703, 228},
    {desert3, 628, 232},       {desert3, 898, 240},       {desert3, 771, 250},       {desert3, 840, 254},
    {desert3, 936, 281},       {desert3, 568, 286},       {desert2, 220, 299},       {desert3, 729, 316},
    {desert3, 912, 322},       {desert3, 570, 326},       {desert3, 663, 326},       {desert3, 812, 336},
    {desert3, 751, 353},       {desert3, 855, 363},       {desert3, 946, 363},       {desert3, 798, 378},
    {desert3, 898, 404},       {desert3, 936, 445},       {desert2, 0, 454},         {desert2, 69, 459},
    {desert2, 132, 476},       {desert3, 912, 486},       {desert2, -4, 492},        {desert3, 798, 509},
    {desert2, 124, 515},       {desert3, 562, 516},       {desert2, 212, 528},       {desert3, 946, 527},
    {desert3, 848, 534},       {desert2, 276, 540},       {lake2, 53, 45},           {lake2, 193, 169},
    {lake1, 315, 190},         {farmland2, 695, 376},     {lake2, 210, 329},         {farmland2, 743, 401},
    {farmland2, 690, 415},     {farmland2, 722, 518},     {lake1, 405, 454, mirror}, {farmland2, 666, 541},
    {farmland2, 766, 541},     {farmland2, 617, 557},     {farmland2, 714, 557},     {lake2, 27, 499},
    {lake1, 153, 494},         {tree8, 230, 42},          {tree4, 276, 23},          {tree9, 163, 23},
    {cave, 344, 43},           {house6, 773, 83},         {house1, 611, 47},         {house1, 685, 48},
    {house6, 741, 99},         {mountain4, 405, 64},      {grave4, 872, 98},         {grave1, 859, 133},
    {grave1, 896, 136},        {grave4, 872, 168},        {grave3, 850, 198},        {mountain4, 450, 170},
    {grave4, 890, 204},        {boat, 354, 229},          {grave1, 865, 236},        {grave4, 902, 244},
    {mountain4, 466, 212},     {city2, 619, 185},         {house6, 575, 272},        {grave4, 877, 278},
    {mountain4, 440, 258},     {house6, 572, 299},        {mountain4, 462, 300},     {house1, 733, 322},
    {mountain4, 430, 342},     {mountain4, 450, 386},     {mountain4, 410, 432},     {mountain4, 425, 484},
    {boat, 68, 531},           {cave, 371, 551},          {mountain4, 440, 537},     {cave, 162, 352},
};

constexpr MapPiece trail[] = {
    {stones1, 449, 118},       {stones3, 88, 457, flip},  {stones2, 170, 479, flip}, {stones1, 272, 436},
    {stones5, 330, 390},       {stones6, 296, 365, flip}, {stones2, 188, 317, flip}, {stones7, 140, 219},
    {stones2, 195, 150},       {stones1, 340, 122},       {stones2, 537, 168, flip}, {stones2, 651, 178, flip},
    {stones2, 754, 198, flip}, {stones6, 800, 214},       {stones2, 743, 288},       {stones3, 660, 344},
    {stones4, 605, 415},       {stones2, 642, 512, flip}, {stones2, 738, 478},       {stones3, 812, 432},
    {stones4, 9, 405, flip},
};

constexpr MapPiece stages[] = {
    {plain, 67, 418},    {plain, 146, 454},   {boss, 238, 463},    {plain, 337, 444},
    {plain, 360, 370},   {boss, 263, 315},    {plain, 157, 280},   {plain, 160, 191},
    {bigBoss, 283, 136}, {plain, 418, 141},   {plain, 510, 145},   {boss, 608, 150},
    {plain, 724, 165},   {plain, 820, 190},   {boss, 816, 278},    {plain, 713, 328},
    {plain, 644, 392},   {boss, 600, 478},    {plain, 715, 504},   {plain, 798, 484},
    {bigBoss, 875, 401},
};
// clang-format on

}  // namespace mapArt::chapter8

const PageLayout map_world_7Base = [] {
    using namespace mapArt::chapter8;
    return PageLayout{154, strips, scenery, trail, stages};
}();
