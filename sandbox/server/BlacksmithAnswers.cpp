#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <cmath>
#include <utility>

// Strengthening, sockets and forging.
namespace sandbox {
namespace {

constexpr int strengthenTop = 15;
constexpr int riskyLevel = 10;         // from here on a failure costs a level
constexpr double coolingSeconds = 60;  // between two free attempts at one item

int coolingLeft(Exchange& now, int item) {
    return std::max(0, static_cast<int>(std::ceil(now.player().cooling[item] - now.server.seconds())));
}

void tellCooling(Exchange& now) { now.reply({{"code", 0}, {"time", coolingLeft(now, now.number("equid"))}}); }

// What the orbs of an item add to one property, without the first of them. Orbs number the properties from 1.
int laterOrbsAdd(const Json& item, int magicIndex) {
    int sum = 0;
    bool isFirst = true;
    for (const Json& socket : item["sockets"]) {
        if (goodsRow(socket["id"]).number("magicIndex") != magicIndex) continue;
        if (!std::exchange(isFirst, false)) sum += socket["value"].get<int>();
    }
    return sum;
}

// One step up or down multiplies or divides attack and hit points, all but the first orb's part. The client works out the same.
void strengthenBy(Json& item, int step, double rise) {
    item["level"] = item["level"].get<int>() + step;
    for (auto [property, magicIndex] : {std::pair{"attack", 1}, {"hp", 2}}) {
        int own = item[property];
        int value = own + laterOrbsAdd(item, magicIndex);
        double change = step > 0 ? std::ceil(value * rise - value) : -std::ceil(value - value / rise);
        item[property] = own + static_cast<int>(change);
    }
}

struct StoneOffer {
    std::map<int, int> counts;  // by type
    double chance = 0;          // per mille
};

// Empty when the player lacks one of them, or one is of no use for that level.
StoneOffer stonesOffered(Exchange& now, int level) {
    StoneOffer offer;
    for (const char* field : {"enId1", "enId2", "enId3"}) {
        int stone = now.number(field);
        if (!stone) continue;

        Row rate = findRow("strenthenRateData", {{"level", level}, {"stone", stone}});
        int count = ++offer.counts[stone];
        if (!rate || now.player().have(stone) < count) return {};
        offer.chance += rate.real("rate");
    }
    return offer;
}

void strengthen(Exchange& now) {
    enum { success, failure, noCoin, tired, noStone, top, noDiamond };
    Player& player = now.player();
    int id = now.number("equid");
    Json* item = Player::find(player.equip, id);
    auto answer = [&](int code) { now.reply({{"code", code}, {"equid", id}, {"level", item ? (*item)["level"] : Json(0)}}); };
    if (!item) return answer(errorCode);
    Row goods = goodsRow((*item)["type"]);
    int level = (*item)["level"], limit = goods.number("enhance_limit");
    if (level >= (limit ? limit : strengthenTop)) return answer(top);

    const auto [stones, chance] = stonesOffered(now, level + 1);
    if (stones.empty()) return answer(noStone);
    auto step = [&goods](int reached) { return findRow("strengthen", {{"type", goods.number("sort")}, {"level", reached}}); };
    int price = static_cast<int>(step(level + 1).real("coin") * goods.real("strenthenCoinFactor", 1));
    int cooling = coolingLeft(now, id);
    int haste = priceOfHaste(cooling);
    if (cooling && !now.number("pay")) return answer(tired);
    if (player.have(coins) < price) return answer(noCoin);
    if (!player.take(diamonds, haste)) return answer(noDiamond);
    player.take(coins, price);
    for (auto [stone, count] : stones)
        player.take(stone, count);

    int percent = static_cast<int>(chance * goods.real("strenthenSuccessFactor", 1)) / 10;
    bool works = now.server.random(100) < percent;
    bool drops = !works && level >= riskyLevel;
    auto news = player.news();  // costs only: the client changes the item itself
    if (works || drops) strengthenBy(*item, works ? 1 : -1, step(works ? level + 1 : level).real("rise", 1.1));
    player.cooling[id] = now.server.seconds() + coolingSeconds;
    player.settled();
    for (const auto& [record, fields] : news)
        now.push(record, fields);
    answer(works ? success : failure);
}

int orbValue(const Row& row, int level) {
    double base = row.real("control2");
    return static_cast<int>(std::ceil(base * level * (1 + level * 0.1)));
}

void embed(Exchange& now) {
    enum { done, doesNotFit, noCoin, noSocket };
    Player& player = now.player();
    Json* item = Player::find(player.equip, now.number("equid"));
    Json* orb = Player::find(player.props, now.number("gemid"));
    auto answer = [&](int code) { now.reply({{"code", code}, {"equid", now.in["equid"]}}); };
    if (!item || !orb) return answer(errorCode);
    Row row = goodsRow((*orb)["type"]);
    Row price = findRow("magicorbs", {{"level", row.number("quality")}});
    if ((*item)["sockets"].size() >= (*item)["socketsNum"].get<size_t>()) return answer(noSocket);
    bool isOrb = row.number("magicIndex") > 0 && row.number("control2") > 0;
    if (!isOrb || Player::find((*item)["sockets"], (*orb)["type"])) return answer(doesNotFit);
    if (!player.take(price.number("coinType1", coins), price.number("coinCount1"))) return answer(noCoin);
    (*item)["sockets"].push_back({{"id", (*orb)["type"]}, {"value", orbValue(row, (*orb)["level"])}});
    Player::remove(player.props, now.number("gemid"));
    answer(done);
}

void unembed(Exchange& now) {
    enum { done, noCoin, noDiamond, bagFull };
    Player& player = now.player();
    int type = now.number("gemid");
    Json* item = Player::find(player.equip, now.number("equid"));
    Json* socket = item ? Player::find((*item)["sockets"], type) : nullptr;
    if (!socket) return now.code(errorCode);
    Row row = goodsRow(type);
    Row price = findRow("jewel_pick", {{"id", row.number("quality")}});
    int kind = price.number("type", coins);
    if (player.full(type)) return now.code(bagFull);
    if (!player.take(kind, price.number("num"))) return now.code(kind == coins ? noCoin : noDiamond);
    int level = 1;  // the socket only knows the value
    while (orbValue(row, level) < (*socket)["value"] && level < 99)
        ++level;
    Player::remove((*item)["sockets"], type);
    player.give(type, 1);
    player.props.back()["level"] = level;
    now.code(done);
}

// A recipe with the number of a hero makes him, not his soul stone, which has the same number.
bool isHeroCard(int type) { return bool(findRow("hero", {{"type", type}})); }

// Makes one product. Orbs come from several of the grade below, all else from materials.
int forgeOne(Exchange& now, int type) {
    enum { made, lacking = 2, full, noCoin, noDiamond };
    constexpr int orbRecipes = 3;
    Player& player = now.player();
    Row recipe = findRow("forge", {{"id", type}});
    std::vector<std::vector<int>> needs = recipe.groups("materials");
    if (recipe.number("maxSort") == orbRecipes) needs = {{type - 1, recipe.number("magicNumber")}};
    int kind = recipe.number("moneyTyep", coins), price = recipe.number("price");
    if (!recipe || std::ranges::any_of(needs, [&](auto& need) { return player.have(need[0]) < need[1]; })) return lacking;
    if (isHeroCard(type) ? player.noPlace() : player.full(type)) return full;
    if (!player.take(kind, price)) return kind == coins ? noCoin : noDiamond;
    for (const auto& need : needs)
        player.take(need[0], need[1]);
    return made;
}

void forge(Exchange& now) {
    Json done = Json::array();
    if (now.in.at("ids").empty()) return now.reply({{"code", 2}, {"ids", done}});  // nothing to make it of
    for (const Json& product : now.in.at("ids")) {
        int type = product["id"];
        if (int refusal = forgeOne(now, type)) return now.reply({{"code", refusal}, {"ids", done}});
        bool works = now.server.random(100) < findRow("forge", {{"id", type}}).number("successRate", 100);
        if (works && isHeroCard(type))
            now.player().give(aHero, type);
        else if (works)
            now.player().give(type, 1);
        done.push_back({{"id", type}, {"type", works ? 0 : 1}});
    }
    now.reply({{"code", 0}, {"ids", done}});
}

}  // namespace

// clang-format off
const Answers blacksmithAnswers{
    {13005, strengthen},
    {13006, tellCooling},
    {13010, embed},
    {13011, unembed},
    {13012, forge},
};
// clang-format on

}  // namespace sandbox
