/*
 * Draws heads round a face whose middle is at 0, 0, in two halves: behindHead for what lies at the
 * back, and head for the face with everything in front of it. The species picks one of three
 * faces, which share the small functions for eyes and brows. Hair, beards and hats are data: wear
 * walks through the named list in a wardrobe and takes each colour from the hero. head needs hair
 * and hat twice, first as a mask for the shadow they throw on the face and then as themselves.
 */
#include "sandbox/content/figures/Heads.h"

#include "sandbox/content/figures/Wardrobe.h"

namespace {

constexpr Colour PUPIL = "#18091d", LID_SHADOW = "#4b2a3e", IVORY = "#fff7d7", WAR_PAINT = "#fcefce";
const Outline EYE_WHITE = "-5.6,-3 -3,-7.2 3,-7.4 6,-3.4 5.4,3.4 1.5,7.2 -3,6.4 -5.6,2";
const Outline EYE_LID = "-7,-1.2! -5,-6.4 0,-9 5,-7.6 8.6,-3.2! 5.6,-5 0,-6.4 -4.2,-4.6";
// Strokes, not areas: eye draws these as lines, while the white and the lid are filled.
const Outline EYE_PRESSED = "5,-4.6! -4.2,.4! 5,4.8!", EYE_CLOSED = "-5.5,0 0,3.4 5.5,0";

const Outline FACE = "0,-30 22,-23 30,-3 26,16 12,27 -5,30 -20,25 -29,12 -29.5,2 -29,-10 -20,-24";
const Outline TUSK = "-2.6,2! -2.2,-8! 3,-3 3,3!";
const Outline MASK = "-31,5! -16,10 -8,8 4,11 30,7! 28,20 14,33 -5,36 -22,31 -32,20";

struct Ear {
    Shape outline;
    Outline fold;
    double width;
};
// humanFace looks its ears up with at, which throws for a missing key, so each kind of ear that a
// hero can have needs a row.
const std::map<Ears, Ear> EARS = {
    {Ears::round, {ellipse(28, 5, 6.4, 8), "27,1 31,2 29,8", 1.4}},
    {Ears::elf, {curve("20,2! 30,-6 52,-20! 44,0 30,14"), "28,4 36,-2 43,-11", 1.6}},
    {Ears::orc, {curve("22,0! 34,-8 48,-10! 42,4 28,12"), "30,3 36,-1 42,-5", 1.6}},
};

struct Lips {
    Outline line;
    double width;
};
// A mouth belongs in this table or among the open ones; mouth draws nothing for one that is in
// neither, save for the gasp, which it handles by itself.
const std::map<Mouth, Lips> LIPS = {
    {Mouth::smile, {"-12.5,19.4 -7.5,21.6 -1,18.8", 2}},
    {Mouth::firm, {"-12.5,20.4 -7,19.6 -1,20.6", 2.1}},
};

struct OpenMouth {
    Outline outline, teeth;
    double width;
};
const std::map<Mouth, OpenMouth> OPEN_MOUTHS = {
    {Mouth::grin,
     {"-14,17.6! -6,19 3,16.2! 0,23 -6,25.4 -11.5,23", "-13,18! -6,19.4 2.2,16.8! 1.2,19.6 -6,21.8 -12.2,20.2", 1.4}},
    {Mouth::cry, {"-14,17! -7,15.6 1,17.4! -.6,24 -7,26 -13,23", "-13.4,17.2! -7,16 .6,17.6! 0,20 -7,19 -13,19.6!", 1.5}},
};

namespace fox {
constexpr Colour HOLLOW = "#5f252a", CREAM = "#fff5dc", BROWS = "#842c09", BLACK = "#3a1923", LIPS = "#712d1e";
const Outline EARS[] = {"12,-24! 26,-50 42,-60! 46,-36 34,-8!", "-8,-26! -20,-50 -36,-58! -38,-36 -30,-12!"};
const Outline HOLLOWS[] = {"22,-28! 30,-42 38,-50! 38,-34 33,-18!", "-14,-30! -22,-42 -31,-49! -32,-34 -28,-20!"};
const Outline FACE = "0,-30 22,-24 32,-6 46,8! 36,10 40,22! 24,21 10,28 -10,31 -28,26 -44,20! -34,12 -42,4! -30,-6 -20,-24";
// Reaches down to 40, beyond the chin at 31. foxFace clips it to the face, so only its upper edge
// has to be exact.
const Outline CHEEKS = "46,10! 30,8 14,8 4,4 -6,8! -16,4 -26,6 -46,4! -46,40! 46,40!";
const Outline CHEEK_SHADOW = "40,18! 20,20 0,30 -10,36! 46,36!";
const Outline NOSE = "-17,9! -9,7.6 -1,10! -5,15 -10,16 -15,14";
constexpr const char* MOUTH = "-9.6,16 -10,19 -16,21.6/-10,19 -4,22.4 3,19.4";
}  // namespace fox

namespace skull {
constexpr Colour HOLLOW = "#28112f", GAPS = "#6c5541";
// Begins at 18, above the lower edge of the dome, which is drawn later and covers the joint.
const Outline JAW = "-20,18! 16,18! 15,31 4,36 -10,36 -19,31";
const Outline DOME = "0,-32 23,-25 33,-4 30,12 20,18! 17,25 -3,27 -20,25! -22,17 -31,10 -32,-6 -21,-25";
const Outline NOSE = "-6,11! -10,18! -6,17! -2.4,18.6!", LIPS = "-18,26.6 -4,28.4 14,26.4";
constexpr const char* CRACK = "20,-20 15,-14 19,-9 16,-5";
}  // namespace skull

// ---- hair, beards and hats ----

void hatGem(Pen pen, double x, double y, double radius, Colour colour) {
    cut(pen, ellipse(x, y, radius, radius * 1.15), colour, 1.6, radius * .35, 0);
    // The glint sits up and to the left in proportion to the stone: for a radius of 10 it is at
    // -3, -4 from the middle.
    fill(pen, ellipse(x - radius * .3, y - radius * .4, radius * .34, radius * .4), WHITE, .9);
}

void wreathLeaf(Pen pen, double x, double y, double turn, Colour colour) {
    Placed stalk(pen, {.x = x, .y = y, .turn = turn});
    cut(pen, curve("0,0! 8,-5 18,0! 8,5"), colour, 1.8, 1.8, .8);
    line(pen, "2,0 13,0", shade(colour, .4), 1.1);
}

// A ring with nine rays on its upper side.
void halo(Pen pen, double x, double y, double radius, Colour colour) {
    // The ink is 8.4 wide and the colour over it 4.4, which leaves an outline of 2 on either side.
    stroke(pen, ellipse(x, y, radius), INK, 8.4);
    stroke(pen, ellipse(x, y, radius), colour, 4.4);
    stroke(pen, ellipse(x - .7, y - .8, radius), light(colour, .7), 1.2);
    for (int i = 0; i < 9; ++i) {
        // The fifth ray, i = 4, points straight up, and the others follow every .36 radians, up to
        // 1.44 to either side. Even rays reach 19 beyond the ring and odd ones 13.
        Placed ray(pen, {.x = x, .y = y, .turn = -TURN / 4 + (i - 4) * .36});
        cut(pen, polygon({{radius + 3, -5}, {radius + (i % 2 ? 13 : 19), 0}, {radius + 3, 5}}), colour, 2, 1.6, .8);
    }
}

Colour colourOf(const Tint& tint, const Hero& hero) {
    // A tint with a colour of its own ignores the hero. Otherwise the part decides; a beard
    // without a colour takes that of the hair, and what has no case takes the gem of the hat.
    if (tint.colour) return tint.colour;
    switch (tint.part) {
        case Part::hair:
            return hero.hair;
        case Part::tie:
            return hero.tie;
        case Part::beard:
            return hero.beardColour.or_(hero.hair);
        case Part::skin:
            return hero.skin;
        case Part::hat:
            return hero.hatColour;
        case Part::trim:
            return hero.trim;
        case Part::plume:
            return hero.plume;
        default:
            return hero.hatGem;
    }
}

void wear(Pen pen, const Wardrobe& wardrobe, const std::string& name, const Hero& hero) {
    // An empty name means that nothing is worn; any other has to be in the wardrobe.
    if (name.empty()) return;
    // Outlives the single step on purpose: a shine is clipped to the latest piece or patch, so it
    // has to come after the one it belongs to in the list.
    Shape piece;
    for (const auto& [kind, tint, step, form, size, depth, edge] : wardrobe.at(name)) {
        const Colour colour = tone(colourOf(tint, hero), step);
        // A ready shape takes precedence over the points.
        if (kind == Kind::piece || kind == Kind::patch) piece = form.shape ? form.shape : curve(form.points);
        switch (kind) {
            case Kind::piece:
                cut(pen, piece, colour, size, depth, edge);
                break;
            case Kind::patch:
                fill(pen, piece, colour, size);
                break;
            case Kind::lines:
                folds(pen, form.points, colour, size, depth);
                break;
            case Kind::shine: {
                Clipped inside(pen, piece);
                line(pen, form.points, colour, size, depth);
                break;
            }
            default:
                // The points are not an outline here but places, each of which gets one ornament.
                // What size means depends on the kind: a radius for studs, gems and halos, but an
                // angle for leaves.
                for (auto [x, y, corner] : Outline(form.points)) {
                    if (kind == Kind::studs) fill(pen, ellipse(x, y, size), colour);
                    if (kind == Kind::gem) hatGem(pen, x, y, size, colour);
                    if (kind == Kind::leaf) wreathLeaf(pen, x, y, size, colour);
                    if (kind == Kind::halo) halo(pen, x, y, size, colour);
                }
        }
    }
}

// What covers the upper part of the face.
void hairAndHat(Pen pen, const Hero& hero) {
    // Hair first, so that the hat sits on top of it.
    wear(pen, HAIR, hero.front, hero);
    wear(pen, HATS, hero.hat, hero);
}

// ---- faces ----

void eyesAndBrows(Pen pen, const Hero& hero, Colour brows) {
    // The eye on the left is narrower, for the face is turned that way.
    eye(pen, -16.5, 3, 1.12, .8, hero.eyes, hero.lids);
    eye(pen, 6.5, 3, 1.12, 1, hero.eyes, hero.lids);
    // The brows turn in opposite directions. As y grows downwards, a positive mood lowers both
    // inner ends into a frown, and a negative one raises them.
    brow(pen, -17, -8.4, 11, hero.mood, hero.browWidth, brows);
    brow(pen, 7.5, -9, 14, -hero.mood, hero.browWidth, brows);
}

void mouth(Pen pen, const Hero& hero) {
    const Colour lips = shade(hero.skin, .62);
    if (auto closed = LIPS.find(hero.mouth); closed != LIPS.end()) line(pen, closed->second.line, lips, closed->second.width);
    if (auto open = OPEN_MOUTHS.find(hero.mouth); open != OPEN_MOUTHS.end()) {
        const auto& [outline, teeth, width] = open->second;
        // The teeth lie on the dark of the mouth, and the line of the lips comes last to cover the
        // edges of both.
        fill(pen, curve(outline), MOUTH);
        fill(pen, curve(teeth), TEETH);
        stroke(pen, curve(outline), lips, width);
    }
    if (hero.mouth == Mouth::gasp) fill(pen, ellipse(-7, 20, 2.6, 3), MOUTH);
}

void humanFace(Pen pen, const Hero& hero) {
    const Colour skin = hero.skin;
    const auto& [ear, fold, width] = EARS.at(hero.ears);
    // The ear comes before the face, which then hides its root.
    cut(pen, ear, skin, 2.2, hero.ears == Ears::round ? 2.2 : 2.5, .8);
    line(pen, fold, shade(skin, .26), width);
    cut(pen, curve(FACE), skin, 2.4, 4.4, 1.3, {.blend = .1});
    {
        // Keeps the blush from running over the edge of the cheeks.
        Clipped inside(pen, curve(FACE));
        fill(pen, ellipse(-22, 14, 6.5, 4.2), hero.blush, .3);
        fill(pen, ellipse(13, 15, 7.5, 4.4), hero.blush, .3);
    }
    for (const std::string& stripe : parted(hero.paint))
        fill(pen, curve(stripe), WAR_PAINT, .9);
    // Without a colour of their own the brows are a darker shade of the hair.
    eyesAndBrows(pen, hero, hero.brows.or_(shade(hero.hair, .45)));
    // The nose is left out under a mask, while mouth and tusks are drawn anyway and then covered
    // by it. The beard follows last and hangs over the mask.
    if (!hero.mask) line(pen, "-9.5,9.5 -11.8,13 -8,14", shade(skin, .42), 1.7);
    mouth(pen, hero);
    if (hero.tusks)
        for (double x : {-14.5, 2.5})
            cut(pen, curve(TUSK, x, 21), IVORY, 1.5, 1.2, 0);
    if (hero.mask) {
        cut(pen, curve(MASK), hero.mask, 2.2, 4, 1.2);
        folds(pen, "-22,16 -10,19 6,17/-18,24 -8,27 6,24", shade(hero.mask, .35));
    }
    wear(pen, BEARDS, hero.beard, hero);
}

// The muzzle has one fixed mouth, so a fox shows a blow only by its eyes and brows.
void foxFace(Pen pen, const Hero& hero) {
    for (const Outline& ear : fox::EARS)
        cut(pen, curve(ear), hero.skin, 2.4, 4, 1.2);
    for (const Outline& hollow : fox::HOLLOWS)
        fill(pen, curve(hollow), fox::HOLLOW);
    cut(pen, curve(fox::FACE), hero.skin, 2.4, 4, 1.3);
    {
        Clipped inside(pen, curve(fox::FACE));
        fill(pen, curve(fox::CHEEKS), fox::CREAM);
        fill(pen, curve(fox::CHEEK_SHADOW), shade(fox::CREAM, .2));
    }
    for (const std::string& spot : parted(hero.paint))
        fill(pen, curve(spot), fox::BROWS, .85);
    eyesAndBrows(pen, hero, hero.brows.or_(fox::BROWS));
    cut(pen, curve(fox::NOSE), fox::BLACK, 1.2, 0, 0);
    fill(pen, ellipse(-11, 10.4, 2.4, 1), WHITE, .7);
    folds(pen, fox::MOUTH, fox::LIPS, 1.8, 1);
}

void skullFace(Pen pen, const Hero& hero) {
    const Colour bone = hero.skin;
    cut(pen, curve(skull::JAW), shade(bone, .12), 2.4, 3, 1);
    cut(pen, curve(skull::DOME), bone, 2.4, 4.6, 1.4);
    // The sockets are always dark, and the glow is added only for open lids: white in the middle,
    // the eye colour from .3 of the radius on, fading to nothing at the rim. A skull that is hurt
    // has pressed lids and so loses its glow.
    for (auto [x, width] : {std::pair(-16., 8.), {8., 9.6}}) {
        const Shape socket = ellipse(x, 1, width, 9.6);
        fill(pen, socket, skull::HOLLOW);
        if (hero.lids == Lids::open) fill(pen, socket, radial(x, 2, 9, {{0, WHITE}, {.3, hero.eyes}, {1, hero.eyes, 0}}));
    }
    // The frown is fixed here and does not follow the hero's mood.
    brow(pen, -17, -10, 16, .34, 5, shade(bone, .35));
    brow(pen, 9, -10, 19, -.34, 5, shade(bone, .35));
    fill(pen, curve(skull::NOSE), skull::HOLLOW);
    // Six lines, from -15 to 10, that divide the teeth across the seam of dome and jaw.
    for (double x = -15; x <= 10; x += 5)
        line(pen, {{x, 23}, {x, 31}}, skull::GAPS, 1.7);
    line(pen, skull::LIPS, skull::GAPS, 1.7);
    folds(pen, skull::CRACK, shade(bone, .42));
}

}  // namespace

