#pragma once
#include "game/player/QorDataInfoManager.h"
#include "game/protocol/Rewards.h"

// The gifts for clearing stages, one after another.
class QorTollgateInfoManager : public QorDataInfoManager {
public:
    static int current_TollgateID();  // the next gift's number
    static bool isGetGift();          // its stage is cleared: it can be taken now

protected:
    void initObserver() override;

private:
    void noticed(Ref<STollgateNotice> record);
    void taken(Ref<SGet_tollgatePrize> reply);
};
