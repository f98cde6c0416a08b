/*
 * Paints two backdrops from the same sheets of land, village and keep, stacked from far to near so
 * that a later sheet hides the lower ends of what stands behind it. The day picture puts the keep
 * in the middle, with a road leading to it and heroes on either side. The night picture sets the
 * shared sheets lower, darkens them as one layer over the stars and then lights the windows and
 * the gate again. The KEEP table feeds both the building and its lit windows. Chance details come
 * from fixed seeds, so the order of the draws is part of the picture.
 */
#include "sandbox/content/places/Title.h"

#include "sandbox/content/figures/Figures.h"
#include "sandbox/content/figures/Heroes.h"
#include "sandbox/content/places/Buildings.h"
#include "sandbox/content/places/Scenery.h"

#include <cmath>

namespace {

constexpr double MIDDLE = TITLE_WIDTH / 2.;
constexpr double KEEP_FOOT = 384;

// ---- the keep ----

struct KeepPart {
    // `x` is the centre line. The foot is at 0 and y grows downwards, so the top of a part is at
    // -height.
    double x, width, height;
    bool roofed;  // the others have battlements
};
// The farther ones first.
constexpr KeepPart KEEP[] = {{-40, 24, 104, true}, {40, 24, 104, true}, {0, 64, 92, false}, {0, 32, 126, true},
                             {0, 190, 44, false},  {-96, 30, 66, true}, {96, 30, 66, true}, {0, 58, 58, false}};

// The tip rises 1.2 widths above the eaves: the part 32 wide and 126 high has its eaves at -126,
// reaching 21 to either side, and its tip at -164.4. The pole starts 2 below the tip and is
// painted before the cone, which covers that end.
void keepRoof(Pen pen, const KeepPart& part) {
    const double eaves = -part.height, tip = eaves - part.width * 1.2, reach = part.width / 2 + 5;
    const Shape cone = polygon({{part.x - reach, eaves}, {part.x, tip}, {part.x + reach, eaves}});
    line(pen, {{part.x, tip + 2}, {part.x, tip - 15}}, "#7a5a48", 1.6);
    fill(pen, polygon({{part.x, tip - 15}, {part.x + 14, tip - 11}, {part.x, tip - 6}}), RED_CLOTH);
    shadow(pen, cone, 3, 0, 4, .35);
    fill(pen, cone, "#5585d8");
    fill(pen, polygon({{part.x + reach * .25, eaves}, {part.x, tip}, {part.x + reach, eaves}}), "#3560b4");
}

void keepWall(Pen pen, const KeepPart& part) {
    const Colour stone = "#fbe6c8";
    const double left = part.x - part.width / 2, merlon = 7;
    std::vector<Shape> pieces{box(left, -part.height, part.width, part.height)};
    // Merlons are counted with a gap of at least .7 of their width, then spread so that the last
    // ends flush with the wall: a width of 64 gives 5, set 14.25 apart. The spacing divides by
    // merlons - 1, so a part without a roof needs room for two, a width of 23.8 or more.
    const int merlons = part.roofed ? 0 : int(part.width / (merlon * 1.7));
    for (int i = 0; i < merlons; ++i)
        pieces.push_back(box(left + i * (part.width - merlon) / (merlons - 1), -part.height - merlon, merlon, merlon + 1));
    // Each merlon dips 1 into the wall, so the pieces overlap and join without a seam.
    const Shape wall = together(pieces);
    shadow(pen, wall, 4, 3, 0, .3);
    fill(pen, wall, stone);
    masonry(pen, wall, stone, unsigned(part.height), 9, .5);
    // The shaded strip is a plain box up to -200, higher than the tallest part; the clip trims it
    // to the wall and its battlements.
    Clipped inside(pen, wall);
    fill(pen, box(left + part.width - 9, -200, 9, 200), shade(stone, .22), .8);
}

// drawNight() calls this again over the darkness. That works because no later part in KEEP covers
// the window of an earlier one.
void keepWindows(Pen pen, const KeepPart& part) {
    if (part.roofed) fill(pen, arch(part.x - 1, 26 - part.height, 8, 15), "#ffc23a");
}

void keep(Pen pen) {
    for (auto& part : KEEP) {
        keepWall(pen, part);
        keepWindows(pen, part);
        if (part.roofed) keepRoof(pen, part);
    }
    for (double x : {-55., 55.})
        fill(pen, polygon(Outline("-7,-38 7,-38 7,-12 0,-18 -7,-12").moved(x, 0)), RED_CLOTH);
    fill(pen, arch(0, 0, 34, 44), "#c9a58c");
    fill(pen, arch(0, 0, 26, 39), vertical(-39, 0, {"#ffe46c", "#f09a2c"}));
}

// ---- the land ----

void mountains(Pen pen) {
    struct Peak {
        double x, width, height;
        Colour colour;
    };
    const Colour far = "#9dbcdc", near = "#7fa3d0";
    // The feet at 346 lie below the edge of the first sheet in farLand(), near 326, which hides
    // them.
    const Peak peaks[] = {{250, 260, 100, far}, {560, 250, 84, far},   {850, 250, 92, far},    {1170, 270, 108, far},
                          {90, 320, 150, near}, {400, 290, 124, near}, {1010, 330, 160, near}, {1330, 300, 134, near}};
    for (auto& peak : peaks)
        mountain(pen, peak.x, 346, peak.width, peak.height, peak.colour, unsigned(peak.x));
}

// Trees along a row of land, with cottages among them. `clearing` stays free to either side of the middle.
struct Grove {
    // `haze` is the share of air mixed into the greens. `count` is the number of slots, not of
    // plants: those in the clearing stay empty.
    double y, scale, haze, clearing;
    int count;
    bool settled;
};
void grove(Pen pen, const Grove& row) {
    const Colour air = "#b8dba3", greens[] = {"#52a13f", "#68af41", "#45923c"}, roofs[] = {"#cf6a4f", "#6a80bc", "#d7813f"};
    // The row's y is the seed, so shifting a row also reshuffles it.
    Dice chance(unsigned(row.y));
    for (int i = 0; i < row.count; ++i) {
        // One thing per slot, at a chance spot in it: 44 slots are 31.8 wide, so slot 10 gives an
        // x from 318 to 350. The draws up to the kind are made even for a slot in the clearing,
        // but a roof is drawn just for a cottage that gets built, so another clearing can change
        // the later things of a settled row.
        const double x = (i + chance.random()) * TITLE_WIDTH / row.count;
        const double y = row.y + chance.uniform(0, 10);
        const double scale = row.scale * chance.uniform(.85, 1.15);
        const Colour green = mix(chance.choice(greens), air, row.haze);
        const Tree kind = Tree(chance.below(3));
        if (std::abs(x - MIDDLE) < row.clearing) continue;
        if (row.settled && i % 3 == 1)
            cottage(pen, x, y, scale * 1.15, {chance.choice(roofs), air, row.haze, i % 2 == 0});
        else
            tree(pen, kind, x, y, scale, green, unsigned(i));
    }
}

void farLand(Pen pen) {
    mountains(pen);
    land(pen, ridge(TITLE_WIDTH, 326, 9, 11, 12), {310, 390, "#9ad4b0", "#77bf8d", "#e2fec9", 2.2, .22, 8});
    grove(pen, {.y = 338, .scale = .36, .haze = .5, .clearing = 0, .count = 60, .settled = false});
    land(pen, ridge(TITLE_WIDTH, 358, 7, 9, 5), {345, 450, "#c6e27a", "#72b76b", GRASS_EDGE, 3, .4});
}
void village(Pen pen) { grove(pen, {.y = 384, .scale = .7, .haze = .25, .clearing = 140, .count = 44, .settled = true}); }

void nearLand(Pen pen) {
    land(pen, ridge(TITLE_WIDTH, 424, 9, 7, 21), {410, 520, "#cbe46b", "#5faf5f", GRASS_EDGE, 3.2, .46});
    grass(pen, box(0, 436, TITLE_WIDTH, 60), 120, "#e4fb93", 4, 1);
    land(pen, ridge(TITLE_WIDTH, 502, 10, 6, 8), {490, 640, "#c4e05d", "#3b8d53", GRASS_EDGE, 3.6, .52, 10});
    grass(pen, box(0, 516, TITLE_WIDTH, 124), 190, "#def780", 8, 1.3);
    // The road is laid after both sheets because it crosses the edge of the nearer one. It ends at
    // 680, below the picture, so its end stays out of sight.
    const Lane road{{MIDDLE, KEEP_FOOT + 2, 30}, {MIDDLE + 14, 410, 50}, {MIDDLE - 16, 450, 90},
                    {MIDDLE + 6, 520, 190},      {MIDDLE, 600, 300},     {MIDDLE, 680, 420}};
    ways(pen, {road}, "#fde7af", 8, 1);
    grove(pen, {.y = 462, .scale = 1, .haze = .12, .clearing = 400, .count = 26, .settled = true});
    grove(pen, {.y = 560, .scale = 1.6, .haze = 0, .clearing = 500, .count = 16, .settled = false});
    for (double x : {120., 420., 860., 1160.})
        flowers(pen, x, 584, 120, 44, 14, {WHITE, "#ffd23a", "#ff9ec0"}, unsigned(x), 1.2);
}

void party(Pen pen) {
    struct Member {
        int hero;
        double x, y, scale;  // x from the middle; a screen of 4 to 3 shows 426 to either side
    };
    // The farther pair comes first, so the nearer one may overlap it. The clearings of 400 and 500
    // in nearLand() leave their ground free.
    const Member members[] = {{30007, -290, 486, .95}, {30012, 290, 486, .95}, {30005, -340, 622, 1.1}, {30006, 340, 622, 1.1}};
    for (auto& member : members) {
        Placed here(pen, {.x = MIDDLE + member.x, .y = member.y, .scale = member.scale, .mirror = member.x < 0});
        draw(pen, figure(HEROES.at(member.hero)));
    }
}

// ---- the night ----

void nightSky(Pen pen) {
    flood(pen, vertical(0, 600, {"#0a1230", "#14244e", "#243d72", "#4a5590"}));
    Dice chance(11);
    for (int i = 0; i < 190; ++i) {
        const double x = chance.uniform(0, TITLE_WIDTH);
        const double y = chance.uniform(0, 500);
        const double size = chance.uniform(.6, 1.5);
        const bool behindTheWords = std::abs(x - MIDDLE) < 320 && y > 360;
        if (behindTheWords) continue;
        if (i % 9 == 0)
            fill(pen, star(x, y, size * 5.5, size * 1.3, 4), "#ffe9a0", .9);
        else
            fill(pen, ellipse(x, y, size), "#dfe9ff", chance.uniform(.3, .8));
    }
    const Shape moon = curve("8,-40! -24,-30 -38,2 -20,34 14,39 36,20! 8,22 -10,4 -8,-22", MIDDLE + 320, 104);
    glow(pen, moon, 22, .6, "#ffe9a0");
    fill(pen, moon, "#fff3c0");
    flood(pen, radial(MIDDLE, 240, 300, {{0, "#ffd27a", .26}, {.5, "#8f8fd0", .1}, {1, "#8f8fd0", 0}}));  // behind the logo
}

}  // namespace

