// What lies in a bag beside gear: materials, potions, tickets, boxes.
#include "sandbox/content/icons/Icons.h"

#include <cmath>
#include <tuple>

namespace {

// The bottle grows by .08 a grade, from .84 at grade 1 to full size at grade 3 and 1.32 at grade
// 7. Grade 1 also sits 4 lower.
void potion(Pen pen, Colour colour, int grade) {
    Placed here(pen, {0, grade == 1 ? 4. : 0., .76 + .08 * grade});
    const Shape liquid = curve("-21,7! -10,4 0,8 10,11 21,7! 22,16 14,27 0,30 -14,27 -22,16");
    cut(pen, curve("-8,-17! 8,-17! 8,-9 20,2 24,16 15,29 0,32 -15,29 -24,16 -20,2 -8,-9"), "#cfecf6", 2.4, 4, 1.4);
    fill(pen, liquid, vertical(4, 30, {light(colour, .3), colour, shade(colour, .3)}));
    uncovered(pen, liquid, -2, -4, shade(colour, .32), .8);
    // Follows the first five points of liquid, its surface, so the two have to change together.
    line(pen, "-21,7 -10,4 0,8 10,11 21,7", light(colour, .75), 1.8);
    // The first entry fixes the type that the bare braces after it take on. Its numbers need their
    // decimal points, or the values of the others would become whole too. The same holds for the
    // other loops of this kind.
    for (auto [x, y, radius] : {std::tuple(-7., 17., 2.6), {5., 21., 1.8}, {8., 14., 1.4}}) {
        fill(pen, ellipse(x, y, radius), WHITE, .5);
    }
    line(pen, "-17,4 -20,11 -18,19", WHITE, 3.4, .85);
    cut(pen, box(-11, -21, 22, 6, 2.5), "#ebf8fb", 2, 2, .9);
    cut(pen, box(-7, -31, 14, 11, 2.5), "#c57d41", 2, 2.4, 1);
    cut(pen, curve("-9,-10! 9,-10! 10,-5! 0,-3 -10,-5!"), GOLD, 1.8, 1.6, .8);
    if (grade >= 3) cut(pen, star(0, 18, 7, 3.2), "#fffab9", 1.2, 0, 0, {.ink = shade(colour, .5)});
}

// Crystals on a rock; more of them and taller with the grade.
void stone(Pen pen, Colour colour, int grade) {
    struct Crystal {
        const char* outline;
        double dim;
    };
    // From back to front: the two at the sides are dimmer, and the tall one in the middle comes
    // last and covers their inner edges.
    static const Crystal crystals[] = {
        {"-20,26 -28,8 -18,-4 -8,10 -6,28", .18}, {"20,26 27,2 17,-10 8,8 5,28", .1}, {"-12,28 -14,-14 -2,-32 11,-16 12,28", 0}};
    if (grade >= 4) glow(pen, ellipse(0, -6, 22), 8, .7, colour);
    // Grade 1 leaves out the first crystal and shows two; all others show three.
    for (int i = grade == 1 ? 1 : 0; i < 3; ++i) {
        auto& [outline, dim] = crystals[i];
        // Stretching and shifting balance each other, so that the foot stays near 28 while the tip
        // rises. For the middle crystal grade 1 gives a foot of 28 * .76 + 6.4 = 27.7 and a tip of
        // -17.9; grade 5 leaves the outline as it is, with its tip at -32.
        const Outline corners = Outline(outline).scaled(1, .7 + .06 * grade).moved(0, 8 - 1.6 * grade);
        const Shape shape = polygon(corners);
        double middle = 0;
        // The mean x of the corners, where the shaded side begins: for the middle crystal -5 / 5 =
        // -1.
        for (auto& corner : corners)
            middle += corner.x / corners.size();
        cut(pen, shape, shade(colour, dim), 2.3, 0, 0);
        // The shade and the light below are drawn larger than the crystal, and this trims them to
        // it. It ends with each turn of the loop, so the next crystal is not cut by this one.
        Clipped inside(pen, shape);
        fill(pen, box(middle + 1, -40, 40, 80), shade(colour, dim + .26));
        // Built from the first three corners, so their order in the table decides which side is
        // lit. The first and last outline begin at the lower left and are lit there; the second
        // begins at the lower right, and its light falls over the shade.
        fill(pen, polygon({corners[1], corners[2], {middle - 3, 30}, {corners[0].x, 30}}), light(colour, .55 - dim));
    }
    // Drawn after the crystals, so that the rock hides their feet.
    cut(pen, curve("-27,31! -24,22 -12,20 0,23 13,20 25,23 28,31!"), "#7b6779", 2.2, 3, 1.2);
    fill(pen, star(-4, -14, 6, 1.6, 4), WHITE);
}

void badge(Pen pen, Colour colour, int grade) {
    if (grade >= 3) {
        for (bool mirror : {false, true}) {
            cut(pen, curve("16,-8! 27,-22 33,-20! 30,-13 34,-6! 29,-2 31,6! 24,8 16,10!", 0, 0, 1, mirror), GOLD, 2, 2.2, 1);
        }
    }
    cut(pen, curve("-12,10! 12,10! 14,33! 0,25! -14,33!"), RED_CLOTH, 2.2, 3, 1.2);
    cut(pen, grade % 2 ? star(0, -4, 25, 20, 12) : ellipse(0, -4, 23), GOLD, 2.4, 4, 1.6);
    cut(pen, ellipse(0, -4, 16), colour, 1.8, 3, 1.2);
    // A star more for every second grade: one for 1 and 2, two for 3 and 4, three for 5 and 6,
    // four for 7. They stand 10 apart round the middle, three of them at -10, 0 and 10, and a
    // single one is drawn larger.
    for (int i = 0, shown = (grade + 1) / 2; i < shown; ++i) {
        cut(pen, star((i - (shown - 1) / 2.) * 10, -4, shown == 1 ? 9.5 : 6, shown == 1 ? 4.4 : 2.8), "#fffab9", 1.3, 0, 0);
    }
}

void ingot(Pen pen, Colour colour, int) {
    // The bar behind, darker; the front bar is drawn over its lower part and gets a light top
    // face.
    cut(pen, polygon("-16,-22 8,-26 27,-10 28,2 2,8 -18,-8"), shade(colour, .12), 2.3, 3, 1.2);
    cut(pen, polygon("-30,10 -22,-2 12,-4 24,8 26,22 -28,26"), colour, 2.4, 5, 1.4);
    fill(pen, polygon("-20,-1 11,-3 20,7 -27,9"), light(colour, .5));
    fill(pen, star(-10, 3, 7, 1.8, 4), WHITE);
}

void wood(Pen pen, Colour colour, int) {
    // The upper log is the shorter one and comes first, so the lower one lies in front of it. Each
    // has its own place, which ends with the turn of the loop.
    for (auto [x, y, length] : {std::tuple(-3., -11., 44.), {0., 11., 50.}}) {
        Placed here(pen, {.x = x, .y = y, .turn = -.2});
        cut(pen, box(-length / 2, -9.5, length, 19, 6), colour, 2.4, 4, 1.4);
        // The grain is the same for both logs and not scaled with the length. It reaches 12, just
        // short of the cut end of the shorter log, which begins at 22 - 3 - 6.5 = 12.5; a log
        // shorter than this one would have its grain run under the end.
        folds(pen, "-14,-4 4,-5/-10,2 12,1/-18,5 -4,6", shade(colour, .35), 1.5);
        cut(pen, ellipse(length / 2 - 3, 0, 6.5, 9.5), light(colour, .5), 2.2, 0, 0);
        stroke(pen, ellipse(length / 2 - 3, 0, 3, 5), shade(colour, .2), 1.4);
    }
}

void cloth(Pen pen, Colour colour, int) {
    cut(pen, curve("-27,-4! -20,-14 20,-16 28,-6! 27,18 20,24 -22,24 -28,16"), colour, 2.4, 5, 1.5);
    // The upper fold covers the top edge of the pile, and the ribbon, drawn last, runs over both.
    cut(pen, curve("-27,-4! -22,-20 -8,-25 14,-24 28,-12! 26,-2 0,2 -27,-4!"), light(colour, .16), 2.3, 3, 1.4);
    folds(pen, "-26,6 0,9 27,4/-26,14 0,17 26,12", shade(colour, .35), 1.6);
    cut(pen, box(-5, -26, 10, 51, 2), GOLD, 2, 2, 1);
}

void gem(Pen pen, Colour colour, int) {
    const Outline outline = "-17,-20 17,-20 31,-4 0,28 -31,-4";
    cut(pen, polygon(outline), colour, 2.5, 0, 0);
    struct Facet {
        const char* corners;
        double step;
    };
    // The facets share their corners with the outline above and have to move with it. The triangle
    // in the middle below, from -12 to 12 and down to 28, has no entry and keeps the plain colour
    // of the stone.
    for (auto [corners, step] : {Facet{"-31,-4 -12,-4 0,28", .2},
                                 {"31,-4 12,-4 0,28", -.34},
                                 {"-17,-20 17,-20 12,-4 -12,-4", .5},
                                 {"-17,-20 -31,-4 -12,-4", .8},
                                 {"17,-20 31,-4 12,-4", .1}}) {
        fill(pen, polygon(corners), tone(colour, step));
    }
    fill(pen, star(-13, -12, 7, 1.8, 4), WHITE);
}

void fang(Pen pen, Colour colour, int) {
    // Two teeth leaning opposite ways, the larger one in front. The leather cuff comes after each
    // tooth and hides the edge of its root.
    for (auto [x, turn, size] : {std::tuple(-9., -.3, .85), {8., .25, 1.}}) {
        Placed here(pen, {x, 0, size, turn});
        cut(pen, curve("-11,-24! 10,-26! 12,0 0,31! -10,4"), light(colour, .4), 2.4, 5, 1.4);
        cut(pen, box(-13, -29, 26, 10, 4), LEATHER, 2.2, 2.4, 1);
    }
}

void hide(Pen pen, Colour colour, int) {
    cut(pen,
        curve("-12,-30! 0,-24 12,-30! 16,-18 30,-22! 24,-4 22,8 31,22! 16,20 8,31! 0,26 -8,31! -16,20 -31,22! -22,8 -24,-4 "
              "-30,-22! -16,-18"),
        colour, 2.4, 5, 1.5);
    for (auto [x, y, r] : {std::tuple(-10., -8., 4.), {8., -12., 3.4}, {2., 2., 4.4}, {-9., 11., 3.4}, {12., 8., 3.6}}) {
        // Flattened to .8 of their width, so a spot of radius 4 is only 3.2 high.
        fill(pen, ellipse(x, y, r, r * .8), shade(colour, .5), .85);
    }
}

void horn(Pen pen, Colour colour, int) {
    cut(pen, curve("-28,14! -8,20 18,6 30,-28! 22,-10 2,-4 -22,-6!"), light(colour, .35), 2.4, 5, 1.5);
    folds(pen, "-14,-5 -12,16/-2,-5 3,15/10,-8 16,8", shade(colour, .35), 1.8);
    // Closes the thick end at the left and covers the edge of the outline there, so it has to come
    // last.
    cut(pen, ellipse(-25, 4, 6, 11), shade(colour, .3), 2.2, 2, 1);
}

void scale(Pen pen, Colour colour, int) {
    struct Scale {
        double x, y, dim;
    };
    // Ordered like tiles on a roof, from the top one down, so that each lower scale overlaps those
    // above it. The dimming falls from .16 to 0 on the way, which lets the lowest one stand out in
    // front.
    for (auto [x, y, dim] : {Scale{0, -14, .16}, {-14, 2, .08}, {14, 2, .1}, {0, 14, 0}}) {
        cut(pen, curve("-15,-12! 0,-17 15,-12! 14,4 0,17! -14,4", x, y), shade(colour, dim), 2.3, 4, 1.4);
        line(pen, Outline("0,-13 0,9").moved(x, y), shade(colour, .4), 1.6, .7);
    }
}

void feather(Pen pen, Colour colour, int) {
    // Laid down before the pen is turned, so its position is that of the icon and not of the
    // feather.
    glow(pen, ellipse(2, -4, 18), 8, .6, colour);
    Placed here(pen, {.x = -1, .y = 1, .turn = .6});
    cut(pen, curve("0,32! -5,20 -13,14! -10,10 -15,2! -11,-2 -14,-12! -6,-28 3,-34! 14,-20 14,-6! 10,-2 14,6! 8,12 9,18! 4,22"),
        colour, 2.4, 4, 1.5);
    line(pen, "0,33 1,0 3,-26", "#fff1b0", 2.4);
    folds(pen, "1,6 -8,0/2,-4 -7,-12/1,8 9,0/2,-6 9,-14", light(colour, .6), 1.5);
}

void key(Pen pen, Colour colour, int) {
    // Turns the whole key by about 42 degrees; everything after it is laid out as if the key stood
    // upright, with its bit at the lower right.
    Placed here(pen, {.turn = .74});
    cut(pen, box(-4, -8, 8, 40, 2), GOLD, 2.3, 2.4, 1.1);
    for (double y : {16., 25.})
        cut(pen, box(2, y, 13, 6, 1.5), GOLD, 2.1, 1.6, .8);
    for (int i = 0; i < 3; ++i) {
        // The petals turn round 0, -17, the middle of the bow, within the turn of the key itself.
        // The stone drawn afterwards has the same middle and covers the place where they meet.
        Placed petal(pen, {.x = 0, .y = -17, .turn = i * TURN / 3});
        cut(pen, ellipse(0, -9, 8), GOLD, 2.2, 2.4, 1.1);
    }
    cut(pen, ellipse(0, -17, 9), colour, 2, 3, 1.2);
    fill(pen, ellipse(-3, -20, 2.4), WHITE, .9);
}

void torch(Pen pen, Colour colour, int) {
    // As this comes before the place is set, the glow does not follow the torch. Moving or turning
    // the torch means moving the glow as well, or it will no longer lie behind the flame.
    glow(pen, ellipse(6, -16, 15), 9, .9, colour);
    Placed here(pen, {-3, 6, 1, .3});
    cut(pen, polygon("-5,-2 5,-2 3,29 -3,29"), WOOD, 2.3, 2.4, 1);
    cut(pen, curve("-10,-9! 10,-9! 7,2! -7,2!"), BLADE, 2.2, 2.4, 1.1);
    cut(pen, curve("-9,-9! -13,-22 -4,-29 0,-40! 6,-31 13,-22 9,-9!"), colour, 2.3, 0, 0);
    fill(pen, curve("-5,-10! -7,-18 0,-28! 7,-18 5,-10!"), "#ffe45a");
}

void ticket(Pen pen, Colour colour, int) {
    Placed here(pen, {.turn = -.3});
    // The notches at both ends reach in to 25; the frame drawn next ends at 22 and so stays clear
    // of them.
    cut(pen, curve("-30,-16! 30,-16! 30,-5! 25,0 30,5! 30,16! -30,16! -30,5! -25,0 -30,-5!"), colour, 2.4, 4, 1.5);
    stroke(pen, box(-22, -11, 44, 22, 3), "#ffe7a0", 1.6, .9);
    cut(pen, star(0, 0, 9.5, 4.5), "#ffe45a", 1.6, 1.4, .8);
}

void scroll(Pen pen, Colour colour, int) {
    Placed here(pen, {.turn = -.18});
    cut(pen, box(-17, -22, 34, 44, 1), PARCHMENT[1], 2.2, 3, 1.2);
    // Lines of writing: all begin at -11, and the second number is where each ends. The last stops
    // short at 4, which leaves room for the seal at 8, 11.
    for (auto [y, end] : {std::pair(-12., 10.), {-6., 8.}, {0., 11.}, {6., 4.}}) {
        line(pen, {{-11, y}, {end, y}}, "#b2732d", 1.9, .8);
    }
    // The rolls lie over the ends of the sheet, which runs from -22 to 22, and the gold knobs over
    // the ends of the rolls.
    for (double y : {-29., 19.})
        cut(pen, box(-23, y, 46, 10, 5), PARCHMENT[0], 2.2, 2.6, 1.2);
    for (double x : {-27., 22.}) {
        for (double y : {-30., 18.})
            cut(pen, box(x, y, 5, 12, 2), GOLD, 1.8, 1.6, .8);
    }
    cut(pen, ellipse(8, 11, 7), colour, 1.9, 2, .9);
    fill(pen, star(8, 11, 3.8, 1.7), shade(colour, .4));
}

// The colour goes unused, as meat and bone have fixed ones. The bone comes first, so that the meat
// covers its upper end between 10 and 14.
void meat(Pen pen, Colour, int) {
    Placed here(pen, {.turn = .7});
    cut(pen, curve("-4,10! 4,10! 5,24 10,26 9,32 3,31 0,34 -5,33 -6,28 -10,26 -6,22"), "#feefce", 2.2, 2, 1);
    cut(pen, curve("0,-30 16,-24 21,-8 14,8 4,14 -5,14 -15,8 -21,-8 -16,-24"), "#db6228", 2.4, 5, 1.6);
    line(pen, "-12,-18 -16,-8 -12,2", "#ffe4a7", 3, .75);
    line(pen, "6,-4 11,-10 10,-18", "#973216", 1.8);
}

void beer(Pen pen, Colour colour, int) {
    const Outline handle = "16,-6 30,-6 30,16 16,16";
    // The handle is ink below and colour above, which leaves an edge of 2.2. It is drawn before
    // the mug, whose right side at 17 covers the open ends at 16.
    line(pen, handle, INK, 9);
    line(pen, handle, "#d08a45", 4.6);
    cut(pen, box(-21, -16, 38, 46, 5), colour, 2.4, 5, 1.5);
    for (double x : {-12., 3.})
        line(pen, {{x, -4}, {x, 26}}, shade(colour, .35), 2);
    for (double y : {-3., 21.})
        cut(pen, box(-23, y, 42, 6, 2), BLADE, 1.9, 1.6, .8);
    // The foam comes last and hides the upper rim of the mug at -16 and the tops of the staves.
    cut(pen, curve("-24,-8! -29,-18 -20,-25 -12,-30 -2,-28 8,-31 17,-25 22,-17 18,-8! 12,-12 4,-7 -6,-12 -14,-6"), "#fffbe8", 2.3,
        3, 1);
}

void chest(Pen pen, Colour colour, int) {
    cut(pen, box(-28, -2, 56, 28, 4), colour, 2.4, 5, 1.4);
    for (double y : {8., 17.})
        line(pen, {{-27, y}, {27, y}}, shade(colour, .35), 1.5);
    cut(pen, curve("-29,1! -29,-12 -20,-24 0,-27 20,-24 29,-12 29,1!"), light(colour, .1), 2.4, 4, 1.6);
    line(pen, "-28,-9 0,-13 28,-9", shade(colour, .35), 1.5);
    // The strap is 7 wide and shifted by x, so -20 and 13 give -20 to -13 and 13 to 20, the same
    // on both sides. It runs over lid and body alike, and the seam and the lock then lie on top.
    for (double x : {-20., 13.})
        cut(pen, curve("0,27! 0,-10 1,-24! 7,-25! 7,-10 7,27!", x), GOLD, 1.8, 1.8, .9);
    cut(pen, box(-30, -3, 60, 6, 2), GOLD, 1.8, 1.8, .9);
    cut(pen, curve("-8,-6! 8,-6! 8,6 0,13 -8,6"), light(GOLD, .25), 2, 2, 1);
    fill(pen, together({ellipse(0, 0, 2.3), polygon("-1.4,0 1.4,0 2,6 -2,6")}), "#4d1d18");
}

void openChest(Pen pen, Colour colour, int) {
    // Built from back to front: lid, dark inside, glow, coins, and then the body. The front wall
    // begins at 0 and hides the lower part of the nearest coins, so that they seem to lie within;
    // drawn earlier, it would leave them floating in front.
    cut(pen, curve("-27,-2! -32,-20 -22,-33 0,-36 22,-33 32,-20 27,-2!"), shade(colour, .25), 2.4, 0, 1.4);
    cut(pen, curve("-22,-4! -24,-18 -15,-26 0,-28 15,-26 24,-18 22,-4!"), "#4d1d18", 1.6, 0, 0);
    glow(pen, ellipse(0, -4, 24, 12), 9, 1, "#ffd83a");
    for (auto [x, y] : {std::pair(-14., -5.), {-5., -9.}, {6., -8.}, {15., -4.}, {-9., -1.}, {1., -3.}, {10., -1.}}) {
        cut(pen, ellipse(x, y, 6.5), SUN_YELLOW, 1.6, 1.6, .9);
    }
    cut(pen, box(-29, 0, 58, 27, 4), colour, 2.4, 5, 1.4);
    for (double y : {10., 18.})
        line(pen, {{-28, y}, {28, y}}, shade(colour, .35), 1.5);
    for (double x : {-20., 13.})
        cut(pen, box(x, 1, 7, 26, 1), GOLD, 1.8, 1.8, .9);
    cut(pen, box(-31, -2, 62, 6, 2), GOLD, 1.8, 1.8, .9);
}

void gift(Pen pen, Colour colour, int) {
    // A box strong in both red and green, such as a yellow one, gets a red band, since the usual
    // yellow would hardly show on it. The box #ff4450 has a green of about .27 and keeps the
    // yellow band.
    const Colour band = colour.r > .9 && colour.g > .7 ? Colour("#f43a52") : CROWN_YELLOW;
    cut(pen, box(-22, -6, 44, 30, 3), colour, 2.4, 5, 1.4);
    cut(pen, box(-26, -15, 52, 13, 3), light(colour, .14), 2.3, 3, 1.4);
    cut(pen, box(-5.5, -15, 11, 39, 1), band, 1.9, 2, .9);
    for (bool mirror : {false, true}) {
        // Each loop gets its dark inside at once; the knot is drawn after both and covers the
        // place where they meet.
        cut(pen, curve("0,-15! -6,-27 -19,-30 -21,-20 -12,-15", 0, 0, 1, mirror), band, 2.1, 2.6, 1.1);
        fill(pen, curve("-5,-18! -9,-24 -16,-25 -15,-20", 0, 0, 1, mirror), shade(band, .3));
    }
    cut(pen, ellipse(0, -16.5, 5, 4.4), light(band, .3), 1.9, 1.6, .8);
}

void soul(Pen pen, Colour colour, int) {
    glow(pen, star(0, 0, 26, 13), 5, .6, colour);
    cut(pen, star(0, 0, 30, 14.4), colour, 2.4, 0, 1.5);
    // Lays two triangles on each of the five points, from the middle to the tip and to the notch
    // on either side. The first tip is at the top, a quarter turn back from the x axis, and a
    // notch lies a tenth of a turn from its tip.
    for (int i = 0; i < 5; ++i) {
        const double angle = -TURN / 4 + i * TURN / 5;
        // The two points on the right, at -18 and 54 degrees, get more shade and less light than
        // the others, as if lit from the left.
        const bool low = i == 1 || i == 2;
        for (int side : {1, -1}) {
            const double notch = angle + side * TURN / 10;
            fill(
                pen,
                polygon({{0, 0}, {30 * std::cos(angle), 30 * std::sin(angle)}, {14.4 * std::cos(notch), 14.4 * std::sin(notch)}}),
                side > 0 ? shade(colour, low ? .3 : .16) : light(colour, low ? .2 : .42));
        }
    }
    fill(pen, star(-9, -9, 5, 1.4, 4), WHITE);
}

}  // namespace

// Only potion, stone and badge change with the grade, and only meat ignores its colour. The rest
// look the same at every grade and differ by colour alone.
const std::vector<IconShape> GOODS{{"potion", potion, "#ff3a65"}, {"stone", stone, "#47b6ff"},
                                   {"badge", badge, BLUE_CLOTH},  {"ingot", ingot, STEEL},
                                   {"wood", wood, WOOD},          {"cloth", cloth, RED_CLOTH},
                                   {"gem", gem, SAPPHIRE},        {"fang", fang, TEETH},
                                   {"hide", hide, "#d9a04a"},     {"horn", horn, "#b98a55"},
                                   {"scale", scale, EMERALD},     {"feather", feather, "#ff8f1a"},
                                   {"key", key, "#a858f2"},       {"torch", torch, "#ff8f1a"},
                                   {"ticket", ticket, RED_CLOTH}, {"scroll", scroll, "#e12b2e"},
                                   {"meat", meat, "#db6228"},     {"beer", beer, "#b5642a"},
                                   {"chest", chest, "#b55d2a"},   {"openChest", openChest, "#b55d2a"},
                                   {"gift", gift, "#ff4450"},     {"soul", soul, "#bc4ff8"}};
