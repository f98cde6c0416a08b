/*
 * Paints the landscape of a scene straight onto the cairo surface: sky, hills, paths, water,
 * plants and small buildings. Nothing is kept between calls, so the order of calls decides what
 * covers what, from the sky first to the last coat over everything. Most pieces build an outline
 * round 0, 0, move the pen to their place, then lay a shadow, a gradient and a thin light or dark
 * edge over each other. Chance comes from dice seeded in each call, so adding, removing or
 * swapping a roll changes the look of whatever is rolled after it.
 */
#include "sandbox/content/places/Scenery.h"

#include <algorithm>
#include <cmath>

namespace {

const Colour GROUND_SHADOW = "#15262e", PLANT_SHADOW = "#0a2e29";
// The y axis points down, so a growing angle turns clockwise on the picture.
Point towards(double x, double y, double distance, double angle) {
    return {x + distance * std::cos(angle), y + distance * std::sin(angle)};
}

}  // namespace

// ---- sky ----

void sky(Pen pen, const Stops& colours, double horizon, Point sun) {
    flood(pen, vertical(0, horizon, colours));
    flood(pen, radial(sun.x, sun.y, 330, {{0, "#fff9b9", .9}, {.12, "#ffee9c", .62}, {.5, "#ffd36e", .2}, {1, "#ffd36e", 0}}),
          CAIRO_OPERATOR_SCREEN);
    // The seed is fixed, so the rays fall at the same angles in every sky, whatever the sun's
    // place.
    Dice chance(7);
    Placed here(pen);
    // The operator is set after the placement opens, so that it ends with it. Screen can only
    // brighten, which lets rays cross the sky without dulling it.
    cairo_set_operator(pen, CAIRO_OPERATOR_SCREEN);
    for (int i = 0; i < 16; ++i) {
        // Rays start about .39 radians apart. A late, wide one reaches .3 past its mark and an
        // early next one starts at .29, so neighbours overlap by a hair at most.
        const double first = i * TURN / 16 + chance.uniform(-.1, .1), last = first + chance.uniform(.08, .2);
        fill(pen, polygon({sun, towards(sun.x, sun.y, 700, first), towards(sun.x, sun.y, 700, last)}),
             radial(sun.x, sun.y, 420, {{0, "#fff6af", .2}, {1, "#fff6af", 0}}));
    }
}

void cloud(Pen pen, double x, double y, double scale, unsigned seed, double alpha) {
    // The width has dice of its own, apart from those of the sheets below.
    const double width = Dice(seed).uniform(150, 190);
    const Colour top = "#fffffa", foot = "#ffc7a9";
    struct Layer {
        double length, height;
        int lobes;
        double shift;
        Colour upper, lower;
    };
    // From back to front: a broad dull sheet, a brighter one of 70% of its length shifted left,
    // and a small light one shifted right. Later sheets paint over earlier ones, so the order
    // matters.
    const Layer sheets[] = {{width, 34, 5, 0, mix(top, foot, .4), mix(foot, "#d19eb3", .25)},
                            {width * .7, 16, 4, -width * .1, top, foot},
                            {width * .34, 5, 3, width * .24, top, light(foot, .3)}};
    // The sheets overlap, so they are painted solid into a group and faded together at the end.
    // Fading each by itself would let the back sheets show through the front ones.
    cairo_push_group(pen);
    {
        // This block closes before the group is popped, because cairo needs saved states and
        // groups to be closed in reverse order.
        Placed here(pen, {x, y, scale});
        for (unsigned i = 0; i < 3; ++i) {
            auto& [length, height, count, shift, upper, lower] = sheets[i];
            // Each sheet has its own dice, so changing the lobes of one leaves the others as they
            // were. The 3 in the loop has to match the number of sheets.
            Dice chance(seed * 7 + i);
            std::vector<Shape> lobes;
            for (int k = 0; k < count; ++k) {
                // The arc makes the middle lobes bigger and higher. With 5 lobes the shares are
                // .1, .3, .5, .7 and .9, which give arcs of about .31, .81, 1, .81 and .31.
                const double share = (k + .5) / count, arc = std::sin(share * TURN / 2);
                const double radius = length / count * (.62 + .34 * arc) * chance.uniform(.9, 1.18);
                lobes.push_back(ellipse(shift + (share - .5) * length * .92, -height * std::pow(arc, .8) * .62 - radius * .35,
                                        radius, radius * .94));
            }
            // A low rounded bar, a little longer than the row of lobes, closes the gaps between
            // them and gives the cloud a flat foot.
            lobes.push_back(box(shift - length * .54, -13, length * 1.08, 15, 7.5));
            const Shape shape = together(lobes);
            shadow(pen, shape, 4, 1.5, 3, .17, "#59457f");
            fill(pen, shape, vertical(-height - 22, 4, {upper, mix(upper, lower, .35), lower}));
            uncovered(pen, shape, 1.2, 2.2, WHITE, .9);
        }
    }
    cairo_pop_group_to_source(pen);
    cairo_paint_with_alpha(pen, alpha);
}

