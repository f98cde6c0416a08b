#pragma once
#include "game/features/heroes/GrowthView.h"
#include "game/tables/Forging.h"

// The hall's tab that raises a hero to the next quality, for a material and money.
class AdvanceView : public GrowthView {
public:
    CONTROL(advanceBtn, Kit::mainButton(hallWord(HallWord::advance), Kit::wide).at(736, 446));
    CONTROL(topWell, Kit::well(566, 180).at(352, 326));
    CONTROL(topLight, image("ui_spotlight").at(424, 328).size(176, 176).untouchable());
    CONTROL(topHead, make<HeroIconRender>().at(460, 366).untouchable());
    CONTROL(maxTis, label(30, Ink::highlight).at(580, 362).size(320, 108).bold().left().text(hallWord(HallWord::topQuality)));

    void updata(const Ref<HeroData>& shown);

protected:
    void init() override;
    void addListenerHandler() override;
    void showMaterialSources() override;

private:
    Ref<PurgeData> cost() const;  // none when there is no further quality
    void askToAdvance();
};
