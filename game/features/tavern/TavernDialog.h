/*
 * Lays out the tavern window: three views that start out hidden, a row of tabs and a money
 * display. The `Tab` values double as tab indexes, so `selectPanel` hands one straight to the tab
 * row, and `backParam` gives the stored tab back as an int.
 */
#pragma once
#include "game/features/tavern/DestinyView.h"
#include "game/features/tavern/EngageView.h"
#include "game/features/tavern/ExtractView.h"
#include "game/player/MoneyPlates.h"
#include "game/widgets/FramedDialog.h"

class TavernDialogBase : public FullScreenDialog {
public:
    CONTROL(extractView, make<ExtractView>().hidden());
    CONTROL(engageView, make<EngageView>().hidden());
    CONTROL(destinyView, make<DestinyView>().hidden());
    CONTROL(tabs, Kit::tabs(Langue::getLans("tavernLables")));
    CONTROL(money, moneyPlates());
};

// The tavern, with its three ways to new heroes and their souls. Its parameter is the tab to open on.
class TavernDialog : public TavernDialogBase {
public:
    // The order has to match that of the tab labels: `DESTINY` is 2 and so selects the third tab.
    enum Tab { EXTRACT, ENGAGE, DESTINY };

    void open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) override;
    void close() override;
    Value backParam() const override { return int(_lablePage); }
    void selectPanel(Tab tab) { tabs->setSelectedIndex(tab); }

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void tabChosen();
    Tab _lablePage = EXTRACT;
};
