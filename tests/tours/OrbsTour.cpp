/*
 * Plays the orb screen against the sandbox server: drawing and selling, buying room in the bag,
 * composing, feeding, and tabs that are still locked. Each test stocks the account, enters, taps
 * controls by their paths and compares what is shown with what was sent and with what the server
 * holds. The steps of a test build on one another, since they share the account, the open dialog
 * and the server's answers. An answer set with answerWith stays until an empty one replaces it.
 * Expected sums are worked out before the tap that changes them, and the longer waits let one tip
 * go before the next is read.
 */
#include "game/features/bag/PackGrid.h"
#include "game/features/orbs/MagicOrb.h"
#include "game/features/orbs/OrbGrowth.h"
#include "game/player/Feature.h"
#include "game/widgets/BaseIcon.h"
#include "game/widgets/RollTips.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/GoodsSteps.h"

class OrbsTour : public GoodsSteps {
protected:
    static constexpr int attackOrb = 501, lifeOrb = 511, defenceOrb = 521;  // of grade 1; each grade is one more

    // Emptying the props makes cell numbers depend on nothing but the orbs a test gives. The 40
    // open places are what pagesThroughAFullBagAndBuysARow fills exactly.
    void SetUp() override {
        Tour::SetUp();
        account().props = sandbox::Json::array();
        account().open(BagTab::props, 40);
    }
    // Relies on give putting the new orb last in the props, as level, exp and the returned id all
    // belong to the last entry.
    int addOrb(int type, int level = 1, int exp = 0) {
        account().give(type, 1);
        account().props.back().update({{"level", level}, {"exp", exp}});
        return account().props.back()["id"];
    }
    void enter(int width = 960, int height = 640) {
        enterAdvanced(width, height);
        visitHouse("effcet_magicball_house", Screen::orbs);
    }
    void tapCell(int index) { tapAndWait(fmt::format("bag,list_bag,{}", index)); }

    // What the celebration shows, which is then tapped away.
    std::vector<std::string> takeAward() {
        // Returns an empty list when no celebration is open, so a test can also check that there
        // was none. An entry reads like "504 Lv 1" for a drawn orb and "502 x 1" for a composed
        // one. The tap at the end clears the way for taps on the screen below.
        std::vector<std::string> shown;
        auto award = dialogs().getDlg(Screen::goodsAward);
        if (!award) return shown;
        for (int i = 0; i < award->count(); ++i)
            if (auto* icon = dynamic_cast<BaseIcon*>(&award->at(i)))
                shown.push_back(fmt::format("{} {}", icon->data()->IconId, icon->data()->Num));
        application().stage()->tap(*award);
        wait(0.2);
        return shown;
    }
    void expectAgreement() {
        expectMoneyAgrees();
        // Comparing the two counts works only because SetUp has cleared the props of everything
        // that is not an orb.
        EXPECT_EQ(WidgetData::getMagicBalls().size(), account().props.size());
    }
    bool isOpen(int level) const { return !find(fmt::format("obtainView,rung{},mask", level))->visible; }
    static MagicOrb& orbs() { return *dialogs().getDlg<MagicOrb>(); }
    // Looks the place up at each call, so after a draw, a sale or a meal it gives what stands
    // there now. The index runs through all pages, not just the one in view.
    static GetMagicOrbs& cell(int index) { return *orbs().bag->list_bag->data().at(size_t(index)).object<GetMagicOrbs>(); }
    using Texts = std::vector<std::string>;
};

