// The art of the city: its icon bar and the welfare panel.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void crownBadge(Pen pen, double w, double h) {  // the level is written into its middle
    Placed here(pen, {w / 2, h / 2, std::min(w / 84, h / 76)});
    cut(pen, polygon("-24,-18 -15,-32 -5,-23 0,-36 5,-23 15,-32 24,-18"), CROWN_YELLOW, 2.2, 2, 1.2);
    cut(pen, curve("-33,-19! 33,-19! 35,0 24,18 0,25 -24,18 -35,0"), GOLD, 2.4, 4, 1.6);
    cut(pen, curve("-27,-14! 27,-14! 28,0 20,14 0,19 -20,14 -28,0"), "#c4202c", 1.6, 4, 0);
    cut(pen, curve("-27,15! 27,15! 23,23 27,31! -27,31! -23,23"), "#2f5ea6", 2, 2, 1);
    text(pen, "VIP", 0, 23, 13, {.colour = {Colour("#fff1b8")}});
}

// A golden frame of slate round a picture of 96.
void portraitFrame(Pen pen, double w, double h) { pictureFrame(pen, 2, 2, w - 4, h - 4, {"#4c7bb0", "#22406b"}, .5); }

// Lies under the portrait; to its right a ribbon for the VIP badge, and a plate for the name.
void portraitGround(Pen pen, double w, double) {
    shadow(pen, box(6, 4, 86, 86, 14), 5, 0, 4, .6);
    fill(pen, box(6, 4, 86, 86, 14), "#22406b");
    cut(pen, curve({{80, 6, true}, {w - 9, 6, true}, {w - 3, 23, true}, {w - 9, 40, true}, {80, 40, true}}), "#2f5ea6", 2, 3,
        1.1);
    const Shape plate = box(80, 47, w - 83, 31, 8);
    shadow(pen, plate, 3, 0, 3, .5);
    stroke(pen, plate, INK, 4.4);
    stroke(pen, plate, GOLD, 2);
    fill(pen, plate, vertical(47, 78, {"#33507a", "#101e39"}));
}

// A card of the welfare panel, with a light at the height where its picture stands.
Look welfareCard(double pictureY) {
    return [pictureY](Pen pen, double w, double h) {
        parchment(pen, 5, 4, w - 10, h - 12);
        Clipped inside(pen, box(8, 7, w - 16, h - 18, 5));
        sunburst(pen, 60, pictureY, 66, "#f59a23", .8);
    };
}

std::vector<Texture> textures() {
    struct Entry {
        const char *name, *art, *caption;
    };
    static const Entry entries[] = {
        {"ui_button_city_beibao", "bag", "背包"},        {"ui_button_city_chengjiu", "cup", "成就"},
        {"ui_button_city_choujiang", "wheel", "抽奖"},   {"ui_button_city_gonggao", "speaker", "公告"},
        {"ui_button_city_gonglue", "tasks", "任务"},     {"ui_button_city_paihang", "podium", "排行"},
        {"ui_button_city_qiandao", "calendar", "签到"},  {"ui_button_city_shouchong", "moneyBag", "首充"},
        {"ui_button_city_tujian", "album", "图鉴"},      {"ui_button_city_viplibao", "crownedChest", "礼包"},
        {"ui_button_city_youjian", "letter", "邮件"},    {"ui_zhucheng_iocn_fuli", "gift", "福利"},
        {"ui_zhucheng_iocn_xiaozhushou", "owl", "助手"}, {"ui_iocn_month_card", "moonCard", "月卡"}};
    std::vector<Texture> all{
        {"ui_city_head1", 122, 122, portraitFrame},
        {"ui_city_head", 174, 96, portraitGround},
        {"ui_welfare_card", 120, 148, welfareCard(52)},
        {"ui_welfare_card_wide", 297, 130, welfareCard(58)},
        {"ui_icon_city_zhanli", 44, 44, pictured("swords", 1.08)},
        {"ui_icon_city_vip", 84, 76, crownBadge},
    };
    for (auto [name, art, caption] : entries)
        all.push_back({name, 66, 78, menuEntry(art, caption)});
    return all;
}

const ListedAtlas atlas{"ui/ui_city", textures};

}  // namespace
