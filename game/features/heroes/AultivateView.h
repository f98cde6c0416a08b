#pragma once
#include "game/features/heroes/GrowthView.h"
#include "game/tables/Growth.h"
#include "game/widgets/TapGuard.h"

// The hall's tab that gives a hero his next star, for soul stones of his own kind and money.
class AultivateView : public GrowthView {
public:
    CONTROL(lockShade, image("ui_atlas_bottom_hero_zhezhao").at(520, 328).size(104, 104).untouchable());
    CONTROL(lock, image("ui_world_nandusuo").at(546, 346).untouchable());
    CONTROL(upStarBtn, Kit::mainButton(hallWord(HallWord::cultivate), Kit::wide).at(736, 446));
    CONTROL(txt_unknown, Kit::emptyNote(getLangue("update_data"), 566, 108).at(352, 326));

    void updata(const Ref<HeroData>& shown);

protected:
    void init() override;
    void addListenerHandler() override;
    void showMaterialSources() override;

private:
    Ref<StarData> cost() const;  // none when there is no further star
    Ref<Goods> soulStone() const;
    bool isInTables() const;  // not so a hero whom only a newer server knows
    void showCost();
    void addStar();

    TapGuard starTaps{DoubleTaps::inARow};  // no question stands between the button and the next star
};
