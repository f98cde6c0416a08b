#pragma once

#include "sandbox/server/Deeds.h"
#include "sandbox/server/Fighter.h"
#include "sandbox/server/Kept.h"
#include "sandbox/server/Password.h"
#include "sandbox/server/Refusal.h"
#include "sandbox/server/Rows.h"

#include <set>

namespace sandbox {

// What can be paid or given besides goods, by the numbers that tables and records use.
enum Kind { coins = 1, diamonds = 2, luckyStars = 3, aHero = 5, stamina = 7, horns = 8 };

// How far a reward has come: that of a task, of an activity card or of a day of signing in.
enum Prize { prizeUnearned, prizeWaits, prizeTaken };

// What the `type` of an SAllgoods says.
enum GoodsList { wholeBag = 1, bagChanges = 3 };

// Who sends the letters that no player has written.
constexpr const char* systemSender = "@";

// Something attached to a letter, as a mailItems. For a hero the count is his type.
Json mailItem(int kind, int count, int quality = 0);

// An activity card: the step that it is at, and the `Prize` of that step.
struct Card {
    int step = 1, state = prizeUnearned;
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(Card, step, state)

// One account and all that belongs to it. What the wire carries is kept in the wire's own shape: `base` is an
// SGet_game_data, `heroes` are HeroVO, `equip` EquipVO, `props` GoodsVO, `mail` newMail, and so on.
//
// Whoever changes money, goods or heroes need not tell the client: news() finds out what it does not know yet.
struct Player : Kept<Player> {
    static constexpr int highestLevel = 100;
    static constexpr int wearSlots = 5;  // of a hero, numbered from 1
    static constexpr int daysOfCalendar = 7;
    static constexpr int longestWait = 60 * 60;  // of all that cools down or is free again later, in seconds

    // The account.
    KEPT(id, 0);
    KEPT(account, std::string());
    KEPT(signsInAs, std::string());  // the same, with the edition in front if its client sends that
    KEPT(password, Password());
    KEPT(progress, 1);                          // the guide's step; 1 until the first hero is given
    KEPT(features, std::map<int, int>());       // state by feature
    KEPT(store, std::map<int, std::string>());  // the client's own short texts

    // Belongings.
    KEPT(base, Json());
    KEPT(heroes, Json::array());
    KEPT(equip, Json::array());
    KEPT(props, Json::array());
    KEPT(mail, Json::array());
    KEPT(honor, 0);
    KEPT(lastId, 0);  // of a hero or of goods

    // Time, by the server's clock, and what was done in it.
    KEPT(day, -1);                                  // the last one on which the player was there
    KEPT(rested, 0.0);                              // up to when stamina has returned
    KEPT(timers, std::map<std::string, double>());  // when something is free again
    KEPT(today, std::map<std::string, int>());      // counts of purchases and claims, forgotten at midnight
    KEPT(ever, std::map<std::string, int>());       // those that are never forgotten
    KEPT(deeds, Deeds());

    // The map.
    KEPT(stars, std::map<int, int>());  // the most that a stage was won with, 1 to 3

    // Blacksmith and orbs.
    KEPT(cooling, std::map<int, double>());  // when an item can be strengthened again
    KEPT(ladder, std::set<int>{1});          // rungs of the orb ladder that are open

    // Hall and tavern.
    KEPT(seen, std::set<int>());   // hero types ever owned
    KEPT(hired, std::set<int>());  // offers that were taken
    KEPT(offer, Json::array());    // TavernHeroVo
    KEPT(souls, Json::array());    // heroSoulList

    // Tasks, achievements, signing in and the lucky star.
    KEPT(tasks, Json::array());    // TaskInfo
    KEPT(attains, Json::array());  // AttainInfo
    KEPT(finishedTasks, std::set<int>());
    bool knowsTasks = false;  // the client has asked for the list, and from then on is told what changes
    KEPT(signedDays, std::vector<int>(daysOfCalendar, prizeUnearned));
    KEPT(signPlan, 1);  // the set of rewards of this week
    KEPT(pot, 880);     // the diamonds that the wheel can pay out

