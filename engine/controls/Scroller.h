#pragma once
#include "engine/core/Animatable.h"
#include "engine/display/Sprite.h"
#include "engine/display/Stage.h"

// A window of fixed size onto something larger that a finger drags, throws and, with pages, snaps.
// "scroll" is raised after every change of the position, also by code; a listener may write the position again.
class Scroller : public Sprite, public Animatable {
public:
    enum Policy { off, on };  // of a direction: whether the finger may move it
    explicit Scroller(double w = 0, double h = 0);
    void setWidth(double v) override;  // the window, not a scale
    void setHeight(double v) override;
    Box content() const override { return {0, 0, view.x, view.y}; }  // never the wider content inside

    Ref<Sprite> viewPort() const { return port; }        // what moves; children of a plain scroll container go in here
    void setPolicy(Policy horizontal, Policy vertical);  // also in the middle of a touch
    double horizontalPosition() const { return position.x; }
    double verticalPosition() const { return position.y; }
    void setHorizontalPosition(double v);  // at once, no snapping; clamped when laid out
    void setVerticalPosition(double v);
    virtual double maxHorizontalPosition() const;
    virtual double maxVerticalPosition() const;

    void setPaging(bool v) { paging = v; }  // horizontal pages of the window's width, with snap
    int pageCount() const;
    int pageIndex() const;                             // the target's, while a throw runs
    void scrollToPage(int index, double seconds = 0);  // also before the first layout
    void scrollTo(double x, double y, double seconds = 0);
    void stopScrolling();  // where it is; the finger on it moves nothing more
    // From the drag threshold to the end of throw and snap; still true in the release that ends a drag, and in the layout after
    // it.
    bool isScrolling() const { return scrolling; }

    void validate();  // lays out now
    void advanceTime(double seconds) override;
    DisplayObject* hit(Point p) override;  // the whole window, so that a finger between two rows drags too

protected:
    void change();                            // lay out before the next drawing
    virtual void measure() {}                 // before a layout: whatever the ends of the way depend on
    virtual void arrange() {}                 // lays out what lies inside, at the position
    virtual void tapped(Touch&) {}            // a touch ended that scrolled nothing
    virtual bool moves(bool sideways) const;  // whether there is anything to drag for
    void rewind();                            // to the start, for other content; "scroll" waits for the layout
    Point window() const { return view; }
    Ref<Sprite> port;

private:
    enum Finger { none, down, dragging, lost };  // lost: it is still down, but moves nothing any more
    void touched(Ref<Touch> touch);
    void wheelTurned(Event& event);
    void entered();
    void left();
    void pressed(const Ref<Touch>& touch);
    void drag(Point finger);
    void measureSpeed(double seconds);
    void release();
    void snapToPage();
    void throwOn();
    void glide(Point to, double seconds, double (*curve)(double));
    void write(Point to);
    void moveTo(Point to);
    void tell();
    Point inside(Point p) const;  // the nearest position between the ends
    Point view;                   // the size of the window
    Point position;
    Point toldPosition;  // the one that listeners know
    Policy horizontalPolicy = on, verticalPolicy = on;
    bool paging = false, scrolling = false;
    bool telling = false;  // "scroll" is being raised
    bool changed = false;  // it waits for its layout

    // The finger.
    Finger finger = none;
    Ref<Touch> held;
    Point lastFinger;
    Point dragged;  // the position to which it has pulled, without the resistance of the ends
    Point speed, movedThisFrame;
    int firstPage = 0;  // where it came down

    // The glide after a throw, to a page, or back from beyond an end.
    double (*curve)(double) = nullptr;  // none: no glide runs
    Point from, target;
    double passed = 0, length = 0;  // seconds
};

void layOut();  // all that changed since, once a frame
