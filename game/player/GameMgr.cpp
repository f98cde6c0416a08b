/*
 * Tells listeners that the player's money has changed, and resets his values at logout before
 * `accountLeft` makes the message handlers clear their own.
 */
#include "game/player/GameMgr.h"
#include "game/framework/EventType.h"
#include "game/framework/Services.h"

void GameMgr::updateMoney() {
    onUpateMoney.raise();
    ViewDispatcher::dispatch(EventType::UPDATE_MONEY);
}
void GameMgr::initAllData() {
    coin = tired = star = time = diamond = tollgateID = bagequ = bagmat = honor = picture = sign_reward = 0;
    arenaname.clear();
    sBattle = nullptr;
    isGameover = true;
    hasNotice = buy_tired = false;
    buy_goods = -1;
    winCode = 0;
    services().accountLeft.raise();
}
