#include <benchmark/benchmark.h>
#include <GLES2/gl2.h>
#include <ctime>
#include "engine/display/Painter.h"
#include "game/features/map/NewMainWorld.h"
#include "tests/bench/BenchPlayer.h"

// The world map under the finger.
namespace {

constexpr int endOfChapterTwo = 45, endOfTheWorld = 264;

class MapVisit {
public:
    explicit MapVisit(int nextStage) {
        player.account().base["tollgateid"] = nextStage;
        player.start();
        player.enterTown();
    }
    ~MapVisit() { player.stop(); }

    // With no page built but the one at this position.
    List& open(double position) {
        scenes().changeScene(Screen::city);
        scenes().changeScene(Screen::worldMap);
        auto& list = *dynamic_cast<NewMainWorld&>(*scenes().getCurScene()).list_map;
        list.setHorizontalPosition(position);
        for (int i = 0; i < 90; ++i)  // until the greeting has faded
            application().step(1 / 30.0);
        frame();
        return list;
    }
    void frame() {
        application().step(1 / 30.0);
        application().paint();
        glFinish();
    }

private:
    BenchPlayer player;
};

// To and fro over the first two chapters. Those out of view must cost nothing.
void draggedMap(benchmark::State& state, int nextStage) {
    MapVisit visit(nextStage);
    visit.open(0);
    auto& stage = *application().stage();
    int frame = 0;
    auto next = [&] {
        stage.touch(Touch::moved, {800 - 390 * (1 - std::cos(++frame * 0.05)), 620});
        visit.frame();
    };
    stage.touch(Touch::began, {800, 620});
    while (frame < 130)
        next();
    for (auto _ : state)
        next();
    stage.touch(Touch::ended, {800, 620});
    state.counters["quads"] = application().painter().work().quads;
    state.counters["batches"] = application().painter().work().batches;
}
BENCHMARK_CAPTURE(draggedMap, two, endOfChapterTwo)->Name("map: a frame while it is dragged, two chapters open")->Iterations(250);
BENCHMARK_CAPTURE(draggedMap, all, endOfTheWorld)->Name("map: the same with all twelve open")->Iterations(250);

// A frame in which a page is built may take half a frame at 30 a second: 16667 µs.
void newPage(benchmark::State& state) {
    MapVisit visit(endOfTheWorld);
    List& list = visit.open(0);
    double longest = 0;
    int page = 0;
    for (auto _ : state) {
        double before = threadMicroseconds();
        list.setHorizontalPosition(page++ * Constants::standardWidth + 40);
        visit.frame();
        longest = std::max(longest, threadMicroseconds() - before);
    }
    state.counters["the longest, µs"] = longest;
}
BENCHMARK(newPage)->Name("map pages: a frame in which a new one comes into view")->Iterations(11);

}  // namespace
