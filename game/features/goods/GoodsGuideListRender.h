#pragma once
#include "game/framework/Langue.h"
#include "game/tables/Goods.h"
#include "game/tables/HeroData.h"
#include "game/widgets/Kit.h"

// The controls of an item's card.
class GoodsGuideListRenderBase : public Row {
public:
    static constexpr double cardWidth = 302, cardHeight = 96;

    CONTROL(tag_normal, Kit::row(cardWidth, cardHeight));
    CONTROL(tag_selected, Kit::row(cardWidth, cardHeight, true).hidden());
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(7, 7).size(82, 82));
    CONTROL(ico_equip, make<Image>().at(11, 11).size(74, 74));
    CONTROL(ico_quality, image("ui_gongyong_90wupingkuang0").at(7, 7).size(82, 82));
    CONTROL(txt_strengthen, label(18).at(22, 61).size(60, 24).bold().right().outline(Ink::outline));
    CONTROL(txt_name, label(22, Ink::highlight).at(98, 7).size(194, 30).bold().left().fit());
    CONTROL(txt_des1, label(18, Ink::label).at(98, 38).size(60, 25).left().text(Langue::getLangue("game_Position")));
    CONTROL(txt_part, label(18, Ink::value).at(156, 38).size(70, 25).bold().left());
    CONTROL(txt_level, label(18, Ink::value).at(226, 38).size(64, 25).bold().right());
    CONTROL(txt_get, label(18, Ink::label).at(98, 63).size(84, 25).left().text(Langue::getLangue("goods_Getway")));
    CONTROL(txt_drop, label(18, Ink::value).at(182, 63).size(108, 25).bold().left());
};

// An item's card: what it is, who can wear it and how it is won. Each tap tells the bus of the item.
class GoodsGuideListRender : public GoodsGuideListRenderBase {
public:
    explicit GoodsGuideListRender(Ref<HeroData> hero = nullptr) : hero(std::move(hero)) {}
    Ref<HeroData> hero;  // for whose fifth seat it is shown, if any
    bool isDrak = true;  // greyed while he could not put it on, for lack of one

    void setData(const Value& item) override;
    void setSelected(bool selected) override;
    void showSource(bool shown);  // money has none

private:
    void arrangeLines();
    void showForHero(const Goods& goods);
};

// The type of what a hero wears in his fifth seat; 0 when it is empty.
int typeInFifthSeat(const HeroData& hero);
