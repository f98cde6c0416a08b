#pragma once
#include "game/features/bag/PackGrid.h"
#include "game/player/Bags.h"
#include "game/widgets/RockTween.h"

// One page of the bag: three rows of eight cells, which rock while items are marked for sale.
class PackGrids : public Sprite {
public:
    PackGrids();
    const std::vector<Ref<PackGrid>>& cells() const { return all; }  // row by row

    // Shows a page of the items, counted from 1. Cells beyond the open ones are locked.
    void addGoodIcon(const std::vector<Ref<WidgetData>>& items, int openCount, int page = 1);
    void showMarks(const std::vector<int>& itemIds);
    PackGrid* cellOf(int itemId) const;  // null when the item is not on this page
    bool isEmpty() const { return !all.front()->data(); }

    // The cells that hold an item rock, or would if there were any.
    void tween();
    void stopTween();
    bool isTween = false;
    int tweenLength() const { return int(rockings.size()); }

protected:
    DisplayObject* part(std::string_view name) override;  // "2": the third cell

private:
    std::vector<Ref<PackGrid>> all;
    std::vector<Ref<RockTween>> rockings;
};
