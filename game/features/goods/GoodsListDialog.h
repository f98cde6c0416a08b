#pragma once
#include "game/features/goods/GoodsDialog.h"
#include "game/tables/Goods.h"
#include "game/tables/HeroData.h"

// The panel that lists items as cards.
class GoodsGuideList : public GoodsGuideListBase {
public:
    // With a hero the cards tell what he could wear in his fifth seat.
    void setData(const std::vector<Ref<Goods>>& items, const Ref<HeroData>& hero = nullptr);
    void select(int index);
};

// A dialog whose list grows in alone, selects a row, and makes room for a panel about that row's item.
class GoodsListDialog : public GoodsDialog {
protected:
    GoodsListDialog() : GoodsDialog(twoPanels) {}
    void init() override;
    void addListenerHandler() override;
    void openTweenComplete() override { list_goods->select(firstSelection); }
    virtual void itemSelected(const Ref<Goods>& goods) = 0;

    // Hidden behind the list until it is shown.
    template <class T>
    Ref<T> addSidePanel(const char* name) {
        auto panel = addPanel<T>(name);
        panel->visible = false;
        panel->setX(middleX);
        sidePanels.push_back(panel);
        return panel;
    }
    void showSidePanel(const GoodsPanel* panel);  // null: the list stands alone

    Ref<GoodsGuideList> list_goods;
    int firstSelection = 0;

private:
    static constexpr double middleX = secondPanelX / 2;
    std::vector<Ref<GoodsPanel>> sidePanels;
};
