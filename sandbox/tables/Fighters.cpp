/*
 * Builds the client's tables of heroes, monsters, their looks, skills and buffs from the written
 * ones. The heroes must come before the monsters, because lent heroes are read back from the
 * finished hero table. Cells go in by position, so a row has to follow the column list of its
 * table exactly. Ids tie the results together: the show cell of a fighter names a row of roleshow,
 * and the effect of a skill or buff names its sound.
 */
#include "sandbox/tables/Parts.h"

#include <cmath>

namespace {
// The place is the weapon number of a fighter, which must lie from 0 to 7 since the lookup is
// unchecked; 4 gives the sound attack_bow.
constexpr std::array weapons{"", "sword", "axe", "hammer", "bow", "staff", "dagger", "sabre"};
constexpr int plainSkill = 1;  // the type

using Cells = std::vector<std::string>;
std::string whole(double number) { return std::to_string(int(std::lround(number))); }

// The ten values of a job, many times over.
Cells valuesOf(Table::Row job, double times) {
    Cells all;
    for (auto value : values)
        all.push_back(whole(job.number(value) * times));
    return all;
}

void append(Cells& to, const Cells& more) { to.insert(to.end(), more.begin(), more.end()); }

// Nine common columns, then the names in values, then the extra ones. valuesOf yields its cells in
// the same order, so a row is made by appending the three groups in turn.
Table fighterTable(std::initializer_list<const char*> more) {
    Table table{"type", "name", "job", "weapon", "show", "size", "skill1", "skill2", "skill3"};
    table.columns.insert(table.columns.end(), values.begin(), values.end());
    table.columns.insert(table.columns.end(), more.begin(), more.end());
    return table;
}

// An offer among the mercenaries decides first, whatever the rarity. Otherwise a rarity of 3 or
// more gives the wheel, and less gives the tavern.
std::string whereFound(const Tables& from, Table::Row hero) {
    for (auto offer : from.at("mercenary"))
        if (offer.text("heroID") == hero.text("type")) return "酒馆雇佣";
    return hero.number("rarity") > 2 ? "命运之轮" : "酒馆招募";
}

// The clip that cries out the name of a hero's great skill.
std::string wordOf(const Tables& from, Table::Row hero) {
    bool great = from.at("skills").row("id", hero.text("skill3")).number("type") != plainSkill;
    return great ? "word_" + hero.text("skill3") : "";
}

void addHeroes(const Tables& from, Tables& to) {
    auto& heroes = to["hero"] = fighterTable({"rarity", "quality", "sound", "des", "get_type", "get_hard", "skillword"});
    // Rarity 1 gives the five numbers {108,108,110,110,113}, and each further rarity adds 1 to all
    // five.
    auto& stars = to["hero_star"] = {"id", "star"};
    for (auto hero : from.at("heroes")) {
        int rarity = hero.number("rarity");
        Cells row{hero.text("type"),   hero.text("name"),   hero.text("job"),   hero.text("weapon"), hero.text("type"), "100",
                  hero.text("skill1"), hero.text("skill2"), hero.text("skill3")};
        // Rarity 1 has the plain values of the job, and each further one adds a tenth: rarity 4
        // has 1.3 times as much.
        append(row, valuesOf(from.at("jobs").row("job", hero.text("job")), .9 + .1 * rarity));
        append(row, {hero.text("rarity"), std::to_string(rarity + 1), "voice_" + hero.text("voice"), hero.text("des"),
                     whereFound(from, hero), std::to_string(rarity + 1), wordOf(from, hero)});
        heroes.add(row);
        // Each star raises what the one before it has reached.
        stars.add(hero.text("type"), fmt::format("{{{0},{0},{1},{1},{2}}}", 107 + rarity, 109 + rarity, 112 + rarity));
    }
}

void addMonsters(const Tables& from, Tables& to) {
    auto& monsters = to["monster"] = fighterTable({});
    auto add = [&](int look, Table::Row one, const std::string& show, int strength, Cells own) {
        // The type comes from look and strength together, while show names the look alone, so all
        // strengths of a monster share one row of roleshow.
        Cells row{std::to_string(monsterType(look, strength)),
                  one.text("name"),
                  one.text("job"),
                  one.text("weapon"),
                  show,
                  one.text("size"),
                  one.text("skill1"),
                  "0",
                  "0"};
        append(row, own);
        monsters.add(row);
    };
    for (auto one : from.at("monsters")) {
        for (int strength = 1; strength <= strongest; ++strength) {
            // Half the grown job values serve as a base, then the first two cells are replaced by
            // the monster's own attack and hp, grown in full. This relies on values beginning with
            // those two.
            auto own = valuesOf(from.at("jobs").row("job", one.text("job")), growthAt(strength) / 2);
            own[0] = whole(one.number("attack") * growthAt(strength));
            own[1] = whole(one.number("hp") * growthAt(strength));
            add(one.number("type"), one, one.text("type"), strength, own);
        }
    }
    for (auto lent : from.at("helpers")) {
        int strength = strengthFor(parAt(from, lent.number("stage")).might);
        // The finished row already holds the factor for rarity, and also the size that add reads.
        // Its values then grow in full, not halved as for a monster.
        auto hero = to.at("hero").row("type", lent.text("hero"));
        Cells own;
        for (auto value : values)
            own.push_back(whole(hero.number(value) * growthAt(strength)));
        add(lentLook(lent.number("hero")), hero, lent.text("hero"), strength, own);
    }
}

void addLooks(const Tables& from, Tables& to) {
    auto& looks = to["roleshow"] = {"id",        "card",       "photo",      "half_photo",   "weaponID",          "avatar",
                                    "moveSpeed", "attackTime", "attackType", "attackEffect", "underAttackEffect", "attackMusic"};
    auto add = [&](Table::Row one, const std::string& side, bool shoots) {
        auto& id = one.text("type");
        // A side that is neither near nor far sends a bolt and hits with a shock. One who does not
        // shoot has no missile and hits with light, whichever side he is on.
        bool near = side == "near", far = side == "far";
        constexpr int walksUp = 3, fromChestHeight = 2;
        const char* missile = !shoots || near ? "" : far ? "skill_arrow" : "skill_bolt";
        const char* hit = !shoots ? "skill_light" : near || far ? "skill_hit" : "skill_shock";
        looks.add(id, "", "photo_" + id, "portrait_" + id, 0, "role_" + id, 80, 300, near ? walksUp : fromChestHeight, missile,
                  hit, fmt::format("attack_{}", weapons[size_t(one.number("weapon"))]));
    };
    for (auto hero : from.at("heroes")) {
        auto job = from.at("jobs").row("job", hero.text("job"));
        // The name compared here means priest: heroes of that job do not shoot, while monsters all
        // count as shooting.
        add(hero, job.text("side"), job.text("name") != "牧师");
    }
    for (auto monster : from.at("monsters"))
        add(monster, monster.text("side"), true);
}

void addSkills(const Tables& from, Tables& to) {
    auto& skills = to["skill"] = {"id",
                                  "name",
                                  "type",
                                  "ringEffect",
                                  "attackEffect",
                                  "attackPosition",
                                  "skillEffect",
                                  "skillEffectPosition",
                                  "callbackFrame",
                                  "attackType",
                                  "magicType",
                                  "cmd",
                                  "trigger",
                                  "fireEffect",
                                  "underAttackEffect",
                                  "underAttackPos",
                                  "skillIcon",
                                  "skillTypeName",
                                  "desc"};
    auto& sounds = to["effectSound"] = {"id", "name", "sound"};
    // Runs on through both loops, so that the sounds of skills and buffs share one series of ids
    // without a clash.
    int number = 0;
    for (auto one : from.at("skills")) {
        int id = one.number("id"), type = one.number("type");
        auto effect = fmt::format("skill_{}", id);
        auto ringEffect = one.text("trigger") == "init" ? fmt::format("ring_{}", id) : "";  // for what acts all the time
        // The icon number is the id less 900: skill 905 shows icon_skill_5.
        skills.add(id, one.text("name"), type, ringEffect, "", 0, effect, one.text("place"), one.text("time"),
                   one.text("attackType"), one.text("magicType"), one.text("cmd"), one.text("trigger"), "", "skill_hit", 0,
                   fmt::format("icon_skill_{}", id - 900), type == plainSkill ? "普通技能" : "觉醒技能", one.text("desc"));
        sounds.add(++number, effect, one.text("sound"));
    }
    auto& buffs = to["buff"] = {"id", "name", "desc", "buffEffect", "position", "loop", "type"};
    for (auto one : from.at("buffs")) {
        auto effect = "buff_" + one.text("id");
        buffs.add(one.text("id"), one.text("name"), one.text("desc"), effect, one.text("position"), one.text("loop"),
                  one.text("type"));
        sounds.add(++number, effect, one.text("sound"));
    }
}
}  // namespace

void addFighters(const Tables& from, Tables& to) {
    addHeroes(from, to);
    addMonsters(from, to);
    addLooks(from, to);
    addSkills(from, to);
}
