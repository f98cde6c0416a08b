#include "game/features/ladder/ExchangeOffers.h"
#include <algorithm>
#include <optional>
#include "game/tables/Kinds.h"
#include "game/tables/Val.h"

namespace {

// Necklaces, rings, weapons, bracelets, then materials and props. Nothing else is offered.
std::optional<int> exchangeGroup(const Goods& goods) {
    constexpr int seats[] = {Val::SEAT_NECKLACE, Val::SEAT_RING, Val::SEAT_WEAPON, Val::SEAT_BRACELET};
    if (goods.tab == BagTab::materials || goods.tab == BagTab::props) return int(std::size(seats));
    auto seat = std::ranges::find(seats, goods.seat);
    if (goods.tab != BagTab::equipment || seat == std::end(seats)) return std::nullopt;
    return int(seat - seats);
}

}  // namespace

std::vector<Ref<ExchangeEntry>> exchangeOffers(int tier) {
    auto offers = ExchangeEntry::all();
    std::erase_if(offers, [=](auto& offer) { return offer->level < tier || !exchangeGroup(*offer->widget); });
    std::ranges::sort(offers, {}, [](auto& offer) {
        return std::tuple{offer->level, exchangeGroup(*offer->widget), offer->widget->type};
    });
    return offers;
}
