#pragma once
#include "engine/display/Image.h"

// The base of panels that are not dialogs: it can put a ground behind its content.
class QorSprite : public Sprite {
public:
    Ref<DisplayObject> background;
    // A dimmed ground in pixels; sizes of 0: twice the stage, half of it beyond every edge.
    virtual void showBackground(bool isClickColse = false, double x = 0, double y = 0, double maxWidth = 0, double maxHeight = 0);
    virtual void onCloseBackground() {}  // the ground was tapped
    void setToCenter();                  // off the middle wherever the scale is not 1

private:
    void touched(Event& event);
};

// The tiled backdrop of the chat panels, wider than the design screen on every side.
class QorUIBackGround : public QorSprite {
public:
    QorUIBackGround();
    static bool& isTouchable();  // of every backdrop that is made from now on
};
