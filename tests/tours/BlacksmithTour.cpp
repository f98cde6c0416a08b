/*
 * Plays through the blacksmith's screen as a user would, by taps and drags on named controls, and
 * checks texts, tips, sent messages and player data against a sandbox server. A test first shapes
 * the server's account, then enters the city and opens the screen, and from there works tab by
 * tab: putting on, forging, strengthening and setting orbs. The account is the server's view and
 * the hash tables of heroes and items are the game's, so many steps end by comparing the two.
 * Server answers and random rolls can be replaced in a test, which makes success, failure, refusal
 * and silence repeatable.
 */
#include "game/features/arena/ExchangeEntry.h"
#include "game/features/blacksmith/BlacksmithDlg.h"
#include "game/framework/Guide.h"
#include "game/framework/StringUtil.h"
#include "game/player/Feature.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Forging.h"
#include "game/widgets/NewEquipRender.h"
#include "game/widgets/RollTips.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/GoodsSteps.h"

// The tests share no state: SetUp builds the account anew, and a test adds its own goods before it
// calls enter().
class BlacksmithTour : public GoodsSteps {
protected:
    static constexpr int stone = 101, rareStone = 105, attackOrb = 501, betterAttackOrb = 502, lifeOrb = 511;

    // One hero of level 25 who wears a weapon with three sockets, a weaker one beside him, and an empty bag.
    void SetUp() override {
        Tour::SetUp();
        account().heroes = account().equip = account().props = sandbox::Json::array();
        heroId = account().addHero(30018, 11, 3, 25)["id"];
        account().addHero(30007, 12, 1, 2);
        // This must come before the first weaponOfLevel(), which builds the item type from it.
        // With the initial 0 the result would be a weapon of another sort.
        weaponSort = sandbox::findRow("hero", {{"type", 30018}}).number("weapon");
        auto& worn = account().addEquip(weaponOfLevel(15));
        worn["socketsNum"] = 3;
        wornId = worn["id"];
        account().wear(*account().hero(heroId), 1, wornId);
    }
    // The level sits in the last digits and the sort in the thousands, so adding 1000 to a result
    // gives the same level in the next sort, which this hero cannot use.
    int weaponOfLevel(int level) const { return Goods::equipment + 1000 * weaponSort + level; }

    void enter(int width = 960, int height = 640) {
        enterAdvanced(width, height);
        visitHouse("effcet_hecheng", Screen::blacksmith);
    }
    // The answer is a place in the list as it stands now. Ask again after goods come or go,
    // because the rows may have moved.
    std::string tileOf(int type) const { return rowOfGoods("list_bag", type); }
    // The game works out power by itself and so does the server. A change that reached just one
    // side, such as a lost orb bonus, shows up here as two different numbers.
    void expectAgreement() {
        EXPECT_EQ(hero().getPower(), account().power(*account().hero(heroId)));
        expectMoneyAgrees();
    }
    HeroData& hero() const { return *instance<HeroDataMgr>().hash.getValue(heroId); }
    // Needs a weapon in the first seat: the result is dereferenced at once, so this cannot be
    // called after the weapon has been taken off.
    WidgetData& worn() const { return *WidgetData::hash().getValue(hero().seat1); }
    static BlacksmithDlg& blacksmith() { return *dialogs().getDlg<BlacksmithDlg>(); }

    int heroId = 0, wornId = 0, weaponSort = 0;
};

