/*
 * Checks the sandbox's game tables against one another: numbers that name rows elsewhere, props on
 * sale that do nothing, rows whose joined keys collide, and the size of the finished pack. The
 * tests walk the rows of gameTables() and read cells by the column's name, as one number, a list
 * of numbers or text. The tests of references and of goods on sale share known(), which remembers
 * the numbers it has gathered. Most checks are expectations and not assertions, so one run reports
 * every bad cell with its table.
 */
#include "sandbox/tables/Pack.h"
#include "sandbox/tables/Parts.h"
#include "sandbox/tables/Table.h"

#include <gtest/gtest.h>
#include <set>

namespace {
// Whether one of these tables has a row with this number; "item type" is the table and its column.
bool known(const std::vector<std::string>& places, int number) {
    // Kept between calls, so a column with rows is gathered once, however many cells ask for it.
    // The tables must therefore stay as they are while the tests run.
    static std::map<std::string, std::set<int>> numbers;
    for (auto& place : places) {
        auto& all = numbers[place];
        // "equip type" splits into the table "equip" and the column "type". The blank is required:
        // without one, both halves would be the whole text.
        auto blank = place.find(' ');
        if (all.empty())
            for (auto row : gameTables().at(place.substr(0, blank)))
                all.insert(row.number(place.substr(blank + 1)));
        // One table is enough: a number of goods may stand in item or in equip, and the search
        // ends at the first that has it.
        if (all.count(number)) return true;
    }
    return false;
}
}  // namespace

TEST(Tables, nameOnlyWhatExists) {
    const std::vector<std::string> goods{"item type", "equip type"}, heroes{"hero type"}, looks{"roleshow id"},
        skills{"skill id"}, monsters{"monster type"}, stages{"tollgate id"};
    struct Reference {
        const char *table, *column;
        std::vector<std::string> targets;
        size_t group = 1;  // only the first of so many numbers is a name
    };
    // clang-format off
    const std::vector<Reference> references{
        {"hero", "show", looks}, {"hero", "skill1", skills}, {"hero", "skill2", skills}, {"hero", "skill3", skills},
        {"hero", "type", goods}, {"hero", "type", {"hero_star id"}}, {"monster", "show", looks}, {"monster", "skill1", skills},
        {"tollgate", "monsters", monsters, 2}, {"tollgate", "help_hero", monsters, 2}, {"tollgate", "consume", goods, 2},
        {"tollgate", "id", {"mainline id"}}, {"tollgate", "produce", {"produce id"}}, {"tollgate", "nightmare", stages},
        {"mainline", "id", stages}, {"mainline", "chapterScope", stages}, {"produce", "tid", goods}, {"shop", "type", goods},
        {"forge", "id", goods}, {"forge", "materials", goods, 2}, {"strenthenRateData", "stone", goods}, {"purge", "materials", goods, 2},
        {"exp", "item", goods, 2}, {"mercenary", "heroID", heroes}, {"mercenary", "pointID", stages}, {"new_convert", "id", goods},
        {"task", "TaskAward", goods, 2}, {"sign", "hero", heroes, 2}, {"sign", "tid_num", goods, 2}, {"vip", "reward", {"vip_reward id"}},
        {"vip", "dayPrize", {"vip_dayReward id"}}, {"story", "target", monsters}, {"story_config", "id", {"story index"}},
        {"newGuideStep", "dialog", {"newDialog id"}}, {"attain", "next", {"attain id"}}, {"fbDrop", "drop1", goods},
        {"equip", "drop_location", stages}, {"item", "drop_location", stages},
    };
    // clang-format on
    for (auto row : gameTables().at("newGuide"))
        for (size_t at = 0, end; at < row.text("viewParam").size(); at = end + 1) {
            // Takes the names between commas. With "a,b" the first round reads "a" up to 1, the
            // second starts at 2 and ends at the size, 3, where find() has nothing left. An empty
            // cell gives no round at all.
            end = std::min(row.text("viewParam").find(',', at), row.text("viewParam").size());
            EXPECT_NO_THROW(gameTables().at("newGuideStep").row("tag", row.text("viewParam").substr(at, end - at)));
        }
    for (auto& [table, column, targets, group] : references)
        for (auto row : gameTables().at(table)) {
            auto numbers = row.numbers(column);
            // With a group of 2, the numbers at 0, 2 and 4 are looked up and those between are
            // passed over. Values up to 1 count as no reference and are not looked up.
            for (size_t i = 0; i < numbers.size(); i += group)
                EXPECT_TRUE(numbers[i] <= 1 || known(targets, numbers[i])) << table << ' ' << column << ": " << row.text(column);
        }
}

