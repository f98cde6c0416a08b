/*
 * Paints frames, bars, badges and small signs onto the pen, mostly as dark ink below and colour
 * above. Many of them are drawn in fixed coordinates and brought to size by a placement, so their
 * line widths grow along with them. An icon goes between itemGround and itemFrame: the ground lies
 * under it, and the frame is a ring that leaves the middle open. Both frames share one routine for
 * their ornaments, fed with a table of measures for each. Quality and rank are used as indexes
 * without a check, so callers must keep them in range.
 */
#include "sandbox/content/kit/Marks.h"

#include "sandbox/content/kit/Panels.h"

#include <algorithm>
#include <cmath>

void bar(Pen pen, double x, double y, double w, double h, double share, Colour colour) {
    Shape shape = box(x, y, w, h, h / 2);
    fill(pen, box(x - 1.6, y - 1.6, w + 3.2, h + 3.2, h / 2 + 1.6), INK);
    fill(pen, shape, vertical(y, y + h, {"#1c0d1a", "#3d2638"}));
    // An empty trough ends here. Any other share is cut to the rounded trough by the clip below,
    // so the fill can have square ends and a share above 1 does not run out.
    if (!share) return;
    Clipped inside(pen, shape);
    barFill(pen, x, y, w * share, h, colour);
}

void barFill(Pen pen, double x, double y, double w, double h, Colour colour) {
    fill(pen, box(x, y, w, h), vertical(y, y + h, {{0, light(colour, .45)}, {.45, colour}, {1, shade(colour, .35)}}));
    // The shine keeps 2 clear at both ends; a fill narrower than 4 would give it a negative width,
    // hence the floor of 0.
    fill(pen, box(x + 2, y + h * .16, std::max(0., w - 4), h * .2, h * .1), WHITE, .5);
}

Paint qualityEdge(Colour colour, double size) {
    // The gradient starts at 0, 0, so it fits only when the pen has already been moved to the
    // frame's corner. size is the frame's size in those coordinates, 90 or 100, not its size on
    // the page.
    return linear(0, 0, 60, size, {{0, light(colour, .75)}, {.3, colour}, {.62, shade(colour, .12)}, {1, shade(colour, .42)}});
}

void itemGround(Pen pen, double x, double y, double size, int quality) {
    const Colour colour = QUALITY[quality], ground = mix(shade(colour, .55), "#1a2c4d", .35);
    Placed here(pen, {x, y, size / 90});
    Shape inside = box(4, 4, 82, 82, 8);
    fill(pen, inside, radial(45, 40, 56, {mix(colour, ground, .42), ground, shade(ground, .35)}));
    // The rays reach 70 from the middle and the corners are at most 58 away, so they cover the
    // whole ground and the clip trims the rest.
    Clipped within(pen, inside);
    fan(pen, 45, 45, 70, {8, .36, .2}, WHITE, .05);
}

namespace {

// The places of a frame's ornaments, and where its rim lies; measured in a square of `size`.
struct FrameLook {
    double size, middle;
    // The corners are drawn for the upper left, round their own origin. top and foot are in frame
    // coordinates; side is centred on x 0 and gets moved to either edge.
    const char *cutCorner, *leafCorner, *top, *foot, *side;
    // corner is how far the origin of a corner ornament lies from both edges.
    double corner, cornerInk, cornerLight, diamondLight, diamondInk, diamondDepth;
};
// Filled by position: the six numbers at the end follow the order of the fields from corner to
// diamondDepth.
const FrameLook ITEM{90,
                     45,
                     "-2,-2 10,-2 -2,10",
                     "-3.5,-3.5! 8,-4 17,-1! 9,2 6,6 2,9 -1,17! -4,8",
                     "45,-3.5 52,3.5 45,11 38,3.5",
                     "45,79 52,86.5 45,93.5 38,86.5",
                     "0,38 6.5,45 0,52 -6.5,45",
                     5.5,
                     1.4,
                     .22,
                     .35,
                     1.6,
                     1.6};
const FrameLook HERO{100,
                     50,
                     "-2.5,-2.5 9,-2.5 -2.5,9",
                     "-4,-4! 7,-4.5 15,-1.8! 7,1.2 4,4 1.2,7 -1.8,15! -4.5,7",
                     "50,-5 58,3.5 50,12 42,3.5",
                     "50,88 58,96.5 50,105 42,96.5",
                     "0,42 7,50 0,58 -7,50",
                     5,
                     1.6,
                     .25,
                     .4,
                     1.7,
                     1.8};

// Quality 0 stays plain, 1 and 2 get cut corners, 3 and up get leaves instead. Then the diamonds
// add up: the top one at 4, the foot at 5, both sides at 6.
void ornaments(Pen pen, const FrameLook& look, int quality) {
    const Colour colour = QUALITY[quality];
    if (quality < 1) return;
    Shape corner = quality >= 3 ? curve(look.leafCorner) : polygon(look.cutCorner);
    for (Corner c : CORNERS) {
        Placed here(pen,
                    {c.right > 0 ? look.corner : look.size - look.corner, c.down > 0 ? look.corner : look.size - look.corner});
        // Signs of 1 and -1 mirror the upper left ornament into the other corners. This has to
        // follow the placement, so that it turns about the ornament's own origin.
        cairo_scale(pen, c.right, c.down);
        cut(pen, corner, light(colour, look.cornerLight), look.cornerInk, 0, .9);
    }
    std::vector<Shape> diamonds;
    if (quality >= 4) diamonds.push_back(polygon(look.top));
    if (quality >= 5) diamonds.push_back(polygon(look.foot));
    if (quality >= 6) {
        for (double side : {3.5, look.size - 3.5})
            diamonds.push_back(polygon(Outline(look.side).moved(side, 0)));
    }
    for (const Shape& diamond : diamonds) {
        cut(pen, diamond, light(colour, look.diamondLight), look.diamondInk, look.diamondDepth, .9);
    }
}

}  // namespace

