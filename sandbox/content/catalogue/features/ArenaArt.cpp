// The art of the arena.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() {
    return {
        {"ui_button_abattoir_tiaozhan", 130, 60, pressed({}, "挑战")},
        {"ui_pvp_rongyuzhibiaozhi", 72, 72, pictured("badge red 3")},
        {"ui_ziti_rongyaozhidi", 190, 52, lettered("荣耀之地")},
    };
}

const ListedAtlas atlas{"ui/ui_arena", textures};

}  // namespace
