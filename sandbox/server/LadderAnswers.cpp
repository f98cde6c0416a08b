#include "sandbox/server/Exchange.h"
#include "sandbox/server/Rivals.h"

#include <algorithm>

// The ranked ladder.
namespace sandbox {
namespace {

void registerName(Exchange& now) {
    enum { done, nameTaken };
    Player& player = now.player();
    constexpr size_t longestName = 64;  // bytes
    require(now.in.at("name").get<std::string>().size() <= longestName, "the name is too long");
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

// clang-format off
const Answers ladderAnswers{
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