void balloon(Pen pen, double x, double y, double scale) {
    const Colour red = "#f8573b";
    Placed here(pen, {x, y, scale});
    const Shape bag = curve("0,-46 20,-40 29,-20 22,0 8,16! -8,16! -22,0 -29,-20 -20,-40");
    shadow(pen, bag, 4, 2, 4, .25, "#334781");
    {
        // The stripes, the shading and the band all run past the bag; the clip cuts them off at
        // its outline.
        Clipped inside(pen, bag);
        fill(pen, box(-40, -60, 80, 90), red);
        // a and b are the left and right edges of a stripe before it bends round the bag. An edge
        // at -16 runs from -3.2 at the top through -20 at the belly to -7.2 at the mouth.
        for (auto [a, b] : {std::pair(-16., -5.5), {5.5, 16.}}) {
            fill(pen,
                 curve({{a * .2, -48, true},
                        {a * 1.25, -20},
                        {a * .45, 18, true},
                        {b * .45, 18, true},
                        {b * 1.25, -20},
                        {b * .2, -48, true}}),
                 "#fff7d2");
        }
        fill(pen, curve("4,-50! 30,-44 40,-10 14,20! 6,18! 24,-14"), shade(red, .5), .3);
        fill(pen, box(-34, -14, 70, 5), "#f8b131", .9);
    }
    uncovered(pen, bag, 1.4, 2, WHITE, .6);
    // The ropes lean in from 7 to 4.9 and end at 27, one below the basket's rim, so the basket
    // drawn next hides their ends.
    for (double end : {-7., 7.})
        line(pen, {{end, 16}, {end * .7, 27}}, "#7f5640", 1.2);
    fill(pen, box(-6.5, 26, 13, 9, 2.4), vertical(26, 35, {"#d6883f", "#925626"}));
}

void birds(Pen pen, double x, double y, int count, unsigned seed) {
    Dice chance(seed);
    // Stops only when the count reaches zero, so it must not start below zero. The loops in grass,
    // water and flowers need the same.
    while (count--) {
        const double bx = x + chance.uniform(-30, 30), by = y + chance.uniform(-12, 12), k = chance.uniform(.7, 1.1);
        line(pen,
             {{bx - 7 * k, by - 3 * k},
              {bx - 3 * k, by - 3.6 * k},
              {bx, by, true},
              {bx + 3 * k, by - 3.6 * k},
              {bx + 7 * k, by - 3 * k}},
             WHITE, 1.8 * k, .85);
    }
}

