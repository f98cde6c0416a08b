// The art of the ladder.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// A pennant for the number of a place.
void placePennant(Pen pen, double w, double h) {
    Placed here(pen, {w / 2, h / 2});
    cut(pen, polygon("-28,-29 28,-29 28,19 0,32 -28,19"), RED_CLOTH, 2.2, 4, 1.2);
    stroke(pen, polygon("-24,-23 24,-23 24,16.5 0,27.5 -24,16.5"), GOLD, 1.2, .8);
    cut(pen, box(-32, -33, 64, 7, 3.5), GOLD, 1.6, 1.6, .8);
}

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_ladder_place", 72, 76, placePennant},
        {"ui_ladder_banner", 270, 58, blankRibbon(190, 40, RibbonKind::blue)},
        {"ui_ladder_bar", 578, 31, trough},
        {"ui_ladder_bar_fill", 572, 25, fillOf("#ff8511")},
    };
    for (int i = 1; i <= 6; ++i) {  // the first tier is the best
        all.push_back({"ui_iocn_qualifying" + std::to_string(i), 84, 66,
                       [i](Pen pen, double w, double h) { rankBadge(pen, w / 2, h / 2 + 2, 6 - i); }});
    }
    // Three leagues of nine steps, in bronze, silver and gold: the league's badge, and the step on a boss over its chevrons.
    for (int league = 1; league <= 3; ++league) {
        const std::string name = "ui_tubiao_duanwei" + std::to_string(league);
        all.push_back({name, 100, 84, [=](Pen pen, double w, double h) { rankBadge(pen, w / 2, h / 2 + 2, league - 1, 1.22); }});
        for (int step = 1; step <= 9; ++step) {
            all.push_back({name + "." + std::to_string(step), 36, 36, [=](Pen pen, double w, double h) {
                               cut(pen, ellipse(w / 2, h / 2, 14.5), "#3a2346", 1.4, 0, 0);
                               text(pen, std::to_string(step), w / 2, h / 2, 23,
                                    {.colour = {"#fffbe0", "#ffc233"}, .rim = "#3a1408", .rimWidth = 3});
                           }});
        }
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_ladder", textures};

}  // namespace
