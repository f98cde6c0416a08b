/*
 * Paints buildings and landmarks as stacked vector shapes, back to front, so a later call covers
 * an earlier one and the order of calls decides what stands in front. The helpers draw parts such
 * as walls, tiled roofs, windows and doors, and the larger functions put these together over a
 * ground shadow. Most of those have x 0 near the middle and y 0 near the foot, with height as
 * negative y; the small loose pieces are drawn round the origin for a caller to place. Nothing is
 * kept between calls but the pen's state, which Placed and Clipped change for the length of their
 * scope.
 */
#include "sandbox/content/places/Buildings.h"

#include "sandbox/content/figures/Weapons.h"
#include "sandbox/content/icons/Icons.h"

#include <cmath>

// Lays rows of stones over whatever already fills the shape. With size 12 a row is 8.64 high and a
// stone 14.4 to 24 wide. The random numbers are taken in a fixed order, so one more or one fewer
// draw changes the stones that follow it.
void masonry(Pen pen, const Shape& shape, Colour colour, unsigned seed, double size, double alpha) {
    Dice chance(seed);
    auto [x0, y, x1, y1] = extents(pen, shape);
    Clipped inside(pen, shape);
    for (; y < y1; y += size * .72) {
        // Starting up to one size left of the shape staggers the joints from row to row; the clip
        // trims what sticks out at either end.
        for (double x = x0 - chance.random() * size; x < x1;) {
            const double width = size * chance.uniform(1.2, 2), step = chance.uniform(-.14, .18);
            // About 38 of 100 stones are left out and show the colour beneath, so the wall must be
            // filled before this is called.
            if (chance.random() < .62) {
                // The inset of .8 on every side leaves a joint of 1.6 between neighbours.
                fill(pen, box(x + .8, y + .8, width - 1.6, size * .72 - 1.6, 2.4), tone(colour, step), alpha);
                fill(pen, box(x + 1.6, y + 1, width - 3.6, 1, .5), WHITE, .25);
            }
            x += width;
        }
    }
}

