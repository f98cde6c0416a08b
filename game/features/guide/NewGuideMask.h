#pragma once
#include "game/framework/View.h"

// Dims the screen round a hole with a golden rim.
class NewGuideMask : public View {
public:
    void setMaskRect(Box hole);  // in design units; an empty one dims all

private:
    static constexpr double dimming = 0.5;
    CONTROL(mask1, quad(1, 1).alpha(dimming));
    CONTROL(mask2, quad(1, 1).alpha(dimming));
    CONTROL(mask3, quad(1, 1).alpha(dimming));
    CONTROL(mask4, quad(1, 1).alpha(dimming));
    CONTROL(rim, nineSlice("ui_guide_hole", {24, 24, 16, 16}));
};
