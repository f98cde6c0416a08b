#pragma once
#include "game/features/login/AccountWindow.h"

class UserRegisterDlgBase : public AccountWindow {
public:
    CONTROL(txt_tip, label(18, pale).at(60, 46).size(440, 28).fit());
    CONTROL(userName, frame(60, 78));
    CONTROL(input_user, field(60, 78, 394));
    CONTROL(password, frame(60, 141));
    CONTROL(input_pwd1, field(60, 141, 394));
    CONTROL(repeatPassword, frame(60, 204));
    CONTROL(input_pwd2, field(60, 204, 394));
    CONTROL(tag0, image("ui_yonghuzhuce_yuanquan2").at(454, 85).untouchable());
    CONTROL(tag1, image("ui_yonghuzhuce_yuanquan2").at(454, 148).untouchable());
    CONTROL(tag2, image("ui_yonghuzhuce_yuanquan2").at(454, 211).untouchable());
    CONTROL(txt_error, label(20, red).at(64, 264).size(432, 32).left());
    CONTROL(btn_cancel, cancelButton());
    CONTROL(btn_ok, mainButton());
};

// Makes an account of the game's own. Each change is checked at once, with a mark beside each field.
class UserRegisterDlg : public UserRegisterDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void onInputChange();
    void onOkClick();
    void mark(Image& tag, bool fits);
    const std::string& account() const { return input_user->text(); }
    bool canRegister = false;
};
