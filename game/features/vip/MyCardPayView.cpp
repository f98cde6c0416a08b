/*
 * Takes a card's number and password and sends them to the publisher. The OK button and the enter
 * key in the second field both lead to `redeem`; enter in the first field only moves the focus on.
 */
#include "game/features/vip/MyCardPayView.h"
#include "game/features/store/DAndroidHttpServer.h"

CLASS(MyCardPayView)

void MyCardPayView::init() {
    enableTween = false;
    clickBackroundClose();
    txt_input1->next = txt_input2.get();
}

void MyCardPayView::addListenerHandler() {
    UiMyCardPayBase::addListenerHandler();
    addViewListener(btn_cancel, Event::triggered, [this] { oncancelBtn(); });
    addViewListener(btn_ok, Event::triggered, &MyCardPayView::redeem);
    addViewListener(txt_input1, "enter", [this] { txt_input2->setFocus(true); });
    addViewListener(txt_input2, "enter", &MyCardPayView::redeem);
}

void MyCardPayView::redeem() {
    // If either field is empty, the player gets a tip and nothing is sent.
    if (txt_input1->text().empty() || txt_input2->text().empty()) return addTips("input_mycard");
    publisher().pay_MyCard1(txt_input1->text(), txt_input2->text());
}
