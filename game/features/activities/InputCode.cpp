#include "game/features/activities/InputCode.h"
#include "engine/core/Convert.h"
#include "game/features/activities/ActivityPage.h"
#include "game/framework/CodeError.h"
#include "game/protocol/Message.h"

CLASS(InputCode)

void InputCode::addListenerHandler() {
    WindowDialog::addListenerHandler();
    addViewListener(noButton, Event::triggered, [this] { oncancelBtn(); });
    addViewListener(yesButton, Event::triggered, &InputCode::submit);
    addServerListener(&InputCode::verified);
}

void InputCode::submit() {
    if (inputCodeTxt->text().empty()) return addTips("codeNull");
    auto request = create<CInviteVerify>();
    request->account = toWhole(Value(inputCodeTxt->text()));
    Message::sendMessage(request);
}

void InputCode::verified(Ref<SInviteVerify> reply) {
    addTips(reply->code, {{ReplyCode::ok, "BindingSuccess"}, {1, "BindingCode"}, {2, "BingLonge"}}, codeErrorTip(reply->code));
    if (reply->code != ReplyCode::ok) return;
    onSuccess.raise();
    close();
}
