/*
 * Builds the skill effects: a table of shows made of timed drawing acts, which one function turns
 * into films. skillEffects() copies each table entry, repeats some of its acts over three rows
 * when its name is listed for that, moves all its acts up or down when its name has a shift, and
 * then hands it to film(). The tables are tied together by name alone, so renaming a show means
 * changing every table that lists it. A listed name that matches no show is silently ignored. The
 * table itself is constant, so each call starts from the same unshifted values.
 */
#include "sandbox/content/effects/Effects.h"
#include "sandbox/content/effects/Lights.h"
#include "sandbox/content/figures/Weapons.h"

#include <set>

using enum Way;

namespace {

// These are compile-time constants, so they already have their values when the SKILLS table below
// is built at program start.
constexpr Colour FIRE = "#ff7a1f", SUN = "#ffd23a", ICE = "#6fd8ff", LEAF = "#6fe04a", VIOLET = "#a95cff", POISON = "#8fe02a",
                 BLOOD = "#ff3a3a", SKY = "#4fa8ff", STONE = "#8e8078";

// A blow that lands: light, burst and sparks.
std::vector<Act> hit(Colour colour, int at, double size = 1, double x = 0, double y = 0) {
    // Both acts start together at the given time, but the sparks outlast the burst by 160. The
    // size counts twice for the sparks, once for each spark and once for how far they go, so a
    // bigger blow also spreads wider. For example hit("#ffb02a", 290, 1.1) gives a burst from 290
    // to 550 at size 1.43, and sparks from 290 to 710 at size 1.1 with a reach of 83.6.
    return {{.draw = burst(colour, light(colour, .55), 34),
             .way = pop,
             .from = at,
             .to = at + 260,
             .x = x,
             .y = y,
             .size = size * 1.3},
            {.draw = spark(colour),
             .way = fly,
             .from = at,
             .to = at + 420,
             .x = x,
             .y = y,
             .size = size,
             .count = 7,
             .reach = 76 * size}};
}

// Lets a table entry put its own acts in front of the ready-made ones from hit(), which cannot be
// spliced into a braced list directly.
std::vector<Act> joined(std::vector<Act> first, const std::vector<Act>& second) {
    // The first list is the function's own copy, so it can grow here without touching the
    // caller's, and the order within both lists is kept.
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

// Each entry gives its first three fields by position and its acts by field name. Named fields
// must stay in the order in which Act declares them, or the table will not compile, and those left
// out take Act's defaults. Where something flies and then strikes, the times overlap on
// purpose-made numbers: in skill_901 the slide ends at 300 while the hit begins at 290, and in
// skill_921 they are 610 and 590. Change one and the other has to move with it, or a gap opens
// between flight and impact.
const std::vector<Show> SKILLS = {
    {"skill_901", 620, false,
     joined({{.draw = both(streak(WHITE, 130, 14), shot(EMERALD)), .way = slide, .from = 1, .to = 300, .reach = 240}},
            hit(SUN, 290))},
    {"skill_902",
     900,
     false,
     {{.draw = grown(both(streak("#d8f0ff", 90, 8), shot(RED_CLOTH)), .8, 0),
       .way = slide,
       .to = 640,
       .y = -10,
       .count = 12,
       .reach = 330,
       .spread = 150,
       .turn = 72},
      {.draw = burst(SUN, "#fff0a0", 22), .way = fall, .from = 260, .to = 860, .y = 10, .count = 7, .spread = 150}}},
    {"skill_903", 600, false,
     joined({{.draw = sweep("#9fd0ff", 78, 150, 34),
              .way = swing,
              .from = 200,
              .to = 500,
              .x = -74,
              .y = 6,
              .size = 1.2,
              .turn = 110}},
            hit("#ffb02a", 290, 1.1))},
    {"skill_904",
     640,
     false,
     {{.draw = sweep(FIRE, 78, 130, 30), .way = swing, .from = 200, .to = 480, .x = -70, .size = 1.1, .turn = 100},
      {.draw = burst(FIRE, SUN, 46), .way = pop, .from = 290, .to = 560},
      {.draw = splinter(STEEL, 11), .way = fly, .from = 290, .to = 640, .count = 9, .reach = 92}}},
    {"skill_905",
     760,
     false,
     {{.draw = both(streak(FIRE, 90, 34), glare(FIRE, 26)), .way = slide, .from = 1, .to = 300, .reach = 230, .turn = 12},
      {.draw = glare(FIRE, 60), .way = grow, .from = 290, .to = 700, .size = 1.5},
      {.draw = burst(FIRE, SUN, 48), .way = pop, .from = 290, .to = 560},
      {.draw = flame(FIRE, .6), .way = fly, .from = 300, .to = 740, .count = 8, .reach = 78, .turn = 20}}},
    {"skill_906",
     1100,
     false,
     {{.draw = haze(FIRE), .way = still, .size = 3.4},
      {.draw = flame(FIRE, 1.3), .way = rise, .y = 60, .count = 14, .reach = 60, .spread = 170},
      {.draw = flame("#ffb02a", .8), .way = rise, .from = 120, .y = 70, .count = 10, .reach = 120, .spread = 170},
      {.draw = spark(SUN, 8), .way = rise, .from = 200, .y = 40, .count = 10, .reach = 170, .spread = 180}}},
    {"skill_907",
     760,
     false,
     {{.draw = grown(both(streak(ICE, 60, 16), grown(spike(ICE, 60), .8, TURN / 4)), 1),
       .way = slide,
       .from = 1,
       .to = 300,
       .reach = 230},
      {.draw = glare(ICE, 50), .way = grow, .from = 290, .to = 640, .size = 1.4},
      {.draw = both(both(grown(spike(ICE, 62), 1, -.5), grown(spike(ICE, 62), 1, .5)), spike("#b8f0ff", 80)),
       .way = pop,
       .from = 290,
       .to = 720,
       .y = 40},
      {.draw = splinter(ICE, 9), .way = fly, .from = 300, .to = 740, .count = 8, .reach = 86}}},
    {"skill_908",
     1200,
     false,
     {{.draw = haze(ICE), .way = still, .size = 3.6},
      {.draw = puff("#bfe4f8", 26), .way = slide, .count = 7, .reach = 340, .spread = 150, .turn = 0},
      {.draw = snowflake(11), .way = slide, .count = 18, .reach = 320, .spread = 190, .turn = 40},
      {.draw = spike(ICE, 56), .way = rise, .from = 380, .y = 60, .count = 7, .reach = 8, .spread = 160}}},
    {"skill_909", 560, false,
     joined({{.draw = streak(VIOLET, 150, 20), .way = slide, .from = 160, .to = 400, .x = 40, .reach = 160},
             {.draw = haze("#3a1460", 44), .way = grow, .from = 60, .to = 420, .size = 1.6}},
            hit(VIOLET, 290))},
    {"skill_910", 760, false,
     joined({{.draw = sweep(SKY, 80, 110, 20), .way = swing, .from = 60, .to = 320, .y = 44, .size = 1.1, .turn = 60},
             {.draw = grown(sweep("#8f7aff", 80, 110, 20), 1, 2.3),
              .way = swing,
              .from = 200,
              .to = 460,
              .x = -20,
              .y = -30,
              .size = 1.1,
              .turn = -60},
             {.draw = grown(sweep(BLOOD, 80, 120, 24), 1, 1.1),
              .way = swing,
              .from = 340,
              .to = 640,
              .x = -40,
              .y = 20,
              .size = 1.2,
              .turn = 80}},
            hit(SUN, 360, 1.2))},
    {"skill_911",
     900,
     false,
     {{.draw = grown(sweep("#cfe6ff", 84, 300, 26), 1), .way = spin, .y = -10, .size = 1.1, .turn = 1080},
      {.draw = grown(sweep("#8fb0d8", 60, 280, 18), 1), .way = spin, .y = -30, .size = 1.1, .turn = -900},
      {.draw = puff("#d8c8a8", 20), .way = fly, .y = 40, .count = 8, .reach = 110},
      {.draw = spark(WHITE, 10), .way = fly, .from = 280, .count = 9, .reach = 120}}},
    {"skill_912",
     800,
     false,
     {{.draw = glare(SKY, 60), .way = still, .size = 1.3},
      {.draw =
           grown(
               [](Pen p) {
                   // A lambda can stand wherever a ready-made drawing can, here inside grown(). It
                   // captures nothing, so it can be kept and called long after the table has been
                   // built.
                   draw(p, Shield{"#3d81e6", "#dae9f8", "#ffdd3e"});
               },
               1.7),
       .way = pop,
       .to = 780},
      {.draw = ring(SKY, 56, 8), .way = grow, .from = 160, .to = 640, .size = 1.4},
      {.draw = spark("#bfe8ff"), .way = rise, .from = 120, .y = 40, .count = 7, .reach = 100, .spread = 56}}},
    {"skill_913",
     1000,
     false,
     {{.draw =
           [](Pen p) {
               // The parts are painted from back to front and placed to overlap. The circle's top
               // is at -18 and the neck covers -25 to -16, so they share two units and no gap
               // shows between them.
               cut(p, ellipse(0, 0, 18), "#b07a3a", 2.3, 5, 1.4);
               cut(p, box(-5, -25, 10, 9, 2), GOLD, 1.8, 1.6, .8);
               // Starts at the top edge of the neck, -25, and ends at 14,-32, just beside the
               // star's centre at 15,-32. Moving the neck or the star means moving the matching
               // end of this line.
               line(p, {{0, -25}, {6, -34}, {14, -32}}, INK, 3);
               fill(p, star(15, -32, 8, 3, 5), "#ffe23a");
           },
       .way = slide,
       .from = 1,
       .to = 400,
       .reach = 300,
       .turn = 40},
      {.draw = glare(FIRE, 60), .way = grow, .from = 390, .to = 900, .size = 3},
      {.draw = burst(FIRE, SUN, 80), .way = pop, .from = 390, .to = 720, .size = 1.5},
      {.draw = puff("#8a7a70", 26), .way = fly, .from = 420, .count = 9, .reach = 150},
      {.draw = cog(GOLD, 15), .way = fly, .from = 390, .count = 6, .reach = 170, .turn = 20},
      {.draw = cog("#8fa4b4", 11), .way = fly, .from = 390, .count = 5, .reach = 130}}},
    {"skill_914",
     900,
     false,
     {{.draw = haze(VIOLET), .way = still, .size = 2},
      {.draw = ring(VIOLET, 60, 12), .way = grow, .from = 1, .to = 500, .size = 2},
      {.draw = ring("#d08aff", 60, 12), .way = grow, .from = 200, .to = 700, .size = 2.2},
      {.draw = ring(VIOLET, 60, 12), .way = grow, .from = 390, .to = 880, .size = 2.4},
      {.draw = spark("#d8a8ff"), .way = fly, .from = 300, .count = 10, .reach = 150}}},
    {"skill_915",
     760,
     false,
     {{.draw = both(streak(LEAF, 220, 30), grown(shot(EMERALD), 1.3)),
       .way = slide,
       .from = 1,
       .to = 520,
       .x = 260,
       .y = -34,
       .reach = 520},
      {.draw = ring(LEAF, 34, 6), .way = grow, .from = 200, .to = 480, .x = -60, .y = -34},
      {.draw = ring(LEAF, 34, 6), .way = grow, .from = 290, .to = 600, .x = 20, .y = -34},
      {.draw = ring(LEAF, 34, 6), .way = grow, .from = 380, .to = 720, .x = 100, .y = -34}}},
    {"skill_916",
     1200,
     false,
     {{.draw = puff(POISON, 34), .way = rise, .y = 50, .size = 1.5, .count = 9, .reach = 60, .spread = 170},
      {.draw = puff("#5f9a2a", 26), .way = rise, .from = 120, .y = 40, .size = 1.3, .count = 8, .reach = 90, .spread = 150},
      {.draw = skull(POISON, 12), .way = rise, .from = 300, .y = 30, .count = 5, .reach = 110, .spread = 130}}},
    {"skill_921",
     1100,
     false,
     {{.draw = haze(SUN), .way = still, .size = 2.4},
      {.draw = both(streak(SUN, 260, 60), grown(shot(RUBY), 1.8)), .way = slide, .from = 1, .to = 610, .reach = 430, .turn = 24},
      {.draw = rays(SUN, 14, 110), .way = spin, .from = 590, .size = 1.8, .turn = 40},
      {.draw = burst(FIRE, SUN, 80), .way = pop, .from = 590, .to = 980, .size = 1.3},
      {.draw = spark(SUN, 15), .way = fly, .from = 600, .count = 12, .reach = 190}}},
    {"skill_922",
     1200,
     false,
     {{.draw =
           [](Pen p) {
               // The outline is split over two literals that the compiler glues together, so the
               // space at the end of the first is needed to keep its last point apart from the
               // next one. It is kept in a variable because all three layers below are made from
               // it and must agree.
               const Outline crack =
                   "-210,10! -150,-6! -110,14! -60,-10! -10,12! 40,-12! 90,10! "
                   "140,-8! 210,6! 140,10! 92,26! 42,6! -8,30! -58,8! -108,30! -150,10!";
               // The glow goes down first so that the dark shape covers its inner part and leaves
               // only light around the edge.
               glow(p, polygon(crack), 12, 1, FIRE);
               cut(p, polygon(crack), "#5a3424", 2.4, 0, 0);
               // A narrower copy of the same outline makes the bright inside. Height shrinks much
               // more than width, so the dark rim is thick above and below: the point 210,6 moves
               // to 189,3.3, and -8,30 moves to -7.2,16.5.
               fill(p, polygon(crack.scaled(.9, .55)), "#ffb83a");
           },
       .way = pop,
       .from = 380,
       .y = 30},
      {.draw = grown(spike(STONE, 90), 1), .way = rise, .from = 420, .y = 50, .count = 8, .reach = 14, .spread = 180},
      {.draw = puff("#c8b498", 28), .way = rise, .from = 480, .y = 50, .count = 8, .reach = 70, .spread = 190},
      {.draw = splinter(STONE, 15), .way = fly, .from = 560, .y = 20, .count = 12, .reach = 180},
      {.draw = flame(FIRE), .way = rise, .from = 560, .y = 50, .count = 6, .reach = 60, .spread = 160}}},
    {"skill_923",
     1100,
     false,
     {{.draw = rays(SUN, 14, 120), .way = spin, .size = .8, .turn = 50},
      {.draw =
           grown(
               [](Pen p) {
                   // The same shield as in skill_912 with other colours, enlarged 2.1 times
                   // instead of 1.7. A change to how Shield is drawn therefore shows in both
                   // skills.
                   draw(p, Shield{"#e8a01f", "#fff0a8", "#ff5a2a"});
               },
               2.1),
       .way = pop,
       .from = 100,
       .to = 1060,
       .y = -10},
      {.draw = ring(SUN, 60, 10), .way = grow, .from = 460, .to = 960, .size = 1.4},
      {.draw = spark(SUN), .way = rise, .from = 200, .y = 60, .count = 9, .reach = 150, .spread = 90}}},
    {"skill_924",
     1200,
     false,
     {{.draw = both(grown(streak(FIRE, 200, 90), 1),
                    [](Pen p) {
                        // Painted after the streak, since it is the second part given to both(),
                        // and before the spots, which would otherwise be hidden under it.
                        cut(p, curve("-34,-6 -26,-26! -4,-34 20,-28! 34,-8 30,14! 14,30 -12,30! -32,16"), "#6a4a44", 2.6, 8, 1.6);
                        // Only the first point has to be spelled as a std::pair: the loop takes
                        // the type of the list from it, and the bare braces after it are converted
                        // to match. With no spelled-out pair in the list this would not compile.
                        for (auto [x, y] : {std::pair(-12, -8), {10, -14}, {8, 12}, {-14, 14}})
                            fill(p, ellipse(x, y, 6, 4.6), "#ffb83a");
                    }),
       .way = slide,
       .from = 1,
       .to = 610,
       .reach = 460,
       .turn = 58},
      {.draw = glare(FIRE, 60), .way = grow, .from = 590, .size = 3.4},
      {.draw = burst(FIRE, SUN, 90), .way = pop, .from = 590, .to = 1000, .size = 1.5},
      {.draw = splinter("#6a4a44", 16), .way = fly, .from = 600, .count = 9, .reach = 190},
      {.draw = flame(FIRE), .way = rise, .from = 640, .y = 50, .count = 8, .reach = 50, .spread = 130}}},
    {"skill_925",
     1300,
     false,
     {{.draw = haze(ICE), .way = still, .size = 4},
      {.draw = snowflake(12), .way = fall, .count = 14, .reach = 260, .spread = 190},
      {.draw = both(both(grown(spike(ICE, 130), 1, -.42), grown(spike(ICE, 130), 1, .42)), spike("#c0f4ff", 180)),
       .way = pop,
       .from = 560,
       .to = 1260,
       .y = 60},
      {.draw = spike(ICE, 100), .way = rise, .from = 480, .y = 66, .count = 6, .reach = 8, .spread = 180},
      {.draw = splinter("#c0f4ff", 13), .way = fly, .from = 590, .count = 12, .reach = 200}}},
    {"skill_926",
     1000,
     false,
     {{.draw = haze("#1a0a24"), .way = still, .size = 2.6},
      {.draw = both(grown(streak(BLOOD, 280, 44), 1, -.5), grown(streak("#14060f", 260, 24), 1, -.5)),
       .way = slide,
       .from = 480,
       .to = 900,
       .x = 110,
       .y = -60,
       .reach = 60,
       .turn = 0},
      {.draw = both(grown(streak(BLOOD, 280, 44), 1, .5), grown(streak("#14060f", 260, 24), 1, .5)),
       .way = slide,
       .from = 560,
       .to = 960,
       .x = 110,
       .y = 60,
       .reach = 60,
       .turn = 0},
      {.draw = burst("#8a0a1f", BLOOD, 56), .way = pop, .from = 590, .to = 880}}},
    {"skill_927",
     1000,
     false,
     {{.draw = haze(BLOOD), .way = pulse, .size = 2.4},
      {.draw = rays(BLOOD, 16, 110), .way = spin, .size = 1.4, .turn = -60},
      {.draw =
           [](Pen p) {
               // The points mirror each other about x = 0, such as 30,-44 and -30,-44. The eyes
               // below rely on that, because one is drawn as the reflection of the other.
               const Shape head = curve(
                   "0,-44! 14,-36 30,-44! 34,-22 42,-8! 34,10 22,30! 10,44 0,46 -10,44 -22,30! "
                   "-34,10 -42,-8! -34,-22 -30,-44! -14,-36");
               // From here on each layer covers the one before: glow, head, eyes, mouth and last
               // the teeth. Changing the order would hide the smaller parts.
               glow(p, head, 10, 1, BLOOD);
               cut(p, head, "#d8242a", 2.6, 8, 2);
               // The eye is written once, for the right-hand side with x from 6 to 28, and the
               // mirrored pass puts it at -6 to -28.
               for (bool left : {false, true}) {
                   // This needs a name, since an unnamed object would be gone at the end of this
                   // line, before the eye is filled. As it is, it lasts for one pass of the loop,
                   // so the mouth and teeth are drawn after both have ended.
                   Placed side(p, {.mirror = left});
                   fill(p, polygon("6,-10 28,-22 24,-6 10,-2"), "#ffe23a");
               }
               // The mouth reaches from -20 to 20 along its upper edge, which is the room the
               // teeth have to fit into.
               fill(p, curve("-20,10! 0,6 20,10! 14,34 -14,34!"), "#3a060c");
               // Each tooth is a triangle 8 wide with its point down at 19, and the centres are 9
               // apart, which leaves a gap of one unit. The row runs from -18 to 17 and so stays
               // inside the mouth.
               for (double x : {-14, -5, 4, 13})
                   fill(p, polygon(Outline{{x - 4, 9}, {x + 4, 9}, {x, 19}}), TEETH);
           },
       .way = pop,
       .from = 200,
       .to = 960,
       .size = 1.2},
      {.draw = spark(BLOOD, 14), .way = fly, .from = 480, .count = 12, .reach = 140}}},
    {"skill_928",
     800,
     false,
     {{.draw = glare(BLOOD, 60), .way = still},
      {.draw = arcs(BLOOD, 64), .way = grow, .from = 1, .to = 420, .size = 1.4},
      {.draw = grown(arcs(BLOOD, 64), 1, TURN / 2), .way = grow, .from = 1, .to = 420, .size = 1.4},
      {.draw = arcs("#ff8a3a", 64), .way = grow, .from = 260, .to = 760, .size = 1.6},
      {.draw = grown(arcs("#ff8a3a", 64), 1, TURN / 2), .way = grow, .from = 260, .to = 760, .size = 1.6}}},
    {"skill_931",
     900,
     false,
     {{.draw = glare(LEAF, 60), .way = still, .size = 1.2},
      {.draw = spark(LEAF, 13), .way = rise, .y = 44, .count = 12, .reach = 120, .spread = 44},
      {.draw =
           [](Pen p) {
               // Lies behind the cross as a soft round light. Its radius of 14 is close to the 15
               // that the arms of the cross reach.
               glow(p, ellipse(0, 0, 14), 6, .8, LEAF);
               // Twelve corners make a plus sign with arms 10 wide, centred on 0,0, so that it
               // sits in the middle of its glow.
               cut(p, polygon("-5,-15 5,-15 5,-5 15,-5 15,5 5,5 5,15 -5,15 -5,5 -15,5 -15,-5 -5,-5"), "#5fe03a", 2.2, 3, 1.2);
           },
       .way = rise,
       .from = 100,
       .y = 20,
       .count = 3,
       .reach = 90,
       .spread = 30}}},
    {"skill_932",
     900,
     false,
     {{.draw = beam(SUN, 80, 220), .way = still, .y = 50},
      {.draw =
           [](Pen p) {
               // Flattens what is drawn next, so that a circle looks as if it lay on the ground: a
               // radius of 52 stays 52 across but becomes 18.72 in height. Cairo applies a scale
               // only to later drawing, so this has to come before the ring. The lambda does not
               // undo the scale itself, so anything added after the ring would be flattened too.
               cairo_scale(p, 1, .36);
               // ring() only returns a drawing, and the second pair of brackets runs it on this
               // pen at once. Without them nothing would appear.
               ring(SUN, 52, 9)(p);
           },
       .way = rise,
       .y = 46,
       .count = 2,
       .reach = 120},
      {.draw = spark(SUN), .way = rise, .y = 44, .count = 8, .reach = 110, .spread = 44}}},
    {"skill_933",
     1000,
     false,
     {{.draw = glare(SKY, 60), .way = still, .size = 1.4},
      {.draw = beam(SKY, 54, 150), .way = pop, .to = 960, .y = 50},
      {.draw =
           [](Pen p) {
               // The tip is at the top, 0,-15, and the round part below, since y grows downwards
               // in Cairo.
               const Shape drop = curve("0,-15! 8,-2 9,6 0,13 -9,6 -8,-2");
               cut(p, drop, SKY, 1.8, 3, 1);
               // A small highlight left of the middle, which must follow the drop to lie on top of
               // it.
               fill(p, ellipse(-3, 3, 2, 3.4), WHITE, .9);
           },
       .way = fly,
       .from = 200,
       .y = -50,
       .count = 10,
       .reach = 90},
      {.draw = spark("#bfe8ff"), .way = rise, .from = 200, .y = 44, .count = 8, .reach = 110, .spread = 48}}},
    {"skill_934",
     1100,
     false,
     {{.draw = beam("#fff0b0", 110, 300), .way = still, .y = 10},
      {.draw = both(wing("#fff0c8", 1.1),
                    [](Pen p) {
                        // Turns x around, so that the same wing drawn again comes out on the other
                        // side. It must come before the wing is drawn, and the colour and size in
                        // the two wing() calls have to stay equal or the pair will not match.
                        cairo_scale(p, -1, 1);
                        wing("#fff0c8", 1.1)(p);
                    }),
       .way = pop,
       .from = 160,
       .to = 1060,
       .y = -50},
      {.draw = spark(SUN), .way = rise, .from = 200, .count = 10, .reach = 150, .spread = 60}}},
    {"skill_935",
     1300,
     false,
     {{.draw = rays(SUN, 14, 110), .way = spin, .y = -20, .turn = 40},
      {.draw = beam(SUN, 110, 320), .way = still, .y = 52},
      {.draw = spark(SUN, 13), .way = fall, .from = 240, .y = 30, .count = 9, .reach = 220, .spread = 60}}},
    // a fallen fighter gets up again when the beam is at its brightest
    {"skill_103",
     1500,
     false,
     {{.draw =
           [](Pen p) {
               // The same flattening as in skill_932, here for rays: a length of 90 stays 90
               // sideways and becomes 32.4 in height, which makes a patch of light on the ground.
               cairo_scale(p, 1, .36);
               rays(SUN, 12, 90)(p);
           },
       .way = pulse,
       .y = 44},
      {.draw = beam("#ffe9a0", 90, 260), .way = pop, .from = 500, .to = 1480, .y = 50},
      {.draw = both(wing("#fff0c8", .8),
                    [](Pen p) {
                        // Mirrors the second wing as in skill_934, with both wings at .8 here. The
                        // two skills hold their own numbers, so resizing one leaves the other
                        // alone.
                        cairo_scale(p, -1, 1);
                        wing("#fff0c8", .8)(p);
                    }),
       .way = pop,
       .from = 760,
       .to = 1480,
       .y = -20},
      {.draw = spark(SUN), .way = rise, .from = 200, .y = 44, .count = 12, .reach = 160, .spread = 50}}},
    // experience drunk from a bottle
    {"skill_111",
     900,
     false,
     {{.draw =
           [](Pen p) {
               // Flattens the ring before it is drawn, so its radius of 60 is 21.6 in height. The
               // act then sends three of these upwards, and each stays level because the
               // flattening belongs to the drawing.
               cairo_scale(p, 1, .36);
               ring("#46bfff", 60, 9)(p);
           },
       .way = rise,
       .y = 0,
       .count = 3,
       .reach = 130},
      {.draw = glare("#46bfff", 60), .way = still, .y = -60, .size = 1.3},
      {.draw = spark("#8fe0ff"), .way = rise, .count = 12, .reach = 150, .spread = 50}}},
    // plain attacks
    {"skill_arrow", 300, true, {{.draw = both(streak("#e8f4ff", 70, 7), grown(shot(RED_CLOTH), .8))}}},
    {"skill_bolt",
     400,
     true,
     {{.draw = streak(SKY, 64, 24)},
      {.draw = glare("#6fc8ff", 24), .way = pulse},
      {.draw = spark("#bfe8ff", 8), .way = orbit, .count = 3, .reach = 18}}},
    {"skill_hit", 420, false, hit("#ffa51f", 1, .7)},
    {"skill_shock", 420, false, joined({{.draw = ring(SKY, 40, 7), .way = grow, .from = 1, .size = 1.3}}, hit(SKY, 1, .7))},
    // a priest's touch, which heals a friend and dazzles a foe
    {"skill_light",
     700,
     false,
     {{.draw = beam("#e4ff9a", 76, 150), .way = still, .y = 56},
      {.draw = spark("#c8f566", 11), .way = rise, .y = 46, .count = 8, .reach = 100, .spread = 36}}},
    // blessings and plagues
    {"buff_7",
     900,
     true,
     {{.draw = glare(BLOOD, 50), .way = pulse, .size = 1.1},
      {.draw = flame("#ff4a2a", .6), .way = rise, .y = 44, .count = 6, .reach = 60, .spread = 34}}},
    {"buff_8",
     900,
     true,
     {{.draw =
           [](Pen p) {
               // The arc is laid flat like the rings, 50 across and 18 in height. The act names no
               // way of moving, so it takes the default one.
               cairo_scale(p, 1, .36);
               sweep(LEAF, 50, 300, 16)(p);
           }},
      {.draw = spark(LEAF, 8), .way = orbit, .count = 4, .reach = 46}}},
    {"ring_933",
     1600,
     true,
     {{.draw =
           [](Pen p) {
               // Flattened to 46 by 16.56. The sparks of this effect also have a reach of 46, so
               // change the two numbers together.
               cairo_scale(p, 1, .36);
               ring(SKY, 46, 6)(p);
           },
       .way = pulse},
      {.draw = spark("#bfe8ff", 7), .way = orbit, .count = 3, .reach = 46}}},
    {"buff_9",
     1000,
     true,
     {{.draw =
           [](Pen p) {
               // The colour is clear in the middle and thickens towards the rim, so the fighter
               // shows through. The gradient is round with a radius of 62 while the bubble is only
               // 54 wide to each side, so the sides stop at about .87 of the way with an opacity
               // near .45, and only the top and bottom reach the full .6.
               fill(p, ellipse(0, 0, 54, 62), radial(0, 0, 62, {{0, SKY, 0}, {.6, SKY, .12}, {1, "#8fd0ff", .6}}));
               stroke(p, ellipse(0, 0, 53, 61), "#d0f0ff", 2, .8);
               // A tilted highlight at the upper left, painted last so that neither the fill nor
               // the rim dulls it.
               fill(p, ellipse(-24, -34, 12, 7, -.7), WHITE, .7);
           },
       .way = pulse}}},
    {"buff_10", 1200, true, {{.draw = skull(POISON, 8), .way = rise, .y = 10, .count = 3, .reach = 34, .spread = 22}}},
    {"buff_11",
     1200,
     true,
     {{.draw = [](Pen p) { cut(p, star(0, 0, 9, 4.3), STAR_YELLOW, 1.7, 1.8, .8); }, .way = orbit, .count = 4, .reach = 28}}},
};

// Effects are drawn round a fighter's middle. These are played at his feet, or above his head, and move by so much to meet him.
constexpr double FROM_FEET = -46, FROM_ABOVE = 50;
// The values are added to the y of every act in the show. As y grows downwards, -46 lifts an
// effect and 50 lowers it: the cross of skill_931 goes from 20 to -26, and the shield of skill_923
// from -10 to 40. skill_103 and buff_9 have distances of their own. A show that is not listed
// stays where its acts put it.
const std::map<std::string, double> SHIFTS = {
    {"skill_902", FROM_FEET},  {"skill_906", FROM_FEET},  {"skill_908", FROM_FEET},  {"skill_911", FROM_FEET},
    {"skill_913", FROM_FEET},  {"skill_914", FROM_FEET},  {"skill_916", FROM_FEET},  {"skill_921", FROM_FEET},
    {"skill_922", FROM_FEET},  {"skill_924", FROM_FEET},  {"skill_925", FROM_FEET},  {"skill_931", FROM_FEET},
    {"skill_933", FROM_FEET},  {"skill_935", FROM_FEET},  {"skill_912", FROM_ABOVE}, {"skill_923", FROM_ABOVE},
    {"skill_928", FROM_ABOVE}, {"skill_932", FROM_ABOVE}, {"skill_103", 24},         {"buff_9", -14},
};

// These strike a whole side or column: what they do on the ground is repeated on each of the three rows of seats.
const std::set<std::string> ON_ALL_ROWS = {"skill_906", "skill_908", "skill_915", "skill_916", "skill_922", "skill_925"};

// Returns a new list in which some acts appear three times, once for each row, and the rest once.
// Rising acts are repeated, and so are slides and growing shapes that have a count of one.
// skill_906 has three rising acts and a still haze, so it comes out with 3 x 3 + 1 = 10 acts. The
// list runs row by row, which puts the copies for row -1 ahead of acts that are not repeated.
std::vector<Act> onAllRows(const std::vector<Act>& acts) {
    std::vector<Act> all;
    for (int row : {-1, 0, 1}) {
        // A copy is taken on purpose, because the lines below change it. By reference, the halving
        // and the offsets would pile up from row to row.
        for (Act act : acts) {
            // A slide with many pieces is left out: the snow of skill_908, with a count of 18 and
            // a spread of 190, is played once, while its rising spikes are repeated.
            const bool repeats = act.way == rise || (act.count == 1 && (act.way == slide || act.way == grow));
            // Acts that are not repeated pass only in the middle row, where both offsets are zero,
            // so they come out unchanged.
            if (!repeats && row != 0) continue;
            // Halves the pieces for each row, rounded up, so that three rows do not bring three
            // times as many. 14 becomes 7 for each row, or 21 in all, and 7 becomes 4. Rounding up
            // also keeps a single piece at 1, where plain halving would leave none.
            if (repeats) act.count = (act.count + 1) / 2;
            // The two offsets have opposite signs, so the rows are slanted: row -1 lies 90 higher
            // and 27 to the right, row 1 lies 90 lower and 27 to the left.
            act.x -= 27 * row;
            act.y += 90 * row;
            all.push_back(act);
        }
    }
    return all;
}

}  // namespace

// Returns one film for each entry of the table, in table order, and builds the whole list afresh
// on every call.
std::vector<Film> skillEffects() {
    std::vector<Film> films;
    // Each show is copied because its acts are changed below, and the table is constant.
    for (Show show : SKILLS) {
        // The new list is complete before it replaces the old one, so reading and assigning the
        // same acts here does no harm.
        if (ON_ALL_ROWS.contains(show.name)) show.acts = onAllRows(show.acts);
        // The shift reaches every act, including all copies made for the rows. In skill_906 the
        // flame at y 60 first becomes -30, 60 and 150, and with the shift of -46 ends at -76, 14
        // and 104.
        if (auto shift = SHIFTS.find(show.name); shift != SHIFTS.end()) {
            for (Act& act : show.acts)
                act.y += shift->second;
        }
        // Has to come after both changes, since film() is given the show as it stands at this
        // point.
        films.push_back(film(show.name, {show}));
    }
    return films;
}
