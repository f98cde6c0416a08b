// The art of the guide.
#include "sandbox/content/catalogue/Looks.h"

namespace {

// The girl stands on the right of it, so its tip points there.
void girlsBubble(Pen pen, double, double) {
    constexpr double right = 272;
    cairo_save(pen);
    cairo_translate(pen, right, 0);
    cairo_scale(pen, -1, 1);
    speechBubble(pen, 0, 32, right - 8, 140);
    cairo_restore(pen);
}

// Lies round the hole in the guide's mask, whose edge is 14 inside.
void holeRim(Pen pen, double w, double h) {
    const Shape edge = box(13, 13, w - 26, h - 26, 6);
    for (double width : {22, 18, 14, 10})
        stroke(pen, edge, Colour("#ffd76a"), width, .08);
    stroke(pen, edge, INK, 6.5);
    stroke(pen, edge, Colour("#ffd76a"), 3.5);
}

std::vector<Texture> textures() {
    return {
        {"ui_yindaopaopao", 400, 200, girlsBubble},
        {"ui_guide_hole", 64, 64, holeRim},
    };
}

const ListedAtlas atlas{"ui/ui_guide", textures};

}  // namespace
