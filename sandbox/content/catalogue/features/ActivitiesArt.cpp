// The art of the activities.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void giftCard(Pen pen, double w, double h) { panel(pen, 4, 3, w - 8, h - 11, {14, true, false}); }

// The name of a gift card under its picture.
Look heading(const std::string& art, const std::string& words) {
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        ribbon(pen, w / 2, h * .56, w - 50, h * .32, words, h * .2, RibbonKind::red);
        Placed here(pen, {w / 2, h * .3, h / 130});
        soft(pen, draw, 3, 1, 3, .5, PICTURE_SHADOW);
        draw(pen);
    };
}

// An entry of the list of activities.
Look entry(const std::string& art, const std::string& words) {
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        {
            Placed here(pen, {w / 2, h * .4, h / 112});
            soft(pen, draw, 3, 1, 3, .5, PICTURE_SHADOW);
            draw(pen);
        }
        text(pen, words, w / 2, h - 14, 18, {.colour = {Colour("#fff4d8")}, .rim = "#280d1c", .rimWidth = 4});
    };
}

void milestone(Pen pen, bool reached, double w, double h) {
    starRow(pen, w / 2, h / 2 - 1, reached, std::min(w, h) / 2 - 4, 0, 1);
}

std::vector<Texture> textures() {
    const std::string gift = "ui_activities_diamond_search_";
    return {
        {"ui_activities_diamond_search_denglu1", 264, 56, roundPlate},
        {"ui_activities_diamond_search_denglu2", 190, 10, fillOf(GOLD)},
        {"ui_butten_activities_recharge", 139, 72, pressed(LIT)},
        {"ui_butten_activities_Package1", 166, 108, sideTab(false)},
        {"ui_butten_activities_Package3", 171, 107, sideTab(false)},
        {"ui_butten_activities_Package4", 155, 92, sideTab(true)},
        {"ui_butten_activities_Package5", 166, 108, sideTab(false)},
        {"ui_activities_zi", 150, 52, lettered("活动")},
        {gift + "kuang1", 318, 28, partOf(0, 0, 318, 385, giftCard)},
        {gift + "kuang2", 318, 307, partOf(0, 28, 318, 385, giftCard)},
        {gift + "kuang3", 318, 64, partOf(0, 321, 318, 385, giftCard)},
        {gift + "kuang4", 318, 23,
         [](Pen pen, double w, double h) {
             fill(pen, box(14, h / 2 - 1, w - 28, 2), linear(0, 0, w, 0, {{0, GOLD, 0}, {.2, GOLD}, {.8, GOLD}, {1, GOLD, 0}}));
         }},
        {gift + "denglu", 209, 114, heading("calendar", "登录有礼")},
        {gift + "yaoqingyonghu", 209, 114, heading("face", "邀请好友")},
        {gift + "bangding", 209, 114, heading("letter", "绑定好友")},
        {gift + "tamsel", 209, 114, heading("speaker", "分享有礼")},
        {gift + "facebook", 209, 114, heading("heart", "点赞有礼")},
        {gift + "pingxing", 209, 114, heading("star", "评星有礼")},
        {gift + "yaoqingma", 216, 76, titled("邀请码", RibbonKind::blue)},
        {gift + "denglu4", 47, 48, [](Pen pen, double w, double h) { milestone(pen, true, w, h); }},
        {gift + "denglu5", 47, 48, [](Pen pen, double w, double h) { milestone(pen, false, w, h); }},
        {"ui_activities_recharge_wenzi1", 300, 64, lettered("首次充值")},
        {"ui_activities_recharge_wenzi2", 300, 56, lettered("超值大礼")},
        {"ui_activities_shouchong", 150, 88, entry("moneyBag", "首充大礼")},
        {"ui_activities_libao", 150, 88, entry("gift", "活动礼包")},
        {"ui_activities_duihuan", 150, 88, entry("ticket", "礼包兑换")},
    };
}

const ListedAtlas atlas{"ui/ui_activities", textures};

}  // namespace
