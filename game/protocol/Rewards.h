#pragma once
#include "game/protocol/DataBase.h"

// The lucky star, the seven days of signing in, and the gifts for passing stages.

// The prizes in force, the player's stars, and the diamonds in the pot.
struct CLuckInitInfo : Request<13045> {};
struct SLuckInitInfo : Reply<13045> {
    int id = 0, luck = 0, values = 0;
    FIELDS(u8(id), luck, values)
};

// Turns the wheel once: `pos` is where it stops, `diamond` what is in the pot now.
struct CLuck_start : Request<13040> {};
struct SLuck_start : Reply<13040> {
    int code = 0, diamond = 0, pos = 0;
    FIELDS(u8(code), diamond, u8(pos))
};

// The latest winners.
struct RebateRank : Record {
    std::string name;
    int reward_id = 0, reward_num = 0;
    FIELDS(name, reward_id, reward_num)
};
struct CLuck_rebate : Request<13042> {};
struct SLuck_rebate : Reply<13042> {
    std::vector<Ref<RebateRank>> recent;
    FIELDS(recent)
};

// Who spent most: in this period (0) or ever (1).
struct LuckRank : Record {
    std::string name;
    int values = 0, sum = 0;
    FIELDS(name, values, sum)
};
struct CLuck_rank : Request<13044> {
    int type = 0;
    FIELDS(u8(type))
};
struct SLuck_rank : Reply<13044> {
    std::vector<Ref<LuckRank>> recent;
    FIELDS(recent)
};

// 1: there is a reward to claim today.
struct SSend_sign : Reply<13051, Code> {};

// The seven days: 0 not yet, 1 to claim, 2 received.
struct SignState : Record {
    int day = 0, state = 0;
    FIELDS(u8(day), u8(state))
};
struct CSign : Request<13052> {};
struct SSign : Reply<13052> {
    int code = 0, type = 0, days1 = 0, days2 = 0;
    std::vector<Ref<SignState>> days;
    FIELDS(u8(code), u8(type), u8(days1), u8(days2), days)
};

// Nobody reads it.
using OffsetState = SignState;
struct SOffset_sign : Reply<13054> {
    int code = 0, days1 = 0, days2 = 0;
    std::vector<Ref<OffsetState>> days;
    FIELDS(u8(code), u8(days1), u8(days2), days)
};

// Claims a day's reward.
struct CGet_sign : Request<13056> {
    int day = 0;
    FIELDS(u8(day))
};
struct SGet_sign : Reply<13056> {
    int code = 0, state = 0;
    FIELDS(u8(code), u8(state))
};

// The step of the stage gifts that comes next.
struct STollgateNotice : Reply<13058> {
    int id = 0;
    FIELDS(u8(id))
};

// Claims the gift for the stages passed.
struct CGet_tollgatePrize : Request<13059> {};
struct SGet_tollgatePrize : Reply<13059> {
    int code = 0, id = 0, type = 0;
    FIELDS(u8(code), u8(id), u8(type))
};
