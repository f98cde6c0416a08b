#include "game/features/map/pages/PageLayout.h"

// Chapter 10: out of the autumn wood into a land of gorges.
namespace mapArt::chapter10 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 731, 0},
};

constexpr MapPiece scenery[] = {
    {desert8, 345, 160},            {desert8, 377, 188},            {desert6, 408, 219},            {desert8, 457, 242},
    {desert8, 495, 269},            {desert8, 515, 300},            {rift2, -10, 14},               {rift2, 638, 96},
    {rift2, 353, 111},              {rift1, 332, 212},              {rift2, 633, 289},              {rift2, 463, 406},
    {tree6, -54, 30},               {mountain4, 289, 14},           {mountain4, 576, 14},           {tree6, -27, 40},
    {tree6, -49, 51},               {tree6, -44, 72},               {tree6, -12, 72},               {tree6, -54, 93},
    {mountain5, 141, 14},           {mountain5, 573, 14},           {mountain5, 649, 14},           {mountain3, 1010, 14, mirror},
    {tree6, -49, 114},              {tree6, -44, 135},              {mountain3, 125, 62},           {tree6, -54, 156},
    {grave3, 534, 181},             {tree6, -49, 177},              {mountain10, 758, 189},         {mountain3, 1030, 104, mirror},
    {tree6, -22, 196},              {tree6, 3, 197},                {mountain3, 215, 115, mirror},  {tree6, -44, 198},
    {tree6, -54, 219},              {tree6, 16, 223},               {tree6, -6, 228},               {tree6, 38, 229},
    {tree6, -49, 240},              {mountain3, 1041, 170, mirror}, {tree6, 9, 254},                {tree6, -27, 260},
    {tree6, 47, 260},               {tree6, -44, 261},              {mountain9, 370, 287},          {mountain9, 432, 292},
    {mountain10, 190, 272},         {mountain9, 465, 295},          {mountain9, 399, 298},          {mountain9, 500, 298},
    {mountain9, 575, 299},          {tree6, 27, 276},               {mountain9, 541, 302},          {tree6, 69, 279},
    {tree6, -54, 282},              {tree6, -12, 292},              {tree6, 47, 292},               {mountain9, 517, 319},
    {mountain9, 589, 322},          {mountain10, 201, 303},         {tree6, -49, 303},              {tree6, 26, 308},
    {mountain10, 224, 318},         {tree6, 75, 316},               {tree6, -44, 324},              {tree6, -22, 324},
    {tree6, 49, 325},               {tree6, 6, 328},                {mountain10, 209, 337},         {tree6, 28, 341},
    {mountain3, 1020, 262, mirror}, {tree6, -54, 345},              {tree6, 75, 346},               {tree6, -6, 356},
    {tree6, 50, 356},               {mountain10, 225, 359},         {tree6, -49, 366},              {mountain1, 779, 356},
    {tree6, 29, 373},               {tree6, 80, 375},               {tree6, 2, 385},                {tree6, -44, 387},
    {tree6, 53, 388},               {tree6, -27, 390},              {mountain3, 985, 310, mirror},  {tree6, 77, 405},
    {tree6, -54, 408},              {mountain10, 337, 412},         {tree6, 14, 411},               {tree6, 37, 411},
    {mountain3, 955, 330, mirror},  {tree6, 138, 423},              {mountain10, 377, 426},         {tree6, -12, 424},
    {tree6, 92, 428},               {tree6, -49, 429},              {mountain3, 1035, 350, mirror}, {tree6, 54, 435},
    {tree6, 18, 440},               {tree6, 75, 446},               {tree6, 121, 446},              {tree6, -44, 450},
    {tree6, 148, 454},              {tree6, -22, 458},              {tree6, 34, 462},               {tree6, 2, 463},
    {tree6, -54, 471},              {tree6, 82, 476},               {tree6, 135, 480},              {tree6, 105, 482},
    {mountain3, 1000, 400, mirror}, {tree6, 53, 483},               {tree6, 162, 484},              {tree6, 20, 488},
    {tree6, -49, 492},              {tree6, -6, 492},               {tree6, 37, 507},               {tree6, 145, 507},
    {tree6, 90, 509},               {tree6, 64, 510},               {mountain1, 161, 500},          {tree6, -44, 513},
    {tree6, -27, 526},              {tree6, 19, 526},               {mountain3, 1028, 444, mirror}, {tree6, -54, 534},
    {mountain5, 763, 455},          {tree6, 85, 540},               {tree6, 110, 540},              {tree6, 144, 540},
    {tree6, 63, 541},               {mountain6, 928, 520, mirror},  {tree6, 38, 547},               {tree6, 168, 551},
    {tree6, -49, 555},              {tree6, -12, 560},              {tree6, 22, 569},               {tree6, 54, 569},
    {tree6, 78, 569},               {tree6, 102, 569},              {tree6, 149, 569},              {tree6, 187, 569},
    {mountain7, 210, 519},          {mountain4, 313, 548},          {mountain4, 466, 548},          {mountain8, 633, 525},
    {mountain5, 680, 488},          {mountain8, 764, 525},
};

constexpr MapPiece trail[] = {
    {stones2, 356, 90},        {stones4, 58, 229, flip},  {stones6, 115, 330, flip}, {stones4, 196, 433, flip},
    {stones4, 280, 502, flip}, {stones2, 377, 551, flip}, {stones2, 515, 538},       {stones3, 634, 520},
    {stones4, 731, 474},       {stones3, 729, 460, flip}, {stones2, 630, 431, flip}, {stones1, 522, 376},
    {stones2, 383, 393, flip}, {stones4, 305, 353, flip}, {stones6, 255, 278, flip}, {stones5, 274, 149},
    {stones2, 455, 108, flip}, {stones5, 559, 163, flip}, {stones4, 616, 241, flip}, {stones4, 686, 293, flip},
    {stones3, 786, 275},       {stones6, 860, 282, flip}, {stones6, 872, 205, flip}, {stones1, -10, 149},
};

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

const PageLayout map_world_9Base = [] {
    using namespace mapArt::chapter10;
    return PageLayout{199, strips, scenery, trail, stages};
}();
