#pragma once
#include "game/widgets/Kit.h"

// The controls of a recipe's cell, 110 by 130.
class GoodsGuideGridBase : public Row {
public:
    static constexpr double cellWidth = 110, cellHeight = 130;

    CONTROL(ground, image("ui_gongyong_90wupingkuang").at(10, 0));
    CONTROL(ico_equip, make<Image>().at(15, 5).size(80, 80));
    CONTROL(ico_quality, image("ui_gongyong_90wupingkuang0").at(10, 0));
    CONTROL(txt_name, label(24).at(0, 92).size(cellWidth, 36).bold().fit());
    CONTROL(txt_level, label(20).at(18, 4).size(70, 28).bold().left().outline(Ink::outline));
};

// A material, with how many the player has against how many it takes. Each tap tells the bus of the cell.
class GoodsGuideGrid : public GoodsGuideGridBase {
public:
    void setData(const Value& material) override;
    void setSelected(bool selected) override;
};
