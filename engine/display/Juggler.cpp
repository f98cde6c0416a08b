/*
 * Steps objects, then tweens, then delayed calls on each advanceTime, and runs their code through
 * Turn::run. That code may add or remove entries while the lists are being walked. So what leaves
 * is only marked, with null or an id of 0, and tidy erases it when no step is running. What joins
 * goes to the end of its list, behind the count the step took at its start.
 */
#include "engine/display/Juggler.h"
#include <numbers>
#include <span>

namespace ease {
double linear(double part) { return part; }
double in(double part) { return part * part * part; }
double out(double part) { return 1 - in(1 - part); }
double outBack(double part) {  // passes the end by a tenth and comes back
    constexpr double s = 1.70158;
    double rest = part - 1;
    return rest * rest * ((s + 1) * rest + s) + 1;
}
double outElastic(double part) {  // swings around the end
    // The ends are returned as they are, since at 1 the formula gives about 1.0005.
    if (part <= 0 || part >= 1) return part;
    constexpr double period = 0.3;
    return std::pow(2, -10 * part) * std::sin((part - period / 4) * 2 * std::numbers::pi / period) + 1;
}

}  // namespace ease

bool Tween::advance(double seconds) {
    passed += seconds;
    // after(0.5) starts `passed` at -0.5. Until it reaches 0 nothing is read or written, so
    // changes to the target during the wait still count for the start values.
    if (passed < 0) return true;
    if (!std::exchange(begun, true))
        Turn::run("a tween", target.get(), [&] {
            for (auto& m : moves)
                m.from = m.get();
        });
    // With a length of 1, 4 passes left and `passed` at 2.25, two passes come off and the third
    // stands at a quarter.
    while (length > 0 && passed >= length && passesLeft > 1) {
        passed -= length;  // what one pass leaves over belongs to the next
        --passesLeft;
    }
    const double part = length > 0 ? std::min(passed / length, 1.0) : 1;
    const double bent = easing ? easing(part) : part;
    Turn::run("a tween", target.get(), [&] {
        // The last step writes `to` itself, whatever the curve gives at 1.
        for (auto& m : moves)
            m.set(part < 1 ? m.from + (m.to - m.from) * bent : m.to);
    });
    Turn::run("a tween's step", step.owner.get(), step);  // its error must not keep the end from coming
    return part < 1;
}

void Juggler::add(Object* object) {
    // The cast to a reference throws for an object that is not Animatable, before the list
    // changes.
    auto& what = dynamic_cast<Animatable&>(*object);
    if (!contains(object)) members.push_back({object, &what});
}
void Juggler::remove(Object* object) {
    for (auto& m : members)
        if (m.owner.get() == object) m.what = nullptr;
    tidy();
}
bool Juggler::contains(const Object* object) const {
    return std::any_of(members.begin(), members.end(),
                       [&](auto& m) { return m.what && m.owner.get() == object && !m.owner.ended(); });
}

// The list holds pointers, so the returned reference survives its growth, but not the tween's
// leaving the list.
Tween& Juggler::tween(Object* target, double seconds) { return *tweens.emplace_back(new Tween(target, seconds)); }
void Juggler::removeTweens(Object* target) {
    for (auto& t : tweens)
        if (t && t->target.get() == target) t = nullptr;
    tidy();
}
int Juggler::call(Callback<> what, double delay) {
    calls.push_back({++lastCall, delay, std::move(what)});
    return lastCall;
}
void Juggler::cancel(int call) {
    for (auto& c : calls)
        if (c.id == call) c.id = 0;
    tidy();
}

void Juggler::advanceTime(double seconds) {
    Turn turn;
    ++frames;
    // What joins during this step stands behind these counts, and begins with the next.
    const size_t memberCount = members.size();
    const size_t tweenCount = tweens.size();
    const size_t callCount = calls.size();
    // A count rather than a flag: a step started inside another must not let tidy shift the
    // entries under the outer one.
    ++depth;
    advanceMembers(memberCount, seconds);
    advanceTweens(tweenCount, seconds);
    advanceCalls(callCount, seconds);
    --depth;
    tidy();
}

void Juggler::advanceMembers(size_t count, double seconds) {
    for (size_t i = 0; i < count; ++i) {
        // The pointer is copied because a member that joins during the call can make the list
        // move.
        auto* what = members[i].what;
        if (what && !members[i].owner.ended()) Turn::run("a frame", members[i].owner.get(), [&] { what->advanceTime(seconds); });
    }
}

void Juggler::advanceTweens(size_t count, double seconds) {
    for (size_t i = 0; i < count; ++i) {
        auto tween = tweens[i];  // stays whole while its own callbacks remove it
        if (!tween || tween->target.ended()) continue;
        const bool goesOn = tween->advance(seconds);
        // A tween that its own callbacks removed, or whose target ended meanwhile, leaves without
        // its end callback.
        if (goesOn || !tweens[i] || tween->target.ended()) continue;
        tweens[i] = nullptr;
        Turn::run("a tween's end", tween->end.owner.get(), tween->end);
    }
}

// After a long frame several may be due: the earliest comes first.
void Juggler::advanceCalls(size_t count, double seconds) {
    auto earliestDue = [&] {
        Call* earliest = nullptr;
        for (auto& call : std::span(calls).first(count)) {
            const bool isDue = call.id != 0 && call.secondsLeft <= 1e-9;
            if (isDue && (!earliest || call.secondsLeft < earliest->secondsLeft)) earliest = &call;
        }
        return earliest;
    };
    for (auto& call : std::span(calls).first(count))
        call.secondsLeft -= seconds;
    // The search starts afresh after each call, since that call may cancel another or make the
    // list move. With -0.1 and -0.3 seconds left, the one at -0.3 runs first.
    while (auto* due = earliestDue()) {
        // Cleared before it runs, so the search cannot find it again; the callback is moved out
        // because the list may move under it.
        due->id = 0;
        auto what = std::move(due->what);
        Turn::run("a delayed call", what.owner.get(), what);
    }
}
void Juggler::tidy() {
    if (depth > 0) return;
    std::erase_if(members, [](auto& m) { return !m.what || m.owner.ended(); });
    std::erase_if(tweens, [](auto& t) { return !t || t->target.ended(); });
    std::erase_if(calls, [](auto& c) { return !c.id || c.what.owner.ended(); });
}
int Juggler::size() const {
    return int(std::count_if(members.begin(), members.end(), [](auto& m) { return m.what && !m.owner.ended(); }) +
               std::count_if(tweens.begin(), tweens.end(), [](auto& t) { return t && !t->target.ended(); }) +
               std::count_if(calls.begin(), calls.end(), [](auto& c) { return c.id && !c.what.owner.ended(); }));
}
void Juggler::dispose() {
    for (auto& m : members)
        m.what = nullptr;
    for (auto& t : tweens)
        t = nullptr;
    for (auto& c : calls)
        c.id = 0;
    tidy();
    Object::dispose();
}
