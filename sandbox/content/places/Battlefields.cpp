/*
 * Paints the backdrops that battles are fought on and saves each as a png. A place is plain data,
 * an Outdoors or an Indoors, and the draw overload for its type turns it into layers from the back
 * to the front, so the order of calls there is the depth of the picture. The helpers above them
 * draw around a foot point, with y growing downwards and heights therefore negative. Dice are
 * seeded with fixed numbers inside the functions that use them, so one place does not disturb
 * another. makeBattlefields holds the places, makes a task of each and hands the tasks to doAll.
 */
#include "sandbox/content/places/Battlefields.h"

#include "sandbox/content/files/Work.h"
#include "sandbox/content/places/Buildings.h"
#include "sandbox/content/places/Scenery.h"

#include <cmath>

namespace {

// Much below is written out for this size and has to move with it: the floors end at 200 + 440 =
// 640, and the seven pillars indoors run from 35 to 35 + 6 * 185 = 1145, which leaves 35 on either
// side of 1180.
constexpr int WIDTH = 1180, HEIGHT = 640;

// ---- what stands about ----

enum class Plant { none, round, pine, poplar, bush, dead, palm, crystal, spike, mushroom, cactus, cottage };

// Trunk first, then boughs, then twigs, with widths falling from 7 to 2.6. Position, scale and
// mirroring come from plant(), which sets them on the pen before it calls this.
void deadTree(Pen pen, Colour colour) {
    fill(pen, ellipse(5, 0, 20, 5), "#15262e", .28);
    // The first entry has to name its type, because the bare braces after it take their type from
    // it. The point in 7. matters too: it makes the width a double, which 4.2 and 2.6 need.
    for (auto& [branch, width] : {std::pair("0,0 -2,-22 3,-44 -2,-64", 7.),
                                  {"-1,-26 -14,-38 -18,-54", 4.2},
                                  {"2,-40 14,-50 20,-66", 4.},
                                  {"-14,-40 -24,-44", 2.6},
                                  {"13,-50 24,-50", 2.6}}) {
        // The dark line goes under the lit one, moved right and down and a little wider, so it
        // shows as a shaded side. For the trunk that is 7 wide against 7 * .8 = 5.6.
        line(pen, Outline(branch).moved(1.2, .8), shade(colour, .4), width);
        line(pen, branch, colour, width * .8);
    }
}

void palm(Pen pen, Colour colour) {
    fill(pen, ellipse(8, 0, 24, 5), "#15262e", .28);
    line(pen, "0,0 3,-28 14,-62", "#7a5230", 7);
    line(pen, "-1,0 2,-28 13,-62", "#b98a52", 4);
    // Seven leaves turn about the top of the trunk at 14, -62, from -2.9 to -2.9 + 6 * .47 = -.08
    // radians: a fan from the left over the top to the right. Each leaf casts a shadow on those
    // before it, which keeps them apart.
    for (int i = 0; i < 7; ++i) {
        Placed leaf(pen, {14, -62, 1, -2.9 + i * .47});
        const Shape blade = curve("0,0! 14,-7 30,-4 40,7! 26,4 12,4");
        shadow(pen, blade, 2, 1, 2, .25);
        fill(pen, blade, linear(0, -6, 0, 6, {leafLight(colour, .4), colour, shade(colour, .3)}));
    }
}

// Three shards over one glow. The tall one comes last with no dimming, so it stands in front of
// the two darker ones at its sides.
void crystal(Pen pen, Colour colour) {
    glow(pen, ellipse(0, -22, 18), 10, .7, colour);
    for (auto [outline, dim] :
         {std::pair("-18,2 -22,-20 -12,-34 -5,2", .2), {"18,2 24,-16 14,-28 5,2", .12}, {"-9,3 -10,-38 1,-58 11,-36 9,3", 0.}}) {
        const Shape shape = polygon(outline);
        fill(pen, shape, shade(colour, dim));
        // The facets are measured from the shard's own bounds, so an outline can change without
        // new numbers for them. The tall shard gives left -10, top -58, right 11 and foot 3.
        auto [left, top, right, foot] = extents(pen, shape);
        // The facets are rough shapes that reach past the outline, and this cuts them to the
        // shard. It has to end with the round of the loop, since clips add up and the next shard
        // would be cut by this one.
        Clipped inside(pen, shape);
        fill(pen, box((left + right) / 2, top, right, foot - top), shade(colour, dim + .25));
        fill(pen, polygon({{left, top}, {(left + right) / 2, top}, {(left + right) / 2 - 3, foot}, {left + 2, foot}}), WHITE, .4);
    }
}

// The seed decides how far the tip leans, from 8 to the left to 8 to the right, while the foot
// stays put.
void spike(Pen pen, Colour colour, unsigned seed) {
    const double lean = Dice(seed).uniform(-8, 8);
    const Shape shape = polygon({{-16, 3}, {-9, -30}, {lean, -70}, {10, -34}, {17, 3}});
    fill(pen, ellipse(5, 2, 24, 6), "#0d0a1e", .35);
    shadow(pen, shape, 4, 2, 3, .35);
    fill(pen, shape, vertical(-70, 3, {light(colour, .3), colour, shade(colour, .35)}));
    // The shaded face shares the tip and the right edge with the body, so it follows whichever
    // lean was thrown. A change to those points in the body belongs here as well.
    fill(pen, polygon({{lean, -70}, {10, -34}, {17, 3}, {3, 3}, {1, -32}}), shade(colour, .4), .8);
}

void mushroom(Pen pen, Colour colour) {
    fill(pen, ellipse(3, 0, 18, 4.6), "#15262e", .3);
    fill(pen, curve("-5,0! -4,-26 4,-26 6,0!"), linear(-5, 0, 6, 0, {"#fff3d8", "#cdb596"}));
    const Shape cap = curve("-24,-22! -18,-42 0,-50 18,-42 24,-22! 0,-28");
    shadow(pen, cap, 3, 1, 3, .3);
    fill(pen, cap, vertical(-50, -22, {light(colour, .35), colour, shade(colour, .3)}));
    for (auto [x, y, r] : {std::tuple(-9., -36., 4.), {5., -42., 3.4}, {13., -31., 3.}}) {
        fill(pen, ellipse(x, y, r, r * .8), "#fffbe0", .85);
    }
}

void cactus(Pen pen, Colour colour) {
    fill(pen, ellipse(4, 0, 16, 4.4), "#15262e", .3);
    // Slashes part the trunk from its two arms. The same limbs are drawn dark and 10.5 wide, then
    // in colour, 7.8 wide and 1 to the left. On the trunk the dark reaches from -5.25 to 5.25 and
    // the colour from -4.9 to 2.9, which leaves a thin rim on the left and a broad shadow on the
    // right.
    folds(pen, "0,0 0,-48/0,-16 -15,-19 -15,-36/0,-24 14,-27 14,-42", shade(colour, .35), 10.5, 1);
    folds(pen, "-1,0 -1,-48/-1,-16 -16,-19 -16,-36/-1,-24 13,-27 13,-42", colour, 7.8, 1);
    folds(pen, "-3,-6 -3,-46/-18,-22 -18,-34", leafLight(colour, .5), 1.8, .9);
}

// Trees, bushes and cottages take their place and scale as arguments; the other kinds are drawn
// around 0, 0 on a pen that is moved first. The seed is the plant's number in its row, so where
// its parity decides the mirroring, neighbours face opposite ways.
void plant(Pen pen, Plant kind, double x, double y, double scale, Colour colour, unsigned seed) {
    switch (kind) {
        case Plant::none:
            return;
        case Plant::round:
            return tree(pen, Tree::round, x, y, scale, colour, seed);
        case Plant::pine:
            return tree(pen, Tree::pine, x, y, scale, colour, seed);
        case Plant::poplar:
            return tree(pen, Tree::poplar, x, y, scale, colour, seed);
        case Plant::bush:
            return bush(pen, x, y, scale, colour, seed);
        case Plant::cottage:
            return cottage(pen, x, y, scale, {.haze = .25, .mirror = seed % 2 == 1});
        // Kinds drawn in this file go on to the chain below. Its last branch has no test of its
        // own, so a new kind without a case or a branch would come out as a cactus.
        default:
            break;
    }
    Placed here(pen, {.x = x, .y = y, .scale = scale, .mirror = seed % 2 == 1});
    if (kind == Plant::dead)
        deadTree(pen, colour);
    else if (kind == Plant::palm)
        palm(pen, colour);
    else if (kind == Plant::crystal)
        crystal(pen, colour);
    else if (kind == Plant::spike)
        spike(pen, colour, seed);
    else if (kind == Plant::mushroom)
        mushroom(pen, seed % 2 ? "#c9584a" : "#8a5ab0");
    else
        cactus(pen, colour);
}

void ruin(Pen pen, double x, double y, double scale, bool mirror, Colour stone) {  // broken arch and a stump of wall
    Placed here(pen, {x, y, scale, 0, mirror});
    struct Wall {
        Shape shape;
        double left, right, bright, dark;
        unsigned seed;
    };
    // left and right bound the shading, not the shape. The gradient of the first wall ends at -20,
    // the inner side of its upright part, although the broken arch reaches on to 4.
    for (auto& [wall, left, right, bright, dark, seed] :
         {Wall{curve("-46,4! -46,-74! -44,-92 -24,-112 -2,-114! 4,-104! -6,-98 -20,-90 -28,-74! -28,4!"), -46, -20, .35, .2, 5},
          Wall{curve("30,4! 30,-50! 36,-58! 42,-52! 48,-60! 50,4!"), 30, 50, .3, .25, 6}}) {
        shadow(pen, wall, 5, 2, 3, .35);
        fill(pen, wall, linear(left, 0, right, 0, {light(stone, bright), stone, shade(stone, dark)}));
        masonry(pen, wall, stone, seed, 12, .5);
    }
    // The rocks come after the walls, so that they can cover the feet where wall and ground meet.
    for (auto [rx, ry, size] : {std::tuple(8., 4., .7), {62., 6., .6}, {-62., 6., .5}})
        rock(pen, rx, ry, size, stone, 3);
}

// The column lies on its side: a long shaft with its round end to the left, and a drum that has
// broken off to the right beyond a small gap. The origin is near the middle of the shaft, not on
// the ground, hence the ground shadow at y = 10.
void fallenColumn(Pen pen, double x, double y, double scale, bool mirror, Colour stone, Colour moss) {
    Placed here(pen, {x, y, scale, 0, mirror});
    fill(pen, ellipse(6, 10, 78, 11), shade(moss, .9), .38);
    const Shape shaft = polygon("-46,-16 20,-24 22,6 -44,12"), end = ellipse(-45, -2, 6, 14.4, -.07),
                drum = polygon("36,-22 62,-20 60,10 34,8");
    shadow(pen, shaft, 4, 2, 4, .35, "#082e26");
    fill(pen, shaft, vertical(-24, 12, {light(stone, .35), stone, shade(stone, .38)}));
    // Grooves along the shaft, each at the same share of the height at both ends, so that they
    // narrow with it. The share .5 runs from -45.5, -2 to 21, -9. Their left ends vanish under the
    // round end, which is painted afterwards.
    for (double share : {.25, .5, .75}) {
        line(pen, {{-46 + share, -16 + 28 * share}, {20 + 2 * share, -24 + 30 * share}}, shade(stone, .3), 1.6, .7);
    }
    fill(pen, end, light(stone, .25));
    stroke(pen, end, shade(stone, .25), 1.2);
    shadow(pen, drum, 4, 2, 4, .35, "#082e26");
    fill(pen, drum, vertical(-22, 10, {light(stone, .25), shade(stone, .05), shade(stone, .4)}));
    fill(pen, ellipse(49, -21, 13.4, 4.4), light(stone, .45));
    for (auto [mx, my] : {std::pair(-30., -18.), {52., -24.}}) {
        fill(pen, crown(mx, my, 13, 5, 6, 3, .15), moss);
        fill(pen, crown(mx - 2, my - 1.6, 8, 3, 5, 4, .15), leafLight(moss, .4));
    }
    rock(pen, 84, 12, .55, stone, 4);
}

// ---- the floor ----

void flagstone(Pen pen, const Outline& corners, Colour colour, double top, double foot) {
    const Shape shape = polygon(corners);
    const Colour dark = shade(colour, .52);
    {
        // A dark copy slightly lower gives the stone its thickness. The move has to end before the
        // stone itself is drawn, or both would lie in the same spot.
        Placed below(pen, {.6, 2.2});
        stroke(pen, shape, dark, 4.4);
        fill(pen, shape, dark);
    }
    // The outline has the colour of the fill and so widens the stone by 2.2 on each side. The gaps
    // in paving() allow for it: at the far edge they leave 2 * 2.6 = 5.2 between corners, of which
    // about .8 stays open.
    stroke(pen, shape, colour, 4.4);
    fill(pen, shape, vertical(top, foot, {light(colour, .12), colour}));
}

// Old flagstones in a rounded band that has room for every seat: rows grow towards the viewer, tones stay close. A whole floor
// leaves none out.
void paving(Pen pen, double x, double y, double rx, double ry, Colour stone, Colour ground, bool whole = false) {
    // No throw depends on a colour, so places that pass the same measures get the same stones in
    // other tones. One more throw in the loops would change the layout after it.
    Dice chance(5);
    const double top = y - ry;
    // A soft patch in the tone of the ground, slightly larger than the band, lies under the loose
    // stones so that the gaps at the rim blend in. A whole floor does without.
    if (!whole)
        soft(
            pen, [&](Pen p) { fill(p, ellipse(x, y, rx * 1.02, ry * 1.05), WHITE); }, 16, 0, 0, .55, ground);
    // Makes flat rows look like ground seen at a slant. The distance from the middle is multiplied
    // by .74 at the upper edge and by 1.24 at the lower one, so a joint at 100 lies at 74 far off
    // and at 124 close by. Heights stay as they are.
    auto onGround = [&](double across, double height) {
        return Point{x + across * (.74 + .5 * (height - top) / (2 * ry)), height};
    };
    // Rows grow from 15 towards 32 as they come nearer. With y = 334 and ry = 142 the first starts
    // at 192 and is 15 high, the next starts at 207 and is about 15.9 high. No row starts in the
    // last 6, where hardly any of it would lie within the band.
    for (double row = top; row < y + ry - 6;) {
        const double near = (row - top) / (2 * ry), height = 15 + 17 * near, gap = 2.6 + 1.2 * near;
        // The random start keeps the joints of neighbouring rows from lining up. Rows run to 1.2
        // times rx on both sides, past the edges of the picture in front, so callers clip to their
        // floor first.
        for (double left = -rx * 1.2 + chance.uniform(0, 40); left < rx * 1.2;) {
            const double width = chance.uniform(46, 86);
            const double across = (left + width / 2) / rx, down = (row + height / 2 - y) / ry;
            // Fourth powers instead of squares give a rectangle with round corners, not an
            // ellipse. A stone at .8 across and .8 down has a distance of .95 here, where a plain
            // ellipse would put it outside at 1.13.
            const double distance = std::sqrt(std::hypot(across * across, down * down));
            // Up to .8 each stone is laid; from there to 1.04 they thin out. At .8 the chance is
            // (1.12 - .8) * 2.2 = .70, at .95 about .37 and at the end .18, so the rim frays
            // instead of stopping at a line.
            if (whole || distance < .8 || (distance < 1.04 && chance.random() < (1.12 - distance) * 2.2)) {
                const double step = chance.uniform(-.1, .1), y0 = row + gap, y1 = row + height - gap, x0 = left + gap,
                             x1 = left + width - gap;
                // A step of .1 lightens the stone by .15 and one of -.1 darkens it by .1. The
                // border at -.05 makes about three in four stones lighter than the plain tone.
                const Colour colour = step > -.05 ? light(stone, step + .05) : shade(stone, -step);
                Outline corners{onGround(x0, y0), onGround(x1, y0), onGround(x1, y1), onGround(x0, y1)};
                for (Point& p : corners) {
                    p.x += chance.uniform(-1.6, 1.6);
                    p.y += chance.uniform(-.8, .8);
                }
                flagstone(pen, corners, colour, y0, y1);
                // The lit edge lies 1.4 above the corners, which is still on the stone because its
                // outline reaches 2.2 beyond them.
                stroke(pen, straight({{{onGround(x0 + 2, y0).x, y0 - 1.4}, {onGround(x1 - 2, y0).x, y0 - 1.4}}}), "#fffedb", 1.1,
                       whole ? .3 : .55);
                // About one stone in eight is cracked. The throw is made for each stone laid and
                // the crack itself needs no further ones, so another share here leaves the rest of
                // the floor unchanged.
                if (chance.random() < .12) {
                    const double crack = onGround(left + width * .4, row).x;
                    line(pen, {{crack, y0}, {crack + height * .25, row + height * .5}, {crack + height * .1, y1}},
                         shade(colour, .36), 1.1, .7);
                }
            }
            left += width;
        }
        row += height;
    }
    Placed here(pen, {x, y});
    // Squashes the round light of radius rx into an ellipse of height ry. It fades to nothing at
    // the rim, so flooding the whole clipped area leaves no visible edge.
    cairo_scale(pen, 1, ry / rx);
    flood(pen, radial(0, 0, rx, {{0, "#fff6a5", .6}, {.6, "#fff6a5", .25}, {1, "#fff6a5", 0}}), CAIRO_OPERATOR_SOFT_LIGHT);
}

// ---- out of doors ----

struct Outdoors {
    // The places below name these fields in their initialisers, and C++ wants them in the order of
    // declaration, so moving a field means reordering the places too.
    Stops sky;
    Colour mountain;
    Colour farTop, farFoot, nearTop, nearFoot, floorTop, floorFoot, edge;
    // Far kinds are thrown for, so a kind listed twice comes up twice as often; near kinds take
    // turns. nearPlants needs at least one entry, as its size is a divisor, and the far lists may
    // be empty only beside a lake.
    std::vector<Plant> farPlants, nearPlants;
    std::vector<Colour> farColours, nearColours;
    Colour stone, moss = {};  // of paving, ruins and columns; moss on them, or none of these columns
    bool ruins = false, lake = false;
    // A colour left empty counts as false in draw() and leaves its layer out. The same holds for
    // moss and leaves.
    Colour falling = {};  // petals or leaves in the air
    std::vector<Colour> flowerColours = {};
    Colour leaves = {};  // in the lower corners
    Colour warm = "#ffdb81", dark = "#121f60";
    double darkness = .6;
};

// One set of dice serves the whole picture, from the far plants to the falling leaves. An extra
// throw anywhere shifts what comes after it, and a lake, which skips the far row, gives a
// different near row too.
void draw(Pen pen, const Outdoors& place) {
    sky(pen, place.sky, 185, {380, 50});
    Dice chance(3);
    for (auto [x, w, h, seed] : {std::tuple(590., 440., 124., 2u), {930., 320., 88., 1u}, {220., 300., 84., 4u}}) {
        mountain(pen, x, 170, w, h, place.mountain, seed);
    }
    const Land far{112, 230, place.farTop, place.farFoot, light(place.farTop, .7), 2.2, .25};
    // Water takes the place of the far land and its plants and uses the same two colours. Its
    // lower part disappears under the near land drawn later.
    if (place.lake) {
        water(pen, box(0, 132, WIDTH, 70), 132, 202, place.farTop, place.farFoot, 6, 120);
    } else {
        land(pen, ridge(WIDTH, 128, 7, 11, 4), far);
        // 38 plants at steps of 32 reach 37 * 32 = 1184, just past the right edge. The throws go
        // into variables one after another because C++ leaves the order of arguments open, and
        // several throws within one call could change places.
        for (unsigned i = 0; i < 38; ++i) {
            const double x = i * 32 + chance.uniform(-10, 10), y = 150 + chance.uniform(-4, 6), scale = chance.uniform(.8, 1.15);
            const Colour colour = chance.choice(place.farColours);
            plant(pen, chance.choice(place.farPlants), x, y, scale, colour, i);
        }
    }
    {
        // Nothing is moved here; the block keeps the soft light from reaching the layers after it.
        Placed light(pen);
        cairo_set_operator(pen, CAIRO_OPERATOR_SOFT_LIGHT);
        for (auto [x, width] : {std::pair(300., 50.), {420., 34.}, {520., 60.}, {690., 40.}, {170., 44.}}) {
            // Beams leave the sky close to x = 380, the point that sky() and lastCoat() get as
            // well, and spread on their way down. The one at 690 starts at 380 + 310 * .3 = 473
            // and arrives around 690 * 1.25 = 862.
            const double top = 380 + (x - 380) * .3;
            fill(pen, polygon({{top, 0}, {top + width * .5, 0}, {x * 1.25 + width, 230}, {x * 1.25 - width * .6, 230}}),
                 vertical(0, 230, {{0, "#fffab9", .75}, {1, "#fffab9", 0}}));
        }
    }
    // Ruins stand between far and near land, so the near ridge and its plants can hide their feet
    // at 184.
    if (place.ruins) {
        ruin(pen, 210, 184, 1.05, false, place.stone);
        ruin(pen, 980, 184, 1.15, true, place.stone);
    }
    land(pen, ridge(WIDTH, 176, 5, 11, 6), {168, 260, place.nearTop, place.nearFoot, light(place.nearTop, .7), 2.6, .42});
    // Kinds go round by index, so an entry of none leaves gaps at regular places. It still uses up
    // its throws, which keeps the others where they are.
    for (unsigned i = 0; i < 17; ++i) {
        const double x = 20 + i * 71 + chance.uniform(-18, 18), y = 190 + chance.uniform(-3, 4), scale = chance.uniform(.8, 1.1);
        const Colour colour = chance.choice(place.nearColours);
        plant(pen, place.nearPlants[i % place.nearPlants.size()], x, y, scale, colour, i);
    }
    const Shape floor = ridge(WIDTH, 194, 3, 8, 9);
    land(pen, floor, {190, 640, place.floorTop, place.floorFoot, place.edge, 3, .45});
    {
        // Keeps grass and stones below the wavy upper edge of the floor. The clip ends with the
        // block, since rocks and plants afterwards may rise above that edge.
        Clipped inside(pen, floor);
        grass(pen, box(0, 205, WIDTH, 430), 210, light(place.floorTop, .45), 5, 1.15);
        grass(pen, box(0, 205, WIDTH, 430), 130, shade(place.floorTop, .3), 6, 1.2);
        // The band spans 334 - 142 = 192 to 476, above the fallen columns. Its half width of 840
        // against 590 for the picture puts the rounded ends outside, so the paving frays only far
        // off and close by.
        paving(pen, WIDTH / 2., 334, 840, 142, place.stone, mix(place.floorTop, place.floorFoot, .5));
    }
    rock(pen, 560, 208, .6, place.stone, 452);
    rock(pen, 640, 206, .45, place.stone, 520);
    if (place.moss) {
        fallenColumn(pen, 196, 490, 1, false, light(place.stone, .1), place.moss);
        fallenColumn(pen, 984, 488, 1.05, true, light(place.stone, .1), place.moss);
    }
    if (!place.flowerColours.empty()) {
        flowers(pen, 160, 500, 110, 44, 18, place.flowerColours, 3, 1.1);
        flowers(pen, 910, 500, 110, 44, 18, place.flowerColours, 7, 1.1);
    }
    // Petals and corner leaves follow after this coat and so keep their own colours, as things
    // nearer to the viewer than the scene.
    lastCoat(pen, {380, 40, place.warm, .5, place.dark, place.darkness}, WIDTH);
    if (place.falling) {
        for (int i = 0; i < 70; ++i) {
            const double x = chance.uniform(0, WIDTH), y = chance.uniform(0, HEIGHT), r = chance.uniform(2, 4.4);
            const double tilt = chance.uniform(-1, 1);
            fill(pen, ellipse(x, y, r, r / 2, tilt), place.falling, chance.uniform(.5, .9));
        }
    }
    if (place.leaves) {
        // The roots lie below the lower edge at 640, the outer two also beside the picture, so no
        // stalk is seen to begin. With -1.57 pointing straight up, -1 leans to the right and -2.15
        // to the left, both inwards.
        for (auto [x, y, scale, seed, angle] : {std::tuple(-14., 650., 1.25, 36u, -1.),
                                                {150., 672., .95, 180u, -1.5},
                                                {1030., 672., .95, 900u, -1.6},
                                                {1198., 650., 1.25, 1028u, -2.15}}) {
            foregroundLeaves(pen, x, y, scale, place.leaves, seed, angle);
        }
    }
}

// ---- under a roof ----

struct Indoors {
    // Without a banner colour no cloths are hung. beside and its colour count only without a
    // crowd, because an arena has no niches, and neither has it torches.
    Colour wall, floor, light, banner;
    bool crowd = false;          // an arena: seats with people, and the sky above
    Plant beside = Plant::none;  // between the pillars
    Colour besideColour = "#46bffc";
};

// Four rows from the back to the front, 27 apart but 60 high, so each covers the lower part of the
// one before. The last reaches 143 + 60 = 203, and its foot goes under the wall that draw() starts
// at 160.
void seats(Pen pen, const Indoors& place) {
    sky(pen, {"#3f9ad0", "#9fd6dc", "#fff0b8"}, 90, {380, 20});
    Dice chance(8);
    const Colour clothes[] = {"#d2453a", "#3f6fb8", "#e0a030", "#5fa04a", "#8a5ac0", "#c98a5a"},
                 skins[] = {"#ffc593", "#e0a070", "#a8c25a", "#ffd8b0"};
    for (int row = 0; row < 4; ++row) {
        const double y = 62 + row * 27;
        fill(pen, box(0, y, WIDTH, 60),
             vertical(y, y + 40, {light(place.wall, .3 - row * .06), shade(place.wall, .1 + row * .04)}));
        // A body is 16 wide and the next person sits at least 17 further on, so bodies in a row do
        // not overlap.
        for (double x = chance.uniform(0, 18); x < WIDTH; x += chance.uniform(17, 25)) {
            const double high = y + chance.uniform(-5, 1);
            fill(pen, curve({{x - 8, y + 18, true}, {x - 7, high + 5}, {x, high + 1}, {x + 7, high + 5}, {x + 8, y + 18, true}}),
                 mix(chance.choice(clothes), place.wall, .3));
            fill(pen, ellipse(x, high - 4, 5.2, 5.6), mix(chance.choice(skins), place.wall, .2));
        }
        // The ledge comes after the people and hides where their bodies end: they stop at y + 18,
        // and it covers y + 14 to y + 23.
        fill(pen, box(0, y + 14, WIDTH, 9), light(place.wall, .35));
        fill(pen, box(0, y + 22, WIDTH, 3), shade(place.wall, .35));
    }
}

void draw(Pen pen, const Indoors& place) {
    // The upper edge of the floor is at 200. A roofed wall ends right there, while the arena's,
    // which starts lower, runs on to 360 behind it.
    const Shape back = box(0, place.crowd ? 160 : 0, WIDTH, 200);
    if (place.crowd) seats(pen, place);
    fill(pen, back, vertical(0, 195, {shade(place.wall, .5), place.wall}));
    masonry(pen, back, place.wall, 4, 26, .45);
    for (int i = 0; i <= 6; ++i) {
        const double x = 35 + i * 185, top = place.crowd ? 150 : -10;
        // Six niches fit between seven pillars, each at x + 92, half of the 185 from one pillar to
        // the next. The last pillar has none to its right.
        if (i < 6 && !place.crowd) {
            const Shape niche = arch(x + 92, 190, 96, 136);
            // Both outlines are stroked before the filling, which covers their inner halves: 6 of
            // the 12 remain as a frame, with a thin dark line next to the opening.
            stroke(pen, niche, light(place.wall, .2), 12);
            stroke(pen, niche, shade(place.wall, .3), 2);
            fill(pen, niche, radial(x + 92, 150, 110, {shade(place.wall, .45), shade(place.wall, .8)}));
            plant(pen, place.beside, x + 92, 190, 1.25, place.besideColour, unsigned(i));
        }
        // Pillars go down to 210 and their bases to 203, past the floor's edge at 200. The floor
        // is painted after them and cuts them off cleanly. A top of -10 puts the upper end out of
        // sight.
        const Shape pillar = box(x - 19, top, 38, 210 - top, 2);
        shadow(pen, pillar, 7, 4, 3, .5);
        fill(pen, pillar, linear(x - 19, 0, x + 19, 0, {light(place.wall, .4), place.wall, shade(place.wall, .35)}));
        masonry(pen, pillar, place.wall, unsigned(i) + 7, 17, .5);
        fill(pen, box(x - 25, 186, 50, 17, 2), linear(x - 25, 0, x + 25, 0, {light(place.wall, .5), shade(place.wall, .2)}));
        if (place.banner) {
            const double by = place.crowd ? 158 : 20;
            // The middle point hangs higher than the two corners and makes a swallowtail, 12 deep
            // under a roof and 8 in the arena. The long cloth ends at 20 + 66 = 86, just above the
            // tip of the flame at 118 - 30 = 88.
            const Shape cloth = polygon({{x - 13, by},
                                         {x + 13, by},
                                         {x + 13, by + (place.crowd ? 30 : 66)},
                                         {x, by + (place.crowd ? 22 : 54)},
                                         {x - 13, by + (place.crowd ? 30 : 66)}});
            shadow(pen, cloth, 3, 1, 3, .4);
            fill(pen, cloth, vertical(by, by + 60, {light(place.banner, .2), place.banner, shade(place.banner, .25)}));
            fill(pen, star(x, by + (place.crowd ? 12 : 26), place.crowd ? 6 : 8, place.crowd ? 2.4 : 3.4, 4), GOLD);
        }
        if (!place.crowd) {
            const double y = 118;
            glow(pen, ellipse(x, y - 12, 26), 26, .75, place.light);
            fill(pen, polygon({{x - 6, y}, {x + 6, y}, {x + 3, y + 18}, {x - 3, y + 18}}), "#5a4038");
            fill(pen, curve(Outline("-9,0! -10,-12 -3,-18 0,-30! 5,-18 11,-10 9,0!").moved(x, y)), place.light);
            fill(pen, curve(Outline("-4,0! -5,-8 0,-17! 5,-8 4,0!").moved(x, y)), "#fff6c0");
        }
    }
    const Shape floor = box(0, 200, WIDTH, 440);
    shadow(pen, floor, 9, 0, -4, .5);
    fill(pen, floor, vertical(200, 640, {light(place.floor, .15), shade(place.floor, .35)}));
    Clipped inside(pen, floor);
    if (place.crowd) {
        Dice chance(6);
        for (int i = 0; i < 260; ++i) {
            // Strokes of sand grow towards the viewer: k is about .5 at the far edge and 1.6 at
            // the lower one, so they are roughly 10 to 32 long.
            const double x = chance.uniform(0, WIDTH), y = chance.uniform(210, 640), k = y / 400;
            line(pen, {{x, y}, {x + 9 * k, y - 1.6}, {x + 20 * k, y}}, i % 2 ? light(place.floor, .5) : shade(place.floor, .25),
                 1.4, .5);
        }
    }
    // The arena gets nearly the same loose band as the places outdoors. Under a roof the floor is
    // whole, from 420 - 216 = 204 to 636.
    paving(pen, WIDTH / 2., place.crowd ? 338 : 420, place.crowd ? 840 : 640, place.crowd ? 142 : 216,
           place.crowd ? light(place.floor, .2) : place.floor, shade(place.floor, .3), !place.crowd);
    lastCoat(pen, {WIDTH / 2., 120, place.light, .45, "#0c1030", .72}, WIDTH);
}

}  // namespace

