#include "sandbox/server/Exchange.h"
#include "sandbox/server/Rivals.h"

#include <cmath>

// The challenge arena.
namespace sandbox {
namespace {

void showStanding(Exchange& now) {
    Player& player = now.player();
    now.reply(
        {{"rank", player.ladderRank}, {"point", player.arenaPoints}, {"honor", player.honor}, {"level", player.arenaLevel}});
}

void drawRivals(Exchange& now) {
    Player& player = now.player();
    player.rivals = Json::array();
    int first = now.server.random(robots);
    for (int i = 0; i < 8; ++i) {
        int robot = (first + i * 3) % robots + 1;
        player.rivals.push_back({{"id", robot}, {"name", robotName(robot)}, {"picture", robot % 9 + 1}, {"beat", 0}});
    }
    player.ever["box1"] = player.ever["box2"] = 0;
    player.timers["rivals"] = now.server.seconds() + config("arenaCd", 600);
}

void showRivals(Exchange& now) {
    Player& player = now.player();
    if (player.rivals.empty()) drawRivals(now);
    now.reply({{"number", challengesLeft(player, "arenaFights")},
               {"cd", now.secondsLeft("rivals")},
               {"chance", player.today["arenaChances"]},
               {"team1", player.ever["box1"]},
               {"team2", player.ever["box2"]},
               {"targets", player.rivals}});
}

void refreshRivals(Exchange& now) {
    Player& player = now.player();
    int haste = static_cast<int>(std::ceil(now.secondsLeft("rivals") / 60.0 * config("diamond_per_min", 1)));
    if (!player.take(diamonds, haste)) return now.code(1);
    drawRivals(now);
    now.reply({{"code", 0}, {"time", now.secondsLeft("rivals")}, {"targets", player.rivals}});
}

void buyArenaChances(Exchange& now) {
    Player& player = now.player();
    int& bought = player.today["arenaChances"];
    if (!player.take(diamonds, bought * 15 + bought * bought + 5)) return now.reply({{"code", 1}, {"num", bought}});
    player.today["arenaFights"] = 0;
    now.reply({{"code", 0}, {"num", ++bought}});
}

void challenge(Exchange& now) {
    enum { ready, noChallengeLeft };
    Player& player = now.player();
    if (!challengesLeft(player, "arenaFights")) return now.code(noChallengeLeft);
    player.foe = now.number("id");
    player.onLadder = false;
    player.foes = teamOf(player, player.foe);
    now.reply({{"code", ready}, {"messege", message(player.foes)}});
}

void openRowBox(Exchange& now) {
    enum { opened, notBeaten = 2 };
    Player& player = now.player();
    int row = now.number("type") == 2;
    int& state = player.ever[row ? "box2" : "box1"];
    auto first = player.rivals.begin() + row * 4;
    if (player.rivals.empty() || state || std::any_of(first, first + 4, [](const Json& rival) { return rival["beat"] == 0; }))
        return now.code(state ? 1 : notBeaten);
    state = 2;
    player.give(coins, 2000);
    player.honor += 50;
    player.scoreInArena(30);
    now.reply({{"code", opened}, {"gold", 2000}, {"honor", 50}, {"point", 30}});
}

void openRankBox(Exchange& now) {
    enum { opened, usedToday, notAmongTheBest };
    Player& player = now.player();
    if (player.ladderRank > 100 || player.today["rankBox"])
        return now.code(player.today["rankBox"] ? usedToday : notAmongTheBest);
    player.today["rankBox"] = 1;
    player.give(coins, 5000);
    player.honor += 100;
    now.reply({{"code", opened}, {"gold", 5000}, {"honor", 100}});
}

void listBounties(Exchange& now) {
    now.reply({{"active",
                {{{"id", 3}, {"name1", robotName(12)}, {"name2", robotName(3)}},
                 {{"id", 9}, {"name1", robotName(5)}, {"name2", robotName(9)}}}}});
}

void rankArena(Exchange& now) {
    Json rows = Json::array();
    for (int place = 1; place <= 10; ++place)
        rows.push_back(
            {{"index", place}, {"id", place}, {"name", robotName(place)}, {"exp", 28 - place}, {"fighting", 9000 - place * 300}});
    const Player& player = now.player();
    rows.push_back({{"index", player.ladderRank},
                    {"id", player.id},
                    {"name", player.name()},
                    {"exp", player.arenaLevel},
                    {"fighting", player.power()}});
    now.reply({{"lists", rows}});
}

}  // namespace

// clang-format off
const Answers arenaAnswers{
    {23004, showStanding},
    {23014, [](Exchange& now) { now.reply({{"lists", whoWon(now.player())}}); }},
    {23015, showRivals},
    {23016, rankArena},
    {23018, listBounties},
    {23022, refreshRivals},
    {23024, buyArenaChances},
    {23025, challenge},
    {23028, openRankBox},
    {23029, openRowBox},
};
// clang-format on

}  // namespace sandbox
