/*
 * Builds one compressed pack of monster rows and measures two ways of reading it: bare decoding
 * into plain values, and loading through the game's own table code. The distance between both
 * figures is what the table costs.
 */
#include <benchmark/benchmark.h>
#include "engine/assets/Files.h"
#include "engine/core/Codec.h"
#include "game/tables/DataDecompress.h"
#include "game/tables/HeroData.h"

// A pack as large as a grown game has it: 20,000 wide rows, against the least that can be done with its bytes.
namespace {

constexpr int rows = 20000;

std::string pack() {
    Value::List all;
    auto monster = create<MonsterData>();
    for (int i = 1; i <= rows; ++i) {
        auto row = create<Plain>();
        for (auto& field : monster->fields())
            if (field.type->plain)
                row->set(std::string(field.name), field.name == "name" ? Value("怪物" + std::to_string(i)) : Value(i % 997));
        // Set after the fields, because i % 997 repeats (row 998 gets 1 again, like row 1), while
        // each row must have a type of its own.
        row->set("type", i);
        all.push_back(row);
    }
    Bytes plain;
    auto member = encodeObject(all);
    // Name, length, then the encoded rows: decode() reads them back in this order.
    plain.text("monster");
    plain.u32(unsigned(member.size()));
    plain.raw(member);
    return deflate(plain.data);
}
void decode(benchmark::State& state) {
    auto packed = pack();
    for (auto _ : state) {
        Bytes bytes(inflate(packed));
        bytes.text();
        benchmark::DoNotOptimize(decodeObject(bytes.raw(bytes.u32())));
    }
}
void load(benchmark::State& state) {
    auto packed = pack();
    for (auto _ : state) {
        Bytes bytes(packed);
        instance<DataDecompress>().decompress(bytes);
    }
    state.counters["rows"] = double(MonsterData::monster().size());
    Instances::clear();
}
BENCHMARK(decode)->Name("a game-data pack of 20,000 rows: decoded into plain values")->Unit(benchmark::kMicrosecond);
BENCHMARK(load)->Name("a game-data pack of 20,000 rows: loaded into its table")->Unit(benchmark::kMicrosecond);

}  // namespace
