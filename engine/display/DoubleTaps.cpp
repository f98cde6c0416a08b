/*
 * Judges whether a touch is the second half of a double tap by how long the player has seen the
 * last change. A change keeps the frame that will show it, frameShown stamps that frame, and the
 * last inputRead is measured against the stamp. isSecondHalf has to be asked before touchBegan,
 * which clears the flag it reads.
 */
#include "engine/display/DoubleTaps.h"
#include "engine/core/Clock.h"

void DoubleTaps::screenChanged() {
    changeShownBy = next;
    hasChangedSinceTouch = true;
}
void DoubleTaps::buttonChanged() {
    screenChanged();
    waitsForRest = true;
}
bool DoubleTaps::hasChangedWithin(int milliseconds) const { return changeShownBy && seenFor(*changeShownBy) < milliseconds; }

void DoubleTaps::inputRead() { inputReadAt = systemClock().milliseconds(); }
void DoubleTaps::frameShown() {
    next->shownAt = systemClock().milliseconds();
    next = create<ScreenFrame>();
}
// A frame not yet shown counts as 0 ms, so a change still waiting for it is within any positive
// limit.
std::int64_t DoubleTaps::seenFor(const ScreenFrame& first) const { return first.shownAt ? inputReadAt - first.shownAt : 0; }

void DoubleTaps::touchBegan(int doubleTapTime) {
    hasChangedSinceTouch = false;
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
    // The longer time holds: with 350 for this touch and 500 for the last, it is 500.
    const bool hasJustChanged = hasChangedSinceTouch && hasChangedWithin(std::max(doubleTapTime, lastDoubleTapTime));
    return hasJustChanged && lastTouch && std::hypot(at.x - lastTouch->x, at.y - lastTouch->y) <= reach;
}
