// The art of the heroes' screens.
#include "sandbox/content/catalogue/Looks.h"
#include "sandbox/content/places/Scenery.h"

namespace {

// What may lie in an empty place for gear: its outline, dim.
Look trace(const std::string& art) {
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        cairo_push_group(pen);
        {
            Placed here(pen, {w / 2, h / 2, std::min(w, h) / 86});
            draw(pen);
        }
        cairo_pattern_t* outline = cairo_pop_group(pen);
        cairo_set_source_rgba(pen, .45, .6, .85, .3);
        cairo_mask(pen, outline);
        cairo_pattern_destroy(outline);
    };
}

void skillFrame(Pen pen, double w, double h) {
    fillBetween(pen, box(0, 0, w, h, 13), box(6.5, 6.5, w - 13, h - 13, 8), INK);
    fillBetween(pen, box(1.8, 1.8, w - 3.6, h - 3.6, 11.5), box(5, 5, w - 10, h - 10, 8.5), goldEdge(0, 0, w / 2, h));
}

// The little theatre that heroes stand on. Behind the light of a hero's quality hangs the sky cloth.
void stageSky(Pen pen, double w, double h) {
    Clipped inside(pen, box(0, 0, w, h, 10));
    flood(pen, vertical(0, h * .8, {"#2149a4", "#5497dd", "#b5e2f1"}));
    fan(pen, w / 2, h * .46, 400, {14, .22, .1}, "#fffacc", .13);
}

void farKeep(Pen pen, double x, double y) {
    const Colour wall = "#80a4f7", roof = "#536ed3";
    const double towers[][3] = {{-30, -18, -34}, {-14, 3, -54}, {7, 19, -42}, {22, 35, -30}};
    Placed here(pen, {x, y});
    for (auto [left, right, top] : towers) {
        fill(pen, box(left, top, right - left, 20 - top), linear(left, 0, right, 0, {light(wall, .3), wall}));
        fill(pen, polygon({{left - 2.5, top}, {(left + right) / 2, top - 19}, {right + 2.5, top}}), roof);
    }
}

// Before that light stand clouds, hills, the boards and the curtains.
void stageScenery(Pen pen, double w, double h) {
    const Colour red = "#842245", far = "#669ce1", near = "#3f74c5";
    Clipped inside(pen, box(0, 0, w, h, 10));
    cloud(pen, w * .27, h * .4, .34, 4, .85);
    cloud(pen, w * .76, h * .5, .3, 8, .85);
    farKeep(pen, w * .745, h * .7);
    for (auto [top, colour] : {std::pair(.68, far), {.745, near}}) {
        const Shape hill = curve({{-10, h, true},
                                  {-10, h * top, true},
                                  {w * .2, h * (top - .05)},
                                  {w * .45, h * (top + .02)},
                                  {w * .75, h * (top - .06)},
                                  {w + 10, h * top, true},
                                  {w + 10, h, true}});
        shadow(pen, hill, 5, 0, -2, .35);
        fill(pen, hill, vertical(h * .6, h, {colour, shade(colour, .3)}));
        uncovered(pen, hill, 1, 2, light(colour, .7), .7);
    }
    const Shape floor =
        curve({{-10, h, true}, {-10, h * .8, true}, {w / 2, h * .775}, {w + 10, h * .8, true}, {w + 10, h, true}});
    shadow(pen, floor, 5, 0, -3, .5);
    fill(pen, floor, vertical(h * .78, h, {"#e7994b", "#934d22"}));
    {
        Clipped boards(pen, floor);
        for (int i = -8; i < 9; ++i)
            line(pen, {{w / 2 + i * 20, h * .76}, {w / 2 + i * 34, h}}, "#703618", 1.3, .6);
        flood(pen, radial(w / 2, h * .88, w * .42, {{0, "#fff6b9", .55}, {1, "#fff6b9", 0}}));
    }
    for (bool mirror : {false, true}) {
        Placed side(pen, {.x = mirror ? w : 0, .mirror = mirror});
        const Shape cloth = curve({{-8, -6, true},
                                   {58, -6, true},
                                   {46, h * .22},
                                   {24, h * .45},
                                   {16, h * .58, true},
                                   {27, h * .7},
                                   {32, h * .9, true},
                                   {-8, h * .92, true}});
        shadow(pen, cloth, 6, 0, 3, .55);
        fill(pen, cloth,
             linear(0, 0, 56, 0, {shade(red, .45), red, light(red, .18), red, shade(red, .35), light(red, .1), shade(red, .3)}));
        cut(pen, box(-4, h * .56, 25, 9, 1), GOLD, 1.6, 1.4, .7);
    }
    constexpr int swags = 6;
    for (int i = 0; i < swags; ++i) {
        const Shape swag = ellipse((i + .5) * w / swags, 10, w / swags * .56, 26);
        shadow(pen, swag, 3, 0, 3, .45);
        fill(pen, swag, vertical(0, 36, {shade(red, .4), light(red, .12)}));
        stroke(pen, swag, GOLD, 2.4);
    }
}

