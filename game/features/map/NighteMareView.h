#pragma once
#include "game/tables/Stages.h"
#include "game/widgets/FramedDialog.h"

// The goods that a stage consumes: how many the player has of how many it takes. Its item's `pile` is what it takes.
class NighteMareRender : public Row {
public:
    void setData(const Value& item) override;

    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(26, 0).untouchable());
    CONTROL(icon, make<Image>().at(26, 0).size(90, 90).untouchable());
    CONTROL(quality, image("ui_gongyong_90wupingkuang0").at(26, 0).untouchable());
    CONTROL(txt_name, label(24).at(0, 88).size(142, 36).fit());
    CONTROL(txt_tag, label(20, 0xD31600).at(186, 14).size(104, 30).bold().right().outline(Ink::value));
    CONTROL(txt_count, label(24).at(166, 48).size(70, 36).bold().right().fit());
    CONTROL(txt_needCount, label(24).at(236, 48).size(64, 36).bold().left().fit());
};

// The controls of the drop-place dialog.
class NighteMareViewBase : public WindowDialog {
public:
    static constexpr unsigned heading = 0xF4CE07;
    NighteMareViewBase() : WindowDialog(760, 370, getLangue("nightmare_goods_title")) {}

    CONTROL(txt_des2, label(28, heading).at(24, 48).size(461, 41).bold().text(getLangue("nightmare_goods_needed")));
    CONTROL(goodsWell, Kit::well(461, 184).at(24, 94));
    CONTROL(list_reward, list(380, 124).at(94, 112));
    CONTROL(txt_des3, label(22, 0x66FFFF).at(14, 238).size(456, 33).right().text(getLangue("nightmare_goods_hint")));
    CONTROL(txt_des1, label(28, heading).at(502, 48).size(234, 41).bold().text(getLangue("nightmare_goods_places")));
    CONTROL(placesWell, Kit::well(234, 184).at(502, 94));
    CONTROL(txt_drop0, label(24).at(525, 101).size(187, 41).fit().touchable());
    CONTROL(txt_drop1, label(24).at(525, 144).size(187, 41).fit().touchable());
    CONTROL(txt_drop2, label(24).at(525, 187).size(187, 41).fit().touchable());
    CONTROL(txt_drop3, label(24).at(525, 230).size(187, 41).fit().touchable());
    CONTROL(btn_ok, button("ui_button_tiebaomutouanjian", getLangue("OK")).at(305, 290).font(24, 0xFFFFFF));
};

// Tells where the goods can be won that a nightmare stage consumes, and leads into those battles. Its parameter is the goods.
class NighteMareView : public NighteMareViewBase {
protected:
    void init() override;
    void show() override;

private:
    void showPlace(TextField& line, const MainLineData& point);
    void lineTouched(Ref<Touch> touch);  // a line is named by the number of its stage
};
