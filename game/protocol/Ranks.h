#pragma once
#include "game/protocol/Heroes.h"

// The rank lists, and a look at who is on them.

// The best by stars (1), money (2), power (3) or on the ladder (4).
struct RankInfo : Record {
    int index = 0, attr = 0, id = 0;
    std::string name;
    int picture = 0, custom = 0;
    FIELDS(index, attr, id, foreign(name), u8(picture), custom)
};
struct CRankList : Request<29010> {
    int type = 0;
    FIELDS(u8(type))
};
struct SRankList : Reply<29010> {
    int type = 0, num = 0, lev = 0;
    std::vector<Ref<RankInfo>> ranks;
    FIELDS(u8(type), num, u8(lev), ranks)
};

// A player's heroes.
using rankHeroInfo = HeroVO;
struct CRankHero : Request<29020> {
    int id = 0;
    FIELDS(id)
};
struct SRankHero : Reply<29020> {
    std::vector<Ref<rankHeroInfo>> heroes;
    FIELDS(heroes)
};
