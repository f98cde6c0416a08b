/*
 * Drives the look of a sale in two presses and reports the presses to the owner. The owner answers
 * onPress or onCancel by calling setMarking, showMarked, collect and finish. The clip ties these
 * together: setMarking plays it as far as heldAt and stops it there, and finish plays on from that
 * point.
 */
#include "game/widgets/BatchSaleButton.h"
#include "game/framework/AnimationCreator.h"
#include "game/framework/AssetMgr.h"

static constexpr int heldAt = 327;  // milliseconds into the clip, where the purse is lit

void BatchSaleButton::addListenerHandler() {
    addViewListener(btn_sell, Event::triggered, &BatchSaleButton::pressed);
    addViewListener(cancel, Event::triggered, [this] { onCancel.raise(); });
}

void BatchSaleButton::pressed() {
    if (taps.accepts()) onPress.raise();
}

void BatchSaleButton::setMarking(bool marking) {
    constexpr double clipScale = 0.7;

    // Disposing of the earlier clip also drops a finish that still waits for its end.
    if (auto earlier = std::exchange(action, nullptr)) earlier->dispose();
    // Each change of state starts with nothing marked, so the owner calls showMarked(true) after
    // this, not before.
    showMarked(false);
    btn_sell->setAlpha(marking ? 0 : 1);  // it still takes the taps on the clip
    if (!marking) return;

    action = animations().create("effect_021", assetMgr());
    action->touchable = false;
    action->setScaleX(clipScale);
    action->setScaleY(clipScale);
    action->setPlace(btn_sell->width() / 2, btn_sell->height() / 2);
    addUnder(action, *text_over);
    action->play("effect_021");
    action->addCallback({action.get(), &SpriterClip::stop}, heldAt);
}

void BatchSaleButton::collect(DisplayObject& picture, double side, double landingScale) {
    // Measured in the coordinates of the picture's parent, as the tween sets the picture's own x
    // and y. For a side of 80 landing at scale 0.5, half is 20, which centres the shrunken picture
    // on the purse.
    Box purse = btn_sell->bounds(picture.parent());
    double half = side * landingScale / 2;

    picture.touchable = false;
    juggler()
        .tween(&picture, flightSeconds)
        .to(property::x, purse.x + purse.w / 2 - half)
        .to(property::y, purse.y + purse.h / 2 - half)
        .to(property::scaleX, landingScale)
        .to(property::scaleY, landingScale)
        .then({&picture, &DisplayObject::dispose});
}

void BatchSaleButton::finish(Callback<> then) {
    // When no marking is going on there is no clip to wait for, so the callback runs at once.
    if (!action) return then();
    action->play("effect_021", heldAt, true);
    action->animationComplete.add({this, [then] { then(); }}, true);
}

void BatchSaleButton::showMarked(bool any) {
    text_over->setText(getLangue(any ? "allOversell" : "batchSelect"));
    cancel->visible = any;
}
