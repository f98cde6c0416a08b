#pragma once
#include "game/protocol/Items.h"

// A battle as the server fought it, to be replayed.

// What an action did to one seat: life left, and bits for a critical hit (1), a miss (2), a revival (4), healing (8).
struct BattleTarget : Record {
    int id = 0, hp = 0, state = 0;
    std::vector<int> buffid;
    FIELDS(u8(id), hp, u8(state), buffid)
};

// One action. `skill` 0 is a plain blow, or healing when it meets the own side.
struct BattleVo : Record {
    int bout = 0, sponsor = 0;
    std::vector<int> buffid;
    std::vector<Ref<BattleTarget>> targets;
    int skill = 0;
    FIELDS(u8(bout), u8(sponsor), buffid, targets, skill)
};

// A seat's life and power at the start.
struct battleHeroesVo : Record {
    int pos = 0, hp = 0, power = 0;
    FIELDS(u8(pos), hp, power)
};

// A hero's progress, by seat.
struct UpgradeVo : Record {
    int id = 0, level = 0, exp = 0;
    FIELDS(id, u8(level), exp)
};

// Fights a stage: `type` 1 main line, 2 dungeon, 3 ranked, 5 nightmare. `tried` is the stamina left.
struct CBattle : Request<22002> {
    int type = 0, currentCheckPoint = 0, pos = 0;
    FIELDS(u8(type), i16(currentCheckPoint), u8(pos))
};
struct SBattle : Reply<22002> {
    int tried = 0, currentCheckPoint = 0, success = 0, star = 0;
    std::vector<Ref<battleHeroesVo>> battleHeroes;
    std::vector<Ref<BattleVo>> battleCommands;
    std::vector<Ref<UpgradeVo>> upgrade;
    std::vector<Ref<EquipVOS>> equip;
    std::vector<Ref<GoodsVOS>> props;
    bool won() const { return success == 1; }
    FIELDS(tried, i16(currentCheckPoint), u8(success), u8(star), battleHeroes, battleCommands, upgrade, equip, props)
};

// The stars won in nightmare stages.
struct NightmareInfo : Record {
    int id = 0, star = 0;
    FIELDS(i16(id), u8(star))
};
struct CFbNightmareInfo : Request<22020> {};
struct SFbNightmareInfo : Reply<22020> {
    std::vector<Ref<NightmareInfo>> nightmareInfo;
    FIELDS(nightmareInfo)
};

// Whether a nightmare stage may be fought now.
struct CFbNightmare : Request<22021> {
    int id = 0;
    FIELDS(i16(id))
};
struct SFbNightmare : Reply<22021, Code> {};

// Nobody reads these.
struct SFb : Reply<22010> {
    int gate = 0, num = 0, time = 0, num2 = 0;
    FIELDS(i16(gate), u8(num), time, u8(num2))
};
struct SFbBuy : Reply<22014> {
    int code = 0, gate = 0, num = 0, num2 = 0;
    FIELDS(u8(code), i16(gate), u8(num), u8(num2))
};
