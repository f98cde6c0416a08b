#include "engine/display/DoubleTaps.h"
#include "engine/core/Clock.h"

void DoubleTaps::screenChanged() { changedAt = now(); }
void DoubleTaps::buttonChanged() {
    screenChanged();
    waitsForRest = true;
}
bool DoubleTaps::hasChangedWithin(int milliseconds) const { return changedAt.time && seenFor(changedAt) < milliseconds; }

void DoubleTaps::frameShown() {
    constexpr int anyMoment = 1000;  // milliseconds: longer than whatever is asked for
    const auto time = systemClock().milliseconds();
    ++framesShown;
    lastFrames.push_back(time);
    while (lastFrames.size() > 1 && time - lastFrames[1] > anyMoment)
        lastFrames.pop_front();
}
ScreenMoment DoubleTaps::now() const { return {systemClock().milliseconds(), framesShown}; }
std::int64_t DoubleTaps::seenFor(const ScreenMoment& change) const {
    constexpr int atOnce = 50;  // milliseconds, within which a quick machine shows its next frame
    const size_t framesSince = std::min(framesShown - change.frames, lastFrames.size());
    if (framesSince == 0) return 0;
    const auto shown = lastFrames[lastFrames.size() - framesSince];
    return systemClock().milliseconds() - (shown - change.time <= atOnce ? change.time : shown);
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
    const bool hasChangedSince = changedAt.time >= touchedAt && hasChangedWithin(std::max(doubleTapTime, lastDoubleTapTime));
    return hasChangedSince && lastTouch && std::hypot(at.x - lastTouch->x, at.y - lastTouch->y) <= reach;
}