// Props that do something have a `magicIndex`, as potions and orbs, or open nightmares. Any other would lie in the bag for ever.
TEST(Tables, sellNothingThatHasNoUse) {
    constexpr int props = 2;
    for (auto goods : gameTables().at("item")) {
        const int type = goods.number("type");
        // Goods on another tab pass at once; only rows of tab 2 have to show a use.
        const bool isOfUse = goods.number("tab") != props || goods.number("magicIndex") > 0 || type == nightmareKey;
        // A prop without a use may exist, as long as neither the shop nor the exchange offers it.
        EXPECT_TRUE(isOfUse || !known({"shop type", "new_convert id"}, type)) << goods.text("name");
    }
}

// Keys are joined without a separator, so that (1, 12) and (11, 2) are one; then both rows must say the same.
TEST(Tables, keepRowsApart) {
    struct Key {
        const char* table;
        std::vector<std::string_view> columns;
    };
    // The columns that together name a row of each table. A table missing from this list is not
    // checked.
    const std::vector<Key> keys{{"strengthen", {"type", "level"}},
                                {"embed", {"type", "sort"}},
                                {"strenthenRateData", {"level", "stone"}},
                                {"heroPrice", {"rarity", "quality"}},
                                {"jewel_lev", {"level", "quality"}},
                                {"luck", {"id", "pos"}},
                                {"sign", {"type", "id"}},
                                {"fest_prize", {"id", "id2"}},
                                {"fbDrop", {"id", "hard"}},
                                {"fb_monsters", {"id1", "id2", "tid"}},
                                {"item", {"type"}},
                                {"equip", {"type"}},
                                {"monster", {"type"}},
                                {"tollgate", {"id"}},
                                {"mainline", {"id"}},
                                {"roleshow", {"id"}},
                                {"skill", {"id"}},
                                {"forge", {"id"}},
                                {"attain", {"id"}},
                                {"task", {"TaskId"}},
                                {"shop", {"id"}},
                                {"newGuideStep", {"tag"}}};
    for (auto& [name, columns] : keys) {
        auto& table = gameTables().at(name);
        // From a joined key to the other cells of the first row that had it.
        std::map<std::string, std::string> said;
        for (auto row : table) {
            // The rest is joined with a bar after each cell, unlike the key, so that "1" and "12"
            // differ from "11" and "2" there.
            std::string key, rest;
            for (auto& column : table.columns)
                if (std::find(columns.begin(), columns.end(), column) == columns.end()) rest += row.text(column) + '|';
            for (auto column : columns)
                key += row.text(column);
            // try_emplace() keeps the first row's text and hands it back for each later row with
            // that key. A first row is thus compared with itself, and a repeated row passes only
            // if its other cells are equal.
            EXPECT_EQ(said.try_emplace(key, rest).first->second, rest) << name << ' ' << key;
        }
    }
}

TEST(Tables, goIntoThePack) {
    // An exact number: whoever adds a table to the pack or takes one out has to change it here.
    EXPECT_EQ(packedTables().size(), 66u);
    EXPECT_GT(gamePack().size(), 10000u);
}
