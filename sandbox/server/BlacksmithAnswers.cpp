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

int coolingLeft(Exchange& now, int item) { return now.server.secondsUntil(now.player().cooling[item]); }

void tellCooling(Exchange& now) { now.reply({{"code", okCode}, {"time", coolingLeft(now, now.number("equid"))}}); }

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

Row stepOf(const Row& goods, int level) { return findRow("strengthen", {{"type", goods.number("sort")}, {"level", level}}); }

// Tries an attempt that is paid for. The client changes the item itself, so it is told of the costs only.
bool attemptStep(Exchange& now, Json& item, double perMille) {
    Player& player = now.player();
    const Row goods = goodsRow(item["type"]);
    const int level = item["level"];
    const bool works = now.server.chance(static_cast<int>(perMille * goods.real("strenthenSuccessFactor", 1)) / 10);
    now.pushNews();
    if (works)
        strengthenBy(item, 1, stepOf(goods, level + 1).real("rise"));
    else if (level >= riskyLevel)
        strengthenBy(item, -1, stepOf(goods, level).real("rise"));
    player.cooling[item["id"]] = now.server.seconds() + coolingSeconds;
    now.settled();
    return works;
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
    int price = static_cast<int>(stepOf(goods, level + 1).real("coin") * goods.real("strenthenCoinFactor", 1));
    int cooling = coolingLeft(now, id);
    int haste = priceOfHaste(cooling);
    if (cooling && !now.number("pay")) return answer(tired);
    if (player.have(coins) < price) return answer(noCoin);
    if (!player.take(diamonds, haste)) return answer(noDiamond);
    player.take(coins, price);
    for (auto [stone, count] : stones)
        player.take(stone, count);
    answer(attemptStep(now, *item, chance) ? success : failure);
}

int orbValue(const Row& row, int level) {
    double base = row.real("control2");
    return static_cast<int>(std::ceil(base * level * (1 + level * 0.1)));
}

// A socket keeps only what its orb adds, from which the level follows.
int orbLevel(const Row& row, int value) {
    constexpr int highest = 99;
    int level = 1;
    while (orbValue(row, level) < value && level < highest)
        ++level;
    return level;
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
    if (!isProp(row, orbSort) || Player::find((*item)["sockets"], (*orb)["type"])) return answer(doesNotFit);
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
    const int level = orbLevel(row, (*socket)["value"]);
    Player::remove((*item)["sockets"], type);
    player.give(type, 1);
    player.props.back()["level"] = level;
    now.code(done);
}

// A recipe with the number of a hero makes him, not his soul stone, which has the same number.
bool isHeroCard(int type) { return bool(findRow("hero", {{"type", type}})); }

enum ForgeReply { forgePaid, forgeLacksMaterial = 2, forgeHasNoRoom, forgeLacksCoins, forgeLacksDiamonds };

// Takes what one product costs. Orbs come from several of the grade below, all else from materials.
ForgeReply payForProduct(Player& player, const Row& recipe) {
    constexpr int orbRecipes = 3;
    const int type = recipe.number("id");
    std::vector<std::vector<int>> needs = recipe.groups("materials");
    if (recipe.number("maxSort") == orbRecipes) needs = {{type - 1, recipe.number("magicNumber")}};
    auto isShort = [&player](const auto& need) { return player.have(need[0]) < need[1]; };
    if (!recipe || std::ranges::any_of(needs, isShort)) return forgeLacksMaterial;
    if (isHeroCard(type) ? player.noPlace() : player.full(type)) return forgeHasNoRoom;
    const int currency = recipe.number("moneyTyep", coins);
    if (!player.take(currency, recipe.number("price"))) return currency == coins ? forgeLacksCoins : forgeLacksDiamonds;
    for (const auto& need : needs)
        player.take(need[0], need[1]);
    return forgePaid;
}

// Goes through the products until one cannot be paid for. The reply lists those that were tried.
void forge(Exchange& now) {
    enum { made, spoilt };
    Player& player = now.player();
    Json tried = Json::array();
    ForgeReply code = forgeLacksMaterial;  // what an empty order gets
    for (const Json& product : now.in.at("ids")) {
        const int type = product["id"];
        const Row recipe = findRow("forge", {{"id", type}});
        code = payForProduct(player, recipe);
        if (code != forgePaid) break;
        const bool works = now.server.chance(recipe.number("successRate", 100));
        if (works && isHeroCard(type))
            player.give(aHero, type);
        else if (works)
            player.give(type, 1);
        tried.push_back({{"id", type}, {"type", works ? made : spoilt}});
    }
    now.reply({{"code", code}, {"ids", tried}});
}

}  // namespace

// clang-format off
const Answers blacksmithAnswers{
    {"CStrengthen", strengthen},
    {"CStrengthenCD", tellCooling},
    {"CEmbed", embed},
    {"CUnembed", unembed},
    {"CForge", forge},
};
// clang-format on

}  // namespace sandbox
