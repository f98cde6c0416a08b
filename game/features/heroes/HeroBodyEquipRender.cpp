/*
 * Fills an equipment slot and, when it is selected, moves the shared glow to it and announces its
 * item.
 */
#include "game/features/heroes/HeroBodyEquipRender.h"
#include <fmt/format.h>
#include "game/framework/EventType.h"

void HeroBodyEquipRender::setData(const Value& v) {
    Row::setData(v);
    auto item = v.as<Ref<WidgetData>>();
    if (!item) return;
    showSlot(*item);
    txt_level->setText(item->level > 0 ? fmt::format("+{}", item->level) : "");
}

void HeroBodyEquipRender::setSelected(bool v) {
    // Losing the selection announces nothing, nor does a slot without an owner.
    if (!v || !owner) return;
    takeGlow(selectedAnimation);
    ViewDispatcher::dispatch(EventType::UPDATE_BODYEQUIP_SELECTED, data());
}
