#pragma once
#include <map>
#include "game/tables/Goods.h"

// The blacksmith, the orbs, the advance of heroes, and the shop.

// A step of strengthening, by the sort of equipment and the level it leads to.
class StrengthenData : public Data {
public:
    int type = 0, level = 0, coin = 0, material = 0;
    double rise = 0;  // what attack and life are multiplied by
    int tired = 0, successRate = 0, count = 0, price = 0;
    MORE_FIELDS(Data, type, level, coin, material, rise, tired, successRate, count, price)
    static HashMap<StrengthenData>& hash() { return tableOf<StrengthenData>(); }
    std::string key() const override { return joined(type, level); }
};

// What a stone adds to the chance of reaching a level.
class StrenthenRateData : public Data {
public:
    int level = 0, stone = 0, rate = 0;
    FIELDS(level, stone, rate)  // no id, no name
    static HashMap<StrenthenRateData>& hash() { return tableOf<StrenthenRateData>(); }
    static std::vector<Ref<StrenthenRateData>> stoneList();  // the rows of level 1: the stones there are
    std::string key() const override { return joined(level, stone); }
};

// A recipe: the goods it makes, with what they are made of.
class ForgeData : public Goods {
public:
    int successRate = 0, material1 = 0, magicNumber = 0, material2 = 0, material3 = 0, material4 = 0, material5 = 0,
        material6 = 0;
    int maxSort = 0, miniSort = 0;  // 1 weapons, 2 other equipment, 3 orbs, 4 what the guide lists
    std::string materials;          // up to four "{type,count}"
    int price = 0, moneyTyep = 0;   // 1 coins, 2 diamonds
    MORE_FIELDS(Goods, successRate, material1, magicNumber, material2, material3, material4, material5, material6, maxSort,
                miniSort, materials, price, moneyTyep)
    static HashMap<ForgeData>& hash() { return tableOf<ForgeData>(); }
    static void init(const Rows& rows);
    static std::vector<Ref<ForgeData>> foreVect();  // all by type
    static std::vector<Ref<ForgeData>> getGoodsListBySort(int sort);
    std::string key() const override { return std::to_string(id); }

    // The materials with `need_FusionCount`; the place of one that is no goods stays empty. Made once, then kept.
    const std::vector<Ref<Goods>>& getForgeList();
    bool isCanForge() const;  // the bag holds them all; also updates how many it holds of each
    int isGet() const;

private:
    std::vector<Ref<Goods>> list;
    bool listed = false;
};

class EmbedData : public Data {
public:
    int type = 0, sort = 0, successRate = 0, spendType = 0, count = 0;
    MORE_FIELDS(Data, type, sort, successRate, spendType, count)
    static HashMap<EmbedData>& hash() { return tableOf<EmbedData>(); }
    static std::map<int, std::vector<int>> secondHash();  // the types there are of each sort
    std::string key() const override { return joined(type, sort); }
};

// A level of the ladder on which orbs are drawn, and also the price of setting an orb of that quality.
class MagicorbsData : public Data {
public:
    int level = 0, coinType = 0, coinCount = 0, coinType1 = 0, coinCount1 = 0;
    MORE_FIELDS(Data, level, coinType, coinCount, coinType1, coinCount1)
    static HashMap<MagicorbsData>& hash() { return tableOf<MagicorbsData>(); }
    static void parseCost(const Rows& rows);
    static std::string dic_cost(int quality);  // what it costs to take an orb out, as a text
    std::string key() const override { return std::to_string(level); }
};

// What an orb gives when another swallows it, and what it needs to grow itself (0 at the top).
class JewelLevData : public Data {
public:
    int level = 0, quality = 0, exp = 0, coin = 0, provide = 0;
    MORE_FIELDS(Data, level, quality, exp, coin, provide)
    static HashMap<JewelLevData>& JewelLevHash() { return tableOf<JewelLevData>(); }
    std::string key() const override { return joined(level, quality); }
};

// The advance from a quality to the next.
class PurgeData : public Data {
public:
    int level = 0;
    std::vector<Pair> materials;  // the first is what it takes
    int type = 0, num = 0;        // 1 coins, 2 diamonds
    MORE_FIELDS(Data, level, pairs(materials), type, num)
    static HashMap<PurgeData>& hash() { return tableOf<PurgeData>(); }
    std::string key() const override { return std::to_string(level); }
};

// An offer of the shop: a copy of its goods, with the columns of the offer laid over it.
class ShopData : public Goods {
public:
    int shopType = 0;  // 1 stones, 3 other goods
    double cost = 0;   // diamonds apiece
    int count = 0, count1 = 0, price2 = 0;
    MORE_FIELDS(Goods, shopType, cost, count, count1, price2)
    static HashMap<ShopData>& hash() { return tableOf<ShopData>(); }
    static void init(const Rows& rows);
    int price() const;
    std::string key() const override { return std::to_string(id); }
};
