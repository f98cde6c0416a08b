/*
 * Turns robot marks into names and works out where each band of the ladder ends.
 */
#include "game/tables/Arena.h"
#include <algorithm>
#include "engine/core/Convert.h"
#include "engine/core/Text.h"

std::string Robot::nameOf(const std::string& player) {
    auto pieces = split(player, '.');
    // "^.7.$" splits into "^", "7" and "$", so the key is "7". An unknown robot keeps its raw
    // text.
    if (pieces[0] != "^" || pieces.size() < 2) return player;
    auto robot = hash().getValue(pieces[1]);
    return robot ? robot->name : player;
}

void QorPvpNewRuleData::setCell(std::string_view column, const Value& cell) {
    set(column, cell);
    // `total_num` has just been set above, and `rank` is derived from it: "11-50" gives 50.
    if (column != "total_num") return;
    rank = toWhole(total_num.substr(total_num.rfind('-') + 1));  // the whole text when there is none
    // A last place of 0 means that the band has no lower end.
    if (rank == 0) rank = openEnd;
}
std::vector<Ref<QorPvpNewRuleData>> QorPvpNewRuleData::bands() {
    auto all = hash().values();
    std::ranges::sort(all, {}, [](auto& band) { return band->id; });
    return all;
}
