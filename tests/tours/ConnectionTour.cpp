/*
 * Puts the client through lost lines, silent servers and refusals, and checks that the player is
 * told why and has a way on. Nearly every test has the same course: the sandbox server is made to
 * misbehave, the test waits for the message box, and OK must lead either back into the game or to
 * the login. The server's switches (refuse, silent, held, answerWith) stay as they are set, so a
 * test turns them back before the step that should succeed. The list of servers comes separately
 * by HTTP, from web, and decides where the client connects.
 */
#include "engine/core/Build.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/network/Http.h"
#include "game/framework/Config.h"
#include "game/framework/Guide.h"
#include "game/framework/Services.h"
#include "game/player/AchievementData.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/HttpServerList.h"
#include "game/player/MsgDialog.h"
#include "game/player/RoleInfomationMessage.h"
#include "game/player/TaskDataMgr.h"
#include "game/protocol/Battle.h"
#include "game/protocol/Tasks.h"
#include "game/tables/Val.h"
#include "game/widgets/RollTips.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "sandbox/server/Password.h"
#include "tests/sandbox/Peer.h"
#include "tests/tours/Tour.h"

// A server that falls silent, refuses or hangs up, on the way in and in the game.
class ConnectionTour : public Tour {
protected:
    // "" means that no box is open, so the tests also use it to see that one has gone.
    static std::string box() { return dialogs().isShow(Screen::message) ? dialogs().getDlg<MsgDialog>()->text() : ""; }
    // Waits for exactly this text. Another box that comes first does not count, and the wait goes
    // on.
    bool boxTells(const std::string& text) {
        return waitFor([&] { return box() == text; });
    }
    bool offersToReconnect() { return boxTells(Val::getlange("connect_again")); }
    // The scene alone is not enough: the loader must be gone and a server's name be shown, since a
    // tap on the sign-in needs both.
    bool isBackAtTheLogin() {
        return waitForScene(Screen::login) && waitFor([&] { return !ShowLoader::shown() && !text("txt_servername").empty(); });
    }
    // The message comes instead of the reply, so the request itself stays unanswered. This lasts
    // until the command is given {} again.
    void answerWithMessage(int command, int code) {
        server->answerWith(command, [code](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", code}}); });
    }
    // What the list of servers says: one, with this id, at the address of the game server.
    void listServer(int id) {
        // The fields are divided by bars. The second is the id by which the client finds its
        // chosen server again, then come address and port, and the last is the note that the login
        // shows as a tip.
        web->answer(listOfServers, fmt::format("晨星湾|{}|127.0.0.1|{}|4|今日新开\n", id, server->port()));
    }
    // From now on the game server is at another port, and the list says so. The old one is given back; it answers nobody.
    std::unique_ptr<sandbox::Server> moveServer() {
        // Port 0 lets the system pick a free one. The old server still runs while the new one is
        // made, so the two cannot share a port.
        sandbox::ServerOptions elsewhere{.port = 0, .seconds = server->options().seconds};
        auto before = std::exchange(server, std::make_unique<sandbox::Server>(elsewhere));
        listServer(chosenServer);
        // The caller decides what becomes of the old server: it ends when the pointer is dropped,
        // and goes on listening as long as it is kept.
        return before;
    }
    // Connected is not yet back: the box must be closed and the loader gone before the player can
    // go on.
    bool isBackInTheGame() {
        return waitFor([] { return gameSocket().connected() && box().empty() && !ShowLoader::shown(); });
    }
    static constexpr const char* listOfServers = "/ctrl/servers.php";
    // Must be the id that the client has chosen. A list with another id means that his server is
    // no more.
    static constexpr int chosenServer = 2;

    void fill(const std::vector<std::pair<std::string_view, std::string_view>>& fields) {
        for (auto [field, content] : fields)
            type(field, content);
    }
    // The line goes while a form is open. The box is read, and the form is as it was.
    void loseTheLineAt(std::string_view form) {
        server->cut();
        ASSERT_TRUE(offersToReconnect()) << form;
        tap("okButton");
        ASSERT_TRUE(dialogs().isShow(form) && box().empty());
    }
    // A tip can be read for its time, with nothing above it, and the note of the chosen server comes after it.
    void expectToBeTold(std::string_view id) {
        // Without this check, a missing text could let the comparison below pass or fail for the
        // wrong reason.
        ASSERT_TRUE(Langue::has(id)) << id << " has no text";
        const std::string reason = Langue::getLangue(id);
        ASSERT_TRUE(waitFor([&] { return shownTip() == reason; })) << id;
        constexpr double frame = 1 / 30.0, itsTime = 1.7;
        double seconds = 0;
        for (auto stage = application().stage(); shownTip() == reason; wait(frame)) {
            // Adds a frame only while the tips are the last child of the stage, which is drawn
            // above the others. 1.7 seconds are 51 frames of 1/30; time spent under a dialog or
            // loader does not count.
            if (&stage->at(stage->count() - 1) == &instance<RollTips>()) seconds += frame;
        }
        EXPECT_GE(seconds, itsTime) << id;
        EXPECT_TRUE(isBackAtTheLogin());
        EXPECT_TRUE(waitFor([] { return shownTip() == "今日新开"; }, 1)) << id;
    }
};

TEST_F(ConnectionTour, leavesNoDeadEndOnTheWayIn) {
    start();
    toLogin();
    // Here the connection itself is refused. Below, the server takes it and says nothing. The
    // player must get the same offer in both cases.
    server->refuse(true);
    tap("btn_registered");
    ASSERT_TRUE(offersToReconnect());
    tap("okButton");
    server->refuse(false);
    server->silent = true;
    tap("btn_registered");
    ASSERT_TRUE(offersToReconnect());
    tap("okButton");
    server->silent = false;

    // With 1003 the server hangs up while the box is open; with 1009 it stays. Neither may put a
    // second box in the way of the login.
    for (auto [code, text, hangsUp] : {std::tuple{1003, "serverFull", true}, {1009, "connect_out", false}}) {
        answerWithMessage(CRetrieveAllData::CMD, code);
        tap("btn_registered");
        ASSERT_TRUE(boxTells(Langue::getLangue(text)));
        if (hangsUp) server->cut();
        wait(hangsUp ? 0.2 : 15);  // the reply is overdue while the box is open
        picture("refused");
        tap("okButton");
        ASSERT_TRUE(isBackAtTheLogin()) << code;
    }
    server->answerWith(CRetrieveAllData::CMD, {});

    auto& account = *server->player("dev1");
    // With progress 0 the account exists but has no player yet. The old value is kept to be put
    // back.
    int progress = std::exchange(account.progress, 0);
    tap("btn_registered");
    ASSERT_TRUE(waitForScene(Screen::gameLoading));
    ASSERT_TRUE(isBackAtTheLogin()) << "an account without a player";
    account.progress = progress;

    constexpr int busy = 1004;
    // Twice the data does not come and a new connection is offered. The first time the login is
    // then refused as busy, and he ends at the login; the second time he is taken and reaches the
    // town.
    for (bool isTaken : {false, true}) {
        server->answerWith(CRetrieveAllData::CMD, [](sandbox::Exchange&) {});
        tap("btn_registered");
        ASSERT_TRUE(offersToReconnect());
        server->answerWith(CRetrieveAllData::CMD, {});
        if (!isTaken) answerWithMessage(CZUMQLogin::CMD, busy);
        tap("okButton");
        if (isTaken) continue;
        ASSERT_TRUE(boxTells(Langue::getLangue("serverBusy")));
        wait(0.5);
        tap("okButton");
        ASSERT_TRUE(isBackAtTheLogin());
        server->answerWith(CZUMQLogin::CMD, {});
    }
    EXPECT_TRUE(waitForScene(Screen::city));
    server->complaints.clear();  // of the requests that followed the refused login
}

// The line goes while the game loads. Then the server answers the login late, and forgets the rest.
TEST_F(ConnectionTour, leavesNobodyOnTheLoadingScreenWhenOnlyTheLoginIsAnswered) {
    start();
    toLogin();
    settings().set("account", "advanced");
    tap("btn_registered");
    ASSERT_TRUE(waitForScene(Screen::gameLoading));
    server->cut();
    ASSERT_TRUE(offersToReconnect());
    wait(3);  // all is loaded
    // From here the server forgets the request for the data, and holds back its other replies,
    // that to the login among them.
    server->answerWith(CRetrieveAllData::CMD, [](sandbox::Exchange&) {});
    server->held = true;
    tap("okButton");
    ASSERT_TRUE(waitFor([] { return box().empty(); }));
    ASSERT_TRUE(offersToReconnect());
    // Now the login's reply arrives late. It must not pass for a finished loading, as the data
    // will not follow: the offer has to come again.
    server->held = false;
    wait(1);
    server->answerWith(CRetrieveAllData::CMD, {});
    ASSERT_TRUE(offersToReconnect());
    tap("okButton");
    ASSERT_TRUE(waitForScene(Screen::city));

    // Where all the replies are only slow, he need not connect once more.
    server->cut();
    ASSERT_TRUE(offersToReconnect());
    server->held = true;
    tap("okButton");
    ASSERT_TRUE(waitFor([] { return box().empty(); }));
    ASSERT_TRUE(offersToReconnect());
    // No tap on OK follows. The late replies themselves must close the box and bring him back.
    server->held = false;
    EXPECT_TRUE(isBackInTheGame());
}

// A phone's game goes on a little in the background, where no dialog opens.
TEST_F(ConnectionTour, leavesNobodyOnTheLoadingScreenWhoWasAwayWhenTheReplyWasDue) {
    start();
    toLogin();
    settings().set("account", "advanced");
    server->answerWith(CRetrieveAllData::CMD, [](sandbox::Exchange&) {});
    tap("btn_registered");
    // The request must be at the server before the game goes to the background, or there would be
    // no reply to be missed.
    ASSERT_TRUE(waitFor([this] { return requests(CRetrieveAllData::CMD) > 0; }));
    application().stop();
    // The reply falls due in this time, but the offer cannot open yet. It must be made up for on
    // the return.
    wait(15);
    application().start();
    // Raised by hand, as the platform does not tell the test of the return.
    services().activated.raise();
    ASSERT_TRUE(offersToReconnect());
    server->answerWith(CRetrieveAllData::CMD, {});
    tap("okButton");
    EXPECT_TRUE(waitForScene(Screen::city));
}

// Only a new connection asks for them again.
TEST_F(ConnectionTour, bringsTheTasksThatAMessageAloneHasRefused) {
    constexpr int busy = 1004;
    start();
    toLogin();
    // The tasks get a message and no reply. Reading the message closes its box, but the tasks are
    // still missing, so the offer must follow.
    answerWithMessage(CInitTask::CMD, busy);
    settings().set("account", "advanced");
    tap("btn_registered");
    ASSERT_TRUE(boxTells(Langue::getLangue("serverBusy")));
    wait(0.5);
    tap("okButton");
    ASSERT_TRUE(offersToReconnect());
    server->answerWith(CInitTask::CMD, {});
    tap("okButton");
    ASSERT_TRUE(isBackInTheGame());
    EXPECT_FALSE(instance<TaskDataMgr>().hash.isEmpty());
}

TEST_F(ConnectionTour, leavesNoDeadEndAtThePlayersOwnForms) {
    // Without this the button signs in at once; now it opens the forms in which the player gives
    // name and password.
    thisBuild().development = false;
    start();
    toLogin();
    auto registerAs = [&](const char* name) {
        tap("btn_registered");
        ASSERT_TRUE(waitForDialog(Screen::userRegister));
        for (auto* field : {"input_user", "input_pwd1", "input_pwd2"})
            type(field, name);
        tap("btn_ok");
    };
    // OK closes the box but leaves the form open. The button given here must then lead from the
    // form to the login.
    auto confirmAndLeaveBy = [&](const char* button) {
        ASSERT_TRUE(offersToReconnect());
        tap("okButton");
        wait(0.5);
        tap(button);
        wait(0.5);
        ASSERT_TRUE(isBackAtTheLogin());
    };

    server->answerWith(CZUMQLogin::CMD, [](sandbox::Exchange&) {});
    registerAs("silence");
    confirmAndLeaveBy("btn_cancel");
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    type("userInput", "robin22");
    type("psw1Input", "robin22");
    tap("btn_ok");
    wait(0.2);
    // The reply had no time to fall due, so here it is the lost line that brings the offer.
    server->cut();
    confirmAndLeaveBy("btn_back");
    server->answerWith(CZUMQLogin::CMD, {});

    // The account is made, but its first hero is not given. The next sign-in makes up for that.
    server->answerWith(CGivehero::CMD, [](sandbox::Exchange& now) { now.code(1); });
    registerAs("newcomer");
    wait(0.5);
    // He is now registered, with the gift refused and the line gone: the halfway state that the
    // next sign-in has to mend.
    server->cut();
    confirmAndLeaveBy("btn_cancel");
    server->answerWith(CGivehero::CMD, {});
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    type("userInput", "newcomer");
    type("psw1Input", "newcomer");
    tap("btn_ok");
    ASSERT_TRUE(waitForScene(Screen::city));
    // Exactly one: the gift is made up for, and not given twice.
    EXPECT_EQ(instance<HeroDataMgr>().hash.values().size(), 1u);
    EXPECT_TRUE(waitFor([] { return guide().isGuide; })) << "he is as new as on the first day";
}

TEST_F(ConnectionTour, connectsAgainFromEveryAccountForm) {
    thisBuild().development = false;
    start();
    toLogin();
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog(Screen::userRegister));
    // A phone number serves as the name, because the password is recovered below by the same
    // number.
    fill({{"input_user", "13800001234"}, {"input_pwd1", "forgotten"}, {"input_pwd2", "forgotten"}});
    loseTheLineAt(Screen::userRegister);
    // The form still holds what was typed before the line went, so OK is enough to register.
    tap("btn_ok");
    ASSERT_TRUE(waitForScene(Screen::gameLoading));
    services().logout();
    ASSERT_TRUE(isBackAtTheLogin());

    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    // A wrong password on purpose: the answer proves that the new connection carries requests,
    // without leaving the form.
    type("psw1Input", "something");
    loseTheLineAt(Screen::userLogin);
    tap("btn_ok");
    ASSERT_TRUE(waitFor([&] { return !text("userTipTxt").empty(); }));
    EXPECT_EQ(text("userTipTxt"), Langue::getLangue("pswUserError"));

    tap("btn_lost");
    ASSERT_TRUE(waitForDialog(Screen::recoverPassword));
    type("phoneNumberTxt", "13800001234");
    loseTheLineAt(Screen::recoverPassword);
    tap("securityCodeButton");
    ASSERT_TRUE(waitFor([] { return shownTip() == Langue::getLangue("securityCodeSucess"); }));
    // The code that the sandbox server accepts, as no message reaches a phone here.
    type("securityCodeTxt", std::to_string(sandbox::settings::verifyCode));
    tap("okButton");
    ASSERT_TRUE(waitForDialog(Screen::resetPassword));
    fill({{"inputTxt", "fresh1"}, {"reInputTxt", "fresh1"}});
    loseTheLineAt(Screen::resetPassword);
    tap("okButton");
    EXPECT_TRUE(waitForScene(Screen::city));
}

TEST_F(ConnectionTour, findsAServerThatHasMoved) {
    start();
    toLogin();
    moveServer();  // while the player looks at the login
    signIn(true);
    ASSERT_TRUE(scenes().isScene(Screen::city));

    for (bool answersNobody : {false, true}) {  // the old one has ended, or still takes calls
        auto before = moveServer();
        // Cut but kept, the old server still accepts connections at its port, so reaching it is no
        // proof of having found the right one. Dropped, it accepts nothing.
        if (answersNobody)
            before->cut();
        else
            before = nullptr;
        ASSERT_TRUE(offersToReconnect());
        tap("okButton");
        ASSERT_TRUE(isBackInTheGame()) << box();
        EXPECT_TRUE(scenes().isScene(Screen::city));
    }

    // This time he logs out while the old server still runs, and it ends only when he is at the
    // login. The sign-in must go by the new list and not by the address used before.
    auto before = moveServer();
    services().logout();
    ASSERT_TRUE(isBackAtTheLogin());
    before = nullptr;
    signIn(true);
    EXPECT_TRUE(scenes().isScene(Screen::city));
}

TEST_F(ConnectionTour, connectsAgainWithoutTheListOfServers) {
    start();
    signIn(true);
    // Two answers that are no list, and "" for a list that does not come at all. In each case the
    // address known so far has to do.
    for (auto* answer : {"nonsense", "<html>Please sign in", ""}) {
        const bool hangs = !*answer;
        if (hangs)
            web->hang(listOfServers);
        else
            web->answer(listOfServers, answer);
        server->cut();
        ASSERT_TRUE(offersToReconnect());
        wait(0.7);
        const size_t callsBefore = web->calls().size();
        // Goes straight to the stage, so that no frame is run along with the tap.
        application().stage()->tap(control("okButton"));
        if (hangs) {  // no frame passes: it would wait for the reply
            // Serves the network until the request for the list has arrived at web, or none is
            // open any more.
            while (web->calls().size() == callsBefore && openRequests())
                serveRequests();
            // Moves the clock by 5 seconds in one go, so the client finds its request overdue at
            // the next frame. The cast holds because the tests run on a stepped clock.
            static_cast<SteppedClock&>(systemClock()).advance(5);
        }
        EXPECT_TRUE(isBackInTheGame()) << "The list " << (hangs ? "hangs" : answer);
    }
}

TEST_F(ConnectionTour, leadsToTheLoginWhenTheServerIsNoMore) {
    start();
    signIn(true);
    // The same address under the id 7 instead of 2: a server answers there, but it is not the one
    // he plays on.
    listServer(7);
    server->cut();
    ASSERT_TRUE(offersToReconnect());
    tap("okButton");
    expectToBeTold("server_gone");

    // The login knows the list with 7. The sign-in fetches it anew, finds 8, and must tell him
    // instead of connecting.
    listServer(8);
    tap("btn_registered");
    ASSERT_TRUE(waitFor([] { return shownTip() == Langue::getLangue("server_gone"); }));
    EXPECT_FALSE(ShowLoader::shown());
    wait(0.5);
    picture("gone");
    tap("btn_change");
    ASSERT_TRUE(waitForDialog(Screen::serverList));
    wait(0.6);
    // Choosing from the new list is the way out: the sign-in after it goes to the server that
    // exists.
    tap("list_server,0");
    signIn(true);
    EXPECT_TRUE(scenes().isScene(Screen::city));
}

TEST_F(ConnectionTour, tellsWhoeverIsSentBackToTheLoginWhy) {
    start();
    enterAs("newcomer");
    ASSERT_TRUE(waitFor([] { return guide().isGuide; }));
    // In the guide no new connection is offered. He goes back to the login and reads the reason
    // there as a tip.
    server->cut();
    expectToBeTold("un_connect");

    // A server that says why it hangs up is heard out.
    enterAs("newcomer");
    ASSERT_TRUE(waitFor([] { return guide().isGuide; }));
    server->push("SMsgCode", {{"type", 1}, {"code", 1002}});
    // Sends the message on its way before the line is cut; otherwise the client would see the loss
    // and no reason.
    server->step();
    server->cut();
    wait(3);
    ASSERT_EQ(box(), Langue::getLangue("elsewhereLogin"));
    tap("okButton");
    ASSERT_TRUE(isBackAtTheLogin());

    auto& newcomer = *server->player("newcomer");
    const int progress = std::exchange(newcomer.progress, 0);
    tap("btn_registered");
    expectToBeTold("loginError");
    newcomer.progress = progress;

    // A server that keeps what belongs to him: there is no town to show, nor one to go on in.
    for (auto [why, told] : {std::pair{sandbox::Notice::serverBusy, "loginError"}, {sandbox::Notice::serverFull, "serverFull"}}) {
        // Refuses the request for all data. It is used twice in each round: at the sign-in, and
        // when he is taken back after a lost line.
        auto keepsAllData = [why](sandbox::Exchange& now) { now.refuse(why); };
        server->answerWith(CRetrieveAllData::CMD, keepsAllData);
        tap("btn_registered");
        expectToBeTold(told);
        // He must get into the town once, so that the second half of the round can throw him out
        // of it.
        server->answerWith(CRetrieveAllData::CMD, {});
        signIn(true);
        server->answerWith(CRetrieveAllData::CMD, keepsAllData);
        server->cut();
        ASSERT_TRUE(offersToReconnect());
        tap("okButton");
        expectToBeTold(told);
        server->answerWith(CRetrieveAllData::CMD, {});
    }

    signIn(true);
    // Changed on the server alone. The client connects again with the password it remembers, and
    // that no longer fits.
    account().password.set("changed elsewhere");
    server->cut();
    ASSERT_TRUE(offersToReconnect());
    tap("okButton");
    expectToBeTold("pwdError");
    server->complaints.clear();  // of the requests that followed the refused login
}

// A phone's game goes on a little in the background, where no dialog opens.
TEST_F(ConnectionTour, offersTheServersToWhoeverWasSentBackWhileHeWasAway) {
    start();
    enterAs("newcomer");
    ASSERT_TRUE(waitFor([] { return guide().isGuide; }));
    application().stop();
    // The line goes while the game is in the background. The scene may change there, but the
    // window of servers has to wait for the return.
    server->cut();
    ASSERT_TRUE(waitForScene(Screen::login));
    wait(1);
    application().start();
    services().activated.raise();
    EXPECT_TRUE(waitForDialog(Screen::selectServer));
}

// Wherever the player is, he reads once why the server serves him no more, above all that opens by itself, and OK leads to the
// login.
TEST_F(ConnectionTour, tellsWhoeverIsDismissedWhyWhereverHeIs) {
    // A constexpr value, so the lambdas can use it without capturing it.
    constexpr int stage = 60;
    auto openFormation = [this] {
        GameMessage::gotoTollgateData(stage);
        waitForDialog(Screen::formation);
        waitFor([] { return !ShowLoader::shown(); });
    };
    // isGameover is false from the moment the battle runs, which sets this place apart from the
    // one before the first blow.
    auto beginReplay = [=, this] {
        startBattle();
        waitFor([] { return !player().isGameover; });
    };
    const std::pair<const char*, std::function<void()>> places[] = {
        {"in the town", [] {}},
        {"at a dialog", [] { dialogs().open(Screen::shop); }},
        {"on the map", [] { scenes().changeScene(Screen::worldMap); }},
        {"while a battle loads", [] { GameMessage::gotoTollgateData(stage); }},
        {"at the formation", openFormation},
        {"waiting for the record",
         [=, this] {
             openFormation();
             // The record of the battle does not come, so he is caught while waiting. The end of
             // the round gives the command its usual answer back.
             server->answerWith(CBattle::CMD, [](sandbox::Exchange&) {});
             tap("view_Fighting,btn_battle");
             wait(0.1);
         }},
        {"before the first blow",
         [=, this] {
             openFormation();
             startBattle();
         }},
        {"in a battle",
         [=, this] {
             openFormation();
             beginReplay();
         }},
        {"at its result",
         [=, this] {
             openFormation();
             beginReplay();
             watchBattle();
         }},
    };
    // The reason goes out first and is sent by the step; the line is cut after that.
    auto closeTheServer = [this] {
        server->push("SMsgCode", {{"type", 1}, {"code", 1001}});
        server->step();
        server->cut();
    };
    // A second client signs in to the same account with the same password, and the server itself
    // dismisses the first.
    auto signInElsewhere = [this] {
        Peer other(*server);
        auto password = sandbox::md5(config().device + "advanced").substr(0, 8);
        EXPECT_EQ(other.login("advanced", 2, password)[0][1]["status"], 20);
    };
    const std::pair<const char*, std::function<void()>> dismissals[] = {{"ServerClose", closeTheServer},
                                                                        {"elsewhereLogin", signInElsewhere}};
    start();
    for (auto& [text, dismiss] : dismissals) {
        // 2 reasons at 9 places make 18 rounds. A round ends at the login, from which the next one
        // signs in again.
        for (auto& [where, go] : places) {
            SCOPED_TRACE(fmt::format("{} {}", text, where));
            signIn(true);
            go();
            dismiss();
            // Read right after the dismissal. A battle that runs is played to its end first, and
            // the box comes after it.
            const bool wasFighting = !player().isGameover;
            if (wasFighting) watchBattle();  // which nothing disturbs
            const std::string reason = Langue::getLangue(text);
            ASSERT_TRUE(boxTells(reason)) << box();
            // Time for whatever opens by itself, such as an offer to reconnect. The reason must
            // still be there, and on top.
            wait(8);
            ASSERT_EQ(box(), reason);
            ASSERT_EQ(dialogs().getTopDialog(), dialogs().getDlg<MsgDialog>().get());
            EXPECT_FALSE(wasFighting && dialogs().isShow(Screen::tasks)) << "Nothing can be claimed any more.";
            tap("okButton");
            ASSERT_TRUE(isBackAtTheLogin());
            EXPECT_EQ(box(), "");
            server->answerWith(CBattle::CMD, {});
        }
    }
}

TEST_F(ConnectionTour, tellsAtTheFormationWhyTheServerRefuses) {
    constexpr int full = 1003, busy = 1004, unknownReason = 4711;
    start();
    signIn(true);
    GameMessage::gotoTollgateData(40);
    ASSERT_TRUE(waitForDialog(Screen::formation));
    wait(0.5);

    // The battle is refused: the formation stands as before.
    answerWithMessage(CBattle::CMD, full);
    tap("view_Fighting,btn_battle");
    ASSERT_TRUE(boxTells(Langue::getLangue("serverFull")));
    wait(0.5);
    tap("okButton");
    // Longer than a reply may take: the battle that was refused by message must not count as
    // overdue and bring an offer to reconnect.
    wait(15);
    ASSERT_EQ(where(), "BattleScene, EmBattleDlg");
    ASSERT_FALSE(ShowLoader::shown());

    // After a lost line nobody is taken back.
    server->cut();
    ASSERT_TRUE(offersToReconnect());
    // A known and an unknown reason. Both are told with the text for a busy server, and both end
    // in the offer to try once more.
    for (int reason : {busy, unknownReason}) {
        answerWithMessage(CZUMQLogin::CMD, reason);
        tap("okButton");
        ASSERT_TRUE(boxTells(Langue::getLangue("serverBusy"))) << reason;  // which is told of the requests that follow, too
        wait(0.5);
        tap("okButton");
        ASSERT_TRUE(offersToReconnect()) << reason;
    }
    server->complaints.clear();  // of the requests that followed the refused login
}

// What the server says beside the login's reply is told, but only the reply decides.
TEST_F(ConnectionTour, letsThePlayerInWhateverIsSaidBesideTheLogin) {
    // When the login's reply comes, seen from the message: before it, right after it, or some
    // seconds later.
    enum class Reply { before, after, slow };
    constexpr int full = 1003, busy = 1004, bagIsFull = 1008, unknownReason = 4711;
    bool isTold = false;
    // Nothing else is told after it: he is still being let in.
    auto read = [&] {
        wait(0.5);
        if (box().empty() || ShowLoader::shown()) return;
        tap("okButton");
        wait(0.5);
        EXPECT_EQ(box(), "");
    };
    // With a slow reply the line brings the message, and for some seconds nothing else.
    auto signInBy = [&](std::string_view button, Reply reply) {
        isTold = false;
        const bool isSlow = reply == Reply::slow;
        // One byte a step pulls message and reply apart on the line. Once the message has arrived,
        // held stops the rest, and 3 seconds pass with the reply still missing.
        if (isSlow) server->bytesAStep = 1;
        tap(button);
        ASSERT_TRUE(waitFor([&] { return isTold; }));
        server->held = isSlow;
        wait(3);
        read();
        server->held = false;
        // Takes the limit away again, so that the data after the login come at full speed.
        server->bytesAStep = SIZE_MAX;
    };
    start();
    // Notes that a message has arrived, whether or not the client shows it. signInBy clears the
    // flag before its tap.
    instance<Facade>().addObserver(SMsgCode::CMD, {&services(), [&] { isTold = true; }});
    // The six cases go through three logins each: from the login screen, after a loss on the
    // loading screen, and after a loss in the town.
    for (auto [code, type, reply] : {std::tuple{full, 1, Reply::before},
                                     {full, 2, Reply::slow},
                                     {busy, 1, Reply::slow},
                                     {bagIsFull, 1, Reply::after},
                                     {bagIsFull, 2, Reply::slow},
                                     {unknownReason, 1, Reply::after}}) {
        SCOPED_TRACE(fmt::format("code {}, type {}, reply {}", code, type, int(reply)));
        server->answerWith(CZUMQLogin::CMD, [=](sandbox::Exchange& now) {
            if (reply == Reply::before) now.usual();
            now.push("SMsgCode", {{"type", type}, {"code", code}});
            if (reply != Reply::before) now.usual();
        });
        settings().set("account", "advanced");
        toLogin();
        // Starts the count anew, so the request found below belongs to this login.
        server->received.clear();
        server->answerWith(CRetrieveAllData::CMD, [](sandbox::Exchange&) {});
        signInBy("btn_registered", reply);
        // A client that asks for the data has taken the login as successful, whatever the message
        // said.
        ASSERT_TRUE(waitFor([this] { return requests(CRetrieveAllData::CMD) > 0; })) << box();

        // The line goes before he has reached the town.
        server->answerWith(CRetrieveAllData::CMD, {});
        server->cut();
        ASSERT_TRUE(offersToReconnect());
        signInBy("okButton", reply);
        ASSERT_TRUE(waitForScene(Screen::city)) << box();
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
        // Clears what opened with the town, as where must name nothing but the town in the end.
        dialogs().closeAllDialog();

        // He is taken back after a lost line, too.
        server->cut();
        ASSERT_TRUE(offersToReconnect());
        signInBy("okButton", reply);
        // Enough for a forgotten reply to fall due. If the login were still waited for, an offer
        // to reconnect would stand here.
        wait(15);
        read();
        EXPECT_EQ(where(), "CityFace") << box();
        EXPECT_TRUE(gameSocket().connected() && !ShowLoader::shown());
        services().logout();
        ASSERT_TRUE(isBackAtTheLogin());
    }
}

// A dismissal in the middle of a guided battle is no lost line.
TEST_F(ConnectionTour, tellsABeginnerInHisBattleWhyHeIsDismissed) {
    start();
    enterAs("newcomer");
    // The dismissal must come while the battle runs, so the guide is followed up to its beginning.
    ASSERT_TRUE(followGuide([] { return !player().isGameover; }));
    server->push("SMsgCode", {{"type", 1}, {"code", 1002}});
    server->step();
    server->cut();
    const std::string reason = Langue::getLangue("elsewhereLogin");
    // The battle goes on under the guide after the line is gone, so the test keeps following it
    // until the box is there.
    ASSERT_TRUE(followGuide([&] { return box() == reason; }));
    wait(3);
    ASSERT_EQ(box(), reason);
    picture("guided");
    tap("okButton");
    EXPECT_TRUE(isBackAtTheLogin());
}

// The window of all servers fetches their list anew, which is no news of the chosen one.
TEST_F(ConnectionTour, tellsTheNoteOfAServerOnce) {
    constexpr double longerThanATip = 2.5;
    start();
    ASSERT_TRUE(waitFor([] { return shownTip() == "今日新开"; }));
    tap("btn_change");
    ASSERT_TRUE(waitForDialog(Screen::serverList));
    // The first tip has gone by then, and a second one for the list fetched by this window would
    // still be in sight.
    wait(longerThanATip);
    EXPECT_EQ(shownTip(), "");
}

// What the server said for the end of a battle, before it or after its result, is no reason for a later loss.
TEST_F(ConnectionTour, offersToConnectAgainWhateverWasSaidBeforeTheLoss) {
    auto say = [this] {
        // This type is kept for the end of a battle, unlike the type 1 of the other tests, which
        // opens its box at once.
        server->push("SMsgCode", {{"type", int(SMsgCode::afterBattle)}, {"code", int(sandbox::Notice::serverFull)}});
        wait(0.2);
    };
    start();
    signIn(true);
    GameMessage::gotoTollgateData(40);
    ASSERT_TRUE(waitForDialog(Screen::formation));
    // Said at the formation, with no battle yet. The loss that follows must bring the offer and
    // not this message as a farewell.
    say();
    server->cut();
    ASSERT_TRUE(offersToReconnect()) << box();
    tap("okButton");
    ASSERT_TRUE(isBackInTheGame());

    startBattle();
    watchBattle();
    // The message from the formation has outlived the new connection and is shown at the end of
    // the battle it was meant for.
    ASSERT_TRUE(boxTells(Langue::getLangue("serverFull"))) << "It was meant for now.";
    tap("okButton");
    wait(5);  // the buttons are there
    // Now it comes after the result, when no battle is left to wait for. It must not explain the
    // loss on the map either.
    say();
    leaveResult();
    ASSERT_TRUE(waitForScene(Screen::worldMap));
    server->cut();
    EXPECT_TRUE(offersToReconnect()) << box();
}

TEST_F(ConnectionTour, offersAnotherTryWhenTheServerIsTooBusyToTakeThePlayerBack) {
    start();
    signIn(true);
    wait(0.5);
    server->cut();
    ASSERT_TRUE(offersToReconnect());
    answerWithMessage(CZUMQLogin::CMD, 1004);
    tap("okButton");
    ASSERT_TRUE(boxTells(Langue::getLangue("serverBusy")));
    wait(0.5);
    picture("busy");
    const Box tip = instance<RollTips>().bounds();
    ASSERT_EQ(shownTip(), box());
    // The same words are shown as a tip and in the box. The lower edge of the tip, y + h, may
    // reach the upper edge of the box but not pass it.
    EXPECT_LE(tip.y + tip.h, dialogs().getDlg(Screen::message)->bounds().y) << "It hides the words of the box.";
    server->answerWith(CZUMQLogin::CMD, {});
    // This OK closes the message; the next one answers the offer and connects.
    tap("okButton");
    ASSERT_TRUE(offersToReconnect());
    tap("okButton");
    ASSERT_TRUE(waitFor([] { return gameSocket().connected() && box().empty() && !ShowLoader::shown(); }));
    EXPECT_TRUE(scenes().isScene(Screen::city));
    server->complaints.clear();  // of the requests that followed the refused login
}

TEST_F(ConnectionTour, catchesUpOnWhatWasMissed) {
    start();
    signIn(true);
    wait(0.5);
    auto& account = *server->player("advanced");
    // Kept to compare the object itself later, not just its id.
    auto hero = instance<HeroDataMgr>().hash.values().front();
    auto name = player().arenaname;
    dialogs().open(Screen::settings);
    wait(0.5);

    // The new name is sent but not heard. As no reply confirms it, the client must still have the
    // old name after the new connection.
    server->silent = true;
    RoleInfomationMessage::sendArenaRegister("无人听见", 1);
    wait(0.1);
    server->silent = false;
    server->held = true;
    // Changed on the server while its replies are held, so the client can learn of it only by
    // asking again.
    account.base["coin"] = 4711;
    player().buy_tired_count = 2;
    MsgTipsDlg::tips(1004);  // the box is taken when the line goes
    wait(0.1);
    server->cut();
    server->held = false;
    wait(0.2);
    tap("okButton");
    ASSERT_TRUE(offersToReconnect());

    // From here the requests of the new connection are counted, each of which may be made once.
    server->received.clear();
    server->answerWith(CGet_tired::CMD, [](sandbox::Exchange& now) { now.reply({{"tired", 7}, {"num", 3}}); });
    tap("okButton");
    ASSERT_TRUE(waitFor([] { return gameSocket().connected(); }));
    // Still the old count right after connecting. A reset to 0 would show a wrong price until the
    // reply brings the 3.
    EXPECT_EQ(player().buy_tired_count, 2) << "the price of stamina does not begin anew";
    wait(1);
    EXPECT_EQ(player().buy_tired_count, 3);
    EXPECT_EQ(player().coin, 4711);
    EXPECT_EQ(player().arenaname, name);
    for (auto* request : {"CMailList", "CVipInfo", "CInitTask", "CAttain_init"})
        EXPECT_EQ(requests(request), 1) << request;
    // The hero is brought up to date in place. A new object under the same id would leave open
    // screens with the old one.
    EXPECT_EQ(instance<HeroDataMgr>().hash.getValue(hero->id), hero) << "open screens hold him";
    EXPECT_TRUE(dialogs().isShow(Screen::settings)) << "the player stays where he was";
    EXPECT_FALSE(ShowLoader::shown());

    account.password.set("changed elsewhere");
    server->cut();
    ASSERT_TRUE(offersToReconnect());
    tap("okButton");
    EXPECT_TRUE(isBackAtTheLogin());
    server->complaints.clear();  // of the requests that followed the refused login
}
