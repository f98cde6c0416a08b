#include "sandbox/server/Exchange.h"

// Drawing and feeding magic orbs.
namespace sandbox {
namespace {

constexpr int orbSort = 4;

bool isOrb(const Row& row) { return row.number("tab") == Tab::props && row.number("sort") == orbSort; }

void showOrbLadder(Exchange& now) {
    Json levels = Json::array();
    for (int level = 1; level <= 5; ++level)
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
        if (isOrb(row) && row.number("quality") == level) types.push_back(row.number("type"));
    if (types.empty() || !player.ladder.contains(level)) return now.code(closed);
    if (player.full(types.back())) return now.code(full);
    int currency = price.number("coinType", diamonds);
    if (!player.take(currency, price.number("coinCount"))) return now.code(currency == coins ? noCoin : noDiamond);
    player.give(types[static_cast<size_t>(now.server.random(static_cast<int>(types.size())))], 1);
    if (level > 1) player.ladder.erase(level);
    int opened = level < 5 && now.server.random(100) < 50 ? level + 1 : 1;
    player.ladder.insert(opened);
    const Json orb = player.props.back();
    now.reply({{"code", drawn}, {"level", opened}, {"id", orb["id"]}, {"type", orb["type"]}});
}

void swallow(Exchange& now) {
    enum { grown, cannotGrow, noFood, noCoin = 4 };
    Player& player = now.player();
    Json* orb = Player::find(player.props, now.number("id"));
    auto rung = [](const Json& item) {
        return findRow("jewel_lev", {{"level", item["level"]}, {"quality", goodsRow(item["type"]).number("quality")}});
    };
    int price = 0, food = 0;
    for (int id : now.in.at("ids")) {
        Json* eaten = Player::find(player.props, id);
        if (!eaten || eaten == orb || !isOrb(goodsRow((*eaten)["type"]))) return now.code(noFood);
        price += rung(*eaten).number("coin");
        food += rung(*eaten).number("provide");
    }
    if (!orb || !isOrb(goodsRow((*orb)["type"])) || !food) return now.code(noFood);
    if (!rung(*orb).number("exp")) return now.reply({{"code", cannotGrow}, {"level", (*orb)["level"]}, {"exp", (*orb)["exp"]}});
    if (!player.take(coins, price)) return now.code(noCoin);
    for (int id : now.in.at("ids"))
        Player::remove(player.props, id);
    now.pushNews();  // the costs only: the client learns of the growth from the reply

    orb = Player::find(player.props, now.number("id"));
    int exp = (*orb)["exp"].get<int>() + food;
    for (int need; (need = rung(*orb).number("exp")) > 0 && exp >= need; exp -= need)
        (*orb)["level"] = (*orb)["level"].get<int>() + 1;
    (*orb)["exp"] = rung(*orb).number("exp") > 0 ? exp : 0;
    player.settled();
    now.reply({{"code", grown}, {"level", (*orb)["level"]}, {"exp", (*orb)["exp"]}});
}

}  // namespace

// clang-format off
const Answers orbAnswers{
    {13022, drawOrb},
    {13024, showOrbLadder},
    {13025, swallow},
};
// clang-format on

}  // namespace sandbox