void eye(Pen pen, double x, double y, double size, double narrow, Colour colour, Lids lids) {
    Placed here(pen, {x, y});
    cairo_scale(pen, size * narrow, size);
    if (lids == Lids::pressed) {
        // The wedge has its tip at the left. An eye to the left of the middle gets it mirrored, so
        // that both tips point to the nose.
        Placed outwards(pen, {.mirror = x < 0});
        return line(pen, EYE_PRESSED, INK, 2.6);
    }
    if (lids == Lids::closed) return line(pen, EYE_CLOSED, INK, 2.2);
    fill(pen, curve(EYE_WHITE), TEETH);
    {
        // Iris, pupil and the shadow of the lid are larger than the opening in places and are cut
        // off at its edge. The glints and the lid come after the clip has ended, for the lid
        // reaches beyond the white.
        Clipped inside(pen, curve(EYE_WHITE));
        fill(pen, ellipse(-.6, .4, 4.9, 6.6), shade(colour, .55));
        fill(pen, ellipse(-.6, 1.6, 4.1, 5.4), vertical(-5, 7, {shade(colour, .35), colour, light(colour, .45)}));
        fill(pen, ellipse(-.7, .2, 2.1, 3.2), PUPIL);
        fill(pen, box(-8, -9, 16, 4.2), LID_SHADOW, .35);
    }
    fill(pen, ellipse(-2.4, -2.6, 1.75, 2.1), WHITE);
    fill(pen, ellipse(1.3, 3.6, .9, 1.1), WHITE, .75);
    fill(pen, curve(EYE_LID), INK);
}

