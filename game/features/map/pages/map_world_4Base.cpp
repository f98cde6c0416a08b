#include "game/features/map/pages/PageLayout.h"

// Chapter 5: from the dark woods over a gorge into the sand.
namespace mapArt::chapter5 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 730, 0},
};

constexpr MapPiece scenery[] = {
    {mountain5, 653, 8},      {mountain5, 717, 8},      {mountain3, 639, 8},      {desert6, 641, 158},
    {desert6, 704, 217},      {desert6, 682, 242},      {desert6, 632, 262},      {desert8, 692, 268},
    {desert6, 739, 298},      {tree2, -164, 200},       {desert6, 647, 301},      {desert8, 700, 312},
    {desert6, 649, 343},      {desert8, 706, 351},      {desert6, 757, 371},      {desert6, 706, 388},
    {desert6, 712, 415},      {desert8, 499, 427},      {desert6, 464, 483},      {desert8, 545, 488},
    {desert6, 607, 505},      {desert6, 437, 507},      {desert8, 500, 512},      {desert8, 567, 520},
    {desert6, 452, 539},      {desert6, 517, 547},      {desert6, 610, 550},      {desert2, 267, 531},
    {desert3, 379, 543},      {desert3, 211, 544},      {desert3, 323, 556},      {farmland2, 385, 213},
    {lake2, 265, 142},        {rift1, 162, 355},        {mountain1, 471, 18},     {mountain1, 508, 40},
    {mountain5, 776, 8},      {tree2, 0, 8},            {mountain5, 710, 48},     {tree8, 394, 150},
    {mountain5, 880, 60},     {tree8, 422, 159},        {mountain5, 776, 68},     {tree8, 399, 172},
    {tree8, 429, 185},        {tree9, 171, 163},        {tree8, 449, 200},        {tree8, 213, 218},
    {tree8, 486, 223},        {tree8, 457, 224},        {tree8, 231, 235},        {tree8, 202, 239},
    {tree8, 473, 243},        {tree8, 502, 244},        {tree8, 481, 265},        {tree7, 6, 271},
    {tree7, 41, 276},         {tree7, 63, 294},         {tree7, 21, 296},         {tree7, 0, 130},
    {tree7, 89, 305},         {cave, 513, 310},         {tree7, 46, 318},         {tree7, 122, 382},
    {tree2, -98, 300},        {tree7, 109, 408},        {tree2, 0, 331},          {tree7, 87, 425},
    {grave2, 428, 532},       {mountain5, 821, 440},    {grave4, 320, 537},       {grave4, 388, 549},
    {grave4, 275, 550},       {grave4, 437, 556},       {grave3, 351, 568},       {tree7, 2, 566},
    {cave, 665, 107, mirror}, {mountain5, 641, 72},     {mountain4, 588, 150},    {mountain5, 712, 96},
    {mountain4, 651, 158},    {mountain4, 710, 175},    {mountain4, 624, 187},    {tree7, 29, 567},
    {tree7, 56, 567},         {mountain4, 711, 548},    {mountain4, 569, 551},    {mountain4, 636, 551},
    {mountain4, 498, 554},    {mountain7, 770, 527},    {tree7, 81, 579},         {tree3, 102, 522},
};

constexpr MapPiece trail[] = {
    {stones1, 4, 508},         {stones3, 112, 496},       {stones2, 221, 478},       {stones1, 347, 471},
    {stones5, 438, 430},       {stones1, 325, 305},       {stones5, 104, 159},       {stones6, 555, 220, flip},
    {stones4, 502, 150, flip}, {stones3, 432, 103, flip}, {stones6, 623, 417, flip}, {stones5, 659, 500, flip},
    {stones6, 598, 340, flip}, {stones4, 174, 80},        {stones1, 273, 55},        {stones3, 448, 373, flip},
    {stones3, 779, 478},       {stones2, 213, 332, flip}, {stones3, 116, 303, flip}, {stones5, 855, 416},
    {stones7, 866, 324},
};

constexpr MapPiece stages[] = {
    {plain, 78, 524},    {plain, 184, 501},   {boss, 301, 488},    {plain, 424, 487},
    {plain, 488, 406},   {boss, 402, 324},    {plain, 292, 319},   {plain, 181, 305},
    {boss, 92, 228},     {plain, 150, 129},   {plain, 234, 65},    {bigBoss, 365, 79},
    {plain, 489, 106},   {plain, 547, 166},   {boss, 598, 258},    {plain, 627, 361},
    {plain, 661, 443},   {boss, 739, 516},    {plain, 850, 475},   {plain, 897, 389},
    {bigBoss, 868, 276},
};
// clang-format on

}  // namespace mapArt::chapter5

const PageLayout map_world_4Base = [] {
    using namespace mapArt::chapter5;
    return PageLayout{88, strips, scenery, trail, stages};
}();
