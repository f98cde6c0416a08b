#pragma once
#include "game/framework/Assets.h"
#include "game/framework/Dialog.h"
#include "game/widgets/Kit.h"

// The controls of the message box. Its pictures are part of the program: it must show before anything is loaded.
class MsgDlgBase : public Dialog {
public:
    CONTROL(ground, embeddedImage("MsgBg").untouchable());
    CONTROL(contentTxt, label(28, Ink::paperTitle).at(35, 80).size(387, 80).bold().fit());
    CONTROL(okButton, embeddedButton("MsgBtn").at(153, 176));
    CONTROL(titleTxt, Kit::paperTitle().at(111, 24).size(236, 40));
};

// Tells of trouble with the connection or the account, and of purchases. What OK does depends on what is told.
class MsgDialog : public MsgDlgBase {
public:
    const std::string& text() const { return contentTxt->text(); }
    void setText(std::string_view v);  // without a button while it only asks to wait for the connection
    void connectFailed();              // what it waited for will not come: the player may try again
    bool offersToConnect() const { return tells("connect_again"); }
    bool tellsOfConnection() const;  // or why the server serves nobody
    bool isUrgent() const override;
    void renew() override {}
    DisplayObject* getViewGuideDisplay(std::string_view) override { return okButton.get(); }

protected:
    void init() override;
    void show() override;
    void onOkBtn() override;

private:
    bool tells(const char* id) const;
    void reconnect();
    void connected();
};

// The server's message codes: as a floating tip, and as the message box.
struct MsgTips {
    static void tips(int code);
};
struct MsgTipsDlg {
    static void tips(int code);
    static bool concernsConnection(int code);  // so it is told in a battle too, and explains a loss
    static bool endsSession(int code);         // the player has to sign in again
};
