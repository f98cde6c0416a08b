/*
 * Checks the codec against bytes written out by hand, in both directions, and then against data
 * that is damaged or made to exhaust the program. Key and Line are records registered under an
 * alias, which lets them come back as their own types. sample() builds the shared structure that
 * the later tests encode, cut and alter. Data that can't be decoded must end in Missing, whose
 * text refused() returns for comparison.
 */
#include <gtest/gtest.h>
#include "engine/core/Codec.h"

namespace {
struct Key : Record {
    int time = 0;
    double angle = 0;
    std::string pieceName;
    // The order here is the order in which toString() lists the fields.
    FIELDS(time, angle, pieceName)
};
struct Line : Record {
    Ref<Key> first;
    std::vector<Ref<Key>> keys;
    std::vector<std::string> names;
    FIELDS(first, keys, names)
};
ALIAS(Key, "test.Key")
ALIAS(Line, "test.Line")

std::string bytes(std::string_view hex) {
    std::string out;
    for (size_t i = 0; i < hex.size(); ++i)
        if (hex[i] != ' ') {
            // Takes two digits at once, and the extra step below passes the second. Blanks may
            // stand between pairs but not inside one.
            out += char(std::stoi(std::string(hex.substr(i, 2)), nullptr, 16));
            ++i;
        }
    return out;
}
std::string refused(const std::string& data) {
    try {
        decodeObject(data);
    } catch (const Missing& e) {
        return e.what();
    }
    return "taken";
}
// Two keys, one of them twice, in a line: every kind of reference.
Value sample() {
    auto key = create<Key>();
    key->time = 300;
    key->angle = 0.5;
    key->pieceName = "role_weapon";
    auto line = create<Line>();
    line->first = key;
    // The second key is the same object as "first", so it has to be written as a reference and
    // come back as one object, not as an equal copy.
    line->keys = {create<Key>(), key};
    line->names = {"role_weapon", ""};
    auto all = create<Plain>();
    all->set("walk", line);
    all->set("again", line);
    all->set("role_weapon", Value::List{1, "walk", true, nullptr, -7.25});
    return all;
}
}  // namespace

// Whole numbers take 7 bits a byte, with the high bit set while more follow: 128 is 81 00. A
// fourth byte gives all its 8 bits. Beyond 29 bits with sign, from 268435456 or below -268435456,
// a number goes out as a double. Lengths are doubled plus one, so three bytes of text begin with
// 07; an even number refers back, as 00 does to the first "ab".
TEST(Codec, writesAndReadsEveryKindOfValue) {
    // clang-format off
    const std::pair<Value, const char*> cases[] = {
        {Value(), "01"}, {false, "02"}, {true, "03"}, {0, "04 00"}, {127, "04 7F"}, {128, "04 81 00"}, {16384, "04 81 80 00"},
        {2097151, "04 FF FF 7F"}, {2097152, "04 80 C0 80 00"}, {268435455, "04 BF FF FF FF"}, {-1, "04 FF FF FF FF"},
        {-268435456, "04 C0 80 80 00"}, {268435456, "05 41 B0 00 00 00 00 00 00"}, {-268435457, "05 C1 B0 00 00 01 00 00 00"},
        {0.5, "05 3F E0 00 00 00 00 00 00"}, {2.0, "05 40 00 00 00 00 00 00 00"}, {"", "06 01"}, {"\u82f1", "06 07 E8 8B B1"},
        {Value::List{}, "09 01 01"}, {Value::List{"ab", "ab", 5}, "09 07 01 06 05 61 62 06 00 04 05"}};
    // clang-format on
    for (auto& [value, hex] : cases) {
        EXPECT_EQ(encodeObject(value), bytes(hex)) << hex;
        EXPECT_EQ(decodeObject(bytes(hex)), value) << hex;
    }
}

