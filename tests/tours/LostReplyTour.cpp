/*
 * Runs the game client against the sandbox server, breaks or delays the line at chosen moments,
 * and checks that player data and open screens end up in step with the server. Screens are mostly
 * compared as text: `seen` is taken after the trouble, the screen is closed and opened again, and
 * the `differences` of both texts must be empty. `cut` breaks the line at once, `losesReply`
 * breaks it in place of an answer, and `held` keeps answers back until it is lowered. After a
 * break a test goes through `connectAgain` before it taps on, as the message dialog stands in the
 * way.
 */
#include "game/features/formation/EmBattleDlg.h"
#include "game/features/map/QorGiftTollgateComponent.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/QorPvpInfoManager.h"
#include "game/player/TaskDataMgr.h"
#include "game/protocol/Arena.h"
#include "game/protocol/Pvp.h"
#include "game/protocol/Rewards.h"
#include "game/tables/ConfigData.h"
#include "game/tables/Kinds.h"
#include "game/tables/Val.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Population.h"
#include "tests/tours/Deeds.h"
#include "tests/tours/EveryScreen.h"
#include "tests/tours/GoodsSteps.h"
#include "tests/tours/SeenScreen.h"

namespace {

// The server has done what the player asked for, but the line is cut before it tells. After the new connection an open screen
// shows what it would show if it were opened afresh.
class LostReplyTour : public GoodsSteps {
protected:
    void follow(const Taps& taps) {
        for (auto& path : taps)
            tapAndWait(path);
    }
    // Returns once the loader is gone, so that callers read a screen whose answers have come. As
    // in the other helpers, a failed ASSERT_ leaves only the helper itself, and the test that
    // called it goes on.
    void open(std::string_view screen, const Value& parameter) {
        dialogs().open(screen, parameter);
        wait(1);
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    }
    void loseTheReply(const Taps& taps) {
        // The taps before the last one are answered as usual. The list must not be empty, as both
        // `end() - 1` and `back()` need an element.
        follow({taps.begin(), taps.end() - 1});
        // Raised only now, so that it strikes the request of the last tap and not one that an
        // earlier tap has sent.
        server->losesReply = true;
        tap(taps.back());
        // The server lowers the flag when it has swallowed a reply. If it is still up after this
        // time, the tap has sent no request, and the message names that tap.
        ASSERT_TRUE(waitFor([&] { return !server->losesReply; }, 1)) << taps.back() << " asks for nothing";
        connectAgain();
    }
    // Expects that the line is already broken or about to break: it first waits for the message
    // dialog and fails if none comes. It is done when both the dialog and the loader have gone,
    // since the loader covers the time in which the player's data is fetched again.
    void connectAgain() {
        ASSERT_TRUE(waitForDialog(Screen::message));
        wait(0.5);
        tap("okButton");
        ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::message) && !ShowLoader::shown(); }));
        wait(1.5);
    }
    // Reads the panel layer only. The scene lies in `layerSence`, and tests that care for it add
    // `seenIn` of that layer.
    static std::string seen() { return seenIn(*session().layerPanel); }
    static void expectSame(const std::string& afterwards, const std::string& afresh, std::string_view where) {
        const std::string changes = differences(afterwards, afresh);
        EXPECT_TRUE(changes.empty()) << where << " after the new connection, and opened afresh:\n" << changes;
    }

    // The server answers the ping that follows its message, and so the tap seems to be refused.
    void tapAndSeemRefused(std::string_view path) {
        tapWhileTheServerIsBusy(path, true);
        // Lowered before the wait, because the loader goes away only when something is answered.
        server->held = false;
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    }
    // It was only slow.
    void answerAfterAll() {
        // The request that seemed to be refused must be the oldest in `received`. It is copied, so
        // it stays valid whatever happens to that list while the answer is made.
        const auto request = server->received.front();
        auto send = [this](const std::string& record, const sandbox::Json& fields) { server->push(record, fields, &account()); };
        // Plays the server's part by hand: an exchange with the stored command and fields does the
        // usual work, and its records are pushed to the account. To the client this is a reply
        // that comes long after it has given up waiting.
        sandbox::Exchange late{*server, request.command, request.fields, &account(), send};
        late.usual();
        wait(0.5);
    }

    // Does every deed in the way that is given, in which its reply comes only after its screen has closed.
    void expectEveryDeedToBeKnown(const std::function<void(const std::string& lastTap)>& doAndLeave) {
        // The account is prepared once for all deeds, so each deed meets what the earlier ones
        // have left behind.
        prepareForDeeds(*server);
        enterAdvanced();
        auto seenAfresh = [this](const auto& deed) {
            dialogs().closeAllDialog();
            wait(0.1);
            // The scene is read while no dialog is open, as an open one can hide it. It is part of
            // the text because a deed may also change what the town shows.
            const std::string town = seenIn(*session().layerSence);
            open(deed.screen, deed.parameter);
            return town + seen();
        };
        for (auto& deed : everyDeed()) {
            SCOPED_TRACE(deed.what);
            open(deed.screen, deed.parameter);
            // The last tap is left to `doAndLeave`, which must send it, close the screen and see
            // that the reply arrives after that.
            follow({deed.taps.begin(), deed.taps.end() - 1});
            doAndLeave(deed.taps.back());
            ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
            wait(3);  // the wheel has stopped
            // Taken before the line is cut, so it holds only what the client has learned from the
            // late reply. The second text comes from data fetched anew. A reply that was dropped
            // because its screen had gone shows up as a difference between the two.
            const std::string known = seenAfresh(deed);
            server->cut();
            connectAgain();
            expectSame(known, seenAfresh(deed), deed.screen);
            dialogs().closeAllDialog();
        }
    }

    // Much happens on the server while the line is down.
    void liveOn() {
        // Changes the account on the server directly instead of through requests of the client.
        // Coins, for instance, go from 5000 to 6234. Calling it again changes everything once
        // more, so a test can use it for one screen after another.
        auto& player = account();
        player.base["coin"] = player.have(sandbox::coins) + 1234;
        player.base["diamond"] = player.have(sandbox::diamonds) + 77;
        player.base["lucknum"] = player.have(sandbox::luckyStars) + 1;
        player.honor += 10;
        player.pot += 30;
        player.give(101, 3);
        player.give(503, 1);
        // Things vanish as well as appear, here and in the mail below. A client that merely added
        // what it is told would keep the old entry and be found out.
        player.props.erase(player.props.begin());
        player.addEquip(101030);
        player.learn(player.heroes[0], 3000);
        if (!player.mail.empty()) player.mail.erase(player.mail.begin());
        // Gives each letter its own id and time: the first has id 101 and time 3600, the second
        // 102 and 7200.
        ++letters;
        player.mail.push_back({{"id", 100 + letters},
                               {"from", "@"},
                               {"content", "x"},
                               {"time", letters * 3600},
                               {"items", sandbox::Json::array()}});
        // Two hours pass as well, so that whatever depends on the clock is outdated too.
        server->skip(2 * 60 * 60);
    }
    // Counts over all calls of `liveOn` in one test. It starts at 0 again in the next, as every
    // test gets a new fixture.
    int letters = 0;
};

