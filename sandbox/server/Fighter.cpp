/*
 * Builds the fighters that enter a battle, from the player's seated heroes or from a stage's lists
 * of monsters and lent heroes. Both ways end in fighterOf, which joins the table row, the seat and
 * the ten values; heroes bring values of their own, the others take them from the monster table.
 */
#include "sandbox/server/Fighter.h"

#include "sandbox/server/Player.h"
#include "sandbox/tables/Parts.h"

namespace sandbox {
namespace {

Fighter::Trait traitOf(int look) {
    std::string trait = findRow("traits", {{"look", look}}).text("trait");
    if (trait == "sweeps") return Fighter::Trait::sweeps;
    return trait == "rises" ? Fighter::Trait::rises : Fighter::Trait::none;
}

// `own` are his ten values in their usual order.
Fighter fighterOf(const Row& row, int seat, const std::vector<int>& own) {
    Fighter fighter;
    fighter.type = row.number("type");
    fighter.seat = seat;
    fighter.job = row.number("job");
    fighter.trait = traitOf(row.number("show"));
    // The order must be that of Fighter::Values, since nothing but the position tells the numbers
    // apart.
    fighter.values = {own[0], own[1], own[2], own[3], own[4], own[5], own[6], own[7], own[8], own[9]};
    // Reckoned from the ten values as they came, before the skills add health.
    fighter.power = static_cast<int>(std::ceil(powerOf(own)));

    double health = 1;
    for (const char* column : {"skill1", "skill2", "skill3"}) {
        Row skill = findRow("skill", {{"id", row.number(column)}});
        if (!skill) continue;
        fighter.skills.push_back(skill.number("id"));
        double more = 0;
        // Shares add up instead of multiplying: two skills with 0.25 each turn 1000 health into
        // 1500.
        if (sscanf(skill.text("cmd").c_str(), "add_hp,%lf", &more) == 1) health += more;
    }
    fighter.values.hp = static_cast<int>(fighter.values.hp * health);
    return fighter;
}

Fighters listedIn(const Row& stage, const char* column, Side side) {
    Fighters all;
    for (const auto& typeAndCell : stage.groups(column)) {
        Row row = findRow("monster", {{"type", typeAndCell[0]}});
        std::vector<int> own;
        for (const char* property : values)
            own.push_back(row.number(property));
        // Cell 5 of the enemy side becomes seat 25.
        all.push_back(fighterOf(row, side + typeAndCell[1], own));
    }
    return all;
}

}  // namespace

Fighters formationOf(const Player& player, Side side) {
    Fighters all;
    for (const Json& hero : player.heroes) {
        int seat = hero["seat"];
        if (!seat) continue;
        // Heroes keep seats of the own side; as an enemy the one on 13 moves to 13 - 10 + 20 = 23.
        Fighter fighter = fighterOf(findRow("hero", {{"type", hero["type"]}}), seat - ownSide + side, player.valuesOf(hero));
        fighter.level = hero["level"];
        // Without a weapon found the type stays 0.
        if (const Json* weapon = Player::find(player.equip, hero["seat1"])) fighter.weapon = (*weapon)["type"];
        all.push_back(fighter);
    }
    return all;
}

Fighters monstersOf(const Row& stage) { return listedIn(stage, "monsters", enemySide); }

Fighters helpersOf(const Row& stage) { return listedIn(stage, "help_hero", ownSide); }

}  // namespace sandbox
