// Small pictures that stand on other things: currencies, properties, marks, digits, words.
#include "sandbox/content/Catalogue.h"
#include "sandbox/content/Icons.h"
#include "sandbox/content/Marks.h"
#include "sandbox/content/Weapons.h"

namespace {

// Fills a table of small textures, each with a name, a size and a look that receives the pen and
// that size when it is painted. Plain functions serve as looks directly; those that need a word, a
// colour or a number are wrapped in a lambda that keeps its own copy, since the table outlives the
// function that builds it. Several drawings are laid out around 0, 0 at a fixed size and then
// scaled to the texture. Take care with the numbers for quality: frames count from 0, gems and
// filled sockets from 1.
Look badgeOf(const std::string& word) {
    return [=](Pen pen, double w, double h) { newBadge(pen, w / 2, h / 2, word, std::min(w, h) / 52); };
}

// A flag for a corner: new, busy, soon.
Look flag(const std::string& word, Colour colour) {
    return [=](Pen pen, double w, double h) {
        // The right end has a notch that reaches in to w - 9. At 60 by 36 the outline runs from 3
        // to 57 across and from 3 to 30 down, with the notch at 51, 17.
        cut(pen, curve({{3, 3, true}, {w - 3, 3, true}, {w - 9, h / 2 - 1, true}, {w - 3, h - 6, true}, {3, h - 6, true}}),
            colour, 1.8, 2.4, 1.1);
        // Set 2 left of the middle, because the notch takes room on the right. The size follows
        // the height alone, so a longer word needs a wider texture: at a height of 36 the letters
        // are 17.28 high, whether the flag is 60 or 120 wide.
        text(pen, word, w / 2 - 2, h / 2 - 1, h * .48, {.colour = {Colour("#fff6d8")}});
    };
}

Look stamped(const std::string& word, Colour colour) {
    return [=](Pen pen, double w, double h) { stamp(pen, 0, 0, w, h, word, colour); };
}

Look digit(char c, const std::vector<Colour>& colours, Colour rim) {
    return [=](Pen pen, double w, double h) {
        // Size and rim both follow the height, so that the three sets of digits keep the same
        // proportions: a height of 50 gives letters of 42 with a rim of 6. The width is not looked
        // at and must suffice for the digit.
        text(pen, std::string(1, c), w / 2, h / 2, h * .84, {.colour = colours, .rim = rim, .rimWidth = h * .12});
    };
}

// The place must be 1, 2 or 3, as it picks the metal at place - 1 and is also the number written
// on the medal. The red ribbon is painted first so that the star covers its upper end.
void medal(Pen pen, int place, double w, double h) {
    static const Colour metals[] = {GOLD, BLADE, "#d8894a"};
    Placed here(pen, {w / 2, h / 2, std::min(w, h) / 70});
    cut(pen, curve("-12,2! 12,2! 16,31! 0,22! -16,31!"), RED_CLOTH, 2.2, 3, 1.2);
    cut(pen, star(0, -6, 25, 20.5, 12), metals[place - 1], 2.4, 4, 1.6);
    fill(pen, ellipse(0, -6, 15), shade(metals[place - 1], .3));
    text(pen, std::to_string(place), 0, -6, 25, {.colour = {Colour("#fffbe0")}, .rim = "#5e2a15", .rimWidth = 3});
}

void crownBadge(Pen pen, double w, double h) {      // the level is written into its middle
    // Measured for 84 by 76, where the scale is 1. Taking the smaller of the two ratios keeps the
    // badge whole and undistorted at other proportions.
    Placed here(pen, {w / 2, h / 2, std::min(w / 84, h / 76)});
    cut(pen, polygon("-24,-18 -15,-32 -5,-23 0,-36 5,-23 15,-32 24,-18"), CROWN_YELLOW, 2.2, 2, 1.2);
    cut(pen, curve("-33,-19! 33,-19! 35,0 24,18 0,25 -24,18 -35,0"), GOLD, 2.4, 4, 1.6);
    cut(pen, curve("-27,-14! 27,-14! 28,0 20,14 0,19 -20,14 -28,0"), "#c4202c", 1.6, 4, 0);
    cut(pen, curve("-27,15! 27,15! 23,23 27,31! -27,31! -23,23"), "#2f5ea6", 2, 2, 1);
    // Written on the blue band, which runs from 15 to 31, so that 23 is its middle and the red
    // field above stays free.
    text(pen, "VIP", 0, 23, 13, {.colour = {Colour("#fff1b8")}});
}

// The job runs from 1 to 7 and picks its row at job - 1. The disc is sized from the texture, with
// 3 left free around it, and the tool is then scaled along with the disc: at 44 by 44 the radius
// is 19 and the scale 19 / 15, about 1.27.
void jobBadge(Pen pen, int job, double w, double h) {
    // fighter, archer, mage, guard, assassin, priest, tinkerer: colour, tool, the height of its middle
    struct Job { Colour colour; Weapon tool; double middle; };
    static const Job jobs[] = {{"#df3d2c", Sword{}, 24}, {"#43a23d", Bow{.height = 34}, 0}, {"#7d4bcb", Staff{}, 22},
                               {ROOF_BLUE, Shield{}, 0}, {"#474059", DAGGER, 12}, {"#e7a113", {}, 0}, {"#b4642a", Hammer{}, 20}};
    auto& [colour, tool, middle] = jobs[job - 1];
    const double radius = std::min(w, h) / 2 - 3;
    Placed here(pen, {w / 2, h / 2});
    fill(pen, ellipse(0, 0, radius + 1.4), INK);
    fill(pen, ellipse(0, 0, radius), goldEdge(-radius, -radius, 0, radius));
    fill(pen, ellipse(0, 0, radius - 2.2), vertical(-radius, radius, {light(colour, .25), colour, shade(colour, .35)}));
    Placed inside(pen, {.scale = radius / 15});
    // Index 0 is the first alternative of the variant, which a row gets by leaving its tool as {}.
    // Only the sixth row does so, and it gets a cross instead of a weapon.
    if (!tool.index()) {
        cut(pen, polygon("-3,-9 3,-9 3,-3 9,-3 9,3 3,3 3,9 -3,9 -3,3 -9,3 -9,-3 -3,-3"), TEETH, 1.4, 0, 0);
    } else if (job == 4) {
        // The shield stands upright and is already centred, so it needs neither the turn nor the
        // shift that the other tools get.
        Placed small(pen, {.scale = .456});
        draw(pen, tool);
    } else {
        Placed turned(pen, {.scale = .36, .turn = .7});
        // This shift comes after the turn and so runs along the slanted tool, not straight down.
        // It brings the middle of the tool to the centre of the disc; a tool with a new shape
        // needs its own value in the table.
        Placed raised(pen, {0, middle});
        draw(pen, tool);
    }
}

// Quality counts from 1 here, so 1 takes the first colour of QUALITY. The stone is one outline in
// the plain colour with two lighter facets laid over it, the top one brightest, as if light fell
// from the upper left.
void qualityGem(Pen pen, int quality, double w, double h) {
    Placed here(pen, {w / 2, h / 2, std::min(w, h) / 44});
    fill(pen, ellipse(0, 0, 20.4), INK);
    fill(pen, ellipse(0, 0, 19), goldEdge(-19, -19, 0, 19));
    fill(pen, ellipse(0, 0, 16), shade(QUALITY[quality - 1], .6));
    cut(pen, polygon("-6,-10 6,-10 12,-3 0,12 -12,-3"), QUALITY[quality - 1], 1.6, 0, 0);
    fill(pen, polygon("-6,-10 6,-10 4,-3 -4,-3"), light(QUALITY[quality - 1], .6));
    fill(pen, polygon("-12,-3 -4,-3 0,12"), light(QUALITY[quality - 1], .25));
}

// What may lie in an empty place for gear: its outline, dim.
Look trace(const std::string& art) {
    // The icon is looked up once, when the look is made, and kept in the lambda for later
    // drawings.
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        // The outline is painted into a group of its own and laid down as a whole at .38. Dimming
        // each stroke by itself would let overlapping parts show through as darker spots. The
        // inner block ends the placement before the group is popped, because cairo saves its state
        // at the push and restores it at the pop, and the two must nest.
        cairo_push_group(pen);
        {
            Placed here(pen, {w / 2, h / 2, std::min(w, h) / 86});
            soft(pen, draw, .6, 0, 0, 1, "#8fb0dc");
        }
        cairo_pop_group_to_source(pen);
        cairo_paint_with_alpha(pen, .38);
    };
}

