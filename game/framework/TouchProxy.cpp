#include "game/framework/TouchProxy.h"

void TouchProxy::touched(Ref<Touch> touch) {
    if (touch->taken) mIsDown = false;                  // what scrolls along with the finger never leaves it
    if (touch->phase == Touch::began) {
        if (!std::exchange(mIsDown, true)) onDown.raise(*touch);
    } else if (touch->phase == Touch::moved) {
        if (!mIsDown) return;
        onMove.raise(*touch);
        Box near = target->bounds();
        near = {near.x - MAX_DRAG_DIST, near.y - MAX_DRAG_DIST, near.w + 2 * MAX_DRAG_DIST, near.h + 2 * MAX_DRAG_DIST};
        if (touch->at.x < near.x || touch->at.y < near.y || touch->at.x > near.right() || touch->at.y > near.bottom()) mIsDown = false;
    } else if (std::exchange(mIsDown, false)) {
        Ref<DisplayObject> object = target.get();
        onClick.raise(*touch);
        if (object) onBack.raise(*object);
    } else onUp.raise(*touch);
}
