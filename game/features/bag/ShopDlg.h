#pragma once
#include "game/widgets/FramedDialog.h"
#include "game/widgets/MoneyPlates.h"
#include "game/widgets/PageDots.h"
#include "game/widgets/TapGuard.h"

// The controls of the shop.
class ShopDlgBase : public FullScreenDialog {
public:
    CONTROL(title, screenTitle(getLangue("shop_Title")));
    CONTROL(Recharge, button("ui_button_chongzhitubiao").at(612, 46));
    CONTROL(money, moneyPlates());
    CONTROL(well, Kit::well(878, 412).at(40, 122));
    CONTROL(list_shop, list(850, 384).at(54, 124));
    CONTROL(pageDots, make<PageDots>(list_shop, 12).at(480, 508));
    CONTROL(txt_empty, Kit::emptyNote(getLangue("shop_Empty"), 850, 384).at(54, 124));
    CONTROL(tabs, Kit::tabs({getLangue("shop_all"), getLangue("STRENTHEN_STONE"), getLangue("OTHERS")}).at(254, 548));
};

// Sells goods for diamonds, three offers a page.
class ShopDlg : public ShopDlgBase {
public:
    void close() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override { tabs->setSelectedIndex(0); }

private:
    void showOffers();
    void buySelected();
    TapGuard buyGuard;
};