// The bag gets four spares by type and one built by hand. Two of them are of other sorts, which
// leaves levels 30, 15 and 1, plus the last entry that leads to more: four rows.
TEST_F(BlacksmithTour, comparesPutsOnAndTakesOff) {
    for (int type : {weaponOfLevel(1), weaponOfLevel(30), weaponOfLevel(15) + 1000, 113015})
        account().give(type, 1);
    auto& better = account().addEquip(weaponOfLevel(15));
    // The same type as the worn weapon but 30 stronger, so the comparison must use the values of
    // the single item and not those of its type.
    better["attack"] = better["attack"].get<int>() + 30;
    int betterId = better["id"];
    enter();

    // Only his kind of weapon, the best first, and the way to more at the end.
    ASSERT_EQ(blacksmith().list_bag->length(), 4);
    EXPECT_EQ(text("list_bag,0,txt_needLevel"), "lv 30");
    EXPECT_EQ(text("list_bag,3,txt_get"), said("get_goods"));
    // With nothing picked, the button offers to take off what he wears. A pick turns it into
    // putting on.
    EXPECT_EQ(text("btn_click"), said("noreplceNull"));
    EXPECT_FALSE(find("txt_money")->visible);
    picture("opened");

    tapAndWait("list_bag,0");
    picture("compared");
    // The weapon asks for level 30 and the hero has 25, so the tip names the level and no message
    // leaves. The count of two at the end relies on that.
    tapAndWait("btn_click");
    EXPECT_EQ(shownTip(), said("needLevel") + "30");
    tapAndWait("list_bag,2");
    EXPECT_TRUE(text("view,txt_attackAdd").starts_with("-"));
    tapAndWait("list_bag,1");
    EXPECT_EQ(text("view,txt_attackAdd"), "+ 30");
    EXPECT_EQ(text("view,txt_hpAdd"), "");

    int attack = hero().attack;
    // The first tap puts the weapon on and clears the pick, after which the same button means
    // taking off. Without a guard the second tap would undo the first.
    doubleTap("btn_click");
    wait(0.6);
    EXPECT_EQ(hero().attack, attack + 30) << "The second half of a double tap must not take it off again";
    expectAgreement();
    tapAndWait("btn_click");
    EXPECT_EQ(text("view,txt_attack"), "0");
    expectAgreement();
    EXPECT_NE(text("btn_click"), said("noreplceNull")) << "nothing is left to take off";
    tapAndWait("btn_click");
    EXPECT_EQ(shownTip(), said("SELECED_EQUIP"));
    picture("free-slot");

    auto changes = sent("CSetEquip");
    ASSERT_EQ(changes.size(), 2u);
    EXPECT_EQ(changes[0]["aotoEquipVO"][0]["equipID"], betterId);
    // An item id of 0 tells the server to empty the seat.
    EXPECT_EQ(changes[1]["aotoEquipVO"][0]["equipID"], 0);
}

TEST_F(BlacksmithTour, listsWhatWasBoughtOnTheWayToMore) {
    // A type from the exchange, beyond the ordinary weapons of level 50. The hero is raised to 50
    // below, or he could not put it on.
    const int wanted = weaponOfLevel(50) + 100000;
    (*account().hero(heroId))["level"] = 50;
    account().honor = 5000;
    enter();
    auto tapEntry = [this](std::string_view list, int place) {
        // An entry outside the visible part of the list cannot be tapped, so the list scrolls
        // first and gets time to settle.
        control<List>(list).scrollToItem(place);
        wait(0.6);
        tapAndWait(fmt::format("{},{}", list, place));
    };
    // He has no spare weapon, so the way to more is the only entry and stands at 0.
    tapAndWait("list_bag,0");
    tapEntry("list_goods,list_equip", control<List>("list_goods,list_equip").length() - 1);
    tapAndWait("view_drop,list_equip,1");
    ASSERT_TRUE(waitForDialog(Screen::ladder));
    wait(0.5);
    auto& offers = control<List>("list_exchange").data();
    int place = 0;
    // Looked up by type, so that the order of the offers does not matter.
    while (offers.at(size_t(place)).object<ExchangeEntry>()->widget->type != wanted)
        ++place;
    tapEntry("list_exchange", place);
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_EQ(shownTip(), said("convertSuccess"));
    tapAndWait("btn_close");
    application().stage()->tap({4, 4});
    wait(0.6);
    picture("bought");
    tapAndWait(rowOfGoods("list_bag", wanted));
    tapAndWait("btn_click");
    EXPECT_EQ(worn().type, wanted);
    expectAgreement();
}

TEST_F(BlacksmithTour, aSwipePicksNothingAndAPickOutlastsIt) {
    // Thirty equal weapons take a tile each, which makes the list long enough to scroll even on
    // this wide screen.
    account().give(weaponOfLevel(1), 30);
    enter(2340, 1080);
    tapAndWait("list_bag,1");
    drag("list_bag", 0, -500);
    wait(2);
    EXPECT_GT(blacksmith().list_bag->verticalPosition(), 300);
    picture("wide");
    drag("list_bag", 0, 1200);
    wait(2);
    // Checks both halves at once: the drags picked no other tile, and tile 1 is still marked after
    // it was scrolled away and back.
    for (int tile = 0; tile < 8; ++tile)
        EXPECT_EQ(find(fmt::format("list_bag,{},tag_selected", tile))->visible, tile == 1) << tile;
}

