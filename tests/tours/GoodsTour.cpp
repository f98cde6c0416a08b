/*
 * Walks through the dialogs that show one item, one hero's seat or better equipment, and checks
 * what their buttons offer, refuse and change. Goods are given or taken on the server's side
 * through account(), and the checks then read the client's texts, tips and data, so both ends have
 * to agree. Each test prepares the account before it enters, and shares its taps and lookups with
 * the other goods tours through GoodsSteps.
 */
#include "game/features/goods/GoodsDropList.h"
#include "game/features/goods/ObtainHeroAnimation.h"
#include "game/player/GameMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Forging.h"
#include "game/widgets/ItemInfo.h"
#include "game/widgets/NewEquipRender.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/GoodsSteps.h"

class GoodsTour : public GoodsSteps {
protected:
    // The type must be in the goods table, since the row found is dereferenced at once.
    static const Goods& row(int type) { return *Goods::goods().getValue(type); }
    // The point lies in the stage's corner, outside the dialog's panel, so the tap closes what is
    // on top.
    void tapBeside() {
        application().stage()->tap({4, 4});
        wait(0.6);
    }
    // Opens the dialog with the player's widget of this type, whereas ItemInfo::show takes a row
    // of the goods table.
    void inspect(int type) {
        dialogs().open(Screen::itemInfo, WidgetData::getWidgetByType(type));
        wait(0.6);
    }
};

TEST_F(GoodsTour, showsAnItemAsItsOpenerAsksAndForgesIt) {
    // Starting from none makes the later counts exact, and leaves no 145 to sell.
    for (int material : {132, 137, 145})
        account().take(material, account().have(material));
    enterAdvanced();
    ItemInfo::show(row(RewardKind::diamonds));
    wait(0.6);
    picture("money");
    EXPECT_FALSE(isSeen("view_goodsInfo,btn_ok") || isSeen("view_goodsInfo,view_price"));
    tapBeside();
    ItemInfo::show(row(101045));
    wait(0.6);
    picture("looked-at");
    EXPECT_FALSE(find("view_forge"));
    tapBeside();

    // The same button refuses for two reasons: 121 cannot be sold, and 145 is not owned.
    for (auto [type, refusal] : {std::pair{121, "cantSell"}, {145, "notGet_goods"}}) {
        ItemInfo::showSources(row(type));
        wait(0.6);
        if (type == 121) picture("drops");
        tapAndWait("view_goodsInfo,btn_ok");
        EXPECT_EQ(shownTip(), said(refusal));
        tapBeside();
    }
    // Both refusals came from the client, so no sale was asked of the server.
    EXPECT_TRUE(sent("COversellItem").empty());
    wait(2);
    inspect(503);
    EXPECT_TRUE(isSeen("view_goodsInfo,btn_Swallow"));
    picture("orb");
    tapBeside();

    // No blacksmith is open, yet counts follow and refusals are told.
    inspect(101030);
    picture("recipe");
    tapAndWait("view_forge,btn_ok");
    EXPECT_EQ(shownTip(), said("NOT_ENOUGH"));
    account().give(137, 12);
    account().give(132, 8);
    wait(0.2);
    EXPECT_EQ(text("view_forge,list_equip,1,txt_name"), "12 / 6");
    // The server refuses with code 3 this once. The handler is taken off below so that the next
    // try can succeed.
    server->answerWith(13012, [](sandbox::Exchange& now) { now.code(3); });
    tapAndWait("view_forge,btn_ok");
    EXPECT_EQ(shownTip(), said("packFulls"));
    server->answerWith(13012, {});
    doubleTap("view_forge,btn_ok");
    wait(0.6);
    // A double tap forges once: one piece joins the one already owned, and six of the twelve
    // materials are used. A second forging would have left "0 / 6".
    EXPECT_EQ(WidgetData::countByType(101030), 2);
    EXPECT_EQ(text("view_forge,list_equip,1,txt_name"), "6 / 6");
    wait(2);
    // Forging equipment must not bring up the hero's animation, which only the card below does.
    EXPECT_FALSE(ObtainHeroAnimation::shown());
    tapAndWait("view_forge,list_equip,1");
    picture("material");
    EXPECT_FALSE(isSeen("view_forge,btn_ok"));
    tapBeside();

    // Any card of this sort will do, so the first in the table is taken instead of a fixed type.
    int card = ForgeData::getGoodsListBySort(5).at(0)->type;
    auto heroes = instance<HeroDataMgr>().hash.values().size();
    account().give(card, 40);
    wait(0.2);
    inspect(card);
    tap("view_forge,btn_ok");
    ASSERT_TRUE(waitFor(ObtainHeroAnimation::shown));
    wait(1);
    picture("hero");
    EXPECT_EQ(instance<HeroDataMgr>().hash.values().size(), heroes + 1);
    tapBeside();
    EXPECT_FALSE(ObtainHeroAnimation::shown());
    EXPECT_TRUE(dialogs().isShow(Screen::itemInfo)) << "the tap was the card's alone";
}

