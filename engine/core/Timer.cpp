/*
 * Keeps started timers and delayed calls in two shared lists, which serveTimers works off: first
 * the calls, then the timers that are due. A timer enters its list in start and leaves it in stop.
 */
#include "engine/core/Timer.h"
#include <algorithm>
#include "engine/core/Clock.h"

namespace {
class Timers : public Object {
public:
    std::vector<Weak<Timer>> running;  // in the order of starting
    std::vector<Callback<>> waiting;
};
}  // namespace

void Timer::start() {
    if (active) return;
    if (repeats > 0 && ticks >= repeats) return;  // done until it is reset
    active = true;
    due = systemClock().milliseconds() + delay;
    instance<Timers>().running.emplace_back(this);
}
void Timer::stop() {
    if (!std::exchange(active, false)) return;
    std::erase_if(instance<Timers>().running, [this](auto& t) { return t.get() == this; });
}
void Timer::reset() {
    stop();
    ticks = 0;
}
void Timer::dispose() {
    Object::dispose();
    stop();
}

void Timer::tick(std::int64_t now) {
    // With a delay of 100 and due at 1000, a tick at 1030 sets 1100, one at 1450 sets 1451.
    due = std::max(due + delay, now + 1);  // after a long pause it ticks once, not once for each beat missed
    bool last = ++ticks == repeats;
    if (last) stop();
    onTick.raise();
    if (last) onComplete.raise();
}

void later(Callback<> what) { instance<Timers>().waiting.push_back(std::move(what)); }

bool isLaterAwaited() { return !instance<Timers>().waiting.empty(); }

void serveTimers() {
    Turn turn;
    auto& timers = instance<Timers>();
    // The list is emptied first, so a call that asks for another puts it off to the next turn.
    for (auto& what : std::exchange(timers.waiting, {}))
        if (!what.owner.ended()) Turn::run("a delayed call", what.owner.get(), [&] { what(); });
    auto now = systemClock().milliseconds();
    std::erase_if(timers.running, [](auto& t) { return !t; });
    // A tick may start or stop timers, so the loop goes over a copy and asks each one again.
    for (auto& timer : std::vector(timers.running))
        if (timer && timer->active && timer->due <= now) timer->tick(now);
}
