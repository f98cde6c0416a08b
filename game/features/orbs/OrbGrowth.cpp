/*
 * Works out from the level table how far food takes an orb, carrying surplus experience from level
 * to level.
 */
#include "game/features/orbs/OrbGrowth.h"

bool OrbGrowth::canGrow(int level, int quality) {
    auto step = row(level, quality);
    return step && step->exp > 0;
}

OrbGrowth OrbGrowth::of(int level, int quality, int exp, int food) {
    OrbGrowth growth{.level = level, .needed = row(level, quality)->exp, .own = exp, .added = food};
    while (growth.own + growth.added >= growth.needed && canGrow(growth.level + 1, quality)) {
        // With 80 of 100 and food of 150, the level rises and 130 is left as added, while own
        // starts again at 0.
        growth.added += growth.own - growth.needed;
        growth.own = 0;
        ++growth.level;
        growth.needed = row(growth.level, quality)->exp;
    }
    growth.isBeyond = growth.own + growth.added > growth.needed;
    return growth;
}
