#pragma once

#include "sandbox/server/Exchange.h"

// What the arena and the ladder share: fights against other players' teams.
namespace sandbox {

Json rivalMessages(const Fighters& team);  // a list of RivalMessage

// Gives the player what the fight has brought him.
void foughtInArena(Exchange& now, bool won);
void foughtOnLadder(Exchange& now, bool won);

// The turn of the day on the ladder: the honor of the place is paid for each night, and the place may be lost.
void settleLadder(Server& server, Player& player, int nights);

}  // namespace sandbox
