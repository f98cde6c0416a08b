/*
 * Resets a forgotten password in two dialogs. The first sends the typed phone number or mail
 * address to the server to have a code sent, then packs account and code into a Proof and opens
 * the second with it as parameter. The second checks the new password, sends it together with the
 * Proof, and on success signs the player in with it. Both go through whenConnected before sending,
 * so the request may leave later than the tap, and both show the server's answer through
 * showResult.
 */
#include "game/features/login/GetBackPasswordVerificationCodeDlg.h"
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "game/framework/DialogMgr.h"
#include "game/player/ConnectMessage.h"
#include "game/widgets/ShowLoader.h"
#include "game/widgets/Verification.h"

CLASS(GetBackPasswordVerificationCodeDlg)
CLASS(ResetPasswordDlg)

// What the server says about a code or a new password. What is not listed has no text.
static void showResult(int code, ReplyTips tips, std::string_view error) {
    // The fallback text goes along only for codes from ReplyCode::error upwards; a smaller code
    // that the table lacks is passed with an empty one.
    Message::addTips(code, tips, code >= ReplyCode::error ? error : "");
}

void GetBackPasswordVerificationCodeDlg::init() {
    _closeButton = backButton;
    tips1Txt->setText(getLangue(edition().mail ? "confirmMail" : "confirmPhoneNumber"));
    phoneNumberTxt->setPrompt(getLangue(edition().mail ? "inputMail" : "mustPhoneNumber"));
    securityCodeTxt->setPrompt(getLangue("securityCode"));
    phoneNumberTxt->keyboard = edition().mail ? "contact" : "number";
    securityCodeTxt->keyboard = "number";
    // The two fields name each other, so going to the next one runs in a circle.
    phoneNumberTxt->next = securityCodeTxt;
    securityCodeTxt->next = phoneNumberTxt;
    securityCodeButton->add(image("ui_button_Password_back_Send3").at(24, 9).untouchable().it);
    securityCodeButton->add(image("ui_button_Password_back_Send2").at(44, 8).untouchable().it);
}
void GetBackPasswordVerificationCodeDlg::addListenerHandler() {
    addViewListener(backButton, Event::triggered, &GetBackPasswordVerificationCodeDlg::back);
    addViewListener(okButton, Event::triggered, &GetBackPasswordVerificationCodeDlg::goOn);
    addViewListener(securityCodeButton, Event::triggered, &GetBackPasswordVerificationCodeDlg::askForCode);
    addViewListener(phoneNumberTxt, "enter", &GetBackPasswordVerificationCodeDlg::askForCode);
    addViewListener(securityCodeTxt, "enter", &GetBackPasswordVerificationCodeDlg::goOn);
}
void GetBackPasswordVerificationCodeDlg::show() {
    GetBackPasswordVerificationCodeDlgBase::show();
    offerForTyping(*phoneNumberTxt);
}

// Not a silent test: it tells the player what is missing, so callers just return on false. The
// mail edition accepts a mobile number as well as an address. The phone test sees the text as
// typed, the mail test sees it trimmed and in lower case.
bool GetBackPasswordVerificationCodeDlg::hasNumber() const {
    const bool fits = Verification::isMobile(phoneNumberTxt->text()) || (edition().mail && Verification::isMail(account()));
    if (!fits) addTips(edition().mail ? "notinputMail" : "securityCodeNotPhoneNumber");
    return fits;
}
// " Abc " becomes "abc". The request for the code and the Proof both take the name from here, so
// the server is asked about the same spelling in both steps.
std::string GetBackPasswordVerificationCodeDlg::account() const { return trimmed(lowerCase(phoneNumberTxt->text())); }
void GetBackPasswordVerificationCodeDlg::askForCode() {
    // The entry is checked before a connection is made, so a wrong one is reported without
    // waiting.
    if (hasNumber()) whenConnected({this, &GetBackPasswordVerificationCodeDlg::sendForCode});
}
void GetBackPasswordVerificationCodeDlg::sendForCode() {
    auto request = create<CGetVerifyCode>();
    request->account = ConnectMessage::fullName(account());
    Message::sendMessage(request);
}
void GetBackPasswordVerificationCodeDlg::codeSent(Ref<SGetVerifyCode> reply) {
    showResult(
        reply->code,
        {{0, "securityCodeSucess"}, {1, "securityCodeNoAcount"}, {2, "securityCodeNotPhoneNumber"}, {3, "securityCodeWait"}},
        "securityCodeFail");
}
void GetBackPasswordVerificationCodeDlg::goOn() {
    if (!hasNumber()) return;
    // Nothing is sent at this point. The code is only required to be there; the server judges it
    // when the new password arrives, with 3 or 4 as answers in passwordReset.
    if (securityCodeTxt->text().empty()) return addTips("securityCode");
    auto proof = create<ResetPasswordDlg::Proof>();
    proof->acount = account();
    proof->verifyCode = securityCodeTxt->text();
    dialogs().open<ResetPasswordDlg>(proof);
}
void GetBackPasswordVerificationCodeDlg::back() {
    dialogs().open(Screen::userLogin);
    close();
}

