// The art of the screens that close a battle.
#include "sandbox/content/catalogue/Looks.h"
#include "sandbox/content/figures/Heroes.h"
#include "sandbox/content/figures/Portraits.h"

namespace {

constexpr int knight = 30005;

std::vector<Texture> textures() {
    return {
        {"ui_outcome_emblem", 130, 130, pictured("swords")},
        {"photo_525", 89, 89, [](Pen pen, double w, double) { portrait(pen, sitter(HEROES.at(knight)), w, 10); }},
    };
}

const ListedAtlas atlas{"ui/ui_outcome", textures};

}  // namespace
