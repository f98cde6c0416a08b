// The large grounds that many screens share.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    return {
        {"ui_spotlight", 200, 200, halo("#ffe9a8", .85)},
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
