/*
 * Shows one forging material beside the amount the recipe needs, and sends the cell itself over
 * the bus when it is selected.
 */
#include "game/features/goods/GoodsGuideGrid.h"
#include "game/framework/EventType.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Res.h"

void GoodsGuideGrid::setData(const Value& material) {
    auto* goods = material.object<Goods>();
    if (!goods) return;
    Row::setData(material);
    int owned = WidgetData::pileByType(goods->type);
    txt_name->setText(fmt::format("{} / {}", owned, goods->need_FusionCount));
    // With 3 owned of 5 needed the text is in the lacking colour; exactly 5 is enough.
    txt_name->setColour(owned >= goods->need_FusionCount ? Ink::enough : Ink::lacking);
    Res::showGoods(*goods, *ground, *ico_equip, *ico_quality);
}

void GoodsGuideGrid::setSelected(bool selected) {
    if (selected) ViewDispatcher::dispatch(EventType::SELECTED_GOODS_GUIDE, this);
}
