#pragma once
#include "game/protocol/Battle.h"

// Recorded battles of a stage.

// Whose battles there are.
struct videoRankList : Record {
    std::string name;
    int power = 0, picture = 0;
    FIELDS(foreign(name), power, u8(picture))
};
struct CVideoRank : Request<34010> {
    int tollgateid = 0;
    FIELDS(tollgateid)
};
struct SVideoRank : Reply<34010> {
    std::vector<Ref<videoRankList>> videoRankInfo;
    FIELDS(videoRankInfo)
};

// A recording is written down as a battle is.
using videoBattleTarget = BattleTarget;
using videoVo = BattleVo;
using videoHeroesVo = battleHeroesVo;
using videoUpgradeVo = UpgradeVo;

// A hero of the recorded player.
struct videoHeroes : Record {
    int id = 0, type = 0, seat = 0, quality = 0, level = 0, exp = 0, hp = 0, attack = 0, defend = 0, puncture = 0, hit = 0,
        dodge = 0, crit = 0, critPercentage = 0, anitCrit = 0, toughness = 0, seat1 = 0, seat2 = 0, seat3 = 0, seat4 = 0;
    FIELDS(id, type, u8(seat), u8(quality), u8(level), exp, hp, attack, defend, puncture, hit, dodge, crit, critPercentage,
           anitCrit, toughness, seat1, seat2, seat3, seat4)
};

// One battle.
struct videoDataInfo : Record {
    int iswin = 0;
    std::vector<Ref<videoHeroesVo>> videoHeroes;
    std::vector<Ref<videoVo>> videoCommands;
    std::vector<Ref<videoUpgradeVo>> videoUpgrade;
    FIELDS(u8(iswin), videoHeroes, videoCommands, videoUpgrade)
};

// The battle at a place of that list, from 1 on.
struct CVideoInfo : Request<34020> {
    int tollgateid = 0, id = 0;
    FIELDS(tollgateid, id)
};
struct SVideoInfo : Reply<34020> {
    std::vector<Ref<videoHeroes>> heroes;
    std::vector<Ref<videoDataInfo>> videoData;
    FIELDS(heroes, videoData)
};