void stage(Pen pen, double w, double h) {
    stageSky(pen, w, h);
    stageScenery(pen, w, h);
}

Look edgeGlow(int quality) {  // a soft line of light along the upper edge
    return [=](Pen pen, double w, double h) {
        const Colour colour = QUALITY[quality];
        fill(pen, box(0, 0, w, h), vertical(0, h, {{0, light(colour, .5), .95}, {.3, colour, .6}, {1, colour, 0}}));
    };
}

Look middleGlow(int quality) {
    return [=](Pen pen, double w, double h) {
        const Colour colour = QUALITY[quality];
        Placed here(pen, {w / 2, h / 2});
        cairo_scale(pen, w / 2, h / 2);
        fill(pen, ellipse(0, 0, 1), radial(0, 0, 1, {{0, light(colour, .6), .85}, {.45, colour, .45}, {1, colour, 0}}));
    };
}

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_yingxiongshengdian_wenzikuang1", 40, 80, partOf(0, 0, 300, 80, smallPanel)},
        {"ui_yingxiongshengdian_wenzikuang2", 220, 80, partOf(40, 0, 300, 80, smallPanel)},
        {"ui_yingxiongshengdian_wenzikuang3", 40, 80, partOf(260, 0, 300, 80, smallPanel)},
        {"ui_yingxiongkapai_yingxiongmingdi", 293, 68, titled()},
        {"ui_button_shuxingchakananniu", 60, 60, roundIcon("magnifier")},
        {"ui_button_hero_heti", 150, 64, pressed(SLATE_BUTTON, "遣散")},
        {"ui_atlas_bottom", 108, 112, heroSlot(false)},
        {"ui_atlas_bottom_hero_zhezhao", 108, 112,
         [](Pen pen, double w, double h) { fill(pen, box(2, 2, w - 4, h - 4, 12), "#050a1e", .62); }},
        {"ui_hero_icon_kuang", 84, 84, skillFrame},
        {"ui_chenghao_zhuangbei", 90, 90, trace("relic gold 3")},
        {"ui_yingxiongxingjie", 30, 30, loneStar(true, 12.5)},
        {"ui_atlas_stars", 150, 36, roundPlate},
        {"ui_didiziriv_beijing", 300, 339, stage},
        {"ui_hero_stage_back", 296, 284, stageSky},
        {"ui_hero_stage_front", 312, 300, framedScene(stageScenery)},
        {"ui_hero_stage_ribbon", 250, 60, blankRibbon(196, 38)},
        {"ui_hero_bar", 60, 26, trough},
        {"ui_gongyong_kapaiyuansu1", 56, 56, discPlate},
    };
    const char* gear[] = {"sword", "axe", "hammer", "bow", "staff", "dagger", "sabre"};
    for (int i = 1; i <= 7; ++i) {
        all.push_back({"ui_yingxiongshengdian_wuqikuangbiaozhi" + std::to_string(i), 90, 90, trace(gear[i - 1])});
    }
    for (auto [sort, art] : {std::pair("13", "necklace"), {"14", "ring"}, {"15", "bracelet"}, {"21", "relic"}}) {
        all.push_back({std::string("ui_yingxiongshengdian_wuqikuangbiaozhi") + sort, 90, 90, trace(art)});
    }
    for (int i = 0; i < 7; ++i) {
        const std::string name = "ui_yingxiongkapaiguang_" + std::to_string(i);
        all.push_back({name + "_1", 287, 40, edgeGlow(i)});
        all.push_back({name + "_2", 287, 300, middleGlow(i)});
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_heroes", textures};

}  // namespace
