/*
 * Runs the sign-in calendar of seven days. The calendar comes as the parameter or as a reply to
 * CSign; updateUserData stores its reward plan, sets the state of the days and triggers today's
 * button. That button and every later tap go through onDayButtonClick, which shows the day's
 * rewards and may claim them. The reply to a claim returns to updateReceive, which marks the
 * remembered day and shows the award. dataVector links the two halves: it fills the list and is
 * later shown as the award.
 */
#include "game/features/rewards/LoginRewardDlg.h"
#include <algorithm>
#include "game/framework/CodeError.h"
#include "game/framework/Guide.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"
#include "game/tables/Goals.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/Res.h"

CLASS(LoginRewardDlg)

namespace {

// Coins, diamonds, heroes, goods. What no table knows is left out.
std::vector<Ref<IconData>> rewardsOfDay(const SignData& day) {
    std::vector<Ref<IconData>> icons;
    auto add = [&](Ref<IconData> icon, int type) {
        if (!icon) return;
        icon->IconType = icon->IconId = type;
        icon->ButtonModel = type != RewardKind::coins;
        icons.push_back(icon);
    };
    if (day.coin > 0) add(largeMoneyIcon(RewardKind::coins, day.coin), RewardKind::coins);
    if (day.diamond > 0) add(largeMoneyIcon(RewardKind::diamonds, day.diamond), RewardKind::diamonds);
    // Heroes come as pairs of type and quality, while the goods further down come as pairs of type
    // and count. A hero's quality picture is set only if his icon was found.
    for (auto& [type, quality] : pairsOf(day.hero)) {
        auto hero = rewardIcon(RewardKind::hero, type);
        if (hero) hero->QualityTrue = Res::getQualityHeroTextures(quality);
        add(hero, type);
    }
    for (auto& [type, count] : pairsOf(day.tid_num))
        add(rewardIcon(type, count), type);
    return icons;
}

}  // namespace

// The order matters: place i holds day i + 1, and updateUserData uses it for the states as well as
// for today.
std::array<Ref<SignDay>, SignDay::week> LoginRewardDlg::days() const {
    return {btn_day1, btn_day2, btn_day3, btn_day4, btn_day5, btn_day6, btn_day7};
}
void LoginRewardDlg::init() {
    constexpr int aboveThePanel = 1;
    enableTween = false;
    isVisible = true;
    clickBackroundClose();
    add(bunting, aboveThePanel);
    // The width of 90 and the gap of 115 make the step of 205 that centreRewards counts with, so
    // they must change together.
    list_award->setRows<PlayersAwardList>({.w = 90, .h = 120, .gapX = 115, .gapY = 115, .left = 15, .top = 15, .pages = true});
    list_award->setPaging(true);
}
void LoginRewardDlg::addListenerHandler() {
    LoginRewardDlgBase::addListenerHandler();
    for (auto& day : days())
        addViewListener(day, Event::triggered, [this, tapped = day.get()] { onDayButtonClick(*tapped); });
}
void LoginRewardDlg::initObserver() {
    observe(&LoginRewardDlg::updateUserData);
    observe(&LoginRewardDlg::updateReceive);
}
void LoginRewardDlg::show() {
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
    // A parameter of another type gives null here, and the calendar is then asked for.
    auto* given = _parameter.is<Ref<Object>>() ? dynamic_cast<SSign*>(_parameter.object()) : nullptr;
    if (given) return updateUserData(given);
    askForCalendar();
}
void LoginRewardDlg::askForCalendar() { Message::sendMessage(create<CSign>()); }
void LoginRewardDlg::close() {
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
    LoginRewardDlgBase::close();
}

