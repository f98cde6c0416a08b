#pragma once

#include "sandbox/server/Exchange.h"

// What the arena and the ladder share: the players that the server plays itself, and fights against them.
namespace sandbox {

constexpr int robots = 40, challengesADay = 10;

Fighters teamOf(const Player& player, int robot);
Json message(const Fighters& team);
int challengesLeft(Player& player, const char* fought);
Json whoWon(const Player& player);

}  // namespace sandbox
