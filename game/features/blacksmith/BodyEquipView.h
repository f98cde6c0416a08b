#pragma once
#include "game/features/blacksmith/EquipViewBase.h"
#include "game/features/blacksmith/SocketFrame.h"
#include "game/widgets/NewEquipRender.h"

// The controls of the equip tab. Each property has a line with its value "txt_attack" and a difference "txt_attackAdd".
class NewBodyEquipViewBase : public EquipViewBase {
public:
    NewBodyEquipViewBase();

    CONTROL(ground, image("ui_blacksmith_wall").untouchable());
    CONTROL(light, image("ui_blacksmith_light").at(4, 0).size(160, 160).untouchable());
    CONTROL(curr_equip, make<NewEquipRender>().at(39, 32).untouchable());
    CONTROL(levelCaption, label(18, Ink::label).at(22, 136).size(84, 30).bold().left().text(getLangue("blacksmithNeedLevel")));
    CONTROL(txt_level, label(22, Ink::value).at(102, 135).size(44, 32).bold().right());
    CONTROL(gem0, make<SocketFrame>().at(6, 182).size(54, 54));
    CONTROL(gem1, make<SocketFrame>().at(57, 182).size(54, 54));
    CONTROL(gem2, make<SocketFrame>().at(108, 182).size(54, 54));
    CONTROL(gem3, make<SocketFrame>().at(31, 227).size(54, 54));
    CONTROL(gem4, make<SocketFrame>().at(82, 227).size(54, 54));

protected:
    struct Line {
        int Properties::*property;
        Ref<TextField> value, difference;
    };
    std::vector<Line> lines;
};

// The equip tab: shows the worn item, and how much better or worse each property of a picked one is.
class BodyEquipView : public NewBodyEquipViewBase {
public:
    void resetView() override;
    Value::List getEquipList(const WidgetData& slotItem) override;  // the free items that fit, the best first
    void setCurrWidget(const Ref<WidgetData>& item) override;
    void setData(const Ref<Goods>& candidate) override;

private:
    Properties worn;
};
