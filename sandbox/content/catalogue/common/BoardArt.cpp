// Lights and dividing lines that many screens share.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    return {
        {"ui_spotlight", 200, 200, halo("#ffe9a8", .85)},
        {"ui_card_rule", 310, 14, ruleBeside(112)},
        {"ui_card_rule_short", 200, 14, ruleBeside(56)},
    };
}

const ListedAtlas atlas{"ui/ui_boards", textures};

}  // namespace
