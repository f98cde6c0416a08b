#pragma once
#include "game/tables/Forging.h"

// What it takes to compose an orb: several of the same kind one grade lower. One row of the table serves a whole grade.
struct OrbRecipe {
    explicit OrbRecipe(const Goods& kind);

    int lowerType = 0, held = 0;
    int needed = 0;  // 0 when the table has no such row
    int price = 0, successRate = 0;

    bool isReady() const { return needed > 0 && held >= needed; }
    std::string successRateText() const { return std::to_string(successRate) + "%"; }
};
