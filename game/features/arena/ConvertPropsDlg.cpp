#include "game/features/arena/ConvertPropsDlg.h"
#include "game/features/arena/ArenaDlg.h"
#include "game/features/arena/ExchangeEntry.h"
#include "game/player/GoodsMessage.h"

CLASS(ConvertPropsDlg)

void ConvertPropsDlg::show() {
    auto entry = _parameter.as<Ref<ExchangeEntry>>();
    view_goodsInfo->btn_Swallow->visible = false;
    view_goodsInfo->setData(entry->widget);
    view_goodsInfo->btn_ok->setText(Langue::getLans("arenaMenuText").at(ArenaDlg::convertTab) + std::to_string(entry->price));
}

void ConvertPropsDlg::onChangeForgeViewHandler() { GoodsMessage::onSendBuyPvpEquip(view_goodsInfo->data()->type); }
