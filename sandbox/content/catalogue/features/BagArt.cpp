// The art of the bag.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// An offer of the shop: a ribbon for its name, a glow behind its icon and a sheet for its description.
void shopCard(Pen pen, double w, double h) {
    listRow(pen, 4, 4, w - 8, h - 8);
    sunburst(pen, w / 2, 117, 120, "#ffe48a", .45);
    ribbon(pen, w / 2, 14, 196, 40, "", 20, RibbonKind::blue);
    parchment(pen, 20, 174, w - 40, 70);
}

std::vector<Texture> textures() {
    return {
        {"ui_shop_card", 270, 370, shopCard},
        {"ui_bag_title", 112, 54, titled("背包")},
        {"ui_button_xinshanchuanniu", 72, 72, roundIcon("coinPurse")},
        {"ui_beibao_beibaoshangsuozhuangtai", 90, 90,
         [](Pen pen, double w, double h) {
             emptySlot(pen, w, h);
             padlock(pen, w / 2, h / 2 + 2, 1.25);
         }},
    };
}

const ListedAtlas atlas{"ui/ui_bag", textures};

}  // namespace
