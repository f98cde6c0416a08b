// The art of the VIP screens and the shop.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_Buyingdiamond_diamond_di", 200, 50, roundPlate},
        {"ui_button_chongzhitubiao", 64, 64,
         [](Pen pen, double w, double h) {
             roundIcon("diamond")(pen, w, h);
             plusMark(pen, w - 15, h - 17, 10);
         }},
        {"ui_wenzi_dengjitequan", 130, 36, lettered("等级特权")},
        {"ui_wenzi_nindevipdengji", 150, 34, lettered("您的贵宾等级")},
        {"ui_wenzi_shangcheng", 110, 48, lettered("商城")},
        {"ui_wenzi_vip_ziti", 64, 36, lettered("VIP")},
        {"ui_recharge_monthly", 130, 120, pictured("moonCard")},
        {"ui_recharge_label_meiri", 66, 30, lettered("每日", {"#ffffcc"}, SANS)},
        {"ui_shangcheng_jinxiangziguan", 110, 100, pictured("chest gold")},
        {"ui_shangcheng_jinxiangzikai", 110, 100, pictured("openChest gold")},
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
