/*
 * Feeds small tables and records of heroes and items into the shared managers, then checks the
 * properties that heroes, equipment slots and battle units end up with. The fixture creates heroes
 * 1 and 2 before each test, and tests send further records in the order that matters to them. A
 * hero names his weapon by item id and an item names its wearer by hero id, so both sides have to
 * agree before a bonus counts.
 */
#include <gtest/gtest.h>
#include "game/player/Bags.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/WidgetData.h"
#include "tests/tables/Pack.h"

namespace {
// Two heroes and the goods that they can wear.
class Heroes : public testing::Test {
protected:
    void SetUp() override {
        // The expected numbers rest on these rows: going from quality 1 to 2 scales by 1.3 / 1.1,
        // the star entry 110 adds a tenth, and item 100003 asks for level 99 while the heroes have
        // 10.
        loadTables(
            {R"(hero [{"type":3001,"name":"王","weapon":1,"skill1":1,"skill2":2,"skill3":3}])",
             R"(monster [{"type":401,"name":"狼"}])", R"(tollgate [{"id":5,"monsters":"{401,5}{999,1}"}])",
             R"(item [{"type":1020,"tab":2,"sort":4,"magicIndex":1},{"type":1021,"tab":2,"sort":4,"magicIndex":1}])",
             R"(equip [{"type":100001,"seat":1,"sort":1},{"type":100002,"seat":1,"sort":2},{"type":100003,"seat":1,"sort":1,"limitLevel":99}])",
             R"(heroquality [{"quality":1,"arg":1.1},{"quality":2,"arg":1.3}])", R"(hero_star [{"id":3001,"star":"{110}"}])",
             R"(skill [{"id":1,"trigger":"init","cmd":"add_hp,0.5"},{"id":2,"trigger":"wake30"},{"id":3,"trigger":"die"}])"});
        for (int id : {1, 2})
            tellOfHero(id);
    }
    // Telling of a known id again updates that hero, and the default weapon 0 takes his weapon
    // away.
    void tellOfHero(int id, int weapon = 0) {
        auto record = create<HeroVO>();
        record->id = id;
        record->type = 3001;
        record->level = 10;
        record->quality = 1;
        record->attack = 100;
        record->seat = 10 + id;
        record->seat1 = weapon;
        heroes.create(*record);
    }
    // A wearer of 0 means that nobody wears it. The negative defend would pull a hero below zero,
    // where his total has to stop.
    static Ref<EquipVO> item(int id, int type, int wearer, int attack) {
        auto record = create<EquipVO>();
        record->id = id;
        record->type = type;
        record->equip = wearer;
        record->attack = attack;
        record->defend = -5;
        return record;
    }
    int attack(int hero) { return heroes.hash.getValue(hero)->attack; }
    HeroDataMgr& heroes = instance<HeroDataMgr>();
};
}  // namespace

