#pragma once
#include "engine/core/Signal.h"
#include "game/protocol/Battle.h"
#include "game/protocol/Pvp.h"
#include "game/tables/Stages.h"
#include "game/tables/Vip.h"

// The signed-in player's single values, and his battle. Each account begins with them as they stand here.
struct PlayerValues {
    // The player.
    int uid = 0, code = 0;  // his role's id, and the code by which friends name him
    std::string arenaname;  // empty until he has registered for the ladder
    int picture = 0;        // his avatar
    int coin = 0, diamond = 0, honor = 0;
    int star = 0, horn = 0;                   // lucky stars; horns to be heard by everyone
    int tired = 0, time = 0;                  // stamina, and its time
    int buy_tired_count = 0;                  // how often stamina was bought today
    bool buy_tired = false;                   // the next map that is shown offers it
    int buy_goods = -1;                       // a stage whose nightmare goods ran short: the next world map tells where they drop
    int tollgateID = 1;                       // the next stage of the main line
    int tollgateprize = 0;                    // the next gift for stages
    int rankLevel = 0;                        // his band of the ladder: 1 is the best
    int hero_gridCount = 0;                   // how many heroes he has room for
    int bagequ = 0, bagprop = 0, bagmat = 0;  // open places of the bags
    int vip = 0, firstpay = 0;
    Ref<VipData> vipData = create<VipData>();
    int chatTime = 0;     // seconds between two lines of chat
    int sign_reward = 0;  // 1: a reward for signing in waits
    bool hasNotice = false;

    // The battle that is being loaded, fought or shown.
    static constexpr int MAIN_LINE = 0, FB = 1, PVP = 2;
    int game_type = 0;                   // one of these: where it leads back to
    int battle_type = 0;                 // a `BattleKind`
    Ref<TollgateData> tollgateData;      // its stage
    bool isPass = false;                 // that stage lay behind the player's progress
    bool isGameover = true;              // no battle is being replayed
    Ref<SBattle> sBattle;                // how the last one went
    std::vector<Ref<Goods>> rewardData;  // what it brought, one entry for each single thing
    Ref<SColiseumPrizeSend> reward_Battle;
    int winCode = 0;  // a message of the server that waits for the end of a battle
};

// The one who has signed in: everyone reaches his values here.
class GameMgr : public Object, public PlayerValues {
public:
    void updateMoney();  // tells everyone who shows it
    void initAllData();  // before the next account signs in: nothing of the last one stays, here or anywhere else
    Signal<> onUpateMoney;
};
inline GameMgr& player() { return instance<GameMgr>(); }
