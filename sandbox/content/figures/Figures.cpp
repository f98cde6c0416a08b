/*
 * Turns the description of a hero into a Puppet: a skeleton and a table of poses shared by all
 * heroes, five actions, and a list of limbs that draw themselves. Each limb is drawn in the space
 * of its joint, with the joint at 0, 0, and is widened by the hero's bulk. figure chooses the
 * limbs by dress, weapon, hat and cape and lists them from the back to the front. Actions refer to
 * poses, poses to moods, and limbs to joints by name, so a renamed entry has to be renamed at both
 * ends.
 */
#include "sandbox/content/figures/Figures.h"

#include "sandbox/content/figures/Heads.h"
#include "sandbox/content/figures/Wardrobe.h"

namespace {

// Each joint names its parent, which stands before it, and its place relative to that parent. At
// rest the neck is at -53 - 47 = -100, and a boot's joint at -53 + 4 + 20 = -29, so that a sole 30
// deep just meets the ground at 0. The fourteen angles of each pose below follow the order of
// these rows: a joint that is added or moved here needs the same change in each pose.
const std::vector<Joint> SKELETON = {
    {"hip", nullptr, 0, -53},
    {"torso", "hip", 0, 0},
    {"head", "torso", -1, -47},
    {"far arm", "torso", -16, -38, true},
    {"far forearm", "far arm", 0, 20},
    {"weapon", "far forearm", 0, 19, false, true},
    {"near arm", "torso", 17, -38, true},
    {"near forearm", "near arm", 0, 20},
    {"off hand", "near forearm", 0, 17, false, true},
    {"far thigh", "hip", -9, 4, true},
    {"far boot", "far thigh", 0, 20},
    {"near thigh", "hip", 9, 4, true},
    {"near boot", "near thigh", 0, 20},
    {"cape", "torso", 4, -42},
};

// the hip's move and turn, then torso, head, far arm, forearm, weapon, near arm, forearm, off hand, far and near leg, cape
const std::map<std::string, Pose> POSES = {
    {"idle", {0, 0, {0, -2, 2, 50, 26, -24, -14, 44, -6, 9, -6, -9, 5, 4}}},
    {"breath", {0, 1.5, {0, -3, 3, 54, 24, -22, -11, 42, -5, 14, -13, -13, 13, 6}}},
    {"step", {0, -2, {-5, -3, 4, 26, 50, -30, 14, 40, -8, 34, -16, -26, -30, 16}}},
    {"pass", {0, -5, {-5, -3, 3, 40, 44, -26, 2, 42, -7, 6, -38, 8, -8, 12}}},
    {"stride", {0, -2, {-5, -3, 4, 54, 38, -22, -14, 46, -6, -26, -30, 34, -16, 16}}},
    {"cross", {0, -5, {-5, -3, 3, 40, 44, -26, 2, 42, -7, 8, -8, 6, -38, 12}}},
    {"wind-up", {8, 0, {8, 4, -6, 118, 24, 14, 20, 50, -10, 24, -16, -20, 6, -6}}},
    {"strike", {0, 4, {-12, -12, 14, 86, 8, -98, -40, 30, 16, 48, -34, -36, 4, 30}}},
    {"hit", {10, 2, {13, 9, 12, 96, 34, -62, -56, -20, 30, 26, -34, -8, -12, -16}, "hurt"}},
    {"cast", {-3, 0, {-3, -4, 6, 82, 26, -4, -64, -56, 0, 18, -10, -16, 6, 12}}},
    {"gather", {4, 2, {4, 3, -3, 40, 60, 10, -10, 60, -4, 16, -14, -18, 8, -2}}},
    {"aim", {2, 1, {4, 2, -4, 84, 2, 0, 64, 56, 0, 24, -16, -22, 6, 4}, "aim"}},
    {"nock", {0, 0, {2, 0, -2, 76, 10, -6, 40, 80, 0, 18, -12, -18, 6, 4}}},
    {"loose", {5, 1, {7, 3, -2, 86, 2, -10, 20, 60, 0, 26, -18, -22, 8, -4}}},
    {"cheer", {0, -3, {0, 2, 4, 104, 16, -24, -30, 70, 0, 10, -6, -12, 6, 4}}},
    {"jump", {0, -16, {0, 3, 6, 116, 8, -30, -44, 76, 0, 18, -30, -4, -24, 20}}},
    {"land", {0, 3, {0, -3, 4, 88, 28, -18, -20, 66, 0, 26, -30, -24, 26, -2}}},
};

// The second half repeats the first with the legs exchanged: "stride" is "step" and "cross" is
// "pass" with far and near leg swapped. One round is therefore two steps, and the last key equals
// the first so that the loop closes without a jerk.
const Action WALK = {"move", 640, true, {{0, "step"}, {160, "pass"}, {320, "stride"}, {480, "cross"}, {640, "step"}}};
// Starts in the pose of the hit, not at idle, so the figure reacts at once; the pose is held until
// 220.
const Action HIT = {"underattack", 420, false, {{0, "hit"}, {220, "hit"}, {420, "idle"}}};
const Action WIN = {"win", 900, true, {{0, "cheer"}, {200, "land"}, {450, "jump"}, {700, "land"}, {900, "cheer"}}};
const Action IDLE = {"idle", 1400, true, {{0, "idle"}, {700, "breath"}, {1400, "idle"}}};

// The blow falls 300 ms after the start.
const Action STRIKE = {"attack", 700, false, {{0, "idle"}, {200, "wind-up"}, {300, "strike"}, {460, "strike"}, {700, "idle"}}};
// The aim is held until 300, and one millisecond later the arrow is off. With keys this close
// together the arms snap instead of gliding, and as only "aim" carries the mood of that name, the
// string springs back at the same moment.
const Action SHOOT = {"attack",
                      700,
                      false,
                      {{0, "idle"}, {110, "nock"}, {160, "aim"}, {300, "aim"}, {301, "loose"}, {450, "loose"}, {700, "idle"}}};
// The gesture is complete at 300, in time with the blow of STRIKE and the shot of SHOOT.
const Action CAST = {"attack", 760, false, {{0, "idle"}, {180, "gather"}, {300, "cast"}, {520, "cast"}, {760, "idle"}}};

namespace arm {  // shoulder caps and sleeves, then what is below the elbow
const Outline PLATE = "-11,5! -13,-4 -8,-12 2,-14 11,-9 14,1 12,8! 4,4 -4,4";
const Outline FUR = "-12,7! -14,-2 -10,-11 0,-14 10,-10 14,-1 12,9! 8,4 5,10! 1,5 -3,10! -7,4";
const Outline ROBE = "-8,-4 0,-10 8,-4 12,22! 0,26 -11,21!";
const Outline JERKIN = "-10,4! -11,-5 -6,-11 3,-11 10,-6 11,4! 0,8";
// The fist lies round 0, 19, where the skeleton hangs the weapon on the far forearm; move one and
// the other has to follow.
const Outline FIST = "-6.5,15 -4,11.5 3,11 7.5,14 8,20 5,25.5 -2,26.5 -7,23.5 -8,19", THUMB = "-7,19 -2.5,18.4 -1.5,21.4";
const Outline BRACER = "-8.4,1! 8.4,1! 7.6,13! 0,11 -7.6,13!";
const Outline CUFF = "-8.5,-3! 8.5,-3! 12,13! 0,16 -12,13!", CUFF_HEM = "-11,11 0,13.6 11,11";
}  // namespace arm

namespace leg {
// The toes point to negative x, for the figures look to the left.
const Outline BOOT = "-7,-2! 7.5,-2! 8,10 9.5,22 9.5,28! -16,28! -18,23 -14,18.5 -8,16 -7.6,8";
const Outline SOLE = "-16.5,26! 9.5,26! 10,30! -17,30!", CUFF = "-9.4,-5! 9.6,-5! 9,4! 0,6.5 -9,4!";
const Outline KNEE = "-7.4,5! 0,-1 6,5! 4,14 -2,17 -6.6,13";
}  // namespace leg

namespace gown {
const Outline GOWN = "-13,-48! 14,-48! 21,-36 19,-14 24,18 30,46! 16,50 0,47 -14,50 -27,45! -22,18 -18,-14 -19,-36";
// Several strokes divided by "/", which folds takes as text; the plain Outlines hold a single one.
constexpr const char* FOLDS = "14,4 18,24 22,42/-12,6 -14,24 -18,42/4,8 6,28 7,45";
const Outline FRONT = "-9,-48! 9,-48! 7,-20 9,10 12,47! -12,48! -9,10 -10,-20", HEM = "-25,40 -13,44 0,41.5 15,44.4 27.5,40.5";
const Outline BELT = "-19,-7! 0,-4 20,-8! 20.5,1! 0,5 -19.5,2!", COLLAR = "-16,-47! -6,-50 8,-50 17,-47! 13,-38 1,-31 -12,-38";
}  // namespace gown

namespace tunic {
const Outline SKIRT = "-17,-4! 18,-4! 23,10 25,22! 17,19 12,25! 4,20 -2,26! -9,20 -15,24! -19,18 -24,21! -21,8";
constexpr const char* SKIRT_FOLDS = "11,6 13,18/-9,6 -10,18/1,6 1,19";
const Outline CHEST = "-12,-49! 13,-49! 22,-41 21,-22 18,0! 0,4 -17,0! -19,-22 -19,-41";
const Outline BELT = "-19,-6! 0,-2.5 20,-6! 20,2.5! 0,6 -19,2.5!";
const Outline BREASTPLATE = "-14,-46! 0,-42 15,-46! 20,-38 19,-22 12,-12 0,-8 -12,-12 -18,-22 -18,-38";
const Outline BREASTPLATE_FOLD = "-3,-43 -4.5,-26 -3,-10";
const Outline STRAP = "-14,-47! -4,-49 6,-30 17,-8! 8,-5 -6,-26 -17,-36!", STRAP_STUDS = "-8,-39 0,-28 8,-16";
const Outline JERKIN_COLLAR = "-14,-49! 0,-44 15,-49! 18,-43 8,-36 -2,-34 -12,-37 -17,-43";
const Outline FUR_COLLAR = "-15,-49! 15,-49! 24,-40 20,-34! 16,-38 13,-30! 7,-36 2,-27! -3,-35 -8,-29! -12,-36 -17,-32! -20,-40";
const Outline FUR_STRAP = "-15,-44 1.6,-22 17,-6";
}  // namespace tunic

// Spreads towards positive x, behind a figure that looks left. Its joint is at -53 - 42 = -95, so
// a hem at 70 hangs about 25 above the ground.
const Outline CAPE = "-12,-2! 14,-3! 26,10 36,36 44,66! 34,62 28,70! 20,62 10,68! 2,60 -8,64! -12,30";
constexpr const char* CAPE_FOLDS = "16,10 26,34 33,58/6,12 12,36 18,58";

void upperArm(Pen pen, const Hero& hero, bool near) {
    // The limbs of the far side are a little darker than the near ones, which sets them apart
    // where they overlap.
    const double bulk = hero.bulk, dim = near ? 0 : .14;
    const Colour cloth = shade(hero.cloth, dim), armour = shade(hero.shoulders, dim);
    // The sleeve is drawn for each dress and reaches the elbow, 20 below the shoulder; the switch
    // then lays the shoulder piece of the dress over it.
    cut(pen, limb(19, 8.4 * bulk, 7 * bulk), cloth, 2.3, 2.6, 1.1);
    switch (hero.dress) {
        case Dress::plate:
            cut(pen, curve(arm::PLATE, 0, 0, bulk), armour, 2.3, 3, 1.3);
            line(pen, {{-10 * bulk, 1.5 * bulk}, {1, -1.5 * bulk}, {11 * bulk, 4 * bulk}}, shade(armour, .38), 1.5);
            break;
        case Dress::fur:
            cut(pen, curve(arm::FUR, 0, 0, bulk), armour, 2.3, 3, 1.3);
            break;
        case Dress::robe:
            cut(pen, curve(arm::ROBE, 0, 0, bulk), cloth, 2.3, 2.8, 1.2);
            break;
        case Dress::leather:
            cut(pen, curve(arm::JERKIN, 0, 0, bulk), armour, 2.2, 2.6, 1.1);
            break;
    }
}

void forearm(Pen pen, const Hero& hero, bool near) {
    const double bulk = hero.bulk;
    const Dress dress = hero.dress;
    // A hero without a hand colour of his own gets the colour of his skin.
    const Colour glove = shade(hero.gloves, near ? 0 : .14), skin = shade(hero.hand.or_(hero.skin), near ? 0 : .1);
    // Forearm and hand are coloured separately. In leather without gloves the forearm has the
    // glove colour and the hand is bare; in a robe with gloves it is the other way round.
    const Colour hand = hero.gloved || dress == Dress::plate ? glove : skin;
    cut(pen, limb(13, 6.4 * bulk, 5.8 * bulk), dress == Dress::robe || dress == Dress::fur ? skin : glove, 2.2, 2.2, .9);
    cut(pen, curve(arm::FIST, 0, 0, bulk), hand, 2.2, 2.6, 1);
    line(pen, arm::THUMB.scaled(bulk, bulk), shade(hand, .45), 1.5);
    if (dress == Dress::plate || dress == Dress::leather)
        cut(pen, curve(arm::BRACER, 0, 0, bulk), dress == Dress::plate ? hero.shoulders : glove, 2.1, 2.4, 1.1);
    if (dress == Dress::robe) {
        // Comes after the fist, so that the wide cuff falls over the wrist: it reaches down to 16,
        // while the fist begins at 11.
        cut(pen, curve(arm::CUFF, 0, 0, bulk), hero.cloth, 2.2, 2.8, 1.2);
        line(pen, arm::CUFF_HEM.scaled(bulk, bulk), hero.trim, 2.2);
    }
    if (dress == Dress::fur) cut(pen, box(-7.6 * bulk, 3, 15.2 * bulk, 7, 2), hero.belt, 2, 2, .9);
}

void thigh(Pen pen, const Hero& hero, bool near) {
    cut(pen, limb(19, 9.6 * hero.bulk, 7.6 * hero.bulk), shade(hero.trousers, near ? 0 : .18), 2.3, 2.8, 1);
}

void boot(Pen pen, const Hero& hero, bool near) {
    const double bulk = hero.bulk;
    const Colour leather = shade(hero.boots, near ? 0 : .16);
    cut(pen, curve(leg::BOOT, 0, 0, bulk), leather, 2.3, 3, 1.2);
    // Sole and cuff lie over the boot. The cuff also hides the end of the thigh, which figure puts
    // in the list before the boot.
    cut(pen, curve(leg::SOLE, 0, 0, bulk), shade(leather, .42), 1.6, 0, 0);
    cut(pen, curve(leg::CUFF, 0, 0, bulk), light(leather, .22), 2.1, 2, 1);
    if (hero.dress == Dress::plate) cut(pen, curve(leg::KNEE, -1, 1, bulk), hero.shoulders, 1.9, 2, 1);
}

// Chest and gown down to the feet.
void robe(Pen pen, const Hero& hero) {
    // Only the outlines grow with the hero's bulk; folds, clasp and gem keep their size and place.
    auto wide = [&](const Outline& outline) { return outline.scaled(hero.bulk); };
    cut(pen, curve(wide(gown::GOWN)), hero.cloth, 2.5, 5, 1.6);
    folds(pen, gown::FOLDS, shade(hero.cloth, .32), 1.7);
    cut(pen, curve(wide(gown::FRONT)), hero.shoulders, 2, 2.4, 1);
    line(pen, wide(gown::HEM), hero.trim, 3);
    cut(pen, curve(wide(gown::BELT)), hero.belt, 2.1, 2, 1);
    // The clasp and its gem share a centre, so a rim of 2.75 shows round the stone.
    cut(pen, ellipse(-2, -.5, 6.75), hero.trim, 2, 1.6, .8);
    jewel(pen, -2, -.5, 4, hero.beltGem);
    cut(pen, curve(wide(gown::COLLAR)), hero.trim, 2.1, 2, 1);
}

// Chest and short skirt with the marks of plate, leather or fur.
void shortDress(Pen pen, const Hero& hero) {
    auto wide = [&](const Outline& outline) { return outline.scaled(hero.bulk); };
    // A hero without a skirt colour wears the colour of his cloth.
    const Colour skirt = hero.skirt.or_(hero.cloth), armour = hero.shoulders, trim = hero.trim;
    cut(pen, curve(wide(tunic::SKIRT)), skirt, 2.4, 3.6, 1.2);
    folds(pen, tunic::SKIRT_FOLDS, shade(skirt, .34), 1.6);
    cut(pen, curve(wide(tunic::CHEST)), hero.cloth, 2.5, 4.4, 1.5);
    if (hero.dress == Dress::plate) {
        cut(pen, curve(wide(tunic::BREASTPLATE)), armour, 2.3, 4, 1.6);
        line(pen, wide(tunic::BREASTPLATE_FOLD), shade(armour, .35), 1.6);
        cut(pen, star(-3.5 * hero.bulk, -29, 7.5, 3.4, 4), trim, 1.7, 1.6, .8);
    } else if (hero.dress == Dress::leather) {
        cut(pen, curve(wide(tunic::STRAP)), hero.belt, 2, 2, .9);
        for (const Point& stud : wide(tunic::STRAP_STUDS))
            fill(pen, ellipse(stud.x, stud.y, 1.6), light(trim, .3));
        cut(pen, curve(wide(tunic::JERKIN_COLLAR)), armour, 2.1, 2, 1);
    } else {
        cut(pen, curve(wide(tunic::FUR_COLLAR)), armour, 2.3, 2.8, 1.3);
        line(pen, wide(tunic::FUR_STRAP), hero.belt, 5);
    }
    // Comes after chest, skirt and straps because it hides where they meet: the skirt begins at -4
    // and the chest ends at 4.
    cut(pen, curve(wide(tunic::BELT)), hero.belt, 2.1, 2, 1);
    cut(pen, box(-8, -6, 11, 10.5, 2.4), trim, 2, 2, 1);
    fill(pen, box(-5, -3, 5, 4.6, 1), shade(trim, .5));
}

void torso(Pen pen, const Hero& hero) {
    // The dress is painted into a group of its own so that the shadow of the chin, drawn with
    // ATOP, colours only what the dress covers. Without the group it would also darken whatever is
    // already on the picture. Popping the group restores the operator, so the final paint is an
    // ordinary one; the braces end the clip before that.
    cairo_push_group(pen);
    (hero.dress == Dress::robe ? robe : shortDress)(pen, hero);
    {
        Clipped underTheChin(pen, box(-30 * hero.bulk, -49, 60 * hero.bulk, 24));
        cairo_set_operator(pen, CAIRO_OPERATOR_ATOP);
        fill(pen, ellipse(-3, -52, 25, 13), INSIDE_SHADOW, .38);
    }
    cairo_pop_group_to_source(pen);
    cairo_paint(pen);
}

void cape(Pen pen, const Hero& hero) {
    cut(pen, curve(CAPE), hero.cape, 2.5, 5, 1.5);
    folds(pen, CAPE_FOLDS, shade(hero.cape, .34), 1.8);
}

// What is drawn round the middle of the face, seen from the joint of the neck.
Drawing onNeck(const Hero& hero, void (*draw)(Pen, const Hero&)) {
    // The lift grows with the head, which keeps the chin at the neck. The face reaches 30 below
    // its middle, so at size 1 it ends 3 below the joint, and at 1.2 it ends at 36 - 32.4 = 3.6.
    // The closure keeps its own copy of the hero.
    return [=](Pen pen) {
        Placed face(pen, {-3, -27 * hero.headSize, hero.headSize});
        draw(pen, hero);
    };
}

// The same hero when a blow hits him; a hidden mouth stays hidden.
Hero hurt(Hero hero) {
    // Changes its own copy, so the hero whom the other limbs use keeps his usual face.
    hero.lids = Lids::pressed;
    hero.mood = .42;
    if (hero.mouth != Mouth::none) hero.mouth = Mouth::cry;
    return hero;
}

const Action& attackOf(const Hero& hero) {
    // Anything but a bow or a staff strikes, even an empty hand.
    return std::holds_alternative<Bow>(hero.weapon) ? SHOOT : std::holds_alternative<Staff>(hero.weapon) ? CAST : STRIKE;
}

}  // namespace

