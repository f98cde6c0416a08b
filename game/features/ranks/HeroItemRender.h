#pragma once
#include "engine/controls/Layout.h"
#include "game/framework/SpriterClip.h"
#include "game/tables/HeroData.h"
#include "game/widgets/Kit.h"

// One of another player's heroes in the strip, 100 by 100, or an empty place. Cells wander as the strip scrolls, so the hero's
// `selectStaut` says whether his cell is lit.
class HeroItemRender : public Row {
public:
    enum { lit = 1, unlit = 3 };

    CONTROL(qualityDi, image("ui_gongyong_100yingxiongkuang_kong1").size(100, 100));
    CONTROL(photo, make<Image>().at(5, 5).size(89, 89).untouchable());
    CONTROL(boxButton, button("ui_gongyong_100yingxiongkuang_5").size(100, 100));
    CONTROL(qualityImage, image("ui_hero_yingxiongpinzhi_03").at(61, 61).size(38, 38).untouchable());
    CONTROL(textLv, label(21).at(5, 6).size(48, 32).bold().outline(Ink::outline, 3));

    void setData(const Value& v) override;
    bool isLit() const { return bool(highlight); }

private:
    void setLit(bool v);
    Ref<SpriterClip> highlight;
};