TEST_F(LostReplyTour, anOpenScreenShowsWhatItWouldShowAfresh) {
    prepareForDeeds(*server);
    enterAdvanced();
    for (auto& deed : everyDeed()) {
        SCOPED_TRACE(deed.what);
        open(deed.screen, deed.parameter);
        loseTheReply(deed.taps);
        // `loseTheReply` leaves the flag up when its last tap has asked for nothing. Lowering it
        // here keeps that failure from spoiling the comparison and the deeds that follow.
        server->losesReply = false;
        const std::string afterTheLoss = seen();
        // `backParam` tells where in the screen the player was, such as the tab, so that the fresh
        // screen opens at the same place. If the deed has closed its screen there is no place to
        // ask for, and an empty value is used.
        const Value place = dialogs().isShow(deed.screen) ? dialogs().getDlg(deed.screen)->backParam() : Value();
        dialogs().closeAllDialog();
        open(deed.screen, place);
        expectSame(afterTheLoss, seen(), deed.screen);
        dialogs().closeAllDialog();
    }
}

// A reply is for the player, whether or not the screen that asked is still there.
TEST_F(LostReplyTour, whatIsAnsweredAfterItsScreenHasClosedIsKnown) {
    expectEveryDeedToBeKnown([this](auto& lastTap) {
        // Held before the tap and released after the dialogs are closed. In any other order the
        // reply could still find the screen that asked.
        server->held = true;
        tap(lastTap);
        wait(0.1);
        dialogs().closeAllDialog();
        server->held = false;
    });
}

