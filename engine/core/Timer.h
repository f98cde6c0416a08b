#pragma once
#include "engine/core/Signal.h"

// Repeats apart from the frames, in real milliseconds, also while they rest. Ends with its owner.
class Timer : public Object {
public:
    explicit Timer(int milliseconds, int repeats = 0) : delay(milliseconds), repeats(repeats) {}  // 0: for ever
    void start();                                                                                 // a running one keeps its phase
    void stop();
    void reset();  // count 0, stopped
    void dispose() override;
    bool running() const { return active; }
    int count() const { return ticks; }
    Signal<> onTick, onComplete;  // the last tick, then the end: it has stopped by then
private:
    friend void serveTimers();
    void tick(std::int64_t now);
    int delay, repeats, ticks = 0;
    std::int64_t due = 0;
    bool active = false;
};
void later(Callback<> what);  // once, in the next turn between frames; never inside this call
bool isLaterAwaited();        // whether a call waits for that turn
void serveTimers();
