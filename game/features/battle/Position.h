#pragma once
#include "engine/display/DisplayObject.h"
#include "game/tables/Val.h"

// The eighteen points of the battle field, in design units. Seats 11 to 19 are the player's and keep to the left edge, 21 to 29
// are the enemy's and keep to the right one. Three seats make a column, top to bottom; the first column is the front.
class Position : public Object {
public:
    static bool isSeat(int seat);
    static Point getPoint(int seat);
    static int sideCentre(int seat);    // the middle seat of that seat's side
    static int columnCentre(int seat);  // and of its column

    static Ref<DisplayObject> getPos(int seat);  // an empty marker on the point, for a figure to walk back to

private:
    std::array<Ref<DisplayObject>, 2 * Val::SEAT_COUNT> markers;
};
