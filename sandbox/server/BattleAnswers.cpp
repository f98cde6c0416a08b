/*
 * Fights the battles a player asks for and answers with a record that the client can play back. On
 * the map battle() takes the entry costs, runs the fight, gives spoils and progress for a win,
 * sends the record and pays the gold last. Against a rival it uses the enemy formation stored by
 * an earlier challenge and hands the result on to the ladder or the arena. The record is built
 * from the player's state and pending news, so what it should show must be done before it.
 */
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Fight.h"
#include "sandbox/server/Rivals.h"
#include "sandbox/tables/Parts.h"

#include <algorithm>
#include <array>

// Battles on the map, in dungeons and nightmares and against other players.
namespace sandbox {
namespace {

enum class BattleMode { mainLine = 1, dungeon, rival, nightmare = 5 };
// checkNightmare() sends these numbers to the client as its code, so they must not shift.
enum Admission { admitted, starsMissing, tooTired = 3 };
constexpr int allStars = 3;

BattleMode modeOf(int stage) {
    // The higher range is tested first, since a nightmare's number is above both bounds. A number
    // equal to a bound still belongs to the range below.
    if (stage > nightmares) return BattleMode::nightmare;
    return stage > dungeons ? BattleMode::dungeon : BattleMode::mainLine;
}

Admission admission(const Player& player, const Row& stage) {
    int id = stage.number("id");
    if (modeOf(id) == BattleMode::nightmare) {
        // A nightmare's number less the offset is the stage it belongs to, which must have been
        // won with all three stars. A stage never won has no entry.
        auto stars = player.stars.find(id - nightmares);
        if (stars == player.stars.end() || stars->second < allStars) return starsMissing;
    }
    return player.have(stamina) < stage.number("tired") ? tooTired : admitted;
}

void payEntry(Exchange& now, const Row& stage) {
    Player& player = now.player();
    int opensAt = findRow("mainline", {{"id", stage.number("id")}}).number("pointID");
    require(player.nextStage() >= opensAt, "the stage is not open");
    // The same test that checkNightmare() answers with, made again because a battle can be asked
    // for without it.
    require(admission(player, stage) == admitted, "stamina or stars are missing");
    player.take(stamina, stage.number("tired"));
    for (const auto& cost : stage.groups("consume"))
        require(player.take(cost[0], cost[1]), "the key is missing");
    player.settledStamina();  // the record of the battle brings it
    // Where news goes out ahead of replies, this tells the costs before the fight, apart from the
    // goods won.
    now.pushNews();
}

// What does not fit into the bag is left behind, and the win screen says so.
void giveSpoils(Exchange& now, int stage) {
    Player& player = now.player();
    bool leftBehind = false;
    // Each spoil is drawn on its own and tested against the room left by those before it, so a
    // later one may still fit. However many are left behind, one message is sent.
    for (const Row& spoil : findRows("spoils", "stage", stage)) {
        if (!now.server.chance(spoil.number("percent"))) continue;
        if (player.fits({{spoil.number("type"), spoil.number("count")}}))
            player.give(spoil.number("type"), spoil.number("count"));
        else
            leftBehind = true;
    }
    if (leftBehind) now.push("SMsgCode", messageCode(Notice::bagIsFull, Shown::afterTheBattle));
}

void countVictory(Player& player, const Row& stage, int stars) {
    int id = stage.number("id");
    for (const auto& foe : stage.groups("monsters"))
        player.deeds.add(Deed::kill, foe[0]);
    // Nightmares count as a deed only; they bring neither stars nor progress on the map.
    if (modeOf(id) == BattleMode::nightmare) return player.deeds.add(Deed::nightmareWon, id);
    // Keeps the best result: 2 stars after an earlier 3 leave 3.
    if (id <= lastStage || stage.number("nightmare")) player.stars[id] = std::max(player.stars[id], stars);
    if (modeOf(id) == BattleMode::dungeon) return player.deeds.add(Deed::dungeonWon, id);
    player.deeds.add(Deed::stageWon, id);
    // Winning an old stage again must not set the player back: with stage 12 next, a win at 5
    // keeps 12, a win at 12 makes it 13.
    player.base["tollgateid"] = std::max(player.nextStage(), id + 1);
}

// The record brings the goods that were won and the heroes' new levels; neither is pushed.
void replyWithRecord(Exchange& now, const Fight& fight, int exp) {
    Player& player = now.player();
    if (fight.won()) player.deeds.add(Deed::battleWon);
    Json upgrade = Json::array();
    for (Json& hero : player.heroes) {
        // Seat 0 means that the hero is not in the formation; he learns nothing and is not listed.
        if (hero["seat"] == 0) continue;
        if (fight.won()) player.learn(hero, exp);
        upgrade.push_back({{"id", hero["seat"]}, {"level", hero["level"]}, {"exp", hero["exp"]}});
    }
    // Stays with two empty lists when no goods are in the news, so the reply has both fields even
    // after a defeat.
    Json won{{"equip", Json::array()}, {"props", Json::array()}};
    for (const auto& [record, fields] : player.news()) {
        if (record == "SAllgoods") won = fields;
    }
    now.reply({{"tried", player.have(stamina)},
               {"currentCheckPoint", player.nextStage() - 1},
               {"success", fight.won()},
               {"star", fight.stars()},
               {"battleHeroes", fight.start()},
               {"battleCommands", fight.actions()},
               {"upgrade", upgrade},
               {"equip", won["equip"]},
               {"props", won["props"]}});
}

void fightRival(Exchange& now, const Fighters& team) {
    Player& player = now.player();
    require(!player.foes.empty(), "nobody was challenged");
    now.pushNews();
    Fight fight(now.server.random, {team, player.foes});
    // A challenge is good for one battle; the next needs a new one to get past the check above.
    player.foes.clear();
    replyWithRecord(now, fight, 0);
    if (player.onLadder)
        foughtOnLadder(now, fight.won());
    else
        foughtInArena(now, fight.won());
}

void battle(Exchange& now) {
    Player& player = now.player();
    Fighters team = formationOf(player, ownSide);
    require(!team.empty(), "no hero stands in the formation");
    // The client's number is cast unchecked here; one that names no mode fails below, where it
    // must equal the stage's own.
    auto mode = static_cast<BattleMode>(now.number("type"));
    if (mode == BattleMode::rival) return fightRival(now, team);

    int id = now.number("currentCheckPoint");
    Row stage = findRow("tollgate", {{"id", id}});
    require(stage && mode == modeOf(id), "there is no such stage");
    // Paid before the fight, so a defeat costs as much as a win.
    payEntry(now, stage);
    Fight fight(now.server.random, {team, helpersOf(stage), monstersOf(stage)});
    if (fight.won()) {
        giveSpoils(now, id);
        countVictory(player, stage, fight.stars());
    }
    replyWithRecord(now, fight, stage.number("exp"));
    // Given once the record is out, so the gold is not among the news that was read for it.
    if (fight.won()) player.give(coins, stage.number("gold"));
}

void listStars(Exchange& now) {
    // Indexed by the number of stars, each bit one star: 1 lights the middle one, 2 the outer two.
    // at() throws for a number above 3.
    constexpr std::array litStars{0b000, 0b010, 0b101, 0b111};  // as the win screen shows none to three
    Json stages = Json::array();
    for (auto [stage, stars] : now.player().stars)
        stages.push_back({{"id", stage}, {"star", litStars.at(static_cast<size_t>(stars))}});
    now.reply({{"nightmareInfo", stages}});
}

void checkNightmare(Exchange& now) {
    Row stage = findRow("tollgate", {{"id", now.number("id")}});
    require(stage && modeOf(now.number("id")) == BattleMode::nightmare, "there is no such nightmare");
    now.code(admission(now.player(), stage));
}

}  // namespace

// clang-format off
const Answers battleAnswers{
    {"CBattle", battle},
    {"CFbNightmareInfo", listStars},
    {"CFbNightmare", checkNightmare},
};
// clang-format on

}  // namespace sandbox
