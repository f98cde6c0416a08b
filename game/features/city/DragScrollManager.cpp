/*
 * Moves a wide layer sideways in step with the frames. Touches merely record where the finger is
 * and which state holds; advanceTime then follows the finger, springs back or glides. The juggler
 * is joined when there is something to move, and rest() leaves it again.
 */
#include "game/features/city/DragScrollManager.h"
#include "engine/display/Juggler.h"
#include "game/framework/Constants.h"

void ScrollDisplayObjectContainer::moveX(double distance, bool fromStart) {
    // With limits 0 and -790, a drag that began at -700 and goes 200 to the left would give -900
    // and stops at -790.
    setX(std::min(limitLeft, std::max(limitRight, (fromStart ? dragstartX : x()) + distance)));
}

void DragScrollManager::createSroll(Ref<ScrollDisplayObjectContainer> layer) {
    rollContainer = layer;
    // Rounded up, or the last column of pixels would stay black at the right end.
    layer->limitRight = std::ceil(constants().wholeScreen().w) - layer->fullWidth();
    layer->parent()->listen(Event::touch, {this, &DragScrollManager::touched});
}
void DragScrollManager::dispose() {
    if (rollContainer && rollContainer->parent())
        rollContainer->parent()->unlisten(Event::touch, {this, &DragScrollManager::touched});
    rest();
    rollContainer = nullptr;
    Object::dispose();
}
void DragScrollManager::setPosition(double x) { rollContainer->setX(x); }
void DragScrollManager::goPosition(double x) {
    goingX = x;
    isGoing = true;
    juggler().add(this);
}

void DragScrollManager::touched(Event& event) {
    auto& touch = *event.data.object<Touch>();
    if (!rollContainer) return;
    switch (touch.phase) {
        case Touch::began:
            return onStartDrag(touch);
        case Touch::moved:
            juggler().add(this);
            oldPos = int(touch.at.x);
            return;
        case Touch::ended:
            isDraging = false;
            return release();
        case Touch::hover:
            return;
    }
}
void DragScrollManager::onStartDrag(const Touch& touch) {
    // Putting the finger down ends a glide or a spring back at once.
    setDataStaying();
    dragStartMouseX = touch.at.x;
    oldPos = int(touch.at.x);
    rollContainer->dragstartX = rollContainer->x();
    isDraging = true;
}
// With limits 0 and -790 and an offset of 20, the layer may rest between -20 and -770. Inside that
// range nothing is started here and the glide goes on.
void DragScrollManager::release() {
    double x = rollContainer->x();
    if (x > rollContainer->limitLeft - limitOffset)
        goPosition(rollContainer->limitLeft - limitOffset);
    else if (x < rollContainer->limitRight + limitOffset)
        goPosition(rollContainer->limitRight + limitOffset);
}

void DragScrollManager::advanceTime(double) {
    if (!rollContainer)
        juggler().remove(this);
    else if (isDraging)
        follow();
    else if (isGoing)
        springBack();
    else
        glide();
}
void DragScrollManager::follow() {
    rollContainer->moveX(oldPos - dragStartMouseX);
    // Measured on the layer and not on the finger, so pulling against an end leaves no speed.
    speedX = rollContainer->x() - lastX;
    lastX = rollContainer->x();
}
void DragScrollManager::springBack() {
    double way = goingX - rollContainer->x();
    double whole = std::trunc(std::abs(way));
    double step = std::ceil(whole * tween);
    // From 10 pixels away the distances are 10, 8, 6, 4, 3, 2, 1, and then the goal is set
    // exactly.
    if (whole > step && whole > 1) return rollContainer->moveX(std::copysign(step, way), false);
    rollContainer->setX(goingX);
    rest();
}
void DragScrollManager::glide() {
    rollContainer->moveX(speedX, false);
    // A speed of 20 moves the layer by 20, 12 and 4 before it stops.
    speedX = std::copysign(std::max(0.0, std::abs(speedX) - acceleration), speedX);
    // Before release(), which may start a spring back that rest() would otherwise cancel.
    if (speedX == 0) rest();
    release();
}

void DragScrollManager::setDataStaying() {
    isDraging = isGoing = false;
    speedX = dragStartMouseX = goingX = 0;
    // Otherwise the first frame of a drag would take the way from an old place for speed.
    lastX = rollContainer ? rollContainer->x() : 0;
}
void DragScrollManager::rest() {
    setDataStaying();
    juggler().remove(this);
}
