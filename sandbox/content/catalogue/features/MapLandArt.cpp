// The land of the world map and all that stands on it. A page sets these pieces side by side and over each other.
#include "sandbox/content/catalogue/Looks.h"
#include "sandbox/content/places/Scenery.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

// SEA is used both at the top of the land picture and in the water of the coast, so a change shows
// in both.
const Colour AIR = "#a5ceba", SEA = "#58b4d8";

// Each kind of wood has its own leaves, so that the chapters are told apart by them.
using Leaves = std::vector<Colour>;
// The tones within a set are close to each other, because each tree of a grove picks one of them
// by chance.
const Leaves GREENS{"#56a63e", "#41954b", "#6db43b"}, DARK_GREENS{"#2c7a58", "#256b5c", "#37895a"},
    AUTUMN{"#f0a22c", "#eb9428", "#f2b432"}, BLOSSOM{"#f29db8", "#ee8fb0", "#f6b0c2"};

// Strips overlap, and the pages cut them off in many places. Only within these spans is a strip never cut:
// what is drawn outside them must be the same from left to right.
struct Span {
    // Both ends are x positions in the picture, not shares of its width.
    double from, to;
};
// The spans touch but do not overlap. Left of 14 and right of 188 the land stays level, whatever
// the width of the picture.
constexpr Span UNCUT[] = {{14, 87}, {87, 129}, {129, 188}};

// A sheet of land whose edge swells or sinks within each span.
Shape rollingSheet(double w, double h, double y, const std::array<double, 3>& swells) {
    // The outline begins and ends 2 outside the picture and below its foot, so that of its border
    // only the upper edge is in view.
    Outline edge{{-2, h + 2}};
    for (double x = -2; x <= w + 2; ++x) {
        double rise = 0;
        // At most one span holds a given x, so the swells never add up. The cosine makes the rise
        // 0 and level at both ends and full in the middle: at x = 50.5 the share is .5, and a
        // swell of 7 lifts an edge at 216 to 209. A negative swell sinks it instead.
        for (size_t i = 0; i < swells.size(); ++i) {
            const double share = (x - UNCUT[i].from) / (UNCUT[i].to - UNCUT[i].from);
            if (share > 0 && share < 1) rise = swells[i] * (1 - std::cos(share * TURN)) / 2;
        }
        edge.push_back({x, y - rise});
    }
    edge.push_back({w + 2, h + 2});
    return polygon(edge);
}

void farRange(Pen pen, double w) {
    const Colour far = "#9cc3d9";
    // The band below runs from 47 to 77. The nearest row of land starts at about 58 and covers its
    // lower part, so no gap opens between them.
    constexpr double foot = 47;
    fill(pen, box(0, foot, w, 30), far);
    for (auto [from, to] : UNCUT) {
        // Height follows width: the first span is 73 wide, so its mountain is 32 high and peaks at
        // about y = 15. Since each mountain fills one whole span, none of them is cut by a page.
        const double middle = (from + to) / 2, top = foot - (to - from) * .44;
        const Shape shape = polygon({{from, foot + 1}, {middle, top}, {to, foot + 1}});
        // The gradient ends in the tone of the band, and the shape reaches 1 into it, so the
        // mountains have no visible foot.
        fill(pen, shape, vertical(top, foot, {shade(far, .14), far}));
        // The star around the summit reaches past the slopes. Clipped to the mountain, only its
        // lower points remain, as a ragged cap of snow.
        Clipped inside(pen, shape);
        fill(pen, star(middle, top, (to - from) * .2, (to - from) * .12, 7), WHITE, .85);
    }
}