TEST_F(OrbsTour, climbsTheLadderAndSellsWhatItDrew) {
    server->random = [](int) { return 0; };  // every draw opens the next level
    enter();
    picture("empty");
    tapAndWait("obtainView,sale,btn_sell");
    EXPECT_EQ(shownTip(), said("currentPageNogoods"));
    tapAndWait("obtainView,rung3,btn_draw");
    EXPECT_EQ(shownTip(), said("orbLevelClosed"));
    wait(2);

    // The price is read before the tap and taken off once, so a second draw would show as a
    // difference in coins.
    int coins = player().coin - number("obtainView,rung1,txt_price");
    doubleTap("obtainView,rung1,btn_draw");
    wait(0.6);
    EXPECT_EQ(player().coin, coins) << "A double tap draws once";
    EXPECT_EQ(cell(0).type, attackOrb);
    EXPECT_FALSE(cell(0).animation) << "It has flashed, and does not again";
    EXPECT_TRUE(isOpen(2));

    server->answerWith(CGetMagicOrbs::CMD, [](sandbox::Exchange& now) { now.code(3); });
    tapAndWait("obtainView,btn_automatic");
    EXPECT_EQ(shownTip(), said("ToolPackFull"));
    EXPECT_TRUE(isOpen(2)) << "A refused draw uses nothing up";
    // An empty handler gives the request back to the server's own answer.
    server->answerWith(CGetMagicOrbs::CMD, {});
    wait(2);

    // Each automatic draw takes the highest open rung and uses it up. These two take rungs 2 and 3
    // without a celebration. The next takes rung 4, celebrates its 504 and opens rung 5, which
    // makes four orbs in the bag.
    tapAndWait("obtainView,btn_automatic");
    tap("obtainView,btn_automatic");
    wait(0.3);
    picture("drawn");
    wait(0.2);
    EXPECT_EQ(takeAward(), Texts{});
    EXPECT_FALSE(isOpen(2) || isOpen(3));
    tapAndWait("obtainView,btn_automatic");
    wait(1);
    picture("celebrated");
    EXPECT_EQ(takeAward(), Texts{"504 Lv 1"});
    EXPECT_TRUE(isOpen(5));
    expectAgreement();

    // The sale: nothing ticked, cancelled, left, refused, and at last done.
    auto sell = [&] { tapAndWait("obtainView,sale,btn_sell"); };
    // The button has two meanings: the first tap starts the ticking, the next sells what is
    // ticked. With nothing ticked it only shows a tip.
    sell();
    sell();
    EXPECT_EQ(shownTip(), said("noSelectSellGoods"));
    for (auto wayOut : {"obtainView,sale,cancel", "tabs,tab_3"}) {
        sell();
        tapCell(1);
        tapAndWait(wayOut);
        EXPECT_FALSE(cell(1).selected || cell(1).rock) << wayOut;
    }
    tapAndWait("tabs,tab_1");
    // Coming back to the first tab has not asked for the state of the ladder again.
    EXPECT_EQ(sent("CMagicOrbsState").size(), 1u);
    EXPECT_TRUE(sent("COversellItem").empty());

    server->answerWith(COversellItem::CMD, [](sandbox::Exchange& now) { now.code(9); });
    sell();
    tapCell(0);
    sell();
    EXPECT_EQ(shownTip(), said("codeError") + "9");
    server->answerWith(COversellItem::CMD, {});
    wait(2);

    sell();
    // The second tap on 2 takes its mark away. Cell 0 was ticked for the refused sale, and as the
    // ids below are only those of 1 and 3, that mark has gone too.
    for (int index : {1, 2, 3, 2})
        tapCell(index);
    EXPECT_EQ(text("obtainView,sale,text_over"), said("allOversell"));
    picture("marking");
    // Read before the sale, because the remaining orbs move up. Of four orbs, the one from cell 2
    // is then in cell 1 and cell 2 is empty.
    sandbox::Json ids{cell(1).id, cell(3).id};
    sell();
    EXPECT_EQ(sent("COversellItem").back()["ids"], ids);
    EXPECT_EQ(shownTip(), said("sellOk"));
    EXPECT_EQ(cell(1).type, attackOrb + 1);
    EXPECT_FALSE(cell(2).hasOrb());

    // The lambda puts the orb on the account as the draw would have done, while the client gets no
    // answer. The client has to find the orb by itself.
    tapAndLoseTheReply("obtainView,rung1,btn_draw", [&] { addOrb(attackOrb); });
    EXPECT_TRUE(cell(2).hasOrb());
    expectAgreement();
}

TEST_F(OrbsTour, pagesThroughAFullBagAndBuysARow) {
    addOrb(attackOrb + 4, 9);
    addOrb(attackOrb + 4, 10);
    // Together with the two above this makes 40, a full bag. The orbs run through ten kinds,
    // grades 1 to 4 and levels 1 to 3: for i = 13 the type is 501 + 30 + 1 = 532 and the level 2.
    for (int i = 0; i < 38; ++i)
        addOrb(attackOrb + i % 10 * 10 + i % 4, 1 + i % 3);
    enter(2340, 1080);
    // Given second but shown first: of two orbs of one type the higher level leads. The feeding
    // tab later starts with this orb and finds it at the top.
    EXPECT_EQ(cell(0).level, 10);
    picture("full");
    tapAndWait("obtainView,btn_automatic");
    EXPECT_EQ(shownTip(), said("orbCaps"));
    EXPECT_TRUE(sent("CGetMagicOrbs").empty());

    // Swipes begin on orbs and on locks, and neither tick nor buy.
    tapAndWait("obtainView,sale,btn_sell");
    auto swipe = [&](int index, double way) {
        drag(fmt::format("bag,list_bag,{}", index), way, 0);
        wait(1.2);
    };
    // Two swipes forward and one back, so from page 0 over 1 and 2 to page 1.
    swipe(6, -500);
    swipe(46, -500);
    swipe(49, 500);
    EXPECT_EQ(orbs().bag->list_bag->pageIndex(), 1);
    EXPECT_TRUE(orbs().bag->ticked().empty());
    EXPECT_EQ(dialogs().getTopDialog(), &orbs());
    tapAndWait("obtainView,sale,btn_sell");
    wait(2);

    // A row has 8 places. The 40 open ones are five rows, so the sixth is for sale: cells 40 to 47
    // open and 48 stays locked.
    int diamonds = player().diamond - sandbox::findRow("bags", {{"id", 6}}).number("price");
    tapCell(44);
    picture("row-offered");
    tapAndWait("btn_ok");
    EXPECT_EQ(shownTip(), said("openGrid"));
    EXPECT_EQ(player().diamond, diamonds);
    EXPECT_FALSE(cell(47).gridLock);
    EXPECT_TRUE(cell(48).gridLock);
    EXPECT_EQ(orbs().bag->list_bag->pageIndex(), 1);

    tapAndWait("tabs,tab_3");
    tapAndWait("swallowView,btn_Select");
    EXPECT_EQ(shownTip(), said("Orb_Level_top"));
    wait(2);
    picture("at-the-top");
}

