// Panels, grounds, bars and plates. Pieces that a screen sets side by side are parts of one picture.
#include "sandbox/content/Catalogue.h"
#include "sandbox/content/Marks.h"

namespace {

// The frame of most windows: a side, a middle as wide as wanted, the side again mirrored.
Look window(double wholeWidth, double wholeHeight) {
    // The size of the texture is ignored: the panel is drawn at its whole size from the upper
    // left, and a smaller texture shows only that corner of it. A texture of 102 by 400 thus gets
    // the left side of the window with no right border.
    return [=](Pen pen, double, double) { panel(pen, 5, 3, wholeWidth - 10, wholeHeight - 12, {14, true, false}); };
}

// A picture that has everywhere what the other has at x, so that it fits between a side and its mirror image.
Look levelFrom(double x, Look whole) {
    return [=](Pen pen, double w, double h) {
        // The source needs to be just wide enough to hold column x, which is its last. The other
        // look is told this reduced width, so it must be one that draws its left part alike at any
        // width, as window does.
        Picture source(int(x) + 1, int(h));
        whole(source, x + 1, h);
        for (int i = 0; i < w; ++i) {
            // Shifts the source so that its column x falls on column i, and the rectangle one unit
            // wide lets only that column through. For x = 101 the shift is -101 at i = 0 and 254
            // at i = 355. x has to be a whole number, or neighbouring columns would blend.
            cairo_set_source_surface(pen, source.surface(), i - x, 0);
            cairo_rectangle(pen, i, 0, 1, h);
            cairo_fill(pen);
        }
    };
}

// Grounds that are stretched in nine parts: plain between their corners.
void sunk(Pen pen, double w, double h) { well(pen, 1, 1, w - 2, h - 3); }
void row(Pen pen, double w, double h) { listRow(pen, 3, 2, w - 6, h - 6); }
void field(Pen pen, double w, double h) { inputField(pen, 2, 2, w - 4, h - 4); }
void smallPanel(Pen pen, double w, double h) { panel(pen, 3, 2, w - 6, h - 7, {10, false, false}); }
// The last value stays at 12 for plates from 32 high and shrinks with lower ones: a height of 24
// would give 8.
void flatPlate(Pen pen, double w, double h) { plate(pen, 3, 2, w - 6, h - 7, std::min(12., h / 2 - 4)); }
void roundPlate(Pen pen, double w, double h) { plate(pen, 3, 2, w - 6, h - 7); }

void glass(Pen pen, double w, double h) {
    fill(pen, box(1, 1, w - 2, h - 2, 12), "#07122c", .68);
    stroke(pen, box(2, 2, w - 4, h - 4, 11), SLATE_RULE, 1.4, .75);
}
void darkGlass(Pen pen, double w, double h) {           // over bright land
    // Lies under the ordinary glass and deepens it. The two covers of .6 and .68 together leave .4
    // * .32 of the land visible, about 13 in 100.
    fill(pen, box(1, 1, w - 2, h - 2, 12), "#07122c", .6);
    glass(pen, w, h);
}

void sheet(Pen pen, double w, double h) { parchment(pen, 4, 3, w - 8, h - 9); }

void cardSheet(Pen pen, double w, double h) {
    // The parchment lies 9 inside the panel, whose edge remains as a border, and the leaves come
    // last because they reach over both.
    panel(pen, 4, 3, w - 8, h - 10, {12, false, false});
    parchment(pen, 13, 12, w - 26, h - 28, {5, 4, false});
    for (Corner c : CORNERS) cornerLeaves(pen, c.right > 0 ? 7 : w - 7, c.down > 0 ? 6 : h - 10, c, .8);
}

// One board of the wall behind wide windows; its right end meets its own mirror image.
void board(Pen pen, double w, double h) {
    fill(pen, box(0, 0, w, h), vertical(0, h, {"#27426c", "#1d3459", "#172a4a"}));
    fill(pen, box(0, 0, w, 1.6), "#4a6c9d", .7);
    fill(pen, box(0, h - 2.4, w, 2.4), "#0b1630");
    // The numbers are handed out in the order of the calls: place, height, length and then two
    // bends for each grain. An extra call in between would change every grain after it.
    Dice chance(5);
    for (int i = 0; i < 7; ++i) {
        // A grain may start up to 120 before the right end and be up to 190 long, so some run off
        // the board. The mirror image that follows takes them up at the same height.
        double x = chance.uniform(0, w - 120), y = chance.uniform(12, h - 12), length = chance.uniform(60, 190);
        line(pen, {{x, y}, {x + length / 2, y + chance.uniform(-3, 3)}, {x + length, y + chance.uniform(-2, 2)}}, "#0e1d3a", 1.3,
             .45);
    }
    // There is a nail at the left end only; the mirrored board brings the one for the other end.
    // The gold is smaller than the dark disc and set a little up and left, which leaves a shadow
    // at the lower right.
    fill(pen, ellipse(14, h / 2, 3.6), "#0b1630");
    fill(pen, ellipse(13.6, h / 2 - .5, 2.6), GOLD);
}

// The cloth has the fixed size of the texture that uses it, 325 by 165 in frameTextures. The two
// have to be changed together.
void starTile(Pen pen, double, double) { starCloth(pen, 325, 165); }

// A band across the whole screen with a golden line above and below.
void band(Pen pen, double w, double h) {
    fill(pen, box(0, 0, w, h), vertical(0, h, {"#2c4773", "#101e3e"}));
    // Each y is the reference height of a golden line, with ink above and below it. The upper ink
    // runs from 0 to 4 and its gold from .5 to 3.1; the lower ink ends exactly at h.
    for (double y : {1.5, h - 2.5}) {
        fill(pen, box(0, y - 1.5, w, 4), INK);
        fill(pen, box(0, y - 1, w, 2.6), GOLD);
    }
}

Look fillOf(Colour colour) {
    return [=](Pen pen, double w, double h) {
        // The clip rounds the ends of the filling. The radius is limited to half the height, so a
        // bar 10 high gets fully round ends of 5 and a higher one keeps 5.
        Clipped inside(pen, box(0, 0, w, h, std::min(5., h / 2)));
        barFill(pen, 0, 0, w, h, colour);
    };
}
void trough(Pen pen, double w, double h) { bar(pen, 2, 2, w - 4, h - 4, 0, WHITE); }

void barRim(Pen pen, double w, double h) {
    // Under the even-odd rule each pair of boxes makes a ring, and the middle stays open for the
    // filling behind it. The ink ring is 6 wide and the gold lies from 1.6 to 4.6 in it, so dark
    // lines remain on both sides. At 83 by 35 the opening is 71 by 23.
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_EVEN_ODD);
    fill(pen, together({box(0, 0, w, h, 9), box(6, 6, w - 12, h - 12, 5)}), INK);
    fill(pen, together({box(1.6, 1.6, w - 3.2, h - 3.2, 8), box(4.6, 4.6, w - 9.2, h - 9.2, 6)}), goldEdge(0, 0, w * .4, h));
    // Put back so that shapes drawn later with this pen are not hollowed out.
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_WINDING);
}

