#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <utility>

// The activity cards and gift codes.
namespace sandbox {
namespace {

// The code of the replies that only know yes and no.
enum CardReply { cardGranted, cardDenied };

void listActivities(Exchange& now) {
    Json ids = Json::array();
    for (const Row& row : allRows("activityList"))
        ids.push_back({{"id", row.number("id")}});
    now.reply({{"ids", ids}});
}

// The id of the card that a class of the client shows. Most requests name no card, because they belong to one.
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

// A card as it stands by now. To look at it changes nothing.
Card currentCard(Exchange& now, int id) {
    const auto& cards = now.player().cards;
    Card card = cards.contains(id) ? cards.at(id) : Card();
    int progress = progressOf(now, id);
    bool counts = id == cardOf("FriendCode") || id == cardOf("FriendLogin");
    if (counts && card.state == prizeUnearned && progress >= prizeOf(id, card.step).number("condition")) card.state = prizeWaits;
    if (id == cardOf("TamselChannel") && card.state == prizeTaken && progress == 0) card.state = prizeUnearned;
    return card;
}

void listCards(Exchange& now) {
    Json cards = Json::array();
    for (const Row& row : allRows("activityNum")) {
        int id = row.number("id");
        const Card card = currentCard(now, id);
        cards.push_back({{"id", id}, {"val", progressOf(now, id)}, {"num", card.step}, {"state", card.state}});
    }
    now.reply({{"code", now.player().id},
               {"loadUrl", "http://127.0.0.1/game"},
               {"ratingUrl", "http://127.0.0.1/rate"},
               {"ids", cards}});
}

// Gives a card's prize and moves it on to its next step, if it has one.
Claim takeCard(Exchange& now, int id) {
    const Card card = currentCard(now, id);
    if (card.state != prizeWaits) return card.state == prizeTaken ? alreadyTaken : nothingThere;
    now.player().giveAll(prizeOf(id, card.step), "Receive");
    now.player().cards[id] = prizeOf(id, card.step + 1) ? Card{card.step + 1, prizeUnearned} : Card{card.step, prizeTaken};
    return taken;
}

void takeStep(Exchange& now, const char* showClass) {
    const int id = cardOf(showClass);
    const Claim code = takeCard(now, id);
    const Card card = currentCard(now, id);
    now.reply({{"code", code}, {"num", card.step}, {"state", card.state}});
}

void takeSingle(Exchange& now, const char* showClass) {
    now.code(takeCard(now, cardOf(showClass)) == taken ? cardGranted : cardDenied);
}

// Something that a card asked for was done. False when its prize was taken already.
bool reach(Exchange& now, int id) {
    Card& card = now.player().cards[id] = currentCard(now, id);
    if (card.state == prizeUnearned) card.state = prizeWaits;
    return card.state == prizeWaits;
}

// Sharing and liking have the same requests, which name the card.
int visitedCard(Exchange& now) {
    int id = now.number("id");
    require(id == cardOf("TamselChannel") || id == cardOf("FaceBookChannel"), "this card is not earned by a visit");
    return id;
}

void share(Exchange& now) {
    int id = visitedCard(now);
    now.reply({{"code", reach(now, id) ? cardGranted : cardDenied}, {"id", id}});
}

void takeShare(Exchange& now) {
    constexpr int pause = Player::longestWait;  // until sharing counts again
    int id = visitedCard(now);
    bool given = takeCard(now, id) == taken;
    if (given && id == cardOf("TamselChannel")) now.startTimer("share", pause);
    now.reply({{"code", given ? cardGranted : cardDenied}, {"id", id}, {"num", progressOf(now, id)}});
}

void bindFriend(Exchange& now) {
    enum { bound, noSuchCode, boundBefore };
    int id = cardOf("BindingGoodFriend");
    if (currentCard(now, id).state != prizeUnearned) return now.code(boundBefore);
    Player* inviter = now.server.player(now.number("account"));
    if (!inviter || inviter == &now.player()) return now.code(noSuchCode);
    ++inviter->ever["invited"];
    reach(now, id);
    now.code(bound);
}

void rate(Exchange& now) { now.code(reach(now, cardOf("Rating")) ? cardGranted : cardDenied); }

void redeem(Exchange& now) {
    enum { done, unknownCode, used };
    constexpr int giftDiamonds = 100;
    if (now.in.at("key") != settings::giftCode) return now.code(unknownCode);
    if (now.player().ever["giftCode"]++) return now.code(used);
    now.player().give(diamonds, giftDiamonds);
    now.code(done);
}

// A flag for each pack of diamonds. None is doubled here.
void listDoubledPacks(Exchange& now) { now.reply({{"doubleids", std::vector<int>(allRows("diamond_shop").size(), 0)}}); }

}  // namespace

// clang-format off
const Answers activityAnswers{
    {"CStartFest", listActivities},
    {"CDiamondFest", listCards},
    {"CTamselShare", share},
    {"CTamselSharePrize", takeShare},
    {"CInviteGetPrize", [](Exchange& now) { takeStep(now, "FriendCode"); }},
    {"CGrade", rate},
    {"CGradeGetPrize", [](Exchange& now) { takeSingle(now, "Rating"); }},
    {"CLoginGetPrize", [](Exchange& now) { takeStep(now, "FriendLogin"); }},
    {"CInviteVerify", bindFriend},
    {"CVerifyGetPrize", [](Exchange& now) { takeSingle(now, "BindingGoodFriend"); }},
    {"CActivateKey", redeem},
    {"CPayDouble", listDoubledPacks},
};
// clang-format on

}  // namespace sandbox
