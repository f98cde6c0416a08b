#pragma once
#include "game/features/login/AccountWindow.h"
#include "game/protocol/Account.h"
#include "game/widgets/Input.h"

class UserLoginDlgBase : public AccountWindow {
public:
    CONTROL(userTipTxt, label(20, red).at(64, 50).size(432, 32).left());
    CONTROL(userImage, frame(60, 88));
    CONTROL(userInput, field(60, 88));
    CONTROL(passwordImage, frame(60, 167));
    CONTROL(psw1Input, field(60, 167));
    CONTROL(btn_lost, make<Button>().at(396, 232).size(104, 40).font(20, pale));
    CONTROL(btn_back, cancelButton());
    CONTROL(btn_ok, mainButton());
};

// Signs in with an account of the game's own. It remembers the last one; opened with "true" it signs that in at once.
class UserLoginDlg : public UserLoginDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void onLogin();
    void onBack();
    void onLostPassWord();
    void answered(Ref<SZUMQLogin> reply);
    Ref<Input> account = create<Input>(), password = create<Input>();
};
