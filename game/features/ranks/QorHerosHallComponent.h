#pragma once
#include "game/features/ranks/InspectedHero.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/HeroStripBand.h"

class QorUIHeroBackground : public FullScreenDialog {
public:
    QorUIHeroBackground() : FullScreenDialog(aboveStrip) {}
    CONTROL(title, screenTitle());
    CONTROL(equipPanel, make<QorHeroEquipPanel>().at(40, 121));
    CONTROL(propertys, make<QorHeroPropertys>().at(556, 118));
    CONTROL(band, make<HeroStripBand>());
    CONTROL(list_hero, list(750, 100).at(105, 537));
};

// Another player's heroes, to look at: a strip of them, the strongest first, and all about the one who is chosen there.
class QorHerosHallComponent : public QorUIHeroBackground {
public:
    void showPlayer(const std::string& name, std::vector<Ref<HeroData>> heroes);
    void renew() override {}

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void heroChosen();
    void showHero(Ref<HeroData> hero);
    Ref<HeroData> chosen;
};