// Takes its side from the width and ignores the height, so it is meant for square textures. Both
// strokes follow the same outline: the blue one of 1.8 leaves 1.1 of the dark one of 4 on either
// side.
void slot(Pen pen, double w, double) {
    itemGround(pen, 0, 0, w, 0);
    stroke(pen, box(3.5, 3.5, w - 7, w - 7, 9), INK, 4);
    stroke(pen, box(3.5, 3.5, w - 7, w - 7, 9), "#46618d", 1.8);
}

// The frame over an icon: its corners dip into the colour of the quality.
Look frameOver(int quality) {
    return [=](Pen pen, double w, double) {
        // Quality counts from 0 here, without the - 1 used for gems and sockets. Quality 0 gets
        // the frame but no tint.
        const Colour colour = shade(QUALITY[quality], .35);
        Clipped inside(pen, box(5, 5, w - 10, w - 10, 7));
        // Clear up to .66 of the radius, so that only the corners take the colour. At a width of
        // 90 the radius is 59.4 and the tint starts 39.2 from the centre: the sides, 40 away, stay
        // practically clear, while the rounded corners, almost 54 away, reach an alpha of about
        // .54.
        if (quality) flood(pen, radial(w / 2, w / 2, w * .66, {{0, colour, 0}, {.66, colour, 0}, {1, colour, .75}}));
        // The frame starts at 1 and would lose its outer part to the clip, which starts at 5.
        cairo_reset_clip(pen);
        itemFrame(pen, 1, 1, w - 2, quality);
    };
}

