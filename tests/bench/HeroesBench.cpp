#include <benchmark/benchmark.h>
#include <GLES2/gl2.h>
#include <ctime>
#include "tests/bench/BenchPlayer.h"

// The longest frame while a screen opens over the town. It may take half a frame at 30 a second: 16667 µs.
namespace {

double threadMicroseconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e6 + double(now.tv_nsec) / 1e3;
}

void giveHeroes(sandbox::Player& account, int count) {
    constexpr int qualities = 7;
    auto kinds = sandbox::allRows("hero");
    account.base["herotab"] = count;
    for (int i = int(account.heroes.size()); i < count; ++i)
        account.addHero(kinds[size_t(i) % kinds.size()].number("type"), 0, 1 + i % qualities, 1 + i);
}

void screenOpens(benchmark::State& state, std::string_view screen) {
    constexpr int heroes = 60, frames = 30;
    BenchPlayer player;
    giveHeroes(player.account(), heroes);
    player.start();
    player.enterTown();

    double longest = 0;
    for (auto _ : state) {
        for (int frame = 0; frame < frames; ++frame) {
            player.serve();
            double began = threadMicroseconds();
            if (frame == 0) dialogs().open(screen);
            application().step(1 / 30.0);
            application().paint();
            longest = std::max(longest, threadMicroseconds() - began);
            glFinish();
        }
    }
    state.counters["µs of the longest frame"] = longest;
    player.stop();
}
BENCHMARK_CAPTURE(screenOpens, hall, Screen::heroHall)->Name("hero hall: its first second, with 60 heroes")->Iterations(1);
BENCHMARK_CAPTURE(screenOpens, tavern, Screen::tavern)->Name("tavern: its first second")->Iterations(1);

}  // namespace
