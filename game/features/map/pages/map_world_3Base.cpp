#include "game/features/map/pages/PageLayout.h"

// Chapter 4: dark woods, and a moor with a graveyard.
namespace mapArt::chapter4 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 732, 0},
};

constexpr MapPiece scenery[] = {
    {mountain3, 48, 15, mirror},   {mountain3, 74, 76, mirror},   {mountain3, 62, 130, mirror},  {mountain3, 58, 199, mirror},
    {desert4, 26, 363},            {desert2, 96, 362},            {desert2, 22, 393},            {desert2, 89, 403},
    {desert4, 123, 441},           {desert4, 416, 281},           {desert4, 475, 295},           {desert4, 346, 320},
    {desert2, 417, 310},           {desert2, 355, 348},           {desert4, 319, 385},           {desert3, 391, 386},
    {desert4, 400, 545},           {desert2, 266, 537},           {desert5, 438, 583},           {desert2, 335, 555},
    {lake2, 657, 169},             {desert1, 136, 356},           {desert1, 15, 372},            {desert1, 80, 385},
    {desert1, 145, 406},           {desert1, 412, 569},           {desert1, 479, 578},           {mountain2, 51, 8},
    {mountain2, 233, 8},           {mountain2, 67, 47},           {tree2, 799, 8},               {tree7, 892, 97},
    {tree1, 412, 8},               {tree7, 910, 120},             {tree7, 881, 125},             {tree7, 699, 138},
    {tree2, 420, 56},              {tree7, 664, 141},             {tree7, 757, 152},             {tree7, 901, 153},
    {tree7, 491, 155},             {tree4, 292, 158},             {tree7, 516, 169},             {tree7, 468, 170},
    {tree7, 902, 183},             {tree7, 493, 189},             {city1, 230, 182},             {grave3, 443, 212},
    {desert2, -12, 440},           {desert2, -12, 486},           {desert2, 79, 462},            {desert2, 72, 503},
    {desert5, 96, 552},            {desert4, 76, 562},            {desert2, 189, 554},           {desert4, 251, 577},
    {desert1, 20, 420},            {desert1, 99, 488},            {desert1, 0, 523},             {desert1, 134, 533},
    {desert1, 66, 534},            {desert1, 322, 568},           {desert1, 252, 569},           {desert1, 23, 572},
    {tree7, 879, 203},             {tree7, 517, 206},             {tree7, 904, 215},             {mountain3, 135, 112, mirror},
    {grave1, 421, 248},            {grave4, 461, 246},            {tree7, 886, 240},             {grave3, 508, 258},
    {tree7, 908, 257},             {grave1, 445, 277},            {tree7, 640, 267},             {house1, 185, 251},
    {grave4, 479, 291},            {tree7, 661, 285},             {grave3, 515, 316},            {house1, 134, 292},
    {tree7, 601, 360},             {tree3, 613, 303},             {grave1, 294, 382},            {grave1, 333, 382},
    {tree2, 862, 300},             {grave5, 358, 314},            {tree7, 913, 396},             {grave1, 353, 415},
    {tree3, 613, 338},             {tree7, 794, 399},             {grave3, 311, 411},            {tree7, 769, 412},
    {tree7, 888, 412},             {tree7, 622, 413},             {tree2, 790, 331},             {tree7, 649, 417},
    {tree7, 817, 421},             {grave2, 315, 449},            {tree7, 611, 443},             {tree7, 639, 444},
    {tree7, 664, 457},             {tree7, 645, 480},             {tree7, 619, 487},             {tree2, 519, 483},
    {tree7, 759, 576},             {tree7, 789, 576},             {tree7, 696, 578},             {tree7, 817, 578},
    {tree7, 908, 578},             {tree7, 729, 579},             {tree7, 851, 580},             {tree7, 881, 581},
    {tree2, 594, 498},
};

constexpr MapPiece trail[] = {
    {stones3, -2, 324},        {stones4, 88, 268},        {stones4, 171, 172},       {stones2, 287, 100},
    {stones5, 373, 218},       {stones4, 288, 320},       {stones5, 810, 171, flip}, {stones7, 240, 422},
    {stones3, 439, 485},       {stones5, 726, 516, flip}, {stones4, 530, 436},       {stones6, 569, 346},
    {stones7, 577, 225},       {stones4, 608, 137},       {stones5, 389, 164, flip}, {stones1, 692, 98},
    {stones7, 834, 226},       {stones4, 795, 306},       {stones6, 729, 390},       {stones2, 274, 543, flip},
    {stones1, 799, 514},
};

constexpr MapPiece stages[] = {
    {plain, 66, 326},    {plain, 146, 242},   {boss, 238, 129},    {plain, 366, 106},
    {plain, 428, 190},   {boss, 351, 285},    {plain, 266, 382},   {plain, 252, 495},
    {bigBoss, 379, 521}, {plain, 519, 486},   {plain, 578, 418},   {boss, 599, 301},
    {plain, 593, 189},   {plain, 661, 118},   {boss, 767, 111},    {plain, 851, 192},
    {plain, 854, 294},   {boss, 767, 355},    {plain, 730, 452},   {plain, 771, 536},
    {bigBoss, 881, 522},
};
// clang-format on

}  // namespace mapArt::chapter4

const PageLayout map_world_3Base = [] {
    using namespace mapArt::chapter4;
    return PageLayout{67, strips, scenery, trail, stages};
}();