void itemFrame(Pen pen, double x, double y, double size, int quality) {
    const Colour colour = QUALITY[quality];
    Placed here(pen, {x, y, size / 90});
    // The ink ring runs from 1 to 8 and the coloured one from 2.8 to 7, which leaves a dark line
    // on either side of the colour. The ground ends at 4, hidden beneath the ring.
    fillBetween(pen, box(1, 1, 88, 88, 11), box(8, 8, 74, 74, 5.4), INK);
    fillBetween(pen, box(2.8, 2.8, 84.4, 84.4, 9.5), box(7, 7, 76, 76, 6), qualityEdge(colour, 90));
    stroke(pen, box(5, 5, 80, 80, 7.6), light(colour, .6), 1, .55);
    ornaments(pen, ITEM, quality);
}

void heroFrame(Pen pen, double x, double y, double size, int quality) {
    const Colour colour = QUALITY[quality];
    Placed here(pen, {x, y, size / 100});
    fillBetween(pen, box(0, 0, 100, 100, 14), box(9, 9, 82, 82, 6.5), INK);
    fillBetween(pen, box(1.4, 1.4, 97.2, 97.2, 13), box(7.5, 7.5, 85, 85, 7.5), qualityEdge(colour, 100));
    stroke(pen, box(3.8, 3.8, 92.4, 92.4, 11), light(colour, .7), 1, .6);
    ornaments(pen, HERO, quality);
}

void sunburst(Pen pen, double x, double y, double radius, Colour colour, double strength) {
    // Rays and core both start at full strength in the middle, so there they add up; the core has
    // faded out at .8 of the radius.
    const Stops fading{{0, colour, strength}, {1, colour, 0}};
    const double core = radius * .8;
    fan(pen, x, y, radius, {14}, radial(x, y, radius, fading));
    fill(pen, ellipse(x, y, core), radial(x, y, core, fading));
}

void starRow(Pen pen, double x, double y, int reached, double size, double gap, int total) {
    // Without a total only the reached stars are shown, and 0 reached paints nothing.
    if (!total) total = reached;
    for (int i = 0; i < total; ++i) {
        // Centres the row for odd and even totals: with a gap of 20, five stars lie at -40 to 40
        // and four at -30, -10, 10 and 30.
        Shape shape = star(x + (i - (total - 1) / 2.) * gap, y, size, size * .48);
        const double ink = std::max(1.3, size * .17);
        if (i < reached)
            cut(pen, shape, STAR_YELLOW, ink, size * .2, size * .09);
        else
            cut(pen, shape, GREY_MARK, ink, size * .18, 0);
    }
}

