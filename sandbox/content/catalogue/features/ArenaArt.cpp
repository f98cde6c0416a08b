// The art of the arena.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// The arena's wall at dusk: torches between the places of four banners, and a niche for the chest.
void arenaWall(Pen pen, double w, double h) {
    constexpr Colour stone = "#b98a5c";
    constexpr double course = 26, block = 58, nicheX = 787;
    // Holds for the whole function. Blocks run over the left, right and lower edges, and the sill
    // of the niche goes below the foot, so all of them rely on this cut.
    Clipped inside(pen, box(2, 2, w - 4, h - 4, 9));
    // This dark ground stays visible as the joints: each block is drawn 1 smaller on every side,
    // which leaves 2 between neighbours.
    flood(pen, shade(stone, .55));
    // The shade of each block comes from the next throw, so a change in the number or order of the
    // blocks changes the look of the wall.
    Dice dice(7);
    for (int row = 0; row * course < h; ++row) {
        // Odd rows start half a block to the left, at -29, so that the joints do not stand above
        // each other. At a height of 174 there are seven rows, and the last, from 156 to 182, is
        // cut off.
        for (double x = -block / 2 * (row % 2); x < w; x += block) {
            const Shape one = box(x + 1, row * course + 1, block - 2, course - 2, 3);
            fill(pen, one, shade(stone, dice.uniform(.05, .3)));
            uncovered(pen, one, 1, 1.4, light(stone, .4), .5);
        }
    }
    // The dusk goes over the blocks but before the niche and the torches, which therefore keep
    // their full colours.
    flood(pen, vertical(0, h, {{0, "#271043", .5}, {.6, "#271043", .2}, {1, "#271043", .4}}));

    // The niche is built from back to front: a pale arch, a dark one on it that is 24 narrower and
    // so leaves 12 of frame on each side, then the keystone and the sill.
    cut(pen, arch(nicheX, h, 152, h - 8), light(stone, .15), 2, 3, 1.4);
    cut(pen, arch(nicheX, h, 128, h - 20), "#3a2346", 2, 0, 0);
    cut(pen, curve("-11,4! 11,4! 8,25! -8,25!", nicheX), light(stone, .35), 1.8, 2, 1);
    cut(pen, box(nicheX - 58, h - 42, 116, 46, 4), shade(stone, .25), 2, 3, 1.4);

    for (double x : {180., 356., 532.}) {
        // The glow is drawn before the pen is moved and so uses the wall's coordinates. Its middle
        // at 62 is 10 above the torch's own origin at 72, within the flame.
        fill(pen, ellipse(x, 62, 70), radial(x, 62, 70, {{0, "#ffd66b", .7}, {1, "#ffb72c", 0}}));
        Placed here(pen, {x, 72});
        cut(pen, curve("-4,6! 4,6! 2,36! -2,36!"), "#925628", 1.8, 1.5, .7);
        cut(pen, curve("0,-27! 4,-17 10,-8 7,2 -7,2 -10,-8 -6,-17! -3,-13!"), "#ff8511", 1.6, 2, 1);
        fill(pen, curve("0,-13! 5,-3 0,2 -5,-3"), "#fff4a6");
        // The bowl comes last because it covers the foot of the flame and the top of the shaft.
        cut(pen, curve("-11,0! 11,0! 6,10! -6,10!"), GOLD, 1.8, 1.8, .9);
    }
}

// What a rival's name and portrait hang on.
Look rivalBanner(Colour cloth) {
    return [=](Pen pen, double w, double) {
        // Only the middle follows the width; the shapes have fixed sizes. The knobs of the pole
        // reach 72 + 4.5 = 76.5 to each side, so the texture has to be at least 153 wide. It is
        // 160.
        Placed here(pen, {w / 2, 0});
        const Shape shape = polygon("-67,6 67,6 67,126 0,147 -67,126");
        shadow(pen, shape, 3, 1, 2, .55);
        cut(pen, shape, cloth, 2.2, 5, 1.2);
        // The line is left open at the top, where it starts at 42, just under the dark band that
        // ends at 41.
        stroke(pen, polygon("-61,42 -61,121.5 0,140.5 61,121.5 61,42", false), GOLD, 1.4, .85);
        fill(pen, box(-67, 10, 134, 31), shade(cloth, .5), .8);
        cut(pen, box(-72, 3, 144, 7, 3.5), GOLD, 1.6, 1.6, .8);
        for (double x : {-72., 72.})
            cut(pen, ellipse(x, 6.5, 4.5), GOLD, 1.6, 1.6, .8);
    };
}

Look categoryButton(const char* art, const char* caption, bool chosen) {
    return [=](Pen pen, double w, double h) {
        pressed({.kind = chosen ? ButtonKind::lit : ButtonKind::slate, .studs = false})(pen, w, h);
        {
            // The block ends the shift and the scale of .6, so that the caption is placed in the
            // coordinates of the button.
            Placed here(pen, {w / 2, 27, .6});
            icon(art)(pen);
        }
        text(pen, caption, w / 2, 54, 17, {.colour = {Colour("#fff4d8")}, .rim = "#2a1420", .rimWidth = 4});
    };
}

std::vector<Texture> textures() {
    std::vector<Texture> all{
        {"ui_button_abattoir_tiaozhan", 130, 60, pressed({}, "挑战")},
        {"ui_pvp_rongyuzhibiaozhi", 72, 72, pictured("badge red 3")},
        {"ui_arena_wall", 894, 174, framedScene(arenaWall)},
        {"ui_arena_banner1", 160, 154, rivalBanner("#c9303a")},
        {"ui_arena_banner2", 160, 154, rivalBanner("#3468b8")},
        {"ui_arena_light", 150, 140, chestLight},
        {"ui_arena_report", 56, 56, pictured("swords")},
        {"ui_arena_bounty", 56, 56, pictured("moneyBag")},
    };
    // The chests of the two rows, and that of the first hundred.
    for (int number = 1; const char* material : {"gold", "wood", "iron"}) {
        // The number moves on inside the name, which is then shared by the closed and the open
        // chest: gold is 1, wood 2 and iron 3.
        const std::string name = "ui_arena_chest" + std::to_string(number++);
        all.push_back({name, 110, 100, pictured(std::string("chest ") + material)});
        all.push_back({name + "_open", 110, 100, pictured(std::string("openChest ") + material)});
    }
    const std::pair<const char*, const char*> categories[] = {
        {"sword", "武器"}, {"bracelet", "手镯"}, {"necklace", "项链"}, {"ring", "戒指"}, {"potion", "道具"}};
    // Both names of a category need the same number, so it is raised only at the end of the pass.
    // The order of the list decides the numbers, from 1 for the sword to 5 for the potion.
    for (int number = 1; auto [art, caption] : categories) {
        all.push_back({"ui_arena_category" + std::to_string(number), 90, 78, categoryButton(art, caption, false)});
        all.push_back({"ui_arena_category_lit" + std::to_string(number), 90, 78, categoryButton(art, caption, true)});
        ++number;
    }
    return all;
}

const ListedAtlas atlas{"ui/ui_arena", textures};

}  // namespace
