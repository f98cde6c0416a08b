#pragma once
#include "game/widgets/Kit.h"

// A title on a red ribbon, 230 by 46 between its tails. It is placed by the middle of its upper edge.
class TitleRibbon : public Sprite {
public:
    explicit TitleRibbon(std::string_view text = "") {
        touchable = false;
        setText(text);
    }
    void setText(std::string_view text) { caption->setText(text); }

    CONTROL(ribbon, image("ui_kit_ribbon").at(-140, -4));
    CONTROL(caption, Kit::title().at(-105, 2).size(210, 42));
};

// The title of a full screen that has no tabs, in their place.
inline Made<TitleRibbon> screenTitle(std::string_view text = "") { return make<TitleRibbon>(text).at(184, 54); }
