#include "sandbox/server/Exchange.h"

#include <cmath>

// The bag and the shop.
namespace sandbox {
namespace {

void buy(Exchange& now) {
    Row offer = findRow("shop", {{"id", now.number("id")}});
    int type = offer.number("type"), count = offer.number("count", 1);
    if (!offer) return now.code(127);
    if (now.player().full(type)) return now.code(3);
    if (!now.player().take(diamonds, static_cast<int>(std::ceil(count * offer.real("cost"))))) return now.code(2);
    now.player().give(type, count);
    now.code(0);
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
        if (!item && (!piece || (*piece)["equip"] != 0)) return now.code(1);
        const Json& sold = item ? *item : *piece;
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

// clang-format off
const Answers bagAnswers{
    {13021, buy},
    {13027, openBag},
    {13028, sell},
};
// clang-format on

}  // namespace sandbox