void mountain(Pen pen, double x, double y, double w, double h, Colour colour, unsigned seed) {
    // The peak leans up to 6% of the width to either side. The shaded side and the snow hang from
    // this same point, so they follow it.
    const double top = x + Dice(seed).uniform(-.06, .06) * w;
    const Shape shape = polygon({{x - w / 2, y},
                                 {x - w * .27, y - h * .46},
                                 {x - w * .2, y - h * .48},
                                 {top, y - h},
                                 {x + w * .17, y - h * .6},
                                 {x + w * .24, y - h * .54},
                                 {x + w / 2, y}});
    shadow(pen, shape, 7, 0, -2, .16, "#223870");
    fill(pen, shape, vertical(y - h, y, {light(colour, .22), light(colour, .05), mix(colour, "#daf3df", .55)}));
    {
        Clipped inside(pen, shape);
        // The shaded side starts from a crooked line running from the peak to the foot. It reaches
        // far past the right slope and is cut by the clip.
        fill(pen,
             polygon({{top, y - h},
                      {top + w * .05, y - h * .7},
                      {top - w * .02, y - h * .5},
                      {top + w * .09, y - h * .24},
                      {top + w * .03, y},
                      {x + w, y},
                      {x + w, y - h}}),
             vertical(y - h, y, {shade(colour, .28), mix(colour, "#c8e2e2", .4)}), .75);
        Outline snow{{top, y - h - 3}}, dark{{top, y - h - 3}};
        for (int i = 0; i < 7; ++i) {
            // Odd points end the snow higher than even ones, which makes the zigzag. At the
            // outermost points .47 shrinks to about .41, while the middle one stays at .34 of the
            // height.
            const double share = i / 6., depth = (i % 2 ? .34 : .47) * (1 - .25 * std::abs(share - .5));
            // Points run from right to left, from .31 of the width right of the peak to .31 left.
            // That is wider than the mountain at this height, so the clip makes the snow meet the
            // slopes exactly.
            const Point p{top - (share - .5) * w * .62, y - h + h * depth};
            snow.push_back(p);
            // Keeps the points from the right end to the one straight below the peak, so the
            // shaded snow shares its lower edge with the white snow.
            if (p.x >= top - 1) dark.push_back(p);
        }
        fill(pen, polygon(snow), WHITE, .92);
        if (dark.size() > 2) fill(pen, polygon(dark), shade(mix(WHITE, colour, .45), .04), .8);
    }
    uncovered(pen, shape, 1.2, 1.6, WHITE, .5);
}

// ---- land ----

void land(Pen pen, const Shape& shape, const Land& look) {
    shadow(pen, shape, look.blur, -1, look.lift, look.shadow, look.shadowColour);
    fill(pen, shape, vertical(look.y0, look.y1, {look.top, look.foot}));
    // A rim colour that is not set leaves the rim out.
    if (look.rim) uncovered(pen, shape, look.rimWidth * .35, look.rimWidth, look.rim, .75);
}

Shape ridge(double width, double y, double wave, int count, unsigned seed, double foot) {
    Dice chance(seed);
    const double left = -20, right = width + 20;
    // The outline starts 20 left of the picture and 20 below the foot, and ends likewise on the
    // right, so its sides and bottom stay out of sight.
    Outline edge{{left, foot + 20, true}, {left, y + chance.uniform(-wave, wave), true}};
    for (int i = 1; i < count; ++i) {
        // Points shift by at most a quarter of width / count, less than half their spacing, so
        // they stay in order and the edge never folds back. With a width of 960 and a count of 6
        // they stand 167 apart and move by up to 40.
        const double x = left + (width + 40) * i / count + chance.uniform(-.25, .25) * width / count;
        edge.push_back({x, y + chance.uniform(-wave, wave)});
    }
    edge.push_back({right, y + chance.uniform(-wave, wave), true});
    edge.push_back({right, foot + 20, true});
    return curve(edge);
}

void grass(Pen pen, const Shape& shape, int count, Colour colour, unsigned seed, double size) {
    Dice chance(seed);
    // Tufts are scattered over the box round the shape and those outside are clipped away, so
    // count is an upper limit for what shows.
    auto [x0, y0, x1, y1] = extents(pen, shape);
    Clipped inside(pen, shape);
    while (count--) {
        const double x = chance.uniform(x0, x1), y = chance.uniform(y0, y1), k = chance.uniform(.7, 1.3) * size;
        for (auto [lean, height] : {std::pair(-2.2, 3.6), {0., 5.}, {2.2, 3.6}}) {
            line(pen, {{x + lean * k * .6, y}, {x + lean * k, y - height * k}}, colour, 1.3 * k, .55);
        }
    }
}

