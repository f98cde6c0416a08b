/*
 * Fills the dialog with the packs from `ShopData` whose type is the kind given as parameter.
 * `init` prepares the quit button, `show` fills the slots, and a press on a slot sends its pack's
 * id through `GoodsMessage`.
 */
#include "game/player/QorFastBuyComponent.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/player/GoodsMessage.h"
#include "game/tables/Forging.h"
#include "game/widgets/Res.h"

CLASS(QorFastBuyComponent)

void QorFastBuyComponent::init() {
    clickBackroundClose();
    _closeButton = back;
    enableTween = true;
    back->setText(getLangue("quit"));
    back->setFormat({.size = 30, .bold = true});
}
void QorFastBuyComponent::show() {
    int kind = _parameter.whole();
    auto titles = Langue::getLans("starBuyTitle");
    // Kinds count from 1 but the titles from 0: kind 3 takes the title at index 2.
    title->setText(titles.at(size_t(kind - 1)));
    auto goods = Goods::goods().getValue(kind);
    if (!goods || goods->picture.empty())
        missing(fmt::format("[QorFastBuyComponent.show]Can't Find The Type{}Icon!", kind).c_str());

    const Ref<FastBuySlot> slots[] = {slot1, slot2, slot3};
    auto sizes = Langue::getLans("fastBuySizes");
    size_t next = 0;
    for (auto& pack : ShopData::hash().values()) {
        // `next` rises only for a pack of this kind, so the slots fill without gaps. Once all
        // three are taken, further packs are passed over.
        if (pack->type != kind || next == std::size(slots)) continue;
        auto& slot = *slots[next];
        auto unit = getLangue(kind == FAST_BUY_MONEY ? "buyMoney" : "buyNumber");
        slot.packName->setText(sizes.at(next));
        ++next;
        slot.caption->setText(fmt::format("{}:{}", unit, StringUtil::changePrice(pack->count)));
        slot.price->setText(amountText(pack->price()));
        slot.frame->setTexture(Res::getQualityGroundTexture(QorGlobalDef::QUALITY_ONE));
        slot.star->setUpState(getTexture(goods->picture));
        slot.star->name = std::to_string(pack->id);
        addViewListener(&slot, Event::triggered, [id = pack->id] { GoodsMessage::onSendBuyItem(id); });
    }
}
