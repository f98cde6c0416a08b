#pragma once
#include <map>
#include "game/tables/Data.h"

// What money buys: VIP levels, diamonds, bags.

// A VIP level; and the player's own state, with what he bought today in place of what is allowed.
class VipData : public Data {
public:
    int diamond = 0;         // charged in total
    int chat = 0, fast = 0;  // seconds between chat lines; battle speed times 10
    int tired_buy = 0, jingji_buy = 0, fb_buy = 0, free = 0, reward = 0, dayPrize = 0, speed_values = 0;
    Ref<VipData> baseVip;  // of the player's state: the row of his level
    MORE_FIELDS(Data, diamond, chat, fast, tired_buy, jingji_buy, fb_buy, free, reward, dayPrize, speed_values)

    // Copies of goods with their count as `pile`, and of heroes with their quality.
    using Reward = std::vector<Ref<Data>>;
    static std::string getRewardName(const Reward& list);

    static void init(const Rows& rows);
    static void initDayReward(const Rows& rows);
    static void initReward(const Rows& rows);
    static void initMonthCard(const Rows& rows);
    static const std::vector<Ref<VipData>>& list();  // by level
    static const Reward& list_dayReward(int tier);   // empty when there is none
    static const Reward& list_reward(int id);
    struct MonthCard {
        std::string first, today;
    };
    static const MonthCard& month_card();

    // The lowest level that allows so many purchases; 0 when none does.
    static int getVipByTiredCount(int count);
    static int getVipByFbCount(int count);
    static int getVipByJingjiCount(int count);
    Ref<VipData> getNextVipBySpeed() const;  // the first level with faster battles
    int totaleFree() const;                  // of the levels below
};

class DiamondShopData : public Data {
public:
    int shopid = 0;
    std::string idNume;  // the store's name for it
    int tier = 0, rmb = 0, twd = 0;
    std::string usd;
    int kelv = 0, diamond = 0, rate = 0, rateCen = 0, mcard = 0;
    int double_ = 0;   // 1: twice the diamonds
    double price = 0;  // the store's own
    std::string priceLocale;
    MORE_FIELDS(Data, shopid, idNume, tier, rmb, twd, usd, kelv, diamond, rate, rateCen, mcard, double_, price, priceLocale)
    static void init(const Rows& rows);
    static const std::vector<Ref<DiamondShopData>>& list();
    static void updataShopData(const std::string& _idNume, double price, const std::string& priceLocale);
};

// By the row of eight cells that is opened.
class BagsData : public Data {
public:
    int price = 0;
    MORE_FIELDS(Data, price)
    static HashMap<BagsData>& hash() { return tableOf<BagsData>(); }
};