// Some servers answer a ping before an older request.
TEST_F(LostReplyTour, whatAMessageSeemedToRefuseIsKnownWhenItIsAnsweredAfterAll) {
    expectEveryDeedToBeKnown([this](auto& lastTap) {
        tapAndSeemRefused(lastTap);
        dialogs().closeAllDialog();
        answerAfterAll();
    });
}

// The chosen hero changes between a request and its late answer. In the hall the answer concerns
// row 3, yet the power shown must stay that of row 1. In the smithy the next tap must send another
// `heroID` than the first; if the answer had moved the choice back, both requests would name the
// same hero.
TEST_F(LostReplyTour, whatIsAnsweredAfterAllLeavesTheHeroWhoIsChosenByThen) {
    prepareForDeeds(*server);
    enterAdvanced();
    open(Screen::heroHall, {});
    follow({"heroListPanle,list_hero,3", "equimentView,upgradeBtn"});
    tapAndSeemRefused("btn_ok");
    tapAndWait("heroListPanle,list_hero,1");
    const std::string power = text("txt_power");
    answerAfterAll();
    ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::goodsAward); }));
    EXPECT_EQ(text("txt_power"), power) << "another is dismissed";
    dialogs().closeAllDialog();

    open(Screen::blacksmith, {});
    tapAndSeemRefused("btn_click");
    tapAndWait("heroList,list_hero,2");
    answerAfterAll();
    tapAndWait("btn_click");
    auto heroOf = [](const sandbox::Json& request) { return request["aotoEquipVO"][0]["heroID"]; };
    const auto changes = sent("CSetEquip");
    ASSERT_EQ(changes.size(), 2u);
    EXPECT_NE(heroOf(changes[0]), heroOf(changes[1]));
}

// The smithy and the orb screen send the same request.
TEST_F(LostReplyTour, whatIsForgedIsToldOnceByTheScreenThatAsked) {
    prepareForDeeds(*server);
    enterAdvanced();
    int told = 0;
    // Counts how often a forged item is announced, which is what tells the smithy's replies from
    // those of the orb screen.
    instance<ViewDispatcher>().listen(EventType::NOTIFY_FORGE_EQUIP, {&services(), [&] { ++told; }});
    auto forge = [this] {
        open(Screen::blacksmith, Value::List{BlacksmithTab::forge});
        tapAndWait("list_bag,0");
        tapAndSeemRefused("btn_click");
        dialogs().closeAllDialog();
    };
    forge();
    answerAfterAll();
    EXPECT_EQ(told, 1);
    // This second request of the smithy is left without an answer. The orb screen then sends the
    // same kind of request and gets its reply, which must not be taken for the smithy's, so `told`
    // stays at 1.
    forge();
    open(Screen::orbs, Value::List{OrbsTab::composite});
    tapAndWait("compositeView,btn_batch");
    EXPECT_EQ(requests("CForge"), 2);
    EXPECT_EQ(told, 1);
}

