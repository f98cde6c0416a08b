#include "engine/core/Codec.h"
#include <fmt/format.h>
#include <algorithm>
#include <bit>
#include <cmath>
#include <deque>
#include <map>
#include "engine/core/Convert.h"

const Value* Plain::find(std::string_view name) const {
    for (auto& m : members)
        if (m.first == name) return &m.second;
    return nullptr;
}
Value Plain::get(std::string_view name) const {
    auto* v = find(name);
    return v ? *v : Value();
}
void Plain::set(std::string_view name, Value v) {
    for (auto& m : members)
        if (m.first == name) {
            m.second = std::move(v);
            return;
        }
    members.emplace_back(name, std::move(v));
}
void Plain::remove(std::string_view name) {
    std::erase_if(members, [&](auto& m) { return m.first == name; });
}

static std::deque<Alias>& aliases() {
    static std::deque<Alias> all;
    return all;
}
Alias::Alias(const char* name, std::type_index type, Ref<Record> (*make)()) : name(name), type(type), make(make) {
    aliases().push_back(*this);
}
template <class F>
static const Alias* findAlias(F matches) {
    for (auto& a : aliases())
        if (matches(a)) return &a;
    return nullptr;
}

namespace {
enum Kind {
    undefined,
    null,
    no,
    yes,
    whole,
    real,
    text,
    oldXml,
    date,
    array,
    object,
    xml,
    bytes,
    wholes,
    naturals,
    reals,
    objects,
    dictionary
};
constexpr int deepest = 100;
constexpr int smallest = -(1 << 28), biggest = (1 << 28) - 1;  // what fits into 29 bits; other whole numbers travel as reals

// The number before a text or an object is its head. If its lowest bit is set, the thing itself follows and the other bits tell
// its size; if not, they are the place of one that came before.
constexpr unsigned follows = 1;
// In the size of an object, whose lowest bit says the same of its class. Above these bits stands the count of its members.
constexpr unsigned encodesItself = 2, hasMoreMembers = 4;
constexpr int memberCountShift = 3;

// A whole number that only was too big for the short form is whole again.
Value wholeIfItWas(double v) {
    const bool wasTooBig = (v < smallest && v >= -0x1p31) || (v > biggest && v < 0x1p31);
    return wasTooBig && v == std::trunc(v) ? Value(int(v)) : Value(v);
}

constexpr size_t leastBudget = 16 << 20, budgetAByte = 256;  // of memory for what is decoded

// Reads one value. After an error it cannot go on.
class Decoder {
public:
    explicit Decoder(std::string_view from) : from(from), budget(leastBudget + budgetAByte * from.size()) {}
    size_t at = 0;

    Value value() {
        if (++depth > deepest) missing("less deeply nested data");
        spend(sizeof(Value));
        Value read = valueOf(byte());
        --depth;
        return read;
    }

private:
    // Something that may be referred to later. `cost` is what each further copy of it takes from the budget.
    struct Kept {
        Value value;
        size_t cost = 0;
        bool whole = false;
    };
    // The class of an object. An `open` one may have members beside those that it names.
    struct Traits {
        const Alias* alias = nullptr;
        std::vector<std::string_view> names;
        bool open = false;
    };

    Value valueOf(unsigned kind) {
        switch (kind) {
            case undefined:
            case null:
                return {};
            case no:
                return false;
            case yes:
                return true;
            case whole:
                return signedNumber();
            case real:
                return wholeIfItWas(realNumber());
            case text:
                return copied(name());
            case xml:
            case oldXml:
                missing("data without XML in it");
        }
        if (kind > dictionary) missing(fmt::format("a known kind of value, not {}", kind).c_str());
        return shared(kind);
    }

    // Everything but numbers and texts can be referred to by its place in the order of beginnings.
    Value shared(unsigned kind) {
        const auto head = number();
        if (!(head & follows)) return referredTo(head >> 1);
        const auto place = kept.size();
        const auto budgetBefore = budget;
        kept.emplace_back();
        Value read = contentsOf(kind, head >> 1);
        const bool isCopied = read.is<Value::List>() || read.is<std::string>();
        const auto cost = isCopied ? budgetBefore - budget : 0;
        spend(cost);
        kept[place] = Kept{read, cost, true};
        return read;
    }
    Value referredTo(size_t place) {
        if (place >= kept.size() || !kept[place].whole) missing("a whole object that is referred to");
        spend(kept[place].cost);
        return kept[place].value;
    }
    Value contentsOf(unsigned kind, unsigned size) {
        switch (kind) {
            case date:
                return realNumber();
            case bytes:
                return copied(take(size));
            case array:
                return arrayOf(size);
            case object:
                return objectOf(size);
            case objects:
                byte();  // whether it may grow
                name();  // the class of its items
                return listOf(size);
            case dictionary:
                return dictionaryOf(size);
            default:
                return numbersOf(kind, size);
        }
    }

