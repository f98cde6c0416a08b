#pragma once
#include "game/tables/Goods.h"

// What it takes to raise a hero and what it brings.

class HeroQualityData : public Data {
public:
    int quality = 0;
    double arg = 0;  // the factor of all base values
    MORE_FIELDS(Data, quality, arg)
    static HashMap<HeroQualityData>& hash() { return tableOf<HeroQualityData>(); }
    std::string key() const override { return std::to_string(quality); }
};

// By the hero's type.
class HeroStarData : public Data {
public:
    std::string star;
    MORE_FIELDS(Data, star)
    static HashMap<HeroStarData>& hash() { return tableOf<HeroStarData>(); }
    std::vector<double> stars() const;  // percentages of the base values, from no star on
};

class StarData : public Data {
public:
    int star = 0, payType = 0, money = 0, materialNum = 0;  // 1 coins, 2 diamonds; how many goods of the hero's own type
    MORE_FIELDS(Data, star, payType, money, materialNum)
    static HashMap<StarData>& hash() { return tableOf<StarData>(); }
    std::string key() const override { return std::to_string(star); }
};

class HeroPriceData : public Data {
public:
    int rarity = 0, quality = 0, price = 0, type = 0;  // 2 diamonds, else coins
    MORE_FIELDS(Data, rarity, quality, price, type)
    static HashMap<HeroPriceData>& hash() { return tableOf<HeroPriceData>(); }
    std::string key() const override { return joined(rarity, quality); }
};

// By the stage that opens a larger formation.
class HeroTotalData : public Data {
public:
    int maxcount = 0;
    MORE_FIELDS(Data, maxcount)
    static HashMap<HeroTotalData>& hash() { return tableOf<HeroTotalData>(); }
};

// The places for heroes that are for sale.
namespace HeroGrid {
void initGridCostList(const Rows& rows);
int list_heroGrid(int count);  // diamonds for the place of that number; 0 when it is not for sale
}  // namespace HeroGrid

// By level.
class ExpData : public Data {
public:
    int exp = 0, exp_sum = 0;
    std::string item;  // what a dismissed hero leaves: "{type,count}…"
    MORE_FIELDS(Data, exp, exp_sum, item)
    static HashMap<ExpData>& hash() { return tableOf<ExpData>(); }

    struct Return {
        Ref<Goods> goods;
        int count;
    };
    static std::vector<Return> getGoodsList(int level);  // without goods that no table knows
    static std::string getExpGoodsBylevel(int level);    // "、名称x3" for each of them
};
