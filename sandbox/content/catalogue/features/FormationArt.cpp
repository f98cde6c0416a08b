// The art of drawing up a team.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Lights up the ground of the place that a hero is about to take.
void chosenPlace(Pen pen, double w, double h) {
    const Shape ring = ellipse(w / 2, h / 2, w / 2 - 14, h / 2 - 12);
    glow(pen, ring, 5, .9, "#ffc233");
    fill(pen, ring, "#fff8be", .55);
    stroke(pen, ring, "#a55e13", 5);
    stroke(pen, ring, "#fff4a6", 2.6);
}

// The player's stamina is written on it, and a tap buys more.
void staminaPlate(Pen pen, double w, double h) {
    plate(pen, 14, 6, w - 20, h - 12);
    plusMark(pen, w - 24, h / 2, 13);
    pictured("energy", 1.05)(pen, h, h);
}

// Written downwards, for the handle of the drawer of videos.
void drawerTitle(Pen pen, double w, double h) {
    const std::vector<std::string> letters{"最", "佳", "通", "关"};
    const double step = (h - 8) / double(letters.size());
    double y = 6 + step / 2;
    for (auto& letter : letters) {
        text(pen, letter, w / 2, y, 23, {.colour = {Colour("#ffe7a0")}, .rim = "#2a1420"});
        y += step;
    }
}

std::vector<Texture> textures() {
    return {
        {"ui_wenzi_tianjiayingxiong", 79, 18, lettered("添加英雄", {"#dff6ff"}, SANS)},
        {"ui_wenzi_zuijiatongguan", 34, 120, drawerTitle},
        {"ui_formation_chosen", 116, 56, chosenPlace},
        {"ui_formation_number", 36, 36, [](Pen pen, double w, double h) { plate(pen, 3, 3, w - 6, h - 6); }},
        {"ui_formation_stamina", 210, 48, staminaPlate},
    };
}

const ListedAtlas atlas{"ui/ui_formation", textures};

}  // namespace
