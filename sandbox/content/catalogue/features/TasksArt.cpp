// The art of tasks and achievements.
#include "sandbox/content/catalogue/Looks.h"

#include <array>

namespace {

void honourRow(Pen pen, double w, double h) { listRow(pen, 4, 3, 2 * w, h - 9); }  // the left half of a row

// A card of advice: dark, since its words are pale, with a band for the title. Its middle is stretched.
void adviceCard(Pen pen, double w, double h) {
    Shape card = box(3, 3, w - 6, h - 8, 11);
    stroke(pen, card, INK, 4);
    fill(pen, card, vertical(48, h - 48, {"#33507a", "#22395f"}));
    {
        Clipped inside(pen, card);
        fill(pen, box(0, 0, w, 46), vertical(3, 46, {"#d8403a", "#9c1f26"}));
        fill(pen, box(0, 45, w, 2), GOLD);
    }
    stroke(pen, box(4, 4, w - 8, h - 10, 10), vertical(0, h, {GOLD_EDGE[0], GOLD_EDGE[1], GOLD_EDGE[2]}), 2.4);
    leavesOnCorners(pen, 7, 7, w - 14, h - 16, .7);
}

// The adviser, faint as a watermark.
void owlMark(Pen pen, double w, double h) {
    Picture owl{int(w), int(h)};
    pictured("owl")(owl, w, h);
    cairo_set_source_surface(pen, owl.surface(), 0, 0);
    cairo_paint_with_alpha(pen, .14);
}

void groupHeading(Pen pen, double w, double h) {
    Shape band = box(3, 3, w - 6, h - 7, 8);
    cut(pen, band, "#a8282c", 1.5, 3, 1.2);
    stroke(pen, box(5.5, 5.5, w - 11, h - 12, 6), GOLD, 1, .7);
}

void groupArrow(Pen pen, double w, double h) {
    Placed here(pen, {w / 2, h / 2});
    cut(pen, polygon("-6,-8 8,0 -6,8"), GOLD, 1.5, 1.6, .8);
}

// Under a row of targets or rewards.
void iconStrip(Pen pen, double w, double h) {
    fill(pen, box(0, 0, w, h, 8), linear(0, 0, w, 0, {{0, "#4a6ea3", .4}, {1, "#4a6ea3", .1}}));
}

// A cup between laurels.
void honourEmblem(Pen pen, double, double h) {
    for (bool right : {false, true}) {
        Placed side(pen, {.x = 106, .y = h / 2 - 2, .mirror = right});
        line(pen, "26,30 56,22 78,2 86,-20", shade(GOLD, .3), 2.4);
        for (auto [x, y, turn] : {std::array{40., 28., 1.4}, {56., 22., 1.1}, {70., 12., .8}, {80., -2., .5}, {85., -16., .2}})
            for (double spread : {-.55, .55}) {
                Placed leaf(pen, {.x = x, .y = y, .turn = turn + spread});
                cut(pen, curve("0,0! 4.5,-9 0,-19! -4.5,-9"), GOLD, 1.2, 1.6, .7);
            }
    }
    Placed here(pen, {106 - h / 2, 0});
    pictured("cup")(pen, h, h);
}

std::vector<Texture> textures() {
    return {
        {"ui_rongyupaizi_di", 325, 104, honourRow},
        {"ui_tubiao_rongyufenleianniu_jingji", 72, 72, pictured("torch")},
        {"ui_wenzi_lijiqianwang", 150, 60, pressed({}, "立即前往")},
        {"ui_butten_rongyufenleianniu1", 200, 118, sideTab(false)},
        {"ui_butten_rongyufenleianniu2", 200, 118, sideTab(true)},
        {"ui_gongyong_xianrenzhilu_di_9gongge", 138, 136, adviceCard},
        {"ui_gonglue_tubiao", 80, 80, owlMark},
        {"ui_rongyu_jiangbei", 212, 78, honourEmblem},
        {"ui_rongyu_fengexian", 640, 14, ruleBeside(120)},
        {"ui_rongyu_jindudi", 40, 21, trough},
        {"ui_renwu_lingqu", 306, 67, pressed({.kind = ButtonKind::green})},
        {"ui_renwu_fenzu", 240, 46, groupHeading},
        {"ui_renwu_jiantou", 28, 28, groupArrow},
        {"ui_renwu_fengexian", 504, 14, goldenRule},
        {"ui_renwu_hengtiao", 528, 102, iconStrip},
        {"ui_renwu_new1", 52, 52, badgeOf("新")},
        {"ui_renwu_shishibiaoqian", 80, 27, flag("史诗", "#8a3fc0")},
        {"ui_renwu_zhuxianbiaoqian", 80, 27, flag("主线", "#c8701c")},
        {"ui_yiwancheng", 104, 44, flag("已完成", "#d02a24")},
        {"ui_kezhixing", 104, 44, flag("可执行", "#3f9c2a")},
        {"ui_renwu_pass", 130, 80, stamped("完成", "#d02a24")},
        {"ui_icon_ rewards_quest", 80, 80, pictured("gift")},
        {"ui_tubiao_rongyu1", 98, 90, pictured("badge blue 3", 1.05)},
        {"ui_tubiao_rongyufenleianniu_zhonglan", 72, 72, pictured("cup")},
        {"ui_tubiao_rongyufenleianniu_didiziriv", 72, 72, pictured("face")},
        {"ui_tubiao_rongyufenleianniu_zhandong", 72, 72, pictured("swords")},
    };
}

const ListedAtlas atlas{"ui/ui_tasks", textures};

}  // namespace
