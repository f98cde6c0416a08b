#pragma once
#include <string>
#include "game/tables/Kinds.h"

std::string staminaText();  // what the player has of it: "80 / 100"

// Whether the player has so many coins or diamonds (a `RewardKind`).
bool canAfford(int currency, int price);

// The same; but if not, he is told so.
bool checkPrice(int currency, int price);
