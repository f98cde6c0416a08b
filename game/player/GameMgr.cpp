#include "game/player/GameMgr.h"
#include "game/framework/EventType.h"
#include "game/player/ArenaDareData.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/WidgetData.h"

void GameMgr::updateMoney() {
    onUpateMoney.raise();
    ViewDispatcher::dispatch(EventType::UPDATE_MONEY);
}
void GameMgr::initAllData() {
    auto& heroes = instance<HeroDataMgr>();
    for (auto* all : {&heroes.hash, &heroes.map, &heroes.battleHeros})
        all->clear();
    heroes.getHeroList.clear();
    WidgetData::hash().clear();
    coin = tired = star = time = diamond = tollgateID = bagequ = bagmat = honor = picture = 0;
    arenaname.clear();
    countdown::remove(ArenaDareData::key);
    sBattle = nullptr;
    isGameover = true;
    hasNotice = buy_tired = false;
    buy_goods = -1;
    winCode = 0;
    onInitAllData.raise();
}
