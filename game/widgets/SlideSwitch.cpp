/*
 * A switch made of a track and a knob that slides behind a window. A tap runs through flip(),
 * which drops the second half of a double tap, changes the state and tells onFlip; setOn() just
 * moves the knob, and does nothing if the state is the same.
 */
#include "game/widgets/SlideSwitch.h"

SlideSwitch::SlideSwitch(std::string_view trackTexture, std::string_view knobTexture)
    : knob(create<Image>(getTexture(knobTexture))) {
    auto track = create<Image>(getTexture(trackTexture));
    auto holder = create<Sprite>();
    holder->setPlace((track->width() - knob->width()) / 2, (track->height() - knob->height()) / 2 - 2);
    // The window is as large as the knob. Off means half a width to the left, -40 for a knob of
    // 80, and the clip hides that half.
    holder->setClipRect(Box{0, 0, knob->width(), knob->height()});
    holder->add(knob);
    add(track);
    add(holder);
}
void SlideSwitch::construct() {
    Clickable::construct();
    addClickFun(this, &SlideSwitch::flip);
}

void SlideSwitch::flip() {
    if (!taps.accepts()) return;
    on = !on;
    slide();
    onFlip.raise(on);
}

void SlideSwitch::setOn(bool v) {
    if (std::exchange(on, v) != v) slide();
}
void SlideSwitch::slide() {
    juggler().removeTweens(knob.get());
    juggler().tween(knob.get(), 0.1).to(property::x, on ? 0 : -knob->width() / 2);
}
