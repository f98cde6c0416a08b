// Cards of heroes and gift cards: frames, glows and grounds that lie over each other.
#include "sandbox/content/Catalogue.h"
#include "sandbox/content/Icons.h"
#include "sandbox/content/Marks.h"

namespace {

// A golden frame with an open middle.
void cardFrame(Pen pen, double w, double h) {
    // With the even-odd rule a point inside both the outer box and the hole counts twice and stays
    // unpainted, so each of the four fills below leaves the middle of the card transparent.
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_EVEN_ODD);
    // One hole serves all four fills. At 287 by 368 it runs from 14 to 273 across and from 13 to
    // 353 down.
    Shape hole = box(14, 13, w - 28, h - 28, 9);
    fill(pen, together({box(3, 2, w - 6, h - 7, 16), hole}), INK);
    // Each layer starts further in than the one before and covers it from there to the hole. The
    // left edges at 3, 4.8, 8, 11.4 and finally 14 leave visible strips of 1.8 ink, 3.2 gold, 3.4
    // blue and 2.6 gold.
    fill(pen, together({box(4.8, 3.8, w - 9.6, h - 10.6, 14.5), hole}), goldEdge(0, 0, w * .4, h));
    fill(pen, together({box(8, 7, w - 16, h - 17, 12), hole}), vertical(0, h, {"#33507a", "#101e39"}));
    fill(pen, together({box(11.4, 10.4, w - 22.8, h - 23.8, 10), hole}), goldEdge(0, 0, w * .4, h));
    // The fill rule belongs to the pen and would stay in force, so it goes back to cairo's default
    // before the leaves are drawn.
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_WINDING);
    // The signs of a corner point into the card: a positive right means the left edge, a positive
    // down the upper one. The lower leaves sit at h - 10 because the frame itself already ends at
    // h - 5.
    for (Corner c : CORNERS) cornerLeaves(pen, c.right > 0 ? 8 : w - 8, c.down > 0 ? 7 : h - 10, c, .9);
}

// The little theatre that heroes stand on: a sky cloth with hills, boards and curtains.
void stage(Pen pen, double w, double h) {
    const Colour red = "#842245", far = "#669ce1", near = "#3f74c5";
    // Hills, floor and curtains are drawn past the edges on purpose, for example from -10 to w +
    // 10. This clip cuts them all to the rounded picture.
    Clipped inside(pen, box(0, 0, w, h, 8));
    flood(pen, vertical(0, h * .8, {"#2149a4", "#5497dd", "#b5e2f1"}));
    // Steps of TURN / 14 spread the fourteen rays evenly, and the .1 turns the whole set a little.
    // They are drawn before the hills, which then hide their lower ends.
    for (int i = 0; i < 14; ++i) fill(pen, ray(w / 2, h * .46, 400, i * TURN / 14 + .1, .22), "#fffacc", .13);
    // The far hills come first so that the near ones overlap them. The number is the height of the
    // ridge as a share of h: at 339 the ridges lie near 231 and 253. The first pair fixes the
    // type, which lets the second be written in bare braces.
    for (auto [top, colour] : {std::pair(.68, far), {.745, near}}) {
        // The outline goes down to h and out to 10 beyond both sides, so that only the ridge is
        // seen and no shadow or light shows along the other edges.
        const Shape hill = curve({{-10, h, true}, {-10, h * top, true}, {w * .2, h * (top - .05)}, {w * .45, h * (top + .02)},
                                  {w * .75, h * (top - .06)}, {w + 10, h * top, true}, {w + 10, h, true}});
        shadow(pen, hill, 5, 0, -2, .35);
        fill(pen, hill, vertical(h * .6, h, {colour, shade(colour, .3)}));
        uncovered(pen, hill, 1, 2, light(colour, .7), .7);
    }
    // The floor rises slightly in the middle, from h * .8 at the sides to h * .775, and covers the
    // foot of the hills.
    const Shape floor = curve({{-10, h, true}, {-10, h * .8, true}, {w / 2, h * .775}, {w + 10, h * .8, true},
                               {w + 10, h, true}});
    shadow(pen, floor, 5, 0, -3, .5);
    fill(pen, floor, vertical(h * .78, h, {"#e7994b", "#934d22"}));
    {
        // The joints begin at h * .76, above the edge of the floor, and this clip trims them to
        // it. The block ends the clip before the curtains, which have to hang above the floor as
        // well.
        Clipped boards(pen, floor);
        // Seventeen joints stand 20 apart at the top and 34 apart at the bottom, which makes the
        // boards seem to come towards the viewer. At a width of 300 the outermost start at -10 and
        // 310, so no strip at the sides is left without them.
        for (int i = -8; i < 9; ++i) line(pen, {{w / 2 + i * 20, h * .76}, {w / 2 + i * 34, h}}, "#703618", 1.3, .6);
        flood(pen, radial(w / 2, h * .88, w * .42, {{0, "#fff6b9", .55}, {1, "#fff6b9", 0}}));
    }
    for (bool mirror : {false, true}) {
        // One curtain is described from the left edge inwards. The second pass puts the origin at
        // w and mirrors it, so a change to the cloth changes both sides alike.
        Placed side(pen, {.x = mirror ? w : 0, .mirror = mirror});
        const Shape cloth = curve({{-8, -6, true}, {58, -6, true}, {46, h * .22}, {24, h * .45}, {16, h * .58, true},
                                   {27, h * .7}, {32, h * .9, true}, {-8, h * .92, true}});
        shadow(pen, cloth, 6, 0, 3, .55);
        // Dark and light reds take turns across the 56 units of the cloth and read as its folds.
        fill(pen, cloth, linear(0, 0, 56, 0, {shade(red, .45), red, light(red, .18), red, shade(red, .35), light(red, .1),
                                              shade(red, .3)}));
        // The golden band lies at h * .56, where the cloth is drawn in to its narrowest, 16 units
        // at h * .58.
        cut(pen, box(-4, h * .56, 25, 9, 1), GOLD, 1.6, 1.4, .7);
    }
}

