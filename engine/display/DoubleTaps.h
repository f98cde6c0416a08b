#pragma once
#include <deque>
#include <optional>
#include "engine/core/Object.h"
#include "engine/display/Geometry.h"

// A moment on the clock, and how many frames the player had seen by then.
struct ScreenMoment {
    std::int64_t time = 0;  // in milliseconds; 0: never
    size_t frames = 0;
};

// The second half of a double tap must not set off what the first half has opened or uncovered. Whoever opens or closes a screen,
// or a panel on it, tells of it here. For a moment the stage then takes a touch near the last one for such a half: it may drag,
// but it taps nothing.
class DoubleTaps : public Object {
public:
    // How long that moment is, in milliseconds. Systems take two clicks for one up to half a second, so whatever may be tapped
    // waits that long. What is tapped several times in a row has a shorter `doubleTapTime`, which holds only after a tap on
    // something of that kind: a window that a button has opened is not closed by the same double tap.
    static constexpr int longest = 500;
    static constexpr int inARow = 350;  // for closing one window after the other, or drinking potion after potion

    void screenChanged();
    // A reply has changed what the button under the finger does, though nothing opens or closes. Who taps on has not seen that:
    // the moment lasts until his finger has rested.
    void buttonChanged();
    void screenRestored() { changedAt = {}; }       // what a touch had opened went with it
    bool hasChangedWithin(int milliseconds) const;  // whether the player has seen the last change for no longer than that

    // Nobody can react to a change before a frame has shown it, which takes a slow machine long. So the frame loop tells of every
    // frame, and the time that a change was seen for begins with the first one after it.
    void frameShown();
    ScreenMoment now() const;
    std::int64_t seenFor(const ScreenMoment& change) const;  // in milliseconds

    // The stage tells of every touch, and asks whether one that begins now counts as a second half. It also tells when it has
    // held one back for that.
    void touchBegan(int doubleTapTime);
    void touched(Point at, double screenHeight);
    bool isSecondHalf(Point at, int doubleTapTime = longest) const;
    void heldBack();

private:
    ScreenMoment changedAt;
    std::int64_t touchedAt = 0;       // when the last touch began
    int lastDoubleTapTime = longest;  // of what it hit
    bool waitsForRest = false;
    std::optional<Point> lastTouch;
    double reach = 0;  // round the last touch, in stage pixels
    size_t framesShown = 0;
    std::deque<std::int64_t> lastFrames;  // when they were shown
};
inline DoubleTaps& doubleTaps() { return instance<DoubleTaps>(); }
