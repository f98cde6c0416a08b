#pragma once
#include "game/protocol/Heroes.h"

// The challenge arena: eight rivals, revenge, bounties and ranks.

// The player's standing.
struct CArena_init : Request<23004> {};
struct SArena_init : Reply<23004> {
    int rank = 0, point = 0, honor = 0, level = 0;
    FIELDS(rank, point, honor, u8(level))
};

// The rivals, in two rows of four that each have a box: 0 closed, else claimed.
struct RivalInfo : Record {
    int id = 0;
    std::string name;
    int picture = 0, beat = 0;
    FIELDS(id, foreign(name), u8(picture), u8(beat))
};
struct CArena_rivalInfo : Request<23015> {};
struct SArena_rivalInfo : Reply<23015> {
    int number = 0, cd = 0, chance = 0, team1 = 0, team2 = 0;
    std::vector<Ref<RivalInfo>> targets;
    FIELDS(u8(number), cd, u8(chance), u8(team1), u8(team2), targets)
};

// Other rivals.
using RefreshTarget = RivalInfo;
struct CArena_refresh : Request<23022> {};
struct SArena_refresh : Reply<23022> {
    int code = 0, time = 0, team1 = 0, team2 = 0;
    std::vector<Ref<RefreshTarget>> targets;
    FIELDS(u8(code), time, u8(team1), u8(team2), targets)
};

// Buys challenges.
struct CArena_chance : Request<23024> {};
struct SArena_chance : Reply<23024> {
    int code = 0, num = 0;
    FIELDS(u8(code), u8(num))
};

// The team to fight, for a challenge (1), a revenge (2) or a bounty (3).
struct RivalMessage : Record {
    int type = 0, level = 0, hp = 0, seat = 0, weapon = 0;
    FIELDS(type, i16(level), hp, i16(seat), weapon)
};
struct CArena_RivalFightInfo : Request<23025> {
    int id = 0, type = 0;
    FIELDS(id, u8(type))
};
struct SArena_RivalFightInfo : Reply<23025> {
    int code = 0;
    std::vector<Ref<RivalMessage>> messege;
    FIELDS(u8(code), messege)
};

// Who beat the player.
struct ReportList : Record {
    int id = 0;
    std::string name;
    FIELDS(id, foreign(name))
};
struct CArena_report : Request<23014> {};
struct SArena_report : Reply<23014> {
    std::vector<Ref<ReportList>> lists;
    FIELDS(lists)
};

// Bounties: `name2` beat `name1`.
struct ActiveTarget : Record {
    int id = 0;
    std::string name1, name2;
    FIELDS(id, foreign(name1), foreign(name2))
};
struct CArena_bonus : Request<23018> {};
struct SArena_bonus : Reply<23018> {
    std::vector<Ref<ActiveTarget>> active;
    FIELDS(active)
};

// The best of the arena.
struct RankList : Record {
    int index = 0, id = 0;
    std::string name;
    int exp = 0, fighting = 0;
    FIELDS(i16(index), id, foreign(name), i16(exp), fighting)
};
struct CArena_rank : Request<23016> {};
struct SArena_rank : Reply<23016> {
    std::vector<Ref<RankList>> lists;
    FIELDS(lists)
};

// The daily box of the first hundred.
struct CRank_box : Request<23028> {};
struct SRank_box : Reply<23028> {
    int code = 0, gold = 0, honor = 0;
    FIELDS(u8(code), gold, honor)
};

// The box of a row of beaten rivals.
struct CCombat_box : Request<23029> {
    int type = 0;
    FIELDS(u8(type))
};
struct SCombat_box : Reply<23029> {
    int code = 0, gold = 0, honor = 0, point = 0;
    FIELDS(u8(code), gold, honor, i16(point))
};

// Nobody reads these.
using RivalHeroVO = HeroVO;
struct SArena_buy : Reply<23012, Code> {};
struct SArena_Fightbonus : Reply<23017, Code> {};
struct SArena_result : Reply<23033> {
    int gold = 0, add_exp = 0, lev = 0, exp = 0;
    FIELDS(gold, add_exp, u8(lev), exp)
};
struct SArena_RivalHero : Reply<23035> {
    std::vector<Ref<RivalHeroVO>> heroes;
    FIELDS(heroes)
};
