/*
 * Lists the goods of the selected tab and asks the server for the one the player picks. Two change
 * events drive it: the tabs refill the list through showOffers(), and a selection in the list goes
 * to buySelected(). The price is checked here before a request leaves.
 */
#include "game/features/bag/ShopDlg.h"
#include "game/features/bag/ShopItemRender.h"
#include "game/framework/DialogMgr.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/Prices.h"
#include "game/tables/Forging.h"

CLASS(ShopDlg)

namespace {

constexpr int offersAPage = 3;

Value::List offersOfTab(int tab) {
    constexpr int any = 0, stones = 1, others = 3;
    // The tab's index picks the type, so the entries must stand in the order of the tabs: tab 2
    // keeps only offers of type 3. An index beyond 2 would read past the end.
    constexpr int shopTypes[] = {any, stones, others};
    auto offers = ShopData::hash().values();
    if (int wanted = shopTypes[tab]; wanted != any) std::erase_if(offers, [&](auto& offer) { return offer->shopType != wanted; });
    // Sorting by id gives the offers a fixed order, whatever order the table hands them out in.
    std::ranges::sort(offers, {}, [](auto& offer) { return offer->id; });
    return {offers.begin(), offers.end()};
}

}  // namespace

void ShopDlg::init() {
    isVisible = true;
    list_shop->setRows<ShopItemRender>({.order = Tiles::columns,
                                        .w = ShopItemRender::cellWidth,
                                        .h = ShopItemRender::cellHeight,
                                        .gapX = 14,
                                        .left = 6,
                                        .top = 10,
                                        .pages = true});
    list_shop->setPaging(true);
    list_shop->setPolicy(Scroller::on, Scroller::off);
    player().onUpateMoney.add({list_shop.get(), &List::refreshAll});  // a price is red while it is too high
}

void ShopDlg::addListenerHandler() {
    ShopDlgBase::addListenerHandler();
    addViewListener(tabs, Event::change, &ShopDlg::showOffers);
    addViewListener(list_shop, Event::change, &ShopDlg::buySelected);
    addViewListener(Recharge, Event::triggered, [] { dialogs().open(Screen::vip, VipPage::charge); });
}

void ShopDlg::showOffers() {
    auto offers = offersOfTab(tabs->selectedIndex());
    txt_empty->visible = offers.empty();

    list_shop->setData(offers);
    pageDots->showPages(int(offers.size()), offersAPage);
}

void ShopDlg::buySelected() {
    Ref<ShopData> offer = list_shop->takeSelectedItem().object<ShopData>();
    // A change that leaves no offer selected buys nothing.
    if (!offer) return;
    if (checkPrice(RewardKind::diamonds, offer->price())) GoodsMessage::onSendBuyItem(offer->id);
}

void ShopDlg::close() {
    disparkControl().removeDisparkHandler(Feature::shop);
    ShopDlgBase::close();
}