namespace {

// Ink that shows outside a wall or roof. sideWall and roof stroke at twice this width because
// their fill then hides the inner half.
constexpr double WALL_INK = 2.1;
const Colour LAMP = "#ffb023", MARBLE = "#f7ebd2", FRAME = DARK_LEATHER;
const bool BOTH[] = {false, true};

// ---- parts ----

void throwShadow(Pen pen, double radius, double depth) {
    // The depth goes in as a share of the radius: the hall's 128 and 22 give about .17.
    groundShadow(pen, 14, 0, radius, depth / radius, {{0, "#141630", .55}, {.7, "#141630", .36}, {1, "#141630", 0}});
}

void sideWall(Pen pen, const Outline& corners, Colour colour) {  // goes away to the right
    const Shape shape = polygon(corners);
    {
        // The slight shift makes the ink heavier below and on the right. The block ends it before
        // the fill, which must sit at the true place.
        Placed below(pen, {.2, .4});
        stroke(pen, shape, INK, WALL_INK * 2);
    }
    auto [x0, y0, x1, y1] = extents(pen, shape);
    fill(pen, shape, linear(x0, y0, x0 + (x1 - x0) * .5, y1, {light(colour, .12), colour, shade(colour, .12)}));
}

// Plane of round tiles; corners are the ridge from left to right, then the eaves from right to left.
void roof(Pen pen, const Outline& corners, Colour colour, int rows, int columns) {
    // Exactly these four corners are read, so an outline with fewer would be read past its end.
    // Their order matters: d is the lower left corner, under a.
    const Point &a = corners[0], &b = corners[1], &c = corners[2], &d = corners[3];
    const Shape shape = polygon(corners);
    // Turns a place on the plane into a point: u runs along the ridge, v from ridge 0 to eaves 1.
    // For the hall's front roof, with a at -52,-132 and d at -76,-92, u 0 and v .5 give -64,-112.
    auto at = [&](double u, double v, bool corner = false) {
        const double left = std::lerp(a.x, b.x, u), top = std::lerp(a.y, b.y, u);
        return Point{std::lerp(left, std::lerp(d.x, c.x, u), v), std::lerp(top, std::lerp(d.y, c.y, u), v), corner};
    };
    {
        Placed below(pen, {.2, .4});
        stroke(pen, shape, INK, WALL_INK * 2);
    }
    fill(pen, shape, colour);
    Clipped inside(pen, shape);
    // Goes from the eaves up, so the rounded foot of a row lies over the top of the row below. The
    // first row begins at the eaves themselves and is nearly all clipped away.
    for (int row = rows; row >= 0; --row) {
        // Odd rows are shifted by half a tile, so a column before the first is needed to fill the
        // gap at the left edge.
        for (int column = -1; column <= columns; ++column) {
            const double u = (column + (row % 2 ? .5 : 0)) / columns, v = double(row) / rows, right = u + 1. / columns,
                         foot = v + 1.25 / rows;
            // A repeating spread of tones from -.09 to .09 without random numbers. Adding 50 keeps
            // the remainder from going negative at column -1. Column 0 in row 1 gives 63 % 5 - 2 =
            // 1, so .045.
            const double step = ((column * 7 + row * 13 + 50) % 5 - 2) * .045;
            const Shape tile = curve({at(u, v - .1, true), at(right, v - .1, true), at(right, foot - .35 / rows),
                                      at((u + right) / 2, foot), at(u, foot - .35 / rows)});
            fill(pen, tile, step > 0 ? light(colour, .16 + step) : shade(colour, .02 - step));
            stroke(pen, tile, shade(colour, .42), 1, .75);
        }
    }
}

// The order is fixed: cut gives the ground colour and outline, and masonry relies on that colour
// for its gaps.
void stoneWall(Pen pen, const Shape& shape, Colour colour, unsigned seed, double size, double alpha) {
    cut(pen, shape, colour, WALL_INK, 0, 0);
    masonry(pen, shape, colour, seed, size, alpha);
}

// The part may be drawn roughly and overhang, since the wall's shape trims it.
void shaded(Pen pen, const Shape& wall, const Shape& part, double alpha) {  // under the eaves
    Clipped inside(pen, wall);
    fill(pen, part, INSIDE_SHADOW, alpha);
}

void window(Pen pen, double x, double y, double w, double h, bool arched = true) {  // lit, its centre at x, y
    // arch is measured from its foot and box from its top left corner, hence the different sums
    // for one centre.
    const Shape shape = arched ? arch(x, y + h / 2, w, h) : box(x - w / 2, y - h / 2, w, h, 1);
    glow(pen, shape, 5, .55, LAMP);
    // Wide strokes go first and the pane covers their inner halves, which leaves 1.3 of frame and
    // then 1.3 of ink around it.
    stroke(pen, shape, INK, 5.2);
    stroke(pen, shape, FRAME, 2.6);
    fill(pen, shape, vertical(y - h / 2, y + h / 2, {"#ffe46c", "#ffb72c"}));
    stroke(pen, straight({{{x, y - h / 2}, {x, y + h / 2}}, {{x - w / 2, y + h * .06}, {x + w / 2, y + h * .06}}}), FRAME, 1.5);
    fill(pen, box(x - w / 2 + 1, y - h * .22, w * .28, h * .5), WHITE, .45);
    // Sticks out 2.6 on either side, just as far as the ink around the pane reaches.
    const Shape sill = box(x - w / 2 - 2.6, y + h / 2, w + 5.2, 3, 1);
    fill(pen, sill, light(FRAME, .35));
    stroke(pen, sill, INK, 1);
}

// Here x, y is the middle of the threshold, unlike window, which takes the centre.
void door(Pen pen, double x, double y, double w, double h, Colour colour, bool lit = false) {
    const Shape shape = arch(x, y, w, h);
    stroke(pen, shape, INK, 6);
    stroke(pen, shape, "#bfa587", 3.2);
    fill(pen, shape, colour);
    // An open, lit doorway covers the given colour with light and leaves before the planks, hinges
    // and knob are drawn.
    if (lit) {
        fill(pen, shape, vertical(y - h, y, {"#ffe578", "#ff981f"}));
        return;
    }
    // Three joints make four planks. With a width of 26 they lie at -6.5, 0 and 6.5 from the
    // middle, and they start 4 below the top to suit the curve of the arch.
    for (int i : {1, 2, 3})
        line(pen, {{x - w / 2 + w * i / 4, y - h + 4}, {x - w / 2 + w * i / 4, y}}, shade(colour, .35), 1.1);
    for (double height : {h * .3, h * .62})
        fill(pen, box(x - w / 2, y - height, w * .55, 2.2), "#38272c");
    fill(pen, ellipse(x + w * .27, y - h * .42, 1.6), GOLD);
}

// x, y is the middle of the foot and h the height up to the tip. The eaves reach flare beyond half
// the width on either side.
void coneRoof(Pen pen, double x, double y, double w, double h, Colour colour, double flare, int rows = 5) {
    const Shape shape =
        curve(bothSides({{0, -h, true}, {w * .22, -h * .52}, {w / 2 + flare, 0, true}, {w * .25, 3.6}, {0, 4.8}}), x, y);
    cut(pen, shape, colour, WALL_INK, 0, 0);
    {
        Clipped inside(pen, shape);
        for (int i = 1; i <= rows; ++i) {
            // The power of 1.2 keeps the upper rows narrow, as the sides curve inwards. With width
            // 48, flare 5 and 5 rows, the first half is about 8.5 and the last is 29, right at the
            // eaves.
            const double height = y - h + h * i / rows, half = w * .5 * std::pow(double(i) / rows, 1.2) + flare;
            line(pen, {{x - half, height - 3}, {x, height + 3.6}, {x + half, height - 3}}, shade(colour, .38), 1.1, .8);
        }
        fill(pen,
             curve({{x + 1, y - h - 4, true},
                    {x + w * .06, y - h * .5},
                    {x + w * .1, y + 8, true},
                    {x + w, y + 8, true},
                    {x + w, y - h, true}}),
             shade(colour, .5), .42);
        fill(pen,
             curve({{x - 1, y - h, true},
                    {x - w * .2, y - h * .45},
                    {x - w * .45, y + 4, true},
                    {x - w * .28, y + 4, true},
                    {x - w * .1, y - h * .45}}),
             "#fffacc", .3);
    }
    // The ball and spike rise above the tip, so they must come after the clipped block has ended.
    cut(pen, ellipse(x, y - h - 1, 3.2), GOLD, 1.5, 1, .6);
    cut(pen, polygon({{x - 1.6, y - h - 3}, {x, y - h - 12}, {x + 1.6, y - h - 3}}), GOLD, 1.3, 0, .5);
}

// The ink of the whole frame is stroked at once, before any wood, so no dark line crosses a joint
// where beams meet. The extra 2.2 leaves 1.1 of ink on either side.
void timber(Pen pen, const std::vector<Outline>& beams, Colour colour, double width) {
    stroke(pen, straight(beams), INK, width + 2.2);
    for (auto& beam : beams) {
        stroke(pen, straight({beam}), colour, width);
        stroke(pen, straight({beam.moved(-.7, -.8)}), light(colour, .35), 1.1, .8);
    }
}

void column(Pen pen, double x, double y, double h, double w) {
    cut(pen, box(x - w / 2, y - h, w, h), MARBLE, 1.7, 0, 0);
    fill(pen, box(x + w * .08, y - h, w * .42, h), shade(MARBLE, .26), .8);
    fill(pen, box(x - w * .34, y - h, w * .18, h), WHITE, .8);
    cut(pen, box(x - w * .8, y - 4, w * 1.6, 5, 1), MARBLE, 1.5, 1.2, .6);
    cut(pen, box(x - w * .85, y - h - 1, w * 1.7, 5.4, 1.4), GOLD, 1.5, 1.4, .7);
}

// x, y is the foot of the pole, which is 30 high. After the move the cloth and knob are measured
// from the pole's top.
void flag(Pen pen, double x, double y, Colour colour) {
    line(pen, {{x, y}, {x, y - 30}}, INK, 3.6);
    line(pen, {{x, y}, {x, y - 30}}, "#90673f", 1.7);
    Placed here(pen, {x, y - 30});
    cut(pen, curve("0,1! 7.2,-1.5 18,3! 12.96,7! 18,12! 7.2,10 0,12!"), colour, 1.5, 1.8, .8);
    cut(pen, ellipse(0, -1, 2), GOLD, 1.2, .6, .4);
}

void banner(Pen pen, double x, double y, double w, double h, Colour colour) {
    // The cloth's notch is cut .45 of the width upwards: the hall's banners, 18 wide with their
    // foot at -40, are notched up to -48.1.
    const double left = x - w / 2, right = x + w / 2, foot = y + h;
    cut(pen, polygon({{left, y}, {right, y}, {right, foot}, {x, foot - w * .45}, {left, foot}}), colour, 1.6, 2, .8);
    cut(pen, box(left - 2.5, y - 2.5, w + 5, 4.4, 2), GOLD, 1.5, 1.2, .6);
    fill(pen, star(x, y + h * .4, w * .3, w * .13, 4), GOLD);
}

void barrel(Pen pen, double x, double y, double scale, Colour colour = "#b4642a") {
    // The barrel is drawn 22 high with its foot at the origin, so a scale of 1.05 makes it 23.1
    // high.
    Placed here(pen, {x, y, scale});
    cut(pen, curve("-9,0! -12,-11 -9,-22! 9,-22! 12,-11 9,0!"), colour, 1.9, 3, 1.1);
    cut(pen, ellipse(0, -22, 9, 2.8), light(colour, .35), 1.5, 0, 0);
    for (double height : {-6., -16.})
        line(pen, {{-11, height - 1}, {0, height + 1.6}, {11, height - 1}}, "#585160", 2.2);
    for (double seam : {-4., 4.})
        line(pen, {{seam, -19}, {seam * 1.3, -11}, {seam, -1}}, shade(colour, .35), 1);
}

// A weapon or shield leaning on something: turned round its middle, which lies `middle` above its grip.
template <class Look>
void leaning(Pen pen, const Look& look, double x, double y, double scale, double turn, double middle) {
    // The order of the two placements matters: the second works inside the first, so the turn and
    // scale are about x, y and the grip is carried round that point.
    Placed here(pen, {x, y, scale, turn});
    Placed raised(pen, {0, middle});
    draw(pen, look);
}

}  // namespace