// Rows of land from the misty far to the full near.
void ground(Pen pen, double w, double h) {
    // One row of land: the height of its edge, the colours from edge to foot, and a swell for each
    // span of UNCUT in the same order.
    struct Row {
        double y;
        Colour top, foot;
        std::array<double, 3> swells;
    };
    static const Row rows[] = {{58, "#b1e4b1", "#77bf9c", {3, -1, 2}},    {128, "#b8e494", "#74bb82", {-5, 1.5, -3}},
                               {216, "#c2e57c", "#6cb76a", {7, -1.5, 4}}, {308, "#cbe46b", "#66b056", {-6, 2, -5}},
                               {402, "#d2e05b", "#5ea648", {8, -2, 4}},   {498, "#d6da54", "#559a3f", {-7, 2, -5}},
                               {590, "#c8cc44", "#3f8035", {8, -2, 6}}};
    fill(pen, box(0, 0, w, h), vertical(0, 56, {SEA, "#a9dde0", "#e6f2c4"}));
    farRange(pen, w);
    // The rows must run from far to near. Each sheet reaches down to the foot of the picture, and
    // the next one covers all but a strip of it.
    for (auto& [y, top, foot, swells] : rows) {
        // Six faint sheets, each 2 higher than the last, lie over each other. Right above the edge
        // all six add up to 1 - .97^6, about 17 percent of shade, and at 10 to 12 above it only
        // one is left.
        for (double above = 2; above <= 12; above += 2)  // a blur would smear the swells across the cuts
            fill(pen, rollingSheet(w, h, y - above, swells), "#214935", .03);
        const Shape sheet = rollingSheet(w, h, y, swells);
        // The gradient starts 8 above the edge, as far as the largest swell rises, and ends below
        // the point where the next row begins.
        fill(pen, sheet, vertical(y - 8, y + 104, {top, foot}));
        uncovered(pen, sheet, 0, 2.4, "#ffffda", .5);
    }
    // The seed is fixed, so the tufts fall in the same places at each drawing. Another call to
    // chance within the loop would move all that follow it.
    Dice chance(9);
    for (int i = 0; i < 80; ++i) {
        const Span span = chance.choice(UNCUT);
        // Staying 5 away from the ends of a span keeps a tuft whole wherever a page cuts, as its
        // blades lean out by less than 3. The scale k grows towards the viewer: .9 at y = 160 and
        // about 1.2 at the foot.
        const double x = chance.uniform(span.from + 5, span.to - 5), y = chance.uniform(74, h - 4), k = .8 + y / 1600;
        const Colour colour = i % 2 ? "#e8f48a" : "#3f8a4a";
        for (auto [lean, height] : {std::pair(-2.2, 3.6), {0., 5.}, {2.2, 3.6}}) {
            line(pen, {{x + lean * k * .6, y}, {x + lean * k, y - height * k}}, colour, 1.2 * k, .45);
        }
    }
}

// The end of the land: the sea at the left.
void coast(Pen pen, double w, double h) {
    // The same land lies beneath the sea, with its swells at the same x, so that this picture and
    // the plain land go together.
    ground(pen, w, h);
    // The outline runs past the left side and down to 670, so its closing edges lie outside the
    // picture. It does not follow w or h and has to be redrawn if the picture grows higher.
    const Outline shore =
        "-20,50! 84,52! 58,66 34,92 30,140 40,190 26,250 22,310 36,370 28,430 20,490 34,550 48,600 40,670! -20,670!";
    // Both strokes lie along the edge of the water and are drawn before it. The water then hides
    // their inner part, and the sand remains on the land side only.
    stroke(pen, curve(shore.moved(0, 6)), "#687c33", 20, .25);
    stroke(pen, curve(shore.moved(0, 6)), "#fae09a", 15);
    fill(pen, curve(shore), linear(4, 0, 50, 0, {SEA, "#9fe6ee"}));
    // From here to the end all is cut to the water, so the lines of foam cannot run onto the
    // beach.
    Clipped inside(pen, curve(shore));
    stroke(pen, curve(shore.moved(-1, -3)), WHITE, 3, .8);
    stroke(pen, curve(shore.moved(-11, -8)), WHITE, 1.6, .35);
}

// The point x, y is the middle of the foot, and the peak rises by h from there. One seed gives one
// shape.
void peak(Pen pen, double x, double y, double w, double h, Colour colour, unsigned seed, bool snow) {
    // The summit is moved sideways by up to 8 percent of the width. Outline, dark side and snow
    // all start from this x, so they stay together.
    const double top = x + Dice(seed).uniform(-.08, .08) * w;
    const Colour night = "#25274a";
    fill(pen, ellipse(x + w * .06, y, w * .5, h * .08), night, .26);
    const Shape shape = curve({{x - w / 2, y, true},
                               {x - w * .3, y - h * .42},
                               {top - w * .07, y - h * .93},
                               {top, y - h, true},
                               {top + w * .1, y - h * .86},
                               {x + w * .3, y - h * .4},
                               {x + w / 2, y, true},
                               {x + w * .2, y + h * .04},
                               {x - w * .2, y + h * .04}});
    shadow(pen, shape, 3, 2, 3, .3, night);
    // The foot is mixed with a grassy green, so that the mountain blends into the land it stands
    // on.
    fill(pen, shape, vertical(y - h, y, {light(colour, .28), colour, mix(colour, "#a8c662", .55)}));
    {
        // The dark side and the snow are drawn far beyond the slopes and rely on this clip to get
        // the outline of the mountain.
        Clipped inside(pen, shape);
        fill(pen,
             polygon({{top, y - h - 2},
                      {top + w * .05, y - h * .66},
                      {top - w * .03, y - h * .44},
                      {top + w * .08, y - h * .2},
                      {top + w * .02, y + h * .1},
                      {x + w, y + h * .1},
                      {x + w, y - h}}),
             vertical(y - h, y, {shade(colour, .34), mix(shade(colour, .2), "#7ca54a", .6)}), .8);
        // The lower edge of the snow jumps between .66 and .77 of the height. For a peak 100 high
        // with its foot at y = 100 the points alternate between 34 and 23. The outline closes
        // above the summit, where the clip removes it.
        if (snow) {
            Outline zigzag{{top - w, y - h - 8}};
            for (int i = 0; i < 8; ++i)
                zigzag.push_back({top - w * .3 + w * .6 * i / 7, y - h * (i % 2 ? .77 : .66)});
            zigzag.push_back({top + w, y - h - 8});
            fill(pen, polygon(zigzag), WHITE, .95);
            // This clip acts within the first one. It leaves only what lies right of the summit,
            // where the same snow is painted again in a cooler tone.
            Clipped dark(pen, box(top, y - h - 5, w, h * 2));
            fill(pen, polygon(zigzag), "#c6ceee", .95);
        }
    }
    uncovered(pen, shape, 1.2, 1.6, "#fffff3", .6);
}

