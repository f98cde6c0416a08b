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
    CONTROL(txt_name, label(22, Ink::value).at(0, 90).size(142, 34).bold().fit());
    CONTROL(txt_tag, label(22).at(160, 10).size(134, 32).bold());
    CONTROL(countPlate, Kit::plate(134, 38).at(160, 50).untouchable());
    CONTROL(txt_count, label(24).at(168, 51).size(50, 36).bold().right().fit());
    CONTROL(txt_needCount, label(24, Ink::value).at(218, 51).size(64, 36).bold().left().fit());
};

// The controls of the drop-place dialog.
class NighteMareViewBase : public WindowDialog {
public:
    NighteMareViewBase() : WindowDialog(680, 384, getLangue("nightmare_goods_title")) {}

    CONTROL(txt_des2, label(24, Ink::highlight).at(24, 48).size(382, 41).bold().text(getLangue("nightmare_goods_needed")));
    CONTROL(goodsWell, Kit::well(382, 196).at(24, 94));
    CONTROL(list_reward, list(340, 124).at(55, 114));
    CONTROL(txt_des3, label(20, Ink::label).at(32, 246).size(366, 33).text(getLangue("nightmare_goods_hint")));
    CONTROL(txt_des1, label(24, Ink::highlight).at(422, 48).size(234, 41).bold().text(getLangue("nightmare_goods_places")));
    CONTROL(placesWell, Kit::well(234, 196).at(422, 94));
    CONTROL(txt_drop0, label(22).at(430, 102).size(218, 42).bold().fit().touchable());
    CONTROL(txt_drop1, label(22).at(430, 148).size(218, 42).bold().fit().touchable());
    CONTROL(txt_drop2, label(22).at(430, 194).size(218, 42).bold().fit().touchable());
    CONTROL(txt_drop3, label(22).at(430, 240).size(218, 42).bold().fit().touchable());
    CONTROL(btn_ok, Kit::mainButton(getLangue("OK")).at(265, 306));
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
