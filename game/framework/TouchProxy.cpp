/*
 * Turns the touches of one target into signals, with `mIsDown` telling whether the press still
 * counts: it is set when a touch begins and lost by straying, by a touch that cannot tap, or by
 * the release.
 */
#include "game/framework/TouchProxy.h"

bool strayed(Point finger, const DisplayObject& from) {
    Box b = from.bounds();
    return finger.x < b.x - MAX_DRAG_DIST || finger.y < b.y - MAX_DRAG_DIST || finger.x > b.right() + MAX_DRAG_DIST ||
           finger.y > b.bottom() + MAX_DRAG_DIST;
}

void TouchProxy::construct() {
    auto touchedTarget = [held = Ref<TouchProxy>(this)](Event& event) {
        if (!held->disposed()) held->touched(event.data.as<Ref<Touch>>());
    };
    target->listen(Event::touch, {target.get(), touchedTarget});
}

void TouchProxy::touched(Ref<Touch> touch) {
    if (!touch->canTap()) mIsDown = false;
    if (touch->phase == Touch::began) {
        if (!std::exchange(mIsDown, true)) onDown.raise(*touch);
    } else if (touch->phase == Touch::moved) {
        if (!mIsDown) return;
        onMove.raise(*touch);
        if (strayed(touch->at, *target)) mIsDown = false;
    } else if (std::exchange(mIsDown, false)) {
        // A click handler may let go of the target, so it is held until `onBack` has been raised.
        Ref<DisplayObject> object = target.get();
        onClick.raise(*touch);
        if (object) onBack.raise(*object);
    } else
        onUp.raise(*touch);
}
