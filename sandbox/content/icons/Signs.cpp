// Pictures that stand for a currency, a property or a place in a menu.
#include "sandbox/content/figures/Heads.h"
#include "sandbox/content/figures/Heroes.h"
#include "sandbox/content/figures/Weapons.h"
#include "sandbox/content/icons/Icons.h"
#include "sandbox/content/kit/Marks.h"

#include <cmath>

namespace {

const Colour COIN_INK = "#be6600", WRITING = "#b27831";
// Loops over this draw a part once as written and once mirrored, so the coordinates give just the
// left half.
const bool BOTH[] = {false, true};

// Drawn with a radius of about 12 and enlarged 2.5 times, which gives about 30. Colour and grade
// are ignored, so callers may pass anything for them.
void coin(Pen pen, Colour, int) {
    Placed here(pen, {.scale = 2.5});
    cut(pen, ellipse(0, 1.2, 12), shade("#f9a911", .3), 1.7, 0, 0);
    cut(pen, ellipse(0, -.4, 11.6), SUN_YELLOW, 1.2, 2, 1.2);
    stroke(pen, ellipse(0, -.4, 8.2), "#cf7703", 1.3);
    cut(pen, star(0, -.4, 5.6, 2.7), "#fff69b", .9, 0, 0, {.ink = COIN_INK});
}

void coins(Pen pen, Colour, int grade) {
    struct At {
        double x, y;
    };
    // Later places lie over earlier ones, and the first three are the bottom row, so small grades
    // show a low heap.
    static const At places[] = {{-14, 12}, {14, 12}, {0, 16}, {-8, 0}, {9, 1}, {0, -13}, {16, -8}, {-17, -6}};
    // Grade 1 gives 3 coins and grade 6 gives 8. The cap keeps grade 7 from reading a ninth place,
    // which the table doesn't have.
    for (int i = 0; i < std::min(8, grade + 2); ++i) {
        Placed here(pen, {places[i].x, places[i].y, .5});
        coin(pen, {}, 1);
    }
}

void diamond(Pen pen, Colour colour, int) {
    Placed here(pen, {.scale = 2.5});
    struct Facet {
        const char* corners;
        double step;
    };
    cut(pen, polygon("-7,-10 7,-10 13,-3 0,12 -13,-3"), colour, 1.7, 0, 0);
    // The facets lie on the flat outline cut before them. The triangle between -5,-3 and 5,-3 and
    // 0,12 has no entry and keeps the plain colour.
    for (auto [corners, step] : {Facet{"-13,-3 -5,-3 0,12", .2},
                                 {"13,-3 5,-3 0,12", -.34},
                                 {"-7,-10 7,-10 5,-3 -5,-3", .62},
                                 {"-7,-10 -13,-3 -5,-3", .85},
                                 {"7,-10 13,-3 5,-3", .12}}) {
        fill(pen, polygon(corners), tone(colour, step));
    }
}

// More and more diamonds, in the end in a chest.
void diamonds(Pen pen, Colour colour, int grade) {
    // From grade 5 a chest is drawn first and the stones over it. The shift by 6 ends with this
    // block, so the stones' places are still counted from the icon's own middle.
    if (grade >= 5) {
        Placed here(pen, {0, 6});
        icon(grade == 5 ? "openChest wood" : grade == 6 ? "openChest silver" : "openChest purple")(pen);
    }
    struct At {
        double x, y, scale;
    };
    // One row for each grade. Grades 1 to 4 show 1, 2, 3 and 5 stones, and grades 5 to 7 start
    // again with 3, 4 and 5 smaller ones that sit in the chest.
    static const std::vector<At> heaps[] = {{{0, 0, .72}},
                                            {{-12, 4, .55}, {12, 6, .55}},
                                            {{0, -12, .5}, {-14, 10, .52}, {13, 11, .52}},
                                            {{-9, -11, .45}, {10, -10, .45}, {-17, 11, .48}, {17, 12, .48}, {0, 14, .5}},
                                            {{-14, -8, .34}, {0, -12, .4}, {14, -8, .34}},
                                            {{-16, -8, .36}, {-4, -14, .4}, {8, -14, .4}, {18, -7, .34}},
                                            {{-18, -10, .4}, {-6, -18, .44}, {8, -18, .44}, {19, -9, .4}, {1, -7, .4}}};
    // The grade is the index plus one and isn't checked here, so it must be 1 to 7; another value
    // would read outside the table.
    for (auto [x, y, scale] : heaps[grade - 1]) {
        Placed here(pen, {x, y, scale});
        diamond(pen, colour, 1);
    }
}

void energy(Pen pen, Colour colour, int) {
    Placed here(pen, {.scale = 2.5});
    cut(pen, polygon("3,-13 -9,2 -2,2 -5,13 9,-3 2,-3 6,-13"), colour, 1.8, 2, 1.1);
}

void luckyStar(Pen pen, Colour colour, int) {
    // The glow goes first so that the star covers its middle. Its shape is a little smaller than
    // the star, 28 against 31, and what shows is the light that spreads past the edge.
    glow(pen, star(0, 2, 28, 14), 6, .7, colour);
    cut(pen, star(0, 2, 31, 15.5), colour, 2.5, 5, 1.8);
    for (double x : {-6., 6.})
        fill(pen, ellipse(x, 1, 2.3, 3.6), INK);
    line(pen, "-4,8 0,10.5 4,8", INK, 2);
    for (double x : {-11., 11.})
        fill(pen, ellipse(x, 6, 3, 2), "#ff7a4a", .7);
}

void vip(Pen pen, Colour, int) {
    cut(pen, polygon("-28,-20 -14,-4 0,-28 14,-4 28,-20 24,20 -24,20"), CROWN_YELLOW, 2.4, 4, 1.6);
    cut(pen, box(-26, 16, 52, 10, 3), GOLD, 2.2, 2.6, 1.2);
    // The jewels sit one unit above the three outer tips of the crown: the middle tip is at y -28
    // and its jewel at -29.
    for (auto [x, y] : {std::pair(-28., -21.), {0., -29.}, {28., -21.}})
        jewel(pen, x, y, 4, RUBY);
    jewel(pen, 0, 6, 6, "#3f7cff");
}

void bag(Pen pen, Colour, int) {
    // The handle is the same line drawn twice, wide in ink and then narrower in brown. Widths 7.4
    // and 3.6 leave a rim of 1.9 on either side. The body comes later and covers the lower ends.
    line(pen, "-9,-18 -8,-27 8,-27 9,-18", INK, 7.4);
    line(pen, "-9,-18 -8,-27 8,-27 9,-18", "#934d22", 3.6);
    for (bool mirror : BOTH)
        cut(pen, curve("-20,-2! -29,2 -29,16 -20,20!", 0, 0, 1, mirror), "#a55725", 2.2, 2.4, 1);
    // The order is from back to front: side pockets, body, flap, front pocket, clasp, keyhole.
    // Each hides the edge of the one it overlaps, so moving a line changes what seems to lie on
    // top.
    cut(pen, curve("-19,-16 0,-21 19,-16 24,2 23,19 15,25 -15,25 -23,19 -24,2"), "#cf7630", 2.4, 5, 1.6);
    cut(pen, curve("-21,-14! 0,-21 21,-14! 24,0! 12,6 0,7 -12,6 -24,0!"), "#ec9943", 2.2, 3, 1.4);
    cut(pen, box(-12, 8, 24, 13, 4), "#b5612a", 2, 2, 1);
    cut(pen, box(-4.5, 1, 9, 11, 2), GOLD, 1.9, 1.6, .9);
    fill(pen, box(-1.6, 5, 3.2, 4, 1), "#5e2a15");
}

void letter(Pen pen, Colour colour, int) {
    Placed here(pen, {.turn = -.1});
    cut(pen, box(-27, -17, 54, 37, 3), "#fff5d7", 2.4, 4, 1.4);
    // A slash in the text starts a new line, so these are the two creases that run from the lower
    // corners to the middle.
    folds(pen, "-25,18 -6,2/25,18 6,2", "#b98740", 2, 1);
    cut(pen, curve("-27,-16! 27,-16! 4,6 0,7.5 -4,6"), "#ffffec", 2.2, 0, 1);
    // The seal lies over the tip of the flap, which ends at 0, 7.5. The seal and its star are the
    // parts that take the colour asked for.
    cut(pen, ellipse(0, 5, 8.2), colour, 2.1, 2.4, 1.1);
    fill(pen, star(0, 5, 4.6, 2.2), shade(colour, .45));
}

void album(Pen pen, Colour, int) {
    cut(pen, curve("-27,-17! -14,-21 -1,-16! 1,-16! 14,-21 27,-17! 27,19! 14,16 1,21! -1,21! -14,16 -27,19!"), "#527ac8", 2.4, 4,
        1.2);
    for (bool mirror : BOTH) {
        cut(pen, curve("-23,-20! -12,-22 0,-16! 0,17! -12,12 -23,15!", 0, 0, 1, mirror), PARCHMENT[0], 1.9, mirror ? 2.4 : 1.2,
            0);
    }
    cut(pen, ellipse(-11.5, -6, 5.4, 6), "#f8a76a", 1.4, 1.2, .6);
    cut(pen, curve("-20,11! -18,3 -11,0 -5,3 -3.6,10! -11,8.6"), "#df3d2c", 1.4, 1.4, .7);
    // Each pair is a height and a length. A line climbs by 2.4 to follow the slope of the page:
    // the first runs from 5,-12 to 17,-14.4.
    for (auto [y, length] : {std::pair(-13., 12.), {-7., 14.}, {-1., 11.}, {5., 13.}}) {
        line(pen, {{5, y + 1}, {5 + length, y - 1.4}}, WRITING, 1.9);
    }
}

void taskList(Pen pen, Colour, int) {
    {
        // The extra braces end this turn before the quill is placed; without them the quill would
        // be tilted and shifted along with the sheet.
        Placed here(pen, {.turn = .06});
        cut(pen, box(-19, -22, 38, 46, 3), PARCHMENT[0], 2.4, 4, 1.4);
        cut(pen, box(-10, -27, 20, 9, 3), GOLD, 2, 2, 1);
        for (double y : {-13., -2., 9.}) {
            cut(pen, box(-13, y, 7, 7, 1.5), WHITE, 1.3, 0, 0, {.ink = "#92561a"});
            line(pen, {{-2, y + 3.6}, {12, y + 3.6}}, WRITING, 2.2);
        }
        // Two ticks for three boxes, so the last stays open. The second tick is the first moved
        // down by 11, the distance between the boxes.
        folds(pen, "-13,-11 -10.5,-7.6 -4,-15/-13,0 -10.5,3.4 -4,-4", "#30a32a", 2.8, 1);
    }
    Placed quill(pen, {18, 4, .86, .55});
    cut(pen, curve("0,22! -4,10 -6,-8 2,-26! 9,-14 6,6"), "#ff4d28", 2, 2.6, 1.2);
    line(pen, "0,20 1,0 2,-18", "#9b2013", 1.4);
}

void cup(Pen pen, Colour, int) {
    for (bool mirror : BOTH) {
        Placed here(pen, {.mirror = mirror});
        // Ink under gold again makes the rim of the handle. Both handles come before the bowl,
        // which hides the ends that run into it.
        line(pen, "-14,-18 -27,-16 -24,-2 -11,2", INK, 7.6);
        line(pen, "-14,-18 -27,-16 -24,-2 -11,2", GOLD, 3.8);
    }
    cut(pen, curve("-17,-24! 17,-24! 16,-6 8,6 -8,6 -16,-6"), SUN_YELLOW, 2.4, 5, 1.6);
    cut(pen, curve("-3.5,4! 3.5,4! 5,14! -5,14!"), GOLD, 2, 2, 1);
    cut(pen, box(-13, 13, 26, 10, 2.5), "#934d22", 2.2, 2.6, 1.2);
    cut(pen, ellipse(0, -24, 17, 3.6), "#ffea78", 1.9, 0, 0);
    // The dark ellipse lies inside the light rim and makes the cup look hollow, so it has to
    // follow the rim.
    fill(pen, ellipse(0, -23.6, 13, 2), "#c77107");
    cut(pen, star(0, -10, 7.6, 3.6), "#fffab9", 1.4, 0, 0, {.ink = COIN_INK});
}

void speakingHorn(Pen pen, Colour, int) {
    const char* sound = "24,-20 29,-25/27,-8 34,-9/25,5 31,9";
    {
        Placed here(pen, {.turn = -.22});
        cut(pen, curve("-20,-4! -8,-9 12,-22! 17,0 12,22! -8,9 -20,5!"), "#ffb91a", 2.4, 4.6, 1.6);
        cut(pen, ellipse(13, 0, 6.6, 22), "#ffe578", 2.2, 0, 1);
        fill(pen, ellipse(13.6, 0, 3.6, 16), "#b75409");
        cut(pen, box(-28, -6, 10, 13, 3), "#f23c2b", 2.1, 2.4, 1.1);
        cut(pen, curve("-11,9! -2,12! 0,24 -8,26! -12,18"), "#f23c2b", 2, 2.2, 1);
    }
    // The sound marks are drawn after the block has ended, so they aren't turned with the horn.
    // Widths 5 and 2.4 leave an ink rim of 1.3.
    folds(pen, sound, INK, 5, 1);
    folds(pen, sound, "#fff6af", 2.4, 1);
}

void owl(Pen pen, Colour, int) {
    cut(pen, curve("0,-25 14,-23! 24,-30! 24,-12 25,6 15,23 0,26 -15,23 -25,6 -24,-12 -24,-30! -14,-23!"), "#b2713c", 2.4, 5,
        1.6);
    cut(pen, curve("-12,6 0,3 12,6 12,18 0,24 -12,18"), "#f6d397", 1.6, 0, 0);
    for (double x : {-10., 10.}) {
        cut(pen, ellipse(x, -8, 10.4), "#fff9db", 2, 0, 0);
        // The factors draw the inner parts of the eyes towards the beak: with the white at 10, the
        // iris is at 8.6 and the pupil at 8.2.
        cut(pen, ellipse(x * .86, -7.4, 5.6), "#ff9f0a", 1.4, 0, 0);
        fill(pen, ellipse(x * .82, -7, 3.1), INK);
        // The gleam is 1.2 to the left in both eyes and isn't mirrored, so the light seems to come
        // from one side.
        fill(pen, ellipse(x * .82 - 1.2, -8.6, 1.2), WHITE);
    }
    cut(pen, polygon("-4,-3 4,-3 0,5"), "#ffb124", 1.7, 1.2, .6);
    folds(pen, "-5,10 0,13 5,10/-5,16 0,19 5,16", "#bb7e2c", 1.8, 1);
}

void crownedChest(Pen pen, Colour, int) {
    // The chest comes from the icon tables by name, and the crown is laid over its lid. The crown
    // reaches up to y -42, higher than the usual 33, so leave room when placing this icon.
    icon("chest purple")(pen);
    cut(pen, polygon("-13,-22 -16,-38 -7,-30 0,-42 7,-30 16,-38 13,-22"), CROWN_YELLOW, 2, 2, 1);
    jewel(pen, 0, -27, 2.8, "#ff3166");
}

void gear(Pen pen, Colour, int) {
    // Teeth and disc are added to one path. A tooth runs from 11 to 25 from the middle and the
    // disc has radius 18, so 7 of each tooth stands out and the rest overlaps.
    const Shape wheel = [](Pen p) {
        for (int i = 0; i < 8; ++i) {
            Placed tooth(p, {.turn = i * TURN / 8});
            box(-5.4, -25, 10.8, 14, 2.4)(p);
        }
        ellipse(0, 0, 18)(p);
    };
    // The ink goes first. The fill then covers the inner half of the stroke and the lines where
    // teeth and disc cross, and about 2.4 of ink is left around the outside.
    stroke(pen, wheel, INK, 4.8);
    fill(pen, wheel, vertical(-25, 25, {light(BLADE, .4), BLADE, shade(BLADE, .3)}));
    cut(pen, ellipse(0, 0, 8.6), "#33476b", 2, 0, 0);
    stroke(pen, ellipse(0, 0, 14), WHITE, 1.4, .5);
}

void wheel(Pen pen, Colour, int) {
    static const Colour parts[] = {"#f4364a", "#ffd72e", "#3f86ff", "#4fd23a", "#ff8f1a", "#a858f2", "#38d8e6", "#ff7ac0"};
    cut(pen, ellipse(0, 2, 29), GOLD, 2.4, 4, 1.6);
    Shape inside = ellipse(0, 2, 23.5);
    {
        // The sectors are 40 long and would pass the rim, so they are clipped to the disc. The
        // block ends the clip before the ring is stroked, or the outer half of that stroke would
        // be lost.
        Clipped disc(pen, inside);
        for (int i = 0; i < 8; ++i)
            fill(pen, ray(0, 2, 40, i * TURN / 8, TURN / 8), parts[i]);
    }
    stroke(pen, inside, INK, 1.8);
    cut(pen, star(0, 2, 10, 4.8), "#fff6a0", 2, 1.6, .9);
    cut(pen, polygon("-7,-35 7,-35 0,-22"), RED_CLOTH, 2.1, 1.6, .9);
}

void podium(Pen pen, Colour, int) {
    struct Step {
        double x, top;
        const char* number;
        Colour colour;
    };
    // First place comes last in the list because its block is one unit wider than the gap and must
    // lie over both neighbours. The height 27 - top sets all three on the same ground line, with
    // heights 23, 17 and 34.
    for (auto& [x, top, number, colour] : {Step{-19, 4, "2", BLADE}, {19, 10, "3", "#d8894a"}, {0, -7, "1", GOLD}}) {
        cut(pen, box(x - 10, top, 20, 27 - top, 2), colour, 2.3, 3, 1.4);
        text(pen, number, x, top + 10, 14, {.colour = {Colour("#5e2a15")}});
    }
    cut(pen, star(0, -20, 12, 5.8), STAR_YELLOW, 2.1, 2, 1);
}

void calendar(Pen pen, Colour, int) {
    cut(pen, box(-26, -20, 52, 46, 4), PARCHMENT[0], 2.4, 4, 1.4);
    cut(pen, box(-26, -22, 52, 14, 4), "#f23c2b", 2.3, 3, 1.3);
    for (double x : {-14., 14.})
        cut(pen, box(x - 2.5, -29, 5, 13, 2.5), BLADE, 1.9, 1.2, .7);
    // Whole-number division makes two rows of four days: i = 5 is column 1 of row 1, at -9, 9.
    for (int i = 0; i < 8; ++i)
        fill(pen, box(-20 + i % 4 * 11, -2 + i / 4 * 11, 7, 7, 1.5), WRITING, .5);
    tick(pen, 8, 12, .8);
}

// The bag without its sign, shared by the two purses below. It takes no grade, so it can't stand
// in the table itself.
void emptyPurse(Pen pen, Colour colour) {
    cut(pen, curve("-9,-14! -14,-28 0,-24 14,-28 9,-14!"), light(colour, .2), 2.3, 2.4, 1.2);
    cut(pen, curve("-8,-15! 8,-15! 24,2 27,18 17,28 -17,28 -27,18 -24,2"), colour, 2.4, 5, 1.6);
    cut(pen, box(-11, -17, 22, 6, 3), GOLD, 2, 1.8, .9);
}

void moneyBag(Pen pen, Colour colour, int) {
    emptyPurse(pen, colour);
    // The diamond enlarges itself by 2.5, so .44 here comes to 1.1 and its half width of 13 to
    // about 14.
    Placed here(pen, {0, 9, .44});
    diamond(pen, "#33c0ff", 1);
}

void coinPurse(Pen pen, Colour colour, int) {
    emptyPurse(pen, colour);
    Placed here(pen, {0, 8, .46});
    coin(pen, GOLD, 1);
}

void card(Pen pen, Colour colour, int) {
    Placed here(pen, {.turn = -.16});
    cut(pen, box(-29, -20, 58, 40, 5), colour, 2.4, 4, 1.6);
    fill(pen, box(-28, -10, 56, 8), shade(colour, .5), .9);
    // The second line is shorter: they run from x -22 to -2 and from -22 to -9.
    for (int i = 0; i < 2; ++i)
        line(pen, {{-22, 6. + i * 6}, {-2. - i * 7, 6. + i * 6}}, "#fff6cf", 2.4, .9);
    // The turn of the card is still in force, so the gem's place is counted along the tilted card.
    Placed gem(pen, {17, 8, .36});
    diamond(pen, "#33c0ff", 1);
}

// A sheet with a moon: what is paid every month.
void moonCard(Pen pen, Colour colour, int) {
    cut(pen, box(-23, -30, 46, 60, 5), colour, 2.4, 4, 1.6);
    stroke(pen, box(-18, -25, 36, 50, 3), "#ffe7a0", 1.6);
    cut(pen, curve("6,-18! -12,-12 -12,10 6,16! -4,4 -4,-8"), CROWN_YELLOW, 2, 2, 1);
    cut(pen, star(9, -2, 6.5, 3), "#fffab9", 1.5, 0, 0);
}

void heart(Pen pen, Colour colour, int) {
    // Drawn in small units: the half width of 12 becomes 27.6. The shift by 2 balances the heart,
    // whose point reaches as far down as its lobes reach up.
    Placed here(pen, {0, 2, 2.3});
    cut(pen, curve("0,11! -12,0 -11,-9 -5,-11 0,-6! 5,-11 11,-9 12,0"), colour, 1.3, 2.2, .9);
    fill(pen, ellipse(-6.4, -5.4, 2, 2.6, .5), WHITE, .85);
}

void thrust(Pen pen, Colour, int) {
    // About an eighth of a turn, which brings the point from straight up to the upper right.
    Placed here(pen, {.turn = .78});
    cut(pen, box(-3, -10, 6, 42, 2), WOOD, 2.3, 2, .9);
    cut(pen, curve("0,-36! 10,-18 6,-4! -6,-4! -10,-18"), BLADE, 2.4, 3, 1.3);
    folds(pen, "-14,-20 -18,-6/14,-20 18,-6", "#fff6af", 3, .95);
}

void target(Pen pen, Colour, int) {
    const Colour rings[] = {RED_CLOTH, TEETH, RED_CLOTH, TEETH, RED_CLOTH};
    cut(pen, ellipse(0, 0, 28), rings[0], 2.4, 4, 1.5);
    // From large to small, so that each ring leaves a band of the one before: the radii are 22.2,
    // 16.4, 10.6 and 4.8.
    for (int i = 1; i < 5; ++i)
        fill(pen, ellipse(0, 0, 28 - i * 5.8), rings[i]);
    Placed here(pen, {.turn = .8});
    // The shaft ends at 0, 0, the bull's eye, so the turn swings the feathers to the upper right
    // and leaves the tip where it is.
    cut(pen, box(-1.8, -32, 3.6, 32, 1), "#e3b16a", 1.9, 1, .5);
    cut(pen, polygon("0,-24 -7,-30 -7,-40 0,-34 7,-40 7,-30"), EMERALD, 1.8, 1.4, .7);
}

void wing(Pen pen, Colour colour, int) {
    cut(pen, curve("-26,20! -16,-14 2,-28 30,-30! 24,-18 18,-15! 20,-10 12,-3! 13,3 2,9! 2,16 -26,20!"), colour, 2.4, 4, 1.5);
    folds(pen, "-14,10 2,-8 22,-18/-10,12 4,2 14,-4/-8,14 0,10 4,8", shade(colour, .3), 2);
}

void burst(Pen pen, Colour colour, int grade) {
    glow(pen, star(0, 0, 26, 14, 9), 6, .7, colour);
    cut(pen, star(0, 0, 32, 17, 9), colour, 2.4, 4, 1.4);
    fill(pen, star(0, 0, 22, 11, 9), "#ffe45a");
    // Grade 1 is the plain burst with a white heart. Any other grade puts a sword there, so
    // callers that want no weapon must pass 1.
    if (grade == 1)
        fill(pen, star(0, 0, 12, 6, 9), WHITE);
    else
        icon("sword")(pen);
}

void guarded(Pen pen, Colour, int) {
    icon("shield")(pen);
    // The shield is already drawn at full size; the shift and scale apply to the burst alone,
    // which goes to the upper right corner.
    Placed here(pen, {13, -12, .56});
    burst(pen, "#ff5a2a", 1);
}

void anvil(Pen pen, Colour colour, int) {
    cut(pen, curve("-31,-16! 22,-16! 22,-12! 31,-13! 24,2 10,4! 8,12! 18,24! -18,24! -8,12! -10,2! -24,-2"), colour, 2.4, 4, 1.5);
    fill(pen, box(-26, -15, 46, 4, 1), WHITE, .4);
}

void arena(Pen pen, Colour, int) {
    icon("shield red")(pen);
    Placed here(pen, {.scale = .92});
    icon("swords")(pen);
}

void magnifier(Pen pen, Colour, int) {
    Placed here(pen, {.turn = -.7});
    // The handle starts at y 13 and the ring reaches down to 14, so the ring drawn next covers the
    // joint. The turn then swings the handle to the lower right.
    cut(pen, box(-4.5, 13, 9, 22, 4), WOOD, 2.3, 2.4, 1);
    cut(pen, ellipse(0, -6, 20), GOLD, 2.4, 3, 1.5);
    cut(pen, ellipse(0, -6, 14), "#bfe9ff", 1.8, 0, 0);
    fill(pen, ellipse(-5, -10, 4, 5, .6), WHITE, .9);
}

void film(Pen pen, Colour, int) {
    cut(pen, box(-29, -21, 58, 42, 5), "#3b4d78", 2.4, 4, 1.4);
    // Five holes, 11 apart, span -25 to 25, and the rows at -18 and 12 are 6 high, so both
    // directions are even about the middle.
    for (int i = 0; i < 5; ++i) {
        for (double y : {-18., 12.})
            fill(pen, box(-25 + i * 11, y, 6, 6, 1.5), "#cfe0f7");
    }
    cut(pen, polygon("-8,-9 11,0 -8,9"), "#ffb01f", 2, 0, 1);
}

// An arrow that bends round: again, or back.
void again(Pen pen, Colour colour, int) {
    // Cairo's angles are in radians and run clockwise on the page, so this arc goes from the upper
    // right round the bottom to the upper left. The head is drawn last and hides the blunt start.
    const Shape arc = [](Pen p) { cairo_arc(p, 0, 1, 17, -.9, 3.9); };
    stroke(pen, arc, INK, 13);
    stroke(pen, arc, colour, 8);
    cut(pen, polygon("2,-27 24,-16 5,-2"), colour, 2.3, 0, 1);
}

void back(Pen pen, Colour colour, int) {
    cut(pen, curve("-30,0! -6,-24! -6,-10! 12,-10 28,0 28,22! 20,10 10,8 -6,9! -6,24!"), colour, 2.4, 4, 1.6);
}

void speech(Pen pen, Colour, int) {
    cut(pen, curve("-28,-16 -18,-24 18,-24 28,-16 28,4 18,12 -2,12! -16,26! -14,12! -20,12 -28,4"), "#fffbe8", 2.4, 4, 1.3);
    // The dots stand at y -6, halfway between the bubble's top at -24 and its bottom at 12, not
    // counting the tail.
    for (double x : {-13., 0., 13.})
        fill(pen, ellipse(x, -6, 4), "#4a6694");
}

// Two heroes, head by head.
void companions(Pen pen, Colour, int) {
    constexpr int archer = 30001, priest = 30003;
    // The priest is drawn first and mirrored, and the archer then overlaps from the lower right.
    // Both numbers must have an entry in HEROES.
    for (auto [hero, place] : {std::pair{priest, Place{-15, -3, .5, -.1, true}}, {archer, Place{13, 13, .5, .08}}}) {
        Placed here(pen, place);
        wholeHead(pen, HEROES.at(hero));
    }
}

}  // namespace

