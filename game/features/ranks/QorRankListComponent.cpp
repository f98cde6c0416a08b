/*
 * Shows one kind of rank list at a time and the player's own row under it. A choice in the menu
 * goes through kindChosen to showKind, which takes the list from the shared cache or clears the
 * screen until showList is called with it. The cache's rankType is the shared state: rows pick
 * their icon by it, and showList drops lists of another kind. Opening the screen stops the city's
 * animation, and dispose starts it again.
 */
#include "game/features/ranks/QorRankListComponent.h"
#include "game/features/ranks/Inspections.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/GameMgr.h"
#include "game/player/QorRankListInfoManager.h"

CLASS(QorRankListComponent)

namespace {

QorRankListInfoManager& rankCache() { return instance<QorRankListInfoManager>(); }

// The player's row of the list, or one made up for him when he is not on it.
Ref<RankInfo> ownRankIn(const SRankList& ranking) {
    // His own row is returned as it stands in the list, without a copy. An empty list falls
    // through to the row made up below.
    for (auto& row : ranking.ranks) {
        if (row->id == player().uid) return row;
    }
    auto own = create<RankInfo>();
    own->id = player().uid;
    own->name = player().arenaname;
    // This mark makes the row show the text for no rank instead of a number.
    own->index = QorRankListInfoManager::unranked;
    own->picture = player().picture;
    // The level goes into custom because the row reads its tier from there for the fight list's
    // icon, and the amount goes into attr for the same row's number.
    own->custom = ranking.lev;
    own->attr = ranking.num;
    return own;
}

}  // namespace

void QorRankListComponent::init() {
    auto kinds = Langue::getLans("rankType");
    QorScrollerMenu::show(*this, {}, {this, &QorRankListComponent::kindChosen}, {kinds.begin(), kinds.end()});
    auto menu = control("menu", QorScrollerMenu::getInstance());
    // The menu is laid over ran_list, which is only its background, and takes the same 200 by 480.
    // A change of that well's size must be repeated here.
    menu->setPlace(ran_list->x(), ran_list->y());
    menu->setSize(200, 480);
    menu->changeLayout(menu->getDefaultLayout());
    QorScrollerMenu::initializeDefualtMenu();

    scrollerRankList->setRows<QorRankItemRender>(
        {.w = QorRankItemRender::rowWidth, .h = QorRankItemRender::rowHeight, .gapY = 1});
    scrollerRankList->setPolicy(Scroller::off, Scroller::on);
    rank_myItem->plate->setTexture(Kit::rowTexture(true));
    // Lets a list that comes later reach this screen by the same path as a cached one.
    QorFunctionManager::registerFunction(QorGlobalDef::REFRESH_RANK_LIST, {this, &QorRankListComponent::showList});
}

void QorRankListComponent::addListenerHandler() {
    QorUIRankBackgroundBase::addListenerHandler();
    addViewListener(scrollerRankList, Event::change, &QorRankListComponent::rowChosen);
    addViewListener(btn_chong, Event::triggered, [] { dialogs().open(Screen::vip, VipPage::charge); });
}

void QorRankListComponent::show() {
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
    showKind(QorRankListInfoManager::RANK_FIGHT);
}

void QorRankListComponent::dispose() {
    // A second call would start the city's animation and hide the shared menu again.
    if (disposed()) return;
    rankCache().clearRankInfos(QorRankListInfoManager::RANK_PVP);  // it changes with every fight
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
    QorScrollerMenu::hide();
    QorUIRankBackgroundBase::dispose();
}

void QorRankListComponent::kindChosen(const Value& entry) {
    static constexpr std::pair<std::string_view, int> kinds[] = {{":btn_star", QorRankListInfoManager::RANK_STAR},
                                                                 {":btn_money", QorRankListInfoManager::RANK_MONEY},
                                                                 {":btn_fight", QorRankListInfoManager::RANK_FIGHT},
                                                                 {":btn_pvp", QorRankListInfoManager::RANK_PVP}};
    // Only the end of the entry's text is compared, so anything may stand before the colon. An
    // entry that matches none changes nothing.
    for (auto [name, kind] : kinds) {
        if (entry.text().ends_with(name)) showKind(kind);
    }
}

// Rows of the kind before do not stay under the new title while the server is asked.
void QorRankListComponent::showKind(int kind) {
    // Set before anything is shown, since both showList and the icons of the rows read it.
    rankCache().rankType = kind;
    // Titles count from 0 and kinds from 1, so kind 3 takes title 2.
    txt_rank_type->setText(Langue::getLans("gameRankTitles").at(size_t(kind - 1)));
    if (auto ranking = rankCache().getRankInfos(kind)) return showList(ranking);
    scrollerRankList->setData({});
    rank_myItem->visible = false;
}

void QorRankListComponent::showList(Ref<SRankList> ranking) {
    if (ranking->type != rankCache().rankType) return;  // the player has chosen another meanwhile
    scrollerRankList->setData({ranking->ranks.begin(), ranking->ranks.end()});
    // An empty list hides the player's row too, although it still gets its data.
    rank_myItem->visible = !ranking->ranks.empty();
    rank_myItem->setData(ownRankIn(*ranking));
}

void QorRankListComponent::rowChosen() {
    // With no entry selected nothing is asked. Otherwise the name goes along with the request, to
    // become the title of the hall when the reply comes.
    auto entry = scrollerRankList->takeSelectedItem().as<Ref<RankInfo>>();
    if (entry) instance<Inspections>().ask<CRankHero>(*this, entry->id, entry->name);
}
