#pragma once
#include "engine/core/Class.h"
#include "game/protocol/Battle.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Message.h"
#include "game/protocol/Video.h"
#include "game/tables/Kinds.h"

class Goods;
class TollgateData;

// One of a stage's best battles; `index` is its place in the server's list.
struct VideoRankSlot : videoRankList {
    int index = 0;
    MORE_FIELDS(videoRankList, index)
};

// The way into a stage's battle and back to where the player came from; the formation, recorded battles and nightmares.
class GameMessage : public Message {
public:
    using Dialogs = std::vector<std::pair<const Class*, Value>>;  // as DialogMgr tells the open ones

    // Enters a stage when the player can pay for it. Scene and dialogs are where the battle leads back to; none: the usual place.
    static void gotoTollgateData(int id, const Class* sceneClass = nullptr, Dialogs dialogClass = {});
    static void gotoTollgateFromHere(int id);  // leads back to the scene and the dialogs that are open now
    static void gotoOldTollgateData(int id);   // leads back to the same place as the last
    static bool gotoTollgateBack();            // false: no place was told
    static void removeBackDialog(std::string_view name);
    static void loaderGame(int id, int pos = BattleKind::mainLine);

    static void sendEmBattle();  // saves the formation
    static void sendBattleRank(int id);
    static void sendBattleRankVideoInfo(int id, int tollgateid);  // `id`: its place in the server's list, from 1 on
    static void getFbNightmareInfo();
    static bool getCheckFbNightmareStatus(int id);  // whether it was asked
    void clear() override;

protected:
    void addListenerHandler() override;

private:
    void enter(int id);
    void askToPay(const TollgateData& stage, const Goods& price);
    void declined(const TollgateData& stage);
    void battleRank(Ref<SVideoRank> reply);
    void nightmareInfo(Ref<SFbNightmareInfo> reply);
    void nightmareStatus(Ref<SFbNightmare> reply);

    const Class* cur_sceneClass = nullptr;
    Dialogs cur_dialogs;
    int nightMare_id = 0;  // the stage that waits for its check
};
