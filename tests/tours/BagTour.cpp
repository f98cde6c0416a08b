/*
 * Plays the bag and the shop: turning pages, marking and selling, buying rows of cells, and buying
 * goods. Cells are addressed by their place on the page in view, and a sale moves the later goods
 * forward, so the tests note ids before they act and compare them afterwards. The account on the
 * server is filled first, and the results are read from the dialog, the player and the recorded
 * requests. Several steps tap twice, hold the reply or lose it, to see that a purchase or sale
 * happens once and still reaches the screen.
 */
#include "game/features/bag/PackDlg.h"
#include "game/framework/Guide.h"
#include "game/tables/Forging.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/GoodsSteps.h"

class BagTour : public GoodsSteps {
protected:
    // The index starts again at 0 on each page, so the same path means other goods after a swipe.
    static std::string cell(int index) { return fmt::format("page,{}", index); }
    const PackGrid& cellAt(int index) const { return control<PackGrid>(cell(index)); }
    // Gives 0 for an empty cell.
    int idAt(int index) const { return cellAt(index).data() ? cellAt(index).data()->id : 0; }
    void chooseTab(int index) {
        // The tabs are named from 1 while the tests count from 0: chooseTab(2) taps "tab_3".
        tap(fmt::format("tabs,tab_{}", index + 1));
        wait(0.1);
    }
    // A negative way drags to the left and turns forward. The wait lets the page come to rest
    // before cells are read.
    void swipe(double way) {
        drag("well", way, 0);
        wait(0.8);
    }
    void expectRechargeLeadsAndReturns(std::string_view screen) {
        tapAndWait("Recharge");
        ASSERT_TRUE(dialogs().isShow(Screen::vip));
        EXPECT_TRUE(isSeen("chargeView"));
        tapAndWait("btn_close");
        // Closing the store must bring back the very screen that led there.
        EXPECT_EQ(dialogs().getTopDialog(), dialogs().getDlg(screen));
    }
};

