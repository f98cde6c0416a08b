#pragma once
#include "game/tables/Data.h"

// What heroes can do beyond a plain blow, and how it looks.
class SkillData : public Data {
public:
    explicit SkillData(int id = 0) { this->id = id; }

    int type = 0;  // 3 and 6 are power skills
    std::string ringEffect, attackEffect;
    int attackPosition = 0;
    std::string skillEffect;
    int skillEffectPosition = 0, callbackFrame = 0;  // milliseconds into the effect when its result shows
    int attackType = 0, magicType = 0;               // 1 walks up to the target; 2 is shot at it
    std::string cmd, trigger, fireEffect, underAttackEffect;
    int underAttackPos = 0;
    std::string skillIcon, skillTypeName, desc;
    MORE_FIELDS(Data, type, ringEffect, attackEffect, attackPosition, skillEffect, skillEffectPosition, callbackFrame, attackType,
                magicType, cmd, trigger, fireEffect, underAttackEffect, underAttackPos, skillIcon, skillTypeName, desc)

    static HashMap<SkillData>& hash() { return tableOf<SkillData>(); }
    static Ref<SkillData> getSkill(int id) { return hash().getValue(id); }

    bool isPowerSkill() const { return type == 3 || type == 6; }
    bool isMelee() const { return attackType == 1; }
    bool isShot() const { return magicType == 2; }
    bool wakes() const;        // it comes when its owner is wounded, or falls
    int wakesAt() const;       // the life, in percent, that he has left when his rage shows full
    double addedLife() const;  // the share of his life that he begins a battle with on top
};

// What lasts on a fighter for some turns.
class BuffData : public Data {
public:
    std::string desc, buffEffect;
    int position = 0;        // 1 on him, 2 under him, 6 above his head
    int loop = 0, type = 0;  // 1 plays once
    MORE_FIELDS(Data, desc, buffEffect, position, loop, type)
    static HashMap<BuffData>& hash() { return tableOf<BuffData>(); }
};
