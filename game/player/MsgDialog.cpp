#include "game/player/MsgDialog.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/ConnectMessage.h"
#include "game/tables/Val.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"

CLASS(MsgDialog)

void MsgDialog::init() {
    _okButton = okButton;
    okButton->setFormat({.size = 30, .colour = 0xE7FFCA, .bold = true});
    okButton->setText(Val::getlange("OK"));
    titleTxt->setText(Val::getlange("tips_title"));
}
void MsgDialog::show() {
    setText(toText(_parameter));
    setToCenter();
    RollTips::floatAboveMessage();
}
void MsgDialog::setText(std::string_view v) {
    contentTxt->setText(v);
    okButton->visible = !tells("connect_tips");
}
bool MsgDialog::tells(const char* id) const { return text() == Val::getlange(id); }

void MsgDialog::onOkBtn() {
    if (offersToConnect()) return reconnect();
    if (tells("ServerClose")) return services().logout();  // the logout closes the box
    bool leaves = tells("elsewhereLogin");
    if (leaves) services().logout();
    if (tells("update_data")) services().onExit.raise();
    Dialog::onOkBtn();
    if (!leaves) instance<ConnectMessage>().messageRead();
}
void MsgDialog::reconnect() {
    if (!instance<ConnectMessage>().isAutoLogin) return close();  // the buttons of the login screens connect by themselves
    ConnectMessage::connect({this, &MsgDialog::connected});
    setText(Val::getlange("connect_tips"));
}
void MsgDialog::connected() {
    ShowLoader::remove();
    visible = false;  // the login that follows closes it, and so the tip has its usual place
    addTips("connect_ok");
}
void MsgDialog::connectFailed() {
    if (tells("connect_tips")) setText(Val::getlange("connect_again"));
}

namespace {
// What a code of the server tells the player.
struct Told {
    int code;
    const char* text;
    bool hasTip;               // it is also told as a floating tip
    bool concernsConnection;   // or why the server serves nobody
    bool endsSession = false;  // OK leads to the login
};
// clang-format off
constexpr Told codes[] = {
    {1001, "ServerClose", true, true, true},
    {1002, "elsewhereLogin", true, true, true},
    {1003, "serverFull", true, true},
    {1004, "serverBusy", true, true},
    {1008, "packFulls", true, false},
    {1009, "connect_out", false, true},
    {1010, "update_data", false, true},
};
// clang-format on
const Told* find(int code) {
    for (auto& one : codes)
        if (one.code == code) return &one;
    return nullptr;
}
bool says(int code, bool Told::*that) {
    auto* told = find(code);
    return told && told->*that;
}
}  // namespace

// The formation opens by itself, and the guide leads through it only when every message has been read.
bool MsgDialog::isUrgent() const { return tellsOfConnection() || scenes().isScene(Screen::battle); }
bool MsgDialog::tellsOfConnection() const {
    auto isTold = [this](const Told& one) { return one.concernsConnection && text() == Langue::getLangue(one.text); };
    return offersToConnect() || tells("connect_tips") || std::ranges::any_of(codes, isTold);
}

void MsgTips::tips(int code) {
    if (auto* told = find(code); told && told->hasTip) RollTips::addLangue(told->text);
}
bool MsgTipsDlg::concernsConnection(int code) { return says(code, &Told::concernsConnection); }
bool MsgTipsDlg::endsSession(int code) { return says(code, &Told::endsSession); }
void MsgTipsDlg::tips(int code) {
    auto* told = find(code);
    if (!told) return;
    Message::forgetLoaders();  // the overlay would lie over the box
    if (auto box = dialogs().open<MsgDialog>())
        box->setText(Langue::getLangue(told->text));
    else if (!told->endsSession)
        instance<ConnectMessage>().messageRead();  // the app rests in the background
}