TEST_F(Heroes, carryWhatTheyWearExactlyOnce) {
    EXPECT_EQ(attack(1), 140);
    auto sword = item(50, 100001, 1, 30);
    for (int type : {1020, 1021}) {
        sword->sockets.push_back(create<MagicBallVO>());
        sword->sockets.back()->id = type;
        sword->sockets.back()->value = type - 1010;
    }
    // The hero names item 50 before the bag holds it. Below, the item is told first and the heroes
    // after it; both orders must count the bonus once.
    tellOfHero(1, sword->id);
    Bags::createEquip({sword});
    EXPECT_EQ(attack(1), 140 + 30 + 10 + 11);
    EXPECT_EQ(heroes.hash.getValue(1)->defend, 0);
    Bags::createEquip({sword});
    EXPECT_EQ(attack(1), 191);
    sword->equip = 2;
    Bags::createEquip({sword});
    tellOfHero(1);
    tellOfHero(2, sword->id);
    EXPECT_EQ(attack(1) * 1000 + attack(2), 140191);
    auto owned = WidgetData::hash().getValue(50);
    // A fifth of 30 + 11 is 8.2, which is rounded up to 9.
    owned->addStrengthen(1.2);  // of 41: the first orb's 10 do not count
    EXPECT_EQ(owned->attack, 51 + 9);
    // A copy needs sockets of its own, or emptying the twin's orb would empty this one too.
    auto twin = clone(owned);
    twin->sockets[0]->value = 0;
    EXPECT_EQ(owned->sockets[0]->value, 10);
}
TEST_F(Heroes, findSomethingBetterToWear) {
    // For hero 1 only 54 and 55 are left: 51 is on hero 2, 52 has the wrong sort and 53 the wrong
    // level. They tie at 40, and the first wins.
    Bags::createEquip({item(50, 100001, 1, 30), item(51, 100001, 2, 90), item(52, 100002, 0, 90), item(53, 100003, 0, 90),
                       item(54, 100001, 0, 40), item(55, 100001, 0, 40)});
    auto hero = heroes.hash.getValue(1);
    hero->seat1 = 50;
    auto slots = hero->getHeroCurrEquipList();
    EXPECT_TRUE(slots[0]->hasBestEquip);
    EXPECT_EQ(slots[0]->getBestEquipByHero(*hero)->id, 54);
    EXPECT_EQ(slots[4]->sort * 100 + slots[1]->sort, 2113);
    hero->unAllEquip();
    EXPECT_EQ(WidgetData::hash().getValue(50)->equip, 0);
}
TEST_F(Heroes, growWithQualityAndStars) {
    auto hero = heroes.hash.getValue(1);
    // 100 * 1.3 / 1.1 is 118.2, rounded up to 119. The raw 100 shows as 140, so 119 shows as
    // 166.6, rounded up to 167.
    EXPECT_EQ(heroes.getNextPurgePropertys(*hero, 2)[0], 167 - 140);  // 100 becomes 119
    EXPECT_EQ(heroes.getNextStarPropertys(*hero, 1)[0], 14);
    heroes.updateQualityPropertys(*hero, 2);
    EXPECT_EQ(attack(1), 167);
    EXPECT_EQ(heroes.getHeroInfo(1)->attack, 119);
    EXPECT_THROW(heroes.getHeroInfo(9), Missing);
}
TEST_F(Heroes, haveAPowerFromTheirProperties) {
    // A seventh of the hp plus the attack is the base: 700 and 100 give 200, while 100 and 10 give
    // 24.3, rounded up to 25. In the last row the power already set wins over the 2 that would be
    // worked out.
    const struct {
        int hp, attack, crit, toughness, power, result;
    } cases[] = {{700, 100, 0, 0, 0, 200},
                 {700, 100, 500, 0, 0, 210},
                 {700, 100, 0, 100, 0, 204},
                 {100, 10, 0, 0, 0, 25},
                 {1, 1, 0, 0, 5000, 5000}};
    for (auto& c : cases) {
        HeroData hero;
        hero.hp = c.hp;
        hero.attack = c.attack;
        hero.crit = c.crit;
        hero.toughness = c.toughness;
        hero.power = c.power;
        EXPECT_EQ(hero.getPower(), c.result);
    }
}
TEST_F(Heroes, enterABattle) {
    auto hero = heroes.hash.getValue(1);
    hero->hp = 101;
    auto unit = heroes.createHero(hero);
    EXPECT_EQ(unit->currenthp, 151);  // half as much again, cut
    EXPECT_EQ(unit->id * 10 + unit->team, 111);
    EXPECT_EQ(unit->addSp(), 30);
    unit->hp = unit->currenthp = 100;
    // The gauge fills between full hp and the 30 percent of wake30: at 65 of 100, 35 of the 70
    // points are gone, which is half. Below 30 it stays full.
    const std::pair<int, int> rage[] = {{100, 0}, {65, 50}, {30, 100}, {1, 100}};
    for (auto& [hp, percent] : rage) {
        unit->currenthp = hp;
        EXPECT_EQ(HeroDataMgr::heroSpPercent(*unit), percent) << hp;
    }
    unit->skill2 = 0;  // now the skill that comes with his death counts, and its gauge has no span
    for (auto [hp, percent] : {std::pair{100, 100}, {101, 0}}) {
        unit->currenthp = hp;
        EXPECT_EQ(HeroDataMgr::heroSpPercent(*unit), percent) << hp;
    }
    auto rival = create<RivalMessage>();
    rival->type = 401;
    rival->hp = 70;
    rival->seat = 25;
    heroes.createRival({rival});
    EXPECT_EQ(heroes.battleHeros.getValue(25)->name, "狼");
    // The rival sits at 25 as well, so he must go before the stage's monsters can prove that they
    // took that seat.
    heroes.battleHeros.clear();
    heroes.createMonsters(*TollgateData::hash().getValue(5));
    EXPECT_EQ(heroes.battleHeros.keys(), (std::vector<std::string>{"25", "21"})) << "also the one that no table knows";
    std::string sizes;
    // The stages stand on both sides of each step: a seat is added at 6, 11, 21 and 37.
    for (int stage : {0, 5, 6, 10, 11, 20, 21, 36, 37}) {
        instance<GameMgr>().tollgateID = stage;
        sizes += std::to_string(heroes.seatMax());
    }
    EXPECT_EQ(sizes, "112233445");
}
