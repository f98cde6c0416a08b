/*
 * Tracks the next stage gift through `player().tollgateprize`, which both a server notice and a
 * successful claim move on.
 */
#include "game/player/QorTollgateInfoManager.h"
#include "game/framework/Langue.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/GameMgr.h"
#include "game/tables/Stages.h"
#include "game/widgets/RollTips.h"

using Gifts = QorTollgateInfoManager;

void Gifts::initObserver() {
    observe(&Gifts::noticed);
    observe(&Gifts::taken);
}
int Gifts::current_TollgateID() { return player().tollgateprize; }
// Strictly greater: with `id2` 10 the gift opens at `tollgateID` 11, not at 10. Without a table
// row for the number there is no gift.
bool Gifts::isGetGift() {
    auto gift = QorTollgateGIftData::getTollgateGift(current_TollgateID());
    return gift && player().tollgateID > gift->id2;
}
void Gifts::noticed(Ref<STollgateNotice> record) {
    player().tollgateprize = record->id;
    QorFunctionManager::executeFunction(QorGlobalDef::GIFT_TOLLGATE_NOTICE, record);
}
void Gifts::taken(Ref<SGet_tollgatePrize> reply) {
    enum { done, bagFull = 3 };
    constexpr int anyOtherRefusal = 3;  // the last entry of the text list
    if (reply->code == done)
        player().tollgateprize = reply->id;
    else if (reply->code == bagFull)
        RollTips::addLangue("packFulls");
    else
        RollTips::add(Langue::getLans("tollgateGift").at(size_t(std::min(reply->code, anyOtherRefusal))));
    // Listeners are told of a refusal too, so they must look at the code.
    QorFunctionManager::executeFunction(QorGlobalDef::GET_TOLLGATE_GIFT, reply);
}