// The places are local and the tasks only refer to them, so the tasks must have run by the time
// this returns.
void makeBattlefields(const Output& output) {
    using enum Plant;
    const Outdoors meadow = {.sky = {"#308ab5", "#7ec6bd", "#ececa8", "#ffe38a"},
                             .mountain = "#8ab8cc",
                             .farTop = "#a5d7af",
                             .farFoot = "#6bb299",
                             .nearTop = "#8acc68",
                             .nearFoot = "#439a5e",
                             .floorTop = "#b4dc63",
                             .floorFoot = "#0f6e57",
                             .edge = GRASS_EDGE,
                             .farPlants = {round, pine, round, cottage},
                             .nearPlants = {bush, round, bush},
                             .farColours = {"#65b58a", "#54a588", "#7bbf88"},
                             .nearColours = {"#43a149", "#54b047", "#37904c"},
                             .stone = "#d0bc85",
                             .moss = "#56a73e",
                             .flowerColours = {WHITE, "#ffdd2a", "#ff8397"},
                             .leaves = "#125c4a"};
    const Outdoors woods = {.sky = {"#3f7f8a", "#8fc0b0", "#d9e6c0"},
                            .mountain = "#8fb4b4",
                            .farTop = "#9cc8b4",
                            .farFoot = "#5f9a8c",
                            .nearTop = "#6fa878",
                            .nearFoot = "#2f6a58",
                            .floorTop = "#7fae72",
                            .floorFoot = "#1c5248",
                            .edge = "#eaf6cf",
                            .farPlants = {pine, pine, round},
                            .nearPlants = {mushroom, pine, bush, round},
                            .farColours = {"#7fb0a0", "#6aa090"},
                            .nearColours = {"#3f8a5a", "#2f7a54"},
                            .stone = "#a9b59a",
                            .moss = "#5f9a52",
                            .ruins = true,
                            .flowerColours = {"#b585ff", WHITE},
                            .leaves = "#0f4a44"};
    // Three of five far entries are none, which leaves about 60 in 100 spots bare. In the near row
    // the second and fifth of every five stay empty.
    const Outdoors desert = {.sky = {"#3f9ad0", "#a8d8d8", "#ffeeb0", "#ffd080"},
                             .mountain = "#d8b08a",
                             .farTop = "#f6dc98",
                             .farFoot = "#dcae68",
                             .nearTop = "#f4d484",
                             .nearFoot = "#cc9850",
                             .floorTop = "#fae0a0",
                             .floorFoot = "#b87c40",
                             .edge = "#fffbd0",
                             .farPlants = {none, cactus, none, none, palm},
                             .nearPlants = {cactus, none, palm, cactus, none},
                             .farColours = {"#a8b870", "#98b068"},
                             .nearColours = {"#5aa050", "#6aa848"},
                             .stone = "#dcb47c",
                             .moss = "#c8b060",
                             .ruins = true};
    const Outdoors wastes = {.sky = {"#4a4a70", "#8a7a98", "#c8a8a0", "#e0b890"},
                             .mountain = "#8a80a0",
                             .farTop = "#a89ab0",
                             .farFoot = "#7a6c88",
                             .nearTop = "#9a8c98",
                             .nearFoot = "#5c5068",
                             .floorTop = "#aaa094",
                             .floorFoot = "#4a4258",
                             .edge = "#f0e8e0",
                             .farPlants = {dead, none, dead},
                             .nearPlants = {dead, spike, dead},
                             .farColours = {"#8a7c8c", "#7a6e80"},
                             .nearColours = {"#6a5a68", "#7a6a74"},
                             .stone = "#b8b0a4",
                             .moss = "#8a8a68",
                             .ruins = true,
                             .warm = "#ffc890",
                             .dark = "#1a1238",
                             .darkness = .7};
    const Outdoors orchards = {.sky = {"#4a94d0", "#a4d4e4", "#ffe4e0", "#ffd8c0"},
                               .mountain = "#a8a4d4",
                               .farTop = "#c4e0b4",
                               .farFoot = "#88bc98",
                               .nearTop = "#a4d478",
                               .nearFoot = "#58a468",
                               .floorTop = "#bce078",
                               .floorFoot = "#2a7a5c",
                               .edge = GRASS_EDGE,
                               .farPlants = {round, round, cottage, round},
                               .nearPlants = {round, bush, round},
                               .farColours = {"#f6bcd0", "#f0aec8"},
                               .nearColours = {"#f29db8", "#ee8fb0", "#f6b0c2"},
                               .stone = "#dcc8b0",
                               .moss = "#6ab050",
                               .falling = "#ffc4d8",
                               .flowerColours = {WHITE, "#ff8fb0"},
                               .leaves = "#1f6a54"};
    const Outdoors autumn = {.sky = {"#4a88b8", "#a8c8c0", "#ffe0a0", "#ffc070"},
                             .mountain = "#a89cc0",
                             .farTop = "#e0cc8c",
                             .farFoot = "#b8a060",
                             .nearTop = "#d4c060",
                             .nearFoot = "#9a8438",
                             .floorTop = "#d8c864",
                             .floorFoot = "#6a5a28",
                             .edge = "#fff6c8",
                             .farPlants = {round, poplar, round, cottage},
                             .nearPlants = {round, bush, poplar},
                             .farColours = {"#f0b860", "#e8a050"},
                             .nearColours = {"#f0a22c", "#e07428", "#f2b432"},
                             .stone = "#ccb48c",
                             .moss = "#d89838",
                             .ruins = true,
                             .falling = "#ffa030",
                             .leaves = "#8a4420"};
    // The lake stands in for the far land, so the far lists stay empty and farTop and farFoot
    // colour the water.
    const Outdoors highland = {.sky = {"#3a8ac8", "#90c8e0", "#e8f0c8"},
                               .mountain = "#98a8c0",
                               .farTop = "#a8e4f0",
                               .farFoot = "#3a9ad0",
                               .nearTop = "#a0c088",
                               .nearFoot = "#5f8a68",
                               .floorTop = "#b0cc88",
                               .floorFoot = "#3f6a58",
                               .edge = "#f8fce0",
                               .farPlants = {},
                               .nearPlants = {spike, none, bush, none},
                               .farColours = {},
                               .nearColours = {"#8a929e", "#7a8a84"},
                               .stone = "#b0b4b8",
                               .moss = "#7aa860",
                               .ruins = true,
                               .lake = true,
                               .flowerColours = {WHITE, "#8ac0ff"},
                               .leaves = "#2a5a50"};
    // Without moss and ruins there are no columns or arches, and stone serves the paving and the
    // two rocks alone.
    const Outdoors gorges = {.sky = {"#4a5a98", "#b87880", "#f0a060", "#ffd080"},
                             .mountain = "#b87868",
                             .farTop = "#d8935f",
                             .farFoot = "#a05c48",
                             .nearTop = "#c47c54",
                             .nearFoot = "#7a3f4a",
                             .floorTop = "#cc8c5c",
                             .floorFoot = "#5a2c3c",
                             .edge = "#ffd8a0",
                             .farPlants = {spike, none, spike},
                             .nearPlants = {spike, dead, spike, cactus},
                             .farColours = {"#b8745c", "#a86858"},
                             .nearColours = {"#9a5844", "#84483f"},
                             .stone = "#b88464",
                             .warm = "#ffa850",
                             .dark = "#300c28",
                             .darkness = .66};
    const Outdoors swamp = {.sky = {"#2f4a5a", "#5f8a7a", "#a8b878"},
                            .mountain = "#5f7a80",
                            .farTop = "#7a9a78",
                            .farFoot = "#4a6a5a",
                            .nearTop = "#6a8a58",
                            .nearFoot = "#34503c",
                            .floorTop = "#7f9a58",
                            .floorFoot = "#24443c",
                            .edge = "#d8e8a0",
                            .farPlants = {dead, round, dead},
                            .nearPlants = {mushroom, dead, mushroom, bush},
                            .farColours = {"#5a8068", "#4a7060"},
                            .nearColours = {"#4f7a48", "#5f8a50"},
                            .stone = "#8f9a80",
                            .moss = "#5f8a40",
                            .flowerColours = {"#b060ff", "#d8ff7a"},
                            .leaves = "#1c4434",
                            .warm = "#d8e890",
                            .dark = "#100c30",
                            .darkness = .72};
    const Outdoors twilight = {.sky = {"#2a2a68", "#6a4a98", "#d07a98", "#ffb08a"},
                               .mountain = "#7a70b0",
                               .farTop = "#8a7ab8",
                               .farFoot = "#5f5490",
                               .nearTop = "#8478a8",
                               .nearFoot = "#4a4078",
                               .floorTop = "#988cb4",
                               .floorFoot = "#3a3264",
                               .edge = "#f0e0ff",
                               .farPlants = {pine, round, pine, poplar},
                               .nearPlants = {round, pine, bush},
                               .farColours = {"#6a5c98", "#5c5088"},
                               .nearColours = {"#5a5490", "#6a5a98"},
                               .stone = "#b0a4c0",
                               .moss = "#7a8a90",
                               .ruins = true,
                               .flowerColours = {"#ff9ad0", "#b0a0ff"},
                               .leaves = "#2c2858",
                               .warm = "#ffb0a0",
                               .dark = "#140c40",
                               .darkness = .66};
    // Colour and kind are chosen apart from each other, so the bright red of the near colours
    // falls on spikes as well as on crystals.
    const Outdoors demon = {.sky = {"#180818", "#4a1028", "#a01c28", "#e04a28"},
                            .mountain = "#4a2038",
                            .farTop = "#5a2030",
                            .farFoot = "#30101f",
                            .nearTop = "#4a1c28",
                            .nearFoot = "#200c18",
                            .floorTop = "#5c2c34",
                            .floorFoot = "#1c0a18",
                            .edge = "#ff7a5a",
                            .farPlants = {spike, spike, none},
                            .nearPlants = {spike, crystal, spike},
                            .farColours = {"#3c1828", "#301420"},
                            .nearColours = {"#30101e", "#e0304a"},
                            .stone = "#7a4a50",
                            .ruins = true,
                            .warm = "#ff5a30",
                            .dark = "#18041a",
                            .darkness = .8};
    // The crystals here take the default besideColour.
    const Indoors mine = {.wall = "#7a6048", .floor = "#94785a", .light = "#ffb43a", .beside = crystal};
    const Indoors arena = {.wall = "#d0a870", .floor = "#f0cf90", .light = "#ffe8a0", .banner = RED_CLOTH, .crowd = true};
    const Indoors dungeon = {.wall = "#5f6078",
                             .floor = "#787c90",
                             .light = "#ff9a3a",
                             .banner = "#6a3a8a",
                             .beside = spike,
                             .besideColour = "#4a4c62"};
    std::vector<std::function<void()>> tasks;
    // place keeps its own type, which selects the draw overload for Outdoors or Indoors.
    auto add = [&](int number, auto& place) {
        // number is copied because it is gone once add returns; output and place outlive that
        // call. Each task draws on a Picture of its own and only reads the place, so no task
        // depends on another having run.
        tasks.push_back([&output, &place, number] {
            Picture picture(WIDTH, HEIGHT);
            draw(picture, place);
            // Pads to three digits for numbers below 100: 7 becomes 007 and 12 becomes 012.
            const std::string digits = (number < 10 ? "00" : "0") + std::to_string(number);
            output.png("assets_zarnet/scene/map_" + digits + "/map_1_" + digits + ".png", picture.surface());
        });
    };
    // The number ends up in the path, so each may be used once; a second place with the same
    // number would write to the same png.
    add(1, meadow);
    add(2, desert);
    add(3, orchards);
    add(4, woods);
    add(5, wastes);
    add(6, mine);
    add(7, swamp);
    add(8, highland);
    add(9, autumn);
    add(10, gorges);
    add(11, twilight);
    add(12, demon);
    add(13, arena);
    add(14, dungeon);
    doAll(tasks);
}
