#include "game/widgets/ItemInfo.h"
#include "game/framework/DialogMgr.h"

namespace {

// Plain goods also for an item of the bag or a recipe, which the dialog would offer to sell or to forge.
Ref<Goods> copyToShow(const Goods& goods) {
    auto copy = create<Goods>();
    for (auto& field : copy->fields()) {
        if (field.type->plain) copy->set(field.name, goods.get(field.name));
    }
    return copy;
}

void openSources(const Goods& goods, bool withRecipe) {
    auto copy = copyToShow(goods);
    copy->isPack = true;
    copy->isForge = withRecipe;
    copy->Price = 0;  // which forbids the sale
    dialogs().open(Screen::itemInfo, copy);
}

}  // namespace

void ItemInfo::show(const Goods& goods) {
    auto copy = copyToShow(goods);
    copy->isPack = false;
    dialogs().open(Screen::itemInfo, copy);
}
void ItemInfo::showSources(const Goods& goods) { openSources(goods, true); }
void ItemInfo::showDropPlaces(const Goods& goods) { openSources(goods, false); }
