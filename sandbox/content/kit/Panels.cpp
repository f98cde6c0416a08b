/*
 * Paints the grounds on which other things are laid out: panels, parchment, ribbons, plates, rows
 * and fields, along with the gold edge, inner shadow and raised text that the other kit drawings
 * use too. Most shapes are stacks of filled boxes, each a little smaller than the one before, so
 * that what stays uncovered forms the rims; the order of painting is therefore part of the look.
 * Random wobble and specks come from seeded dice, so painting the same thing again gives the same
 * picture. confirmPanel is put together from the panel, the parchment and the corner leaves.
 */
#include "sandbox/content/kit/Panels.h"

#include <algorithm>
#include <cmath>

Paint goldEdge(double x0, double y0, double x1, double y1) {
    auto [bright, middle, dark] = GOLD_EDGE;
    // Middle gold brightens halfway, which gives the edge a sheen. The points are page
    // coordinates, and callers slant the gradient by ending it at only part of their width.
    return linear(x0, y0, x1, y1, {{0, bright}, {.22, middle}, {.5, light(middle, .25)}, {.78, middle}, {1, dark}});
}

void innerShadow(Pen pen, const Shape& shape, double width, double blur, double dy, double alpha, Colour colour) {
    // The stroke lies half inside and half outside the outline, and the clip removes the outer
    // half: a width of 8 darkens about 4 inwards before the blur. A bright colour makes it a glow
    // along the rim.
    Clipped inside(pen, shape);
    soft(
        pen, [&](Pen p) { stroke(p, shape, WHITE, width); }, blur, 0, dy, alpha, colour);
}

void raisedText(Pen pen, const std::string& words, double x, double y, double size, Colour colour, const char* font) {
    // The dark copy must come first, as the coloured words cover most of it. It sits 1.6 lower at
    // any text size.
    text(pen, words, x, y + 1.6, size, {.colour = {Colour("#2e0f10")}, .font = font, .alpha = .75});
    text(pen, words, x, y, size, {.colour = {colour}, .font = font});
}

void cornerLeaves(Pen pen, double x, double y, Corner corner, double scale, Colour gem) {
    static const Shape leaf = curve("1,1! 7,-4.5 17,-4.4 25,-.6 34,0! 27,3.4 19,3 13,5.6 6,7!");
    static const Outline rib = "10,.6 17,-.8 25,1";
    {
        Placed here(pen, {x, y});
        // The leaf is drawn for the upper left corner; the signs in corner mirror it into the
        // others.
        cairo_scale(pen, corner.right * scale, corner.down * scale);
        for (bool upright : {false, true}) {
            Placed side(pen);
            if (upright) {
                // Exchanges x and y, so the leaf that runs along the top edge also runs down the
                // side: its tip near 25, -.6 lands near -.6, 25.
                cairo_matrix_t swap{0, 1, 1, 0, 0, 0};
                cairo_transform(pen, &swap);
            }
            // The sign of the depth undoes the mirroring. A plain leaf has its own y flipped by
            // corner.down, an upright one by corner.right, since its y has become the page's x.
            cut(pen, leaf, GOLD, 1.5, 1.6 * (upright ? corner.right : corner.down), .8, {.slant = 0});
            line(pen, rib, "#934f0e", 1);
        }
        cut(pen, polygon("-4.2,-4.2 5.5,-5.4 7,7 -5.4,5.5"), light(GOLD, .15), 1.5, 1.6, .8, {.slant = 0});
    }
    // Painted after the mirrored block has ended, so the jewel is never flipped; that is why scale
    // and direction are worked in by hand here.
    if (gem) jewel(pen, x + .8 * corner.right * scale, y + .8 * corner.down * scale, 2.6 * scale, gem);
}

void leavesOnCorners(Pen pen, double x, double y, double w, double h, double scale, Colour gem) {
    for (Corner corner : CORNERS)
        cornerLeaves(pen, corner.right > 0 ? x : x + w, corner.down > 0 ? y : y + h, corner, scale, gem);
}