void emptyBust(Pen pen, double w, double h) {
    // Scaled by the width but placed by the height, a little below the middle. In a slot of 101 by
    // 100 the shoulders end at about 86, above the lower edge of the inner field at 93.
    Placed here(pen, {w / 2, h * .56, w / 100});
    fill(pen, together({ellipse(0, -17, 15, 16), curve("-30,30! -26,8 -10,-2 10,-2 26,8 30,30!")}), "#243961");
}

Look heroSlot(bool withBust) {
    return [=](Pen pen, double w, double h) {
        // Each box lies inside the one before and covers its middle, which leaves a dark edge of 2
        // and a blue rim of 4. The radii shrink with the boxes so that the corners stay roughly
        // parallel.
        fill(pen, box(1, 1, w - 2, h - 2, 13), INK);
        fill(pen, box(3, 3, w - 6, h - 6, 11), "#3f5781");
        fill(pen, box(7, 7, w - 14, h - 14, 7), "#111d3b");
        if (withBust) emptyBust(pen, w, h);
    };
}

void socket(Pen pen, int quality, double w, double h) {     // 0 is empty
    // A filled socket takes its colour at quality - 1, since 0 is used up for the empty one, which
    // gets a dull blue instead.
    const Colour rim = quality ? QUALITY[quality - 1] : Colour("#6f86ad");
    Placed here(pen, {w / 2, h / 2, std::min(w, h) / 60});
    fill(pen, polygon("0,-29 25,-14 25,14 0,29 -25,14 -25,-14"), INK);
    fill(pen, polygon("0,-26 22.5,-12.6 22.5,12.6 0,26 -22.5,12.6 -22.5,-12.6"), qualityEdge(rim, 40));
    fill(pen, polygon("0,-20 17.5,-10 17.5,10 0,20 -17.5,10 -17.5,-10"), radial(0, 0, 24, {shade(rim, .45), "#0c1630"}));
}

// Where the highlight runs over the prizes of a wheel.
void runningFrame(Pen pen, double w, double h) {
    // The margin of 13 is room for the glow: its stroke of 9 reaches 4.5 beyond the outline, which
    // leaves 8.5 for the soft edge. Nothing is filled, so the prize stays visible.
    Shape rim = box(13, 13, w - 26, h - 26, 12);
    soft(pen, [&](Pen p) { stroke(p, rim, WHITE, 9); }, 5, 0, 0, 1, "#ffd433", CAIRO_OPERATOR_OVER);
    stroke(pen, rim, "#fff6b0", 5);
    stroke(pen, rim, "#ffb21a", 2);
}

// Laid out for a texture of 20 by 20 and not scaled; another size would need new numbers.
void dot(Pen pen, bool lit) {
    fill(pen, ellipse(10, 10, 8.6), INK);
    fill(pen, ellipse(10, 10, 7),
         lit ? vertical(3, 17, {"#fff4a6", "#f8b131", "#a55e13"}) : vertical(3, 17, {"#46618d", "#22365c"}));
}

