#pragma once
#include "game/features/arena/ExchangeEntry.h"

// What a player of this tier may buy for honor: first what the better tiers get, and within a tier equipment before other goods.
std::vector<Ref<ExchangeEntry>> exchangeOffers(int tier);
