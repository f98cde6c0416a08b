#include <benchmark/benchmark.h>
#include "game/features/chat/QorChatControllerComponent.h"
#include "game/features/chat/QorMessageList.h"
#include "tests/bench/BenchPlayer.h"

// The chat's panel opens on as many rows as it keeps. Its longest frame may take half a frame at 30 a second: 16667 µs.
static void fullChat(benchmark::State& state) {
    BenchPlayer player;
    player.start();
    player.enterTown();
    for (int i = 0; i < 100; ++i) {
        auto words = fmt::format("第{}句：迷雾林地的首领太难了，有没有推荐的阵容？今晚一起去吧", i);
        player.gameServer().push("SChat", {{"type", 1}, {"id", 77}, {"name", "橡果"}, {"content", words}});
    }
    int frames = 0;
    player.until([&] { return ++frames > 90; });  // the lines have come, and the greeting has faded

    auto& stage = *application().stage();
    auto& chat = *QorChatControllerComponent::current();
    double longest = 0, firstOpening = 0;
    auto frame = [&](auto whatHappens) { longest = std::max(longest, player.timedFrame(whatHappens)); };
    for (auto _ : state) {
        frame([&] { stage.tap(chat.control<DisplayObject>("mini,btn_maxButton")); });
        for (int i = 0; i < 5; ++i)
            frame([] {});
        state.counters["rows"] = chat.control<QorMessageList>("panel,chatMessages").length();
        stage.tap(chat.control<DisplayObject>("panel,closeButton"));

        // What is painted for the first time costs more.
        if (firstOpening == 0) firstOpening = std::exchange(longest, 0);
    }
    state.counters["the longest frame of the first time, µs"] = firstOpening;
    state.counters["the longest after it, µs"] = longest;
    player.stop();
}
BENCHMARK(fullChat)->Name("chat: the panel opens on 200 rows")->Iterations(4);
