#pragma once
#include "game/features/login/AccountWindow.h"
#include "game/protocol/Account.h"

class GetBackPasswordVerificationCodeDlgBase : public AccountWindow {
public:
    GetBackPasswordVerificationCodeDlgBase() : AccountWindow(324, "getBackPassword") {}
    static constexpr double codeWidth = 280;

    CONTROL(tips1Txt, hint(48));
    CONTROL(phoneNumberImage, frame(84));
    CONTROL(phoneNumberTxt, field(84));
    CONTROL(securityCodeImage, frame(155, codeWidth));
    CONTROL(securityCodeTxt, field(155, codeWidth));
    CONTROL(securityCodeButton, button("ui_button_Password_back_Send1").at(342, 156));
    CONTROL(backButton, cancelButton(240, "quit"));
    CONTROL(okButton, mainButton(240, "nextStep"));
};

// Has a code sent to the phone or the mail address that is the account's name, and takes it: with it a new password can be set.
class GetBackPasswordVerificationCodeDlg : public GetBackPasswordVerificationCodeDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void initObserver() override { observe(&GetBackPasswordVerificationCodeDlg::codeSent); }

private:
    bool hasNumber() const;
    std::string account() const;  // as the login form takes it
    void askForCode();
    void sendForCode();
    void codeSent(Ref<SGetVerifyCode> reply);
    void goOn();
    void back();
};

class ResetPasswordDlgBase : public AccountWindow {
public:
    ResetPasswordDlgBase() : AccountWindow(324, "resetPassword") {}

    CONTROL(tipsTxt, hint(48).text(getLangue("newPasswordHint")));
    CONTROL(inputImage, frame(84));
    CONTROL(inputTxt, field(84));
    CONTROL(reInputImage, frame(155));
    CONTROL(reInputTxt, field(155));
    CONTROL(backButton, cancelButton(240, "quit"));
    CONTROL(okButton, mainButton(240, "noticeDlgClose"));
};

// Takes a new password for the account and signs it in. Its parameter is the account's name and the code.
class ResetPasswordDlg : public ResetPasswordDlgBase {
public:
    struct Proof : Record {
        std::string acount, verifyCode;
        FIELDS(acount, secret(verifyCode))
    };

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void initObserver() override;

private:
    void reset();
    void sendPassword();
    void passwordReset(Ref<SResetPassword> reply);
    std::string password;  // as it was sent
};
