/*
 * Checks who is called, in what order and how often, when signals, callbacks and events are
 * raised, also when a listener changes the list, ends or fails during the call. Listeners write
 * what they heard into a string, which is then compared whole. Errors are caught on the way and
 * only counted, so a test that causes one sets the count back to zero.
 */
#include <gtest/gtest.h>
#include "engine/core/Event.h"

namespace {
std::string heard;

struct Ear : Object {
    explicit Ear(char name) : name(name) {}
    char name;
    std::function<void()> also;
    // The letter is written before the extra action runs, so it stays even when that action fails
    // or raises the signal again.
    void hear() {
        heard += name;
        if (also) also();
    }
};
std::string raised(Signal<>& s) {
    heard.clear();
    s.raise();
    return heard;
}
}  // namespace

TEST(Signal, reachesWhoListenedWhenItBegan) {
    Signal<> signal;
    auto a = create<Ear>('a'), b = create<Ear>('b'), c = create<Ear>('c');
    for (auto& ear : {a, b, b, c})
        signal.add({ear.get(), &Ear::hear});
    EXPECT_EQ(raised(signal), "abc") << "the same listener counts once";

    a->also = [&] {
        signal.remove({b.get(), &Ear::hear});
        c->dispose();
    };
    EXPECT_EQ(raised(signal), "abc") << "removed or ended during the raise: still called";
    EXPECT_EQ(raised(signal), "a");

    auto d = create<Ear>('d');
    a->also = [&] { signal.add({d.get(), &Ear::hear}); };
    EXPECT_EQ(raised(signal), "a") << "joined during the raise: from the next on";
    EXPECT_EQ(raised(signal), "ad");
}

TEST(Signal, onceMeansOnceAlsoWhenRaisedFromInside) {
    Signal<> signal;
    auto a = create<Ear>('a'), b = create<Ear>('b');
    signal.add({a.get(), &Ear::hear}, true);
    signal.add({b.get(), &Ear::hear}, true);
    // The first call of a adds it anew and raises again. That inner raise reaches b and then a,
    // giving "aba", and the length of 3 stops a third round. The outer raise then skips b, which
    // has had its one call. Adding a works only because its old entry is used up before the call.
    a->also = [&] {
        if (heard.size() < 3) {
            signal.add({a.get(), &Ear::hear}, true);
            signal.raise();
        }
    };
    EXPECT_EQ(raised(signal), "aba") << "it may wait for the next one from inside its own call";
    EXPECT_EQ(raised(signal), "");
}

TEST(Signal, anErrorEndsOneListener) {
    Signal<> signal;
    auto a = create<Ear>('a'), b = create<Ear>('b');
    for (auto& ear : {a, b})
        signal.add({ear.get(), &Ear::hear});
    a->also = [] { Ref<Ear>()->hear(); };
    EXPECT_EQ(raised(signal), "ab");
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1);
}

TEST(Callback, endsWithItsOwner) {
    auto a = create<Ear>('a');
    // Both are bound to the owner, the closure too, although it uses nothing of him.
    Callback<> method(a.get(), &Ear::hear), closure(a.get(), [&] { heard += "!"; });
    heard.clear();
    for (int i = 0; i < 3; ++i) {  // he lives, has ended, is gone
        method();
        closure();
        Callback<>()();
        if (i == 0)
            a->dispose();
        else
            a = nullptr;
    }
    EXPECT_EQ(heard, "a!");
}

TEST(Callback, mayLetGoOfItselfWhileItRuns) {
    auto owner = create<Ear>('a');
    Callback<> stored;
    // Emptying the callback must not destroy the closure that is running, since it still reads its
    // words afterwards. With 100 letters these lie on the heap, not inside the string object.
    stored = {owner.get(), [&stored, words = std::string(100, 'x')] {
                  stored = {};
                  heard = words;
              }};
    stored();
    EXPECT_EQ(heard.size(), 100u);
}

TEST(Event, givesEachListenerWhatItAsksFor) {
    struct Screen : Dispatcher {
        std::string got;
        void none() { got += "- "; }
        void whole(int v) { got += std::to_string(v) + " "; }
        void target(Screen& s) { got += &s == this ? "me " : "other "; }
        void both(Event& e, const Value& v) { got += e.name + std::to_string(v.whole()) + " "; }
        void text(const std::string& v) { got += v; }
    };
    auto screen = create<Screen>();
    screen->listen("sold", {screen.get(), &Screen::none});
    screen->listen("sold", {screen.get(), &Screen::whole});
    screen->listen("sold", {screen.get(), &Screen::target});
    screen->listen("sold", {screen.get(), &Screen::both});
    // This listener comes last and wants a string, so the 7 adds nothing to the result and counts
    // as one error.
    screen->listen("sold", {screen.get(), &Screen::text});
    screen->raise("sold", 7);
    EXPECT_EQ(screen->got, "- 7 me sold7 ");
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1) << "a number is no text";
}
