// The art of the bag.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// An offer of the shop: a ribbon for its name, a glow behind its icon and a sheet for its description.
void shopCard(Pen pen, double w, double h) {
    listRow(pen, 4, 4, w - 8, h - 8);
    fill(pen, ellipse(w / 2, 117, 110), radial(w / 2, 117, 110, {{0, KEY_VALUE, .5}, {1, KEY_VALUE, 0}}));
    const Paint fading = radial(w / 2, 117, 120, {{0, LAMP_LIGHT, .35}, {1, LAMP_LIGHT, 0}});
    constexpr int rays = 12;
    for (int i = 0; i < rays; ++i)
        fill(pen, ray(w / 2, 117, 120, TURN * i / rays, TURN / rays / 2), fading);
    ribbon(pen, w / 2, 14, 196, 40, "", 20, RibbonKind::blue);
    parchment(pen, 20, 174, w - 40, 70);
}

std::vector<Texture> textures() {
    return {
        {"ui_shop_card", 270, 370, shopCard},
        {"ui_bag_title", 112, 54, titled("背包")},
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
