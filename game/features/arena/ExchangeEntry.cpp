/*
 * Joins each row of the honor table with its goods by id and sorts the result into the arena's
 * categories, keeping the order of the table.
 */
#include "game/features/arena/ExchangeEntry.h"
#include <optional>
#include "game/tables/Arena.h"
#include "game/tables/Kinds.h"
#include "game/tables/Val.h"

namespace {

std::optional<ExchangeEntry::Category> exchangeCategoryOf(const Goods& goods) {
    // Materials and props share one category whatever their seat; the seat counts for equipment
    // alone.
    if (goods.tab == BagTab::materials || goods.tab == BagTab::props) return ExchangeEntry::supplies;
    if (goods.tab != BagTab::equipment) return std::nullopt;
    switch (goods.seat) {
        case Val::SEAT_WEAPON:
            return ExchangeEntry::weapons;
        case Val::SEAT_BRACELET:
            return ExchangeEntry::bracelets;
        case Val::SEAT_NECKLACE:
            return ExchangeEntry::necklaces;
        case Val::SEAT_RING:
            return ExchangeEntry::rings;
        default:
            return std::nullopt;
    }
}

}  // namespace

std::vector<Ref<ExchangeEntry>> ExchangeEntry::all() {
    std::vector<Ref<ExchangeEntry>> entries;
    for (auto& row : Convert::hash().values()) {
        auto goods = Goods::goods().getValue(row->id);
        auto category = goods ? exchangeCategoryOf(*goods) : std::nullopt;
        // A row is passed over both when its id has no goods and when its goods fit no category,
        // so `goods` can be dereferenced below.
        if (!category) continue;
        auto entry = create<ExchangeEntry>();
        entry->widget = create<WidgetData>(*goods);
        entry->widget->isPack = false;
        entry->category = *category;
        entry->price = row->price;
        entry->level = row->newlev;
        entries.push_back(entry);
    }
    return entries;
}
