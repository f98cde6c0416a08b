/*
 * Fights a whole battle in the constructor and keeps a record of each action; the public methods
 * afterwards only read the result. A turn goes from takeTurn through choose, which picks a move,
 * to perform, which aims it and applies strike to foes or aid to friends. After each action the
 * great skills that have become due are played out. Health of 0 means fallen, and the units stay
 * in their list until the end, so that they can be raised and counted.
 */
#include "sandbox/server/Fight.h"

#include <algorithm>
#include <cmath>

namespace sandbox {
namespace {

constexpr int mostRounds = 30;  // who has not won by then has lost
constexpr int assassinJob = 5, priestJob = 6;
constexpr int wakingSkill = 3, dyingSkill = 6;  // the types of the great skills
constexpr int woundedPercent = 70;              // below it a healer helps

// Rolled for one skill after the other: of two usable ones the first comes with 0.3, the second
// with 0.7 * 0.3 = 0.21.
constexpr double skillChance = 0.3;
constexpr double sweepStrength = 0.7, healStrength = 1.2;
constexpr double risenHealth = 0.3;

// What the one of two opposed properties brings when it far outweighs the other.
constexpr double mostAbsorbed = 0.5, mostDodged = 0.25, mostCritical = 0.35;
constexpr double leastCriticalFactor = 1.25, mostCriticalFactor = 2.25;

constexpr int luckPercent = 10;  // by which a blow may be weaker or stronger

// How much a buff changes, as a share.
double sizeOf(int buff) { return findRow("buffs", {{"id", buff}}).real("percent") / 100; }

// From 0 towards 1. Small values count for little, even against none.
double outweighs(int value, int opposed) {
    // The ballast also keeps the divisor above 0 when both values are 0. 80 against 0 gives 0.8,
    // 80 against 100 gives 0.4.
    constexpr double ballast = 20;
    return value / (value + opposed + ballast);
}

}  // namespace

Fight::Fight(Luck random, std::initializer_list<Fighters> teams) : _random(std::move(random)) {
    for (const Fighters& team : teams) {
        for (const Fighter& fighter : team) {
            if (std::ranges::count(_units, fighter.seat, &Unit::seat) > 0) continue;
            _units.push_back({fighter, fighter.values.hp});
            std::ranges::transform(fighter.skills, std::back_inserter(_units.back().moves), moveOf);
        }
    }
    // The sides take turns, cell by cell.
    std::ranges::sort(_units, {}, [](const Unit& unit) { return std::pair(unit.cell(), unit.side()); });
    // With an empty side the fight is over before the first round and leaves no actions.
    for (_round = 1; _round <= mostRounds && !over(); ++_round) {
        for (Unit& unit : _units) {
            if (unit.hp > 0 && !over()) takeTurn(unit);
        }
    }
}

int Fight::stars() const {
    constexpr int most = 3;
    // Three stars less the fallen, but at least one: a win with four fallen still has one star.
    auto fallen = std::ranges::count_if(_units, [](const Unit& unit) { return unit.side() == ownSide && unit.hp == 0; });
    return won() ? std::max(1, most - static_cast<int>(fallen)) : 0;
}

Json Fight::start() const {
    Json all = Json::array();
    for (const Unit& unit : _units)
        all.push_back({{"pos", unit.seat}, {"hp", unit.values.hp}, {"power", unit.power}});
    return all;
}

Fight::Move Fight::moveOf(int skill) {
    Row row = findRow("skills", {{"id", skill}});
    Move move{.skill = skill,
              .place = static_cast<Place>(row.number("place")),
              .strength = row.real("percent") / 100,
              .great = row.number("type") == wakingSkill || row.number("type") == dyingSkill};
    // A text that does not match leaves the zeros. "wake30" sets 30; a great skill that keeps 0
    // waits for its owner's death.
    sscanf(row.text("trigger").c_str(), "wake%d", &move.wakesBelow);
    sscanf(row.text("cmd").c_str(), "set_buff,%d,%d", &move.buff, &move.turns);
    return move;
}

bool Fight::stands(Side side) const {
    return std::ranges::any_of(_units, [side](const Unit& unit) { return unit.side() == side && unit.hp > 0; });
}

// A buff is worn down by the turns of its bearer, and is gone when he begins the one after its last.
void Fight::takeTurn(Unit& actor) {
    // Spent buffs go before the rest are worn down, so a buff still works in the turn that brings
    // it to 0. A stun of 1 turn thus costs exactly one turn: it drops to 0, is still found below,
    // and is erased at the next turn.
    std::erase_if(actor.buffs, [](const auto& buff) { return buff.second == 0; });
    for (auto& [buff, turns] : actor.buffs)
        --turns;
    if (actor.has(stunned)) return;
    perform(actor, choose(actor));
    // Drained until nothing is due, since one great skill may wound or fell somebody and so wake
    // another. Once a side has fallen no more of them come, not even that of the last one to fall.
    while (!over() && unleashGreatSkill()) {}
}

Fight::Move Fight::choose(Unit& actor) {
    for (const Move& move : actor.moves) {
        bool pointless = move.place == blessing && actor.buffs.contains(move.buff);
        // An empty aim passes the skill over, so a raising skill is not used up while nobody has
        // fallen.
        if (move.great || pointless || actor.spent.contains(move.skill) || aim(actor, move).empty()) continue;
        if (move.place == fallenFriend) actor.spent.insert(move.skill);
        // Raising the fallen needs no luck; the other skills do.
        if (move.place == fallenFriend || chance(skillChance)) return move;
    }
    Move heal{.place = woundedFriend, .strength = healStrength};
    if (actor.job == priestJob && !aim(actor, heal).empty()) return heal;
    if (actor.trait == Fighter::Trait::sweeps) return {.place = columnOfFoes, .strength = sweepStrength};
    return {};
}

// A great skill does not wait for its owner's turn: it comes once, as soon as he is wounded enough or has fallen.
bool Fight::unleashGreatSkill() {
    for (Unit& unit : _units) {
        for (const Move& move : unit.moves) {
            bool due = move.wakesBelow ? unit.hp > 0 && unit.healthPercent() < move.wakesBelow : unit.hp == 0;
            // The insertion stands last, so a skill is marked as spent only when it is great and
            // due. That mark also ends the loop in takeTurn.
            if (!move.great || !due || !unit.spent.insert(move.skill).second) continue;
            perform(unit, move);
            return true;
        }
    }
    return false;
}

Fight::Units Fight::aim(Unit& actor, const Move& move) {
    if (move.place == oneFoe || move.place == allFoes || move.place == columnOfFoes) return aimAtFoes(actor, move.place);
    Units friends;
    for (Unit& unit : _units) {
        // Takes the fallen for a raising move and the standing for any other.
        if (unit.side() == actor.side() && (unit.hp == 0) == (move.place == fallenFriend)) friends.push_back(&unit);
    }
    // A great skill reaches all of these friends, whatever the choices below would say.
    if (move.great || friends.empty()) return friends;
    if (move.place == fallenFriend) return {friends.front()};
    if (move.place == blessing) {
        if (actor.job != priestJob) return {&actor};
        return {std::ranges::max(friends, {}, [](Unit* unit) { return unit->values.attack; })};
    }
    // Nobody below the limit gives an empty list, by which choose knows that healing is pointless.
    Unit* weakest = std::ranges::min(friends, {}, &Unit::healthPercent);
    return weakest->healthPercent() < woundedPercent ? Units{weakest} : Units{};
}

// A blow goes to the foremost column, there to the nearest row. Assassins begin at the back.
Fight::Units Fight::aimAtFoes(const Unit& actor, Place place) {
    Units foes;
    for (Unit& unit : _units) {
        if (unit.side() != actor.side() && unit.hp > 0) foes.push_back(&unit);
    }
    if (place == allFoes || foes.empty()) return foes;
    Unit* first = std::ranges::min(foes, {}, [&actor](Unit* foe) {
        // Columns count from 0 at the front, so the minus puts the last one first. From row 1,
        // with foes in cells 3 and 5, others strike cell 3 and an assassin cell 5.
        return std::pair(actor.job == assassinJob ? -foe->column() : foe->column(), std::abs(foe->row() - actor.row()));
    });
    if (place == oneFoe) return {first};
    std::erase_if(foes, [first](Unit* foe) { return foe->column() != first->column(); });
    return foes;
}

void Fight::perform(Unit& actor, const Move& move) {
    Json outcomes = Json::array();
    for (Unit* target : aim(actor, move)) {
        int state = target->side() == actor.side() ? aid(actor, *target, move) : strike(actor, *target, move);
        // Noted right after the target's own outcome, so the record holds the health and buffs
        // that this action left him.
        outcomes.push_back({{"id", target->seat}, {"hp", target->hp}, {"state", state}, {"buffid", buffsOf(*target)}});
    }
    if (move.buff == swift) actor.buffs[swift] = move.turns;  // it comes with a blow, but to him who deals it
    _actions.push_back(
        {{"bout", _round}, {"sponsor", actor.seat}, {"buffid", buffsOf(actor)}, {"targets", outcomes}, {"skill", move.skill}});
}

bool Fight::dodges(const Unit& target, const Unit& actor) {
    double share = mostDodged * outweighs(target.values.dodge, actor.values.hit);
    if (target.has(swift)) share += sizeOf(swift);
    // With a share of 0.2 the rolls from 800 up are dodged.
    return !chance(1 - share);
}

double Fight::buffFactor(const Unit& actor, const Unit& target) {
    double factor = 1;
    if (actor.has(brave)) factor *= 1 + sizeOf(brave);
    if (target.has(guarded)) factor *= 1 - sizeOf(guarded);
    if (target.has(poisoned)) factor *= 1 + sizeOf(poisoned);
    return factor;
}

// Gives the target's `State`. Great skills never miss.
int Fight::strike(const Unit& actor, Unit& target, const Move& move) {
    const Fighter::Values& own = actor.values;
    const Fighter::Values& other = target.values;
    if (!move.great && dodges(target, actor)) return dodged;

    int state = 0;
    // The roll runs from 0 to 20, so the factor runs from 0.90 to 1.10.
    double luck = (100 - luckPercent + _random(2 * luckPercent + 1)) / 100.0;
    // Defence 60 against puncture 20 outweighs by 0.6 and absorbs 0.3: attack 200 at strength 1.5
    // and even luck deals 210.
    double damage = own.attack * move.strength * luck * (1 - mostAbsorbed * outweighs(other.defend, own.puncture));
    if (chance(mostCritical * outweighs(own.crit, other.anitCrit))) {
        state = critical;
        // A force of 30 against toughness 50 outweighs by 0.3 and gives the factor 1.55.
        damage *= std::lerp(leastCriticalFactor, mostCriticalFactor, outweighs(own.critPercentage, other.toughness));
    }
    damage *= buffFactor(actor, target);
    // A blow that lands takes at least 1, and health stops at 0, which the tests for the fallen
    // compare with.
    target.hp = std::max(0, target.hp - std::max(1, static_cast<int>(damage)));

    if (move.buff == poisoned || move.buff == stunned) target.buffs[move.buff] = move.turns;
    if (target.hp > 0) return state;
    // The fallen lose their buffs, also the one just set, so whoever is raised starts without
    // them.
    target.buffs.clear();
    if (target.trait != Fighter::Trait::rises || target.hasRisen) return state;
    target.hasRisen = true;
    // Rounded up, so that even the smallest full health leaves him standing. As he has health
    // again, his skill for death is not due.
    target.hp = static_cast<int>(std::ceil(other.hp * risenHealth));
    return revived;
}

int Fight::aid(const Unit& actor, Unit& target, const Move& move) {
    if (move.place == blessing) {
        target.buffs[move.buff] = move.turns;
        return 0;
    }
    if (move.place == fallenFriend) {
        target.hp = static_cast<int>(std::ceil(target.values.hp * risenHealth));
        return revived;
    }
    // Healing goes by the healer's attack and stops at full health.
    target.hp = std::min(target.values.hp, target.hp + static_cast<int>(actor.values.attack * move.strength));
    return healed;
}

Json Fight::buffsOf(const Unit& unit) {
    Json ids = Json::array();
    for (auto [buff, turns] : unit.buffs)
        ids.push_back(buff);
    return ids;
}

}  // namespace sandbox