// The look is called long after this function has returned, so it holds its own copy of the
// quality. That number indexes QUALITY unchecked and must lie within it. At a height of 40 the
// light falls from .95 at the top to .6 at 12 and to nothing at the bottom.
Look edgeGlow(int quality) {        // a soft line of light along the upper edge
    return [=](Pen pen, double w, double h) {
        const Colour colour = QUALITY[quality];
        fill(pen, box(0, 0, w, h), vertical(0, h, {{0, light(colour, .5), .95}, {.3, colour, .6}, {1, colour, 0}}));
    };
}

Look middleGlow(int quality) {
    return [=](Pen pen, double w, double h) {
        const Colour colour = QUALITY[quality];
        Placed here(pen, {w / 2, h / 2});
        // A circle of radius 1 is stretched to the texture, and its gradient with it, so that the
        // light reaches zero at all four edges. At 287 by 300 the half axes become 143.5 and 150.
        // Neither side may be 0, because cairo refuses a scale that cannot be undone.
        cairo_scale(pen, w / 2, h / 2);
        fill(pen, ellipse(0, 0, 1), radial(0, 0, 1, {{0, light(colour, .6), .85}, {.45, colour, .45}, {1, colour, 0}}));
    };
}

void roundPlate(Pen pen, double w, double h) { plate(pen, 4, 3, w - 8, h - 8); }

// A chosen envelope differs in two things: a warmer paper, and a glow where the plain one has a
// shadow. The paper lies 1.6 inside the ink box, and that difference is the dark outline.
void envelope(Pen pen, bool chosen, double w, double h) {
    const Colour paper = chosen ? "#ffe9ae" : "#f3dca6";
    if (chosen) glow(pen, box(8, 7, w - 16, h - 18, 8), 5, .9, "#ffb922");
    else shadow(pen, box(6, 6, w - 12, h - 14, 8), 3, 0, 2, .5);
    fill(pen, box(4, 3, w - 8, h - 10, 9), INK);
    fill(pen, box(5.6, 4.6, w - 11.2, h - 13.2, 8), vertical(0, h, {light(paper, .4), paper}));
    // The flap is handed over as text of x,y points. At 315 by 115 it reads "8,8
    // 157.500000,50.600000 307.000000,8", a fold from both upper corners down to a point just
    // above the middle.
    folds(pen, "8,8 " + std::to_string(w / 2) + "," + std::to_string(h * .44) + " " + std::to_string(w - 8) + ",8", "#b98740", 2,
          .5);
    // The seal keeps its distance of 44 from the right edge whatever the width: at 315 its centre
    // lies at 271.
    cut(pen, ellipse(w - 44, h / 2, 21), "#f3342b", 2.1, 3, 1.2);
    fill(pen, star(w - 44, h / 2, 11, 5), "#9c141e");
}

// Drawn at the size of the whole card; activityTextures cuts it into pieces.
void giftCard(Pen pen, double w, double h) { panel(pen, 4, 3, w - 8, h - 11, {14, true, false}); }

// The name of a gift card under its picture.
Look heading(const std::string& art, const std::string& words) {
    // The icon is looked up once, when the list is made, and the look keeps the result. The ribbon
    // is drawn first so that the picture may overlap it. At a height of 114 the ribbon starts near
    // 64 and the picture is centred near 34.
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
            // This block ends the shift and scale of the picture, so that the words below are
            // placed in the texture's own units.
            Placed here(pen, {w / 2, h * .4, h / 112});
            soft(pen, draw, 3, 1, 3, .5, PICTURE_SHADOW);
            draw(pen);
        }
        text(pen, words, w / 2, h - 14, 18, {.colour = {Colour("#fff4d8")}, .rim = "#280d1c", .rimWidth = 4});
    };
}

void milestone(Pen pen, bool reached, double w, double h) {
    // The shorter side sets the radius and keeps 4 free for the outline: 47 by 48 gives 47 / 2 - 4
    // = 19.5.
    starRow(pen, w / 2, h / 2 - 1, reached, std::min(w, h) / 2 - 4, 0, 1);
}

}  // namespace