void pictureFrame(Pen pen, double x, double y, double w, double h, const Stops& band, double leafScale) {
    // Every ring reaches in to the same hole at 13, and each later one starts further in and
    // covers the rest. What remains visible is ink to 1.8, gold to 5.4, the band to 10 and gold to
    // 13. The hole itself is not painted.
    auto inset = [&](double by, double radius) { return box(x + by, y + by, w - 2 * by, h - 2 * by, radius); };
    const Shape hole = inset(13, 9);
    const Paint gold = goldEdge(x, y, x + w * .4, y + h);
    fillBetween(pen, inset(0, 17), hole, INK);
    fillBetween(pen, inset(1.8, 15.5), hole, gold);
    fillBetween(pen, inset(5.4, 12.5), hole, vertical(y, y + h, band));
    fillBetween(pen, inset(10, 10.5), hole, gold);
    leavesOnCorners(pen, x + 4.5, y + 4.5, w - 9, h - 9, leafScale);
}

namespace {

// Faint diagonal lines every 26 within the shape.
void lattice(Pen pen, const Shape& shape) {
    Clipped inside(pen, shape);
    auto [left, top, right, foot] = extents(pen, shape);
    std::vector<Outline> lines;
    // Each x gives one line in either direction, and both run as far sideways as the shape is
    // high, so the range goes beyond the right edge by that height. A shape 100 wide and 50 high
    // at left 0 takes x from -26 to 156; the clip trims what sticks out.
    for (double x = left - 26; x < right + foot - top + 26; x += 26) {
        lines.push_back({{x - (foot - top), top}, {x, foot}});
        lines.push_back({{x, top}, {x - (foot - top), foot}});
    }
    stroke(pen, straight(lines), "#cfe5ff", 1, .045);
}

}  // namespace

void panel(Pen pen, double x, double y, double w, double h, const Panel& look) {
    const double radius = look.radius;
    Shape outer = box(x, y, w, h, radius), inner = box(x + 4.2, y + 4.2, w - 8.4, h - 8.4, radius - 3.5);
    shadow(pen, outer, 9, 0, 7, .6);
    fill(pen, box(x - 1.6, y - 1.6, w + 3.2, h + 3.2, radius + 1.6), INK);
    fill(pen, outer, goldEdge(x, y, x + w * .35, y + h));
    // Leaves 3 of the gold showing; the slate starts at 4.2, so a dark line of 1.2 remains between
    // them.
    fill(pen, box(x + 3, y + 3, w - 6, h - 6, radius - 2.5), "#180e1d");
    fill(pen, inner, vertical(y, y + h, {{0, SLATE[0]}, {.35, SLATE[1]}, {1, SLATE[2]}}));
    if (look.pattern) lattice(pen, inner);
    innerShadow(pen, inner, 9, 5, 0, .5, "#050a1e");
    {
        Clipped inside(pen, inner);
        stroke(pen, straight({{{x + radius, y + 5}, {x + w - radius, y + 5}}}), "#b6d4ff", 1.2, .35);
    }
    // The floor of 2 keeps the rule's corners round when the panel's own radius is 8 or less.
    stroke(pen, box(x + 8.5, y + 8.5, w - 17, h - 17, std::max(2., radius - 6)), SLATE_RULE, 1, .42);
    // Leaves shrink when the shorter side is 120 or less.
    if (look.corners) leavesOnCorners(pen, x + 3, y + 3, w - 6, h - 6, std::min(w, h) > 120 ? .8 : .55);
}

void well(Pen pen, double x, double y, double w, double h) {
    Shape shape = box(x, y, w, h, 7);
    fill(pen, shape, "#051025", .42);
    innerShadow(pen, shape, 6, 3, 1, .55, "#000410");
    stroke(pen, box(x + .5, y + .5, w - 1, h - 1, 7), "#030a1c", 1, .7);
    // A light line just below the foot, outside the given height, makes the well look sunk into
    // its ground.
    stroke(pen, straight({{{x + 7, y + h + .6}, {x + w - 7, y + h + .6}}}), "#8ab3eb", 1, .28);
}

