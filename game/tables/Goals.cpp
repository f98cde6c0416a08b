/*
 * Reads and filters the tables of tasks, achievements, wheel cells and strategy cards. During
 * loading, setCell spreads a cell that holds a pair over two fields and hands any other cell to
 * set(). The queries scan the loaded rows and return references, so a change to a returned row
 * shows in the table too.
 */
#include "game/tables/Goals.h"
#include <algorithm>

// The plans are new on each call, so progress can be written into them without touching the task.
std::vector<Ref<TaskPlan>> TaskData::TaskPlanVector() const {
    std::vector<Ref<TaskPlan>> plans;
    for (auto& [type, number] : pairsOf(TaskCondition)) {
        plans.push_back(create<TaskPlan>());
        plans.back()->type = type;
        plans.back()->number = number;
    }
    return plans;
}

void Attain::setCell(std::string_view column, const Value& cell) {
    auto pair = column == "values" ? pairOf(cell) : std::nullopt;
    if (!pair) return set(column, cell);
    values = pair->first;
    quality = pair->second;
}
std::vector<Ref<Attain>> Attain::taskList(int conditionType) {
    return hash().where([&](auto& row) { return row.conditionType == conditionType; });
}
// Both ends count: a tollgate with the numbers 10 and 20 covers stages 10 to 20. A row with fewer
// than two numbers never matches.
std::vector<Ref<Attain>> Attain::getListByType(int type, int tollgateId) {
    return hash().where([&](auto& row) {
        auto range = numbersOf(row.tollgate);
        return row.type == type && range.size() >= 2 && tollgateId >= range[0] && tollgateId <= range[1];
    });
}

void LuckyStarData::setCell(std::string_view column, const Value& cell) {
    auto pair = column == "num" ? pairOf(cell) : std::nullopt;
    if (!pair) return set(column, cell);
    type1 = pair->first;
    quality = pair->second;
}
std::vector<Ref<LuckyStarData>> LuckyStarData::LuckGoods(int id) {
    auto all = hash().where([&](auto& row) { return row.id == id; });
    std::ranges::stable_sort(all, {}, [](auto& row) { return row->pos; });
    return all;
}
Ref<LuckyStarData> LuckyStarData::getLuckItemInfo(int issue, int type, int pos) {
    for (auto& row : hash().values())
        if (row->id == issue && row->type == type && row->pos == pos) return row;
    return nullptr;
}

namespace {
struct Cards : Object {
    std::vector<Ref<StrategyData>> all;
};
}  // namespace
void StrategyData::init(const Rows& rows) { instance<Cards>().all = readRows<StrategyData>(rows); }
std::vector<Ref<StrategyData>> StrategyData::list(int type) {
    // This copies the list, since erase_if would otherwise drop the other types from the shared
    // one.
    auto cards = instance<Cards>().all;
    std::erase_if(cards, [&](auto& card) { return card->type != type; });
    return cards;
}
