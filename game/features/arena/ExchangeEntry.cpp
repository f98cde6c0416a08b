#include "game/features/arena/ExchangeEntry.h"
#include "game/tables/Arena.h"

std::vector<Ref<ExchangeEntry>> ExchangeEntry::all() {
    std::vector<Ref<ExchangeEntry>> entries;
    for (auto& row : Convert::hash().values()) {
        auto goods = Goods::goods().getValue(row->id);
        if (!goods) continue;
        auto entry = create<ExchangeEntry>();
        entry->widget = create<WidgetData>(*goods);
        entry->widget->isPack = false;
        entry->price = row->price;
        entry->level = row->newlev;
        entries.push_back(entry);
    }
    return entries;
}
