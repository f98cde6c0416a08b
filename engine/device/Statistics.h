#pragma once
#include "engine/core/Animatable.h"
#include "engine/display/TextField.h"

// How the client runs, for those who build it: frames a second, living objects, drawn batches. It stands at the top right of
// the window; pictures that are taken without one stay free of it.
class Statistics : public Sprite, public Animatable {
public:
    static void show(double scale = 1);
    explicit Statistics(double scale);
    void advanceTime(double seconds) override;

private:
    Ref<TextField> lines;
    double passed = 0;
    int frames = 0;
};
