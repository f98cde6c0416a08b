#include "sandbox/content/places/Town.h"

#include "sandbox/content/Atlas.h"
#include "sandbox/content/effects/Act.h"
#include "sandbox/content/effects/Lights.h"
#include "sandbox/content/Panels.h"
#include "sandbox/content/places/Buildings.h"
#include "sandbox/content/places/Scenery.h"
#include "sandbox/content/Work.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int WIDTH = 1820, HEIGHT = 640;

// A building in the town: its foot, and the point that the client places, which has the building to its right and below. Its
// name hangs over its top.
struct House {
    const char* name;
    void (*draw)(Pen);
    double x, y, size;
    double originX, originY;
    std::vector<Act> moving = {};       // in the building's own space
};

const std::vector<House>& houses() {
    using enum Way;
    auto smokeOf = [](double x, double y) {
        return Act{.draw = puff("#e6dcd8", 9), .way = rise, .to = 2800, .x = x, .y = y, .count = 4, .reach = 52, .spread = 9,
                   .solid = false};
    };
    static const std::vector<House> all = {
        {"effcet_society_house", guild, 306, 338, 1.05, 110, 146},
        {"effcet_lion_house", statue, 665, 270, .9, 623, 150},
        {"effcet_pvp_house", arena, 1185, 432, .95, 929, 230},
        {"effcet_transcript_house", trialGate, 1662, 398, .95, 1416, 154,
         {{.draw = flame("#ff8a1f", .5), .way = pulse, .x = -47, .y = 2, .solid = true},
          {.draw = flame("#ff8a1f", .5), .way = pulse, .x = 47, .y = 2, .solid = true},
          {.draw = glare("#ff7a1a", 9), .way = pulse, .x = -6.5, .y = -95, .solid = true},
              {.draw = glare("#ff7a1a", 9), .way = pulse, .x = 6.5, .y = -95, .solid = true}}},
        {"effcet_shop_house", shop, 200, 566, 1.18, 23, 330,
         {{.draw = spark("#fff0a0", 9), .way = pulse, .x = -12, .y = -88, .solid = true},
          {.draw = spark("#fff0a0", 6), .way = pop, .from = 900, .to = 1700, .x = 14, .y = -26}}},
        {"effcet_magicball_house", orbTower, 496, 628, .87, 271, 387,
         {{.draw = haze("#a569ff", 52), .way = pulse, .y = -166, .solid = true},
          {.draw = floatingCrystal, .way = bob, .x = -50, .y = -180, .reach = 7, .turn = 90, .solid = true},
          {.draw = floatingCrystal, .way = bob, .x = 52, .y = -190, .reach = -8, .turn = 90, .solid = true},
              {.draw = floatingCrystal, .way = bob, .x = 56, .y = -146, .size = .8, .reach = 6, .turn = 90, .solid = true}}},
        {"effcet_hecheng", smithy, 656, 624, .95, 603, 478,
         {smokeOf(44, -172), {.draw = flame("#ff8514", .62), .way = pulse, .x = -30, .y = 0, .solid = true},
          {.draw = flame("#ff8514", .8), .way = pulse, .x = -12, .y = 0, .solid = true},
          {.draw = spark("#ffd23a", 5), .way = rise, .to = 1500, .x = -62, .y = -22, .count = 4, .reach = 26, .spread = 12}}},
        {"effcet_hero_house", hall, 1122, 632, .8, 845, 419,
         {{.draw = flame("#ff970f", .6), .way = pulse, .x = -108, .y = -18, .solid = true},
          {.draw = flame("#ff970f", .6), .way = pulse, .x = 108, .y = -18, .solid = true},
          {.draw = haze("#ffd23a", 34), .way = pulse, .y = -34, .solid = true}}},
        {"effcet_tavern_house", tavern, 1424, 628, .87, 1219, 407,
         {smokeOf(53, -204), {.draw = glare("#ffd23a", 15), .way = pulse, .x = -97, .y = -46, .solid = true}}},
        {"effcet_mainline_house", portal, 1656, 618, .95, 1542, 427,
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

// Whether something small may stand here: not before a building, nor on the way up from the bridge.
bool isFree(double x, double y, double width) {
    for (auto& house : houses()) {
        if (std::abs(x - house.x) < 118 * house.size + width && y > house.y - 26 && y < house.y + 34) return false;
    }
    return std::abs(x - 890) > 95 || y < 330;
}

// Cottages and trees of a stretch of land, the deeper ones first.
void settlement(Pen pen, double top, double foot, int cottages, int trees, double size, double haze, unsigned seed) {
    struct Thing { double x, y; int kind; double size; unsigned seed; };
    std::vector<Thing> things;
    Dice chance(seed);
    for (int i = 0; i < cottages + trees; ++i) {
        const double x = chance.uniform(0, WIDTH), y = chance.uniform(top, foot),
            scale = chance.uniform(.85, 1.15) * size * (.8 + .4 * (y - top) / (foot - top));
        const int kind = i < cottages ? 3 : int(chance.below(5));
        auto crowded = [&](const Thing& t) { return std::abs(t.x - x) < 34 * size && std::abs(t.y - y) < 9; };
        if (isFree(x, y, 30 * size) && std::none_of(things.begin(), things.end(), crowded)) {
            things.push_back({x, y, kind, scale, unsigned(i)});
        }
    }
    std::sort(things.begin(), things.end(), [](auto& a, auto& b) { return a.y < b.y; });
    const Colour greens[] = {"#52a13f", "#68af41", "#45923c", "#79bc44", "#449554"}, roofs[] = {RED, BLUE, ORANGE};
    for (auto& [x, y, kind, scale, number] : things) {
        if (kind == 3) cottage(pen, x, y, scale, {roofs[number % 3], AIR, haze, number % 2 == 1});
        else tree(pen, kind == 1 ? Tree::pine : kind == 2 ? Tree::poplar : Tree::round, x, y, scale * .84,
                  mix(greens[number % 5], AIR, haze * .6), number);
    }
}

void background(Pen pen) {
    sky(pen, {"#1f76b8", "#5db6d2", "#b7e3c5", "#ffeeab", "#ffcd83"}, 232, {1210, 90});
    for (auto [x, y, scale, seed] : {std::tuple(240., 92., .8, 4u), {760., 120., .6, 8u}, {1420., 84., .9, 5u},
                                     {1690., 132., .6, 6u}}) {
        cloud(pen, x, y, scale, seed);
    }
    balloon(pen, 1290, 74, .62);
    balloon(pen, 470, 64, .5);
    birds(pen, 930, 70, 4, 3);
    birds(pen, 1560, 60, 3, 6);
    for (auto [x, w, h, colour] : {std::tuple(90., 260., 84., "#8eb5db"), {420., 300., 118., "#79a1d0"},
                                   {560., 240., 78., "#8eb5db"}, {900., 330., 142., "#79a1d0"},
                                   {1080., 250., 90., "#8eb5db"}, {1380., 300., 126., "#79a1d0"}, {1560., 240., 84., "#8eb5db"},
                                       {1790., 260., 104., "#79a1d0"}}) {
        mountain(pen, x, 232, w, h, colour, unsigned(x));
    }
    land(pen, ridge(WIDTH, 206, 9, 15, 12), {190, 280, "#9ad4b0", "#77bf8d", "#e2fec9", 2.2, .22, 8});
    Dice chance(5);
    const Colour far[] = {"#66ae81", "#78bb83", "#559f7a"};
    for (unsigned seed = 0; seed < 76; ++seed) {
        const double x = chance.uniform(0, WIDTH), y = chance.uniform(214, 228), scale = chance.uniform(.26, .4);
        tree(pen, Tree(chance.below(3)), x, y, scale, chance.choice(far), seed);
    }
    for (double x = 40; x < WIDTH; x += 150) {
        cottage(pen, x + chance.uniform(-40, 40), 230, .55, {chance.choice(std::vector{RED, BLUE, ORANGE}), AIR, .36,
                                                             chance.random() < .5});
    }
}

// A low stone wall on each side of the way over the river, with lamps.
void bridge(Pen pen, double x, double top, double foot, double topWidth, double footWidth) {
    const Colour stone = "#d0ba93";
    for (int side : {-1, 1}) {
        auto inner = [&](double t, double up = 0) {
            return Point{x + side * (std::lerp(topWidth, footWidth, t) / 2 + 3 * std::sin(t * TURN / 2)),
                         std::lerp(top, foot, t) - up * (13 + 5 * t)};
        };
        auto outer = [&](double t) { return Point{inner(t, 1).x + side * (9 + 4 * t), inner(t, 1).y}; };
        Outline outside, face, cap;
        for (int i = 0; i <= 8; ++i) {
            outside.push_back(outer(i / 8.)), face.push_back(inner(i / 8., 1)), cap.push_back(inner(i / 8., 1));
        }
        for (int i = 8; i >= 0; --i) {
            outside.push_back({outer(i / 8.).x, inner(i / 8.).y + 9}), face.push_back(inner(i / 8.)),
                cap.push_back(outer(i / 8.));
        }
        shadow(pen, polygon(outside), 6, 5, 8, .5, "#072d4e");
        fill(pen, polygon(outside), shade(stone, .46));
        fill(pen, polygon(face), shade(stone, side < 0 ? .4 : .12));
        fill(pen, polygon(cap), light(stone, .45));
        for (int i = 1; i < 8; ++i) line(pen, {inner(i / 8., 1), outer(i / 8.)}, shade(stone, .2), 1.1, .8);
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

void drawTown(Pen pen) {
    background(pen);
    // back: guild and monument
    land(pen, ridge(WIDTH, 246, 7, 17, 21), {236, 380, "#c6e27a", "#72b76b", GRASS_EDGE, 3, .4});
    grass(pen, box(0, 256, WIDTH, 100), 160, "#dff899", 3, .8);
    ways(pen, {{{665, 278, 30}, {700, 296, 28}, {780, 320, 32}, {860, 345, 42}, {890, 392, 60}},
               {{306, 346, 30}, {420, 350, 28}, {560, 340, 30}, {700, 345, 32}, {790, 336, 36}}}, "#f5dca0", 2, .6);
    settlement(pen, 262, 338, 26, 60, .68, .22, 7);
    // middle: arena and trials
    land(pen, ridge(WIDTH, 362, 8, 16, 33), {350, 500, "#cbe46b", "#5faf5f", GRASS_EDGE, 3.2, .46});
    grass(pen, box(0, 372, WIDTH, 100), 190, "#e4fb93", 4, 1);
    ways(pen, {{{890, 366, 62}, {888, 420, 96}, {890, 480, 118}},
               {{900, 428, 44}, {1010, 444, 40}, {1185, 446, 56}, {1330, 440, 40}, {1500, 424, 38}, {1662, 410, 60}}}, "#f9e0a4",
                   5, .85);
    settlement(pen, 384, 440, 16, 40, .98, .13, 19);
    // river and bridge
    land(pen, ridge(WIDTH, 456, 6, 13, 41), {440, 470, "#47832f", "#366d30", {}, 0, .3});
    const Shape river = ridge(WIDTH, 464, 6, 13, 41);
    water(pen, river, 452, 540, "#a1e8ed", "#2e99cc", 3, 130);
    ways(pen, {{{890, 470, 116}, {890, 505, 124}, {890, 560, 138}}}, "#efe0c2", 8, .9);
    // front: the main street along the lower edge
    land(pen, ridge(WIDTH, 532, 7, 17, 52), {520, 660, "#c4e05d", "#3b8d53", GRASS_EDGE, 3.6, .52, 10});
    grass(pen, box(0, 540, WIDTH, 100), 230, "#def780", 8, 1.3);
    ways(pen, {{{890, 530, 138}, {890, 580, 156}, {890, 660, 210}},
               {{-40, 636, 70}, {300, 642, 84}, {700, 640, 88}, {1100, 646, 92}, {1500, 640, 88}, {1860, 636, 76}},
                   {{200, 574, 70}, {205, 636, 80}}}, "#fde7af", 9, 1.15);
    bridge(pen, 890, 476, 540, 118, 138);
    settlement(pen, 556, 596, 9, 24, 1.28, .07, 29);
    for (auto& corners : {Outline("786,604 750,592 716,590"), Outline("1000,604 1016,594 1030,592")}) fence(pen, corners);
    flowers(pen, 760, 560, 90, 40, 22, {"#ff6074", WHITE, "#ffdd2a"}, 4);
    flowers(pen, 1240, 570, 90, 36, 22, {"#b773ff", WHITE, "#ffdd2a"}, 5);
    flowers(pen, 330, 570, 80, 36, 18, {"#ff9bd7", WHITE, "#ffdd2a"}, 6);
    lastCoat(pen, {1210, 60, "#ffe494", .6, "#141e60", .42}, WIDTH);
}

void drawStanding(Pen pen, const House& house) {        // with the client's point at 0, 0
    Placed here(pen, {house.x - house.originX, house.y - house.originY, house.size});
    house.draw(pen);
}

// Still parts and their movements as one clip that loops.
Film moving(const House& house) {
    Show show{house.name, 3000, true, {{.draw = [&house](Pen pen) { drawStanding(pen, house); }, .solid = true}}};
    for (Act act : house.moving) {
        act.x = house.x - house.originX + act.x * house.size;
        act.y = house.y - house.originY + act.y * house.size;
        act.size *= house.size, act.reach *= house.size, act.spread *= house.size;
        show.acts.push_back(act);
    }
    Film made = film(house.name, {show});
    made.reach = 420;
    return made;
}

}  // namespace

void makeTown(const Output& output) {
    const std::string home = "assets_zarnet/home/";
    std::vector<std::function<void()>> tasks;
    tasks.push_back([&] {
        Picture town(WIDTH, HEIGHT);
        drawTown(town);
        output.png(home + "town_bg.png", town.surface());
    });
    tasks.push_back([&] {
        Atlas atlas;
        auto add = [&](const char* name, int width, int height, const std::function<void(Pen)>& draw) {
            Picture picture(width, height);
            draw(picture);
            atlas.add(name, picture);
        };
        add("town_cloud_layer1", 260, 110, [](Pen pen) { cloud(pen, 130, 88, 1.2, 4, .92); });
        add("town_cloud_layer2", 190, 84, [](Pen pen) { cloud(pen, 95, 68, .86, 8, .85); });
        add("house_label", 100, 40, [](Pen pen) {
            Placed here(pen, {50, 3, 1.12});
            namePlate(pen, 0, 0);
        });
        for (auto& house : houses()) {
            if (!house.moving.empty()) continue;
            const int width = int(house.x - house.originX + 122 * house.size), height = int(house.y - house.originY + 22);
            add(house.name, width, height, [&](Pen pen) { drawStanding(pen, house); });
        }
        atlas.write(output, home + "home_pictures");
    });
    for (auto& house : houses()) {
        if (!house.moving.empty()) tasks.push_back([&] { write(output, home + house.name, moving(house)); });
    }
    doAll(tasks);
}
