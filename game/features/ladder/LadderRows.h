#pragma once
#include "engine/display/Stage.h"
#include "game/framework/Langue.h"
#include "game/protocol/Pvp.h"
#include "game/widgets/Kit.h"

// One place of the ladder. Its button challenges who holds it; a tap anywhere else asks for a look at his heroes. The
// player's own is lit and has no button.
class QorPVPRankItemRender : public Row {
public:
    static constexpr double rowWidth = 566, rowHeight = 98;
    static constexpr const char* inspect = "inspect";  // a bubbling event with the entry

    CONTROL(plate, Kit::row(rowWidth, rowHeight));
    CONTROL(placeBadge, image("ui_ladder_place").at(6, 11).untouchable());
    CONTROL(txt_no, label(26, Ink::title).at(16, 26).size(52, 38).bold().fit().outline(Ink::outline));
    CONTROL(picture_icon, make<Image>().at(88, 9).size(80, 80));
    CONTROL(frame, image("ui_city_head1").at(81, 2).size(94, 94).untouchable());
    CONTROL(txt_name, label(24, Ink::value).at(186, 10).size(236, 38).left().bold().shortened());
    CONTROL(powerIcon, image("ui_zhandouli02_tubiao").at(184, 54).size(32, 32).untouchable());
    CONTROL(txt_fight, label(21, Ink::highlight).at(218, 54).size(76, 32).left().bold().fit());
    CONTROL(honorMark, image("ui_pvp_rongyuzhibiaozhi").at(296, 54).size(32, 32).untouchable());
    CONTROL(txt_horn, label(18, Ink::label).at(330, 54).size(96, 32).left().bold().fit());
    CONTROL(btn_pk, button("ui_button_abattoir_tiaozhan").at(428, 20));
    CONTROL(txt_own, label(22, Ink::highlight).at(432, 30).size(120, 38).bold().fit().text(Langue::getLangue("rankTitle")));

    QorPVPRankItemRender();
    void setData(const Value& v) override;

private:
    void tapped(Ref<Touch> touch);
};

// Someone who has beaten the player, and the offer of revenge.
class QorPvpReportItemRender : public Row {
public:
    static constexpr double rowWidth = 566, rowHeight = 76;

    CONTROL(plate, Kit::row(rowWidth, rowHeight));
    CONTROL(icon, image("ui_tubiao_rongyufenleianniu_jingji").at(12, 9).size(58, 58).untouchable());
    CONTROL(txt_about, label(21, Ink::value).at(80, 8).size(356, 60).left().fit());
    CONTROL(btn_pk, Kit::mainButton(Langue::getLangue("ladder_revenge"), Kit::narrow).at(444, 9));

    QorPvpReportItemRender();
    void setData(const Value& v) override;

private:
    void askForRevenge();
};
