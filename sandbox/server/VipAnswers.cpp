/*
 * Credits payments and hands out what depends on them. A payment arrives as a client's signed
 * receipt in `credit` or as an order string in `creditOrder`; both look up the pack, let
 * `isFirstUse` note the payment and then call `deliver`. That adds to the player's `charged`
 * total, from which the VIP level and the gift for the first charge follow. Claimed gifts are
 * marked in `ever` or `today`.
 */
#include "sandbox/server/Charging.h"
#include "sandbox/server/Exchange.h"

#include <algorithm>

// Charging and what it brings.
namespace sandbox {
namespace {

// What a claim of the gift for the first charge would come to.
Claim firstChargeState(Player& player) {
    if (player.ever["firstCharge"]) return alreadyTaken;
    // `taken` here means that a claim would succeed; `takeFirstCharge` goes on only with this
    // state.
    return player.charged ? taken : nothingThere;
}

void takeFirstCharge(Exchange& now) {
    Player& player = now.player();
    if (Claim state = firstChargeState(player); state != taken) return now.code(state);
    for (const Row& row : allRows("first_pay")) {
        auto hero = row.groups("num");
        // A row without groups in `num` gives a plain item; otherwise the first group names a
        // hero.
        if (hero.empty())
            player.give(row.number("tid"), row.number("num"));
        else
            player.give(aHero, hero[0][0], hero[0].back());
    }
    player.ever["firstCharge"] = 1;
    now.code(taken);
}

void showVip(Exchange& now) {
    Player& player = now.player();
    Row row = player.vipRow();
    now.reply({{"lev", player.base["viplev"]},
               {"diamond", player.charged},
               {"chattime", row.number("chat", 10)},
               {"prize", player.today["vipPrize"]},
               {"fast", row.number("fast", 10)},
               {"tired", player.today["stamina"]},
               {"coli_buy", player.today["pvpChances"]}});
}

void takeVipPrize(Exchange& now) {
    enum { given, givenToday };
    Player& player = now.player();
    if (player.today["vipPrize"]) return now.code(givenToday);
    int tier = player.vipRow().number("dayPrize");
    Row gift = findRow("vip_dayReward", {{"id", tier}});
    // Without a gift for this tier the claim is refused and the day is not marked as used.
    if (!gift) return now.refuse();
    player.givePrize(gift.text("prize"));
    player.today["vipPrize"] = 1;
    now.code(given);
}

// Every level that the charged diamonds reach brings its gift.
void raiseVipLevel(Player& player) {
    for (const Row& row : allRows("vip")) {
        int level = row.number("id") - 1;
        // Relies on rows in rising order. At level 0 with 500 charged, rows asking 100 and 500
        // bring levels 1 and 2 with both gifts, while one asking 1000 is passed over.
        if (level <= player.base["viplev"] || player.charged < row.number("diamond")) continue;
        player.base["viplev"] = level;
        player.givePrize(findRow("vip_reward", {{"id", row.number("reward")}}).text("prize"));
    }
}

void deliver(Player& player, const Row& pack) {
    constexpr int month = 30;
    player.give(diamonds, pack.number("diamond"));
    // Must precede `raiseVipLevel`, which compares this total with the table.
    player.charged += pack.number("diamond");
    player.base["firstpay"] = 1;
    raiseVipLevel(player);
    // Days add up: a second card bought with 12 days left makes 42.
    if (pack.number("mcard")) player.ever["monthCardDays"] += month;
}

// Notes a payment for the player. False when it was credited before, to whomever.
bool isFirstUse(Server& server, Player& player, const std::string& receipt) {
    auto has = [&receipt](const auto& entry) { return entry.second->receipts.contains(receipt); };
    // The insertion runs only when no player has the receipt, so the test also does the noting.
    return std::ranges::none_of(server.players(), has) && player.receipts.insert(receipt).second;
}

// A receipt is signed with the server that the player chose, and counts once. The store's order begins with the product.
void credit(Exchange& now) {
    enum { done, handled, refused };
    Player& player = now.player();
    std::string receipt = now.in.at("receipt"), rand = std::to_string(now.number("rand"));
    std::string signedText = now.server.options().signingKey + player.account + rand;
    // The request does not say which server was chosen, so the signature is compared for each one
    // in the settings.
    bool genuine = std::ranges::any_of(
        settings::servers, [&](int server) { return now.in.at("signature") == md5(std::to_string(server) + signedText); });
    // `atoi` stops at the first character that is no digit, so "12-345" means product 12.
    Row pack = findRow("diamond_shop", {{"shopid", atoi(receipt.c_str())}});
    // Comes before `isFirstUse`, so a refused receipt is not noted as used.
    if (!genuine || !pack) return now.code(refused);
    if (!isFirstUse(now.server, player, receipt)) return now.code(handled);
    deliver(player, pack);
    now.code(done);
    now.push("SVipSend");
}

}  // namespace

void creditOrder(Server& server, const std::string& order) {
    constexpr int prepaidCard = 0, worthOfCard = 2;  // an order by card names no pack; it is worth this one
    int product = 0, id = 0;
    // Takes the first number as the product, skips the second and one character, then reads the
    // player's id: "3-77-x1234" gives 3 and 1234. Nine digits at most keep each number within an
    // `int`.
    if (sscanf(order.c_str(), "%9d-%*9d-%*c%9d", &product, &id) != 2) return;
    Player* player = server.player(id);
    Row pack = findRow("diamond_shop", {{"shopid", product == prepaidCard ? worthOfCard : product}});
    // `isFirstUse` stands last because it notes the order, which must not happen for an unknown
    // player or pack.
    if (!player || !pack || !isFirstUse(server, *player, order)) return;
    deliver(*player, pack);
    player->deeds.add(Deed::charge);
    server.push("SVipSend", Json::object(), player);
    followGoals(server, *player);
}

// Each call uses up one paid day and gives that day's diamonds; without days left it does nothing.
void payMonthCard(Player& player) {
    int& daysLeft = player.ever["monthCardDays"];
    if (daysLeft == 0) return;
    --daysLeft;
    player.give(diamonds, allRows("mcard").at(0).number("today"));
}

// clang-format off
const Answers vipAnswers{
    {"CDiamondshop", credit},
    {"CFirstPayStart", [](Exchange& now) { now.code(firstChargeState(now.player())); }},
    {"CFirstPayPrize", takeFirstCharge},
    {"CVipInfo", showVip},
    {"CVipPrize", takeVipPrize},
};
// clang-format on

}  // namespace sandbox
