#pragma once
#include "game/features/heroes/AdvanceView.h"
#include "game/features/heroes/AultivateView.h"
#include "game/features/heroes/EquimentView.h"
#include "game/player/HeroStrip.h"
#include "game/player/HeroVoice.h"
#include "game/player/MoneyPlates.h"
#include "game/protocol/Heroes.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/HeroStage.h"
#include "game/widgets/HeroStripBand.h"
#include "game/widgets/SkillRow.h"
#include "game/widgets/TapGuard.h"

class HeroDialogBase : public FullScreenDialog {
public:
    HeroDialogBase() : FullScreenDialog(aboveStrip, "closeBtn") {}
    CONTROL(tabs, Kit::tabs({hallWord(HallWord::equipment), hallWord(HallWord::cultivate), hallWord(HallWord::advance),
                             hallWord(HallWord::experience)}));
    CONTROL(money, moneyPlates());

    CONTROL(band, make<HeroStripBand>());
    CONTROL(heroListPanle, make<HeroListRender>().at(53, 538).size(854, 101));

    CONTROL(txt_noHero, Kit::emptyNote(getLangue("hallIsEmpty"), 878, 380).at(40, 118));
    CONTROL(heroStage, make<HeroStage>(HeroStage::Scene{"ui_hero_stage", 296, 284, 268, 1.25}).at(40, 122).hidden());
    CONTROL(skills, make<SkillRow>(SkillRow::Places{{147}, {104, 215}, {51.55, 147, 242}}, SkillIcon::Side::right).at(0, 420));
    CONTROL(powerTitle, label(20, Ink::label).at(362, 122).size(48, 32).bold().left());
    CONTROL(txt_power, label(26, Ink::highlight).at(410, 119).size(116, 38).bold().left().fit());
    CONTROL(textLv, label(23, Ink::value).at(528, 121).size(88, 34).bold().right().fit());
    CONTROL(equimentView, make<EquimentView>().hidden());
    CONTROL(aultivateView, make<AultivateView>().hidden());
    CONTROL(advanceView, make<AdvanceView>().hidden());
};

// The hero hall, where the player looks after the hero whom he has chosen in the strip. Its parameter is the tab to open on.
class HeroDialog : public HeroDialogBase {
public:
    enum Tab { HERO, UPGRADE, JINHUA, EXP };

    void open(Ref<Sprite> container, Value parameter, ParameterCallback okFun, ParameterCallback cancelFun) override;
    void close() override;
    Value backParam() const override;
    void selectPanel(Tab tab) { tabs->setSelectedIndex(tab); }

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void tabChosen();
    void heroSelected(Ref<HeroData> hero);
    void redraw();

    void autoEquip();
    void slotChosen(Ref<WidgetData> item);
    void openBlacksmith(int slot);
    void refillStrip();
    void heroGrew(const Ref<HeroData>& hero, std::string_view effect);
    void heroChanged(Ref<SNewhero> record);
    void heroLeft(Ref<HeroData> hero);
    void usePotion(Ref<Goods> potion);
    void levelRose();
    void potionDrunk();
    void playOnFigure(std::string_view effect);

    Ref<HeroData> _currData;                  // none while the player has no hero
    TapGuard potionTaps{DoubleTaps::inARow};  // no question stands between the cell and the next potion
    Ref<HeroData> drinker;                    // of the last potion: another one may be chosen when a late reply comes
    Tab _lablePage = HERO;
    HeroVoice voice;
};
