/*
 * Keeps each owned hero twice: `map` holds the values that the server sent, and `hash` the hero
 * whose level and equipment are worked in from them. Records enter through `take`, which fills
 * both, and later rises in level, quality or star arrive through the functions that `init`
 * registers, so `init` has to run before `learned` can have an effect on properties. Fighters of a
 * battle are separate copies in `battleHeros`, keyed by seat, so that a fight leaves the owned
 * heroes alone. The remaining methods answer questions about the formation from `hash` and the
 * player's current stage.
 */
#include "game/player/HeroDataMgr.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "engine/core/Log.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/GameMgr.h"
#include "game/tables/Formulas.h"
#include "game/tables/Growth.h"
#include "game/tables/Kinds.h"
#include "game/tables/SkillData.h"
#include "game/tables/Val.h"
#include "game/tables/WidgetData.h"

using Heroes = std::vector<Ref<HeroData>>;
using namespace QorFormulaUtil;

namespace {
// The table's row is cloned, since callers write level, seat and life into the result. An unknown
// type gives a blank fighter and a warning, so callers need no null check.
template <class Kind>
Ref<HeroData> rowCopy(const HashMap<Kind>& kinds, int type) {
    auto row = kinds.getValue(type);
    if (!row) logWarning("No fighter is of the type {}.", type);
    return row ? clone(row) : create<Kind>();
}
// Each call makes a new object. `take` needs two: `updateQualityPropertys` later writes into the
// one in `map`, and `heroPrototype` must not change with it.
Ref<HeroData> plain(const HeroVO& record) {
    auto hero = create<HeroData>();
    hero->copy(record);
    return hero;
}
// Ids without an entry in `WidgetData::hash()` are skipped, so the sums below can use each item
// unchecked.
std::vector<Ref<WidgetData>> wornItems(const Heroes& heroes) {
    std::vector<Ref<WidgetData>> items;
    for (auto& hero : heroes)
        for (int id : hero->worn())
            if (auto item = WidgetData::hash().getValue(id)) items.push_back(item);
    return items;
}

// Some skills raise the life that a fighter starts with.
int startingHp(const HeroData& unit) {
    // The skills' shares are added up, not multiplied: 0.1 and 0.2 give a factor of 1.3, so 1000
    // life becomes 1300.
    double factor = 1;
    for (int id : {unit.skill1, unit.skill2, unit.skill3})
        if (auto skill = SkillData::getSkill(id)) factor += skill->addedLife();
    return toWhole(unit.hp * factor);
}

// The formation begins with one place, and has one more from each of these stages on.
constexpr int stagesThatOpenAPlace[] = {6, 11, 21, 37};
constexpr int largestFormation = 1 + std::size(stagesThatOpenAPlace);
// Counts the openings already reached: stage 5 gives 1 place, stage 11 gives 3 (for 6 and 11), and
// stage 37 or later gives 5.
int formationAt(int stage) {
    return 1 + int(std::ranges::count_if(stagesThatOpenAPlace, [stage](int opening) { return stage >= opening; }));
}
}  // namespace

