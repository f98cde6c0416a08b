#include "sandbox/server/Rivals.h"

#include <algorithm>

namespace sandbox {

std::vector<Foe> teamOf(const Player& player, int robot) {
    std::vector<Foe> team;
    Row stage = findRow("tollgate", {{"id", std::max(1, player.base["tollgateid"].get<int>() - 1 - robot % 5)}});
    for (const auto& foe : stage.groups("monsters")) {
        Row monster = findRow("monster", {{"type", foe[0]}});
        team.push_back({foe[0], 1, monster.number("hp", 300), 20 + foe[1], 0});
    }
    return team;
}

Json message(const std::vector<Foe>& team) {
    Json units = Json::array();
    for (const Foe& foe : team)
        units.push_back({{"type", foe.type}, {"level", foe.level}, {"hp", foe.hp}, {"seat", foe.seat}, {"weapon", foe.weapon}});
    return units;
}

int challengesLeft(Player& player, const char* fought) { return std::max(0, challengesADay - player.today[fought]); }

Json whoWon(const Player& player) {
    return {{{"id", player.ladderRank % robots + 1}, {"name", robotName(player.ladderRank % robots + 1)}},
            {{"id", 7}, {"name", robotName(7)}}};
}

void fought(Exchange& now, bool won) {
    Player& player = now.player();
    ++player.today[player.onLadder ? "pvpFights" : "arenaFights"];
    player.deeds.add(player.onLadder ? Deed::ladderFight : Deed::arenaFight);
    if (!won) return;
    player.deeds.add(player.onLadder ? Deed::ladderWon : Deed::arenaWon);
    player.honor += 20;
    player.give(coins, 500);
    if (!player.onLadder) {
        if (Json* rival = Player::find(player.rivals, player.foe)) (*rival)["beat"] = 1;
        return player.scoreInArena(10);
    }
    player.ladderRank = std::min(player.ladderRank, player.foe);
    now.push("SColiseumPrizeSend", {{"gold", 500}, {"honor", 20}});
    now.push("SColiseumSend", {{"type", 1}});
}

}  // namespace sandbox
