#include "sandbox/server/Rivals.h"

namespace sandbox {

Json message(const Fighters& team) {
    Json units = Json::array();
    for (const Fighter& foe : team)
        units.push_back(
            {{"type", foe.type}, {"level", foe.level}, {"hp", foe.values.hp}, {"seat", foe.seat}, {"weapon", foe.weapon}});
    return units;
}

void fought(Exchange& now, bool won) {
    if (now.player().onLadder) return foughtOnLadder(now, won);
    foughtInArena(now, won);
}

}  // namespace sandbox
