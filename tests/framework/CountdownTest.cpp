/*
 * Checks countdowns against a clock that moves only when told to. The fixture installs that clock,
 * and its wait moves clock and juggler together or the clock alone, which shows that the time left
 * follows the clock and not the frames.
 */
#include <gtest/gtest.h>
#include "engine/core/Clock.h"
#include "engine/display/Juggler.h"
#include "game/framework/Countdown.h"

struct Countdown : testing::Test {
    void SetUp() override {
        auto stepped = std::make_unique<SteppedClock>();
        clock = stepped.get();
        // From here on the clock belongs to the engine; the raw pointer is good until TearDown
        // replaces it.
        setClock(std::move(stepped));
    }
    void TearDown() override { setClock(nullptr); }
    void wait(double seconds, bool resting = false) {
        for (; seconds > 0; seconds -= 0.25) {
            clock->advance(0.25);
            if (!resting) juggler().advanceTime(0.25);
        }
    }
    SteppedClock* clock;
    Ref<TextField> time = create<TextField>(100, 30), later = create<TextField>(100, 30);
};

TEST_F(Countdown, showsWhatIsLeft) {
    auto wait1 = create<countdown::Data>();
    int ticks = 0, ends = 0;
    wait1->onTick.add({time.get(), [&] { ++ticks; }});
    wait1->onTimeEnd.add({time.get(), [&] { ++ends; }});
    // Only the seconds are padded: 3725 is 1 hour, 2 minutes and 5 seconds. The price is one for
    // each 120 seconds begun, so 121 costs 2 and 3725 costs 32.
    for (auto [seconds, shown, price] :
         {std::tuple{3725, "1:2:05", "32"}, {600, "0:10:00", "5"}, {121, "0:2:01", "2"}, {59, "0:0:59", "1"}}) {
        wait1->setTime(seconds);
        wait1->cdTime(time, later);
        EXPECT_EQ(time->text(), shown);
        EXPECT_EQ(later->text(), price);
    }
    // Each cdTime call ticks once at once, before any time has passed.
    EXPECT_EQ(ticks, 4);
    wait(50, true);  // the app rests
    wait(1.5);
    // 59 - 50 - 1.5 leaves 7.5, shown rounded up.
    EXPECT_EQ(time->text(), "0:0:08");
    wait(10);
    EXPECT_EQ(time->text(), "");
    EXPECT_EQ(ends, 1);
    EXPECT_LT(wait1->time(), 0);
    EXPECT_EQ(juggler().size(), 0);
    wait1->cdTime(time, nullptr, 1);
    EXPECT_EQ(time->text(), "00:00:00");
}
TEST_F(Countdown, outlivesItsScreen) {
    instance<FbData>().number = 3;
    instance<FbData>().setTime(100);
    auto shared = countdown::create<FbData>("fb");
    wait(10);
    EXPECT_EQ(countdown::create<FbData>("fb"), shared) << "the first keeps its time";
    EXPECT_EQ(shared->number, 3);
    shared->cdTime(time);
    shared->dispose();
    EXPECT_TRUE(time->disposed());
    wait(10);
    shared->cdTime(later);
    // 100 less twice 10 seconds; the second wait counts although no field was shown.
    EXPECT_EQ(later->text(), "0:1:20");
    EXPECT_EQ(countdown::remove("fb"), shared);
    EXPECT_FALSE(countdown::getData("fb"));
    shared->dispose();
}
