#pragma once
#include "game/framework/Dialog.h"

class QorUIFastBuyBase : public Dialog {
public:
    CONTROL(leftSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").size(102, 391).untouchable());
    CONTROL(b1, image("ui_wudixingyunxing_xingxing_goumaikuang2").at(94, 0).size(386, 391).untouchable());
    CONTROL(rightSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").at(574, 0).size(102, 391).mirrored().untouchable());
    CONTROL(title, label(40, 0xFFFF00).at(90, 24).size(394, 51));
    CONTROL(back, button("ui_button_tiebaomutouanjian").at(209, 302).size(156, 68).named("back"));
};

// A pack on sale: its goods in a frame, how many there are, and the price in diamonds.
class FastBuySlot : public Sprite {
public:
    CONTROL(frame, image("ui_gongyong_90wupingkuang").at(2, 0).size(90, 90).untouchable());
    CONTROL(star, button("ui_wudixingyunxing_xingxing").size(94, 90));
    CONTROL(rim, image("ui_gongyong_90wupingkuang0").at(2, 0).size(90, 90).untouchable());
    CONTROL(caption, label(24).at(-30, 92).size(153, 32).fit());
    CONTROL(strip, image("ui_gongyong_xinjingbidi").at(-34, 128).size(162, 54).untouchable());
    CONTROL(diamond, image("ui_gongyong_zuanshi").at(-26, 134).untouchable());
    CONTROL(price, label(30).at(16, 134).size(100, 40).fit());
};

// Sells up to three packs of one kind of goods wherever the player runs short of it; its parameter is the kind. It stays open
// until he has enough.
class QorFastBuyComponent : public QorUIFastBuyBase {
public:
    static constexpr int FAST_BUY_MONEY = 1, FAST_BUY_STAR = 3, FAST_BUY_HORN = 8;
    CONTROL(slot1, make<FastBuySlot>().at(70, 93));
    CONTROL(slot2, make<FastBuySlot>().at(242, 93));
    CONTROL(slot3, make<FastBuySlot>().at(410, 93));

protected:
    void init() override;
    void show() override;
};
