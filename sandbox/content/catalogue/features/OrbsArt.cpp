// The art of the orbs.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// The five ways to draw an orb: on a stand of rising splendour.
Look orbLevel(int level) {
    // The level must be from 1 to 5, as it is used as an index without a check. Level 3 asks for
    // the icon "orb blue 3" and for ground and frame of grade 2.
    static const char* colours[] = {"white", "green", "blue", "purple", "orange"};
    // The icon is fetched once, when the look is made, and is kept in the lambda.
    return [=, draw = icon(std::string("orb ") + colours[level - 1] + " " + std::to_string(level))](Pen pen, double w, double h) {
        itemGround(pen, 2, 2, w - 4, level - 1);
        itemFrame(pen, 2, 2, w - 4, level - 1);
        // The orb comes after ground and frame, scaled to the slot: 100 / 92 = 1.09.
        Placed here(pen, {w / 2, h / 2, w / 92});
        draw(pen);
    };
}

void placeForAnOrb(Pen pen, double w, double h) {
    emptySlot(pen, w, h);
    plusMark(pen, w / 2, h / 2, 24);
}

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_orb_title", 112, 54, titled("宝珠")},
        {"ui_orb_add", 90, 90, placeForAnOrb},
        {"ui_baozhu_jingyantiao1", 60, 26, trough},
        {"ui_baozhu_jingyantiao2", 44, 18, fillOf(EXPERIENCE)},
        {"ui_baozhu_jingyantiao3", 44, 18, fillOf(OWN_LIFE)},
        {"ui_zhuangshi_baozhuhuoqu_jiantou1", 44, 48, arrowButton(GOLD)},
        {"ui_zhuangshi_baozhuhuoqu_jiantou2", 44, 48, arrowButton(GREY_MARK)},
        {"ui_button_baozhuhuoquanniu_yinying", 100, 100,
         [](Pen pen, double w, double h) {
             fill(pen, box(3, 3, w - 6, h - 6, 10), "#050a1e", .62);
             padlock(pen, w / 2, h / 2 + 2, 1.2);
         }},
    };
    const char* orbLabels[] = {"二级", "三级", "四级", "五级"};
    // The number in the name is one less than the level on the label: button 1 reads 二级, level
    // two. Each has a lit picture and a slate one ending in _1.
    for (int i = 1; i <= 4; ++i) {
        const std::string name = "ui_button_orb_" + std::to_string(i), label = orbLabels[i - 1];
        all.push_back({name, 130, 60, pressed(LIT, label)});
        all.push_back({name + "_1", 130, 60, pressed(SLATE_BUTTON, label)});
    }
    for (int i = 1; i <= 5; ++i)
        all.push_back({"ui_button_baozhuhuoquanniu" + std::to_string(i), 100, 100, orbLevel(i)});
    return all;
}

const ListedAtlas atlas{"ui/ui_orbs", textures};

}  // namespace
