// The art of the tavern.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void cardFrame(Pen pen, double w, double h) { pictureFrame(pen, 3, 2, w - 6, h - 7, {SLATE[0], SLATE[2]}, .9); }

// The taproom's wall of planks, behind the light of a hero's quality.
void boothWall(Pen pen, double w, double h) {
    const Colour plank = "#7a4526";
    constexpr int planks = 8;
    Clipped inside(pen, box(0, 0, w, h, 10));
    Dice dice(5);
    for (int i = 0; i < planks; ++i) {
        const Colour colour = tone(plank, dice.uniform(-.14, .06));
        const double x = i * w / planks;
        fill(pen, box(x, 0, w / planks + 1, h), vertical(0, h, {shade(colour, .45), colour, shade(colour, .25)}));
        line(pen, {{x, 0}, {x, h}}, shade(plank, .6), 1.6, .8);
    }
}

void nightWindow(Pen pen, double x, double sill) {
    const Shape opening = arch(x, sill, 150, 168);
    shadow(pen, opening, 5, 0, 3, .6);
    fill(pen, opening, vertical(sill - 168, sill, {"#16245e", "#2d4a9c", "#6a6fc0"}));
    {
        Clipped inside(pen, opening);
        Dice dice(9);
        for (int i = 0; i < 18; ++i) {
            const double starX = x + dice.uniform(-72, 72), starY = sill - dice.uniform(36, 160);
            fill(pen, star(starX, starY, 3.4, 1, 4), LAMP_LIGHT, .8);
        }
        fill(pen, ellipse(x - 40, sill + 12, 70, 44), "#27377e");
        fill(pen, ellipse(x + 52, sill + 16, 66, 42), "#1c2a66");
    }
    stroke(pen, opening, shade(WOOD, .45), 10);
    stroke(pen, opening, light(WOOD, .15), 6);
    cut(pen, box(x - 88, sill - 3, 176, 11, 3), WOOD, 0, 3, 1.2);
}

void boothBack(Pen pen, double w, double h) {
    boothWall(pen, w, h);
    nightWindow(pen, w / 2, h * .7);
}

void barrel(Pen pen, double x, double y) {
    Placed here(pen, {x, y});
    const Shape body = curve("-20,-62! 20,-62! 26,-31 20,0! -20,0! -26,-31");
    shadow(pen, body, 4, 2, 3, .55);
    cut(pen, body, "#a8652e", 1.6, 5, 1.2);
    folds(pen, "-8,-62 -11,-31 -8,0/8,-62 11,-31 8,0", shade("#a8652e", .4));
    for (double hoop : {-52, -16})
        cut(pen, box(-25, hoop, 50, 6, 2), "#6c7a8c", 1.2, 1.5, .7);
}

void foamingMug(Pen pen, double x, double y) {
    Placed here(pen, {x, y});
    stroke(pen, ellipse(10, -11, 6, 7), INK, 6);
    stroke(pen, ellipse(10, -11, 6, 7), GOLD, 3);
    cut(pen, box(-10, -22, 20, 22, 3), GOLD, 1.5, 3, 1);
    cut(pen, together({ellipse(-6, -23, 6), ellipse(1, -26, 7), ellipse(7, -22, 5)}), "#fffaea", 1.4, 1.5, .6);
}

void lantern(Pen pen, double x, double y) {
    line(pen, {{x, 0}, {x, y - 16}}, INK, 2);
    fill(pen, ellipse(x, y, 46), radial(x, y, 46, {{0, "#ffd76a", .6}, {1, "#ffb72c", 0}}));
    cut(pen, box(x - 9, y - 12, 18, 24, 4), "#ffe46c", 1.6, 2, 1);
    cut(pen, polygon({{x - 12, y - 11}, {x, y - 21}, {x + 12, y - 11}}), DARK_LEATHER, 1.5, 1.5, .7);
    cut(pen, box(x - 11, y + 10, 22, 5, 2), DARK_LEATHER, 1.5, 1.5, .7);
}

// The floor with its rug, the furniture, and bunting under the beam.
void boothFront(Pen pen, double w, double h) {
    const Colour rug = "#9c2440", pennants[] = {RED_CLOTH, GOLD, BLUE_CLOTH};
    Clipped inside(pen, box(0, 0, w, h, 10));
    const Shape floor = box(-10, h * .8, w + 20, h);
    shadow(pen, floor, 5, 0, -3, .55);
    fill(pen, floor, vertical(h * .8, h, {"#c9813f", "#7d4120"}));
    for (int i = -7; i <= 7; ++i)
        line(pen, {{w / 2 + i * 24, h * .8}, {w / 2 + i * 38, h}}, "#5e2c14", 1.3, .6);
    cut(pen, ellipse(w / 2, h - 27, 88, 19), rug, 0, 2, 1);
    stroke(pen, ellipse(w / 2, h - 27, 79, 14.5), GOLD, 1.8, .85);

    barrel(pen, 28, h - 42);
    foamingMug(pen, 29, h - 105);
    barrel(pen, w - 20, h - 34);
    lantern(pen, w - 30, 122);

    constexpr int pennantCount = 9;
    for (int i = 0; i < pennantCount; ++i) {
        const double x = (i + .5) * w / pennantCount;
        cut(pen, polygon({{x - 13, 14}, {x + 13, 14}, {x, 35}}), shade(pennants[i % 3], .15), 0, 2.5, .8);
    }
    const Shape beam = box(-4, -4, w + 8, 20);
    shadow(pen, beam, 3, 0, 2, .6);
    cut(pen, beam, DARK_LEATHER, 0, 3, 1);
}

std::vector<Texture> textures() {
    return {
        {"ui_wenzi_shuaxin", 70, 34, lettered("刷新", {"#ffffcc"}, SANS)},
        {"ui_yingxiongjiuguan_xinkapai", 287, 368, cardFrame},
        {"ui_tavern_booth_back", 282, 320, boothBack},
        {"ui_tavern_booth_front", 298, 336, framedScene(boothFront)},
        {"ui_tavern_recruited", 180, 96, stamped("已招募", "#c8281e")},
    };
}

const ListedAtlas atlas{"ui/ui_tavern", textures};

}  // namespace
