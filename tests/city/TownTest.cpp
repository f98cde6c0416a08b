/*
 * Drags a town twice as wide as the stage with simulated touches and checks how it scrolls, glides
 * and stops, and when a touch on a house counts as a press. The fixture puts the hut into the
 * town, the town into a scene and the scene on the stage, then hands the town to the scroller.
 * pull() leaves the finger down, so that a test can look at the state before letGo().
 */
#include <gtest/gtest.h>
#include "engine/display/Juggler.h"
#include "game/features/city/HouseContainer.h"
#include "game/framework/Constants.h"

namespace {

// A town of one house, as wide as two screens.
class SmallTown : public ScrollDisplayObjectContainer {
public:
    // On a stage 960 wide this leaves the town's x a range from 0 down to -960.
    double fullWidth() const override { return 1920; }
};
class Hut : public Building {
    void construct() override {
        add(create<Quad>(200, 100));
        Building::construct();
    }
};

class TownTest : public testing::Test {
protected:
    TownTest() {
        constants().setScreen(960, 640);
        town->add(create<Quad>(1920, 640));
        town->add(hut);
        hut->setPlace(100, 300);
        hut->onClick.add({hut.get(), [this] { ++opened; }});
        scene->add(town);
        stage->add(scene);
        scroller->createSroll(town);
    }
    void frame() { juggler().advanceTime(1 / 30.0); }
    // Presses and moves by so many pixels in each frame.
    void pull(Point from, std::initializer_list<double> steps) {
        // With no steps this is a bare press. The last place is kept in "at", where letGo() lifts
        // the finger.
        stage->touch(Touch::began, from);
        for (double step : steps) {
            from.x += step;
            stage->touch(Touch::moved, from);
            frame();
        }
        at = from;
    }
    void letGo() { stage->touch(Touch::ended, at); }
    Ref<Stage> stage = create<Stage>(960, 640);
    Ref<Sprite> scene = create<Sprite>();
    Ref<SmallTown> town = create<SmallTown>();
    Ref<Hut> hut = create<Hut>();
    Ref<DragScrollManager> scroller = create<DragScrollManager>();
    Point at;
    int opened = 0;
};

}  // namespace

TEST_F(TownTest, glidesOnAndStopsAtItsEnds) {
    pull({600, 100}, {-50, -20});
    EXPECT_EQ(town->x(), -70);
    // The last step was 20, so the town glides on by 20, 12, 4 and then 0 pixels: -90, -102, -106,
    // and it stays there.
    letGo();
    for (double x : {-90, -102, -106, -106}) {
        frame();
        EXPECT_EQ(town->x(), x);
    }
    EXPECT_EQ(juggler().size(), 0);

    pull({600, 100}, {-40});
    pull({600, 100}, {});
    frame();
    letGo();
    EXPECT_EQ(town->x(), -146) << "a press ends the glide, and a finger that rests lets it rest";
    frame();
    EXPECT_EQ(town->x(), -146);

    // From -146 the first step leads to -946; the second would lead to -1036 and is held at -960.
    pull({900, 100}, {-800, -90, -10, -900});
    EXPECT_EQ(town->x(), -960);
    letGo();
    frame();
    EXPECT_EQ(town->x(), -960);

    scroller->setPosition(-1100);  // as the guides do
    stage->tap({600, 100});
    for (int i = 0; i < 2; ++i)
        frame();
    EXPECT_EQ(town->x(), -960);
    EXPECT_EQ(juggler().size(), 0);
}

TEST_F(TownTest, tellsAPressFromAPull) {
    struct {
        double far;
        int opens;
    } cases[] = {{0, 1}, {20, 1}, {-20, 1}, {21, 0}, {-21, 0}};
    for (auto [far, opens] : cases) {
        opened = 0;
        // With the town at -50 the hut covers 50 to 250 on the stage, so a press at 100 meets it,
        // and there is room to pull 21 pixels either way.
        scroller->setPosition(-50);
        pull({100, 350}, {});
        EXPECT_EQ(hut->scaleX(), 0.95);
        EXPECT_NEAR(hut->bounds(town.get()).bottom(), 400, 0.5);
        pull({100, 350}, {far});
        EXPECT_EQ(hut->scaleX(), opens ? 0.95 : 1);
        // The finger returns to where it began. After 21 pixels the press is lost for good, so
        // coming back must not open the house.
        at.x = 100;
        stage->touch(Touch::moved, at);
        letGo();
        EXPECT_EQ(opened, opens) << far;
        EXPECT_EQ(hut->x(), 100);
        for (int i = 0; i < 9; ++i)
            frame();
    }
}