void pointer(Pen pen, double w, double h) {
    // A triangle that points up: its base lies 1 above the lower edge, its tip 3 below the upper
    // one.
    cut(pen, polygon({{3, h - 1}, {w / 2, 3}, {w - 3, h - 1}}), "#4e74a6", 1.6, 0, 1);
}

void rule(Pen pen, double w, double h) {
    const double y = h / 2;
    fill(pen, box(0, y - 1, w, 2), linear(0, 0, w, 0, {{0, GOLD, 0}, {.2, GOLD}, {.8, GOLD}, {1, GOLD, 0}}));
    // The lozenge reaches 5 above and below the line, so a rule needs a height of more than 10.
    // The lowest in the list, 12, leaves 1 on each side.
    cut(pen, polygon({{w / 2 - 8, y}, {w / 2, y - 5}, {w / 2 + 8, y}, {w / 2, y + 5}}), GOLD, 1.5, 1.2, .7);
}

void chains(Pen pen, double left, double right, double h) {
    for (double x : {left, right}) {
        // Links are 14 high and follow each other every 13, so neighbours overlap by 1 and the
        // chain has no gaps. The first is centred at 2 and is cut by the upper edge, as if the
        // chain came from above.
        for (double y = -4; y < h; y += 13) {
            // The wide dark stroke lies under the narrow bright one and leaves an outline of 1.7
            // on either side.
            stroke(pen, ellipse(x, y + 6, 4.2, 7), INK, 6.4);
            stroke(pen, ellipse(x, y + 6, 4.2, 7), BLADE, 3);
        }
    }
}

