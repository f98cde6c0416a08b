#pragma once
#include "game/widgets/ResignDlg.h"

// Asks whether the next row of a bag's cells is to be bought.
class PackTips : public ResignDlg {
public:
    Signal<> onOk;

    // Names the price of that row, counted from 1, and does `yes` on OK. None for a row that is not for sale, and while
    // the app rests in the background.
    static Ref<PackTips> offerRow(int row, Callback<> yes);

protected:
    void init() override;
    void onOKButtonClick() override;
};
