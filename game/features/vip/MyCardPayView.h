#pragma once
#include "game/widgets/FramedDialog.h"
#include "game/widgets/InputField.h"

class UiMyCardPayBase : public WindowDialog {
public:
    UiMyCardPayBase() : WindowDialog(620, 312, "MyCard") {}

    CONTROL(numberCaption, label(24, Ink::label).at(36, 68).size(96, 55).bold().text(getLangue("pay_cardNumber")));
    CONTROL(numberFrame, Kit::field(432).at(140, 68));
    CONTROL(txt_input1, Kit::fieldInput(432).at(152, 69));
    CONTROL(passwordCaption, label(24, Ink::label).at(36, 144).size(96, 55).bold().text(getLangue("pay_cardPassword")));
    CONTROL(passwordFrame, Kit::field(432).at(140, 144));
    CONTROL(txt_input2, Kit::fieldInput(432).at(152, 145).set(&TextInput::password, true));
    CONTROL(btn_cancel, Kit::slateButton("取消").at(128, 236));
    CONTROL(btn_ok, Kit::mainButton("确定").at(342, 236));
};

// Redeems a prepaid card at the publisher, who closes this dialog when he has taken it.
class MyCardPayView : public UiMyCardPayBase {
public:
    void renew() override {}  // keeps what was typed

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void redeem();
};
