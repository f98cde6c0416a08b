#pragma once
#include "game/framework/View.h"
#include "game/widgets/TapGuard.h"

// A switch whose knob slides half out of its holder when it is off. A tap anywhere on it flips it.
class SlideSwitch : public Clickable {
public:
    SlideSwitch(std::string_view track, std::string_view knob);
    void setOn(bool v);   // slides there, and tells nobody
    Signal<bool> onFlip;  // by the player

protected:
    void construct() override;

private:
    void flip();
    void slide();
    Ref<Image> knob;
    bool on = true;
    TapGuard taps;
};
