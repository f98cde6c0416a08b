#pragma once
#include "engine/display/Sprite.h"

// Where a finger is, and what it hit when it came down: that object keeps it until it is lifted.
class Touch : public Object {
public:
    enum Phase { began, moved, ended, hover } phase = began;
    Point at, start, before;  // in stage pixels
    int id = 0;
    bool cancelled = false;  // by the system, or for the second half of a double tap: it sets nothing off
    Weak<DisplayObject> target;
    Weak<Object> taken;  // by what scrolls or drags along with it: for everything else it is no tap
    bool canTap() const { return !cancelled && !taken; }         // whether lifting it may still set something off
    bool isPress() const { return phase == began && canTap(); }  // for what acts without waiting until it is lifted
    bool on(const DisplayObject& object) const;                  // whether it came down on the object or on something inside it
private:
    friend class Stage;
    std::vector<Weak<DisplayObject>> way;     // the target and its ancestors as they were then: they hear it to its end
    int doubleTapTime = DoubleTaps::longest;  // the shortest of theirs
};

// The screen, in device pixels. It keeps its size: a window that is resized shows it larger or smaller. One finger at a time.
class Stage : public Sprite {
public:
    Stage(double w, double h) : size{w, h} {}
    double stageWidth() const { return size.x; }
    double stageHeight() const { return size.y; }
    void touch(Touch::Phase phase, Point at);
    void cancelTouch();                        // the app goes to the background: arrives as ended
    void turnWheel(Point at, double notches);  // positive: on down the page; what lies there hears it, then its ancestors
    void tap(Point at) {
        touch(Touch::began, at);
        touch(Touch::ended, at);
    }
    void tap(const DisplayObject& o);  // its middle
    Box content() const override { return {0, 0, size.x, size.y}; }
    DisplayObject* hit(Point p) override;  // the stage itself where nothing else is
    unsigned colour = 0;

private:
    void putDown(Point at);
    void tell(Touch::Phase phase, Point at);
    const Point size;
    Ref<Touch> finger;
};
