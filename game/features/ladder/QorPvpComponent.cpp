/*
 * Runs the ladder screen: the player's standing, the list of places, the reports with their offers
 * of revenge and the honor exchange. Replies reach it through functions registered by id, and the
 * handlers read the results from the shared QorPvpInfoManager. Each visit draws what is already
 * known and asks for the ladder again. Three fields decide what an arriving ladder does: the tab
 * in view, the tab still to be opened, and whether the player has touched the list since he came.
 */
#include "game/features/ladder/QorPvpComponent.h"
#include "game/features/arena/QorPvpEquipItemRender.h"
#include "game/features/battle/ArenaBattleLoader.h"
#include "game/features/guide/ViewGuideManager.h"
#include "game/features/ladder/ExchangeOffers.h"
#include "game/features/ladder/LadderRows.h"
#include "game/features/ladder/QorPvpRegulationComponent.h"
#include "game/features/ranks/Inspections.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/player/DisparkControl.h"
#include "game/player/GameMgr.h"
#include "game/player/Message.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/protocol/Battle.h"
#include "game/tables/Val.h"

CLASS(QorPvpComponent)

namespace {

QorPvpInfoManager& ladderInfo() { return instance<QorPvpInfoManager>(); }

template <class T>
void stackRows(List& list) {
    // The size comes from the row class itself, so the list's spacing follows when a row's
    // constants change.
    list.setRows<T>({.w = T::rowWidth, .h = T::rowHeight, .gapY = 4, .left = 8, .top = 6, .bottom = 6});
    list.setPolicy(Scroller::off, Scroller::on);
}

}  // namespace

void QorPvpComponent::init() {
    isVisible = true;
    tabMenu_bars->setSelectedIndex(ladderTab);
    stackRows<QorPVPRankItemRender>(*list_ladder);
    stackRows<QorPvpReportItemRender>(*list_reports);
    list_ladder->registerScroller();
    list_exchange->setRows<QorPvpEquipItemRender>(
        {.order = Tiles::columns, .w = 278, .h = 94, .gapX = 10, .gapY = 6, .left = 8, .top = 6, .pages = true});
    list_exchange->setPolicy(Scroller::on, Scroller::off);
    list_exchange->setPaging(true);

    QorFunctionManager::registerFunction(QorGlobalDef::PVP_RANKS_LIST, {this, &QorPvpComponent::ladderArrived});
    QorFunctionManager::registerFunction(QorGlobalDef::PVP_REVENGES_LIST, {this, &QorPvpComponent::reportsArrived});
    QorFunctionManager::registerFunction(QorGlobalDef::PVP_PK_FIGHT, {this, &QorPvpComponent::fightGranted});
    // Like PVP_REFRHES_HONOR below, this redraws the figures only, so no list moves under the
    // player.
    QorFunctionManager::registerFunction(QorGlobalDef::PVP_BUY_NUM, {this, &QorPvpComponent::showStanding});
    QorFunctionManager::registerFunction(QorGlobalDef::PVP_REFRESH_INFOS, {this, &QorPvpComponent::outdated});
    QorFunctionManager::registerFunction(QorGlobalDef::PVP_REFRHES_HONOR, {this, &QorPvpComponent::showStanding});
}

void QorPvpComponent::addListenerHandler() {
    QorUIPlayerRanksBackgroundBase::addListenerHandler();
    addViewListener(tabMenu_bars, Event::change, &QorPvpComponent::tabChanged);
    addViewListener(list_ladder, QorPVPRankItemRender::inspect, &QorPvpComponent::inspect);
    // A finger or the wheel on the list means that he is reading it. The next ladder then renews
    // the rows in place instead of jumping to his own.
    for (auto event : {Event::touch, Event::wheel})
        addViewListener(list_ladder, event, [this] { isUnread = false; });
    addViewListener(list_exchange, Event::change, &QorPvpComponent::exchangeChosen);
    addServerListener(SBattle::CMD, &QorPvpComponent::askForLadder);  // of a fight that he left before its record came
}

void QorPvpComponent::show() {
    ViewGuideManager::excuteGuide(ViewGuideManager::ladderId);
    // The parameter is either the mark of a drop source, which leads to the exchange, or the
    // number of a tab, with the ladder as default. It is only noted here; ladderArrived() acts on
    // it.
    opensOn = _parameter == Value(Val::DROP_PVP_GET) ? exchangeTab : Tab(_parameter.whole(ladderTab));
    // The ladder comes first whatever was asked for, because the exchange needs the tier that
    // arrives with it.
    turnTo(ladderTab);
    if (ladderInfo().knowsTheLadder())
        ladderArrived();
    else
        showStanding();
    // Has to follow ladderArrived(), which clears the flag. Set now, it lets the fresh reply bring
    // the player's own place into view once more, unless he touches the list before that.
    isUnread = true;
    askForLadder();  // at every visit: a new day brings new challenges
}

// The second argument is true only while there is no ladder to show yet.
void QorPvpComponent::askForLadder() { Message::sendMessage(create<CColiseumRankInfo>(), !ladderInfo().knowsTheLadder()); }

void QorPvpComponent::oncancelBtn() {
    disparkControl().removeDisparkHandler(Feature::ladder);
    QorUIPlayerRanksBackgroundBase::oncancelBtn();
}

void QorPvpComponent::tabChanged() {
    auto tab = Tab(tabMenu_bars->selectedIndex());
    // The rules open as a dialog above the screen. The list below and the noted tab stay as they
    // are, so an arriving ladder still goes to the list in view.
    if (tab == rulesTab) {
        dialogs().open<QorPvpRegulationComponent>();
        return;
    }
    // Comes before the requests, since the handlers of the replies compare with the tab noted
    // here.
    turnTo(tab);
    opensOn = ladderTab;  // he has chosen by himself now
    if (!ladderInfo().knowsTheLadder()) askForLadder();
    if (tab == ladderTab) return showLadder();
    if (tab == exchangeTab) return showExchange();
    // The reports are not drawn here. The rows wait at the top until reportsArrived() renews them.
    list_reports->setVerticalPosition(0);
    Message::sendMessage(create<CColiseumReport>());
}