// The server is too busy to tell what a page shows. One that has buttons need not be closed for another try.
TEST_F(LostReplyTour, aPageThatWasRefusedComesWithTheNextTap) {
    enterAdvanced();
    // Each row names a screen, the commands that are refused while it opens, and the taps after
    // which it must show everything. The ladder stands here twice, as different tabs lead to
    // another try.
    const struct {
        std::string_view screen;
        std::vector<int> refused;
        Taps taps;
    } pages[] = {{Screen::arena, {CArena_init::CMD, CArena_rivalInfo::CMD}, {"face,RefreshButton"}},
                 {Screen::ladder, {CColiseumRankInfo::CMD}, {"tabMenu_bars,tab_3"}},
                 {Screen::ladder, {CColiseumRankInfo::CMD}, {"tabMenu_bars,tab_2", "tabMenu_bars,tab_1"}},
                 {Screen::luckyStar, {CLuckInitInfo::CMD}, {"btn_Start"}},
                 {Screen::signIn, {CSign::CMD}, {"btn_day3"}}};
    for (auto& [screen, refused, taps] : pages) {
        SCOPED_TRACE(screen);
        for (int request : refused)
            server->answerWith(request, [](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", 1004}}); });
        // Opened without the helper `open`, because the refusal brings up a message that has to be
        // confirmed first.
        dialogs().open(screen);
        ASSERT_TRUE(waitForDialog(Screen::message));
        wait(0.5);
        tap("okButton");
        ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::message) && !ShowLoader::shown(); }));
        wait(0.5);
        // The refusals are taken away before the taps, or the second try would fail like the
        // first.
        for (int request : refused)
            server->answerWith(request, {});
        follow(taps);
        wait(1);
        const std::string afterTheTap = seen();
        const Value place = dialogs().getDlg(screen)->backParam();
        dialogs().closeAllDialog();
        open(screen, place);
        const std::string changes = differences(afterTheTap, seen());
        EXPECT_TRUE(changes.empty()) << changes;
        dialogs().closeAllDialog();
        // Without this the second visit to the ladder could be served from what the client already
        // has. Nothing would be asked for, so nothing refused, and the wait for the message would
        // fail.
        server->push("SColiseumSend", {{"type", QorPvpInfoManager::ladderChanged}});  // and so is to be asked for again
        wait(0.1);
    }
}

// Screens that open on a tab, beside those of `everyScreen`.
const std::pair<std::string_view, Value> tabs[] = {
    {Screen::heroHall, 1},
    {Screen::heroHall, HallTab::advance},
    {Screen::heroHall, 3},
    {Screen::tavern, 1},
    {Screen::tavern, 2},
    {Screen::blacksmith, Value::List{BlacksmithTab::forge}},
    {Screen::blacksmith, Value::List{BlacksmithTab::strengthen}},
    {Screen::blacksmith, Value::List{BlacksmithTab::inlay}},
    {Screen::bag, 1},
    {Screen::bag, 2},
    {Screen::orbs, Value::List{OrbsTab::composite}},
    {Screen::orbs, Value::List{OrbsTab::swallow}},
    {Screen::ladder, 1},
    {Screen::ladder, 2},
    {Screen::vip, VipPage::charge},
    {Screen::activities, Value::List{1}},
};

