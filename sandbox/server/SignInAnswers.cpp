#include "sandbox/server/Exchange.h"

// Signing in, a gift a day.
namespace sandbox {
namespace {

void showSignIn(Exchange& now) {
    Json days = Json::array();
    int today = 1;
    for (int day = 1; day <= 7; ++day) {
        int state = now.player().signedDays[static_cast<size_t>(day - 1)];
        days.push_back({{"day", day}, {"state", state}});
        today = state ? day : today;
    }
    now.reply({{"type", now.player().signPlan}, {"days1", today}, {"days", days}});
}

void signIn(Exchange& now) {
    enum { done, received, notYet, noRoom };
    Player& player = now.player();
    int day = now.number("day");
    if (day < 1 || day > 7 || player.signedDays[static_cast<size_t>(day - 1)] != 1)
        return now.code(day >= 1 && day <= 7 && player.signedDays[static_cast<size_t>(day - 1)] == 2 ? received : notYet);
    Row row = findRow("sign", {{"type", player.signPlan}, {"id", day}});
    player.give(coins, row.number("coin"));
    player.give(diamonds, row.number("diamond"));
    Json gifts = Json::array();
    for (const auto& hero : row.groups("hero"))
        gifts.push_back({{"type", aHero}, {"num", hero[0]}, {"custom", hero[1]}});
    for (const auto& goods : row.groups("tid_num"))
        gifts.push_back({{"type", goods[0]}, {"num", goods[1]}});
    player.signedDays[static_cast<size_t>(day - 1)] = 2;
    now.reply({{"code", giveOrPost(now, gifts) ? done : noRoom}, {"state", player.signInWaits()}});
}

}  // namespace

// clang-format off
const Answers signInAnswers{
    {13052, showSignIn},
    {13056, signIn},
};
// clang-format on

}  // namespace sandbox
