// The art of the ladder.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_butten_zhoubang", 150, 60, pressed(SLATE_BUTTON)},
    };
    for (int i = 1; i <= 6; ++i) {  // the first tier is the best
        all.push_back({"ui_iocn_qualifying" + std::to_string(i), 84, 66,
                       [i](Pen pen, double w, double h) { rankBadge(pen, w / 2, h / 2 + 2, 6 - i); }});
    }
    // Three leagues of nine steps: the league's badge, and the step written on it.
    for (int league = 1; league <= 3; ++league) {
        const std::string name = "ui_tubiao_duanwei" + std::to_string(league);
        all.push_back(
            {name, 100, 84, [=](Pen pen, double w, double h) { rankBadge(pen, w / 2, h / 2 + 2, league * 2 - 1, 1.16); }});
        for (int step = 1; step <= 9; ++step) {
            all.push_back({name + "." + std::to_string(step), 36, 36, [=](Pen pen, double w, double h) {
                               text(pen, std::to_string(step), w / 2, h / 2, 26,
                                    {.colour = {"#fffbe0", "#ffc233"}, .rim = "#3a1408", .rimWidth = 5});
                           }});
        }
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_ladder", textures};

}  // namespace
