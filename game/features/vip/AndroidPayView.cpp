/*
 * Lets the player choose among four ways to pay for a pack. `show` takes the pack from the
 * dialog's parameter and writes a price on each button; a tap then reaches `payBy`, which tells
 * the buttons apart by address and starts the matching payment. `show` has to come before a tap,
 * since `payBy` uses the pack that it stored.
 */
#include "game/features/vip/AndroidPayView.h"
#include "game/features/store/AccountManager.h"
#include "game/features/store/DAndroidHttpServer.h"
#include "game/framework/StringUtil.h"

CLASS(AndroidPayView)

PayMethodButton::PayMethodButton(std::string_view picture, std::string_view method, std::string_view currency)
    : Button(getTexture("ui_danyuange")) {
    setDownState(getTexture("ui_danyuange_liang"));
    sign->setTexture(getTexture(picture));
    sign->fitTexture();
    txt_des->setText(method);
    txt_currency->setText(Langue::getLangue(currency));
}

void AndroidPayView::addListenerHandler() {
    UiAndroidPayBase::addListenerHandler();
    // The loop runs over a temporary list, so the handler captures the button's plain pointer and
    // not the loop variable. The view's own member keeps the button alive.
    for (auto& method : {box1, box2, box3, box4})
        addViewListener(method, Event::triggered, [this, tapped = method.get()] { payBy(*tapped); });
}

void AndroidPayView::show() {
    pack = _parameter.as<Ref<DiamondShopData>>();
    txt_pack->setText(pack->name);
    box1->txt_price->setText(amountText(pack->kelv));
    box2->txt_price->setText(amountText(pack->twd));
    box3->txt_price->setText(pack->usd);
    box4->txt_price->setText(pack->usd);
}

// A double tap is one order: the points are taken at once, with no page to confirm it on.
void AndroidPayView::payBy(Button& method) {
    // One guard serves all four buttons, and it is asked before the branches, so a refused tap
    // starts no payment at all.
    if (!guard.accepts()) return;
    if (&method == box1.get())
        publisher().pay_kelv(*pack);
    else if (&method == box2.get())
        publisher().pay_MyCard(*pack);
    else if (&method == box3.get())
        publisher().pay_paypal(*pack);
    else
        accountManager().pay(std::to_string(pack->shopid), pack->idNume, pack->rmb, 1, pack->diamond);
}
