/*
 * Takes the client from its first picture to the city and back, with sandbox servers in place of
 * the scripts and the game. A test first lays out stored files, the package or the servers'
 * replies, because start() and the taps act on what stands there at that moment. It then moves on
 * by toLogin(), signIn(), tap() and wait(), and judges by the texts, dialogs and alerts on show.
 * Where something must outlast the program, stop() and a second start() follow over the same
 * storage folder.
 */
#include <filesystem>
#include "engine/assets/AssetManager.h"
#include "engine/assets/Files.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "engine/network/Http.h"
#include "game/features/login/LoginScene.h"
#include "game/framework/Constants.h"
#include "game/framework/Langue.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"
#include "game/framework/SoundManager.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/HttpServerList.h"
#include "game/player/MsgDialog.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/Tour.h"

// From the start of the program to the game, and back by logout.
class StartTour : public Tour {
protected:
    // An empty result means that no alert waits, so a test can poll this until one comes. Only the
    // one in front is looked at.
    static std::string alert() {
        auto& alerts = instance<System>().alerts;
        return alerts.empty() ? "" : alerts.front().message;
    }
    void keep(const std::string& path, std::string_view bytes) const {
        ASSERT_TRUE(Folder(storage + "/files").write(path, bytes));
    }
    std::string kept(const std::string& path) const { return Folder(storage + "/files").read(path).value_or(""); }

    // Starts from a package in which one file is another, or is missing.
    void startWith(const std::string& path, std::optional<std::string> bytes) {
        namespace fs = std::filesystem;
        // Emptied first, because tellsOfADamagedPackage comes here several times in one test, and
        // create_symlink throws where a link already stands.
        const Folder package(storage + "/package");
        package.remove("");
        for (auto& file : Folder(CONTENT_FOLDER).list("")) {
            auto link = fs::path(package.path()) / file;
            fs::create_directories(link.parent_path());
            fs::create_symlink(fs::path(CONTENT_FOLDER) / file, link);
        }
        package.remove(path);
        // The link at this path is gone by now, so the bytes go to a new file. Written while it
        // stood, they could pass through it into the content folder. Without bytes the path stays
        // missing, which is not the same as an empty file.
        if (bytes) package.write(path, *bytes);
        setenv("CLIENT_CONTENT", package.path().c_str(), true);
        start();
        unsetenv("CLIENT_CONTENT");
    }
    // Here {} is an absent optional, not an empty text: the package has no update.txt, so only a
    // stored one can be found.
    void startOnStoredDescriptor() { startWith("update.txt", {}); }
};

// Each look at it takes a while, so that loading lasts for several frames, as it does for a player.
struct BusyClock : SteppedClock {
    std::int64_t milliseconds() override {
        // Time passes by being read: 50 readings add 0.1, even when no frame goes by between them.
        advance(0.002);
        return SteppedClock::milliseconds();
    }
};

TEST_F(StartTour, leadsFromTheLogoToTheGame) {
    setClock(std::make_unique<BusyClock>());
    start();
    picture("logo");
    wait(0.1);
    picture("loading");
    EXPECT_TRUE(scenes().isScene(Screen::loginLoading)) << "the progress is seen";
    toLogin();
    wait(0.5);
    picture("login");
    EXPECT_EQ(text("txt_servername"), "晨星湾") << "the newest open one";
    tap("btn_change");
    wait(3);
    picture("servers");
    tap("list_server,1");
    EXPECT_EQ(text("txt_servername"), "望月湾");
    tap("btn_change");
    wait(0.6);
    tap("btn_close");
    wait(0.6);
    EXPECT_EQ(text("txt_servername"), "望月湾") << "a second look at the list changes nothing";
    tap("btn_registered");
    ASSERT_TRUE(waitForScene(Screen::gameLoading));
    picture("game");
    ASSERT_TRUE(waitForScene(Screen::city));
    wait(1);
    picture("city");

    // The first press puts up one question, and the second takes it away without leaving. Only an
    // answered alert ends the program.
    press(SDLK_ESCAPE);
    EXPECT_EQ(instance<System>().alerts.size(), 1u);
    press(SDLK_ESCAPE);
    EXPECT_TRUE(instance<System>().alerts.empty());
    wait(0.1);
    EXPECT_FALSE(application().exiting());
    press(SDLK_AC_BACK);
    instance<System>().answerAlert();
    EXPECT_TRUE(application().exiting());

    stop();
    start();
    toLogin();
    EXPECT_EQ(text("txt_servername"), "望月湾") << "where the player was last";
}

