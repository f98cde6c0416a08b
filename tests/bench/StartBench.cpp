/*
 * Measures the start in two stretches, up to the login screen and from there to the town, the
 * second with and without textures prepared beforehand. A new start needs the stop of the round
 * before it.
 */
#include <benchmark/benchmark.h>
#include "tests/bench/BenchPlayer.h"

// The road into the game as a player far on walks it.
namespace {

void toLogin(benchmark::State& state) {
    BenchPlayer player;
    for (auto _ : state) {
        player.start();
        // The clock rests here, so that reading the memory and stopping the player do not count as
        // part of the start.
        state.PauseTiming();
        state.counters["MB"] = kibibytesInUse() / 1024;
        player.stop();
        state.ResumeTiming();
    }
}
void toTown(benchmark::State& state, bool preparesTextures) {
    BenchPlayer player;
    for (auto _ : state) {
        state.PauseTiming();
        player.start(preparesTextures);
        state.ResumeTiming();
        player.enterTown();
        state.PauseTiming();
        state.counters["MB"] = kibibytesInUse() / 1024;
        player.stop();
        state.ResumeTiming();
    }
}
BENCHMARK(toLogin)->Name("the way into the game: from the start to the login screen")->Iterations(3);
BENCHMARK_CAPTURE(toTown, all, true)->Name("the way into the game: from the login to the town")->Iterations(3);
BENCHMARK_CAPTURE(toTown, seen, false)->Name("the way into the game: the same, decoding only what is seen")->Iterations(3);

}  // namespace
