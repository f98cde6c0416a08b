#pragma once
#include "engine/display/Sprite.h"

// What the guide points at: a control, or a part of a screen. It is followed wherever it moves.
class GuideTarget {
public:
    // A plain rectangle only marks a part of its parent, and is disposed here.
    explicit GuideTarget(DisplayObject& object);

    Box area() const;                  // in design units, cut to the screen
    bool isGone() const;               // for good, with its screen
    bool canBeTapped() const;          // it is seen, takes touches, and its middle is on the screen
    bool isCovered() const;            // by a dialog that it is no part of
    bool takesTouchAt(Point p) const;  // in design units; a neighbour that reaches into its area does not count

private:
    Box wholeArea() const;

    Weak<DisplayObject> anchor;
    Box box;  // in the anchor's space
};
