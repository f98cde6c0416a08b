// The art of the heroes' screens.
#include "sandbox/content/catalogue/Looks.h"
#include "sandbox/content/places/Scenery.h"

namespace {

// What may lie in an empty place for gear: its picture, dim and all in the blue of the slate.
Look trace(const std::string& art) {
    // The icon is looked up once, when the Look is made, and kept in it by the capture.
    return [=, draw = icon(art)](Pen pen, double w, double h) {
        // The picture is drawn into a group of its own, so that the tint can't reach what already
        // lies on the pen.
        cairo_push_group(pen);
        {
            Placed here(pen, {w / 2, h / 2, std::min(w, h) / 86});
            draw(pen);
        }
        use(pen, "#7f9fd6", .7);
        // ATOP colours only where the picture has left paint and keeps its transparency; the
        // default operator would fill the whole square with blue. Popping the group brings the
        // former operator back.
        cairo_set_operator(pen, CAIRO_OPERATOR_ATOP);
        cairo_paint(pen);
        cairo_pop_group_to_source(pen);
        // Dims the finished picture as a whole. Dimming each part instead would let overlapping
        // parts show through each other.
        cairo_paint_with_alpha(pen, .3);
    };
}

void skillFrame(Pen pen, double w, double h) {
    // An ink ring 6.5 wide, over which the gold runs from 1.8 to 5. That leaves ink of 1.8 outside
    // and 1.5 inside, and the middle stays open for the skill's picture.
    fillBetween(pen, box(0, 0, w, h, 13), box(6.5, 6.5, w - 13, h - 13, 8), INK);
    fillBetween(pen, box(1.8, 1.8, w - 3.6, h - 3.6, 11.5), box(5, 5, w - 10, h - 10, 8.5), goldEdge(0, 0, w / 2, h));
}

// The little theatre that heroes stand on. Its sky cloth is seen until the light of a hero's quality shines.
void stageSky(Pen pen, double w, double h) {
    Clipped inside(pen, box(0, 0, w, h, 10));
    flood(pen, vertical(0, h * .8, {"#2149a4", "#5497dd", "#b5e2f1"}));
    fan(pen, w / 2, h * .46, 400, {14, .22, .1}, "#fffacc", .13);
}

void farKeep(Pen pen, double x, double y) {
    const Colour wall = "#80a4f7", roof = "#536ed3";
    // Left, right and top of each tower, with up being negative. All of them reach down to 20,
    // where the hills drawn afterwards cover their feet. Keep the gaps under 5: the roofs overhang
    // by 2.5 on each side and so close them.
    const double towers[][3] = {{-30, -18, -34}, {-14, 3, -54}, {7, 19, -42}, {22, 35, -30}};
    Placed here(pen, {x, y});
    for (const auto& [left, right, top] : towers) {
        fill(pen, box(left, top, right - left, 20 - top), linear(left, 0, right, 0, {light(wall, .3), wall}));
        fill(pen, polygon({{left - 2.5, top}, {(left + right) / 2, top - 19}, {right + 2.5, top}}), roof);
    }
}

void stageHills(Pen pen, double w, double h) {
    const Colour far = "#669ce1", near = "#3f74c5";
    // The far hills come first, so that the near ones and their shadow fall over them.
    for (auto [top, colour] : {std::pair(.68, far), {.745, near}}) {
        // Runs 10 past both sides, which keeps the rims and shadows of its ends out of sight; the
        // clip in stageScenery cuts them off.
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
}

void stageBoards(Pen pen, double w, double h) {
    const Shape floor =
        curve({{-10, h, true}, {-10, h * .8, true}, {w / 2, h * .775}, {w + 10, h * .8, true}, {w + 10, h, true}});
    shadow(pen, floor, 5, 0, -3, .5);
    fill(pen, floor, vertical(h * .78, h, {"#e7994b", "#934d22"}));
    Clipped boards(pen, floor);
    // The lines are 20 apart at the back and 34 at the front, which makes the boards run towards
    // the viewer. They start above the floor's edge and are trimmed by the clip.
    for (int i = -8; i <= 8; ++i)
        line(pen, {{w / 2 + i * 20, h * .76}, {w / 2 + i * 34, h}}, "#703618", 1.3, .6);
    flood(pen, radial(w / 2, h * .88, w * .42, {{0, "#fff6b9", .55}, {1, "#fff6b9", 0}}));
}

void stageCurtains(Pen pen, double w, double h) {
    const Colour red = "#942248";
    // Only the free edge of the curtain, from top to bottom. It serves twice: closed by two points
    // beyond the side it becomes the cloth, and left open and scaled it becomes the folds.
    const Outline hem{{58, -6, true}, {46, h * .22}, {24, h * .45}, {16, h * .58, true}, {27, h * .7}, {32, h * .9, true}};
    Outline edge = hem;
    edge.insert(edge.end(), {{-8, h * .92, true}, {-8, -6, true}});
    for (bool mirror : {false, true}) {
        // The mirrored side starts from x = w, so the same numbers draw the right curtain. Each
        // pass ends its own placement before the next begins.
        Placed side(pen, {.x = mirror ? w : 0, .mirror = mirror});
        shadow(pen, curve(edge), 6, 0, 3, .55);
        fill(pen, curve(edge), linear(0, 0, 56, 0, {shade(red, .35), red, light(red, .1)}));
        for (double part : {.28, .55, .8}) {
            line(pen, hem.scaled(part), shade(red, .5), 2.6, .7);
            line(pen, hem.scaled(part).moved(2.6, 0), light(red, .3), 1.2, .6);
        }
        cut(pen, box(-4, h * .56, 25, 9, 1), GOLD, 1.6, 1.4, .7);
    }
    constexpr int swags = 6;
    for (int i = 0; i < swags; ++i) {
        // Half a swag's width is .56 of its share instead of .5, so neighbours overlap: at a width
        // of 300 each has 50 and is 56 wide.
        const Shape swag = ellipse((i + .5) * w / swags, 10, w / swags * .56, 26);
        shadow(pen, swag, 3, 0, 3, .45);
        fill(pen, swag, vertical(0, 36, {shade(red, .4), light(red, .12)}));
        stroke(pen, swag, GOLD, 2.4);
    }
}

// What stands before the sky.
void stageScenery(Pen pen, double w, double h) {
    // The hills, boards and curtains all reach past the edges and rely on this clip. The order
    // below is from back to front, and the curtains must stay last.
    Clipped inside(pen, box(0, 0, w, h, 10));
    cloud(pen, w * .27, h * .4, .34, 4);
    cloud(pen, w * .76, h * .5, .3, 8);
    farKeep(pen, w * .745, h * .7);
    stageHills(pen, w, h);
    stageBoards(pen, w, h);
    stageCurtains(pen, w, h);
}

// Sky and scenery in one picture. The two are also listed separately in textures(), so that the
// light of a quality can go between them.
void stage(Pen pen, double w, double h) {
    stageSky(pen, w, h);
    stageScenery(pen, w, h);
}

// A four-pointed glint in a little light of its own.
void glint(Pen pen, double x, double y, double size, Colour colour) {
    // The halo fades to the same colour at no opacity, so its rim leaves no visible edge.
    fill(pen, ellipse(x, y, size * 1.5), radial(x, y, size * 1.5, {{0, colour, .7}, {1, colour, 0}}));
    fill(pen, star(x, y, size, size * .26, 4), WHITE, .95);
}

// The light of a quality along the upper edge of a card and round its corners. The better the hero, the more it glints.
Look edgeGlow(int quality) {
    return [=](Pen pen, double w, double h) {
        const Colour colour = QUALITY[quality], pale = mix(colour, WHITE, .55);
        const double strength = quality == 0 ? .35 : 1;  // much white looks like fog
        // Twice as high as the texture, so the card's lower edge lies outside and gets no light:
        // at 84 the shape ends at 168.
        const Shape card = box(0, 0, w, 2 * h, 7);
        Clipped inside(pen, card);
        // The three layers are gathered first and faded together by the mask below, which reaches
        // nothing at the bottom edge; otherwise the stroke down the sides would end abruptly.
        cairo_push_group(pen);
        flood(pen, vertical(0, h * .45, {{0, pale, .7 * strength}, {.3, colour, .4 * strength}, {1, colour, 0}}));
        innerShadow(pen, card, 12, 4, 0, strength, colour);
        stroke(pen, card, pale, 5);
        cairo_pop_group_to_source(pen);
        cairo_mask(pen, vertical(0, h, {{0, WHITE}, {.35, WHITE, .9}, {1, WHITE, 0}}).gradient.get());

        Dice dice(3);
        // Quality 0 has no glints and never divides by pairs; quality 6 has twelve. Each pair lies
        // equally far from both sides, at 34 and 74 for quality 2, but each glint rolls its own
        // height and size.
        const int pairs = quality;
        for (int i = 0; i < pairs; ++i) {
            const double fromSide = 14 + 80. * (i + .5) / pairs;
            for (double x : {fromSide, w - fromSide}) {
                const double y = dice.uniform(12, h * .62);
                glint(pen, x, y, dice.uniform(3.5, 7), pale);
            }
        }
    };
}

// The qualities' colours, the first two softened: white would be no sky, and the pure green glares.
constexpr Colour QUALITY_SKY[] = {"#9dbbd2", "#4fbf62", QUALITY[2], QUALITY[3], QUALITY[4], QUALITY[5], QUALITY[6]};

// The sky behind a hero. It covers the scene's own, since two colours that shine through each other turn brown.
Look middleGlow(int quality) {
    return [=](Pen pen, double w, double h) {
        const Colour colour = QUALITY_SKY[quality];
        // At 287 by 300 the reach is 204 and the corners are about 208 away, so the gradient
        // darkens nearly up to them.
        const double x = w / 2, y = h * .5, reach = h * .68;
        Clipped inside(pen, box(0, 0, w, h, 6));
        flood(pen, radial(x, y, reach,
                          {{0, mix(colour, WHITE, .9)}, {.3, mix(colour, WHITE, .55)}, {.62, colour}, {1, shade(colour, .5)}}));
        fan(pen, x, y, h, {.count = 14, .turn = .1}, radial(x, y, reach, {{0, WHITE, .5}, {1, WHITE, .06}}));
    };
}

// On the card of a hero who stands in the formation.
void battleTag(Pen pen, double w, double h) {
    cut(pen, polygon({{2, 3}, {w - 2, 3}, {w - 2, h - 4}, {2, h - 4}, {5.5, h / 2}}), "#3f9c2a", 1.5, 1.8, .8);
    text(pen, "上阵", w / 2 + 2, h / 2 - 1, 15);
}

// Passes the texture's own proportions as the flatness, 28 / 130 or about .22, so the shadow
// follows its size.
void footShadow(Pen pen, double w, double h) { groundShadow(pen, w / 2, h / 2, w / 2 - 1, h / w, FIGURE_SHADOW); }

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_yingxiongkapai_yingxiongmingdi", 293, 68, titled()},
        {"ui_button_shuxingchakananniu", 60, 60, roundIcon("magnifier")},
        {"ui_atlas_bottom", 108, 112, heroSlot(false)},
        {"ui_atlas_bottom_hero_zhezhao", 108, 112,
         [](Pen pen, double w, double h) { fill(pen, box(2, 2, w - 4, h - 4, 12), "#050a1e", .62); }},
        {"ui_hero_icon_kuang", 84, 84, skillFrame},
        {"ui_yingxiongxingjie", 30, 30, loneStar(true, 12.5)},
        {"ui_hero_star_missing", 30, 30, loneStar(false, 12.5)},
        {"ui_hero_in_battle", 42, 26, battleTag},
        {"ui_hero_shadow", 130, 28, footShadow},
        {"ui_didiziriv_beijing", 300, 339, stage},
        {"ui_hero_stage_back", 296, 284, stageSky},
        {"ui_hero_stage_front", 312, 300, framedScene(stageScenery)},
        {"ui_hero_stage_ribbon", 250, 60, blankRibbon(196, 38)},
        {"ui_hero_bar", 60, 26, trough},
    };
    // The order is part of the names: sword becomes number 1 and sabre number 7.
    const char* gear[] = {"sword", "axe", "hammer", "bow", "staff", "dagger", "sabre"};
    for (int i = 1; i <= 7; ++i) {
        all.push_back({"ui_yingxiongshengdian_wuqikuangbiaozhi" + std::to_string(i), 90, 90, trace(gear[i - 1])});
    }
    for (auto [sort, art] : {std::pair("13", "necklace"), {"14", "ring"}, {"15", "bracelet"}, {"21", "relic"}}) {
        all.push_back({std::string("ui_yingxiongshengdian_wuqikuangbiaozhi") + sort, 90, 90, trace(art)});
    }
    // One pair of lights for each quality from 0 to 6. The bound must not exceed the entries of
    // QUALITY_SKY, which middleGlow indexes unchecked when it draws.
    for (int i = 0; i < 7; ++i) {
        const std::string name = "ui_yingxiongkapaiguang_" + std::to_string(i);
        all.push_back({name + "_1", 287, 84, edgeGlow(i)});
        all.push_back({name + "_2", 287, 300, middleGlow(i)});
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_heroes", textures};

}  // namespace
