#pragma once
#include "game/player/MoneyPlates.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/PageDots.h"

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

// Sells goods for diamonds, three offers a page. Its parameter may be the tab to open on.
class ShopDlg : public ShopDlgBase {
public:
    Value backParam() const override { return tabs->selectedIndex(); }
    void close() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override { tabs->setSelectedIndex(_parameter.whole(0)); }

private:
    void showOffers();
    void buySelected();
};
