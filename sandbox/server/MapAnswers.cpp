/*
 * Hands out the gifts for stages passed on the map and sells stamina for diamonds. Both handlers
 * make their checks before they give anything, so a refusal costs the player nothing.
 */
#include "sandbox/server/Exchange.h"

// What the world map asks for besides battles: its gifts and stamina.
namespace sandbox {
namespace {

void takeStageGift(Exchange& now) {
    Player& player = now.player();
    int step = player.base["tollgateprize"];
    Row gift = findRow("tollgate_prize", {{"id1", step}});
    // The next stage must lie beyond id2: with an id2 of 10, the gift opens at a next stage of 11.
    if (!gift || player.nextStage() <= gift.number("id2"))
        return now.reply({{"code", !gift ? alreadyTaken : nothingThere}, {"id", step}});
    player.giveAll(gift, "prize");
    player.base["tollgateprize"] = step + 1;
    now.reply({{"code", taken}, {"id", step + 1}});
}

void buyStamina(Exchange& now) {
    enum { done, noDiamond, full, noMoreToday = 4 };
    constexpr int portion = 100;
    Player& player = now.player();
    // A reference, so that answer sends the count as it stands after the purchase.
    int& bought = player.today["stamina"];
    int most = static_cast<int>(config("tired_max", 100));
    auto answer = [&](int code) { now.reply({{"code", code}, {"tired", player.have(stamina)}, {"num", bought}}); };
    if (player.have(stamina) >= most) return answer(full);
    if (bought >= player.vipRow().number("tired_buy")) return answer(noMoreToday);
    // Rises with each purchase of the day: 80, 110, 140 and so on.
    const int price = 50 + 30 * (bought + 1);
    if (!player.take(diamonds, price)) return answer(noDiamond);
    player.give(stamina, portion);
    // The reply carries the new stamina, so news() need not repeat it; the diamonds spent are
    // still reported.
    player.settledStamina();
    ++bought;
    answer(done);
}

}  // namespace

// clang-format off
const Answers mapAnswers{
    {"CBuy_tired", buyStamina},
    {"CGet_tollgatePrize", takeStageGift},
};
// clang-format on

}  // namespace sandbox
