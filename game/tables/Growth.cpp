/*
 * Answers what stars, hero places and dismissals cost or bring. Place costs sit in one shared map
 * that initGridCostList() refills from scratch. Dismissal goods are resolved through the goods
 * table, which must be loaded first.
 */
#include "game/tables/Growth.h"
#include <map>
#include "engine/core/Convert.h"
#include "engine/core/Text.h"

// The index is the number of stars: "{110,125}" gives 100, 110, 125, while an empty text or "{}"
// gives only the 100.
std::vector<double> HeroStarData::stars() const {
    std::vector<double> percentages{100};
    if (star.size() > 2)
        for (auto& piece : split(star.substr(1, star.size() - 2), ','))
            percentages.push_back(toNumber(piece));
    return percentages;
}

namespace {
struct GridCosts : Object {
    std::map<int, int> costs;
};
}  // namespace
void HeroGrid::initGridCostList(const Rows& rows) {
    auto& costs = instance<GridCosts>().costs;
    costs.clear();
    for (auto& row : rows)
        costs[toWhole(row->get("id"))] = toWhole(row->get("money"));
}
int HeroGrid::list_heroGrid(int count) {
    auto& costs = instance<GridCosts>().costs;
    // Looking up with [] would add a cost of 0 for each unknown place asked about.
    auto at = costs.find(count);
    return at == costs.end() ? 0 : at->second;
}

std::vector<ExpData::Return> ExpData::getGoodsList(int level) {
    std::vector<Return> list;
    auto row = hash().getValue(level);
    if (!row) return list;
    for (auto& [type, count] : pairsOf(row->item)) {
        if (auto goods = Goods::goods().getValue(type)) list.push_back({goods, count});
    }
    return list;
}
std::string ExpData::getExpGoodsBylevel(int level) {
    std::string text;
    // The mark precedes the first name too, so a caller who starts a sentence with this text has
    // to drop it.
    for (auto& [goods, count] : getGoodsList(level))
        text += "、" + goods->name + "x" + std::to_string(count);
    return text;
}