void drawTitle(Pen pen) {
    sky(pen, {"#1f76b8", "#5db6d2", "#b7e3c5", "#ffeeab", "#ffcd83"}, 340, {MIDDLE, 250});
    cloud(pen, 130, 130, .9, 4);
    cloud(pen, 370, 96, .7, 8);
    cloud(pen, 1030, 150, .8, 6);
    cloud(pen, 1280, 90, .9, 8);
    balloon(pen, 1010, 70, .7);
    birds(pen, 390, 170, 4, 3);
    farLand(pen);
    {
        Placed here(pen, {MIDDLE, KEEP_FOOT + 4, .98});
        keep(pen);
    }
    village(pen);
    nearLand(pen);
    party(pen);
    lastCoat(pen, {MIDDLE, 200, "#ffe494", .35, "#141e60", .4}, TITLE_WIDTH);
}

void drawNight(Pen pen) {
    constexpr double lower = 244;  // than by day: the sky is kept free for the logo and the bar
    const Place keepsPlace{MIDDLE - 310, KEEP_FOOT, .72};
    nightSky(pen);
    // From here on y is measured 244 lower, which puts the keep's foot at 628 of 640. The sky is
    // painted before this and so stays in place.
    Placed lowered(pen, {.y = lower});
    // The land goes on a transparent layer of its own, since ATOP paints just where that layer
    // already has something. Straight on the picture, the darkness would cover the sky as well.
    cairo_push_group(pen);
    farLand(pen);
    village(pen);
    {
        // After the village, unlike by day: here the keep stands at x 390, outside the village's
        // clearing.
        Placed here(pen, keepsPlace);
        keep(pen);
    }
    flood(pen, vertical(200, 400, {{0, "#1c2c60", .76}, {1, "#0b1636", .8}}), CAIRO_OPERATOR_ATOP);
    cairo_pop_group_to_source(pen);
    cairo_paint(pen);

    // The same place as in the layer, so the lights land on their darkened selves. The gate must
    // keep the 26 by 39 it has in keep().
    Placed here(pen, keepsPlace);
    for (auto& part : KEEP)
        keepWindows(pen, part);
    const Shape gate = arch(0, 0, 26, 39);
    glow(pen, gate, 12, .8, "#ffb72c");
    fill(pen, gate, "#ffd25a");
}
