#include <benchmark/benchmark.h>
#include "tests/bench/BenchPlayer.h"

// A full bag opens and is swiped through. Its longest frame may take half a frame at 30 a second: 16667 µs.
static void fullBag(benchmark::State& state) {
    BenchPlayer player;
    auto& account = player.account();
    for (int i = 0; !account.full(101001); ++i)
        account.addEquip(101015 + 1000 * (i % 7) + 15 * (i % 5))["level"] = 1 + i % 15;
    player.start();
    player.enterTown();
    for (int i = 0; i < 90; ++i)  // until the greeting has faded
        application().step(1 / 30.0);
    application().picture();  // a player has seen the town by now

    auto& stage = *application().stage();
    double longest = 0, firstOpening = 0;
    auto frame = [&](auto whatHappens) { longest = std::max(longest, player.timedFrame(whatHappens)); };
    constexpr int dragFrames = 10, slideFrames = 20;
    for (auto _ : state) {
        frame([] { dialogs().open(Screen::bag); });
        frame([&] { stage.touch(Touch::began, {700, 300}); });
        for (int i = 1; i <= dragFrames; ++i)
            frame([&] { stage.touch(Touch::moved, {700 - 40.0 * i, 300}); });
        frame([&] { stage.touch(Touch::ended, {300, 300}); });
        for (int i = 0; i < slideFrames; ++i)
            frame([] {});
        dialogs().closeDialog(Screen::bag);

        // What is painted for the first time costs more.
        if (firstOpening == 0) firstOpening = std::exchange(longest, 0);
    }
    state.counters["frames"] = 3 + dragFrames + slideFrames;
    state.counters["the longest of the first time, µs"] = firstOpening;
    state.counters["the longest after it, µs"] = longest;
    player.stop();
}
BENCHMARK(fullBag)->Name("bag: a full one opens and is swiped")->Iterations(4);
