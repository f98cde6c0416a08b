// What is pressed: buttons, tabs, switches. A label is drawn only where the client lays none over it.
#include "sandbox/content/Catalogue.h"
#include "sandbox/content/Icons.h"
#include "sandbox/content/Marks.h"

namespace {

const ButtonLook LIT{.kind = ButtonKind::lit}, SLATE_BUTTON{.kind = ButtonKind::slate}, GREEN{.kind = ButtonKind::green};

// In 61 by 60 the radius is 26 round 30.5,29; the middle sits one pixel high, which leaves more
// room below than above.
void closer(Pen pen, double w, double h) { closeButton(pen, w / 2, h / 2 - 1, std::min(w, h) / 2 - 4); }

// The close button on its chains, from the upper edge of the screen.
void hangingCloser(Pen pen, double w, double h) {
    for (double x : {w * .32, w * .68}) {
        // Links stand 13 apart, the first centred on the upper edge, so the chain seems to come
        // from beyond it. In 99 by 145 there are five a side, the last centred at 52, just above
        // the button's edge near 55.
        for (double y = -6; y < h - w + 8; y += 13) {
            stroke(pen, ellipse(x, y + 6, 4.2, 7), INK, 6.4);
            // The wider stroke beneath shows 1.7 pixels on either side of this one, as a rim.
            stroke(pen, ellipse(x, y + 6, 4.2, 7), BLADE, 3);
        }
    }
    // Drawn last, so that the button covers the ends of the chains.
    closeButton(pen, w / 2, h - w * .46 - 3, w * .46 - 4);
}

Look round(const std::string& art) {
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        // The art is scaled from a button of radius 44: 86 by 81 gives a radius of 36.5 and a
        // scale of about .83.
        const double radius = std::min(w, h) / 2 - 4;
        roundButton(pen, w / 2, h / 2 - 1, radius, [&](Pen p) {
            Placed here(p, {.scale = radius / 44});
            draw(p);
        });
    };
}

// A knob on a strip. The strip slides behind a window of its own width: the lit half or the knob shows at the left.
void switchKnob(Pen pen, double w, double h) {
    // The strip runs on beneath the knob, so no gap shows at the knob's round corners: at width
    // 133 it ends at 122, while the knob begins at 66.5.
    Shape strip = box(1, 1, w - 12, h - 2, 9);
    fill(pen, strip, vertical(0, h, {"#b7f354", "#55b124", "#2f7f18"}));
    tick(pen, w * .25, h / 2, .62);
    const double left = w / 2, round = 9;               // hardly round: when the switch is off, its left half is cut away here
    // Three boxes, one inside the other, make the rim, the golden edge and the face; the corner
    // radius shrinks with them from 9 to 8 and 6.
    fill(pen, box(left, 0, w / 2, h, round), INK);
    fill(pen, box(left + 1.6, 1.6, w / 2 - 3.2, h - 3.2, round - 1), goldEdge(left, 0, left + 30, h));
    fill(pen, box(left + 4.4, 4.4, w / 2 - 8.8, h - 8.8, round - 3), vertical(0, h, {"#ffd98a", "#f0a030", "#b96a14"}));
    // Three grooves, 6 apart round the knob's middle, which at width 133 is 99.75.
    for (double x : {-6., 0., 6.}) {
        stroke(pen, straight({{{left + w / 4 + x, h * .34}, {left + w / 4 + x, h * .66}}}), "#8a4a0c", 2, .8);
    }
}

void switchTrack(Pen pen, double w, double h) {
    plate(pen, 5, 8, w - 10, h - 18);
    // The cross is the counterpart of the tick and lies right of the middle. Its own middle is at
    // .49 of the height, 36.75 for 75, close to the plate's 36.5.
    stroke(pen, straight({{{w * .68, h * .4}, {w * .78, h * .58}}, {{w * .78, h * .4}, {w * .68, h * .58}}}), "#7f8fb0", 5);
}

// Tabs at the side of a window.
Look sideTab(bool chosen) {
    // The row leaves 5 pixels at each side, 4 above and 7 below.
    return [=](Pen pen, double w, double h) { listRow(pen, 5, 4, w - 10, h - 11, chosen); };
}

void glassButton(Pen pen, double w, double h) {
    fill(pen, box(1, 1, w - 2, h - 2, 8), "#14284c", .85);
    stroke(pen, box(2, 2, w - 4, h - 4, 7), SLATE_RULE, 1.4, .8);
}

