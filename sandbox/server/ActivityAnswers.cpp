#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <utility>

// The activity cards and gift codes.
namespace sandbox {
namespace {

void listActivities(Exchange& now) {
    Json ids = Json::array();
    for (const Row& row : allRows("activityList"))
        ids.push_back({{"id", row.number("id")}});
    now.reply({{"ids", ids}});
}

void listCards(Exchange& now) {
    Json cards = Json::array();
    for (const Row& row : allRows("activityNum")) {
        int id = row.number("id");
        const Card& card = now.player().cards[id];
        cards.push_back({{"id", id}, {"num", card.step}, {"state", card.state}});
    }
    now.reply({{"code", now.player().id},
               {"loadUrl", "http://127.0.0.1/game"},
               {"ratingUrl", "http://127.0.0.1/rate"},
               {"ids", cards}});
}

// The activity card of a class; cards that have requests of their own are found so.
int cardOf(const std::string& showClass) {
    for (const Row& row : allRows("activityNum"))
        if (row.text("showClass").ends_with(showClass)) return row.number("id");
    return 0;
}

// Gives a card's prize and moves it on to its next step, if it has one.
Claim takeCard(Exchange& now, int id) {
    Card& card = now.player().cards[id];
    if (card.state != 1) return card.state == 2 ? alreadyTaken : nothingThere;
    for (const auto& prize : findRow("fest_prize", {{"id", id}, {"id2", card.step}}).groups("Receive"))
        now.player().give(prize[0], prize[1]);
    bool more = static_cast<bool>(findRow("fest_prize", {{"id", id}, {"id2", card.step + 1}}));
    card = {more ? card.step + 1 : card.step, more ? 0 : 2};
    return taken;
}

void takeStep(Exchange& now, const char* showClass) {
    int id = cardOf(showClass), code = takeCard(now, id);
    now.reply({{"code", code}, {"num", now.player().cards[id].step}, {"state", now.player().cards[id].state}});
}

void takeSingle(Exchange& now, const char* showClass) { now.code(takeCard(now, cardOf(showClass)) ? 1 : 0); }

// Something that a card asked for was done.
int reach(Exchange& now, int id) {
    int& state = now.player().cards[id].state;
    return std::exchange(state, std::max(state, 1));
}

void share(Exchange& now) { now.reply({{"code", reach(now, now.number("id")) == 2}, {"id", now.in["id"]}}); }

void takeShare(Exchange& now) {
    now.reply({{"code", takeCard(now, now.number("id")) ? 1 : 0}, {"id", now.in["id"]}, {"num", 3600}});
}

void bindFriend(Exchange& now) {
    enum { bound, noSuchCode };
    auto& players = now.server.players();
    bool known = std::ranges::any_of(
        players, [&](auto& entry) { return entry.second->id == now.number("account") && entry.second->id != now.player().id; });
    if (known) reach(now, cardOf("BindingGoodFriend"));
    now.code(known ? bound : noSuchCode);
}

void rate(Exchange& now) {
    reach(now, cardOf("Rating"));
    now.code(0);
}

void redeem(Exchange& now) {
    enum { done, unknownCode, used };
    if (now.in.at("key") != settings::giftCode) return now.code(unknownCode);
    if (now.player().ever["giftCode"]++) return now.code(used);
    now.player().give(diamonds, 100);
    now.code(done);
}

}  // namespace

// clang-format off
const Answers activityAnswers{
    {25001, listActivities},
    {25002, listCards},
    {25030, share},
    {25031, takeShare},
    {25034, [](Exchange& now) { takeStep(now, "FriendCode"); }},
    {25035, rate},
    {25036, [](Exchange& now) { takeSingle(now, "Rating"); }},
    {25038, [](Exchange& now) { takeStep(now, "FriendLogin"); }},
    {25040, bindFriend},
    {25041, [](Exchange& now) { takeSingle(now, "BindingGoodFriend"); }},
    {25044, redeem},
    {25046, [](Exchange& now) { now.reply({{"doubleids", std::vector<int>(8, 0)}}); }},
};
// clang-format on

}  // namespace sandbox
