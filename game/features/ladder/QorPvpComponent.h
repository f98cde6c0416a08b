#pragma once
#include "game/features/ladder/LadderStanding.h"
#include "game/protocol/Pvp.h"
#include "game/widgets/PageDots.h"
#include "game/widgets/QorPanel.h"
#include "game/widgets/QorScrollerMenu.h"

class QorUIPlayerRanksBackgroundBase : public QorPanel {
    static Made<QorScrollerMenu> page() { return make<QorScrollerMenu>().at(336, 194).size(582, 406).hidden(); }

public:
    CONTROL(tabMenu_bars, Kit::tabs(Langue::getLans("ladder_tabs")));
    CONTROL(honorPlate, Kit::plate(178, 36).at(682, 58));
    CONTROL(honorMark, image("ui_pvp_rongyuzhibiaozhi").at(676, 52).size(48, 48).untouchable());
    CONTROL(txt_money, label(22, Ink::value).at(724, 58).size(122, 36).bold().fit());
    CONTROL(standing, make<LadderStanding>().at(40, 118));
    CONTROL(tiers, make<TierBar>().at(341, 113));
    CONTROL(img_mc_ranks, Kit::well(582, 410).at(336, 192));
    CONTROL(list_ladder, page());
    CONTROL(list_reports, page());
    CONTROL(list_exchange, page());
    CONTROL(pageDots, make<PageDots>(list_exchange, 4).at(list_exchange->x() + list_exchange->width() / 2, 600));
    CONTROL(txt_empty, Kit::emptyNote(getLangue("ladder_no_reports"), 582, 410).at(336, 192));
};

// The ranked ladder: the player's standing beside the places round his own, his reports, or what honor buys. Its parameter may be
// the tab to open on; "-1" names the exchange.
class QorPvpComponent : public QorUIPlayerRanksBackgroundBase {
public:
    enum Tab { ladderTab, reportsTab, exchangeTab, rulesTab };
    Value backParam() const override { return int(shown); }
    DisplayObject* getViewGuideDisplay(std::string_view name) override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void oncancelBtn() override;

private:
    void tabChanged();
    void turnTo(Tab tab);
    void askForLadder();
    void showStanding();
    void showLadder();
    void showReports();
    void showExchange();
    void exchangeChosen();
    void inspect(Event& event);

    // What the manager passes on from the server.
    void ladderArrived();
    void reportsArrived();
    void fightGranted(Ref<SColiseumRivalFightInfo> reply);
    void outdated(Ref<SColiseumSend> news);

    Tab shown = ladderTab;    // whose list is seen; the rules have none
    Tab opensOn = ladderTab;  // another tab waits until the ladder is known
    int offeredTier = 0;      // whose goods the exchange shows
    bool isUnread = true;     // since the opening the player has not touched the ladder, nor has the server told of it
};
