/*
 * Works out what composing one orb takes: the type just below the wanted one, how many of it the
 * player holds, and the matching row of the forging table.
 */
#include "game/tables/OrbRecipe.h"
#include <algorithm>
#include "game/tables/WidgetData.h"

OrbRecipe::OrbRecipe(const Goods& kind) : lowerType(kind.type - 1), held(WidgetData::pileByType(lowerType)) {
    constexpr int orbGroup = 3;
    auto rows = ForgeData::foreVect();
    auto found =
        std::ranges::find_if(rows, [&](auto& row) { return row->maxSort == orbGroup && row->miniSort == kind.quality - 1; });
    // Without a row `needed` stays 0, so `isReady` is false however many orbs are held.
    if (found == rows.end()) return;
    needed = (*found)->magicNumber;
    price = (*found)->price;
    successRate = (*found)->successRate;
}
