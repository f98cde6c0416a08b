#pragma once
#include <cstdint>
#include <string>
#include "game/tables/Kinds.h"

// A price or another large number, its digits in groups: "1,935,000".
std::string amountText(std::int64_t amount);

std::string staminaText();  // what the player has of it: "80 / 100"

// Whether the player has so many coins or diamonds (a `RewardKind`).
bool canAfford(int currency, int price);

// The same; but if not, he is told so and offered more.
bool checkPrice(int currency, int price);
