#include <gtest/gtest.h>
#include "engine/core/Clock.h"
#include "engine/display/Button.h"
#include "engine/display/DoubleTaps.h"
#include "engine/display/Image.h"
#include "engine/display/Stage.h"

namespace {
Ref<Texture> texture(int w, int h) { return Texture::fromPixels(w, h, std::vector<std::uint8_t>(size_t(w * h * 4), 255)); }

// Writes down what reaches it.
struct Listening : Sprite {
    Listening(std::string name, std::string& log) : log(log) { this->name = std::move(name); }
    void construct() override {
        listen(Event::added, {this, &Listening::came});
        listen(Event::removed, {this, &Listening::left});
    }
    void came() {
        log += "+" + name;
        if (then) then();
    }
    void left() { log += "-" + name; }
    std::string& log;
    std::function<void()> then;
};
}  // namespace

TEST(Display, sizesAreWrittenByMeasuring) {
    auto bar = create<Image>(texture(58, 10));
    for (double w : {0.0, 5.5, 165.0, 0.0, 11.0}) {
        bar->setWidth(w);
        EXPECT_NEAR(bar->width(), w, 1e-9) << "comes back from 0";
    }
    bar->setScaleX(-1);
    bar->setX(100);
    EXPECT_EQ(bar->bounds(), (Box{42, 0, 58, 10})) << "a scale replaces the size and mirrors about the own origin";

    auto veil = create<Quad>(10, 10);
    veil->setScale(0);
    veil->setSize(50, 20);
    EXPECT_EQ(veil->bounds(), (Box{0, 0, 50, 20})) << "also from a scale of 0";

    auto group = create<Sprite>();
    group->setSize(300, 200);
    EXPECT_EQ(group->scaleX(), 1) << "empty: nothing to scale";
    group->add(create<Quad>(20, 20));
    auto hidden = create<Quad>(10, 10), clear = create<Quad>(10, 10);
    hidden->visible = false;
    hidden->setPlace(90, 0);
    clear->setAlpha(0);
    clear->setPlace(0, 40);
    group->add(hidden);
    group->add(clear);
    EXPECT_EQ(group->content(), (Box{0, 0, 100, 50})) << "what is not seen counts";
    group->setSize(200, 25);
    EXPECT_EQ(group->bounds(hidden.get()), (Box{-90, 0, 100, 50}));
}

TEST(Display, anotherTextureKeepsTheDrawnSize) {
    auto icon = create<Image>(texture(40, 40));
    icon->setSize(80, 60);
    icon->setTexture(texture(10, 200));
    EXPECT_EQ(icon->bounds(), (Box{0, 0, 80, 60}));
    icon->fitTexture();
    EXPECT_EQ(icon->bounds(), (Box{0, 0, 10, 200}));

    auto waiting = create<Image>();
    EXPECT_EQ(waiting->width(), 0);
    waiting->setSize(36, 37);
    waiting->setTexture(texture(10, 10));
    EXPECT_EQ(waiting->bounds(), (Box{0, 0, 36, 37}));

    auto button = create<Button>(nullptr, "确定");
    button->setSize(90, 50);
    button->setUpState(texture(20, 20));
    EXPECT_EQ(button->bounds(), (Box{0, 0, 90, 50}));
}

TEST(Display, stageEventsReachEachObjectOnceParentsFirst) {
    std::string log;
    auto stage = create<Stage>(960, 640);
    auto a = create<Listening>("a", log), b = create<Listening>("b", log), c = create<Listening>("c", log),
         d = create<Listening>("d", log);
    a->add(b);
    a->add(c);
    a->then = [&] { a->add(d); };
    stage->add(a);
    EXPECT_EQ(log, "+a+d+b+c") << "one that joins meanwhile hears it once";

    log.clear();
    a->then = nullptr;
    stage->add(create<Quad>());
    stage->add(a);
    a->add(b);
    EXPECT_EQ(log, "") << "moving within a parent is neither";
    stage->add(b);
    EXPECT_EQ(log, "-b+b") << "another parent is both";

    log.clear();
    b->then = [&] { b->removeFromParent(); };
    b->add(c);
    b->removeFromParent();
    stage->add(b);
    EXPECT_EQ(log, "-c+c-b-c+b-b") << "who leaves in its own entry takes its children along unheard";
    log.clear();
    a->dispose();
    EXPECT_EQ(log, "") << "an ended object hears nothing";
    EXPECT_EQ(stage->count(), 1);
}

