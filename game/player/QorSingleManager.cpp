#include "game/player/QorSingleManager.h"
#include "game/player/GameMgr.h"
#include "game/player/QorMessageInfoManager.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/player/QorRankListInfoManager.h"
#include "game/player/QorTollgateInfoManager.h"

void QorSingleManager::construct() {
    managers = {&instance<QorPvpInfoManager>(), &instance<QorMessageInfoManager>(), &instance<QorRankListInfoManager>(),
                &instance<QorTollgateInfoManager>()};
    player().onInitAllData.add({this, &QorSingleManager::clears});
}
void QorSingleManager::clears() {
    for (auto& manager : managers)
        manager->clears();
}
