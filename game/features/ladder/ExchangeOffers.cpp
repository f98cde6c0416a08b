/*
 * Drops the entries below the player's tier and sorts the rest by level, category and widget type.
 * For tier 3, levels 1 and 2 go and level 3 comes first.
 */
#include "game/features/ladder/ExchangeOffers.h"
#include <algorithm>

std::vector<Ref<ExchangeEntry>> exchangeOffers(int tier) {
    using enum ExchangeEntry::Category;
    // The position here is the sort rank; a category that is not listed would come last.
    static constexpr ExchangeEntry::Category order[] = {necklaces, rings, weapons, bracelets, supplies};
    auto offers = ExchangeEntry::all();
    std::erase_if(offers, [=](auto& offer) { return offer->level < tier; });
    std::ranges::sort(offers, {}, [](auto& offer) {
        return std::tuple{offer->level, std::ranges::find(order, offer->category), offer->widget->type};
    });
    return offers;
}
