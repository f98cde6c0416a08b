#pragma once

#include "sandbox/server/Rows.h"
#include "sandbox/server/Wire.h"

#include <set>

namespace sandbox {

// What can be paid or given besides goods, by the numbers that tables and records use.
enum Kind { coins = 1, diamonds = 2, luckyStars = 3, aHero = 5, stamina = 7, horns = 8 };
enum Tab { materials = 1, props = 2, equipment = 5 };

// One of a team that stands against the player.
struct Foe {
    int type, level, hp, seat, weapon;
};

// How far an activity has come: its prize step, and 0 nothing yet, 1 the prize waits, 2 all taken.
struct Card {
    int step = 1, state = 0;
};

// One account and all that belongs to it. What the wire carries is kept in the wire's own shape: `base` is an
// SGet_game_data, `heroes` are HeroVO, `equip` EquipVO, `props` GoodsVO, `mail` newMail, and so on.
//
// Whoever changes money, goods or heroes need not tell the client: news() finds out what it does not know yet.
struct Player {
    static constexpr int highestLevel = 100;

    int id = 0;
    std::string account, password;
    int progress = 1;  // the guide's step; 1 until the first hero is given

    Json base;
    Json heroes = Json::array(), equip = Json::array(), props = Json::array(), mail = Json::array();
    Json tasks = Json::array(), attains = Json::array();  // TaskInfo and AttainInfo
    std::set<int> finishedTasks;
    std::map<int, Card> cards;                          // of the activities
    int charged = 0, pot = 888;                         // diamonds bought; the pot of the lucky star
    std::map<int, int> features;                        // state by feature
    std::map<int, std::string> store;                   // the client's own short texts
    std::map<int, int> nightmare;                       // stars by stage
    std::map<std::string, int> today;                   // counts of purchases and claims
    std::map<int, double> cooling;                      // when an item can be strengthened again
    std::set<int> ladder{1};                            // rungs of the orb ladder that are open
    std::map<std::string, double> timers;               // when the tavern's cards, souls and coin draws are free again
    std::set<int> seen, hired;                          // hero types ever owned, offers of the tavern taken
    Json offer = Json::array(), souls = Json::array();  // TavernHeroVo and heroSoulList
    std::set<std::string> receipts;                     // purchases that were credited
    std::vector<int> signedDays = std::vector<int>(7, 0);
    int honor = 0, lastId = 0;

    // The arena and the ladder: the eight rivals on offer, the team that is about to be fought, and how far one has come.
    Json rivals = Json::array();  // RivalInfo
    std::vector<Foe> foes;
    bool onLadder = false;  // where that fight is
    int foe = 0, arenaLevel = 1, arenaPoints = 0, ladderRank = 40;

    // Fill a fresh account with what a beginner, or a player far on, has.
    void beNew();
    void beAdvanced();

    int have(int kind) const;                         // of money, stamina or a type of goods
    bool take(int kind, int count);                   // false, and nothing is taken, when there is less
    void give(int kind, int count, int quality = 1);  // for a hero, the count is its type
    void givePrize(const std::string& text);
    bool full(int type) const;  // whether the bag has no place for another one
    int slots(int tab) const;   // open places of a tab
    void open(int tab, int slots);

    Json& addHero(int type, int seat, int quality = 1, int level = 1);
    Json& addEquip(int type);
    void raise(Json& hero, int quality);
    void addStar(Json& hero);
    void learn(Json& hero, int exp);
    void wear(Json& hero, int slot, int item);  // 0 takes off
    Json* hero(int id) { return find(heroes, id); }
    int value(const Json& hero, const std::string& property) const;  // with level and equipment
    int power(const Json& hero) const;
    int power() const;     // of the formation
    bool noPlace() const;  // for another hero
    Json heroesOnShow() const;
    std::string name() const;  // in the arena and the chat

    void scoreInArena(int points);
    std::vector<int> openTasks();       // the new ones
    Json attain(const Row& row) const;  // an achievement as it stands
    int signInWaits() const;            // 1 while a day can be claimed

    // The records that tell the client what has changed since the last call, or since it was told in another way.
    std::vector<std::pair<std::string, Json>> news();
    void settled();

    static Json* find(Json& list, int id);
    static const Json* find(const Json& list, int id);
    static void remove(Json& list, int id);

private:
    void addGoods(int type);

    Json _told;
};

}  // namespace sandbox
