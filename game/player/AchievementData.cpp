/*
 * Keeps the player's achievement entries in step with the server and announces whether a reward
 * waits. Records reach the private handlers through observers at the `Facade`; `receive` and
 * `tell` then set `isReceive` and dispatch the notice. `claim` notes the id in `getId`, by which
 * `claimed` later finds the reward to show and the entry to turn into its successor. The chain
 * counts come from the `Attain` table alone.
 */
#include "game/player/AchievementData.h"
#include <algorithm>
#include <set>
#include "game/framework/Guide.h"
#include "game/framework/SceneMgr.h"
#include "game/framework/Services.h"
#include "game/player/Message.h"
#include "game/tables/Kinds.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/TipAchievement.h"

// Adding and removing both go through this list, so a handler entered here is also taken off at
// disposal.
std::vector<std::pair<int, Callback<const Value&>>> AchievementData::observers() {
    return {{SAttain_init::CMD, {this, &AchievementData::listed}},
            {SAttain_send::CMD, {this, &AchievementData::completed}},
            {SAttaintoday_send::CMD, {this, &AchievementData::progressed}},
            {SAttaintoday::CMD, {this, &AchievementData::dailyChanged}},
            {SAttain_get::CMD, {this, &AchievementData::claimed}}};
}
void AchievementData::construct() {
    for (auto& [command, observer] : observers())
        instance<Facade>().addObserver(command, observer);
    services().accountLeft.add({this, [] { Instances::forget<AchievementData>(); }});
}
void AchievementData::dispose() {
    if (Instances::has<Facade>()) {
        for (auto& [command, observer] : observers())
            instance<Facade>().removeObserver(command, observer);
    }
    Object::dispose();
}

Ref<AttainInfo> AchievementData::getAttainInfoById(int id) const {
    if (!attainInfo) return nullptr;
    auto found = std::ranges::find(*attainInfo, id, [](auto& entry) { return entry->id; });
    return found == attainInfo->end() ? nullptr : *found;
}
AchievementData::Entries AchievementData::SectionList(int type) const {
    auto entries = attainInfo.value_or(Entries());
    // Erases from a copy, so `attainInfo` keeps its entries, but those returned are the same
    // shared objects.
    std::erase_if(entries, [type](auto& entry) {
        auto row = Attain::hash().getValue(entry->id);
        return entry->id == 0 || !row || row->type != type;
    });
    return entries;
}
int AchievementData::getSectionTotals(int type) {
    return int(std::ranges::count(Attain::hash().values(), type, [](auto& row) { return row->type; }));
}
int AchievementData::getSectionCompletes(const Entries& entries) {
    int ahead = 0;
    for (auto& entry : entries)
        ahead += remain(entry->id);
    return ahead;
}
// Follows `next` while the condition type stays the same: with 11, 12 and 13 in a row and another
// type at 13, `remain(11)` is 2. An id without a row still counts as 1.
int AchievementData::remain(int id) {
    std::set<int> chain{id};  // a set, because a slip in the table can make a ring of it
    auto row = Attain::hash().getValue(id);
    while (row && row->next > 0) {
        auto next = Attain::hash().getValue(row->next);
        if (!next || next->conditionType != row->conditionType || !chain.insert(next->id).second) break;
        row = next;
    }
    return int(chain.size());
}

void AchievementData::receive() {
    auto waits = [](auto& entry) { return entry->type == RewardState::claimable; };
    tell(attainInfo && std::ranges::any_of(*attainInfo, waits));
}
void AchievementData::tell(bool waits) {
    isReceive = waits;
    ViewDispatcher::dispatch(EventType::NOTIFY_ACHIEVEMENT, waits);
}

void AchievementData::listed(Ref<SAttain_init> reply) {
    attainInfo = reply->ids;
    receive();
    ViewDispatcher::dispatch(EventType::UPDATE_ACHIEVEMENT, Value::List(reply->ids.begin(), reply->ids.end()));
}
void AchievementData::completed(Ref<SAttain_send> record) {
    // A repeated record stops here, since the entry is no longer under way. Before the first list
    // there is nothing to check, and the completion is told all the same.
    if (attainInfo) {
        auto entry = getAttainInfoById(record->id);
        if (!entry || entry->type != RewardState::underWay) return;
        entry->type = RewardState::claimable;
    }
    if (scenes().isScene(Screen::battle))
        heldId = record->id;
    else
        TipAchievement::open(record->id);
    tell(true);
}
void AchievementData::showHeldToast() {
    if (heldId) TipAchievement::open(std::exchange(heldId, 0));
}
void AchievementData::progressed(Ref<SAttaintoday_send> record) {
    auto entry = getAttainInfoById(record->id);
    if (!entry) return logWarning("没有找到推送每日任务数量ID：{}", record->id);
    entry->num = record->num;
    auto row = Attain::hash().getValue(record->id);
    if (row && row->condition == record->num) tell(true);
}
void AchievementData::dailyChanged(Ref<SAttaintoday> record) {
    // `num` says here what happens to the daily entry: 1 adds it, 2 removes it, and other values
    // change nothing.
    enum { comes = 1, goes };
    if (!attainInfo) return;
    if (record->num == goes) std::erase_if(*attainInfo, [&](auto& entry) { return entry->id == record->id; });
    if (record->num != comes) return;
    auto entry = create<AttainInfo>();
    entry->id = record->id;
    entry->type = daily;
    attainInfo->push_back(entry);
}

void AchievementData::claim(int id) {
    auto request = create<CAttain_get>();
    request->id = id;
    // The reply may carry the id of the next entry instead, so `claimed` needs this one to find
    // what was claimed.
    getId = id;
    Message::sendMessage(request);
}
void AchievementData::claimed(Ref<SAttain_get> reply) {
    constexpr int bagFull = 3;
    bool isTaken = reply->code == ReplyCode::ok;
    // Must come before the entry changes below: `showReward` looks it up by `getId`, which no
    // longer finds it once it bears the successor's id.
    if (isTaken) showReward();
    auto aim = Attain::hash().getValue(getId);
    bool bringsHero = aim && aim->goodsType == RewardKind::hero;
    Clickable::addTips(reply->code, {{bagFull, bringsHero ? "MaxHero" : "packFulls"}});
    // A refusal that names the next of the chain goes on as well: some servers send the reward by letter when the bag is full.
    const bool goesOn = isTaken || (reply->id > 0 && reply->id != getId);
    // After a claim of 11, a refusal with id 12 moves the entry on, while one with 11 or 0 leaves
    // it.
    if (auto entry = getAttainInfoById(getId); entry && goesOn) {
        entry->id = reply->id;
        entry->type = reply->type;
        entry->num = -1;
        onUpate.raise();
    }
    // Looks again after the change, so that a successor which is already claimable keeps the flag
    // set.
    receive();
    guide().sendNextSeverStep();
    guide().gotoNext();
}
void AchievementData::showReward() const {
    GetGoodsAwardEffectDia::Icons icons;
    auto row = getAttainInfoById(getId) ? Attain::hash().getValue(getId) : nullptr;
    if (auto icon = row ? rewardIcon(row->goodsType, row->values) : nullptr) icons.push_back(icon);
    GetGoodsAwardEffectDia::showAward(icons);
}