void drawerHandle(Pen pen, double w, double h) {
    // The panel begins 14 pixels left of the texture, so its left edge is cut off and the handle
    // seems to come out of the side. At width 56 it ends at 52.
    panel(pen, -14, 3, w + 10, h - 10, {12, false, false});
}

void arrowRight(Pen pen, Colour colour, double w, double h) {
    // The arrow spans 29 by 34 units; fitting 40 by 44 into the texture leaves room for rim and
    // shadow. In 74 by 70 the height decides, with a scale of about 1.59.
    Placed here(pen, {w / 2, h / 2, std::min(w / 40, h / 44)});
    cut(pen, polygon("-13,-6 -1,-6 -1,-17 16,0 -1,17 -1,6 -13,6"), colour, 2.2, 2.6, 1.2);
}

Look arrow(Colour colour) {
    return [=](Pen pen, double w, double h) { arrowRight(pen, colour, w, h); };
}

// The five ways to draw an orb: on a stand of rising splendour.
Look orbLevel(int level) {
    // level must be 1 to 5, as it indexes this array less one: level 3 asks for the icon "orb blue
    // 3" and for ground and frame of grade 2.
    static const char* colours[] = {"white", "green", "blue", "purple", "orange"};
    return [=, draw = icon(std::string("orb ") + colours[level - 1] + " " + std::to_string(level))](Pen pen, double w, double h) {
        itemGround(pen, 2, 2, w - 4, level - 1);
        itemFrame(pen, 2, 2, w - 4, level - 1);
        Placed here(pen, {w / 2, h / 2, w / 92});
        draw(pen);
    };
}

}  // namespace

