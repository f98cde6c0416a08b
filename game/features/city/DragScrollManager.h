#pragma once
#include "engine/core/Animatable.h"
#include "engine/display/Stage.h"

// A layer that is wider than the screen. Its x stays between its two limits.
class ScrollDisplayObjectContainer : public Sprite {
public:
    ScrollDisplayObjectContainer() { scrolls = true; }
    double dragstartX = 0;                 // its x when the finger came down
    double limitLeft = 0, limitRight = 0;  // `limitRight` is the smaller: it shows the right end
    virtual double fullWidth() const { return width(); }
    virtual void moveX(double distance, bool fromStart = true);  // from where the drag began, or from where it is
};

// Lets the finger pull a layer sideways, wherever in its scene it comes down. The layer glides on when it is let go.
// All speeds are for each frame, of which there are 30 a second.
class DragScrollManager : public Object, public Animatable {
public:
    static constexpr double tween = 0.2;       // of the way left, covered in a frame when it springs back
    static constexpr double acceleration = 8;  // what the glide loses in a frame
    double limitOffset = 0;                    // how far inside its ends the layer comes to rest

    void createSroll(Ref<ScrollDisplayObjectContainer> layer);  // which lies in its scene already
    void setPosition(double x);                                 // at once, also beyond the ends
    void goPosition(double x);
    void advanceTime(double) override;
    void dispose() override;

private:
    void touched(Event& event);
    void onStartDrag(const Touch& touch);
    void release();
    void follow();
    void springBack();
    void glide();
    void setDataStaying();
    void rest();

    Weak<ScrollDisplayObjectContainer> rollContainer;
    bool isDraging = false, isGoing = false;
    double speedX = 0, lastX = 0, goingX = 0, dragStartMouseX = 0;
    int oldPos = 0;  // where the finger is, in stage pixels
};
