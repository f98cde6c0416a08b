/*
 * Handles what a player does with goods: he buys, wears, improves, forges, swallows and sells
 * them, or opens more bag space. Handlers find records by id in player.equip and player.props, and
 * read their fixed properties from the goods row of their type. Conditions are tested first,
 * payment comes next, and goods change last, so a refused request leaves the player as he was;
 * forge is the exception, as it settles its products one by one. An orb set into an item survives
 * just as a type and a value, which ties embed, unembed and orbValue closely together.
 */
#include "sandbox/server/Exchange.h"

#include <algorithm>
#include <cmath>

// Shop, equipment, strengthening, gems and orbs, forging, the bag.
namespace sandbox {
namespace {

// The top of 15 applies to goods whose row gives no enhance_limit of its own.
constexpr int orbSort = 4, strengthenTop = 15;
constexpr double coolingSeconds = 60;  // between two free attempts at one item

bool isOrb(const Row& row) { return row.number("tab") == Tab::props && row.number("sort") == orbSort; }

void buy(Exchange& now) {
    Row offer = findRow("shop", {{"id", now.number("id")}});
    int type = offer.number("type"), count = offer.number("count", 1);
    if (!offer) return now.code(127);
    if (now.player().full(type)) return now.code(3);
    // Prices per piece may be fractions, so the sum is rounded up: 10 pieces at 0.25 make 2.5 and
    // cost 3 diamonds.
    if (!now.player().take(diamonds, static_cast<int>(std::ceil(count * offer.real("cost"))))) return now.code(2);
    now.player().give(type, count);
    now.code(0);
}

void equip(Exchange& now) {
    enum { done, tooLow = 2, noHero = 127, wornByOther = 128, noItem = 130 };
    Player& player = now.player();
    const Json& changes = now.in.at("aotoEquipVO");
    // Nothing is worn until the whole list has passed, so a refusal never leaves it half applied.
    // An equipID of 0 takes a piece off and has no item to test.
    for (const Json& change : changes) {
        Json* hero = player.hero(change["heroID"]);
        Json* item = Player::find(player.equip, change["equipID"]);
        if (!hero) return now.code(noHero);
        if (change["equipID"] == 0) continue;
        if (!item) return now.code(noItem);
        if ((*item)["equip"] != 0 && (*item)["equip"] != change["heroID"]) return now.code(wornByOther);
        if (goodsRow((*item)["type"]).real("limitLevel") > (*hero)["level"]) return now.code(tooLow);
    }
    for (const Json& change : changes)
        player.wear(*player.hero(change["heroID"]), change["seat"], change["equipID"]);
    player.settled();
    now.code(0);
}

int coolingLeft(Exchange& now, int item) {
    // Rounded up, so that the last fraction of a second still counts as 1 and 0 means the wait is
    // really over. A moment already past would be negative and becomes 0.
    return std::max(0, static_cast<int>(std::ceil(now.player().cooling[item] - now.server.seconds())));
}

void tellCooling(Exchange& now) { now.reply({{"code", 0}, {"time", coolingLeft(now, now.number("equid"))}}); }

// One step up or down multiplies or divides attack and hit points; the client works out the same.
void strengthenBy(Json& item, int step, double rise) {
    // Expects a step of 1 or -1: the level moves by the step itself, but the properties by one
    // factor whatever its size.
    item["level"] = item["level"].get<int>() + step;
    for (const char* property : {"attack", "hp"}) {
        int value = item[property];
        // The difference is rounded up both ways. With a rise of 1.25, 10 grows by 2.5, thus 3, to
        // 13; back down, 13 loses 2.6, thus 3, and is 10 again.
        item[property] = value + (step > 0 ? static_cast<int>(std::ceil(value * rise - value))
                                           : -static_cast<int>(std::ceil(value - value / rise)));
    }
}

void strengthen(Exchange& now) {
    enum { success, failure, noCoin, tired, noStone, top, noDiamond };
    Player& player = now.player();
    int id = now.number("equid");
    Json* item = Player::find(player.equip, id);
    // Reads the level when called, so the last answer carries the level after the attempt; without
    // an item it says 0.
    auto answer = [&](int code) { now.reply({{"code", code}, {"equid", id}, {"level", item ? (*item)["level"] : Json(0)}}); };
    if (!item) return answer(127);
    Row goods = goodsRow((*item)["type"]);
    int level = (*item)["level"], limit = goods.number("enhance_limit");
    if (level >= (limit ? limit : strengthenTop)) return answer(top);

    // Counts equal stones together, so that naming one stone in two fields requires two of it. A
    // field of 0 is an empty place.
    std::map<int, int> stones;
    double chance = 0;
    for (const char* field : {"enId1", "enId2", "enId3"})
        if (int stone = now.number(field)) {
            ++stones[stone];
            chance += findRow("strenthenRateData", {{"level", level + 1}, {"stone", stone}}).real("rate", 1000);
        }
    for (auto [stone, count] : stones)
        if (player.have(stone) < count) return answer(noStone);
    if (stones.empty()) return answer(noStone);
    // The row is that of the level reached, within the sort of the goods, and holds both the price
    // and the rise.
    auto step = [&goods](int reached) { return findRow("strengthen", {{"type", goods.number("sort")}, {"level", reached}}); };
    int price = static_cast<int>(step(level + 1).real("coin") * goods.real("strenthenCoinFactor", 1));
    int cooling = coolingLeft(now, id);
    // Diamonds buy off the rest of the wait, a begun minute counting in proportion and the sum
    // rounded up: 90 seconds at 1 diamond a minute cost 2. Without a wait this is 0.
    int haste = static_cast<int>(std::ceil(cooling / 60.0 * config("diamond_per_min", 1)));
    if (cooling && !now.number("pay")) return answer(tired);
    // Coins are tested before the diamonds are taken, or a player short of coins would lose his
    // diamonds for nothing.
    if (player.have(coins) < price) return answer(noCoin);
    if (!player.take(diamonds, haste)) return answer(noDiamond);
    player.take(coins, price);
    for (auto [stone, count] : stones)
        player.take(stone, count);

    // Rates are tenths of a percent and add up over the stones: 250 and 130 with a factor of 1
    // make 380, a chance of 38 in 100.
    int percent = static_cast<int>(chance * goods.real("strenthenSuccessFactor", 1)) / 10;
    bool works = now.server.random(100) < percent;
    // Below level 10 a failure costs just the price and the stones; from 10 on it costs a level
    // too.
    bool drops = !works && level >= 10;
    // Must be collected before strengthenBy runs, or the changed item would be among the news. The
    // call to settled further down then closes the account, and the saved costs are pushed ahead
    // of the answer.
    auto news = player.news();  // costs only: the client changes the item itself
    // A drop uses the row of the level being lost, the one that brought the item there: falling
    // from 11 to 10 divides by the rise of 11.
    if (works || drops) strengthenBy(*item, works ? 1 : -1, step(works ? level + 1 : level).real("rise", 1.1));
    // The wait starts after success and failure alike.
    player.cooling[id] = now.server.seconds() + coolingSeconds;
    player.settled();
    for (const auto& [record, fields] : news)
        now.push(record, fields);
    answer(works ? success : failure);
}

int orbValue(const Row& row, int level) {
    double base = row.real("control2");
    // Grows faster than the level: a base of 3 gives 4 at level 1, 8 at level 2 and, from 15 * 1.5
    // = 22.5, 23 at level 5. Changing this formula would upset unembed, which runs it backwards on
    // values already stored.
    return static_cast<int>(std::ceil(base * level * (1 + level * 0.1)));
}

void embed(Exchange& now) {
    Player& player = now.player();
    Json* item = Player::find(player.equip, now.number("equid"));
    Json* orb = Player::find(player.props, now.number("gemid"));
    // The item is named by its id as sent, also when it was not found.
    auto answer = [&](int code) { now.reply({{"code", code}, {"equid", now.in["equid"]}}); };
    if (!item || !orb) return answer(127);
    Row row = goodsRow((*orb)["type"]);
    Row price = findRow("magicorbs", {{"level", row.number("quality")}});
    // A full item is refused before the payment, which is the last thing that can fail.
    if ((*item)["sockets"].size() >= (*item)["socketsNum"].get<size_t>()) return answer(3);
    if (!player.take(price.number("coinType1", coins), price.number("coinCount1"))) return answer(2);
    (*item)["sockets"].push_back({{"id", (*orb)["type"]}, {"value", orbValue(row, (*orb)["level"])}});
    // The socket has copied type and value by now, so the orb's record can go.
    Player::remove(player.props, now.number("gemid"));
    answer(0);
}

void unembed(Exchange& now) {
    Player& player = now.player();
    // Here gemid is the orb's type, the id under which embed stored it in the socket, not the id
    // of a thing in the bag.
    int type = now.number("gemid");
    Json* item = Player::find(player.equip, now.number("equid"));
    Json* socket = item ? Player::find((*item)["sockets"], type) : nullptr;
    if (!socket) return now.code(127);
    Row row = goodsRow(type);
    Row price = findRow("jewel_pick", {{"id", row.number("quality")}});
    int kind = price.number("type", coins);
    if (player.full(type)) return now.code(3);
    if (!player.take(kind, price.number("num"))) return now.code(kind == coins ? 1 : 2);
    int level = 1;  // the socket only knows the value
    // Climbs until the formula reaches the stored value: with a base of 3, a value of 8 stops at
    // level 2. The bound of 99 ends the search if no level fits.
    while (orbValue(row, level) < (*socket)["value"] && level < 99)
        ++level;
    Player::remove((*item)["sockets"], type);
    player.give(type, 1);
    // Relies on give having put the new orb at the end of the bag; its level is then set to the
    // one recovered.
    player.props.back()["level"] = level;
    now.code(0);
}

// Makes one product. Orbs come from several of the grade below, all else from materials.
int forgeOne(Exchange& now, int type) {
    // A made product must stay 0, since forge takes any other result as a refusal.
    enum { made, lacking = 2, full, noCoin, noDiamond };
    Player& player = now.player();
    Row recipe = findRow("forge", {{"id", type}});
    std::vector<std::vector<int>> needs = recipe.groups("materials");
    // For such a recipe the grade below is the type number just before: product 205 with a
    // magicNumber of 4 needs four of 204.
    if (recipe.number("maxSort") == 3) needs = {{type - 1, recipe.number("magicNumber")}};
    int kind = recipe.number("moneyTyep", coins), price = recipe.number("price");
    // A missing recipe is answered like missing materials.
    if (!recipe || std::ranges::any_of(needs, [&](auto& need) { return player.have(need[0]) < need[1]; })) return lacking;
    if (player.full(type)) return full;
    if (!player.take(kind, price)) return kind == coins ? noCoin : noDiamond;
    for (const auto& need : needs)
        player.take(need[0], need[1]);
    return made;
}

void forge(Exchange& now) {
    Json done = Json::array();
    for (const Json& product : now.in.at("ids")) {
        int type = product["id"];
        // The first refusal ends the list. Products before it stand, and are reported along with
        // the code.
        if (int refusal = forgeOne(now, type)) return now.reply({{"code", refusal}, {"ids", done}});
        // Rolled after forgeOne has taken price and materials, so a failed attempt costs as much
        // as a successful one. Without a successRate it succeeds on any roll below 100.
        bool works = now.server.random(100) < findRow("forge", {{"id", type}}).number("successRate", 100);
        if (works) now.player().give(type, 1);
        done.push_back({{"id", type}, {"type", works ? 0 : 1}});
    }
    now.reply({{"code", 0}, {"ids", done}});
}

void showOrbLadder(Exchange& now) {
    Json levels = Json::array();
    // Reports each of the five rungs, open or closed, so the client needs no memory of earlier
    // draws.
    for (int level = 1; level <= 5; ++level)
        levels.push_back({{"level", level}, {"state", now.player().ladder.contains(level)}});
    now.reply({{"magicOrbs", levels}});
}

// Draws an orb on a rung of the ladder. That closes the rung, except the first, and may open the next.
void drawOrb(Exchange& now) {
    Player& player = now.player();
    int level = now.number("level");
    Row price = findRow("magicorbs", {{"level", level}});
    std::vector<int> types;
    for (const Row& row : allRows("item"))
        if (isOrb(row) && (types.empty() || row.number("quality") == level)) types.push_back(row.number("type"));
    if (types.empty() || !player.ladder.contains(level)) return now.code(127);
    if (player.full(types.back())) return now.code(3);
    if (!player.take(price.number("coinType", diamonds), price.number("coinCount"))) return now.code(1);
    player.give(types[static_cast<size_t>(now.server.random(static_cast<int>(types.size())))], 1);
    if (level > 1) player.ladder.erase(level);
    // From rung 3, a roll below 50 opens rung 4 and any other leads back to 1; from rung 5 it is 1
    // in any case. Rung 1 is never closed by a draw, so inserting it again changes nothing.
    int opened = level < 5 && now.server.random(100) < 50 ? level + 1 : 1;
    player.ladder.insert(opened);
    // Taken from the end of the bag, where the orb just given is expected.
    const Json orb = player.props.back();
    now.reply({{"code", 0}, {"level", opened}, {"id", orb["id"]}, {"type", orb["type"]}});
}

void swallow(Exchange& now) {
    enum { grown, cannotGrow, noFood, noCoin = 4 };
    Player& player = now.player();
    Json* orb = Player::find(player.props, now.number("id"));
    // The row depends on level and quality together, and tells what an orb costs to swallow, what
    // it provides and what it needs to rise.
    auto rung = [](const Json& item) {
        return findRow("jewel_lev", {{"level", item["level"]}, {"quality", goodsRow(item["type"]).number("quality")}});
    };
    int price = 0, food = 0;
    for (int id : now.in.at("ids")) {
        Json* eaten = Player::find(player.props, id);
        // An orb cannot feed itself: it would be removed below along with the others.
        if (!eaten || eaten == orb) return now.code(noFood);
        price += rung(*eaten).number("coin");
        food += rung(*eaten).number("provide");
    }
    // An empty list ends here as well, since its food is 0.
    if (!orb || !food) return now.code(noFood);
    // A rung that asks for no experience is the top one, so the orb is refused before any coins
    // are taken.
    if (!rung(*orb).number("exp")) return now.reply({{"code", cannotGrow}, {"level", (*orb)["level"]}, {"exp", (*orb)["exp"]}});
    if (!player.take(coins, price)) return now.code(noCoin);
    int exp = (*orb)["exp"].get<int>() + food;
    // Pays for level after level and keeps the rest: 280 against needs of 100 and 150 gives two
    // levels and leaves 30. The need is looked up afresh each time, as it changes with the level.
    for (int need; (need = rung(*orb).number("exp")) > 0 && exp >= need; exp -= need)
        (*orb)["level"] = (*orb)["level"].get<int>() + 1;
    (*orb)["exp"] = exp;
    // Copied because removing records from the bag may move the others, after which orb no longer
    // points to the right one.
    Json grownOrb = *orb;
    for (int id : now.in.at("ids"))
        Player::remove(player.props, id);
    now.reply({{"code", grown}, {"level", grownOrb["level"]}, {"exp", grownOrb["exp"]}});
}

void openBag(Exchange& now) {
    int tab = now.number("tab"), line = now.number("line");
    Player& player = now.player();
    if ((tab != equipment && tab != Tab::props && tab != materials) || line != player.slots(tab) / 8 + 1) return now.code(127);
    if (!player.take(diamonds, findRow("bags", {{"id", line}}).number("price", 10))) return now.code(1);
    player.open(tab, line * 8);
    now.reply({{"code", 0}, {"tab", tab}, {"bags", line * 8}});
}

void sell(Exchange& now) {
    Player& player = now.player();
    int worth = 0;
    for (int id : now.in.at("ids")) {
        Json* item = Player::find(player.props, id);
        Json* piece = Player::find(player.equip, id);
        // The whole sale is refused if one id is unknown or belongs to a piece still worn; nothing
        // has been removed by then.
        if (!item && (!piece || (*piece)["equip"] != 0)) return now.code(1);
        const Json& sold = item ? *item : *piece;
        // Things from the bag go as a whole pile, a piece of equipment counts once.
        worth += goodsRow(sold["type"]).number("Price") * (item ? sold["pile"].get<int>() : 1);
    }
    for (int id : now.in.at("ids")) {
        Player::remove(player.props, id);
        Player::remove(player.equip, id);
    }
    player.give(coins, worth);
    now.code(0);
}

}  // namespace

// Binds message numbers to handlers; a handler not listed here cannot be reached from elsewhere,
// as they are local to this unit.
const Answers itemAnswers{
    {13003, equip}, {13005, strengthen}, {13006, tellCooling},   {13010, embed},   {13011, unembed}, {13012, forge},
    {13021, buy},   {13022, drawOrb},    {13024, showOrbLadder}, {13025, swallow}, {13027, openBag}, {13028, sell},
};

}  // namespace sandbox
