/*
 * Signs in with different accounts while the server is slow, refuses, stays silent or sends its
 * records in another order. enter() starts the login and getsIn() confirms each message until the
 * player is in the town or back at a login that can be used. Most tests replace the server's
 * answer to one command, check where the player ends up and what he was told, and leave for the
 * next round. Answers stay replaced until they are set anew, so a later login or reconnection
 * meets the same habit.
 */
#include "engine/core/Settings.h"
#include "game/features/guide/NewGuide2Manager.h"
#include "game/framework/Services.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/MsgDialog.h"
#include "game/protocol/Account.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

// From the login into the town, at servers that have habits of their own.
class SignInTour : public Tour {
protected:
    using Answer = sandbox::Server::Answer;

    void enter(const std::string& account) {
        settings().set("account", account);
        toLogin();
        tap("btn_registered");
    }
    // Reads and confirms whatever is told, until he is in the town (true) or can sign in again. What he read is in `told`.
    bool getsIn() {
        // Emptied first, because an old message would let the wait end at the login before this
        // attempt was answered.
        told.clear();
        const bool isOver = waitFor(
            [this] {
                if (!shownTip().empty()) told = shownTip();
                if (auto box = dialogs().getDlg<MsgDialog>(); box && box->okButton->visible) {
                    told = box->text();
                    tap("okButton");
                }
                const bool isAtTheLogin = scenes().isScene(Screen::login) && dialogs().isShow(Screen::selectServer);
                // Being at the login is no result in itself, as he is still there just after his
                // tap. He has failed once something was told and the loader is gone.
                return scenes().isScene(Screen::city) || (isAtTheLogin && !told.empty() && !ShowLoader::shown());
            },
            60);
        EXPECT_TRUE(isOver) << "He is caught at " << where();
        return scenes().isScene(Screen::city);
    }
    static size_t heroes() { return instance<HeroDataMgr>().hash.size(); }
    // With his hero, and led from the first line on.
    void expectToBegin() {
        EXPECT_EQ(heroes(), 1u);
        EXPECT_TRUE(waitFor([this] { return shownByGuide("story") || shownByGuide("girl"); }));
        ASSERT_TRUE(NewGuide2Manager::running());
        EXPECT_EQ(NewGuide2Manager::running()->position(), "1 welcome");
    }
    void leave() {
        services().logout();
        ASSERT_TRUE(waitForScene(Screen::login));
    }

    std::string told;
};

// At 2 KB a second, with 60 KB of the player's own before the reply. Whether a record ends with its packet makes no difference.
TEST_F(SignInTour, takesItsTimeOnASlowLine) {
    // The head is taken off the filler, so that a record with its head fills exactly two packets:
    // for 1400 that is 2796 + 4 = 2800 bytes.
    constexpr size_t bytesAFrame = 70, head = 4;
    constexpr double longest = 120;
    constexpr int somethingNew = 0xFFFF;
    start();
    for (size_t packet : {1400, 210}) {
        auto waitForPackets = [&](const std::function<bool()>& what) {
            size_t frame = 0;
            return waitFor(
                [&] {
                    // Sends one whole packet and then nothing for a while: 1400 bytes every 20th
                    // frame or 210 every third, which is 70 a frame either way.
                    server->bytesAStep = ++frame % (packet / bytesAFrame) ? 0 : packet;
                    // A message box ends the wait as well, so that it does not run for the full
                    // time. What was waited for has to be checked again afterwards.
                    return what() || dialogs().isShow(Screen::message);
                },
                longest);
        };
        auto everything = [=](sandbox::Exchange& now) {
            // Records of a kind the client does not know, sent ahead of the reply. At 2800 bytes
            // each it takes 22 of them to reach 60,000.
            for (size_t sent = 0; sent < 60000; sent += 2 * packet)
                now.server.sendFrame(somethingNew, std::string(2 * packet - head, 'x'));
            now.usual();
        };
        server->answerWith(CRetrieveAllData::CMD, everything);
        enter("advanced");
        ASSERT_TRUE(waitForPackets([this] { return requests(CRetrieveAllData::CMD) > 0; }));
        services().activated.raise();  // he had a look at something else meanwhile
        const double begin = server->seconds();
        ASSERT_TRUE(waitForPackets([] { return scenes().isScene(Screen::city); }));
        ASSERT_TRUE(scenes().isScene(Screen::city)) << packet;
        EXPECT_GT(server->seconds() - begin, 15) << "or nothing could have seemed late";
        ASSERT_TRUE(waitForPackets([] { return !ShowLoader::shown(); }));
        EXPECT_FALSE(dialogs().isShow(Screen::message)) << packet;

        // The reconnection goes over the same slow line and must not end in another message
        // either.
        server->cut();
        ASSERT_TRUE(waitForDialog(Screen::message));
        tap("okButton");
        ASSERT_TRUE(waitFor([] { return gameSocket().connected() && !dialogs().isShow(Screen::message); }));
        ASSERT_TRUE(waitForPackets([] { return !ShowLoader::shown(); }));
        EXPECT_FALSE(dialogs().isShow(Screen::message)) << packet;
        server->bytesAStep = SIZE_MAX;
        leave();
        // Otherwise the request of this round would satisfy the next round's wait for one.
        server->received.clear();
    }
}