TEST_F(BagTour, turnsPagesAndSellsWhatIsMarked) {
    enterAdvanced();
    // Ten stacks more spread the goods over three pages, which the swipes below walk through.
    for (int type = 131; type <= 140; ++type)
        account().give(type, 7);
    account().give(304, 1);  // a chest, which has no price
    account().addEquip(101030)["level"] = 9;
    // The better piece is added last but expected first, so the order comes from the level and not
    // from the time of adding.
    account().addEquip(101030)["level"] = 10;
    wait(0.2);
    tapAndWait("icon,btn_bag");
    picture("equipment");
    EXPECT_EQ(text("page,0,txt_count"), "+ 10");
    EXPECT_EQ(text("page,1,txt_count"), "+ 9");
    EXPECT_EQ(idAt(7), 0) << "what heroes wear is not shown";

    chooseTab(2);
    int first = idAt(0);
    // Too short a drag to turn the page, so it springs back.
    swipe(-60);
    EXPECT_EQ(idAt(0), first);
    swipe(-300);
    EXPECT_NE(idAt(0), first);
    swipe(-300);
    swipe(-470);  // let go beyond the pager
    EXPECT_EQ(idAt(0), first) << "after the last page comes the first";
    // None of the drags over the cells may count as a tap on one.
    EXPECT_FALSE(dialogs().isShow(Screen::itemInfo));

    tapAndWait("seller,btn_sell");
    tapAndWait(cell(1));
    swipe(300);
    EXPECT_FALSE(isSeen("seller,cancel")) << "turning the page ends the marking";
    swipe(-300);
    // The first press begins the marking and the second sells. With nothing marked, the second
    // press only gives a tip.
    tapAndWait("seller,btn_sell");
    tapAndWait("seller,btn_sell");
    EXPECT_EQ(shownTip(), said("noSelectSellGoods"));
    wait(2);

    // In the order of the taps below, since the request is compared as a list. Cell 2 is tapped
    // twice, which marks and unmarks it, so it is absent here.
    const std::vector<int> marked{idAt(9), idAt(0), idAt(4)};
    int second = idAt(1), coins = player().coin, worth = 0;
    tapAndWait("seller,btn_sell");
    for (int index : {9, 2, 0, 4, 2})
        tap(cell(index));
    // The price is for one piece, so each stack counts with its whole pile. This is worked out
    // before the sale, while the goods still exist.
    for (int id : marked)
        worth += WidgetData::hash().getValue(id)->Price * WidgetData::hash().getValue(id)->pile;
    picture("marked");
    // While goods are marked, this button neither closes the bag nor drops the marks, which the
    // next sale uses.
    tap("btn_close");
    ASSERT_TRUE(dialogs().isShow(Screen::bag));

    server->answerWith(13028, [](sandbox::Exchange& now) { now.code(9); });
    tapAndWait("seller,btn_sell");
    EXPECT_EQ(shownTip(), said("codeError") + "9");
    EXPECT_EQ(idAt(0), first);
    EXPECT_TRUE(isSeen("page,0,mark"));
    server->answerWith(13028, {});
    tap("seller,btn_sell");
    tap("seller,btn_sell");
    wait(0.1);
    picture("flying");
    wait(1.2);
    // One request is the refused one and the other stands for both taps.
    ASSERT_EQ(sent("COversellItem").size(), 2u);
    EXPECT_EQ(sent("COversellItem").back()["ids"], marked);
    EXPECT_EQ(idAt(0), second);
    EXPECT_EQ(player().coin, coins + worth);

    // A sale of which the player hears nothing.
    int fourth = idAt(3);
    tapAndWait("seller,btn_sell");
    tap(cell(3));
    // The server's side of the sale is done by hand while the reply is lost. The bag must find out
    // by itself that the goods have gone, and clear the mark.
    tapAndLoseTheReply("seller,btn_sell", [&] { sandbox::Player::remove(account().props, fourth); });
    EXPECT_NE(idAt(3), fourth);
    EXPECT_FALSE(isSeen("page,3,mark"));

    // One stack through its information.
    tapAndWait(cell(0));
    picture("stack");
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_FALSE(dialogs().isShow(Screen::itemInfo));
    EXPECT_FALSE(WidgetData::hash().getValue(second));
    EXPECT_NE(idAt(0), second);

    chooseTab(1);
    tapAndWait("seller,btn_sell");
    // Searched by id, because the chest's place on the page depends on the other goods.
    auto* chest = control<PackGrids>("page").cellOf(WidgetData::getWidgetByType(304)->id);
    ASSERT_TRUE(chest);
    application().stage()->tap(*chest);
    EXPECT_EQ(shownTip(), said("cantSell"));
    tap(cell(0));
    tapAndWait("seller,cancel");
    // The bag remembers the open tab, here 1, for coming back to it.
    EXPECT_EQ(dialogs().getDlg(Screen::bag)->backParam(), Value(1));
    tapAndWait("btn_close");
    EXPECT_TRUE(dialogs().isEmpty());
}