TEST(Display, endsAtAnyMoment) {
    auto stage = create<Stage>(960, 640);
    auto dialog = create<Sprite>();
    auto button = create<Button>(texture(100, 50));
    dialog->add(button);
    stage->add(dialog);
    struct Manager : Object {
        int closed = 0;
        void close() { ++closed; }
    };
    auto manager = create<Manager>();
    Weak<Button> known = button;
    button->listen(Event::triggered, {dialog.get(), [&] {
                                          dialog->dispose();
                                          dialog->dispose();
                                          dialog = nullptr;
                                          button = nullptr;
                                      }});
    button->listen(Event::triggered, {manager.get(), &Manager::close});
    dialog->listen(Event::triggered, {manager.get(), [&] {
                                          manager->close();
                                          EXPECT_TRUE(known) << "in memory to the end of the event";
                                      }});
    stage->tap({50, 25});
    EXPECT_EQ(manager->closed, 2) << "the others still hear of the tap that closed it";
    EXPECT_FALSE(known);
    EXPECT_EQ(stage->count(), 0);
}

TEST(Touch, findsWhatIsSeenAndTouchable) {
    auto stage = create<Stage>(960, 640);
    auto below = create<Quad>(200, 200), above = create<Quad>(100, 100);
    auto group = create<Sprite>();
    group->add(above);
    stage->add(below);
    stage->add(group);
    auto at = [&](double x, double y) { return stage->hit({x, y}); };
    EXPECT_EQ(at(50, 50), above.get());
    EXPECT_EQ(at(150, 50), below.get()) << "a container is hit only where a child is";
    EXPECT_EQ(at(500, 50), stage.get());
    above->setAlpha(0);
    EXPECT_EQ(at(50, 50), above.get()) << "clear things take touches";
    group->touchable = false;
    EXPECT_EQ(at(50, 50), below.get());
    group->touchable = true;
    group->setClipRect(Box{0, 0, 30, 100});
    EXPECT_EQ(at(20, 50), above.get());
    EXPECT_EQ(at(50, 50), below.get());
    group->setClipRect({});
    above->setWidth(0);
    EXPECT_EQ(at(0, 0), below.get()) << "no width, no touch";
    above->setWidth(100);
    above->setScaleX(-1);
    above->setX(100);
    EXPECT_EQ(at(99, 50), above.get());
    EXPECT_EQ(at(101, 50), below.get());
}

TEST(Touch, staysWithWhatItHitFirst) {
    auto stage = create<Stage>(960, 640);
    auto row = create<Sprite>(), list = create<Sprite>();
    auto cell = create<Quad>(100, 100);
    row->add(cell);
    list->add(row);
    stage->add(list);
    std::string log;
    auto note = [&](Event& e) { log += "bme"[e.data.object<Touch>()->phase]; };
    for (DisplayObject* o : {(DisplayObject*)cell.get(), (DisplayObject*)list.get()})
        o->listen(Event::touch, {o, note});
    stage->touch(Touch::began, {50, 50});
    stage->add(create<Quad>(960, 640));  // something opens above it
    stage->touch(Touch::moved, {500, 500});
    row->dispose();  // and it leaves the stage
    stage->touch(Touch::ended, {500, 500});
    EXPECT_EQ(log, "bbmme") << "the list learns of the end that its ended row cannot";
}