void parchment(Pen pen, double x, double y, double w, double h, const Parchment& look) {
    // The edge takes its numbers first and the fibres go on from there, so one more draw anywhere
    // changes everything after it for the same seed.
    Dice chance(look.seed);
    const double radius = look.radius, right = x + w, foot = y + h;
    struct Side {
        Point from, to, corner;
    };
    // The sides go round clockwise and each ends with its corner point, so the points join into
    // one closed outline without crossing.
    const Side sides[] = {{{x + radius, y}, {right - radius, y}, {right - 1.2, y + 1.2}},
                          {{right, y + radius}, {right, foot - radius}, {right - 1.2, foot - 1.2}},
                          {{right - radius, foot}, {x + radius, foot}, {x + 1.2, foot - 1.2}},
                          {{x, foot - radius}, {x, y + radius}, {x + 1.2, y + 1.2}}};
    Outline edge;
    for (auto& [from, to, corner] : sides) {
        // About one point every 22, at least three: a side 300 long gets 13.
        const int count = std::max(3, int(std::hypot(to.x - from.x, to.y - from.y) / 22));
        for (int i = 0; i < count; ++i) {
            double share = (i + .5) / count, waver = chance.uniform(-1.1, 1.1);
            // The waver moves a point only across its side. The comparison is exact because both
            // ends of an upright side are given the very same x.
            edge.push_back({std::lerp(from.x, to.x, share) + (from.x == to.x ? waver : 0),
                            std::lerp(from.y, to.y, share) + (from.y == to.y ? waver : 0)});
        }
        edge.push_back(corner);
    }
    Shape shape = smooth(edge, true);
    if (look.lifted) shadow(pen, shape, 4, 0, 3, .5);
    stroke(pen, shape, "#5d3517", 2.4);
    fill(pen, shape, vertical(y, foot, {PARCHMENT[0], PARCHMENT[1], mix(PARCHMENT[1], PARCHMENT[2], .5)}));
    // Low sheets get a narrower shade: 12 wide at a height of 60, and the full 22 from 110 up.
    innerShadow(pen, shape, std::min(22., h * .2), std::min(11., h * .1), 0, .5, "#bc7829");
    Clipped inside(pen, shape);
    // One fibre for every 900 of area, so 60 on a sheet of 300 by 180. Those that begin near the
    // right edge are cut by the clip.
    for (int i = 0; i < int(w * h / 900); ++i) {
        // Each number has its own declarator, which fixes the order of the draws; as arguments of
        // one call their order would be open.
        double fx = x + chance.random() * w, fy = y + chance.random() * h, length = chance.uniform(4, 13);
        double bend = chance.uniform(-1, 1), end = chance.uniform(-1.5, 1.5);
        Colour colour = chance.random() < .6 ? "#b2762e" : "#fffff3";
        line(pen, {{fx, fy}, {fx + length / 2, fy + bend}, {fx + length, fy + end}}, colour, .7, .22);
    }
    stroke(pen, straight({{{x + radius, y + 1.6}, {right - radius, y + 1.6}}}), WHITE, 1.4, .7);
}

// x is the middle and y the top. The tails stick out 20 on both sides and hang to 1.14 of the
// height, so the whole takes more room than w by h.
void ribbon(Pen pen, double x, double y, double w, double h, const std::string& title, double size, RibbonKind kind) {
    static const Colour colours[] = {"#cd2f27", "#2f5ea6", "#d88817"};
    const Colour colour = colours[int(kind)];
    const double left = x - w / 2, end = -w / 2 - 20, inside = -w / 2 + 18, foot = h * 1.14;
    // Measured from the ribbon's middle so that mirroring yields the other tail. The notch at .69
    // lies halfway between .24 and 1.14.
    const Outline tail{
        {end, h * .24, true}, {inside, h * .24, true}, {inside, foot, true}, {end, foot, true}, {end + 11, h * .69, true}};
    // The dark triangle between the band's foot and the tail reads as cloth folded to the back.
    const Outline fold{{-w / 2, h, true}, {inside, h, true}, {inside, foot, true}};
    shadow(pen, box(left, y, w, h, 4), 5, 0, 4, .5);
    for (bool mirror : {false, true}) {
        cut(pen, curve(tail, x, y, 1, mirror), shade(colour, .26), 1.8, 2, .8);
        fill(pen, curve(fold, x, y, 1, mirror), shade(colour, .6));
    }
    // The band comes after the tails because it has to cover their inner ends.
    cut(pen, box(left, y, w, h, 3), colour, 2, 3, 1.2);
    for (double height : {y + 4.5, y + h - 5}) {
        stroke(pen, straight({{{left + 5, height}, {left + w - 5, height}}}), "#ffcb52", 1.2, .8);
    }
    if (!title.empty()) raisedText(pen, title, x, y + h / 2, size, ON_RIBBON, SERIF);
}

