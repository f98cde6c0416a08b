/*
 * Shows a hero's equipment, level, skills and properties for inspection. The equipment panel
 * listens for REFRESH_HERO_PROPERTY from construct() to dispose() and redraws itself from the hero
 * it is handed. The property panel is filled by a direct call to refresh(), which fills both of
 * its sides, so that switching between them only changes what is visible.
 */
#include "game/features/ranks/InspectedHero.h"
#include "engine/display/DoubleTaps.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/tables/Goods.h"
#include "game/tables/Growth.h"
#include "game/tables/SkillData.h"
#include "game/widgets/HeroLook.h"
#include "game/widgets/Res.h"

void InspectedSeat::setGoods(int type) {
    // A type without goods, as on an empty seat, gets the empty mark, the frames of quality 0 and
    // a visible `sum`.
    auto goods = Goods::goods().getValue(type);
    equip->setTexture(getTexture(goods ? goods->picture : emptyMark));
    ground->setTexture(Res::getQualityGroundTexture(goods ? goods->quality : 0));
    box->setTexture(Res::getQualityToolTexture(goods ? goods->quality : 0));
    sum->visible = !goods;
}

void QorHeroEquipPanel::construct() {
    Sprite::construct();
    QorFunctionManager::registerFunction(QorGlobalDef::REFRESH_HERO_PROPERTY, {this, &QorHeroEquipPanel::refreshUI});
}

void QorHeroEquipPanel::dispose() {
    // The guard keeps a second dispose from removing the registration again. The removal must name
    // the same object and method as construct().
    if (disposed()) return;
    QorFunctionManager::removeFunction(QorGlobalDef::REFRESH_HERO_PROPERTY, {this, &QorHeroEquipPanel::refreshUI});
    Sprite::dispose();
}

void QorHeroEquipPanel::refreshUI(Ref<HeroData> hero) {
    const bool occupied = hero->type != 0;
    hero_name->setText(hero->name);
    hero_name->setColour(HeroLook::colour(hero->quality));
    pinzhi->setTexture(occupied ? HeroLook::qualityBadge(hero->quality) : nullptr);
    heroType->setTexture(HeroLook::jobIcon(hero->job));
    level_text->setText(std::to_string(hero->level));
    showExperience(*hero);
    seat1->setGoods(hero->seat1);
    seat2->setGoods(hero->seat2);
    seat3->setGoods(hero->seat3);
    seat4->setGoods(hero->seat4);

    figure->isForeign = true;
    figure->setScale(1.3);
    // Texts and seats are redrawn on each refresh, but the figure only when another hero than the
    // last one arrives.
    if (std::exchange(shown, hero) != hero) figure->updateHero(hero);
}

void QorHeroEquipPanel::showExperience(const HeroData& hero) {
    auto row = ExpData::hash().getValue(hero.level);
    // 150 of 400 gives 37, so the bar gets 0.37 and the text 37%. Negative experience counts as 0,
    // and so does a missing or zero table value. The 64-bit factor keeps 100 x exp from
    // overflowing.
    const std::int64_t percent = row && row->exp > 0 ? std::int64_t{100} * std::max(0, hero.exp) / row->exp : 0;
    expBar->show(double(percent) / 100, percent > 100 ? "N/A" : fmt::format("{}%", percent));
}

void QorHeroSkillPanel::show(const HeroData& hero) {
    for (int line = 0; int id : {hero.skill1, hero.skill2, hero.skill3}) {
        // `line` runs from 1 to 3 and builds the control names, such as icon1, skill1Txt and
        // caption1Txt; renaming a control breaks the lookup. An unknown skill blanks its line.
        ++line;
        auto skill = SkillData::getSkill(id);
        control<Image>(fmt::format("icon{}", line)).setTexture(skill ? getTexture(skill->skillIcon) : nullptr);
        control<TextField>(fmt::format("skill{}Txt", line)).setText(skill ? skill->name : "");
        control<TextField>(fmt::format("caption{}Txt", line)).setText(skill ? skill->desc : "");
    }
}

void QorHeroPropertys::construct() {
    Sprite::construct();
    // Each press shows the side that is hidden now.
    lookButton->listen(Event::triggered, {this, [this] { showSide(!skills->visible); }});
    showSide(false);
}

void QorHeroPropertys::refresh(const HeroData& hero) {
    details->setValues(hero);
    skills->show(hero);
}

void QorHeroPropertys::showSide(bool skillSide) {
    doubleTaps().screenChanged();
    skills->visible = skillSide;
    details->visible = !skillSide;
    skillTitleTxt->setText(Langue::getLangue(skillSide ? "heroSkill" : "heroAtt"));
    // The flag serves as index, 0 for the properties and 1 for the skills, so the list needs two
    // texts in that order.
    txt_titleTxt->setText(Langue::getLans("lookSkillorAtt").at(skillSide));
}
