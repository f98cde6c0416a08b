#pragma once
#include "game/framework/Dialog.h"
#include "game/widgets/TitleRibbon.h"

class QorUIFastBuyBase : public Dialog {
public:
    CONTROL(leftSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").size(102, 391));
    CONTROL(b1, image("ui_wudixingyunxing_xingxing_goumaikuang2").at(94, 0).size(386, 391));
    CONTROL(rightSide, image("ui_wudixingyunxing_xingxing_goumaikuang1").at(574, 0).size(102, 391).mirrored());
    CONTROL(title, make<TitleRibbon>().at(287, -16));
    CONTROL(back, button("ui_button_tiebaomutouanjian").at(209, 302).size(156, 68).named("back"));
};

// A pack on sale: its goods in a frame, how many there are, and the price in diamonds. The goods and the price are buttons.
class FastBuySlot : public Sprite {
public:
    CONTROL(card, Kit::row(160, 238).at(-33, -43).untouchable());
    CONTROL(spotlight, image("ui_spotlight").at(-29, -31).size(152, 152).untouchable());
    CONTROL(packName, label(22, Ink::highlight).at(-27, -38).size(148, 32).bold().fit());
    CONTROL(frame, image("ui_gongyong_90wupingkuang").at(2, 0).size(90, 90).untouchable());
    CONTROL(star, button("ui_wudixingyunxing_xingxing").size(94, 90));
    CONTROL(rim, image("ui_gongyong_90wupingkuang0").at(2, 0).size(90, 90).untouchable());
    CONTROL(caption, label(24).at(-30, 96).size(153, 32).bold().fit());
    CONTROL(strip, button("ui_gongyong_xinjingbidi").at(-26, 134).size(146, 52));
    CONTROL(diamond, image("ui_gongyong_zuanshi").at(-18, 139).untouchable());
    CONTROL(price, label(30).at(20, 138).size(90, 40).bold().fit());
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
