#pragma once
#include "game/features/goods/GoodsPanel.h"
#include "game/tables/Stages.h"

// The controls of a drop row.
class GoodsDropGuideRenderBase : public Row {
public:
    static constexpr double rowWidth = 286, rowHeight = 102;

    CONTROL(ground, Kit::row(rowWidth, rowHeight - 8));
    CONTROL(frame, image("ui_gongyong_90wupingkuang").at(7, 7).size(80, 80));
    CONTROL(ico_hero, make<Image>().at(12, 12).size(70, 70));
    CONTROL(txt_drop, label(21, Ink::highlight).at(96, 7).size(182, 30).bold().left().fit());
    CONTROL(txt_des1, label(18, Ink::label).at(96, 37).size(56, 25).left());
    CONTROL(txt_droptype, label(18, Ink::value).at(150, 37).size(80, 25).bold().left());
    CONTROL(txt_isOpen, label(18).at(96, 62).size(120, 25).bold().left());
    CONTROL(tag_goto, image("ui_goods_goto").at(230, 39));
};

// A place where an item is won. Its data is a point of the map, or the text "0" or "-1" for the two ways through the ladder.
// A tap asks the bus to lead there, or tells what opens it.
class GoodsDropGuideRender : public GoodsDropGuideRenderBase {
public:
    static void setUp(List& list);
    static Value::List rowsOf(const Goods& goods);

    void setData(const Value& place) override;
    void setSelected(bool selected) override;

private:
    MainLineData* point() const;  // null for the ladder
    void tellWhatOpensIt() const;
    bool isOpen = false;
};

// The panel of the places where an item drops.
class GoodsDropList : public GoodsGuideListBase {
public:
    void setData(const Goods& goods) { showRows(GoodsDropGuideRender::rowsOf(goods)); }

protected:
    void init() override;
};
