#pragma once
#include "engine/display/Sprite.h"

// Where a finger is, and what it hit when it came down: that object keeps it until it is lifted.
class Touch : public Object {
public:
    enum Phase { began, moved, ended, hover } phase = began;
    Point at, start, before;                            // in stage pixels
    int id = 0;
    Weak<DisplayObject> target;
    bool on(const DisplayObject& object) const { return target && target->inside(object); }
};

// The screen, in device pixels. One finger at a time.
class Stage : public Sprite {
public:
    Stage(double w, double h) : size{w, h} {}
    double stageWidth() const { return size.x; }
    double stageHeight() const { return size.y; }
    void resize(double w, double h);                    // raises "resize"
    void touch(Touch::Phase phase, Point at);
    void cancelTouch();                                 // the app goes to the background: arrives as ended
    void tap(Point at) { touch(Touch::began, at), touch(Touch::ended, at); }
    void tap(const DisplayObject& o);                   // its middle
    unsigned colour = 0;

private:
    Point size;
    Ref<Touch> finger;
};