Drawing inHand(const Weapon& weapon, double size) {
    // Copies the weapon, so the drawing can outlive the one passed in. The weapon's own 0, 0 comes
    // to lie on the joint of the hand.
    return [=](Pen pen) {
        Placed hand(pen, {.scale = size});
        draw(pen, weapon);
    };
}

// The order of the calls to add is the order of the limbs from back to front: cape and back hair,
// weapon, far side, legs, torso, head, and the near arm last. Every drawing holds a copy of the
// hero, so the puppet does not depend on the argument afterwards.
Puppet figure(const Hero& hero) {
    Puppet puppet = {.joints = SKELETON,
                     .limbs = {},
                     .poses = POSES,
                     .actions = {IDLE, WALK, attackOf(hero), HIT, WIN},
                     .size = hero.size,
                     .bulk = hero.bulk};
    auto add = [&](const char* joint, const char* name, Drawing draw, std::map<std::string, Drawing> moods = {},
                   Frame frame = {}) {
        puppet.limbs.push_back({joint, name, std::move(draw), std::move(moods), frame});
    };
    auto part = [&](void (*draw)(Pen, const Hero&, bool), bool near) { return [=](Pen pen) { draw(pen, hero, near); }; };
    if (hero.cape) add("cape", "cape", [=](Pen pen) { cape(pen, hero); });
    // Needed for back hair as well as for a hat with a part behind the head; behindHead draws
    // whichever of them there is.
    if (!hero.back.empty() || HATS_BEHIND.contains(hero.hat)) add("head", "hair", onNeck(hero, behindHead));
    // The string is a limb apart from the bow, because it changes with the pose while the bow is a
    // picture that can be exchanged. It is straight by default and pulled by 31 in the mood "aim".
    if (auto* bow = std::get_if<Bow>(&hero.weapon)) {
        auto string = [look = *bow, size = hero.weaponSize](double pull) {
            return [=](Pen pen) {
                Placed hand(pen, {.scale = size});
                drawString(pen, look, pull);
            };
        };
        add("weapon", "string", string(0), {{"aim", string(31)}});
    }
    // Index 0 is the empty hand, which gets no limb.
    if (hero.weapon.index()) add("weapon", "role_weapon", inHand(hero.weapon, hero.weaponSize), {}, WEAPON_FRAME);
    add("far forearm", "forearm_far", part(forearm, false));
    add("far arm", "arm_far", part(upperArm, false));
    add("far thigh", "thigh_far", part(thigh, false));
    add("far boot", "boot_far", part(boot, false));
    add("near thigh", "thigh", part(thigh, true));
    add("near boot", "boot", part(boot, true));
    add("torso", "torso", [=](Pen pen) { torso(pen, hero); });
    // The pose "hit" carries the mood "hurt", which exchanges this drawing for the suffering face.
    add("head", "head", onNeck(hero, head), {{"hurt", onNeck(hurt(hero), head)}});
    add("near forearm", "forearm", part(forearm, true));
    // Follows the near forearm, so that what is held lies over the fist.
    if (hero.offHand.index())
        add("off hand", "off_hand", [=](Pen pen) {
            Placed hand(pen, {hero.offHandX, hero.offHandY});
            draw(pen, hero.offHand);
        });
    // The upper arm comes after the forearm to let the sleeve hang over the elbow. Legs go the
    // other way, thigh before boot.
    add("near arm", "arm", part(upperArm, true));
    return puppet;
}
