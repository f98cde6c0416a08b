/*
 * Turns a value into indented text by walking down its members. Each level writes a line for every
 * named member of a value and calls itself for what that member holds, one level deeper. A plain
 * value has no members, which ends the descent.
 */
#include "game/framework/DeepObjects.h"
#include <fmt/format.h>
#include "engine/core/Convert.h"

namespace {

using NamedValues = std::vector<std::pair<std::string, Value>>;

// A list's items under their numbers, or an object's members. Anything else has none.
NamedValues membersOf(const Value& value) {
    NamedValues members;
    if (value.is<Value::List>()) {
        // The size before the insertion is the item's number, so the first is "0".
        for (auto& item : value.list())
            members.emplace_back(std::to_string(members.size()), item);
    }
    if (!value.is<Ref<Object>>()) return members;
    if (auto* plain = dynamic_cast<Plain*>(value.object())) return plain->members;
    if (auto* record = dynamic_cast<Record*>(value.object())) {
        // A secret field is replaced before the descent, so what it holds is not even read.
        for (auto& field : record->fields())
            members.emplace_back(field.name, field.secret ? Value("***") : record->get(field.name));
    }
    return members;
}

std::string dumpedText(const Value& value) {
    if (value.none()) return "null";
    if (!value.is<Ref<Object>>()) return toText(value);
    const Object* object = value.object();
    return object ? fmt::format("[object {}]", className(typeid(*object))) : "null";
}

}  // namespace

std::string ObjectUtil::deepObjectToString(const Value& object, int level) {
    constexpr int deepestLevel = 20;
    if (level > deepestLevel) return "";
    const std::string tabs(size_t(level), '\t');
    std::string dump;
    for (auto& [name, member] : membersOf(object)) {
        dump += fmt::format("{}[{}] => {}", tabs, name, dumpedText(member));
        const auto inside = deepObjectToString(member, level + 1);
        // Empty lists and objects get no braces, nor does what would lie below level 20.
        if (!inside.empty()) dump += " {\n" + inside + tabs + "}";
        dump += '\n';
    }
    return dump;
}