TEST_F(BlacksmithTour, keepsItsPlaceAndItsLockedTabs) {
    account().base["tollgateid"] = 8;
    account().features[int(Feature::forge)] = 0;
    enter(1024, 768);
    tapAndWait("tabMenu_hero,tab_4");
    EXPECT_FALSE(find("btn_click")->visible);
    EXPECT_TRUE(find("txt_empty")->visible);
    picture("no-orbs");
    tapAndWait("tabMenu_hero,tab_2");
    // The forge is locked by the account's features, so its tab answers with a tip and the screen
    // stays on the orbs.
    EXPECT_EQ(blacksmith().tabMenu_hero->selectedIndex(), BlacksmithDlg::GEM);
    EXPECT_TRUE(instance<RollTips>().parent());

    tapAndWait("list_equip,3");
    tapAndWait("heroList,list_hero,1");
    tapAndWait("heroList,list_hero,2");  // an empty card
    // Taken after the tap on the empty card, which must have changed nothing: it holds the orb
    // tab, the second hero and slot 3.
    Value place = blacksmith().backParam();
    int told = -1;
    instance<ViewDispatcher>().listen(EventType::UPDATE_HERO_INDEX, {&player(), [&](Event& event) { told = event.data.whole(); }},
                                      true);
    tapAndWait("btn_close");
    EXPECT_EQ(told, 1);

    // Meanwhile the other hero has become the stronger one.
    const auto weaker = instance<HeroDataMgr>().byPower().back();
    // So much experience puts him first by power. A place remembered as a row number would now
    // point to the other hero.
    account().learn(*account().hero(weaker->id), 10'000'000);
    wait(0.2);
    ASSERT_EQ(instance<HeroDataMgr>().byPower().front(), weaker);

    struct {
        Value::List parameter;
        int tab;
        Ref<HeroData> hero;
        // The remembered place comes back whole. A number picks the tab, also when it arrives as
        // text, and a missing hero means the strongest. The values 9, -1 and 4 fall back to the
        // first tab, the strongest hero and slot 0, while {0, 1} picks the second in the new
        // order, who is hero().
        int slot;
    } openings[] = {
        {place.list(), BlacksmithTab::inlay, weaker, 3}, {{1}, BlacksmithTab::equip, weaker, 0},
        {{"2"}, BlacksmithTab::strengthen, weaker, 0},   {{9, -1, 4}, BlacksmithTab::equip, weaker, 0},
        {{0, 1}, BlacksmithTab::equip, &hero(), 0},
    };
    for (auto& [parameter, tab, hero, slot] : openings) {
        dialogs().open(Screen::blacksmith, parameter);
        wait(0.2);
        EXPECT_EQ(blacksmith().backParam(), Value(Value::List{tab, hero, slot}));
        tapAndWait("btn_close");
    }
}

TEST_F(BlacksmithTour, forgesWhatItHasTheMaterialsFor) {
    int product = weaponOfLevel(30);
    auto recipe = sandbox::findRow("forge", {{"id", product}});
    auto materials = recipe.groups("materials");
    // One more than needed of each, so a single forging leaves one: enough to show in the count,
    // too little for a second.
    for (auto& material : materials)
        account().give(material[0], material[1] + 1);
    enter();
    tapAndWait("tabMenu_hero,tab_2");
    picture("nothing-picked");
    tapAndWait("btn_click");
    EXPECT_EQ(shownTip(), said("SELECTED_FORAGE_PROP"));
    wait(2);

    tapAndWait(tileOf(product));
    EXPECT_TRUE(find(tileOf(product) + ",tag_fusion")->visible);
    EXPECT_EQ(number("txt_money"), recipe.number("price"));
    picture("recipe");
    int coins = player().coin;
    tap("btn_click");
    wait(0.35);
    picture("forged");
    EXPECT_EQ(WidgetData::countByType(product), 1);
    EXPECT_EQ(player().coin, coins - recipe.number("price"));
    EXPECT_EQ(text("view,list_equip,0,txt_count"), fmt::format("1 / {}", materials[0][1]));
    EXPECT_FALSE(find(tileOf(product) + ",tag_fusion")->visible);
    // Forging rebuilds the list, and the pick has to survive that although the mark for "can be
    // forged" goes.
    EXPECT_TRUE(find(tileOf(product) + ",tag_selected")->visible);

    tapAndWait("btn_click");
    EXPECT_EQ(shownTip(), said("NOT_ENOUGH"));
    // The second attempt was stopped by the screen itself, before a message went out.
    EXPECT_EQ(sent("CForge").size(), 1u);
}

