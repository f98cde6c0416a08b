#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <utility>

// The wheel of the lucky star.
namespace sandbox {
namespace {

void showLuckyStar(Exchange& now) {
    now.reply({{"id", 1}, {"luck", now.player().have(luckyStars)}, {"values", now.player().pot}});
}

void spin(Exchange& now) {
    enum { done, noStar };
    constexpr int thePot = 3;
    Player& player = now.player();
    if (!player.take(luckyStars, 1)) return now.code(noStar);
    int place = 1 + now.server.random(14);
    Row prize = findRow("luck", {{"id", 1}, {"pos", place}});
    int kind = prize.number("type", coins), count = prize.number("num", 100);
    auto hero = prize.groups("num");
    if (kind == thePot)
        player.give(diamonds, count = std::exchange(player.pot, 100));
    else if (!hero.empty())
        player.give(aHero, hero[0][0], hero[0].back());
    else
        player.give(kind, count);
    player.pot += 5;
    ++player.today["spins"];
    now.server.winners.push_front({{"name", player.name()}, {"reward_id", kind}, {"reward_num", count}});
    now.reply({{"code", done}, {"diamond", player.pot}, {"pos", place}});
}

void listWinners(Exchange& now) { now.reply({{"recent", Json(now.server.winners)}}); }

void rankSpinners(Exchange& now) {
    Json rows = Json::array();
    for (auto& [account, player] : now.server.players())
        if (int spins = player->today["spins"])
            rows.push_back({{"name", player->name()}, {"values", spins}, {"sum", spins * 10}});
    std::sort(rows.begin(), rows.end(), [](const Json& a, const Json& b) { return a["values"] > b["values"]; });
    now.reply({{"recent", rows}});
}

}  // namespace

// clang-format off
const Answers luckyStarAnswers{
    {13040, spin},
    {13042, listWinners},
    {13044, rankSpinners},
    {13045, showLuckyStar},
};
// clang-format on

}  // namespace sandbox
