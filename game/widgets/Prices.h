#pragma once
#include "game/tables/Kinds.h"

// Whether the player has so many coins or diamonds (a `RewardKind`). If not, he is told so and offered more.
bool checkPrice(int currency, int price);