TEST(Touch, setsNothingOffAsTheSecondHalfOfADoubleTap) {
    constexpr int never = -1;
    static constexpr struct {
        const char* name;
        int changeAfter, touchAfter;  // milliseconds after the first tap
        double away, dragged;
        const char* heard;  // the phases of the second touch; in capitals when lifting it may set something off
        int doubleTapTime = DoubleTaps::longest, firstDoubleTapTime = doubleTapTime;
        int frameTime = 10, oneMoreFrame = 0;  // milliseconds; the second touch is heard after them
    } cases[] = {
        {"nothing has changed", never, 150, 0, 0, "BE"},
        {"a screen opened at once", 0, 150, 0, 0, ""},
        {"a screen opened late, after an answer", 400, 600, 0, 0, ""},
        {"a slow double click", 0, 490, 0, 0, ""},
        {"the player has seen what opened", 0, 520, 0, 0, "BE"},
        {"something to be tapped several times in a row", 0, 400, 0, 0, "BE", DoubleTaps::inARow},
        {"the same, but a plain button has opened it", 0, 400, 0, 0, "", DoubleTaps::inARow, DoubleTaps::longest},
        {"another place", 0, 150, 100, 0, "BE"},
        {"a finger that trembles", 0, 150, 20, 8, ""},
        {"a drag", 0, 150, 20, 30, "bme"},
        {"two frames a second", 0, 500, 0, 0, "", DoubleTaps::longest, DoubleTaps::longest, 500},
        {"the same, when he has seen what opened", 0, 1500, 0, 0, "BE", DoubleTaps::longest, DoubleTaps::longest, 500},
        {"three frames a second, several times in a row", 0, 1050, 0, 0, "BE", DoubleTaps::inARow, DoubleTaps::inARow, 350},
        {"a slow double click that is heard late", 0, 20, 0, 0, "", DoubleTaps::longest, DoubleTaps::longest, 10, 680},
        {"a frame that takes seconds", 0, 3400, 0, 0, "", DoubleTaps::longest, DoubleTaps::longest, 3000},
        {"one that is still awaited", 0, 2900, 0, 0, "", DoubleTaps::longest, DoubleTaps::longest, 3000}};
    setClock(std::make_unique<SteppedClock>());
    auto& clock = dynamic_cast<SteppedClock&>(systemClock());
    auto letPass = [&](int milliseconds, int frameTime) {
        for (; milliseconds >= frameTime; milliseconds -= frameTime) {
            doubleTaps().inputRead();
            clock.advance(frameTime / 1000.0);
            doubleTaps().frameShown();
        }
        clock.advance(milliseconds / 1000.0);
    };
    for (auto& one : cases) {
        SCOPED_TRACE(one.name);
        letPass(10'000, one.frameTime);
        auto stage = create<Stage>(960, 640);
        auto all = create<Quad>(960, 640);
        all->doubleTapTime = one.firstDoubleTapTime;
        stage->add(all);
        stage->tap(Point{300, 300});
        all->doubleTapTime = one.doubleTapTime;
        std::string heard;
        auto note = [&](Event& e) {
            auto& touch = *e.data.object<Touch>();
            heard += (touch.canTap() ? "BME" : "bme")[touch.phase];
        };
        stage->listen(Event::touch, {stage.get(), note});

        if (one.changeAfter != never) {
            letPass(one.changeAfter, one.frameTime);
            doubleTaps().screenChanged();
        }
        letPass(one.touchAfter - std::max(one.changeAfter, 0), one.frameTime);
        if (one.oneMoreFrame > 0) letPass(one.oneMoreFrame, one.oneMoreFrame);
        const Point from{300 + one.away, 300}, to{from.x, from.y + one.dragged};
        stage->touch(Touch::began, from);
        if (one.dragged > 0) stage->touch(Touch::moved, to);
        stage->touch(Touch::ended, to);
        EXPECT_EQ(heard, one.heard);
    }
    setClock(nullptr);
}

TEST(Touch, isHeardElsewhereAtOnceHoweverOftenItComes) {
    setClock(std::make_unique<SteppedClock>());
    auto& clock = dynamic_cast<SteppedClock&>(systemClock());
    clock.advance(10);
    auto stage = create<Stage>(960, 640);
    stage->tap(Point{300, 300});
    doubleTaps().screenChanged();
    int taps = 0;
    stage->listen(Event::touch, {stage.get(), [&](Event& e) { taps += e.data.object<Touch>()->phase == Touch::ended; }});
    for (int i = 0; i < 3; ++i) {
        clock.advance(0.1);
        stage->tap(Point{600, 300});
    }
    EXPECT_EQ(taps, 3);
    setClock(nullptr);
}

TEST(Button, triggersWhenLiftedOnIt) {
    auto stage = create<Stage>(960, 640);
    auto button = create<Button>(texture(100, 50));
    int taps = 0;
    button->listen(Event::triggered, {button.get(), [&] { ++taps; }});
    stage->add(button);
    auto touch = [&](Point from, Point to) {
        taps = 0;
        stage->touch(Touch::began, from);
        stage->touch(Touch::moved, to);
        stage->touch(Touch::ended, to);
        return taps;
    };
    EXPECT_EQ(touch({99, 49}, {1, 1}), 1) << "its edges too, though it shrinks while held";
    EXPECT_EQ(touch({50, 25}, {150, 25}), 0);
    auto badge = create<Quad>(10, 10);
    badge->setX(120);
    button->add(badge);
    EXPECT_EQ(touch({125, 5}, {125, 5}), 1) << "what lies on it counts as the button";
    taps = 0;
    stage->touch(Touch::began, {50, 25});
    stage->cancelTouch();
    EXPECT_EQ(taps, 0) << "the system ended this touch, not the player";
    button->setEnabled(false);
    EXPECT_EQ(touch({50, 25}, {50, 25}), 0);
    button->setEnabled(true);
    button->at(0).visible = false;
    EXPECT_EQ(touch({125, 5}, {125, 5}), 0);
}