TEST_F(OrbsTour, composesAndCelebratesOnlyWhatWasMade) {
    account().give(attackOrb, 7);
    account().give(lifeOrb + 3, 2);
    account().give(defenceOrb + 3, 2);
    enter(1024, 768);
    tapAndWait("tabs,tab_2");
    auto isReady = [&](int index) { return find(fmt::format("compositeView,list_magic,{},ready", index))->visible; };
    EXPECT_TRUE(isReady(0));
    // Seven orbs at hand and four needed. One composition leaves three, which no longer suffice.
    EXPECT_EQ(text("compositeView,txt_Need"), "7/4");
    picture("recipe");

    int diamonds = player().diamond - number("compositeView,txt_Diamond");
    tapAndWait("compositeView,btn_Reform");
    EXPECT_EQ(takeAward(), Texts{"502 x 1"});
    EXPECT_EQ(player().diamond, diamonds);
    EXPECT_EQ(text("compositeView,txt_Need"), "3/4");
    EXPECT_FALSE(isReady(0));
    tapAndWait("compositeView,btn_Reform");
    EXPECT_EQ(shownTip(), said("NOT_ENOUGH"));
    EXPECT_EQ(sent("CForge").size(), 1u);
    wait(2);

    tapAndWait("compositeView,grades,FiveLv");
    tapAndWait("compositeView,list_magic,2");
    EXPECT_EQ(text("compositeView,txt_Rule"), said("Two_magicRule"));
    EXPECT_EQ(text("compositeView,txt_Need"), "2/2");
    picture("best-grade");
    // The first chance gets the highest number and fails, those after it get 0 and succeed. So of
    // the two pairs in the batch the 514s are lost and the 524s become a 525. Both pairs are used
    // up, and only the success is celebrated.
    server->random = [first = true](int limit) mutable { return std::exchange(first, false) ? limit - 1 : 0; };
    tapAndWait("compositeView,btn_batch");
    EXPECT_EQ(sent("CForge").back()["ids"].size(), 2u);
    EXPECT_EQ(takeAward(), Texts{"525 x 1"});
    EXPECT_FALSE(isReady(1) || isReady(2));
    expectAgreement();

    // The recipe beside an orb of the bag warns of the same loss.
    const Texts told{text("compositeView,txt_SuccessRate"), text("compositeView,txt_Prompt"), text("compositeView,txt_Diamond")};
    // The recipe last chosen on the closed screen was the one for this 525, so rate, warning and
    // price have to be the same here.
    dialogs().closeAllDialog();
    dialogs().open(Screen::itemInfo, WidgetData::getWidgetByType(defenceOrb + 4));
    wait(0.6);
    picture("recipe-in-the-bag");
    const std::string recipe = "view_forge,view_recipe,orbPrice,";
    EXPECT_EQ((Texts{text(recipe + "txt_SuccessRate"), text(recipe + "txt_Prompt"), text(recipe + "txt_price")}), told);
}

TEST_F(OrbsTour, showsAllThatWasComposedAtOnce) {
    constexpr int kinds = 10, grades = 10, needed = 4;
    // Room for the 40 orbs that go in and the ten that come out.
    account().open(BagTab::props, kinds * needed + kinds);
    for (int kind = 0; kind < kinds; ++kind)
        account().give(attackOrb + kind * grades, needed);
    server->random = [](int) { return 0; };
    enter();
    tapAndWait("tabs,tab_2");
    tapAndWait("compositeView,btn_batch");
    wait(0.5);
    picture("all-kinds");
    EXPECT_EQ(takeAward().size(), size_t(kinds));
}

