/*
 * Plays the arena dialog tab by tab: challenges, the exchange of honor, reports and bounties, and
 * ranks. A test usually prepares the account on the server first, with rivals, fights of the day
 * or points, and then opens the arena, fights and compares the texts with what the server
 * recorded. Each way back from a fight goes through awaitArena, because the dialog can be there
 * before its data is. An answer set for a command stays in force until another one, or an empty
 * one, replaces it, so its place among the steps matters.
 */
#include "engine/core/Clock.h"
#include "game/features/arena/ArenaDlg.h"
#include "game/framework/Services.h"
#include "game/protocol/Pvp.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Population.h"
#include "tests/tours/GoodsSteps.h"

namespace {

using sandbox::Json;

class ArenaTour : public GoodsSteps {
protected:
    // The arena is reached through the game master's dialog, which a key combination opens.
    void openArena() {
        press(SDLK_g, KMOD_CTRL | KMOD_SHIFT);
        ASSERT_TRUE(waitForDialog(Screen::gameMaster));
        wait(0.3);
        tap("btn_arena");
        awaitArena();
    }
    void awaitArena() {
        // The dialog alone is not enough: while the loader is shown, the data is still on its way.
        ASSERT_TRUE(waitFor([] { return dialogs().isShow(Screen::arena) && !ShowLoader::shown(); }));
        wait(0.3);
    }
    void chooseTab(ArenaDlg::Tab tab) {
        // The button is taken from the menu by the tab's enum value, so no path has to be kept in
        // step with the order of the tabs.
        application().stage()->tap(*dialogs().getDlg<ArenaDlg>()->menu->tabBtns()[tab]);
        wait(0.4);
    }
    int rowsOf(std::string_view path) { return control<List>(path).length(); }
    void answer(int command, Json fields) {
        // The fields are captured by value, since the handler runs long after this call has
        // returned.
        server->answerWith(command, [fields](sandbox::Exchange& now) { now.reply(fields); });
    }
    // The fight is decided by who stands there, as any other.
    void placeRival(size_t place, int order) {
        // The order picks a rival from the server's population; the account only keeps a short
        // record of him, not yet beaten.
        const sandbox::Player& rival = sandbox::rivalAt(order);
        account().rivals[place] = {{"id", rival.id}, {"name", rival.name()}, {"picture", rival.base["picture"]}, {"beat", 0}};
    }
    // Leaves the result on screen, so that the caller can check it and choose between fighting
    // again and leaving.
    void fightToTheResult() {
        startBattle();
        watchBattle();
        wait(2);
        dialogs().deleteDlgByClass(Screen::tasks);  // finished tasks show themselves after a victory
        wait(4);                                    // and an achievement covers the buttons
    }
};

TEST_F(ArenaTour, aBeatenRowPaysOnceAndChallengesAreBought) {
    for (size_t place = 0; place < 8; ++place)
        placeRival(place, place < 4 ? int(place) + 1 : int(place) + 111);
    // Places 0 to 3 form the first row and 4 to 7 the second. With these three beaten, only rival4
    // of row 2, place 7, is missing for that row's chest. He gets order 7 + 111 = 118 and is meant
    // to lose, while order 1 in row 1 is meant to win.
    for (size_t place : {4u, 5u, 6u})
        account().rivals[place]["beat"] = 1;
    // Ten challenges a day less these 8 leave the 2 that the dialog shows.
    account().today["arenaFights"] = 8;
    account().arenaLevel = 9;
    account().arenaPoints = 450;
    enterAdvanced();
    openArena();
    // The chest stays closed while one rival of its row is unbeaten.
    tap("face,row2,orbBoxButton");
    EXPECT_EQ(shownTip(), said("notUse"));
    tap("face,row2,rival1");
    EXPECT_EQ(shownTip(), said("arenaSuccess"));

    // A fight that is called off costs nothing.
    tap("face,row2,rival4");
    ASSERT_TRUE(waitForDialog(Screen::formation));
    wait(2);
    picture("formation");
    tap("btn_close");
    awaitArena();
    EXPECT_EQ(text("face,dareTxt"), "2");

    // "Again" fights on while challenges are left, and then leads back.
    tap("face,row2,rival4");
    fightToTheResult();
    picture("won");
    EXPECT_EQ(number("honor,amount"), 20);
    tap("btn_replay");
    fightToTheResult();
    // No challenge is left by now, so the same button leads back to the arena, and only two
    // battles have been sent.
    tap("btn_replay");
    awaitArena();
    EXPECT_EQ(sent("CBattle").size(), 2u);
    EXPECT_EQ(text("face,dareTxt"), "0");
    EXPECT_EQ(text("face,row2,rival4,beatTxt"), said("lose"));
    // The two fights have added 20 to the 450 points set above.
    EXPECT_EQ(text("progress,text"), "470/500");
    picture("row-beaten");

    const int honor = player().honor;
    tapAndWait("face,row2,orbBoxButton");
    // The chest fills the rest of the level, and the bar starts again with the goal of the next
    // one.
    EXPECT_EQ(text("progress,text"), "0/550");
    EXPECT_EQ(number("honorTxt"), honor + 50);
    picture("chest");
    tap("face,row2,orbBoxButton");
    EXPECT_EQ(shownTip(), said("alreadyUse"));
    // The second tap was refused without a request, so the one for row 2 remains the only one.
    EXPECT_EQ(sent("CCombat_box"), std::vector<Json>{Json({{"type", 2}})});

    // Who lacks the diamonds for more challenges or for other rivals is led to the store, and comes back to the arena.
    const int diamonds = player().diamond;
    account().take(sandbox::diamonds, diamonds);
    for (auto* offer : {"face,row1,rival1", "face,RefreshButton"}) {
        // Refreshing is free once the countdown has run out. The server's timer and the client's
        // are both set again, so that the second offer also asks for diamonds.
        account().timers["rivals"] = server->seconds() + 600;
        ArenaDareData::get()->setTime(600);
        tapAndWait(offer);
        tapAndWait("btn_ok");
        EXPECT_EQ(shownTip(), said("diamendNotEnough")) << offer;
        ASSERT_TRUE(dialogs().isShow(Screen::vip));
        tapAndWait("btn_close");
        EXPECT_EQ(text("face,dareTxt"), "0");
    }
    // The same amount comes back, which keeps the number remembered above valid for the purchase
    // that follows.
    account().give(sandbox::diamonds, diamonds);

    tapAndWait("face,row1,rival1");
    EXPECT_EQ(text("txt_info"), "挑战次数不足，是否花费5钻石购买？");
    tapAndWait("btn_ok");
    EXPECT_EQ(player().diamond, diamonds - 5);
    // Five diamonds buy five challenges; the lost fight below uses one of them.
    EXPECT_EQ(text("face,dareTxt"), "5");

    tap("face,row1,rival1");
    fightToTheResult();
    ASSERT_TRUE(dialogs().isShow(Screen::battleLost));
    picture("lost");
    leaveResult();
    awaitArena();
    EXPECT_EQ(text("face,dareTxt"), "4") << "the server counts as the client did";
    EXPECT_EQ(text("face,row1,rival1,beatTxt"), "");
    // The opened chest of row 2 must still be marked as used after the fight in the other row.
    EXPECT_EQ(text("face,row2,receiveTxt"), said("alreadyUse"));
}

TEST_F(ArenaTour, refreshesRivalsAndExchangesHonor) {
    // Too little for the weapon at 1,500, and just what the item bought later costs.
    account().honor = 100;
    enterAdvanced();
    openArena();
    picture("rivals");
    const int diamonds = player().diamond;
    tapAndWait("face,RefreshButton");
    EXPECT_EQ(text("txt_info"), "是否花费5钻石立即刷新对手？");
    picture("refresh");
    // The reply holds a single rival whom the server's population does not know. His name has to
    // appear exactly as sent, and the other places have to become empty.
    answer(CArena_refresh::CMD, {{"time", 1}, {"targets", {{{"id", 99}, {"name", "^.99.$"}, {"picture", 1}, {"beat", 0}}}}});
    tapAndWait("btn_ok");
    EXPECT_EQ(text("face,row1,rival1,nameTxt"), "^.99.$") << "no such robot";
    EXPECT_FALSE(isSeen("face,row1,rival2"));
    // An empty handler gives the command back to the server's own logic.
    server->answerWith(CArena_refresh::CMD, {});
    // Ends the countdown, so this refresh asks nothing and the diamonds stay as they were.
    server->skip(600);
    wait(1);
    tapAndWait("face,RefreshButton");
    EXPECT_EQ(shownTip(), said("refreshSuccess"));
    EXPECT_TRUE(isSeen("face,row2,rival4"));
    EXPECT_EQ(player().diamond, diamonds);

    answer(CArena_refresh::CMD, {{"code", 130}});
    tapAndWait("face,RefreshButton");
    tapAndWait("btn_ok");
    EXPECT_EQ(shownTip(), said("codeError") + "130");

    // What the server did while the line was cut shows when it is back.
    tapAndWait("face,RefreshButton");
    // The rival changes on the server only, so his name can reach the screen only if the client
    // fetches the arena again after the break.
    tapAndLoseTheReply("btn_ok", [this] { placeRival(0, 3); });
    EXPECT_EQ(text("face,row1,rival1,nameTxt"), sandbox::rivalAt(3).name());
    wait(2);

    chooseTab(ArenaDlg::convertTab);
    picture("weapons");
    tapAndWait("face,list,0");
    EXPECT_EQ(text("view_goodsInfo,btn_ok"), "兑换1,500");
    picture("offer");
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_EQ(shownTip(), said("honorError"));
    tapAndWait("btn_close");
    tapAndWait("face,menu,5");
    // Counted before buying, because the refused purchase must add nothing and the accepted one
    // exactly one piece.
    const int had = WidgetData::pileByType(103);
    tapAndWait("face,list,0");
    answer(CColiseumBuy::CMD, {{"code", 3}});
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_EQ(shownTip(), said("packFulls"));
    server->answerWith(CColiseumBuy::CMD, {});
    tapAndWait("view_goodsInfo,btn_ok");
    EXPECT_FALSE(dialogs().isShow(Screen::honorExchange));
    EXPECT_EQ(WidgetData::pileByType(103), had + 1);
    picture("supplies");

    // Honor that is spent to the last point stays spent.
    tapAndWait("closeButton");
    // Opening the dialog again shows whether 0 is taken as a real value and not as a missing one.
    openArena();
    EXPECT_EQ(text("honorTxt"), "0");
}

TEST_F(ArenaTour, showsWhatABattleHasChangedWhoseRecordComesLate) {
    enterAdvanced();
    openArena();
    // The battle is answered with a message code instead of a record, so the player returns to the
    // arena without a result.
    server->answerWith(CBattle::CMD, [](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", 1004}}); });
    tap("face,row1,rival1");
    ASSERT_TRUE(waitForDialog(Screen::formation));
    ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    wait(0.5);
    tap("view_Fighting,btn_battle");
    ASSERT_TRUE(waitForDialog(Screen::message));
    wait(0.5);
    tap("okButton");
    wait(0.5);
    tap("btn_close");
    awaitArena();
    // The account must be changed before the record is pushed, so that the arena finds the new
    // state when it reacts. One fight of ten leaves 9.
    account().rivals[0]["beat"] = 1;
    account().today["arenaFights"] = 1;
    server->push("SBattle", {{"success", 1}, {"tried", 50}});
    wait(0.5);
    EXPECT_EQ(text("face,row1,rival1,beatTxt"), said("lose"));
    EXPECT_EQ(text("face,dareTxt"), "9");
    // Leaving the tab and coming back must build the rivals again.
    chooseTab(ArenaDlg::convertTab);
    chooseTab(ArenaDlg::dareTab);
    EXPECT_TRUE(isSeen("face,row1,rival1"));
}

TEST_F(ArenaTour, listsReportsBountiesAndRanks) {
    enterAdvanced();
    openArena();
    chooseTab(ArenaDlg::battlefieldTab);
    picture("reports");
    tap("face,fights,2,fightButton");
    fight();
    awaitArena();
    EXPECT_EQ(sent("CArena_RivalFightInfo").back()["type"], 2);
    // Fighting from a report uses up no challenge.
    EXPECT_EQ(text("face,dareTxt"), "10");
    chooseTab(ArenaDlg::battlefieldTab);
    // The report that was answered has left the list.
    EXPECT_EQ(rowsOf("face,fights"), 2);

    // The last bounty of the day.
    account().today["bounties"] = 2;
    // The long name with markup in it tests how a row copes with text that does not fit.
    account().bounties[0]["name1"] = account().bounties[0]["name2"] = "<b>一个长得放不下的名字一个长得放不下的名字</b>";
    chooseTab(ArenaDlg::rewardTab);
    wait(4);  // the achievement of the first victory has gone
    picture("bounties", {"一个长得"});
    tap("face,fights,3");
    // A won bounty leaves the list and a lost one stays, so the expected number of rows depends on
    // how the fight ends.
    const int open = fight() ? 4 : 5;
    awaitArena();
    chooseTab(ArenaDlg::rewardTab);
    EXPECT_EQ(rowsOf("face,fights"), open);
    // Two bounties were counted before and the fight was the third, so another one is refused
    // whatever its row.
    tapAndWait("face,fights,0");
    EXPECT_EQ(shownTip(), said("JieBangNoenough"));
    // The last row lies outside the visible part and has to be scrolled in before it can be
    // tapped.
    control<List>("face,fights").scrollToItem(open - 1);
    wait(0.1);
    tapAndWait(fmt::format("face,fights,{}", open - 1));
    EXPECT_EQ(shownTip(), said("In_Can_List"));
    EXPECT_EQ(sent("CArena_RivalFightInfo").size(), 3u);

    account().arenaReports = Json::array();
    chooseTab(ArenaDlg::battlefieldTab);
    EXPECT_EQ(rowsOf("face,fights"), 0);
    EXPECT_TRUE(isSeen("face,txt_empty"));
    wait(2);

    chooseTab(ArenaDlg::rankTab);
    picture("ranks");
    const int rank = std::stoi(text("RankTxt"));
    // The player's own row has the index of the rank itself. Scrolling one row further brings it
    // into view.
    control<List>("face,ranks").scrollToItem(rank + 1);
    tapAndWait("face,boxButton");
    EXPECT_EQ(text(fmt::format("face,ranks,{},nameTxt", rank)), player().arenaname);
    EXPECT_EQ(shownTip(), "获得：金币5000、荣誉100");
    picture("own-rank");
    tapAndWait("face,boxButton");
    EXPECT_EQ(shownTip(), said("todayYouUse"));

    // The next day has a chest of its own.
    tapAndWait("closeButton");
    // The clock moves on as well as the day, so that both agree that the chest is due again.
    dynamic_cast<SteppedClock&>(systemClock()).advance(sandbox::Server::secondsADay);
    nextDay();
    wait(0.5);
    dialogs().closeAllDialog();
    openArena();
    chooseTab(ArenaDlg::rankTab);
    tapAndWait("face,boxButton");
    EXPECT_EQ(shownTip(), "获得：金币5000、荣誉100");

    // Nothing of this is left for the next who signs in.
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    // Set before signing in, so that the next player's arena opens with it. Rank 101 gets no
    // chest, and neither the name of a next level nor a badge may remain from the player before.
    answer(CArena_init::CMD, {{"rank", 101}, {"level", 28}});
    signIn(true);
    openArena();
    EXPECT_EQ(text("nextLevelNameTxt"), "");
    EXPECT_FALSE(isSeen("badge"));
    chooseTab(ArenaDlg::rankTab);
    tap("face,boxButton");
    EXPECT_EQ(shownTip(), said("notInran"));
}

}  // namespace
