// The art of the bag.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    return {
        {"ui_button_xinshanchuanniu", 72, 72, roundIcon("moneyBag")},
        {"ui_beibao_beibaoshangsuozhuangtai", 90, 90,
         [](Pen pen, double w, double h) {
             emptySlot(pen, w, h);
             padlock(pen, w / 2, h / 2 + 2, 1.25);
         }},
    };
}

const ListedAtlas atlas{"ui/ui_bag", textures};

}  // namespace
