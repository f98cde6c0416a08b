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
    CONTROL(caption, label(26, Ink::title)
                         .set(&TextField::setFormat,
                              TextFormat{.font = "Noto Serif CJK SC", .size = 26, .colour = Ink::title, .bold = true})
                         .outline(0x5A1410, 1)
                         .at(-105, 2)
                         .size(210, 42)
                         .fit());
};
