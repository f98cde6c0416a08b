// The art of tasks and achievements.
#include "sandbox/content/catalogue/Looks.h"

#include <array>

namespace {

// The row is drawn twice as wide as the texture, so its right end falls outside: at 325 it is 650
// wide, and the cut runs through its plain middle.
void honourRow(Pen pen, double w, double h) { listRow(pen, 4, 3, 2 * w, h - 9); }  // the left half of a row

// A card of advice: dark, since its words are pale, with a band for the title. Its middle is stretched.
void adviceCard(Pen pen, double w, double h) {
    Shape card = box(3, 3, w - 6, h - 8, 11);
    stroke(pen, card, INK, 4);
    // Above 48 and below h - 48 the gradient holds its end colours. At a height of 136 the change
    // lies between 48 and 88.
    fill(pen, card, vertical(48, h - 48, {"#33507a", "#22395f"}));
    {
        // The clip rounds the upper corners of the band with those of the card; the gold rim
        // follows outside it, so that it keeps its full width.
        Clipped inside(pen, card);
        fill(pen, box(0, 0, w, 46), vertical(3, 46, {"#d8403a", "#9c1f26"}));
        fill(pen, box(0, 45, w, 2), GOLD);
    }
    // The gradient runs straight down, so the rim has one colour along any level and stretching
    // the card sideways does not show.
    stroke(pen, box(4, 4, w - 8, h - 10, 10), vertical(0, h, {GOLD_EDGE[0], GOLD_EDGE[1], GOLD_EDGE[2]}), 2.4);
    leavesOnCorners(pen, 7, 7, w - 14, h - 16, .7);
}

// What a card of advice is about.
Look adviceEmblem(const std::string& art) {
    // The name is copied into the look, which outlives the argument.
    return [=](Pen pen, double w, double h) {
        halo("#80ccff", .6)(pen, w, h);
        // The picture is a square as high as the texture, centred: at 120 by 80 it starts at 20.
        Placed here(pen, {(w - h) / 2, 0});
        pictured(art, .9)(pen, h, h);
    };
}

// A road that winds through hills to a castle, in thin brown ink. It fills the foot of a task's sheet.
void roadSketch(Pen pen, double w, double h) {
    const Colour sepia = "#a8672a";
    // The opaque coat of parchment comes first, so that a nearer hill hides the lines of those
    // behind it. The sepia over it is strongest at the top of the texture: a strength of .34 gives
    // .54 there and .07 at the foot.
    auto wash = [&](const Shape& shape, double strength) {
        fill(pen, shape, PARCHMENT[1]);
        fill(pen, shape, vertical(0, h, {{0, sepia, strength * 1.6}, {1, sepia, strength * .2}}));
        stroke(pen, shape, sepia, 1.2, .45);
    };
    auto fir = [&](double x, double y, double scale) {
        Placed here(pen, {x, y, scale});
        // The right half is enough, as bothSides() adds the left.
        fill(pen, polygon(bothSides("0,-30 7,-17 4,-17 11,-4 2,-4 2,2")), sepia, .55);
    };
    // Everything is gathered in a group, so that the mask at the end fades the finished sketch as
    // a whole and not each overlapping layer. The order inside is from far to near: sun, far
    // hills, castle, near hills, road, firs.
    cairo_push_group(pen);
    fill(pen, ellipse(96, 34, 20), sepia, .16);
    wash(polygon("-10,90 60,44 88,62 150,18 196,56 226,40 290,84 290,140 -10,140"), .16);
    wash(polygon("352,70 352,26 349,26 360,6 371,26 368,26 368,38 374,38 374,33 380,33 380,38 386,38 386,33 392,33 392,38 "
                 "398,38 398,22 395,22 407,1 419,22 416,22 416,70"),
         .34);
    fill(pen, arch(384, 60, 12, 16), sepia, .6);
    wash(curve("150,140! 200,92 300,72 384,58 470,70 560,96! 560,140!"), .22);
    wash(curve("-10,140! -10,84! 80,74 190,92 270,140!"), .26);
    fill(pen, curve("381,60! 356,74 366,88 300,104 236,130! 320,130! 352,108 392,90 370,74 387,60!"), PARCHMENT[0], .9);
    // Each entry is x, y and scale. The first one names the array type, which the others take
    // over.
    for (auto [x, y, scale] : {std::array{70., 86., 1.}, {96., 92., 1.25}, {124., 88., .85}, {440., 78., .8}, {462., 88., 1.1}})
        fir(x, y, scale);
    // The group becomes the source before the pen is moved and scaled below. Cairo ties a source
    // to the matrix in force when it is set, so the sketch stays in place while the mask is
    // stretched.
    cairo_pop_group_to_source(pen);

    // It fades into the paper at its sides and foot.
    cairo_translate(pen, w / 2, h * .3);
    // This turns the mask's circle of radius 1 into an ellipse round (w / 2, h * .3). It reaches
    // the sides and, at .3 + .7, just the foot, while the middle of the top edge lies within the
    // solid .7.
    cairo_scale(pen, w / 2, h * .7);
    cairo_mask(pen, radial(0, 0, 1, {{.7, WHITE}, {1, WHITE, 0}}).gradient.get());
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

// A cup between laurels.
void honourEmblem(Pen pen, double, double h) {
    // The middle is fixed at 106, half of the 212 in the table below, and does not follow the
    // width. The left half is drawn as it would be on the right and mirrored.
    for (bool right : {false, true}) {
        Placed side(pen, {.x = 106, .y = h / 2 - 2, .mirror = right});
        line(pen, "26,30 56,22 78,2 86,-20", shade(GOLD, .3), 2.4);
        // Each entry is a place on the stem and the angle there. The leaves come in pairs, .55 to
        // either side of that angle: the lowest pair is turned by .85 and 1.95.
        for (auto [x, y, turn] : {std::array{40., 28., 1.4}, {56., 22., 1.1}, {70., 12., .8}, {80., -2., .5}, {85., -16., .2}})
            for (double spread : {-.55, .55}) {
                Placed leaf(pen, {.x = x, .y = y, .turn = turn + spread});
                cut(pen, curve("0,0! 4.5,-9 0,-19! -4.5,-9"), GOLD, 1.2, 1.6, .7);
            }
    }
    Placed here(pen, {106 - h / 2, 0});
    pictured("cup")(pen, h, h);
}

// honourEmblem and roadSketch use fixed coordinates, so a new size for them here needs a change in
// the look as well.
std::vector<Texture> textures() {
    return {
        {"ui_rongyupaizi_di", 325, 104, honourRow},
        {"ui_tubiao_rongyufenleianniu_jingji", 72, 72, pictured("torch")},
        {"ui_wenzi_lijiqianwang", 150, 60, pressed({}, "立即前往")},
        {"ui_butten_rongyufenleianniu1", 200, 118, sideTab(false)},
        {"ui_butten_rongyufenleianniu2", 200, 118, sideTab(true)},
        {"ui_gongyong_xianrenzhilu_di_9gongge", 138, 136, adviceCard},
        {"ui_gonglue_tubiao", 120, 80, adviceEmblem("owl")},
        {"ui_gonglue_jiangli", 120, 80, adviceEmblem("cup")},
        {"ui_gonglue_qiandao", 120, 80, adviceEmblem("calendar")},
        {"ui_gonglue_yaoqing", 120, 80, adviceEmblem("companions")},
        {"ui_gonglue_denglu", 120, 80, adviceEmblem("gift")},
        {"ui_gonglue_chongzhi", 120, 80, adviceEmblem("diamonds blue 4")},
        {"ui_gonglue_qianghua", 120, 80, adviceEmblem("anvil")},
        {"ui_gonglue_jinjie", 120, 80, adviceEmblem("badge purple 4")},
        {"ui_gonglue_xiangqian", 120, 80, adviceEmblem("orb red 3")},
        {"ui_gonglue_hecheng", 120, 80, adviceEmblem("sword")},
        {"ui_rongyu_dacheng", 230, 54, [](Pen pen, double w, double) { ribbon(pen, w / 2, 3, 160, 34, "成就达成", 21); }},
        {"ui_rongyu_jiangbei", 212, 78, honourEmblem},
        {"ui_rongyu_fengexian", 640, 14, ruleBeside(120)},
        {"ui_rongyu_jindudi", 40, 21, trough},
        {"ui_renwu_lingqu", 306, 67, pressed({.kind = ButtonKind::green})},
        {"ui_renwu_fenzu", 240, 46, groupHeading},
        {"ui_renwu_jiantou", 28, 28, groupArrow},
        {"ui_renwu_fengjing", 520, 126, roadSketch},
        {"ui_renwu_new1", 52, 52, badgeOf("新")},
        {"ui_renwu_shishibiaoqian", 80, 27, flag("史诗", "#8a3fc0")},
        {"ui_renwu_zhuxianbiaoqian", 80, 27, flag("主线", "#c8701c")},
        {"ui_yiwancheng", 104, 44, flag("已完成", "#d02a24")},
        {"ui_kezhixing", 104, 44, flag("可执行", "#3f9c2a")},
        {"ui_renwu_pass", 130, 80, stamped("完成", "#d02a24")},
        {"ui_tubiao_rongyu1", 98, 90, pictured("badge blue 3", .94)},
        {"ui_tubiao_rongyufenleianniu_zhonglan", 72, 72, pictured("cup")},
        {"ui_tubiao_rongyufenleianniu_didiziriv", 72, 72, pictured("companions")},
        {"ui_tubiao_rongyufenleianniu_zhandong", 72, 72, pictured("swords")},
    };
}

const ListedAtlas atlas{"ui/ui_tasks", textures};

}  // namespace
