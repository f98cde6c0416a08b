/*
 * Fills a shared table of goods keyed by type and answers questions about them. A later row of the
 * same type replaces the earlier one, and getExpList() finds only what init() has already added.
 */
#include "game/tables/Goods.h"
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "game/tables/Kinds.h"
#include "game/tables/Stages.h"
#include "game/tables/Val.h"

void Goods::init(const Rows& rows) {
    for (auto& row : rows) {
        auto record = readRow<Goods>(*row);
        // A box has a text in this column, so it is read again into boxProps, and the number is
        // cleared so that adds() does not take it for a property index.
        if (record->sort == GoodsSort::box) {
            record->boxProps = toText(row->get("magicIndex"));
            record->magicIndex = 0;
        }
        if (record->enhance_limit == 0) record->enhance_limit = usualEnhanceLimit;
        goods().put(record->type, record);
    }
}
std::vector<Ref<Goods>> Goods::getExpList() {
    return goods().where([](auto& row) { return row.tab == BagTab::props && row.sort == GoodsSort::expPotion; });
}
// Each drop fills one side: `pvp` for the two ladder numbers, otherwise `point`.
std::vector<Goods::Drop> Goods::getDropLocationList() const {
    std::vector<Drop> list;
    if (drop_location.empty()) return list;
    for (auto& piece : split(drop_location, ',')) {
        int place = toWhole(piece);
        if (auto text = std::to_string(place); text == Val::DROP_PVP || text == Val::DROP_PVP_GET)
            list.push_back({text, nullptr});
        else
            list.push_back({"", MainLineData::getPoint(place)});
    }
    return list;
}
