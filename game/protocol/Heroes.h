#pragma once
#include "game/protocol/DataBase.h"

// The player's heroes, their growth and formation, the tavern and the destiny wheel.

// A hero, the player's or another's. On the wire life stands before attack, unlike everywhere else.
struct HeroVO : DataBase {
    int id = 0, type = 0, seat = 0, quality = 0, level = 0, exp = 0, foster = 0, hp = 0, attack = 0, defend = 0, puncture = 0,
        hit = 0, dodge = 0, crit = 0, critPercentage = 0, anitCrit = 0, toughness = 0, seat1 = 0, seat2 = 0, seat3 = 0, seat4 = 0,
        seat5 = 0;
    FIELDS(id, type, u8(seat), u8(quality), u8(level), exp, u8(foster), hp, attack, defend, puncture, hit, dodge, crit,
           critPercentage, anitCrit, toughness, seat1, seat2, seat3, seat4, seat5)
};

// All heroes of the player.
struct SGet_all_hero : Reply<14002> {
    std::vector<Ref<HeroVO>> heroes;
    FIELDS(heroes)
};

// A hero just gained.
struct SNewhero : Reply<14025, HeroVO> {};

// Heroes that are gone.
struct SDeletehero : Reply<14015> {
    std::vector<int> heroes;
    FIELDS(heroes)
};

// Saves the formation. `status` 1: refused.
struct HeroPosition : Record {
    int id = 0, position = 0;
    FIELDS(id, u8(position))
};
struct CEmbattle : Request<14001> {
    std::vector<Ref<HeroPosition>> heroes;
    FIELDS(heroes)
};
struct SEmbattle : Reply<14001> {
    int status = 0;
    FIELDS(u8(status))
};

// Raises a hero's quality.
struct CPurge : Request<14010> {
    int heroid = 0;
    FIELDS(heroid)
};
struct SPurge : Reply<14010, Code> {};

// Raises a hero's stars.
struct CHeroStar : Request<14037> {
    int heroid = 0;
    FIELDS(heroid)
};
struct SHeroStar : Reply<14037, Code> {};

// Feeds a hero experience; `mats` is the goods id.
struct CHeroPotion : Request<14036> {
    int id = 0, mats = 0;
    FIELDS(id, mats)
};
struct SHeroPotion : Reply<14036> {
    int code = 0, level = 0, exp = 0;
    FIELDS(u8(code), u8(level), exp)
};

// Dismisses a hero.
struct CHeroDismissal : Request<14034> {
    int id = 0;
    FIELDS(id)
};
struct SHeroDismissal : Reply<14034, Code> {};

// Buys room for one more hero; `num` is how many there is room for.
struct CHeroTab : Request<14032> {};
struct SHeroTab : Reply<14032> {
    int code = 0, num = 0;
    FIELDS(u8(code), u8(num))
};

// The first hero of a new player.
struct CGivehero : Request<14023> {
    int id = 0;
    FIELDS(id)
};
struct SGivehero : Reply<14023, Code> {};

// The tavern's three cards: as they are (0) or new ones (1).
struct TavernHeroVo : Record {
    int id = 0, type = 0, lock = 0, quality = 0, ravity = 0;
    FIELDS(u8(id), type, u8(lock), u8(quality), u8(ravity))
};
struct CSearchhero : Request<14020> {
    int type = 0;
    FIELDS(u8(type))
};
struct SSearchhero : Reply<14020> {
    int code = 0, cd = 0;
    std::vector<Ref<TavernHeroVo>> heroes;
    FIELDS(u8(code), cd, heroes)
};

// Buys the card at a place.
struct CBuyhero : Request<14022> {
    int id = 0;
    FIELDS(id)
};
struct SBuyhero : Reply<14022, Code> {};

// The heroes for hire: `state` 0 for hire, 1 locked, 2 hired.
struct GateHero : Record {
    int id = 0, state = 0;
    FIELDS(id, u8(state))
};
struct CIsHeroBuy : Request<14038> {};
struct SIsHeroBuy : Reply<14038> {
    int code = 0;
    std::vector<Ref<GateHero>> heroes;
    FIELDS(u8(code), heroes)
};

// Hires one of them.
struct CHeroBuy : Request<14039> {
    int id = 0;
    FIELDS(id)
};
struct SHeroBuy : Reply<14039> {
    int state = 0;
    FIELDS(u8(state))
};

// The wheel of souls: as it is (0) or a new one (1).
struct heroSoulList : Record {
    int pos = 0, id = 0, type = 0, rare = 0;
    FIELDS(u8(pos), id, u8(type), u8(rare))
};
struct CHerosoul : Request<13067> {
    int type = 0;
    FIELDS(u8(type))
};
struct SHerosoul : Reply<13067> {
    int code = 0, time = 0, coin_time = 0, lefttimes = 0;
    std::vector<Ref<heroSoulList>> herosoul;
    FIELDS(u8(code), time, coin_time, u8(lefttimes), herosoul)
};

// Draws from it: once for coins (1), once for diamonds (2), or all that is left (3).
struct CGetherosoul : Request<13068> {
    int type = 0;
    FIELDS(u8(type))
};
struct SGetherosoul : Reply<13068> {
    int code = 0, time = 0, num = 0, pos = 0, id = 0;
    FIELDS(u8(code), time, u8(num), u8(pos), id)
};

// The kinds of heroes that the player ever had.
struct Pictorial : Record {
    int id = 0;
    FIELDS(id)
};
struct CPictorialial : Request<13062> {};
struct SPictorialial : Reply<13062> {
    std::vector<Ref<Pictorial>> herose;
    FIELDS(herose)
};

// Nobody reads these.
struct SHerolock : Reply<14019, Code> {};
struct SAbsorb : Reply<14030> {
    int code = 0, heroid = 0, level = 0, exp = 0;
    FIELDS(u8(code), heroid, u8(level), exp)
};
