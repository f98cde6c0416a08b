#pragma once
#include "game/tables/Vip.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/TapGuard.h"

// A way to pay, with what the pack costs there.
class PayMethodButton : public Button {
public:
    PayMethodButton(std::string_view picture, std::string_view method, std::string_view currency);

    CONTROL(sign, make<Image>().at(22, 12).untouchable());
    CONTROL(txt_des, ::label(25, Ink::value).at(124, 36).size(220, 42).bold().left().fit());
    CONTROL(txt_price, ::label(34, Ink::highlight).at(346, 18).size(120, 48).bold().right().fit());
    CONTROL(txt_currency, ::label(17, Ink::label).at(346, 66).size(120, 26).bold().right());
};

class UiAndroidPayBase : public WindowDialog {
public:
    UiAndroidPayBase() : WindowDialog(532, 568, getLangue("pay_methods")) {}

    CONTROL(txt_pack, label(24, Ink::highlight).at(24, 42).size(484, 38).bold());
    CONTROL(box1, make<PayMethodButton>("ui_chongzhijiekou_01", "Kelv点支付", "pay_points").at(20, 82));
    CONTROL(box2, make<PayMethodButton>("ui_chongzhijiekou_02", "MyCard会员转点", "pay_twd").at(20, 198));
    CONTROL(box3, make<PayMethodButton>("ui_chongzhijiekou_03", "paypal线上购买", "pay_usd").at(20, 314));
    CONTROL(box4, make<PayMethodButton>("ui_chongzhijiekou_04", "Tessun  play", "pay_usd").at(20, 430));
};

// The four ways to pay for a pack in the publisher's edition. Its parameter is the pack. It stays open whatever is tried, until
// the points are paid.
class AndroidPayView : public UiAndroidPayBase {
public:
    void renew() override {}

protected:
    void init() override { clickBackroundClose(); }
    void addListenerHandler() override;
    void show() override;

private:
    void payBy(Button& method);
    Ref<DiamondShopData> pack;
    MoneyGuard guard;
};
