#pragma once
#include "engine/core/Value.h"
#include <string>
#include <string_view>

// An object without a class: names and values in the order they were written.
class Plain : public Object {
public:
    std::vector<std::pair<std::string, Value>> members;
    const Value* find(std::string_view name) const;     // null when it was never set: absent is not none
    Value get(std::string_view name) const;             // none when absent
    void set(std::string_view name, Value v);
    void remove(std::string_view name);
};

// The compact object encoding of tables, animation sets and the local record: whole numbers, reals, texts, flags, lists,
// plain objects, and registered records (their class name stands in CLASS; members by field name) with references.
// A typed vector arrives as a list. Broken input throws.
Value decodeObject(std::string_view bytes, size_t* used = nullptr);
std::string encodeObject(const Value& value);
