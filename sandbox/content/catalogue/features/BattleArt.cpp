// The art of a battle: bars, digits, speed and story, and its results.
#include "sandbox/content/catalogue/Looks.h"

#include <optional>

namespace {

// Heavy slanted figures with a pale and a dark rim.
Look floating(const std::string& words, const std::vector<Colour>& colours) {
    return [=](Pen pen, double w, double h) {
        const double size = std::min(h * .78, w * 1. / textWidth(pen, words, 1));
        Placed here(pen, {w / 2, h / 2});
        cairo_matrix_t slant{1, 0, -.16, 1, 0, 0};
        cairo_transform(pen, &slant);
        text(pen, words, 0, 0, size, {.colour = colours, .rim = "#3c0517", .rimWidth = size * .26});
        text(pen, words, 0, 0, size, {.colour = colours, .rim = "#fffce0", .rimWidth = size * .1, .rimShadow = false});
    };
}

// A switch at the edge of the battle, too low for the rim and lip of a button. The arrowheads tell how fast it goes on.
Look hurry(const std::string& label, int arrowheads = 0) {
    return [=](Pen pen, double w, double h) {
        constexpr double size = 17, arrowWidth = 11;
        plate(pen, 2, 2, w - 4, h - 5);
        const double middle = h / 2 - .5, labelWidth = textWidth(pen, label, size);
        const double arrowsWidth = arrowheads ? arrowheads * arrowWidth + 5 : 0;
        const double left = (w - arrowsWidth - labelWidth) / 2;
        for (int i = 0; i < arrowheads; ++i)
            fill(pen, polygon(Outline("0,-7 11,0 0,7").moved(left + i * arrowWidth, middle)), GOLD);
        text(pen, label, left + arrowsWidth + labelWidth / 2, middle, size, {.colour = {Colour("#fff3dc")}});
    };
}

// The nine places where a side draws up. They are dark with a light rim, to be seen on any floor.
void formation(Pen pen, double, double) {
    static const double columns[3][3] = {{371, 346, 321}, {236, 206, 181}, {96, 71, 43}};
    for (auto& column : columns) {
        for (int row = 0; row < 3; ++row) {
            const Shape place = ellipse(column[row], 30 + row * 90, 39, 14);
            fill(pen, place, "#271043", .2);
            stroke(pen, place, "#271043", 5, .22);
            stroke(pen, place, "#fff4c8", 2, .9);
        }
    }
}

// The words stand on parchment. Above it there is room for the speaker and the ribbon with his name.
void storyBar(Pen pen, double w, double h) {
    panel(pen, 4, 92, w - 8, h - 60, {14, false, true});
    parchment(pen, 15, 106, w - 30, h - 114, {6, 6, false});
}

// Life bars are shown at three tenths of their size.
constexpr int LIFE_WIDTH = 226, LIFE_HEIGHT = 36;
Look lifeBar(std::optional<Colour> colour, double alpha = 1) {
    return [=](Pen pen, double w, double h) {
        if (!colour) {
            fill(pen, box(0, 0, w, h, h / 2), INK);
            fill(pen, box(6, 6, w - 12, h - 12, h / 2 - 6), "#4a2f40");
            return;
        }
        fill(pen, box(6, 6, w - 12, h - 12, h / 2 - 6), vertical(6, h - 6, {light(*colour, .35), *colour, shade(*colour, .3)}),
             alpha);
        fill(pen, box(16, 9, w - 32, 5, 2.5), WHITE, .45 * alpha);
    };
}

void teamPanel(Pen pen, double w, double h) {
    panel(pen, 5, 4, w - 10, h + 30, {14, false, true});
    for (Corner c : {CORNERS[0], CORNERS[1]})
        cornerLeaves(pen, c.right > 0 ? 8 : w - 8, 7, c, .8);
}

std::vector<Texture> fightTextures() {
    const std::vector<Colour> hurt{"#ffdb95", "#ff4e26", "#e40e22"}, healed{"#f5ffb8", "#74ee31", "#1da42b"};
    std::vector<Texture> all{
        {"ui_array_base_map", 419, 250, formation},
        {"ui_zhandou_yingxiongtouxiangkuang", 600, 142, teamPanel},
        {"ui_zhandou_nuqitiao", 95, 11, fillOf(RAGE)},
        {"ui_icon_acceleration1", 52, 29, hurry("×1")},
        {"ui_icon_newkip", 69, 35, hurry("跳过")},
        {"story_words", 960, 241, storyBar},
        {"story_name", 320, 66, titled()},
        {"story_next", 28, 24, [](Pen pen, double, double) { cut(pen, polygon("4,4 24,4 14,19"), GOLD, 1.8, 2, 1); }},
        {"lifebg2x", LIFE_WIDTH, LIFE_HEIGHT, lifeBar({})},
        {"lifebar2x", LIFE_WIDTH, LIFE_HEIGHT, lifeBar(OWN_LIFE)},
        {"lifebar2x_enemy", LIFE_WIDTH, LIFE_HEIGHT, lifeBar(Colour("#ff442d"))},
        {"lifetrail2x", LIFE_WIDTH, LIFE_HEIGHT, lifeBar(Colour("#ffee92"), .75)},
        {"redSub", 30, 44, floating("-", hurt)},
        {"greenAdd", 30, 44, floating("+", healed)},
        {"baoji", 90, 44, floating("暴击", {"#fff6b0", "#ffb21a", "#ff5a12"})},
        {"shanbi", 90, 44, floating("闪避", {"#6fd0ff", "#2a86f0", "#1a4ac8"})},
        {"shadow", 96, 30, [](Pen pen, double w, double h) { groundShadow(pen, w / 2, h / 2, w / 2 - 1, h / w, FIGURE_SHADOW); }},
    };
    for (int tenths = 12; tenths <= 30; ++tenths) {  // every speed that a rank may allow
        const std::string whole = std::to_string(tenths / 10), part = std::to_string(tenths % 10);
        all.push_back({"ui_icon_acceleration" + whole + "_" + part, 100, 29, hurry("×" + whole + "." + part, 2)});
    }
    for (char c = '0'; c <= '9'; ++c) {
        all.push_back({std::string("red") + c, 30, 44, floating(std::string(1, c), hurt)});
        all.push_back({std::string("green") + c, 30, 44, floating(std::string(1, c), healed)});
    }
    return all;
}

std::vector<Texture> resultTextures() {
    return {
        {"ui_jiesuan_hengtiao", 660, 14, goldenRule},           {"ui_jiesuan_jingyantiao1", 96, 10, fillOf(EXPERIENCE)},
        {"ui_jiesuan_jingyantiao_di", 102, 16, trough},         {"ui_button_fanhui_iocn", 86, 81, roundIcon("back")},
        {"ui_button_chongfu_iocn", 86, 81, roundIcon("again")}, {"ui_button_look_iocn", 86, 81, roundIcon("film")},
        {"ui_fright_star", 120, 120, loneStar(true, 50)},       {"ui_fright_star1", 120, 120, loneStar(false, 50)},
    };
}

const ListedAtlas fightAtlas{"fight/ui_fight", fightTextures};
const ListedAtlas resultAtlas{"ui/ui_battle", resultTextures};

}  // namespace
