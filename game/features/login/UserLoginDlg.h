/*
 * Declares the sign-in form: the base class places the controls, and the derived one carries the
 * path from button to server reply.
 */
#pragma once
#include "game/features/login/AccountWindow.h"
#include "game/protocol/Account.h"
#include "game/widgets/Input.h"

class UserLoginDlgBase : public AccountWindow {
public:
    UserLoginDlgBase() : AccountWindow(344, "userLoginTitle") {}

    // Each frame is given the same height as its field, 64 and 135, so a pair has to be moved
    // together.
    CONTROL(userImage, frame(64));
    CONTROL(userInput, field(64));
    CONTROL(passwordImage, frame(135));
    CONTROL(psw1Input, field(135));
    CONTROL(userTipTxt, complaint(204).size(320, 32));
    CONTROL(btn_lost, make<Button>().at(386, 200).size(104, 40).font(20, Ink::label).text(getLangue("getBackPassword")));
    CONTROL(lostRule, quad(80, 1, Ink::label).at(398, 233).untouchable());
    CONTROL(btn_back, cancelButton(260, "quit"));
    CONTROL(btn_ok, mainButton(260, "OK"));
};

// Signs in with an account of the game's own. It remembers the last one; opened with "true" it signs that in at once.
class UserLoginDlg : public UserLoginDlgBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void onLogin();
    void signIn();
    void signInAs(const std::string& account);
    // Can be static because it looks only at the name in constants(), not at the fields.
    static bool mayBeCut();
    void signInAsCut();
    void onBack();
    void onLostPassWord();
    void answered(Ref<SZUMQLogin> reply);
    // Helpers that init ties to userInput and psw1Input; until then they have no field to read.
    Ref<Input> account = create<Input>(), password = create<Input>();
};
