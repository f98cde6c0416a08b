/*
 * Parses sections of plain text into tables and looks cells up by column name. Each line is cut
 * into cells, the first of a section becoming the columns and later ones rows whose length is
 * checked. Cells stay text until a reader asks for numbers, so a malformed number throws only
 * then.
 */
#include "sandbox/tables/Table.h"

#include <fmt/ranges.h>
#include <algorithm>
#include <stdexcept>

namespace {
// The position of a column, or one past the last.
size_t find(const std::vector<std::string>& columns, std::string_view column) {
    return size_t(std::find(columns.begin(), columns.end(), column) - columns.begin());
}

std::vector<std::string> cellsOf(std::string_view line) {
    std::vector<std::string> cells;
    while (!line.empty()) {
        // A single blank stays inside a cell: "a b  -  c" gives "a b", an empty cell and "c".
        auto end = std::min(line.find("  "), line.size());
        auto cell = line.substr(0, end);
        cells.emplace_back(cell == "-" ? "" : cell);
        line.remove_prefix(std::min(line.find_first_not_of(' ', end), line.size()));
    }
    return cells;
}
}  // namespace

const std::string& Table::Row::text(std::string_view column) const {
    auto place = find(table->columns, column);
    if (place == table->columns.size()) throw std::out_of_range(fmt::format("no column \"{}\"", column));
    return table->cells[at][place];
}

int Table::Row::number(std::string_view column) const {
    auto& cell = text(column);
    // Text that does not begin with a number makes stoi throw.
    return cell.empty() ? 0 : std::stoi(cell);
}

std::vector<int> Table::Row::numbers(std::string_view column) const {
    std::vector<int> all;
    auto& cell = text(column);
    constexpr auto digits = "0123456789";
    // Signs and points only separate: "{40101,5}" gives 40101 and 5, but "-5" gives 5.
    for (size_t end, at = 0; (at = cell.find_first_of(digits, at)) != cell.npos; at = end) {
        end = std::min(cell.find_first_not_of(digits, at), cell.size());
        all.push_back(std::stoi(cell.substr(at, end - at)));
    }
    return all;
}

void Table::add(std::vector<std::string> row) {
    // text() indexes a row by its column's position without checking, so lengths must agree here.
    if (row.size() != columns.size())
        throw std::invalid_argument(
            fmt::format("{} cells for {} columns: {}", row.size(), columns.size(), fmt::join(row, " | ")));
    cells.push_back(std::move(row));
}

Table::Row Table::row(std::string_view column, std::string_view value) const {
    // A linear search that compares text, so "07" does not match 7.
    for (auto one : *this)
        if (one.text(column) == value) return one;
    throw std::out_of_range(fmt::format("no row with {} {}", column, value));
}

Tables readTables(std::string_view text) {
    Tables tables;
    Table* table = nullptr;
    for (size_t at = 0; at < text.size();) {
        auto end = std::min(text.find('\n', at), text.size());
        auto line = text.substr(at, end - at);
        at = end + 1;
        if (line.starts_with('#')) continue;
        // Inside an open table a line with "[" is an ordinary row, so an empty line must come
        // before the next section.
        if (line.starts_with('[') && !table)
            table = &tables[std::string(line.substr(1, line.find(']') - 1))];
        else if (line.empty())
            table = nullptr;
        else if (!table)
            throw std::invalid_argument(fmt::format("a line outside of a table: {}", line));
        else if (table->columns.empty())
            table->columns = cellsOf(line);
        else
            table->add(cellsOf(line));
    }
    return tables;
}