TEST_F(StartTour, fitsWideAndNarrowScreens) {
    keepsItsSize = true;
    for (auto [width, height] : {std::pair(1024, 768), std::pair(2400, 1080)}) {
        start(width, height);
        toLogin();
        tap("btn_change");
        wait(2.5);
        picture("servers");
        tap("list_server,0");
        wait(2.5);
        picture("login");
        signIn();
        wait(1);
        tap("icon,ico_hero");
        wait(0.5);
        picture("settings");
        for (auto* path : {"btn_close", "btn_out", "btn_change"}) {
            // Bounds are measured against the size given to start(). At 1024 by 768 a button whose
            // right edge lies at 1025 fails, and so does one that begins at -1.
            auto box = find(path)->bounds();
            EXPECT_TRUE(box.x >= 0 && box.y >= 0 && box.right() <= width && box.bottom() <= height) << path;
        }
        stop();
    }
}

TEST_F(StartTour, takesWhatChangedOnTheServer) {
    auto texts = *Folder(CONTENT_FOLDER).read("assets_zarnet/other/languagepack.xml");
    std::string changed = replaceFirst(texts, "id=\"userLogin\" value=\"登录\"", "id=\"userLogin\" value=\"出发\"");
    ASSERT_NE(texts, changed);
    // The update brings other/languagepack.xml, so a folder has to come where this file stands.
    keep("other", "an earlier update had a file here");
    // Only the first entry is a proper one. "../outside.txt" would land beside the files folder,
    // and "update.txt/x" would need a folder in place of the descriptor. Neither may keep the
    // first from being taken.
    web->update(3, {{"other/languagepack.xml", {changed}}, {"../outside.txt", {"no"}}, {"update.txt/x", {"no"}}});
    start();
    ASSERT_TRUE(waitForScene(Screen::loginLoading));
    web->update(9, {{"other/languagepack.xml", {changed}}});  // too late for this start
    toLogin();
    EXPECT_EQ(text("btn_registered"), "出发");
    // The descriptor begins with 3 although the server moved on to 9 during loading: a start keeps
    // to the list it began with.
    EXPECT_TRUE(kept("update.txt").starts_with("3"));
    EXPECT_FALSE(std::filesystem::exists(storage + "/outside.txt"));
    stop();

    web->answer("/vyx/check_assets.php", "ok");  // it stays, also when there is nothing new
    startOnStoredDescriptor();
    toLogin();
    EXPECT_EQ(text("btn_registered"), "出发");
    stop();

    // The cut file replaces nothing, and the descriptor stays at 3 with it; a stored 4 would claim
    // a file that never arrived whole.
    web->update(4, {{"other/languagepack.xml", {.bytes = texts, .cut = true}}});
    start();
    ASSERT_TRUE(waitFor([] { return !alert().empty(); }));
    EXPECT_EQ(alert(), "加载文件失败，请重新启动游戏！");
    EXPECT_EQ(kept("other/languagepack.xml"), changed);
    EXPECT_TRUE(kept("update.txt").starts_with("3"));
    instance<System>().answerAlert();
    EXPECT_TRUE(application().exiting());
}

