// Marks of the stages on the world map and the stones of the road between them.
#include "sandbox/content/Catalogue.h"
#include "sandbox/content/Icons.h"
#include "sandbox/content/Marks.h"

#include <cmath>

namespace {

// Builds the list of textures for the world map, each with a name, a size and a look that paints
// it once it is given a pen. A mark is painted from back to front: shadow, edge or attachments,
// nested discs, then the sign in the middle. The shadow takes the unscaled radius, because each
// mark sets its centre and scale first.
void stageShadow(Pen pen, double radius) { fill(pen, ellipse(2, radius * .84, radius * 1.05, radius * .36), "#261f2e", .42); }

void smallMark(Pen pen, bool open, double w, double h) {
    Placed here(pen, {w / 2, h / 2, 1.25});
    stageShadow(pen, 19);
    cut(pen, ellipse(0, 3.6, 19), open ? "#a65516" : "#696970", 2.2, 0, 0);
    fill(pen, ellipse(0, 0, 19), INK);
    fill(pen, ellipse(0, 0, 17.6), open ? goldEdge(-19, -19, 0, 19) : vertical(-19, 19, {"#cbcbc6", "#8a8c91"}));
    fill(pen, ellipse(0, 0, 14.4), INK);
    fill(pen, ellipse(0, 0, 13.4), open ? vertical(-19, 19, {"#ff6838", "#ce2820"}) : vertical(-19, 19, {"#78808f", "#525a6c"}));
    if (!open) {
        text(pen, "?", 0, 0, 19, {.colour = {Colour("#e4e2d8")}});
        return;
    }
    Placed inside(pen, {.scale = .4});
    icon("swords")(pen);
}

// A boss in his frame: horns for the small one, wings and a crown for the big one.
void bossMark(Pen pen, bool big, bool open, const Drawing& picture, double w, double h) {
    const double r = big ? 40 : 27;
    const Colour metal = open ? GOLD : Colour("#9b9da2");
    Placed here(pen, {w / 2, h / 2 + (big ? 8 : 6), big ? 1 : 1.12});
    stageShadow(pen, r);
    // Horns and wings come before the disc, which covers their inner ends. A closed big boss gets
    // no wings, while a closed small one keeps his horns in grey.
    for (bool mirror : {false, true}) {
        if (!big) cut(pen, curve("12,-24! 26,-26 33,-36 31,-48! 42,-34 40,-18 26,-8!", 0, 0, .9, mirror), open ? "#fae9c0" : "#a5a5ab", 2, 2.6, 1);
        else if (open) cut(pen, curve("22,-30! 40,-46 62,-44! 54,-34 60,-24! 50,-20 54,-8! 44,-6 46,6! 34,6", 0, 0, .92, mirror), RED_CLOTH, 2, 3, 1.1);
    }
    // The studs sit on the edge at 40, and the disc of 41.4 painted next hides their inner part,
    // so that only the tips stick out.
    for (int i = 0; big && i < 4; ++i) {
        const double angle = TURN / 8 + i * TURN / 4;
        Placed point(pen, {r * std::cos(angle), r * std::sin(angle), 1, angle});
        cut(pen, polygon("-5,-7 7,0 -5,7 -9,0"), light(metal, .2), 1.9, 1.6, .8);
    }
    fill(pen, ellipse(0, 0, r + 1.4), INK);
    fill(pen, ellipse(0, 0, r), open ? goldEdge(-r, -r, 0, r) : vertical(-r, r, {"#cbcbc6", "#84868e"}));
    fill(pen, ellipse(0, 0, r - 4), INK);
    const Colour ground = !open ? "#686d7c" : big ? "#ba3028" : "#9053a4";
    {
        // The clip ends with this block: the picture cannot spill over the rim, and the crown
        // below is not cut off.
        Clipped inside(pen, ellipse(0, 0, r - 5));
        flood(pen, radial(0, -4, r * 1.1, {light(ground, .55), ground, shade(ground, .5)}));
        if (open) picture(pen);
        else text(pen, "?", 0, 0, r * 1.05, {.colour = {Colour("#e8e6dc")}, .rim = "#363845", .rimWidth = 4});
    }
    if (big) cut(pen, curve("-17,-39! -21,-59! -9,-50! 0,-66! 9,-50! 21,-59! 17,-39! 0,-36", 0, 8, .8), open ? CROWN_YELLOW : metal, 2.1, 2.2, 1.1);
}

// One stone of the road, each kind a little other.
Look stone(int kind) {
    return [=](Pen pen, double w, double h) {
        // Seeded by the kind and within the look, so that a kind comes out the same at each
        // drawing. The order of the draws matters too: x takes its number before y.
        Dice chance(unsigned(kind) * 7);
        for (int i = -1; i <= 1; ++i) {
            const double angle = kind * .45, x = w / 2 + i * 11.5 * std::cos(angle) + chance.uniform(-1, 1), y = h / 2 + i * 11.5 * std::sin(angle) + chance.uniform(-1, 1);
            fill(pen, ellipse(x + .5, y + 1.8, 6, 4.3), "#48481d", .55);
            fill(pen, ellipse(x, y, 5.6, 3.9), "#fff6b9");
            fill(pen, ellipse(x - 1.3, y - 1.1, 2.6, 1.2), WHITE, .8);
        }
    };
}

}  // namespace

std::vector<Texture> mapTextures() {
    // Stands in for the picture of a closed boss, where bossMark writes a question mark and does
    // not call it.
    const Drawing nobody = [](Pen) {};
    std::vector<Texture> all{
        {"ui_zhuxian_xiaoguanka", 90, 90, [](Pen pen, double w, double h) { smallMark(pen, true, w, h); }},
        {"ui_zhuxian_wenhao", 90, 90, [](Pen pen, double w, double h) { smallMark(pen, false, w, h); }},
        {"ui_zhuxian_boss_wenhao", 90, 90, [=](Pen pen, double w, double h) { bossMark(pen, false, false, nobody, w, h); }},
        {"ui_zhuxian_bigboss_wenhao", 120, 120, [=](Pen pen, double w, double h) { bossMark(pen, true, false, nobody, w, h); }},
    };
    for (int i = 1; i <= 7; ++i) all.push_back({"ui_zhuxian_luxian" + std::to_string(i), 37, 37, stone(i)});
    return all;
}
