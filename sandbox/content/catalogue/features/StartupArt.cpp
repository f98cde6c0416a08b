// The art of the start and the loading screens.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() { return {}; }

const ListedAtlas atlas{"ui/ui_startup", textures};

}  // namespace
