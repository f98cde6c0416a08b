// The art of the bag.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// Striped cloth with a scalloped edge, hanging from x, y.
void awning(Pen pen, double x, double y, double w, double h) {
    constexpr int stripes = 9;
    const double stripeWidth = w / stripes;
    auto stripe = [=](int i) {
        const double left = x + i * stripeWidth, right = left + stripeWidth, hem = y + h - 10;
        return curve({{left, y, true}, {right, y, true}, {right, hem, true}, {left + stripeWidth / 2, y + h}, {left, hem, true}});
    };
    for (int i = 0; i < stripes; ++i)
        shadow(pen, stripe(i), 3, 0, 4, .45);
    for (int i = 0; i < stripes; ++i)
        stroke(pen, stripe(i), INK, 3.4);
    for (int i = 0; i < stripes; ++i) {
        const Colour cloth = i % 2 ? Colour("#fbeccb") : Colour("#d8362f");
        fill(pen, stripe(i), vertical(y, y + h, {shade(cloth, .3), light(cloth, .1), cloth}));
    }
}

// An offer of the shop is a stall: a board for its name on the awning, a counter under its icon, a sheet for its description.
void shopCard(Pen pen, double w, double h) {
    listRow(pen, 4, 4, w - 8, h - 8);
    sunburst(pen, w / 2, 117, 120, "#ffe48a", .45);
    awning(pen, 5, 5, w - 10, 58);
    cut(pen, box(w / 2 - 92, 14, 184, 37, 8), DARK_LEATHER, 2, 3, 1.2);
    stroke(pen, box(w / 2 - 88.5, 17.5, 177, 30, 5.5), GOLD, 1.2, .7);
    parchment(pen, 20, 174, w - 40, 70);
    cut(pen, box(12, 160, w - 24, 15, 4), "#b06f34", 2, 4, 1.4);
}

std::vector<Texture> textures() {
    return {
        {"ui_shop_card", 270, 370, shopCard},
        {"ui_bag_watermark", 76, 76, pictured("bag")},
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
