/*
 * Makes a slot tile announce its item when it turns from unselected to selected, and not when it
 * is selected again.
 */
#include "game/features/blacksmith/NewHeroBodyEquipRender.h"
#include "game/framework/EventType.h"

void NewHeroBodyEquipRender::setData(const Value& item) {
    Row::setData(item);
    if (item.none()) return;
    showSlot(*item.object<WidgetData>());
    Row::setSelected(false);  // so that the next selection tells of the new item
}

void NewHeroBodyEquipRender::setSelected(bool selected) {
    bool wasSelected = isSelected();
    Row::setSelected(selected);
    // During scrolling the tile still becomes selected, but silently.
    if (!selected || wasSelected || (owner && owner->isScrolling())) return;
    takeGlow(selectedAnimation);
    ViewDispatcher::dispatch(EventType::UPDATE_BODYEQUIP_SELECTED, data());
}
