#include "game/widgets/MoneyPlates.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"

void MoneyPlates::init() {
    player().onUpateMoney.add({this, &MoneyPlates::showMoney});
    showMoney();
}
void MoneyPlates::showMoney() {
    diamond->setText(StringUtil::replaceNumber(std::to_string(player().diamond)));
    coin->setText(StringUtil::replaceNumber(std::to_string(player().coin)));
}