TEST_F(BlacksmithTour, strengthensWithThreeStonesAndCoolsDown) {
    account().give(stone, 9);
    account().give(rareStone, 1);
    // The lowest roll lets the strengthening succeed. The refusal test below uses the highest to
    // make it fail.
    server->random = [](int) { return 0; };
    enter();
    tapAndWait("tabMenu_hero,tab_3");
    tapAndWait("btn_click");
    EXPECT_EQ(shownTip(), said("inputStrengthenStone"));
    auto stonesLeft = [&] { return text(tileOf(stone) + ",txt_count"); };
    auto rate = [&] { return number("view,txt_rate"); };

    // Two taps in quick succession count as one, so 9 stones become 8. The two slower taps that
    // follow bring it to 6, with all three grids full.
    tap(tileOf(stone));
    tapAndWait(tileOf(stone));  // a bounce of the finger
    EXPECT_EQ(stonesLeft(), "x 8");
    int rateOfOne = rate();
    tapAndWait(tileOf(stone));
    tapAndWait(tileOf(stone));
    EXPECT_EQ(stonesLeft(), "x 6");
    EXPECT_GT(rate(), rateOfOne);
    tapAndWait(tileOf(stone));
    EXPECT_EQ(shownTip(), said("STRENTHEN_STONE_FULL"));
    // The first tap returns the stone, from 6 to 7. The second finds the grid empty and must not
    // return another.
    tapAndWait("view,grid1");
    tapAndWait("view,grid1");
    EXPECT_EQ(stonesLeft(), "x 7");
    tapAndWait(tileOf(rareStone));
    EXPECT_EQ(rate(), 100);
    account().give(stone, 2);  // a letter brings some while he chooses
    wait(0.2);
    // The count shows what is left beside the chosen ones: 7 and the 2 new make 9, while two
    // stones and the rare one stay in the grids.
    EXPECT_EQ(stonesLeft(), "x 9");
    EXPECT_EQ(rate(), 100) << "those that were chosen stay";
    wait(1);
    picture("stones");

    // The preview reads "+ N", and cutting two characters leaves the number. Both it and the price
    // must be read before the tap, which replaces them.
    int attack = worn().attack + std::stoi(text("view,txt_attack").substr(2));
    int coins = player().coin - number("txt_money");
    tap("btn_click");
    wait(0.3);
    picture("strengthened");
    ASSERT_EQ(sent("CStrengthen").size(), 1u);
    // The rare stone was added after the middle grid had been emptied, and still goes out as the
    // third.
    EXPECT_EQ(sent("CStrengthen")[0]["enId3"], rareStone);
    EXPECT_EQ(worn().attack, attack);
    EXPECT_EQ(player().coin, coins);
    EXPECT_EQ(text("list_equip,0,txt_level"), "+ 1");
    EXPECT_EQ(stonesLeft(), "x 9");
    expectAgreement();

    // The time and its price belong to this item alone.
    wait(3);
    // A bit over three seconds have passed since the tap, so a minute has run down to 57.
    EXPECT_EQ(text("view,txt_time"), "0 : 57");
    picture("cooling");
    tapAndWait("list_equip,1");
    EXPECT_EQ(text("view,txt_time"), "");
    EXPECT_FALSE(find("txt_diamond")->visible);
    tapAndWait("list_equip,0");
    tapAndWait(tileOf(stone));
    // The price of haste is on the screen only while the item cools, and it is read before the tap
    // because a success changes it.
    int diamonds = player().diamond - number("txt_diamond");
    tapAndWait("btn_click");
    EXPECT_EQ(worn().level, 2);
    EXPECT_EQ(player().diamond, diamonds);

    // The last second still has its price.
    ASSERT_TRUE(waitFor([&] { return text("view,txt_time") == "0 : 1"; }, 130));
    diamonds = player().diamond - number("txt_diamond");
    tap(tileOf(stone));
    wait(0.5);
    tapAndWait("btn_click");
    EXPECT_EQ(worn().level, 3);
    EXPECT_EQ(player().diamond, diamonds);
    wait(61);
    EXPECT_EQ(text("view,txt_time"), "");
    EXPECT_FALSE(find("txt_diamond")->visible);

    tapAndWait("view,strengthen_grid");
    picture("card");
    EXPECT_EQ(text("view_goodsInfo,grid,txt_strengthen"), "+3");
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_EQ(shownTip(), said("cantSell"));
}

