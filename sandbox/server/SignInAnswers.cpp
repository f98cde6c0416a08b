/*
 * Shows the sign-in calendar and hands out the gift of a single day. Both handlers work on the
 * player's `signedDays`, where day 1 is at index 0, and a claim moves a day from `prizeWaits` to
 * `prizeTaken`.
 */
#include "sandbox/server/Exchange.h"

// Signing in, a gift a day.
namespace sandbox {
namespace {

void showSignIn(Exchange& now) {
    Json days = Json::array();
    int today = 1;
    for (int day = 1; day <= Player::daysOfCalendar; ++day) {
        int state = now.player().signedDays[static_cast<size_t>(day - 1)];
        days.push_back({{"day", day}, {"state", state}});
        // The last day that is not unearned wins: with days 1 to 3 taken or waiting and the rest
        // unearned, `today` is 3.
        if (state != prizeUnearned) today = day;
    }
    now.reply({{"type", now.player().signPlan}, {"days1", today}, {"days", days}});
}

void signIn(Exchange& now) {
    enum { done, received, notYet, noRoom };
    Player& player = now.player();
    int day = now.number("day");
    if (day < 1 || day > Player::daysOfCalendar) return now.code(notYet);
    int& state = player.signedDays[static_cast<size_t>(day - 1)];
    if (state != prizeWaits) return now.code(state == prizeTaken ? received : notYet);
    Row row = findRow("sign", {{"type", player.signPlan}, {"id", day}});
    player.give(coins, row.number("coin"));
    player.give(diamonds, row.number("diamond"));
    Json gifts = Json::array();
    for (const auto& hero : row.groups("hero"))
        gifts.push_back(mailItem(aHero, hero[0], hero[1]));
    for (const auto& goods : row.groups("tid_num"))
        gifts.push_back(mailItem(goods[0], goods[1]));
    // Marked before the gifts go out, so a second claim gets `received` even when the first was
    // answered with `noRoom`.
    state = prizeTaken;
    now.reply({{"code", giveOrPost(now, gifts) ? done : noRoom}, {"state", player.signInWaits()}});
}

}  // namespace

// clang-format off
const Answers signInAnswers{
    {"CSign", showSignIn},
    {"CGet_sign", signIn},
};
// clang-format on

}  // namespace sandbox
