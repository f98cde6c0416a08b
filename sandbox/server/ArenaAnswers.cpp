#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <cmath>

// The challenge arena and the ranked ladder. The rivals are robots, whose names the client knows, with the monsters of
// stages near the player's own progress as their teams.
namespace sandbox {
namespace {

constexpr int robots = 40, challengesADay = 10;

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
    player.today["box1"] = player.today["box2"] = 0;
    player.timers["rivals"] = now.server.seconds() + config("arenaCd", 600);
}

int challengesLeft(Player& player, const char* fought) { return std::max(0, challengesADay - player.today[fought]); }

void showRivals(Exchange& now) {
    Player& player = now.player();
    if (player.rivals.empty()) drawRivals(now);
    now.reply({{"number", challengesLeft(player, "arenaFights")},
               {"cd", now.secondsLeft("rivals")},
               {"chance", player.today["arenaChances"]},
               {"team1", player.today["box1"]},
               {"team2", player.today["box2"]},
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
    int& state = player.today[row ? "box2" : "box1"];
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

Json whoWon(const Player& player) {
    return {{{"id", player.ladderRank % robots + 1}, {"name", robotName(player.ladderRank % robots + 1)}},
            {{"id", 7}, {"name", robotName(7)}}};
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

void registerName(Exchange& now) {
    enum { done, nameTaken };
    Player& player = now.player();
    for (auto& [account, other] : now.server.players())
        if (other.get() != &player && other->base["arenaname"] == now.in["name"]) return now.code(nameTaken);
    player.base["arenaname"] = now.in["name"];
    player.base["picture"] = now.in["picture"];
    now.code(done);
}

void exchangeHonor(Exchange& now) {
    enum { done, tooLittle, bagFull = 3 };
    Player& player = now.player();
    int type = now.number("id");
    Row offer = findRow("new_convert", {{"id", type}});
    if (!offer || player.honor < offer.number("price")) return now.code(tooLittle);
    if (player.full(type)) return now.code(bagFull);
    player.honor -= offer.number("price");
    player.give(type, 1);
    now.code(done);
}

// The player's band on the ladder, 1 for the best.
int bandOf(int rank) {
    for (const Row& band : allRows("newColiseum")) {
        std::string range = band.text("total_num");
        int last = atoi(range.substr(range.rfind('-') + 1).c_str());
        if (!last || rank <= last) return band.number("id");
    }
    return 6;
}

// An entry's id is its place's own; robots hold every place but the player's.
void showLadder(Exchange& now) {
    Player& player = now.player();
    std::set<int> places{player.ladderRank};
    for (int place = 1; place <= 3; ++place)
        places.insert(place);
    for (int above = 1; above <= 6; ++above)
        places.insert(std::max(1, player.ladderRank - above));
    places.insert(player.ladderRank + 1);
    Json rows = Json::array();
    for (int place : places) {
        bool own = place == player.ladderRank;
        int robot = place % robots + 1;
        rows.push_back({{"pos", place},
                        {"id", place},
                        {"rid", own ? player.id : robot},
                        {"name", own ? player.name() : robotName(robot)},
                        {"picture", own ? player.base["picture"].get<int>() : robot % 9 + 1},
                        {"power", own ? player.power() : std::max(200, 9000 - place * 100)}});
    }
    player.base["level"] = bandOf(player.ladderRank);
    now.reply({{"rank", player.ladderRank},
               {"exp", player.honor},
               {"level", player.base["level"]},
               {"wars", challengesLeft(player, "pvpFights")},
               {"chance", player.today["pvpChances"]},
               {"cd", 7200},
               {"targets", rows}});
}

void challengeOnLadder(Exchange& now) {
    enum { ready, noChallengeLeft };
    Player& player = now.player();
    if (!challengesLeft(player, "pvpFights")) return now.reply({{"code", noChallengeLeft}, {"id", now.in["id"]}});
    player.foe = now.number("id");
    player.onLadder = true;
    player.foes = teamOf(player, player.foe);
    now.reply({{"code", ready}, {"id", player.foe}, {"messege", message(player.foes)}});
}

void buyLadderChance(Exchange& now) {
    Player& player = now.player();
    int& bought = player.today["pvpChances"];
    if (!player.take(diamonds, 15 * bought + 10 * (1 << std::min(bought, 20)) + 20))
        return now.reply({{"code", 1}, {"num", bought}, {"wars", challengesLeft(player, "pvpFights")}});
    --player.today["pvpFights"];
    now.reply({{"code", 0}, {"num", ++bought}, {"wars", challengesLeft(player, "pvpFights")}});
}

void showRivalHeroes(Exchange& now) {
    Player* other = now.server.player(now.number("id"));
    now.reply({{"heroes", other ? other->heroesOnShow() : Json::array()}});
}

}  // namespace

void fought(Exchange& now, bool won) {
    Player& player = now.player();
    ++player.today[player.onLadder ? "pvpFights" : "arenaFights"];
    if (!won) return;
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
    {33001, registerName},
    {33012, exchangeHonor},
    {33014, [](Exchange& now) { now.reply({{"lists", whoWon(now.player())}}); }},
    {33024, buyLadderChance},
    {33025, challengeOnLadder},
    {33035, showRivalHeroes},
    {33037, showLadder},
};
// clang-format on

}  // namespace sandbox
