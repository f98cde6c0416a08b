#include "sandbox/server/Exchange.h"

#include <algorithm>

// What follows by itself from a player's deeds and from the turn of the day.
namespace sandbox {

void followGoals(Server& server, Player& player) {
    if (player.tasks.empty()) return;  // the client has not asked for them yet
    for (int task : player.openTasks())
        server.push("SOpenTask", {{"id", task}}, &player);
}

void greetDay(Server& server, Player& player) {
    auto next = std::ranges::find(player.signedDays, 0);
    if (!player.signInWaits() && next != player.signedDays.end()) *next = 1;
    server.push("SSend_sign", {{"code", player.signInWaits()}}, &player);
}

}  // namespace sandbox