// The order matters: `map` must hold the record before `updataPropertys`, because `getHeroInfo`
// looks there and throws if the id is absent.
Ref<HeroData> HeroDataMgr::take(const HeroVO& record, Ref<HeroData> hero) {
    hero->copy(record);
    hero->oldseat = hero->seat;  // where an open formation puts him back
    hero->heroPrototype = plain(record);
    map.put(record.id, plain(record));
    hash.put(record.id, hero);
    hero->updataPropertys(*getHeroInfo(record.id));
    return hero;
}
void HeroDataMgr::init(const std::vector<Ref<HeroVO>>& heroes) {
    for (auto& record : heroes)
        take(*record, rowCopy(HeroData::hero(), record->type))->team = Team::own;
    // `learned` announces a new level under this key, which brings it back to `levelUp`.
    QorFunctionManager::registerFunction(QorGlobalDef::UPDATA_LEVEL_HEROS, {this, &HeroDataMgr::levelUp});
    QorFunctionManager::registerFunction(QorGlobalDef::UPDATA_QUALITY_HERO, {this, &HeroDataMgr::qualityUp});
    QorFunctionManager::registerFunction(QorGlobalDef::UPDATA_STAR_HERO, {this, &HeroDataMgr::starUp});
}
void HeroDataMgr::create(const HeroVO& record) {
    // A known hero keeps his object, so references that screens hold go on showing him; only a new
    // id starts from a table row.
    auto known = hash.getValue(record.id);
    take(record, known ? known : rowCopy(HeroData::hero(), record.type))->team = Team::own;
}
void HeroDataMgr::learned(const Ref<HeroData>& hero, int level, int exp) {
    // Compared before the level is overwritten. The event must come after the assignment, because
    // `levelUp` reads the new level out of the hero it is handed.
    const bool hasRisen = hero->level != level;
    hero->level = level;
    hero->exp = exp;
    if (hasRisen) QorFunctionManager::executeFunction(QorGlobalDef::UPDATA_LEVEL_HEROS, hero);
}
void HeroDataMgr::clear() {
    for (auto* all : {&hash, &map, &battleHeros})
        all->clear();
    getHeroList.clear();
}
// Hands out the entry itself, not a copy: whoever writes to it changes the base for later
// reckonings.
Ref<HeroData> HeroDataMgr::getHeroInfo(int id) const {
    auto hero = map.getValue(id);
    if (!hero) throw Missing("[HeroDataManager.getHeroInfo] Can't Find The Hero ID:" + std::to_string(id));
    return hero;
}

bool HeroDataMgr::isGet(const HeroData& row) const { return std::ranges::count(getHeroList, row.type) > 0; }
Ref<HeroData> HeroDataMgr::wearerOf(int itemId) const {
    auto wearers = hash.where([itemId](auto& hero) { return hero.wears(itemId); });
    return wearers.empty() ? nullptr : wearers.front();
}

// The quality must have a row in the table, as the result is used at once.
static double factor(int quality) { return HeroQualityData::hash().getValue(quality)->arg; }

// Changes nothing. Each gain is the difference between two values already scaled to the hero's
// level, in the order of PROPERTY_LIST: 150 after and 120 before give 30.
std::vector<int> HeroDataMgr::getNextPurgePropertys(const HeroData& hero, int nextQuality) const {
    std::vector<int> gains;
    auto base = getHeroInfo(hero.id);
    for (auto& p : PROPERTY_LIST) {
        int next = getNextPurgeDeff((*base).*p.value, factor(hero.quality), factor(nextQuality));
        gains.push_back(getUpProperty(next, hero.level) - getUpProperty((*base).*p.value, hero.level));
    }
    return gains;
}
// `hero.quality` must still be the old one, since the base is converted from its factor to the
// next one's. The base is written back, so a second call would raise it again.
void HeroDataMgr::updateQualityPropertys(HeroData& hero, int nextQuality) {
    auto base = getHeroInfo(hero.id);
    for (auto& p : PROPERTY_LIST) {
        (*base).*p.value = getNextPurgeDeff((*base).*p.value, factor(hero.quality), factor(nextQuality));
        hero.*p.value = getUpProperty((*base).*p.value, hero.level);
    }
    // The loop has overwritten the hero's properties with values from the base alone, so the
    // equipment has to be reckoned in afterwards.
    hero.updataEquipPropertys(hero);
}
std::vector<int> HeroDataMgr::getNextStarPropertys(const HeroData& hero, int nextStar) const {
    std::vector<int> gains;
    auto base = getHeroInfo(hero.id);
    // The row is found by the hero's type, and the percentage in it by the star.
    double percentage = HeroStarData::hash().getValue(hero.type)->stars().at(size_t(nextStar));
    for (auto& p : PROPERTY_LIST)
        gains.push_back(getUpProperty(getNextStarDeff((*base).*p.value, percentage) - (*base).*p.value, hero.level));
    return gains;
}
// Only reads the base, so calling it again starts from the same values, unlike the change of
// quality.
void HeroDataMgr::updateStarPropertys(HeroData& hero) {
    auto base = getHeroInfo(hero.id);
    for (auto& p : PROPERTY_LIST)
        hero.*p.value = getUpProperty((*base).*p.value, hero.level);
    hero.updataEquipPropertys(hero);
}

