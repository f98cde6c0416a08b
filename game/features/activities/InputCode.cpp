/*
 * Sends the typed invitation code to the server and reports the answer as a tip. The yes button
 * and the enter key both lead to submit, and the reply arrives in verified.
 */
#include "game/features/activities/InputCode.h"
#include "engine/core/Convert.h"
#include "game/framework/CodeError.h"
#include "game/player/Message.h"

CLASS(InputCode)

void InputCode::addListenerHandler() {
    WindowDialog::addListenerHandler();
    addViewListener(noButton, Event::triggered, [this] { oncancelBtn(); });
    addViewListener(yesButton, Event::triggered, &InputCode::submit);
    addViewListener(inputCodeTxt, "enter", &InputCode::submit);
    addServerListener(&InputCode::verified);
}

void InputCode::submit() {
    if (inputCodeTxt->text().empty()) return addTips("codeNull");
    auto request = create<CInviteVerify>();
    request->account = toWhole(Value(inputCodeTxt->text()));
    Message::sendMessage(request);
}

void InputCode::verified(Ref<SInviteVerify> reply) {
    enum { bound, noSuchCode, boundBefore };
    addTips(reply->code, {{bound, "BindingSuccess"}, {noSuchCode, "BindingCode"}, {boundBefore, "BingLonge"}},
            codeErrorTip(reply->code));
    // A refused code leaves the dialog open with its text, so the player can correct it and try
    // again.
    if (reply->code == bound) close();
}
