#include "game/tables/Goods.h"
#include "engine/core/Convert.h"
#include "engine/core/Text.h"
#include "game/tables/Kinds.h"
#include "game/tables/Stages.h"

void Goods::init(const Rows& rows) {
    for (auto& row : rows) {
        auto record = readRow<Goods>(*row);
        if (record->sort == GoodsSort::box) {
            record->boxProps = toText(row->get("magicIndex"));
            record->magicIndex = 0;
        }
        if (record->enhance_limit == 0) record->enhance_limit = 15;
        goods().put(record->type, record);
    }
}
std::vector<Ref<Goods>> Goods::getExpList() {
    std::vector<Ref<Goods>> list;
    for (auto& row : goods().values())
        if (row->tab == BagTab::props && row->sort == GoodsSort::expPotion) list.push_back(row);
    return list;
}
std::vector<Goods::Drop> Goods::getDropLocationList() const {
    std::vector<Drop> list;
    if (drop_location.empty()) return list;
    for (auto& piece : split(drop_location, ',')) {
        int place = toWhole(piece);
        if (place == 0 || place == -1)
            list.push_back({std::to_string(place), nullptr});
        else
            list.push_back({"", MainLineData::getPoint(place)});
    }
    return list;
}
