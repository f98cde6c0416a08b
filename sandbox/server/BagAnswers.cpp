/*
 * Sells goods for diamonds, opens further rows of bag cells and buys items back for coins. Each
 * handler makes its checks before it takes or gives anything, so a refused request leaves the
 * player unchanged.
 */
#include "sandbox/server/Exchange.h"

#include <cmath>

// The bag and the shop.
namespace sandbox {
namespace {

void buy(Exchange& now) {
    // noCoin is never answered, but it keeps the numbers of the codes after it.
    enum { done, noCoin, noDiamond, bagFull };
    Row offer = findRow("shop", {{"id", now.number("id")}});
    if (!offer) return now.code(errorCode);
    int type = offer.number("type"), count = offer.number("count", 1);
    if (now.player().full(type)) return now.code(bagFull);
    // Rounds up the total, not the price of one: 10 pieces at 0.25 cost 3. The room was checked
    // before, as payment is taken here.
    if (!now.player().take(diamonds, static_cast<int>(std::ceil(count * offer.real("cost"))))) return now.code(noDiamond);
    now.player().give(type, count);
    now.code(done);
}

void openBag(Exchange& now) {
    enum { done, noDiamond };
    constexpr int cellsARow = 8;
    int tab = now.number("tab"), line = now.number("line");
    Player& player = now.player();
    Row offer = findRow("bags", {{"id", line}});
    bool isBag = tab == equipment || tab == Tab::props || tab == materials;
    if (!isBag || !offer || line != player.slots(tab) / cellsARow + 1) return now.code(errorCode);
    if (!player.take(diamonds, offer.number("price"))) return now.code(noDiamond);
    player.open(tab, line * cellsARow);
    now.reply({{"code", done}, {"bags", line * cellsARow}});  // not every server names the bag
}

// Sells all or nothing. Each item must lie in the bag that is named, unworn, and have a price.
void sell(Exchange& now) {
    enum { done, notForSale };
    Player& player = now.player();
    Json& bag = now.number("tab") == equipment ? player.equip : player.props;
    // As a set, an id sent twice is sold and paid for once.
    const auto ids = now.in.at("ids").get<std::set<int>>();
    int worth = 0;
    for (int id : ids) {
        const Json* item = Player::find(bag, id);
        if (!item || item->value("equip", 0) != 0) return now.code(notForSale);
        Row goods = goodsRow((*item)["type"]);
        // One list can hold goods of several tabs, so the item's own tab is compared too.
        if (goods.number("tab") != now.number("tab") || goods.number("Price") == 0) return now.code(notForSale);
        worth += goods.number("Price") * item->value("pile", 1);
    }
    // Removal waits until every item has passed, which is what makes the sale all or nothing.
    for (int id : ids)
        Player::remove(bag, id);
    player.give(coins, worth);
    now.code(done);
}

}  // namespace

// clang-format off
const Answers bagAnswers{
    {"CShop", buy},
    {"CBags", openBag},
    {"COversellItem", sell},
};
// clang-format on

}  // namespace sandbox