// ---- hall of heroes ----

void hall(Pen pen) {
    const Colour stone = "#f1e0bf";
    // Comes first, as everything else has to stand on it.
    throwShadow(pen, 128, 22);
    // dome
    cut(pen, box(-32, -158, 64, 40), stone, WALL_INK, 0, 0);
    fill(pen, box(8, -158, 24, 40), shade(stone, .25), .8);
    for (double x : {-20., 0., 20.})
        window(pen, x, -138, 10, 18);
    cut(pen, curve("-36,-156! -34,-182 -16,-202 0,-208 16,-202 34,-182 36,-156!"), GOLD, WALL_INK, 7, 2);
    // The ribs fan out from the top: the one for 18 starts at 1.8 and ends at 23.4, inside the
    // dome's foot of 36.
    for (double x : {-18., 0., 18.})
        line(pen, {{x * .1, -207}, {x * 1.15, -184}, {x * 1.3, -157}}, shade(GOLD, .36), 1.5);
    cut(pen, box(-39, -160, 78, 7, 2), light(GOLD, .25), 1.8, 1.6, .8);
    cut(pen, ellipse(0, -211, 5), light(GOLD, .3), 1.7, 1.4, .7);
    leaning(pen, Sword{.blade = "#ebf8ff"}, 0, -216, .42, 0, 0);
    // side towers
    for (auto [x, seed] : {std::pair(-86., 4u), {86., 6u}}) {
        // The towers have different seeds, so that their stones don't match. They come before the
        // nave, which overlaps their inner edges.
        stoneWall(pen, box(x - 21, -130, 42, 130), stone, seed, 12, .55);
        fill(pen, box(x + 5, -130, 16, 130), shade(stone, .4), .42);
        cut(pen, box(x - 24, -134, 48, 8, 1.5), light(stone, .3), 1.8, 1.6, .8);
        window(pen, x, -106, 12, 22);
        coneRoof(pen, x, -133, 48, 56, ROOF_BLUE, 5);
        banner(pen, x, -84, 18, 44, RED_CLOTH);
    }
    // nave and gable
    const Shape nave = box(-66, -92, 132, 92), gable = polygon("-58,-88 0,-136 58,-88"),
                edge = polygon("-62,-88 0,-139 62,-88", false);
    // Wall, eaves shadow, roof and gable follow each other so that the roof hides the top of the
    // wall and the gable hides the middle of the roof.
    cut(pen, nave, shade(stone, .06), WALL_INK, 0, 0);
    shaded(pen, nave, box(-66, -92, 132, 13), .28);
    roof(pen, "-52,-132 52,-132 76,-92 -76,-92", ROOF_BLUE, 5, 13);
    cut(pen, gable, stone, WALL_INK, 0, 0);
    {
        Clipped inside(pen, gable);
        fill(pen, polygon("0,-136 60,-88 10,-88"), shade(stone, .3), .45);
    }
    // The outline was made open, so no border is drawn along the gable's foot. The gold covers the
    // ink but for 1.8 on either side.
    stroke(pen, edge, INK, 8.4);
    stroke(pen, edge, GOLD, 4.8);
    line(pen, "-61,-90 -1,-140", "#fff6af", 1.3);
    cut(pen, box(-66, -91, 132, 8, 1), light(stone, .4), 1.8, 2, .9);
    leaning(pen, Shield{RED_CLOTH, GOLD, "#fffac2"}, 0, -104, .62, 0, 0);
    // open door between columns, steps and carpet
    door(pen, 0, -8, 32, 58, GOLD, true);
    glow(pen, box(-16, -62, 32, 54, 12), 10, .6, LAMP);
    line(pen, "0,-62 0,-9", "#b7540b", 1.6, .6);
    for (double x : {-56., -32., 32., 56.})
        column(pen, x, -8, 74, 10);
    // Painted from the top step down, each wider than the last. A step is 6.4 high while the next
    // starts 5 or 5.4 lower, so no gap shows between them.
    for (auto [half, y, step] : {std::tuple(78., -8., .2), {88., -3., .1}, {98., 2.4, 0.}}) {
        cut(pen, box(-half, y, half * 2, 6.4, 1), light(stone, step), 1.8, 1.6, .9);
    }
    // Must follow the steps to lie on them. It widens from 26 to 36 towards the viewer.
    cut(pen, polygon("-13,-8 13,-8 18,9 -18,9"), RED_CLOTH, 1.5, 0, 0);
    stroke(pen, straight({"-10.5,-7 -14.8,8.4", "10.5,-7 14.8,8.4"}), GOLD, 1.8);
    for (double x : {-108., 108.}) {
        cut(pen, polygon(Outline("-5,4 5,4 3,-14 -3,-14").moved(x, 0)), "#8c94a4", 1.7, 1.6, .7);
        cut(pen, box(x - 8, -19, 16, 6, 2), GOLD, 1.7, 1.5, .7);
    }
}

// ---- tavern ----

