#pragma once
#include "game/features/blacksmith/EquipViewBase.h"
#include "game/tables/Forging.h"
#include "game/widgets/NewEquipRender.h"

// The controls of the forge tab: the materials in a row, and below them what they become.
class NewFusionViewBase : public EquipViewBase {
public:
    CONTROL(ground, image("ui_blacksmith_furnace").untouchable());
    CONTROL(arrow, image("ui_blacksmith_arrow").at(199, 126).untouchable());
    CONTROL(fusion_equipGrid, make<NewEquipRender>().at(176, 176));
    CONTROL(list_equip, list(426, 130).at(13, 4));
};

// The forge tab: lists the recipes for the picked slot, and shows what the picked one takes, makes and costs.
class FusionView : public NewFusionViewBase {
public:
    void resetView() override;
    Value::List getEquipList(const WidgetData& slotItem) override;
    void setCurrWidget(const Ref<WidgetData>&) override { showRecipe(); }  // its materials may have changed
    void setData(const Ref<Goods>& picked) override;

    void sendForgeGoods();
    void onReturnForgeEquip(bool isSuccess);

protected:
    void init() override;

private:
    void showRecipe();

    Ref<ForgeData> recipe;  // a copy that is only to be looked at
};
