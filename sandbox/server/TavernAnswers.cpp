#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <cmath>

// The tavern's three ways to find new heroes.
namespace sandbox {
namespace {

constexpr double refreshSeconds = 600;

int coinDrawsLeft(Player& player) { return static_cast<int>(config("herosoul_cq_times", 5)) - player.today["coinDraw"]; }

// So many heroes of the table, each once.
std::vector<Row> someHeroes(Exchange& now, size_t count) {
    auto rows = allRows("hero");
    for (size_t i = 0; i < count; ++i)
        std::swap(rows.at(i), rows.at(i + static_cast<size_t>(now.server.random(static_cast<int>(rows.size() - i)))));
    rows.resize(count);
    return rows;
}

void layCards(Exchange& now) {
    enum { shown, noDiamond = 2 };
    Player& player = now.player();
    int wait = now.secondsLeft("cards");
    bool firstVisit = player.timers["cards"] == 0;
    if (now.number("type") == 1 || firstVisit) {
        int haste = priceOfHaste(wait);
        if (!player.take(diamonds, now.number("type") == 1 ? haste : 0))
            return now.reply({{"code", noDiamond}, {"cd", wait}, {"heroes", player.offer}});
        player.offer = Json::array();
        for (const Row& hero : someHeroes(now, 3)) {
            // The first card is of the plainest quality, so that a beginner can afford one.
            int place = static_cast<int>(player.offer.size()) + 1, quality = place == 1 ? 1 : 1 + now.server.random(4);
            player.offer.push_back(
                {{"id", place}, {"type", hero.number("type")}, {"quality", quality}, {"ravity", hero.number("rarity")}});
        }
        player.timers["cards"] = now.server.seconds() + refreshSeconds;
    }
    now.reply({{"code", shown}, {"cd", now.secondsLeft("cards")}, {"heroes", player.offer}});
}

void buyCard(Exchange& now) {
    enum { done, noCoin, noDiamond, noRoom, gone = errorCode };
    Player& player = now.player();
    Json* card = Player::find(player.offer, now.number("id"));
    if (!card) return now.code(gone);
    Row price = findRow("heroPrice", {{"rarity", (*card)["ravity"]}, {"quality", (*card)["quality"]}});
    int kind = price.number("type") == diamonds ? diamonds : coins;
    if (player.noPlace()) return now.code(noRoom);
    if (!player.take(kind, price.number("price", 1000))) return now.code(kind == coins ? noCoin : noDiamond);
    player.addHero((*card)["type"], 0, (*card)["quality"]);
    Player::remove(player.offer, now.number("id"));
    now.code(done);
}

int offerState(const Player& player, const Row& offer) {
    if (player.hired.contains(offer.number("id"))) return 2;
    return player.base["tollgateid"] > offer.number("pointID") ? 0 : 1;
}

void listOffers(Exchange& now) {
    Json offers = Json::array();
    for (const Row& offer : allRows("mercenary"))
        offers.push_back({{"id", offer.number("id")}, {"state", offerState(now.player(), offer)}});
    now.reply({{"code", 0}, {"heroes", offers}});
}

void hire(Exchange& now) {
    enum { done, noCoin, stageNotPassed, alreadyHired, wrongOffer, noRoom, noDiamond };
    Player& player = now.player();
    Row offer = findRow("mercenary", {{"id", now.number("id")}});
    auto answer = [&now](int state) { now.reply({{"state", state}}); };
    int kind = offer.number("payType", coins);
    if (!offer) return answer(wrongOffer);
    if (int state = offerState(player, offer)) return answer(state == 2 ? alreadyHired : stageNotPassed);
    if (player.noPlace()) return answer(noRoom);
    if (!player.take(kind, offer.number("sellPrice"))) return answer(kind == coins ? noCoin : noDiamond);
    Json& hero =
        player.addHero(offer.number("heroID"), 0, std::max(1, offer.number("quality")), std::max(1, offer.number("level")));
    for (int star = 0; star < offer.number("star"); ++star)
        player.addStar(hero);
    player.hired.insert(offer.number("id"));
    answer(done);
}

// Nine souls, each worth a step towards a hero's next star.
void turnSouls(Exchange& now) {
    Player& player = now.player();
    bool paid = now.number("type") == 1;
    if (paid && !player.take(diamonds, static_cast<int>(config("herosoul_refresh", 20)))) return now.code(1);
    if (paid || player.souls.empty() || !now.secondsLeft("souls")) {
        player.souls = Json::array();
        for (const Row& hero : someHeroes(now, 9)) {
            // Every third soul is one that the player has a use for.
            int place = static_cast<int>(player.souls.size()) + 1, type = hero.number("type");
            if (place % 3 == 0 && !player.heroes.empty())
                type = player.heroes[static_cast<size_t>(now.server.random(static_cast<int>(player.heroes.size())))]["type"];
            player.souls.push_back({{"pos", place}, {"id", type}, {"type", 0}, {"rare", 1}});
        }
        player.timers["souls"] = now.server.seconds() + config("herosoul_cd", 600);
    }
    now.reply({{"code", 0},
               {"time", now.secondsLeft("souls")},
               {"coin_time", now.secondsLeft("coinDraw")},
               {"lefttimes", coinDrawsLeft(player)},
               {"herosoul", player.souls}});
}

void drawSoul(Exchange& now) {
    enum { byCoin = 1, byDiamond, all };
    enum { done, noCoin, noDiamond, cooling, bagFull = 6, noDrawLeft, noSoulLeft };
    Player& player = now.player();
    std::vector<Json*> left;
    for (Json& soul : player.souls)
        if (soul["type"] == 0) left.push_back(&soul);
    int way = now.number("type");
    if (left.empty()) return now.code(noSoulLeft);
    if (player.full((*left[0])["id"])) return now.code(bagFull);
    if (way == byCoin && coinDrawsLeft(player) <= 0) return now.code(noDrawLeft);
    if (way == byCoin && now.secondsLeft("coinDraw")) return now.code(cooling);
    int price = static_cast<int>(config(way == byCoin ? "herosoul_coin_count" : "herosoul_cq", 50));
    if (!player.take(way == byCoin ? coins : diamonds, way == all ? price * static_cast<int>(left.size()) : price))
        return now.code(way == byCoin ? noCoin : noDiamond);
    if (way == byCoin) {
        ++player.today["coinDraw"];
        player.timers["coinDraw"] = now.server.seconds() + config("herosoul_coin_cd", 600);
    }
    if (way != all) left = {left[static_cast<size_t>(now.server.random(static_cast<int>(left.size())))]};
    for (Json* soul : left) {
        (*soul)["type"] = 1;
        player.give((*soul)["id"], 1);
    }
    now.reply({{"code", done},
               {"time", now.secondsLeft("coinDraw")},
               {"num", coinDrawsLeft(player)},
               {"pos", (*left[0])["pos"]},
               {"id", (*left[0])["id"]}});
}

}  // namespace

// clang-format off
const Answers tavernAnswers{
    {13067, turnSouls},
    {13068, drawSoul},
    {14020, layCards},
    {14022, buyCard},
    {14038, listOffers},
    {14039, hire},
};
// clang-format on

}  // namespace sandbox
