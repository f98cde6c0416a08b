#pragma once
#include "engine/core/Codec.h"
#include "game/tables/Cells.h"
#include "game/tables/HashMap.h"

// A row of a design table. Everyone shares it, so changes are made to a `clone`.
class Data : public Record {
public:
    int id = 0;
    std::string name;
    FIELDS(id, name)

    virtual std::string key() const { return std::to_string(id); }                           // under which its table keeps it
    virtual void setCell(std::string_view column, const Value& cell) { set(column, cell); }  // a column that nothing takes throws
};

// The rows of one member of the game-data pack.
using Rows = std::vector<Ref<Plain>>;

template <class T>
Ref<T> readRow(const Plain& row) {
    auto record = create<T>();
    for (auto& [column, cell] : row.members)
        record->setCell(column, cell);
    return record;
}
template <class T>
std::vector<Ref<T>> readRows(const Rows& rows) {
    std::vector<Ref<T>> records;
    for (auto& row : rows)
        records.push_back(readRow<T>(*row));
    return records;
}
template <class T>
void addRows(HashMap<T>& hash, const Rows& rows) {
    for (auto& record : readRows<T>(rows))
        hash.put(record->key(), record);
}

// The one table of a kind of rows.
template <class T>
struct TableRows : Object {
    HashMap<T> hash;
};
template <class T>
HashMap<T>& tableOf() {
    return instance<TableRows<T>>().hash;
}
