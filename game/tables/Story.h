#pragma once
#include <map>
#include "game/tables/Data.h"

// What is said around battles, and how those look and sound who say and fight.

class StoryData : public Data {
public:
    enum { nobody = -1, bestHero = 0 };
    int index = 0;         // the story it is a line of
    int target = 0;        // who speaks: one of those two, or a kind of monster
    int target_photo = 0;  // the kind of the player's best hero
    int pos = 0;           // 2 on the right
    std::string caption;
    MORE_FIELDS(Data, index, target, target_photo, pos, caption)
    static void init(const Rows& rows);
    static const std::vector<Ref<StoryData>>& dic(int story);  // its lines
};

// Where a story is told; `pos` is a `StoryMoment`.
class StoryConfigData : public Data {
public:
    int tollgateId = 0, taskId = 0, pos = 0;
    MORE_FIELDS(Data, tollgateId, taskId, pos)
    static void init(const Rows& rows);
    static Ref<StoryConfigData> getStoryById(int id, int pos);
    static Ref<StoryConfigData> getStoryByTaskId(int id, int pos);
};

// The look of a fighter.
class RoleShow : public Data {
public:
    std::string card, photo, half_photo;
    int weaponID = 0;
    std::string avatar;
    int moveSpeed = 0, attackTime = 0, attackType = 0;  // 3 walks up to whom it strikes
    std::string attackEffect, underAttackEffect, attackMusic;
    MORE_FIELDS(Data, card, photo, half_photo, weaponID, avatar, moveSpeed, attackTime, attackType, attackEffect,
                underAttackEffect, attackMusic)
    static HashMap<RoleShow>& hash() { return tableOf<RoleShow>(); }
};

// The sound of an effect, by the effect's name.
class EffectSoundData : public Data {
public:
    std::string sound;
    MORE_FIELDS(Data, sound)
    static HashMap<EffectSoundData>& hash() { return tableOf<EffectSoundData>(); }
    std::string key() const override { return name; }
};

// Loaded for completeness: no screen reads these.
class FightDlgData : public Data {
public:
    int level = 0;
    std::string pos, caption;
    MORE_FIELDS(Data, level, pos, caption)
    static HashMap<FightDlgData>& hash() { return tableOf<FightDlgData>(); }
    static std::vector<Ref<FightDlgData>> Grouping(int level);
};
class BattleWordVO : public Data {
public:
    int type = 0;
    std::string dialog;
    MORE_FIELDS(Data, type, dialog)
    static HashMap<BattleWordVO>& hash() { return tableOf<BattleWordVO>(); }
    static Ref<BattleWordVO> getRandom(int hero);
};
class HeroSelect : public Data {
public:
    int pos = 0, quality = 0;
    std::string photo, caption, job;
    MORE_FIELDS(Data, pos, photo, quality, caption, job)
    static HashMap<HeroSelect>& hash() { return tableOf<HeroSelect>(); }
    std::string key() const override { return std::to_string(pos); }
};
