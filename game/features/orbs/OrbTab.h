#pragma once
#include "game/framework/View.h"
#include "game/widgets/Kit.h"

// A tab of the orb dialog. All three are there from the start and are only hidden, so each hears its replies at any time.
class OrbTab : public View {
public:
    virtual void enterTab() = 0;
    virtual void leaveTab() {}
};
