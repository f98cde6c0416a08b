#pragma once

#include "sandbox/server/Server.h"

namespace sandbox {

// Gives the player what he has paid the publisher for, once. The order reads product-server-player-time.
void creditOrder(Server& server, const std::string& order);

// The diamonds of the day, while a month card runs.
void payMonthCard(Player& player);

}  // namespace sandbox