// Compares in two ways. First all screens are visited after the new connection and again after a
// new login, which tells whether the client's memory of them was renewed. Then each screen stays
// open while the line is down, which tells whether it renews itself.
TEST_F(LostReplyTour, everyScreenShowsWhatHasHappenedMeanwhile) {
    enterAdvanced();
    std::vector<std::pair<std::string_view, Value>> all(std::begin(tabs), std::end(tabs));
    for (auto& visit : everyScreen)
        if (visit.kind == Visit::dialog) all.emplace_back(visit.name, visit.parameter ? Value(*visit.parameter) : Value());

    // Whatever the client remembers of a screen is outdated too.
    auto seenOnAll = [&] {
        std::vector<std::string> screens;
        for (auto& [screen, parameter] : all) {
            open(screen, parameter);
            screens.push_back(seen());
            dialogs().closeAllDialog();
        }
        return screens;
    };
    // The texts are thrown away. This round is there to make the client remember every screen in
    // its old state.
    seenOnAll();
    server->cut();
    ASSERT_TRUE(waitForDialog(Screen::message));
    liveOn();
    connectAgain();
    auto afterwards = seenOnAll();
    // A new login is the measure here, since reopening a screen would show the same outdated data
    // if the client had kept any.
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    signIn(true);
    wait(2.5);
    auto afresh = seenOnAll();
    // Both lists were filled in the order of `all`, so equal indices mean the same screen and tab.
    for (size_t i = 0; i < all.size(); ++i)
        expectSame(afterwards[i], afresh[i], all[i].first);

    for (auto& [screen, parameter] : all) {
        open(screen, parameter);
        server->cut();
        ASSERT_TRUE(waitForDialog(Screen::message));
        liveOn();
        connectAgain();
        ASSERT_TRUE(dialogs().isShow(screen)) << screen;
        const std::string open = seen();
        const Value place = dialogs().getDlg(screen)->backParam();
        dialogs().closeAllDialog();
        // `this->` is needed because the string `open` above hides the method of that name.
        this->open(screen, place);
        expectSame(open, seen(), screen);
        dialogs().closeAllDialog();
    }
}

TEST_F(LostReplyTour, everySceneShowsWhatHasHappenedMeanwhile) {
    enterAdvanced();
    for (auto [scene, other] :
         {std::pair{Screen::city, Screen::worldMap}, {Screen::worldMap, Screen::city}, {Screen::dungeonMap, Screen::city}}) {
        scenes().changeScene(scene);
        wait(1);
        server->cut();
        ASSERT_TRUE(waitForDialog(Screen::message));
        liveOn();
        connectAgain();
        const std::string afterwards = seenIn(*session().layerSence) + seen();
        // Going to another scene and back builds the scene anew, which gives the text to compare
        // with. That is why each scene is paired with a different one.
        scenes().changeScene(other);
        scenes().changeScene(scene);
        wait(1);
        expectSame(afterwards, seenIn(*session().layerSence) + seen(), scene);
    }
}

TEST_F(LostReplyTour, whatLiesHiddenBelowStaysHidden) {
    enterAdvanced();
    auto cutTheLine = [this] {
        server->cut();
        connectAgain();
    };
    // Checks the scene on both sides of the tap: still hidden after the new connection, and back
    // once the last dialog is closed. A renewal that made everything visible would fail at the
    // first check.
    auto expectTheSceneOnlyAfter = [this](const char* close) {
        EXPECT_FALSE(scenes().getCurScene()->visible);
        tapAndWait(close);
        EXPECT_TRUE(scenes().getCurScene()->visible);
    };
    visitHouse("effcet_hero_house", Screen::heroHall);
    tapAndWait("equimentView,btn_blacksmith");
    cutTheLine();
    // The smithy was opened from the hero hall and covers it. The renewal reaches both dialogs,
    // but the lower one has to stay hidden until the smithy closes.
    EXPECT_FALSE(dialogs().getDlg(Screen::heroHall)->visible);
    tapAndWait("btn_close");
    EXPECT_TRUE(dialogs().getDlg(Screen::heroHall)->visible);
    expectTheSceneOnlyAfter("closeBtn");

    loseEveryBattle();
    GameMessage::gotoTollgateData(45);
    startBattle();
    watchBattle();
    wait(1);
    tapAndWait("list_item,0,btn_ok");  // an advice leads to the smithy
    cutTheLine();
    expectTheSceneOnlyAfter("btn_close");
}