namespace {

// A band along a centre line; it looks narrower where it runs across.
Shape way(const Lane& centre) {
    Outline left, right;
    // A lane needs at least two points, and the neighbours used for each point must lie apart,
    // because their distance is divided by below. With no points, last would wrap round to a huge
    // number.
    for (size_t i = 0, last = centre.size() - 1; i <= last; ++i) {
        auto [x, y, width] = centre[i];
        // The direction at a point is taken from its two neighbours, which smooths the bends; an
        // end point stands in for the neighbour it lacks.
        const LanePoint &a = centre[i ? i - 1 : 0], &b = centre[std::min(last, i + 1)];
        const double length = std::hypot(b.x - a.x, b.y - a.y);
        // Half the width, square to the direction, with the vertical part cut to .55 as the ground
        // is seen at a slant. A lane 20 wide is 20 across where it runs down the picture, but only
        // 11 high where it runs sideways.
        const double nx = -(b.y - a.y) / length * width / 2, ny = (b.x - a.x) / length * width / 2 * .55;
        left.push_back({x + nx, y + ny, i == 0 || i == last});
        right.push_back({x - nx, y - ny, i == 0 || i == last});
    }
    // The right side is added backwards so that the outline goes round once instead of crossing
    // itself.
    left.insert(left.end(), right.rbegin(), right.rend());
    return curve(left);
}

}  // namespace

void ways(Pen pen, const std::vector<Lane>& centres, Colour colour, unsigned seed, double size) {
    Dice chance(seed);
    std::vector<Shape> bands;
    for (auto& centre : centres)
        bands.push_back(way(centre));
    // The bands are joined before painting, so no edge is drawn across a crossing.
    const Shape shape = together(bands);
    struct Stone {
        double x, y, r;
    };
    std::vector<Stone> stones;
    stroke(pen, shape, "#497236", 6.5, .4);
    fill(pen, shape, colour);
    uncovered(pen, shape, 0, -3, shade(colour, .28), .6);
    auto [x0, y0, x1, y1] = extents(pen, shape);
    {
        Clipped inside(pen, shape);
        // One try for every 60 square units of the box: 500 tries for 300 by 100. Many fail, as
        // stones may not crowd each other, so fewer are laid.
        for (int n = int((x1 - x0) * (y1 - y0) / 60); n--;) {
            const double x = chance.uniform(x0, x1), y = chance.uniform(y0, y1);
            // Stones grow from .75 at the top to 1.25 at the bottom, as nearer ones look bigger.
            // The lower limit of 1 avoids dividing by zero when the box is flat.
            const double r = 6.2 * size * chance.uniform(.8, 1.4) * (.75 + .5 * (y - y0) / std::max(1., y1 - y0));
            // Measures the gap as a diamond, wider than high like the stones. Two stones of radius
            // 6 need about 18 between centres side by side, but under 10 one above the other.
            if (std::any_of(stones.begin(), stones.end(), [&](const Stone& s) {
                    return std::abs(x - s.x) / (r + s.r) / 1.35 + std::abs(y - s.y) / (r + s.r) / .72 < 1.12;
                }))
                continue;
            stones.push_back({x, y, r});
            const Colour here = tone(colour, chance.uniform(-.08, .32));
            const double start = chance.random() * 2;
            Outline corners;
            for (int i = 0; i < 6; ++i) {
                const double cx = x + r * 1.35 * std::cos(start + i * TURN / 6) * chance.uniform(.85, 1.08);
                corners.push_back({cx, y + r * .7 * std::sin(start + i * TURN / 6) * chance.uniform(.85, 1.08)});
            }
            // The same outline in a darker tone, slightly to the right and down, goes first and
            // shows as the stone's thickness.
            fill(pen, curve(corners, .5, 1.5), shade(colour, .34), .75);
            fill(pen, curve(corners), here);
            fill(pen, ellipse(x - r * .3, y - r * .24, r * .7, r * .2), WHITE, .38);
        }
    }
    uncovered(pen, shape, .6, 2, "#fffedb", .7);
}

