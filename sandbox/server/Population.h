#pragma once

#include "sandbox/server/Server.h"

// Everyone whom a player meets in the arena, on the ladder and in the rank lists: the other accounts, and the rivals that the
// server plays itself. Half of those are robots, who go by their number; the others pass for players and can be inspected.
namespace sandbox {

constexpr int rivalCount = 120;

// The rivals by strength, from 1, the strongest, to `rivalCount`. They are the same on every server and never change.
const Player& rivalAt(int order);
int rivalId(int order);
double heightOf(int order);  // from 0 for the weakest to 1 for the strongest

const Player* contender(Server& server, int id);  // a rival or an account; none when unknown

// The ids of all who stand on the ladder, from the top. Accounts with an arena name hold their places, and the rivals fill the
// rest in their order.
std::vector<int> ladderOf(Server& server);
int placeOf(Server& server, int id);                         // behind the last for one who is not on the ladder
void takePlace(Server& server, Player& climber, int place);  // those whom he passes step down by one
int bandOf(int place);                                       // 1 for the best

Json inspectedHeroes(const Player& player);  // HeroVO with all that level and equipment add

}  // namespace sandbox