TEST_F(LostReplyTour, aGiftOfTheMapIsTakenOnce) {
    enterAdvanced();
    scenes().changeScene(Screen::worldMap);
    wait(1);
    // `open` also hands out the gift box, which is how the tap gets at its button.
    auto take = [] { application().stage()->tap(*QorGiftTollgateComponent::open().btn_get_giftButton); };
    const int gift = player().tollgateprize;
    QorGiftTollgateComponent::open();
    wait(0.5);
    server->losesReply = true;
    take();
    connectAgain();
    // The server had given the gift before the line broke, so the client must count it although
    // the reply was lost: from 3 it goes to 4.
    EXPECT_EQ(player().tollgateprize, gift + 1);
    const std::string afterwards = seen();
    QorGiftTollgateComponent::close();
    QorGiftTollgateComponent::open();
    expectSame(afterwards, seen(), "the gift box");
    take();
    wait(0.5);
    // One request is the lost one and the other comes from the second `take`. Connecting again
    // must not repeat the first by itself.
    EXPECT_EQ(requests("CGet_tollgatePrize"), 2);
}

TEST_F(LostReplyTour, theFormationThatIsShownIsTheOneThatFights) {
    enterAdvanced();
    GameMessage::gotoTollgateData(40, scenes().sceneClass);
    ASSERT_TRUE(waitForDialog(Screen::formation));
    // Maps positions to hero ids and leaves empty cells out. `posC2S` turns the client's cell
    // index into the server's numbering, so that the map can be compared with the positions in
    // `CEmbattle`.
    auto shown = [] {
        std::map<int, int> seats;
        auto& cells = dialogs().getDlg<EmBattleDlg>()->field->list_grid;
        for (size_t cell = 0; cell < cells.size(); ++cell)
            if (auto hero = cells[cell]->data()) seats[Val::posC2S(int(cell))] = hero->id;
        return seats;
    };
    auto settle = [&] {
        wait(0.5);
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
    };
    settle();
    // The formation is changed before the line is cut, so that what is shown may differ from what
    // the server was last told.
    for (int changes = 0; changes < 2; ++changes) {
        tap("view_Fighting,btn_auto");
        settle();
    }
    server->cut();
    connectAgain();
    settle();
    const auto seats = shown();
    EXPECT_EQ(seats.size(), 5u);
    tap("view_Fighting,btn_battle");
    ASSERT_TRUE(waitFor([this] { return !sent("CEmbattle").empty(); }));
    std::map<int, int> told;
    const auto request = sent("CEmbattle").back();
    // Rebuilds the same kind of map from the last request. The two are equal only if each hero
    // fights in the seat where the player saw him.
    for (auto& place : request["heroes"])
        told[place["position"]] = place["id"];
    EXPECT_EQ(told, seats);
}

TEST_F(LostReplyTour, aStageWhoseRecordIsLostIsNotFoughtAgainInVain) {
    constexpr int bigBoss = 9;
    auto& known = account();
    known.stars[bigBoss] = 3;
    enterAdvanced();
    auto openFormation = [] { return dialogs().isShow(Screen::formation) && !ShowLoader::shown(); };
    auto loseTheRecord = [this] {
        // Emptied so that the wait below sees the request of this battle and not one of an earlier
        // battle in the same test.
        server->received.clear();
        tap("view_Fighting,btn_battle");
        ASSERT_TRUE(waitFor([this] { return requests("CEmbattle") > 0; }));
        // Raised only after `CEmbattle` has arrived, so that the line breaks at a later answer,
        // with the battle already under way on the server.
        server->losesReply = true;
        connectAgain();
    };

    // What was won need not be fought again.
    const int next = player().tollgateID;
    GameMessage::gotoTollgateData(next);
    ASSERT_TRUE(waitFor(openFormation));
    loseTheRecord();
    EXPECT_EQ(player().tollgateID, next + 1);
    EXPECT_EQ(where(), "NewMainWorld");

    // The last stamina has gone into it.
    GameMessage::gotoTollgateData(40);
    ASSERT_TRUE(waitFor(openFormation));
    // Leaves exactly the price of one fight. With 100 stamina and a price of 6, 94 are taken. The
    // lost battle uses up the rest, so the next tap on the battle button must lead to the offer.
    known.take(sandbox::stamina, known.have(sandbox::stamina) - player().tollgateData->tired);
    loseTheRecord();
    tapAndWait("view_Fighting,btn_battle");
    EXPECT_TRUE(dialogs().isShow(Screen::confirm)) << "more stamina is offered";
    tapAndWait("btn_close");
    tapAndWait("btn_close");

    // A key is spent only after a question.
    known.give(sandbox::stamina, 100);
    auto nightmare = TollgateData::hash().getValue(bigBoss)->nightmareData();
    auto key = nightmare->castNightmareGoods();
    // Enough for two fights. The formation therefore does not close for want of keys; it must
    // close because another fight would spend the second lot unasked.
    known.give(key->type, 2 * key->pile);
    wait(0.2);
    GameMessage::gotoTollgateData(nightmare->id);
    wait(0.5);
    tap("btn_ok");
    ASSERT_TRUE(waitFor(openFormation));
    loseTheRecord();
    EXPECT_EQ(where(), "NewMainWorld");
}