void water(Pen pen, const Shape& shape, double y0, double y1, Colour top, Colour foot, unsigned seed, int ripples) {
    Dice chance(seed);
    fill(pen, shape, vertical(y0, y1, {top, foot}));
    auto [left, upper, right, lower] = extents(pen, shape);
    Clipped inside(pen, shape);
    // Shades the water along its shore; the clip keeps the shade off the land.
    soft(
        pen, [&](Pen p) { stroke(p, shape, WHITE, 8); }, 4, 0, 2, .35, "#0f4972");
    while (ripples--) {
        // Ripples lie between y0 and y1, not within the shape's own height, and those outside are
        // clipped. Their length is halved at y0 and half as long again at y1, so y0 and y1 must
        // differ.
        const double x = chance.uniform(left, right), y = chance.uniform(y0, y1),
                     length = chance.uniform(6, 22) * (.5 + (y - y0) / (y1 - y0));
        line(pen, {{x, y}, {x + length / 2, y - 1}, {x + length, y}}, WHITE, 1.5, chance.uniform(.25, .7));
    }
}

void rock(Pen pen, double x, double y, double scale, Colour colour, unsigned seed) {
    Dice chance(seed);
    auto near = [&](double px, double py) {
        // x is rolled before y in a line of its own, which fixes the order of the rolls.
        const double nx = px + chance.uniform(-1.8, 1.8);
        return Point{nx, py + chance.uniform(-1.8, 1.8)};
    };
    Placed here(pen, {x, y, scale});
    // The foot is never shaken, so each rock stands equally wide and level; only the points above
    // it vary.
    const Point left{-21, 1}, right{21, 1}, lowLeft{-9, 4}, lowRight{8, 4};
    const Point a = near(-17, -10), b = near(-6, -18), c = near(8, -15), d = near(17, -6), middle = near(-3, -8),
                inner{7 + chance.uniform(-1.8, 1.8), -1};
    const Shape shape = polygon({left, a, b, c, d, right, lowRight, lowLeft});
    fill(pen, ellipse(3, 3, 24, 5), GROUND_SHADOW, .28);
    shadow(pen, shape, 3, 1, 2, .3, "#151f2f");
    stroke(pen, shape, shade(colour, .1), 1.6);
    fill(pen, shape, colour);
    // The facets share the corners of the outline and the two inner points, so they cover the rock
    // without gaps however the corners are rolled. The left one is lightest and the right one
    // darkest.
    fill(pen, polygon({left, a, b, middle, lowLeft}), tone(colour, .3));
    fill(pen, polygon({b, c, inner, middle}), tone(colour, .1));
    fill(pen, polygon({c, d, right, lowRight, inner}), tone(colour, -.34));
    fill(pen, polygon({middle, inner, lowRight, lowLeft}), tone(colour, -.14));
    stroke(pen, straight({{left, a, b, c}}), "#ffffe9", 1.2, .7);
}

// ---- plants ----

Shape crown(double x, double y, double rx, double ry, int lobes, unsigned seed, double depth) {
    Dice chance(seed);
    // The widths are all rolled first, because each lobe's part of the turn depends on their sum.
    // Widths of .8, 1 and 1.2 take .27, .33 and .4 of it, so the last lobe always ends where the
    // first began.
    std::vector<double> widths;
    double sum = 0, angle = 0;
    for (int i = 0; i < lobes; ++i)
        sum += widths.emplace_back(chance.uniform(.8, 1.25));
    Outline edge;
    for (double width : widths) {
        const double turn = TURN * width / sum, swell = 1 + .1 * (width - 1);
        struct Part {
            double share, reach;
            bool corner;
        };
        // A lobe begins with a sharp notch, drawn in by depth, and bulges at .28 and .72 of its
        // turn. The notch that ends it is the next lobe's first point, and the closed curve
        // supplies the last.
        for (auto [share, reach, corner] : {Part{0, 1 - depth, true}, {.28, swell, false}, {.72, swell, false}}) {
            const double here = angle + turn * share;
            edge.push_back({x + rx * reach * std::cos(here), y + ry * reach * std::sin(here), corner});
        }
        angle += turn;
    }
    return curve(edge);
}

