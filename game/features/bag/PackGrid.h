#pragma once
#include "game/widgets/BagWidget.h"
#include "game/widgets/BaseIcon.h"
#include "game/widgets/Kit.h"

// One cell of the bag: an item, empty, or locked. A tap raises the bubbling "triggered" of its frame.
class PackGrid : public Sprite {
public:
    static constexpr double side = 90;

    const Ref<WidgetData>& data() const { return picture->widget(); }  // none in an empty or a locked cell
    void setData(const Ref<WidgetData>& item);
    void off();  // locks it, until it is given an item or none
    bool isOff() const { return locked; }
    void setMarked(bool marked);  // for sale

    CONTROL(rim, Kit::row(98, 98, true).at(-4, -4).untouchable().hidden());
    CONTROL(ground, image("ui_gongyong_90wupingkuang"));
    CONTROL(picture, make<BagWidget>().at(5, 5).untouchable());
    CONTROL(frame, button("ui_gongyong_90wupingkuang"));
    CONTROL(mark, make<SelectIcon>().at(24, 20).untouchable().hidden());

protected:
    DisplayObject* part(std::string_view name) override;  // "txt_count": what stands on the item, if anything does

private:
    void showCount(const WidgetData& item);

    bool locked = false;
};
