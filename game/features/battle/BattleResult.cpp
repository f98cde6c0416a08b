/*
 * Enters the record of a battle into the player's data, in two parts. keepForShow() stores what
 * the replay and the result screen read, and book() brings stamina, bags and progress up to date.
 * keepForShow() comes first, because it counts the rewards against the piles from before the
 * battle. For a battle the player has left, bookLater() keeps the setting, and the record is
 * booked unseen when it arrives.
 */
#include "game/features/battle/BattleResult.h"
#include <algorithm>
#include "game/features/battle/BattleScene.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/Facade.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/Services.h"
#include "game/player/ArenaDareData.h"
#include "game/player/Bags.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/tables/WidgetData.h"

namespace {

constexpr int alwaysPassed = 2;  // a type of stages

void addRewards(std::vector<Ref<Goods>>& rewards, const Record& item, int type, int count) {
    auto row = Goods::goods().getValue(type);
    // An unknown type adds nothing, nor does a count of zero or less, as when a pile has shrunk.
    for (int i = 0; row && i < count; ++i) {
        auto single = create<WidgetData>(*row);
        single->copy(item);
        // Set after the copy, which may bring the size of the whole pile along.
        single->pile = 1;
        rewards.push_back(single);
    }
}

// One entry for each single thing. The record tells the new size of a pile, not what was added to it.
std::vector<Ref<Goods>> rewardsOf(const SBattle& record) {
    std::vector<Ref<Goods>> rewards;
    for (auto& goods : record.props) {
        auto before = WidgetData::hash().getValue(goods->id);
        // With 5 in the bag and 8 in the record, three entries are added. A thing not owned before
        // counts from 0.
        addRewards(rewards, *goods, goods->type, goods->pile - (before ? before->pile : 0));
    }
    for (auto& item : record.equip)
        addRewards(rewards, *item, item->type, 1);
    return rewards;
}

void enlistFormation(const SBattle& record) {
    auto& roster = instance<HeroDataMgr>();
    for (auto& hero : roster.getOnBattleHero())
        roster.createHero(hero);
    // The starting values are laid over the heroes once they are created, matched by position. A
    // position without a fighter is passed over.
    for (auto& start : record.battleHeroes) {
        if (auto unit = roster.battleHeros.getValue(start->pos)) {
            unit->hp = unit->currenthp = start->hp;
            unit->power = start->power;
        }
    }
}

void bookStage(const SBattle& record, const BattleSetting& setting) {
    auto& stage = *setting.tollgate;
    // A defeat is only reported; the player's progress stays as it is.
    if (!record.won()) return dataEye().failTollgate(stage.tollgateName(), std::to_string(instance<HeroDataMgr>().getPower()));
    // While the player stands at stage 15, another win of stage 12 moves nothing.
    if (setting.pos == BattleKind::mainLine && stage.id == player().tollgateID)
        player().tollgateID = record.currentCheckPoint + 1;
    // Every stage of the main line earns stars, which the win screen shows.
    if (stage.nightmareData() || isMainLine(stage.id)) GameMessage::getFbNightmareInfo();
    // A stage that counts as passed already is not reported as completed again.
    if (!player().isPass) dataEye().completeTollgate(stage.tollgateName());
}

// The battle that the player has left, whose record may still come.
class LeftBattle : public Object {
public:
    Ref<BattleSetting> setting;

protected:
    void construct() override {
        instance<Facade>().addObserver(SBattle::CMD, {this, &LeftBattle::recordArrived});
        // Forgetting the setting keeps a late record from being booked to the next account.
        services().accountLeft.add({this, [this] { setting = nullptr; }});
    }

private:
    void recordArrived(Ref<SBattle> record) {
        if (setting) BattleResult::bookUnseen(*record, *setting);
    }
};

}  // namespace

void BattleResult::keepForShow(const Ref<SBattle>& record, const BattleSetting& setting) {
    auto& game = player();
    game.sBattle = record;
    game.battle_type = setting.pos;
    game.rewardData = rewardsOf(*record);
    // For stage 12 a check point of 13 counts as passed and one of 12 does not, unless the type
    // says so.
    if (auto stage = setting.tollgate) game.isPass = stage->type == alwaysPassed || record->currentCheckPoint > stage->id;
    enlistFormation(*record);
}

void BattleResult::book(const SBattle& record, const BattleSetting& setting) {
    player().tired = record.tried;
    Bags::createProps(record.props);
    Bags::createEquip(record.equip);
    // Asked first, because a ladder fight is of the versus kind as well and would otherwise be
    // booked to the arena.
    if (setting.isLadder) {
        instance<QorPvpInfoManager>().fought(record.won());
    } else if (setting.pos == BattleKind::versus) {
        ArenaDareData::get()->fought();
    }
    if (setting.tollgate) bookStage(record, setting);
    // Listeners are told last, so that they find everything booked.
    ViewDispatcher::dispatch(EventType::UPDATE_TIRED);
    QorFunctionManager::executeFunction(QorGlobalDef::UPDATE_TOLLGATE_NOTICE);
}
void BattleResult::bookUnseen(const SBattle& record, const BattleSetting& setting) {
    book(record, setting);
    auto& roster = instance<HeroDataMgr>();
    for (auto& hero : roster.getOnBattleHero()) {
        // Upgrades are matched to the heroes by seat, and entered here because book() leaves them
        // out. A hero without one keeps his level.
        auto result = std::ranges::find(record.upgrade, hero->seat, &UpgradeVo::id);
        if (result != record.upgrade.end()) roster.learned(hero, (*result)->level, (*result)->exp);
    }
}
// The first call also creates the LeftBattle and with it the observer, so it must come before the
// record arrives.
void BattleResult::bookLater(const Ref<BattleSetting>& setting) { instance<LeftBattle>().setting = setting; }