void ResetPasswordDlg::init() {
    _closeButton = backButton;
    inputTxt->setPrompt(getLangue("newPassword"));
    reInputTxt->setPrompt(getLangue("reNewPassword"));
    for (auto& input : {inputTxt, reInputTxt}) {
        input->password = true;
        input->maxChars = longestEntry;  // the login form takes no more
    }
    inputTxt->next = reInputTxt;
    reInputTxt->next = inputTxt;
}
void ResetPasswordDlg::addListenerHandler() {
    ResetPasswordDlgBase::addListenerHandler();
    addViewListener(okButton, Event::triggered, &ResetPasswordDlg::reset);
    addViewListener(inputTxt, "enter", [this] { reInputTxt->setFocus(true); });
    addViewListener(reInputTxt, "enter", &ResetPasswordDlg::reset);
}
void ResetPasswordDlg::show() {
    ResetPasswordDlgBase::show();
    offerForTyping(*inputTxt);
}
void ResetPasswordDlg::initObserver() {
    observe(&ResetPasswordDlg::passwordReset);
    observe(SZUMQLogin::CMD, [] { ShowLoader::remove(); });
}

void ResetPasswordDlg::reset() {
    // The checks run from the simplest to the strictest, and the first that fails gives the only
    // tip. The comparison comes before the change to lower case, so "Abc" and "abc" do not match
    // although both would be sent as "abc".
    auto &first = inputTxt->text(), &second = reInputTxt->text();
    if (first.empty() || second.empty()) return addTips("passwordNotNull");
    if (first != second) return addTips("passwordNoMatch");
    if (!Verification::specialUnicodes(first)) return addTips("passwordRule1");
    password = lowerCase(first);  // as the login form sends it: capitals would lock the player out
    // The password waits in the member because sending may have to wait for the connection, and
    // passwordReset needs the same text once more.
    whenConnected({this, &ResetPasswordDlg::sendPassword});
}
void ResetPasswordDlg::sendPassword() {
    auto proof = _parameter.as<Ref<Proof>>();
    auto request = create<CResetPassword>();
    request->account = ConnectMessage::fullName(proof->acount);
    request->verifyCode = toWhole(proof->verifyCode);
    request->password = password;
    Message::sendMessage(request);
}
void ResetPasswordDlg::passwordReset(Ref<SResetPassword> reply) {
    showResult(reply->code,
               {{0, "resetSuccess"},
                {1, "securityCodeNoAcount"},
                {2, "securityCodeNotPhoneNumber"},
                {3, "securityCodeTimeout"},
                {4, "securityCodeWrong"}},
               "resetFail");
    // Code 0 alone means that the password was changed. After any other code the remembered
    // account and password stay as they were.
    if (reply->code != 0) return;
    // These must be set before login(), which is handed no account of its own. The password is the
    // lower-case one that the server has just accepted.
    constants().username = _parameter.as<Ref<Proof>>()->acount;
    constants().password = password;
    ConnectMessage::login();
}
