/*
 * Offers the next row of a bag's tab at its price, and sends the purchase when OK is pressed.
 * offerRow() returns null when that row has no data or the box does not open.
 */
#include "game/player/PackTips.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/StringUtil.h"
#include "game/player/Bags.h"
#include "game/player/GoodsMessage.h"
#include "game/tables/Vip.h"

CLASS(PackTips)

void PackTips::init() {
    ResignDlg::init();
    enableTween = false;
    txt_title->setText(getLangue("tips_title"));
}

void PackTips::onOKButtonClick() {
    onOk.raise();
    close();
}

Ref<PackTips> PackTips::offerRow(int tab) {
    int row = Bags::nextRow(tab);
    auto offer = BagsData::hash().getValue(row);
    auto dialog = offer ? dialogs().open<PackTips>() : nullptr;
    if (!dialog) return nullptr;
    dialog->setText(Langue::filled("okOpenGrid", amountText(offer->price)));
    dialog->onOk.removeAll();  // only what the text names is bought
    // Tab and row are copied now, so OK asks for the row whose price was shown.
    dialog->onOk.add({dialog.get(), [tab, row] { GoodsMessage::onSendBuyRow(tab, row); }}, true);
    return dialog;
}
