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
int Gifts::current_TollgateID() { return instance<GameMgr>().tollgateprize; }
bool Gifts::isGetGift() {
    auto gift = QorTollgateGIftData::getTollgateGift(current_TollgateID());
    return gift && instance<GameMgr>().tollgateID > gift->id2;
}
void Gifts::noticed(Ref<STollgateNotice> record) {
    instance<GameMgr>().tollgateprize = record->id;
    QorFunctionManager::executeFunction(QorGlobalDef::GIFT_TOLLGATE_NOTICE, record);
}
void Gifts::taken(Ref<SGet_tollgatePrize> reply) {
    enum { done, bagFull = 3 };
    if (reply->code == done)
        instance<GameMgr>().tollgateprize = reply->id;
    else if (reply->code == bagFull)
        RollTips::addLangue("packFulls");
    else
        RollTips::add(Langue::getLans("tollgateGift").at(size_t(std::min(reply->code, 3))));
    QorFunctionManager::executeFunction(QorGlobalDef::GET_TOLLGATE_GIFT, reply);
}
