/*
 * Makes the assets of the town: a wide background, an atlas of small pictures, a looping clip for
 * each house with moving parts, and an XML list of where things go. The background holds land and
 * scenery alone; the buildings of houses() are drawn separately, to be laid over it at the listed
 * places. That one table decides the size, position and label of a house, while the ways in the
 * land rows must be kept in step with it by hand. makeTown() collects the drawing work as tasks
 * and hands them to doAll() at the end.
 */
#include "sandbox/content/places/Town.h"

#include "sandbox/content/effects/Act.h"
#include "sandbox/content/effects/Lights.h"
#include "sandbox/content/files/Atlas.h"
#include "sandbox/content/files/Work.h"
#include "sandbox/content/kit/Panels.h"
#include "sandbox/content/places/Buildings.h"
#include "sandbox/content/places/Scenery.h"

#include <fmt/format.h>
#include <algorithm>
#include <cmath>

namespace {

// The land outlines reach from x -20 to 1840 and down to 660, so their sides and foot fall outside
// this size. A larger picture needs longer outlines.
constexpr int WIDTH = 1820, HEIGHT = 640;

// A building in the town: its foot, and what moves about it, in its own space.
struct House {
    // Serves both the picture or clip and its entry in places(), so the two are tied together by
    // it.
    const char* name;
    // Draws in the same space as `box` and the acts, before `size` is applied.
    void (*draw)(Pen);
    double x, y, size;
    Extents box;  // of the drawing
    int label;    // the place of its name in the client's list of names
    std::vector<Act> moving = {};

