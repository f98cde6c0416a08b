// The art of the world map: marks of the stages, the road between them, their dialogs.
#include "sandbox/content/catalogue/Looks.h"
#include "sandbox/content/figures/Heroes.h"
#include "sandbox/content/figures/Monsters.h"
#include "sandbox/content/figures/Portraits.h"

#include <cmath>

namespace {

// The origin must already lie at the middle of the mark, and the mark must be drawn afterwards.
// For radius 19 the flat ellipse sits 16 below the middle and reaches 22.8 down, so only its lower
// part shows from under the disc.
void stageShadow(Pen pen, double radius) { fill(pen, ellipse(2, radius * .84, radius * 1.05, radius * .36), "#261f2e", .42); }

enum class Progress { locked, open, passed };

// The sizes are for a middle at the origin and are enlarged by 1.18. A passed mark draws nothing
// but the inner disc. Its radii are those of the open mark's face, so the blue disc with the tick
// covers the red one with the swords and leaves the golden ring in view. Change these radii for
// all states together.
void smallMark(Pen pen, Progress progress, double w, double h) {
    const bool locked = progress == Progress::locked;
    Placed here(pen, {w / 2, h / 2, 1.18});
    if (progress != Progress::passed) {  // the tick is laid over an open mark
        stageShadow(pen, 19);
        cut(pen, ellipse(0, 3.6, 19), locked ? "#696970" : "#a65516", 2.2, 0, 0);
        // This disc is 1.4 larger than the metal on it, and that leaves the dark outline of the
        // ring.
        fill(pen, ellipse(0, 0, 19), INK);
        fill(pen, ellipse(0, 0, 17.6), locked ? vertical(-19, 19, {"#cbcbc6", "#8a8c91"}) : goldEdge(-19, -19, 0, 19));
    }
    fill(pen, ellipse(0, 0, 14.4), INK);
    const Shape face = ellipse(0, 0, 13.4);
    if (locked) {
        fill(pen, face, vertical(-19, 19, {"#78808f", "#525a6c"}));
        text(pen, "?", 0, 0, 19, {.colour = {Colour("#e4e2d8")}});
    } else if (progress == Progress::passed) {
        fill(pen, face, vertical(-19, 19, {"#4a8ae0", "#234f9c"}));
        stroke(pen, polygon("-7,0 -2,5.5 7.5,-6", false), WHITE, 4);
    } else {
        fill(pen, face, vertical(-19, 19, {"#ff6838", "#ce2820"}));
        // This scale multiplies the one above: the swords come out at .42 * 1.18, about half their
        // size.
        Placed inside(pen, {.scale = .42});
        icon("swords")(pen);
    }
}
Look plainMark(Progress progress) {
    // The state is captured by value, because the look is called after this function has returned.
    return [=](Pen pen, double w, double h) { smallMark(pen, progress, w, h); };
}

// A boss in his frame: horns for the small one, wings and a crown for the big one.
void bossMark(Pen pen, bool big, bool open, const Drawing& picture, double w, double h) {
    // The discs below are derived from r, but the outlines of horns, wings and crown are fixed
    // numbers that fit only these two radii.
    const double r = big ? 40 : 27;
    const Colour metal = open ? GOLD : Colour("#9b9da2");
    // The middle is set lower to leave room for what rises above the frame. The big crown's
    // highest point is at -66 * .8 + 8 = -44.8, which is 19 below the top of a picture 120 high.
    Placed here(pen, {w / 2, h / 2 + (big ? 4 : 2), big ? 1 : 1.04});
    stageShadow(pen, r);
    // One outline serves both sides. It comes before the frame, whose disc then hides its inner
    // ends. Horns stay on a locked mark in grey, while wings are left out.
    for (bool mirror : {false, true}) {
        if (!big) {
            cut(pen, curve("12,-24! 26,-26 33,-36 31,-48! 42,-34 40,-18 26,-8!", 0, 0, .9, mirror), open ? "#fae9c0" : "#a5a5ab",
                2, 2.6, 1);
        } else if (open)
            cut(pen, curve("22,-30! 40,-46 62,-44! 54,-34 60,-24! 50,-20 54,-8! 44,-6 46,6! 34,6", 0, 0, .92, mirror), RED_CLOTH,
                2, 3, 1.1);
    }
    // The condition contains big, so a small mark gets no spikes. The four stand at 45, 135, 225
    // and 315 degrees on the circle of radius r, each turned by its own angle so that the tip at 7
    // points outwards.
    for (int i = 0; big && i < 4; ++i) {
        const double angle = TURN / 8 + i * TURN / 4;
        Placed point(pen, {r * std::cos(angle), r * std::sin(angle), 1, angle});
        cut(pen, polygon("-5,-7 7,0 -5,7 -9,0"), light(metal, .2), 1.9, 1.6, .8);
    }
    // Discs laid on each other make the frame: the metal is seen only between r - 4 and r, and one
    // more unit of ink remains around the picture clipped at r - 5.
    fill(pen, ellipse(0, 0, r + 1.4), INK);
    fill(pen, ellipse(0, 0, r), open ? goldEdge(-r, -r, 0, r) : vertical(-r, r, {"#cbcbc6", "#84868e"}));
    fill(pen, ellipse(0, 0, r - 4), INK);
    const Colour ground = !open ? "#686d7c" : big ? "#ba3028" : "#9053a4";
    {
        // The clip keeps the portrait within the disc. It has to end with this block, or the
        // crown, which rises above the disc, would be cut off.
        Clipped inside(pen, ellipse(0, 0, r - 5));
        flood(pen, radial(0, -4, r * 1.1, {light(ground, .55), ground, shade(ground, .5)}));
        if (open)
            picture(pen);
        else
            text(pen, "?", 0, 0, r * 1.05, {.colour = {Colour("#e8e6dc")}, .rim = "#363845", .rimWidth = 4});
    }
    // The crown's lower edge lies over the picture, so it is drawn after both frame and portrait.
    if (big) {
        cut(pen, curve("-17,-39! -21,-59! -9,-50! 0,-66! 9,-50! 21,-59! 17,-39! 0,-36", 0, 8, .8), open ? CROWN_YELLOW : metal,
            2.1, 2.2, 1.1);
    }
}

// The way down into a dungeon: a gate in the rock, out of which its master looks.
void dungeonGate(Pen pen, bool open, const Drawing& master, double w, double h) {
    // From here the origin is the middle of the foot of the rock, 20 above the lower edge of the
    // picture, and heights are negative.
    const Colour rock = open ? "#8a7f9a" : "#85868c", lamp = open ? "#ffb42a" : "#9a9ca2";
    Placed here(pen, {w / 2, h - 20, .92});
    fill(pen, ellipse(4, 0, 62, 11), "#261f2e", .42);
    cut(pen, curve("-60,2! -56,-30 -44,-42! -40,-66 -16,-84 -4,-82! 14,-92 36,-74 38,-58! 54,-48 60,-20 60,2!"), rock, 2.3, 6,
        1.6);
    folds(pen, "-46,-30 -38,-26 -36,-16/40,-46 46,-34 44,-26/-14,-74 -6,-70 -4,-64", shade(rock, .35), 1.7);
    // The frame is a larger arch beneath the doorway: 68 against 58 wide, so 5 remain visible on
    // either side.
    cut(pen, arch(0, 1, 68, 72), open ? GOLD : shade(rock, .25), 2.2, 0, 1);
    {
        // Whatever belongs inside the gate, master or bars, is cut to its opening. Lamps and
        // padlock come after the block because they lie outside it or over it.
        Clipped doorway(pen, arch(0, 1, 58, 66));
        flood(pen, open ? vertical(-66, 2, {"#2a1030", "#b04a20", "#ffb23a"}) : vertical(-66, 2, {"#1e1c28", "#3a3844"}));
        if (open) {
            Placed inside(pen, {0, -32});
            master(pen);
        } else {
            for (double x : {-18., -6., 6., 18.})
                line(pen, {{x, -66}, {x, 0}}, "#8b909c", 3);
        }
    }
    // The glow goes beneath the body of its lamp, and only an open gate has one.
    for (double x : {-46., 46.}) {
        if (open) glow(pen, ellipse(x, -30, 8), 6, 1, lamp);
        cut(pen, curve("-5,0! -7,-8 0,-18! 7,-8 5,0!", x, -24), lamp, 1.9, 0, 1);
        cut(pen, box(x - 5, -25, 10, 6, 2), WOOD, 1.9, 1.4, .7);
    }
    if (!open) padlock(pen, 0, -18, 1.1);
}

// Three stones of the trail, on a line that rises to the right by this angle.
// Pages also lay them upside down, so they cast no shadow.
Look stones(double degrees) {
    return [=](Pen pen, double w, double h) {
        const double angle = degrees * TURN / 360;
        // Subtracting the sine makes the line rise, since y grows downwards. At 0 degrees the
        // outer stones reach 12 + 6.3 = 18.3 from the middle, which just fits the 18.5 that a
        // picture 37 wide has there. At 90 degrees they form a column.
        for (double along : {12., 0., -12.}) {
            const double x = w / 2 + along * std::cos(angle), y = h / 2 - along * std::sin(angle);
            fill(pen, ellipse(x, y, 6.3, 4.9), "#48381d", .5);
            fill(pen, ellipse(x, y, 5.2, 3.8), "#fff6c9");
            fill(pen, ellipse(x, y, 2.8, 1.6), WHITE, .8);
        }
    };
}

void giftMark(Pen pen, double w, double h) { newBadge(pen, w / 2 - 4, h / 2 + 4, "新", .76); }
void signBoard(Pen pen, double w, double h) { panel(pen, 4, 3, w - 8, h - 10, {12, false, false}); }

// Heroes are searched first, so a number known to both tables shows the hero. Any other number
// goes to MONSTERS.at. The search is made when the face is drawn, not when the list of textures is
// built.
Drawing faceOf(int look, double size) {
    return [=](Pen pen) {
        Placed here(pen, {1, 4, size});
        (HEROES.contains(look) ? sitter(HEROES.at(look)) : sitter(MONSTERS.at(look))).bust(pen);
    };
}
Look bossLook(bool big, int look) {
    // The portrait is scaled to its opening, which has a radius of 35 in the big frame and 22 in
    // the small one. These looks are for open stages only; the locked marks call bossMark
    // themselves.
    return [=](Pen pen, double w, double h) { bossMark(pen, big, true, faceOf(look, big ? .8 : .56), w, h); };
}
// The face is handed over for a closed gate too, but dungeonGate then draws bars in its place.
Look gateLook(bool open, int look) {
    return [=](Pen pen, double w, double h) { dungeonGate(pen, open, faceOf(look, .66), w, h); };
}

// The tables name the mark of a stage after the look of its boss.
void addMarksOf(int look, std::vector<Texture>& all) {
    const std::string number = std::to_string(look);
    all.push_back({"ui_zhuxian_boss_" + number, 90, 90, bossLook(false, look)});
    all.push_back({"ui_zhuxian_bigboss_" + number, 120, 120, bossLook(true, look)});
    all.push_back({"ui_fuben_" + number, 150, 120, gateLook(true, look)});
    all.push_back({"ui_fuben_" + number + "_off", 150, 120, gateLook(false, look)});
}

std::vector<Texture> textures() {
    // bossMark wants a picture even for a locked stage, where it draws a question mark instead and
    // never calls this one.
    const Drawing nobody = [](Pen) {};
    constexpr int LEOPARD = 40900, DWARF_KING = 41000;
    std::vector<Texture> all{
        {"ui_zhuxian_xiaoguanka", 90, 90, plainMark(Progress::open)},
        {"ui_zhuxian_tongguan", 90, 90, plainMark(Progress::passed)},
        {"ui_zhuxian_boss_baozi", 90, 90, bossLook(false, LEOPARD)},
        {"ui_zhuxian_bigboss_airenguowang", 120, 120, bossLook(true, DWARF_KING)},
        {"ui_fuben_eyun", 150, 120, gateLook(false, LEOPARD)},
        {"ui_zhuxian_wenhao", 90, 90, plainMark(Progress::locked)},
        {"ui_zhuxian_boss_wenhao", 90, 90, [=](Pen pen, double w, double h) { bossMark(pen, false, false, nobody, w, h); }},
        {"ui_zhuxian_bigboss_wenhao", 120, 120, [=](Pen pen, double w, double h) { bossMark(pen, true, false, nobody, w, h); }},
        {"ui_button_zhuxianfubenpaizidi", 162, 240, signBoard},
        {"ui_zhuxian_libao_guang", 180, 180, halo("#ffb42a", .85)},
        {"ui_zhuxian_libao_hang", 180, 46, parchmentPatch},
        {"ui_world_nandusuo", 52, 60, [](Pen pen, double w, double h) { padlock(pen, w / 2, h / 2 + 2, 1.35); }},
        {"ui_icon_ rewards_quest", 62, 62, pictured("gift", 1.1)},
        {"ui_zhuxian_zhandoutongguan_new", 52, 52, giftMark},
    };
    // Each number yields four textures, which makes 52 here. It must be known to faceOf, and it
    // becomes part of the names: 41000 gives ui_fuben_41000 and ui_fuben_41000_off.
    for (int boss : {40100, 40500, 40700, 40900, 41000, 41100, 41200, 41400, 41500, 41700, 41800, 41900, 42000})
        addMarksOf(boss, all);
    // The names count from 1 in the order of the angles: 1 is the level line and 7 the upright
    // one. Another order would put other slopes behind the same names.
    int kind = 0;
    for (double degrees : {0, 14, 28, 42, 56, 72, 90})
        all.push_back({"ui_zhuxian_luxian" + std::to_string(++kind), 37, 37, stones(degrees)});
    return all;
}

const ListedAtlas atlas{"ui/ui_map", textures};

}  // namespace
