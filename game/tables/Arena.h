#pragma once
#include "game/tables/Data.h"

// The challenge arena, the ranked ladder, what honor buys, and heroes for hire.

class ArenaLevel : public Data {
public:
    int integral = 0;  // points that lead to the next level
    std::string picture;
    MORE_FIELDS(Data, integral, picture)
    static HashMap<ArenaLevel>& hash() { return tableOf<ArenaLevel>(); }
};

// The names of players that the server plays itself.
class Robot : public Data {
public:
    int picture = 0;
    MORE_FIELDS(Data, picture)
    static HashMap<Robot>& hash() { return tableOf<Robot>(); }
    static std::string nameOf(const std::string& player);  // "^.7.$" is robot 7; any other name is shown as it is
};

// The bands of the ladder, from the best (1) on.
class QorPvpNewRuleData : public Data {
public:
    static constexpr int openEnd = 99999999;
    std::string title1, total_num;  // "11-50"
    int rank = 0;                   // the last place of the band
    MORE_FIELDS(Data, title1, total_num, rank)
    void setCell(std::string_view column, const Value& cell) override;

    static HashMap<QorPvpNewRuleData>& hash() { return tableOf<QorPvpNewRuleData>(); }
    static Ref<QorPvpNewRuleData> getPvpTemplate(int lvl) { return hash().getValue(lvl); }
    static std::vector<Ref<QorPvpNewRuleData>> bands();  // in order
};

class QorPVPRuleData : public Data {
public:
    int num = 0, up = 0, down = 0;
    std::string produce;
    int exp = 0;  // honor a day
    MORE_FIELDS(Data, num, up, down, produce, exp)
    static HashMap<QorPVPRuleData>& hash() { return tableOf<QorPVPRuleData>(); }
};

// Goods for honor, by their type.
class Convert : public Data {
public:
    int price = 0, newlev = 0;  // the worst band that still sees them
    MORE_FIELDS(Data, price, newlev)
    static HashMap<Convert>& hash() { return tableOf<Convert>(); }
};

class MercenaryData : public Data {
public:
    int heroID = 0, quality = 0, star = 0, level = 0;
    int pointID = 0;                                // the stage that opens the offer
    int sellCount = 0, payType = 0, sellPrice = 0;  // 1 coins, 2 diamonds
    MORE_FIELDS(Data, heroID, quality, star, level, pointID, sellCount, payType, sellPrice)
    static HashMap<MercenaryData>& hash() { return tableOf<MercenaryData>(); }
};
