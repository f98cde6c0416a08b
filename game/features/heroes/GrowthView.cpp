/*
 * Draws one step of growth for both the star tab and the quality tab: the two cards, the material
 * and the price. The tabs pass in the figures, and taps on the material or on the get button go
 * back to the tab through its own showMaterialSources.
 */
#include "game/features/heroes/GrowthView.h"
#include "game/framework/StringUtil.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/Res.h"

std::string hallWord(HallWord word) { return Langue::getLans("heroLableName").at(size_t(word)); }

void GrowthStep::showHeroes(const HeroData& now, int nextQuality, int nextStars) {
    // Quality and stars are overwritten on a copy, so that previewing the next step leaves the
    // real hero untouched.
    auto card = [&](int quality, int stars) {
        auto copy = create<HeroData>();
        copy->copy(now);
        copy->seat = 0;
        copy->quality = quality;
        copy->foster = stars;
        return copy;
    };
    nowHead->setData(card(now.quality, now.foster));
    nextHead->setData(card(nextQuality, nextStars));
}

void GrowthStep::showMaterial(const Goods& material, int needed) {
    stonebg->setTexture(Res::getQualityGroundTexture(material.quality));
    stoneImage->setTexture(getTexture(material.picture));
    stoneImageBg->setUpState(Res::getQualityToolTexture(material.quality));
    materialName->setText(material.name);
    // Returns before the division below, which a need of 0 would break.
    if (needed <= 0) return materialBar->show(0, "? / 0");
    int owned = WidgetData::pileByType(material.type);
    // The share is passed on uncapped: 30 owned of 20 needed gives 1.5 and "30 / 20".
    materialBar->show(double(owned) / needed, fmt::format("{} / {}", owned, needed));
}

void GrowthStep::showPrice(int currency, int price) {
    moneyIcon->setTexture(Res::getGoldPhoto(currency));
    moneyTxt->setText(amountText(price));
    setVisible({pricePlate, priceTitle, moneyIcon}, true);
}

void GrowthStep::hidePrice() {
    // The amount is emptied rather than hidden, so showPrice only has to set its text again and
    // show the other three parts.
    moneyTxt->setText("");
    setVisible({pricePlate, priceTitle, moneyIcon}, false);
}

void GrowthView::addListenerHandler() {
    // A tab that overrides this must call it, or these two buttons do nothing.
    addViewListener(step->stoneImageBg, Event::triggered, &GrowthView::showMaterialSources);
    addViewListener(step->getBtn, Event::triggered, &GrowthView::showMaterialSources);
}
