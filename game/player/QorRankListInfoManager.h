#pragma once
#include <map>
#include "game/player/QorDataInfoManager.h"
#include "game/protocol/Ranks.h"

// The rank lists that were looked at since the player signed in.
class QorRankListInfoManager : public QorDataInfoManager {
public:
    enum { RANK_STAR = 1, RANK_MONEY, RANK_FIGHT, RANK_PVP };
    static constexpr int unranked = 100;  // from this place on
    int rankType = 0;                     // the one that is shown

    Ref<SRankList> getRankInfos(int type);  // none: it was asked for, and will be told when it comes
    void clearRankInfos(int type) { rankList.erase(type); }
    void clears() override { rankList.clear(); }

protected:
    void initObserver() override;

private:
    void saveRankInfoList(Ref<SRankList> reply);
    std::map<int, Ref<SRankList>> rankList;
};