Look peaks(int count, Colour colour, bool snow, unsigned seed) {
    return [=](Pen pen, double w, double h) {
        // The 7 below the foot leave room for the cast shadow. The main peak is h - 12 high, so
        // its summit stays 5 below the upper edge.
        const double foot = h - 7;
        // Peaks at the back come first and the main one last, to stand before them. It narrows
        // from .92 to .7 of the width when it has company. The seeds used are seed, seed + 1 and
        // seed + 2.
        if (count > 2) peak(pen, w * .74, foot - h * .05, w * .5, h * .62, light(colour, .1), seed + 2, snow);
        if (count > 1) peak(pen, w * .25, foot - h * .02, w * .48, h * .58, light(colour, .14), seed + 1, false);
        peak(pen, w * .5, foot, w * (count > 1 ? .7 : .92), h - 12, colour, seed, snow);
    };
}

// Trees in rows on an oval of ground, each row between those of the one behind.
Look grove(std::vector<Tree> kinds, double size, unsigned seed, const Leaves& leaves = GREENS) {
    // The lambda copies the leaves, although they arrive by reference, so a look does not depend
    // on the list it was given.
    return [=](Pen pen, double w, double h) {
        // The dice are made anew at each drawing and not with the look, so a grove looks the same
        // however often it is drawn.
        Dice chance(seed);
        const double across = 44 * size, deep = 27 * size, foot = h - 5;
        const double halfWidth = w / 2 - 27 * size;
        // The tree at the back needs 72 * size of height, and the rest is divided into rows. A
        // picture 155 high at size .62 gives (150 - 44.6) / 16.7 = 6.3, so 7 rows. A picture that
        // is too low still gets one.
        const int rows = 1 + std::max(0, int((foot - 72 * size) / deep));
        for (int row = 0; row < rows; ++row) {
            // This runs across the oval from near -1 at the back to near 1 at the front, without
            // touching either, so the root stays above 0. Of 7 rows the first has -.86 and half
            // the full reach, and the fourth has 0 and all of it.
            const double fromMiddle = (2 * row + 1.0) / rows - 1;
            const double reach = halfWidth * std::sqrt(1 - fromMiddle * fromMiddle);
            int count = 1 + int(2 * reach / across + .3);
            // Odd rows get an odd number of trees and even rows an even one. As each row is
            // centred, neighbours are then shifted by half a gap. In the example above the first
            // row goes from 5 to 4 and the fourth from 8 to 7. A single tree is never removed.
            if (count > 1 && (count + row) % 2) --count;
            // The inner maximum also prevents a division by zero when the row has one tree.
            const double apart = std::min(across, 2 * (reach - 1) / std::max(1, count - 1));  // no crown leaves the picture
            for (int i = 0; i < count; ++i) {
                const double x = w / 2 + (i - (count - 1) / 2.) * apart + chance.uniform(-2, 2);
                // Rows further back stand higher and are drawn earlier, so the near trees overlap
                // them. A lone row gets no random lift and stays on the foot line.
                const double y = foot - (rows - 1 - row) * deep - chance.uniform(0, rows > 1 ? 5 : 0);
                // Kind and scale are drawn in statements of their own, because C++ does not fix
                // the order in which arguments are evaluated. Two rolls within the call could
                // change places from one compiler to another.
                const Tree kind = chance.choice(kinds);
                const double scale = size * chance.uniform(.86, 1);
                // The last number comes from the position, so that trees of one kind are not all
                // alike.
                tree(pen, kind, x, y, scale, chance.choice(leaves), unsigned(x * 7 + y));
            }
        }
    };
}