Look skillFrame() {
    return [](Pen pen, double w, double h) {
        // With the even-odd rule two nested boxes in one fill leave a ring, and the middle stays
        // transparent for the icon. The golden ring from 1.8 to 5 lies within the dark one from 0
        // to 6.5, so that a dark line remains on both sides of it.
        cairo_set_fill_rule(pen, CAIRO_FILL_RULE_EVEN_ODD);
        fill(pen, together({box(0, 0, w, h, 13), box(6.5, 6.5, w - 13, h - 13, 8)}), INK);
        fill(pen, together({box(1.8, 1.8, w - 3.6, h - 3.6, 11.5), box(5, 5, w - 10, h - 10, 8.5)}), goldEdge(0, 0, w / 2, h));
        // The rule belongs to the state of the pen and would otherwise carry over to whatever is
        // filled next, so it goes back to cairo's default.
        cairo_set_fill_rule(pen, CAIRO_FILL_RULE_WINDING);
    };
}

void soulStone(Pen pen, double w, double h) { pictured("soul")(pen, w, h); }

}  // namespace

std::vector<Texture> signTextures() {
    const std::vector<Colour> gilded{"#fff8d0", "#ffc233"}, silver{"#ffffff", "#b9cbe6"};
    std::vector<Texture> all{
        {"ui_gongyong_90wupingkuang", 90, 90, slot},
        {"ui_gongyong_100yingxiongkuang_kong", 101, 100, heroSlot(true)},
        {"ui_gongyong_100yingxiongkuang_kong1", 101, 100, heroSlot(false)},
        {"ui_atlas_bottom", 108, 112, heroSlot(false)},
        {"ui_atlas_bottom_hero_zhezhao", 108, 112,
         [](Pen pen, double w, double h) { fill(pen, box(2, 2, w - 4, h - 4, 12), "#050a1e", .62); }},
        {"ui_hero_icon_kuang", 84, 84, skillFrame()},
        {"ui_world_nandusuo", 52, 60, [](Pen pen, double w, double h) { padlock(pen, w / 2, h / 2 + 2, 1.35); }},
        {"ui_beibao_beibaoshangsuozhuangtai", 90, 90,
         [](Pen pen, double w, double h) { slot(pen, w, h); padlock(pen, w / 2, h / 2 + 2, 1.25); }},
        {"ui_gongyong_kexuanzhuangtai", 42, 42, [](Pen pen, double w, double h) { tick(pen, w / 2, h / 2 + 1, .92); }},
        {"ui_gongyong_xingyunchoujiangkuang", 120, 120, runningFrame},
        {"ui_gongyong_xingyunchoujiangkuang_xuanzhong", 124, 124, runningFrame},
        {"ui_gongyong_baoshikuang", 60, 60, [](Pen pen, double w, double h) { socket(pen, 0, w, h); }},
        {"ui_gongyong_baoshikuang_lock", 60, 60,
         [](Pen pen, double w, double h) { socket(pen, 0, w, h); padlock(pen, w / 2, h / 2 + 1, .7); }},
        {"ui_gongyong_yemianqiehuan1", 20, 20, [](Pen pen, double, double) { dot(pen, true); }},
        {"ui_gongyong_yemianqiehuan2", 20, 20, [](Pen pen, double, double) { dot(pen, false); }},

        // currencies, small beside a number, then as things that are given
        {"ui_gongyong_jinbi", 40, 40, pictured("coin")},
        {"ui_gongyong_jinbi1", 44, 44, pictured("coin")},
        {"ui_gongyong_money", 40, 40, pictured("coin")},
        {"ui_gongyong_zuanshi", 40, 40, pictured("diamond")},
        {"ui_icon_city_zhanli", 44, 44, pictured("swords", 1.08)},
        {"ui_tubiao_zhuxianpilaozhi", 40, 40, pictured("energy", 1.05)},
        {"ui_wudixingyunxing_xingxing", 90, 90, pictured("star")},
        {"ui_zhandouli02_tubiao", 80, 80, pictured("swords")},
        {"ui_jinbi01_tubiao", 80, 80, pictured("coin")},
        {"ui_zuanshi01_tubiao", 80, 80, pictured("diamond")},
        {"ui_xingyunxing01_tubiao", 80, 80, pictured("star")},
        {"ui_tili01_tubiao", 80, 80, pictured("energy")},
        {"ui_yingxionghun_tubiao_02", 80, 80, soulStone},
        {"ui_yingxionghun", 48, 48, soulStone},
        {"ui_tubiao_jinbi_da", 89, 89, pictured("coins gold 6")},
        {"ui_tubiao_zuanshi_da", 89, 89, pictured("diamonds blue 4", 1.1)},
        {"ui_chaojixingyunxing", 260, 60, lettered("超级幸运星")},

        // properties
        {"ui_tongyong_tubiao_gongji", 40, 40, pictured("sword")},
        {"ui_tongyong_tubiao_xueliang", 40, 40, pictured("heart")},
        {"ui_tongyong_tubiao_fangyu", 40, 40, pictured("shield")},
        {"ui_tongyong_tubiao_chuanci", 40, 40, pictured("thrust")},
        {"ui_tongyong_tubiao_mingzhong", 40, 40, pictured("target")},
        {"ui_tongyong_tubiao_shanbi", 40, 40, pictured("wing")},
        {"ui_tongyong_tubiao_baoji", 40, 40, pictured("burst")},
        {"ui_tongyong_tubiao_baoqiang", 40, 40, pictured("burst red 2")},
        {"ui_tongyong_tubiao_mianbao", 40, 40, pictured("guarded")},
        {"ui_tongyong_tubiao_renxing", 40, 40, pictured("anvil")},
        {"ui_tubiao_gongjilitubiao", 32, 32, pictured("sword", 1.1)},
        {"ui_tubiao_xueliangtubiao", 32, 32, pictured("heart", 1.1)},

        // marks
        {"ui_renwu_new1", 52, 52, badgeOf("新")},
        {"ui_zhuxian_zhandoutongguan_new", 52, 52, badgeOf("新")},
        {"ui_button_mail_new", 56, 56, badgeOf("新")},
        {"ui_button_mail_ read", 84, 40, stamped("已读", "#7a8aa8")},
        {"ui_district_iocn_xinqu", 60, 36, flag("新区", "#3f9c2a")},
        {"ui_district_iocn_huobao", 60, 36, flag("火爆", "#dd3427")},
        {"ui_district_iocn_jijiangkaifang", 96, 36, flag("即将开放", "#3d63b8")},
        {"ui_renwu_shishibiaoqian", 120, 36, flag("史诗任务", "#8a3fc0")},
        {"ui_renwu_zhuxianbiaoqian", 120, 36, flag("主线任务", "#c8701c")},
        {"ui_yiwancheng", 80, 40, stamped("已完成", "#2f8f22")},
        {"ui_kezhixing", 80, 40, flag("可执行", "#3f9c2a")},
        {"ui_renwu_pass", 130, 80, stamped("完成", "#d02a24")},
        {"ui_gongyong_jianglilingqu", 77, 32, stamped("已领取", "#2f8f22")},
        {"ui_reward_yilingqu", 84, 40, stamped("已领取", "#2f8f22")},
        {"ui_strengthen_jianglilingqu", 60, 32, flag("可合成", "#3f9c2a")},
        {"ui_yonghuzhuce_yuanquan1", 40, 40, [](Pen pen, double w, double h) { closeButton(pen, w / 2, h / 2, 15); }},
        {"ui_yonghuzhuce_yuanquan2", 40, 40, [](Pen pen, double w, double h) { tick(pen, w / 2, h / 2, .86); }},
        {"ui_icon_city_vip", 84, 76, crownBadge},
        {"ui_pvp_rongyuzhibiaozhi", 72, 72, pictured("badge red 3")},
        {"ui_chenghao_zhuangbei", 90, 90, trace("relic gold 3")},
        {"ui_yingxiongxingjie", 30, 30, [](Pen pen, double w, double h) { starRow(pen, w / 2, h / 2, 1, 12.5, 0); }},
        {"ui_gongyong_husexingxing", 34, 34, [](Pen pen, double w, double h) { starRow(pen, w / 2, h / 2, 0, 14, 0, 1); }},
        {"ui_fright_star", 120, 120, [](Pen pen, double w, double h) { starRow(pen, w / 2, h / 2, 1, 50, 0); }},
        {"ui_fright_star1", 120, 120, [](Pen pen, double w, double h) { starRow(pen, w / 2, h / 2, 0, 50, 0, 1); }},
        {"ui_atlas_stars", 150, 36, [](Pen pen, double w, double h) { plate(pen, 3, 3, w - 6, h - 8); }},

        // words
        {"ui_wenzi_dengjitequan", 130, 36, lettered("等级特权")},
        {"ui_wenzi_nindevipdengji", 150, 34, lettered("您的贵宾等级")},
        {"ui_wenzi_shangcheng", 110, 48, lettered("商城")},
        {"ui_wenzi_shuaxin", 70, 34, lettered("刷新", {"#ffffcc"}, SANS)},
        {"ui_wenzi_tianjiayingxiong", 79, 18, lettered("添加英雄", {"#dff6ff"}, SANS)},
        {"ui_wenzi_vip_ziti", 64, 36, lettered("VIP")},
        {"ui_wenzi_zuijiatongguan", 34, 120, [](Pen pen, double w, double h) {
             const char* letters[] = {"最", "佳", "通", "关"};
             for (int i = 0; i < 4; ++i) {
                 // Each letter gets a quarter of the height and stands in its middle: with a
                 // height of 120 at 15, 45, 75 and 105.
                 text(pen, letters[i], w / 2, h * (i + .5) / 4, 24, {.colour = {Colour("#ffe7a0")}, .rim = "#2a1420"});
             }
         }},
        {"ui_activities_zi", 150, 52, lettered("活动")},
        {"ui_ziti_rongyaozhidi", 190, 52, lettered("荣耀之地")},
        {"ui_xingyunxing_huojiangmingdan", 150, 36, lettered("获奖名单")},
    };
    // One round for each quality and each job. The frames take i as it is, from 0 to 6; gems,
    // sockets and jobs take i + 1. The lambdas must copy i, as they run after the loop is over.
    for (int i = 0; i < 7; ++i) {
        const std::string n = std::to_string(i);
        all.push_back({"ui_gongyong_90wupingkuang" + n, 90, 90, frameOver(i)});
        all.push_back({"ui_gongyong_100yingxiongkuang_" + n, 100, 100,
                       [i](Pen pen, double w, double) { heroFrame(pen, 1, 1, w - 2, i); }});
        // The names count backwards: 07 shows quality 1 and 01 shows quality 7.
        all.push_back({"ui_hero_yingxiongpinzhi_0" + std::to_string(7 - i), 44, 44,
                       [i](Pen pen, double w, double h) { qualityGem(pen, i + 1, w, h); }});
        all.push_back({"ui_gongyong_baoshikuang" + std::to_string(i + 1), 60, 60,
                       [i](Pen pen, double w, double h) { socket(pen, i + 1, w, h); }});
        all.push_back({"ui_gongyong_zheyetubiao" + std::to_string(i + 1), 44, 44,
                       [i](Pen pen, double w, double h) { jobBadge(pen, i + 1, w, h); }});
    }
    for (int i = 1; i <= 6; ++i) {      // the first tier is the best
        all.push_back({"ui_iocn_qualifying" + std::to_string(i), 84, 66,
                       [i](Pen pen, double w, double h) { rankBadge(pen, w / 2, h / 2 + 2, 6 - i); }});
    }
    for (int i = 1; i <= 3; ++i) {
        all.push_back({"ui_icon_charts" + std::to_string(i), 70, 70, [i](Pen pen, double w, double h) { medal(pen, i, w, h); }});
    }
    // The order fixes the number in the name, from 1 for the sword to 7 for the sabre. It is not
    // the order of the jobs above, where 2 has the bow and not the axe.
    const char* gear[] = {"sword", "axe", "hammer", "bow", "staff", "dagger", "sabre"};
    for (int i = 1; i <= 7; ++i) {
        all.push_back({"ui_yingxiongshengdian_wuqikuangbiaozhi" + std::to_string(i), 90, 90, trace(gear[i - 1])});
    }
    // The first entry has to name std::pair, because the type of the list is deduced from it; the
    // bare braces after it are converted to that type.
    for (auto [sort, art] : {std::pair("13", "necklace"), {"14", "ring"}, {"15", "bracelet"}, {"21", "relic"}}) {
        all.push_back({std::string("ui_yingxiongshengdian_wuqikuangbiaozhi") + sort, 90, 90, trace(art)});
    }
    for (char c = '0'; c <= '9'; ++c) {
        // The conversion to std::string is needed: adding a char to a bare literal would move the
        // pointer instead of appending the digit.
        all.push_back({std::string("ui_dengji") + c, 20, 28, digit(c, gilded, "#4f1c0c")});
        all.push_back({std::string("ui_shuzi") + c, 18, 26, digit(c, silver, "#18091d")});
        all.push_back({std::string("ui_gongyong_xingyunxingshuzi") + c, 36, 50,
                       digit(c, {"#fffbe0", "#ffd02e", "#ff8a12"}, "#7a1c0c")});
    }
    return all;
}
