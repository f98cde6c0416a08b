#pragma once
#include "game/framework/Langue.h"
#include "game/widgets/Kit.h"

// The controls of a shop's cell. Only the button takes touches.
class ShopItemBase : public Row {
public:
    static constexpr double cellWidth = 270, cellHeight = 370;

    CONTROL(card, image("ui_shop_card").untouchable());
    CONTROL(goodsName, label(22, Ink::title).at(50, 14).size(170, 36).bold().fit());
    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(90, 72).untouchable());
    CONTROL(goodsIcon, make<Image>().at(95, 77).size(80, 80).untouchable());
    CONTROL(quality, image("ui_gongyong_90wupingkuang0").at(90, 72).untouchable());
    CONTROL(count, label(19).at(98, 129).size(72, 28).bold().right().fit().outline(Ink::outline));
    CONTROL(desc, label(18, Ink::paperText).at(30, 182).size(210, 58).fit());
    CONTROL(cost, label(20, Ink::label).at(28, 254).size(70, 34).right().text(Langue::getLangue("PRICE")));
    CONTROL(plate, Kit::plate(126, 34).at(100, 254));
    CONTROL(diamond, image("ui_gongyong_zuanshi").at(101, 254).size(34, 34).untouchable());
    CONTROL(costValue, label(22, Ink::value).at(136, 254).size(78, 34).bold().fit());
    CONTROL(buy, Kit::mainButton(Langue::getLangue("shop_Buy"), Kit::wide).at(47, 296));
};

// An offer of the shop. Its button selects it in the list, which buys it.
class ShopItemRender : public ShopItemBase {
public:
    void setData(const Value& item) override;
};
