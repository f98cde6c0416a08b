#pragma once
#include "game/framework/View.h"
#include "game/widgets/Kit.h"

// The frame of every view of the goods guide. Two of them stand side by side in a dialog.
class GoodsPanel : public View {
public:
    static constexpr double panelWidth = 350, panelHeight = 446;

    CONTROL(frame, Kit::panel(344, 440).at(3, 3));
    Box content() const override { return {0, 0, panelWidth, panelHeight}; }
};

// A panel with a heading over one list.
class GoodsGuideListBase : public GoodsPanel {
public:
    CONTROL(txt_title, label(22, Ink::title).at(45, 15).size(260, 32).bold().fit());
    CONTROL(well, Kit::well(310, 376).at(20, 50));
    CONTROL(list_equip, list(310, 372).at(20, 52));
    CONTROL(txt_empty, Kit::emptyNote(getLangue("goods_NoSource"), 310, 376).at(20, 50));

protected:
    void showRows(Value::List rows) {
        txt_empty->visible = rows.empty();
        list_equip->setData(std::move(rows));
    }
};
