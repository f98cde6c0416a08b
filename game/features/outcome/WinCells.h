#pragma once
#include "engine/controls/Layout.h"
#include "game/player/HeroIconRender.h"
#include "game/protocol/Battle.h"

// What a won battle has taught one hero.
struct HeroGain : Object {
    Ref<HeroData> before, after;  // copies, to be shown

    // Writes a battle's result into the hero who fought on that seat. None when he is not the player's.
    static Ref<HeroGain> grant(const UpgradeVo& result);
    bool levelled() const { return before->level != after->level; }
};

class WinHeroIcoRenderBase : public Row {
public:
    static constexpr double barWidth = 96;
    CONTROL(card, make<HeroIconRender>().at(5, 0).untouchable());
    CONTROL(trough, image("ui_jiesuan_jingyantiao_di").at(6, 105));
    CONTROL(exp, image("ui_jiesuan_jingyantiao1").at(9, 108));
    CONTROL(txt_exp, label(20, 0xFFCC66).at(0, 116).size(114, 36).bold().fit());
};

// Shows a `HeroGain`: the bar grows, and runs over into the next level when one was reached.
class WinHeroIcoRender : public WinHeroIcoRenderBase {
public:
    void setData(const Value& v) override;

private:
    void showCard(Ref<HeroData> hero);
    void grow();
    void levelUp();
    double share() const;  // of the new level's experience
    Ref<HeroGain> gain;
};

// One piece of the goods that were won.
class WinGoodsIcoRender : public Row {
public:
    void setData(const Value& v) override;

    CONTROL(ground, image("ui_gongyong_90wupingkuang"));
    CONTROL(icon, make<Image>().at(5, 5).size(80, 80));
    CONTROL(icon_quality, image("ui_gongyong_90wupingkuang0"));
};