namespace {

void roundTree(Pen pen, Colour colour, Colour trunk, unsigned seed) {  // three sheets of leaves, the lightest up left
    fill(pen, curve("-5,1! -3.4,-8 -4,-24! 5,-24! 4.4,-8 7,1!"), linear(-5, 0, 6, 0, {light(trunk, .2), shade(trunk, .35)}));
    line(pen, "1,-14 7,-20 10,-26", shade(trunk, .15), 2.6);
    Shape leaves = crown(0, -37, 25, 21.5, 9, seed);
    shadow(pen, leaves, 3, 1.5, 3, .32, PLANT_SHADOW);
    fill(pen, leaves, vertical(-58, -16, {leafLight(colour, .1), shade(colour, .06), shade(colour, .36)}));
    uncovered(pen, leaves, -3.5, -7, shade(colour, .42), .7);
    // The sheets shrink and climb to the left, and each takes the next seed so that their lobes do
    // not repeat.
    leaves = crown(-5, -43, 17, 12.5, 8, seed + 1);
    fill(pen, leaves, leafLight(colour, .22));
    uncovered(pen, leaves, -2, -3, leafLight(colour, .04), .8);
    fill(pen, crown(-9, -48, 9.5, 6.6, 6, seed + 2), leafLight(colour, .46));
    for (auto [x, y] : {std::pair(9., -31.), {13., -40.}, {-13., -29.}, {2., -27.}}) {
        line(pen, {{x - 3.4, y}, {x, y + 2.4}, {x + 3.4, y}}, leafLight(colour, .3), 1.5, .8);
    }
}

void pine(Pen pen, Colour colour, Colour trunk) {
    fill(pen, box(-3, -10, 6, 11, 1), shade(trunk, .15));
    // Tiers go from the bottom up, each hiding the tip of the one below. The lowest reaches up to
    // -34 while the foot of the next hangs at -24.
    for (auto [y, w, h] : {std::tuple(-6., 23., 28.), {-24., 18.5, 26.}, {-41., 13.5, 25.}}) {
        const Shape tier = curve({{0, -h, true},
                                  {w * .5, -h * .42},
                                  {w, 0, true},
                                  {w * .5, -2, true},
                                  {w * .25, 3.4},
                                  {0, -1, true},
                                  {-w * .3, 3.4},
                                  {-w * .55, -2, true},
                                  {-w, 0, true},
                                  {-w * .5, -h * .42}},
                                 0, y);
        shadow(pen, tier, 2, .5, 3, .34, PLANT_SHADOW);
        fill(pen, tier, linear(-w, 0, w, 0, {leafLight(colour, .3), colour, shade(colour, .34)}));
        uncovered(pen, tier, .7, 1.1, leafLight(colour, .6), .7);
    }
}

void poplar(Pen pen, Colour colour, Colour trunk) {
    fill(pen, box(-2.5, -10, 5, 11, 1), shade(trunk, .1));
    const Shape leaves = curve("0,-78! 9,-56 12,-30 6,-9 0,-6 -6,-9 -12,-30 -9,-56");
    shadow(pen, leaves, 3, 1.5, 3, .3, PLANT_SHADOW);
    fill(pen, leaves, linear(-12, 0, 12, 0, {leafLight(colour, .3), colour, shade(colour, .3)}));
    uncovered(pen, leaves, -4, -3, shade(colour, .32), .7);
    for (double y = -62; y < -17; y += 11)
        line(pen, {{-5, y}, {-1, y + 3}, {3, y - 1}}, leafLight(colour, .5), 2, .5);
}

}  // namespace

// The seed shapes only the round tree; pines and poplars keep one outline and vary by scale and
// colours.
void tree(Pen pen, Tree kind, double x, double y, double scale, Colour colour, unsigned seed, Colour trunk) {
    Placed here(pen, {x, y, scale});
    fill(pen, ellipse(5, 0, 24, 5.5), GROUND_SHADOW, .28);
    if (kind == Tree::round)
        roundTree(pen, colour, trunk, seed);
    else if (kind == Tree::pine)
        pine(pen, colour, trunk);
    else
        poplar(pen, colour, trunk);
}