// Leaves the left rim of a picture clear, where a page cuts it off and the neighbour does not go on with it.
Look indented(double rim, Look look) {
    return [=](Pen pen, double w, double h) {
        // The look is moved and also told the smaller width, so it fits itself into what is left:
        // a picture 116 wide with a rim of 18 draws a grove of 98.
        Placed inside(pen, {rim, 0});
        look(pen, w - rim, h);
    };
}

Look village(int count, double size, unsigned seed) {
    return [=](Pen pen, double w, double h) {
        Dice chance(seed);
        const Colour roofs[] = {"#d2593d", "#6a80bc", "#d7813f"};
        // Houses are set from back to front, so the later ones overlap the earlier.
        for (int i = 0; i < count; ++i) {
            // The share runs from 0 to 1, and a single house is treated apart because count - 1
            // would be 0. Odd houses go to the right and even ones to the left, drawing closer
            // towards the front: three of them stand at .24, .68 and .40 of the width.
            const double share = count == 1 ? .5 : double(i) / (count - 1), across = count == 1 ? .42
                                                                                     : i % 2    ? .74 - .12 * share
                                                                                                : .24 + .16 * share;
            // The first house needs about 64 * size of height above its foot. In a picture 73 high
            // at size .62 the feet are at 41.7, 54.3 and 67. Where the picture is lower than that,
            // std::min keeps the foot at h - 6. The seed also picks which roof colour comes first.
            cottage(pen, w * across, std::lerp(std::min(h - 6, 64 * size + 2), h - 6, share), size * (.9 + .12 * share),
                    {roofs[(i + seed) % 3], AIR, .05, chance.random() < .4});
        }
    };
}

// A walled town with towers.
Look castle(Colour roof, int towers) {
    return [=](Pen pen, double w, double h) {
        // Towers come first, then the wall over their feet, then gate and banners on the wall.
        // This order must be kept.
        const double foot = h - 8;
        const Colour stone = "#ead7b6";
        fill(pen, ellipse(w * .53, foot, w * .47, 8), "#26324a", .3);
        for (int i = 0; i < towers; ++i) {
            // There must be at least two towers, since towers - 1 is the divisor. They spread from
            // .14 to .86 of the width, and every second one is taller: of three, the middle one.
            const double x = w * (.14 + .72 * i / (towers - 1)), high = h * (i % 2 ? .62 : .42) - 4, half = w * .055 + 3;
            fill(pen, box(x - half, foot - high, 2 * half, high),
                 linear(x - half, 0, x + half, 0, {light(stone, .45), stone, shade(stone, .35)}));
            const Shape cap =
                polygon({{x - half - 4, foot - high}, {x, foot - high - half * 2 - 6}, {x + half + 4, foot - high}});
            shadow(pen, cap, 2, 0, 2, .3);
            fill(pen, cap, linear(x - half, 0, x + half, 0, {light(roof, .3), roof, shade(roof, .35)}));
            fill(pen, arch(x, foot - high * .62, half * .7, half * 1.1), "#ffd35a");
        }
        const double wall = h * .3, x0 = w * .09, x1 = w * .91;
        fill(pen, box(x0, foot - wall, x1 - x0, wall), vertical(foot - wall, foot, {light(stone, .3), stone, shade(stone, .2)}));
        // Battlements are 7 wide with gaps of 5. Stopping 5 before the end of the wall lets the
        // last one stand out by less than 2.
        for (double x = x0; x < x1 - 5; x += 12)
            fill(pen, box(x, foot - wall - 6, 7, 7), light(stone, .25));
        fill(pen, box(x0, foot - wall, x1 - x0, 2), WHITE, .5);
        fill(pen, arch(w / 2, foot, w * .13 + 4, wall * .84), vertical(foot - wall, foot, {"#4b2535", "#8a4c22"}));
        for (double share : {.24, .76}) {
            const double x = w * share;
            fill(pen,
                 polygon({{x - 5, foot - wall + 3},
                          {x + 5, foot - wall + 3},
                          {x + 5, foot - wall * .3},
                          {x, foot - wall * .42},
                          {x - 5, foot - wall * .3}}),
                 RED_CLOTH);
        }
    };
}

// A patch of bare ground. It has one tone and no rim, so that patches which overlap become one region.
void patch(Pen pen, double w, double h, Colour colour, unsigned seed) {
    // The corners lie on an ellipse that keeps 5 from the sides and 3 from top and bottom, each
    // drawn in by up to 12 percent. The same seed gives the same patch.
    Dice chance(seed);
    constexpr int corners = 11;
    Outline outline;
    for (int i = 0; i < corners; ++i) {
        const double angle = i * TURN / corners, reach = chance.uniform(.88, 1);
        outline.push_back({w / 2 + (w / 2 - 5) * reach * std::cos(angle), h / 2 + (h / 2 - 3) * reach * std::sin(angle)});
    }
    // The shadow has the patch's own colour and no offset, so it softens the border without adding
    // a second tone.
    shadow(pen, curve(outline), 2, 0, 0, .9, colour);
    fill(pen, curve(outline), colour);
}