void rankBadge(Pen pen, double x, double y, int rank, double scale) {
    static const Colour metals[] = {"#c66f2e", BLADE, GOLD, "#45d2e6", "#bc58f2", "#ff386b"};
    const Colour metal = metals[rank];
    Placed here(pen, {x, y, scale});
    // The wings come before the shield so that it covers their roots.
    if (rank >= 2) {
        for (bool mirror : {false, true}) {
            cut(pen, curve("14,-10! 26,-20 38,-18! 33,-12 36,-6! 29,-4 31,3! 22,4 14,8!", 0, 0, 1, mirror), light(metal, .35),
                1.9, 2.2, 1);
        }
    }
    cut(pen, curve("0,-25! 11,-20 21,-20! 21,-3 15,14 0,26! -15,14 -21,-3 -21,-20! -11,-20"), metal, 2.2, 3.6, 1.5);
    cut(pen, curve("0,-18.5! 8,-15 15.6,-15! 15.5,-3 11,9.5 0,18.6! -11,9.5 -15.5,-3 -15.6,-15! -8,-15"), shade(metal, .52), 1.5,
        0, 0);
    // One to three chevrons, stacked upwards in steps of 8. The count starts again at rank 3, so
    // ranks 1 and 4 both have two and differ by metal, wings and star.
    for (double i = 0; i <= rank % 3; ++i) {
        line(pen, {{-7, 5 - 8 * i, true}, {0, 11 - 8 * i, true}, {7, 5 - 8 * i, true}}, light(metal, .7), 3.2);
    }
    if (rank >= 4) cut(pen, star(0, -24, 8, 3.8), CROWN_YELLOW, 1.7, 1.6, .9);
}

void newBadge(Pen pen, double x, double y, const std::string& word, double scale) {
    Placed here(pen, {x, y, scale});
    Shape seal = star(0, 0, 22, 17, 12);
    shadow(pen, seal, 3, 0, 2, .5);
    cut(pen, seal, "#ff242f", 2, 3, 1.2);
    text(pen, word, 0, 0, 19, {.colour = {Colour("#fff4c0")}});
}

void alertMark(Pen pen, double x, double y, double radius) {
    cut(pen, ellipse(x, y, radius), "#ff332a", 1.8, 2, 1);
    text(pen, "!", x, y, radius * 1.53);
}

void waitingRing(Pen pen, double x, double y) {
    for (int i = 0; i < 10; ++i) {
        // Starts at the top and goes clockwise. The first bead has radius 2.4 and no glow, the
        // tenth has 5.6 and the full glow.
        double angle = i * TURN / 10 - TURN / 4, share = i / 9., radius = 2.4 + 3.2 * share;
        double bx = x + 26 * std::cos(angle), by = y + 26 * std::sin(angle);
        glow(pen, ellipse(bx, by, radius), 4, .6 * share, "#ffc221");
        fill(pen, ellipse(bx, by, radius + 1), INK, .3 + .7 * share);
        fill(pen, ellipse(bx, by, radius), mix("#556991", "#ffd63f", share));
    }
    cut(pen, star(x, y, 11.44, 3.9, 4), GOLD, 1.7, 1.5, .8);
}

void padlock(Pen pen, double x, double y, double scale) {
    Placed here(pen, {x, y, scale});
    const Outline shackle = "-8.5,-2! -8.5,-10 0,-18.5 8.5,-10 8.5,-2!";
    // The shackle's ends reach down to -2 and the body starts at -4, so the body must be painted
    // after it to hide them.
    line(pen, shackle, INK, 9);
    line(pen, shackle, BLADE, 4.8);
    cut(pen, box(-14, -4, 28, 21, 4), GOLD, 2.2, 3.4, 1.3);
    fill(pen, together({ellipse(0, 4.4, 3), polygon("-1.6,5 1.6,5 2.4,12 -2.4,12")}), "#4d1d18");
}

void tick(Pen pen, double x, double y, double scale) {
    Placed here(pen, {x, y, scale});
    line(pen, "-14,0! -4,10! 15,-12!", INK, 11);
    line(pen, "-14,0! -4,10! 15,-12!", "#82ed30", 6.6);
    line(pen, "-13,-1.4! -4,7.6! 14,-13!", "#d6ff9a", 1.6, .8);
}

void stamp(Pen pen, double x, double y, double w, double h, const std::string& word, Colour colour) {
    Placed here(pen, {.x = x + w / 2, .y = y + h / 2, .turn = -.1});
    const double bw = w * .94, bh = h * .8;
    fill(pen, box(-bw / 2, -bh / 2, bw, bh, 5), "#fff5d0", .88);
    stroke(pen, box(-bw / 2 + 1, -bh / 2 + 1, bw - 2, bh - 2, 5), colour, 2.4);
    stroke(pen, box(-bw / 2 + 4, -bh / 2 + 4, bw - 8, bh - 8, 3), colour, 1, .8);
    // The width at size 1 tells how large the word may be to leave 12 free across. With w 100 and
    // h 40, a word 5 wide at size 1 gets about 16.4 instead of the 19.8 that the height allows.
    // The .01 prevents a division by zero for an empty word.
    const double size = std::min(bh * .62, (bw - 12) / (textWidth(pen, word, 1) + .01));
    text(pen, word, 0, 0, size, {.colour = {colour}});
}
