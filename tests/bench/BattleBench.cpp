#include <benchmark/benchmark.h>
#include <GLES2/gl2.h>
#include <malloc.h>
#include <ctime>
#include "engine/display/Painter.h"
#include "game/features/battle/BattleScene.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/widgets/RollTips.h"
#include "sandbox/server/Exchange.h"
#include "tests/bench/BenchPlayer.h"

namespace {

using sandbox::Json;
constexpr int benchStage = 40;  // without a story

double threadMicroseconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e6 + double(now.tv_nsec) / 1e3;
}

void startReplay(BenchPlayer& bench) {
    GameMessage::gotoTollgateData(benchStage);
    bench.until([] { return dialogs().isShow(Screen::formation) && !ShowLoader::shown(); });
    application().stage()->tap(dialogs().getTopDialog()->control<DisplayObject>("view_Fighting,btn_battle"));
    bench.until([] { return !player().isGameover; });
}

// The mage's storm of flames, the archer's rain of arrows and the mage's meteor, each on all nine enemies.
Json areaSkills() {
    Json start = Json::array(), actions = Json::array();
    int hp = 9000;
    for (int seat = 21; seat <= 29; ++seat)
        start.push_back({{"pos", seat}, {"hp", hp}});
    for (auto [sponsor, skill] : {std::pair(14, 906), {18, 902}, {14, 924}}) {
        hp -= 1234;
        Json targets = Json::array();
        for (int seat = 21; seat <= 29; ++seat)
            targets.push_back({{"id", seat}, {"hp", hp}, {"state", seat % 2}});
        actions.push_back({{"bout", 1}, {"sponsor", sponsor}, {"skill", skill}, {"targets", targets}});
    }
    return {{"tried", 100}, {"battleHeroes", start}, {"battleCommands", actions}};
}

// Nine against nine. What the game does in a frame, up to its last call of the GPU, may take a quarter of a frame at 30 a
// second: 8333 µs. The time in the line is the mean, with the software renderer's own work.
void crowdedReplay(benchmark::State& state) {
    BenchPlayer bench;
    bench.start();
    bench.enterTown();
    auto stage = TollgateData::hash().getValue(benchStage);
    stage->monsters.clear();
    for (int cell = 1; cell <= 9; ++cell)
        stage->monsters.push_back({40001 + 100 * cell, cell});
    bench.gameServer().answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.reply(areaSkills()); });
    startReplay(bench);
    for (int seat : {13, 16, 17, 19}) {
        auto twin = clone(battleFigures().at(11)->data);
        twin->seat = seat;
        BattleScene::current().addToRoleLayer(battleFigures().createHero(twin));
    }

    double longest = 0, quads = 0;
    for (auto _ : state) {
        double began = threadMicroseconds();
        application().step(1 / 30.0);
        application().painter().paint(*application().stage(), 960, 640, 0);
        longest = std::max(longest, threadMicroseconds() - began);
        quads = std::max(quads, double(application().painter().work().quads));
        glFinish();
    }
    state.counters["longest µs"] = longest;
    state.counters["most quads"] = quads;
    state.counters["figures"] = double(battleFigures().hash.size());
    bench.stop();
}
BENCHMARK(crowdedReplay)->Name("replay: a frame with 18 figures and area skills")->Iterations(150);

// What the game holds on the world map after twenty battles must be what it held after two.
void twentyBattles(benchmark::State& state) {
    BenchPlayer bench;
    bench.start();
    bench.enterTown();
    int fought = 0;
    for (auto _ : state) {
        bench.account().give(sandbox::stamina, TollgateData::hash().getValue(benchStage)->tired);
        startReplay(bench);
        bench.until([] { return player().isGameover; });
        dialogs().closeAllDialog();
        scenes().changeScene(Screen::worldMap);
        int frames = 0;
        bench.until([&] { return ++frames > 150; });  // music and tips fade
        bench.gameServer().received.clear();
        if (++fought != 2 && fought != 20) continue;
        auto heap = mallinfo2();
        state.counters[fmt::format("KiB after {}", fought)] = double(heap.uordblks + heap.hblkhd) / 1024;
        state.counters[fmt::format("objects after {}", fought)] = Object::living();
    }
    bench.stop();
}
BENCHMARK(twentyBattles)->Name("battles: one of twenty, from the map and back")->Iterations(20);

}  // namespace
