#pragma once
#include "engine/display/Juggler.h"

// Something on the battle field that heads for a target at the battle's speed. Among its siblings, what is lower on the
// screen is kept in front.
class MoveableEntity : public Sprite, public Animatable {
public:
    double speed = 0;  // units a millisecond of battle time
    double hitWidth = 0, hitHeight = 0;
    Signal<> moveComplete;

    void moveto(Ref<DisplayObject> target, int gapx, int gapy);  // a target that moves is followed
    bool isMove() const { return bool(_target); }
    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    void construct() override;
    Point way() const;  // what is left of it

private:
    void entered();
    void arrive();
    void sortSiblings();
    void passNeighbour();

    Ref<DisplayObject> _target;
    Point gap;
};
