/*
 * Three gift cards: one for days of login, one for a code to pass on, one for binding to a friend.
 * In each, a tap on the box claims the prize when the state is claimable; otherwise it tells why
 * not, or opens the dialog for the invitation code. The server's reply then moves the card on, so
 * the state never changes by the tap alone.
 */
#include "game/features/activities/FriendCards.h"
#include <algorithm>
#include "game/framework/CodeError.h"
#include "game/framework/DialogMgr.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"

namespace {

// Measured across the card, one for each milestone. The marker, its days and the end of the bar
// all take their place from here, by the same index.
constexpr double milestoneCentres[] = {52, 116, 180, 260};

}  // namespace

void FriendLogin::init() {
    constexpr double markerSize = 36, lastMarkerSize = 47, barMiddle = 210;
    contentTxt->setHeight(48);  // the bar lies below it
    box->addClickFun(this, [this](Clickable&) { onReceive(); });
    for (size_t i = 0; i < milestones.size(); ++i) {
        double size = i + 1 < milestones.size() ? markerSize : lastMarkerSize;
        double centre = milestoneCentres[i];
        // Positions name the top left corner, so half the size is taken off: the first marker, 36
        // wide around 52, begins at 34.
        milestones[i].marker =
            image("ui_activities_diamond_search_denglu5").size(size, size).at(centre - size / 2, barMiddle - size / 2).it;
        milestones[i].days = label(18, Ink::paperValue).at(centre - 30, 164).size(60, 26).bold().it;
        add(milestones[i].marker);
        add(milestones[i].days);
    }
}

void FriendLogin::addListenerHandler() {
    GiftCard::addListenerHandler();
    addServerListener(&FriendLogin::received);
}

// The bar reaches the milestone that is on offer, whether or not its days are there.
void FriendLogin::showState() {
    // Keeps the index below valid if the server names step 0 or one past the last.
    int current = std::clamp(festValues->num, 1, int(milestones.size()));
    for (int step = 1; step <= int(milestones.size()); ++step) {
        auto& milestone = milestones[size_t(step - 1)];
        auto goal = prize(step);
        if (!goal) continue;
        milestone.days->setText(std::to_string(goal->condition));
        // Steps beyond the one on offer stay unmarked, even if the days would do.
        bool reached = step <= current && festValues->val >= goal->condition;
        if (reached) milestone.marker->setTexture(getTexture("ui_activities_diamond_search_denglu4"));
    }
    // Runs from the first centre to the current one: 180 - 52 = 128 at step 3, and nothing at step
    // 1.
    parImage->setWidth(milestoneCentres[current - 1] - milestoneCentres[0]);
}

void FriendLogin::onReceive() {
    if (state() == claimable) {
        Message::sendMessage(create<CLoginGetPrize>());
        return;
    }
    addTips(state(), {{unearned, "notReceive"}, {claimed, "useReceive"}});
}

void FriendLogin::received(Ref<SLoginGetPrize> reply) {
    showClaimResult(reply->code);
    if (reply->code == ReplyCode::ok) moveOn(reply->num, reply->state);
}

void FriendCode::init() {
    contentTxt->setHeight(58);  // the code lies below it
    box->addClickFun(this, [this](Clickable&) { onReceive(); });
}

void FriendCode::addListenerHandler() {
    GiftCard::addListenerHandler();
    addServerListener(&FriendCode::received);
}

void FriendCode::showState() {
    constexpr unsigned red = 0xC2261A, green = 0x2C7A16;  // dark enough for the parchment
    codeTxt->setText(std::to_string(activity->code));
    auto goal = currentPrize();
    // Without a current prize there is no goal to count towards; the code itself is shown all the
    // same.
    if (!goal) return;
    herosTxt->setText(fmt::format("{}{}/{}", getLangue("heros"), festValues->val, goal->condition));
    herosTxt->setColour(festValues->val < goal->condition ? red : green);
}

void FriendCode::onReceive() {
    if (state() == claimable) {
        Message::sendMessage(create<CInviteGetPrize>());
        return;
    }
    addTips(state(), {{unearned, "notReceive"}, {claimed, "alreadyUse"}});
}

void FriendCode::received(Ref<SInviteGetPrize> reply) {
    showClaimResult(reply->code);
    if (reply->code == ReplyCode::ok) moveOn(reply->num, reply->state);
}

void BindingGoodFriend::addListenerHandler() {
    GiftCard::addListenerHandler();
    addServerListener(&BindingGoodFriend::bound);
    addServerListener(&BindingGoodFriend::received);
}

void BindingGoodFriend::onReceive() {
    constexpr int firstStage = 100;
    // Checked before the state, so below this stage neither the prize nor the dialog can be
    // reached.
    if (player().tollgateID < firstStage) return addTips("tollgateMinH");
    if (state() == claimable) {
        Message::sendMessage(create<CVerifyGetPrize>());
        return;
    }
    if (state() == claimed) return addTips("useReceive");
    dialogs().open(Screen::invitationCode);
}

void BindingGoodFriend::bound(Ref<SInviteVerify> reply) {
    // The accepted code earns the prize at once, without asking for the state again; the next tap
    // claims it.
    if (reply->code == ReplyCode::ok) setState(claimable);
}
void BindingGoodFriend::received(Ref<SVerifyGetPrize> reply) {
    // This reply has its own codes: 1 means taken before, where `showClaimResult` would say not
    // earned. Codes without a text here fall back to `codeError`.
    constexpr int receivedBefore = 1;
    addTips(reply->code, {{ReplyCode::ok, "signRewardSucceed"}, {receivedBefore, "useReceive"}}, codeError(reply->code));
    if (reply->code == ReplyCode::ok) setState(claimed);
}
