#pragma once
#include <list>
#include <string>
#include <unordered_map>
#include <vector>
#include "engine/core/Object.h"

// A number, or a text. The number 5 and the text "5" are the same key.
class MapKey {
public:
    MapKey(int number);
    MapKey(std::string_view text) : text(text) {}
    MapKey(const std::string& text) : text(text) {}
    MapKey(const char* text) : text(text) {}
    operator std::string_view() const { return text.empty() ? std::string_view(digits, size_t(length)) : text; }

private:
    std::string_view text;
    char digits[12];
    int length = 0;
};
std::string joined(int first, int second);  // the key of rows that are told apart by more than one number
std::string joined(int first, int second, int third);

// What all of them have in common, whatever they hold.
class HashMapBase {
public:
    HashMapBase() = default;
    HashMapBase(const HashMapBase&) = delete;  // the index of a copy would point into the original
    HashMapBase& operator=(const HashMapBase&) = delete;
    HashMapBase(HashMapBase&&) = default;
    HashMapBase& operator=(HashMapBase&&) = default;

    int size() const { return int(entries.size()); }
    bool isEmpty() const { return entries.empty(); }
    bool containsKey(const MapKey& key) const { return found.contains(key); }
    std::vector<std::string> keys() const;
    bool containsValue(const Object& value) const;  // this very object
    void clear();
    std::string toString() const;  // for logs: a line an entry

    // Walks the keys that were there when it began, so `func` may change the map.
    template <class F>
    void eachKey(F func) const {
        for (auto& key : keys())
            func(key);
    }

protected:
    struct Entry {
        std::string key;
        Ref<Object> value;
    };
    Object* get(const MapKey& key) const;
    Ref<Object> set(const MapKey& key, Ref<Object> value);  // gives what was there before
    std::list<Entry> entries;

private:
    std::unordered_map<std::string_view, std::list<Entry>::iterator> found;
};

// Objects by key, in the order in which their keys first came.
template <class T>
class HashMap : public HashMapBase {
public:
    // Empty when there is none.
    Ref<T> getValue(const MapKey& key) const {
        auto* value = static_cast<T*>(get(key));
        if (!value) noteMissingKey(__PRETTY_FUNCTION__, key);
        return value;
    }
    Ref<T> put(const MapKey& key, const Ref<T>& value) { return before(set(key, value)); }  // an empty value removes the key
    Ref<T> remove(const MapKey& key) { return before(set(key, nullptr)); }
    std::vector<Ref<T>> values() const {
        std::vector<Ref<T>> all;
        for (auto& entry : entries)
            all.push_back(static_cast<T*>(entry.value.get()));
        return all;
    }
    template <class F>
    void eachValue(F func) const {
        for (auto& value : values())
            func(value);
    }
    // Another map of the same objects.
    HashMap clone() const {
        HashMap copy;
        for (auto& entry : entries)
            copy.set(entry.key, entry.value);
        return copy;
    }
    template <class Test>
    std::vector<Ref<T>> where(Test test) const {  // the values that pass it
        std::vector<Ref<T>> passed;
        for (auto& entry : entries)
            if (auto* value = static_cast<T*>(entry.value.get()); test(*value)) passed.push_back(value);
        return passed;
    }

private:
    static Ref<T> before(const Ref<Object>& value) { return static_cast<T*>(value.get()); }
};