void QorPvpComponent::turnTo(Tab tab) {
    shown = tab;
    list_ladder->visible = tab == ladderTab;
    list_reports->visible = tab == reportsTab;
    list_exchange->visible = tab == exchangeTab;
    // The note and the dots belong to single tabs. They are hidden at each turn, and showReports()
    // or showExchange() brings back its own when needed.
    txt_empty->visible = false;
    pageDots->visible = false;
}

void QorPvpComponent::showStanding() {
    standing->update();
    tiers->setStanding(ladderInfo().pvpLv, ladderInfo().rank);
    txt_money->setText(amountText(player().honor));
}

// After a challenge that changed nothing the list stands where the player left it; otherwise it shows his own place.
void QorPvpComponent::showLadder() {
    auto& ladder = ladderInfo();
    // Read before the data is replaced, because a new set of rows may move the list.
    const int leftAt = QorScrollerMenu::scrollerV();
    list_ladder->setData({ladder.rankList.begin(), ladder.rankList.end()});
    // The id of a challenged rival; 0 means none. If he is still listed, the old position is
    // restored. If not, the list stays where setData() left it, and the player's own place is not
    // sought either.
    if (ladder.pvpRid != 0) {
        if (ladder.getRankInfo(ladder.pvpRid)) list_ladder->setVerticalPosition(leftAt);
    } else if (ladder.myselfInfo) {
        // The distance from the beginning is the index of the row: the third entry gives 2.
        list_ladder->scrollToItem(int(std::ranges::find(ladder.rankList, ladder.myselfInfo) - ladder.rankList.begin()));
    }
}

void QorPvpComponent::showReports() {
    auto& reports = ladderInfo().fightInfos;
    list_reports->renewData({reports.begin(), reports.end()});
    txt_empty->visible = reports.empty();
}

void QorPvpComponent::showExchange() {
    // Noted so that ladderArrived() can tell whether the goods on show still fit the player's
    // tier.
    offeredTier = ladderInfo().pvpLv;
    auto offers = exchangeOffers(offeredTier);
    list_exchange->setData({offers.begin(), offers.end()});
    // The page count read below depends on the layout, so the layout is done at once.
    list_exchange->validate();
    pageDots->showPages(list_exchange->pageCount());
    pageDots->visible = list_exchange->pageCount() > 1;
}

void QorPvpComponent::exchangeChosen() {
    Value offer = list_exchange->takeSelectedItem();
    if (offer.none()) return;
    dialogs().open(Screen::honorExchange, offer);
}

void QorPvpComponent::inspect(Event& event) {
    auto entry = event.data.as<Ref<ColiseumRankInfo>>();
    instance<Inspections>().ask<CColiseumRivalHero>(*this, entry->rid, entry->name);
}

// A list that is not seen waits for its tab, so that nothing changes under the finger. One that is read stays where it is.
void QorPvpComponent::ladderArrived() {
    showStanding();
    // The noted tab is taken out and reset to the ladder before the change of tab is heard, so it
    // counts once. With the exchange noted, the first ladder opens the exchange and the next one
    // passes this line.
    if (opensOn != ladderTab) return tabMenu_bars->setSelectedIndex(std::exchange(opensOn, ladderTab));
    // The goods depend on the tier alone. If it is unchanged, the exchange keeps its page.
    if (shown == exchangeTab && offeredTier != ladderInfo().pvpLv) return showExchange();
    if (shown != ladderTab) return;
    // The flag is cleared on every arrival that gets this far. The first one of a visit, or one
    // that finds the list empty, builds it and chooses the position; later ones only renew the
    // rows.
    if (std::exchange(isUnread, false) || list_ladder->length() == 0) return showLadder();
    auto& places = ladderInfo().rankList;
    list_ladder->renewData({places.begin(), places.end()});
}

void QorPvpComponent::reportsArrived() {
    // A reply that comes after he has left the tab is not drawn. Nothing is lost, as opening the
    // tab asks again.
    if (shown == reportsTab) showReports();
}

void QorPvpComponent::fightGranted(Ref<SColiseumRivalFightInfo> reply) {
    constexpr int eitherKind = 0;  // of units: the battle looks among the monsters, then among the heroes
    // Set before the battle is shown, so that the opponent's entry is in place when it starts.
    ladderInfo().enemy_info = ladderInfo().getRankInfoById(reply->id);
    ArenaBattleLoader::showBattle(eitherKind, reply->id, reply->messege);
}

void QorPvpComponent::outdated(Ref<SColiseumSend> news) {
    // Only the kind of change is announced, so the matching list is asked for anew. A ladder that
    // comes back this way passes through ladderArrived() like any other.
    if (news->type == QorPvpInfoManager::ladderChanged) QorPvpInfoManager::refreshRankList();
    if (news->type == QorPvpInfoManager::reportsChanged) sendMessage(create<CColiseumReport>());
}

// The guide hears buttons by itself, but no tabs.
DisplayObject* QorPvpComponent::getViewGuideDisplay(std::string_view) {
    // The name of the step is not looked at: the answer is always the rules tab, and a change to
    // any tab moves the guide on.
    tabMenu_bars->listen(Event::change, {this, [] { ViewGuideManager::gotoNext(); }}, true);
    return tabMenu_bars->tabBtns()[rulesTab].get();
}