void tavern(Pen pen) {
    const Colour plaster = "#fbe3b2", tiles = "#dc5222", stone = "#b8a698", wood = "#814524";
    throwShadow(pen, 104, 20);
    // stone ground floor, timber-framed upper floor
    sideWall(pen, "56,0 84,-14 84,-64 56,-52", shade("#ac9a90", .26));
    // The front follows its side wall so that its outline covers their shared edge at x 56. The
    // upper floor does the same at x 62.
    stoneWall(pen, box(-74, -50, 130, 50), stone, 4, 12, .8);
    sideWall(pen, "62,-46 92,-62 92,-112 62,-98", shade(plaster, .26));
    timber(pen, {"63,-47 91,-62", "77,-54 77,-106", "63,-70 91,-88"}, shade(wood, .15), 3.6);
    // The upper floor runs from -80 to 62 and the stone floor from -74 to 56, so it juts out by 6
    // at both ends.
    const Shape upper = box(-80, -98, 142, 50), gable = polygon("-86,-96 -12,-168 66,-96");
    cut(pen, upper, plaster, WALL_INK, 0, 0);
    shaded(pen, upper, box(-80, -98, 142, 10), .26);
    timber(pen,
           {"-79,-49 61,-49", "-78,-97 -78,-50", "60,-97 60,-50", "-32,-97 -32,-50", "14,-97 14,-50", "-78,-52 -34,-92",
            "60,-52 16,-92"},
           wood, 4.6);
    // roof: side plane, front gable and its tiled edges
    roof(pen, "-12,-172 38,-182 104,-108 74,-92", shade(tiles, .22), 7, 6);
    // The gable stands in front of the side plane of the roof and must be painted over its left
    // edge.
    cut(pen, gable, plaster, WALL_INK, 0, 0);
    shaded(pen, gable, polygon("-12,-168 66,-96 20,-96"), .14);
    timber(pen, {"-48,-97 -48,-128", "28,-97 28,-128", "-60,-116 36,-116", "-10,-116 -10,-160"}, wood, 4.2);
    window(pen, -10, -137, 15, 18);
    // One sloping edge of the gable. slope is 1 where it climbs to the right and -1 where it
    // falls, and flips the small marks to follow it.
    struct Edge {
        Point from, to;
        Colour colour;
        int slope;
    };
    const Edge edges[] = {{{-96, -88}, {-12, -176}, tiles, 1}, {{-12, -176}, {76, -88}, shade(tiles, .1), -1}};
    // Both edges get their ink before either gets its colour, otherwise the second one's ink would
    // cut across the first at the ridge.
    for (auto& edge : edges)
        stroke(pen, straight({{edge.from, edge.to}}), INK, 13.4);
    for (auto& [from, to, colour, slope] : edges) {
        stroke(pen, straight({{from, to}}), colour, 9.6);
        // Eight marks divide the edge into nine parts and leave the ends bare. The first on the
        // left edge lies near -86.7,-97.8.
        for (int i = 1; i < 9; ++i) {
            const double x = std::lerp(from.x, to.x, i / 9.), y = std::lerp(from.y, to.y, i / 9.);
            line(pen, {{x - 3.4, y + 3.6 * slope}, {x + 3.4, y - 3.6 * slope}}, shade(tiles, .4), 1.1);
        }
    }
    line(pen, "-95,-91.5 -13,-179", light(tiles, .6), 1.6, .9);
    cut(pen, ellipse(-12, -178, 4.6), GOLD, 1.6, 1.2, .6);
    // The base colour is needed under the masonry, just as in stoneWall, but with a slightly
    // thinner outline.
    cut(pen, box(44, -196, 18, 40), "#b17763", 2, 0, 0);
    masonry(pen, box(44, -196, 18, 40), "#b17763", 3, 9, .8);
    cut(pen, box(41, -200, 24, 7, 1.5), "#8c7f89", 1.9, 1.6, .7);
    // windows and door
    for (double x : {-55., -9., 37.})
        window(pen, x, -73, 17, 22, false);
    door(pen, -9, 0, 26, 40, "#a55520");
    for (double x : {-48., 32.})
        window(pen, x, -24, 20, 20);
    // The small roof comes after the door, whose top at -40 it covers.
    cut(pen, polygon("-34,-42 16,-42 22,-33 -40,-33"), tiles, 1.9, 1.6, .9);
    // sign with a mug
    line(pen, "-80,-70 -108,-70", INK, 5);
    line(pen, "-80,-70 -108,-70", "#6e452f", 2.4);
    line(pen, "-96,-69 -96,-62", INK, 2);
    {
        // From here to the end of the block, places are measured from the middle of the sign.
        Placed sign(pen, {-97, -46});
        cut(pen, ellipse(0, 0, 18), "#5d3523", 2, 2.4, 1);
        stroke(pen, ellipse(0, 0, 15), GOLD, 1.6);
        // The handle goes before the mug, so that the mug covers the ends of its strokes at x 6.
        line(pen, "6,-5 13,-4 12,5 6,5", INK, 5.6);
        line(pen, "6,-5 13,-4 12,5 6,5", "#f7b14c", 2.6);
        cut(pen, box(-8, -7, 14, 17, 2), "#ffa81d", 1.8, 2, 1);
        cut(pen, together({ellipse(-6, -8, 4.2), ellipse(0, -10, 5), ellipse(5, -8, 4)}), TEETH, 1.5, 1.4, 0);
        // Paints over the ink between foam and mug, so the foam seems to sink into the beer.
        fill(pen, box(-7, -8, 12, 4, 1), TEETH);
    }
    // The middle barrel comes last since its foot, at y 12, is the nearest to the viewer.
    for (auto [x, y, scale] : {std::tuple(66., 6., 1.05), {88., 2., .95}, {77., 12., 1.05}})
        barrel(pen, x, y, scale);
}

// ---- smithy ----

void smithy(Pen pen) {
    const Colour stone = "#8e98ab", tiles = "#55658a";
    throwShadow(pen, 100, 20);
    // The chimney is painted before the walls and roof, which hide its foot.
    stoneWall(pen, polygon("26,-70 58,-70 54,-160 32,-160"), "#877f91", 8, 11, .8);
    fill(pen, polygon("44,-70 58,-70 54,-160 44,-160"), "#382649", .3);
    cut(pen, box(27, -167, 32, 9, 2), "#696476", 2, 2, .9);
    // walls and forge
    sideWall(pen, "62,0 90,-14 90,-66 62,-54", shade(stone, .34));
    stoneWall(pen, box(-78, -58, 140, 58), stone, 6, 13, .8);
    const Shape forge = arch(-18, 0, 64, 54);
    // Three strokes from wide to narrow make a stone frame with ink on both sides. Once the fire
    // fills the inside, .8 of ink, 2.7 of stone and 2 of ink are left.
    for (auto [colour, width] : {std::pair(INK, 11.), {Colour("#c8bbad"), 7.}, {INK, 1.6}})
        stroke(pen, forge, colour, width);
    fill(pen, forge, radial(-16, -12, 46, {"#fff692", "#ff9e16", "#e0390a", "#4e141e"}));
    glow(pen, forge, 14, .55, "#ff7a01");
    window(pen, 40, -26, 18, 20);
    // roof and its sign
    roof(pen, "-66,-106 62,-106 76,-54 -92,-54", tiles, 6, 15);
    // Shares the corners 62,-106 and 76,-54 with the front plane, so a change to one must be made
    // to the other.
    roof(pen, "62,-106 72,-108 100,-64 76,-54", shade(tiles, .28), 6, 3);
    line(pen, "-68,-107 66,-107", INK, 8);
    line(pen, "-68,-107 66,-107", light(tiles, .3), 4.4);
    cut(pen, ellipse(-18, -80, 23), "#4b2a3e", 2.1, 2.6, 1.1);
    stroke(pen, ellipse(-18, -80, 19.4), GOLD, 1.8);
    // The point 22 above the grip lies at the middle of the sign. At scale .46 the grip is about
    // 10 away from it, and the turn swings it round.
    leaning(pen, Hammer{}, -18, -80, .46, .7, 22);
    // anvil, finished weapons, barrel
    cut(pen, polygon("-74,8 -58,8 -60,-6 -72,-6"), "#a4602e", 1.9, 2, .9);
    cut(pen, curve("-84,-17! -78,-20! -50,-20! -50,-14! -58,-12 -60,-6! -73,-6! -75,-12 -84,-15"), "#6c7a93", 2, 2.4, 1.2);
    // A negative middle puts the grip above the given point: 12 at scale .5 lifts it 6, so the
    // weapon stands on its lower end.
    leaning(pen, Sword{}, 38, 4, .5, .14, -12);
    leaning(pen, Axe{}, 54, 4, .5, .24, -12);
    barrel(pen, 78, 8, 1, "#906747");
}

