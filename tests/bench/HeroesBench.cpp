/*
 * Opens a chosen screen over the town again and again and reports the slowest frame of the second
 * that follows. The account gets its heroes before the client starts, so they are there when it
 * logs in. The first opening is reported apart from the later ones.
 */
#include <benchmark/benchmark.h>
#include "tests/bench/BenchPlayer.h"

// The longest frame while a screen opens over the town. It may take half a frame at 30 a second: 16667 µs.
namespace {

// Fills the account up to count and keeps the heroes it already has. Kinds repeat when they run
// out, and qualities go round from 1 to 7: index 9 gets quality 3.
void giveHeroes(sandbox::Player& account, int count) {
    constexpr int qualities = 7;
    auto kinds = sandbox::allRows("hero");
    account.base["herotab"] = count;
    for (int i = int(account.heroes.size()); i < count; ++i)
        account.addHero(kinds[size_t(i) % kinds.size()].number("type"), 0, 1 + i % qualities, 1 + i);
}

// Frame 0 contains the opening itself and 29 more follow. The screen is closed outside the timed
// frames, so that the next call opens it anew.
double longestFrameOfOpening(BenchPlayer& player, std::string_view screen) {
    constexpr int frames = 30;
    double longest = player.timedFrame([&] { dialogs().open(screen); });
    for (int frame = 1; frame < frames; ++frame)
        longest = std::max(longest, player.timedFrame());
    dialogs().closeDialog(screen);
    return longest;
}

void screenOpens(benchmark::State& state, std::string_view screen) {
    constexpr int heroes = 60;
    BenchPlayer player;
    giveHeroes(player.account(), heroes);
    player.start();
    player.enterTown();
    state.counters["longest frame of the first opening, µs"] = longestFrameOfOpening(player, screen);
    double longest = 0;
    for (auto _ : state)
        longest = std::max(longest, longestFrameOfOpening(player, screen));
    state.counters["longest frame, µs"] = longest;
    player.stop();
}
BENCHMARK_CAPTURE(screenOpens, hall, Screen::heroHall)->Name("hero hall: its first second, with 60 heroes")->Iterations(3);
BENCHMARK_CAPTURE(screenOpens, tavern, Screen::tavern)->Name("tavern: its first second")->Iterations(3);

}  // namespace
