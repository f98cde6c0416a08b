/*
 * Opens the game's screens one after another in a started player and reports the slowest frames of
 * their first openings and the memory in use. One round runs before the timed loop, so the loop
 * measures screens that have been opened once already, and the two memory figures show what
 * further rounds add.
 */
#include <benchmark/benchmark.h>
#include "tests/bench/BenchPlayer.h"
#include "tests/tours/EveryScreen.h"

namespace {

// The longest frame of a screen's first second may take half a frame at 30 a second: 16667 µs.
double visit(BenchPlayer& player, const Visit& screen) {
    constexpr int frames = 30;
    double longest = player.timedFrame([&] { screen.open(); });
    for (int i = 1; i < frames; ++i)
        longest = std::max(longest, player.timedFrame());
    Visit::backToCity();
    // Thirty more frames run back in the city, so that what closing a screen sets off stays out of
    // the next screen's figure.
    for (int i = 0; i < frames; ++i)
        player.timedFrame();
    return longest;
}

void everyScreenOpens(benchmark::State& state) {
    BenchPlayer player;
    player.start();
    player.enterTown();
    std::vector<std::pair<double, std::string_view>> firstOpenings;
    for (auto& screen : everyScreen)
        firstOpenings.emplace_back(visit(player, screen), screen.name);
    state.counters["KiB after one round"] = kibibytesInUse();
    for (auto _ : state) {
        for (auto& screen : everyScreen)
            visit(player, screen);
    }
    state.counters["KiB after three"] = kibibytesInUse();

    constexpr int named = 3;
    std::ranges::sort(firstOpenings, std::greater());
    // first(3) needs at least three entries, so everyScreen must not hold fewer.
    for (auto& [longest, name] : std::span(firstOpenings).first(named))
        state.counters[fmt::format("longest frame of {}, µs", name)] = longest;
    player.stop();
}
BENCHMARK(everyScreenOpens)->Name("every screen: a round, and the three slowest first openings")->Iterations(2);

}  // namespace
