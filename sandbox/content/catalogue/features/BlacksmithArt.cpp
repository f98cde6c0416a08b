// The art of the blacksmith.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// A shining rim with a tick, over the frame of a chosen item.
void chosenRim(Pen pen, double w, double h) {
    // The rim is kept as a Drawing because it is drawn twice: first through soft in yellow, then
    // plainly on top, so that the sharp line stays readable over its own shine.
    const Drawing rim = [=](Pen onto) { stroke(onto, box(7, 7, w - 14, h - 14, 8), CHOSEN_ROW, 4); };
    soft(pen, rim, 3, 0, 0, 1, STAR_YELLOW);
    rim(pen);
    // Counted from the lower right corner, so at 100 by 100 the tick is centred on 79, 79.
    tick(pen, w - 21, h - 21, .8);
}

// Turns the right-hand arrow by a quarter. The turn swings the drawing to the left of its origin,
// so the origin is first moved to the right edge; width and height change places too, and a
// texture of 44 by 40 asks for an arrow of 40 by 44.
void arrowDown(Pen pen, double w, double h) {
    Placed turned(pen, {.x = w, .turn = TURN / 4});
    arrowRight(pen, GOLD, h, w);
}

// The smithy's wall of dark bricks, sunk into the panel and warmed by the fire at one place. `furniture` stands before it.
Look workshop(Point fire, Drawing furniture = {}) {
    // Fire and furniture are captured by value, since the Look is called long after the arguments
    // of workshop are gone.
    return [=](Pen pen, double w, double h) {
        constexpr double brickWidth = 52, brickHeight = 24;
        const Colour brick = "#22345a", ember = "#ff7a1a";
        const Shape room = box(0, 0, w, h, 8);
        Clipped inside(pen, room);
        flood(pen, "#0f1b35");
        // Made anew from the same number in each drawing, so the bricks' shades don't depend on
        // what was drawn before.
        Dice chance(7);
        for (int course = 0; course * brickHeight < h; ++course) {
            // Odd courses begin half a brick to the left, at -26, so that the joints are
            // staggered; the clip cuts off what sticks out.
            for (double x = course % 2 ? -brickWidth / 2 : 0; x < w; x += brickWidth) {
                const Shape stone = box(x + 1.2, course * brickHeight + 1.2, brickWidth - 2.4, brickHeight - 2.4, 4);
                fill(pen, stone, shade(brick, chance.uniform(0, .3)), .62);
                uncovered(pen, stone, .7, 1.2, light(brick, .3), .14);
            }
        }
        // Laid over the bricks but under the furniture, so the fire tints the wall alone. The
        // shadow and edge that follow must come last, to frame the furniture as well.
        flood(pen, radial(fire.x, fire.y, 200, {{0, ember, .42}, {.45, ember, .14}, {1, ember, 0}}));
        if (furniture) furniture(pen);
        innerShadow(pen, room, 9, 5, 2, .7, "#051025");
        stroke(pen, room, "#051025", 3);
    };
}

// An anvil on its stump, which stands on x, y; 96 high at scale 1.
void anvilOnStump(Pen pen, double x, double y, double scale) {
    Placed here(pen, {x, y, scale});
    groundShadow(pen, 0, 0, 52, .2, FIGURE_SHADOW);
    cut(pen, curve("-30,-40! 30,-40! 32,-14 38,0! 0,4 -38,0! -32,-14"), WOOD, 2.2, 6, 1.4);
    folds(pen, "-17,-34 -18,-18 -21,-2 / 1,-30 0,-14 2,0 / 18,-35 18,-20 22,-4", shade(WOOD, .35));
    cut(pen, ellipse(0, -40, 30, 6), light(WOOD, .4), 1.8, 0, 0);
    cut(pen, curve("-50,-96! 36,-96! 36,-91! 60,-91! 44,-76 16,-70! 14,-56 28,-42! -28,-42! -14,-56 -16,-70! -42,-78"), "#6c7a93",
        2.2, 5, 1.6);
    fill(pen, box(-44, -94, 76, 4, 2), WHITE, .35);
}

