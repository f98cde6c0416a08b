/*
 * Answers from the lists already received, and asks the server for one that is not there yet. The
 * reply is stored before the listeners of REFRESH_RANK_LIST hear of it; a new connection empties
 * the store.
 */
#include "game/player/QorRankListInfoManager.h"
#include "game/framework/EventType.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/GameSocket.h"

using Ranks = QorRankListInfoManager;

void Ranks::initObserver() {
    observe(&Ranks::saveRankInfoList);
    instance<ViewDispatcher>().listen(EventType::CONNNECT, {this, &Ranks::clears});
}
// Until the reply is stored, a further call for the same type sends another request.
Ref<SRankList> Ranks::getRankInfos(int type) {
    if (auto known = rankList.find(type); known != rankList.end()) return known->second;
    auto request = create<CRankList>();
    request->type = type;
    gameSocket().sendData(request);
    return nullptr;
}
void Ranks::saveRankInfoList(Ref<SRankList> reply) {
    rankList[reply->type] = reply;
    QorFunctionManager::executeFunction(QorGlobalDef::REFRESH_RANK_LIST, reply);
}
