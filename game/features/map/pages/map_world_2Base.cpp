#include "game/features/map/pages/PageLayout.h"

// Chapter 3: a royal town among orchards in blossom.
namespace mapArt::chapter3 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 732, 0},
};

constexpr MapPiece scenery[] = {
    {desert2, 948, 440},            {desert2, 948, 486},            {desert2, 806, 556},            {lake2, 680, 337},
    {farmland2, 510, 490},          {farmland1, 373, 493},          {farmland1, 486, 526},          {farmland1, 409, 529},
    {farmland2, 459, 564},          {farmland1, 383, 573},          {desert1, 824, 583},            {mountain5, -136, 6},
    {mountain5, 33, 8},             {mountain5, 111, 8},            {mountain5, 175, 8},            {mountain5, 216, 8},
    {mountain5, 288, 8},            {mountain5, 708, 8},            {mountain5, 180, 49},           {tree13, 588, 135},
    {tree13, 616, 137},             {tree13, 557, 139},             {house6, 673, 164},             {mountain5, 93, 66},
    {tree13, 506, 155},             {house6, 637, 174},             {house6, 580, 176},             {house6, 544, 178},
    {tree13, 706, 173},             {house6, 666, 192},             {house6, 609, 195},             {tree13, 526, 201},
    {tree13, 553, 204},             {mountain5, 112, 120},          {tree13, 581, 214},             {tree13, 776, 248},
    {city3, 328, 169},              {mountain5, -121, 180},         {tree13, 759, 269},             {cave, 177, 260},
    {tree13, 707, 281},             {tree13, 329, 282},             {tree13, 735, 283},             {tree13, 679, 291},
    {tree13, 363, 292},             {tree13, 759, 297},             {tree13, 342, 307},             {tree13, 724, 308},
    {tree13, 696, 309},             {tree13, 613, 312},             {tree13, 646, 313},             {house2, 400, 289},
    {tree13, 674, 323},             {house5, 381, 341},             {house5, 465, 342},             {tree13, 335, 333},
    {tree13, 591, 334},             {tree13, 624, 338},             {tree13, 652, 340},             {tree12, 488, 368},
    {tree13, 603, 358},             {tree13, 576, 363},             {boat, 724, 371},               {tree13, 638, 367},
    {mountain5, -97, 286},          {mountain3, 147, 288},          {tree12, 488, 389},             {tree13, 804, 379},
    {house4, 379, 354},             {tree8, 213, 393},              {tree13, 615, 385},             {house5, 464, 410},
    {tree12, 490, 410},             {tree8, 168, 409},              {tree8, 197, 410},              {tree13, 794, 405},
    {tree13, 781, 428},             {tree13, 807, 435},             {mountain3, 993, 14, mirror},   {mountain3, 1019, 75, mirror},
    {mountain3, 1007, 129, mirror}, {mountain3, 1003, 198, mirror}, {tree13, 751, 437},             {house6, 473, 454},
    {house2, 396, 416},             {tree13, 779, 456},             {house6, 455, 478},             {house6, 456, 505},
    {tree9, 70, 493},               {tree9, 22, 516},               {mountain2, 826, 508},          {grave4, 784, 567},
    {tree9, 74, 535},               {mountain1, 10, 566},           {tree9, 551, 557},              {mountain5, -136, 500},
    {tree10, 113, 505},             {tree10, 228, 505},             {tree9, 607, 562},              {tree9, 663, 562},
};

constexpr MapPiece trail[] = {
    {stones7, 85, 263},          {stones4, 278, 445},         {stones5, 292, 236},         {stones3, 349, 154},
    {stones2, 465, 105},         {stones1, 583, 94},          {stones4, 754, 185},         {stones2, 665, 540, flip},
    {stones3, 582, 499, flip},   {stones5, 531, 415, flip},   {stones3, 731, 105, mirror}, {stones3, 686, 250},
    {stones5, 48, 203, flip},    {stones6, 109, 434, flip},   {stones3, 586, 289},         {stones2, 789, 503},
    {stones6, 295, 375, flip},   {stones2, 180, 506, flip},   {stones4, 869, 457},         {stones7, 878, 374},
    {stones5, -7, 118, flip},
};

constexpr MapPiece stages[] = {
    {plain, 38, 137},    {plain, 92, 226},    {boss, 116, 340},    {plain, 148, 465},
    {plain, 260, 495},   {boss, 339, 423},    {plain, 297, 303},   {plain, 323, 203},
    {boss, 418, 133},    {plain, 542, 112},   {plain, 661, 110},   {bigBoss, 805, 143},
    {plain, 749, 245},   {plain, 659, 288},   {boss, 544, 325},    {plain, 571, 440},
    {plain, 645, 502},   {boss, 750, 533},    {plain, 858, 507},   {plain, 917, 440},
    {bigBoss, 870, 325},
};
// clang-format on

}  // namespace mapArt::chapter3

const PageLayout map_world_2Base = [] {
    using namespace mapArt::chapter3;
    return PageLayout{46, strips, scenery, trail, stages};
}();
