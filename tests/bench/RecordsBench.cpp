/*
 * Writes sixty heroes to bytes once and times two readers of them: the record's general one and a
 * loop written out by hand. Both start at position 0 in each round and create their records anew,
 * so they do comparable work.
 */
#include <benchmark/benchmark.h>
#include "game/protocol/Heroes.h"

// The list of sixty heroes that every login brings, read by its list of fields and, for comparison, by code for each field.
namespace {
std::string heroes() {
    auto list = create<SGet_all_hero>();
    for (int i = 0; i < 60; ++i)
        list->heroes.push_back(create<HeroVO>());
    Bytes bytes;
    list->write(bytes);
    return bytes.data;
}
void byFields(benchmark::State& state) {
    Bytes bytes(heroes());
    for (auto _ : state) {
        bytes.at = 0;
        create<SGet_all_hero>()->read(bytes);
    }
}
void byHand(benchmark::State& state) {
    Bytes bytes(heroes());
    for (auto _ : state) {
        bytes.at = 0;
        // The message begins with the number of heroes in 16 bits, which sets the size of the
        // list.
        std::vector<Ref<HeroVO>> list(size_t(bytes.i16()));
        for (auto& entry : list) {
            auto& h = *(entry = create<HeroVO>());
            h.id = bytes.i32();
            h.type = bytes.i32();
            h.seat = bytes.u8();
            h.quality = bytes.u8();
            h.level = bytes.u8();
            h.exp = bytes.i32();
            h.foster = bytes.u8();
            // The order must be exactly that of the written bytes, as nothing in them names a
            // field. One entry out of place would give wrong values without any error.
            for (int* field : {&h.hp, &h.attack, &h.defend, &h.puncture, &h.hit, &h.dodge, &h.crit, &h.critPercentage,
                               &h.anitCrit, &h.toughness, &h.seat1, &h.seat2, &h.seat3, &h.seat4, &h.seat5})
                *field = bytes.i32();
        }
        benchmark::DoNotOptimize(list);
    }
}
BENCHMARK(byHand)->Name("a message with 60 heroes: code for each field")->Unit(benchmark::kMicrosecond);
BENCHMARK(byFields)->Name("a message with 60 heroes: the list of fields")->Unit(benchmark::kMicrosecond);
}  // namespace
