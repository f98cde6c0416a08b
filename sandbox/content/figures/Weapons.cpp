/*
 * Draws hand-held gear as layers of cut paper, from the back to the front, round a grip at 0, 0
 * with the head towards negative y. The call for a Weapon passes on to the overload for the kind
 * it holds, and forged makes such a Weapon from a sort and a grade with the colours of finish.
 * Heads of axes, hammers and staffs are drawn within a Placed that moves the origin to the end of
 * the shaft, and Clipped keeps shading inside an outline. Both last until their scope closes, so
 * the braces decide which pieces they touch.
 */
#include "sandbox/content/figures/Weapons.h"

#include <algorithm>
#include <stdexcept>

namespace {

// Outlines of heads are measured from the end of the shaft.
const Outline AXE_BLADE = "2,4! -6,4 -22,-8! -31,8 -29,25 -17,33! -8,21 2,19!";
const Outline AXE_EDGE = "-20,-9 -29,8 -26,24 -14,34";
const Outline AXE_SPIKE = "2,6 14,11 2,17";
const Outline HAMMER_HEAD = "-22,-6 -20,-10 20,-10 22,-6 22,12 20,16 -20,16 -22,12";
const Outline STAFF_CRESCENT = "0,1 5,-1 10,-10 9,-25! 17,-10 13,5 0,12 -13,5 -17,-10 -9,-25! -10,-10 -5,-1";
const Outline STAFF_CRYSTAL = "0,-33 -9,-14 -6,4 0,11 6,4 9,-14";
const Outline STAFF_CRYSTAL_GLINT = "0,-33 -9,-14 -4,-12 0,-26";
const Outline STAFF_SPLINTERS[] = {"-4,10 -14,-6 -8,-15 -1,2", "4,10 14,-6 8,-15 1,2"};
const Outline STAFF_SUNBEAM = "-5,-8 0,-20 5,-8";
// The arrow points to the left: its tip is at x = 0 and the notch between its feathers at x = 68.
const Outline ARROWHEAD = "14,-5.5 0,0 14,5.5 11,0";
const Outline ARROW_FEATHERS = "58,0 64,-5 73,-5 68,0 73,5 64,5";
constexpr Colour ARROW_SHAFT = "#e3b16a", ARROW_RED = "#ff3e29", BOWSTRING = "#fcefce";
const Outline SHIELD_RIM = "0,-27! 12,-22 23,-22! 23,-4 17,14 0,29! -17,14 -23,-4 -23,-22! -12,-22";
const Outline SHIELD_FACE = "0,-20.5! 9,-17 17.6,-16.6! 17,-3 12,10 0,21! -12,10 -17,-3 -17.6,-16.6! -9,-17";

// Leather grip with its windings round the line x = 0.
void grip(Pen pen, double top, double bottom, double width) {
    cut(pen, box(-width / 2, top, width, bottom - top, 1.5), LEATHER, 1.9, 1.4, .6);
    // Windings keep 4 away from both ends: from -8 to 9 they lie at -4, 0 and 4.
    for (double y = top + 4; y <= bottom - 4; y += 4)
        line(pen, {{-width / 2 + .5, y + 1}, {width / 2 - .5, y - 1}}, shade(LEATHER, .45), 1.1);
}

// Measures run from the hilt at -10 to a tip beyond end. A straight blade of length 60 and width
// 12 has h = 6 and end = -60, so its tip is at -63, its shoulder at 6, -51 and its foot at 5.16,
// -10. Straight and flamed blades list just the right half for bothSides; the bent sabre needs its
// whole outline.
Shape bladeShape(const Sword& look) {
    const double h = look.width / 2, end = -look.length;
    switch (look.style) {
        case Sword::straight:
            return polygon(bothSides({{0, end - 3}, {h, end + 9}, {h * .86, -10}}));
        case Sword::sabre:
            return curve({{-h * .8, -10, true},
                          {-h * 1.25, end * .45},
                          {-h * .9, end * .78},
                          {-h * 2, end - 3, true},
                          {h * .7, end * .8},
                          {h, end * .45},
                          {h * .7, -10, true}});
        // The flamed blade: its half width swings between .5 and 1.6 times h, which makes the
        // waves.
        default:
            return curve(bothSides({{0, end - 5, true},
                                    {h * .5, end * .82},
                                    {h * 1.6, end * .66, true},
                                    {h * .8, end * .55},
                                    {h * 1.5, end * .36, true},
                                    {h * .7, end * .3},
                                    {h * .8, -10, true}}));
    }
}

}  // namespace

