#pragma once
#include "game/framework/Dialog.h"
#include "game/widgets/Kit.h"

// The window of all account forms.
class AccountWindow : public Dialog {
public:
    CONTROL(leftSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").size(102, 400).untouchable());
    CONTROL(middle, image("ui_wudixingyunxing_xingxing_goumaikuang2").at(101, 0).size(358, 400).untouchable());
    CONTROL(rightSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").at(560, 0).size(102, 400).mirrored().untouchable());
    CONTROL(ribbon, image("ui_Setup_title").at(130, -20).untouchable());
    CONTROL(titleTxt, Kit::title(28).at(180, -14).size(200, 44));

protected:
    static constexpr unsigned red = 0xFF8A6B, pale = 0xB9CBE6;
    // What is typed into, over its frame.
    static Made<NineSlice> frame(double x, double y, double w = 440) {
        return nineSlice("ui_yonghuzhuce_wenbentiao", {24, 20, 263, 15}).at(x, y).size(w, 55).untouchable();
    }
    static Made<TextInput> field(double x, double y, double w = 440) {
        return input(w - 24, 51, {.size = 26, .colour = 0x3D2C1C}).at(x + 12, y + 1);
    }
    static Made<Button> cancelButton() { return button("ui_Setup_button_tiebian").at(84, 316).size(150, 60).font(26, 0xFFFFCC); }
    static Made<Button> mainButton() {
        return button("ui_button_tiebaomutouanjian").at(326, 314).size(150, 64).font(26, 0xFFFFCC);
    }
    void show() override { setToCenter(); }
};
