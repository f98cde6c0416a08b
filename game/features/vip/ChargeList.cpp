#include "game/features/vip/ChargeList.h"
#include "engine/core/Convert.h"
#include "engine/core/Log.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/DeviceType.h"
#include "game/framework/Edition.h"
#include "game/framework/StringUtil.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/UiManager.h"

namespace {

constexpr size_t monthCardRow = 7;  // the packs stand before it in the table

// An iOS store names its own price. Until it has done so, the table's price stands in for it.
std::string priceLine(const DiamondShopData& pack) {
    if (isIOS() && !pack.priceLocale.empty()) return pack.priceLocale + " " + (pack.price > 0 ? toText(pack.price) : "");
    if (edition().yuan) return fmt::format("{} {}", pack.rmb, Langue::getLangue("rmb"));
    return pack.usd;
}

}  // namespace

PackBox::PackBox(std::string_view picture) : Button(getTexture("ui_button_zhuxianfubenpaizidi")) {
    goods->setTexture(getTexture(picture));
    goods->fitTexture();
    setDownState(upState());  // what lies on it would not shrink with it
}

Ref<ChargeList> ChargeList::ofEdition() {
    if (edition().publisher) return create<VipChargeView_Kelv_FT>();
    return create<VipChargeTessunRender>();
}

void ChargeList::construct() {
    Scroller::construct();
    setPolicy(on, off);
    addPack(monthCardRow, "ui_recharge_monthly");
    addPack(0, "ui_Buyingdiamond_tubiao1 ");  // this name does end in a blank
    for (size_t i = 1; i < monthCardRow; ++i)
        addPack(i, fmt::format("ui_Buyingdiamond_tubiao{}", i + 1));
}

Ref<PackBox> ChargeList::addBox(std::string name, std::string_view picture) {
    constexpr double step = 166, top = 17;
    auto box = make<PackBox>(picture).at(step * viewPort()->count(), top).named(std::move(name)).it;
    viewPort()->add(box);
    return box;
}

// A box holds on to the pack that it shows: the store's names for products may be alike, or empty.
void ChargeList::addPack(size_t index, std::string_view picture) {
    if (index >= DiamondShopData::list().size()) return;
    auto pack = DiamondShopData::list()[index];
    auto box = addBox(fmt::format("box{}", index), picture);
    describe(*box, *pack);
    if (index == monthCardRow) box->txt_reward->setText(Langue::filled("vip_monthCard", VipData::month_card().today));
    auto tapped = [this, pack] {
        if (!isScrolling() && guard.accepts()) buy(pack);
    };
    box->listen(Event::triggered, {this, tapped});
}

void VipChargeTessunRender::describe(PackBox& box, const DiamondShopData& pack) {
    box.itemNum->setText(fmt::format("{} {}", amountText(pack.diamond), Langue::getLangue("diamond")));
    box.itemPrice->setText(priceLine(pack));
}

void VipChargeTessunRender::buy(Ref<DiamondShopData> pack) {
    bool yuan = edition().yuan;
    try {
        accountManager().pay(std::to_string(pack->shopid), yuan ? pack->name : pack->idNume,
                             yuan ? pack->rmb : toWhole(pack->price), 1, pack->diamond);
    } catch (const std::exception& error) {
        logWarning("The store does not take the order: {}", error.what());
        RollTips::addLangue("buying");
    }
}

void VipChargeView_Kelv_FT::construct() {
    auto cards = addBox("box8", "ui_MYCARD");
    cards->itemNum->setText("MyCard");
    cards->itemPrice->setText(Langue::getLangue("pay_redeem"));
    cards->listen(Event::triggered, {this, [] { uiManager().loadAndOpenView(UiManager::MYCARD_PAY); }});
    ChargeList::construct();
}

// The price depends on the way of paying.
void VipChargeView_Kelv_FT::describe(PackBox& box, const DiamondShopData& pack) {
    box.itemNum->setText(fmt::format("{}{}", amountText(pack.diamond), Langue::getLangue("diamond")));
    box.itemPrice->setText(Langue::getLangue("pay_buy"));
}

void VipChargeView_Kelv_FT::buy(Ref<DiamondShopData> pack) { uiManager().loadAndOpenView(UiManager::ANDROID_PAY, pack); }