void draw(Pen pen, const Sword& look) {
    const double h = look.width / 2, end = -look.length;
    const Shape blade = bladeShape(look);
    cut(pen, blade, look.blade, 2.2, 0, 0);
    {
        // The shade runs out to x = 40 and relies on the clip to end at the blade's edge. The
        // block closes before the hilt is drawn, or that would be cut to the blade as well.
        Clipped inside(pen, blade);
        fill(pen, polygon({{0, -8}, {0, end - 8}, {40, end - 8}, {40, -8}}), shade(look.blade, .26), .9);
        fill(pen, polygon({{-h * .8, -8}, {-h * .86, end}, {-h * .45, end + 2}, {-h * .45, -8}}), WHITE, .8);
    }
    // The grip comes first, so that the guard covers its upper end and the knob its lower one.
    grip(pen, -8, 9, 5.6);
    cut(pen,
        curve(bothSides({{0, -14},
                         {4, -11.5},
                         {look.width * .95, -14},
                         {look.width * 1.25, -12.5},
                         {look.width * 1.1, -9},
                         {4, -6.2},
                         {0, -5}})),
        look.hilt, 2, 1.8, .9);
    jewel(pen, 0, -9.6, 2.7, look.gem);
    cut(pen, ellipse(0, 11, 4, 3.8), look.hilt, 1.9, 1.4, .7);
}

void draw(Pen pen, const Axe& look) {
    cut(pen, box(-2.7, -look.length, 5.4, look.length + 16, 2.5), WOOD, 2, 1.6, .7);
    for (double y : {-4, 3})
        line(pen, {{-2.4, y + 1}, {2.4, y - 1}}, shade(WOOD, .5), 1.4);
    {
        Placed end(pen, {0, -look.length});
        // The blade is outlined on the left, so the mirrored pass draws the right one. A one-sided
        // axe skips that pass and gets a spike there instead. Placed and Clipped end with each
        // pass, so the second starts neither mirrored nor clipped.
        for (bool right : {true, false}) {
            if (right && !look.twoSided) continue;
            Placed side(pen, {.mirror = right});
            cut(pen, curve(AXE_BLADE), look.blade, 2.2, 3, 0);
            Clipped inside(pen, curve(AXE_BLADE));
            line(pen, AXE_EDGE, WHITE, 4.6, .75);
        }
        if (!look.twoSided) cut(pen, polygon(AXE_SPIKE), look.blade, 2, 2, 1);
        // Drawn after blades and spike, the socket covers their inner ends.
        cut(pen, box(-5, 1, 10, 21, 2), look.hilt, 2, 2, .9);
        jewel(pen, 0, 11.5, 3, look.gem);
    }
    cut(pen, ellipse(0, 16, 4, 3.6), look.hilt, 1.9, 1.4, .7);
}

void draw(Pen pen, const Hammer& look) {
    cut(pen, box(-2.9, -look.length, 5.8, look.length + 16, 2.5), WOOD, 2, 1.6, .7);
    grip(pen, -8, 10, 6.4);
    {
        Placed end(pen, {0, -look.length});
        cut(pen, polygon(HAMMER_HEAD), look.head, 2.3, 4, 1.6);
        // Bands 9 wide, from -22 and from 13, end flush with the head at -22 and 22.
        for (double x : {-22, 13})
            cut(pen, box(x, -10, 9, 26, 2), look.hilt, 2, 2.6, 1.1);
        jewel(pen, 0, 3, 5, look.gem);
    }
    cut(pen, ellipse(0, 16, 4.2, 3.8), look.hilt, 1.9, 1.4, .7);
}

