/*
 * Defines the clips that screens play and hands them out as films. Small drawings come first, then
 * helpers that wrap them in lists of acts, and the table CLIPS joins these under a film name and
 * one or more show names. Setting up the table paints nothing itself; it stores closures and
 * numbers. Other files can register a function that delivers further clips, kept in a list reached
 * through listedClips. screenEffects turns the table into films, appends the registered ones and
 * refuses a film name that occurs twice, so it has to run after the program's constants are set
 * up.
 */
#include "sandbox/content/effects/Effects.h"
#include "sandbox/content/effects/Lights.h"
#include "sandbox/content/icons/Icons.h"

#include <set>
#include <stdexcept>

using enum Way;

namespace {

constexpr Colour SUN = "#ffd23a", FIRE = "#ff8a1f", SKY = "#4fa8ff", VIOLET = "#a95cff", LEAF = "#6fe04a", BLOOD = "#ff3a3a";
constexpr double SPREAD = 1400;  // as wide as the widest screen
// The trough, the fill, the travelling light and the rim of the bar are all reckoned from this, so
// they stay in step when it changes.
constexpr double BAR = 480;      // width of the progress bar

// ---- pieces ----

const Stops SILVER = {"#ffffff", "#c8d4e4", "#8494ac"}, CRIMSON = {"#ffe0a0", "#ff5a2a", "#c4141f"},
            BLUE = {"#e8fbff", "#6fc8ff", "#2a6ad0"};

// The sell button while goods are marked: the purse itself, in a light of its own.
std::vector<Act> litPurse() {
    // CLIPS calls this function while constants are still being set up. Inside the closure the
    // icon is looked up at each drawing, which comes later.
    const Drawing purse = [](Pen pen) { icon("coinPurse")(pen); };  // the icons are not listed yet when the effects are
    return {{.draw = rays(SUN, 12, 78), .way = still},
            {.draw = glare(SUN, 62), .way = still},
            {.draw = grown(purse, 1.25), .way = pop}};
}

// Painted from back to front. The band comes last and spans y -5 to 5, so it covers the upper ends
// of the planks and straps at -3.
void chestBody(Pen pen) {
    cut(pen, box(-42, -3, 84, 44, 6), WOOD, 2.6, 7, 1.6);
    for (double y : {12, 26})
        line(pen, {{-40, y}, {40, y}}, shade(WOOD, .35), 1.8);
    for (double x : {-27, 27})
        cut(pen, box(x - 6, -3, 12, 44, 2), GOLD, 2, 2.4, 1);
    cut(pen, box(-45, -5, 90, 10, 3), GOLD, 2, 2.4, 1);
}

void chestLid(Pen pen) {
    const Shape lid = curve("-44,0! -43,-20 -32,-31! 0,-36 32,-31! 43,-20 44,0!");
    cut(pen, lid, light(WOOD, .1), 2.6, 6, 1.8);
    {
        // Trims the straps, which are drawn from -40 to 2, to the curve of the lid. The block ends
        // before the lock plate, because that hangs down to y 14, below the lid's edge at 0, and
        // would be cut off. The straps use the same x as those of the body, so they run on from
        // one to the other.
        Clipped inside(pen, lid);
        folds(pen, "-44,-14 0,-20 44,-14", shade(WOOD, .35), 1.8);
        for (double x : {-27, 27})
            cut(pen, box(x - 6, -40, 12, 42, 2), GOLD, 2, 2.4, 1);
    }
    cut(pen, curve("-10,-8! 10,-8! 10,7 0,14 -10,7"), light(GOLD, .25), 2.2, 3, 1.2);
    fill(pen, ellipse(0, 1, 3), "#3a1d14");
}

// The lid comes second, so that its lock plate lies over the band of the body.
void closedChest(Pen pen) {
    chestBody(pen);
    chestLid(pen);
}

void openChest(Pen pen) {
    {
        Placed back(pen, {0, -26, 1});
        // Turns the outline of the closed lid upside down and flattens it: its straight edge is
        // now on top at y -26 and its crown reaches down to about -4, behind the body. The block
        // ends here so that the glow and the body are drawn upright again.
        cairo_scale(pen, 1, -.62);
        cut(pen, curve("-44,0! -43,-20 -32,-31! 0,-36 32,-31! 43,-20 44,0!"), shade(WOOD, .25), 2.6, 0, 1.4);
    }
    // The light spans y -24 to 14. It lies over the raised lid, and the body drawn next hides its
    // lower part, so it seems to come from inside.
    fill(pen, ellipse(0, -5, 40, 19), radial(0, -5, 40, {WHITE, "#ffe98a", "#f0902a"}));
    chestBody(pen);
}

Drawing starShape(double size) {
    return [=](Pen pen) { cut(pen, star(0, 0, size, size * .5), STAR_YELLOW, 2.6, size * .16, size * .05); };
}

Drawing rounded(double w, double h, Colour colour, double radius, double width = 5) {  // a shining frame
    return [=](Pen pen) {
        // Centred on 0, 0, so whoever uses it gives the middle of the framed thing. With a width
        // of 5 the strokes are 12, 5 and 2 broad.
        const Shape frame = box(-w / 2, -h / 2, w, h, radius);
        soft(
            pen, [&](Pen p) { stroke(p, frame, WHITE, width * 2.4); }, width * 1.2, 0, 0, 1, colour);
        stroke(pen, frame, light(colour, .3), width);
        stroke(pen, frame, "#fffbe0", width * .4);
    };
}

Drawing titled(const std::string& words, Colour cloth, const Stops& colour) {
    return [=](Pen pen) {
        // The tails of the ribbon are drawn once and mirrored. They reach inwards to -108, under
        // the cloth that begins at -140, so the cloth has to be painted after them.
        for (bool right : {false, true}) {
            Placed side(pen, {.mirror = right});
            cut(pen, polygon("-118,-16 -190,-10 -168,14 -190,38 -108,36"), shade(cloth, .3), 2.6, 5, 1.2);
        }
        cut(pen, curve("-140,-32! 0,-40 140,-32! 136,30! 0,22 -136,30!"), cloth, 3, 7, 2);
        stroke(pen, smooth("-128,-24 0,-32 128,-24", false), GOLD, 2.4);
        stroke(pen, smooth("-126,22 0,14 126,22", false), GOLD, 2.4);
        text(pen, words, 0, -7, 54, {.colour = colour, .font = SERIF, .rim = shade(cloth, .8), .rimWidth = 10});
    };
}

void alertMark(Pen pen) {
    cut(pen, ellipse(0, 0, 12.5), "#f0303a", 2.2, 3, 1.2);
    fill(pen, curve("-2.6,-8! 2.6,-8! 1.5,2! -1.5,2!"), WHITE);
    fill(pen, ellipse(0, 5.6, 2.1), WHITE);
}

void finger(Pen pen) {  // its tip at 0, 0, pointing up left
    // The glove is drawn upright with its tip near 0, 0 and turned round that point, so the tip
    // stays where it is while the hand swings by about 29 degrees.
    Placed hand(pen, {.scale = 1.25, .turn = -.5});
    const Shape glove = curve(
        "-5,3! -5,-1 0,-4 5,-1 6,20! 10,16 16,18 17,22! 22,19 27,22 27,27! 32,25 36,29 35,36! 34,52 27,60! 5,60! "
        "-4,48 -14,38! -18,30 -11,27 -5,33!");
    shadow(pen, glove, 4, 3, 5, .5);
    cut(pen, glove, "#fff4e0", 2.4, 4, 1.4);
    folds(pen, "17,22 17,32/27,27 27,35", shade("#fff4e0", .35), 1.6);
    // The cuff covers the lower end of the glove at y 60, so it comes last.
    cut(pen, box(2, 58, 28, 10, 3), BLUE_CLOTH, 2.2, 3, 1);
}

Drawing flat(Colour colour, double alpha) {  // a small patch, to be stretched
    // The patch is 16 wide and centred, so an act covers 16 times its `size`: 100 gives 1600.
    return [=](Pen pen) { fill(pen, box(-8, -8, 16, 16), colour, alpha); };
}

// A night that closes in from the edges of a screen of this size, round its middle. It is drawn small, to be stretched.
Drawing gloom(double w, double h) {
    return [=](Pen pen) {
        // Squeezes a square of w by w, and the round gradient with it, to the height h. For the
        // 960 screen w is 124 and h is 84. The gradient ends at 81.8, while the corners of the
        // square are 87.7 away and so get the full darkness; the middle of a side, at 62, is still
        // lighter.
        cairo_scale(pen, 1, h / w);
        fill(pen, box(-w / 2, -w / 2, w, w),
             radial(0, 0, w * .66, {{0, "#5a1a9a", .16}, {.55, "#3a0a70", .32}, {1, "#1c0434", .85}}));
    };
}

Drawing flattened(Drawing draw) {  // lying on the ground
    return [=](Pen pen) {
        // Lowers the height to .36 of itself, so a circle looks like one lying on the ground; the
        // drawing has to be made round 0, 0 to keep its place.
        cairo_scale(pen, 1, .36);
        draw(pen);
    };
}

// The red band behind the word of a power skill, fading to both sides.
void wordBand(Pen pen) {
    // Solid only between .3 and .7 of the way, which is x -160 to 160. The band and its golden
    // edges share this gradient, so they vanish together.
    auto fading = [](Colour colour) {
        return linear(-400, 0, 400, 0, {{0, colour, 0}, {.3, colour, .95}, {.7, colour, .95}, {1, colour, 0}});
    };
    fill(pen, box(-400, -46, 800, 92), fading("#8f1424"));
    // The strips are 3 high and touch the band, which spans -46 to 46, from outside.
    for (double y : {-49, 46})
        fill(pen, box(-400, y, 800, 3), fading(GOLD));
}

// A horned head that announces a boss, 300 high.
Drawing bossHead(Colour skin, Colour glowing) {
    return [=](Pen pen) {
        // The numbers below run from about -70 at the horns to 50 at the chin; 2.4 times that
        // gives roughly the 300 promised above.
        Placed here(pen, {.scale = 2.4});
        // The horns come before the head, whose skin then hides their roots.
        for (bool right : {false, true}) {
            Placed side(pen, {.mirror = right});
            cut(pen, curve("-24,-24! -44,-28 -60,-46 -58,-70! -74,-52 -74,-26 -54,-8 -28,-6!"), "#e8d8b8", 2.4, 5, 1.4);
        }
        cut(pen, curve("0,-40 26,-34 38,-10 30,16! 20,34 8,50! 0,46 -8,50! -20,34 -30,16! -38,-10 -26,-34"), skin, 2.6, 8, 2);
        for (bool right : {false, true}) {
            Placed side(pen, {.mirror = right});
            const Shape eye = polygon("-26,-10 -6,-2 -10,6 -22,3");
            // Halo, eye and then brow: the brow overlaps the upper part of the eye and gives it
            // its angry slant.
            glow(pen, eye, 6, 1, glowing);
            fill(pen, eye, light(glowing, .6));
            fill(pen, curve("-30,-16! -16,-14 -3,-5! -4,0 -16,-7 -30,-10!"), shade(skin, .5));
            cut(pen, polygon("-13,19 -9,37 -5,20"), TEETH, 1.6, 0, 0);
        }
        folds(pen, "-16,22 0,18 16,22", shade(skin, .6), 3, 1);
    };
}

// ---- what several clips share ----

std::vector<Act> flash(Colour colour, double size = 1) {  // something succeeded
    // `size` scales the three lights and the distance that the sparks fly, but not the sparks
    // themselves. With 1.5 the ring is drawn at 2.1 and the sparks fly 150.
    return {{.draw = glare(colour, 50), .way = grow, .from = 1, .to = 500, .size = 1.6 * size},
            {.draw = rays(colour, 14, 80), .way = spin, .from = 1, .to = 700, .size = 1.1 * size, .turn = 70},
            {.draw = ring(colour, 50, 8), .way = grow, .from = 100, .to = 650, .size = 1.4 * size},
            {.draw = spark(colour), .way = fly, .from = 60, .to = 800, .count = 10, .reach = 100 * size}};
}

// Acts are listed from back to front, so those of `second` appear in front of `first`. The first
// list is taken by value and the caller's own stays as it was.
std::vector<Act> with(std::vector<Act> first, const std::vector<Act>& second) {
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

// The frame round something chosen, with a light running along it.
std::vector<Act> chosen(double w, double h, Colour colour, double radius = 12) {
    // The frame is centred on 0, 0. The sparks pulse at the upper left and lower right corners, 4
    // inside the bounds: for 98 by 98 at -45, -45 and 45, 45.
    return {{.draw = rounded(w, h, colour, radius), .way = pulse},
            {.draw = spark(colour, 11), .way = pulse, .x = -w / 2 + 4, .y = -h / 2 + 4},
            {.draw = spark(colour, 11), .way = pulse, .x = w / 2 - 4, .y = h / 2 - 4}};
}

std::vector<Act> ringRound(double radius) {
    // A spark has four equal points, so after its turn of 90 degrees it looks as it did at the
    // start and the loop closes without a jump. The flattened rays move down with the radius: 44
    // puts them at 22, with a reach of 57.2.
    return {{.draw = ring(SUN, radius, 7), .way = pulse},
            {.draw = spark(SUN, 10), .way = spin, .turn = 90},
            {.draw = flattened(rays(SUN, 12, radius * 1.3)), .way = pulse, .y = radius * .5}};
}

// A night sky in a golden rim, large enough for three by three souls.
void wheelOfSouls(Pen p) {
    constexpr double radius = 256;
    fill(p, ellipse(0, 0, radius), radial(0, 0, radius, {"#7a4fd8", "#3a2488", "#1c1450"}));
    // Lit wedges of 15 degrees in sectors of 30, so lit and dark take turns. They end at 252,
    // beneath the rim, whose dark stroke starts at 246.
    for (int i = 0; i < 12; ++i) {
        Placed at(p, {.turn = i * TURN / 12});
        fill(p, ray(0, 0, radius - 4, 0, TURN / 24), "#c8b0ff", .13);
        fill(p, star(0, 32 - radius, 9, 2.6, 4), LAMP_LIGHT, .8);
    }
    for (double inner : {88., radius - 52})
        stroke(p, ellipse(0, 0, inner), GOLD, 1.8, .55);
    // Strokes on nearly the same circle, each narrower than the one before. The order matters,
    // since a broad stroke drawn later would hide the thin ones.
    stroke(p, ellipse(0, 0, radius), INK, 20);
    stroke(p, ellipse(0, 0, radius), shade(GOLD, .35), 16);
    stroke(p, ellipse(0, 0, radius), GOLD, 11);
    stroke(p, ellipse(0, 0, radius - 2), light(GOLD, .6), 2.4);
    for (int i = 0; i < 12; ++i) {
        // The half step sets the jewels between the stars. Every third one, starting with the
        // first, is a ruby: four rubies and eight sapphires.
        Placed at(p, {.turn = (i + .5) * TURN / 12});
        jewel(p, 0, -radius, 9, i % 3 ? SAPPHIRE : RUBY);
    }
}

// `solid` keeps the wheel from fading, and the turns used are whole ones, so it ends as it began.
// 360 degrees in the 24 seconds of round1 is 15 a second; 720 in the one second of round2 is two
// rounds.
std::vector<Act> wheel(double turn) { return {{.draw = wheelOfSouls, .way = spin, .turn = turn, .solid = true}}; }

// Counted from the upper left corner of the screen. For a width of 960 the night is drawn as 124
// by 84 and stretched by 8 to 992 by 672, which passes the screen by 16 on each side. Mist and
// sparks start at the lower edge and spread over half the width to either side.
std::vector<Act> nightmare(double width) {
    constexpr double height = 640, stretch = 8, overhang = 32;
    const double half = width / 2;
    const Drawing night = gloom((width + overhang) / stretch, (height + overhang) / stretch);
    return {
        {.draw = night, .x = half, .y = height / 2, .size = stretch},
        {.draw = haze("#9a48f0", 30), .way = rise, .x = half, .y = height, .size = 3, .count = 7, .reach = 420, .spread = half},
        {.draw = spark("#e0b0ff", 12), .way = rise, .x = half, .y = height, .count = 18, .reach = 560, .spread = half}};
}

std::vector<Act> versus() {
    // The letters both head to the right by default, so the negative `reach` makes the S come from
    // the other side: V starts 500 to the left of its place, S 500 to the right. The rays and then
    // the sparks set in later, once the letters are on their way.
    return {{.draw = flat("#0a0616", .55), .way = still, .size = 100},
            {.draw = rays(SUN, 16, 130), .way = spin, .from = 280, .to = 1490, .size = 1.8, .turn = 40},
            {.draw = letters("V", 190, BLUE, "#10204a"), .way = enter, .to = 1490, .x = -56, .y = -14, .reach = 500},
            {.draw = letters("S", 190, CRIMSON), .way = enter, .to = 1490, .x = 60, .y = 22, .reach = -500},
            {.draw = spark(SUN, 16), .way = fly, .from = 380, .to = 1200, .count = 14, .reach = 260}};
}

std::vector<Act> boss(Colour skin, Colour glowing, const std::string& words) {  // 400 by 400 from the upper left
    // Staggered: the head jumps out at 150 ms, the words and the sparks follow at 500. Head and
    // words end at 1780, before the show's 1800, because a `pop` takes its leave only if it ends
    // before the show does.
    return {{.draw = haze("#12040c"), .way = still, .x = 200, .y = 200, .size = 4.4},
            {.draw = rays(glowing, 18, 130), .way = spin, .x = 200, .y = 150, .size = 1.7, .turn = 60},
            {.draw = bossHead(skin, glowing), .way = pop, .from = 150, .to = 1780, .x = 200, .y = 150, .size = .9},
            {.draw = letters(words, 66, CRIMSON), .way = pop, .from = 500, .to = 1780, .x = 200, .y = 310},
            {.draw = spark(glowing, 14), .way = fly, .from = 500, .to = 1300, .x = 200, .y = 200, .count = 12, .reach = 220}};
}

std::vector<Act> arrow(double heading, Colour colour = SUN, double x = 0) {
    // The arrow head is drawn pointing down, which is 90 degrees in an act, hence the 90 taken
    // off. Heading 0 turns it back by a quarter, to the right, and heading 90 leaves it alone.
    // `grown` wants radians, while the act's own turn stays in degrees; both use the same heading,
    // so the arrow moves the way it points.
    return {{.draw = grown(arrowHead(colour), 1, (heading - 90) * TURN / 360), .way = bob, .x = x, .reach = 8, .turn = heading}};
}

std::vector<Act> levelUp(const std::string& words) {
    // No act here has times of its own, so they fill whatever show they are put in: 900 ms in
    // effect_016, 1300 in effect_52004.
    return {{.draw = beam(SUN, 90, 240), .way = still, .y = 10},
            {.draw = flattened(ring(SUN, 56, 9)), .way = rise, .count = 3, .reach = 170},
            {.draw = spark(SUN), .way = rise, .count = 10, .reach = 170, .spread = 50},
            {.draw = letters(words, 40), .way = rise, .y = -90, .reach = 60}};
}

// The chest of a reward opens below the middle, where its things then lie.
std::vector<Act> rewardChest() {
    // The closed chest ends at 300 ms and the open one starts at 290, so there is no moment
    // without a chest. The white glare, listed after both and thus in front of them, starts at 280
    // and covers the change. Move these times together.
    return {{.draw = rays(SUN, 16, 140), .way = spin, .from = 260, .size = 2, .turn = 90},
            {.draw = haze(SUN), .way = still, .size = 3.2},
            {.draw = grown(closedChest, 1.3), .way = pop, .to = 300, .y = 105},
            {.draw = grown(openChest, 1.3), .way = pop, .from = 290, .y = 105},
            {.draw = glare(WHITE, 60), .way = grow, .from = 280, .to = 620, .size = 2.6},
            {.draw = starShape(12), .way = fly, .from = 300, .to = 1300, .y = -10, .count = 10, .reach = 230},
            {.draw = spark(SUN, 14), .way = rise, .from = 500, .y = 30, .count = 16, .reach = 200, .spread = 180}};
}

// Each entry is a film name with its shows, whose names may differ from it: effect_036 has four,
// and two films have a show called NewAnimation. The table is filled at program start by calling
// the helpers above, and it copies SILVER, CRIMSON and BLUE, so it has to stay below them;
// constants of one file are set up from top to bottom. Times are milliseconds, and an act's `to`
// of 0 means the end of the show.
const std::vector<std::pair<std::string, std::vector<Show>>> CLIPS = {
    {"progressbar_home",
     {{"progressbar_home",
       1000,
       false,
       {{.draw =
             [](Pen p) {
                 // The bar is laid out from its upper left corner, not round 0, 0. This trough
                 // lies at the back and is `solid`, like the rim at the front, so the frame is
                 // there from the first moment.
                 fill(p, box(0, 0, BAR, 34, 17), INK);
                 fill(p, box(5, 5, BAR - 10, 24, 12), vertical(4, 30, {"#050d20", "#16284c"}));
             },
         .solid = true},
        {.draw =
             [](Pen p) {
                 // Drawn with square ends and from 0, as `widen` stretches it; the act puts it at
                 // 6, 6. It grows from x 6 to 474, while the glare of the next act slides from 12
                 // to 468 and so keeps near the growing end.
                 fill(p, box(0, 0, BAR - 12, 22), vertical(0, 22, {"#ffe98a", "#ffb02a", "#e5700f"}));
                 fill(p, box(0, 3, BAR - 12, 5), WHITE, .35);
             },
         .way = widen,
         .x = 6,
         .y = 6},
        {.draw = glare("#ffd45a", 17), .way = slide, .x = BAR - 12, .y = 17, .reach = BAR - 24},
        {.draw =
             [](Pen p) {  // a rim thick enough to hide the square ends of what it frames
                 // With this rule a box inside another is left open, so each pair below becomes a
                 // frame through which the fill is seen.
                 cairo_set_fill_rule(p, CAIRO_FILL_RULE_EVEN_ODD);
                 const Shape hole = box(8, 8, BAR - 16, 18, 9);
                 // The hole spans y 8 to 26 and the fill y 6 to 28, so the rim overlaps it by 2
                 // above and below.
                 fill(p, together({box(0, 0, BAR, 34, 17), hole}), INK);
                 // The golden frame lies from 1.8 to 6.4 within the dark one, which leaves a dark
                 // line of 1.8 outside and 1.6 inside.
                 fill(p, together({box(1.8, 1.8, BAR - 3.6, 30.4, 15.2), box(6.4, 6.4, BAR - 12.8, 21.2, 10.6)}),
                      linear(0, 0, BAR * .35, 34,
                             {{0, GOLD_EDGE[0]},
                              {.22, GOLD_EDGE[1]},
                              {.5, light(GOLD_EDGE[1], .25)},
                              {.78, GOLD_EDGE[1]},
                              {1, GOLD_EDGE[2]}}));
             },
         .solid = true}}}}},
    {"loadingzhouyou",
     {{"loadingzhouyou",
       700,
       false,
       {{.draw = puff("#ffe2c8", 60),
         .way = slide,
         .x = 1200,
         .y = 320,
         .size = 2.4,
         .count = 12,
         .reach = 1500,
         .spread = 320}}}}},
    {"effect_003", {{"effect_003", 1500, false, versus()}}},
    {"effect_006",
     {{"effect_006",
       900,
       true,
       {{.draw = flattened(ring(BLOOD, 60, 9)), .way = pulse},
        {.draw = flattened(rays(BLOOD, 12, 90)), .way = pulse},
        {.draw = grown(arrowHead("#ff4a3a"), 1.1), .way = bob, .y = -150, .reach = 8, .turn = 90}}}}},
    {"effect_007", {{"effect_007", 1800, false, boss("#7a8a4a", "#ffb02a", "首领来袭")}}},
    {"effect_008", {{"effect_008", 1800, false, boss("#b02a2a", "#ff5a1f", "强敌降临")}}},
    {"effect_009", {{"effect_009", 800, false, flash("#ff9a2a", 1.1)}}},
    {"effect_011",
     {{"effect_011",
       1000,
       true,
       {{.draw = ring(SUN, 58, 8), .way = pulse}, {.draw = spark(SUN), .way = orbit, .count = 3, .reach = 60}}}}},
    {"effect_012", {{"effect_012", 1000, true, chosen(98, 98, SUN)}}},
    {"effect_016", {{"effect_016", 900, false, with(flash(VIOLET, 1.5), levelUp("进阶"))}}},
    {"effect_017",
     {{"effect_017",
       900,
       false,
       {{.draw = beam(SUN, 150, 260), .way = still, .y = 60},
        {.draw = spark(SUN, 14), .way = rise, .y = 40, .count = 14, .reach = 190, .spread = 100}}}}},
    {"effect_018",
     {{"effect_018",
       1400,
       true,
       {{.draw = rays(SUN, 14, 110), .way = spin, .size = 1.4, .turn = 360. / 14},
        {.draw = spark(SUN), .way = rise, .y = 30, .count = 8, .reach = 70, .spread = 180}}}}},
    {"effect_020",
     {{"effect_020", 900, false,
       with(flash(FIRE, 1.3),
            {{.draw = splinter("#ffe9a0", 8), .way = fly, .from = 60, .to = 800, .count = 12, .reach = 130}})}}},
    {"effect_021", {{"effect_021", 700, false, litPurse()}}},
    {"effect_022", {{"effect_022", 800, false, flash(SKY, 1.1)}}},
    {"effect_025", {{"effect_025", 700, false, flash("#c88aff", .8)}}},
    {"effect_026", {{"effect_026", 800, false, flash(LEAF)}}},
    {"effect_028", {{"effect_028_0", 2400, true, nightmare(960)}, {"effect_028_1", 2400, true, nightmare(1136)}}},
    {"effect_030",
     {{"effect_030",
       1200,
       true,
       {{.draw = ring(VIOLET, 50, 8), .way = grow}, {.draw = spark("#d8a8ff"), .way = orbit, .count = 4, .reach = 52}}}}},
    {"effect_031",
     {{"effect_031_xiao", 1000, true, ringRound(44)},
      {"effect_031_zhong", 1000, true, ringRound(50)},
      {"effect_031_da", 1000, true, ringRound(64)}}},
    {"effect_034", {{"effect_034", 700, true, {{.draw = arrowHead("#ff8a1f"), .way = bob, .y = -24, .reach = 7, .turn = 90}}}}},
    {"effect_036",
     {{"effect_036", 3600, false, rewardChest()},
      {"out",
       700,
       false,
       {{.draw = grown(closedChest, 1.1), .way = enter, .y = -20, .reach = 260, .turn = 90},
        {.draw = puff("#e8d8b8", 20), .way = fly, .from = 170, .y = 20, .count = 6, .reach = 70}}},
      {"round",
       1200,
       true,
       {{.draw = rays(SUN, 14, 110), .way = spin, .y = -20, .turn = 360. / 14},
        {.draw = grown(closedChest, 1.1), .way = bob, .y = -20, .reach = 5, .turn = 90},
        {.draw = spark(SUN), .way = rise, .count = 7, .reach = 80, .spread = 56}}},
      {"open",
       900,
       false,
       {{.draw = rays(SUN, 16, 130), .way = spin, .y = -20, .size = 1.6, .turn = 60},
        {.draw = grown(openChest, 1.1), .way = pop, .y = -20},
        {.draw = starShape(11), .way = fly, .from = 60, .y = -30, .count = 10, .reach = 170},
        {.draw = glare(WHITE, 60), .way = grow, .to = 400, .y = -20, .size = 2}}}}},
    {"effect_037",
     {{"effect_037",
       4200,
       false,
       {{.draw = haze("#5a3ab0"), .way = still, .size = 4.4},
        {.draw = rays(SUN, 18, 140), .way = spin, .from = 700, .size = 2.4, .turn = 100},
        {.draw = flattened(ring(VIOLET, 120, 12)), .way = pulse, .y = 110},
        {.draw = spark("#c88aff", 15), .way = slide, .to = 860, .count = 14, .reach = 260, .spread = 60, .turn = -90},
        {.draw = beam(SUN, 170, 340), .way = pop, .from = 760, .to = 1900, .y = 130},
        {.draw = starShape(13), .way = fly, .from = 850, .to = 1900, .count = 12, .reach = 260},
        {.draw = spark(SUN, 14), .way = rise, .from = 1000, .y = 120, .count = 18, .reach = 280, .spread = 200}}}}},
    {"effect_040",
     {{"effect_040",
       600,
       true,
       {{.draw = flat("#0c0620", .74), .x = SPREAD / 2, .y = 320, .size = SPREAD / 10},
        {.draw =
             [](Pen p) {
                 // Clear at the tail and brightest at the right tip, which goes ahead. With a
                 // `reach` of 1700 to x 1400 the middle of a streak starts at -300, so its tip is
                 // at -100, still outside the screen.
                 fill(p, polygon("-200,0 60,-2 200,0 60,2"), linear(-200, 0, 200, 0, {{0, "#6f5ae0", 0}, {1, "#c8b8ff", .7}}));
             },
         .way = slide,
         .x = SPREAD,
         .y = 320,
         .count = 14,
         .reach = SPREAD + 300,
         .spread = 420}}}}},
    {"effect_041",
     {{"effect_041",
       1500,
       false,
       {{.draw = rays(SUN, 18, 130), .way = spin, .y = WORD_Y, .turn = 50},
        {.draw = wordBand, .way = pop, .to = 1480, .y = WORD_Y}}}}},
    {"effect_050", {{"effect_050", 700, true, arrow(0)}}},
    {"effect_52004", {{"effect_52004", 1300, false, levelUp("升级")}}},
    {"effect_video",
     {{"effect_video",
       1200,
       true,
       {{.draw =
             [](Pen p) {
                 // The words are moved 10 to the right to leave room for the white dot at -28. The
                 // dot is an act of its own so that it can pulse while the label rests.
                 cut(p, box(-46, -19, 92, 38, 19), "#c0202a", 2.4, 5, 1.4);
                 text(p, "录像", 10, 0, 22, {.colour = {WHITE}});
             }},
        {.draw = [](Pen p) { fill(p, ellipse(0, 0, 7), WHITE); }, .way = pulse, .x = -28}}}}},
    {"effect_warning", {{"NewAnimation", 800, true, {{.draw = alertMark, .way = pulse}}}}},
    {"effect_yingxiongdazhao",
     {{"NewAnimation",
       900,
       true,
       {{.draw = rounded(104, 104, FIRE, 14, 7), .way = pulse, .x = 56, .y = 54},
        {.draw = flame(FIRE, .42), .way = rise, .x = 56, .y = 10, .count = 6, .reach = 16, .spread = 44}}}}},
    {"effect_shenglixiaoguo",
     {{"effect_shenglixiaoguo",
       3000,
       true,
       {{.draw = rays(SUN, 16, 150), .way = spin, .x = 333, .y = 76, .size = 2.2, .turn = 45},
        {.draw = haze("#ffc23a"), .x = 333, .y = 100, .size = 2.4},
        {.draw = titled("胜利", "#d8282f", {"#fffbe0", "#ffd23e", "#f08a1a"}), .x = 333, .y = 72, .size = 1.05},
        {.draw = spark(SUN, 13), .way = rise, .x = 333, .y = 170, .count = 12, .reach = 170, .spread = 290}}}}},
    {"effect_shibaixiaoguo",
     {{"effect_shibaixiaoguo",
       3000,
       true,
       {{.draw = haze("#1a2440"), .x = 265, .y = 70, .size = 3},
        {.draw = titled("失败", "#4a5870", SILVER), .x = 265, .y = 70, .size = 1.1},
        {.draw = puff("#6f7f98", 16), .way = rise, .x = 265, .y = 130, .count = 6, .reach = 40, .spread = 200}}}}},
    {"effect_pingxingdonghua",
     {{"effect_pingxingdonghua", 600, false,
       with({{.draw = rays(SUN, 12, 80), .way = spin, .from = 120, .turn = 40}, {.draw = starShape(54), .way = pop}},
            {{.draw = spark(SUN), .way = fly, .from = 150, .count = 8, .reach = 90}})}}},
    {"effect_shengjixiaoguo",
     {{"effect_shengjixiaoguo",
       1100,
       false,
       {{.draw = beam(SUN, 90, 150), .way = still, .x = 42, .y = 110},
        {.draw = letters("升级", 30), .way = pop, .x = 42, .y = 50},
        {.draw = spark(SUN), .way = rise, .x = 42, .y = 100, .count = 8, .reach = 100, .spread = 42}}}}},
    {"effect_baoxiangshanguang", {{"effect_baoxiangshanguang", 800, false, flash(SUN, 1.2)}}},
    {"effect_renwutexiao",
     {{"effect_renwutexiao",
       1600,
       true,
       {{.draw = rays(SUN, 12, 52), .way = spin, .turn = 30}, {.draw = glare(SUN, 40), .way = pulse}}}}},
    {"effect_zhuxianjiantou",
     {{"effect_zhuxianjiantou", 700, true, arrow(0, "#ff8a1f", -96)}}},  // beside the gate that it points at
    {"effect_jingjichangtishi",
     {{"effect_jingjichangtishi",
       1200,
       true,
       {{.draw = rays(SUN, 12, 62), .way = spin, .turn = 30}, {.draw = ring(SUN, 42, 7), .way = pulse}}}}},
    {"effect_mingyunzhilun",
     {{"round1", 24000, true, wheel(360)},
      {"round2", 1000, false, wheel(720)},
      {"round3",
       900,
       false,
       {{.draw = ring("#d8a8ff", 90, 14), .way = grow, .size = 2},
        {.draw = spark("#d8a8ff", 15), .way = fly, .count = 16, .reach = 210}}}}},
    {"effect_bigfinger",
     {{"zhiyin1",
       900,
       true,
       {{.draw = ring(SUN, 30, 7), .way = grow, .size = 1.3},
        {.draw = finger, .way = bob, .x = 3, .y = 6, .reach = 6, .turn = 60}}}}},
    {"word_50004",
     {{"word_50004",
       1300,
       false,
       {{.draw = letters("必杀", 84, CRIMSON), .way = pop, .to = 1290, .y = WORD_Y},
        {.draw = spark(SUN, 15), .way = fly, .from = 120, .y = WORD_Y, .count = 12, .reach = 240}}}}},
};

// Made at its first use, because the constants of other files announce themselves in any order.
std::vector<std::vector<Film> (*)()>& listedClips() {
    static std::vector<std::vector<Film> (*)()> lists;
    // Handed out by reference, so that what the constructor below adds stays in the one list that
    // screenEffects reads.
    return lists;
}

}  // namespace

// Only notes the function and does not call it, since the constants it needs may not be set up
// yet. screenEffects calls it without a check, so it must not be null.
ListedClips::ListedClips(std::vector<Film> (*clips)()) { listedClips().push_back(clips); }

// Called before the constants are set up, it would find the table and the list unfilled or only
// partly filled.
std::vector<Film> screenEffects() {
    std::vector<Film> films;
    for (const auto& [name, shows] : CLIPS)
        films.push_back(film(name, shows));
    // The films of the table come first. The order among registered functions follows the set-up
    // of their files, which the language leaves open, so nothing should depend on it.
    for (auto clips : listedClips()) {
        for (const Film& own : clips())
            films.push_back(own);
    }
    std::set<std::string> names;
    for (const Film& one : films) {
        // `insert` reports false for a name already in the set; the first repetition ends the call
        // and no films are returned. Film names are compared here, not those of the shows, and the
        // clips of skillEffects and skillWords are not looked at.
        if (!names.insert(one.name).second) throw std::runtime_error("the clip \"" + one.name + "\" stands twice");
    }
    return films;
}
