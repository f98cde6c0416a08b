/*
 * Keeps the table of owned goods and the counts of open cells in step with the server, and moves
 * the properties of equipment between wearers as records change.
 */
#include "game/player/Bags.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/WidgetData.h"

static int* cellCountOf(int tab) {
    if (tab == BagTab::equipment) return &player().bagequ;
    if (tab == BagTab::props) return &player().bagprop;
    if (tab == BagTab::materials) return &player().bagmat;
    return nullptr;
}

int Bags::openCells(int tab) {
    const int* cells = cellCountOf(tab);
    return cells ? *cells : 0;
}

void Bags::setOpenCells(int tab, int count) {
    if (int* cells = cellCountOf(tab)) *cells = count;
}

// Sixteen open cells make two rows, so row 3 is for sale; with none open it is row 1.
int Bags::nextRow(int tab) { return openCells(tab) / cellsARow + 1; }

static Ref<WidgetData> newItem(int type) {
    auto row = Goods::goods().getValue(type);
    return row ? create<WidgetData>(*row) : create<WidgetData>();
}
static Ref<HeroData> wearerOf(const WidgetData& item) { return instance<HeroDataMgr>().hash.getValue(item.equip); }

void Bags::createProps(const std::vector<Ref<GoodsVO>>& records) {
    for (auto& record : records) {
        auto item = newItem(record->type);
        item->copy(*record);
        WidgetData::hash().put(item->id, item);
    }
}
void Bags::createEquip(const std::vector<Ref<EquipVO>>& records) {
    for (auto& record : records) {
        auto item = WidgetData::hash().getValue(record->id);
        if (!item) item = newItem(record->type);
        // Taken off the old wearer before `copy`, which may change `equip`; the lookup after it
        // then finds the new one. Otherwise the old wearer could keep the properties, or the same
        // one count them twice.
        if (auto wearer = wearerOf(*item)) wearer->subEquipProperty(item->id);
        item->pile = 1;
        item->copy(*record);
        item->addOrbs();
        WidgetData::hash().put(item->id, item);
        if (auto wearer = wearerOf(*item)) wearer->updataEquipProperty(item->id);
    }
}
void Bags::drop(int id) {
    auto item = WidgetData::hash().getValue(id);
    // Taken off while the item is still in the table, since the wearer is given only its id.
    if (auto wearer = item ? wearerOf(*item) : nullptr) wearer->subEquipProperty(id);
    WidgetData::hash().remove(id);
}
