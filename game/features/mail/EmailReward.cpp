/*
 * Draws one attachment of a mail. showItem starts from the plain letter picture and then, by the
 * kind of reward, puts a currency, a hero or goods over it. Where a table has no entry for the
 * number, a tip names it and the letter picture stays.
 */
#include "game/features/mail/EmailReward.h"
#include "game/framework/Langue.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/tables/Goods.h"
#include "game/tables/HeroData.h"
#include "game/widgets/Res.h"
#include "game/widgets/RollTips.h"

void EmailReward::showLetter() {
    icon->setTexture(getTexture("ui_button_mail"));
    ground->setTexture(Res::getQualityGroundTexture(QorGlobalDef::QUALITY_ONE));
    quality->setTexture(Res::getQualityToolTexture(0));
    txt_num->setText("");
}

void EmailReward::showItem(const mailItems& item) {
    constexpr int noKind = 0, largePictures = 9;  // how far the pictures of rewards lie behind those of their currencies
    // Clears what an earlier item left behind, since some of the paths below set only part of the
    // pictures.
    showLetter();
    txt_num->setText("x " + amountText(item.num));
    switch (item.type) {
        case noKind:
            return;
        case RewardKind::coins:
        case RewardKind::diamonds:
        case RewardKind::luckyStars:
            // The offset turns a reward's type into its picture's number, so type 2 would ask for
            // picture 11.
            return icon->setTexture(getTexture(Res::getCommTextures(item.type + largePictures)));
        case RewardKind::hero:
            // For a hero num says which hero it is, not how many, and custom carries the quality.
            return showHero(item.num, item.custom);
        default:
            return showGoods(item.type);
    }
}

void EmailReward::showHero(int type, int heroQuality) {
    // Replaces the amount showItem has just written, which would show the hero's number; done
    // before the lookup, so it holds for an unknown hero too.
    txt_num->setText("x 1");
    auto hero = HeroData::hero().getValue(type);
    if (!hero) return RollTips::add(Langue::getLangue("NO_HERO_Value") + std::to_string(type));
    icon->setTexture(Res::getHeroIcoPhoto(hero->show));
    quality->setTexture(Res::getQualityHeroTexture(heroQuality));
}

void EmailReward::showGoods(int type) {
    auto goods = Goods::goods().getValue(type);
    if (!goods) return RollTips::add(Langue::getLangue("NO_Goods_Value") + std::to_string(type));
    Res::showGoods(*goods, *ground, *icon, *quality);
}
