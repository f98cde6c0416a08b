#pragma once
#include "game/player/Bags.h"
#include "game/tables/WidgetData.h"

// One of the player's three bags, as its tab shows it.
struct BagContents {
    int type = BagTab::equipment;
    std::vector<Ref<WidgetData>> items;  // the best first; what heroes wear is not among them

    static BagContents of(int type);  // as it is now
    int openGrid() const { return Bags::openCells(type); }
    int pageCount() const;
    int worth(const std::vector<int>& itemIds) const;  // the coins that these stacks fetch
};
