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

class Decoder {
public:
    explicit Decoder(std::string_view from) : from(from), budget((16u << 20) + 256 * from.size()) {}
    size_t at = 0;

    Value value() {
        struct Level {
            explicit Level(int& d) : depth(d) {
                if (++d > deepest) missing("less deeply nested data");
            }
            ~Level() { --depth; }
            int& depth;
        } level(depth);
        spend(sizeof(Value));
        switch (auto kind = byte()) {
            case undefined:
            case null:
                return {};
            case no:
                return false;
            case yes:
                return true;
            case whole: {
                auto v = int(number());
                return v > biggest ? v - (1 << 29) : v;
            }
            case real: {
                double v = realNumber();  // a whole one that only was too big for the short form is whole again
                bool big = (v < smallest && v >= -0x1p31) || (v > biggest && v < 0x1p31);
                return big && v == std::trunc(v) ? Value(int(v)) : Value(v);
            }
            case text:
                return copied(name());
            case date:
                return shared([this](unsigned) { return Value(realNumber()); });
            case bytes:
                return shared([this](unsigned size) { return copied(take(size)); });
            case array:
                return shared([this](unsigned size) { return arrayOf(size); });
            case wholes:
                return shared([this](unsigned size) { return vectorOf(size, 4, [this] { return Value(int(word())); }); });
            case naturals:
                return shared([this](unsigned size) { return vectorOf(size, 4, [this] { return Value(word()); }); });
            case reals:
                return shared([this](unsigned size) { return vectorOf(size, 8, [this] { return Value(realNumber()); }); });
            case objects:
                return shared([this](unsigned size) {
                    byte();
                    name();  // whether it may grow, and of what it is
                    return vectorOf(
                        size, 1, [this] { return value(); }, false);
                });
            case dictionary:
                return shared([this](unsigned size) {
                    byte();
                    auto all = create<Plain>();
                    for (check(size, 2); size; --size) {
                        auto key = toText(value());
                        all->members.emplace_back(std::move(key), value());
                    }
                    return Value(all);
                });
            case object:
                return shared([this](unsigned head) { return objectOf(head); });
            case xml:
            case oldXml:
                missing("data without XML in it");
            default:
                missing(fmt::format("a known kind of value, not {}", kind).c_str());
        }
    }

private:
    struct Kept {
        Value value;
        size_t cost = 0;
        bool whole = false;
    };
    struct Traits {
        const Alias* alias = nullptr;
        std::vector<std::string_view> names;
        bool open = false;
    };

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
        if (!(head & 1)) {
            if (head >> 1 >= texts.size()) missing("a text that is referred to");
            return texts[head >> 1];
        }
        auto v = take(head >> 1);
        if (!v.empty()) texts.push_back(v);
        return v;
    }
    // Everything but numbers and texts can be referred to by its place in the order of beginnings.
    template <class F>
    Value shared(F read) {
        auto head = number();
        if (!(head & 1)) {
            if (head >> 1 >= kept.size() || !kept[head >> 1].whole) missing("a whole object that is referred to");
            spend(kept[head >> 1].cost);
            return kept[head >> 1].value;
        }
        auto place = kept.size(), before = budget;
        kept.emplace_back();
        Value v = read(head >> 1);
        auto cost = v.is<Value::List>() || v.is<std::string>() ? before - budget : 0;  // these are copied
        spend(cost);
        kept[place] = Kept{v, cost, true};
        return v;
    }
    template <class F>
    Value vectorOf(unsigned size, size_t each, F read, bool flagged = true) {
        if (flagged) byte();
        check(size, each);
        Value::List all;
        all.reserve(size);
        for (; size; --size) {
            if (flagged) spend(sizeof(Value));
            all.push_back(read());
        }
        return all;
    }
    Value arrayOf(unsigned size) {
        Ref<Plain> named;  // one with names as well is an object
        for (auto key = name(); !key.empty(); key = name()) {
            if (!named) named = create<Plain>();
            member(*named, key);
        }
        if (!named)
            return vectorOf(
                size, 1, [this] { return value(); }, false);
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
        if (!(head & 1)) {
            if (head >> 1 >= traits.size()) missing("a class that is referred to");
            return traits[head >> 1];
        }
        if (head & 2) missing("an object that does not encode itself");
        Traits one;
        auto type = name();
        one.alias = type.empty() ? nullptr : findAlias([&](auto& a) { return a.name == type; });
        one.open = head & 4;
        check(head >> 3, 1);
        for (auto n = head >> 3; n; --n)
            one.names.push_back(name());
        return traits.emplace_back(std::move(one));
    }
    Value objectOf(unsigned head) {
        auto& type = traitsOf(head);
        spend(sizeof(Plain));
        if (!type.alias) {
            auto plain = create<Plain>();
            plain->members.reserve(type.names.size());
            for (auto key : type.names)
                member(*plain, key);
            if (type.open)
                for (auto key = name(); !key.empty(); key = name())
                    member(*plain, key);
            return plain;
        }
        auto record = type.alias->make();
        auto set = [&](std::string_view key) {
            auto v = value();
            if (!v.none() && record->fields().find(key)) record->set(key, v);
        };
        for (auto key : type.names)
            set(key);
        if (type.open)
            for (auto key = name(); !key.empty(); key = name())
                set(key);
        return record;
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
    void length(size_t v) { number(unsigned(std::min<size_t>(v, 1u << 28)) << 1 | 1); }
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
        if (!fresh) return at->second == inside ? missing("an object that does not hold itself") : number(at->second << 1);
        auto place = std::exchange(at->second, inside);
        ++kept;
        members(o);
        places[&o] = place;
    }
    void members(const Object& o) {
        if (auto* plain = dynamic_cast<const Plain*>(&o)) {
            if (type(typeid(Plain))) {
                number(0xB);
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
        if (type(typeid(o))) {
            auto* alias = findAlias([&](auto& a) { return a.type == typeid(o); });
            number(unsigned(record->fields().size()) << 4 | 3);
            name(alias ? alias->name : "");
            for (auto& f : record->fields())
                name(std::string(f.name));
        }
        for (auto& f : record->fields())
            value(record->get(f.name));
    }
    bool type(std::type_index t) {  // whether it must be described; else it is referred to
        auto [at, fresh] = types.try_emplace(t, unsigned(types.size()));
        if (!fresh) number(at->second << 2 | 1);
        return fresh;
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
