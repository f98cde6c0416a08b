#pragma once
#include "game/widgets/FramedDialog.h"

class QorPvpRegulationComponentBase : public FramedDialog {
public:
    QorPvpRegulationComponentBase() : FramedDialog(480, 450) {}
    CONTROL(panel, Kit::panel(480, 450));
    CONTROL(ribbon, make<TitleRibbon>(getLangue("ladder_rules")).at(240, -16));
    CONTROL(btn_close, Kit::closeButton().at(466, 14));  // the tap falls through it, like any other
    CONTROL(sheet, Kit::parchment(432, 340).at(24, 48));
    CONTROL(txt_des2, label(24, Ink::paperTitle).at(40, 58).size(200, 40).bold().text(getLangue("ran_Dan")));
    CONTROL(txt_des4, label(24, Ink::paperTitle).at(240, 58).size(200, 40).bold().text(getLangue("game_Rank_play")));
    CONTROL(divider, quad(1, 312, Ink::paperRule).at(240, 62));
    CONTROL(txt_des1, label(20, Ink::label).at(24, 396).size(432, 36).bold().fit().text(getLangue("acc_rankings_settlement")));
};

// The tiers of the ladder and the places that belong to each. A tap anywhere closes it.
class QorPvpRegulationComponent : public QorPvpRegulationComponentBase {
protected:
    void init() override;
    DisplayObject* part(std::string_view name) override { return child(name) ? child(name) : Sprite::part(name); }
};
