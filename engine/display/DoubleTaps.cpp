#include "engine/display/DoubleTaps.h"
#include "engine/core/Clock.h"

void DoubleTaps::screenChanged() { changedAt = systemClock().milliseconds(); }
void DoubleTaps::buttonChanged() {
    screenChanged();
    waitsForRest = true;
}
bool DoubleTaps::hasChangedWithin(int milliseconds) const {
    return changedAt && systemClock().milliseconds() - changedAt < milliseconds;
}

void DoubleTaps::touchBegan(int doubleTapTime) {
    touchedAt = systemClock().milliseconds();
    lastDoubleTapTime = doubleTapTime;
    waitsForRest = false;
}
void DoubleTaps::heldBack() {
    if (waitsForRest) screenChanged();
}
void DoubleTaps::touched(Point at, double screenHeight) {
    constexpr double reachOfAFinger = 0.1;  // of the screen's height
    lastTouch = at;
    reach = reachOfAFinger * screenHeight;
}

bool DoubleTaps::isSecondHalf(Point at, int doubleTapTime) const {
    if (doubleTapTime == 0) return false;
    const bool hasChangedSince = changedAt >= touchedAt && hasChangedWithin(std::max(doubleTapTime, lastDoubleTapTime));
    return hasChangedSince && lastTouch && std::hypot(at.x - lastTouch->x, at.y - lastTouch->y) <= reach;
}