    std::string_view take(size_t size) {
        if (size > from.size() - at) missing("the end of the data");
        return from.substr(std::exchange(at, at + size), size);
    }
    unsigned byte() { return std::uint8_t(take(1)[0]); }
    unsigned word() {
        unsigned v = 0;
        for (char c : take(4))
            v = v << 8 | std::uint8_t(c);
        return v;
    }
    double realNumber() {
        std::uint64_t high = word();
        return std::bit_cast<double>(high << 32 | word());
    }
    unsigned number() {  // 29 bits in one to four bytes
        unsigned v = 0;
        for (int i = 0; i < 3; ++i) {
            auto b = byte();
            v = v << 7 | (b & 0x7F);
            if (!(b & 0x80)) return v;
        }
        return v << 8 | byte();
    }
    int signedNumber() {
        const int v = int(number());
        return v > biggest ? v - (1 << 29) : v;
    }

    // Short input can stand for endless data, by references to what is big or by counts: what it grows to has a limit.
    void spend(size_t size) {
        if (size > budget) missing("data of a reasonable size");
        budget -= size;
    }
    void check(size_t count, size_t each) const {
        if (count > (from.size() - at) / each) missing("the end of the data");
    }

    Value copied(std::string_view v) {
        spend(v.size());
        return std::string(v);
    }
    std::string_view name() {
        auto head = number();
        if (!(head & follows)) {
            if (head >> 1 >= texts.size()) missing("a text that is referred to");
            return texts[head >> 1];
        }
        auto v = take(head >> 1);
        if (!v.empty()) texts.push_back(v);
        return v;
    }
    Value listOf(unsigned size) {
        check(size, 1);
        Value::List all;
        all.reserve(size);
        while (all.size() < size)
            all.push_back(value());
        return all;
    }
    Value numbersOf(unsigned kind, unsigned size) {
        byte();  // whether it may grow
        check(size, kind == reals ? 8 : 4);
        spend(size * sizeof(Value));
        Value::List all;
        all.reserve(size);
        while (all.size() < size) {
            if (kind == reals)
                all.emplace_back(realNumber());
            else if (kind == wholes)
                all.emplace_back(int(word()));
            else
                all.emplace_back(word());
        }
        return all;
    }
    Value dictionaryOf(unsigned size) {
        byte();  // whether its keys are weak
        check(size, 2);
        auto all = create<Plain>();
        while (all->members.size() < size) {
            auto key = toText(value());
            all->members.emplace_back(std::move(key), value());
        }
        return all;
    }
    Value arrayOf(unsigned size) {
        Ref<Plain> named;  // one with names as well is an object
        for (auto key = name(); !key.empty(); key = name()) {
            if (!named) named = create<Plain>();
            member(*named, key);
        }
        if (!named) return listOf(size);
        check(size, 1);
        for (unsigned i = 0; i < size; ++i)
            member(*named, std::to_string(i));
        return named;
    }
    void member(Plain& of, std::string_view key) {
        spend(sizeof(std::string) + key.size());
        of.members.emplace_back(key, Value());
        of.members.back().second = value();
    }
    const Traits& traitsOf(unsigned head) {
        if (!(head & follows)) {
            if (head >> 1 >= traits.size()) missing("a class that is referred to");
            return traits[head >> 1];
        }
        if (head & encodesItself) missing("an object that does not encode itself");
        Traits one;
        auto type = name();
        one.alias = type.empty() ? nullptr : findAlias([&](auto& a) { return a.name == type; });
        one.open = head & hasMoreMembers;
        const size_t count = head >> memberCountShift;
        check(count, 1);
        while (one.names.size() < count)
            one.names.push_back(name());
        return traits.emplace_back(std::move(one));
    }
    Value objectOf(unsigned head) {
        auto& type = traitsOf(head);
        spend(sizeof(Plain));
        if (!type.alias) {
            auto plain = create<Plain>();
            plain->members.reserve(type.names.size());
            forEachMember(type, [&](std::string_view key) { member(*plain, key); });
            return plain;
        }
        auto record = type.alias->make();
        forEachMember(type, [&](std::string_view key) { field(*record, key); });
        return record;
    }
    template <class F>
    void forEachMember(const Traits& type, F readMember) {
        for (auto key : type.names)
            readMember(key);
        if (!type.open) return;
        for (auto key = name(); !key.empty(); key = name())
            readMember(key);
    }
    void field(Record& of, std::string_view key) {
        auto read = value();
        if (!read.none() && of.fields().find(key)) of.set(key, read);
    }

