#pragma once
#include <optional>
#include "engine/core/Object.h"
#include "engine/display/Geometry.h"

// One frame. Whoever changes what the player sees keeps the next one, to know since when it is seen.
struct ScreenFrame : Object {
    std::int64_t shownAt = 0;  // in milliseconds; 0: not yet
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
    void screenRestored() { changeShownBy = nullptr; }  // what a touch had opened went with it
    bool hasChangedWithin(int milliseconds) const;      // whether the player has seen the last change for no longer than that

    // Nobody can react to a change before a frame has shown it. A slow machine shows it late, and it also hears late of a touch,
    // which may be as old as the last look at the input. So the frame loop tells of both.
    void inputRead();
    void frameShown();
    const Ref<ScreenFrame>& nextFrame() const { return next; }
    std::int64_t seenFor(const ScreenFrame& first) const;  // in milliseconds, when a touch was made that is heard now

    // The stage tells of every touch, and asks whether one that begins now counts as a second half. It also tells when it has
    // held one back for that.
    void touchBegan(int doubleTapTime);
    void touched(Point at, double screenHeight);
    bool isSecondHalf(Point at, int doubleTapTime = longest) const;
    void heldBack();

private:
    Ref<ScreenFrame> next = create<ScreenFrame>();
    Ref<ScreenFrame> changeShownBy;  // the last one; none when nothing has changed
    bool hasChangedSinceTouch = false;
    std::int64_t inputReadAt = 0;
    int lastDoubleTapTime = longest;  // of what the last touch hit
    bool waitsForRest = false;
    std::optional<Point> lastTouch;
    double reach = 0;  // round the last touch, in stage pixels
};
inline DoubleTaps& doubleTaps() { return instance<DoubleTaps>(); }
