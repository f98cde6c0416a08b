#include "game/features/heroes/Dismissal.h"
#include "game/player/EquipMessage.h"
#include "game/tables/Formulas.h"
#include "game/tables/Growth.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"
#include "game/widgets/Res.h"
#include "game/widgets/ResignDlg.h"

namespace {

int dismissalDiamonds(const HeroData& hero) {
    auto price = HeroPriceData::hash().getValue(joined(std::max(hero.rarity, 1), hero.quality));
    return FunManager::hero_dismissal(price ? price->price : 0, hero.level);
}

Ref<IconData> refundIcon(int kind, std::string picture, std::string name, int count) {
    auto icon = create<IconData>();
    icon->IconId = kind;
    icon->IconTrue = std::move(picture);
    icon->QualityTrue = Res::getQualityToolTextures(0);
    icon->Name = std::move(name);
    icon->Num = fmt::format("x {}", count);
    return icon;
}

}  // namespace

void Dismissal::ask(const Ref<HeroData>& hero) {
    auto question = replaceFirst(Langue::getLangue("heroDismissalMsg"), "*", std::to_string(dismissalDiamonds(*hero)));
    question += ExpData::getExpGoodsBylevel(hero->level);
    ResignDlg::ask(question, {hero.get(), [hero] { EquipMessage::sendDissolutionMessage(hero); }});
}

void Dismissal::showAward(const HeroData& hero) {
    constexpr double aboveMiddle = 50;
    GetGoodsAwardEffectDia::Icons icons;
    if (int diamonds = dismissalDiamonds(hero); diamonds > 0)
        icons.push_back(refundIcon(RewardKind::diamonds, "ui_tubiao_zuanshi_da", Langue::getLangue("buyDiamond"), diamonds));
    for (auto& [goods, count] : ExpData::getGoodsList(hero.level))
        icons.push_back(refundIcon(goods->type, goods->picture, goods->name, count));
    GetGoodsAwardEffectDia::showHero(std::move(icons), aboveMiddle);
}
