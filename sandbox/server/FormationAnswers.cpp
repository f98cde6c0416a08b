/*
 * Seats the player's heroes as the client asks, or refuses the whole request and changes nothing.
 */
#include "sandbox/server/Exchange.h"

// Where the heroes stand in a fight.
namespace sandbox {
namespace {

void arrange(Exchange& now) {
    enum { accepted, refused };
    constexpr int firstSeat = ownSide + 1, lastSeat = ownSide + cellsASide;
    Player& player = now.player();
    // All places are checked before the first seat changes, so a bad one cannot leave half a
    // formation.
    for (const Json& place : now.in.at("heroes")) {
        bool isOwnSeat = place["position"] >= firstSeat && place["position"] <= lastSeat;
        if (!player.hero(place["id"]) || !isOwnSeat) return now.reply({{"status", refused}});
    }
    // Heroes whom the request does not name end up without a seat.
    for (Json& hero : player.heroes)
        hero["seat"] = 0;
    for (const Json& place : now.in.at("heroes"))
        (*player.hero(place["id"]))["seat"] = place["position"];
    now.settled();
    now.reply({{"status", accepted}});
}

}  // namespace

// clang-format off
const Answers formationAnswers{
    {"CEmbattle", arrange},
};
// clang-format on

}  // namespace sandbox