void LoginRewardDlg::updateUserData(Ref<SSign> calendar) {
    // This and the type are set before today's button is triggered. Otherwise the click would ask
    // for the calendar again instead of showing the day, or would look in the wrong plan.
    isTold = true;
    _curSignType = calendar->type;
    text_currDayNum->setText(std::to_string(calendar->days1));
    auto week = days();
    for (size_t i = 0; i < week.size(); ++i) {
        // A calendar with fewer than seven states leaves the remaining days as they were.
        bool told = i < calendar->days.size();
        week[i]->setState(told ? calendar->days[i]->state : week[i]->state());
    }
    // Keeps the index below within 0 to 6: a count of 0 chooses the first day, and 9 the seventh.
    int today = std::clamp(calendar->days1, 1, SignDay::week);
    week[size_t(today - 1)]->trigger();
}

// The first selection is the calendar's own: it only shows the day.
void LoginRewardDlg::onDayButtonClick(SignDay& day) {
    // Without a calendar the states mean nothing yet, so a tap only asks for it again.
    if (!isTold) return askForCalendar();
    // The old day is cleared before the new one is marked, so tapping the same day twice leaves it
    // chosen.
    auto before = std::exchange(_curButton, &day);
    if (before) before->setChosen(false);
    day.setChosen(true);
    add(&day);  // above its neighbours
    showRewards(day.number);
    if (!before) return;
    if (day.state() == SignDay::RECEIVED) addTips("signRewardReceived");
    if (day.state() == SignDay::Not_AVAILABLE) addTips("signRewardNotAvailable");
    if (day.state() == SignDay::CAN_RECEIVE) receiveRewards(day);
}
void LoginRewardDlg::showRewards(int day) {
    for (auto& row : SignData::hash().values()) {
        // The same day number occurs in several plans, so both the type and the id must match.
        // Without a match the list keeps what it showed.
        if (row->type != _curSignType || row->id != day) continue;
        dataVector = rewardsOfDay(*row);
        centreRewards();
        list_award->setData(Value::List(dataVector.begin(), dataVector.end()));
        awardTitle->setText(getLangue(fmt::format("signRewardDayText{}", day)) + getLangue("award"));
        return;
    }
}
// A page holds four rewards. The list shrinks round fewer, so that they stand in the middle.
void LoginRewardDlg::centreRewards() {
    constexpr int page = 4;
    constexpr double left = 94, step = 205;
    // An empty list counts as one reward, so the width does not fall to zero.
    int shown = std::clamp(int(dataVector.size()), 1, page);
    list_award->setSize(step * shown, list_award->height());
    // Three rewards take 615 of the 820 and start at 94 + 205 / 2 = 196.5; four or more start at
    // 94.
    list_award->setX(left + step * (page - shown) / 2);
}

void LoginRewardDlg::receiveRewards(SignDay& day) {
    auto request = create<CGet_sign>();
    request->day = day.number;
    // Kept because updateReceive reads only a code from the reply and could not tell which day it
    // is about.
    claimedDay = &day;
    Message::sendMessage(request);
}
void LoginRewardDlg::updateReceive(Ref<SGet_sign> reply) {
    enum { done, received, notRegistered, bagFull };
    addTips(reply->code, {{received, "signRewardReceived"}, {notRegistered, "NO_Registration"}, {bagFull, "packFulls"}},
            codeError(reply->code));
    // A full bag also counts the day as received, so the next tap gives a tip and no second claim.
    // Only done shows the award and moves the guide on.
    if (claimedDay && (reply->code == done || reply->code == bagFull)) claimedDay->setState(SignDay::RECEIVED);
    if (reply->code == done) {
        GetGoodsAwardEffectDia::showAward(dataVector);
        guide().sendNextSeverStep();
    }
}

DisplayObject* LoginRewardDlg::getGuideDisplay(std::string_view name) {
    if (name == "领取按钮") return btn_day1.get();
    if (name == "退出按钮") return _closeButton.get();
    return nullptr;
}
void LoginRewardDlg::executeGuideFun(std::string_view name) {
    if (name == "退出") return oncancelBtn();
    if (name != "领取") return;
    // Makes the first day claimable whatever the calendar said. The click still passes the usual
    // checks, so it claims only if the calendar is there and a day was chosen before.
    btn_day1->setState(SignDay::CAN_RECEIVE);
    onDayButtonClick(*btn_day1);
}
