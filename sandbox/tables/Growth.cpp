/*
 * Fills exp, heroPrice and jewel_lev from formulas alone; no written table is read. Where a sum
 * runs along, a row is added first and the sum raised after it, so a row tells what came before
 * its level.
 */
#include "sandbox/tables/Parts.h"

namespace {
constexpr int highestLevel = 100;

// Experience for each level, and the potions that a dismissed hero leaves.
void addLevels(Tables& to) {
    auto& levels = to["exp"] = {"id", "exp", "exp_sum", "item"};
    int sum = 0;
    for (int level = 1; level <= highestLevel; ++level) {
        int needed = experienceAt(level);
        std::string left;
        int rest = sum * 6 / 10;
        // Largest potion first, each taking what it can of the rest. A sum of 30000 leaves 18000,
        // thus {203,2}{202,1}; a remainder below 500 is lost.
        for (auto [potion, gives] : {std::pair{204, 30000}, {203, 8000}, {202, 2000}, {201, 500}}) {
            if (rest >= gives) left += fmt::format("{{{},{}}}", potion, rest / gives);
            rest %= gives;
        }
        levels.add(level, needed, sum, left);
        sum += needed;
    }
}

void addPrices(Tables& to) {
    auto& prices = to["heroPrice"] = {"rarity", "quality", "price", "type"};
    for (int rarity = 1; rarity <= 4; ++rarity)
        for (int quality = 1; quality <= 7; ++quality) {
            // Rarity 2 costs 54000 of type 1 at quality 3, but 160 of type 2 at quality 4.
            bool coins = rarity + quality < 6;
            prices.add(rarity, quality, coins ? 3000 * rarity * quality * quality : 20 * rarity * quality, coins ? 1 : 2);
        }
}

// What orbs need for a level, and give when another one swallows them.
void addOrbLevels(Tables& to) {
    auto& levels = to["jewel_lev"] = {"level", "quality", "exp", "coin", "provide"};
    constexpr int top = 10;
    for (int quality = 1; quality <= 5; ++quality) {
        int swallowed = 10 * quality * quality;
        for (int level = 1; level <= top; ++level) {
            int needed = 20 * quality * level * level;
            levels.add(level, quality, level < top ? needed : 0, 20 * quality * level, swallowed);
            // Half of each cost passes on: for quality 1 the levels 1 to 3 provide 10, 20 and 60.
            swallowed += needed / 2;
        }
    }
}
}  // namespace

void addGrowth(const Tables&, Tables& to) {
    addLevels(to);
    addPrices(to);
    addOrbLevels(to);
}