TEST_F(OrbsTour, feedsAnOrbToTheLevelItPromised) {
    addOrb(defenceOrb + 4);
    int fedId = addOrb(attackOrb + 1, 1, 30);
    addOrb(lifeOrb, 4);
    addOrb(lifeOrb, 3);
    enterAdvanced();
    dialogs().open(Screen::bag, 1);
    wait(0.3);
    tapAndWait("page,1");
    tapAndWait("view_goodsInfo,btn_Swallow");
    EXPECT_EQ(orbs().bag->focusId(), fedId);
    EXPECT_EQ(text("swallowView,target,text_currentExp"), "30 ( + 0 )  / 40");
    picture("target");

    // The bars of quality 2 take 40, 160, 360, … and all nine 11400.
    const struct {
        int food, level, own, added;
        bool isBeyond;
    } growths[] = {{9, 1, 30, 9, false},
                   {10, 2, 0, 0, false},
                   {200, 3, 0, 30, false},
                   {11370, 9, 0, 3240, false},
                   {11371, 9, 0, 3241, true}};
    // The orb starts at level 1 with 30 of 40. Food of 9 stays within that bar, while 10 fills it
    // exactly and gives level 2 with nothing over. With 200 there are 230 in all: 40 and 160 go
    // into two bars and 30 remain at level 3. As soon as a level is gained, own is 0. At 11370 the
    // sum is 11400 and the ninth bar is full with 3240; one more is beyond.
    for (auto& [food, level, own, added, isBeyond] : growths) {
        auto growth = OrbGrowth::of(1, 2, 30, food);
        EXPECT_EQ(std::tie(growth.level, growth.own, growth.added, growth.isBeyond), std::tie(level, own, added, isBeyond))
            << food;
    }

    tapAndWait("swallowView,btn_Select");
    tapAndWait("swallowView,btn_Fix");
    EXPECT_EQ(shownTip(), said("noSelectfixEngulfMagic"));
    tapAndWait("swallowView,btn_Select");
    // Cell 1 is the orb being fed, which cannot be its own food.
    tapCell(1);
    EXPECT_EQ(shownTip(), said("onCannotSwallow"));
    // Cell 0 is ticked and unticked, so the two orbs of type 511 are eaten and the 525 must still
    // be there afterwards.
    for (int index : {0, 2, 3, 0})
        tapCell(index);
    picture("choosing");
    auto promised = text("swallowView,target,text_Lv2");
    const auto meal = text("swallowView,target,text_currentExp");
    const std::string left = "0 ( + ";  // of what it had
    EXPECT_TRUE(meal.starts_with(left)) << meal;
    int coins = player().coin - number("swallowView,text_money");
    tapAndWait("swallowView,btn_Fix");
    EXPECT_EQ(takeAward(), Texts{"502 Lv 3"});
    EXPECT_EQ(text("swallowView,target,frame,txt_note"), promised);
    // What was promised as added has to be the orb's own once it is fed. From "0 ( + 30 )  / 360"
    // this cuts out "30", and the text must then start with "30 ( + 0 )".
    const auto added = meal.substr(left.size(), meal.find(" )") - left.size());
    EXPECT_TRUE(text("swallowView,target,text_currentExp").starts_with(added + " ( + 0 )")) << added;
    EXPECT_EQ(player().coin, coins);
    EXPECT_EQ(cell(0).type, defenceOrb + 4);
    expectAgreement();

    // The screens below have followed.
    tapAndWait("btn_close");
    EXPECT_EQ(text("view_forge,view_recipe,grid,txt_level"), "3" + said("level"));
    application().stage()->tap({4, 4});
    wait(0.6);
    EXPECT_EQ(text("page,1,txt_count"), "Lv 3");
    // Of four orbs two were eaten, so the bag's third place is empty.
    EXPECT_FALSE(control<PackGrid>("page,2").data());
}

TEST_F(OrbsTour, keepsLockedTabsShutAndLeadsAnEmptyBagToTheLadder) {
    account().base["tollgateid"] = 20;
    // Has to be set before the entry. Tapping the locked second tab must leave the feeding tab
    // selected and raise a tip.
    account().features[int(Feature::orbComposite)] = 0;
    enter();
    tapAndWait("tabs,tab_3");
    picture("nothing-to-feed");
    tapAndWait("tabs,tab_2");
    EXPECT_EQ(orbs().tabs->selectedIndex(), MagicOrb::SWALLOW);
    EXPECT_TRUE(instance<RollTips>().parent());
    tapAndWait("swallowView,btn_addOrb");
    EXPECT_TRUE(orbs().obtainView->visible);
    tapAndWait("btn_close");

    dialogs().open(Screen::orbs, Value::List{1});
    wait(0.3);
    EXPECT_TRUE(orbs().obtainView->visible);
}
