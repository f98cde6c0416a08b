/*
 * Prepares and sends an attempt to raise the current item by one level with up to three stones.
 * The chosen stones in list_stone are the shared state: setData adds to them, takeBack removes
 * one, and countStones takes them off the numbers in the bag list. Each new item passes through
 * setCurrWidget, where showGains has to set the coin cost before showCooling reports both costs.
 * The answer arrives in strengthened, which empties the places and shows the item afresh.
 */
#include "game/features/blacksmith/StrengthenView.h"
#include "engine/core/Convert.h"
#include "game/framework/DataEyeManger.h"
#include "game/framework/StringUtil.h"
#include "game/player/Prices.h"
#include "game/tables/ConfigData.h"
#include "game/widgets/ItemInfo.h"
#include "game/widgets/ScreenEffects.h"

void StrengthenView::addListenerHandler() {
    for (auto& place : {grid0, grid1, grid2})
        addViewListener(place, Event::triggered, [this, tapped = place.get()] { takeBack(*tapped); });
    addContextListener(EventType::NOTIFY_STRENGTHEN, &StrengthenView::strengthened);
    addContextListener(EventType::NOTIFY_STRENGTHEN_CD, &StrengthenView::showCooling);
}

// The item. It comes again whenever something in the bag has changed.
void StrengthenView::setCurrWidget(const Ref<WidgetData>& item) {
    // Tested before the assignment below, because hasItem and the id still have to speak of the
    // previous item. The same item coming again keeps its chosen stones.
    bool isAnother = !item || !hasItem() || item->id != curr_equip->id;
    curr_equip = item;
    strengthen_grid->setData(item);
    if (isAnother) list_stone.clear();
    if (isAnother && item) EquipMessage::sendStrengthenCD(item->id);
    showStones();
    showGains();
    showCooling();
}

Ref<StrengthenData> StrengthenView::nextStep() const {
    if (!hasItem() || isAtLimit()) return nullptr;
    // The row is that of the level aimed at: an item at level 4 looks up level 5 of its sort.
    return StrengthenData::hash().getValue(joined(curr_equip->sort, curr_equip->level + 1));
}

void StrengthenView::showGains() {
    auto step = nextStep();
    auto gain = [&](std::string_view property) -> std::string {
        if (isAtLimit()) return getLangue("blacksmithAtLimit");
        return step ? "+ " + amountText(curr_equip->getStrengthenValue(property, step->rise)) : "";
    };
    txt_attack->setText(gain("attack"));
    txt_hp->setText(gain("hp"));
    cost_moeny = step ? toWhole(curr_equip->strenthenCoinFactor * step->coin) : 0;
}

// The stones.
void StrengthenView::init() {
    for (auto& rate : StrenthenRateData::stoneList()) {
        auto goods = Goods::goods().getValue(rate->stone);
        if (goods) {
            // Cloned because countStones writes the free number into pile, which must not reach
            // the shared table.
            kinds.push_back(clone(goods));
        } else {
            logWarning("The strengthening stone {} is no goods", rate->stone);
        }
    }
}

Value::List StrengthenView::getEquipList(const WidgetData&) {
    countStones();
    return {kinds.begin(), kinds.end()};
}

// How many are left in the bag beside those that lie in the places.
void StrengthenView::countStones() {
    for (auto& kind : kinds) {
        int owned = WidgetData::pileByType(kind->type);
        // The chosen stones are the same objects as the kinds, so counting by reference works.
        // Five owned with two in places leave 3, and the result stays at 0 if the bag now holds
        // fewer than were chosen.
        kind->pile = std::max(0, owned - int(std::ranges::count(list_stone, kind)));
    }
}

void StrengthenView::setData(const Ref<Goods>& picked) {
    constexpr size_t places = 3;
    if (picked->tab == BagTab::equipment) return ItemInfo::showSources(*picked);  // this tab's own tile
    if (!stoneTaps.accepts()) return;

    if (isAtLimit()) return addTips("NON_STRENGTHEN");
    // Tested before the places are counted, so a kind that has run out leads to its sources even
    // when all three are full.
    if (picked->pile == 0) {
        addTips("NOT_ENOUGH_STONE");
        ItemInfo::showSources(*picked);
    } else if (list_stone.size() == places) {
        addTips("STRENTHEN_STONE_FULL");
    } else {
        list_stone.push_back(picked);
    }
    showStones();
}

