#include <benchmark/benchmark.h>
#include <malloc.h>
#include "tests/bench/BenchPlayer.h"

// The road into the game as a player far on walks it.
namespace {

double megabytesInUse() {
    auto heap = mallinfo2();
    return double(heap.uordblks + heap.hblkhd) / (1 << 20);
}

void toLogin(benchmark::State& state) {
    BenchPlayer player;
    for (auto _ : state) {
        player.start();
        state.PauseTiming();
        state.counters["MB"] = megabytesInUse();
        player.stop();
        state.ResumeTiming();
    }
}
void toTown(benchmark::State& state) {
    BenchPlayer player;
    for (auto _ : state) {
        state.PauseTiming();
        player.start();
        state.ResumeTiming();
        player.enterTown();
        state.PauseTiming();
        state.counters["MB"] = megabytesInUse();
        player.stop();
        state.ResumeTiming();
    }
}
BENCHMARK(toLogin)->Name("the way into the game: from the start to the login screen")->Iterations(3);
BENCHMARK(toTown)->Name("the way into the game: from the login to the town")->Iterations(3);

}  // namespace
