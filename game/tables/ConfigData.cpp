/*
 * Copies each table row into the field of the shared settings that its id names, and prices
 * cool-downs from them.
 */
#include "game/tables/ConfigData.h"
#include <cmath>
#include "engine/core/Convert.h"

void ConfigData::init(const Rows& rows) {
    auto& config = configData();
    for (auto& row : rows) {
        auto field = toText(row->get("id"));
        if (!config.fields().find(field)) throw Missing("没有该字段:key (" + field + ")");
        config.set(field, row->get("val"));
    }
}
// Rounds up only at the end: 90 seconds at 1 diamond a minute cost 2.
int ConfigData::coolDownPrice(int seconds) const { return toWhole(std::ceil(seconds / 60.0 * diamond_per_min)); }
