#pragma once
#include "game/framework/View.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Kit.h"

// What the blacksmith asks of each of its tabs. The tab decides what the bag list holds and what a pick in it means.
class EquipViewBase : public View {
public:
    Signal<int, int> onCostChanged;  // the coins and diamonds that the action button would spend

    virtual void resetView() {}                                        // at each entry, and for another hero
    virtual Value::List getEquipList(const WidgetData& slotItem) = 0;  // what the bag list holds for this slot
    virtual void setCurrWidget(const Ref<WidgetData>&) {}              // the picked slot's item; a free slot has an empty one
    virtual void setData(const Ref<Goods>& picked) = 0;                // an entry of the bag list was tapped

protected:
    void show() override { resetView(); }
    void updateCostMoney(int money, int diamond) { onCostChanged.raise(money, diamond); }
};
