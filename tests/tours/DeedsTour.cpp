#include <filesystem>
#include "game/framework/QorSession.h"
#include "tests/tours/Deeds.h"
#include "tests/tours/GoodsSteps.h"
#include "tests/tours/SeenScreen.h"

namespace {

using sandbox::Server;

// Servers differ in when they tell what a request has changed, and they refuse some.
class DeedsTour : public GoodsSteps {
protected:
    void open(const Deed& deed) {
        dialogs().open(deed.screen, deed.parameter);
        wait(1);
    }
    void doWhileTheServerIsBusy(const Deed& deed, bool isRefused) {
        for (size_t i = 0; i + 1 < deed.taps.size(); ++i)
            tapAndWait(deed.taps[i]);
        tapWhileTheServerIsBusy(deed.taps.back(), isRefused);
    }
    // Where the first tap only looks whether the server has done it after all, the second does it.
    void doAgain(const Deed& deed, int command) {
        if (deed.screen == Screen::avatarChoice) {  // where the same portrait stays chosen
            dialogs().closeAllDialog();
            open(deed);
        }
        for (int tries = 0; tries < 2 && requests(command) == 1; ++tries) {
            for (auto& path : deed.taps) {
                if (find(path)) tapAndWait(path);
            }
        }
    }
    static std::string seen() { return seenIn(*session().layerPanel); }

    // What the player sees after each deed, when he has just begun on a new phone.
    std::vector<std::string> seenAfterEveryDeed(Server::Tells tells) {
        stop();
        server->step();  // hears that he has gone, before his account goes
        std::filesystem::remove_all(storage);
        std::filesystem::create_directories(storage);
        server->players().clear();
        server->winners.clear();
        server->tells = Server::Tells::whatIsNeeded;
        prepareForDeeds(*server);
        enterAdvanced();
        server->tells = tells;
        std::vector<std::string> screens;
        for (auto& deed : everyDeed()) {
            SCOPED_TRACE(deed.what);
            open(deed);
            for (auto& path : deed.taps)
                tapAndWait(path);
            wait(3);  // the wheel has stopped
            screens.push_back(seen());
            dialogs().closeAllDialog();
            wait(0.1);
            screens.back() += seenIn(*session().layerSence);  // the town has heard of it too
        }
        return screens;
    }
};

TEST_F(DeedsTour, lookTheSameWheneverTheServerTellsOfThem) {
    const auto deeds = everyDeed();
    const auto usual = seenAfterEveryDeed(Server::Tells::whatIsNeeded);
    for (auto [tells, when] :
         {std::pair{Server::Tells::allBeforeReply, "before the reply"}, {Server::Tells::allAfterReply, "after the reply"}}) {
        const auto screens = seenAfterEveryDeed(tells);
        for (size_t i = 0; i < deeds.size(); ++i) {
            const std::string changes = differences(usual[i], screens[i]);
            EXPECT_TRUE(changes.empty()) << deeds[i].what << ", told " << when << ":\n" << changes;
        }
    }
}

TEST_F(DeedsTour, areToldToBeRefusedAndThenChangeNothing) {
    prepareForDeeds(*server);
    enterAdvanced();
    dialogs().open(Screen::mail);
    wait(1);
    for (size_t letter = 0; letter < account().mail.size(); ++letter)
        tapAndWait(fmt::format("list_mail,{}", letter));  // once read they lie elsewhere
    dialogs().closeAllDialog();
    for (auto& deed : everyDeed()) {
        SCOPED_TRACE(deed.what);
        open(deed);
        const std::string before = seen();
        for (size_t i = 0; i + 1 < deed.taps.size(); ++i)
            tapAndWait(deed.taps[i]);
        server->turnsDown = true;
        tapAndWait(deed.taps.back());
        EXPECT_FALSE(server->turnsDown) << "nothing was asked for";
        EXPECT_NE(shownTip(), "");
        dialogs().closeAllDialog();
        open(deed);
        const std::string changes = differences(before, seen());
        EXPECT_TRUE(changes.empty()) << changes;
        dialogs().closeAllDialog();
        wait(2);  // the tip is gone
    }
}

// Who reads the message may do the same once more before the reply comes.
TEST_F(DeedsTour, areDoneOnceWhateverTheServerSaysBesideThem) {
    prepareForDeeds(*server);
    enterAdvanced();
    for (auto& deed : everyDeed()) {
        SCOPED_TRACE(deed.what);
        open(deed);
        doWhileTheServerIsBusy(deed, false);
        ASSERT_FALSE(HasFatalFailure());
        const int command = server->received.front().command;
        wait(0.6);
        if (auto* control = find(deed.taps.back())) tap(*control);
        wait(0.6);
        if (auto* control = find(deed.taps.back())) tap(*control);
        wait(6);
        EXPECT_EQ(requests(command), 1);
        EXPECT_FALSE(dialogs().isShow(Screen::message)) << "The reply is only slow.";
        server->held = false;
        EXPECT_TRUE(waitFor([] { return !ShowLoader::shown(); }, 1));
        wait(3);  // the wheel has stopped
        dialogs().closeAllDialog();
    }
}

TEST_F(DeedsTour, canBeDoneAgainWhenAMessageAloneHasRefusedThem) {
    prepareForDeeds(*server);
    enterAdvanced();
    for (auto& deed : everyDeed()) {
        SCOPED_TRACE(deed.what);
        open(deed);
        doWhileTheServerIsBusy(deed, true);
        if (server->received.empty()) continue;
        const int command = server->received.front().command;
        server->held = false;
        EXPECT_TRUE(waitFor([] { return !ShowLoader::shown(); }, 1));
        wait(15);
        EXPECT_FALSE(dialogs().isShow(Screen::message)) << "He has been told.";
        doAgain(deed, command);
        EXPECT_EQ(requests(command), 2);
        wait(3);  // the wheel has stopped
        dialogs().closeAllDialog();
    }
}

}  // namespace