TEST_F(BagTour, sellsRowsOfCellsAlsoThroughTheGuide) {
    account().base["bagequ"] = 16;
    account().base["bagprop"] = 32;
    for (int type : {211, 521})  // the rest fits on the first page
        account().take(type, account().have(type));
    enterAdvanced(2340, 1080);
    int diamonds = player().diamond, steps = 0;
    // Counts the steps of the guide. The callback holds a reference to a local variable, so it has
    // to be removed before the test ends.
    guide().onNext.add({&guide(), [&] { ++steps; }});
    auto bag = dialogs().open(Screen::bag, Value::List{"0"});
    wait(0.5);
    picture("locked");
    auto* row = bag->getGuideDisplay("背包行,3");
    ASSERT_TRUE(row);
    // Rows have eight cells, so with 16 open the third row starts at cell 16.
    EXPECT_EQ(row->bounds().y, cellAt(16).ground->bounds().y);
    tapAndWait(cell(18));
    EXPECT_EQ(text("txt_info"), replaceFirst(said("okOpenGrid"), "*", "10"));
    picture("offer");
    // Closing the offer must not buy anything.
    tapAndWait("btn_close");
    EXPECT_TRUE(sent("CBags").empty());
    tapAndWait(cell(0));
    EXPECT_TRUE(dialogs().isShow(Screen::itemInfo)) << "a locked cell does not begin the marking";
    picture("item");
    tapAndWait("btn_close");

    // The row belongs to the bag that was asked for, whichever is shown.
    chooseTab(1);
    EXPECT_TRUE(bag->getGuideDisplay("确认按钮"));
    bag->executeGuideFun("购买格子");
    wait(0.5);
    EXPECT_EQ(player().bagequ, 24);
    EXPECT_EQ(player().bagprop, 32);
    EXPECT_EQ(steps, 1);
    // With 24 cells open the third row is no longer for sale, so the guide has nothing to point
    // at.
    EXPECT_FALSE(bag->getGuideDisplay("背包行,3"));
    guide().onNext.removeAll();

    swipe(-200);
    // A page has 24 cells. Of the 32 open ones 8 lie on this second page, so cell 8 is the first
    // locked one.
    EXPECT_TRUE(cellAt(8).isOff());
    tapAndWait(cell(20));
    tapAndWait("btn_ok");
    // Whichever locked cell is tapped, the next row is bought: cells 8 to 15 open, though the tap
    // was on cell 20.
    EXPECT_FALSE(cellAt(15).isOff());
    EXPECT_TRUE(cellAt(16).isOff());
    EXPECT_EQ(player().diamond, diamonds - 10 - 30);
    EXPECT_FALSE(ShowLoader::shown());
    tapAndWait("seller,btn_sell");
    EXPECT_EQ(shownTip(), said("currentPageNogoods"));

    // A row belongs to the player also when the bag has gone before the reply.
    tapAndWait(cell(20));
    // Keeps the reply back until the bag is closed. The purchase must still raise the 40 cells to
    // 48.
    server->held = true;
    tap("btn_ok");
    dialogs().closeAllDialog();
    server->held = false;
    wait(0.3);
    EXPECT_EQ(player().bagprop, 48);

    dialogs().open(Screen::bag);
    wait(0.5);
    expectRechargeLeadsAndReturns(Screen::bag);
}

TEST_F(BagTour, shopSellsForThePriceItShows) {
    enterAdvanced(1024, 768);
    dialogs().open(Screen::shop);
    wait(0.5);
    picture("shop");
    auto& offers = control<List>("list_shop");
    for (auto [tab, count] : {std::pair{2, 9}, {0, int(ShopData::hash().values().size())}, {1, 5}}) {
        chooseTab(tab);
        EXPECT_EQ(offers.length(), count);
    }
    tapAndWait("list_shop,1,goodsIcon");
    // The drag starts on the buy button but must turn the page and buy nothing.
    drag("list_shop,1,buy", -400, 0);
    wait(1);
    EXPECT_EQ(offers.pageIndex(), 1);
    EXPECT_TRUE(sent("CShop").empty());
    expectRechargeLeadsAndReturns(Screen::shop);

    int price = number("list_shop,3,costValue"), stones = WidgetData::pileByType(104);
    // One diamond short of two purchases: the first leaves price - 1, so a second could not be
    // paid.
    account().base["diamond"] = 2 * price - 1;
    wait(0.2);
    // Both taps together may buy only once.
    doubleTap("list_shop,3,buy");
    wait(0.6);
    EXPECT_EQ(player().diamond, price - 1);
    EXPECT_EQ(WidgetData::pileByType(104), stones + 5);
    EXPECT_EQ(shownTip(), said("buySuccess"));
    wait(2);
    picture("shop-poor");
    tapAndWait("list_shop,3,buy");
    EXPECT_EQ(shownTip(), said("diamendNotEnough"));
    // The last attempt was refused for lack of diamonds without asking the server.
    EXPECT_EQ(sent("CShop").size(), 1u);
}
