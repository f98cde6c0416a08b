/*
 * Fills both labels once in init() and again whenever onUpateMoney is raised, from the player's
 * current amounts.
 */
#include "game/player/MoneyPlates.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"

void MoneyPlates::init() {
    player().onUpateMoney.add({this, &MoneyPlates::showMoney});
    showMoney();
}
void MoneyPlates::showMoney() {
    diamond->setText(amountText(player().diamond));
    coin->setText(amountText(player().coin));
}
