#include "game/features/activities/ActivityCodeView.h"
#include "game/framework/StringUtil.h"
#include "game/widgets/AskAndWait.h"
#include "game/widgets/RollTips.h"

void ActivityCodeView::addListenerHandler() {
    addViewListener(btn_ok, Event::triggered, &ActivityCodeView::redeem);
    addServerListener(&ActivityCodeView::redeemed);
}

void ActivityCodeView::redeem() {
    auto request = create<CActivateKey>();
    request->key = StringUtil::trim(txt_input->text());
    if (request->key.empty()) return addTips("chat3");
    askAndWait(request);
}

void ActivityCodeView::redeemed(Ref<SActivateKey> reply) {
    ShowLoader::remove();
    if (reply->code == ReplyCode::ok) txt_input->setText("");
    addTips(fmt::format("activityCode{}", reply->code));
}
