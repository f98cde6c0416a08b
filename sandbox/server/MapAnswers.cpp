#include "sandbox/server/Exchange.h"

// What the world map asks for besides battles: its gifts and stamina.
namespace sandbox {
namespace {

void takeStageGift(Exchange& now) {
    Player& player = now.player();
    int step = player.base["tollgateprize"];
    Row gift = findRow("tollgate_prize", {{"id1", step}});
    if (!gift || player.base["tollgateid"] <= gift.number("id2"))
        return now.reply({{"code", !gift ? alreadyTaken : nothingThere}, {"id", step}});
    for (const auto& prize : gift.groups("prize"))
        player.give(prize[0], prize[1]);
    player.base["tollgateprize"] = step + 1;
    now.reply({{"code", taken}, {"id", step + 1}});
}

void buyStamina(Exchange& now) {
    enum { done, noDiamond, full };
    Player& player = now.player();
    int& bought = player.today["stamina"];
    int most = static_cast<int>(config("tired_max", 100));
    auto answer = [&](int code) { now.reply({{"code", code}, {"tired", player.have(stamina)}, {"num", bought}}); };
    if (player.have(stamina) >= most) return answer(full);
    if (!player.take(diamonds, 50 + 30 * (bought + 1))) return answer(noDiamond);
    player.give(stamina, 100);
    player.settledStamina();
    ++bought;
    answer(done);
}

}  // namespace

// clang-format off
const Answers mapAnswers{
    {11027, buyStamina},
    {13059, takeStageGift},
};
// clang-format on

}  // namespace sandbox
