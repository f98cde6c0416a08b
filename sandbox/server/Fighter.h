#pragma once

#include "sandbox/server/Rows.h"

namespace sandbox {

struct Player;

// A seat is its side's number and a cell: 1 to 3 are the front column, 7 to 9 the last.
enum Side { ownSide = 10, enemySide = 20 };
constexpr int cellsASide = 9;

// A hero or a monster as it enters a fight.
struct Fighter {
    struct Values {
        int attack, hp, defend, puncture, hit, dodge, crit, critPercentage, anitCrit, toughness;
    };
    enum class Trait {
        none,
        sweeps,  // its plain blow hits a whole column
        rises,   // stands up again, once
    };

    int type = 0, seat = 0, level = 1, job = 0;
    int weapon = 0;  // the type of the one that is worn
    int power = 0;
    Values values{};
    std::vector<int> skills;
    Trait trait = Trait::none;

    Side side() const { return seat < enemySide ? ownSide : enemySide; }
    int cell() const { return seat - side(); }
    int column() const { return (cell() - 1) / 3; }
    int row() const { return (cell() - 1) % 3; }
};

using Fighters = std::vector<Fighter>;

Fighters formationOf(const Player& player, Side side);
Fighters monstersOf(const Row& stage);
Fighters helpersOf(const Row& stage);  // the heroes that a stage lends

}  // namespace sandbox
