#pragma once
#include "game/widgets/HeroStage.h"

// A corner of the taproom, 282 by 320, in which a hero waits to be taken on.
class TavernBooth : public HeroStage {
public:
    TavernBooth() : HeroStage({"ui_tavern_booth", 282, 320, 296, 1.25}) {}
    CONTROL(textLv, label(20, Ink::value).at(198, 50).size(72, 32).bold().right().fit().outline(Ink::outline, 3));
    CONTROL(stamp, image("ui_tavern_recruited").at(51, 120).untouchable().hidden());

    void setHero(const Ref<HeroData>& hero);  // a tap on him or beside him opens his card
    void setNobody(bool wasRecruited);

protected:
    void construct() override;

private:
    void touched(Ref<Touch> touch);
    Ref<HeroData> guest;
};
