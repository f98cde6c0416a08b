#pragma once
#include "game/framework/View.h"
#include "game/player/HeroIconRender.h"
#include "game/tables/Goods.h"
#include "game/widgets/GrowthBar.h"
#include "game/widgets/PropertyPanel.h"

// What the entries of the language list "heroLableName" are. The first four name the hall's tabs.
enum class HallWord { equipment, cultivate, advance, experience, gains, topQuality, material, count, price };
std::string hallWord(HallWord word);

// One step of a hero's growth: his card before and after it, the material that it takes, and the price.
class GrowthStep : public Sprite {
public:
    CONTROL(nowHead, make<HeroIconRender>().at(360, 330).untouchable());
    CONTROL(arrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(470, 342).untouchable());
    CONTROL(caption, label(20, Ink::highlight).at(464, 388).size(56, 30).bold().fit());
    CONTROL(nextHead, make<HeroIconRender>().at(520, 330).untouchable());
    CONTROL(rule, quad(1, 80, Ink::slateRule).at(638, 340).untouchable());

    CONTROL(stonebg, image("ui_gongyong_90wupingkuang").at(654, 335).untouchable());
    CONTROL(stoneImage, make<Image>().at(659, 340).size(80, 80).untouchable());
    CONTROL(stoneImageBg, button("ui_gongyong_90wupingkuang0").at(654, 335));
    CONTROL(materialTitle, label(18, Ink::label).at(756, 335).size(152, 28).bold().left());
    CONTROL(materialName, label(21, Ink::value).at(756, 362).size(152, 32).bold().left().fit());
    CONTROL(materialBar, make<GrowthBar>(145).at(759, 398));

    CONTROL(pricePlate, Kit::plate(176, 38).at(358, 456));
    CONTROL(priceTitle, label(18, Ink::label).at(370, 456).size(42, 38).bold().left().text(hallWord(HallWord::price)));
    CONTROL(moneyIcon, make<Image>().at(408, 459).size(32, 32).untouchable());
    CONTROL(moneyTxt, label(20, Ink::value).at(440, 456).size(86, 38).bold().fit());
    CONTROL(getBtn, Kit::slateButton(Langue::getLangue("get"), Kit::wide).at(547, 446));

    // The cards show copies, which stand in no formation.
    void showHeroes(const HeroData& now, int nextQuality, int nextStars);
    void showMaterial(const Goods& material, int needed);
    void showPrice(int currency, int price);
    void hidePrice();
};

// What the hall's tabs for stars and for quality share: the properties with their gains, above the step that brings them.
class GrowthView : public View {
public:
    CONTROL(propertyTitle, label(20, Ink::label).at(628, 122).size(284, 32).bold().right());
    CONTROL(properties, make<PropertyPanel>(566, 146, PropertyPanel::Gains::shown).at(352, 168));
    CONTROL(well, Kit::well(566, 108).at(352, 326));
    CONTROL(step, make<GrowthStep>());

protected:
    void addListenerHandler() override;
    virtual void showMaterialSources() = 0;
    Ref<HeroData> hero;
};
