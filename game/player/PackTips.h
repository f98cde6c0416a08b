#pragma once
#include "game/widgets/ResignDlg.h"

// Asks whether the next row of a bag's cells is to be bought.
class PackTips : public ResignDlg {
public:
    Signal<> onOk;

    // Names the price of that bag's next row, and buys it on OK. None when no row is for sale, and while the app rests in the
    // background.
    static Ref<PackTips> offerRow(int tab);

protected:
    void init() override;
    void onOKButtonClick() override;
};
