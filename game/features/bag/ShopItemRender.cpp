/*
 * Fills one cell of the shop's list from its offer, and colours the price by whether the diamonds
 * suffice at that moment.
 */
#include "game/features/bag/ShopItemRender.h"
#include "game/framework/StringUtil.h"
#include "game/player/Prices.h"
#include "game/tables/Forging.h"
#include "game/widgets/Res.h"

void ShopItemRender::setData(const Value& item) {
    auto* offer = item.object<ShopData>();
    // Anything but an offer leaves the cell as it was, the row's own data included.
    if (!offer) return;
    Row::setData(item);
    goodsName->setText(offer->name);
    desc->setText(offer->desc);
    Res::showGoods(*offer, *ground, *goodsIcon, *quality);
    count->setText(fmt::format("x {}", offer->count));
    costValue->setText(amountText(offer->price()));
    costValue->setColour(canAfford(RewardKind::diamonds, offer->price()) ? Ink::value : Ink::lacking);
}