void bush(Pen pen, double x, double y, double scale, Colour colour, unsigned seed, Colour blossom) {
    Dice chance(seed);
    const Shape shape =
        together({ellipse(-13, -7, 11, 10), ellipse(0, -11, 13, 13), ellipse(13, -7, 11, 9), box(-22, -8, 44, 9, 4)});
    Placed here(pen, {x, y, scale});
    shadow(pen, shape, 2.5, 1, 2, .3, PLANT_SHADOW);
    fill(pen, shape, vertical(-24, 2, {light(colour, .3), colour, shade(colour, .25)}));
    uncovered(pen, shape, -3, -5, shade(colour, .3), .6);
    uncovered(pen, shape, 1.4, 2.2, light(colour, .6), .6);
    // Without a blossom colour no berries or petals are rolled. The dice serve nothing else here,
    // so the seed leaves the leaves unchanged.
    for (int i = 0; blossom && i < 8; ++i) {
        const double bx = chance.uniform(-18, 18), by = chance.uniform(-19, -4);
        fill(pen, ellipse(bx, by, 2.1), blossom);
        fill(pen, ellipse(bx - .4, by - .5, .8), WHITE, .9);
    }
}

void flowers(Pen pen, double x, double y, double w, double h, int count, const std::vector<Colour>& colours, unsigned seed,
             double size) {
    Dice chance(seed);
    std::vector<Point> places;
    while (count--) {
        const double fy = y + chance.uniform(0, h);
        places.push_back({x + chance.uniform(0, w), fy});
    }
    // Flowers lower in the picture are nearer, so they are drawn later and overlap those behind.
    // Colours are rolled after sorting, in drawing order.
    std::sort(places.begin(), places.end(), [](const Point& a, const Point& b) { return a.y < b.y; });
    for (auto [fx, fy, _] : places) {
        const Colour colour = chance.choice(colours);
        const double r = 2.3 * size * chance.uniform(.8, 1.2);
        line(pen, {{fx, fy}, {fx, fy + 4 * size}}, "#46902e", 1.2 * size);
        for (int i = 0; i < 5; ++i) {
            fill(pen, ellipse(fx + r * .8 * std::cos(i * TURN / 5), fy + r * .7 * std::sin(i * TURN / 5), r * .62), colour);
        }
        fill(pen, ellipse(fx, fy, r * .5), "#fff692");
    }
}

void foregroundLeaves(Pen pen, double x, double y, double scale, Colour colour, unsigned seed, double angle) {
    Dice chance(seed);
    Placed here(pen, {x, y, scale});
    for (int i : {0, 8, 1, 7, 2, 6, 3, 5, 4}) {  // the middle one lies on top
        // The fan spreads .95 radians to each side of the given angle, plus a small shake; leaf 4
        // points along the angle itself.
        const double turn = angle + (i / 8. - .5) * 1.9 + chance.uniform(-.08, .08);
        const double length = 78 * chance.uniform(.75, 1.1), step = chance.uniform(-.1, .12), half = length * .13;
        // Steps above -.05 give a lighter green, by up to .17; the rest, rather less than a
        // quarter of the leaves, share one darker green.
        const Colour green = step > -.05 ? light(colour, step + .05) : shade(colour, .12);
        // The turn lasts for one leaf only; otherwise the angles would add up from leaf to leaf.
        Placed turned(pen, {.turn = turn});
        const Shape leaf = curve({{0, 0, true}, {length * .35, -half}, {length, 0, true}, {length * .35, half}});
        shadow(pen, leaf, 3, 1, 3, .35, "#04181d");
        fill(pen, leaf, linear(0, -half, 0, half, {light(green, .14), green, shade(green, .3)}));
        line(pen, {{length * .06, 0}, {length * .9, 0}}, light(green, .35), 1.3, .5);
    }
}

// ---- small buildings ----

