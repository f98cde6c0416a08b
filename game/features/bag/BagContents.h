#pragma once
#include "game/tables/WidgetData.h"

// One of the player's three bags, as its tab shows it.
struct BagContents {
    static constexpr int cellsARow = 8;

    int type = BagTab::equipment;
    std::vector<Ref<WidgetData>> items;  // the best first; what heroes wear is not among them

    static BagContents of(int type);  // as it is now
    static int* openCells(int type);  // the player's own count; null for a number that is no bag's
    int openGrid() const { return *openCells(type); }
    int nextRow() const { return openGrid() / cellsARow + 1; }  // the one that is for sale, counted from 1
    int pageCount() const;
    int worth(const std::vector<int>& itemIds) const;  // the coins that these stacks fetch
};