void draw(Pen pen, const Staff& look) {
    // The shaft stops 12 short of the end and the collar hides its top: at length 70 the shaft
    // ends at -58 and the collar reaches from -62 to -55.
    const double top = 12 - look.length;
    cut(pen, curve({{-2.4, look.tail, true}, {-3, 0}, {-2.4, top, true}, {2.6, top, true}, {3, 0}, {2.4, look.tail, true}}),
        look.wood, 2, 1.8, .7);
    grip(pen, -8, 8, 6.6);
    cut(pen, box(-4.4, 8 - look.length, 8.8, 7, 2), look.hilt, 1.9, 1.6, .8);
    cut(pen, ellipse(0, look.tail, 3.4, 4), look.hilt, 1.8, 1.3, .6);
    // Holds to the end of the function, so whatever is measured from the grip has to be drawn
    // before it.
    Placed end(pen, {0, -look.length});
    if (look.head == Staff::crescent) {
        cut(pen, curve(STAFF_CRESCENT), look.hilt, 2.1, 2.4, 1);
        glow(pen, ellipse(0, -11, 9), 5, .75, look.orb);
        cut(pen, ellipse(0, -11, 8), look.orb, 2, 3, 0);
        fill(pen, ellipse(-2.6, -14, 2.6, 2), WHITE, .95);
    } else if (look.head == Staff::crystal) {
        for (const Outline& splinter : STAFF_SPLINTERS)
            cut(pen, polygon(splinter), shade(look.orb, .1), 2, 2, 1);
        glow(pen, ellipse(0, -12, 9), 5, .7, look.orb);
        cut(pen, polygon(STAFF_CRYSTAL), look.orb, 2, 0, 0);
        Clipped inside(pen, polygon(STAFF_CRYSTAL));
        fill(pen, box(1, -40, 20, 60), shade(look.orb, .28));
        fill(pen, polygon(STAFF_CRYSTAL_GLINT), WHITE, .7);
    } else {
        // Eight beams turn about the disc's centre at -10. Their feet lie 8 from it, so the disc
        // of radius 11 has to come afterwards to cover them.
        for (int i = 0; i < 8; ++i) {
            Placed beam(pen, {.y = -10, .turn = i * TURN / 8});
            cut(pen, polygon(STAFF_SUNBEAM), look.hilt, 1.9, 1.4, .7);
        }
        cut(pen, ellipse(0, -10, 11), look.hilt, 2, 2, 1);
        jewel(pen, 0, -10, 7, look.orb);
    }
}

// Without a pull the string is straight at x = 9 and there is no arrow. A pull of 20 brings the
// middle to x = 29; the arrow is then moved by 29 - 68 = -39, where its tip lies, and its notch
// meets the string.
void drawString(Pen pen, const Bow& look, double pull) {
    const double end = look.height - 2, nock = 9 + pull;
    stroke(pen, straight({{{9, -end}, {nock, 0}, {9, end}}}), BOWSTRING, 1.3);
    if (!pull) return;
    Placed arrow(pen, {nock - 68});
    line(pen, {{68, 0}, {10, 0}}, INK, 4.4);
    line(pen, {{68, 0}, {10, 0}}, ARROW_SHAFT, 2);
    cut(pen, polygon(ARROWHEAD), BLADE, 1.8, 1.3, .6);
    cut(pen, polygon(ARROW_FEATHERS), ARROW_RED, 1.6, 1.2, .5);
}

void draw(Pen pen, const Bow& look) {
    const double h = look.height;
    Outline limbs = {{-11, -9, true}, {-13, -h * .32}, {-6, -h * .66}, {3, 4 - h},     {9, -h - 5, true},
                     {12, 1 - h},     {8, 5 - h},      {0, -h * .66},  {-7, -h * .32}, {-5, -9, true}};
    // Walks the upper half backwards and adds each point with y negated, so the outline goes on
    // from -5, -9 to -5, 9 and ends at -11, 9, below its start. The index is set once and counts
    // down, so added points are not mirrored again.
    for (int i = limbs.size() - 1; i >= 0; --i)
        limbs.push_back({limbs[i].x, -limbs[i].y, limbs[i].corner});
    cut(pen, curve(limbs), look.wood, 2.1, 2.2, 1);
    for (double y : {-17, 17})
        cut(pen, box(-13.5, y - 2.5, 8.6, 5, 2), look.hilt, 1.7, 1.2, .6);
    // At the hand the limbs reach from x = -11 to -5, hence a grip round -8.
    Placed middle(pen, {-8});
    grip(pen, -9, 9, 6.6);
}

void draw(Pen pen, const Spear& look) {
    // The shaft's top at -76 is hidden by the blade, which comes down to -70.
    cut(pen, box(-2.4, -76, 4.8, 126, 2.3), look.wood, 2, 1.6, .7);
    grip(pen, -8, 8, 6);
    cut(pen, curve("-3,-68! -9,-62 -7,-52! 0,-56 7,-52! 9,-62 3,-68!"), look.trim, 1.9, 1.6, .8);
    cut(pen, polygon("0,-100 7.5,-82 3.4,-70 -3.4,-70 -7.5,-82"), look.blade, 2.1, 0, 0);
    Clipped inside(pen, polygon("0,-100 7.5,-82 3.4,-70 -3.4,-70 -7.5,-82"));
    fill(pen, box(0, -101, 10, 34), shade(look.blade, .26), .9);
}

