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

Look speed(const std::string& label) {
    return [=](Pen pen, double w, double h) {
        button(pen, 1.5, 1, w - 3, h - 4, {.kind = ButtonKind::slate, .studs = false});
        raisedText(pen, label, w / 2, h / 2 - 1, h * .56);
    };
}

// Where a side draws up: a carpet of light with nine places.
void formation(Pen pen, double w, double h) {
    static const double columns[3][3] = {{371, 346, 321}, {236, 206, 181}, {96, 71, 43}};
    for (auto& column : columns) {
        for (int row = 0; row < 3; ++row) {
            const double x = column[row], y = 30 + row * 90;
            fill(pen, ellipse(x, y, 42, 15), radial(x, y, 42, {{0, "#fff8be", .05}, {.7, "#fff8be", .34}, {1, "#fff8be", 0}}));
            stroke(pen, ellipse(x, y, 37, 12.6), "#fffbe0", 1.6, .55);
        }
    }
    (void)w;
    (void)h;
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
        {"ui_icon_acceleration1", 52, 29, speed("×1")},
        {"ui_icon_newkip", 69, 35, speed("跳过")},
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
        all.push_back({"ui_icon_acceleration" + whole + "_" + part, 100, 29, speed("×" + whole + "." + part)});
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
