#pragma once
#include "game/framework/Countdown.h"
#include "game/player/QorDataInfoManager.h"
#include "game/protocol/Pvp.h"

// The player's standing on the ranked ladder, the part of it that he sees, and his fight there.
class QorPvpInfoManager : public QorDataInfoManager {
public:
    enum { TYPE_PVP = 1, TYPE_FIGHT = 2 };  // a challenge, a revenge
    int type = 0;                           // of the fight asked for last
    int pvpRid = 0;                         // whom it was asked against

    int rank = 0, pvpLv = 0, pvpCount = 0, buyCount = 0;
    Ref<countdown::Data> timer = create<countdown::Data>();  // to the daily payout
    std::vector<Ref<ColiseumRankInfo>> rankList;             // the top, and the places round his own
    Ref<ColiseumRankInfo> myselfInfo;                        // the player's own place in it, if it is there
    std::vector<Ref<ColiseumReportList>> fightInfos;         // the latest first
    Ref<ColiseumRankInfo> enemy_info;                        // the rival of the fight about to start

    enum Change { ladderChanged = 1, reportsChanged };  // what a push of the server can tell

    bool knowsTheLadder() const { return !rankList.empty() && !isOutdated; }
    void outdate() { isOutdated = true; }
    static void refreshRankList();
    void challenge(const ColiseumRankInfo& entry);
    void offerRevenge(int id);         // of a report; the player is asked first
    void fought(bool won);             // its record has come
    void updateRanks(bool isSuccess);  // after a fight; one that was won changes the places
    Ref<ColiseumRankInfo> getRankInfo(int rid) const;
    Ref<ColiseumRankInfo> getRankInfoById(int id) const;
    void clears() override;

protected:
    void initObserver() override;

private:
    void ranks(Ref<SColiseumRankInfo> reply);
    void reports(Ref<SColiseumReport> reply);
    void fight(Ref<SColiseumRivalFightInfo> reply);
    void chance(Ref<SColiseumChance> reply);
    void changed(Ref<SColiseumSend> record);
    void requestFight(int kind, int id, int place);
    void offerChance();
    void buyChance();
    void closeOffer();                            // of a chance or a revenge
    bool isOutdated = false;                      // the server may know better than `rankList` and the figures
    Ref<SColiseumRivalFightInfo> will_fightInfo;  // the fight that was granted last
};
