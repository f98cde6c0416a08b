#pragma once
#include "game/framework/View.h"
#include "game/widgets/Kit.h"

// The player's diamonds above his coins, each on a plate of 178 by 36. They follow his money by themselves.
class MoneyPlates : public Clickable {
public:
    CONTROL(diamondPlate, Kit::plate(178, 34));
    CONTROL(diamondIcon, image("ui_gongyong_zuanshi").at(1, 0).size(34, 34).untouchable());
    CONTROL(diamond, label(20, Ink::value).at(36, 0).size(128, 34).bold().fit());
    CONTROL(coinPlate, Kit::plate(178, 34).at(0, 38));
    CONTROL(coinIcon, image("ui_gongyong_jinbi").at(1, 38).size(34, 34).untouchable());
    CONTROL(coin, label(20, Ink::value).at(36, 38).size(128, 34).bold().fit());

protected:
    void init() override;

private:
    void showMoney();
};
inline Made<MoneyPlates> moneyPlates() { return make<MoneyPlates>().at(682, 42); }  // in their place on a full screen