TEST_F(StartTour, takesALongListOfFiles) {
    const std::string path = "ui/" + std::string(70, 'a') + ".png";
    keep(path, "kept");
    std::string list = "3\r\n" + web->url("/vyx/check_assets.php");
    // A line takes 80 characters before its checksum: 2 for the line break, 77 for the path and 1
    // for the space. So the list exceeds 960,000 characters, yet it names a single file, which is
    // already stored with that content.
    for (int file = 0; file < 12'000; ++file)
        list += "\r\n" + path + " " + md5("kept");
    web->answer("/vyx/check_assets.php", "update_assets|" + web->url("/many/"));
    web->answer("/many/update.txt", list);
    start();
    toLogin();
    // EXPECT_EQ would print both of these long texts on a mismatch.
    EXPECT_TRUE(kept("update.txt") == list);
}

TEST_F(StartTour, beginsAnewOnlyWhenToldSo) {
    keep("update.txt", "2\r\nhttp://127.0.0.1/");
    keep("ui/old.png", "old");
    web->answer("/vyx/check_assets.php", "update_assets|" + web->url("/lost/"));
    web->answer("/lost/update.txt", "<!doctype html>Not here");
    start();
    ASSERT_TRUE(waitFor([] { return alert() == "更新信息无法读取，请稍后再试！"; }));
    EXPECT_EQ(kept("ui/old.png"), "old");
    stop();

    keep("update.txt", "1\r\nhttp://127.0.0.1/");
    startOnStoredDescriptor();
    toLogin();
    EXPECT_EQ(kept("ui/old.png") + kept("update.txt"), "");
}

TEST_F(StartTour, saysWhyItCannotStart) {
    web->update(3, {{"data/data_zarnet_1_7_0.dat", {"damaged"}}});
    web->fail("/vyx/check_assets.php", 1);
    // One start serves for the tries below. Answering an alert begins the next try, so the new
    // reply has to be set before answerAlert().
    start();
    ASSERT_TRUE(waitFor([] { return !alert().empty(); }));
    EXPECT_EQ(alert(), "网络连接失败，请检查您的网络！");
    // The page contains "|", the sign that parts a command from its value in the script's replies.
    // What stands before it is no known command, so this counts as a failed connection.
    web->answer("/vyx/check_assets.php", "<html>Dear guest | please sign in</html>");
    instance<System>().answerAlert();  // once more
    ASSERT_TRUE(waitFor([] { return !alert().empty(); }));
    EXPECT_EQ(alert(), "网络连接失败，请检查您的网络！") << "a hotel's page is no message of the server";
    web->answer("/vyx/check_assets.php", "update_assets|http://127.0.0.1:1/");
    instance<System>().answerAlert();
    ASSERT_TRUE(waitFor([] { return alert() == "更新信息无法读取，请稍后再试！"; })) << "the check named a wrong address";
    web->update(3, {{"data/data_zarnet_1_7_0.dat", {"damaged"}}});
    instance<System>().answerAlert();
    ASSERT_TRUE(waitFor([] { return alert().starts_with("游戏数据无法读取"); }));
    picture("damaged");
    instance<System>().answerAlert();
    EXPECT_TRUE(application().exiting());
}

TEST_F(StartTour, tellsOfADamagedPackage) {
    // A row without a value leaves the path out of the package; a text takes the place of the
    // file. The alert has to come without a single tap.
    const std::pair<const char*, std::optional<std::string>> damages[] = {
        {"assets_zarnet/data", std::nullopt},        {"embedded/Logo.png", std::nullopt},
        {"embedded/MsgBg.png", "damaged"},           {"embedded/progressbar_data.dat", "damaged"},
        {"assets_zarnet/loginUi/ui.png", "damaged"}, {"assets_zarnet/loginUi/ui.xml", "<damaged"}};
    for (auto& [path, bytes] : damages) {
        startWith(path, bytes);
        ASSERT_TRUE(waitFor([] { return alert().starts_with("游戏数据无法读取"); })) << path;
        EXPECT_FALSE(application().stopped()) << "the alert is drawn";
        instance<System>().answerAlert();
        EXPECT_TRUE(application().exiting());
        stop();
    }
    // This picture is not needed until the game itself loads: the login is reached, and the alert
    // comes only after the tap.
    startWith("assets_zarnet/ui/ui.png", "damaged");
    toLogin();
    tap("btn_registered");
    EXPECT_TRUE(waitFor([] { return alert().starts_with("游戏数据无法读取"); }));
}

TEST_F(StartTour, needsNoScriptsForAServerThatWasNamed) {
    settings().set("server", fmt::format("127.0.0.1:{}", server->port()));
    start();
    toLogin();
    EXPECT_EQ(std::ranges::count(web->calls(), "/vyx/check_assets.php", &sandbox::Web::Call::path), 0);
}

TEST_F(StartTour, takesNoLateStatusForAnotherServers) {
    start();
    toLogin();
    sandbox::Web second(0, server->port());
    for (auto* scripts : {web.get(), &second}) {  // no frame passes: it would wait for the replies
        scripts->hang("/ctrl/check.php");
        settings().set("webHost", scripts->url());
        serverList().checkLoginStatus();
    }
    web->answer("/ctrl/check.php", "ok");
    // Works off the earlier host's "ok" while the later check stays open. Were that "ok" taken,
    // the client would go on to the game server, and received would not be empty below.
    while (openRequests() > 1)
        serveRequests();
    second.answer("/ctrl/check.php", "error|账号已被冻结");
    EXPECT_TRUE(waitForDialog(Screen::message));
    EXPECT_TRUE(server->received.empty());
    // `second` ends with this test, and the setting must not go on naming its address.
    settings().set("webHost", web->url());
}

TEST_F(StartTour, takesNoPackageThatAnyoneOnTheWayCouldForge) {
    start();
    toLogin();
    // The check has to leave while webHost still names the sandbox. Held back there, it can be
    // answered after the setting has changed to https.
    web->hang("/ctrl/check.php");
    tap("btn_registered");
    wait(0.1);
    settings().set("webHost", "https://127.0.0.1");  // as if the check went there
    web->answer("/ctrl/check.php", "update_game|" + web->url("/files/game.apk"));
    EXPECT_TRUE(waitFor([] { return shownTip() == Langue::getLangue("connect_out"); }));
    EXPECT_TRUE(scenes().isScene(Screen::login));
}

TEST_F(StartTour, choosesTheServerByItself) {
    start();
    toLogin();
    auto at = [](int sid, int status) { return fmt::format("{0}|{0}|127.0.0.1|8100|{1}|\n", sid, status); };
    // With no recent server the highest number with status 1 wins: 3 in the first row, where 4 and
    // 5 have other statuses, and 10 in the second, where 11 and 12 are not lines of the proper
    // form. Numbers are compared, for as text "7" would beat "10". Of the recent {7, 2} only 2 is
    // listed, and it is taken in spite of its status 3.
    struct {
        std::string list;
        Value::List recent;
        const char* chosen;
    } cases[] = {
        {at(1, 1) + at(2, 1) + at(3, 1) + at(4, 3) + at(5, 5), {}, "3"},
        {at(10, 1) + at(2, 1) + at(7, 1) + "11|11|127.0.0.1|8100|1\n12|12|127.0.0.1|8100|1||\n", {}, "10"},
        {at(1, 1) + at(2, 3) + at(3, 1), {7, 2}, "2"},
        {"8|8|127.0.0.1|8100|1||more\n9|9|127.0.0.1|8100|1\n", {}, "8"},  // from a newer script
        {at(1, 3) + at(2, 5), {}, ""},
    };
    for (auto& [list, recent, chosen] : cases) {
        web->answer("/ctrl/servers.php", list);
        localData().save(LocalShareManager::SERVER, recent, false);
        // Cleared so that chooseServer() goes by the list saved just above and not by that of the
        // round before.
        serverList().knowsRecent = false;
        dialogs().closeAllDialog();
        LoginScene::chooseServer();
        ASSERT_TRUE(waitFor([] { return !ShowLoader::shown(); }));
        EXPECT_EQ(text("txt_servername"), chosen);
    }
    tap("btn_registered");
    EXPECT_FALSE(ShowLoader::shown()) << "there is nowhere to go";

    web->answer("/ctrl/servers.php", "Just starting", 503);
    tap("btn_change");
    ASSERT_TRUE(waitFor([] { return !dialogs().isShow(Screen::serverList); }));
    wait(0.3);
    picture("unreachable");
    web->answer("/ctrl/servers.php", at(6, 2));
    tap("btn_change");
    wait(0.6);
    tap("list_server,0");
    EXPECT_EQ(text("txt_servername"), "6");

    // The choice outlasts a newer list, and follows its server to another address.
    web->answer("/ctrl/servers.php", "6|6|127.0.0.1|8106|2|\n" + at(7, 2));
    tap("btn_change");
    wait(0.6);
    // No row is tapped here. Opening the list brings port 8106 for server 6, and the choice made
    // before takes it over.
    EXPECT_EQ(constants().PORT, 8106);
}

TEST_F(StartTour, offersTheLastThreeServersThatAreStillThere) {
    std::string list;
    for (int sid : {1, 2, 3})
        list += fmt::format("{0}|{0}|127.0.0.1|{1}|2|\n", sid, server->port());
    web->answer("/ctrl/servers.php", list);
    start();
    toLogin();
    constexpr int gone = 9;
    // The order begins as 9, 1, 2. Signing in on 3 puts 3 in front, and 9 is not on the list and
    // drops out, so the names read 3, 1, 2.
    serverList().list_login = {gone, 1, 2};
    signIn(true);
    services().logout();
    toLogin();
    tap("btn_change");
    ASSERT_TRUE(waitForDialog(Screen::serverList));
    wait(0.6);
    std::string offered;
    for (int place : {0, 1, 2})
        offered += text(fmt::format("list_login,{},txt_name", place));
    EXPECT_EQ(offered, "312");
}

TEST_F(StartTour, tellsWhenTheServerTakesNobody) {
    start();
    toLogin();
    auto login = [&] {
        wait(3);
        tap("btn_registered");
    };
    web->answer("/ctrl/check.php", "close|服务器维护中");
    login();
    wait(0.3);
    picture("maintenance");
    EXPECT_TRUE(scenes().isScene(Screen::login));

    web->answer("/ctrl/check.php", "error|账号已被冻结");
    login();
    ASSERT_TRUE(waitForDialog(Screen::message));
    EXPECT_EQ(dialogs().getDlg<MsgDialog>()->text(), "账号已被冻结");
    wait(0.3);
    picture("refused");
    tap("okButton");

    web->answer("/ctrl/check.php", "ok");
    server->answerWith(11000, [](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", 1003}}); });
    login();
    ASSERT_TRUE(waitForDialog(Screen::message));
    EXPECT_EQ(dialogs().getDlg<MsgDialog>()->text(), Langue::getLangue("serverFull"));
    picture("full");
    tap("okButton");
    wait(15);
    EXPECT_FALSE(dialogs().isShow(Screen::message)) << "He has read why no reply comes.";

    server->answerWith(11000, [](sandbox::Exchange& now) { now.push("SMsgCode", {{"type", 1}, {"code", 1001}}); });
    login();
    ASSERT_TRUE(waitForDialog(Screen::message));
    tap("okButton");  // leads back to where the player is already
    wait(0.3);

    // An empty function takes the refusal away, so the same login now gets through.
    server->answerWith(11000, {});
    login();
    ASSERT_TRUE(waitForScene(Screen::gameLoading));
}

TEST_F(StartTour, leavesNothingToTheNextPlayer) {
    start();
    for (int i = 0; i < 5; ++i) {
        // Rounds 0, 2 and 4 sign in the advanced account, rounds 1 and 3 the other. If heroes or
        // goods of one stayed behind, the next counts would differ from the record on the server.
        bool advanced = i % 2 == 0;
        signIn(advanced);
        wait(1);
        auto& player = *server->player(advanced ? "advanced" : "dev1");
        EXPECT_TRUE(getTexture("ui_kit_well")) << "the game's pack has the name of the login's";
        EXPECT_EQ(instance<HeroDataMgr>().hash.values().size(), player.heroes.size());
        EXPECT_EQ(WidgetData::hash().values().size(), player.equip.size() + player.props.size());

        dialogs().closeAllDialog();
        dialogs().open(Screen::settings);
        wait(0.5);
        picture("settings");
        tap("btn_out");
        wait(0.5);
        picture("really");
        tap("btn_ok");
        ASSERT_TRUE(waitForScene(Screen::login));
        EXPECT_TRUE(instance<HeroDataMgr>().hash.values().empty());
        EXPECT_TRUE(constants().userPwdMd5.empty());
    }
    toLogin();
    picture("login");
    auto calls = web->calls();
    EXPECT_EQ(std::ranges::count(calls, "/push.php", &sandbox::Web::Call::path), 2) << "not at every login";
    EXPECT_EQ(instance<System>().notificationStyles, (std::vector<std::string>{"alert", "badge", "sound"}));
}

TEST_F(StartTour, remembersTheSoundSwitches) {
    start();
    signIn();
    wait(1);
    dialogs().closeAllDialog();
    dialogs().open(Screen::settings);
    wait(0.5);
    tap("btn_effectMusic");
    wait(0.2);
    // The music starts switched on. One tap turns it off; if both counted it would be on again,
    // and the check after the restart would fail.
    tap("btn_bgMusic");
    tap("btn_bgMusic");  // too quick: counts once
    wait(0.2);
    picture("off");
    stop();
    start();
    toLogin();
    EXPECT_FALSE(instance<SoundManager>().getMusicState());
    EXPECT_FALSE(instance<SoundManager>().getEffectState());
}
