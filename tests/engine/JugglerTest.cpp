/*
 * Checks who is told what, and when, as animation time passes. The tests move time by hand with
 * advanceTime() on the one juggler() they share, and compare a log or a count with what the steps
 * should have done. Much of it is about changes made from inside a step: members removed, targets
 * disposed, new calls and tweens asked for.
 */
#include <gtest/gtest.h>
#include "engine/display/Image.h"
#include "engine/display/Juggler.h"

namespace {
// Writes its letter at each step, then runs what the test hung on it, still inside that step.
struct Member : Object, Animatable {
    explicit Member(std::string& log, char name) : log(log), name(name) {}
    std::string& log;
    char name;
    std::function<void()> then;
    void advanceTime(double) override {
        log += name;
        if (then) then();
    }
};
}  // namespace

TEST(Juggler, membersComeAndGoDuringAStep) {
    std::string log;
    auto a = create<Member>(log, 'a'), b = create<Member>(log, 'b'), c = create<Member>(log, 'c'), d = create<Member>(log, 'd');
    // a is added twice but steps once.
    for (auto& m : {a, b, a, c})
        juggler().add(m.get());
    a->then = [&] {
        juggler().remove(b.get());
        c->dispose();
        juggler().add(d.get());
    };
    juggler().advanceTime(0.1);
    // b and c are gone before their turn comes, and d, added during the step, waits for the next
    // one.
    EXPECT_EQ(log, "a");
    EXPECT_FALSE(juggler().contains(b.get()));
    juggler().advanceTime(0.1);
    EXPECT_EQ(log, "aad");
}

TEST(Tween, readsItsStartWhenItBeginsAndEndsExactly) {
    auto o = create<Quad>(10, 10);
    std::string log;
    juggler()
        .tween(o.get(), 0.3)
        .to(property::x, 30)
        .after(0.2)
        .each({o.get(), [&] { log += "."; }})
        .then({o.get(), [&] {
                   log += o->x() == 30 ? "end" : "not there";
                   juggler().tween(o.get(), 0.1).to(property::x, 0);
               }});
    // Moves during the delay count: the tween starts from the 0 set below, not from this -10.
    o->setX(-10);
    juggler().advanceTime(0.1);
    o->setX(0);
    juggler().advanceTime(0.1);
    for (double x : {10, 20, 30, 0}) {
        // Three steps of exactly 0.1 might fall short of 0.3 by rounding; the little extra makes
        // the third one the last.
        juggler().advanceTime(0.1000001);
        EXPECT_NEAR(o->x(), x, 0.01);
    }
    // The tween lives through five steps and gives four dots, as the first step still lies in the
    // delay.
    EXPECT_EQ(log, "....end");
    EXPECT_EQ(juggler().size(), 0);
}

TEST(Tween, repeatsFromTheFirstStart) {
    auto o = create<Quad>(10, 10);
    juggler().tween(o.get(), 1).to(property::rotation, 4).repeat(2);
    std::vector<double> seen;
    for (int i = 0; i < 3; ++i) {
        juggler().advanceTime(0.75);
        seen.push_back(o->rotation());
    }
    // At 1.5 the second run is half done and stands at 2, since it starts from 0 again and not
    // from 4. 2.25 is past both runs.
    EXPECT_EQ(seen, (std::vector<double>{3, 2, 4}));
    EXPECT_EQ(juggler().size(), 0);
}

TEST(Juggler, whatIsGivenAnOwnerEndsWithIt) {
    int ran = 0;
    auto o = create<Quad>(10, 10), owner = create<Quad>();
    auto count = [&] { ++ran; };
    // The owner is tied in three ways here: as owner of a call, as target of a tween and as
    // listener to the end of another's tween.
    juggler().call({owner.get(), count}, 0);
    juggler().tween(owner.get(), 0.1).to(property::x, 5).then({o.get(), count});
    juggler().tween(o.get(), 0.1).to(property::x, 5).then({owner.get(), count});
    owner->dispose();
    juggler().advanceTime(1);
    EXPECT_EQ(ran, 0);
    EXPECT_EQ(o->x(), 5) << "the tween is the target's, only its end was not heard";

    juggler().tween(o.get(), 0.1).to(property::x, 9).then({o.get(), count}).each({o.get(), [&] {
                                                                                      juggler().removeTweens(o.get());
                                                                                  }});
    juggler().advanceTime(1);
    EXPECT_EQ(ran, 0) << "removed: no end either";

    auto gone = create<Quad>();
    juggler().tween(gone.get(), 0.1).to(property::x, 9).each({o.get(), [&] { gone->dispose(); }}).then({o.get(), count});
    juggler().advanceTime(1);
    EXPECT_EQ(ran, 0) << "its target ended in the last step";
}

TEST(Juggler, callsRunLaterAndInTheOrderOfTheirTime) {
    std::string log;
    auto owner = create<Quad>();
    auto say = [&](const char* what, double delay) {
        return juggler().call({owner.get(), [&log, what] { log += what; }}, delay);
    };
    say("c", 0.3);
    say("a", 0.1);
    int cancelled = say("x", 0.1);
    juggler().call({owner.get(),
                    [&] {
                        log += "b";
                        juggler().cancel(cancelled);
                        // Due at once, but asked for inside a step, so it runs in the next one.
                        say("d", 0);
                    }},
                   0);
    EXPECT_EQ(log, "");
    juggler().advanceTime(0.05);
    EXPECT_EQ(log, "b") << "none inside another one's step";
    juggler().advanceTime(1);
    // The long step covers d, a and c and runs them by due time, although c was asked for first.
    EXPECT_EQ(log, "bdac");
}