// A sign that hangs from the upper edge.
Look hanging(RibbonKind kind) {
    return [=](Pen pen, double w, double h) {
        // Drawn before the ribbon, which hides the lower ends. At a height of 96 each chain has
        // three links, the last reaching to 35, while the ribbon begins at about 23.
        chains(pen, w * .22, w * .78, h * .3);
        ribbon(pen, w / 2, h * .24, w - 50, h * .58, "", 20, kind);
    };
}

// Keeps 20 free on the left but only 6 on the right.
void bubbleOf(Pen pen, double w, double h) { speechBubble(pen, 20, 4, w - 26, h - 12); }

void honourRow(Pen pen, double w, double h) { listRow(pen, 4, 3, 2 * w, h - 9); }     // the left half of a row

}  // namespace

std::vector<Texture> frameTextures() {
    // One window gives both pieces of the first frame. The side shows columns 0 to 101, and the
    // middle repeats column 101, so the joint cannot be seen. Side, middle and mirrored side make
    // 102 + 356 + 102 = 560, the width given here.
    const Look wide = window(560, 400);
    return {
        {"ui_wudixingyunxing_xingxing_goumaikuang1", 102, 400, wide},
        {"ui_wudixingyunxing_xingxing_goumaikuang2", 356, 400, levelFrom(101, wide)},
        {"ui_gongyong_di_9gongge", 85, 83, sunk},
        {"ui_Setup_button_switch3", 208, 109, smallPanel},
        {"ui_gongyong_hero_pub_9gongge_article", 61, 60, row},
        {"ui_gongyong_hero_pub_9gongge_article1", 42, 19, pointer},
        {"ui_gongyong_xianrenzhilu_di_9gongge", 138, 136, cardSheet},
        {"ui_city_information_bar", 96, 121, glass},
        {"ui_district_transparent_bottom1", 96, 96, darkGlass},
        {"ui_district_transparent_bottom", 330, 56, glass},
        {"ui_chat_bottom", 723, 38, glass},
        {"ui_yindaopaopao", 400, 200, bubbleOf},

        {"ui_gongyong_dianquanheng_di", 325, 165, starTile},
        {"ui_gongyong_yibanmubanhentiao", 490, 73, board},
        {"ui_gongyong_wupingkuang_baozaodibian_hei", 120, 120, sunk},
        {"ui_gongyong_wupingkuang_baozaodibian1_hei", 60, 60, partOf(0, 0, 200, 200, sunk)},
        {"ui_gongyong_wupingkuang_baozaodibian2_hei", 80, 60, partOf(60, 0, 200, 200, sunk)},
        {"ui_gongyong_wupingkuang_baozaodibian3_hei", 60, 80, partOf(0, 60, 200, 200, sunk)},
        {"ui_gongyong_wupingkuang_baozaodibian_xiao_di", 960, 107, band},
        {"ui_yingxiongshengdian_wenzikuang1", 40, 80, partOf(0, 0, 300, 80, smallPanel)},
        {"ui_yingxiongshengdian_wenzikuang2", 220, 80, partOf(40, 0, 300, 80, smallPanel)},
        {"ui_yingxiongshengdian_wenzikuang3", 40, 80, partOf(260, 0, 300, 80, smallPanel)},
        {"ui_background_intensify3", 640, 12, rule},
        {"ui_jiesuan_hengtiao", 660, 14, rule},
        {"ui_rongyupaizi_di", 325, 104, honourRow},

        {"ui_Announcement_Baseboard2", 420, 70, titled()},
        {"ui_Announcement_Baseboard3", 760, 14, rule},

        {"ui_Setup_title", 300, 66, titled()},
        {"ui_Buyingdiamond_title", 300, 66, titled()},
        {"ui_yingxiongkapai_yingxiongmingdi", 293, 68, titled()},
        {"ui_gongyong_tielianpaizi", 300, 96, hanging(RibbonKind::red)},
        {"ui_gongyong_paizi", 300, 96, hanging(RibbonKind::gold)},
        {"ui_gongyong_mulianpaizi_lianzi_xiao", 70, 60, [](Pen pen, double w, double h) { chains(pen, w * .25, w * .75, h); }},

        {"ui_gongyong_zhucheng_xinxidikuang", 200, 55, roundPlate},
        {"ui_gongyong_jinbibaizidi2", 230, 92, flatPlate},
        {"ui_gongyong_jinbibaiziwenzidi", 178, 42, roundPlate},
        {"ui_gongyong_xinjingbidi", 183, 59, roundPlate},
        {"ui_gongyong_toumingdimingzikuang", 176, 56, roundPlate},
        {"ui_gongyong_zhiwanzidi_wenzikuang", 130, 60, partOf(0, 0, 400, 60, roundPlate)},
        {"ui_gongyong_zhiwanzidi_wenzikuang1", 400, 60, roundPlate},
        {"ui_Buyingdiamond_diamond_di", 200, 50, roundPlate},
        {"ui_jiesuanxinxitiao", 320, 56, roundPlate},
        {"ui_xingyunxing_wenzidi1", 300, 32,
         [](Pen pen, double w, double h) { fill(pen, box(0, 1, w, h - 2, 6), "#0a1734", .55); }},
        {"ui_yonghuzhuce_wenbentiao", 311, 55, field},

        {"ui_gongyong_9gongge_vip_tiao", 83, 35, barRim},
        {"ui_gongyong_9gongge_vip_tiao1", 44, 24, fillOf(GOLD)},
        {"ui_gongyong_9gongge_vip_tiao2", 44, 24, fillOf("#bc58f2")},
        {"ui_baozhu_jingyantiao1", 60, 26, trough},
        {"ui_baozhu_jingyantiao2", 44, 18, fillOf(EXPERIENCE)},
        {"ui_baozhu_jingyantiao3", 44, 18, fillOf(OWN_LIFE)},
        {"ui_gongyong_jingyantiao_baidi1", 158, 15, fillOf(EXPERIENCE)},
        {"ui_gongyong_jingyantiao_heidi2", 577, 13, fillOf(GOLD)},
        {"ui_jiesuan_jingyantiao1", 96, 10, fillOf(EXPERIENCE)},
        {"ui_jiesuan_jingyantiao_di", 102, 16, trough},
        {"ui_activities_diamond_search_denglu1", 264, 56, roundPlate},
        {"ui_activities_diamond_search_denglu2", 190, 10, fillOf(GOLD)},
    };
}

