#pragma once
#include "engine/display/DoubleTaps.h"

// Lets two taps of a double tap count as one, for a button that does the same again, or something else, though nothing opens
// or closes and no reply is awaited. Everywhere else DoubleTaps sees to it.
class TapGuard {
public:
    explicit TapGuard(int milliseconds = DoubleTaps::longest) : pause(milliseconds) {}

    // Whether this tap counts. Only one that does begins a new pause.
    bool accepts() {
        if (effectShownBy && doubleTaps().seenFor(*effectShownBy) < pause) return false;
        effectShownBy = doubleTaps().nextFrame();
        return true;
    }

private:
    int pause;
    Ref<ScreenFrame> effectShownBy;  // of the last tap that counted
};

// Real money is not spent by a slow double tap either, wherever its first half went.
class MoneyGuard {
public:
    bool accepts() { return !doubleTaps().hasChangedWithin(pause) && taps.accepts(); }

private:
    static constexpr int pause = 600;
    TapGuard taps{pause};
};
