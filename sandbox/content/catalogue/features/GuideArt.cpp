// The art of the guide.
#include "sandbox/content/catalogue/Looks.h"

namespace {

void bubbleOf(Pen pen, double w, double h) { speechBubble(pen, 20, 4, w - 26, h - 12); }

std::vector<Texture> textures() {
    return {
        {"ui_yindaopaopao", 400, 200, bubbleOf},
    };
}

const ListedAtlas atlas{"ui/ui_guide", textures};

}  // namespace