void draw(Pen pen, const Claws& look) {
    for (double x : {-7, 0, 7})
        cut(pen, curve("-2.6,0! -3.4,-9 1,-19! 3,-8 2.6,0!", x, -2), look.colour, 1.7, 1.4, 0);
}

void draw(Pen pen, const Shield& look) {
    cut(pen, curve(SHIELD_RIM), look.rim, 2.3, 3.4, 1.5);
    cut(pen, curve(SHIELD_FACE), look.face, 1.6, 3, 1);
    cut(pen, star(0, -1, 10, 4.6, 4), look.emblem, 1.7, 2, .9);
    jewel(pen, 0, -1, 2.6, WHITE);
}

void draw(Pen pen, const Book& look) {
    Placed slanted(pen, {.turn = -.12});
    // Rear cover, pages, front cover, spine. The right edges at 14, 13 and 10 step inwards, so
    // pages and rear cover show beside the front one.
    cut(pen, box(-13, -20, 27, 34, 2), shade(look.cover, .2), 2.1, 2, 0);
    cut(pen, box(-11, -17, 24, 30, 1), look.pages, 1.2, 1.5, 0);
    cut(pen, box(-15, -21, 25, 33, 2.5), look.cover, 2.1, 2.8, 1.2);
    cut(pen, box(-15, -21, 6, 33, 2), shade(look.cover, .25), 1.4, 0, .6);
    cut(pen, star(1, -5, 7, 3.3, 4), look.emblem, 1.6, 1.4, .7);
}

void draw(Pen pen, const Weapon& any) {
    // An empty Weapon draws nothing. The check must be made at compile time: a monostate converts
    // to Weapon, so the call would come back here without end. The same would happen to a new kind
    // in the variant that has no draw of its own.
    std::visit(
        [&]<class Look>(const Look& look) {
            if constexpr (!std::is_same_v<Look, std::monostate>) draw(pen, look);
        },
        any);
}

const Finish& finish(int grade) {
    // Static, so the returned reference stays valid. Grades out of range take the nearest row: 0
    // gives the first and 9 the seventh. The first four rows have no glow.
    static const Finish finishes[] = {{"#93a0ad", "#95642f", "#8a5a34", {}},       {BLADE, "#c99a4a", "#4fd23a", {}},
                                      {"#dbe8f6", "#cfd9e6", SAPPHIRE, {}},        {"#ffc7a8", GOLD, RUBY, {}},
                                      {"#fff0c0", GOLD, "#38d8e6", "#ffd45a"},     {"#e6c8ff", "#ff9f0f", "#ff5fc0", "#b45cff"},
                                      {"#cfe0f0", "#e23b35", "#fff3b0", "#ff6a50"}};
    return finishes[std::clamp(grade, 1, 7) - 1];
}

// Expects a grade from 1 to 7, as the bow takes its wood at grade - 1 directly. An unknown sort
// throws.
Weapon forged(int sort, int grade) {
    const auto& [metal, trim, gem, _] = finish(grade);
    static const Colour woods[] = {"#96602c", "#b4642a", "#7c8f3a", "#c9402e", "#e8b23a", "#8a4ad0", "#b8323a"};
    // Grade 1 is clearly shorter at 52; from grade 2 on lengths go from 60 to 65.
    const double length = grade == 1 ? 52 : 58 + grade;
    switch (sort) {
        case 1:
            return Sword{metal, trim, gem, length, grade < 3 ? 12. : 14., grade == 6 ? Sword::flamed : Sword::straight};
        case 2:
            return Axe{metal, trim, gem, 60, grade >= 3};
        case 3:
            return Hammer{grade == 1 ? WOOD : metal, trim, gem, 56};
        case 4:
            return Bow{woods[grade - 1], trim, 50};
        // The heads take turns: crescent for grades 1, 4 and 7, crystal for 2 and 5, sun for 3 and
        // 6.
        case 5:
            return Staff{.orb = gem,
                         .wood = grade < 5 ? "#92562d" : "#e9dcc0",
                         .hilt = grade == 1 ? WOOD : trim,
                         .head = grade % 3 == 1   ? Staff::crescent
                                 : grade % 3 == 2 ? Staff::crystal
                                                  : Staff::sun};
        case 6:
            return Sword{metal, trim, gem, 40. + grade, 10, grade % 2 ? Sword::straight : Sword::sabre};
        case 7:
            return Sword{metal, trim, gem, length, 11 + grade * .5, Sword::sabre};
        default:
            throw std::out_of_range("no weapon of sort " + std::to_string(sort));
    }
}