// Fixed entries come first, then families numbered in their names. catalogue() copies some of
// these into its packs by name, so a renamed entry drops out there without an error. The look gets
// the width and height given here, so a changed size is drawn anew, not stretched.
std::vector<Texture> buttonTextures() {
    std::vector<Texture> all{
        {"ui_button_tiebaomutouanjian", 150, 64, pressed()},
        {"ui_button_tiebaomutouanjian_liang", 150, 64, pressed(LIT)},
        {"ui_button_tiebaomutouanjian_chang", 219, 62, pressed(SLATE_BUTTON)},
        {"ui_button_gongyong_big", 305, 57, pressed()},
        {"ui_yonghuzhuce_button2", 230, 84, pressed()},
        {"ui_Setup_button_tiebian", 150, 60, pressed(SLATE_BUTTON)},
        {"ui_butten_activities_recharge", 139, 72, pressed(LIT)},
        {"ui_gongyong_yibanmubanhentiao_anniu1", 150, 64, pressed(LIT)},
        {"ui_gongyong_yibanmubanhentiao_anniu2", 150, 64, pressed()},
        {"ui_butten_zhoubang", 150, 60, pressed(SLATE_BUTTON)},
        {"ui_butten_sifanganniu", 150, 100, pressed(LIT)},
        {"ui_button_Password_back_Send1", 150, 56, pressed(SLATE_BUTTON)},
        {"ui_button_Password_back_Send2", 90, 32, lettered("发送", {"#ffffcc"}, SANS)},
        {"ui_button_Password_back_Send3", 32, 32, pictured("letter", 1.1)},
        {"ui_button_abattoir_tiaozhan", 130, 60, pressed({}, "挑战")},
        {"ui_tubiao_rongyufenleianniu_jingji", 72, 72, pictured("swords")},
        {"ui_wenzi_lijiqianwang", 150, 60, pressed({}, "立即前往")},
        {"ui_Feedback_submit", 120, 40, lettered("提交", {"#ffffcc"}, SANS)},
        {"ui_Feedback_button1", 160, 60, pressed(LIT)},
        {"ui_Feedback_button2", 160, 60, pressed(SLATE_BUTTON)},
        {"ui_Feedback_button_Bottom", 340, 70, [](Pen pen, double w, double h) { well(pen, 1, 1, w - 2, h - 3); }},
        {"ui_butten_activities_Package1", 166, 108, sideTab(false)},
        {"ui_butten_activities_Package3", 171, 107, sideTab(false)},
        {"ui_butten_activities_Package4", 155, 92, sideTab(true)},
        {"ui_butten_activities_Package5", 166, 108, sideTab(false)},
        {"ui_butten_rongyufenleianniu1", 200, 90, sideTab(false)},
        {"ui_butten_rongyufenleianniu2", 200, 90, sideTab(true)},
        {"ui_danyuange", 491, 121, sideTab(false)},
        {"ui_button_zhuxianfubenpaizidi", 162, 240,
         [](Pen pen, double w, double h) { panel(pen, 4, 3, w - 8, h - 10, {12, false, false}); }},

        {"ui_Buyingdiamond_button_guanbi", 61, 60, closer},
        {"ui_gongyong_tuichuanniiu", 99, 145, hangingCloser},
        {"ui_gongyong_lianziguanbianniu", 72, 110, hangingCloser},
        {"ui_button_fanhui_iocn", 86, 81, round("back")},
        {"ui_button_chongfu_iocn", 86, 81, round("again")},
        {"ui_button_look_iocn", 86, 81, round("film")},
        {"ui_button_xinshanchuanniu", 72, 72, round("moneyBag")},
        {"ui_button_shuxingchakananniu", 60, 60, round("magnifier")},
        {"ui_button_chongzhitubiao", 64, 64, round("diamond")},
        {"ui_button_buy", 56, 56, [](Pen pen, double w, double h) { plusMark(pen, w / 2, h / 2, w / 2 - 4); }},
        {"ui_gongyong_lvjiahao", 30, 30, [](Pen pen, double w, double h) { plusMark(pen, w / 2, h / 2, 13); }},
        {"ui_button_hero_heti", 150, 64, pressed(SLATE_BUTTON, "遣散")},
        {"ui_district_genghuanxuanqu", 130, 56, pressed(SLATE_BUTTON, "换区")},
        {"ui_button_next", 74, 70, arrow(GOLD)},
        {"ui_zhuangshi_baozhuhuoqu_jiantou1", 44, 48, arrow(GOLD)},
        {"ui_zhuangshi_baozhuhuoqu_jiantou2", 44, 48, arrow(GREY_MARK)},

        {"ui_button_switch", 163, 75, switchTrack},
        {"ui_button_switch1", 133, 43, switchKnob},
        {"ui_gongyong_button_fenlei", 56, 144, drawerHandle},

        {"ui_button_chat1", 120, 44, glassButton},
        {"ui_button_chat3", 110, 48, glassButton},
        {"ui_button_chat_input", 110, 52, pressed({}, "发送")},
        {"ui_button_chat_selected", 100, 50, sideTab(true)},
        {"ui_button_chat_selected2", 100, 50, sideTab(false)},
        {"ui_button_chat_change1", 56, 56, round("speech")},
        {"ui_button_baozhuhuoquanniu_yinying", 100, 100,
         [](Pen pen, double w, double h) { fill(pen, box(3, 3, w - 6, h - 6, 10), "#050a1e", .62);
                                          // The lock comes after the dark box, which would
                                          // otherwise dim it.
                                          padlock(pen, w / 2, h / 2 + 2, 1.2); }},
    };
    const char* orbLabels[] = {"二级", "三级", "四级", "五级"};
    // Names count from 1 but labels from the second level: ui_button_orb_1 reads 二级. Each number
    // gives two textures, a lit one and, with _1 added, a slate one.
    for (int i = 1; i <= 4; ++i) {
        const std::string name = "ui_button_orb_" + std::to_string(i), label = orbLabels[i - 1];
        all.push_back({name, 130, 60, pressed(LIT, label)});
        all.push_back({name + "_1", 130, 60, pressed(SLATE_BUTTON, label)});
    }
    // The number in the name is also the level, so the loop must stay within what orbLevel can
    // index.
    for (int i = 1; i <= 5; ++i) all.push_back({"ui_button_baozhuhuoquanniu" + std::to_string(i), 100, 100, orbLevel(i)});
    struct Rank { const char *art, *label; } ranks[] = {{"swords", "战力榜"}, {"star", "星运榜"}, {"arena", "竞技榜"},
                                                        {"coins gold 6", "财富榜"}};
    for (int i = 1; auto [art, label] : ranks) {
        // The number follows the order of ranks, so moving a row gives its picture another name;
        // arena is 3. In 92 by 90 the icon's scale is 90 / 76 * .8, about .95.
        all.push_back({"ui_button_charts_classification" + std::to_string(i++), 92, 90, pictured(art, .8)});
    }
    return all;
}
