#pragma once

#include "sandbox/server/Rows.h"
#include "sandbox/server/Wire.h"

#include <functional>
#include <set>

namespace sandbox {

// A battle that the server fights out and writes down for the client to replay: turn after turn, everyone who stands
// acts once, with the skills of the design tables. Own seats are 11 to 19, the enemy's 21 to 29.
class Fight {
public:
    struct Fighter {
        int seat, hp, attack, defend, power;
        bool heals = false;
        std::vector<int> skills;

        int most = hp;
        std::map<int, int> buffs;  // the turn each ends with
        std::set<int> used;        // great skills are shown once
        int side() const { return seat / 10; }
        int column() const { return (seat % 10 - 1) / 3; }
    };

    Fight(std::function<int(int)> random, std::vector<Fighter> fighters);

    void run();
    bool won() const { return !stands(2) && stands(1); }
    int fallen(int side) const;
    const Json& actions() const { return _actions; }  // BattleVo

private:
    enum Place { target = 1, friend_, wholeSide, column, fallenFriend, blessing };  // as the tables number them
    enum State { critical = 1, dodged = 2, revived = 4, healed = 8 };

    bool stands(int side) const;
    void act(Fighter& actor);
    int choose(Fighter& actor, const std::string& trigger);
    void perform(Fighter& actor, int skill);
    std::vector<Fighter*> aim(const Fighter& actor, int place);
    Json hit(const Fighter& actor, Fighter& target, double strength);
    Json heal(const Fighter& actor, Fighter& target, int state);
    Json buffs(const Fighter& fighter) const;

    std::function<int(int)> _random;
    std::vector<Fighter> _fighters;
    Json _actions = Json::array();
    int _turn = 0;
};

}  // namespace sandbox
