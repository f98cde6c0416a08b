#include "game/features/login/UserRegisterDlg.h"
#include "engine/core/Text.h"
#include "engine/device/Application.h"
#include "game/features/store/DAndroidHttpServer.h"
#include "game/framework/DeviceType.h"
#include "game/framework/Edition.h"
#include "game/player/ConnectMessage.h"
#include "game/widgets/Verification.h"

CLASS(UserRegisterDlg)

static constexpr int shortest = 6;
static constexpr const char* allowedCharacters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ@.";

void UserRegisterDlg::init() {
    _closeButton = btn_cancel;
    titleTxt->setText(getLangue("userRegist"));
    txt_tip->setText(getLangue(edition().mail ? "userRule1" : "userRule"));
    btn_cancel->setText(getLangue("signRewardResignMsgCloseText"));
    btn_ok->setText(getLangue("signRewardResignMsgOKText"));
    input_user->setPrompt(getLangue(edition().mail ? "inputMail" : "inputUser0"));
    input_pwd1->setPrompt(getLangue("inputUser1"));
    input_pwd2->setPrompt(getLangue("inputUser2"));
    input_user->restrict = allowedCharacters;  // a masked field takes all: nobody would see that it dropped one
    input_user->keyboard = "contact";
    input_pwd1->keyboard = input_pwd2->keyboard = "number";
    input_pwd1->password = input_pwd2->password = true;
    Ref<TextInput> fields[] = {input_user, input_pwd1, input_pwd2};
    for (int i = 0; i < 3; ++i) {
        fields[i]->maxChars = 30;
        fields[i]->next = fields[(i + 1) % 3];
        fields[i]->returnKey = i < 2 ? "next" : "go";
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
        addViewListener(input, "focusIn", [input = input.get()] { input->selectAll(); });
    }
}
void UserRegisterDlg::show() {
    UserRegisterDlgBase::show();
    onInputChange();
    if (isDesktop()) input_user->setFocus(true);
}

void UserRegisterDlg::mark(Image& tag, bool fits) {
    tag.setTexture(getTexture(fits ? "ui_yonghuzhuce_yuanquan2" : "ui_yonghuzhuce_yuanquan1"));
}
void UserRegisterDlg::onInputChange() {
    std::string error;
    for (auto [input, tag] : {std::pair{input_user, tag0}, {input_pwd1, tag1}, {input_pwd2, tag2}}) {
        bool empty = input->text().empty();
        if (!empty && textLength(input->text()) < shortest && !application().device().debug) error = "passwordRule";
        if (input->text().find_first_not_of(allowedCharacters) != std::string::npos) error = "passwordCharacters";
        tag->visible = !empty;
        mark(*tag, error.empty());
    }
    auto &first = input_pwd1->text(), &second = input_pwd2->text();
    if (error.empty() && !first.empty() && !second.empty() && first != second) {
        error = "passwordNoMatch";
        mark(*tag1, false);
        mark(*tag2, false);
    }
    if (edition().mail && !account().empty() && !Verification::isMail(account())) error = "notinputMail";
    canRegister = error.empty() && !account().empty() && !first.empty() && first == second;
    txt_error->setText(error.empty() ? "" : getLangue(error));
}
void UserRegisterDlg::onOkClick() {
    onInputChange();
    if (!canRegister) {  // where nothing wrong was typed, something is missing
        if (txt_error->text().empty())
            txt_error->setText(getLangue(account().empty()            ? "userNotNull"
                                         : input_pwd1->text().empty() ? "passwordNotNull"
                                                                      : "inputUser2"));
        return;
    }
    auto name = lowerCase(account()), password = lowerCase(input_pwd1->text());
    if (!edition().publisher) return ConnectMessage::sendRegisterHandler(name, password);
    instance<ConnectMessage>().isDeviceLogin = true;
    publisher().register_count = 0;
    publisher().registerAccount(name, password,
                                {this, [name, password] { ConnectMessage::sendRegisterHandler(name, password); }});
}
