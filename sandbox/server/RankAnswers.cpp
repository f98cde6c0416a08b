#include "sandbox/server/Exchange.h"

#include <algorithm>

// The rank lists, and the heroes of another player.
namespace sandbox {
namespace {

// Players by what the list is about, then robots below them.
void rank(Exchange& now) {
    enum { byStars = 1, byMoney, byPower, byPvp };
    int type = now.number("type");
    auto value = [type](const Player& player) {
        return type == byMoney ? player.have(coins) : type == byPower ? player.power() : player.base["tollgateid"].get<int>();
    };
    now.server.player(now.server.options().advanced.empty() ? "" : now.server.options().advanced[0]);  // always on the list
    std::vector<Player*> players;
    for (auto& [account, player] : now.server.players())
        players.push_back(player.get());
    std::ranges::sort(players, [&value](auto* a, auto* b) { return value(*a) > value(*b); });
    Json rows = Json::array();
    for (Player* player : players)
        rows.push_back({{"index", rows.size() + 1},
                        {"attr", value(*player)},
                        {"id", player->id},
                        {"name", player->name()},
                        {"picture", player->base["picture"]},
                        {"custom", player->base["level"]}});
    for (int robot = 1; robot <= 20; ++robot)
        rows.push_back({{"index", rows.size() + 1},
                        {"attr", 2100 - robot * 100},
                        {"id", robot},
                        {"name", robotName(robot)},
                        {"picture", robot % 9 + 1},
                        {"custom", 6}});
    now.reply({{"type", type}, {"num", value(now.player())}, {"lev", now.player().base["level"]}, {"ranks", rows}});
}

void showHeroes(Exchange& now) {
    Player* other = now.server.player(now.number("id"));
    now.reply({{"heroes", other ? other->heroesOnShow() : Json::array()}});
}

}  // namespace

// clang-format off
const Answers rankAnswers{
    {29010, rank},
    {29020, showHeroes},
};
// clang-format on

}  // namespace sandbox
