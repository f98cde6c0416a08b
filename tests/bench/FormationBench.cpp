#include <benchmark/benchmark.h>
#include "game/player/GameMessage.h"
#include "game/widgets/ShowLoader.h"
#include "tests/bench/BenchPlayer.h"

// From the press of a stage's battle button until both teams stand on the field. It may take half a second.
static void toFormation(benchmark::State& state) {
    BenchPlayer player;
    player.start();
    player.enterTown();
    int frames = 0;
    for (auto _ : state) {
        state.PauseTiming();
        dialogs().closeAllDialog();
        scenes().changeScene(Screen::worldMap);  // lets go of all that the last battle loaded
        player.until([] { return !ShowLoader::shown(); });
        frames = 0;
        state.ResumeTiming();

        GameMessage::gotoTollgateData(player.account().nextStage());
        player.until([&] {
            ++frames;
            return dialogs().isShow(Screen::formation) && !ShowLoader::shown();
        });
    }
    state.counters["frames"] = frames - 1;
    player.stop();
}
BENCHMARK(toFormation)->Name("formation: from the stage's button until the heroes stand")->Iterations(5);
