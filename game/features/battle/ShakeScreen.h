#pragma once
#include "engine/display/Juggler.h"

// Shakes an object's y around 0 for a moment, as long as somebody holds it.
class ShakeScreen : public Object, public Animatable {
public:
    explicit ShakeScreen(Ref<DisplayObject> target, double delay = 1) : target(target), delay(delay) {}
    void start() { juggler().add(this); }
    void advanceTime(double seconds) override;

private:
    Ref<DisplayObject> target;
    double delay, totalTime = 0;
    int lastStep = 0, count = 0;
};
