#pragma once
#include "game/features/goods/GoodsGuideForgeView.h"
#include "game/features/goods/GoodsGuideInfoView.h"
#include "game/features/goods/GoodsListDialog.h"

// Serves the fifth seat of the hero who is its parameter: one button forges an item, puts it on, swaps it or takes it off.
class GoodsEquipOrForgeDlg : public GoodsListDialog {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void itemSelected(const Ref<Goods>& recipe) override;

private:
    void act();
    void possessionsChanged();
    Ref<HeroData> curr_hero;
    Ref<GoodsGuideInfoView> view_goodsInfo;
    Ref<GoodsGuideForgeView> view_forge;
};
