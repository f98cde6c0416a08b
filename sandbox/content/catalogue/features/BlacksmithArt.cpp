// The art of the blacksmith.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// A shining rim with a tick, over the frame of a chosen item.
void chosenRim(Pen pen, double w, double h) {
    const Drawing rim = [=](Pen onto) { stroke(onto, box(7, 7, w - 14, h - 14, 8), CHOSEN_ROW, 4); };
    soft(pen, rim, 3, 0, 0, 1, STAR_YELLOW);
    rim(pen);
    tick(pen, w - 21, h - 21, .8);
}

void arrowDown(Pen pen, double w, double h) {
    Placed turned(pen, {.x = w, .turn = TURN / 4});
    arrowRight(pen, GOLD, h, w);
}

std::vector<Texture> textures() {
    return {
        {"ui_background_intensify3", 640, 12, goldenRule},
        {"ui_strengthen_jianglilingqu", 60, 32, flag("可合成", "#3f9c2a")},
        {"ui_item_chosen", 100, 100, chosenRim},
        {"ui_item_worn", 60, 28, flag("已装备", BLUE_CLOTH)},
        {"ui_blacksmith_light", 200, 200, halo(GOLD, .42)},
        {"ui_blacksmith_arrow", 44, 40, arrowDown},
        {"ui_blacksmith_stone_place", 60, 60, pictured("anvil")},
    };
}

const ListedAtlas atlas{"ui/ui_blacksmith", textures};

}  // namespace
