/*
 * Splits the rank screen in two: the base class places the controls, and the derived one fills
 * them and reacts to the menu and to taps. The list and the player's own row start at the same x
 * and use the same row class, so their columns line up under one set of headings.
 */
#pragma once
#include "game/features/ranks/QorRankItemRender.h"
#include "game/player/MoneyPlates.h"
#include "game/protocol/Ranks.h"
#include "game/widgets/QorPanel.h"
#include "game/widgets/QorScrollerMenu.h"

class QorUIRankBackgroundBase : public QorPanel {
    static Made<TextField> heading(double x, double y, double w) { return label(20, Ink::label).at(x, y).size(w, 30).bold(); }

public:
    CONTROL(ribbon, screenTitle(getLangue("ranks_title")));
    CONTROL(money, moneyPlates());
    CONTROL(btn_chong, button("ui_button_chongzhitubiao").at(612, 46));
    // An empty well; the menu is placed over it when the screen is set up.
    CONTROL(ran_list, Kit::well(200, 480).at(40, 126));
    CONTROL(listGround, Kit::well(666, 480).at(252, 126));
    CONTROL(txt_current_rank, heading(274, 129, 114).text(getLangue("game_Rank_play")));
    CONTROL(text_name, heading(478, 129, 150).text(getLangue("Name")));
    CONTROL(txt_rank_type, heading(726, 129, 150));
    // Three rows are in sight at once: 3 × 103 and two gaps of 1 make 311 of the 312.
    CONTROL(scrollerRankList, list(646, 312).at(262, 160));
    CONTROL(txt_my_rank, heading(290, 472, 200).left().text(getLangue("rankTitle")));
    // Hidden until a list that is not empty has arrived, and untouchable, so a tap on it asks for
    // nobody's heroes.
    CONTROL(rank_myItem, make<QorRankItemRender>().at(262, 500).untouchable().hidden());
};

// The rank lists, one kind at a time, above the player's own row. A tap on another's row shows his heroes.
class QorRankListComponent : public QorUIRankBackgroundBase {
public:
    void dispose() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void kindChosen(const Value& entry);
    void showKind(int kind);
    void showList(Ref<SRankList> ranking);
    void rowChosen();
};
