/*
 * Declares the registration form. The base class stacks three framed fields, each with a mark at
 * its right end; the derived class checks them and sends the result.
 */
#pragma once
#include "engine/core/Text.h"
#include "game/features/login/AccountWindow.h"

class UserRegisterDlgBase : public AccountWindow {
public:
    UserRegisterDlgBase() : AccountWindow(404, "userRegist") {}
    // Narrower by 36 than a full field, which leaves room for the mark on the right.
    static constexpr double besideTheMark = fieldWidth - 36;
    // Takes the y of the field's frame and sits 7 lower, so mark(84) lands at 91.
    static Made<Image> mark(double y) {
        return image("ui_yonghuzhuce_yuanquan2").at(margin + fieldWidth - 48, y + 7).untouchable();
    }

    CONTROL(txt_tip, hint(48));
    CONTROL(userName, frame(84));
    CONTROL(input_user, field(84, besideTheMark));
    CONTROL(tag0, mark(84));
    CONTROL(password, frame(149));
    CONTROL(input_pwd1, field(149, besideTheMark));
    CONTROL(tag1, mark(149));
    CONTROL(repeatPassword, frame(214));
    CONTROL(input_pwd2, field(214, besideTheMark));
    CONTROL(tag2, mark(214));
    CONTROL(txt_error, complaint(276));
    CONTROL(btn_cancel, cancelButton(320, "signRewardResignMsgCloseText"));
    CONTROL(btn_ok, mainButton(320, "signRewardResignMsgOKText"));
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
    void registerAccount();
    const char* firstMissing() const;  // the text that asks for it
    static void setMark(Image& tag, bool fits);
    // Spaces around the name do not count, whereas the passwords are checked as typed.
    std::string account() const { return trimmed(input_user->text()); }
    // The result of the last onInputChange; onOkClick renews it before relying on it.
    bool canRegister = false;
};
