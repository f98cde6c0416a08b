#pragma once
#include <optional>
#include "engine/display/DisplayObject.h"

// The second half of a double tap must not set off what the first half has opened or uncovered. Whoever opens or closes a screen,
// or a panel on it, tells of it here. For a moment the stage then takes a touch near the last one for such a half: it may drag,
// but it taps nothing.
class DoubleTaps : public Object {
public:
    static constexpr int longest = 350;  // milliseconds between the halves
    void screenChanged();
    void screenRestored() { changedAt = 0; }        // what a touch had opened went with it
    bool hasChangedWithin(int milliseconds) const;  // whether the last change was so short a time ago
    void touched(Point at, double screenHeight);    // the stage tells of every touch
    bool isSecondHalf(Point at) const;              // whether a touch that begins there now counts as one
    Weak<DisplayObject> exempt;                     // takes quick taps at any time

private:
    std::int64_t changedAt = 0;  // 0: never
    std::optional<Point> lastTouch;
    double reach = 0;  // round the last touch, in stage pixels
};
inline DoubleTaps& doubleTaps() { return instance<DoubleTaps>(); }
