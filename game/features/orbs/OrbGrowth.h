#pragma once
#include "game/tables/Forging.h"

// Where some more experience would take an orb, as its bar shows it.
struct OrbGrowth {
    static Ref<JewelLevData> row(int level, int quality) { return JewelLevData::JewelLevHash().getValue(joined(level, quality)); }
    static bool canGrow(int level, int quality);
    static OrbGrowth of(int level, int quality, int exp, int food);  // of an orb that can grow

    int level = 0;          // that the bar begins with; the top level has no bar, so it is at most the one below
    int needed = 0;         // the whole bar
    int own = 0;            // what the orb has of it already
    int added = 0;          // what the food brings to it
    bool isBeyond = false;  // the food is more than the top level takes
};
