#pragma once
#include "game/protocol/DataBase.h"

// What the player has achieved, ever and today.

// `type` 0 under way, 1 to claim, 2 a daily one.
struct AttainInfo : Record {
    int id = 0, num = 0, type = 0;
    FIELDS(id, num, u8(type))
};
struct CAttain_init : Request<24006> {};
struct SAttain_init : Reply<24006> {
    std::vector<Ref<AttainInfo>> ids;
    FIELDS(ids)
};

// One is complete.
struct SAttain_send : Reply<24001> {
    int id = 0;
    FIELDS(id)
};

// Progress of a daily one.
struct SAttaintoday_send : Reply<24002> {
    int id = 0, num = 0;
    FIELDS(id, num)
};

// A daily one comes (`num` 1) or goes (2).
struct SAttaintoday : Reply<24003> {
    int id = 0, num = 0;
    FIELDS(id, u8(num))
};

// Claims one; `id` and `type` are those of the one that takes its place.
struct CAttain_get : Request<24004> {
    int id = 0;
    FIELDS(id)
};
struct SAttain_get : Reply<24004> {
    int code = 0, id = 0, type = 0;
    FIELDS(u8(code), i16(id), u8(type))
};

// Nobody reads it.
struct SAttain_condition : Reply<24008> {
    int id = 0;
    FIELDS(id)
};
