#include "game/player/GameMgr.h"
#include "game/framework/EventType.h"
#include "game/framework/Services.h"

void GameMgr::updateMoney() {
    onUpateMoney.raise();
    ViewDispatcher::dispatch(EventType::UPDATE_MONEY);
}
void GameMgr::initAllData() {
    static_cast<PlayerValues&>(*this) = PlayerValues();
    tollgateID = 0;  // no stage is open until the server tells
    services().accountLeft.raise();
}