TEST_F(GoodsTour, oneButtonServesTheFifthSeat) {
    account().give(121030, 1);
    account().heroes[0]["level"] = 45;
    for (int material : {138, 133})
        account().give(material, 20);
    enterAdvanced(1024, 768);
    auto hero = instance<HeroDataMgr>().hash.getValue(account().heroes[0]["id"].get<int>());
    // Reads the seat anew at each call, with 0 for an empty one, so it follows every change made
    // by the button.
    auto worn = [&] { return hero->seat5 ? WidgetData::hash().getValue(hero->seat5)->type : 0; };
    // The caption is checked before the tap, because it tells which of its actions the one button
    // will do now.
    auto press = [&](const char* caption) {
        EXPECT_EQ(control<Button>("view_goodsInfo,btn_ok").text(), said(caption));
        tapAndWait("view_goodsInfo,btn_ok");
    };
    dialogs().open(Screen::equipOrForge, hero);
    wait(1);
    picture("seat");
    // The hero comes in wearing 121015, so the button first offers to take it off.
    press("noreplceNull");
    EXPECT_EQ(worn(), 0);
    press("EQUIP");
    EXPECT_EQ(worn(), 121015);
    tapAndWait("list_goods,list_equip,1");
    press("replace");
    EXPECT_EQ(worn(), 121030);

    tapAndWait("list_goods,list_equip,2");
    press("forge");
    wait(2);
    picture("seat-forge");
    tapAndWait("view_forge,btn_ok");
    // Once forged the piece is owned, so the same row now offers to replace instead of to forge.
    tapAndWait("list_goods,list_equip,2");
    press("replace");
    EXPECT_EQ(worn(), 121045);
}

TEST_F(GoodsTour, betterEquipmentTellsWhereItIsWon) {
    account().base["tollgateid"] = 30;
    enterAdvanced(2340, 1080);
    // Opens the dialog for swords at this level and returns the types in the order listed, which
    // the row numbers below depend on.
    auto swordsFor = [&](int level) {
        auto wish = create<GetGoodsRow>();
        wish->type = 1;
        wish->level = level;
        dialogs().open(Screen::betterEquipment, Value::List{wish});
        wait(1);
        std::vector<int> listed;
        for (auto& piece : control<List>("list_goods,list_equip").data())
            listed.push_back(piece.object<Goods>()->type);
        return listed;
    };
    EXPECT_EQ(swordsFor(1), std::vector{101001});
    EXPECT_TRUE(isSeen("view_drop,list_equip,0")) << "a beginner's sword is won, not forged";
    dialogs().closeAllDialog();
    EXPECT_EQ(swordsFor(50), (std::vector{101045, 101030, 101015, 101001, 201050}));
    picture("better");
    // The ladder's sword, 201050, is last of the five. The list is scrolled first so that its row
    // can be tapped.
    auto chooseTheLaddersSword = [&] {
        control<List>("list_goods,list_equip").scrollToItem(4);
        wait(0.1);
        tapAndWait("list_goods,list_equip,4");
    };
    chooseTheLaddersSword();
    picture("ladder");

    control<List>("list_goods,list_equip").scrollToItem(0);
    wait(0.1);
    tapAndWait("list_goods,list_equip,0");
    tapAndWait("view_forge,list_equip,0");
    ASSERT_EQ(text("view_forge,view_drop,list_drop,0,txt_isOpen"), said("tollgate_close"));
    // A place that is still closed answers with a tip and does not lead there.
    tapAndWait("view_forge,view_drop,list_drop,0");
    EXPECT_TRUE(shownTip().starts_with(said("onOpen") + "  "));
    picture("closed");

    tapAndWait("list_goods,list_equip,2");
    tapAndWait("view_forge,list_equip,0");
    // The finger goes down and up on an entry that would lead away, but moves 30 in between, so it
    // must count as scrolling.
    drag("view_forge,view_drop,list_drop,0", 0, 30);
    wait(1);
    EXPECT_TRUE(dialogs().isShow(Screen::betterEquipment)) << "a swipe leads nowhere";

    chooseTheLaddersSword();
    tapAndWait("view_drop,list_equip,0");
    wait(1);
    EXPECT_TRUE(dialogs().isShow(Screen::ladder));
    dialogs().closeAllDialog();

    // From above a defeat the way leads back to the city, and not to that defeat.
    loseEveryBattle();
    // The way back is taken here, while the city is still the scene.
    GameMessage::gotoTollgateData(1, WayBack::here());
    startBattle();
    watchBattle();
    // Opens the item above the lost battle's dialog, which is the case in question.
    ItemInfo::showSources(row(121));
    wait(0.6);
    tap("view_drop,list_equip,0");
    fight();
    // After the second fight the item is open again, now over the city, and the first defeat has
    // not come back with it.
    ASSERT_TRUE(waitForDialog(Screen::itemInfo));
    EXPECT_TRUE(scenes().isScene(Screen::city));
    EXPECT_FALSE(dialogs().isShow(Screen::battleLost));
}
