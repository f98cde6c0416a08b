#include "engine/core/Clock.h"
#include "engine/device/Native.h"
#include "engine/device/Sound.h"
#include "engine/device/Timer.h"
#include <gtest/gtest.h>
#include <unistd.h>

namespace {
class HandClock : public Clock {
public:
    explicit HandClock(std::int64_t& now) : now(now) {}
    std::int64_t milliseconds() override { return now; }
    std::int64_t& now;
};
}  // namespace

TEST(Timer, keepsItsBeat) {
    std::int64_t now = 1000;
    setClock(std::make_unique<HandClock>(now));
    std::string told;
    Object me;
    Timer endless(100), thrice(100, 3);
    endless.onTick.add({&me, [&] { told += "e"; }});
    thrice.onTick.add({&me, [&] { told += "t"; }});
    thrice.onComplete.add({&me, [&] { told += thrice.running() ? "?" : "!"; }});
    auto at = [&](std::int64_t time) { now = time, serveTimers(); return std::exchange(told, ""); };

    endless.start(), thrice.start();
    EXPECT_EQ(at(1099), "");
    endless.start();                                    // keeps its phase
    EXPECT_EQ(at(1100), "et");
    EXPECT_EQ(at(1230), "et");
    EXPECT_EQ(at(1300), "et!");                         // the late tick did not shift the beat
    EXPECT_EQ(at(2000), "e");
    endless.stop();
    EXPECT_EQ(at(3000), "");
    thrice.reset(), thrice.start();
    EXPECT_EQ(at(3100), "t");
    EXPECT_EQ(thrice.count(), 1);
    thrice.dispose();
    EXPECT_EQ(at(9000), "");
    setClock(nullptr);
}

TEST(Timer, callsLaterNeverAtOnce) {
    std::string told;
    Object me;
    auto gone = create<Object>();
    later({&me, [&] { told += "a"; later({&me, [&] { told += "b"; }}); }});
    later({gone.get(), [&] { told += "?"; }});
    gone->dispose();
    EXPECT_EQ(told, "");
    serveTimers();
    EXPECT_EQ(told, "a");
    serveTimers();
    EXPECT_EQ(told, "ab");
}
