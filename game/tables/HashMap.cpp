/*
 * Implements a map that remembers insertion order: `entries` owns keys and values, and `found`
 * indexes them by views of those same key strings. List nodes never move, so views and iterators
 * stay good while other entries come and go. Both must change together, as they do in set() and
 * clear().
 */
#include "game/tables/HashMap.h"
#include <algorithm>
#include <charconv>
#include "engine/core/Fields.h"

// to_chars writes no terminator, hence the length; the longest int, "-2147483648", takes 11 of the
// 12 bytes.
MapKey::MapKey(int number) : length(int(std::to_chars(digits, std::end(digits), number).ptr - digits)) {}

// Without the comma, sort 2 at level 11 and sort 21 at level 1 would have the same key.
std::string joined(int first, int second) { return std::to_string(first) + "," + std::to_string(second); }
std::string joined(int first, int second, int third) { return joined(first, second) + "," + std::to_string(third); }

std::vector<std::string> HashMapBase::keys() const {
    std::vector<std::string> all;
    for (auto& entry : entries)
        all.push_back(entry.key);
    return all;
}
bool HashMapBase::containsValue(const Object& value) const {
    return std::any_of(entries.begin(), entries.end(), [&](const Entry& entry) { return entry.value.get() == &value; });
}
std::string HashMapBase::toString() const {
    std::string text = "HashMap Content:\n";
    for (auto& entry : entries) {
        const Object& value = *entry.value;
        auto* record = dynamic_cast<const Record*>(&value);
        text += entry.key + " -> " + (record ? record->toString() : className(typeid(value))) + "\n";
    }
    return text;
}
void HashMapBase::clear() {
    found.clear();
    entries.clear();
}
Object* HashMapBase::get(const MapKey& key) const {
    auto at = found.find(key);
    return at == found.end() ? nullptr : at->second->value.get();
}
// An empty value removes the key, or does nothing if it is absent. Replacing a value keeps its
// place in the order; a key removed and put again goes to the end.
Ref<Object> HashMapBase::set(const MapKey& key, Ref<Object> value) {
    auto at = found.find(key);
    if (at == found.end()) {
        if (value) {
            entries.push_back({std::string(key), std::move(value)});
            // The index must view the key stored in the entry, because the caller's text may not
            // outlive the call.
            found.emplace(entries.back().key, std::prev(entries.end()));
        }
        return nullptr;
    }
    auto entry = at->second;
    std::swap(entry->value, value);
    if (!entry->value) {
        // The index goes first, as its key is a view of the string that dies with the entry.
        found.erase(at);
        entries.erase(entry);
    }
    return value;
}
