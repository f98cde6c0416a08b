/*
 * Builds the golems and mushrooms of MONSTERS from outlines and a set of colours for each. golemOf
 * and mushroomOf join a skeleton and its poses to drawings that keep a copy of the colours. Both
 * use the shared ACTIONS, so the POSES of each kind must hold all the pose names used there. The
 * drawings run later, when a puppet is drawn or its film is painted, and the mood "hurt" then
 * swaps the body for one with another face. Outlines are relative to the joint their piece hangs
 * on.
 */
#include "sandbox/content/figures/Monsters.h"

#include "sandbox/content/figures/Heads.h"

namespace {

// Every monster does the same things with poses of its own.
const std::vector<Action> ACTIONS = {
    {"idle", 1600, true, {{0, "idle"}, {800, "breath"}, {1600, "idle"}}},
    {"move", 720, true, {{0, "left"}, {360, "right"}, {720, "left"}}},
    {"attack", 760, false, {{0, "idle"}, {200, "wind-up"}, {300, "strike"}, {480, "strike"}, {760, "idle"}}},
    {"underattack", 420, false, {{0, "hit"}, {220, "hit"}, {420, "idle"}}},
    {"win", 900, true, {{0, "idle"}, {250, "cheer"}, {450, "breath"}, {650, "cheer"}, {900, "idle"}}},
};

// ---- golem: a body of stone with the face sunk between the shoulders ----

struct Golem {
    Colour stone = "#8e99ad", growth = "#7ab537";  // growth: moss, snow or embers on the shoulders
    // Matched by index with the outlines in CRYSTALS; golemBody counts to three for both, so
    // another crystal means changing all three places.
    Colour crystals[3] = {"#44dbf9", "#34c1f3", "#6aebff"};
    Colour glow = "#37edff", eyes = "#c4ffff";
    Colour cracks = {};  // shining ones; else they are shaded stone
};

namespace golem {
constexpr Colour DARK = "#1a1f2c", MOUTH = "#252737";
const Outline CRYSTALS[] = {"22,-92 34,-126 46,-90", "40,-78 62,-104 62,-68", "4,-94 10,-116 22,-94"};
const Outline BODY = "-40,-16 -56,-44 -50,-74! -28,-96 8,-102 44,-90! 62,-62 56,-28 36,-4! 0,4 -28,2";
constexpr const char* BODY_CRACKS = "10,-96 16,-70 6,-56 12,-34/-44,-40 -28,-34 -22,-18/44,-50 34,-40 38,-20";
const Outline BODY_GROWTH =
    "-50,-74! -30,-97 8,-104 44,-92! 54,-78 44,-70! 36,-80 24,-74! 14,-86 2,-78! -10,-86 -22,-74! "
    "-34,-78 -42,-62!";
const Outline FACE = "-48,-66! -22,-74 0,-68! 4,-46 -4,-28! -26,-22 -46,-30! -54,-48";
constexpr const char *FACE_CRACKS = "-8,-62 -12,-54", *PRESSED_EYES = "-45,-52 -39,-47 -33,-51/-24,-52 -17,-46 -10,-51";
// EYE is given in units of the eye's size: at size 7.6 its right corner lies 1.1 * 7.6 = 8.4 from
// the middle. LIPS is in the body's own coordinates.
const Outline EYE = "-1.2,-.55! 1.1,-.2! .9,.7 -.8,.8", LIPS = "-42,-34 -30,-37 -20,-34 -10,-37";
const Outline BROW = "-54,-60! -36,-62 -29,-55! -7,-60 6,-56! 2,-50 -12,-53 -28,-49! -40,-54 -52,-52!";
const Outline ARM = "-16,-12! 4,-20 20,-8! 20,14 10,34! -8,34 -18,14";
const Outline ARM_GROWTH = "-16,-13! 4,-21 21,-8! 18,2 10,-6! 2,2 -6,-6! -12,0";
const Outline FIST = "-22,6! -10,-10 14,-10! 26,8 26,30 14,44! -12,44 -26,30";
// The lower edge at 30 sets the feet on the ground: the hip is at -40 and the leg hangs 10 below
// it, so -40 + 10 + 30 = 0.
const Outline LEG = "-14,-8! 14,-8! 18,14 22,30! -22,30! -19,12";
constexpr const char *ARM_CRACKS = "4,-14 2,2 8,12", *LEG_CRACKS = "-6,30 -4,22/8,30 8,23";
constexpr const char* FIST_CRACKS = "-24,22 -12,20 -12,42/-12,20 2,19 2,43/2,19 15,21 15,40";

// A joint must come after the one it hangs on, because spots() looks for the parent among those
// already placed. Its index here is also its index in the turns of a pose, so a new joint needs a
// number in every row of POSES. Turns add up along the chain: in the wind-up the far fist is
// turned by 8 + 4 + 150 + 20 = 182 degrees, while the legs' -8 undoes the hip's 8 and keeps them
// upright.
const std::vector<Joint> SKELETON = {
    {"hip", nullptr, 0, -40},        {"body", "hip", 0, 0},         {"far arm", "body", -44, -62},
    {"far fist", "far arm", -4, 30}, {"near arm", "body", 50, -58}, {"near fist", "near arm", 0, 30},
    {"far leg", "hip", -22, 10},     {"near leg", "hip", 22, 10},
};
// the hip's move and turn, then body, far arm and fist, near arm and fist, far and near leg
const std::map<std::string, Pose> POSES = {
    {"idle", {0, 0, {0, 0, 22, -10, -12, 14, 0, 0}}},
    {"breath", {0, 2, {0, -2, 28, -12, -16, 12, 0, 0}}},
    {"left", {0, -2, {-5, -2, 44, -14, -34, 20, 16, -12}}},
    {"right", {0, -2, {4, 2, 4, -6, 16, 10, -10, 14}}},
    {"wind-up", {6, 0, {8, 4, 150, 20, -30, 24, -8, -8}}},
    {"strike", {-10, 2, {-12, 0, 100, 30, -20, 30, 10, 8}}},
    {"hit", {10, 0, {9, 6, 8, -30, -56, -20, -8, -10}, "hurt"}},
    {"cheer", {0, -6, {0, 2, 150, 10, -150, -10, 4, -4}}},
};
}  // namespace golem

// A stone with cracks whose lower edge is lit.
void boulder(Pen pen, const Outline& outline, Colour colour, const char* cracks, Colour shining) {
    cut(pen, curve(outline), colour, 2.5, 5, 1.6);
    Clipped inside(pen, curve(outline));
    for (const std::string& crack : parted(cracks)) {
        // With a shining colour, a wide soft line is screened onto the stone first, which can only
        // brighten it, and the sharp crack goes on top. Without one, only a thin darker line is
        // drawn.
        if (shining)
            soft(
                pen, [&](Pen p) { line(p, crack, WHITE, 4); }, 4, 0, 0, .8, shining, CAIRO_OPERATOR_SCREEN);
        line(pen, crack, shining.or_(shade(colour, .5)), shining ? 3 : 1.8, .9);
        // Moves the light line down and to the right of the dark one. The shift ends with each
        // pass of the loop, so it does not add up from crack to crack.
        Placed below(pen, {1, 1.2});
        line(pen, crack, light(shining.or_(colour), .5), 1, shining ? .9 : .5);
    }
}

void golemBody(Pen pen, const Golem& look, bool hurt) {
    using namespace golem;
    for (int i = 0; i < 3; ++i) {
        glow(pen, polygon(CRYSTALS[i]), 6, .5, look.glow);
        cut(pen, polygon(CRYSTALS[i]), look.crystals[i], 2.3, 5, 1.5);
    }
    boulder(pen, BODY, look.stone, BODY_CRACKS, look.cracks);
    cut(pen, curve(BODY_GROWTH), look.growth, 2, 3, 1.3);
    boulder(pen, FACE, light(look.stone, .16), FACE_CRACKS, look.cracks);
    if (hurt)
        folds(pen, PRESSED_EYES, DARK, 3.4, 1);
    else
        for (auto [x, size] : {std::pair(-39., 6.2), {-17., 7.6}}) {
            fill(pen, curve(EYE, x, -50, size), DARK);
            const Shape spark = ellipse(x - .4, -49.4, size * .68, size * .5);
            glow(pen, spark, 5, 1, look.glow);
            fill(pen, spark, look.eyes);
        }
    // The brow must follow the eyes because it covers their upper corners: the far eye starts at
    // -50 - .55 * 6.2 = -53.4, and the brow reaches down to -49.
    cut(pen, curve(BROW), shade(look.stone, .12), 2, 2, 1);
    if (hurt)
        fill(pen, ellipse(-27, -34, 6, 5), golem::MOUTH);
    else
        line(pen, LIPS, golem::MOUTH, 3);
}

Puppet golemOf(const Golem& look, Colour ground, double size = 1) {
    using namespace golem;
    // Gives back a drawing to be run later. The outline and the look are captured by value, since
    // golemOf is called with temporary looks that are gone by then. The cracks stay a bare
    // pointer, so they must be a string that lives as long as the program, as the constants above
    // do.
    auto stone = [=](const Outline& outline, const char* cracks, double step) {
        return [=](Pen pen) { boulder(pen, outline, tone(look.stone, step), cracks, look.cracks); };
    };
    auto body = [=](bool hurt) { return [=](Pen pen) { golemBody(pen, look, hurt); }; };
    auto nearArm = [=](Pen pen) {
        boulder(pen, ARM, look.stone, ARM_CRACKS, look.cracks);
        cut(pen, curve(ARM_GROWTH), look.growth, 2, 3, 1.3);
    };
    // Limbs go from back to front, not in the order of the joints, and find their joint by name.
    // The near arm and fist come last to pass in front of the body.
    return {.joints = SKELETON,
            .limbs = {{"far arm", "arm_far", stone(ARM, ARM_CRACKS, -.2)},
                      {"far fist", "fist_far", stone(FIST, FIST_CRACKS, -.16)},
                      {"far leg", "leg_far", stone(LEG, LEG_CRACKS, -.22)},
                      {"near leg", "leg", stone(LEG, LEG_CRACKS, 0)},
                      {"body", "body", body(false), {{"hurt", body(true)}}},
                      {"near arm", "arm", nearArm},
                      {"near fist", "fist", stone(FIST, FIST_CRACKS, .08)}},
            .poses = POSES,
            .actions = ACTIONS,
            .size = size,
            .shadow = 78,
            .faceX = -16,
            .faceY = -98,
            .ground = ground};
}

// ---- mushroom: a huge cap over an angry face ----

struct Mushroom {
    Colour cap = "#f32c40", spots = "#fff7d9", stem = "#fbe6c1", eyes = "#e02d2d";
};

namespace mushroom {
constexpr Colour STEM_SHADOW = "#82324d", GILLS = "#f3ca98", GILL_FOLDS = "#c28860", BROWS = "#601b2b", MOUTH = "#741126";
constexpr Colour SHOES[] = {"#a04c30", "#c7653c"};  // far, near
const Outline BODY = "-22,2! -27,-20 -22,-44! 22,-44! 26,-20 22,2! 10,9 -10,9";
const Outline MAW = "-19,-8! -8,-5.6 7,-9! 3,-1 -7,1.6 -15,-1", FANGS[] = {"-15,-7.4 -12,-1.6 -9,-6", "-1,-6.4 2,-1.8 4,-8"};
constexpr const char* PRESSED_EYES = "-20,-26 -13,-21 -20,-17/8,-26 0,-21 8,-17";
const Outline HAT = "-52,2! -54,-14 -38,-42 -4,-56 30,-46 50,-18 50,2! 26,-7 -2,-9 -30,-7";
const Outline SHOE = "-7,-4! 7,-4! 8,6 9,12! -13,12! -13,6";
struct Spot {
    double x, y, rx, ry, turn;
};
// A spot may hang over the rim, since mushroomCap clips to HAT: the last one reaches to about 46 +
// 6 = 52, while the cap's rightmost points are at 50.
const Spot SPOTS[] = {{-26, -26, 10, 8, -.5}, {2, -40, 11, 8, 0}, {30, -26, 9, 8.6, .6},
                      {-46, -6, 7, 5, -.3},   {6, -17, 8, 5, 0},  {46, -4, 6, 5, .4}};

// The cap hangs on the body and leans with it, in the strike by -16 + 0 - 8 = -24 degrees. The
// shoes end at 12, so the feet are at -16 + 4 + 12 = 0.
const std::vector<Joint> SKELETON = {
    {"hip", nullptr, 0, -16},      {"body", "hip", 0, 0},      {"cap", "body", 0, -42},    {"far arm", "body", -24, -20},
    {"near arm", "body", 25, -20}, {"far leg", "hip", -11, 4}, {"near leg", "hip", 11, 4},
};
// the hip's move and turn, then body, cap, far and near arm, far and near leg
const std::map<std::string, Pose> POSES = {
    {"idle", {0, 0, {0, 0, -3, 50, -40, 0, 0}}},
    {"breath", {0, 2, {0, 0, 3, 60, -50, 0, 0}}},
    {"left", {0, -4, {-8, 0, 4, 80, -20, 26, -26}}},
    {"right", {0, -4, {6, 0, -5, 30, -70, -24, 24}}},
    {"wind-up", {6, 0, {10, 0, 4, 20, -70, -10, -10}}},
    {"strike", {-10, -8, {-16, 0, -8, 120, 80, 20, -30}}},
    {"hit", {8, -2, {14, 0, 10, 110, -100, 20, -14}, "hurt"}},
    {"cheer", {0, -14, {0, 0, 5, 150, -150, 12, -12}}},
};
}  // namespace mushroom

void mushroomBody(Pen pen, const Mushroom& look, bool hurt) {
    using namespace mushroom;
    cut(pen, curve(BODY), look.stem, 2.5, 5, 1.4);
    {
        // The braces end this clip before the face is drawn. It lets through only y from -46 to
        // -30, so the eyes and the mouth would vanish if it lasted longer.
        Clipped underTheCap(pen, box(-30, -46, 60, 16));
        fill(pen, curve(BODY), STEM_SHADOW, .3);
    }
    if (hurt) {
        folds(pen, PRESSED_EYES, INK, 2.6, 1);
        fill(pen, ellipse(-7, -6, 4, 4.6), mushroom::MOUTH);
        stroke(pen, ellipse(-7, -6, 4, 4.6), INK, 1.8);
        return;
    }
    eye(pen, -16, -20, 1, .82, look.eyes);
    eye(pen, 4, -20, 1, 1, look.eyes);
    brow(pen, -16.5, -29, 12, .45, 4, BROWS);
    brow(pen, 5, -29, 14, -.45, 4, BROWS);
    fill(pen, curve(MAW), mushroom::MOUTH);
    for (const Outline& fang : FANGS)
        fill(pen, polygon(fang), WHITE);
    // The outline comes after the fangs to cover their upper ends, which stick out a little above
    // the lip.
    stroke(pen, curve(MAW), INK, 1.9);
}

void mushroomCap(Pen pen, const Mushroom& look) {
    using namespace mushroom;
    fill(pen, ellipse(-2, 0, 44, 10), GILLS);
    stroke(pen, ellipse(-2, 0, 44, 10), INK, 2.6);
    for (double x : {-32, -20, -8, 6, 18, 30})
        line(pen, {{x * .6, 6}, {x * 1.18, -3}}, GILL_FOLDS, 1.4);
    cut(pen, curve(HAT), look.cap, 2.6, 6, 2);
    Clipped inside(pen, curve(HAT));
    for (auto [x, y, rx, ry, turn] : SPOTS) {
        fill(pen, ellipse(x + .8, y + 1.6, rx, ry, turn), shade(look.cap, .4));
        fill(pen, ellipse(x, y, rx, ry, turn), look.spots);
        uncovered(pen, ellipse(x, y, rx, ry, turn), -1.5, -2.4, shade(look.spots, .16), .9);
    }
}

Puppet mushroomOf(const Mushroom& look, Colour ground, double size) {
    using namespace mushroom;
    auto body = [=](bool hurt) { return [=](Pen pen) { mushroomBody(pen, look, hurt); }; };
    auto arm = [=](double step) { return [=](Pen pen) { cut(pen, limb(13, 5.4, 6.4), tone(look.stem, step), 2.2, 2.4, 1); }; };
    auto leg = [](Colour shoe) { return [=](Pen pen) { cut(pen, curve(SHOE), shoe, 2.2, 2.4, 1); }; };
    return {.joints = SKELETON,
            .limbs = {{"far arm", "arm_far", arm(-.18)},
                      {"far leg", "leg_far", leg(SHOES[0])},
                      {"near leg", "leg", leg(SHOES[1])},
                      {"body", "body", body(false), {{"hurt", body(true)}}},
                      {"cap", "cap", [=](Pen pen) { mushroomCap(pen, look); }},
                      {"near arm", "arm", arm(-.04)}},
            .poses = POSES,
            .actions = ACTIONS,
            .size = size,
            .shadow = 52,
            .faceX = -4,
            .faceY = -52,
            .ground = ground};
}

}  // namespace

