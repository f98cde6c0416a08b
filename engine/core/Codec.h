#pragma once
#include <string>
#include <string_view>
#include "engine/core/Class.h"
#include "engine/core/Fields.h"

// An object without a class: names and values in the order they were written.
class Plain : public Object {
public:
    std::vector<std::pair<std::string, Value>> members;
    const Value* find(std::string_view name) const;  // null when it was never set: absent is not none
    Value get(std::string_view name) const;          // none when absent
    void set(std::string_view name, Value v);
    void remove(std::string_view name);
};

// The compact object encoding of tables, animation sets and the local record: whole numbers, reals, texts, flags, lists,
// plain objects, and records that have an ALIAS, member by field name. What stands in it twice is written once.
// Typed vectors arrive as lists, byte arrays as texts, dates as their milliseconds, an object of a class that nobody
// knows as a plain one. Broken input throws, and so does an object that holds itself.
Value decodeObject(std::string_view bytes, size_t* used = nullptr);
std::string encodeObject(const Value& value);

// Beside a record that stands in encoded data under a name of its own: ALIAS(Timeline, "spriter.core.Timeline").
// Only these are made from data, which may come from outside.
struct Alias {
    Alias(const char* name, std::type_index type, Ref<Record> (*make)());
    const char* name;
    std::type_index type;
    Ref<Record> (*make)();
};
#define ALIAS(T, name) static const Alias alias_##T(name, typeid(T), [] { return Ref<Record>(create<T>()); });
