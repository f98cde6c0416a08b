/*
 * Lists a team as JSON in the team's own order; an empty team gives an empty array, not null.
 */
#include "sandbox/server/Rivals.h"

namespace sandbox {

Json rivalMessages(const Fighters& team) {
    Json units = Json::array();
    for (const Fighter& foe : team)
        units.push_back(
            {{"type", foe.type}, {"level", foe.level}, {"hp", foe.values.hp}, {"seat", foe.seat}, {"weapon", foe.weapon}});
    return units;
}

}  // namespace sandbox
