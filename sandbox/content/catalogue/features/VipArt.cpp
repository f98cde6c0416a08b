// The art of the VIP screens and the shop.
#include "sandbox/content/catalogue/Looks.h"

namespace {

const Look packGlow = halo("#80ccff", .7);

// A crown above the ribbon on which the level is written.
void levelBadge(Pen pen, double w, double h) {
    packGlow(pen, w, h - 24);
    {
        Placed here(pen, {w / 2 - 48, 2});
        pictured("vip")(pen, 96, 96);
    }
    ribbon(pen, w / 2, 87, 96, 38);
}

// One sign for each line of a level's page.
void privilegeSigns(Pen pen, double w, double h) {
    const char* signs[] = {"gift", "calendar", "wing", "speech", "energy"};
    const double step = h / double(std::size(signs));
    double y = 0;
    for (const char* sign : signs) {
        Placed here(pen, {0, y});
        pictured(sign, .86)(pen, w, step);
        y += step;
    }
}

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_button_chongzhitubiao", 64, 64,
         [](Pen pen, double w, double h) {
             roundIcon("diamond")(pen, w, h);
             plusMark(pen, w - 15, h - 17, 10);
         }},
        {"ui_wenzi_vip_ziti", 64, 36, lettered("VIP")},
        {"ui_vip_badge", 160, 138, levelBadge},
        {"ui_vip_fengexian", 640, 14, ruleBeside(210)},
        {"ui_vip_privileges", 36, 175, privilegeSigns},
        {"ui_recharge_glow", 146, 136, packGlow},
        {"ui_recharge_price", 132, 50, pressed()},
        {"ui_recharge_monthly", 130, 100, pictured("moonCard", 1.05)},
        {"ui_shangcheng_jinxiangziguan", 140, 140, pictured("chest gold")},
        {"ui_shangcheng_jinxiangzikai", 140, 140, pictured("openChest gold")},
        {"ui_shangcheng_jinxiangzi", 90, 84, pictured("chest gold")},
        {"ui_shangcheng_jinxiangzi1", 90, 84, pictured("openChest gold")},
        {"ui_shangcheng_jinxiangzi2", 90, 84, pictured("chest grey")},
    };
    // The first name ends in a blank, as the tables write it.
    for (int i = 1; i <= 7; ++i) {
        all.push_back({"ui_Buyingdiamond_tubiao" + std::to_string(i) + (i == 1 ? " " : ""), 130, 120,
                       pictured("diamonds blue " + std::to_string(i), 1.1)});
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_vip", textures};

}  // namespace
