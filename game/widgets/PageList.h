#pragma once
#include "game/framework/TouchProxy.h"
#include "game/framework/View.h"

// A node of a ring.
class ChainData : public Object {
public:
    Weak<ChainData> next, prev;  // whoever made the ring holds its nodes
    Ref<Object> data;
    static Weak<ChainData> createChain(const std::vector<Ref<ChainData>>& list);  // in this order; gives the first
};

// Recognises a swipe: its target follows the finger, and a release tells where it went.
class Gesture : public Object {
public:
    explicit Gesture(DisplayObject& regist);
    Weak<DisplayObject> target;
    // While the finger drags, the side to which the target has moved; when it is lifted, a swipe or one that was too short.
    enum Kind { LeftMove, RightMove, left, right, back };
    Signal<Kind> onGesture;
    bool isMove = true;        // it reacts only while this is set
    bool currentMove = false;  // the target was dragged more than 20 away
    void comBack();            // to its place, within 0.7 s

private:
    static constexpr double swipe = 100, dragged = 20, springBack = 0.7;
    void down(Touch& touch);
    void move(Touch& touch);
    void release(Touch& touch);
    void up(Touch& touch);
    double across(const Touch& touch) const;  // where the finger is, in the units of the target's place
    Ref<TouchProxy> proxy;
    double pressedX = 0, lastX = 0;
    bool isHeld = false;
};

// Turns pages of any number with a horizontal swipe while only two page objects exist: it slides one out and the other in,
// and its owner fills the one that comes.
class PageList : public Sprite {
public:
    using Page = Ref<Sprite>;
    explicit PageList(std::function<Page()> childClass);
    Signal<Sprite&> Prev, Next;                // a slide starts; with the incoming page
    Signal<Sprite&> currentNext, currentPrev;  // a drag brings the other page in, at the right or at the left
    Signal<Sprite&> onInit;                    // on the stage; with the first page
    Weak<ChainData> _select;                   // the current page
    Sprite& page() const { return pageOf(*_select); }
    void onPrev() { slide(-1); }
    void onNext() { slide(1); }
    bool isTriggered() const { return gesture->currentMove; }
    bool isSliding() const { return !ready; }
    void dispose() override;

private:
    static constexpr double step = 1000, slideSeconds = 0.5;
    static Sprite& pageOf(const ChainData& node) { return dynamic_cast<Sprite&>(*node.data); }
    void start();
    void display(Sprite& page);
    void gestured(Gesture::Kind kind);
    // A side is −1 for the left and 1 for the right.
    void follow(int side);  // keeps the other page on that side of the current one
    void slide(int side);   // the current page leaves to that side
    std::vector<Ref<ChainData>> ring;
    Ref<Gesture> gesture;
    bool ready = true;
};

// A row of page dots. None is selected at first.
class PageView : public View {
public:
    explicit PageView(int count, double gap = 0);
    void setSelectedIndex(int v);

private:
    std::vector<Ref<Image>> dots;
};
