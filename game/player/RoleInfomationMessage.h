#pragma once
#include <deque>
#include "game/player/Message.h"
#include "game/protocol/Account.h"
#include "game/protocol/Activities.h"
#include "game/protocol/Heroes.h"
#include "game/protocol/Items.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Rewards.h"
#include "game/protocol/Role.h"
#include "game/protocol/System.h"
#include "game/protocol/Vip.h"

// The player's own figures: takes them in after the login and leads into the city; then stamina, avatar, VIP level, purchases,
// and the short texts that the server keeps for the client.
class RoleInfomationMessage : public Message {
public:
    static void sendGetAllGoods();
    static void sendeSaveRoleInfo(int key, const std::string& value = "");  // an empty value deletes it
    static void sendeGetSaveRoleInfo(int key);
    static void sendeHeroPhoto(int photo_id);  // one change at a time
    static void sendGetVipInfo();
    static void sendGetVipReward();  // today's gift
    static void sendArenaRegister(const std::string& name, int picture);
    static void sendDiamondDouble();
    void clear() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void stopWaiting() override;

private:
    void storeRoleInfo(int type, int key, const std::string& value, bool isShowloader);
    void refusedByMessage();
    void connected();
    void activated();

    void tired(Ref<SGet_tired> record);
    void signWaits(Ref<SSend_sign> record);
    void dayClaimed(Ref<SGet_sign> reply);
    void newNotice();
    void heroPhoto(Ref<SRolePictrue> reply);
    void roleInfo(Ref<SClientInfoStore> reply);
    void vipInfo(Ref<SVipInfo> reply);
    void vipReward(Ref<SVipPrize> reply);
    void openLadder(const Value& dropPlace);
    void arenaRegister(Ref<SColiseumRegister> reply);
    void diamondShop(Ref<SDiamondshop> reply);
    void gameData(Ref<SGet_game_data> record);
    void allData(Ref<SRetrieveAllData> reply);
    void catchUp();
    void caughtUp();
    void showAfresh();
    void login(Ref<SZUMQLogin> reply);
    void firstHero(Ref<SGivehero> reply);
    void allGoods(Ref<SAllgoods> record);
    void allHeroes(Ref<SGet_all_hero> record);
    void diamondDouble(Ref<SPayDouble> reply);
    void sign(Ref<SSign> reply);
    void features(Ref<SSendFunData> record);

    int my_photo_id = -1;             // the avatar that waits for its reply
    bool buyDiamondSuccess = false;   // to be told when the app comes back from the background
    std::deque<int> sendMessageList;  // keys of the texts asked for or saved: replies come in their order
    bool bagIsOld = false;            // the connection was lost meanwhile, and maybe changes of the bag with it
    bool hasAllData = false;          // of this account
    bool catchingUp = false;          // all is being asked for again in the running game
    bool screensAreOld = false;       // it has come, but no screen shows it yet
    int isCreate = 0;                 // the progress that the login told
    int heroRequests = 0;             // how often his first hero was asked for because he had none

    Ref<CColiseumRegister> registration;  // the name and picture for the ladder that wait for their reply
};
