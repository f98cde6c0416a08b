#pragma once
#include "engine/core/Animatable.h"
#include "engine/display/Sprite.h"
#include "engine/display/Stage.h"

// A window of fixed size onto something larger that a finger drags, throws and, with pages, snaps.
// "scroll" is raised after every change of the position, also by code.
class Scroller : public Sprite, public Animatable {
public:
    enum Policy { off, on };                            // of a direction: whether the finger may move it
    Scroller(double w = 0, double h = 0) : view{w, h} {}
    void setWidth(double v) override;                   // the window, not a scale
    void setHeight(double v) override;
    Box content() const override { return {0, 0, view.x, view.y}; }      // never the wider content inside

    Ref<Sprite> viewPort() const { return port; }       // what moves; children of a plain scroll container go in here
    void setPolicy(Policy horizontal, Policy vertical); // also in the middle of a touch
    double horizontalPosition() const { return position.x; }
    double verticalPosition() const { return position.y; }
    void setHorizontalPosition(double v);               // at once, no snapping; clamped when laid out
    void setVerticalPosition(double v);
    virtual double maxHorizontalPosition() const;
    virtual double maxVerticalPosition() const;

    void setPaging(bool v) { paging = v; }              // horizontal pages of the window's width, with snap
    int pageCount() const;
    int pageIndex() const;                              // the target's, while a throw runs
    void scrollToPage(int index, double seconds = 0);   // also before the first layout
    void scrollTo(double x, double y, double seconds);
    void stopScrolling();
    bool isScrolling() const { return scrolling; }      // from the drag threshold to the end of throw and snap; still true in the release that ends a drag

    void advanceTime(double seconds) override;

protected:
    void construct() override;
    virtual void scrolled() {}                          // the position changed
    virtual void tapped(Touch&) {}                      // a touch ended that scrolled nothing
    Ref<Sprite> port;

private:
    void touched(Event& event);
    void moveTo(Point to);
    Point view, position, grabbed, speed, target;
    Policy across = on, down = on;
    bool paging = false, scrolling = false, thrown = false;
    double left = 0;                                    // seconds of a running throw or snap
};
