#pragma once
#include "engine/core/Class.h"
#include "game/player/Message.h"
#include "game/protocol/Battle.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Video.h"
#include "game/tables/Kinds.h"

class Goods;
class TollgateData;

// One of a stage's best battles; `index` is its place in the server's list.
struct VideoRankSlot : videoRankList {
    int index = 0;
    MORE_FIELDS(videoRankList, index)
};

// Where a battle leads back to: a scene, and the dialogs above it. Without a scene, to the map that has the stage.
struct WayBack {
    using Dialogs = std::vector<std::pair<const Class*, Value>>;  // as DialogMgr tells the open ones
    WayBack(const Class* scene = nullptr, Dialogs above = {}) : scene(scene), above(std::move(above)) {}
    static WayBack here();  // to what is open now; from a battle that is over, to the city

    const Class* scene;
    Dialogs above;
};

// The way into a stage's battle and back to where the player came from; the formation, recorded battles and nightmares.
class GameMessage : public Message {
public:
    // Asks for a stage, which loads when the player can pay for it. A refusal leaves everything as it is.
    static void gotoTollgateData(int id, const WayBack& back = {});
    static void gotoOldTollgateData(int id);              // leads back to the same place as the last
    static bool gotoTollgateBack();                       // false: to the map
    static void removeBackDialog(std::string_view name);  // the first of that class, which then does not open on the way back

    // Loads a stage without asking. Only here is the way back written; unless it is given, it stays that of the last stage.
    static void loaderGame(int id, const WayBack& back = instance<GameMessage>().wayBack);

    static void sendEmBattle();  // saves the formation
    static void sendBattleRank(int id);
    static void sendBattleRankVideoInfo(int id, int tollgateid);  // `id`: its place in the server's list, from 1 on
    static void getFbNightmareInfo();
    static bool getCheckFbNightmareStatus(int id);  // whether it was asked
    void clear() override;

protected:
    void addListenerHandler() override;
    void stopWaiting() override { nightMare_id = 0; }

private:
    void battleRank(Ref<SVideoRank> reply);
    void nightmareInfo(Ref<SFbNightmareInfo> reply);
    void nightmareStatus(Ref<SFbNightmare> reply);

    WayBack wayBack;
    int nightMare_id = 0;    // the stage that waits for its check
    WayBack nightMare_back;  // where it was asked for
};
