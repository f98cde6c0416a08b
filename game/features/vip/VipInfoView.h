/*
 * Lays out the page of one VIP level and the view that holds all such pages. `VipRender` places
 * its rows of text by number through small helpers, so a row's caption and its gifts stay level
 * with each other. `VipInfoView` sets the list between two arrows.
 */
#pragma once
#include "game/framework/View.h"
#include "game/widgets/Kit.h"

// The page of one VIP level: its gifts and privileges.
class VipRender : public Row {
    // Rows are 35 apart from 59 down: row 4 begins at 59 + 140 = 199.
    static double top(int number) { return 59 + 35 * number; }
    static Made<TextField> line(int number) { return label(19, Ink::paperText).at(76, top(number)).size(550, 35).left().fit(); }
    // Set 3 lower than the row's top, which centres 29 in a height of 35.
    static Made<TextField> gifts(int number) {
        return label(18, Ink::paperValue).at(248, top(number) + 3).size(392, 29).bold().left().fit();
    }

public:
    CONTROL(sheet, Kit::parchment(642, 240).at(8, 5));
    CONTROL(txt_vip, label(26, Ink::paperTitle).at(129, 12).size(400, 40).bold());
    CONTROL(rule, quad(586, 1, Ink::paperRule).at(36, 54));
    CONTROL(signs, image("ui_vip_privileges").at(34, 59).untouchable());
    // Narrowed from 550 to 172, so that it ends at 76 + 172 = 248, just where the gifts begin.
    CONTROL(txt_vipLevel1, line(0).size(172, 35).bold());
    CONTROL(txt_best, gifts(0));
    CONTROL(txt_vipLevel2, line(1).size(172, 35).bold());
    CONTROL(txt_day, gifts(1));
    CONTROL(txt_speed, line(2));
    CONTROL(txt_chat, line(3));
    CONTROL(txt_purchases, line(4));

    void setData(const Value& v) override;
};

// All VIP levels, a page each, between two arrows. It begins at the player's own.
class VipInfoView : public View {
public:
    // As wide as one tile in `init`, 658, so a page shows a single level.
    CONTROL(list_vip, list(658, 252).at(74, 0));
    CONTROL(btn_left, button("ui_button_next").at(82, 91).mirrored());
    CONTROL(btn_right, button("ui_button_next").at(724, 91));

protected:
    void init() override;
    void addListenerHandler() override;

private:
    void turnPage(int by);
    void updatePageStatus();
};