std::vector<Texture> cardTextures() {
    std::vector<Texture> all{
        {"ui_yingxiongjiuguan_xinkapai", 287, 368, cardFrame},
        {"ui_didiziriv_beijing", 300, 339, stage},
        {"ui_gongyong_kapaiyuansu1", 56, 56, roundPlate},
        {"ui_mail_envelope_1", 315, 115, [](Pen pen, double w, double h) { envelope(pen, false, w, h); }},
        {"ui_mail_envelope_2", 315, 115, [](Pen pen, double w, double h) { envelope(pen, true, w, h); }},
    };
    // Adds a pair for each quality from 0 to 6, for example ui_yingxiongkapaiguang_0_1 and
    // ui_yingxiongkapaiguang_0_2. QUALITY therefore needs at least seven entries.
    for (int i = 0; i < 7; ++i) {
        const std::string name = "ui_yingxiongkapaiguang_" + std::to_string(i);
        all.push_back({name + "_1", 287, 40, edgeGlow(i)});
        all.push_back({name + "_2", 287, 300, middleGlow(i)});
    }
    return all;
}

std::vector<Texture> activityTextures() {
    // The first three pieces are cut from one card of 318 by 385, so that border and shading run
    // on from piece to piece. The second starts at 28, where the first ends, and the third ends at
    // 321 + 64 = 385. A new card height has to be entered in all three.
    const std::string gift = "ui_activities_diamond_search_";
    std::vector<Texture> all{
        {gift + "kuang1", 318, 28, partOf(0, 0, 318, 385, giftCard)},
        {gift + "kuang2", 318, 307, partOf(0, 28, 318, 385, giftCard)},
        {gift + "kuang3", 318, 64, partOf(0, 321, 318, 385, giftCard)},
        {gift + "kuang4", 318, 23, [](Pen pen, double w, double h) {
             // The gradient spans the full width while the line starts 14 in, so its ends are
             // faint but not quite invisible. At 318 the gold is solid from about 64 to 254.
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

        {"ui_recharge_monthly", 130, 120, pictured("moonCard")},
        {"ui_MYCARD", 130, 120, pictured("card")},
        {"ui_recharge_label_meiri", 66, 30, lettered("每日", {"#ffffcc"}, SANS)},
        {"ui_chongzhijiekou_01", 90, 90, pictured("diamond")},
        {"ui_chongzhijiekou_02", 90, 90, pictured("card purple")},
        {"ui_chongzhijiekou_03", 90, 90, pictured("card")},
        {"ui_chongzhijiekou_04", 90, 90, pictured("moneyBag")},

        {"ui_button_mail", 89, 89, pictured("letter")},
        {"ui_icon_chat1", 48, 48, pictured("speaker")},
        {"ui_icon_ rewards_quest", 80, 80, pictured("gift")},
        {"ui_shangcheng_jinxiangziguan", 110, 100, pictured("chest gold")},
        {"ui_shangcheng_jinxiangzikai", 110, 100, pictured("openChest gold")},
        {"ui_shangcheng_jinxiangzi", 90, 84, pictured("chest gold")},
        {"ui_shangcheng_jinxiangzi1", 90, 84, pictured("openChest gold")},
        {"ui_shangcheng_jinxiangzi2", 90, 84, pictured("chest grey")},

        {"ui_tubiao_rongyu1", 98, 90, pictured("badge blue 3", 1.05)},
        {"ui_tubiao_rongyufenleianniu_zhonglan", 72, 72, pictured("cup")},
        {"ui_tubiao_rongyufenleianniu_didiziriv", 72, 72, pictured("face")},
        {"ui_tubiao_rongyufenleianniu_zhandong", 72, 72, pictured("swords")},
    };
    // The first name ends in a blank, as the tables write it.
    for (int i = 1; i <= 7; ++i) {
        // The same number goes into the name of the texture and into that of the icon, so entry 3
        // shows "diamonds blue 3".
        all.push_back({"ui_Buyingdiamond_tubiao" + std::to_string(i) + (i == 1 ? " " : ""), 130, 120,
                       pictured("diamonds blue " + std::to_string(i), 1.1)});
    }
    // Three leagues of nine steps: the league's badge, and the step written on it.
    for (int league = 1; league <= 3; ++league) {
        const std::string name = "ui_tubiao_duanwei" + std::to_string(league);
        // Leagues 1, 2 and 3 ask for the badges 1, 3 and 5.
        all.push_back({name, 100, 84,
                       [=](Pen pen, double w, double h) { rankBadge(pen, w / 2, h / 2 + 2, league * 2 - 1, 1.16); }});
        for (int step = 1; step <= 9; ++step) {
            // Names join league and step with a dot, as in ui_tubiao_duanwei2.4. The step is
            // captured by value, because the loop is long over when the look draws. With its badge
            // each league adds ten textures.
            all.push_back({name + "." + std::to_string(step), 36, 36, [=](Pen pen, double w, double h) {
                               text(pen, std::to_string(step), w / 2, h / 2, 26,
                                    {.colour = {"#fffbe0", "#ffc233"}, .rim = "#3a1408", .rimWidth = 5});
                           }});
        }
    }
    return all;
}
