#pragma once
#include "game/features/map/pages/PageLayout.h"
#include "game/framework/View.h"

// A page of the map as its tables lay it out: ground, scenery, trail and a button for each stage, with its middle on its place.
// A touch that misses the buttons is a click of the page.
class NewMapRender : public Clickable {
public:
    explicit NewMapRender(const PageLayout& layout);
    Button* buttonOf(int stage) const;  // null when the stage is not on this page
};
