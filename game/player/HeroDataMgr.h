#pragma once
#include "game/protocol/Arena.h"
#include "game/protocol/Heroes.h"
#include "game/tables/HeroData.h"

class TollgateData;

// The player's heroes, and the fighters of the battle that is being set up or replayed.
class HeroDataMgr : public Object {
public:
    HashMap<HeroData> hash;         // the heroes as screens show and change them, by their own ids
    HashMap<HeroData> map;          // the server's values alone, from which their properties are reckoned
    HashMap<HeroData> battleHeros;  // by seat
    std::vector<int> getHeroList;   // the kinds that he ever had, as the gallery was last told

    void init(const std::vector<Ref<HeroVO>>& heroes);
    void create(const HeroVO& record);         // new, or changed
    void clear();                              // nobody is left, in no list
    Ref<HeroData> getHeroInfo(int id) const;   // of `map`; throws when there is none
    Ref<HeroData> wearerOf(int itemId) const;  // whose properties hold those of the item
    bool isGet(const HeroData& row) const;     // by `getHeroList`

    // What a battle has taught him.
    void learned(const Ref<HeroData>& hero, int level, int exp);

    // What the next quality or star would add to a hero, and what it changes once he has it.
    std::vector<int> getNextPurgePropertys(const HeroData& hero, int nextQuality) const;
    std::vector<int> getNextStarPropertys(const HeroData& hero, int nextStar) const;
    void updateQualityPropertys(HeroData& hero, int nextQuality);  // also raises his values in `map`; `quality` is the caller's
    void updateStarPropertys(HeroData& hero);                      // from those values, which the server has already raised

    // The order of every hero strip: the strongest first, of equals the older. Screens hand each other places in it.
    std::vector<Ref<HeroData>> byPower() const;
    int indexByPower(const Ref<HeroData>& hero) const;  // −1 when he is not the player's

    int getHerosMaxLv() const;
    Ref<HeroData> getMaxLevelHero() const;
    std::vector<Ref<HeroData>> getOnBattleHero() const;  // those in the formation
    std::vector<Ref<HeroData>> getFreeBattleHero() const;
    int getOnBattleHeroCount() const { return int(getOnBattleHero().size()); }
    Ref<HeroData> getHeroBattleHeroByType(int type) const;

    int seatMax() const;                        // how many the formation takes
    int seatTollgeteId() const;                 // how many it took when the last battle began
    static int getOpenTollgateId(int heroNum);  // the stage from which so many may fight
    bool isMaxBattle() const;                   // full, or nobody is left to join

    // Sums over the formation, by a field's name: of the heroes, of what they wear, of the orbs in that.
    int getPower() const;
    int getAllHeroFieldByType(std::string_view field) const;
    int getAllHeroEquipFieldByType(std::string_view field) const;
    int getAllHeroEquipGemFieldByType(std::string_view field) const;

    Ref<HeroData> createHero(const Ref<HeroData>& hero);
    void createMonsters(const TollgateData& stage);
    static constexpr int monstersFirst = 0;  // any other `type` of a rival has heroes only
    void createRival(const std::vector<Ref<RivalMessage>>& heroes, int type = monstersFirst);
    void createBattleHeros(const RivalMessage& entry);
    static int heroSpPercent(HeroData& unit);  // how full his rage is
    static bool isBoss(const HeroData& unit);  // of the stage that is being fought

private:
    Ref<HeroData> take(const HeroVO& record, Ref<HeroData> hero);
    void levelUp(Ref<Record> hero);  // anything with the hero's id and new level
    void qualityUp(Ref<HeroData> hero);
    void starUp(Ref<HeroData> hero);
};
