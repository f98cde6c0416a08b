// What heroes wear: weapons, jewels, relics. The grade changes metal, stone and shape, so that each is known by itself.
#include "sandbox/content/figures/Weapons.h"
#include "sandbox/content/icons/Icons.h"

namespace {

// Does nothing for a grade whose finish has no glow. The painters call it before their own shapes,
// so that the light lies behind them, and before they move the pen, so that it stays in the middle
// of the icon.
void halo(Pen pen, int grade) {
    if (Colour colour = finish(grade).glow) glow(pen, ellipse(0, 0, 22), 9, .75, colour);
}

// The painters share one signature so that they fit the table at the end; here the colour goes
// unused and finish gives metal, trim and stone. Grade 1 has 50 where the others have 60, grade 3
// widens 12.5 to 14.5, and grade 6 alone is flamed.
void sword(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    halo(pen, grade);
    // A place holds x, y, scale and turn in radians, and lasts until the end of the block.
    Placed here(pen, {-17, 17, 1.08, .74});
    draw(pen,
         Sword{metal, trim, gem, grade == 1 ? 50. : 60., grade < 3 ? 12.5 : 14.5, grade == 6 ? Sword::flamed : Sword::straight});
}

void sabre(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    halo(pen, grade);
    Placed here(pen, {-15, 18, 1.05, .62});
    draw(pen, Sword{metal, trim, gem, grade == 1 ? 50. : 60., 11 + grade * .5, Sword::sabre});
}

// Odd grades are straight and even ones curved, so that neighbours differ in outline. The size
// grows by only .8 a grade, from 32.8 at grade 1 to 36 at grade 5.
void dagger(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    halo(pen, grade);
    Placed here(pen, {-13, 14, 1.4, .74});
    draw(pen, Sword{metal, trim, gem, 32 + grade * .8, 10, grade % 2 ? Sword::straight : Sword::sabre});
}

void axe(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    halo(pen, grade);
    // Goes together with twoSided below: from grade 3 the axe has a second blade and is drawn at
    // .86 of its size, two units farther left. Change both tests on the grade at once.
    Placed here(pen, grade >= 3 ? Place{-15, 18, .86, .64} : Place{-13, 18, 1, .64});
    draw(pen, Axe{.blade = metal, .hilt = trim, .gem = gem, .length = 50, .twoSided = grade >= 3});
}

void hammer(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    halo(pen, grade);
    Placed here(pen, {-14, 17, 1, .7});
    // Grade 1 puts wood where the others have their metal.
    draw(pen, Hammer{grade == 1 ? WOOD : metal, trim, gem, 46});
}

void bow(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    // One colour a grade, found by grade - 1, so the grade must be from 1 to 7; nothing here
    // checks it.
    static const Colour woods[] = {"#96602c", "#b4642a", "#7c8f3a", "#c9402e", "#e8b23a", "#8a4ad0", "#b8323a"};
    halo(pen, grade);
    {
        // The block ends this place before the arrow gets its own. Without it the arrow would be
        // turned and scaled on top of the bow's turn and scale.
        Placed here(pen, {0, 2, .96, .62});
        const Bow look{.wood = woods[grade - 1], .hilt = trim, .height = 37};
        // The string comes first, so that the bow covers it where they meet.
        drawString(pen, look);
        draw(pen, look);
    }
    Placed arrow(pen, {1, -1, .86, .76});
    // The shaft runs from -34 to 30. The head, with its base at -33, and the feathers, which begin
    // at 20, are drawn after it and cover its ends.
    cut(pen, box(-1.4, -34, 2.8, 64, 1), "#e3b16a", 1.8, 1, .4);
    cut(pen, polygon("0,-46 -6,-33 6,-33"), metal, 1.8, 1.5, .8);
    cut(pen, polygon("0,20 -6,26 -6,38 0,32 6,38 6,26"), gem, 1.6, 1.2, .6);
}

// The head repeats every three grades: crescent for 1, 4 and 7, crystal for 2 and 5, sun for 3 and
// 6. The pale shaft from grade 5 on tells the later ones apart from the earlier.
void staff(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    halo(pen, grade);
    Placed here(pen, {-7, 9, 1, .74});
    draw(pen, Staff{.orb = gem,
                    .wood = grade < 5 ? "#92562d" : "#e9dcc0",
                    .hilt = grade == 1 ? WOOD : trim,
                    .length = 36,
                    .tail = 22,
                    .head = grade % 3 == 1   ? Staff::crescent
                            : grade % 3 == 2 ? Staff::crystal
                                             : Staff::sun});
}

void facet(Pen pen, const char* outline, Colour colour, double step) { fill(pen, polygon(outline), tone(colour, step)); }

void necklace(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    const Colour chain = grade < 4 ? trim : GOLD;
    const Outline line1 = "-24,-26 -22,-8 -12,8 0,14 12,8 22,-8 24,-26";
    halo(pen, grade);
    // The same line twice, wide in ink and then narrow in colour, leaves an ink edge of (7 - 3.4)
    // / 2 = 1.8 on both sides.
    line(pen, line1, INK, 7);
    line(pen, line1, chain, 3.4);
    // The outline serves as a plain list of points here, one for each bead; the third value of a
    // point is not needed.
    for (auto [x, y, _c] : Outline("-23.4,-18 -20,-4 -12,8 12,8 20,-4 23.4,-18")) {
        cut(pen, ellipse(x, y, grade < 3 ? 2.8 : 3.6), light(grade % 2 ? chain : gem, .25), 1.6, 1.4, .7);
    }
    // The pendant goes by the remainder: a star for 3 and 6, with four points and eight, a drop
    // for 1, 4 and 7, and a disc for 2 and 5.
    switch (grade % 3) {
        case 0:
            cut(pen, star(0, 18, 16, 7.5, grade == 6 ? 8 : 4), chain, 2.2, 2.6, 1.2);
            jewel(pen, 0, 18, 6, gem);
            break;
        case 1:
            cut(pen, curve("0,4! 11,12 12,22 0,33! -12,22 -11,12"), chain, 2.2, 2.6, 1.2);
            cut(pen, curve("0,10! 7,15 7.4,21 0,28! -7.4,21 -7,15"), gem, 1.6, 2.4, 0);
            fill(pen, curve("-3,14 1,13 -3,21"), WHITE, .9);
            break;
        default:
            cut(pen, ellipse(0, 19, 13), chain, 2.2, 2.6, 1.2);
            cut(pen, ellipse(0, 19, 8.6), gem, 1.6, 2.4, 0);
            fill(pen, ellipse(-3, 16, 2.4), WHITE, .9);
    }
}

void ring(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    const Colour band = grade == 1 ? metal : grade == 2 ? Colour("#d8e2ee") : GOLD;
    halo(pen, grade);
    // As with the chain of the necklace, ink of 11.5 under a band of 7 leaves an edge of 2.25
    // inside and outside.
    stroke(pen, ellipse(0, 9, 18, 17), INK, 11.5);
    stroke(pen, ellipse(0, 9, 18, 17), linear(-16, -8, 16, 28, {light(band, .7), band, shade(band, .4)}), 7);
    line(pen, "-15,-1 -19,9 -14,21", "#ffffe9", 1.6, .9);
    cut(pen, curve("-13,-8! -6,-13 6,-13 13,-8! 8,-1 -8,-1"), band, 2, 2, 1);
    if (grade >= 5) {
        for (double side : {-1, 1})
            jewel(pen, side * 13, -9, 3.6, light(gem, .3));
    }
    // Odd grades carry a cut stone, even ones a round one. The four facets repeat corners of the
    // outline, so they have to move with it; the parts they leave open, at the upper right and in
    // the middle below, show the plain colour of the stone.
    if (grade % 2) {
        cut(pen, polygon("-13,-20 -7,-28 7,-28 13,-20 0,-6"), gem, 2.2, 0, 0);
        facet(pen, "-13,-20 -5,-20 0,-6", gem, .3);
        facet(pen, "13,-20 5,-20 0,-6", gem, -.3);
        facet(pen, "-7,-28 7,-28 5,-20 -5,-20", gem, .55);
        facet(pen, "-7,-28 -13,-20 -5,-20", gem, .75);
    } else {
        cut(pen, ellipse(0, -18, 10.5, 11), gem, 2.2, 3, 0);
        fill(pen, ellipse(-3.6, -22, 3, 3.6), WHITE, .95);
    }
}

void bracelet(Pen pen, Colour, int grade) {
    auto& [metal, trim, gem, _] = finish(grade);
    // Seven bands for grades 1 to 7, found by grade - 1.
    static const Colour bands[] = {LEATHER, "#8c99a8", "#d3deeb", GOLD, "#d0443a", GOLD, GOLD};
    const Colour band = bands[grade - 1];
    halo(pen, grade);
    cut(pen, curve("-27,-13 -14,-21 14,-21 27,-13 26,12 14,22 -14,22 -26,12"), band, 2.4, 5, 1.6);
    fill(pen, ellipse(0, -12, 21, 7.2), "#4c2417");
    stroke(pen, ellipse(0, -12, 21, 7.2), INK, 1.6);
    for (double x : {-17, 17})
        line(pen, {{x, -5}, {x * 1.02, 4}, {x * .95, 15}}, shade(band, .45), 1.8);
    if (grade >= 4) {
        for (double x : {-22., 22.})
            jewel(pen, x, 5, 2.6, light(gem, .35));
    }
    // The leather band ends here with its clasp and gets no ornament or stone. What every grade
    // should show has to stand above this return.
    if (grade == 1) {
        cut(pen, box(-6, -2, 12, 20, 2), trim, 2, 2, 1);
        return;
    }
    cut(pen, grade % 2 ? star(0, 8, 13, 8, 6) : ellipse(0, 8, 10.5), light(grade < 4 ? trim : GOLD, .3), 2, 2.2, 1);
    jewel(pen, 0, 8, 6.4, gem);
}

// Draws a ball of any radius round 0, y. The details are laid out for a radius of 24.5 and shrink
// by s: a radius of 19 gives about .78, while the ball of orb has exactly 1.
void orbOn(Pen pen, Colour colour, double y, double radius) {
    const double s = radius / 24.5;
    Shape ball = ellipse(0, y, radius);
    glow(pen, ellipse(0, y, radius + 1.5), 5, .6, colour);
    stroke(pen, ball, INK, 4.8);
    fill(pen, ball,
         radial(-2 * s, y - 2 * s, 29 * s, {light(colour, .75), light(colour, .15), colour, shade(colour, .45)}, -8 * s,
                y - 9 * s));
    {
        // The streaks reach 30 to each side, beyond the radius of 24.5, so they are clipped to the
        // ball. The block lifts the clip and the place again before the highlights set their own.
        Clipped inside(pen, ball);
        Placed here(pen, {0, y + 4 * s, s});
        line(pen, "-30,4 -12,-4 2,6 14,0 30,6", WHITE, 3, .5);
        line(pen, "-26,12 -8,6 6,14 24,8", WHITE, 3, .35);
        line(pen, "-20,-14 -4,-18 10,-10 24,-14", WHITE, 3, .3);
    }
    Placed here(pen, {0, y + 4 * s, s});
    fill(pen, curve("-14,-16 -8,-22 -1,-23 -6,-17 -12,-10 -16,-8"), WHITE, .92);
    fill(pen, star(8, 2, 6.5, 2, 4), "#fffee0");
}

// A glowing ball; its stand is of wood, silver or gold, and grows wings and stones with the grade.
void orb(Pen pen, Colour colour, int grade) {
    // The stand is layered round the ball: wings and foot lie behind it, and the two claws are
    // drawn after it, so that they seem to hold it. Unlike the weapons this painter uses the
    // colour it is given.
    const Colour stand = grade == 1 ? WOOD : grade == 2 ? BLADE : GOLD;
    if (grade >= 4) {
        for (bool mirror : {false, true}) {
            cut(pen, curve("18,14! 30,0 33,-20! 27,-14 25,-22! 20,-10 18,-2!", 0, 0, 1, mirror), light(stand, .35), 1.9, 2, 1);
        }
    }
    cut(pen, curve("-22,20! -14,15 14,15 22,20! 18,31! -18,31!"), stand, 2.2, 3, 1.2);
    cut(pen, curve("-14,22! 14,22! 11,28! -11,28!"), shade(stand, .3), 1.2, 0, 0);
    orbOn(pen, colour, -4, 24.5);
    for (bool mirror : {false, true}) {
        cut(pen, curve("-26,2! -20,10 -12,17 -18,22! -28,14 -31,4!", 0, 0, 1, mirror), stand, 2, 2, .9);
    }
    // There are grade - 2 stones, none for grades 1 and 2, spaced 11 apart round the middle. Grade
    // 5 has three at -11, 0 and 11; grade 4 has two at -5.5 and 5.5, which is why the division
    // must not be a whole one.
    for (int i = 0; i < grade - 2; ++i)
        jewel(pen, (i - (grade - 3) / 2.) * 11, 25, 3, light(colour, .3));
}

// Here the grade picks a different object and not a richer version of the same one. A grade
// without a case of its own gets the cup.
void relic(Pen pen, Colour, int grade) {
    const Colour frame = grade == 1 ? Colour("#c08a45") : grade == 3 ? BLADE : GOLD;
    halo(pen, grade);
    switch (grade) {
        case 1:  // compass
            cut(pen, ellipse(0, 2, 27), frame, 2.4, 4, 1.6);
            cut(pen, ellipse(0, 2, 20), PARCHMENT[0], 1.6, 2, 0);
            cut(pen, polygon("12,-14 3,5 -3,-1"), RED_CLOTH, 1.4, 0, 0);
            cut(pen, polygon("-12,18 3,5 -3,-1"), BLADE, 1.4, 0, 0);
            cut(pen, ellipse(0, -27, 5), frame, 2, 1.6, .8);
            break;
        case 2:
        case 3:
            // These two are orbs that choose their own stand by the grade, so frame plays no part
            // in them.
            orb(pen, grade == 2 ? "#8fe0ff" : "#ff9be0", grade);
            break;
        case 4:  // hourglass
            fill(pen, polygon("-16,-22 16,-22 2,2 16,26 -16,26 -2,2"), "#dff3fb");
            cut(pen, polygon("-16,-22 16,-22 2,2 16,26 -16,26 -2,2"), "#cfecf6", 2.2, 3, 1.2);
            // The upper sand narrows to the neck at 2, where the two halves of the glass meet; the
            // lower sand rests at 25, where the bottom plate begins.
            fill(pen, polygon("-10,-12 10,-12 1,2 -1,2"), "#ffc13a");
            fill(pen, polygon("-13,25 13,25 0,12"), "#ffc13a");
            for (double y : {-31., 25.})
                cut(pen, box(-21, y, 42, 8, 3), frame, 2.2, 2.6, 1.2);
            break;
        case 5:  // dragon's eye
            cut(pen, curve("-31,2! -14,-19 14,-19 31,2! 14,20 -14,20"), "#7f9c2e", 2.4, 4, 1.6);
            cut(pen, ellipse(0, 1, 16), "#ffb31a", 2, 3, 0);
            fill(pen, curve("0,-13! 5,1 0,15! -5,1"), INK);
            fill(pen, ellipse(-6, -6, 3.4), WHITE, .95);
            break;
        case 6:  // core
            for (int i = 0; i < 8; ++i) {
                // Made anew for each spike, so that the turns do not add up. The spikes start 18
                // from the middle, and the ball of radius 19 drawn last hides their feet.
                Placed here(pen, {.turn = i * TURN / 8});
                cut(pen, polygon("-5,-18 0,-33 5,-18"), frame, 1.9, 1.6, .8);
            }
            orbOn(pen, "#ff5fc0", 0, 19);
            break;
        default:  // cup of honour
            cut(pen, star(0, 0, 32, 22, 8), frame, 2.3, 3, 1.4);
            orbOn(pen, RUBY, 0, 17);
    }
}

void shield(Pen pen, Colour colour, int) {
    Placed here(pen, {0, -2, 1.14});
    draw(pen, Shield{colour, BLADE, GOLD});
}

void book(Pen pen, Colour colour, int) {
    Placed here(pen, {1, 4, 1.5});
    draw(pen, Book{.cover = colour});
}

// One sword drawn twice: side flips both the x and the turn, so that the blades lean against each
// other and cross. The scale of .86 set outside applies to both.
void swords(Pen pen, Colour, int) {
    Placed here(pen, {.scale = .86});
    for (int side : {1, -1}) {
        Placed one(pen, {-26. * side, 24, 1, .78 * side});
        draw(pen, Sword{});
    }
}

}  // namespace

// Only orb, shield and book use the colour handed to them; the other painters go by the grade and
// by fixed colours, so another colour passed to them changes nothing in the drawing.
const std::vector<IconShape> GEAR{
    {"sword", sword, BLADE},        {"sabre", sabre, BLADE},      {"dagger", dagger, BLADE},  {"axe", axe, BLADE},
    {"hammer", hammer, BLADE},      {"bow", bow, WOOD},           {"staff", staff, SAPPHIRE}, {"necklace", necklace, GOLD},
    {"ring", ring, GOLD},           {"bracelet", bracelet, GOLD}, {"orb", orb, "#7b52ff"},    {"relic", relic, GOLD},
    {"shield", shield, BLUE_CLOTH}, {"book", book, "#953059"},    {"swords", swords, BLADE}};
