/*
 * Has the sandbox answer with a full rank list, opens the screen, then throws the list by touches
 * until its end. Each frame is timed by itself and the longest is kept, first for the opening and
 * then for the throws. The answer must be in place before the client starts asking.
 */
#include <benchmark/benchmark.h>
#include "game/features/ranks/QorRankListComponent.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Population.h"
#include "tests/bench/BenchPlayer.h"

// The longest frame while a rank list opens, and while it is thrown to its end. Each may take half a frame at 30 a second:
// 16667 µs.
namespace {

// Stands in for the server's own answer. The type is sent back as it came in, and the places run
// from 1 to 100.
void listAHundred(sandbox::Exchange& now) {
    auto rows = sandbox::Json::array();
    for (int place = 1; place <= 100; ++place) {
        auto& rival = sandbox::rivalAt(place);
        rows.push_back({{"index", place},
                        {"attr", rival.power()},
                        {"id", rival.id},
                        {"name", rival.name()},
                        {"picture", rival.base["picture"]},
                        {"custom", sandbox::bandOf(place)}});
    }
    now.reply({{"type", now.in["type"]}, {"ranks", rows}});
}

void rankListIsThrown(benchmark::State& state) {
    constexpr int second = 30, mostThrows = 50;
    BenchPlayer player;
    player.gameServer().answerWith(CRankList::CMD, listAHundred);
    player.start();
    player.enterTown();

    double longest = 0;
    auto frame = [&](auto whatHappens) { longest = std::max(longest, player.timedFrame(whatHappens)); };
    auto watch = [&] {
        for (int i = 0; i < second; ++i)
            frame([] {});
    };
    // Each phase of a touch gets a frame of its own, so the list sees the finger travel from 450
    // to 180 over several frames.
    auto touch = [&](Touch::Phase phase, double y) { frame([=] { application().stage()->touch(phase, {600, y}); }); };

    for (auto _ : state) {
        frame([] { dialogs().open(Screen::ranks); });
        watch();
        // Taking the value also sets it back to 0, so the opening cannot hide in the result of the
        // throws.
        state.counters["µs of the longest frame, opening"] = std::exchange(longest, 0);
        auto& rows = *dialogs().getDlg<QorRankListComponent>()->scrollerRankList;
        // The limit on throws ends the loop even if the list never reaches its end.
        for (int i = 0; i < mostThrows && rows.verticalPosition() < rows.maxVerticalPosition(); ++i) {
            touch(Touch::began, 450);
            touch(Touch::moved, 330);
            touch(Touch::moved, 180);
            touch(Touch::ended, 180);
            watch();
        }
        state.counters["µs of the longest frame, thrown"] = longest;
        // Rows count from 0, so 99 is the hundredth. Without it the timing would not cover the
        // whole list.
        if (!rows.row(99)) state.SkipWithError("the last row never came into view");
    }
    player.stop();
}
BENCHMARK(rankListIsThrown)->Name("ranks: a list of 100 rows opens and is thrown")->Iterations(1);

}  // namespace
