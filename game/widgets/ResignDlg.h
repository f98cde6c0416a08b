#pragma once
#include "game/framework/Assets.h"
#include "game/framework/Dialog.h"
#include "game/widgets/Kit.h"

// The controls of the confirm dialog.
class ResignDlgBase : public Dialog {
public:
    CONTROL(ground, embeddedImage("MsgBg").untouchable());
    CONTROL(txt_info, label(28, Ink::paperTitle).at(35, 84).size(387, 80).bold().fit());
    CONTROL(txt_title, Kit::paperTitle().at(111, 24).size(236, 40));
    CONTROL(btn_close, embeddedButton("MsgBtnCancel").at(51, 178));
    CONTROL(txt_close, label(24, 0xE7FFCA).at(74, 187).size(104, 36).bold());
    CONTROL(btn_ok, embeddedButton("MsgBtn").at(260, 178));
    CONTROL(txt_ok, label(24, 0xE7FFCA).at(245, 187).size(180, 36).bold());
};

// Asks whether the player really means it, mostly to spend something. Either button closes it.
class ResignDlg : public ResignDlgBase {
public:
    Signal<> onResign, onClose;  // OK, and the other one
    void setText(std::string_view question) { txt_info->setText(question); }

    // Asks and does `yes` on OK. A question that is open already is replaced, but what it was to do stays.
    static void ask(std::string_view question, Callback<> yes, Callback<> no = {});
    void renew() override { onCloseButtonClick(); }
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override { setToCenter(); }
    virtual void onOKButtonClick();
    void onCloseButtonClick();
};

// The smaller panel of the ranked ladder. Its buttons belong to who opened it, and he closes it; so does a tap beside it.
class TipPanelDlg : public Dialog {
public:
    void createVerify(std::string_view caption, Callback<> okFun, Callback<> cancelFun);
    void renew() override { close(); }

protected:
    void init() override { clickBackroundClose(); }
};
