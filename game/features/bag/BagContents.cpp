/*
 * Takes a snapshot of one bag out of all items and works out its pages and the worth of chosen
 * stacks.
 */
#include "game/features/bag/BagContents.h"
#include <algorithm>
#include "game/tables/ConfigData.h"

BagContents BagContents::of(int type) {
    BagContents bag{type, WidgetData::hash().values()};
    std::erase_if(bag.items, [type](auto& item) { return item->tab != type || item->equip != 0; });
    // The minus signs put high numbers first, and the id settles ties. Sorting precedes the cut
    // below, so of 50 items in 48 open cells the two lowest in this order are dropped.
    std::ranges::sort(bag.items, {}, [](auto& item) { return std::tuple(-item->quality, -item->level, -item->type, item->id); });
    if (int(bag.items.size()) > bag.openGrid()) bag.items.resize(size_t(std::max(bag.openGrid(), 0)));
    return bag;
}

int BagContents::pageCount() const {
    int pages = configData().equipPageMax;
    if (type == BagTab::props) pages = configData().propsPageMax;
    if (type == BagTab::materials) pages = configData().materialPageMax;
    return std::clamp(pages, 1, Bags::mostPages);
}

int BagContents::worth(const std::vector<int>& itemIds) const {
    int coins = 0;
    for (auto& item : items) {
        if (std::ranges::count(itemIds, item->id) > 0) coins += item->Price * item->pile;
    }
    return coins;
}
