#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <utility>

// The activity cards and gift codes.
namespace sandbox {
namespace {

enum CardState { unearned, waiting, allTaken };

void listActivities(Exchange& now) {
    Json ids = Json::array();
    for (const Row& row : allRows("activityList"))
        ids.push_back({{"id", row.number("id")}});
    now.reply({{"ids", ids}});
}

// The activity card of a class; cards that have requests of their own are found so.
int cardOf(const std::string& showClass) {
    for (const Row& row : allRows("activityNum"))
        if (row.text("showClass").ends_with(showClass)) return row.number("id");
    return 0;
}

Row prizeOf(int id, int step) { return findRow("fest_prize", {{"id", id}, {"id2", step}}); }

// Friends who were invited, days on which the player came, or the seconds until sharing counts again.
int progressOf(Exchange& now, int id) {
    if (id == cardOf("FriendCode")) return now.player().ever["invited"];
    if (id == cardOf("FriendLogin")) return now.player().deeds.ever(Deed::loginDay);
    if (id == cardOf("TamselChannel")) return now.secondsLeft("share");
    return 0;
}

// A card as it stands by now.
Card& currentCard(Exchange& now, int id) {
    Card& card = now.player().cards[id];
    int progress = progressOf(now, id);
    bool counts = id == cardOf("FriendCode") || id == cardOf("FriendLogin");
    if (counts && card.state == unearned && progress >= prizeOf(id, card.step).number("condition")) card.state = waiting;
    if (id == cardOf("TamselChannel") && card.state == allTaken && progress == 0) card.state = unearned;
    return card;
}

void listCards(Exchange& now) {
    Json cards = Json::array();
    for (const Row& row : allRows("activityNum")) {
        int id = row.number("id");
        const Card& card = currentCard(now, id);
        cards.push_back({{"id", id}, {"val", progressOf(now, id)}, {"num", card.step}, {"state", card.state}});
    }
    now.reply({{"code", now.player().id},
               {"loadUrl", "http://127.0.0.1/game"},
               {"ratingUrl", "http://127.0.0.1/rate"},
               {"ids", cards}});
}

// Gives a card's prize and moves it on to its next step, if it has one.
Claim takeCard(Exchange& now, int id) {
    Card& card = currentCard(now, id);
    if (card.state != waiting) return card.state == allTaken ? alreadyTaken : nothingThere;
    for (const auto& prize : prizeOf(id, card.step).groups("Receive"))
        now.player().give(prize[0], prize[1]);
    card = prizeOf(id, card.step + 1) ? Card{card.step + 1, unearned} : Card{card.step, allTaken};
    return taken;
}

void takeStep(Exchange& now, const char* showClass) {
    int id = cardOf(showClass), code = takeCard(now, id);
    const Card& card = currentCard(now, id);
    now.reply({{"code", code}, {"num", card.step}, {"state", card.state}});
}

void takeSingle(Exchange& now, const char* showClass) { now.code(takeCard(now, cardOf(showClass)) ? 1 : 0); }

// Something that a card asked for was done. False when its prize was taken already.
bool reach(Exchange& now, int id) {
    Card& card = currentCard(now, id);
    if (card.state == unearned) card.state = waiting;
    return card.state == waiting;
}

// Sharing and liking have the same requests, which name the card.
int visitedCard(Exchange& now) {
    int id = now.number("id");
    require(id == cardOf("TamselChannel") || id == cardOf("FaceBookChannel"), "this card is not earned by a visit");
    return id;
}

void share(Exchange& now) {
    int id = visitedCard(now);
    now.reply({{"code", reach(now, id) ? 0 : 1}, {"id", id}});
}

void takeShare(Exchange& now) {
    constexpr int pause = 3600;
    int id = visitedCard(now);
    bool given = takeCard(now, id) == taken;
    if (given && id == cardOf("TamselChannel")) now.player().timers["share"] = now.server.seconds() + pause;
    now.reply({{"code", given ? 0 : 1}, {"id", id}, {"num", progressOf(now, id)}});
}

void bindFriend(Exchange& now) {
    enum { bound, noSuchCode, boundBefore };
    int id = cardOf("BindingGoodFriend");
    if (currentCard(now, id).state != unearned) return now.code(boundBefore);
    Player* inviter = now.server.player(now.number("account"));
    if (!inviter || inviter == &now.player()) return now.code(noSuchCode);
    ++inviter->ever["invited"];
    reach(now, id);
    now.code(bound);
}

void rate(Exchange& now) { now.code(reach(now, cardOf("Rating")) ? 0 : 1); }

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