Heroes HeroDataMgr::byPower() const {
    auto all = hash.values();
    // Power is negated so that an ascending sort puts the strongest first; the id then settles
    // ties. Powers 300 (id 7), 500 (id 9) and 300 (id 2) come out as ids 9, 2, 7.
    std::ranges::sort(all, {}, [](auto& hero) { return std::pair(-hero->getPower(), hero->id); });
    return all;
}
// Sorts anew on each call, so a place is good only until a hero's power changes or a hero joins.
int HeroDataMgr::indexByPower(const Ref<HeroData>& hero) const {
    auto all = byPower();
    auto found = std::find(all.begin(), all.end(), hero);
    return found == all.end() ? -1 : int(found - all.begin());
}

int HeroDataMgr::getHerosMaxLv() const {
    auto best = getMaxLevelHero();
    return best ? best->level : 0;
}
Ref<HeroData> HeroDataMgr::getMaxLevelHero() const {
    auto all = hash.values();
    auto best = std::ranges::max_element(all, {}, [](auto& hero) { return hero->level; });
    return best == all.end() ? nullptr : *best;
}
Heroes HeroDataMgr::getOnBattleHero() const {
    return hash.where([](auto& hero) { return hero.seat > 0; });
}
Heroes HeroDataMgr::getFreeBattleHero() const {
    return hash.where([](auto& hero) { return hero.seat == 0; });
}
// Searches all owned heroes, seated or not, and takes the first match; `battleHeros` is not
// consulted.
Ref<HeroData> HeroDataMgr::getHeroBattleHeroByType(int type) const {
    auto all = hash.where([&](auto& hero) { return hero.type == type; });
    return all.empty() ? nullptr : all.front();
}

int HeroDataMgr::seatMax() const { return formationAt(player().tollgateID); }
int HeroDataMgr::seatTollgeteId() const {
    auto& game = player();
    // After a win `tollgateID` already names the next stage, hence the step back. A win at stage
    // 10 leaves it at 11: this gives 2 places while `seatMax` gives 3. Without a battle object,
    // `isPass` tells the outcome.
    bool passed = game.sBattle ? game.sBattle->won() : game.isPass;
    return formationAt(passed ? game.tollgateID - 1 : game.tollgateID);
}
// Numbers above 5 are treated as 5, the largest formation; a number that no row has as `maxcount`
// gives stage 5.
int HeroDataMgr::getOpenTollgateId(int heroNum) {
    constexpr int stageWithoutRow = 5;
    for (auto& row : HeroTotalData::hash().values())
        if (row->maxcount == std::min(heroNum, largestFormation)) return row->id;
    return stageWithoutRow;
}
// With 3 places and 2 heroes seated, this is true only if no owned hero is free.
bool HeroDataMgr::isMaxBattle() const {
    int count = getOnBattleHeroCount();
    return count == seatMax() || (count < seatMax() && getFreeBattleHero().empty());
}

int HeroDataMgr::getPower() const {
    double sum = 0;
    for (auto& hero : getOnBattleHero())
        sum += hero->getPower();
    return toWhole(sum);
}
int HeroDataMgr::getAllHeroFieldByType(std::string_view field) const {
    double sum = 0;
    for (auto& hero : getOnBattleHero())
        sum += toWhole(hero->get(field));
    return toWhole(sum);
}
int HeroDataMgr::getAllHeroEquipFieldByType(std::string_view field) const {
    int sum = 0;
    for (auto& item : wornItems(getOnBattleHero()))
        sum += toWhole(item->get(field));
    return sum;
}
// Orbs whose id has no row among the goods add nothing.
int HeroDataMgr::getAllHeroEquipGemFieldByType(std::string_view field) const {
    int sum = 0;
    for (auto& item : wornItems(getOnBattleHero()))
        for (auto& orb : item->sockets)
            if (auto goods = Goods::goods().getValue(orb->id)) sum += toWhole(goods->get(field));
    return sum;
}

