/*
 * Runs the form that creates an account. Every change of a field goes through onInputChange, which
 * sets the marks, the error text and canRegister in one pass. Confirming runs the same check again
 * and then either names what is missing or, once connected, goes on to registerAccount. That sends
 * the registration directly or, in an edition with a publisher, after the publisher has accepted
 * it.
 */
#include "game/features/login/UserRegisterDlg.h"
#include "engine/device/Application.h"
#include "game/features/store/DAndroidHttpServer.h"
#include "game/player/ConnectMessage.h"
#include "game/widgets/Verification.h"

CLASS(UserRegisterDlg)

static constexpr int shortest = 6;
// Capitals are accepted here although registerAccount turns them into small letters before
// sending.
static constexpr const char* allowedCharacters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ@.";

void UserRegisterDlg::init() {
    _closeButton = btn_cancel;
    txt_tip->setText(getLangue(edition().mail ? "userRule1" : "userRule"));
    input_user->setPrompt(getLangue(edition().mail ? "inputMail" : "inputUser0"));
    input_pwd1->setPrompt(getLangue("inputUser1"));
    input_pwd2->setPrompt(getLangue("inputUser2"));
    input_user->keyboard = "contact";
    for (auto& input : {input_pwd1, input_pwd2}) {
        input->keyboard = "number";
        input->password = true;
    }
    // Links the three fields in a ring, and gives the last one "go" because its enter key confirms
    // the form.
    for (auto [input, next] : {std::pair{input_user, input_pwd1}, {input_pwd1, input_pwd2}, {input_pwd2, input_user}}) {
        input->maxChars = input == input_user ? longestAccount() : longestEntry;
        input->next = next;
        input->returnKey = input == input_pwd2 ? "go" : "next";
    }
}
void UserRegisterDlg::addListenerHandler() {
    UserRegisterDlgBase::addListenerHandler();
    addViewListener(btn_ok, Event::triggered, &UserRegisterDlg::onOkClick);
    addViewListener(input_user, "enter", [this] { input_pwd1->setFocus(true); });
    addViewListener(input_pwd1, "enter", [this] { input_pwd2->setFocus(true); });
    addViewListener(input_pwd2, "enter", &UserRegisterDlg::onOkClick);
    for (auto& input : {input_user, input_pwd1, input_pwd2}) {
        addViewListener(input, Event::change, &UserRegisterDlg::onInputChange);
        // Captures a plain pointer, so the listener on a field adds no reference to that same
        // field.
        addViewListener(input, "focusIn", [input = input.get()] { input->selectAll(); });
    }
}
void UserRegisterDlg::show() {
    UserRegisterDlgBase::show();
    // Brings marks, error and canRegister in line with whatever the fields hold at opening.
    onInputChange();
    offerForTyping(*input_user);
}

void UserRegisterDlg::setMark(Image& tag, bool fits) {
    tag.setTexture(getTexture(fits ? "ui_yonghuzhuce_yuanquan2" : "ui_yonghuzhuce_yuanquan1"));
}
// The fields take every character, and what does not fit is told: nobody would notice a name that lost a letter on the way.
void UserRegisterDlg::onInputChange() {
    std::string error;
    for (auto [input, tag] : {std::pair{input_user, tag0}, {input_pwd1, tag1}, {input_pwd2, tag2}}) {
        const bool isAccount = input == input_user;
        const std::string text = isAccount ? account() : input->text();
        const bool empty = text.empty();
        const bool fits = text.find_first_not_of(allowedCharacters) == std::string::npos;
        // An empty field is no error, only unfinished; firstMissing deals with it on confirming. A
        // debug device lifts the minimum length.
        if (!empty && textLength(text) < shortest && !application().device().debug) error = "passwordRule";
        // Replaces a complaint about length: outside the mail edition the name "ab#" is told about
        // its characters, not that it is too short. A mail address is exempt, as isMail judges it
        // below.
        if (!fits && !(isAccount && edition().mail)) error = isAccount ? "accountCharacters" : "passwordCharacters";
        tag->visible = !empty;
        setMark(*tag, error.empty());
    }
    auto &first = input_pwd1->text(), &second = input_pwd2->text();
    // Waits until both passwords have text and nothing else is wrong, so an untouched repeat field
    // is not called a mismatch.
    if (error.empty() && !first.empty() && !second.empty() && first != second) {
        error = "passwordNoMatch";
        setMark(*tag1, false);
        setMark(*tag2, false);
    }
    // Comes last and so wins over every other complaint, a mismatch of the passwords included.
    if (edition().mail && !account().empty() && !Verification::isMail(account())) {
        error = "notinputMail";
        setMark(*tag0, false);
    }
    // The second password needs no test for emptiness, since it must equal a first one that has
    // text.
    canRegister = error.empty() && !account().empty() && !first.empty() && first == second;
    txt_error->setText(error.empty() ? "" : getLangue(error));
}
// Relies on onInputChange having found no error. If name and first password are filled, only the
// repeat can then be missing, which is why it needs no test.
const char* UserRegisterDlg::firstMissing() const {
    if (account().empty()) return "userNotNull";
    return input_pwd1->text().empty() ? "passwordNotNull" : "inputUser2";
}
void UserRegisterDlg::onOkClick() {
    onInputChange();
    if (!canRegister) {
        if (txt_error->text().empty()) txt_error->setText(getLangue(firstMissing()));
        return;
    }
    whenConnected({this, &UserRegisterDlg::registerAccount});
}
void UserRegisterDlg::registerAccount() {
    // The sign-in form lowers both as well, so "Pass1234" registered here is "pass1234" in either
    // place.
    auto name = lowerCase(account()), password = lowerCase(input_pwd1->text());
    if (!edition().publisher) return ConnectMessage::sendRegisterHandler(name, password);
    instance<ConnectMessage>().isDeviceLogin = true;
    publisher().register_count = 0;
    // The callback keeps copies, because both locals are gone by the time an answer arrives later.
    publisher().registerAccount(name, password,
                                {this, [name, password] { ConnectMessage::sendRegisterHandler(name, password); }});
}
