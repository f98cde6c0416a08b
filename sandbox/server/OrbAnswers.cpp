#include "sandbox/server/Exchange.h"

// Drawing and feeding magic orbs.
namespace sandbox {
namespace {

constexpr int topRung = 5;
constexpr int nextRungPercent = 50;

void showOrbLadder(Exchange& now) {
    Json levels = Json::array();
    for (int level = 1; level <= topRung; ++level)
        levels.push_back({{"level", level}, {"state", now.player().ladder.contains(level)}});
    now.reply({{"magicOrbs", levels}});
}

// Draws an orb on a rung of the ladder. That closes the rung, except the first, and may open the next.
void drawOrb(Exchange& now) {
    enum { drawn, noCoin, noDiamond, full, closed = errorCode };
    Player& player = now.player();
    int level = now.number("level");
    Row price = findRow("magicorbs", {{"level", level}});
    std::vector<int> types;
    for (const Row& row : allRows("item"))
        if (isProp(row, orbSort) && row.number("quality") == level) types.push_back(row.number("type"));
    if (types.empty() || !player.ladder.contains(level)) return now.code(closed);
    if (player.full(types.back())) return now.code(full);
    int currency = price.number("coinType", diamonds);
    if (!player.take(currency, price.number("coinCount"))) return now.code(currency == coins ? noCoin : noDiamond);
    player.give(types[now.server.anyBelow(types.size())], 1);
    if (level > 1) player.ladder.erase(level);
    int opened = level < topRung && now.server.chance(nextRungPercent) ? level + 1 : 1;
    player.ladder.insert(opened);
    const Json orb = player.props.back();
    now.reply({{"code", drawn}, {"level", opened}, {"id", orb["id"]}, {"type", orb["type"]}});
}

Json* orbInBag(Player& player, int id) {
    Json* item = Player::find(player.props, id);
    return item && isProp(goodsRow((*item)["type"]), orbSort) ? item : nullptr;
}

// What an orb needs for its next level (nothing at the top), and what it costs and gives as food.
Row growthOf(const Json& orb) {
    return findRow("jewel_lev", {{"level", orb["level"]}, {"quality", goodsRow(orb["type"]).number("quality")}});
}

void feed(Json& orb, int food) {
    int exp = orb["exp"].get<int>() + food;
    while (const int needed = growthOf(orb).number("exp")) {
        if (exp < needed) {
            orb["exp"] = exp;
            return;
        }
        exp -= needed;
        orb["level"] = orb["level"].get<int>() + 1;
    }
    orb["exp"] = 0;
}

void swallow(Exchange& now) {
    enum { grown, cannotGrow, noFood, noCoin = 4 };
    Player& player = now.player();
    const int id = now.number("id");
    const auto eatenIds = now.in.at("ids").get<std::set<int>>();
    int price = 0, food = 0;
    for (int eatenId : eatenIds) {
        const Json* eaten = orbInBag(player, eatenId);
        if (!eaten || eatenId == id) return now.code(noFood);
        price += growthOf(*eaten).number("coin");
        food += growthOf(*eaten).number("provide");
    }
    auto orb = [&] { return orbInBag(player, id); };  // it moves when others leave the bag
    auto answer = [&](int code) { now.reply({{"code", code}, {"level", orb()->at("level")}, {"exp", orb()->at("exp")}}); };
    if (!orb() || !food) return now.code(noFood);
    if (!growthOf(*orb()).number("exp")) return answer(cannotGrow);
    if (!player.take(coins, price)) return now.code(noCoin);
    for (int eatenId : eatenIds)
        Player::remove(player.props, eatenId);
    now.pushNews();  // the costs only: the client learns of the growth from the reply

    feed(*orb(), food);
    now.settled();
    answer(grown);
}

}  // namespace

// clang-format off
const Answers orbAnswers{
    {"CGetMagicOrbs", drawOrb},
    {"CMagicOrbsState", showOrbLadder},
    {"CJewelry", swallow},
};
// clang-format on

}  // namespace sandbox