void plate(Pen pen, double x, double y, double w, double h, double radius) {
    // Without a radius the ends become half circles.
    if (!radius) radius = h / 2;
    Shape outer = box(x, y, w, h, radius), inner = box(x + 2, y + 2, w - 4, h - 4, radius - 2);
    shadow(pen, outer, 3, 0, 2, .5);
    fill(pen, box(x - 1.4, y - 1.4, w + 2.8, h + 2.8, radius + 1.4), INK, .95);
    fill(pen, outer, goldEdge(x, y, x + w * .3, y + h));
    fill(pen, inner, vertical(y, y + h, {"#131e37", "#23395c"}));
    innerShadow(pen, inner, 5, 2.5, 1, .6, PICTURE_SHADOW);
}

// x is the middle and y the top. The gold side pieces begin at 28 and the plate reaches 33, so
// painting the plate later hides their inner ends.
void namePlate(Pen pen, double x, double y) {
    shadow(pen, box(x - 33, y, 66, 29, 8), 4, 0, 3, .5);
    for (bool mirror : {false, true})
        cut(pen, curve("28,3! 38,0 42.5,14.5 38,29 28,26!", x, y, 1, mirror), GOLD, 1.8, 2, .9);
    fill(pen, box(x - 34.6, y - 1.6, 69.2, 32.2, 8), INK);
    fill(pen, box(x - 33, y, 66, 29, 7), goldEdge(x - 33, y, x, y + 29));
    fill(pen, box(x - 30.6, y + 2.4, 61.2, 24.2, 5), vertical(y, y + 29, {"#35547f", "#152646"}));
    stroke(pen, straight({{{x - 25, y + 3.8}, {x + 25, y + 3.8}}}), "#9ac4ff", 1.1, .5);
}

void listRow(Pen pen, double x, double y, double w, double h, bool chosen) {
    Shape shape = box(x, y, w, h, 9);
    // Being chosen changes only light and colours; the boxes stay the same, so a row does not move
    // when it is picked.
    if (chosen)
        glow(pen, shape, 6, .7, "#ffb922");
    else
        shadow(pen, shape, 3, 0, 2, .45);
    fill(pen, box(x - 1.4, y - 1.4, w + 2.8, h + 2.8, 10), INK);
    fill(pen, shape, chosen ? goldEdge(x, y, x + w * .3, y + h) : "#4e74a6");
    fill(pen, box(x + 2, y + 2, w - 4, h - 4, 7.5),
         chosen ? vertical(y, y + h, {"#416a9f", "#233d6a"}) : vertical(y, y + h, {"#35547f", "#1e375f"}));
    stroke(pen, straight({{{x + 10, y + 3.4}, {x + w - 10, y + 3.4}}}), "#a4ccff", 1.1, .45);
}

void inputField(Pen pen, double x, double y, double w, double h) {
    Shape inner = box(x + 2.4, y + 2.4, w - 4.8, h - 4.8, 6);
    fill(pen, box(x - 1.4, y - 1.4, w + 2.8, h + 2.8, 9), INK);
    fill(pen, box(x, y, w, h, 8), goldEdge(x, y, x + w * .3, y + h));
    fill(pen, inner, vertical(y, y + h, {"#f1d697", "#ffefc4"}));
    innerShadow(pen, inner, 6, 3, 2, .45, "#824510");
}

void speechBubble(Pen pen, double x, double y, double w, double h) {
    Shape shape = [=](Pen p) {
        // Starts a fresh path, as the first arc would otherwise be joined by a line to wherever
        // the pen was. The later arcs use that joining to draw the straight sides.
        cairo_new_sub_path(p);
        cairo_arc(p, x + w - 12, y + 12, 12, -TURN / 4, 0);
        cairo_arc(p, x + w - 12, y + h - 12, 12, 0, TURN / 4);
        cairo_arc(p, x + 12, y + h - 12, 12, TURN / 4, TURN / 2);
        // The tail points left and its tip is 16 outside the box. It fits between the rounded
        // corners only from a height of about 36, where .66 of the height still ends above the
        // lower arc.
        cairo_line_to(p, x, y + h * .66);
        cairo_line_to(p, x - 16, y + h * .6);
        cairo_line_to(p, x, y + h * .4);
        cairo_arc(p, x + 12, y + 12, 12, TURN / 2, TURN * 3 / 4);
        cairo_close_path(p);
    };
    shadow(pen, shape, 4, 0, 3, .5);
    // The fill covers the inner half of this line, which leaves a rim of 2.
    stroke(pen, shape, INK, 4);
    fill(pen, shape, vertical(y, y + h, {PARCHMENT[0], PARCHMENT[1]}));
    uncovered(pen, shape, 0, -3, PARCHMENT[2], .8);
}

