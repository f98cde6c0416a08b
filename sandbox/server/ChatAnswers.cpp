/*
 * Answers a player's chat request: checks the channel and the text, takes the price of a horn, and
 * passes the line on with the sender's id, name and VIP level. A line that begins with # is
 * instead carried out by obey on the sender's own data. The reply code goes out before either, so
 * it comes ahead of whatever they push.
 */
#include "sandbox/server/Exchange.h"
#include "sandbox/tables/Parts.h"

#include <climits>
#include <sstream>

// Chat, with its commands for developers.
namespace sandbox {
namespace {

// "#gold 500" and the like, as the developer console sends them.
void obey(Exchange& now, const std::string& line) {
    Player& player = now.player();
    std::istringstream words(line);
    std::string order;
    // A missing number keeps its default, so "#item 5" gives one piece; a word in its place reads
    // as 0.
    int first = 0, second = 1;
    words >> order >> first >> second;
    const std::map<std::string, int> money{{"#gold", coins}, {"#diamond", diamonds}, {"#power", stamina}};
    if (auto kind = money.find(order); kind != money.end()) {
        player.give(kind->second, first);
    } else if (order == "#exp") {
        for (Json& hero : player.heroes)
            if (hero["seat"] != 0) player.learn(hero, first);
    } else if (order == "#item") {
        require(bool(goodsRow(first)), "there are no such goods");
        player.give(first, second);
    } else if (order == "#hero") {
        require(findRow("hero", {{"type", first}}) && findRow("heroquality", {{"quality", second}}), "there is no such hero");
        player.give(aHero, first, second);
    } else if (order == "#tollgate") {
        require(bool(findRow("tollgate", {{"id", first}})) && first < dungeons, "there is no such stage");
        player.base["tollgateid"] = first;
        now.push("SGet_game_data", player.base);
    } else if (order == "#vip") {
        // Level n needs row n + 1, and the test against INT_MAX keeps that sum from overflowing.
        require(first < INT_MAX && findRow("vip", {{"id", first + 1}}), "there is no such level");
        player.base["viplev"] = first;
        now.push("SVipSend");
    }
}

void chat(Exchange& now) {
    enum { sent, silenced, empty = 3, noHorn };
    constexpr int world = 1, horn = 2;
    const int channel = now.number("type");
    Player& player = now.player();
    std::string line = now.in.at("content");
    if (channel != world && channel != horn) return now.code(silenced);  // no player speaks for the system
    if (line.empty()) return now.code(empty);
    // Taken after the test for an empty line, which thus costs nothing. A command sent by horn
    // does cost one.
    if (channel == horn && !player.take(horns, 1)) return now.code(noHorn);
    now.code(sent);
    if (line.starts_with('#')) return obey(now, line);
    now.server.push(
        "SChat",
        {{"type", channel}, {"id", player.id}, {"name", player.name()}, {"content", line}, {"attr", player.base["viplev"]}});
}

}  // namespace

// clang-format off
const Answers chatAnswers{
    {"CChatSend", chat},
};
// clang-format on

}  // namespace sandbox
