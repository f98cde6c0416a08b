#pragma once
#include "game/protocol/Arena.h"

// The ranked ladder.

// The name and face to fight under. 1: the name is taken.
struct CColiseumRegister : Request<33001> {
    std::string name;
    int picture = 0;
    FIELDS(name, u8(picture))
};
struct SColiseumRegister : Reply<33001, Code> {};

// A place on the ladder: `id` is the entry's, `rid` the player's.
struct ColiseumRankInfo : Record {
    int pos = 0, id = 0, rid = 0;
    std::string name;
    int picture = 0, power = 0;
    FIELDS(pos, id, rid, foreign(name), u8(picture), power)
};

// The ladder around the player, who is on it, behind his own state.
struct CColiseumRankInfo : Request<33037> {};
struct SColiseumRankInfo : Reply<33037> {
    int rank = 0, exp = 0, level = 0, wars = 0, chance = 0, cd = 0;
    std::vector<Ref<ColiseumRankInfo>> targets;
    FIELDS(rank, exp, u8(level), u8(wars), u8(chance), cd, targets)
};

// Not in the command table: never decoded.
struct SColiseumInit : Reply<33004> {
    int rank = 0, exp = 0, level = 0, wars = 0, chance = 0, cd = 0;
    FIELDS(rank, exp, u8(level), u8(wars), u8(chance), cd)
};

// Who beat the player.
using ColiseumReportList = ReportList;
struct CColiseumReport : Request<33014> {};
struct SColiseumReport : Reply<33014> {
    std::vector<Ref<ColiseumReportList>> lists;
    FIELDS(lists)
};

// Challenges a ladder entry (`type` 1, `index` its place) or takes revenge (2).
using ColiseumRivalMessage = RivalMessage;
struct CColiseumRivalFightInfo : Request<33025> {
    int id = 0, type = 0, index = 0;
    FIELDS(id, u8(type), index)
};
struct SColiseumRivalFightInfo : Reply<33025> {
    int code = 0, id = 0;
    std::vector<Ref<ColiseumRivalMessage>> messege;
    FIELDS(u8(code), id, messege)
};

// Another player's heroes.
using ColiseumRivalHeroVO = HeroVO;
struct CColiseumRivalHero : Request<33035> {
    int id = 0;
    FIELDS(id)
};
struct SColiseumRivalHero : Reply<33035> {
    std::vector<Ref<ColiseumRivalHeroVO>> heroes;
    FIELDS(heroes)
};

// Buys a challenge.
struct CColiseumChance : Request<33024> {};
struct SColiseumChance : Reply<33024> {
    int code = 0, num = 0, wars = 0;
    FIELDS(u8(code), u8(num), wars)
};

// Goods for honor.
struct CColiseumBuy : Request<33012> {
    int id = 0;
    FIELDS(id)
};
struct SColiseumBuy : Reply<33012, Code> {};

// The ladder (1) or the reports (2) changed.
struct SColiseumSend : Reply<33040> {
    int type = 0;
    FIELDS(u8(type))
};

// The prize of a battle.
struct SColiseumPrizeSend : Reply<33042> {
    int diamond = 0, gold = 0, honor = 0;
    FIELDS(diamond, gold, honor)
};