void cottage(Pen pen, double x, double y, double scale, const Cottage& look) {
    // Far cottages fade into the air: a haze of 0 keeps the colour, and higher values bring it
    // closer to the air's colour.
    auto far = [&](Colour colour) { return mix(colour, look.air, look.haze); };
    const Colour wall = far("#f0dcb4"), roof = far(look.roof), pane = far("#ffd35a");
    Placed here(pen, {.x = x, .y = y, .scale = scale, .mirror = look.mirror});
    const Shape tiles = polygon("-4,-46 18,-53 40,-27 15,-18"), gable = polygon("-27,-17 -4,-45 17,-18", false);
    fill(pen, ellipse(10, 0, 36, 6), "#142638", .25);
    fill(pen, polygon("14,0 34,-7 34,-28 14,-22"), shade(wall, .28));
    fill(pen, polygon("-22,0 14,0 14,-22 -4,-42 -22,-22"), vertical(-42, 0, {light(wall, .2), wall}));
    shadow(pen, tiles, 2, 0, 2, .3);
    fill(pen, tiles, linear(0, -50, 30, -20, {light(roof, .1), shade(roof, .18)}));
    // Rows of tiles run parallel to the ridge, part of the way down both sloping edges. At .3 a
    // row starts at 1.7, -37.6 and ends at 24.6, -45.2.
    for (double share : {.3, .6}) {
        stroke(pen, straight({{{-4 + 19 * share, -46 + 28 * share}, {18 + 22 * share, -53 + 26 * share}}}), shade(roof, .35), 1,
               .6);
    }
    stroke(pen, gable, shade(roof, .12), 4.4);
    stroke(pen, polygon("-27,-18.5 -4,-46.5", false), light(roof, .45), 1.3);
    for (const Shape& window : {box(-16, -17, 6, 8, 1), box(2, -17, 6, 8, 1), box(-7, -31, 5.4, 7, 2)})
        fill(pen, window, pane);
    fill(pen, box(-7, -12, 7, 12, 3), far("#925535"));
    fill(pen, polygon("21,-6 26,-8 26,-17 21,-15.5"), shade(pane, .1));
    fill(pen, box(16, -62, 6, 14, 1), far("#a0786b"));
}

void fence(Pen pen, const Outline& corners) {
    const Colour colour = "#d39955";
    // Each pair of neighbouring corners makes a stretch, so fewer than two corners draw nothing.
    for (size_t c = 1; c < corners.size(); ++c) {
        const Point &a = corners[c - 1], &b = corners[c];
        for (double height : {11 * .35, 11 * .75}) {
            stroke(pen, straight({{{a.x, a.y - height + .8}, {b.x, b.y - height + .8}}}), shade(colour, .5), 3);
            stroke(pen, straight({{{a.x, a.y - height}, {b.x, b.y - height}}}), colour, 1.9);
        }
        // Posts stand about 11 apart, with at least two gaps in a stretch: 60 long gives 5 gaps
        // and 6 posts. Both ends get a post, so a shared corner is painted twice in the same
        // place.
        const int count = std::max(2, int(std::hypot(b.x - a.x, b.y - a.y) / 11));
        for (int i = 0; i <= count; ++i) {
            const double x = std::lerp(a.x, b.x, double(i) / count), y = std::lerp(a.y, b.y, double(i) / count);
            fill(pen, box(x - 2.2, y - 11.6, 4.6, 12.8, 1.4), shade(colour, .5));
            fill(pen, box(x - 1.8, y - 11, 3.2, 11, 1.2), light(colour, .12));
        }
    }
}

void lastCoat(Pen pen, const LastCoat& look, double width) {
    // The sizes below are meant for a picture 960 wide; at 1920 they double. The width must be
    // above zero, as cairo cannot scale by zero.
    const double wide = width / 960;
    // Both floods blend with what is already painted, so this has to come after the scenery. The
    // warm light goes before the scaling, because its centre is given in the picture's own units.
    flood(pen,
          radial(look.x, look.y, 912 * wide,
                 {{0, look.warm, look.warmAlpha}, {.55, look.warm, look.warmAlpha * .35}, {1, look.warm, 0}}),
          CAIRO_OPERATOR_SOFT_LIGHT);
    Placed here(pen);
    // Stretches only sideways, so the dark edge becomes an ellipse on a wide picture while its
    // height stays. The middle is left untouched up to .62 of the radius, about 429.
    cairo_scale(pen, wide, 1);
    flood(pen, radial(441.6, 281.6, 691.2, {{0, WHITE, 0}, {.62, WHITE, 0}, {1, look.dark, look.darkAlpha}}),
          CAIRO_OPERATOR_MULTIPLY);
}
