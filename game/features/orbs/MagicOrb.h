#pragma once
#include "game/features/orbs/OrbCompositeView.h"
#include "game/features/orbs/OrbObtainView.h"
#include "game/features/orbs/OrbSwallowView.h"
#include "game/player/MoneyPlates.h"
#include "game/widgets/FramedDialog.h"

// The controls of the orb dialog. The bag serves the obtain and the swallow tab; the composite tab takes its room.
class MagicOrbDlaBGBase : public FullScreenDialog {
public:
    CONTROL(money, moneyPlates());
    CONTROL(tabs, Kit::tabs(Langue::getLans("magicEquipSynthesis")));
    CONTROL(title, image("ui_orb_title").at(535, 52).untouchable());
    CONTROL(bag, make<OrbBag>().at(40, 118));
    CONTROL(obtainView, make<OrbObtainView>(bag.get()).hidden());
    CONTROL(compositeView, make<OrbCompositeView>().hidden());
    CONTROL(swallowView, make<OrbSwallowView>(bag.get()).hidden());
};

// Where magic orbs are drawn, sold, composed and fed to each other.
// Its parameter is none, or a list of the tab and, for the swallow tab, the bag item that is to be fed.
class MagicOrb : public MagicOrbDlaBGBase {
public:
    enum Tab { OBTAIN, COMPOSITE, SWALLOW, tabCount };
    Value backParam() const override;

protected:
    void init() override { isVisible = true; }
    void addListenerHandler() override;
    void show() override;

private:
    void tabChanged();
    void strengthened(Ref<SStrengthen> reply);

    std::array<Ref<OrbTab>, tabCount> views{obtainView, compositeView, swallowView};
    std::optional<Tab> currentTab;
};
