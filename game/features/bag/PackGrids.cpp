/*
 * Lays out the fixed cells of a bag page once and refills them each time a page is shown. Filling,
 * marking and rocking all walk the same list, whose order is the order of the slots.
 */
#include "game/features/bag/PackGrids.h"
#include <algorithm>

PackGrids::PackGrids() {
    constexpr double half = PackGrid::side / 2, stepX = PackGrid::side + 15, stepY = PackGrid::side + 6;
    for (int i = 0; i < Bags::cellsAPage; ++i) {
        int column = i % Bags::cellsARow, row = i / Bags::cellsARow;
        auto cell = create<PackGrid>();
        // The pivot is the middle of the cell, so its place must be that of its centre. Cell 9, in
        // column 1 of row 1, stands at (150, 141).
        cell->setPivotX(half);
        cell->setPivotY(half);
        cell->setPlace(half + column * stepX, half + row * stepY);
        add(cell);
        all.push_back(cell);
    }
}

void PackGrids::addGoodIcon(const std::vector<Ref<WidgetData>>& items, int openCount, int page) {
    // Page 2 of 24 cells begins at slot 24. A slot from openCount on is locked even if the list
    // has an item for it.
    int slot = (page - 1) * Bags::cellsAPage;
    for (auto& cell : all) {
        if (slot >= openCount)
            cell->off();
        else
            cell->setData(slot < int(items.size()) ? items[size_t(slot)] : nullptr);
        ++slot;
    }
}

void PackGrids::showMarks(const std::vector<int>& itemIds) {
    for (auto& cell : all)
        cell->setMarked(cell->data() && std::ranges::count(itemIds, cell->data()->id) > 0);
}

PackGrid* PackGrids::cellOf(int itemId) const {
    auto found = std::ranges::find_if(all, [&](auto& cell) { return cell->data() && cell->data()->id == itemId; });
    return found == all.end() ? nullptr : found->get();
}

void PackGrids::tween() {
    isTween = true;
    for (auto& cell : all) {
        if (cell->data()) rockings.push_back(create<RockTween>(*cell));
    }
}
void PackGrids::stopTween() {
    isTween = false;
    // The list is emptied before the first stop, so tweenLength() already tells 0 meanwhile.
    for (auto& rocking : std::exchange(rockings, {}))
        rocking->stop();
}

DisplayObject* PackGrids::part(std::string_view name) {
    for (size_t i = 0; i < all.size(); ++i) {
        if (name == std::to_string(i)) return all[i].get();
    }
    return Sprite::part(name);
}
