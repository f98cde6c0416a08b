#pragma once
#include <optional>
#include "engine/core/Object.h"
#include "engine/display/Geometry.h"

// The second half of a double tap must not set off what the first half has opened or uncovered. Whoever opens or closes a screen,
// or a panel on it, tells of it here. For a moment the stage then takes a touch near the last one for such a half: it may drag,
// but it taps nothing.
class DoubleTaps : public Object {
public:
    // How long that moment is, in milliseconds. Systems count two clicks as one up to the longest, and everything waits that long
    // unless its `doubleTapTime` says that it is there to be tapped several times in a row.
    static constexpr int longest = 500, inARow = 350;

    void screenChanged();
    void screenRestored() { changedAt = 0; }        // what a touch had opened went with it
    bool hasChangedWithin(int milliseconds) const;  // whether the last change was so short a time ago

    // The stage tells of every touch, and asks whether one that begins now counts as a second half.
    void touchBegan();
    void touched(Point at, double screenHeight);
    bool isSecondHalf(Point at, int doubleTapTime = longest) const;

private:
    std::int64_t changedAt = 0;  // 0: never
    std::int64_t firstHalfAt = 0;
    std::optional<Point> lastTouch;
    double reach = 0;  // round the last touch, in stage pixels
};
inline DoubleTaps& doubleTaps() { return instance<DoubleTaps>(); }
