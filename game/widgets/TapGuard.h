#pragma once
#include "engine/core/Clock.h"

// Lets two quick taps count as one. The waiting overlay is not enough for that: a near server answers between them.
class TapGuard {
public:
    static constexpr int forMoney = 600;  // real money is not spent twice by a slow double tap either
    explicit TapGuard(int milliseconds = 350) : pause(milliseconds) {}

    // Whether this tap counts. Only one that does begins a new pause.
    bool accepts() {
        auto now = systemClock().milliseconds();
        if (now < openAgain) return false;
        openAgain = now + pause;
        return true;
    }

private:
    int pause;
    std::int64_t openAgain = 0;
};