// ---- orb tower ----

void orbTower(Pen pen) {
    const Colour stone = "#d4c6e4", violet = "#7d4bcb";
    throwShadow(pen, 62, 13);
    const Shape tower = curve("-34,0! -27,-46 -24,-118! 24,-118! 27,-46 34,0!");
    stoneWall(pen, tower, stone, 4, 12, .7);
    {
        Clipped inside(pen, tower);
        fill(pen, box(8, -120, 40, 122), shade(stone, .45), .45);
        fill(pen, box(-24, -120, 4, 122), WHITE, .35);
    }
    // The bands are a little wider than the tower and sag by 5 in the middle, which makes the wall
    // look round.
    for (auto [y, half] : {std::pair(-40., 31.), {-84., 28.}}) {
        cut(pen,
            curve({{-half, y - 3, true}, {0, y + 2}, {half, y - 3, true}, {half, y + 4, true}, {0, y + 9}, {-half, y + 4, true}}),
            GOLD, 1.7, 1.5, .8);
    }
    window(pen, 0, -60, 13, 20);
    window(pen, -2, -104, 11, 15);
    door(pen, 0, 0, 20, 30, "#6c439c");
    // little side turret
    cut(pen, curve("20,-58! 42,-58! 38,-34 30,-24!"), stone, 1.9, 2.6, 1);
    cut(pen, box(21, -80, 21, 23), stone, 1.9, 2.6, 1);
    window(pen, 31, -69, 8, 11);
    coneRoof(pen, 31.5, -79, 24, 28, violet, 3, 4);
    // cup with golden claws, and the orb
    cut(pen, curve("-24,-116! 24,-116! 40,-140! 0,-133 -40,-140!"), violet, WALL_INK, 4, 1.5);
    // The claws come after the cup and before the orb, so the orb hides whatever of them reaches
    // over it.
    for (bool mirror : BOTH) {
        for (auto& claw : {"31,-137! 45,-150 41,-174! 39,-152 25,-134!", "13,-137! 27,-150 23,-166! 21,-152 7,-134!"}) {
            cut(pen, curve(claw, 0, 0, 1, mirror), GOLD, 1.8, 2, .9);
        }
    }
    const Shape orb = ellipse(0, -166, 27);
    stroke(pen, orb, INK, 4.4);
    fill(pen, orb, radial(0, -166, 30, {WHITE, "#cdafff", "#8347ff", "#4921b5"}, -9, -176));
    {
        Clipped inside(pen, orb);
        line(pen, "-30,-160 -10,-170 6,-158 30,-168", WHITE, 3, .55);
        line(pen, "-26,-150 -6,-158 10,-148 28,-156", WHITE, 3, .35);
        line(pen, "-24,-178 -4,-184 14,-176 28,-182", WHITE, 3, .3);
    }
    fill(pen, curve("-15,-180 -8,-187 -1,-187 -7,-181 -13,-173 -17,-172"), WHITE, .9);
    // Painted last to cover the foot of the orb, which reaches down to -139, and so set it into
    // the cup.
    cut(pen, curve("-24,-144! 0,-137 24,-144! 30,-134 0,-127 -30,-134"), violet, 1.8, 2, 1);
}

// Centred on the origin and 18 high; the caller chooses where it hangs.
void floatingCrystal(Pen pen) {
    glow(pen, ellipse(0, 0, 5), 5, .8, "#a569ff");
    cut(pen, polygon("0,-9 5.4,0 0,9 -5.4,0"), "#c59dff", 1.5, 1.5, .8);
}

// ---- arena ----

namespace {

const Colour ARENA_STONE = "#f0cb8e";

void arenaArch(Pen pen, double x, double y, double w, double h) {
    const Shape shape = arch(x, y, w, h);
    stroke(pen, shape, INK, 5);
    stroke(pen, shape, light(ARENA_STONE, .45), 2.4);
    fill(pen, shape, vertical(y - h, y, {"#4b2535", "#81443d"}));
}

// Draws a grating inside a gate. Uprights stand every 7 from x0 up to x1, both ends included when
// the distance is a multiple of 7: -28 to 28 gives nine, -15 to 15 gives five, the last at 13.
void bars(Pen pen, const Shape& gate, double x0, double x1, double top, double foot, std::initializer_list<double> rails) {
    Clipped inside(pen, gate);
    std::vector<Outline> all;
    for (double x = x0; x <= x1; x += 7)
        all.push_back({{x, top}, {x, foot}});
    for (double y : rails)
        all.push_back({{x0 - 3, y}, {x1 + 3, y}});
    // Bars and rails are stroked together, ink before metal, so the crossings stay free of ink.
    stroke(pen, straight(all), "#271a2e", 3.4);
    stroke(pen, straight(all), "#aba1ab", 1.7);
}

}  // namespace

