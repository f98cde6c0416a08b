/*
 * Makes the tables of items, equipment, recipes and strengthening. addGoods first indexes the
 * stage rewards in Drops, which items and equipment then ask for their drop_location; the produce
 * table must therefore be in to beforehand. Type numbers bind the results together: the grades of
 * an orb take five successive numbers, a soul stone has the number of its hero, and recipes name
 * pieces of equipment by sort and level. Rows are filled by position and have to match their
 * column lists.
 */
#include "sandbox/tables/Parts.h"

#include <fmt/ranges.h>
#include <algorithm>
#include <cmath>

namespace {
constexpr std::array<std::string_view, 5> grades{"残破", "普通", "精良", "完美", "传说"};
constexpr int honourLevel = 50, strengthenings = 15;

std::string picture(int type) { return fmt::format("icon_{}", type); }

// A few of the places where each thing is won: what the rewards of the stages say.
class Drops {
public:
    explicit Drops(const Table& rewards) {
        // Stages with ids from nightmares on are left out. The others keep the order of the reward
        // rows, and one that gives the same thing twice is listed twice.
        for (auto reward : rewards)
            if (reward.number("id") < nightmares) all[reward.number("tid")].push_back(reward.number("id"));
    }
    std::string of(int type) const {
        auto stages = all.find(type);
        if (stages == all.end()) return "";
        auto first = stages->second.begin();
        // At most the first five are shown, as in 3,5,8; the minimum keeps the end within a
        // shorter list.
        return fmt::format("{}", fmt::join(first, first + std::min<long>(5, long(stages->second.size())), ","));
    }

private:
    std::map<int, std::vector<int>> all;
};

void addItems(const Tables& from, const Drops& drops, Tables& to) {
    auto& items = to["item"] = {"type",     "name",  "tab",  "sort",    "quality",       "Price", "magicIndex",
                                "control2", "level", "pile", "picture", "drop_location", "desc"};
    for (auto one : from.at("item")) {
        int type = one.number("type");
        items.add(type, one.text("name"), one.text("tab"), one.text("sort"), one.text("quality"), one.text("Price"),
                  one.number("magicIndex"), 0, 0, 1, picture(type), drops.of(type), one.text("desc"));
    }
    for (auto one : from.at("orbs")) {
        for (int grade = 1; grade <= 5; ++grade) {
            // Grade 1 has the type of the kind itself and grade 5 lies four above it, so the kinds
            // must stand at least five numbers apart.
            int type = one.number("type") + grade - 1;
            items.add(type, std::string(grades[size_t(grade - 1)]) + one.text("name"), 2, 4, grade, 200 * grade * grade,
                      one.text("magicIndex"), one.number("control2") * grade, 1, 1, picture(type), drops.of(type),
                      one.text("desc"));
        }
    }
    for (auto hero : from.at("heroes")) {
        int type = hero.number("type");
        int rarity = hero.number("rarity");
        items.add(type, hero.text("name") + "之魂", 1, 3, rarity + 1, 50 * rarity, 0, 0, 0, 1, picture(type), drops.of(type),
                  "集齐足够的灵魂，就能提升" + hero.text("name") + "的星级。");
    }
}

// Weapons lie in the first place of a hero, the relic in the last.
int seatOf(int sort) { return sort < 8 ? 1 : sort == relic ? 5 : sort - 11; }

void addEquipment(const Tables& from, const Drops& drops, Tables& to) {
    auto& equipment = to["equip"] = {"type",
                                     "name",
                                     "tab",
                                     "sort",
                                     "seat",
                                     "quality",
                                     "limitLevel",
                                     "Price",
                                     "maxSocket",
                                     "strenthenSuccessFactor",
                                     "strenthenCoinFactor",
                                     "enhance_limit",
                                     "isGuide",
                                     "isPvp",
                                     "pile",
                                     "picture",
                                     "avatar",
                                     "drop_location",
                                     "desc"};
    equipment.columns.insert(equipment.columns.end(), values.begin(), values.end());
    auto add = [&](Table::Row kind, const std::string& name, int level, int quality, bool honour) {
        // Sort 3 at level 20 gives 103020, and an honour piece at level 50 gives 203050. The level
        // has to stay below 1000, or it would run into the next sort.
        int sort = kind.number("sort"), type = (honour ? 200000 : 100000) + 1000 * sort + level;
        auto first = from.at("equipment values").row("sort", sort);
        // Nineteen cells in the order of the columns, before the values follow. Quality 3 at level
        // 20 costs 450 + 400 = 850, and the success factor falls from 1.0 at quality 1 to 0.5 at
        // quality 6.
        std::vector<std::string> row{std::to_string(type),
                                     name,
                                     "5",
                                     std::to_string(sort),
                                     std::to_string(seatOf(sort)),
                                     std::to_string(quality),
                                     std::to_string(level),
                                     std::to_string(50 * quality * quality + 20 * level),
                                     std::to_string(std::min(quality, 5)),
                                     fmt::format("{:.1f}", 1.1 - .1 * quality),
                                     std::to_string(quality),
                                     sort == relic ? "10" : "0",
                                     honour ? "0" : "2",
                                     honour ? "1" : "0",
                                     "1",
                                     picture(type),
                                     sort < 8 ? fmt::format("weapon_{}", type) : "",
                                     honour ? "0,-1" : drops.of(type),
                                     honour ? "角斗场强者的证明。" : fmt::format("英雄达到{}级后可以装备。", level)};
        // The written values are those of level 1, and each further level adds 16 percent of them:
        // level 50 gives 8.84 times as much, an honour piece 1.2 times that again.
        for (auto value : values)
            row.push_back(std::to_string(std::lround(first.number(value) * (1 + .16 * (level - 1)) * (honour ? 1.2 : 1))));
        equipment.add(row);
    };
    for (auto kind : from.at("equipment")) {
        // Quality rises with the step, from 1 to 6. Each wearing level needs a column of its own
        // in the written table, which holds the name of the piece.
        for (int step = 0; step < 6; ++step) {
            int level = wearLevels[size_t(step)];
            add(kind, kind.text(fmt::format("level {}", level)), level, step + 1, false);
        }
        add(kind, kind.text(fmt::format("honour, level {}", honourLevel)), honourLevel, 5, true);
    }
}

void addRecipes(const Tables& from, Tables& to) {
    auto& recipes = to["forge"] = {"id", "maxSort", "miniSort", "successRate", "magicNumber", "materials", "price", "moneyTyep"};
    for (auto kind : from.at("forging")) {
        int sort = kind.number("sort");
        // Starts at 1: the piece of step 0 has no recipe.
        for (int step = 1; step < 6; ++step) {
            // Each step moves on to the next type number and asks for more: step 1 takes 6, 4 and
            // 3 of the first types, step 5 takes 14, 12 and 7 of those four numbers higher.
            auto materials =
                fmt::format("{{{},{}}}{{{},{}}}{{{},{}}}", kind.number("first") + step - 1, 4 + 2 * step,
                            kind.number("second") + step - 1, 2 + 2 * step, kind.number("third") + step - 1, 2 + step);
            int group = sort < 8 ? 1 : sort == relic ? 4 : 2;
            recipes.add(equipmentType(sort, wearLevels[size_t(step)]), group, sort < 8 ? sort : sort - 12, 100, 0, materials,
                        1000 * step * step * step, 1);
        }
    }
    constexpr std::array<std::array<int, 3>, 4> orbs{
        {{4, 2, 100}, {4, 5, 100}, {3, 10, 90}, {2, 20, 80}}};  // needed, diamonds, chance
    for (auto kind : from.at("orbs"))
        for (int grade = 2; grade <= 5; ++grade) {
            auto [needed, diamonds, chance] = orbs[size_t(grade - 2)];
            // The material is type - 1, the same orb one grade lower: grade 4 takes three of grade
            // 3 and 10 diamonds, with a chance of 90.
            int type = kind.number("type") + grade - 1;
            recipes.add(type, 3, grade - 1, chance, needed, fmt::format("{{{},{}}}", type - 1, needed), diamonds, 2);
        }
    for (auto hero : from.at("heroes")) {  // a hero of one's own choice, out of his soul stones and badges
        // Rarity 3 needs 30 soul stones and has a price of 60000.
        auto materials = fmt::format("{{{},{}}}{{111,20}}{{112,10}}", hero.number("type"), 10 * hero.number("rarity"));
        recipes.add(hero.text("type"), 5, 0, 100, 0, materials, 20000 * hero.number("rarity"), 1);
    }
}

void addStrengthening(const Tables& from, Tables& to) {
    auto& steps = to["strengthen"] = {"type", "level", "coin", "rise"};
    auto& chances = to["strenthenRateData"] = {"level", "stone", "rate"};
    auto& sockets = to["embed"] = {"type", "sort", "successRate", "spendType", "count"};
    for (auto kind : from.at("equipment")) {
        int sort = kind.number("sort");
        for (int level = 1; level <= strengthenings; ++level) {
            // A relic begins where others end: its first five steps share their keys with the last five of an axe.
            int effort = sort == relic ? level + 10 : level;
            // Costs go with the square of the effort: step 15 of a common piece costs 22500, the
            // first of a relic 12100.
            steps.add(sort, level, 100 * effort * effort, strengthenRise);
        }
        for (int grade = 1; grade <= 5; ++grade)
            sockets.add(grade, sort, 100, 1, 1000 * grade);
    }
    // The division by 19 leaves level 1 the full rate: stone 101 starts at 300, and stone 105
    // falls from 900 to 236 at level 15. Multiplying first leaves the rounding down to the end.
    for (int level = 1; level <= strengthenings; ++level)
        for (int stone = 0; stone < 5; ++stone)
            chances.add(level, 101 + stone, (300 + 150 * stone) * (20 - level) / 19);
}
}  // namespace

void addGoods(const Tables& from, Tables& to) {
    Drops drops(to.at("produce"));
    addItems(from, drops, to);
    addEquipment(from, drops, to);
    addRecipes(from, to);
    addStrengthening(from, to);
}