    std::string_view from;
    size_t budget;
    int depth = 0;
    std::vector<std::string_view> texts;
    std::deque<Kept> kept;
    std::deque<Traits> traits;  // grows while one of them is in use
};

class Encoder {
public:
    std::string out;

    void value(const Value& v) {
        if (++depth > deepest) missing("less deeply nested data");
        if (v.none())
            out += char(null);
        else if (v.is<bool>())
            out += char(v.as<bool>() ? yes : no);
        else if (v.is<int>() && v.whole() >= smallest && v.whole() <= biggest) {
            out += char(whole);
            number(unsigned(v.whole()) & 0x1FFFFFFF);
        } else if (v.is<int>() || v.is<double>()) {
            out += char(real);
            realNumber(v.as<double>());
        } else if (v.is<std::string>()) {
            out += char(text);
            name(v.text());
        } else if (v.is<Value::List>())
            list(v.list());
        else
            objectOf(*v.object());
        --depth;
    }

private:
    void number(unsigned v) {
        if (v >= 1u << 29) missing("data short enough to be encoded");
        if (v >= 1u << 21) {
            for (int shift : {22, 15, 8})
                out += char(0x80 | (v >> shift & 0x7F));
            out += char(v);
            return;
        }
        for (int shift : {14, 7})
            if (v >> shift) out += char(0x80 | (v >> shift & 0x7F));
        out += char(v & 0x7F);
    }
    void length(size_t v) { number(unsigned(std::min<size_t>(v, 1u << 28)) << 1 | follows); }
    void realNumber(double v) {
        auto bits = std::bit_cast<std::uint64_t>(v);
        for (int shift = 56; shift >= 0; shift -= 8)
            out += char(bits >> shift);
    }
    void name(const std::string& v) {
        if (v.empty()) return length(0);
        auto [at, fresh] = texts.try_emplace(v, unsigned(texts.size()));
        if (!fresh) return number(at->second << 1);
        length(v.size());
        out += v;
    }
    void list(const Value::List& all) {
        out += char(array);
        ++kept;  // a list is a value here: it takes a place, but none refers to it
        length(all.size());
        name("");
        for (auto& v : all)
            value(v);
    }
    void objectOf(const Object& o) {
        out += char(object);
        auto [at, fresh] = places.try_emplace(&o, kept);
        if (!fresh && at->second == inside) missing("an object that does not hold itself");
        if (!fresh) return number(at->second << 1);
        auto place = std::exchange(at->second, inside);
        ++kept;
        members(o);
        places[&o] = place;
    }
    void members(const Object& o) {
        if (auto* plain = dynamic_cast<const Plain*>(&o)) {
            if (!referToClass(typeid(Plain))) {
                length(follows | hasMoreMembers);
                name("");
            }
            for (auto& [key, v] : plain->members)
                if (!key.empty()) {
                    name(key);
                    value(v);
                }
            return name("");
        }
        auto* record = dynamic_cast<const Record*>(&o);
        if (!record) missing("a record or a plain object to encode");
        if (!referToClass(typeid(o))) {
            auto* alias = findAlias([&](auto& a) { return a.type == typeid(o); });
            length(record->fields().size() << memberCountShift | follows);
            name(alias ? alias->name : "");
            for (auto& f : record->fields())
                name(std::string(f.name));
        }
        for (auto& f : record->fields())
            value(record->get(f.name));
    }
    // Refers to a class that was described before. False for a new one, which the caller has to describe.
    bool referToClass(std::type_index t) {
        auto [at, fresh] = types.try_emplace(t, unsigned(types.size()));
        if (!fresh) length(at->second << 1);
        return !fresh;
    }

    static constexpr unsigned inside = ~0u;  // the place of an object that is being written
    int depth = 0;
    unsigned kept = 0;
    std::map<std::string, unsigned> texts;
    std::map<const Object*, unsigned> places;
    std::map<std::type_index, unsigned> types;
};
}  // namespace

Value decodeObject(std::string_view bytes, size_t* used) {
    Decoder decoder(bytes);
    auto value = decoder.value();
    if (used) *used = decoder.at;
    return value;
}
std::string encodeObject(const Value& value) {
    Encoder encoder;
    encoder.value(value);
    return std::move(encoder.out);
}
