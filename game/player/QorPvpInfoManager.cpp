/*
 * Holds the ladder as the server last sent it and takes a fight from the request to its outcome. A
 * challenge or an agreed revenge goes through requestFight(), which notes the kind in `type`; a
 * grant is kept in `will_fightInfo`. fought() needs both to adjust the places locally, then marks
 * the ladder as outdated so that the server's list replaces the guess. A refusal ends in a tip,
 * and where challenges ran out, in an offer to buy another.
 */
#include "game/player/QorPvpInfoManager.h"
#include <algorithm>
#include "game/framework/ArrayUtil.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/EventType.h"
#include "game/framework/Langue.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/Message.h"
#include "game/tables/Formulas.h"
#include "game/widgets/ResignDlg.h"
#include "game/widgets/RollTips.h"

using Pvp = QorPvpInfoManager;
using namespace ArrayUtil;

namespace {

// Why a fight is not granted. The text list "pvpErrors" has a text for each.
enum LadderRefusal { tooFewChallenges = 1, noneLeftToday, ownPlace, placeChanged, rivalBusy, playerBusy, otherRefusal };

// Codes count from 1 and the texts from 0: code 3 takes entry 2, while 7 and all above share entry
// 6. The code must be at least 1, so success has to be handled before.
void tellLadderRefusal(int code) {
    RollTips::add(Langue::getLans("pvpErrors").at(size_t(std::min<int>(code, otherRefusal) - 1)));
}

}  // namespace

void Pvp::initObserver() {
    observe(&Pvp::changed);
    observe(&Pvp::chance);
    observe(&Pvp::fight);
    observe(&Pvp::ranks);
    observe(&Pvp::reports);
    // Pushes may have been missed while the connection was down, so the list no longer counts as
    // known after a new one.
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, &Pvp::outdate});
}
// `isOutdated` can stay as it is, since an empty `rankList` alone makes knowsTheLadder() false.
void Pvp::clears() {
    type = pvpRid = rank = pvpLv = pvpCount = buyCount = 0;
    timer->dispose();
    timer = create<countdown::Data>();
    rankList.clear();
    fightInfos.clear();
    myselfInfo = enemy_info = nullptr;
    will_fightInfo = nullptr;
}

Ref<ColiseumRankInfo> Pvp::getRankInfo(int rid) const { return getArrayObjByField(rankList, rid, &ColiseumRankInfo::rid); }
Ref<ColiseumRankInfo> Pvp::getRankInfoById(int id) const { return getArrayObjByField(rankList, id, &ColiseumRankInfo::id); }

void Pvp::refreshRankList() { gameSocket().sendData(create<CColiseumRankInfo>()); }
void Pvp::ranks(Ref<SColiseumRankInfo> reply) {
    rankList = reply->targets;
    isOutdated = false;
    // The search runs over `rankList`, so the new list must be in place first. The entry found is
    // shared with the list: a new place set through `myselfInfo` shows there too.
    myselfInfo = getRankInfo(player().uid);
    rank = reply->rank;
    pvpLv = reply->level;
    pvpCount = reply->wars;
    buyCount = reply->chance;
    player().honor = reply->exp;
    timer->setTime(reply->cd);
    QorFunctionManager::executeFunction(QorGlobalDef::PVP_RANKS_LIST, reply);
    player().rankLevel = reply->level;
    ViewDispatcher::dispatch(EventType::UPDATE_RANK_LEVEL);
}
void Pvp::reports(Ref<SColiseumReport> reply) {
    fightInfos.assign(reply->lists.rbegin(), reply->lists.rend());
    QorFunctionManager::executeFunction(QorGlobalDef::PVP_REVENGES_LIST, reply);
}
void Pvp::changed(Ref<SColiseumSend> record) {
    if (record->type == ladderChanged) outdate();  // a popup that is closed now asks when it opens
    QorFunctionManager::executeFunction(QorGlobalDef::PVP_REFRESH_INFOS, record);
}

