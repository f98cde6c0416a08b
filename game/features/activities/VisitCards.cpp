/*
 * Runs three cards that send the player elsewhere and pay a prize for it. In each, the button's
 * meaning depends on the state: at claimable it asks for the prize, otherwise it leads out and
 * reports the visit. Server replies then move the state on, and setState redraws the caption
 * through showState. The sharing card marks itself claimable without waiting for a reply and runs
 * a countdown between prizes, while the other two wait for the server's word.
 */
#include "game/features/activities/VisitCards.h"
#include <cmath>
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "game/features/store/AccountManager.h"
#include "game/features/store/WebChat.h"
#include "game/player/Message.h"
#include "game/tables/ConfigData.h"

namespace {

constexpr int doneBefore = 1;  // the one refusal of these cards' requests

// Sharing and liking have the same requests, told apart by the card's id.
template <class Request>
Ref<Request> requestOfCard(const ActivityNum& activity) {
    auto request = create<Request>();
    request->id = activity.id;
    return request;
}

}  // namespace

void TamselChannel::addListenerHandler() {
    GiftCard::addListenerHandler();
    addServerListener(&TamselChannel::received);
}

void TamselChannel::showState() {
    receiveButton->setText(getLangue(state() == claimable ? "signRewardReceiveButton" : "fengxiang"));
}

// The messaging app does not tell whether the message was sent, so the attempt counts.
void TamselChannel::onReceive() {
    if (state() == claimable) {
        Message::sendMessage(requestOfCard<CTamselSharePrize>(*activity));
        return;
    }
    share();
    // While the clock runs, the link is still shared, but nothing is reported and the state stays
    // as it is.
    if (secondsLeft() > 0) return;
    sendMessage(requestOfCard<CTamselShare>(*activity));
    setState(claimable);
}

void TamselChannel::share() {
    constexpr int asLink = 1;
    auto title = Langue::filled("Quillet", activity->code);
    try {
        WebChat::manager().registerApp(settings().text("shareAppId", ""));
        WebChat::manager().shareQuillet("", title, activity->loadUrl, "icon/icon/App114.png", asLink);
    } catch (const std::exception& error) {
        logDebug("Nothing was shared: {}", error.what());
        addTips("QuilletNot");
    }
}

void TamselChannel::received(Ref<STamselSharePrize> reply) {
    // The liking card gets its prize through the same reply type, so a reply with another card's
    // id is ignored.
    if (reply->id != activity->id) return;
    addTips(reply->code, {{ReplyCode::ok, "signRewardSucceed"}, {doneBefore, "useReceive"}});
    if (reply->code != ReplyCode::ok) return;
    // The reply's num is the number of seconds until the next share counts.
    startClock(reply->num);
    setState(claimed);
}

void TamselChannel::startClock(int seconds) {
    // The cast comes before the multiplication: 30 days are 2,592,000 seconds, and times 1000 that
    // no longer fits in 32 bits.
    readyAt = systemClock().milliseconds() + std::int64_t(seconds) * 1000;
    // A tick left from an earlier clock is cancelled, or two chains of updateTime would run side
    // by side.
    juggler().cancel(nextTick);
    updateTime();
}

void TamselChannel::updateTime() {
    constexpr int minute = 60, hour = 60 * minute;
    int left = secondsLeft();
    // Returning without a new delayCall ends the chain; startClock begins the next one.
    if (left <= 0) return cdTxt->setText("");
    // The parts are not padded with zeros: 3725 seconds are shown as 1:2:5.
    cdTxt->setText(fmt::format("{}{}:{}:{}", getLangue("ReceiveCd"), left / hour, left % hour / minute, left % minute));
    nextTick = delayCall(&TamselChannel::updateTime, 1);
}

// A second that is begun counts whole: a share in the last one is not accepted yet.
int TamselChannel::secondsLeft() const { return int(std::ceil(double(readyAt - systemClock().milliseconds()) / 1000)); }

void FaceBookChannel::addListenerHandler() {
    GiftCard::addListenerHandler();
    addServerListener(&FaceBookChannel::reported);
    addServerListener(&FaceBookChannel::received);
}

void FaceBookChannel::showState() {
    // An unearned card matches neither pair, so its caption is empty and the button invites to
    // like the page.
    auto caption = replyTip(state(), {{claimable, "signRewardReceiveButton"}, {claimed, "signRewardReceived"}});
    receiveButton->setText(getLangue(caption.empty() ? "dianZanReceiveButton" : caption));
}

void FaceBookChannel::onReceive() {
    if (state() == claimable) {
        Message::sendMessage(requestOfCard<CTamselSharePrize>(*activity));
        return;
    }
    if (state() == claimed) return addTips("useReceive");
    if (state() != unearned) return;
    dispatch(EventType::GOTO_WEB, configData().likePage());
    // The state stays unearned until reported gets the server's answer, so a press before that
    // opens the page again.
    Message::sendMessage(requestOfCard<CTamselShare>(*activity));
}

void FaceBookChannel::reported(Ref<STamselShare> reply) { answered(reply->id, reply->code, claimable); }
void FaceBookChannel::received(Ref<STamselSharePrize> reply) { answered(reply->id, reply->code, claimed); }

// Both replies end here and differ only in the state that success leads to: claimable after the
// report, claimed after the prize.
void FaceBookChannel::answered(int id, int code, State reached) {
    if (id != activity->id) return;
    addTips(code, {{doneBefore, "useReceive"}});
    if (code == ReplyCode::ok) setState(reached);
}

void Rating::addListenerHandler() {
    GiftCard::addListenerHandler();
    addServerListener(&Rating::reported);
    addServerListener(&Rating::received);
}

void Rating::showState() { receiveButton->setText(getLangue(state() == claimable ? "signRewardReceiveButton" : "rating")); }

void Rating::onReceive() {
    if (state() == claimable) {
        Message::sendMessage(create<CGradeGetPrize>());
        return;
    }
    // Leaving for the page and reporting it happen in one press. The request carries no card id,
    // unlike those for sharing and liking, so the replies are not compared with one either.
    AccountManager::visit(activity->ratingUrl);
    Message::sendMessage(create<CGrade>());
}

void Rating::reported(Ref<SGrade> reply) {
    addTips(reply->code, {});
    // A rating the server already knew of opens the prize just as a new one does.
    if (reply->code == ReplyCode::ok || reply->code == doneBefore) setState(claimable);
}

void Rating::received(Ref<SGradeGetPrize> reply) {
    addTips(reply->code, {{ReplyCode::ok, "signRewardSucceed"}, {doneBefore, "useReceive"}});
    if (reply->code == ReplyCode::ok) setState(claimed);
}
