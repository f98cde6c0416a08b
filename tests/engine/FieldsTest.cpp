/*
 * Checks how records turn their listed fields into bytes, text and copies, how loose values become
 * whole numbers, and how byte buffers inflate and order their bytes. One sample item with values
 * at the edges of its field widths is written, read back, cut short and copied into a derived
 * record. The expected bytes pin the wire format, so a changed order or width shows up here.
 */
#include <gtest/gtest.h>
#include <zlib.h>
#include <cmath>
#include "engine/assets/Files.h"
#include "engine/core/Convert.h"
#include "engine/core/Fields.h"

using namespace std::string_literals;

namespace {
// In memory both numbers are plain ints; on the wire id takes four bytes and value two, so -3
// travels as ff fd.
struct Gem : Record {
    int id = 0, value = 0;
    FIELDS(id, i16(value))
};
// rate and fresh are not in the field list, so an Item neither writes nor prints them; Model lists
// them after the fields it inherits.
struct Item : Record {
    int kind = 7, level = 0;
    double rate = 0;
    bool fresh = false;
    std::string name, password;
    std::vector<int> buffs, steps;
    std::vector<std::string> words;
    std::vector<Ref<Gem>> gems;
    FIELDS(u8(kind), level, name, secret(password), u8(buffs), u16(steps), words, gems)
};
struct Model : Item {
    int price = 0;
    MORE_FIELDS(Item, rate, fresh, price)
};
Ref<Item> anItem() {
    auto item = create<Item>();
    item->kind = 300;
    item->level = -2;
    item->name = "é";
    item->password = "geheim";
    item->buffs = {1, 255};
    item->steps = {65535};
    item->words = {"", "a"};
    item->gems = {create<Gem>(), create<Gem>()};
    item->gems[1]->value = -3;
    return item;
}
}  // namespace

TEST(Fields, goThroughTheWireInOrderAndWidth) {
    Bytes b;
    anItem()->write(b);
    // 300 keeps its low byte, 0x2c or 44. Texts and lists start with a two-byte count, high byte
    // first, and é counts as two bytes. The s suffix keeps the zero bytes, which would end a plain
    // literal.
    auto expected =
        "\x2c"
        "\xff\xff\xff\xfe"
        "\0\2é"
        "\0\6geheim"
        "\0\2\1\xff"
        "\0\1\xff\xff"
        "\0\2\0\0\0\1a"
        "\0\2\0\0\0\0\0\0\0\0\0\0\xff\xfd"s;
    EXPECT_EQ(b.data, expected);
    auto item = create<Item>();
    item->read(b);
    EXPECT_EQ(b.left(), 0u);
    EXPECT_EQ(item->gems.at(1)->value, -3);
    EXPECT_EQ(item->steps, std::vector{65535});
    EXPECT_EQ(item->toString(), "kind: 44 level: -2 name: é password: *** buffs: 1,255 steps: 65535 words: ,a gems: , ");
}
TEST(Fields, refuseCutAndImpossibleBytes) {
    Bytes whole;
    anItem()->write(whole);
    for (size_t cut = 0; cut < whole.data.size(); ++cut) {
        Bytes b(whole.data.substr(0, cut));
        EXPECT_THROW(create<Item>()->read(b), Missing) << cut;
    }
    // 1 byte of kind, 4 of level, 4 of name and 8 of password come first, so byte 17 is the high
    // byte of the buffs count. With 0x80 there the count is negative, or far beyond the bytes
    // left.
    Bytes negative(whole.data.substr(0, 17) + "\x80" + whole.data.substr(18));
    EXPECT_THROW(create<Item>()->read(negative), Missing);
}
TEST(Fields, areCopiedByNameWithTheTypeOfTheTarget) {
    auto model = create<Model>();
    model->copy(*anItem());
    EXPECT_EQ(model->name, "é");
    // copy() passes over the lists, which readObject() below does take.
    EXPECT_TRUE(model->gems.empty() && model->buffs.empty());
    model->readObject(*anItem());
    EXPECT_EQ(model->buffs, (std::vector{1, 255}));
    model->set("price", "12.9");
    model->set("rate", "0.5");
    model->set("fresh", 1);
    model->set("name", 0.1);
    auto twin = clone(model);
    EXPECT_EQ(twin->toString(),
              "kind: 300 level: -2 name: 0.1 password: *** buffs:  steps:  words:  gems:  rate: 0.5 fresh: true price: 12 ");
    EXPECT_THROW(model->set("prize", 1), Missing);
    // A name that the target doesn't list is refused; here these are rate, fresh and price.
    EXPECT_THROW(create<Item>()->copy(*model), Missing);
}
TEST(Convert, storesAnythingAsAWholeNumber) {
    // Fractions are cut toward zero and the rest wraps at 32 bits: 4294967301.5 is 2^32 + 5.5 and
    // gives 5.
    const std::pair<Value, int> cases[] = {{2.9, 2},          {-2.9, -2},          {2147483648.0, -2147483647 - 1},
                                           {4294967301.5, 5}, {-4294967301.5, -5}, {1e300, 0},
                                           {NAN, 0},          {INFINITY, 0},       {" 12 ", 12},
                                           {"-3.7", -3},      {"+4", 4},           {"1e3", 1000},
                                           {"", 0},           {"12a", 0},          {"1-2", 0},
                                           {"0x1F", 31},      {"0x", 0},           {"+-4", 0},
                                           {"inf", 0},        {true, 1},           {{}, 0}};
    for (auto& [value, whole] : cases)
        EXPECT_EQ(toWhole(value), whole) << toText(value);
    EXPECT_EQ(toText(100000.0) + " " + toText(0.1) + " " + toText(-0.0) + " " + toText(1e21), "100000 0.1 0 1e+21");
}
TEST(Bytes, inflateWholeStreamsOnly) {
    std::string text(100000, 'a'), packed(1000, 0);
    // compress() reads the room in the buffer from here and leaves the packed length in its place.
    auto size = uLongf(packed.size());
    compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(text.data()), text.size());
    packed.resize(size);
    Bytes b(packed);
    b.inflate();
    EXPECT_EQ(b.data, text);
    // Without its last byte a stream lacks part of its checksum, so it must fail even if the whole
    // text could be unpacked.
    for (auto& broken : {std::string(), text, packed.substr(0, size - 1), packed.substr(0, size / 2)}) {
        Bytes bad(broken);
        EXPECT_THROW(bad.inflate(), Missing);
    }
    Bytes tooMuch(deflate(std::string(130 << 20, 0)));  // in a hundred kilobytes
    EXPECT_THROW(tooMuch.inflate(), Missing);
    Bytes little;
    little.littleEndian = true;
    little.i32(-2);
    little.u16(258);
    little.real(0.1);
    EXPECT_EQ(little.data.substr(0, 6), std::string("\xfe\xff\xff\xff\2\1"));
    EXPECT_EQ(little.i32(), -2);
    EXPECT_EQ(little.u16(), 258);
    EXPECT_EQ(little.real(), 0.1);
}
