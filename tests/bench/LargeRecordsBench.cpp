/*
 * Builds a battle and a bag, writes each to bytes once, and times decoding them beside merely
 * copying the same bytes. The copy is the lower bound against which the decoder is judged. Each
 * benchmark is given the function that makes its bytes and calls it before the timed loop, so
 * building and writing do not count.
 */
#include <benchmark/benchmark.h>
#include "game/protocol/Battle.h"

// The two largest records that the server sends, against the least that can be done with their bytes.
namespace {

// Puts the number in every plain field through the record's own list of fields. Other fields, such
// as lists, stay as created, and the callers fill those they need.
template <class T>
Ref<T> filled(int number) {
    auto record = create<T>();
    for (auto& field : record->fields())
        if (field.type->plain) record->set(field.name, number);
    return record;
}
Bytes battle() {
    auto record = filled<SBattle>(1);
    for (int i = 0; i < 200; ++i) {
        auto action = filled<BattleVo>(i);
        // Three targets for each action, so 200 actions carry 600 target records.
        for (int seat = 21; seat < 24; ++seat) {
            action->targets.push_back(filled<BattleTarget>(seat));
            action->targets.back()->buffid = {i, seat};
        }
        record->battleCommands.push_back(action);
    }
    Bytes bytes;
    record->write(bytes);
    return bytes;
}
Bytes bag() {
    auto record = filled<SAllgoods>(1);
    // 250 pieces of equipment and 250 props make the 500 items; each piece of equipment also holds
    // two nested records.
    for (int i = 0; i < 250; ++i) {
        record->equip.push_back(filled<EquipVO>(i));
        record->equip.back()->sockets = {filled<MagicBallVO>(i), filled<MagicBallVO>(i)};
        record->props.push_back(filled<GoodsVO>(i));
    }
    Bytes bytes;
    record->write(bytes);
    return bytes;
}

void copy(benchmark::State& state, Bytes (*make)()) {
    auto bytes = make();
    for (auto _ : state) {
        auto twin = bytes.data;
        benchmark::DoNotOptimize(twin.data());
    }
    state.counters["bytes"] = double(bytes.data.size());
}
template <class T>
void decode(benchmark::State& state, Bytes (*make)()) {
    auto bytes = make();
    for (auto _ : state) {
        // Reading moves this position on, so it must go back to the start, or the second round
        // would begin at the end of the bytes.
        bytes.at = 0;
        auto record = create<T>();
        record->read(bytes);
        benchmark::DoNotOptimize(record.get());
    }
}
// The lambdas capture nothing; each one fixes the record type and the maker that belong together.
const bool known = [] {
    auto add = [](const char* name, auto run) { benchmark::RegisterBenchmark(name, run)->Unit(benchmark::kMicrosecond); };
    add("a battle of 200 actions: its bytes copied", [](auto& state) { copy(state, battle); });
    add("a battle of 200 actions: decoded", [](auto& state) { decode<SBattle>(state, battle); });
    add("a bag of 500 items: its bytes copied", [](auto& state) { copy(state, bag); });
    add("a bag of 500 items: decoded", [](auto& state) { decode<SAllgoods>(state, bag); });
    return true;
}();

}  // namespace
