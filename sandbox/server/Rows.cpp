#include "sandbox/server/Rows.h"

#include <algorithm>
#include <utility>

namespace sandbox {

double Row::real(const char* column, double otherwise) const {
    return _row && !_row->text(column).empty() ? strtod(_row->text(column).c_str(), nullptr) : otherwise;
}

std::vector<std::vector<int>> Row::groups(const char* column) const {
    std::vector<std::vector<int>> out;
    int number = -1;
    for (char letter : text(column)) {
        if (letter == '{') out.emplace_back();
        if (letter >= '0' && letter <= '9')
            number = std::max(number, 0) * 10 + (letter - '0');
        else if (number >= 0 && !out.empty())
            out.back().push_back(std::exchange(number, -1));
    }
    return out;
}

std::vector<Row> allRows(const std::string& table) {
    std::vector<Row> out;
    auto found = gameTables().find(table);
    if (found != gameTables().end())
        for (const Table::Row& row : found->second)
            out.emplace_back(row);
    return out;
}

Row findRow(const std::string& table, std::initializer_list<std::pair<const char*, int>> cells) {
    static std::map<std::string, Row> known;
    std::string key = table;
    for (auto [column, value] : cells)
        key += fmt::format("|{}={}", column, value);
    auto [entry, isNew] = known.try_emplace(key);
    if (isNew)
        for (const Row& row : allRows(table))
            if (std::ranges::all_of(cells, [&row](auto& cell) { return row.number(cell.first) == cell.second; })) {
                entry->second = row;
                break;
            }
    return entry->second;
}

Row goodsRow(int type) { return findRow(type >= 100000 ? "equip" : "item", {{"type", type}}); }

double config(const std::string& name, double otherwise) {
    for (const Row& row : allRows("config"))
        if (row.text("id") == name) return row.real("val", otherwise);
    return otherwise;
}

}  // namespace sandbox
