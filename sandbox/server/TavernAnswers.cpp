/*
 * Runs three ways to new heroes: cards dealt at random and bought, fixed offers that open with the
 * stages passed, and a wheel of souls. Cards and wheel are kept with the player and stay as they
 * are until dealt or filled anew, so what is bought or drawn is what was shown. Offers come
 * straight from the table, and only the ids of those hired are remembered. The purchases share one
 * order: find the goods, check for room, take the payment, hand over.
 */
#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <cmath>

// The tavern's three ways to find new heroes.
namespace sandbox {
namespace {

constexpr double refreshSeconds = 600;
constexpr int wantsNewOnes = 1;  // the `type` of a request for the cards or the wheel; 0 asks for them as they are
enum OfferState { forHire, offerLocked, offerTaken };
enum SoulState { onTheWheel, soulDrawn };

// With 5 draws allowed and 2 made, 3 are left.
int coinDrawsLeft(Player& player) { return static_cast<int>(config("herosoul_cq_times", 5)) - player.today["coinDraw"]; }

// So many heroes of the table, each once.
std::vector<Row> someHeroes(Exchange& now, size_t count) {
    auto rows = allRows("hero");
    // Shuffles only as far as needed: each place is swapped with itself or a later one, so no row
    // comes twice. For 3 of 50 rows the choices are among 50, 49 and 48. The table must have at
    // least `count` rows.
    for (size_t i = 0; i < count; ++i)
        std::swap(rows.at(i), rows.at(i + now.server.anyBelow(rows.size() - i)));
    rows.resize(count);
    return rows;
}

// The first card is of the plainest quality, so that a beginner can afford one.
void dealCards(Exchange& now) {
    constexpr int cards = 3, bestQuality = 4;
    Json& offer = now.player().offer;
    offer = Json::array();
    for (const Row& hero : someHeroes(now, cards)) {
        const int place = static_cast<int>(offer.size()) + 1;
        const int quality = place == 1 ? 1 : 1 + now.server.random(bestQuality);
        offer.push_back({{"id", place}, {"type", hero.number("type")}, {"quality", quality}, {"ravity", hero.number("rarity")}});
    }
    now.startTimer("cards", refreshSeconds);
}

void showCards(Exchange& now) {
    enum { shown, noDiamond = 2 };
    Player& player = now.player();
    // Refers to the player's offer and timer, so after a deal the reply has the new cards and the
    // new time.
    auto answer = [&](int code) { now.reply({{"code", code}, {"cd", now.secondsLeft("cards")}, {"heroes", player.offer}}); };
    const bool refreshes = now.number("type") == wantsNewOnes;
    // A timer at 0 means that no cards were dealt yet. Later, a plain look deals none, even when
    // all are sold or the time is over.
    const bool firstVisit = player.timers["cards"] == 0;
    // The price follows from the time left. When the player cannot pay, the old cards stay.
    if (refreshes && !player.take(diamonds, priceOfHaste(now.secondsLeft("cards")))) return answer(noDiamond);
    if (refreshes || firstVisit) dealCards(now);
    answer(shown);
}

void buyCard(Exchange& now) {
    enum { done, noCoin, noDiamond, noRoom, gone = errorCode };
    Player& player = now.player();
    Json* card = Player::find(player.offer, now.number("id"));
    if (!card) return now.code(gone);
    Row price = findRow("heroPrice", {{"rarity", (*card)["ravity"]}, {"quality", (*card)["quality"]}});
    int kind = price.number("type") == diamonds ? diamonds : coins;
    // Room is checked first because `take` already removes the money.
    if (player.noPlace()) return now.code(noRoom);
    if (!player.take(kind, price.number("price", 1000))) return now.code(kind == coins ? noCoin : noDiamond);
    player.addHero((*card)["type"], 0, (*card)["quality"]);
    // `card` points into the offer, so it must not be used after this removal.
    Player::remove(player.offer, now.number("id"));
    now.code(done);
}

OfferState offerState(const Player& player, const Row& offer) {
    if (player.hired.contains(offer.number("id"))) return offerTaken;
    // The stage itself must be passed: an offer with `pointID` 10 is locked while the next stage
    // is 10 and opens at 11.
    return player.nextStage() > offer.number("pointID") ? forHire : offerLocked;
}

void listOffers(Exchange& now) {
    Json offers = Json::array();
    for (const Row& offer : allRows("mercenary"))
        offers.push_back({{"id", offer.number("id")}, {"state", offerState(now.player(), offer)}});
    now.reply({{"code", okCode}, {"heroes", offers}});
}

void hire(Exchange& now) {
    enum { done, noCoin, stageNotPassed, alreadyHired, wrongOffer, noRoom, noDiamond };
    Player& player = now.player();
    Row offer = findRow("mercenary", {{"id", now.number("id")}});
    auto answer = [&now](int state) { now.reply({{"state", state}}); };
    int kind = offer.number("payType", coins);
    // Has to come before `offerState`, which reads the row's columns.
    if (!offer) return answer(wrongOffer);
    if (auto state = offerState(player, offer); state != forHire)
        return answer(state == offerTaken ? alreadyHired : stageNotPassed);
    if (player.noPlace()) return answer(noRoom);
    if (!player.take(kind, offer.number("sellPrice"))) return answer(kind == coins ? noCoin : noDiamond);
    // A 0 in the table counts as quality or level 1.
    Json& hero =
        player.addHero(offer.number("heroID"), 0, std::max(1, offer.number("quality")), std::max(1, offer.number("level")));
    // The hero joins without stars and gains them one by one, so 3 in the table means three calls.
    for (int star = 0; star < offer.number("star"); ++star)
        player.addStar(hero);
    player.hired.insert(offer.number("id"));
    answer(done);
}

// Nine souls, each worth a step towards a hero's next star. Every third is one that the player has a use for.
void fillWheel(Exchange& now) {
    constexpr int fields = 9;
    Player& player = now.player();
    player.souls = Json::array();
    for (const Row& hero : someHeroes(now, fields)) {
        const int place = static_cast<int>(player.souls.size()) + 1;
        int type = hero.number("type");
        // Places 3, 6 and 9 take the type of one of the player's own heroes, if there are any, so
        // a type can be on the wheel twice.
        if (place % 3 == 0 && !player.heroes.empty()) type = player.heroes[now.server.anyBelow(player.heroes.size())]["type"];
        player.souls.push_back({{"pos", place}, {"id", type}, {"type", onTheWheel}, {"rare", 1}});
    }
    now.startTimer("souls", config("herosoul_cd", 600));
}

void showWheel(Exchange& now) {
    enum { shown, noDiamond };
    Player& player = now.player();
    const bool paid = now.number("type") == wantsNewOnes;
    if (paid && !player.take(diamonds, static_cast<int>(config("herosoul_refresh", 20)))) return now.code(noDiamond);
    // A new wheel comes for payment, on the first visit, or free of charge once the time has run
    // out.
    if (paid || player.souls.empty() || !now.secondsLeft("souls")) fillWheel(now);
    now.reply({{"code", shown},
               {"time", now.secondsLeft("souls")},
               {"coin_time", now.secondsLeft("coinDraw")},
               {"lefttimes", coinDrawsLeft(player)},
               {"herosoul", player.souls}});
}

void drawSoul(Exchange& now) {
    enum { byCoin = 1, byDiamond, all };
    enum { done, noCoin, noDiamond, cooling, bagFull = 6, noDrawLeft, noSoulLeft };
    Player& player = now.player();
    // Pointers into the wheel itself, so marking a soul below changes the player's data. Nothing
    // may be added to `souls` while they are in use.
    std::vector<Json*> left;
    for (Json& soul : player.souls)
        if (soul["type"] == onTheWheel) left.push_back(&soul);
    int way = now.number("type");
    if (left.empty()) return now.code(noSoulLeft);
    // Chosen before the checks, but nothing is marked until the price is paid, so a refusal leaves
    // the wheel as it was.
    const std::vector<Json*> drawn = way == all ? left : std::vector{left[now.server.anyBelow(left.size())]};
    Player::Gifts souls;
    for (const Json* soul : drawn)
        souls.emplace_back((*soul)["id"], 1);
    // Tested for all drawn souls together, since a full draw can need room for several.
    if (!player.fits(souls)) return now.code(bagFull);
    // The daily count and the waiting time bind only draws by coin; the other two ways cost
    // diamonds and skip both.
    if (way == byCoin && coinDrawsLeft(player) <= 0) return now.code(noDrawLeft);
    if (way == byCoin && now.secondsLeft("coinDraw")) return now.code(cooling);
    int price = static_cast<int>(config(way == byCoin ? "herosoul_coin_count" : "herosoul_cq", 50));
    // At a price of 50, taking the 7 souls that are left costs 350.
    if (way == all) price *= static_cast<int>(left.size());
    if (!player.take(way == byCoin ? coins : diamonds, price)) return now.code(way == byCoin ? noCoin : noDiamond);
    if (way == byCoin) {
        ++player.today["coinDraw"];
        now.startTimer("coinDraw", config("herosoul_coin_cd", 600));
    }
    for (Json* soul : drawn) {
        (*soul)["type"] = soulDrawn;
        player.give((*soul)["id"], 1);
    }
    // Names one soul only; when all are drawn, it is the first that was left.
    now.reply({{"code", done},
               {"time", now.secondsLeft("coinDraw")},
               {"num", coinDrawsLeft(player)},
               {"pos", (*drawn[0])["pos"]},
               {"id", (*drawn[0])["id"]}});
}

}  // namespace

// clang-format off
const Answers tavernAnswers{
    {"CHerosoul", showWheel},
    {"CGetherosoul", drawSoul},
    {"CSearchhero", showCards},
    {"CBuyhero", buyCard},
    {"CIsHeroBuy", listOffers},
    {"CHeroBuy", hire},
};
// clang-format on

}  // namespace sandbox