TEST_F(BlacksmithTour, paysForNoHasteThatItDoesNotShow) {
    account().give(stone, 9);
    server->random = [](int) { return 0; };
    enter();
    tapAndWait("tabMenu_hero,tab_3");
    // A hidden price counts as 0, so any diamonds taken without notice make the comparison fail.
    auto expectToPayWhatIsShown = [&](int level) {
        int diamonds = player().diamond - (isSeen("txt_diamond") ? number("txt_diamond") : 0);
        tapAndWait(tileOf(stone));
        tapAndWait("btn_click");
        EXPECT_EQ(player().diamond, diamonds);
        EXPECT_EQ(worn().level, level);
    };
    expectToPayWhatIsShown(1);

    // On a slow line the screen does not hear how long each item still cools.
    server->answerWith(CStrengthenCD::CMD, [](sandbox::Exchange&) {});
    tapAndWait("list_equip,1");
    tapAndWait("list_equip,0");
    expectToPayWhatIsShown(2);
    // The server refuses this one: the level stays at 2, the tip says why, and still nothing is
    // paid beyond what was shown.
    expectToPayWhatIsShown(2);
    EXPECT_EQ(shownTip(), said("strengthenTired"));
}

TEST_F(BlacksmithTour, aRefusalGivesTheStonesBackAndAFailureDoesNot) {
    account().give(stone, 5);
    (*account().find(account().equip, wornId))["level"] = 14;
    enter();
    tapAndWait("tabMenu_hero,tab_3");
    auto attempt = [&] {
        tapAndWait(tileOf(stone));
        tapAndWait("btn_click");
        return text(tileOf(stone) + ",txt_count");
    };
    // A reply with a code other than success. The server has taken nothing, so the stone must
    // return from the grid to the count of 5.
    server->answerWith(CStrengthen::CMD, [&](sandbox::Exchange& now) { now.reply({{"code", 3}, {"equid", wornId}}); });
    EXPECT_EQ(attempt(), "x 5");
    EXPECT_EQ(shownTip(), said("strengthenTired"));

    // An empty function puts the server's own answer back in place.
    server->answerWith(CStrengthen::CMD, {});
    account().give(stone, 1);
    tapAndWait("list_equip,1");
    tapAndWait("list_equip,0");
    tapAndWait(tileOf(stone));
    // The stone is taken on the server but the reply never arrives. Of 6 stones 5 remain, and the
    // screen must learn that from the goods and not put the chosen one back.
    tapAndLoseTheReply("btn_click", [&] { account().take(stone, 1); });
    EXPECT_EQ(text(tileOf(stone) + ",txt_count"), "x 5");
    EXPECT_FALSE(isSeen("view,grid0,ico_goods")) << "The stone is spent";

    server->random = [](int limit) { return limit - 1; };
    account().give(stone, 2);
    using Tells = sandbox::Server::Tells;
    const struct {
        Tells tells;
        const char *stones, *level;
    } failures[] = {{Tells::whatIsNeeded, "x 6", "+ 13"}, {Tells::allBeforeReply, "x 5", "+ 12"}};
    for (auto& [tells, stones, level] : failures) {
        server->tells = tells;
        EXPECT_EQ(attempt(), stones);
        EXPECT_EQ(shownTip(), said("strengthenFail1"));
        EXPECT_EQ(text("list_equip,0,txt_level"), level);
        expectAgreement();
    }

    // Three successes lead from 12 to 15, the top, and from 5 stones to 2. The next attempt cannot
    // even place a stone, so 2 remain.
    server->random = [](int) { return 0; };
    for (int step = 0; step < 3; ++step)
        attempt();
    EXPECT_EQ(shownTip(), said("strengthenMax"));
    EXPECT_EQ(attempt(), "x 2");
    EXPECT_EQ(shownTip(), said("NON_STRENGTHEN"));
    EXPECT_EQ(text("view,txt_attack"), said("blacksmithAtLimit"));
    picture("at-the-top");
}

