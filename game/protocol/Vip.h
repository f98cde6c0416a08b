#pragma once
#include "game/protocol/DataBase.h"

// The VIP level and its daily gift.

// It changed.
struct SVipSend : Reply<35001, Code> {};

// `prize` 0: today's gift waits.
struct CVipInfo : Request<35010> {};
struct SVipInfo : Reply<35010> {
    int lev = 0, diamond = 0, free = 0, chattime = 0, prize = 0, fast = 0, tired = 0, coli_buy = 0, fb_buy = 0;
    FIELDS(u8(lev), diamond, free, u8(chattime), u8(prize), u8(fast), u8(tired), u8(coli_buy), u8(fb_buy))
};

// Claims that gift.
struct CVipPrize : Request<35020> {};
struct SVipPrize : Reply<35020, Code> {};