void cactus(Pen pen, double x, double y, double scale) {
    // The origin is the foot of the plant, and the given scale applies to all lines below.
    Placed here(pen, {x, y, scale});
    const Colour green = "#4f9a4a";
    fill(pen, ellipse(5, 2, 14, 4), "#6e4625", .25);
    // Trunk and arms are drawn twice, first wide and dark, then narrower and green. One unit of
    // outline remains on either side, and none crosses the joints, as would happen if each arm
    // were finished by itself.
    for (auto [width, colour] : {std::pair(8.4, shade(green, .35)), {6.4, green}}) {
        folds(pen, "0,0 0,-40/0,-14 -12,-16 -12,-28/0,-20 11,-22 11,-33", colour, width, 1);
    }
    folds(pen, "-1.6,-4 -1.6,-38/-13.4,-18 -13.4,-26", "#a9d86a", 1.5, .9);
}

enum class OnDune { nothing, rock, cactus };
Look dune(Colour sand, OnDune what, unsigned seed) {
    return [=](Pen pen, double w, double h) {
        patch(pen, w, h, sand, seed);
        {
            // Only the heap is scaled, by w / 110. The block ends before the rock and the cactus,
            // whose places are given in picture units.
            Placed middle(pen, {w / 2, h * .56, w / 110});
            // The lit and the shaded side share the edge from 0,-12 over -2,-2 to 6,7. Move these
            // points in both outlines or a gap opens.
            fill(pen, curve("-34,4! -16,-6 0,-12! -2,-2 6,7!"), vertical(-12, 8, {light(sand, .7), sand}));
            fill(pen, curve("0,-12! 16,-4 36,3! 20,7 6,7! -2,-2"), linear(0, -8, 26, 14, {shade(sand, .2), sand}));
            folds(pen, "-30,11 -20,9 -10,12/14,13 22,11 30,12", shade(sand, .14), 1.2);
        }
        if (what == OnDune::rock) rock(pen, w * .6, h * .66, .45, "#c99a6a", seed);
        if (what == OnDune::cactus) cactus(pen, w * .36, h * .6, .62);
    };
}

void reeds(Pen pen, double x, double y) {
    // The point x, y is the foot of the clump. The outer stalks lean away by 4.4 and end 2 lower
    // than the middle one.
    for (int lean : {-1, 0, 1}) {
        const double tipX = x + lean * 4.4, tipY = y - 12 + 2 * std::abs(lean);
        line(pen, {{x + lean * 2, y}, {tipX, tipY}}, "#44705a", 1.4);
        fill(pen, ellipse(tipX, tipY, 1.4, 2.8), "#7a4a3c");
    }
}

// Moor and pool share this one tone, because their patches merge into one region only if the
// colours are equal.
const Colour MOOR = "#7fa088";
Look moor(unsigned seed) {
    return [=](Pen pen, double w, double h) {
        patch(pen, w, h, MOOR, seed);
        // The patch rolls dice of its own, so this series starts afresh and does not depend on how
        // many rolls the outline took.
        Dice chance(seed);
        // The number of tussocks follows the width: 122 / 22 = 5.5 gives six of them, 63 / 22
        // gives three. Their middles stay well within the patch, and every second one carries
        // flowers.
        for (int i = 0; i < w / 22; ++i) {
            const double x = w * chance.uniform(.2, .8), y = h * chance.uniform(.3, .72);
            fill(pen, ellipse(x, y, 9, 2.6), i % 2 ? light(MOOR, .22) : shade(MOOR, .12));
            if (i % 2) flowers(pen, x - 5, y - 4, 10, 3, 3, {"#b98ad8", "#d6a8e8"}, seed + unsigned(i), .75);
        }
        reeds(pen, w * .62, h * .62);
    };
}
void moorPool(Pen pen, double w, double h) {
    patch(pen, w, h, MOOR, 1);
    // The pool has a fixed size of 50 by 24 and is only centred, so it does not grow with the
    // picture.
    const Shape pool = curve("-25,0 -14,-11 8,-12 25,-4 21,8 2,12 -16,9", w / 2, h / 2);
    // The rim is drawn before the water, which covers its inner half and leaves 2 of it around the
    // pool.
    stroke(pen, pool, shade(MOOR, .25), 4);
    water(pen, pool, h / 2 - 12, h / 2 + 12, "#a8dcd8", "#3f8fa8", 2, 3);
    reeds(pen, w * .2, h * .66);
}

