// The large grounds that many screens share.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Rays and a glow that fade before the rim, behind what is on show.
void spotlight(Pen pen, double w, double h) {
    constexpr int rays = 16;
    const double x = w / 2, y = h / 2;
    fill(pen, ellipse(x, y, x), radial(x, y, x, {{0, "#ffe9a8", .75}, {.55, "#ffd45a", .22}, {1, "#ffd45a", 0}}));
    for (int i = 0; i < rays; ++i) {
        fill(pen, ray(x, y, x, i * TURN / rays, .18), radial(x, y, x, {{0, "#fff6c0", .9}, {1, "#fff6c0", 0}}));
    }
}

std::vector<Texture> textures() {
    return {
        {"ui_spotlight", 200, 200, spotlight},
        {"ui_card_rule", 310, 14, ruleBeside(112)},
        {"ui_card_rule_short", 200, 14, ruleBeside(56)},
        {"ui_gongyong_yibanmubanhentiao_di1", 60, 384, partOf(0, 0, 400, 384, sunk)},
        {"ui_gongyong_yibanmubanhentiao_di2", 280, 384, partOf(60, 0, 400, 384, sunk)},
        {"ui_gongyong_yibanmubanhentiao_di3", 60, 384, partOf(340, 0, 400, 384, sunk)},
        {"ui_gongyong_yibanmubanhentiao_di4", 850, 384, sunk},
        {"ui_gongyong_zhiwanzidi", 520, 200, [](Pen pen, double w, double h) { window(w, h * 2)(pen, w, h); }},
    };
}

const ListedAtlas atlas{"ui/ui_boards", textures};

}  // namespace
