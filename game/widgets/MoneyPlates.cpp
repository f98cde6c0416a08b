/*
 * Shows the player's diamonds and coins, at the start and again at each signal that the money has
 * changed.
 */
#include "game/widgets/MoneyPlates.h"
#include "game/player/GameMgr.h"
#include "game/widgets/Prices.h"

void MoneyPlates::init() {
    player().onUpateMoney.add({this, &MoneyPlates::showMoney});
    showMoney();
}
void MoneyPlates::showMoney() {
    diamond->setText(amountText(player().diamond));
    coin->setText(amountText(player().coin));
}