// The hero needs his seat beforehand, since it becomes both the unit's id and its key.
// `sourceHero` leads back from the copy to the owned hero.
Ref<HeroData> HeroDataMgr::createHero(const Ref<HeroData>& hero) {
    auto unit = clone(hero);
    unit->id = unit->seat;
    unit->hp = unit->currenthp = startingHp(*unit);
    unit->sourceHero = hero;
    unit->team = Val::isOwnSeat(unit->seat) ? Team::own : Team::enemy;
    battleHeros.put(unit->seat, unit);
    return unit;
}
void HeroDataMgr::createMonsters(const TollgateData& stage) {
    // The stage names a cell on the enemy's side; `enemySeat` turns it into the seat that serves
    // as key.
    for (auto& [type, cell] : stage.monsters) {
        auto unit = rowCopy(MonsterData::monster(), type);
        unit->hp = unit->currenthp = startingHp(*unit);
        unit->id = unit->seat = Val::enemySeat(cell);
        unit->team = Team::enemy;
        battleHeros.put(unit->seat, unit);
    }
}
// The entry's `hp` must be set before `startingHp` reads it, or the life from the table row would
// count. The skills come from that row and raise only `currenthp` here.
static void enter(HashMap<HeroData>& battle, const Ref<HeroData>& unit, const RivalMessage& entry) {
    unit->level = entry.level;
    unit->hp = entry.hp;
    unit->seat1 = entry.weapon;
    unit->id = unit->seat = entry.seat;
    unit->team = Team::enemy;
    unit->currenthp = startingHp(*unit);
    battle.put(unit->seat, unit);
}
void HeroDataMgr::createRival(const std::vector<Ref<RivalMessage>>& heroes, int type) {
    if (heroes.empty()) throw Missing("[Error!]");
    for (auto& entry : heroes) {
        // A type number is looked up among the monsters only for `monstersFirst`; if none has it,
        // or for another `type`, the entry becomes a hero.
        auto monster = type == monstersFirst ? MonsterData::monster().getValue(entry->type) : nullptr;
        if (monster)
            enter(battleHeros, clone(monster), *entry);
        else
            createBattleHeros(*entry);
    }
}
void HeroDataMgr::createBattleHeros(const RivalMessage& entry) {
    enter(battleHeros, rowCopy(HeroData::hero(), entry.type), entry);
}

// The gauge is empty at the life that he began with, and full at the life at which his skill wakes.
int HeroDataMgr::heroSpPercent(HeroData& unit) {
    // The starting life is noted on the first call and kept. With 1000 life and `addSp` 30 the
    // skill wakes at 300; at 650 life, 350 of 700 are still to lose, so the gauge shows 50.
    if (unit.oldHp <= 0) unit.oldHp = unit.hp;
    const double wakingLife = unit.oldHp * (unit.addSp() / 100.0);
    const double stillToLose = unit.currenthp - wakingLife;
    if (stillToLose <= 0) return 100;
    const double empty = stillToLose / (unit.oldHp - wakingLife);
    // An `addSp` above 100 makes the divisor negative, and the gauge then counts as full.
    return empty <= 0 ? 100 : toWhole((1 - empty) * 100);
}

bool HeroDataMgr::isBoss(const HeroData& unit) {
    if (unit.team == Team::own) return false;
    auto stage = player().tollgateData;
    auto point = stage ? MainLineData::getPoint(stage->id) : nullptr;
    // `boss_seat` is a cell like those in `createMonsters`, so it is translated before the
    // comparison.
    return point && Val::enemySeat(point->boss_seat) == unit.seat;
}

void HeroDataMgr::levelUp(Ref<Record> hero) {
    int id = hero->get("id").whole();
    // The new level goes into a clone, which leaves the entry in `map` as it was.
    auto base = clone(getHeroInfo(id));
    base->level = hero->get("level").whole();
    hash.getValue(id)->updataPropertys(*base);
}
void HeroDataMgr::qualityUp(Ref<HeroData> hero) {
    int next = hero->getUpQuality();
    updateQualityPropertys(*hero, next);
    // Set last: the update takes the old factor from `hero->quality`, and with the new one already
    // there the base would not rise.
    hero->quality = next;
}
void HeroDataMgr::starUp(Ref<HeroData> hero) {
    int next = hero->getUpStar();
    updateStarPropertys(*hero);
    hero->foster = next;
}
