#include "game/features/map/pages/PageLayout.h"

// Chapter 6: the passes of the high mountains.
namespace mapArt::chapter6 {

// clang-format off
constexpr MapPiece strips[] = {
    {meadow, 221, 0}, {meadow, 456, 0}, {meadow, 543, 0}, {meadow, 0, 0},
    {meadow, 731, 0},
};

constexpr MapPiece scenery[] = {
    {mountain5, -139, 440},         {tree8, 36, 442},               {mountain2, 72, 8},             {tree8, -59, 400},
    {mountain2, 48, 43},            {mountain1, 494, 18},           {mountain2, 320, 8},            {mountain3, 0, 20},
    {mountain2, 429, 8},            {mountain2, 184, 8},            {mountain1, 381, 38},           {mountain7, 229, 21},
    {mountain5, 109, 11},           {mountain2, 203, 69},           {mountain2, 86, 77},            {mountain5, -80, 60},
    {tree8, 266, 318},              {mountain3, 131, 128, mirror},  {mountain3, 163, 188, mirror},  {mountain3, 189, 247, mirror},
    {mountain3, 227, 301, mirror},  {mountain3, 265, 328, mirror},  {mountain3, 372, 459, mirror},  {mountain3, 418, 470, mirror},
    {mountain3, 474, 463, mirror},  {mountain3, 518, 470, mirror},  {mountain3, 579, 470, mirror},  {mountain3, 634, 470, mirror},
    {tree8, 265, 341},              {tree8, 245, 357},              {mountain1, 553, 18},           {mountain2, 605, 8},
    {mountain2, 669, 8},            {mountain2, 734, 8},            {mountain2, 800, 8},            {mountain1, 686, 54},
    {mountain1, 782, 57},           {tree8, 878, 262},              {tree8, 883, 287},              {tree8, 0, 590},
    {tree8, 266, 371},              {tree8, 0, 455},                {tree8, 31, 465},               {tree8, 57, 473},
    {tree8, 85, 480},               {mountain2, 0, 478},            {mountain2, 71, 510},           {mountain2, 0, 518},
    {desert6, 624, 164},            {desert6, 553, 172},            {desert6, 458, 190},            {desert6, 607, 190},
    {desert6, 518, 197},            {desert6, 673, 202},            {desert6, 397, 205},            {desert6, 572, 212},
    {mountain3, 682, 445, mirror},  {desert6, 458, 218},            {desert6, 507, 315},            {rift2, 463, 171},
    {mountain1, 726, 62},           {mountain2, 148, 91},           {grave3, 385, 173},             {mountain10, 664, 175},
    {mountain3, 737, 450, mirror},  {mountain3, 770, 475, mirror},  {mountain3, 827, 486, mirror},  {mountain3, 873, 480, mirror},
    {mountain3, 915, 475, mirror},  {mountain10, 699, 177},         {mountain10, 730, 179},         {grave4, 403, 206},
    {grave4, 401, 245},             {grave4, 446, 254},             {grave3, 469, 286},             {mountain10, 518, 290},
    {tree8, 759, 306},              {tree8, 729, 317},              {tree8, 778, 322},              {tree8, 702, 331},
    {tree8, 549, 353},              {cave, 312, 335},               {tree8, 529, 368},              {house1, 729, 345},
    {tree8, 546, 386},              {tree8, 573, 398},              {mountain4, 837, 380},          {tree8, 556, 415},
    {tree8, 583, 421},              {tree8, 563, 437},              {mountain4, 893, 440},          {mountain2, 149, 510},
    {mountain1, 352, 549},          {mountain2, 594, 523},          {mountain2, 428, 541},          {mountain2, 532, 543},
    {mountain3, 998, 41, mirror},   {mountain3, 1028, 95, mirror},  {mountain3, 965, 31, mirror},   {mountain3, 1019, 196, mirror},
    {mountain3, 304, 355, mirror},  {mountain2, 47, 545},           {mountain2, 114, 545},          {mountain2, 180, 545},
    {mountain2, 248, 545},          {mountain1, 314, 572},          {mountain1, 380, 572},          {mountain1, 483, 572},
    {mountain1, 610, 572},          {mountain2, 661, 545},          {mountain1, 730, 572},          {mountain2, 782, 545},
    {mountain1, 840, 572},
};

constexpr MapPiece trail[] = {
    {stones3, 211, 455},       {stones2, 314, 426},       {stones3, 296, 181},       {stones2, 396, 126},
    {stones1, 500, 110},       {stones2, 621, 146, flip}, {stones3, 658, 447, flip}, {stones4, 389, 341, flip},
    {stones5, 456, 407, flip}, {stones5, 37, 382, flip},  {stones5, 92, 473, flip},  {stones3, 837, 223},
    {stones1, 744, 268},       {stones2, 408, 460, flip}, {stones2, 315, 303, flip}, {stones4, 659, 314},
    {stones3, 818, 189, flip}, {stones2, 718, 160, flip}, {stones2, 733, 486, flip}, {stones3, 816, 415},
    {stones3, -24, 298, flip},
};

constexpr MapPiece stages[] = {
    {plain, 31, 315},    {plain, 87, 415},    {boss, 172, 495},    {plain, 280, 451},
    {plain, 384, 433},   {boss, 492, 442},    {plain, 451, 359},   {plain, 375, 296},
    {bigBoss, 255, 249}, {plain, 362, 157},   {plain, 467, 128},   {boss, 577, 125},
    {plain, 685, 128},   {plain, 797, 155},   {boss, 897, 196},    {plain, 819, 277},
    {plain, 707, 292},   {boss, 644, 374},    {plain, 712, 447},   {plain, 802, 470},
    {bigBoss, 877, 381},
};
// clang-format on

}  // namespace mapArt::chapter6

const PageLayout map_world_5Base = [] {
    using namespace mapArt::chapter6;
    return PageLayout{109, strips, scenery, trail, stages};
}();