TEST_F(LostReplyTour, nothingHidesTheOfferToConnectAgain) {
    enterAdvanced();
    GameMessage::gotoTollgateData(40);
    startBattle();
    server->push("SSendTask", {{"id", instance<TaskDataMgr>().hash.values().front()->TaskId}});
    // The condition does work too: whenever it is checked it taps a story away if one is open,
    // until the battle runs.
    waitFor([this] {
        if (auto* story = find("uiLayer,story")) tap(*story);
        return !player().isGameover;
    });
    // Cut during the battle, which then plays to its end without the server. The message has to
    // lie on top of the victory screen, with no dialog of the task pushed above.
    server->cut();
    watchBattle();
    ASSERT_TRUE(player().sBattle->won());
    wait(5);
    EXPECT_EQ(where(), "BattleScene, WinView, MsgDialog") << "no task is shown that could not be claimed";
}

TEST_F(LostReplyTour, aFightOnTheLadderIsOverWhenItsRecordIsLost) {
    account().ladderRank = 95;  // among rivals who are clearly weaker
    enterAdvanced();
    auto challenge = [this](int place) {
        auto& rows = instance<QorPvpInfoManager>().rankList;
        // The index in the list is looked up by rank, so `place` must be among the loaded rivals.
        // The row is scrolled into view before its button is tapped.
        int index = int(std::ranges::find(rows, place, [](auto& row) { return row->pos; }) - rows.begin());
        control<List>("list_ladder").scrollToItem(index);
        wait(0.1);
        tap(fmt::format("list_ladder,{},btn_pk", index));
        ASSERT_TRUE(waitForDialog(Screen::formation));
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
        wait(0.5);
    };
    auto expectTheLadderAsItIs = [this](int place) {
        ASSERT_TRUE(waitFor([] { return dialogs().isShow(Screen::ladder) && !ShowLoader::shown(); }));
        wait(0.5);
        EXPECT_EQ(text("standing,txt_rank"), std::to_string(place));
        // Ten fights a day less those the server has counted, so 9 after the first. A lost record
        // must not make the fight look unused.
        EXPECT_EQ(text("standing,txt_count"), std::to_string(10 - account().today["pvpFights"]));
    };
    open(Screen::ladder, {});
    challenge(92);
    tap("view_Fighting,btn_battle");
    ASSERT_TRUE(waitFor([this] { return !sent("CEmbattle").empty(); }));
    server->losesReply = true;
    connectAgain();
    EXPECT_FALSE(dialogs().isShow(Screen::formation));
    // The sandbox is asked for the place, so the check holds whatever the outcome of the lost
    // fight was.
    expectTheLadderAsItIs(sandbox::placeOf(*server, player().uid));

    // One that was won, and is left by the way to a task.
    challenge(sandbox::placeOf(*server, player().uid) - 2);
    startBattle();
    watchBattle();
    ASSERT_TRUE(player().sBattle->won());
    // Leaves the won battle without returning to the ladder, which must nevertheless show the new
    // place when it is opened next.
    Visit::backToCity();
    open(Screen::ladder, {});
    expectTheLadderAsItIs(sandbox::placeOf(*server, player().uid));
}

