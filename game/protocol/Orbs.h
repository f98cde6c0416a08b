#pragma once
#include "game/protocol/DataBase.h"

// Drawing magic orbs and feeding them to each other.

// Draws an orb at a level of the ladder; `level` of the reply is a level that is open now.
struct CGetMagicOrbs : Request<13022> {
    int level = 0;
    FIELDS(u8(level))
};
struct SGetMagicOrbs : Reply<13022> {
    int code = 0, level = 0, id = 0, type = 0;
    FIELDS(u8(code), u8(level), id, type)
};

// Which levels of the ladder are open.
struct magicOrbsStateVO : Record {
    int level = 0, state = 0;
    FIELDS(u8(level), u8(state))
};
struct CMagicOrbsState : Request<13024> {};
struct SMagicOrbsState : Reply<13024> {
    std::vector<Ref<magicOrbsStateVO>> magicOrbs;
    FIELDS(magicOrbs)
};

// An orb swallows others.
struct CJewelry : Request<13025> {
    int id = 0;
    std::vector<int> ids;
    FIELDS(id, ids)
};
struct SJewelry : Reply<13025> {
    enum { grown, notGrown, noFood, noCoins = 4, noDiamonds };
    int code = 0, level = 0, exp = 0;
    FIELDS(u8(code), level, exp)
};
