/*
 * Prices a hero's dismissal, asks the player to confirm it, and later shows what was refunded. The
 * question and the award both work the amounts out from the hero's rarity, quality and level, so
 * they agree as long as those stay the same in between.
 */
#include "game/features/heroes/Dismissal.h"
#include "game/player/EquipMessage.h"
#include "game/tables/Formulas.h"
#include "game/tables/Growth.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/Res.h"
#include "game/widgets/ResignDlg.h"

namespace {

int dismissalDiamonds(const HeroData& hero) {
    // A rarity below 1 is looked up as 1. Without a price row the base is 0, and the formula still
    // runs with the level.
    auto price = HeroPriceData::hash().getValue(joined(std::max(hero.rarity, 1), hero.quality));
    return FunManager::hero_dismissal(price ? price->price : 0, hero.level);
}

}  // namespace

void Dismissal::ask(const Ref<HeroData>& hero) {
    auto question = Langue::filled("heroDismissalMsg", dismissalDiamonds(*hero));
    question += ExpData::getExpGoodsBylevel(hero->level);
    // The callback holds its own reference, which keeps the hero alive until the player answers.
    ResignDlg::ask(question, {hero.get(), [hero] { EquipMessage::sendDissolutionMessage(hero); }});
}

void Dismissal::showAward(const HeroData& hero) {
    constexpr double aboveMiddle = 50;
    GetGoodsAwardEffectDia::Icons icons;
    if (int diamonds = dismissalDiamonds(hero); diamonds > 0) icons.push_back(largeMoneyIcon(RewardKind::diamonds, diamonds));
    for (auto& [goods, count] : ExpData::getGoodsList(hero.level))
        icons.push_back(plainIcon(goods->type, goods->picture, goods->name, count));
    GetGoodsAwardEffectDia::showHero(std::move(icons), aboveMiddle);
}
