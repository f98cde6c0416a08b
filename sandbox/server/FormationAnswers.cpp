#include "sandbox/server/Exchange.h"

// Where the heroes stand in a fight.
namespace sandbox {
namespace {

void arrange(Exchange& now) {
    Player& player = now.player();
    for (const Json& place : now.in.at("heroes"))
        if (!player.hero(place["id"]) || place["position"] < 11 || place["position"] > 19) return now.reply({{"status", 1}});
    for (Json& hero : player.heroes)
        hero["seat"] = 0;
    for (const Json& place : now.in.at("heroes"))
        (*player.hero(place["id"]))["seat"] = place["position"];
    player.settled();
    now.reply({{"status", 0}});
}

}  // namespace

// clang-format off
const Answers formationAnswers{
    {14001, arrange},
};
// clang-format on

}  // namespace sandbox
