#pragma once
#include "game/tables/Data.h"
#include "game/tables/Kinds.h"
#include "game/tables/Properties.h"

class MainLineData;

// A kind of goods: equipment, orbs, potions, stones and all else that fits into a bag.
class Goods : public Data, public Properties {
public:
    static constexpr int equipment = 100000;  // types from here on can be worn
    static constexpr int usualEnhanceLimit = 15;

    bool isPack = true, isForge = true;  // what the item's information offers
    int exp = 0, need_FusionCount = 0;
    bool isLookInfo = false;
    double strenthenSuccessFactor = 0, strenthenCoinFactor = 0;
    int level = 0, pile = 0;
    std::string picture, avatar;  // its icon; what a weapon looks like in a hero's hand
    int limitHero = 0, maxSocket = 0, state = 0, limitLevel = 0, sort = 0, quality = 0, ctl1 = 0, type = 0;
    std::string desc;
    int numberMax = 0, seat = 0;
    int tab = 0;  // its bag, a `BagTab`
    int phase = 0, magicIndex = 0;
    std::string boxProps;
    int control2 = 0, Price = 0, sellType = 0;
    std::string drop_location;
    int isGuide = 0, isPvp = 0, enhance_limit = 0, goodsNum = 0;
    MORE_FIELDS(Data, isPack, isForge, exp, need_FusionCount, isLookInfo, strenthenSuccessFactor, strenthenCoinFactor, level,
                pile, hit, defend, puncture, picture, avatar, limitHero, maxSocket, state, toughness, anitCrit, critPercentage,
                crit, dodge, limitLevel, sort, attack, hp, quality, ctl1, type, desc, numberMax, seat, tab, phase, magicIndex,
                boxProps, control2, Price, sellType, drop_location, isGuide, isPvp, enhance_limit, goodsNum)

    static HashMap<Goods>& goods() { return tableOf<Goods>(); }
    static void init(const Rows& rows);           // adds to what is there: two members fill the table
    static std::vector<Ref<Goods>> getExpList();  // the potions that give heroes experience

    // Where it can be won: a point of the map, or one of the two ways through the ladder.
    struct Drop {
        std::string pvp;
        Ref<MainLineData> point;
    };
    std::vector<Drop> getDropLocationList() const;
    bool isOrb() const { return tab == BagTab::props && sort == GoodsSort::orb; }
    const PropertyKind* adds() const { return magicBall(magicIndex); }  // what it raises when it is set into an item

    std::string key() const override { return std::to_string(type); }
};