Look fieldsOf(int rows) {
    return [=](Pen pen, double w, double h) {
        const std::pair<Colour, Colour> crops[] = {{"#f4cc49", "#dcaa27"}, {"#a8d045", "#87b734"}, {"#e79946", "#cd8231"}};
        for (int i = 0; i < rows; ++i) {
            // Each field gets an equal part of the height, and k fits an outline made for 27 units
            // into it. For two rows in 61 it is 1.13. The fields alternate a little to the left
            // and right, and the lower one is drawn last, over the upper.
            const double k = h / rows / 27, x = w * (i % 2 ? .56 : .44), y = (i + .74) * (h - 4) / rows;
            auto [soil, furrow] = crops[i % 3];
            // Width and height are scaled apart, so a field fills its row whatever the proportions
            // of the picture.
            const Outline outline = Outline("-34,0! -16,-17! 36,-14! 22,6!").scaled(w / 84, k);
            const Shape shape = curve(outline, x, y);
            fill(pen, curve(outline, x + 1, y + 2.5), "#576b2c", .5);
            fill(pen, shape, soil);
            {
                Clipped inside(pen, shape);
                // The furrows are more and longer than the field needs, so that they reach every
                // corner. The clip cuts them to its shape.
                for (int n = -6; n < 11; ++n)
                    line(pen, {{x + n * 8 - 16, y - 18 * k}, {x + n * 8 - 36, y + 7 * k}}, furrow, 3);
            }
            stroke(pen, shape, "#fffab9", 1, .5);
        }
    };
}

// Nothing stands upright in a lake: one page lays it upside down.
Look lake(const char* outline) {  // in a box of -63, -31 … 65, 37
    return [=](Pen pen, double w, double h) {
        // Only the width follows the picture, less 20 for the beach. The height is scaled by a
        // fixed 1.12, so h does no more than place the lake.
        const Shape shore = curve(Outline(outline).scaled((w - 20) / 122, 1.12).moved(w / 2, h / 2 - 3));
        // Both strokes come before the water, which covers their inner halves: 4 of sand stay
        // visible, and 2 of the darker line beyond them.
        stroke(pen, shore, "#687c33", 12, .35);
        stroke(pen, shore, "#fae09a", 8);
        water(pen, shore, h / 2 - 36, h / 2 + 36, "#8fe6f2", "#27a2da", 4, 14);
    };
}

// A crack in the land, whose far wall is seen.
Look gorge(const char* outline) {
    return [=](Pen pen, double w, double h) {
        // Unlike the lakes, these outlines are not scaled but only centred. Each one has to fit
        // the size its texture has in the list.
        const Shape shape = polygon(Outline(outline).moved(w / 2, h / 2));
        stroke(pen, shape, "#c9b070", 11, .45);
        stroke(pen, shape, "#f1d697", 4);
        // The dark floor comes first, then the bands of the wall from the widest to the narrowest.
        // Each hides the upper part of the one before, which leaves three steps that grow lighter
        // towards the edge. In another order the wide band would cover the others.
        fill(pen, shape, "#40233f");
        uncovered(pen, shape, 0, 19, "#7a3f4a", 1);
        uncovered(pen, shape, 0, 12, "#ad654f", 1);
        uncovered(pen, shape, 0, 6, "#d8935f", 1);
    };
}

Look graves(int count, unsigned seed) {
    return [=](Pen pen, double w, double h) {
        Dice chance(seed);
        for (int i = 0; i < count; ++i) {
            // A single stone is sized to fill the picture, at 37 / 26 = 1.4. Several share a scale
            // of h / 44 held between .9 and 1.6. The case of one also avoids dividing by count - 1
            // = 0.
            const double k = count == 1 ? h / 26 : std::clamp(h / 44, .9, 1.6),
                         x = count == 1 ? w / 2 : w * (.17 + .66 * i / (count - 1));
            // Every second stone stands .28 of the height further back, which makes two uneven
            // rows.
            const double y = h - 5 - (count == 1 ? 0 : (i % 2) * h * .28 + chance.uniform(0, 3));
            fill(pen, ellipse(x + 2, y, 9 * k, 2.6 * k), "#233a35", .35);
            fill(pen, curve("-6,0! -6,-12 0,-18 6,-12 6,0!", x, y, k),
                 linear(x - 6 * k, 0, x + 6 * k, 0, {"#d7dce1", "#8e99ab"}));
            stroke(pen, straight({{{x - 2.6 * k, y - 10.5 * k}, {x + 2.6 * k, y - 10.5 * k}}, {{x, y - 14 * k}, {x, y - 6 * k}}}),
                   "#677388", 1.4 * k);
        }
    };
}