    // Whole numbers: the client puts the upper left corner there.
    double left() const { return std::floor(x + box.left * size) - 2; }
    // Rounds down, then leaves a margin of 2. With a foot at 292, a size of .78 and a box top of
    // -128 the drawing starts at 192.16, which gives 192 and then 190. drawStanding(), moving()
    // and places() all work from left() and top(), so picture and position agree.
    double top() const { return std::floor(y + box.top * size) - 2; }
};

// The list is built at the first call and is const from then on, so references to its houses stay
// good for the tasks in makeTown().
const std::vector<House>& houses() {
    using enum Way;
    // Smoke at x, y in the house's own space; moving() shifts and scales it with the other acts.
    // Its end at 2800 lies within the 3000 given to the Show there.
    auto smokeOf = [](double x, double y) {
        return Act{.draw = puff("#e6dcd8", 9),
                   .way = rise,
                   .to = 2800,
                   .x = x,
                   .y = y,
                   .count = 4,
                   .reach = 52,
                   .spread = 9,
                   .solid = false};
    };
    // A house without acts becomes a still picture in the atlas, one with acts becomes a clip, so
    // giving a house its first act moves it from one output to the other. The labels run from 0 to
    // 9, each used once; a repeated one would put the same name into places() twice.
    static const std::vector<House> all = {
        {"effcet_society_house", guild, 214, 410, 1, {-112, -140, 112, 10}, 1},
        {"effcet_lion_house", statue, 610, 408, 1.2, {-44, -130, 44, 10}, 4},
        {"effcet_pvp_house", arena, 1554, 280, .74, {-108, -141, 109, 15}, 6},
        {"effcet_transcript_house",
         trialGate,
         430,
         292,
         .78,
         {-104, -128, 104, 10},
         8,
         {{.draw = flame("#ff8a1f", .5), .way = pulse, .x = -47, .y = 2, .solid = true},
          {.draw = flame("#ff8a1f", .5), .way = pulse, .x = 47, .y = 2, .solid = true},
          {.draw = glare("#ff7a1a", 9), .way = pulse, .x = -6.5, .y = -95, .solid = true},
          {.draw = glare("#ff7a1a", 9), .way = pulse, .x = 6.5, .y = -95, .solid = true}}},
        {"effcet_shop_house",
         shop,
         1156,
         506,
         1,
         {-88, -126, 88, 8},
         0,
         {{.draw = spark("#fff0a0", 9), .way = pulse, .x = -12, .y = -88, .solid = true},
          {.draw = spark("#fff0a0", 6), .way = pop, .from = 900, .to = 1700, .x = 14, .y = -26}}},
        {"effcet_magicball_house",
         orbTower,
         1166,
         292,
         .8,
         {-46, -207, 46, 3},
         2,
         {{.draw = haze("#a569ff", 52), .way = pulse, .y = -166, .solid = true},
          {.draw = floatingCrystal, .way = bob, .x = -50, .y = -180, .reach = 7, .turn = 90, .solid = true},
          {.draw = floatingCrystal, .way = bob, .x = 52, .y = -190, .reach = -8, .turn = 90, .solid = true},
          {.draw = floatingCrystal, .way = bob, .x = 56, .y = -146, .size = .8, .reach = 6, .turn = 90, .solid = true}}},
        {"effcet_hecheng",
         smithy,
         400,
         548,
         .94,
         {-94, -167, 102, 10},
         3,
         {smokeOf(44, -172),
          {.draw = flame("#ff8514", .62), .way = pulse, .x = -30, .y = 0, .solid = true},
          {.draw = flame("#ff8514", .8), .way = pulse, .x = -12, .y = 0, .solid = true},
          {.draw = spark("#ffd23a", 5), .way = rise, .to = 1500, .x = -62, .y = -22, .count = 4, .reach = 26, .spread = 12}}},
        {"effcet_hero_house",
         hall,
         1342,
         406,
         .98,
         {-118, -243, 118, 11},
         5,
         {{.draw = flame("#ff970f", .6), .way = pulse, .x = -108, .y = -18, .solid = true},
          {.draw = flame("#ff970f", .6), .way = pulse, .x = 108, .y = -18, .solid = true},
          {.draw = haze("#ffd23a", 34), .way = pulse, .y = -34, .solid = true}}},
        {"effcet_tavern_house",
         tavern,
         1564,
         546,
         .9,
         {-117, -202, 106, 14},
         7,
         {smokeOf(53, -204), {.draw = glare("#ffd23a", 15), .way = pulse, .x = -97, .y = -46, .solid = true}}},
        {"effcet_mainline_house",
         portal,
         1706,
         408,
         .92,
         {-87, -163, 87, 15},
         9,
         {{.draw = haze("#6fdcff", 62), .way = pulse, .y = -70, .solid = true},
          {.draw = spark(WHITE, 8), .way = rise, .to = 2600, .y = -20, .count = 5, .reach = 84, .spread = 22},
          {.draw = floatingStone, .way = bob, .x = -74, .y = -116, .reach = 6, .turn = 90, .solid = true},
          {.draw = floatingStone, .way = bob, .x = 74, .y = -128, .reach = -7, .turn = 90, .solid = true},
          {.draw = floatingStone, .way = bob, .x = 80, .y = -86, .size = .7, .reach = 5, .turn = 90, .solid = true}}},
    };
    return all;
}

// ---- the land ----

const Colour RED = "#cf6a4f", BLUE = "#6a80bc", ORANGE = "#d7813f", AIR = "#b8dba3";
// Plant::green is an unchecked index into this list, so it must be 0 to 5. Changing the order here
// recolours the plants of all three rows.
const Colour GREENS[] = {"#52a13f", "#68af41", "#45923c", "#79bc44", "#3f9047", "#60b04b"};

struct Home {
    double x, y, scale;
    Colour roof;
    bool mirror = false;
};
struct Plant {
    Tree kind;
    double x, y, scale;
    int green;
};

// A row of land with its ways and what stands on it: the deeper ones first.
struct Row {
    Outline outline;
    Land look;
    struct {
        double y, height;
        int count;
        Colour colour;
        unsigned seed;
        double size;
    } grass;
    Colour paving;
    double stones, haze;  // `haze`: the share of air in the colours
    std::vector<Lane> ways;
    std::vector<Home> homes;
    std::vector<Plant> plants;
};

// Lays one sheet, then its grass, then the ways over the grass. The scenery is left to
// settlement(), so that drawTown() can put the bridges between the front ground and its trees. The
// grass seed serves the stones of the ways too.
void ground(Pen pen, const Row& row) {
    land(pen, curve(row.outline), row.look);
    grass(pen, box(0, row.grass.y, WIDTH, row.grass.height), row.grass.count, row.grass.colour, row.grass.seed, row.grass.size);
    ways(pen, row.ways, row.paving, row.grass.seed, row.stones);
}
void settlement(Pen pen, const Row& row) {
    // Homes and plants are gathered as deferred calls under the y of their foot, sorted and then
    // drawn, so what stands nearer covers what stands farther back: in back() the cottage at 1010,
    // 292 comes before the tree at 1038, 300. The calls refer into `row` and run before this
    // function returns.
    std::vector<std::pair<double, std::function<void()>>> things;
    for (auto& home : row.homes)
        things.push_back({home.y, [&] { cottage(pen, home.x, home.y, home.scale, {home.roof, AIR, row.haze, home.mirror}); }});
    for (auto& plant : row.plants)
        things.push_back({plant.y, [&] {
                              // Trees take half the haze of the cottages: .2 in the back row
                              // leaves .1 of air in the green. The x is also the seed and must
                              // stay above -1, since a lower double has no defined conversion to
                              // unsigned.
                              tree(pen, plant.kind, plant.x, plant.y, plant.scale, mix(GREENS[plant.green], AIR, row.haze * .5),
                                   unsigned(plant.x));
                          }});
    // Stable, so at the same y a home is drawn before a plant, and otherwise the order of the
    // tables decides.
    std::stable_sort(things.begin(), things.end(), [](auto& one, auto& other) { return one.first < other.first; });
    for (auto& thing : things)
        thing.second();
}

constexpr Tree R = Tree::round, P = Tree::pine, O = Tree::poplar;

// The three ways start at the feet of the arena, the orb tower and the trial gate, at x 1554, 1166
// and 430; moving one of these in houses() means moving its way. They run on to y 380 or 384,
// below the edge of middle(), whose sheet then covers their ends.
const Row& back() {
    static const Row row{
        "-20,660! -20,252 120,262 260,246 420,258 560,244 700,256 850,264 940,252 1080,260 1240,244 1380,250 1560,240 1720,254 "
        "1840,246! 1840,660!",
        {240, 400, "#c6e27a", "#72b76b", GRASS_EDGE, 3, .4},
        {250, 110, 170, "#dff899", 3, .8},
        "#f5dca0",
        .6,
        .2,
        {{{1554, 284, 34}, {1520, 302, 34}, {1464, 318, 36}, {1420, 340, 44}, {1380, 380, 60}},
         {{1166, 290, 24}, {1190, 306, 26}, {1232, 324, 32}, {1280, 346, 46}, {1310, 380, 50}},
         {{430, 294, 30}, {452, 312, 30}, {500, 328, 34}, {560, 346, 42}, {600, 384, 54}}},
        {{1010, 292, .85, RED},       {1074, 286, .78, BLUE, true},   {970, 300, .9, ORANGE, true}, {1092, 306, .85, RED},
         {1450, 284, .78, BLUE},      {1660, 292, .85, ORANGE, true}, {1710, 286, .8, RED},         {1765, 296, .95, BLUE, true},
         {890, 300, .95, BLUE},       {1790, 318, .9, ORANGE},        {36, 296, .9, RED},           {92, 288, .8, ORANGE, true},
         {140, 302, .9, BLUE},        {250, 284, .76, ORANGE},        {300, 292, .84, RED, true},   {546, 286, .8, RED},
         {590, 294, .86, BLUE, true}, {668, 288, .8, ORANGE},         {716, 298, .9, RED, true},    {772, 288, .78, BLUE},
         {822, 296, .88, ORANGE}},
        {{R, 1038, 300, .62, 0}, {R, 1124, 294, .6, 1}, {P, 1232, 276, .6, 4}, {P, 1214, 282, .5, 0},  {O, 1472, 272, .66, 5},
         {O, 1484, 276, .54, 0}, {R, 1636, 280, .7, 5}, {R, 1738, 304, .6, 3}, {P, 1798, 300, .75, 4}, {R, 932, 310, .75, 0},
         {O, 866, 316, .8, 1},   {P, 66, 300, .7, 4},   {R, 116, 308, .66, 3}, {R, 10, 306, .7, 0},    {O, 176, 296, .7, 5},
         {O, 188, 300, .58, 0},  {P, 222, 282, .56, 4}, {R, 274, 300, .64, 1}, {P, 330, 290, .7, 4},   {P, 342, 296, .6, 2},
         {R, 528, 298, .68, 0},  {P, 566, 282, .6, 4},  {R, 626, 302, .7, 3},  {O, 648, 284, .66, 5},  {P, 694, 286, .62, 4},
         {R, 744, 306, .72, 0},  {R, 798, 300, .64, 1}, {P, 850, 288, .66, 4}, {P, 1412, 288, .56, 4}, {R, 1600, 300, .62, 3}}};
    return row;
}
// Ways start near the feet of the hall, the portal, the statue and the guild in houses(). The two
// broad ones go down to y 500, under the river's bank, and the crossings in drawTown() take them
// up there, so their widths of 116 and 92 must match.
const Row& middle() {
    static const Row row{
        "-20,660! -20,352 120,362 260,350 420,368 560,378 680,376 820,358 950,344 1090,350 1190,368 1330,376 1500,368 1620,354 "
        "1740,350 1840,360! 1840,660!",
        {344, 500, "#cbe46b", "#5faf5f", GRASS_EDGE, 3.2, .46},
        {350, 130, 210, "#e4fb93", 4, 1},
        "#f9e0a4",
        .85,
        .12,
        {{{1342, 400, 124}, {1342, 428, 116}, {1340, 500, 116}},
         {{1030, 414, 40}, {1100, 426, 38}, {1190, 438, 42}, {1330, 440, 50}},
         {{1712, 412, 70}, {1650, 430, 44}, {1550, 442, 42}, {1350, 440, 50}},
         {{610, 404, 96}, {610, 430, 90}, {610, 500, 92}},
         {{214, 414, 60}, {300, 430, 42}, {420, 440, 40}, {600, 442, 48}},
         {{620, 442, 46}, {740, 436, 38}, {860, 424, 36}, {1030, 414, 40}}},
        {{924, 398, 1.15, ORANGE},
         {1554, 402, 1.05, RED, true},
         {1016, 404, 1.2, BLUE, true},
         {1098, 396, 1, RED},
         {760, 398, 1.1, RED},
         {836, 404, 1.15, BLUE, true},
         {400, 398, 1.05, ORANGE, true},
         {474, 404, 1.12, RED},
         {40, 400, 1.1, BLUE}},
        {{R, 886, 406, 1, 0},
         {R, 1134, 404, .9, 3},
         {P, 1164, 390, .7, 4},
         {R, 1510, 392, .8, 0},
         {P, 1598, 388, .85, 4},
         {P, 1616, 396, .95, 4},
         {R, 1804, 396, 1.05, 1},
         {P, 970, 394, .9, 4},
         {R, 1056, 392, .8, 1},
         {R, 694, 404, 1, 1},
         {P, 722, 392, .85, 4},
         {O, 800, 394, .95, 5},
         {O, 536, 396, 1, 5},
         {R, 512, 390, .8, 0},
         {R, 356, 402, .95, 3},
         {P, 438, 390, .8, 4},
         {R, 82, 408, 1, 0},
         {P, 8, 396, .95, 4},
         {O, 334, 392, .9, 5}}};
    return row;
}
// The edge lies flat at 526 from 538 to 682 and from 1268 to 1412, centred on 610 and 1340, where
// the bridges come down. The main ways start there with 108 and 134, the foot widths of the
// bridges, and run to y 670, past the lower edge of the picture. Narrower ones lead to them from
// the shop, the tavern and the smithy.
const Row& front() {
    static const Row row{
        "-20,660! -20,498 120,486 280,496 420,512 538,526! 682,526! 780,510 900,490 980,482 1090,490 1200,512 1268,526! "
        "1412,526! "
        "1480,514 1580,496 1700,486 1840,498! 1840,660!",
        {480, 640, "#c4e05d", "#3b8d53", GRASS_EDGE, 3.6, .52, 10},
        {490, 150, 230, "#def780", 8, 1.3},
        "#fde7af",
        1.15,
        .07,
        {{{1340, 524, 134}, {1340, 560, 150}, {1344, 600, 190}, {1348, 670, 270}},
         {{1150, 556, 64}, {1220, 568, 54}, {1330, 574, 60}},
         {{1570, 556, 64}, {1490, 570, 54}, {1350, 574, 60}},
         {{610, 524, 108}, {610, 560, 120}, {606, 604, 140}, {600, 670, 190}},
         {{396, 558, 64}, {470, 572, 54}, {600, 580, 60}},
         {{620, 590, 64}, {760, 606, 56}, {930, 604, 54}, {1090, 596, 54}, {1200, 572, 50}}},
        {{944, 532, 1.38, RED},
         {1744, 526, 1.34, BLUE, true},
         {770, 540, 1.36, BLUE},
         {1030, 540, 1.2, ORANGE, true},
         {230, 534, 1.3, ORANGE, true},
         {60, 526, 1.36, RED},
         {860, 536, 1.15, ORANGE, true}},
        {{R, 1056, 534, 1.1, 0},
         {R, 1686, 530, 1.15, 1},
         {R, 1802, 556, 1.3, 2},
         {R, 886, 548, 1.35, 2},
         {R, 1000, 552, 1, 1},
         {P, 720, 536, 1.15, 4},
         {P, 706, 548, 1, 2},
         {R, 818, 552, 1.15, 3},
         {O, 988, 528, 1.1, 5},
         {R, 140, 536, 1.25, 0},
         {P, 170, 528, 1.1, 4},
         {O, 290, 530, 1.15, 5},
         {R, 16, 552, 1.3, 2},
         {R, 276, 552, 1, 1},
         {P, 496, 528, .95, 4},
         {O, 1652, 522, 1, 5}}};
    return row;
}

void background(Pen pen) {
    sky(pen, {"#1f76b8", "#5db6d2", "#b7e3c5", "#ffeeab", "#ffcd83"}, 262, {1010, 110});
    // The first entry spells out std::tuple and so fixes the types that the braced ones convert
    // to. It needs its decimal points and the 4u, or the others would no longer fit.
    for (auto [x, y, scale, seed] : {std::tuple(1500., 116., .86, 4u),
                                     {1728., 176., .62, 8u},
                                     {956., 204., .66, 6u},
                                     {300., 110., .8, 4u},
                                     {640., 150., .6, 8u}})
        cloud(pen, x, y, scale, seed);
    balloon(pen, 1668, 104, .62);
    balloon(pen, 480, 84, .5);
    birds(pen, 1380, 92, 4, 3);
    birds(pen, 760, 84, 3, 6);
    struct Peak {
        double x, y, w, h;
        Colour colour;
    };
    const Colour pale = "#8eb5db", near = "#79a1d0";
    // The pale peaks come first and the nearer ones overlap them. Feet at 262 to 268 lie below the
    // edge of the sheet drawn next, near 230, and stay hidden. The 50 added for the seed keeps it
    // positive: the peak at x -10 gets 40.
    for (auto& [x, y, w, h, colour] : {Peak{940, 262, 250, 88, pale},
                                       {1190, 262, 240, 96, pale},
                                       {1760, 262, 260, 100, pale},
                                       {100, 262, 250, 92, pale},
                                       {440, 262, 250, 84, pale},
                                       {700, 262, 240, 96, pale},
                                       {1380, 266, 300, 152, near},
                                       {1060, 268, 230, 104, near},
                                       {1620, 268, 280, 118, near},
                                       {270, 268, 300, 136, near},
                                       {570, 268, 260, 112, near},
                                       {830, 268, 260, 108, near},
                                       {-10, 268, 240, 112, near}})
        mountain(pen, x, y, w, h, colour, unsigned(x + 50));
    land(pen, ridge(WIDTH, 230, 9, 15, 12), {212, 300, "#9ad4b0", "#77bf8d", "#e2fec9", 2.2, .22, 8});
    // Trees and cottages use these dice one after the other, so another number of trees changes
    // the cottages as well.
    Dice chance(5);
    const Colour far[] = {"#66ae81", "#78bb83", "#559f7a"};
    for (unsigned seed = 0; seed < 84; ++seed) {
        const double x = chance.uniform(0, WIDTH), y = chance.uniform(236, 248), scale = chance.uniform(.26, .4);
        tree(pen, Tree(chance.below(3)), x, y, scale, chance.choice(far), seed);
    }
    // Eighteen cottages, 104 apart and shifted by up to 36 either way, so the feet of neighbours
    // stay at least 32 apart.
    for (double x = 30; x < WIDTH; x += 104)
        cottage(pen, x + chance.uniform(-36, 36), 251, chance.uniform(.5, .62),
                {chance.choice(std::vector{RED, BLUE, ORANGE}), AIR, .36, chance.random() < .5});
}

// A low stone wall on each side of the way over the river, with lamps.
void bridge(Pen pen, double x, double top, double foot, double topWidth, double footWidth) {
    const Colour stone = "#d0ba93";
    // -1 is the wall on the left, 1 the one on the right; multiplying by `side` mirrors one
    // construction about x.
    for (int side : {-1, 1}) {
        // A point on the wall's inner face: `t` runs from 0 at the far end to 1 at the near one,
        // `up` from 0 at the base to 1 at the upper edge. The wall grows from 13 to 18 high
        // towards the viewer and bows outwards by 3 halfway. For the right wall of the bridge at
        // 1340, t .5 gives x = 1340 + 62.5 + 3 = 1405.5 and y = 500, or 484.5 at the upper edge.
        auto inner = [&](double t, double up = 0) {
            return Point{x + side * (std::lerp(topWidth, footWidth, t) / 2 + 3 * std::sin(t * TURN / 2)),
                         std::lerp(top, foot, t) - up * (13 + 5 * t)};
        };
        // The outer edge of the cap, level with the inner one. The wall is 9 thick at the far end
        // and 13 at the near one.
        auto outer = [&](double t) { return Point{inner(t, 1).x + side * (9 + 4 * t), inner(t, 1).y}; };
        Outline outside, face, cap;
        // The first loop goes down the length of the wall, the second comes back along the
        // opposite edge. That order closes each of the three bands without crossing sides; a
        // second loop running forwards would twist them.
        for (int i = 0; i <= 8; ++i) {
            outside.push_back(outer(i / 8.));
            face.push_back(inner(i / 8., 1));
            cap.push_back(inner(i / 8., 1));
        }
        for (int i = 8; i >= 0; --i) {
            outside.push_back({outer(i / 8.).x, inner(i / 8.).y + 9});
            face.push_back(inner(i / 8.));
            cap.push_back(outer(i / 8.));
        }
        shadow(pen, polygon(outside), 6, 5, 8, .5, "#072d4e");
        // The outside goes first; the face and the cap are laid over it, so what they leave free
        // shows as the dark outer side.
        fill(pen, polygon(outside), shade(stone, .46));
        // Light falls from the left, as on the posts below, so the inner face of the left wall,
        // turned away from it, is the darker one.
        fill(pen, polygon(face), shade(stone, side < 0 ? .4 : .12));
        fill(pen, polygon(cap), light(stone, .45));
        // Joints across the cap at the seven inner steps; the two ends are left to the posts.
        for (int i = 1; i < 8; ++i)
            line(pen, {inner(i / 8., 1), outer(i / 8.)}, shade(stone, .2), 1.1, .8);
        // A lamp post at each end, the near one larger, midway between the inner and outer edge.
        // At the far end of the right wall at 1340, edges at 1398 and 1407 put it at 1402.5, 12.75
        // wide and 24.65 high.
        for (auto [t, size] : {std::pair(0., .85), {1., 1.15}}) {
            const double px = (inner(t).x + outer(t).x) / 2, py = inner(t).y + 3, w = 15 * size, h = 29 * size,
                         ly = py - h - 10 * size;
            const Shape post = box(px - w / 2, py - h, w, h, 1.5);
            shadow(pen, post, 3, 2, 2, .4);
            fill(pen, post, linear(px - w / 2, 0, px + w / 2, 0, {light(stone, .4), stone, shade(stone, .36)}));
            fill(pen, box(px - w / 2 - 2, py - h - 4, w + 4, 6, 1.5), light(stone, .4));
            glow(pen, ellipse(px, ly, 7 * size), 8, .9, "#ffc235");
            fill(pen, ellipse(px, ly, 6 * size), radial(px, ly, 6.4 * size, {"#ffffdf", "#ffd446", "#ff9f12"}));
        }
    }
}

// The scenery of a row is drawn before the land of the next, so the nearer sheet can cover its
// lower parts and cast a shadow on it.
void drawTown(Pen pen) {
    background(pen);
    ground(pen, back());
    settlement(pen, back());
    ground(pen, middle());
    settlement(pen, middle());
    // The bushes' feet, at 412 to 418, lie in front of the homes and plants of the middle row,
    // which end at 408, so they can follow settlement() without being sorted in.
    for (auto [x, y, blossoms] : {std::tuple(1212., 416., "#ff6060"),
                                  {1473., 416., "#ff6060"},
                                  {1620., 412., "#ffffff"},
                                  {1794., 416., "#ff9bd7"},
                                  {540., 414., "#ffdd2a"},
                                  {680., 414., "#ffdd2a"},
                                  {350., 418., "#ff9bd7"},
                                  {884., 418., "#ffffff"}})
        bush(pen, x, y, .8, "#56a639", unsigned(x), blossoms);
    // the river, its bank and the two ways over it
    const Outline bank =
        "-20,660! -20,452 150,444 300,456 460,470 600,472 700,470 840,456 980,444 1120,456 1260,470 1340,472 1420,470 "
        "1560,456 1700,446 1840,454! 1840,660!";
    // One outline serves twice: first as the bank, then moved 8 down as the water, which leaves a
    // strip of bank in sight along the far side.
    land(pen, curve(bank), {440, 470, "#47832f", "#366d30", {}, 0, .3});
    water(pen, curve(bank.moved(0, 8)), 452, 530, "#a1e8ed", "#2e99cc", 3, 130);
    // The crossings start at 462, on the ways of the middle row above the bank, and end at 545,
    // under the front ground. Without them the water would cut those ways off.
    ways(pen, {{{1340, 462, 116}, {1340, 500, 122}, {1340, 545, 134}}}, "#efe0c2", 8, .9);
    ways(pen, {{{610, 462, 92}, {610, 500, 98}, {610, 545, 108}}}, "#efe0c2", 7, .9);
    ground(pen, front());
    // After the front ground, because the walls reach down to 532, beyond its edge at 526, and
    // before settlement(), whose things may stand in front of them. The widths repeat those of the
    // crossings and the front ways: 116 to 134 and 92 to 108.
    bridge(pen, 1340, 468, 532, 116, 134);
    bridge(pen, 610, 468, 532, 92, 108);
    settlement(pen, front());
    for (auto& corners : {Outline("1646,562 1710,574 1790,574"), Outline("900,566 980,576 1056,568"),
                          Outline("700,566 770,574 850,566"), Outline("20,566 100,574 180,564")})
        fence(pen, corners);
    flowers(pen, 1660, 578, 120, 26, 22, {"#ff6074", WHITE, "#ffdd2a"}, 4);
    flowers(pen, 900, 580, 140, 26, 22, {"#b773ff", WHITE, "#ffdd2a"}, 5);
    flowers(pen, 260, 584, 110, 30, 20, {"#ff9bd7", WHITE, "#ffdd2a"}, 6);
    flowers(pen, 700, 620, 140, 16, 20, {"#ff6074", WHITE, "#ffdd2a"}, 7);
    lastCoat(pen, {1010, 60, "#ffe494", .62, "#141e60", .5}, WIDTH);
    // Drawn after the last coat, so its light and dark corners leave these leaves untouched. They
    // start at y 650 to 672, below the picture, which keeps the base of each fan out of sight.
    for (auto [x, y, scale, colour, angle] : {std::tuple(-14., 650., 1.25, "#1f6d51", -1.),
                                              {1838., 650., 1.25, "#1f6d51", -2.15},
                                              {1070., 668., .95, "#22744b", -1.7},
                                              {1450., 672., .9, "#22744b", -1.35},
                                              {480., 672., .9, "#22744b", -1.7}})
        foregroundLeaves(pen, x, y, scale, colour, unsigned(x + 50), angle);
}

void drawStanding(Pen pen, const House& house) {  // with the client's point at 0, 0
    // The distance of the foot from the rounded corner: for the guild 214 - 100 = 114 and 410 -
    // 268 = 142.
    Placed here(pen, {house.x - house.left(), house.y - house.top(), house.size});
    house.draw(pen);
}

// Still parts and their movements as one clip that loops.
Film moving(const House& house) {
    Show show{house.name, 3000, true, {}};
    // A copy, since the table is const and the building itself has to join the list, ahead of what
    // moves about it.
    std::vector<Act> acts = house.moving;
    acts.insert(acts.begin(), {.draw = house.draw, .way = Way::breathe, .solid = true});
    for (Act act : acts) {
        // From the house's own space to that of the client's point; lengths are scaled, times and
        // `turn` are not. The orb tower has size .8 and its foot at 39, 168, so the crystal at
        // -50, -180 comes to 39 - 40 = -1 and 168 - 144 = 24. An act may thus lie left of the
        // client's point.
        act.x = house.x - house.left() + act.x * house.size;
        act.y = house.y - house.top() + act.y * house.size;
        act.size *= house.size;
        act.reach *= house.size;
        act.spread *= house.size;
        show.acts.push_back(act);
    }
    Film made = film(house.name, {show});
    made.reach = 420;
    return made;
}

// Where the client puts everything, for this picture of the town.
std::string places() {
    std::string all;
    // Names are written without escaping, so they must be free of quotes, ampersands and angle
    // brackets.
    auto add = [&all](const std::string& name, double x, double y) {
        all += fmt::format("    <place name=\"{}\" x=\"{}\" y=\"{}\"/>\n", name, x, y);
    };
    for (auto& house : houses()) {
        add(house.name, house.left(), house.top());
        // The label picture made in makeTown() is 100 wide, so x - 50 centres it on the foot, 5
        // below.
        add(fmt::format("house_label_{}", house.label), house.x - 50, house.y + 5);
    }
    // These two have no entry in houses(), so moving a house leaves them where they are.
    add("effect_weibing", 1292, 616);
    add("effect_zhuxianjiantou", 1710, 352);
    return "<places>\n" + all + "</places>\n";
}

}  // namespace