// A row holds the word used in icon(), the function and the colour taken when the phrase names
// none. Functions that leave their colour unnamed ignore it, so "vip green" looks like "vip". The
// word may differ from the function, as with "star" and luckyStar. Words must be unique over all
// three tables: icon() takes the first match and searches this one last.
const std::vector<IconShape> SIGNS{{"coin", coin, GOLD},
                                   {"coins", coins, GOLD},
                                   {"diamond", diamond, "#33c0ff"},
                                   {"diamonds", diamonds, "#33c0ff"},
                                   {"energy", energy, "#82ed30"},
                                   {"star", luckyStar, STAR_YELLOW},
                                   {"vip", vip, GOLD},
                                   {"bag", bag, LEATHER},
                                   {"letter", letter, "#f3342b"},
                                   {"album", album, BLUE_CLOTH},
                                   {"tasks", taskList, GOLD},
                                   {"cup", cup, GOLD},
                                   {"speaker", speakingHorn, GOLD},
                                   {"owl", owl, WOOD},
                                   {"crownedChest", crownedChest, GOLD},
                                   {"gear", gear, BLADE},
                                   {"wheel", wheel, GOLD},
                                   {"podium", podium, GOLD},
                                   {"calendar", calendar, RED_CLOTH},
                                   {"moneyBag", moneyBag, "#c8803c"},
                                   {"coinPurse", coinPurse, "#a5622e"},
                                   {"card", card, BLUE_CLOTH},
                                   {"moonCard", moonCard, "#3d63b8"},
                                   {"heart", heart, "#fc3530"},
                                   {"thrust", thrust, BLADE},
                                   {"target", target, RED_CLOTH},
                                   {"wing", wing, "#bfe6ff"},
                                   {"burst", burst, "#ff7a1f"},
                                   {"guarded", guarded, BLUE_CLOTH},
                                   {"anvil", anvil, "#8894a3"},
                                   {"arena", arena, RED_CLOTH},
                                   {"magnifier", magnifier, GOLD},
                                   {"film", film, BLUE_CLOTH},
                                   {"again", again, "#ffe48a"},
                                   {"back", back, "#ffe48a"},
                                   {"speech", speech, WHITE},
                                   {"companions", companions, BLUE_CLOTH}};