void graveyard(Pen pen, double w, double h) {  // a chapel among graves
    // The cross below is placed by fixed distances from the foot of this cottage, so scale and
    // place of the two must be changed together.
    cottage(pen, w * .5, h * .62, 1.15, {"#5d6688", AIR, .05, false});
    stroke(pen,
           straight(
               {{{w * .5 - 5, h * .62 - 70}, {w * .5 - 5, h * .62 - 52}}, {{w * .5 - 10, h * .62 - 64}, {w * .5, h * .62 - 64}}}),
           "#d9dfe8", 2.6);
    for (auto [x, y, scale] : {std::tuple(.1, .5, .62), {.9, .56, .7}}) {
        tree(pen, Tree::poplar, w * x, h * y, scale, "#4a8a5a", 3);
    }
    // The graves come last, to stand before chapel and trees. They are told a height of .54 * h
    // and fit themselves into that lower part of the picture.
    Placed front(pen, {0, h * .44});
    graves(7, 4)(pen, w, h * .54);
}

void cave(Pen pen, double w, double h) {
    const double foot = h - 5;
    fill(pen, ellipse(w / 2 + 2, foot, w * .46, 5), "#25274a", .3);
    const Shape hill =
        curve({{3, foot, true}, {w * .1, h * .42}, {w * .36, 8}, {w * .66, 9}, {w * .92, h * .44}, {w - 3, foot, true}});
    shadow(pen, hill, 3, 1, 2, .3);
    fill(pen, hill, vertical(8, foot, {"#c3bfd0", "#8f87a2", "#7d8a5a"}));
    // The two bands have offsets of opposite sign, so the dark one lies on the other side of the
    // hill from the light one. The mouth is drawn after both.
    uncovered(pen, hill, -5, -6, "#5f5878", .6);
    uncovered(pen, hill, 1.2, 2, "#fffff3", .7);
    fill(pen, arch(w / 2, foot, w * .4, h * .5), vertical(h * .5, foot, {"#1e1430", "#5a2a48"}));
}

void boat(Pen pen, double w, double h) {
    fill(pen, ellipse(w / 2, h - 5, w * .42, 3.4), WHITE, .55);
    // The mast goes down to .72 of the height, below the top of the hull at .68. The hull is drawn
    // last and hides its end.
    line(pen, {{w * .5, h * .72}, {w * .5, 4}}, "#7a4a2c", 2.4);
    fill(pen, curve({{w * .53, 5, true}, {w * .86, h * .34}, {w * .84, h * .62, true}, {w * .53, h * .6, true}}),
         linear(w * .5, 0, w * .9, 0, {"#fffbe8", "#e9d6b0"}));
    fill(pen, curve({{w * .46, 10, true}, {w * .24, h * .4}, {w * .2, h * .6, true}, {w * .46, h * .6, true}}), "#f2574a");
    fill(pen, curve({{w * .08, h * .68, true}, {w * .92, h * .68, true}, {w * .76, h - 5, true}, {w * .24, h - 5, true}}),
         vertical(h * .66, h, {"#c98545", "#7a4526"}));
}

void sheep(Pen pen, double w, double h) {
    fill(pen, ellipse(w / 2, h - 2.6, w * .4, 1.8), "#233a35", .35);
    // The legs begin within the body, which is drawn over them, so no gap shows between the two.
    for (double x : {.34, .64})
        line(pen, {{w * x, h - 6}, {w * x, h - 2.4}}, "#4a3a3a", 1.6);
    fill(pen, ellipse(w * .54, h * .52, w * .36, h * .26), vertical(h * .24, h * .8, {WHITE, "#dfe4ec"}));
    fill(pen, ellipse(w * .2, h * .46, w * .14, h * .15), "#4a3a3a");
}

