#include "engine/display/DoubleTaps.h"
#include <algorithm>
#include "engine/core/Clock.h"

void DoubleTaps::screenChanged() { changedAt = systemClock().milliseconds(); }
void DoubleTaps::buttonChanged() {
    screenChanged();
    waitsForRest = true;
}
bool DoubleTaps::hasChangedWithin(int milliseconds) const { return changedAt && seenFor(changedAt) < milliseconds; }

void DoubleTaps::frameShown() {
    constexpr int anyMoment = 1000;  // milliseconds: longer than whatever is asked for
    const auto now = systemClock().milliseconds();
    frames.push_back(now);
    while (frames.size() > 1 && now - frames[1] > anyMoment)
        frames.pop_front();
}
std::int64_t DoubleTaps::seenFor(std::int64_t change) const {
    constexpr int atOnce = 50;  // milliseconds, within which a quick machine shows its next frame
    const auto shown = std::ranges::upper_bound(frames, change);
    if (shown == frames.end()) return 0;
    return systemClock().milliseconds() - (*shown - change <= atOnce ? change : *shown);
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
