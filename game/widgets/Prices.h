#pragma once
#include "game/tables/Kinds.h"

// Whether the player has so many coins or diamonds (a `RewardKind`).
bool canAfford(int currency, int price);

// The same; but if not, he is told so and offered more.
bool checkPrice(int currency, int price);
