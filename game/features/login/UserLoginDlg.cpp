/*
 * Signs a player in with a name and password. The form is filled from the stored pair, onLogin
 * checks that neither field is empty, and signIn puts the password and signInAs the name into
 * constants(), where the later steps read them. Without a publisher ConnectMessage logs in
 * directly; otherwise the publisher is asked first and its success leads to sendRegisterHandler.
 * The server's reply ends in answered, which may try once more with a shortened name before it
 * shows an error.
 */
#include "game/features/login/UserLoginDlg.h"
#include "engine/core/Text.h"
#include "game/features/login/LoginScene.h"
#include "game/features/store/DAndroidHttpServer.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/LocalShareManager.h"
#include "game/player/ConnectMessage.h"
#include "game/widgets/ShowLoader.h"

CLASS(UserLoginDlg)

void UserLoginDlg::init() {
    account->input = userInput;
    password->input = psw1Input;
    account->passMatch = false;
    account->defaultText = getLangue("inputUser0");
    password->defaultText = getLangue("inputUser1");
    account->max = longestAccount();
    password->max = longestEntry;
    account->StartFactory("next", {this, [this] { password->setFocus(); }});
    password->StartFactory("go", {this, &UserLoginDlg::onLogin});
    userInput->keyboard = "contact";
    psw1Input->keyboard = "number";
    userInput->next = psw1Input;
    psw1Input->next = userInput;
    psw1Input->password = true;

    auto stored = localData().getText(LocalShareManager::USER_PWD);  // "name:password", which may hold colons itself
    // Only the first colon divides: "anna:a:b" gives the name "anna" and the password "a:b".
    // Without a colon the whole text becomes the name and the password field is left alone.
    auto colon = stored.find(':');
    userInput->setText(stored.substr(0, colon));
    if (colon != stored.npos) psw1Input->setText(stored.substr(colon + 1));
}
void UserLoginDlg::addListenerHandler() {
    UserLoginDlgBase::addListenerHandler();
    addViewListener(btn_back, Event::triggered, &UserLoginDlg::onBack);
    addViewListener(btn_ok, Event::triggered, &UserLoginDlg::onLogin);
    addViewListener(btn_lost, Event::triggered, &UserLoginDlg::onLostPassWord);
    for (auto& input : {userInput, psw1Input})
        addViewListener(input, Event::change, [this] { userTipTxt->setText(""); });
    addServerListener(&UserLoginDlg::answered);
}
void UserLoginDlg::show() {
    UserLoginDlgBase::show();
    // Taking the parameter out empties it, so a later showing without a new one does not sign in
    // by itself again.
    bool isAutomatic = !std::exchange(_parameter, {}).none();
    if (isAutomatic)
        onLogin();
    else if (!account->findText())
        offerForTyping(*userInput);
}

void UserLoginDlg::onLogin() {
    userTipTxt->setText("");
    if (!account->findText()) return userTipTxt->setText(getLangue("userNotNull"));
    if (!password->findText()) return userTipTxt->setText(getLangue("passwordNotNull"));
    whenConnected({this, &UserLoginDlg::signIn});
}
void UserLoginDlg::signIn() {
    // Must be set before signInAs, which reads it from constants() and is not handed it.
    constants().password = trimmed(lowerCase(psw1Input->text()));
    signInAs(trimmed(lowerCase(userInput->text())));
}
// Serves the first attempt and the retry with a shortened name alike; the password stays as signIn
// left it.
void UserLoginDlg::signInAs(const std::string& account) {
    constants().username = account;
    if (!edition().publisher) return ConnectMessage::login();
    instance<ConnectMessage>().isDeviceLogin = true;
    // Holds its own copy of the name, but reads the password only when the publisher has answered.
    auto enter = [account] { ConnectMessage::sendRegisterHandler(account, constants().password); };
    // Stays empty for a name of at most longestEntry characters. A shortened name therefore gets
    // no further retry, and the attempts come to an end.
    auto refused = mayBeCut() ? Callback<>(this, &UserLoginDlg::signInAsCut) : Callback<>();
    publisher().login_count = 0;
    publisher().login(account, constants().password, {this, enter}, refused);
}
// An address that was registered when the form took no more than a name has may be known by its beginning.
bool UserLoginDlg::mayBeCut() { return textLength(constants().username) > longestEntry; }
// Builds a separate string first, because signInAs overwrites the very username it is cut from.
void UserLoginDlg::signInAsCut() { signInAs(std::string(textStart(constants().username, longestEntry))); }
void UserLoginDlg::answered(Ref<SZUMQLogin> reply) {
    if (reply->status == SZUMQLogin::registered || reply->status == SZUMQLogin::loggedIn) return;
    // Comes before the loader is removed and a text is set, so the player hears of an unknown
    // account only once the shortened name has failed too.
    if (reply->status == SZUMQLogin::unknownAccount && mayBeCut()) return signInAsCut();
    ShowLoader::remove();
    if (reply->status == SZUMQLogin::unknownAccount) userTipTxt->setText(getLangue("securityCodeNoAcount"));
    if (reply->status == SZUMQLogin::wrongPassword) userTipTxt->setText(getLangue("pswUserError"));
}

void UserLoginDlg::onBack() {
    close();
    LoginScene::chooseServer();
}
void UserLoginDlg::onLostPassWord() {
    // Here the form stays open behind the web page; the game's own recovery dialog replaces it
    // instead.
    if (edition().publisher) return dispatch(EventType::GOTO_WEB, DAndroidHttpServer::forgottenPasswordPage());
    dialogs().open(Screen::recoverPassword);
    close();
}