// Pieces cut from one picture have widths that add up to it: 60 + 280 + 60 = 400 for the sunk
// ground and 60 + 710 + 60 = 830 for the window. Their offsets are the sums of the widths before
// them, so a new width means new offsets too. Where a window is asked for at twice the height of
// its texture, only the upper half appears and the lower border is left out.
std::vector<Texture> boardTextures() {
    return {
        {"ui_gongyong_yibanmubanhentiao_di1", 60, 384, partOf(0, 0, 400, 384, sunk)},
        {"ui_gongyong_yibanmubanhentiao_di2", 280, 384, partOf(60, 0, 400, 384, sunk)},
        {"ui_gongyong_yibanmubanhentiao_di3", 60, 384, partOf(340, 0, 400, 384, sunk)},
        {"ui_gongyong_yibanmubanhentiao_di4", 850, 384, sunk},
        {"ui_Announcement_Baseboard1", 830, 500, sheet},
        {"ui_Announcement_Baseboard4", 60, 500, partOf(0, 0, 830, 500, window(830, 500))},
        {"ui_Announcement_Baseboard5", 710, 500, partOf(60, 0, 830, 500, window(830, 500))},
        {"ui_Announcement_Baseboard6", 60, 500, partOf(770, 0, 830, 500, window(830, 500))},
        {"ui_gongyong_zhiwanzidi", 520, 200, [](Pen pen, double w, double h) { window(w, h * 2)(pen, w, h); }},
        {"ui_kahaoshurudi", 664, 303, [](Pen pen, double w, double h) { window(w, h)(pen, w, h); }},
        {"ui_dimian", 584, 603, [](Pen pen, double w, double h) { window(w, h)(pen, w, h); }},
    };
}
