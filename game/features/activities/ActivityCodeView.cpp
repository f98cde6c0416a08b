/*
 * Sends the typed code to the server, by button or by enter, and shows the answer as a tip. The
 * input is emptied only on success, so a mistyped code can be corrected.
 */
#include "game/features/activities/ActivityCodeView.h"
#include "game/framework/CodeError.h"
#include "game/framework/StringUtil.h"
#include "game/player/Message.h"

void ActivityCodeView::addListenerHandler() {
    addViewListener(btn_ok, Event::triggered, &ActivityCodeView::redeem);
    addViewListener(txt_input, "enter", &ActivityCodeView::redeem);
    addServerListener(&ActivityCodeView::redeemed);
}

void ActivityCodeView::redeem() {
    if (!redeemTaps.accepts()) return;
    auto request = create<CActivateKey>();
    request->key = StringUtil::trim(txt_input->text());
    if (request->key.empty()) return addTips("chat3");
    Message::sendMessage(request);
}

void ActivityCodeView::redeemed(Ref<SActivateKey> reply) {
    if (reply->code == ReplyCode::ok) txt_input->setText("");
    // Code 3 looks for the text "activityCode3"; without such a text the general one for the code
    // is shown.
    auto result = fmt::format("activityCode{}", reply->code);
    addTips(Langue::has(result) ? result : codeError(reply->code));
}
