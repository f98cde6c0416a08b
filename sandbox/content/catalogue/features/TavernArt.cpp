// The art of the tavern.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// What the window shows until the light of a hero's quality shines through it.
void nightSky(Pen pen, double w, double h) {
    Clipped inside(pen, box(0, 0, w, h, 10));
    // The gradient ends at 70 % of the height; below that the sky keeps the last colour.
    flood(pen, vertical(0, h * .7, {"#16245e", "#2d4a9c", "#6a6fc0"}));
    // A fixed seed puts the stars in the same places at each drawing. x is drawn before y, and
    // swapping the two would move them all.
    Dice dice(9);
    for (int i = 0; i < 30; ++i) {
        const double x = dice.uniform(0, w), y = dice.uniform(0, h * .6);
        fill(pen, star(x, y, 3.4, 1, 4), LAMP_LIGHT, .8);
    }
}

void planks(Pen pen, double w, double h) {
    const Colour wood = "#7a4526";
    constexpr int count = 8;
    Dice dice(5);
    for (int i = 0; i < count; ++i) {
        const Colour colour = tone(wood, dice.uniform(-.14, .06));
        const double x = i * w / count;
        // Each plank is one unit too wide, so that no gap shows at the seam; the next plank covers
        // the excess.
        fill(pen, box(x, 0, w / count + 1, h), vertical(0, h, {shade(colour, .45), colour, shade(colour, .25)}));
        line(pen, {{x, 0}, {x, h}}, shade(wood, .6), 1.6, .8);
    }
}

// The taproom's wall, with an open window on the hills.
void wallWithWindow(Pen pen, double w, double h) {
    constexpr double width = 176, height = 176;
    const double x = w / 2, sill = h * .73;
    // The arch stands on the sill. Its sides rise 88 and a half circle of radius 88 closes it, so
    // with h = 300 it runs from 219 up to 43.
    const Shape opening = arch(x, sill, width, height);
    planks(pen, w, h);
    shadow(pen, opening, 7, 0, 3, .7);
    {
        Clipped inside(pen, opening);
        // This erases the planks and the shadow inside the arch down to full transparency, so that
        // a picture laid behind shows through. The hills have to come after it and the wall before
        // it.
        flood(pen, WHITE, CAIRO_OPERATOR_CLEAR);
        fill(pen, ellipse(x - 52, sill + 14, 76, 44), "#3d54a8");
        fill(pen, ellipse(x + 60, sill + 18, 72, 42), "#27377e");
    }
    // The frame is centred on the opening's edge and so covers the border between wall and hole.
    stroke(pen, opening, shade(WOOD, .55), 11);
    stroke(pen, opening, light(WOOD, .15), 6);
    cut(pen, box(x - width / 2 - 12, sill - 3, width + 24, 11, 3), WOOD, 0, 3, 1.2);
}

void barrel(Pen pen, double x, double y) {
    // x and y give the middle of the barrel's foot; the body rises 62 from there.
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
    // The handle comes before the mug, which hides its inner side. Gold of 3 on ink of 6 leaves a
    // dark rim of 1.5 on either side.
    stroke(pen, ellipse(10, -11, 6, 7), INK, 6);
    stroke(pen, ellipse(10, -11, 6, 7), GOLD, 3);
    cut(pen, box(-10, -22, 20, 22, 3), GOLD, 1.5, 3, 1);
    cut(pen, together({ellipse(-6, -23, 6), ellipse(1, -26, 7), ellipse(7, -22, 5)}), "#fffaea", 1.4, 1.5, .6);
}

void lantern(Pen pen, double x, double y) {
    // The points are marked as corners, so that the bracket stays angular.
    line(pen, {{x + 30, y - 34, true}, {x, y - 34, true}, {x, y - 16, true}}, INK, 3);
    fill(pen, ellipse(x, y, 46), radial(x, y, 46, {{0, "#ffd76a", .6}, {1, "#ffb72c", 0}}));
    cut(pen, box(x - 9, y - 12, 18, 24, 4), "#ffe46c", 1.6, 2, 1);
    cut(pen, polygon({{x - 12, y - 11}, {x, y - 21}, {x + 12, y - 11}}), DARK_LEATHER, 1.5, 1.5, .7);
    cut(pen, box(x - 11, y + 10, 22, 5, 2), DARK_LEATHER, 1.5, 1.5, .7);
}

// The wall, the floor with its rug, the furniture, and bunting under the beam.
void boothFront(Pen pen, double w, double h) {
    const Colour rug = "#9c2440", pennants[] = {RED_CLOTH, GOLD, BLUE_CLOTH};
    Clipped inside(pen, box(0, 0, w, h, 10));
    // The scene is built from back to front. The wall goes first because it clears its window,
    // which would also wipe out things already standing there.
    wallWithWindow(pen, w, h);
    const Shape floor = box(-10, h * .8, w + 20, h);
    shadow(pen, floor, 5, 0, -3, .55);
    fill(pen, floor, vertical(h * .8, h, {"#c9813f", "#7d4120"}));
    // The seams are 24 apart at the wall and 38 at the front, which makes the floor run towards
    // the viewer.
    for (int i = -7; i <= 7; ++i)
        line(pen, {{w / 2 + i * 24, h * .8}, {w / 2 + i * 38, h}}, "#5e2c14", 1.3, .6);
    cut(pen, ellipse(w / 2, h - 27, 88, 19), rug, 0, 2, 1);
    stroke(pen, ellipse(w / 2, h - 27, 79, 14.5), GOLD, 1.8, .85);

    barrel(pen, 28, h - 42);
    // The barrel stands at h - 42 and is 62 high, so its top is at h - 104; the mug's foot sits on
    // it at h - 105.
    foamingMug(pen, 29, h - 105);
    barrel(pen, w - 20, h - 34);
    lantern(pen, w - 26, 132);

    constexpr int pennantCount = 9;
    for (int i = 0; i < pennantCount; ++i) {
        const double x = (i + .5) * w / pennantCount;
        cut(pen, polygon({{x - 13, 14}, {x + 13, 14}, {x, 30}}), shade(pennants[i % 3], .15), 0, 2.5, .8);
    }
    // The beam reaches down to 16 and the pennants start at 14, so it has to come later to hide
    // their upper edges.
    const Shape beam = box(-4, -4, w + 8, 20);
    shadow(pen, beam, 3, 0, 2, .6);
    cut(pen, beam, DARK_LEATHER, 0, 3, 1);
}

std::vector<Texture> textures() {
    return {
        {"ui_tavern_booth_back", 282, 320, nightSky},
        {"ui_tavern_booth_front", 298, 336, framedScene(boothFront)},
        {"ui_tavern_recruited", 180, 96, stamped("已招募", "#c8281e")},
    };
}

const ListedAtlas atlas{"ui/ui_tavern", textures};

}  // namespace
