#include "sandbox/server/Rivals.h"

#include <algorithm>

namespace sandbox {

// A robot is a little behind the player on the map.
Fighters teamOf(const Player& player, int robot) {
    require(robot > 0, "there is no such rival");
    Player rival;
    rival.beVeteran(std::max(1, player.nextStage() - 1 - 3 * (robot % 5)), robot % robots);
    return formationOf(rival, enemySide);
}

Json message(const Fighters& team) {
    Json units = Json::array();
    for (const Fighter& foe : team)
        units.push_back(
            {{"type", foe.type}, {"level", foe.level}, {"hp", foe.values.hp}, {"seat", foe.seat}, {"weapon", foe.weapon}});
    return units;
}

int challengesLeft(Player& player, const char* fought) { return std::max(0, challengesADay - player.today[fought]); }

Json whoWon(const Player& player) {
    return {{{"id", player.ladderRank % robots + 1}, {"name", robotName(player.ladderRank % robots + 1)}},
            {{"id", 7}, {"name", robotName(7)}}};
}

void fought(Exchange& now, bool won) {
    Player& player = now.player();
    if (player.onLadder) return foughtOnLadder(now, won);
    ++player.today["arenaFights"];
    player.deeds.add(Deed::arenaFight);
    if (!won) return;
    player.deeds.add(Deed::arenaWon);
    player.honor += 20;
    player.give(coins, 500);
    if (Json* rival = Player::find(player.rivals, player.foe)) (*rival)["beat"] = 1;
    player.scoreInArena(10);
}

}  // namespace sandbox