// The other stones stay where they lie until the next one is chosen.
void StrengthenView::takeBack(NewStrengthenGrid& place) {
    auto stone = place.data().as<Ref<Goods>>();
    if (!stone) return;
    // Searches from the back, so taking A out of A, B, A leaves A, B. The base of a reverse
    // iterator lies one past its element, hence the step before erase.
    auto last = std::find(list_stone.rbegin(), list_stone.rend(), stone);
    list_stone.erase(std::next(last).base());
    // The free number is brought up to date before the event passes the stone on.
    countStones();
    dispatch(EventType::UN_STONE_SELECTED, stone);
    place.setData({});
    showRate();
}

// Fills the places from the front, which closes any gap that takeBack left.
void StrengthenView::showStones() {
    countStones();
    size_t next = 0;
    for (auto& place : {grid0, grid1, grid2})
        place->setData(next < list_stone.size() ? Value(list_stone[next++]) : Value());
    showRate();
}

void StrengthenView::showRate() {
    int perMille = 0;
    if (hasItem()) {
        for (auto& stone : list_stone) {
            auto row = StrenthenRateData::hash().getValue(joined(curr_equip->level + 1, stone->type));
            if (!row) logWarning("The stone {} has no rate for level {}", stone->type, curr_equip->level + 1);
            perMille += row ? row->rate : 0;
        }
        // Rates of 300 and 250 with a factor of 1 make 550 per mille, shown as 55 %. Tenths of a
        // percent are dropped and the display ends at 100.
        perMille = toWhole(perMille * curr_equip->strenthenSuccessFactor);
    }
    constexpr int perMilleAPercent = 10, certain = 100;
    txt_rate->setText(fmt::format("{} %", std::min(perMille / perMilleAPercent, certain)));
}

// The cool-down.
void StrengthenView::showCooling() {
    // Without this a count already waiting would run on beside the new one, and the time would
    // fall twice as fast.
    juggler().cancel(delayedCall);
    cdTime = hasItem() ? EquipMessage::coolingLeft(curr_equip->id) : 0;
    countDown();
}

void StrengthenView::countDown() {
    constexpr int aMinute = 60;
    bool cools = cdTime > 0;
    timeCaption->visible = cools;
    txt_time->setText(cools ? fmt::format("{} : {}", cdTime / aMinute, cdTime % aMinute) : "");
    // The price follows the time left, so it is worked out at each step, before the decrement.
    // From 2 seconds the method runs for 2, 1 and 0, and the last run hides the caption and ends
    // the chain.
    cost_diamond = configData().coolDownPrice(cdTime);
    updateCostMoney(cost_moeny, cost_diamond);
    if (!cools) return;
    --cdTime;
    delayedCall = delayCall(&StrengthenView::countDown, 1);
}

// The attempt.
std::string StrengthenView::getTipMsg() const {
    if (!hasItem()) return "SELECED_EQUIP_TIPS";
    if (isAtLimit()) return "NON_STRENGTHEN";
    if (!nextStep()) return "update_data";  // its price is not shown
    if (list_stone.empty()) return "inputStrengthenStone";
    return "";
}

void StrengthenView::sendStrengthenEquip() {
    if (auto refusal = getTipMsg(); !refusal.empty()) return addTips(refusal);
    if (!checkPrice(RewardKind::coins, cost_moeny) || !checkPrice(RewardKind::diamonds, cost_diamond)) return;
    std::vector<int> types;
    // A kind that lies in two places is sent twice.
    for (auto& stone : list_stone)
        types.push_back(stone->type);
    EquipMessage::sendStrengthenEquip(curr_equip->id, types);
}

void StrengthenView::strengthened(Ref<StrengthenResult> result) {
    if (result->isSuccess) playEffectOver(*strengthen_grid->ground, *this, "effect_009");
    // Emptied before the count, so the used stones are no longer subtracted from what the bag
    // holds; the copy serves the loop below.
    auto used = std::exchange(list_stone, {});
    countStones();
    for (auto& stone : used) {
        if (result->wasAttempted()) dataEye().useItem(stone->name, 1, DataEyeManger::STRENGTHEN);
        dispatch(EventType::UN_STONE_SELECTED, stone);
    }
    // The id is unchanged, so this call does not ask for the cool-down, and the next line has to.
    setCurrWidget(curr_equip);
    if (hasItem()) EquipMessage::sendStrengthenCD(curr_equip->id);
}
