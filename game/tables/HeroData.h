#pragma once
#include "game/tables/Data.h"
#include "game/tables/Kinds.h"
#include "game/tables/Properties.h"

class SkillData;
class WidgetData;

// A kind of hero; and a living hero, the player's or in a battle, as a copy of that row. His properties grow from base values
// that the server sends (the roster keeps them), and he adds to them what he wears.
class HeroData : public Data, public Properties {
public:
    static constexpr int highestQuality = 7, mostStars = 5;

    std::string useIcon;  // the frame around his weapon
    std::string items;
    int foster = 0;  // stars
    std::string sound, skillword;
    Ref<HeroData> heroPrototype;  // the server's values alone
    Ref<HeroData> sourceHero;     // whom a fighter of a battle was made from
    int get_hard = 0;
    std::string get_type, des;
    int size = 0, show = 0, job = 0;
    int seat = 0, oldseat = 0;  // 11 to 19 the player's side, 21 to 29 the enemy's
    bool lock_seat = false;
    int seat1 = 0, seat2 = 0, seat3 = 0, seat4 = 0, seat5 = 0;  // what he wears
    int oldHp = 0, type = 0, quality = 0, rarity = 0, weapon = 0, state = 0, anitToughness = 0, currenthp = 0;
    int team = 0;  // a `Team`
    int level = 0, exp = 0, selectStaut = 3, skill1 = 0, skill2 = 0, skill3 = 0;
    bool isCanSkill = true;
    int isNew = 0;
    int power = 0;  // above 0 it stands for what the properties would give
    MORE_FIELDS(Data, useIcon, items, foster, sound, skillword, get_hard, get_type, des, size, show, hit, defend, job, seat,
                oldseat, lock_seat, seat1, seat2, seat3, seat4, seat5, hp, oldHp, attack, type, quality, rarity, weapon, state,
                anitToughness, toughness, anitCrit, critPercentage, crit, dodge, puncture, currenthp, team, level, exp,
                selectStaut, skill1, skill2, skill3, isCanSkill, isNew, power)

    static HashMap<HeroData>& hero() { return tableOf<HeroData>(); }
    static void init(const Rows& rows);
    std::string key() const override { return std::to_string(type); }

    bool isSelfBattleHero() const { return team == Team::own && id > 0; }
    std::vector<int> getPropertys() const { return getAllAttribute(); }
    std::vector<std::string> getAttributes() const;  // their names
    int getPower() const { return power > 0 ? power : combatPower(); }

    int getQualityImageId();  // frames count down, 1 is the best; a hero of quality 0 is given quality 1
    int getNextQualityImageID();
    bool isUpQuality() const { return quality < highestQuality; }
    int getUpQuality() const { return isUpQuality() ? quality + 1 : quality; }
    bool isUpStar() const { return foster < mostStars; }
    int getUpStar() const { return isUpStar() ? foster + 1 : foster; }

    void updataEquipProperty(int itemId);  // puts an item's values on, subEquipProperty takes them off
    void subEquipProperty(int itemId);
    void updataLvPropertys(const HeroData& base);
    void updataEquipPropertys(const HeroData& base);  // all that `base` wears
    void updataPropertys(const HeroData& base);

    std::vector<int> worn() const { return {seat1, seat2, seat3, seat4, seat5}; }
    bool wears(int itemId) const;
    std::vector<Ref<WidgetData>> getHeroCurrEquipList();  // an item or an empty one for each slot
    void unAllEquip() const;
    int addSp() const;  // the share of life, in percent, at which his rage is full
    int callbackFrame() const;

private:
    void wear(int itemId, int sign);
    const SkillData* rageSkill() const;
};

// The enemies of stages: the same, in a table of their own.
class MonsterData : public HeroData {
public:
    static HashMap<MonsterData>& monster() { return tableOf<MonsterData>(); }
};
