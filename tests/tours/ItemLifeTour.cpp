/*
 * Follows one weapon through the blacksmith, a battle, the orb tower and the bag, and checks after
 * each change that client and server still agree on power and money. The steps build on each
 * other: the powers measured on the way (unarmed, armed, strengthened) are what later steps are
 * compared with. The id that the server gives the forged piece finds the same weapon again when it
 * is worn and when it is sold.
 */
#include "game/features/bag/PackDlg.h"
#include "game/features/blacksmith/BlacksmithDlg.h"
#include "game/player/HeroDataMgr.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/GoodsSteps.h"

// One weapon, from the wish for it to its sale, through every screen that deals with items.
class ItemLifeTour : public GoodsSteps {
protected:
    static constexpr int stone = 101, composedOrb = 502;

    void waitOutCelebration() {
        ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::goodsAward); }));
    }

    // Client and server agree on the hero's power, which is returned, and on the money.
    int powerAfter(std::string_view step) {
        int power = instance<HeroDataMgr>().hash.getValue(heroId)->getPower();
        EXPECT_EQ(power, account().power(*account().hero(heroId))) << step;
        SCOPED_TRACE(step);
        expectMoneyAgrees();
        return power;
    }
    int heroId = 0;
};

TEST_F(ItemLifeTour, aWeaponIsWonForgedImprovedAndSold) {
    server->random = [](int limit) { return limit == 100 ? 20 : 0; };  // blows hit, attempts work, and of several the first comes
    account().props = sandbox::Json::array();
    // One stone is enough, as the weapon is strengthened once.
    account().give(stone, 1);
    for (auto& one : account().heroes)
        one["level"] = 35;
    enterAdvanced();
    visitHouse("effcet_hecheng", Screen::blacksmith);
    auto hero = dialogs().getDlg<BlacksmithDlg>()->currHero();
    heroId = hero->id;
    // Takes off the weapon he came with, so that the next power is that of the hero without one.
    tapAndWait("btn_click");
    int unarmed = powerAfter("the old weapon is off");

    // All that the recipe takes is there, but for one piece of its first material.
    int weapon = Goods::equipment + 1000 * hero->weapon + 30;
    // The comparison counts as 1 for the first row, so of a material needed five times four are
    // given. Forging has to fail once before the missing piece is won.
    auto materials = sandbox::findRow("forge", {{"id", weapon}}).groups("materials");
    for (auto& material : materials)
        account().give(material[0], material[1] - (material == materials.front()));
    tapAndWait(fmt::format("list_bag,{}", control<List>("list_bag").length() - 1));
    wait(0.5);
    tapAndWait(rowOfGoods("list_goods,list_equip", weapon));
    tapAndWait("view_forge,btn_ok");
    EXPECT_EQ(shownTip(), said("NOT_ENOUGH"));
    tapAndWait("view_forge,list_equip,0");
    tap("view_forge,view_drop,list_drop,0");
    ASSERT_TRUE(fight());
    ASSERT_TRUE(waitForDialog(Screen::betterEquipment));
    wait(2);
    picture("back-from-the-stage");
    // Measured again, because the battle may have changed the hero himself; the value from before
    // would no longer fit the checks below.
    unarmed = powerAfter("the battle has taught him");

    tapAndWait("view_forge,btn_ok");
    // The newest piece is the last in the server's list. Its id tells it from others of the same
    // type.
    ASSERT_EQ(account().equip.back()["type"], weapon);
    int id = account().equip.back()["id"];
    wait(1);
    application().stage()->tap({4, 4});
    wait(0.6);
    tapAndWait(rowOfGoods("list_bag", weapon, id));
    tapAndWait("btn_click");
    int armed = powerAfter("worn");
    EXPECT_GT(armed, unarmed);

    tapAndWait("tabMenu_hero,tab_3");
    tapAndWait(rowOfGoods("list_bag", stone));
    tapAndWait("btn_click");
    int strengthened = powerAfter("strengthened");
    EXPECT_GT(strengthened, armed);
    tapAndWait("btn_close");

    // Of eight orbs four become a better one, which eats the others.
    visitHouse("effcet_magicball_house", Screen::orbs);
    for (int drawn = 0; drawn < 8; ++drawn)
        tapAndWait("obtainView,rung1,btn_draw");
    tapAndWait("tabs,tab_2");
    tapAndWait("compositeView,btn_Reform");
    waitOutCelebration();
    tapAndWait("tabs,tab_3");
    tapAndWait("swallowView,btn_Select");
    // Four of the eight orbs went into the better one, which leaves five in the bag: cell 0 holds
    // the one that grows, cells 1 to 4 the ones it eats.
    for (int cell = 1; cell <= 4; ++cell)
        tapAndWait(fmt::format("bag,list_bag,{}", cell));
    tapAndWait("swallowView,btn_Fix");
    waitOutCelebration();
    EXPECT_EQ(text("bag,list_bag,0,frame,txt_note"), "Lv 2");
    // Kept as text, to be compared with what the blacksmith shows for the same orb once it is set.
    auto orbValue = text("swallowView,target,text_currentProperty");
    tapAndWait("btn_close");

    visitHouse("effcet_hecheng", Screen::blacksmith);
    tapAndWait("tabMenu_hero,tab_4");
    tapAndWait(rowOfGoods("list_bag", composedOrb));
    tapAndWait("btn_ok");
    EXPECT_EQ(text("view,gem0,txt_value"), "+ " + orbValue);
    EXPECT_GT(powerAfter("the orb is set"), strengthened);
    wait(2);
    picture("at-its-best");

    tapAndWait("tabMenu_hero,tab_1");
    tapAndWait("btn_click");
    // Exactly the earlier value: the stone and the orb have strengthened the weapon, and leave the
    // hero together with it.
    EXPECT_EQ(powerAfter("taken off"), unarmed);
    tapAndWait("btn_close");

    // Worked out before the sale, from the price in the goods table, so that the client's coins
    // can be checked against it afterwards.
    int coins = player().coin + Goods::goods().getValue(weapon)->Price;
    tapAndWait("icon,btn_bag");
    // Empty cells are passed over. The loop ends at the piece with the right id, or where the page
    // has no further cell.
    for (int cell = 0; auto* grid = dynamic_cast<PackGrid*>(find(fmt::format("page,{}", cell))); ++cell) {
        if (!grid->data() || grid->data()->id != id) continue;
        tapAndWait(fmt::format("page,{}", cell));
        break;
    }
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_FALSE(WidgetData::hash().getValue(id));
    EXPECT_EQ(player().coin, coins);
    EXPECT_EQ(powerAfter("sold"), unarmed);
}