// Must stay below ACTIONS, the skeletons, the poses and the outlines: globals of one file are set
// up from top to bottom, and these calls copy them while the map is built. Colours not named keep
// the defaults of Golem or Mushroom; only 41500 sets cracks, so only its cracks shine.
const std::map<int, Puppet> MONSTERS = {
    {40600, mushroomOf({}, "#6a9a4a", 1.28)},
    {40700, golemOf({}, "#c08a5a")},
    {41400, golemOf({.stone = "#8fb4d8",
                     .growth = "#f6fcff",
                     .crystals = {"#a8ecff", "#7fd4ff", "#d0f8ff"},
                     .glow = "#8fe8ff",
                     .eyes = "#f0ffff"},
                    "#5f6ac0", 1.08)},
    {41500, golemOf({.stone = "#5a4a52",
                     .growth = "#3f343c",
                     .crystals = {"#ff8a1f", "#f2501f", "#ffc23a"},
                     .glow = "#ff9a1f",
                     .eyes = "#fff0a0",
                     .cracks = "#ff7a1f"},
                    "#a83a2a", 1.08)},
    {41600, mushroomOf({.cap = "#8a4ad0", .spots = "#c8f08a", .stem = "#e0d8e8", .eyes = "#5fae2a"}, "#c8a83a", 1.32)},
};
