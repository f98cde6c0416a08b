#include <httplib.h>
#include <atomic>
#include <mutex>
#include <thread>
#include "engine/network/Http.h"
#include "game/framework/EventType.h"
#include "game/player/HttpServerList.h"
#include "tests/player/Online.h"

namespace {

// A script on a slow line: a few letters of the list come at a time, when the test lets them.
class SlowScript : public Online {
protected:
    SlowScript() {
        script.set_tcp_nodelay(true).set_keep_alive_max_count(1);  // an idle connection would hold up the end
        script.Get("/ctrl/servers.php", [this](auto&, auto& out) {
            out.set_content_provider(list.size(), "text/plain", [this](size_t from, size_t, auto& line) {
                while (allowed <= from)
                    std::this_thread::yield();
                const size_t letters = std::min(piece, list.size() - from);
                const std::scoped_lock lock(sending);
                const bool isSent = line.write(list.data() + from, letters);
                sent = from + letters;
                return isSent;
            });
        });
        settings().set("webHost", "http://127.0.0.1:" + std::to_string(script.bind_to_any_port("127.0.0.1")));
        thread = std::thread([this] { script.listen_after_bind(); });
        while (!script.is_running())  // stopping it earlier would be lost
            std::this_thread::yield();
        setClock(std::make_unique<SteppedClock>());
    }
    ~SlowScript() override {
        allowed = list.size();
        script.stop();
        thread.join();
    }
    void bring(double secondsAPiece) {
        {
            const std::scoped_lock lock(sending);  // the end of an earlier list may have arrived and not be counted yet
            allowed = 0;
            sent = 0;
        }
        while (sent < list.size() && openRequests()) {
            const size_t before = sent;
            allowed = before + 1;
            while (sent == before && openRequests())
                serveRequests();
            for (int i = 0; i < 10; ++i)
                serveRequests();
            static_cast<SteppedClock&>(systemClock()).advance(secondsAPiece);
            juggler().advanceTime(secondsAPiece);
        }
    }

    static constexpr size_t piece = 5;
    const std::string list = "晨星湾|2|127.0.0.1|8100|4|\n";
    std::atomic<size_t> allowed = 0, sent = 0;
    std::mutex sending;  // from before letters go until they are counted
    httplib::Server script;
    std::thread thread;
};

}  // namespace

TEST_F(SlowScript, isWaitedForWhileItAnswers) {
    std::string heard;
    auto note = [&](const char* what) { return Callback<Event&>(&serverList(), [&heard, what] { heard += what; }); };
    instance<ViewDispatcher>().listen(EventType::GET_SERVER_LIST_OK, note("listed"));
    instance<ViewDispatcher>().listen(EventType::GET_SERVER_LIST_FAIL, note("failed"));
    serverList().getServerList();
    bring(4);
    EXPECT_EQ(heard, "listed");

    serverList().list_server.clear();
    serverList().refresh({&serverList(), [&] { heard += " refreshed"; }});
    bring(4);
    EXPECT_EQ(heard, "listed refreshed");
    EXPECT_TRUE(serverList().find(2));
}
