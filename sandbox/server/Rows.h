#pragma once

#include "sandbox/tables/Table.h"

#include <optional>

namespace sandbox {

// One row of the game's tables, or none: then every cell has the value that the caller names.
class Row {
public:
    Row() = default;
    explicit Row(const Table::Row& row) : _row(row) {}

    explicit operator bool() const { return _row.has_value(); }
    double real(const char* column, double otherwise = 0) const;
    int number(const char* column, int otherwise = 0) const { return static_cast<int>(real(column, otherwise)); }
    std::string text(const char* column) const { return _row ? _row->text(column) : ""; }
    std::vector<std::vector<int>> groups(const char* column) const;  // of a cell such as "{101,3},{2,50}"

private:
    std::optional<Table::Row> _row;
};

// The design tables that the client has too: prices, rewards and values. Look-ups are remembered.
std::vector<Row> allRows(const char* table);
Row findRow(const char* table, std::initializer_list<std::pair<const char*, int>> cells);  // the first that has them all
const std::vector<Row>& findRows(const char* table, const char* column, int value);
double config(const std::string& name, double otherwise);

// The bag that goods lie in, and the sorts of the props that the server looks for.
enum Tab { materials = 1, props = 2, equipment = 5 };
enum PropSort { orbSort = 4, potionSort = 5 };

bool isEquipment(int type);
Row goodsRow(int type);  // a thing to wear, or any other
bool isProp(const Row& goods, PropSort sort);

}  // namespace sandbox