TEST_F(LostReplyTour, keepsWhatIsTypedAndTakesQuestionsBack) {
    enterAdvanced();
    auto loseTheLine = [this] {
        server->cut();
        connectAgain();
    };
    dialogs().open(Screen::feedback);
    type("textArea", "第三关的宝箱打不开。");
    loseTheLine();
    EXPECT_EQ(text("textArea"), "第三关的宝箱打不开。");
    dialogs().closeAllDialog();

    open(Screen::activities, Value::List{2});
    type("page,txt_input", "WELCOME");
    loseTheLine();
    EXPECT_EQ(text("page,txt_input"), "WELCOME");
    dialogs().closeAllDialog();

    open(Screen::blacksmith, {});
    // Puts a question on top of the smithy. After the new connection the question must be gone, as
    // it may rest on outdated numbers, while the smithy stays as the top dialog.
    GoodsMessage::onBuyTiredClick();
    wait(0.5);
    loseTheLine();
    EXPECT_FALSE(dialogs().isShow(Screen::confirm));
    EXPECT_EQ(dialogs().getTopDialog(), dialogs().getDlg(Screen::blacksmith).get());
}

TEST_F(LostReplyTour, whoHasRegisteredIsOnTheLadder) {
    // Without a name and a rank the account counts as not registered. Both are set before signing
    // in, so that the client learns them from the start.
    account().base["arenaname"] = "";
    account().ladderRank = 0;
    enterAdvanced();
    open(Screen::ladderRegistration, {});
    type("txt_input", "银帆");
    // A plain cut comes first: the typed name has to survive it, because the registration that
    // follows sends what is in the field.
    server->cut();
    connectAgain();
    EXPECT_EQ(text("txt_input"), "银帆");
    loseTheReply({"btn_ok"});
    EXPECT_FALSE(dialogs().isShow(Screen::ladderRegistration));
    EXPECT_TRUE(dialogs().isShow(Screen::ladder));
}

TEST_F(LostReplyTour, whoSeemedToBeRefusedOnTheLadderCanRegisterAgain) {
    account().base["arenaname"] = "";
    account().ladderRank = 0;
    enterAdvanced();
    visitHouse("effcet_pvp_house", Screen::ladderRegistration);
    type("txt_input", "银帆");
    tapAndSeemRefused("btn_ok");
    tapAndWait("btn_close");
    visitHouse("effcet_pvp_house", Screen::ladderRegistration);
    // The late answer belongs to the dialog that was closed, but it arrives while a second one is
    // open. That one has to give way to the ladder, and the name and picture must be taken over.
    answerAfterAll();
    EXPECT_TRUE(dialogs().isShow(Screen::ladder));
    EXPECT_EQ(player().arenaname, "银帆");
    EXPECT_EQ(player().picture, account().base["picture"]);
}

// The line breaks once more before everything has come.
TEST_F(LostReplyTour, survivesASecondLossDuringTheFirst) {
    enterAdvanced();
    open(Screen::bag, 1);
    server->cut();
    ASSERT_TRUE(waitForDialog(Screen::message));
    wait(0.5);
    // Held before the button is tapped, so that the new connection gets stuck halfway and the
    // second cut falls into it.
    server->held = true;
    tap("okButton");
    wait(0.5);
    EXPECT_TRUE(ShowLoader::shown()) << "the player waits until all is there";
    picture("waiting");
    server->cut();
    wait(0.5);
    server->held = false;
    // Set after the second cut, so the client can know this sum only if the last connection has
    // fetched the player's data again.
    account().base["coin"] = 4711;
    connectAgain();
    EXPECT_EQ(player().coin, 4711);
    EXPECT_EQ(dialogs().getDlg(Screen::bag)->backParam(), Value(1));
    picture("back");
}

}  // namespace
