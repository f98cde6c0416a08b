// The art of the blacksmith.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    return {
        {"ui_background_intensify3", 640, 12, goldenRule},
        {"ui_strengthen_jianglilingqu", 60, 32, flag("可合成", "#3f9c2a")},
    };
}

const ListedAtlas atlas{"ui/ui_blacksmith", textures};

}  // namespace
