/*
 * Opens the item dialog on a clone of the goods and sets the flags for it there, so the caller's
 * record keeps its own values.
 */
#include "game/widgets/ItemInfo.h"
#include "game/framework/DialogMgr.h"

namespace {

void openSources(const Goods& goods, bool withRecipe) {
    auto copy = clone(goods);
    copy->isPack = true;
    // Tells the two ways apart.
    copy->isForge = withRecipe;
    copy->Price = 0;  // which forbids the sale
    dialogs().open(Screen::itemInfo, copy);
}

}  // namespace

void ItemInfo::show(const Goods& goods) {
    auto copy = clone(goods);
    copy->isPack = false;
    dialogs().open(Screen::itemInfo, copy);
}
void ItemInfo::showSources(const Goods& goods) { openSources(goods, true); }
void ItemInfo::showDropPlaces(const Goods& goods) { openSources(goods, false); }