void arena(Pen pen) {
    const Colour stone = ARENA_STONE;
    throwShadow(pen, 130, 24);
    // far rim, seats and flags
    cut(pen, ellipse(0, -84, 106, 25), shade(stone, .12), WALL_INK, 0, 0);
    // The seats and sand are smaller ellipses set lower and lower, which makes the inside look
    // sunk. The front wall later hides their near side.
    fill(pen, ellipse(0, -82, 94, 19), shade(stone, .45));
    fill(pen, ellipse(0, -78, 78, 13), "#fadc9f");
    for (double share : {.95, .88})
        stroke(pen, ellipse(0, -81, 94 * share, 19 * share), shade(stone, .25), 1.8);
    for (auto [x, colour] :
         {std::pair(-74., RED_CLOTH), {-40., RED_CLOTH}, {0., ROOF_BLUE}, {40., RED_CLOTH}, {74., RED_CLOTH}}) {
        // Follows the far half of the rim's ellipse, 2 below its edge, to find the foot of the
        // pole. At x 0 that is -107, at x 74 about -99.9. Any x must stay within 106, or the root
        // has no value.
        flag(pen, x, -82 - 25 * std::sqrt(1 - x / 106 * x / 106), colour);
    }
    // outer wall
    const Shape wall = curve("-106,-84! -70,-66 0,-58.6 70,-66 106,-84! 104,-30 100,-8! 66,6 0,12 -66,6 -100,-8! -104,-30");
    stoneWall(pen, wall, stone, 7, 12, .5);
    {
        Clipped inside(pen, wall);
        fill(pen, curve("40,-80! 52,-40 46,14! 120,14! 120,-90!"), shade(stone, .5), .42);
        fill(pen, curve("-106,-90! -92,-60 -90,0! -110,0!"), "#fffad6", .35);
    }
    for (double x : {-90., -70., -47., 47., 70., 90.}) {
        // Falls from 1 in the middle towards 0 at 112, just beyond the wall's 106, so it stays
        // above 0. Arches get narrower and higher up as the wall turns away: the upper row is 13.8
        // wide at x 47 and 9.7 at x 90.
        const double depth = std::sqrt(1 - x / 112 * x / 112);
        arenaArch(pen, x, -52 + 13 * depth, 13 * depth + 2, 20);
        arenaArch(pen, x, -16 + 17 * depth, 15 * depth + 2, 26);
    }
    for (double x : {-24., 24.})
        arenaArch(pen, x, -38, 14, 20);
    cut(pen, curve("-106,-80! -70,-63 0,-56 70,-63 106,-80! 106,-74! 70,-57 0,-50 -70,-57 -106,-74!"), light(stone, .35), 1.7,
        1.6, .8);
    // gatehouse
    cut(pen, box(-30, -66, 60, 78, 2), light(stone, .18), WALL_INK, 0, 0);
    fill(pen, box(14, -66, 16, 78), shade(stone, .4), .35);
    cut(pen, polygon("-36,-64 0,-88 36,-64"), RED_CLOTH, WALL_INK, 0, 1.2);
    // The swords are turned by equal amounts either way round a point 26 above their grips, so
    // they cross at 0,-58.
    for (double turn : {-.85, .85})
        leaning(pen, Sword{}, 0, -58, .34, turn, 26);
    const Shape gate = arch(0, 12, 36, 50);
    stroke(pen, gate, INK, 6.4);
    stroke(pen, gate, GOLD, 3.4);
    fill(pen, gate, vertical(-38, 12, {"#3a192d", "#94432d"}));
    // The grating ends at -6 while the gate's foot is at 12, so it hangs half raised.
    bars(pen, gate, -15, 15, -40, -6, {-26, -15});
    for (double x : {-42., 42.})
        banner(pen, x, -54, 15, 40, RED_CLOTH);
}

// ---- shop ----

void shop(Pen pen) {
    const Colour plaster = "#fde6bc", tiles = "#318f79", counter = "#b4642a", crate = "#c57d41";
    throwShadow(pen, 84, 17);
    sideWall(pen, "48,0 72,-12 72,-66 48,-56", shade(plaster, .28));
    cut(pen, box(-62, -58, 110, 58), plaster, WALL_INK, 0, 0);
    timber(pen, {"-60,-56 -60,-2", "46,-56 46,-2"}, "#814524", 4);
    // roof of scales, dormer with a coin
    const Shape shape = curve("-76,-54! -62,-84 -40,-112 -8,-122! 34,-118 58,-92 86,-66! 54,-52!");
    cut(pen, shape, tiles, WALL_INK, 0, 0);
    {
        Clipped inside(pen, shape);
        // Works from the top down, so a row covers the lower 4 of the 13 high scales above it. The
        // offsets 2.5 and -4 differ by 6.5, half a scale, which staggers the rows.
        for (int row = 0; row < 9; ++row) {
            for (int column = -10; column < 12; ++column) {
                const Shape scale =
                    curve("-6.5,-4! 6.5,-4! 6.5,4 0,9 -6.5,4", column * 13 + (row % 2 ? 2.5 : -4), -122 + row * 9);
                // Adding 50 keeps the remainder from going negative: column -10 gives 20 in the
                // top row. The lightening runs from .02 to .22.
                fill(pen, scale, light(tiles, .12 + ((row * 5 + column * 3 + 50) % 5 - 2) * .05));
                stroke(pen, scale, shade(tiles, .4), 1, .7);
            }
        }
        fill(pen, curve("26,-124! 40,-90 52,-50! 100,-50! 90,-120!"), "#14264e", .34);
    }
    uncovered(pen, shape, 1.5, 2.4, "#d7ffe1", .7);
    cut(pen, curve("-26,-68! -26,-88 -7,-101 12,-88 12,-68!"), plaster, 2, 2.6, 1.1);
    cut(pen, curve("-32,-84! -7,-110! 18,-84! 12,-82! -7,-100 -26,-82!"), tiles, 1.9, 1.6, 1);
    {
        // The block keeps the move and the scale to the coin alone.
        Placed here(pen, {-7, -80, .37});
        icon("coin")(pen);
    }
    // potions on the shelf, awning before them
    fill(pen, box(-54, -48, 94, 40), "#6f3826");
    fill(pen, box(-54, -48, 94, 40), radial(-8, -24, 60, {{0, "#ffc148", .75}, {1, "#ffc148", 0}}));
    // The colour is joined to "potion " to look up the icon, so each word here must match an
    // icon's name. The potions come after the shelf and before the counter, which covers the
    // shelf's foot.
    for (auto [x, colour] :
         {std::pair(-44., "red"), {-29., "blue"}, {-14., "green"}, {2., "purple"}, {17., "orange"}, {31., "pink"}}) {
        Placed here(pen, {x, -24, .34});
        icon(std::string("potion ") + colour)(pen);
    }
    // Nine stripes, 11.6 wide at the top and 13.2 at the foot, spread from -53 to 51.4 above and
    // from -66 to 52.8 below. Even ones are red, so both ends are red.
    for (int i = 0; i < 9; ++i) {
        const double top = -53 + i * 11.6, foot = -66 + i * 13.2;
        cut(pen,
            curve({{top, -60, true}, {top + 11.6, -60, true}, {foot + 13.2, -38, true}, {foot + 6.6, -31}, {foot, -38, true}}),
            i % 2 ? "#fffce5" : "#fa452e", 1.6, 1.8, .6);
    }
    cut(pen, box(-60, -63, 112, 6, 2), "#934d22", 1.8, 1.4, .7);
    // counter with fruit, barrel, crate and sack
    cut(pen, box(-62, -14, 104, 15, 1.5), counter, 2, 2.4, 1);
    for (double x : {-40., -18., 4., 26.})
        line(pen, {{x, -12}, {x, 0}}, shade(counter, .35), 1.2);
    cut(pen, box(-66, -18, 112, 6, 2), "#d6883f", 1.9, 1.6, 1);
    // In both piles the upper fruit is listed last, so it lies over the two that carry it.
    for (auto [x, y, colour] : {std::tuple(-54., -21., "#ff9f12"),
                                {-47., -21., "#ff9f12"},
                                {-50.5, -26., "#ffb92e"},
                                {28., -21., "#fb3b3b"},
                                {35., -21., "#fb3b3b"},
                                {31.5, -26., "#ff614c"}}) {
        cut(pen, ellipse(x, y, 4), colour, 1.3, 1.2, .6);
    }
    barrel(pen, 62, 6, .9);
    cut(pen, box(-86, -12, 20, 18, 2), crate, 1.9, 2.4, 1);
    folds(pen, "-85,-11 -67,5/-67,-11 -85,5", shade(crate, .35), 1.4);
    cut(pen, curve("-81,-13! -86,-20 -80,-29! -72,-29! -66,-20 -71,-13!"), "#e3b16a", 1.8, 2.4, .9);
    cut(pen, curve("-83,-37! -79,-34 -76,-37! -73,-34 -69,-37! -72,-29! -80,-29!"), "#efc27e", 1.7, 1.4, .7);
    // The tie goes over the seam where the sack and its neck meet at y -29.
    line(pen, "-80.5,-29 -71.5,-29", "#df3d2c", 2.4);
}

