#pragma once
#include "game/protocol/DataBase.h"

// The player's money, stamina, progress, avatar and unlocked features.

// All of the player's figures after login.
struct SGet_game_data : Reply<11003> {
    int diamond = 0, coin = 0, tollgateid = 0, tired = 0, bagequ = 0, bagprop = 0, bagmat = 0;
    std::string arenaname;
    int picture = 0, lucknum = 0, horn = 0, chattime = 0, tollgateprize = 0, verify = 0, level = 0, herotab = 0, viplev = 0,
        firstpay = 0;
    FIELDS(diamond, coin, tollgateid, tired, i16(bagequ), i16(bagprop), i16(bagmat), arenaname, u8(picture), lucknum, horn,
           u8(chattime), u8(tollgateprize), verify, u8(level), u8(herotab), u8(viplev), u8(firstpay))
};

// One of them changed: each carries the new total.
struct SGet_game_honor : Reply<11004> {
    int honor = 0;
    FIELDS(honor)
};
struct SGet_game_coin : Reply<11005> {
    int coin = 0;
    FIELDS(coin)
};
struct SGet_game_diamond : Reply<11006> {
    int diamond = 0;
    FIELDS(diamond)
};
struct SGet_game_luck : Reply<11008> {
    int luck = 0;
    FIELDS(luck)
};
struct SGet_game_horn : Reply<11009> {
    int horn = 0;
    FIELDS(horn)
};

// Stamina, how often it was bought today, and its time.
struct CGet_tired : Request<11007> {};
struct SGet_tired : Reply<11007> {
    int tired = 0, num = 0, time = 0;
    FIELDS(tired, i16(num), time)
};

// Buys stamina: 0 bought, 1 diamonds are short, 2 it is full, 4 no more at this VIP level.
struct CBuy_tired : Request<11027> {};
struct SBuy_tired : Reply<11027> {
    int code = 0, tired = 0, num = 0;
    FIELDS(u8(code), tired, i16(num))
};

// The step of the guide that the player has reached.
struct CSetGrowth : Request<11010> {
    int growth = 0;
    FIELDS(u8(growth))
};
struct SSetGrowth : Reply<11010, Code> {};

// Nobody reads these.
struct SFunGuideData : Reply<11011, Code> {};
struct SSendGuideData : Reply<11013> {
    int value = 0, value1 = 0;
    FIELDS(u8(value), u8(value1))
};

// The new state of an unlockable feature: 1 shows it as new, 2 it was seen.
struct CSetfunData : Request<11014> {
    int id = 0, value = 0;
    FIELDS(u8(id), u8(value))
};
struct SSetfunData : Reply<11014, Code> {};

// The states of all features; an empty list sets them to 0.
struct funData : Record {
    int id = 0, value = 0;
    FIELDS(u8(id), u8(value))
};
struct SSendFunData : Reply<11015> {
    std::vector<Ref<funData>> list;
    FIELDS(list)
};

// Changes the avatar.
struct CRolePictrue : Request<13064> {
    int id = 0;
    FIELDS(u8(id))
};
struct SRolePictrue : Reply<13064, Code> {};

// The server keeps a text for the client: `type` 1 saves it, 2 reads it, 3 deletes it. Replies name no key, they come in order.
struct CClientInfoStore : Request<13066> {
    int type = 0, key = 0;
    std::string value;
    FIELDS(u8(type), u8(key), value)
};
struct SClientInfoStore : Reply<13066> {
    int code = 0;
    std::string custom;
    FIELDS(u8(code), custom)
};
