#pragma once
#include "game/features/goods/GoodsDropList.h"
#include "game/features/goods/GoodsGuideForgeView.h"
#include "game/features/goods/GoodsListDialog.h"

// Lists the equipment of one sort that a hero could wear, and tells how each piece is won.
// Its parameter is a list: a `GetGoodsRow`, and perhaps the index of the row to select.
class GetBestEquipDlg : public GoodsListDialog {
public:
    Value backParam() const override;

protected:
    void init() override;
    void show() override;
    void itemSelected(const Ref<Goods>& goods) override;

private:
    Ref<GoodsDropList> view_drop;
    Ref<GoodsGuideForgeView> view_forge;
};