// ---- portal ----

Shape portalOpening() { return arch(0, -14, 64, 110); }

void whirl(Pen pen) {
    fill(pen, ellipse(0, 0, 74), radial(0, 0, 74, {WHITE, "#9ffaff", "#2bafff", "#1c56cf", "#213598"}));
    Outline spiral;
    // One arm winds outwards from radius 6 to 68 over 3.4 radians, a little more than half a turn,
    // and stops 6 short of the disc's edge.
    for (int i = 0; i < 30; ++i) {
        const double radius = 6 + 62 * i / 29., angle = 3.4 * i / 29;
        spiral.push_back({radius * std::cos(angle), radius * std::sin(angle)});
    }
    for (int i = 0; i < 5; ++i) {
        // Five copies of the arm, each a fifth of a turn on. The placement ends with every pass,
        // so the turns don't add up.
        Placed here(pen, {.turn = i * TURN / 5});
        stroke(pen, polygon(spiral, false), WHITE, 3.4, .55);
    }
}

// The outline is given in units of about 1 and scaled by 7.
void floatingStone(Pen pen) { cut(pen, curve("-1,0 -.3,-1! .8,-.6! 1,.2 0,1.3!", 0, 0, 7), "#9eb3c2", 1.7, 2, .9); }

void portal(Pen pen) {
    const Colour stone = "#9eb3c2";
    throwShadow(pen, 92, 18);
    for (auto [half, y, step] : {std::tuple(58., -14., .22), {70., -6., .12}, {82., 2., .02}}) {
        cut(pen, curve({{-half, y, true}, {half, y, true}, {half + 3, y + 9, true}, {0, y + 11}, {-half - 3, y + 9, true}}),
            light(stone, step), 1.9, 2, 1);
    }
    glow(pen, portalOpening(), 20, .8, "#3bc8ff");
    {
        // The clip must be set before the move, since the opening is measured from the portal's
        // own origin. From 0,-74 the disc's radius of 74 reaches even the lower corners, about 68
        // away, so no gap is left.
        Clipped inside(pen, portalOpening());
        Placed middle(pen, {0, -74});
        whirl(pen);
    }
    // arch stones and pillars with glowing runes
    for (int i = 0; i < 11; ++i) {
        // Eleven equal stones fill half a turn, from the left over the top, since y grows
        // downwards. Each ends where the next begins, and the middle one, 5, sticks out to 60 as
        // the keystone. The inner radius of 32 is half the opening's width and must change with
        // it.
        const double first = TURN / 2 + TURN / 2 * i / 11, last = first + TURN / 22, outer = i == 5 ? 60 : 53;
        auto at = [](double r, double a) { return Point{r * std::cos(a), -92 + r * std::sin(a)}; };
        // The first five are lighter and the rest darker, with a small change from stone to stone:
        // number 0 gets .02 and number 5 gets -.08.
        cut(pen, polygon({at(32, first), at(outer, first), at(outer, last), at(32, last)}),
            tone(stone, (i % 3 - 1) * .08 + (i < 5 ? .1 : -.16)), 2, 2, 1);
    }
    for (auto [x, colour] : {std::pair(-55., light(stone, .12)), {31., shade(stone, .14)}}) {
        for (auto [y, rune] :
             {std::pair(-92., "-4,-5 0,-1 4,-5"), {-72., "-3,5 0,-5 3,5"}, {-52., "-4,0 4,0"}, {-32., "-3,-5 3,0 -3,5"}}) {
            // Four blocks, 20 high and stacked 20 apart, reach from -92 to -12. Each rune is drawn
            // round its own middle, so it is moved by half the block's size, 12 and 10.
            cut(pen, box(x, y, 24, 20, 1.6), colour, 2, 2.4, 1);
            line(pen, Outline(rune).moved(x + 12, y + 10), "#31d2ff", 4.4, .35);
            line(pen, Outline(rune).moved(x + 12, y + 10), "#c4ffff", 1.9);
        }
        // Covers the foot of the lowest block, so it must follow the loop.
        cut(pen, box(x - 5, -15, 34, 9, 2), light(stone, .3), 1.9, 1.8, .9);
    }
    // compass between wings
    cut(pen, ellipse(0, -146, 15), GOLD, 2, 2.6, 1.2);
    cut(pen, ellipse(0, -146, 10.4), "#1e3d72", 1.6, 0, 0);
    cut(pen, star(0, -146, 10, 3, 4), "#fffac2", .9, 0, 0);
    fill(pen, polygon("0,-156 3,-146 0,-146"), "#fb3c2d");
    for (bool mirror : BOTH)
        cut(pen, curve("20,-138! 34,-142 48,-134! 38,-131 28,-126!", 0, 0, 1, mirror), GOLD, 1.8, 1.6, .8);
}

// ---- guild ----

