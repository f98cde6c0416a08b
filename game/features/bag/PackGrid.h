#pragma once
#include "game/tables/WidgetData.h"
#include "game/widgets/BaseIcon.h"
#include "game/widgets/Kit.h"

// One cell of the bag: an item, empty, or locked. A tap raises the bubbling "triggered" of its frame.
class PackGrid : public Sprite {
public:
    static constexpr double side = 90;

    const Ref<WidgetData>& data() const { return item; }  // none in an empty or a locked cell
    void setData(const Ref<WidgetData>& widget);
    void off();  // locks it, until it is given an item or none
    bool isOff() const { return locked; }
    void setMarked(bool marked);  // for sale

    CONTROL(rim, Kit::row(98, 98, true).at(-4, -4).untouchable().hidden());
    CONTROL(ground, image("ui_gongyong_90wupingkuang"));
    CONTROL(picture, make<Image>().at(5, 5).size(80, 80).untouchable());
    CONTROL(frame, button("ui_gongyong_90wupingkuang"));
    CONTROL(txt_count, label(19).at(10, 57).size(72, 28).bold().left().fit().outline(Ink::outline));
    CONTROL(mark, make<SelectIcon>().at(24, 20).untouchable().hidden());

private:
    Ref<WidgetData> item;
    bool locked = false;
};
