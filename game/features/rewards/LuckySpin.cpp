/*
 * Runs one turn of the lucky wheel, from the request to the award. ask() sends it, answered()
 * stores the new pot and starts step(), which calls itself by timer until end() shows the prize.
 * Listeners follow through onStart, onStep and onEnd; asking covers the wait for the server and
 * running the turn itself.
 */
#include "game/features/rewards/LuckySpin.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/EventType.h"
#include "game/framework/Services.h"
#include "game/player/LuckyStarIssue.h"
#include "game/tables/Goals.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"

Ref<IconData> LuckySpin::prizeIcon(const LuckyStarData& prize) {
    // The pot has no fixed amount, so its icon shows the diamonds that the issue holds now. For a
    // hero type1 says which one, while other prizes use num.
    auto icon = prize.type == LuckyStarData::thePot
                    ? largeMoneyIcon(RewardKind::diamonds, luckyStarIssue().values)
                    : rewardIcon(prize.type, prize.type == RewardKind::hero ? prize.type1 : prize.num);
    if (!icon) return nullptr;
    icon->Name = prize.name;
    if (prize.type != RewardKind::hero) frameIcon(*icon, prize.quality);
    return icon;
}

void LuckySpin::construct() {
    services().accountLeft.add({this, [] { Instances::forget<LuckySpin>(); }});

    instance<ViewDispatcher>().listen(std::to_string(SLuck_start::CMD), {this, &LuckySpin::answered});
    for (auto* event : {EventType::CONNNECT, EventType::NO_REPLY})
        instance<ViewDispatcher>().listen(event, {this, &LuckySpin::stopWaiting});
}
void LuckySpin::stopWaiting() {
    // Raises onEnd only if a request was still open, so a lost connection does not end a turn that
    // already runs.
    if (std::exchange(asking, false)) onEnd.raise();
}
void LuckySpin::ask() {
    asking = true;
    Clickable::sendMessage(create<CLuck_start>());
}
void LuckySpin::answered(Ref<SLuck_start> reply) {
    asking = false;
    if (reply->code != ReplyCode::ok) return refused(reply->code);
    running = true;
    // Stored before onStart, so that listeners and a won pot use the new amount.
    luckyStarIssue().values = reply->diamond;
    onStart.raise();
    step(0, reply->pos);
}
void LuckySpin::refused(int code) {
    enum { noStar = 1, bagFull = 3 };
    // Raised although onStart was not, because those who wait since ask() must be released too.
    onEnd.raise();
    if (code == noStar) return offerStars();
    Clickable::addTips(code, {{bagFull, "packFulls"}});
}
void LuckySpin::offerStars() {
    dialogs().isVisibleDialogs(true);
    dialogs().open(Screen::fastBuy, RewardKind::luckyStars);
    Clickable::addTips("NO_LUCK");
}

// Once round, then on to the cell that was won, slower over the last ones.
void LuckySpin::step(int count, int won) {
    constexpr int slowCells = 6;
    constexpr double quick = 0.1, slow = 0.3;
    // The last onStep comes at count cells + won - 1, so won = 3 ends on number 2. The final six
    // waits last 0.3 each, 1.8 seconds together.
    int left = cells + won - count;
    Clickable::playSound("turn_Star");
    if (left == 0) return end(won);
    onStep.raise(count % cells);
    juggler().call({this, [this, count, won] { step(count + 1, won); }}, left > slowCells ? quick : slow);
}
void LuckySpin::end(int won) {
    constexpr double dimming = 0.5;  // the wheel stays in sight
    running = false;
    onEnd.raise();
    GetGoodsAwardEffectDia::Icons icons;
    for (auto& prize : luckyStarIssue().goodsList()) {
        // Prizes at other places, and those without an icon, are left out.
        auto icon = prize->pos == won ? prizeIcon(*prize) : nullptr;
        if (!icon) continue;
        // prizeIcon leaves heroes without a frame, so they get theirs here.
        frameIcon(*icon, prize->quality);
        icons.push_back(icon);
    }
    GetGoodsAwardEffectDia::showAward(icons, dimming);
}
