#include "game/features/goods/EquipInfoDlg.h"
#include "game/features/goods/GoodsDropList.h"
#include "game/features/goods/GoodsGuideForgeView.h"
#include "game/player/EquipMessage.h"
#include "game/protocol/Orbs.h"

CLASS(EquipInfoDlg)

void EquipInfoDlg::init() {
    GoodsDialog::init();
    view_goodsInfo = addPanel<GoodsGuideInfoView>("view_goodsInfo");
}

void EquipInfoDlg::addListenerHandler() {
    GoodsDialog::addListenerHandler();
    addViewListener(view_goodsInfo->btn_ok, Event::triggered, &EquipInfoDlg::onChangeForgeViewHandler);
}

void EquipInfoDlg::show() {
    showItem();
    auto goods = view_goodsInfo->data();
    if (!goods->isPack) return view_goodsInfo->hideButtons();
    view_goodsInfo->btn_ok->filter = greyedIf(goods->Price == 0);  // it still tells why not
    addSidePanel(goods);

    // A sale takes the whole stack, so the price follows it.
    addContextListener(EventType::UPDATE_GOODS, &EquipInfoDlg::showItem);
    addServerListener(SJewelry::CMD, &EquipInfoDlg::orbFed);
}

// An orb's level stands on its recipe.
void EquipInfoDlg::orbFed() {
    if (auto* recipe = dynamic_cast<GoodsGuideForgeView*>(find("view_forge"))) recipe->setData(view_goodsInfo->data());
}

// An item of the bag is shown as it is now: a battle may lie between the tap on it and this opening.
void EquipInfoDlg::showItem() {
    Ref<Goods> goods = _parameter.object<Goods>();
    if (dynamic_cast<WidgetData*>(goods.get())) {
        auto now = WidgetData::hash().getValue(goods->id);
        if (now && goods->isPack && goods->Price == now->Price) goods = now;
    }
    view_goodsInfo->setData(goods);
}

// An item that was sold or used up has no sheet.
void EquipInfoDlg::renew() {
    auto* item = dynamic_cast<WidgetData*>(_parameter.object());
    if (item && item->isPack && !WidgetData::hash().getValue(item->id)) return close();
    GoodsDialog::renew();
}

void EquipInfoDlg::addSidePanel(const Ref<Goods>& goods) {
    Ref<GoodsPanel> side;
    if (goods->isForge && ForgeData::hash().getValue(goods->type)) {
        auto recipe = addPanel<GoodsGuideForgeView>("view_forge");
        recipe->setData(goods);
        side = recipe;
    } else if (!goods->drop_location.empty()) {
        auto places = addPanel<GoodsDropList>("view_drop");
        places->setData(*goods);
        side = places;
    } else {
        return;
    }
    side->setX(secondPanelX);
    btn_close->setX(twoPanels - closeInset);
    setFrameWidth(twoPanels);
}

void EquipInfoDlg::onChangeForgeViewHandler() {
    auto& goods = view_goodsInfo->data();
    if (!WidgetData::getWidgetByType(goods->type)) return addTips("notGet_goods");

    // The id of anything but a real item of the bag would name another item, or none.
    auto item = WidgetData::hash().getValue(goods->id);
    if (goods->Price == 0 || item.get() != goods.get()) return addTips("cantSell");
    EquipMessage::sendSellGoods(item);
}
