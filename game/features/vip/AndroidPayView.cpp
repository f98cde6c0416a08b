#include "game/features/vip/AndroidPayView.h"
#include "game/features/store/AccountManager.h"
#include "game/features/store/DAndroidHttpServer.h"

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
    // The points are taken at once, with no page to confirm it on.
    addViewListener(box1, Event::triggered, [this] {
        if (pointsGuard.accepts()) publisher().pay_kelv(*pack);
    });
    addViewListener(box2, Event::triggered, [this] { publisher().pay_MyCard(*pack); });
    addViewListener(box3, Event::triggered, [this] { publisher().pay_paypal(*pack); });
    addViewListener(box4, Event::triggered, &AndroidPayView::payInStore);
}

void AndroidPayView::show() {
    pack = _parameter.as<Ref<DiamondShopData>>();
    txt_pack->setText(pack->name);
    box1->txt_price->setText(std::to_string(pack->kelv));
    box2->txt_price->setText(std::to_string(pack->twd));
    box3->txt_price->setText(pack->usd);
    box4->txt_price->setText(pack->usd);
}

void AndroidPayView::payInStore() {
    accountManager().pay(std::to_string(pack->shopid), pack->idNume, pack->rmb, 1, pack->diamond);
}