TEST_F(BlacksmithTour, setsOrbsAndTakesThemOutOnlyWhenConfirmed) {
    for (int type : {attackOrb, attackOrb, betterAttackOrb, lifeOrb, lifeOrb + 4, stone})
        account().give(type, 1);
    // Two orbs of one type differ in level, and the tile found first must be the higher one.
    account().props[0]["level"] = 9;
    account().props[1]["level"] = 10;
    enter();
    tapAndWait("tabMenu_hero,tab_4");
    EXPECT_EQ(text(tileOf(attackOrb) + ",txt_count"), "Lv 10");
    auto inlay = [&](int type) {
        tapAndWait(tileOf(type));
        tapAndWait("btn_ok");
    };

    tapAndWait(tileOf(attackOrb));
    int price = MagicorbsData::hash().getValue(1)->coinCount1;
    EXPECT_NE(text("txt_info").find(amountText(price)), std::string::npos);
    picture("asked");
    // Closing the question is a no: nothing may be sent or paid.
    tapAndWait("btn_close");
    EXPECT_TRUE(sent("CEmbed").empty());

    int coins = player().coin, attack = hero().attack;
    inlay(attackOrb);
    EXPECT_EQ(player().coin, coins - price);
    EXPECT_EQ(text("view,gem0,txt_value"), fmt::format("+ {}", hero().attack - attack));
    // The other orb of this type is still in the bag, but a weapon takes a type once. The better
    // attack orb is another type and may join it.
    tapAndWait(tileOf(attackOrb));
    EXPECT_EQ(shownTip(), said("NOT_SAME_GEM"));
    inlay(betterAttackOrb);
    wait(2);
    picture("two-orbs");
    // One socket is still empty and the other lies beyond the three this weapon has, so neither
    // has anything to take out.
    tapAndWait("view,gem2");
    tapAndWait("view,gem4");
    EXPECT_FALSE(dialogs().isShow(Screen::confirm));
    inlay(lifeOrb);
    tapAndWait(tileOf(attackOrb));
    // This orb would also be a duplicate, but full sockets are reported first.
    EXPECT_EQ(shownTip(), said("GEM_STONE_FULL"));

    server->random = [](int) { return 0; };
    tapAndWait("tabMenu_hero,tab_3");
    tapAndWait(tileOf(stone));
    tapAndWait("btn_click");
    // Strengthening replaces the weapon's values, and the bonus of the three orbs must still be
    // counted on both sides.
    expectAgreement();
    tapAndWait("tabMenu_hero,tab_1");
    wait(2);
    picture("sockets");

    tapAndWait("tabMenu_hero,tab_4");
    tapAndWait("view,gem0");
    tapAndWait("btn_ok");
    EXPECT_EQ(worn().sockets.size(), 2u);
    // The orb comes back with its own level, ahead of the one of level 9 that stayed in the bag.
    EXPECT_EQ(text(tileOf(attackOrb) + ",txt_count"), "Lv 10");
    expectAgreement();
}

TEST_F(BlacksmithTour, showsTheGuideWhereToTap) {
    account().give(stone + 1, 1);
    enter();
    int steps = 0;
    guide().onNext.add({&guide(), [&] { ++steps; }});
    auto follow = [&](std::string_view name) {
        Ref<DisplayObject> target = blacksmith().getGuideDisplay(name);
        // The box is read before the target may be disposed of. A Quad is disposed of here, since
        // it only marks a place, while other targets are live controls of the screen.
        auto box = target->bounds();
        if (dynamic_cast<Quad*>(target.get())) target->dispose();
        // The touch goes through the stage at the middle of the box, so it reaches whatever really
        // lies there, as a finger would.
        for (auto phase : {Touch::began, Touch::ended})
            application().stage()->touch(phase, {box.x + box.w / 2, box.y + box.h / 2});
        wait(0.5);
    };
    // With nothing picked the button would undress the hero, so the screen gives the guide no
    // target.
    EXPECT_FALSE(blacksmith().getGuideDisplay("装备按钮")) << "It would take the weapon off";
    follow("强化标签");
    follow("强化石,1");
    // Each of the two taps has moved the guide on by one step.
    EXPECT_EQ(steps, 2);
    follow("强化按钮");
    EXPECT_EQ(sent("CStrengthen").size(), 1u);
    follow("退出按钮");
    EXPECT_TRUE(dialogs().isEmpty());
}
