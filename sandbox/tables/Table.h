#pragma once
#include <fmt/format.h>
#include <map>
#include <string>
#include <string_view>
#include <vector>

// Rows under named columns. Every cell is a text; an empty one is the empty text.
class Table {
public:
    Table() = default;
    Table(std::initializer_list<std::string> columns) : columns(columns) {}

    class Row {
    public:
        const std::string& text(std::string_view column) const;   // a column that is not there throws
        int number(std::string_view column) const;                // 0 for an empty cell
        std::vector<int> numbers(std::string_view column) const;  // every run of digits

    private:
        friend class Table;
        Row(const Table& table, size_t at) : table(&table), at(at) {}
        const Table* table;
        size_t at;
    };

    template <class... Cells>
    void add(const Cells&... cells) {
        add(std::vector<std::string>{fmt::format("{}", cells)...});
    }
    void add(std::vector<std::string> cells);                        // as many as there are columns
    Row row(std::string_view column, std::string_view value) const;  // the first row with it; none throws
    Row row(std::string_view column, int value) const { return row(column, std::to_string(value)); }

    std::vector<std::string> columns;
    std::vector<std::vector<std::string>> cells;

    struct Walker {
        const Table* table;
        size_t at;
        Row operator*() const { return {*table, at}; }
        Walker& operator++() {
            ++at;
            return *this;
        }
        bool operator!=(const Walker& o) const { return at != o.at; }
    };
    Walker begin() const { return {this, 0}; }
    Walker end() const { return {this, cells.size()}; }
};

using Tables = std::map<std::string, Table, std::less<>>;

// The sections of a text: "[name]", a line of column names, then the rows up to an empty line. Cells are parted by two blanks or
// more, "-" is an empty one, lines that begin with "#" are remarks.
Tables readTables(std::string_view text);

// All tables that the client knows, by the names under which it loads them.
const Tables& gameTables();
