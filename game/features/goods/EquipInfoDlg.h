#pragma once
#include "game/features/goods/GoodsDialog.h"
#include "game/features/goods/GoodsGuideInfoView.h"

// Shows the goods that are its parameter. With their `isPack` it offers the sale, and has the recipe or the drop places beside
// them. Screens that sell nothing open it through `ItemInfo`.
class EquipInfoDlg : public GoodsDialog {
public:
    EquipInfoDlg() : GoodsDialog(GoodsPanel::panelWidth) {}
    void renew() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    virtual void onChangeForgeViewHandler();  // what the main button does: the sale

    Ref<GoodsGuideInfoView> view_goodsInfo;

private:
    void showItem();
    void orbFed();
    void addSidePanel(const Ref<Goods>& goods);
};