// Everything below y.
void floorFrom(Pen pen, double y) {
    // Wider than any panel here, which is 442 across; the clip set by workshop trims the rest, so
    // call this only inside one.
    constexpr double farEnough = 500;
    fill(pen, box(0, y, farEnough, farEnough), vertical(y, y + 40, {"#3b3552", "#181c38"}));
    fill(pen, box(0, y, farEnough, 2), LAMP_LIGHT, .22);
}

void propped(Pen pen, const std::string& art, Place place) {
    Placed here(pen, place);
    icon(art)(pen);
}

// The furnace in whose mouth the product lies, between an anvil and a heap of stock.
void furnaceCorner(Pen pen) {
    // These fit the panel of 442 by 304: 221 is half its width. The fire given to workshop in
    // textures() repeats the 221, so move both together.
    constexpr double middle = 221, floor = 280;
    const Colour stone = "#6b6f8c";
    const Shape mouth = arch(middle, floor, 140, 134);
    glow(pen, mouth, 16, .5, "#ff7a01");
    stroke(pen, mouth, INK, 26);
    stroke(pen, mouth, stone, 21);
    // Seven joints from -90 to 90 degrees in steps of 30. They turn about floor - 64, the centre
    // of the arch's round top: 134 high less its radius of 70.
    for (int joint = 0; joint <= 6; ++joint) {
        Placed turned(pen, {middle, floor - 64, 1, TURN / 12 * (joint - 3)});
        line(pen, "0,-70 0,-80", shade(stone, .5), 1.8);
    }
    stroke(pen, mouth, INK, 4);
    // Covers the inner halves of the strokes above, which leaves the stone ring standing outside
    // the mouth only.
    fill(pen, mouth, radial(middle, floor - 10, 135, {"#fff692", "#ff9e16", "#d8380c", "#4e141e"}));
    {
        Clipped inside(pen, mouth);
        const Outline flames = "-72,4! -70,-52! -58,-30 -52,-70! -38,-30 0,-20 38,-30 53,-74! 59,-34 70,-48! 72,4!";
        fill(pen, curve(flames, middle, floor), "#ffd23c", .75);
    }
    // Hides the lowest 10 of the furnace, so it must follow the fire and precede the things that
    // stand on the floor.
    floorFrom(pen, floor - 10);
    anvilOnStump(pen, 68, floor + 6, .86);
    propped(pen, "hammer iron 2", {66, floor - 90, .7, .9});
    propped(pen, "wood brown", {392, floor - 20, .95});
    propped(pen, "ingot steel", {342, floor - 10, .75});
}

// Under the piece that is set with orbs.
void settingAnvil(Pen pen) {
    floorFrom(pen, 272);
    anvilOnStump(pen, 82, 294, 1.12);
}

std::vector<Texture> textures() {
    return {
        {"ui_background_intensify3", 640, 12, goldenRule},
        {"ui_strengthen_jianglilingqu", 60, 32, flag("可合成", "#3f9c2a")},
        {"ui_item_chosen", 100, 100, chosenRim},
        {"ui_item_worn", 60, 28, flag("已装备", BLUE_CLOTH)},
        {"ui_blacksmith_wall", 442, 304, workshop({82, 76})},
        {"ui_blacksmith_furnace", 442, 304, workshop({221, 230}, furnaceCorner)},
        {"ui_blacksmith_bench", 442, 388, workshop({84, 140}, settingAnvil)},
        {"ui_blacksmith_light", 200, 200, halo(GOLD, .42)},
        {"ui_blacksmith_arrow", 44, 40, arrowDown},
        {"ui_blacksmith_stone_place", 60, 60, pictured("stone white 1")},
    };
}

const ListedAtlas atlas{"ui/ui_blacksmith", textures};

}  // namespace
