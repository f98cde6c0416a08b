#include <benchmark/benchmark.h>
#include <GLES2/gl2.h>
#include "engine/display/DoubleTaps.h"
#include "engine/display/Painter.h"
#include "game/features/battle/BattleAssets.h"
#include "game/features/battle/BattleScene.h"
#include "game/framework/Assets.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/bench/BenchPlayer.h"

namespace {

using sandbox::Json;
constexpr int benchStage = 40;  // without a story

void startReplay(BenchPlayer& bench) {
    auto& enemies = TollgateData::hash().getValue(benchStage)->monsters;
    enemies.clear();
    for (int cell = 1; cell <= 9; ++cell)
        enemies.push_back({40001 + 100 * cell, cell});
    GameMessage::gotoTollgateData(benchStage);
    auto startButton = []() -> auto& { return dialogs().getTopDialog()->control<DisplayObject>("view_Fighting,btn_battle"); };
    bench.until([&] {
        if (!dialogs().isShow(Screen::formation) || ShowLoader::shown()) return false;
        const Box place = startButton().bounds();
        return !doubleTaps().isSecondHalf({place.x + place.w / 2, place.y + place.h / 2});
    });
    application().stage()->tap(startButton());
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

// Also counts the time that the game works, so that loading is cut into turns as on the real clock.
class WorkingClock : public SteppedClock {
public:
    explicit WorkingClock(std::int64_t millisecondsSoFar) { advance(double(millisecondsSoFar) / 1000); }
    std::int64_t milliseconds() override {
        return SteppedClock::milliseconds() + std::int64_t((threadMicroseconds() - began) / 1000);
    }

private:
    const double began = threadMicroseconds();
};

void openTheChest() {
    auto* chest = scenes().getCurScene()->find("ending,chest");
    if (chest && chest->onStage()) application().stage()->tap(*chest);
}

// The screens that cannot be opened from the city, each for the first time. Their longest frames may take 16667 µs too.
void firstBattle(benchmark::State& state) {
    BenchPlayer bench;
    bench.start();
    bench.enterTown();
    dialogs().closeAllDialog();
    application().painter().prepare(*assets().getTexture("LoadingBg"));  // a window has shown it since the start
    setClock(std::make_unique<WorkingClock>(systemClock().milliseconds()));

    // A frame counts for the screen that it ends with.
    auto note = [&](double took) {
        auto* dialog = dialogs().getTopDialog();
        auto name = className(dialog ? typeid(*dialog) : typeid(*scenes().getCurScene()));
        auto& longest = state.counters[name + ", µs"].value;
        longest = std::max(longest, took);
    };
    auto playUntil = [&](auto there) {
        constexpr int framesToSettle = 30, mostFrames = 10000;
        for (int frames = 0; !there(); ++frames) {
            if (frames > mostFrames) throw std::runtime_error("the battle does not get there");
            note(bench.timedFrame(openTheChest));
        }
        for (int i = 0; i < framesToSettle; ++i)
            note(bench.timedFrame());
    };
    for (auto _ : state) {
        note(bench.timedFrame([] { GameMessage::gotoTollgateData(benchStage); }));
        playUntil([] { return dialogs().isShow(Screen::formation) && !ShowLoader::shown(); });
        auto& start = dialogs().getTopDialog()->control<DisplayObject>("view_Fighting,btn_battle");
        note(bench.timedFrame([&] { application().stage()->tap(start); }));
        playUntil([] { return dialogs().isShow(Screen::battleWon) || dialogs().isShow(Screen::battleLost); });
    }
    bench.stop();
}
BENCHMARK(firstBattle)->Name("battles: the longest frames of the first, by screen")->Iterations(1);

// What the game holds on the world map after twenty battles must be what it held after two.
void twentyBattles(benchmark::State& state) {
    BenchPlayer bench;
    bench.start();
    bench.enterTown();
    // The same battle each time, and one that puts nothing into the bag.
    bench.gameServer().answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.reply(areaSkills()); });
    int fought = 0;
    for (auto _ : state) {
        startReplay(bench);
        bench.until([] { return dialogs().isShow(Screen::battleLost); });
        dialogs().closeAllDialog();
        scenes().changeScene(Screen::worldMap);
        int frames = 0;
        bench.until([&] { return ++frames > 150; });  // music and tips fade
        bench.gameServer().received.clear();
        if (++fought != 2 && fought != 20) continue;
        state.counters[fmt::format("KiB after {}", fought)] = kibibytesInUse();
        state.counters[fmt::format("objects after {}", fought)] = Object::living();
    }
    bench.stop();
}
BENCHMARK(twentyBattles)->Name("battles: one of twenty, from the map and back")->Iterations(20);

}  // namespace
