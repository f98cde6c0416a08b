#pragma once
#include <map>
#include "game/tables/Goods.h"

class HeroData;

// A stage and a point of the map share their number, which also tells what they are.
inline bool isMainLine(int id) { return id < 1000; }
inline bool isDungeon(int id) { return id >= 1000 && id <= 2000; }
inline bool isNightmare(int id) { return id >= 20000 && id <= 30000; }

// A place where a battle is fought: against whom, for what, and what it costs.
class TollgateData : public Data {
public:
    int tired = 0, type = 0;     // 2 counts as passed however the battle ends
    std::vector<Pair> monsters;  // kind and place, 1 to 9
    int gold = 0, exp = 0, power = 0;
    std::string produce;                    // ends in the number of the stage's rewards
    int nightmare = 0, nightmare_star = 0;  // a bit for each star won there; kept up by the server
    std::vector<Pair> consume, help_hero;   // goods spent to enter; heroes lent, kind and place
    MORE_FIELDS(Data, tired, type, pairs(monsters), gold, exp, power, produce, nightmare, nightmare_star, pairs(consume),
                pairs(help_hero))

    static HashMap<TollgateData>& hash() { return tableOf<TollgateData>(); }
    static int tollgateCount();  // of the main line
    static void reset();         // forgets the stars of nightmares
    bool hasAllStars() const { return nightmare_star == 0b111; }

    const std::vector<Ref<HeroData>>& helpHeroList();  // made once, then kept
    Ref<Goods> castNightmareGoods() const;             // a copy with the count to be spent; empty when it is free
    Ref<TollgateData> nightmareData() const { return hash().getValue(nightmare); }
    std::string tollgateName() const;
    std::vector<Ref<Goods>> rewardList() const;
    bool isFb() const { return isDungeon(id); }
    bool isNightMare() const { return isNightmare(id); }

private:
    std::vector<Ref<HeroData>> lent;
};

// A point of the world map, and the first of each chapter also as the chapter.
class MainLineData : public Data {
public:
    enum BossType { plainStage = 1, boss, bigBoss };

    int chapterID = 0;
    std::string chapterName, chapterIcon;
    std::vector<std::string> chapterScopeId;  // its first and last point
    int startIndex = 0;
    int pointID = 0;  // the progress that opens it
    std::string pointName, scene, points_ico;
    std::vector<std::string> points_point;
    std::string pco_effect, bgm;
    int boss_level = 0, boss_seat = 0, boss_type = 0;
    int guide_level = 0, guide_equip = 0, guide_strengthen = 0, guide_quality = 0, guide_gem = 0, guide_gem_level = 0;
    MORE_FIELDS(Data, chapterID, chapterName, chapterIcon, words(chapterScopeId), startIndex, pointID, pointName, scene,
                points_ico, words(points_point), pco_effect, bgm, boss_level, boss_seat, boss_type, guide_level, guide_equip,
                guide_strengthen, guide_quality, guide_gem, guide_gem_level)
    void setCell(std::string_view column, const Value& cell) override;

    static void init(const Rows& rows);
    static void initReward(const Rows& rows);
    static Ref<MainLineData> getPoint(int id) { return tableOf<MainLineData>().getValue(id); }
    static const std::vector<Ref<MainLineData>>& list();  // the chapters in order
    static std::vector<Ref<Goods>> list_reward(int id);
    static int getPageById(int id);  // the chapter, from 1 on, that holds a point; 0 beyond the last

    std::vector<Ref<MainLineData>> chapterScope() const;  // a chapter's points; a number without one leaves its place empty
    Ref<TollgateData> tollgateData() const { return TollgateData::hash().getValue(id); }
    bool isTollgateData() const { return isMainLine(id); }
    bool isFb() const { return isDungeon(id); }
    bool isNightMare() const { return isNightmare(id); }
    bool isStory() const { return id > 30000; }
    bool isFoughtOnce() const { return isTollgateData() && boss_type == plainStage; }  // bosses and dungeons stay open
};

// A dungeon.
class FBCDData : public Data {
public:
    std::string desc;
    int eliteTime = 0, liteBossTime = 0, bossTime = 0, fbTime = 0;
    std::vector<int> drop;
    int openLevel = 0, openlevel2 = 0, openlevel3 = 0;  // the stage to be cleared for each difficulty
    MORE_FIELDS(Data, desc, eliteTime, liteBossTime, bossTime, fbTime, numbers(drop), openLevel, openlevel2, openlevel3)

    static HashMap<FBCDData>& hash() { return tableOf<FBCDData>(); }
};

// A gift for having passed a stage.
class QorTollgateGIftData : public Data {
public:
    int id1 = 0, id2 = 0;     // the gift's number; the stage
    std::vector<Pair> prize;  // 2 diamonds, 3 lucky stars, 7 stamina
    MORE_FIELDS(Data, id1, id2, pairs(prize))
    static HashMap<QorTollgateGIftData>& hash() { return tableOf<QorTollgateGIftData>(); }
    static Ref<QorTollgateGIftData> getTollgateGift(int tollgate);  // the one of that number, or the next there is
    static int getMax() { return hash().size(); }
    std::string key() const override { return std::to_string(id1); }
};

// Loaded for completeness: no screen reads these.
class FbMonsters : public Data {
public:
    int id1 = 0, id2 = 0, tid = 0;
    MORE_FIELDS(Data, id1, id2, tid)
    static HashMap<FbMonsters>& hash() { return tableOf<FbMonsters>(); }
    std::string key() const override { return joined(id1, id2, tid); }
};
class FbDropData : public Data {
public:
    int hard = 0, drop1 = 0, drop2 = 0, drop3 = 0, drop4 = 0, drop5 = 0, drop6 = 0, drop7 = 0, drop8 = 0, drop9 = 0, drop10 = 0;
    MORE_FIELDS(Data, hard, drop1, drop2, drop3, drop4, drop5, drop6, drop7, drop8, drop9, drop10)
    static HashMap<FbDropData>& hash() { return tableOf<FbDropData>(); }
    std::string key() const override { return joined(id, hard); }
};
