// The art of the tips and details of goods.
#include "sandbox/content/catalogue/Looks.h"

namespace {

std::vector<Texture> textures() { return {}; }

const ListedAtlas atlas{"ui/ui_goods", textures};

}  // namespace
