/*
 * Reads cells of the design tables as numbers, text or lists, and finds rows by the values of
 * their columns. A missing table, row or cell is no error: it ends in an empty list, an empty Row
 * or the caller's default. Look-ups by column go through an index that findRows() builds on first
 * use and keeps for the life of the program.
 */
#include "sandbox/server/Rows.h"

#include <algorithm>
#include <utility>

namespace sandbox {

double Row::real(const char* column, double otherwise) const {
    return _row && !_row->text(column).empty() ? strtod(_row->text(column).c_str(), nullptr) : otherwise;
}

// For "{101,3},{2,50}" the comma after 101 and the brace after 3 each end a number, giving {101,
// 3} and {2, 50}; the comma between groups finds number at -1 and adds nothing.
std::vector<std::vector<int>> Row::groups(const char* column) const {
    std::vector<std::vector<int>> out;
    int number = -1;  // the one being read, -1 between two
    for (char letter : text(column)) {
        if (letter == '{') out.emplace_back();
        if (letter >= '0' && letter <= '9')
            number = std::max(number, 0) * 10 + (letter - '0');
        else if (number >= 0 && !out.empty())
            out.back().push_back(std::exchange(number, -1));
    }
    return out;
}

std::vector<Row> allRows(const char* table) {
    std::vector<Row> out;
    auto found = gameTables().find(table);
    if (found != gameTables().end())
        for (const Table::Row& row : found->second)
            out.emplace_back(row);
    return out;
}

// An unknown value gets an empty list of its own, so the reference is always valid. Empty cells
// are filed under 0.
const std::vector<Row>& findRows(const char* table, const char* column, int value) {
    static std::map<std::pair<std::string, std::string>, std::map<int, std::vector<Row>>> indices;
    auto [index, isNew] = indices.try_emplace({table, column});
    if (isNew) {
        for (const Row& row : allRows(table))
            index->second[row.number(column)].push_back(row);
    }
    return index->second[value];
}

// Needs at least one cell, since the first one picks the index and the rest only filter.
Row findRow(const char* table, std::initializer_list<std::pair<const char*, int>> cells) {
    for (const Row& row : findRows(table, cells.begin()->first, cells.begin()->second)) {
        if (std::ranges::all_of(cells, [&row](auto& cell) { return row.number(cell.first) == cell.second; })) return row;
    }
    return {};
}

bool isEquipment(int type) {
    constexpr int firstEquipment = 100000;
    return type >= firstEquipment;
}

Row goodsRow(int type) { return findRow(isEquipment(type) ? "equip" : "item", {{"type", type}}); }

bool isProp(const Row& goods, PropSort sort) { return goods.number("tab") == Tab::props && goods.number("sort") == sort; }

double config(const std::string& name, double otherwise) {
    for (const Row& row : allRows("config"))
        if (row.text("id") == name) return row.real("val", otherwise);
    return otherwise;
}

}  // namespace sandbox
