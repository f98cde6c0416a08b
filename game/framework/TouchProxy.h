#pragma once
#include "engine/display/Stage.h"

// How far, in stage pixels, a pressed finger may leave an object's bounds of the moment before the press counts for nothing.
inline constexpr double MAX_DRAG_DIST = 50;
bool strayed(Point finger, const DisplayObject& from);

// Tells a press on any object apart: down, moves, and a click, or an up when the finger had strayed too far before.
// Its target holds it, so its maker need not.
class TouchProxy : public Object {
public:
    explicit TouchProxy(DisplayObject& target) : target(&target) {}
    Signal<Touch&> onClick;
    Signal<DisplayObject&> onBack;  // after the click
    Signal<Touch&> onMove, onDown, onUp;

protected:
    void construct() override;

private:
    void touched(Ref<Touch> touch);
    Weak<DisplayObject> target;
    bool mIsDown = false;
};
