// The art of drawing up a team.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    return {
        {"ui_wenzi_tianjiayingxiong", 79, 18, lettered("添加英雄", {"#dff6ff"}, SANS)},
    };
}

const ListedAtlas atlas{"ui/ui_formation", textures};

}  // namespace