TEST(Codec, readsWhatItNeverWrites) {
    // clang-format off
    const std::pair<const char*, Value> cases[] = {
        {"00", Value()}, {"08 01 40 59 00 00 00 00 00 00", 100.0}, {"0C 07 00 FF 41", std::string("\0\xFF" "A", 3)},
        {"0D 05 00 00 00 00 05 FF FF FF FE", Value::List{5, -2}}, {"0E 03 00 FF FF FF FF", Value::List{4294967295.0}},
        {"0F 03 00 3F E0 00 00 00 00 00 00", Value::List{0.5}}, {"10 03 00 01 06 03 61", Value::List{"a"}},
        {"09 05 01 0C 03 41 0C 02", Value::List{"A", "A"}}};
    // clang-format on
    for (auto& [hex, value] : cases)
        EXPECT_EQ(decodeObject(bytes(hex)), value) << hex;

    // 03 announces one unnamed item, 03 61 is the name "a" with the value 5, and 01 ends the
    // names. Since a plain list has no names, the result is an object in which the item is called
    // "0".
    auto named = decodeObject(bytes("09 03 03 61 04 05 01 04 07"));  // a list with a name in it
    EXPECT_EQ(named.object<Plain>()->get("a"), Value(5));
    EXPECT_EQ(named.object<Plain>()->get("0"), Value(7));
    // No class has this alias, so the fields are kept by name in a Plain instead of being refused.
    auto unknown = decodeObject(bytes("0A 13 0B 6E 6F 2E 69 74 03 78 04 09"));  // of a class "no.it"
    EXPECT_EQ(unknown.object<Plain>()->get("x"), Value(9));
}

TEST(Codec, keepsRecordsAndWhoSharesThem) {
    auto data = encodeObject(sample());
    size_t used = 0;
    // The bytes behind the value are left alone, and "used" tells where they begin.
    auto all = decodeObject(data + "rest", &used);
    EXPECT_EQ(used, data.size());
    auto* line = all.object<Plain>()->get("walk").object<Line>();
    ASSERT_EQ(line->keys.size(), 2u);
    EXPECT_EQ(line->keys[1], line->first);
    EXPECT_EQ(line->first->toString(), "time: 300 angle: 0.5 pieceName: role_weapon ");
    EXPECT_EQ(line->names, (std::vector<std::string>{"role_weapon", ""}));
    EXPECT_EQ(all.object<Plain>()->get("again").object(), line);
    // Encoding again gives the same bytes, so the order of the properties and the references both
    // survive the round.
    EXPECT_EQ(encodeObject(all), data);

    auto self = create<Plain>();
    self->set("me", self);
    EXPECT_THROW(encodeObject(self), Missing);
    // The object holds itself, and this takes that reference away again.
    self->remove("me");
}

TEST(Codec, refusesWhatWouldEndTheProgram) {
    std::string deep, doubling = bytes("09 03 01");  // a list in a list in a list; lists that hold the one before twice
    for (int i = 0; i < 100000; ++i)
        deep += bytes("09 03 01");
    // 81 01 is 129, a list of 64 items. Its first is a list with one number; each later one refers
    // twice to the list before it. List 63 thus stands for 2^62 numbers in under 500 bytes. The
    // references go up to 62 * 2 = 124, which still fits into one byte.
    doubling = bytes("09 81 01 01") + bytes("09 03 01 04 01");
    for (int i = 1; i < 63; ++i)
        doubling += bytes("09 05 01 09") + char(i << 1) + "\x09" + char(i << 1);
    // clang-format off
    const std::pair<std::string, const char*> cases[] = {
        {"", "the end of the data"}, {bytes("0B 03 61"), "data without XML in it"}, {bytes("07 03 61"), "data without XML in it"},
        {bytes("0A 07 03 61"), "an object that does not encode itself"}, {bytes("0A 0B 01 03 61 0A 00 01"), "a whole object that is referred to"},
        {bytes("06 08"), "a text that is referred to"}, {bytes("0A 05"), "a class that is referred to"}, {bytes("12"), "a known kind of value, not 18"},
        {bytes("09 FF FF FF FF 01"), "the end of the data"}, {bytes("0A FF FF FF F3 01"), "the end of the data"}, {deep, "less deeply nested data"},
        {doubling, "data of a reasonable size"}};
    // clang-format on
    for (auto& [data, why] : cases)
        EXPECT_EQ(refused(data), why);

    auto whole = encodeObject(sample());
    // No beginning of valid data may pass for a whole value, from the empty string to all but the
    // last byte.
    for (size_t cut = 0; cut < whole.size(); ++cut)
        EXPECT_NE(refused(whole.substr(0, cut)), "taken") << cut;
    for (size_t at = 0; at < whole.size(); ++at)  // any answer will do but a crash
        for (int change : {1, 4, 0x80, 0xFF}) {
            // The changes hit bits with a meaning: 1 turns a value into a reference or back, 0x80
            // makes a number longer or shorter. An exception other than Missing would fail the
            // test.
            auto altered = whole;
            altered[at] = char(altered[at] ^ change);
            try {
                decodeObject(altered);
            } catch (const Missing&) {}
        }
}
