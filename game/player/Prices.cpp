/*
 * Compares prices with the money in `player()` and formats the player's stamina.
 */
#include "game/player/Prices.h"
#include "game/player/GameMgr.h"
#include "game/widgets/RollTips.h"

std::string staminaText() {
    constexpr int fullStamina = 100;
    return fmt::format("{} / {}", player().tired, fullStamina);
}

bool canAfford(int currency, int price) {
    if (currency == RewardKind::coins) return player().coin >= price;
    if (currency == RewardKind::diamonds) return player().diamond >= price;
    return true;
}

bool checkPrice(int currency, int price) {
    if (canAfford(currency, price)) return true;
    // `canAfford` refuses only coins and diamonds, so what is not coins here is diamonds.
    RollTips::addLangue(currency == RewardKind::coins ? "notEnoughCoin" : "diamendNotEnough");
    return false;
}
