/*
 * Fills the goods dialog from the ExchangeEntry it was opened with, putting the honor price on the
 * button, and sends the purchase when that is pressed.
 */
#include "game/features/arena/ConvertPropsDlg.h"
#include "game/features/arena/ArenaDlg.h"
#include "game/features/arena/ExchangeEntry.h"
#include "game/framework/StringUtil.h"
#include "game/player/GoodsMessage.h"

CLASS(ConvertPropsDlg)

void ConvertPropsDlg::show() {
    auto entry = _parameter.as<Ref<ExchangeEntry>>();
    view_goodsInfo->btn_Swallow->visible = false;
    view_goodsInfo->setData(entry->widget);
    view_goodsInfo->showHonorPrice(entry->price);
    view_goodsInfo->btn_ok->setText(Langue::getLans("arenaMenuText").at(ArenaDlg::convertTab) + amountText(entry->price));
    view_goodsInfo->btn_ok->label()->setFontSize(24);  // a price of four digits stays between the studs
}

// The request names only the type of the goods, not the price shown.
void ConvertPropsDlg::onChangeForgeViewHandler() { GoodsMessage::onSendBuyPvpEquip(view_goodsInfo->data()->type); }
