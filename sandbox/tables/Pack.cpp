/*
 * Encodes the tables as AMF3 and squeezes them into one zlib stream. gamePack takes the names of
 * packedTables in order, encodes each table with an Amf3 of its own, so that string references
 * start afresh, and frames it with its name and lengths. encodeTable settles on one kind for a
 * whole column before it writes a row.
 */
#include "sandbox/tables/Pack.h"

#include "sandbox/tables/Amf3.h"
#include "sandbox/tables/Table.h"

#include <zlib.h>
#include <cstdlib>
#include <stdexcept>

namespace {
// The order matters: std::max widens a column from whole to real to text.
enum class Kind { whole, real, text };

Kind kindOf(const std::string& cell) {
    char* end;
    double number = std::strtod(cell.c_str(), &end);
    // Anything left over after the number makes the cell text: 12 is whole, 1.0 is real, {1,2} is
    // text.
    if (*end || cell.empty()) return Kind::text;
    constexpr double limit = 1 << 28;  // AMF3 whole numbers have 29 bits
    return cell.find('.') == cell.npos && number >= -limit && number < limit ? Kind::whole : Kind::real;
}

void put(Amf3& amf, const std::string& cell, Kind kind) {
    if (kind == Kind::text)
        amf.put(cell);
    else if (kind == Kind::whole)
        amf.put(std::atoi(cell.c_str()));
    else
        amf.put(std::strtod(cell.c_str(), nullptr));
}
}  // namespace

std::string encodeTable(const Table& table) {
    std::vector<Kind> kinds;
    for (size_t column = 0; column < table.columns.size(); ++column) {
        auto& kind = kinds.emplace_back(Kind::whole);
        // One empty cell is enough to turn a column of numbers into text, and then all its cells
        // go out as strings.
        for (auto& row : table.cells)
            kind = std::max(kind, kindOf(row[column]));
    }
    Amf3 amf;
    // An array of 3 rows is announced as 7; the empty text ends its named part, which has no
    // entries.
    amf.mark(9);
    amf.number(unsigned(table.cells.size()) << 1 | 1);
    amf.text("");
    for (auto& row : table.cells) {
        bool first = &row == &table.cells.front();
        amf.mark(10);
        amf.number(first ? 0b1011 : 0b01);  // dynamic, and without a class; then the same again
        if (first) amf.text("");
        for (size_t column = 0; column < row.size(); ++column) {
            amf.text(table.columns[column]);
            put(amf, row[column], kinds[column]);
        }
        amf.text("");
    }
    return amf.out;
}

const std::vector<std::string>& packedTables() {
    // clang-format off
    static const std::vector<std::string> names{
        "skill", "item", "equip", "dialog", "hero", "hero_star", "hero_starc", "monster", "exp", "strengthen", "embed", "shop", "forge",
        "heroPrice", "config", "tollgate", "produce", "magicorbs", "roleshow", "fbCD", "mainline", "buff", "purge", "heroquality",
        "effectSound", "fb_monsters", "heroSelect", "arenaLvel", "new_convert", "robot", "robot1", "luck", "attain", "fightDlg", "story",
        "story_config", "strenthenRateData", "fbDrop", "sign", "bags", "activityList", "first_pay", "activityNum", "fest_prize",
        "tollgate_prize", "coliseum", "newGuide", "newGuideStep", "newDialog", "newViewGuide", "newViewGuideStep", "newColiseum",
        "jewel_pick", "hero_tab", "picture", "strategy", "vip", "vip_dayReward", "vip_reward", "mcard", "jewel_lev", "mercenary",
        "dispark", "hero_total", "task", "diamond_shop"};
    // clang-format on
    return names;
}

std::string gamePack() {
    std::string members;
    for (auto& name : packedTables()) {
        auto body = encodeTable(gameTables().at(name));
        // The name hero begins with the bytes 0 and 4; the length of the body takes four bytes.
        members += bigEndian(name.size(), 2) + name + bigEndian(body.size(), 4) + body;
    }
    // An upper bound at first; compress2 sets it to the length used, to which the buffer is then
    // cut.
    auto size = compressBound(members.size());
    std::string packed(size, 0);
    auto from = reinterpret_cast<const Bytef*>(members.data());
    if (compress2(reinterpret_cast<Bytef*>(packed.data()), &size, from, members.size(), 9) != Z_OK)
        throw std::runtime_error("the tables cannot be packed");
    packed.resize(size);
    return packed;
}