TEST_F(SignInTour, isRefusedByAnErrorAlone) {
    start();
    for (int code : {1, 126, 127}) {
        auto everything = [code](sandbox::Exchange& now) {
            auto send = [&](const std::string& record, const sandbox::Json& fields) {
                // Runs the usual answer but changes the code of this one record; the other records
                // go out as they are.
                now.send(record, record == "SRetrieveAllData" ? sandbox::Json{{"code", code}} : fields);
            };
            sandbox::Exchange{now.server, now.command, now.in, now.signedIn, send}.usual();
        };
        const bool isError = code == 127;
        server->answerWith(CRetrieveAllData::CMD, everything);
        enter("advanced");
        EXPECT_EQ(getsIn(), !isError) << code;
        if (isError) {
            EXPECT_EQ(told, Langue::getLangue("loginError"));
            // 127 comes last because it leaves him at the login, with no town in which to go on.
            break;
        }
        // The changed answer still holds, so the reconnection gets code 1 or 126 too and must
        // leave him in the town.
        server->cut();
        ASSERT_TRUE(waitForDialog(Screen::message));
        tap("okButton");
        wait(3);
        EXPECT_EQ(where(), "CityFace") << code;
        leave();
    }
}

TEST_F(SignInTour, givesEveryoneAHeroBeforeTheTown) {
    const std::pair<const char*, Answer> refusals[] = {
        {"code", [](sandbox::Exchange& now) { now.code(1); }},
        {"error", [](sandbox::Exchange& now) { now.code(127); }},
        {"promise", [](sandbox::Exchange& now) { now.code(0); }},
        {"message",
         [](sandbox::Exchange& now) {
             now.push("SMsgCode", {{"type", 1}, {"code", 1004}});
         }},
        {"silence", [](sandbox::Exchange&) {}},
        {"cut", [](sandbox::Exchange& now) { now.server.losesReply = true; }},
    };
    start();
    for (auto& [how, refusal] : refusals) {
        SCOPED_TRACE(how);
        server->answerWith(CGivehero::CMD, refusal);
        // Two failures in a row show that the first leaves nothing behind that lets him in without
        // a hero. Each kind of refusal has its own account, so none has a hero from an earlier
        // round.
        for (int i = 0; i < 2; ++i) {
            enter(fmt::format("unlucky{}", how));
            ASSERT_FALSE(getsIn());
        }
        server->answerWith(CGivehero::CMD, {});
        enter(fmt::format("unlucky{}", how));
        ASSERT_TRUE(getsIn());
        expectToBegin();
        leave();
    }
    for (int progress : {0, 3, 50}) {
        SCOPED_TRACE(progress);
        auto& lost = server->enroll(fmt::format("lost{}", progress));
        // Whatever progress the server has noted, he gets one hero and the guide starts from its
        // first line.
        lost.progress = progress;
        enter(lost.account);
        ASSERT_TRUE(getsIn());
        expectToBegin();
        leave();
    }
    // The second login of this account: he has his hero by now, and the guide must still lead him
    // on.
    enter("lost3");
    ASSERT_TRUE(getsIn());
    EXPECT_TRUE(followGuide([] { return !player().isGameover; })) << "The first battle needs him.";
}

TEST_F(SignInTour, knowsHisHeroesWheneverTheServerTellsOfThem) {
    // Data and heroes are sent apart from the reply, so that their order can be changed. In both
    // habits below the heroes come after the reply, when the client may already take the login for
    // done.
    auto data = [](sandbox::Exchange& now) { now.push("SGet_game_data", now.player().base); };
    auto list = [](sandbox::Exchange& now) { now.push("SGet_all_hero", {{"heroes", now.player().heroes}}); };
    const std::pair<const char*, Answer> habits[] = {
        {"heroes last",
         [=](sandbox::Exchange& now) {
             data(now);
             now.code(0);
             list(now);
         }},
        {"reply first",
         [=](sandbox::Exchange& now) {
             now.code(0);
             data(now);
             list(now);
         }},
    };
    // Agrees to a request for a hero even if the player has some, but gives none then. Asking too
    // early therefore does no harm at the server, and the heroes must still match in number.
    auto alwaysAgrees = [](sandbox::Exchange& now) {
        if (now.player().heroes.empty())
            now.usual();
        else
            now.code(0);
    };
    start();
    server->answerWith(CGivehero::CMD, alwaysAgrees);
    for (auto& [habit, answer] : habits) {
        server->answerWith(CRetrieveAllData::CMD, answer);
        // The newcomer gets his first hero under the first habit and comes back with him under the
        // second.
        for (auto* account : {"advanced", "newcomer"}) {
            SCOPED_TRACE(fmt::format("{} {}", account, habit));
            enter(account);
            ASSERT_TRUE(getsIn());
            wait(0.5);
            EXPECT_TRUE(scenes().isScene(Screen::city));
            EXPECT_EQ(heroes(), server->player(account)->heroes.size());
            leave();
        }
    }
}
