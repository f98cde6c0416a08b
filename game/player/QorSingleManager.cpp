/*
 * Gathers five data managers at construction and clears them together when an account leaves.
 */
#include "game/player/QorSingleManager.h"
#include "game/framework/Services.h"
#include "game/player/PossessionsManager.h"
#include "game/player/QorMessageInfoManager.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/player/QorRankListInfoManager.h"
#include "game/player/QorTollgateInfoManager.h"

void QorSingleManager::construct() {
    // clears() reaches only what is listed here; a manager left out could carry one account's data
    // into the next.
    managers = {&instance<PossessionsManager>(), &instance<QorPvpInfoManager>(), &instance<QorMessageInfoManager>(),
                &instance<QorRankListInfoManager>(), &instance<QorTollgateInfoManager>()};
    services().accountLeft.add({this, &QorSingleManager::clears});
}
void QorSingleManager::clears() {
    for (auto& manager : managers)
        manager->clears();
}
