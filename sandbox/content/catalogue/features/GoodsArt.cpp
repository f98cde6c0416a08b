// The art of the tips and details of goods.
#include "sandbox/content/catalogue/Looks.h"
#include "sandbox/content/places/Scenery.h"

namespace {

// Gathers the materials below it and points up to what they become.
void forgeArrow(Pen pen, double w, double h) {
    // At the height of 32 the bar lies at 23, which is also where the arrow's shaft ends. The
    // arrow's numbers are fixed, so another height would part the two.
    const double middle = w / 2, bar = h - 9;
    const Shape brace = straight({{{6, h - 3}, {12, bar}, {w - 12, bar}, {w - 6, h - 3}}});
    // Ink of 5.5 under gold of 2.5 leaves a dark rim of 1.5 on either side.
    stroke(pen, brace, INK, 5.5);
    stroke(pen, brace, GOLD, 2.5);
    cut(pen, polygon(Outline("0,3 14,15 6,15 6,23 -6,23 -6,15 -14,15").moved(middle, 0)), GOLD, 1.6, 2, 1);
}

void goMark(Pen pen, double w, double h) {
    roundButton(pen, w / 2, h / 2 - 1, 19,
                [](Pen on) { cut(on, polygon("-9,-4 0,-4 0,-10 11,0 0,10 0,4 -9,4"), TEETH, 1.4, 0, 0); });
}

void heroCard(Pen pen, double w, double h) {
    panel(pen, 4, 4, w - 8, h - 10, {12, false, false});
    // Keeps the landscape within the panel's border. From here on everything is painted from back
    // to front: sky, clouds, mountain, far meadow, near meadow, flowers, and last the shadow for
    // the hero's feet.
    Clipped inside(pen, box(11, 11, w - 22, h - 24, 7));
    flood(pen, vertical(0, h, {"#1f76b8", "#5db6d2", "#ffeeab", "#ffcd83"}));
    sunburst(pen, w / 2, h * .52, 240, LAMP_LIGHT, .7);
    cloud(pen, w * .8, 74, .42, 4);
    cloud(pen, w * .14, 132, .34, 8);
    mountain(pen, w * .8, h * .72, 130, 76, "#8fa9dc", 3);
    fill(pen, ellipse(w * .2, h * .86, 150, 76), vertical(h * .66, h * .8, {"#c6e27a", "#72b76b"}));
    tree(pen, Tree::round, 30, h * .69, .8, "#5faf5f", 2);
    fill(pen, ellipse(w * .6, h * .92, 190, 78), vertical(h * .7, h * .9, {"#c4e05d", "#3b8d53"}));
    tree(pen, Tree::pine, w - 28, h * .75, .9, "#3b8d53", 5);
    // The flowers and the shadow use fixed heights, unlike the hills, and so suit only a card 379
    // high.
    flowers(pen, 16, 286, w - 32, 30, 14, {WHITE, SUN_YELLOW}, 6);
    groundShadow(pen, w / 2, 300, 58, .22, FIGURE_SHADOW);
}

// Has the same size as heroCard and leaves out its landscape, so the two can be laid over each
// other with a hero between them.
void heroCardFront(Pen pen, double w, double h) {
    pictureFrame(pen, 2, 2, w - 4, h - 6, {SLATE[0], SLATE[2]}, .9);
    ribbon(pen, w / 2, 322, 160, 40);
}

std::vector<Texture> textures() {
    return {
        {"ui_goods_halo", 160, 160, halo(KEY_VALUE, .6)},
        {"ui_goods_forge_arrow", 260, 32, forgeArrow},
        {"ui_goods_goto", 48, 48, goMark},
        {"ui_goods_hero_card", 240, 379, heroCard},
        {"ui_goods_hero_card_front", 240, 379, heroCardFront},
    };
}

const ListedAtlas atlas{"ui/ui_goods", textures};

}  // namespace