    // Charging and activities.
    KEPT(charged, 0);                         // diamonds bought
    KEPT(receipts, std::set<std::string>());  // purchases that were credited
    KEPT(cards, std::map<int, Card>());

    // The arena and the ladder.
    KEPT(rivals, Json::array());        // RivalInfo, the eight on offer
    KEPT(arenaReports, Json::array());  // ReportList
    KEPT(bounties, Json::array());      // ActiveTarget
    KEPT(arenaLevel, 1);
    KEPT(arenaPoints, 0);
    KEPT(ladderRank, 0);
    KEPT(beatenBy, std::vector<int>());  // who has beaten him on the ladder, the latest last

    // The rival who is about to be fought, his team, and where.
    int foe = 0;
    int arenaFight = 0;  // a challenge, a counter-attack or a bounty
    Fighters foes;
    bool onLadder = false, avenges = false;

    // Fill a fresh account with what a beginner, or a player far on, has.
    void beNew();
    void beAdvanced();
    void beVeteran(int stage, int variety);   // a team that is par at the stage; each variety has other heroes
    void checkShape() const;                  // throws unless the belongings have the fields of their records
    bool hasSame(const Player& other) const;  // of all that is kept

    int nextStage() const { return base["tollgateid"]; }  // the first one that is not passed
    void rest(double now);                                // stamina returns
    Json staminaRecord() const;                           // SGet_tired

    int have(int kind) const;                          // of money, stamina or a type of goods
    bool take(int kind, int count);                    // false, and nothing is taken, when there is less
    void give(int kind, int count, int quality = 1);   // for a hero, the count is its type
    void giveAll(const Row& row, const char* column);  // of a cell such as "{101,3},{2,50}"
    void givePrize(const std::string& text);
    bool full(int type) const;  // whether the bag has no place for another one

    // Whether gifts find room together, in the hall, on stacks or in free places. Of each its kind, and how many; for a hero his
    // type.
    using Gifts = std::vector<std::pair<int, int>>;
    bool fits(const Gifts& gifts) const;
    int slots(int tab) const;  // open places of a tab
    void open(int tab, int slots);

    Json& addHero(int type, int seat, int quality = 1, int level = 1);
    Json& addEquip(int type);
    void raise(Json& hero, int quality);
    void addStar(Json& hero);
    void learn(Json& hero, int exp);
    void wear(Json& hero, int slot, int item);  // 0 takes off
    Json* hero(int id) { return find(heroes, id); }
    int value(const Json& hero, const std::string& property) const;  // with level and equipment
    std::vector<int> valuesOf(const Json& hero) const;               // all ten, in their usual order
    int power(const Json& hero) const;
    int power() const;     // of the formation
    bool noPlace() const;  // for another hero
    Json heroesOnShow() const;
    std::string name() const;  // in the arena and the chat
    bool hasArenaName() const { return base["arenaname"] != ""; }
    Row vipRow() const { return findRow("vip", {{"id", base["viplev"].get<int>() + 1}}); }  // what his level allows

    void scoreInArena(int points);
    int signInWaits() const;  // 1 while a day can be claimed

    // The records that tell the client what has changed and what it does not know yet. Afterwards it counts as told.
    using News = std::vector<std::pair<std::string, Json>>;
    News news();
    void settled();         // the client has learnt of all changes in another way
    void settledStamina();  // or of those of the stamina

    static Json* find(Json& list, int id);
    static const Json* find(const Json& list, int id);
    static void remove(Json& list, int id);

private:
    void addGoods(int type);
    void addNewsOfHeroes(News& news) const;
    void addNewsOfGoods(News& news) const;
    int usedSlots(int tab) const;

    Json _told;
    int _secondsToRest = 0;  // until more stamina returns; 0 while it is full
};

}  // namespace sandbox