std::vector<Texture> textures() {
    using enum Tree;
    // These outlines are given around their own middle. The looks keep only the pointers, which is
    // enough because string literals last as long as the program.
    const char *wide = "-58,4 -40,-20 -8,-26 26,-24 52,-10 60,10 40,28 4,32 -34,26",
               *bay = "-56,0 -44,-22 -14,-29 20,-24! 34,-18 56,-14 58,10 36,18! 22,32 -14,33 -46,24";
    const char* level =
        "-116,6 -88,-4 -72,-17 -44,-13 -30,-24 2,-17 22,-26 48,-15 76,-18 90,-8 116,-10 92,4 70,3 56,17 "
        "28,12 12,24 -14,15 -38,22 -56,11 -84,13";
    const char* slanting =
        "-80,30 -62,10 -48,8 -38,-12 -16,-12 -4,-28 22,-24 40,-36 54,-30 80,-38 62,-16 44,-12 36,6 14,6 "
        "4,24 -22,20 -36,32 -56,27";
    const Colour blue = "#8ca2ca", grey = "#98b3bd", violet = "#9c8ec2", sand = "#f3d488", clay = "#e2a672";
    // The seeds keep pictures of one kind apart. Those of the mountains go up in steps of at least
    // 3, since one picture may use three in a row.
    return {{"worldmap_background", 288, 641, coast},
            {"worldmap_background2", 237, 640, ground},
            {"worldmap_mountain1", 120, 64, peaks(2, grey, false, 1)},
            {"worldmap_mountain2", 134, 91, peaks(2, blue, true, 4)},
            {"worldmap_mountain3", 108, 135, peaks(1, blue, true, 7)},
            {"worldmap_mountain4", 136, 74, peaks(3, grey, false, 10)},
            {"worldmap_mountain5", 184, 134, peaks(3, violet, true, 13)},
            {"worldmap_mountain6", 111, 78, peaks(2, violet, false, 16)},
            {"worldmap_mountain7", 180, 103, peaks(3, blue, true, 19)},
            {"worldmap_mountain8", 129, 97, peaks(2, violet, true, 22)},
            {"worldmap_mountain9", 35, 28, [](Pen pen, double w, double h) { rock(pen, w / 2 - 1, h - 8, .72, "#a7a0ae", 2); }},
            {"worldmap_mountain10", 63, 50, peaks(1, grey, false, 28)},
            {"worldmap_tree1", 237, 155, grove({round, round, pine}, .62, 3, DARK_GREENS)},
            {"worldmap_tree2", 161, 138, grove({pine, pine, round}, .62, 4, DARK_GREENS)},
            {"worldmap_tree3", 116, 114, indented(18, grove({round}, .62, 5))},
            {"worldmap_tree4", 82, 63, grove({round, poplar}, .54, 6)},
            {"worldmap_tree5", 86, 43, grove({round}, .52, 7)},
            {"worldmap_tree6", 42, 53, grove({round}, .7, 8, AUTUMN)},
            {"worldmap_tree7", 47, 53, grove({pine}, .68, 9, DARK_GREENS)},
            {"worldmap_tree8", 46, 40, grove({pine}, .52, 10)},
            {"worldmap_tree9", 98, 74, grove({pine}, .56, 11)},
            {"worldmap_tree10", 177, 131, grove({pine, poplar, round}, .64, 12)},
            {"worldmap_tree11", 47, 46, grove({poplar}, .54, 13, AUTUMN)},
            {"worldmap_tree12", 43, 37, grove({round}, .5, 14)},
            {"worldmap_tree13", 47, 48, grove({round}, .66, 15, BLOSSOM)},
            {"worldmap_house1", 83, 70, village(2, .66, 1)},
            {"worldmap_house2", 87, 77, village(2, .74, 2)},
            {"worldmap_house3", 111, 73, village(3, .62, 3)},
            {"worldmap_house4", 115, 76, village(3, .66, 4)},
            {"worldmap_house5", 30, 35, village(1, .42, 5)},
            {"worldmap_house6", 44, 33, village(1, .42, 6)},
            {"worldmap_city1", 80, 66, castle("#d2593d", 3)},
            {"worldmap_city2", 142, 106, castle("#3467c2", 4)},
            {"worldmap_city3", 225, 143, castle("#7d4bcb", 5)},
            {"worldmap_desert1", 69, 53, moorPool},
            {"worldmap_desert2", 122, 71, moor(2)},
            {"worldmap_desert3", 105, 73, dune(clay, OnDune::nothing, 3)},
            {"worldmap_desert4", 118, 59, moor(4)},
            {"worldmap_desert5", 63, 30, moor(5)},
            {"worldmap_desert6", 111, 50, dune(sand, OnDune::nothing, 6)},
            {"worldmap_desert7", 62, 37, dune(sand, OnDune::rock, 7)},
            {"worldmap_desert8", 101, 63, dune(sand, OnDune::cactus, 8)},
            {"worldmap_farmland1", 87, 61, fieldsOf(2)},
            {"worldmap_farmland2", 72, 54, fieldsOf(2)},
            {"worldmap_lake1", 126, 137, lake(bay)},
            {"worldmap_lake2", 130, 126, lake(wide)},
            {"worldmap_rift1", 257, 100, gorge(level)},
            {"worldmap_rift2", 194, 138, gorge(slanting)},
            {"worldmap_grave1", 38, 37, graves(1, 1)},
            {"worldmap_grave2", 34, 31, graves(1, 2)},
            {"worldmap_grave3", 45, 42, graves(2, 3)},
            {"worldmap_grave4", 51, 41, graves(3, 4)},
            {"worldmap_grave5", 181, 129, graveyard},
            {"worldmap_dong", 57, 60, cave},
            {"worldmap_boat", 49, 43, boat},
            {"worldmap_sheep", 17, 18, sheep}};
}

// This stays last: the objects of a file are set up from top to bottom, so the colours and leaves
// above exist before the atlas is given the function that uses them.
const ListedAtlas atlas{"ui/ui_worldmap", textures};

}  // namespace
