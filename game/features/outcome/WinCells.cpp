/*
 * Writes what a battle taught a hero into the roster and plays it back in a cell of the win
 * screen. grant() changes the real hero and keeps one copy from before and one from after. The
 * cell animates only these copies, so the result stands even if it is never shown.
 */
#include "game/features/outcome/WinCells.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Growth.h"
#include "game/widgets/Res.h"

Ref<HeroGain> HeroGain::grant(const UpgradeVo& result) {
    auto& roster = instance<HeroDataMgr>();
    auto fighter = roster.battleHeros.getValue(result.id);
    // The result's id finds the fighter, and his sourceHero's id finds the owned hero; a miss at
    // either step gives null.
    auto hero = fighter && fighter->sourceHero ? roster.hash.getValue(fighter->sourceHero->id) : nullptr;
    if (!hero) return nullptr;

    auto gain = create<HeroGain>();
    // Copied before learned() changes the hero, or both copies would show the new level.
    gain->before = clone(hero);
    roster.learned(hero, result.level, result.exp);
    gain->after = clone(hero);
    return gain;
}

void WinHeroIcoRender::setData(const Value& v) {
    // Setting the same gain again would restart the bar, so it is passed over.
    if (v.none() || v == data()) return;
    Row::setData(v);
    gain = v.as<Ref<HeroGain>>();
    showCard(gain->before);
    exp->setWidth(0);
    constexpr double pause = 0.5;
    juggler().call({this, &WinHeroIcoRender::grow}, pause);
}
void WinHeroIcoRender::showCard(Ref<HeroData> hero) {
    card->setData(hero);
    card->tag_battle->visible = false;
}
void WinHeroIcoRender::grow() {
    auto stage = player().tollgateData;
    // Without a table row for the next level the hero can rise no further, and the text says Max.
    bool canRise = bool(ExpData::hash().getValue(gain->after->level + 1));
    std::string gained = "0";
    if (stage) gained = canRise ? "Exp +" + amountText(stage->exp) : "Max";
    txt_exp->setText(gained);

    constexpr double pause = 0.3, fillSeconds = 0.3, growSeconds = 0.6;
    auto& growing = juggler().tween(exp.get(), gain->levelled() ? fillSeconds : growSeconds).after(pause);
    // After a level gained, the bar first fills to 96 and levelUp() then starts it from zero;
    // otherwise it grows straight to its share.
    if (gain->levelled()) {
        growing.to(property::width, barWidth).then({this, &WinHeroIcoRender::levelUp});
    } else {
        growing.to(property::width, barWidth * share());
    }
}
void WinHeroIcoRender::levelUp() {
    showCard(gain->after);
    exp->setWidth(0);
    constexpr double growSeconds = 0.5, shortOfTheEnd = 5, effectX = 15;
    juggler().tween(exp.get(), growSeconds).to(property::width, (barWidth - shortOfTheEnd) * share());
    animations().createSecneEffect("effect_shengjixiaoguo", effectX, 0, *this);
}
double WinHeroIcoRender::share() const {
    // 30 of 120 gives 0.25, a bar 24 wide in grow(). A missing row, or experience outside the
    // row's range, gives a full bar.
    auto row = ExpData::hash().getValue(gain->after->level);
    int reached = gain->after->exp;
    return row && reached >= 0 && reached < row->exp ? double(reached) / row->exp : 1;
}

void WinGoodsIcoRender::setData(const Value& v) {
    Row::setData(v);
    auto goods = v.as<Ref<Goods>>();
    if (!goods) return;
    icon->setTexture(Res::getGoodIconTexture(goods->type));
    ground->setTexture(Res::getQualityGroundTexture(goods->quality));
    icon_quality->setTexture(Res::getQualityToolTexture(goods->quality));
}
