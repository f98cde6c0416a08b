#include "sandbox/server/Exchange.h"

#include <algorithm>

// Charging and what it brings.
namespace sandbox {
namespace {

int firstChargeState(Player& player) { return player.ever["firstCharge"] ? 2 : player.charged ? 0 : 1; }

void takeFirstCharge(Exchange& now) {
    Player& player = now.player();
    if (int state = firstChargeState(player)) return now.code(state);
    for (const Row& row : allRows("first_pay")) {
        auto hero = row.groups("num");
        hero.empty() ? player.give(row.number("tid"), row.number("num")) : player.give(aHero, hero[0][0], hero[0].back());
    }
    player.ever["firstCharge"] = 1;
    now.code(taken);
}

void showVip(Exchange& now) {
    Player& player = now.player();
    int level = player.base["viplev"];
    Row row = findRow("vip", {{"id", level + 1}});
    now.reply({{"lev", level},
               {"diamond", player.charged},
               {"chattime", row.number("chat", 10)},
               {"prize", player.today["vipPrize"]},
               {"fast", row.number("fast", 10)},
               {"tired", player.today["stamina"]},
               {"coli_buy", player.today["pvpChances"]}});
}

void takeVipPrize(Exchange& now) {
    Player& player = now.player();
    if (player.today["vipPrize"]) return now.code(1);
    int tier = findRow("vip", {{"id", player.base["viplev"].get<int>() + 1}}).number("dayPrize");
    player.givePrize(findRow("vip_dayReward", {{"id", tier}}).text("prize"));
    player.today["vipPrize"] = 1;
    now.code(0);
}

// A receipt is signed with the server that the player chose, and counts once. The store's order begins with the product.
void credit(Exchange& now) {
    enum { done, handled, refused };
    Player& player = now.player();
    std::string receipt = now.in.at("receipt"), rand = std::to_string(now.number("rand"));
    std::string signedText = now.server.options().signingKey + player.account + rand;
    bool genuine = std::ranges::any_of(
        settings::servers, [&](int server) { return now.in.at("signature") == md5(std::to_string(server) + signedText); });
    if (!genuine || receipt.empty()) return now.code(refused);
    if (!player.receipts.insert(receipt).second) return now.code(handled);
    int bought = findRow("diamond_shop", {{"shopid", atoi(receipt.c_str())}}).number("diamond", 60);
    player.give(diamonds, bought);
    player.charged += bought;
    int level = player.base["viplev"];
    for (const Row& row : allRows("vip"))
        level = std::max(level, player.charged >= row.number("diamond") ? row.number("id") - 1 : 0);
    player.base["viplev"] = level;
    now.code(done);
    now.push("SVipSend");
}

}  // namespace

// clang-format off
const Answers vipAnswers{
    {10011, credit},
    {25032, [](Exchange& now) { now.code(firstChargeState(now.player())); }},
    {25033, takeFirstCharge},
    {35010, showVip},
    {35020, takeVipPrize},
};
// clang-format on

}  // namespace sandbox
