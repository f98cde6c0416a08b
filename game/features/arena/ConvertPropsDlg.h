#pragma once
#include "game/features/goods/EquipInfoDlg.h"

// Shows the goods of an `ExchangeEntry` and buys them for honor. The server decides; a purchase closes it.
class ConvertPropsDlg : public EquipInfoDlg {
public:
    void renew() override { close(); }  // he may have bought it already

protected:
    void show() override;
    void onChangeForgeViewHandler() override;
};