void Pvp::challenge(const ColiseumRankInfo& entry) {
    // Compared with the rank known here, so this refusal costs no request.
    if (entry.pos == rank) return tellLadderRefusal(ownPlace);
    pvpRid = entry.rid;
    requestFight(TYPE_PVP, entry.id, entry.pos);
}
void Pvp::offerRevenge(int id) {
    auto panel = dialogs().open<TipPanelDlg>();
    if (!panel) return;
    // `id` is captured by value because the player answers after this method has returned.
    auto avenge = [this, id] {
        closeOffer();
        requestFight(TYPE_FIGHT, id, 0);
    };
    panel->createVerify(Langue::getLangue("reportPormpt"), {this, avenge}, {this, &Pvp::closeOffer});
}
// The overlay keeps a second request from replacing the fight that the first one was granted.
void Pvp::requestFight(int kind, int id, int place) {
    type = kind;
    auto request = create<CColiseumRivalFightInfo>();
    request->id = id;
    request->type = kind;
    request->index = place;
    Message::sendMessage(request);
}
void Pvp::fight(Ref<SColiseumRivalFightInfo> reply) {
    if (reply->code == ReplyCode::ok) {
        will_fightInfo = reply;
        return QorFunctionManager::executeFunction(QorGlobalDef::PVP_PK_FIGHT, reply);
    }
    // Codes 3 to 6 suggest that the list shown here is behind the server's, so it is fetched anew.
    // Codes 1 and 2 lead to the offer below, and 7 and above give only the text.
    if (reply->code >= ownPlace && reply->code < otherRefusal) refreshRankList();
    tellLadderRefusal(reply->code);
    if (reply->code <= noneLeftToday) offerChance();
}
// With `buyCount` 2 the next purchase is the third. If `jingji_buy` is 3 or less and the player's
// VIP level is below the one found for 3 purchases, a tip naming that level replaces the offer.
// The price is worked out from the purchases already made, here 2.
void Pvp::offerChance() {
    const int next = buyCount + 1;
    const int level = VipData::getVipByJingjiCount(next);
    auto& vip = *player().vipData->baseVip;
    if (next >= vip.jingji_buy && vip.id < level) return RollTips::add(Langue::filled("vip_jingji_buy", level, next));
    if (auto panel = dialogs().open<TipPanelDlg>())
        panel->createVerify(Langue::filled("buyPvpCount", amountText(FunManager::coliseum_buys(buyCount))),
                            {this, &Pvp::buyChance}, {this, &Pvp::closeOffer});
}
// Nothing is counted here: the figures change when chance() gets the server's consent.
void Pvp::buyChance() {
    gameSocket().sendData(create<CColiseumChance>());
    closeOffer();
}
void Pvp::closeOffer() { dialogs().deleteDlgByClass(Screen::tipPanel); }
void Pvp::chance(Ref<SColiseumChance> reply) {
    if (reply->code == ReplyCode::ok) {
        pvpCount = reply->wars;
        buyCount = reply->num;
        return QorFunctionManager::executeFunction(QorGlobalDef::PVP_BUY_NUM, reply);
    }
    enum { tooFewDiamonds = 1, noMoreToday = 4 };
    RollTips::showTips(replyTip(reply->code, {{tooFewDiamonds, "diamendNotEnough"}, {noMoreToday, "vip_max"}}, "proError"));
}

// A victory, and a revenge however it went, changes what the ladder shows.
void Pvp::fought(bool won) {
    pvpCount = std::max(0, pvpCount - 1);
    // A lost challenge has used up an attempt but moved nobody, so the list stays valid.
    if (!won && type != TYPE_FIGHT) return;
    pvpRid = 0;
    // Needs `type` and the granted fight as they were at the request. The result bridges the time
    // until the server's list comes.
    updateRanks(won);
    outdate();
}
void Pvp::updateRanks(bool isSuccess) {
    if (!will_fightInfo || type == 0) return;
    auto rival = getRankInfoById(will_fightInfo->id);
    // A win with the rival on place 5 and the player on 8 leaves the player on 5 and the rival on
    // 8. The sort below must follow, as the swap changes the numbers but not the order of the
    // entries.
    if (isSuccess && rival && myselfInfo) std::swap(rival->pos, myselfInfo->pos);
    if (myselfInfo) rank = myselfInfo->pos;
    std::ranges::stable_sort(rankList, {}, [](auto& entry) { return entry->pos; });
    if (type == TYPE_FIGHT) deleteArrayByField(fightInfos, will_fightInfo->id, &ColiseumReportList::id);
}
