// The art of the tavern.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// A golden frame with an open middle.
void cardFrame(Pen pen, double w, double h) {
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_EVEN_ODD);
    Shape hole = box(14, 13, w - 28, h - 28, 9);
    fill(pen, together({box(3, 2, w - 6, h - 7, 16), hole}), INK);
    fill(pen, together({box(4.8, 3.8, w - 9.6, h - 10.6, 14.5), hole}), goldEdge(0, 0, w * .4, h));
    fill(pen, together({box(8, 7, w - 16, h - 17, 12), hole}), vertical(0, h, {"#33507a", "#101e39"}));
    fill(pen, together({box(11.4, 10.4, w - 22.8, h - 23.8, 10), hole}), goldEdge(0, 0, w * .4, h));
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_WINDING);
    for (Corner c : CORNERS)
        cornerLeaves(pen, c.right > 0 ? 8 : w - 8, c.down > 0 ? 7 : h - 10, c, .9);
}

std::vector<Texture> textures() {
    return {
        {"ui_wenzi_shuaxin", 70, 34, lettered("刷新", {"#ffffcc"}, SANS)},
        {"ui_yingxiongjiuguan_xinkapai", 287, 368, cardFrame},
    };
}

const ListedAtlas atlas{"ui/ui_tavern", textures};

}  // namespace
