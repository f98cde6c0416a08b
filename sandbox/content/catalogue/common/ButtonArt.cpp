// Buttons and tabs that many screens share. A label is drawn only where the client lays none over it.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void drawerHandle(Pen pen, double w, double h) { panel(pen, -14, 3, w + 10, h - 10, {12, false, false}); }

std::vector<Texture> textures() {
    return {
        {"ui_button_tiebaomutouanjian", 150, 64, pressed()},
        {"ui_button_tiebaomutouanjian_liang", 150, 64, pressed(LIT)},
        {"ui_button_tiebaomutouanjian_chang", 219, 62, pressed(SLATE_BUTTON)},
        {"ui_gongyong_yibanmubanhentiao_anniu1", 150, 64, pressed(LIT)},
        {"ui_gongyong_yibanmubanhentiao_anniu2", 150, 64, pressed()},

        {"ui_button_buy", 56, 56, [](Pen pen, double w, double h) { plusMark(pen, w / 2, h / 2, w / 2 - 4); }},
        {"ui_gongyong_lvjiahao", 30, 30, [](Pen pen, double w, double h) { plusMark(pen, w / 2, h / 2, 13); }},
        {"ui_button_next", 74, 70, arrowButton(GOLD)},

        {"ui_gongyong_button_fenlei", 56, 144, drawerHandle},
    };
}

const ListedAtlas atlas{"ui/ui_buttons", textures};

}  // namespace
