#pragma once
#include <map>
#include "game/framework/SpriterClip.h"

// The blinking marks on a screen's buttons, which say that something waits there.
class AlertMarks {
public:
    ~AlertMarks() { clear(); }
    void set(Sprite& button, bool on, double x = 0, double y = 0);  // 0: in the upper right corner
    void clear();

private:
    std::map<const Sprite*, Ref<SpriterClip>> marks;
};
