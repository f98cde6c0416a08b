/*
 * Compares the player's coins or diamonds with a price and shows a tip on a shortfall; a different
 * currency always passes.
 */
#include "game/widgets/Prices.h"
#include "game/player/GameMgr.h"
#include "game/widgets/RollTips.h"

bool checkPrice(int currency, int price) {
    if (currency == RewardKind::coins && player().coin < price) {
        RollTips::addLangue("notEnoughCoin");
        return false;
    }
    if (currency == RewardKind::diamonds && player().diamond < price) {
        RollTips::addLangue("diamendNotEnough");
        return false;
    }
    return true;
}