void guild(Pen pen) {
    const Colour wood = "#a5683a", tiles = "#4f8a5a", beam = "#6e3f22", plaster = "#f3e2bd";
    throwShadow(pen, 118, 20);
    sideWall(pen, "84,0 110,-13 110,-62 84,-52", shade(plaster, .28));
    const Shape front = box(-96, -54, 180, 54);
    cut(pen, front, plaster, WALL_INK, 0, 0);
    // Laid over the lower 14 of the plaster front, and before the timber, whose bottom beam runs
    // along its upper edge.
    stoneWall(pen, box(-96, -14, 180, 14), "#a99a90", 5, 10, .8);
    shaded(pen, front, box(-96, -54, 180, 9), .28);
    timber(pen, {"-94,-52 -94,-15", "82,-52 82,-15", "-56,-52 -56,-15", "44,-52 44,-15", "-94,-17 82,-17"}, beam, 4.4);
    // long roof with a gable over the door
    roof(pen, "-78,-112 66,-112 96,-50 -110,-50", tiles, 6, 16);
    // Meets the front plane at 66,-112 and 96,-50; these corners have to move together.
    roof(pen, "66,-112 78,-114 118,-62 96,-50", shade(tiles, .28), 6, 3);
    line(pen, "-80,-113 70,-113", INK, 8);
    line(pen, "-80,-113 70,-113", light(tiles, .3), 4.4);
    for (bool mirror : BOTH) {  // carved beasts on the ridge
        // The ridge runs from -80 to 70, so its middle is at -5 and not 0. The mirrored beast is
        // therefore shifted by -10, to sit as far in from its end as the other.
        cut(pen, curve("-70,-116! -90,-126 -96,-140! -104,-134 -102,-122! -92,-110 -78,-109!", mirror ? -10 : 0, 0, 1, mirror),
            wood, 2, 2.4, 1.1);
    }
    // The gable is centred on x -6, and the shield, door and flag use the same x.
    cut(pen, polygon("-38,-48 -6,-98 26,-48 26,0 -38,0"), plaster, WALL_INK, 0, 0);
    timber(pen, {"-38,-50 26,-50", "-36,-50 -36,-2", "24,-50 24,-2"}, beam, 4.4);
    const Shape edge = polygon("-46,-42 -6,-106 34,-42", false);
    stroke(pen, edge, INK, 10.5);
    stroke(pen, edge, beam, 6.6);
    stroke(pen, polygon("-46,-44 -6,-108", false), light(beam, .4), 1.4, .9);
    leaning(pen, Shield{"#3f8f4a", GOLD, "#fffac2"}, -6, -70, .62, 0, 0);
    door(pen, -6, 0, 30, 42, "#8a4c22");
    for (double x : {-75., 63.})
        window(pen, x, -34, 16, 18);
    // The shields hang on the posts at -56 and 44 drawn earlier, so these places go together.
    for (auto [x, colour] : {std::pair(-56., RED_CLOTH), {44., ROOF_BLUE}}) {
        leaning(pen, Shield{colour, BLADE, GOLD}, x, -36, .4, 0, 0);
    }
    flag(pen, -6, -104, "#3f8f4a");
}

// ---- statue ----

void statue(Pen pen) {
    const Colour stone = "#c9c2d2", gold = "#f7b52c";
    throwShadow(pen, 52, 12);
    cut(pen, box(-42, -8, 84, 14, 2), light(stone, .2), 2, 2.4, 1.1);
    stoneWall(pen, polygon("-34,-8 34,-8 30,-46 -30,-46"), stone, 4, 11, .6);
    cut(pen, box(-35, -52, 70, 8, 2), light(stone, .3), 2, 2, 1);
    cut(pen, star(0, -27, 12, 5.7), STAR_YELLOW, 1.8, 2, 1);
    // lion, sitting, looking to the left
    line(pen, "20,-56 36,-62 34,-80 28,-86", INK, 8);
    line(pen, "20,-56 36,-62 34,-80 28,-86", gold, 4.4);
    cut(pen, ellipse(27, -88, 5.4), shade(gold, .2), 1.9, 1.6, .8);
    cut(pen, curve("-14,-52! -16,-74 -6,-92 10,-92 24,-74 27,-52!"), gold, 2.3, 5, 1.6);
    cut(pen, curve("-20,-52! -18,-60 -12,-80 -2,-80 -2,-52!"), light(gold, .12), 2.1, 3, 1.2);
    // The mane is an eleven-pointed star, 25 to the tips and 19 between them, wide enough to show
    // all round the head of 14.5.
    cut(pen, star(-9, -97, 25, 19, 11), shade(gold, .22), 2.2, 4, 1.3);
    cut(pen, ellipse(-12, -97, 14.5, 14), light(gold, .12), 2, 3, 1.2);
    cut(pen, ellipse(-18, -92, 7.6, 5.8), light(gold, .4), 1.6, 0, 0);
    fill(pen, polygon("-22,-96 -16,-96 -19,-92"), INK);
    for (double x : {-18., -7.})
        fill(pen, ellipse(x, -101, 1.9, 2.5), INK);
    // Comes last, to sit over the top of the mane.
    cut(pen, polygon("-22,-116 -20,-127 -14,-120 -9,-130 -4,-120 2,-127 4,-116"), CROWN_YELLOW, 1.9, 1.8, 1);
}

// ---- trials ----

void trialGate(Pen pen) {
    const Colour rock = "#8f87a2", bone = "#fff3d4";
    throwShadow(pen, 112, 20);
    cut(pen,
        curve("-100,2! -94,-34 -78,-52! -74,-84 -50,-104 -34,-102! -18,-122 22,-124 "
              "36,-106! 62,-108 80,-82 80,-62! 98,-46 102,-20 100,2!"),
        rock, 2.4, 9, 2);
    folds(pen, "-82,-40 -70,-34 -66,-20/68,-56 78,-46 76,-30/-46,-88 -36,-84 -32,-74/48,-92 56,-86 56,-76", shade(rock, .35),
          1.9);
    for (auto [x, y, r] : {std::tuple(-70., -6., 20.), {74., -4., 18.}}) {
        // The boulder is given in units and scaled by r before it is moved: with r 20 the point
        // -1,.5 becomes -20,10 and ends at -90,4.
        cut(pen, curve(Outline("-1,.5! -.8,-.5 -.1,-.9 .7,-.6 1,.5!").scaled(r, r), x, y), light(rock, .1), 2.1, 4, 1.4);
    }
    const Shape gate = arch(0, 4, 62, 74);
    // Built like the forge's frame: after the fill, 1.5 of ink, 3.8 of light rock and 2.2 of ink
    // remain outside the opening.
    stroke(pen, gate, INK, 15);
    stroke(pen, gate, light(rock, .35), 10.6);
    stroke(pen, gate, INK, 3);
    fill(pen, gate, vertical(-70, 4, {"#241030", "#6a2440", "#ff8a2a"}));
    // The bars start at -80, above the gate's top of -70, and are clipped to its curve. They stop
    // at -34, well above the foot at 4.
    bars(pen, gate, -28, 28, -80, -34, {-52, -38});
    // a bull's skull
    Placed skull(pen, {0, -92});
    // Places are now measured from the middle of the skull until the function ends, so anything
    // meant for the gate belongs above. The horns go before the skull, which covers their roots.
    for (bool mirror : BOTH)
        cut(pen, curve("10,-8! 26,-6 38,-16 38,-32! 48,-18 40,4 14,6!", 0, 0, 1, mirror), bone, 2, 2.6, 1.1);
    cut(pen, curve("-15,-14! 15,-14! 13,2 8,18 0,23 -8,18 -13,2"), bone, 2.1, 3.4, 1.3);
    for (double x : {-6.5, 6.5})
        fill(pen, ellipse(x, -3, 3.7, 4.4), "#ff5a1a");
    for (double x : {-3., 3.})
        fill(pen, ellipse(x, 14, 1.5, 2.4), INK);
}