void brow(Pen pen, double x, double y, double length, double tilt, double width, Colour colour) {
    Placed here(pen, {.x = x, .y = y, .turn = tilt});
    // Lies round 0, 0 so that the tilt turns it about its middle: a length of 14 goes from -7 to
    // 7. It arches to .8 of the width above the middle and tapers towards the right end.
    fill(
        pen,
        curve({{-length / 2, width * .45, true}, {-length * .05, -width * .8}, {length / 2, width * .1, true}, {0, width * .35}}),
        colour);
}

void behindHead(Pen pen, const Hero& hero) {
    // Not every hat has a part behind the head, hence the question before the lookup.
    if (HATS_BEHIND.contains(hero.hat)) wear(pen, HATS_BEHIND, hero.hat, hero);
    // wear takes its colours from the hero, so darker hair needs a changed copy. The hat gets the
    // original and keeps its colour.
    Hero darker = hero;
    darker.hair = shade(hero.hair, .18);
    wear(pen, HAIR_BEHIND, hero.back, darker);
}

void head(Pen pen, const Hero& hero) {
    (hero.species == Species::fox ? foxFace : hero.species == Species::skull ? skullFace : humanFace)(pen, hero);
    // hair and hat throw their outline, moved down, on the face
    cairo_push_group(pen);
    // Painted into a group, of which only the coverage is used below; its colours do not matter.
    hairAndHat(pen, hero);
    // The popped pattern belongs to the caller, and the pointer releases it at the end.
    std::unique_ptr<cairo_pattern_t, void (*)(cairo_pattern_t*)> thrown(cairo_pop_group(pen), cairo_pattern_destroy);
    cairo_matrix_t down, place;
    // A pattern's matrix leads from the place on the page to the place in the picture, so the
    // signs are reversed: 1.2, -4.6 moves the shadow left by 1.2 and down by 4.6. It is applied
    // after the group's own matrix and therefore counts in units of the surface, whatever the size
    // of the head.
    cairo_matrix_init_translate(&down, 1.2, -4.6);
    cairo_pattern_get_matrix(thrown.get(), &place);
    cairo_matrix_multiply(&place, &down, &place);
    cairo_pattern_set_matrix(thrown.get(), &place);
    {
        // Keeps the shadow on the face, off the ears and the background.
        Clipped inside(pen, curve(hero.species == Species::fox ? fox::FACE : FACE));
        use(pen, shade(hero.skin, .62), .42);
        cairo_mask(pen, thrown.get());
    }
    // The real hair and hat cover most of the shadow; what remains is the strip below their edges.
    hairAndHat(pen, hero);
}

// Puts both halves together with nothing in between; figure adds them as separate limbs instead,
// with the torso between them.
void wholeHead(Pen pen, const Hero& hero) {
    behindHead(pen, hero);
    head(pen, hero);
}
