#include "sandbox/server/Exchange.h"

#include <algorithm>

// The wheel of the lucky star.
namespace sandbox {
namespace {

constexpr int runningIssue = 1;  // the set of prizes on the wheel

void showLuckyStar(Exchange& now) {
    now.reply({{"id", runningIssue}, {"luck", now.player().have(luckyStars)}, {"values", now.player().pot}});
}

// The harbour's regulars, so that nobody plays alone.
const Json regularSpinners = Json::parse(R"([
    {"name": "艾薇", "today": 18, "ever": 420}, {"name": "老船长", "today": 11, "ever": 655},
    {"name": "橡果", "today": 7, "ever": 96}, {"name": "小石头", "today": 4, "ever": 238},
    {"name": "阿海", "today": 6, "ever": 77}, {"name": "蒲公英", "today": 2, "ever": 310},
    {"name": "北风", "today": 3, "ever": 51}, {"name": "灯塔看守", "today": 1, "ever": 140}])");
const Json regularWinners = Json::parse(R"([
    {"name": "老船长", "reward_id": 3, "reward_num": 760}, {"name": "艾薇", "reward_id": 5, "reward_num": 1},
    {"name": "橡果", "reward_id": 112, "reward_num": 1}, {"name": "小石头", "reward_id": 1, "reward_num": 20000}])");

// Gives the prize of a cell, and tells how many of it.
int payOut(Player& player, const Row& prize) {
    constexpr int thePot = 3;
    const int kind = prize.number("type");
    if (kind == thePot) {
        // The client shows the reply's one number as the prize and as the new pot, so the two are equal shares.
        player.pot = player.pot * static_cast<int>(config("starBack", 50)) / 100;
        player.give(diamonds, player.pot);
        return player.pot;
    }
    if (kind == aHero) {
        auto typeAndQuality = prize.groups("num").at(0);
        player.give(aHero, typeAndQuality.at(0), typeAndQuality.at(1));
        return 1;
    }
    player.give(kind, prize.number("num"));
    return prize.number("num");
}

void spin(Exchange& now) {
    enum { done, noStar, noRoom = 3 };
    constexpr int cells = 14;
    constexpr size_t winnersKept = 20;
    Player& player = now.player();
    if (!player.have(luckyStars)) return now.code(noStar);
    const int place = 1 + now.server.random(cells);
    const Row prize = findRow("luck", {{"id", runningIssue}, {"pos", place}});
    const int kind = prize.number("type");
    if (kind == aHero ? player.noPlace() : player.full(kind)) return now.code(noRoom);

    player.take(luckyStars, 1);
    player.pot += static_cast<int>(config("starCumulative", 10));
    const int count = payOut(player, prize);
    auto& winners = now.server.winners;
    winners.push_front({{"name", player.name()}, {"reward_id", kind}, {"reward_num", count}});
    if (winners.size() > winnersKept) winners.pop_back();
    now.reply({{"code", done}, {"diamond", player.pot}, {"pos", place}});
}

void listWinners(Exchange& now) {
    Json rows = now.server.winners;
    rows.insert(rows.end(), regularWinners.begin(), regularWinners.end());
    now.reply({{"recent", rows}});
}

// The list of the running issue counts the spins of the day.
void rankSpinners(Exchange& now) {
    constexpr int starValue = 10, allTime = 1;
    bool ever = now.number("type") == allTime;
    Json rows = Json::array();
    auto add = [&](const std::string& name, int spins) {
        if (spins) rows.push_back({{"name", name}, {"values", spins}, {"sum", spins * starValue}});
    };
    for (auto& [account, player] : now.server.players())
        add(player->name(), ever ? player->deeds.ever(Deed::spin) : player->deeds.today(Deed::spin));
    for (const Json& regular : regularSpinners)
        add(regular["name"], regular[ever ? "ever" : "today"]);
    std::sort(rows.begin(), rows.end(), [](const Json& a, const Json& b) { return a["values"] > b["values"]; });
    now.reply({{"recent", rows}});
}

}  // namespace

// clang-format off
const Answers luckyStarAnswers{
    {"CLuck_start", spin},
    {"CLuck_rebate", listWinners},
    {"CLuck_rank", rankSpinners},
    {"CLuckInitInfo", showLuckyStar},
};
// clang-format on

}  // namespace sandbox
