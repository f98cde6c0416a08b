#pragma once

#include "sandbox/server/Fighter.h"
#include "sandbox/server/Luck.h"
#include "sandbox/server/Wire.h"

#include <set>

namespace sandbox {

// A battle that the server fights out and writes down for the client to replay: round after round, everyone who stands
// acts once, with the skills of the design tables.
//
// Eight of the ten properties meet in pairs: puncture and defence, hit and dodge, crit and anti-crit, and the force of
// a critical hit and toughness.
class Fight {
public:
    // Fights it to the end. Of two on one seat, the one who is named first takes part.
    Fight(Luck random, std::initializer_list<Fighters> teams);

    bool won() const { return stands(ownSide) && !stands(enemySide); }
    int stars() const;                                // none for a defeat; a win has three, less one for each fallen hero
    Json start() const;                               // battleHeroesVo
    const Json& actions() const { return _actions; }  // BattleVo

private:
    // As the tables and the records number them.
    enum Place { oneFoe = 1, woundedFriend, allFoes, columnOfFoes, fallenFriend, blessing };
    enum Buff { brave = 7, swift, guarded, poisoned, stunned };
    enum State { critical = 1, dodged = 2, revived = 4, healed = 8 };

    // What is done in one action. With its first values it is a plain blow.
    struct Move {
        int skill = 0;
        Place place = oneFoe;
        double strength = 1;  // times the attack
        int buff = 0, turns = 0;
        bool great = false;
        int wakesBelow = 0;  // percent of health; a great skill without it comes with death
    };

    struct Unit : Fighter {
        int hp = 0;
        std::vector<Move> moves{};
        std::map<int, int> buffs{};  // how many of its turns each lasts
        std::set<int> spent{};       // skills that come once in a fight
        bool hasRisen = false;

        bool has(Buff buff) const { return buffs.contains(buff); }
        int healthPercent() const { return static_cast<int>(100LL * hp / values.hp); }
    };
    using Units = std::vector<Unit*>;

    static Move moveOf(int skill);
    bool stands(Side side) const;
    bool over() const { return !stands(ownSide) || !stands(enemySide); }
    bool chance(double share) { return _random(1000) < share * 1000; }

    void takeTurn(Unit& actor);
    Move choose(Unit& actor);
    bool unleashGreatSkill();
    Units aim(Unit& actor, const Move& move);
    Units aimAtFoes(const Unit& actor, Place place);
    void perform(Unit& actor, const Move& move);
    bool dodges(const Unit& target, const Unit& actor);
    static double buffFactor(const Unit& actor, const Unit& target);
    int strike(const Unit& actor, Unit& target, const Move& move);
    int aid(const Unit& actor, Unit& target, const Move& move);
    static Json buffsOf(const Unit& unit);

    Luck _random;
    std::vector<Unit> _units;
    Json _actions = Json::array();
    int _round = 0;
};

}  // namespace sandbox