void tipStrip(Pen pen, double x, double y, double w, double h) {
    const double right = x + w, middle = x + w / 2;
    const Colour ground = "#050c25", thread = "#ffc249";
    // Solid from a fifth to four fifths of the width, fading to nothing at both ends: with w 400,
    // from 80 to 320.
    fill(pen, box(x, y, w, h), linear(x, 0, right, 0, {{0, ground, 0}, {.2, ground, .86}, {.8, ground, .86}, {1, ground, 0}}));
    for (double height : {y + 5, y + h - 5}) {
        fill(pen, box(x, height - .9, w, 1.8), linear(x, 0, right, 0, {{0, thread, 0}, {.5, "#ffee92"}, {1, thread, 0}}));
        cut(pen, lozenge(middle, height, 7, 4.4), GOLD, 1.4, 1.2, .6);
    }
}

void confirmPanel(Pen pen, double x, double y, double w, double h) {
    panel(pen, x, y, w, h, {14, false, false});
    // Kept free below the parchment, where the buttons go: with h 240 the parchment ends at y +
    // 170.
    constexpr double buttonBand = 70;
    parchment(pen, x + 15, y + 15, w - 30, h - 15 - buttonBand, {5, 7, false});
    for (int side : {-1, 1}) {
        // Drawn to the right and mirrored for the left, leaving 112 free in the middle. The thin
        // lines end 166 from the middle, so they stay on the parchment only if w is at least 362.
        Placed here(pen, {.x = x + w / 2 + side * 56, .y = y + 45, .mirror = side < 0});
        fill(pen, polygon("10,-1.5 110,-.3 110,.3 10,1.5"), "#b56418", .9);
        cut(pen, polygon("0,0 7,-6 14,0 7,6"), "#f23c2b", 1.6, 1.6, .9);
        cut(pen, polygon("18,0 22,-3.4 26,0 22,3.4"), GOLD, 1.3, .9, .6);
    }
    stroke(pen, straight({{{x + 40, y + 70}, {x + w - 40, y + 70}}}), PARCHMENT_RULE, 1.3, .7);
    // Comes last because the leaves reach over the parchment's corners.
    leavesOnCorners(pen, x + 3, y + 3, w - 6, h - 6, .95, RUBY);
}

void starCloth(Pen pen, double w, double h) {
    const Colour ornament = "#345289";
    flood(pen, "#122041");
    Dice chance(11);
    struct Mark {
        double x, y, size, kind;
    };
    std::vector<Mark> marks;
    for (int i = 0; i < 26; ++i) {
        // The margin of 8 keeps marks off the tile's edges, as the largest star reaches only about
        // 6.2. No mark is cut or doubled where tiles meet.
        double x = chance.uniform(8, 312), y = chance.uniform(8, 152), size = chance.uniform(.8, 2.4);
        marks.push_back({x, y, size, chance.random()});
    }
    // The same marks go into each tile of 320 by 160. The loops include w and h themselves, so a
    // cloth that ends exactly on a tile still gets the ornaments lying across its far edges.
    for (double left = 0; left <= w; left += 320) {
        for (double top = 0; top <= h; top += 160) {
            Placed tile(pen, {left, top});
            for (auto [x, y, size, kind] : marks) {
                if (kind < .35)
                    fill(pen, star(x, y, size * 2.6, size * .7, 4), "#f6ba41", .5);
                else
                    fill(pen, ellipse(x, y, size * .7), "#8ab3f0", .35);
            }
            // One ornament on the tile's corner and one in its middle, so the rows are staggered
            // across the cloth.
            for (auto [x, y] : {std::pair(0., 0.), {160., 80.}}) {
                cut(pen, star(x, y, 9, 3, 4), ornament, 0, 0, 0);
                stroke(pen, ellipse(x, y, 14), ornament, 1.2, .8);
            }
        }
    }
}
