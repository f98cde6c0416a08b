#pragma once
#include "game/protocol/Battle.h"
#include "game/protocol/Pvp.h"
#include "game/tables/Stages.h"
#include "game/tables/Vip.h"
#include "engine/core/Signal.h"

// The signed-in player's single values, and the battle that is being loaded, fought or shown.
class GameMgr : public Object {
public:
    static constexpr int MAIN_LINE = 0, FB = 1, PVP = 2;

    bool hasNotice = false;
    Ref<TollgateData> tollgateData;                     // the stage of the battle
    int sign_reward = 0;
    bool isGameover = true;                             // no battle is being replayed
    int coin = 0, rankLevel = 0, code = 0, hero_gridCount = 0, vip = 0, firstpay = 0, tollgateprize = 0;
    int tired = 0, time = 0, diamond = 0;
    int buy_tired_count = 0;                            // how often stamina was bought today
    bool buy_tired = false;                             // the next map that is shown offers it
    int tollgateID = 1;                                 // the next stage of the main line
    bool isPass = false;                                // the stage just fought lies behind that
    int battle_type = 0;
    Ref<SBattle> sBattle;                               // how the last battle went
    Ref<SColiseumPrizeSend> reward_Battle;
    int winCode = 0;                                    // a message of the server that the next won battle shows
    int bagequ = 0, bagprop = 0, bagmat = 0;            // open places of the bags
    std::string arenaname;
    int picture = 0, honor = 0, star = 0, horn = 0, chatTime = 0, uid = 0, game_type = 0;
    Ref<VipData> vipData = create<VipData>();

    void updateMoney();                                 // tells everyone who shows it
    void initAllData();                                 // before the next account signs in
    Signal<> onUpateMoney;
    Signal<> onInitAllData;                             // models that belong to one account listen, and forget themselves
};
