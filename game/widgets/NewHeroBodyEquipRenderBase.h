#pragma once
#include "engine/controls/Layout.h"
#include "game/framework/SpriterClip.h"
#include "game/tables/WidgetData.h"

// One of a hero's equipment slots, 90 by 90, as the hero hall and the blacksmith show it.
class NewHeroBodyEquipRenderBase : public Row {
public:
    CONTROL(ground, image("ui_gongyong_90wupingkuang").untouchable());
    CONTROL(tag_equip, image("ui_yingxiongshengdian_wuqikuangbiaozhi1").untouchable());
    CONTROL(ico_equip, make<Image>().at(5, 5).size(80, 80).untouchable());
    CONTROL(tag_bg, button("ui_gongyong_90wupingkuang0"));
    CONTROL(txt_level, label(21).at(7, 58).size(56, 30).bold().left().fit().outline(0x1C1020));
    CONTROL(tag_add, image("ui_gongyong_lvjiahao").at(62, 61).untouchable().hidden());

protected:
    void showSlot(const WidgetData& item);  // the worn item, or the empty one of a free slot
    void takeGlow(const Ref<SpriterClip>& glow);
};