void makeTown(const Output& output) {
    const std::string home = "assets_zarnet/home/";
    // The tasks refer to `home` and `output`, locals and arguments of this call, so all of them
    // must have run before it returns.
    std::vector<std::function<void()>> tasks;
    tasks.push_back([&] {
        Picture town(WIDTH, HEIGHT);
        drawTown(town);
        output.png(home + "town_bg.png", town.surface());
    });
    tasks.push_back([&] {
        // The atlas is filled and written inside one task, so no other task shares it and its
        // pictures are all added before write().
        Atlas atlas;
        auto add = [&](const char* name, int width, int height, const std::function<void(Pen)>& draw) {
            Picture picture(width, height);
            draw(picture);
            atlas.add(name, picture);
        };
        // At scale 1 a cloud is up to 190 wide, so .72 makes at most 137 in a picture of 170 and
        // .54 makes 103 in one of 130.
        add("town_cloud_layer1", 170, 66, [](Pen pen) { cloud(pen, 85, 56, .72, 4, .92); });
        add("town_cloud_layer2", 130, 54, [](Pen pen) { cloud(pen, 65, 45, .54, 8, .85); });
        add("house_label", 100, 40, [](Pen pen) {
            Placed here(pen, {50, 3, 1.12});
            namePlate(pen, 0, 0);
        });
        for (auto& house : houses()) {
            // These houses get a clip instead, pushed below under the same test, so each house is
            // made once.
            if (!house.moving.empty()) continue;
            // The 4 covers the margin of 2, the part of 1 lost to rounding the corner down and the
            // part of 1 that int() cuts off. For the arena 217 * .74 = 160.58 gives a width of
            // 164, and the drawing ends at 82 + 80.66 = 162.66.
            const int width = int((house.box.right - house.box.left) * house.size) + 4,
                      height = int((house.box.foot - house.box.top) * house.size) + 4;
            add(house.name, width, height, [&](Pen pen) { drawStanding(pen, house); });
        }
        atlas.write(output, home + "home_pictures");
    });
    output.file(home + "town_places.xml", places());
    for (auto& house : houses()) {
        if (!house.moving.empty()) tasks.push_back([&] { write(output, home + house.name, moving(house)); });
    }
    doAll(tasks);
}
