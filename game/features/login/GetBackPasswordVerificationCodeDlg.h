#pragma once
#include "game/features/login/AccountWindow.h"
#include "game/protocol/Account.h"

class GetBackPasswordVerificationCodeDlgBase : public AccountWindow {
public:
    CONTROL(tips1Txt, label(18, pale).at(60, 52).size(440, 28).fit());
    CONTROL(phoneNumberImage, frame(60, 92));
    CONTROL(phoneNumberTxt, field(60, 92));
    CONTROL(securityCodeImage, frame(60, 171, 274));
    CONTROL(securityCodeTxt, field(60, 171, 274));
    CONTROL(securityCodeButton, button("ui_button_Password_back_Send1").at(350, 170));
    CONTROL(backButton, cancelButton());
    CONTROL(okButton, mainButton());
};

// Has a code sent to the phone whose number is the account's name, and takes it: with it a new password can be set.
class GetBackPasswordVerificationCodeDlg : public GetBackPasswordVerificationCodeDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void initObserver() override { observe(&GetBackPasswordVerificationCodeDlg::codeSent); }

private:
    bool hasNumber() const;
    void askForCode();
    void codeSent(Ref<SGetVerifyCode> reply);
    void goOn();
    void back();
};

class ResetPasswordDlgBase : public AccountWindow {
public:
    CONTROL(inputImage, frame(60, 92));
    CONTROL(inputTxt, field(60, 92));
    CONTROL(reInputImage, frame(60, 171));
    CONTROL(reInputTxt, field(60, 171));
    CONTROL(backButton, cancelButton());
    CONTROL(okButton, mainButton());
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
    void initObserver() override;

private:
    void reset();
    void passwordReset(Ref<SResetPassword> reply);
    std::string password;  // as it was sent
};
