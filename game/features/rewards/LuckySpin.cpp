#include "game/features/rewards/LuckySpin.h"
#include "game/framework/EventType.h"
#include "game/player/LuckyStarIssue.h"
#include "game/protocol/Rewards.h"
#include "game/tables/Goals.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"

Ref<IconData> LuckySpin::prizeIcon(const LuckyStarData& prize) {
    auto icon = prize.type == LuckyStarData::thePot
                    ? largeMoneyIcon(RewardKind::diamonds, luckyStarIssue().values)
                    : rewardIcon(prize.type, prize.type == RewardKind::hero ? prize.type1 : prize.num);
    if (!icon) return nullptr;
    icon->Name = prize.name;
    if (prize.type != RewardKind::hero) frameIcon(*icon, prize.quality);
    return icon;
}

void LuckySpin::construct() {
    player().onInitAllData.add({this, [] { Instances::forget<LuckySpin>(); }});

    // A request that was lost with the connection is never answered.
    instance<ViewDispatcher>().listen(std::to_string(SLuck_start::CMD), {this, &LuckySpin::answered});
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, &LuckySpin::answered});
}
void LuckySpin::ask() {
    asking = true;
    Clickable::sendMessage(create<CLuck_start>());
}
void LuckySpin::start(int pos) {
    running = true;
    step(0, pos);
}

// Once round, then on to the cell that was won, slower over the last ones.
void LuckySpin::step(int count, int won) {
    constexpr int slowCells = 6;
    constexpr double quick = 0.1, slow = 0.3;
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
        auto icon = prize->pos == won ? prizeIcon(*prize) : nullptr;
        if (!icon) continue;
        frameIcon(*icon, prize->quality);
        icons.push_back(icon);
    }
    GetGoodsAwardEffectDia::showAward(icons, dimming);
}
