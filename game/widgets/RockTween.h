#pragma once
#include "engine/display/DisplayObject.h"

// Rocks an object a little to either side of its pivot, until it is stopped or either of them is gone.
class RockTween : public Object {
public:
    explicit RockTween(DisplayObject& target, bool start = true);
    void rightRotation() { rock(0); }  // begins
    void stop();                       // ends every tween of the object, and puts it back where it was

protected:
    void construct() override;

private:
    void rock(int phase);
    Weak<DisplayObject> target;
    Point home;
    bool startsAtOnce;
};
