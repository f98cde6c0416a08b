/*
 * Plays the game's account screens from outside, against the sandbox's game server and web server:
 * registering, signing in, new passwords, purchases, package updates and the developer's console.
 * A test sets the edition and starts the client, then taps, types and waits, and reads the texts
 * on the screen and what the servers have received. The servers live on while stop() and start()
 * change the client, so a test can check what a restart keeps. Steps wait for a scene, a dialog or
 * a reply before they go on, since a later tap needs its control to be there.
 */
#include <httplib.h>
#include <filesystem>
#include "engine/core/Build.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "engine/network/Http.h"
#include "game/features/settings/GmView.h"
#include "game/features/startup/UpdateGameScene.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/Config.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GameSocket.h"
#include "game/protocol/Orbs.h"
#include "game/tables/WidgetData.h"
#include "game/widgets/ShowLoader.h"
#include "sandbox/server/Exchange.h"
#include "tests/tours/EveryScreen.h"
#include "tests/tours/SeenScreen.h"
#include "tests/tours/Tour.h"

// Accounts of the game's own, purchases, and the developer's console.
class AccountsTour : public Tour {
protected:
    // The edition is set before start(), so that the client comes up with that edition's way to
    // sign in.
    void startWithOwnAccounts(const char* edition = "windows") {
        settings().set("edition", edition);
        start();
        toLogin();
        wait(2.5);  // the server's note has gone
    }
    void setNewPassword(const char* edition, const std::string& name);
    std::vector<std::string> seenOnEveryScreen();
    // Waits for the sign-in and for coins above zero, so that a test goes on only when the
    // player's own data has come.
    bool entersGame() {
        return waitFor([] { return instance<ConnectMessage>().isAutoLogin && instance<GameMgr>().coin > 0; });
    }
};

TEST_F(AccountsTour, registersSignsInAndChangesTheAccount) {
    startWithOwnAccounts();
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog(Screen::userRegister));
    wait(0.4);
    picture("empty");
    // The first complaint comes for the empty form; each later step mends one thing and meets the
    // next complaint.
    tap("btn_ok");
    EXPECT_EQ(text("txt_error"), "账号不能为空");
    // Five letters, one fewer than a name needs.
    type("input_user", "Robin");
    wait(0.1);
    picture("short");
    EXPECT_EQ(text("txt_error"), "账号和密码至少需要6个字符");
    type("input_user", "Robin22");
    // The "#" makes the password fail, though it is long enough.
    for (auto* field : {"input_pwd1", "input_pwd2"})
        type(field, "Secret#12");
    tap("btn_ok");
    wait(0.1);
    picture("character");
    EXPECT_EQ(text("txt_error"), "密码只能包含字母、数字、@和英文句点");
    // A refused form must not have reached the server. Names are kept in small letters, so
    // "Robin22" would be found as "robin22".
    EXPECT_FALSE(server->player("robin22"));
    // The repeated password is emptied and the first made valid, so that the missing repetition is
    // the only thing left to complain of.
    type("input_pwd2", "");
    type("input_pwd1", "secret1");
    tap("btn_ok");
    EXPECT_EQ(text("txt_error"), "请再次输入密码");
    type("input_pwd2", "secret2");
    wait(0.1);
    picture("different");
    EXPECT_EQ(text("txt_error"), "两次输入的密码不一致");
    type("input_pwd2", "secret1");
    wait(0.1);
    picture("filled");
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    EXPECT_TRUE(server->player("robin22"));

    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    toLogin();
    wait(2.5);
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    wait(0.4);
    picture("remembered");
    EXPECT_EQ(text("userInput"), "robin22");
    type("psw1Input", "wrong:one");
    tap("btn_ok");
    // This refusal comes from the server, unlike those of the form, so the text has to be waited
    // for.
    ASSERT_TRUE(waitFor([&] { return !text("userTipTxt").empty(); }));
    wait(0.3);
    picture("wrong");
    EXPECT_EQ(text("userTipTxt"), "账号或密码错误");
    type("userInput", "advanced");
    // Colons inside and at the end, to show that neither the request nor the stored copy cuts the
    // password at one.
    type("psw1Input", "with:colons:");
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    EXPECT_EQ(constants().UID, server->player("advanced")->id);

    stop();
    startWithOwnAccounts();
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    // Nothing is typed after the restart: the form must bring back the whole password, and the
    // account must open with it.
    EXPECT_EQ(text("psw1Input"), "with:colons:");
    tap("btn_ok");
    EXPECT_TRUE(entersGame());
}

// Opens each entry of everyScreen, notes what is to be seen there and goes back to the city. The
// result has the order of everyScreen, which the comparison of two walks relies on. It needs a
// player who is signed in.
std::vector<std::string> AccountsTour::seenOnEveryScreen() {
    std::vector<std::string> screens;
    for (auto& visit : everyScreen) {
        visit.open();
        wait(1);
        screens.push_back(seenIn(*application().stage()));
        Visit::backToCity();
    }
    return screens;
}

// Whatever the client keeps of an account must go with it, so the next player sees no more of it than after a restart.
TEST_F(AccountsTour, leavesNothingToTheNextPlayer) {
    std::vector<std::string> afterRestart, afterLogout;
    // The round with the restart gives the measure, and the round with the logout is compared with
    // it. All else is the same in both.
    for (bool restarts : {true, false}) {
        server->step();  // hears that the last client has gone, before its accounts go
        server->players().clear();
        // Both rounds draw the same luck; otherwise chance alone would make the screens differ.
        server->random = sandbox::seededLuck(1);
        // What the first round has saved on the disk must not reach the second.
        std::filesystem::remove_all(storage);
        std::filesystem::create_directories(storage);
        start();
        signIn(true);
        // The result is not needed: the walk makes the client load and keep whatever it can of the
        // first player.
        seenOnEveryScreen();
        if (restarts) {
            stop();
            start();
        } else {
            services().logout();
            ASSERT_TRUE(waitForScene(Screen::login));
        }
        // Another sign-in than the one above, so whatever is left of the first player would show
        // on the second walk.
        signIn();
        wait(2.5);  // the greeting is gone
        (restarts ? afterRestart : afterLogout) = seenOnEveryScreen();
        stop();
    }
    for (size_t i = 0; i < std::size(everyScreen); ++i) {
        // Lists only what differs between the two walks on one screen, so the message shows what
        // stayed behind.
        const std::string changes = differences(afterRestart[i], afterLogout[i]);
        EXPECT_TRUE(changes.empty()) << everyScreen[i].name << " after a restart, and after a logout:\n" << changes;
    }
}

TEST_F(AccountsTour, servesPlayersWithoutTheStoreAndTheDeveloperKeys) {
    // Set before the start, so that the client runs as players get it.
    thisBuild().development = false;
    startWithOwnAccounts("a_zarnet");
    picture("roads");
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog(Screen::userRegister));
    // One text serves as name and as both passwords, as it fits the rules for each.
    for (auto* field : {"input_user", "input_pwd1", "input_pwd2"})
        type(field, "robin22");
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    stop();

    thisBuild().development = false;
    startWithOwnAccounts("a_zarnet");
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    // Nothing is typed: the form has kept the account from the registration before.
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    int shortcuts = 0;
    // Listens beside the game's own handlers, so that a shortcut nobody else answers would be
    // counted too.
    services().shortcut.add({&services(), [&](char, bool) { ++shortcuts; }});
    for (auto key : {SDLK_e, SDLK_p, SDLK_g})
        press(key, KMOD_LCTRL | KMOD_LSHIFT);
    // None of the three may be announced, and neither of the two effects checked below may show:
    // the console stays shut and isWarPass stays false.
    EXPECT_EQ(shortcuts, 0);
    EXPECT_FALSE(config().isWarPass);
    EXPECT_FALSE(dialogs().isShow(Screen::gameMaster));
    stop();

    startWithOwnAccounts("a_holmet");
    EXPECT_TRUE(find("btn_login")->visible) << "this edition has no store here in any build";
}

TEST_F(AccountsTour, feedsOrbsForTheDeveloperUntilTheServerRefuses) {
    start();
    signIn(true);
    wait(0.5);  // the city has asked for all that it needs
    auto orbs = WidgetData::getMagicBalls();
    ASSERT_GE(orbs.size(), 2u);
    // Both requests that feeding can lead to are refused with code 2, so nothing on the server's
    // side changes.
    for (int command : {CJewelry::CMD, CGetMagicOrbs::CMD})
        server->answerWith(command, [](sandbox::Exchange& now) { now.code(2); });
    // In the first round the other orbs have level 1 and can be fed. In the second they have level
    // 2 and cannot, so the client must ask for new orbs instead.
    for (int levelOfTheOthers : {1, 2}) {  // with food in the bag, and without
        for (auto& orb : orbs) {
            // The first orb is the one to be fed, by its higher quality and level.
            orb->quality = orb == orbs[0] ? 5 : 1;
            orb->level = orb == orbs[0] ? 3 : levelOfTheOthers;
        }
        // Forgets earlier requests, so that exactly one can be expected: after the refusal the
        // client must stop and not ask again.
        server->received.clear();
        press(SDLK_e, KMOD_LCTRL);
        wait(0.5);
        ASSERT_EQ(server->received.size(), 1u);
        EXPECT_EQ(server->received[0].name, levelOfTheOthers == 1 ? "CJewelry" : "CGetMagicOrbs");
        // The client may not raise the level on its own before the server agrees.
        EXPECT_EQ(orbs[0]->level, 3);
    }
}

TEST_F(AccountsTour, registersAtThePublisherFirst) {
    startWithOwnAccounts("a_kelv");
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog(Screen::userRegister));
    // Has no "@", which this edition asks of a name.
    type("input_user", "ann.example");
    type("input_pwd1", "secret1");
    type("input_pwd2", "secret1");
    EXPECT_EQ(text("txt_error"), "邮箱格式不正确");
    EXPECT_EQ(dynamic_cast<Image*>(find("tag0"))->texture(), getTexture("ui_yonghuzhuce_yuanquan1")) << "a cross, no tick";
    type("input_user", "ann@a.example");
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    // The publisher's account is not enough; the game's server must know the player under the same
    // address.
    EXPECT_TRUE(server->player("ann@a.example"));
    std::string scripts;
    // The 11 characters of "/publisher/" are cut off, which leaves the names of the scripts.
    for (auto& call : web->calls())
        if (call.path.starts_with("/publisher/")) scripts += call.path.substr(11) + " ";
    EXPECT_NE(scripts.find("reg.php"), scripts.npos);
    EXPECT_NE(scripts.find("login.php"), scripts.npos) << scripts;

    stop();
    startWithOwnAccounts("a_kelv");
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    // "&" and "=" have a meaning in a query, so the password arrives whole only if the client
    // encodes it.
    type("psw1Input", "wrong & more=1");
    tap("btn_ok");
    wait(1);
    picture("refused");
    std::string sent;
    // Each match overwrites the last, so the password of the latest login remains.
    for (auto& call : web->calls())
        if (call.path == "/publisher/login.php") sent = call.query.at("password");
    EXPECT_EQ(sent, "wrong & more=1");
    EXPECT_TRUE(dialogs().isShow(Screen::userLogin));
    tap("btn_lost");
    EXPECT_EQ(instance<System>().opened, std::vector{web->url("/customer/account/forgotpassword/")});
    // The test fills in the publisher's page itself, in place of the player in the browser.
    httplib::Client(web->url())
        .Post("/customer/account/forgotpassword/", httplib::Params{{"email", "ann@a.example"},
                                                                   {"code", std::to_string(sandbox::settings::verifyCode)},
                                                                   {"password", "Fresh12"},
                                                                   {"again", "Fresh12"}});
    // The form is still open after the refusal and takes the new password without a restart.
    type("psw1Input", "Fresh12");
    tap("btn_ok");
    EXPECT_TRUE(entersGame());
}

TEST_F(AccountsTour, takesWholeMailAddresses) {
    // 43 characters, more than the 30 that a name of the game's own may have.
    const std::string address = "my_name-1+games@students.university.example";
    // The first is exactly 30 characters long, the second the full address that it was cut from.
    // The player types the full one and must still reach the old account.
    const std::string cut = "somebody.with.a.name@mail.comp", whole = cut + "any.example";  // as it was registered once
    httplib::Client publisher(web->url());
    auto session = sandbox::Json::parse(publisher.Get("/publisher/get_session_id.php")->body)["session_id"].get<std::string>();
    // Only the cut address is registered, and before the client starts, so that no form of this
    // client has touched it.
    publisher.Get("/publisher/reg.php?email=" + cut + "&password=secret1&session_id=" + session);

    startWithOwnAccounts("a_kelv");
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog(Screen::userRegister));
    // A blank within an address is refused, while the ones around the next address are taken off
    // and its capital becomes small.
    type("input_user", "my name@a.example");
    EXPECT_EQ(text("txt_error"), "邮箱格式不正确");
    type("input_user", " My_name-1+games@students.university.example ");
    type("input_pwd1", "secret1");
    type("input_pwd2", "secret1");
    wait(0.4);  // until the ground is dark
    picture("address");
    EXPECT_EQ(text("txt_error"), "");
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    EXPECT_TRUE(server->player(address));

    // Restarts the client in the given edition and signs in with the typed address. Both fields
    // are filled anew, so nothing remembered from the last run decides the result.
    auto signIn = [&](const char* edition, const std::string& typed) {
        stop();
        startWithOwnAccounts(edition);
        tap("btn_login");
        ASSERT_TRUE(waitForDialog(Screen::userLogin));
        type("userInput", typed);
        type("psw1Input", "secret1");
        tap("btn_ok");
        ASSERT_TRUE(entersGame()) << edition << " " << typed;
    };
    signIn("a_kelv", address);
    signIn("a_kelv", whole);
    // The full address has led to the player with the cut name, and the next steps need that
    // player.
    ASSERT_TRUE(server->player(cut));
    server->player(cut)->password.set("secret1");  // where no publisher vouches for the player
    signIn("a_vyx", whole);
}

TEST_F(AccountsTour, tellsWhatANameCannotHold) {
    startWithOwnAccounts();
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog(Screen::userRegister));
    // The underscore and the hyphen are refused here, while the editions with mail addresses take
    // them.
    type("input_user", "my_name-1");
    picture("character");
    EXPECT_EQ(text("txt_error"), "账号只能包含字母、数字、@和英文句点");
    // One letter more than fits: the field keeps the first 30 and tells why.
    type("input_user", std::string(31, 'a'));
    EXPECT_EQ(shownTip(), "这里最多输入30个字符");
    EXPECT_EQ(text("input_user"), std::string(30, 'a'));
}

// Away, hanging or out of its mind: the player reads it, and the form can be used again.
TEST_F(AccountsTour, tellsWhenThePublisherDoesNotAnswer) {
    startWithOwnAccounts("a_kelv");
    // The true address is kept, because each case either uses it or replaces it. Nothing is
    // expected to listen at the other one, so a connection fails at once.
    const std::string service = settings().text("publisherUrl"), nobody = "http://127.0.0.1:1/";
    // Each case names the button, the script that goes wrong and how: a senseless answer, no
    // server at all, or a request that never ends.
    const struct {
        const char *road, *script, *answer;  // no answer: it hangs
        std::string url = {};
    } cases[] = {
        {"btn_registered", "reg.php", "<html>"},      {"btn_registered", "reg.php", "", nobody},
        {"btn_login", "login.php", "nonsense"},       {"btn_login", "login.php", "", nobody},
        {"btn_login", "get_session_id.php", "{}"},    {"btn_login", "login.php", nullptr},
        {"btn_login", "get_session_id.php", nullptr},
    };
    for (auto& one : cases) {
        const bool registers = one.road == std::string("btn_registered");
        const std::string path = std::string("/publisher/") + one.script;
        settings().set("publisherUrl", one.url.empty() ? service : one.url);
        if (one.answer)
            web->answer(path, one.answer);
        else
            web->hang(path);
        tap(one.road);
        ASSERT_TRUE(waitForDialog(registers ? Screen::userRegister : Screen::userLogin));
        type(registers ? "input_user" : "userInput", "ann@a.example");
        // The two forms have different password fields; find() gives nothing for those that are
        // not there, so one loop serves both.
        for (auto* field : {"input_pwd1", "input_pwd2", "psw1Input"})
            if (find(field)) type(field, "secret1");
        wait(0.7);
        // Taps the stage itself, without the waiting that belongs to tap().
        application().stage()->tap(control("btn_ok"));
        if (!one.answer) {  // no frame passes: it would wait for the reply
            // A login first asks for a session and then for login.php, so requests are served
            // until the hanging script has been called, or none is open any more.
            while (web->calls().back().path != path && openRequests())
                serveRequests();
            // The tour's clock is moved by hand: 20 seconds pass at once, and the client gives the
            // request up.
            static_cast<SteppedClock&>(systemClock()).advance(20);
        }
        wait(0.5);
        EXPECT_EQ(shownTip(), "连接服务器失败，请稍后再试") << one.script << " " << (one.answer ? one.answer : "hangs");
        // While the loader is shown the form cannot be used, so it has to go after a failure too.
        EXPECT_FALSE(ShowLoader::shown());
        // Takes the replaced answer back. The case after the one with "{}" needs a working session
        // script to get as far as login.php.
        web->answer(path, "");
        tap(registers ? "btn_cancel" : "btn_back");
        // Lets the message fade, so that the next case reads its own and not this one.
        wait(2.5);
    }
}

// Some scripts write an object without members as an empty list.
TEST_F(AccountsTour, entersThroughAPublisherWhoHasNothingToAdd) {
    web->answer("/publisher/login.php", "[]");
    signInAtThePublisher();
    EXPECT_TRUE(scenes().isScene(Screen::city));
}

TEST_F(AccountsTour, setsANewPasswordWithACode) {
    // Once with a telephone number in the game's own edition, and once with a mail address.
    setNewPassword("windows", "13800001234");
    stop();
    setNewPassword("a_vyx", "my_name@a.example");
}
// Goes the whole way from a forgotten password into the game: asks for a code, enters it, sets the
// password and is signed in without the login form. The account is enrolled here first, and the
// client must not be running, as this starts it.
void AccountsTour::setNewPassword(const char* edition, const std::string& name) {
    server->enroll(name).password.set("forgotten");
    // The count of requests below must not include those of an earlier call.
    server->received.clear();
    startWithOwnAccounts(edition);
    tap("btn_login");
    ASSERT_TRUE(waitForDialog(Screen::userLogin));
    tap("btn_lost");
    ASSERT_TRUE(waitForDialog(Screen::recoverPassword));
    wait(0.4);
    picture("code");
    type("phoneNumberTxt", name);
    // Holds back the replies, so that the game is still waiting for the first code when the enter
    // key comes.
    server->held = true;
    tap("securityCodeButton");
    // The key goes to the field that has the focus, and there it would send the form.
    control<TextInput>("phoneNumberTxt").setFocus(true);
    press(SDLK_RETURN);
    server->held = false;
    wait(0.5);
    EXPECT_EQ(requests("CGetVerifyCode"), 1) << "while the game waits, the enter key does as little as a tap";
    picture("sent");
    type("securityCodeTxt", std::to_string(sandbox::settings::verifyCode));
    tap("okButton");
    ASSERT_TRUE(waitForDialog(Screen::resetPassword));
    wait(2);
    picture("password");
    type("inputTxt", "Fresh1");
    type("reInputTxt", "Fresh1");
    tap("okButton");
    ASSERT_TRUE(entersGame());
    EXPECT_TRUE(server->player(name)->password.matches("fresh1")) << "as the login form will send it";
}

TEST_F(AccountsTour, creditsWhatWasPaidWhileTheServerWasAway) {
    start();
    signIn();
    // The server and its players outlive the client's restart, so this reference stays good to the
    // end.
    auto& player = *server->player("dev1");
    // First refuses new connections and then cuts the present one; the other way round the client
    // could come back in between.
    server->refuse(true);
    server->cut();
    ASSERT_TRUE(waitFor([] { return !gameSocket().connected(); }));
    accountManager().pay("1", "钻石", 6, 1, 60);
    accountManager().pay("2", "钻石", 30, 1, 300);
    wait(0.5);
    // Both purchases wait in the client's own storage, and the server has heard of neither.
    EXPECT_EQ(localData().get(LocalShareManager::CHARGE).list().size(), 2u);
    EXPECT_EQ(player.charged, 0);

    stop();
    server->refuse(false);
    start();
    signIn();
    // The entry may go only after the server has been told, so its absence shows that both
    // purchases were delivered.
    ASSERT_TRUE(waitFor([] { return !localData().has(LocalShareManager::CHARGE); }));
    EXPECT_EQ(player.receipts.size(), 2u);
    // The client shows the 1000 it began with and what the server has charged, so nothing was
    // credited twice.
    EXPECT_EQ(instance<GameMgr>().diamond, 1000 + player.charged);
    wait(0.5);
    picture("credited");
}

TEST_F(AccountsTour, givesCoinsThroughTheConsole) {
    start();
    signIn();
    // The gift is checked as a difference, so the player's starting sum does not matter.
    int before = instance<GameMgr>().coin;
    // The counterpart of the test without the developer's keys: in this build the same keys open
    // the console.
    Key key{.code = 'G', .ctrl = true, .shift = true};
    application().onKeyDown.raise(key);
    ASSERT_TRUE(waitForDialog(Screen::gameMaster));
    wait(0.3);
    picture("console");
    tap("tab_money");
    type("view_num,txt_input", "500");
    tap("btn_ok");
    EXPECT_TRUE(waitFor([&] { return instance<GameMgr>().coin == before + 500; }));
    tap("tab_hero");
    tap("btn_lookHero");
    wait(0.1);
    picture("heroes");
    tap("tab_goods");
    tap("btn_lookEquip");
    type("txt_filter", "剑");
    wait(0.1);
    picture("swords");
    auto swords = dialogs().getDlg<GmView>()->info->text();
    // Both halves matter: the filter must leave the matching sword in and take the bow out.
    EXPECT_TRUE(swords.find("铁剑") != swords.npos && swords.find("短弓") == swords.npos) << swords;

    // The filter stays when another list is opened, and "剑" would hide the goods looked for below.
    type("txt_filter", "");
    // Each button must list something of its own kind and leave out something of another, so a
    // list of everything would fail.
    const struct {
        const char *query, *listed, *notListed;
    } queries[] = {{"btn_lookgoods", "粗铁锭", "烈焰宝珠"},
                   {"btn_lookstrengthen", "初级强化石", "粗铁锭"},
                   {"btn_lookGem", "烈焰宝珠", "麦酒"},
                   {"btn_lookjingjie", "勇气徽记", "麦酒"}};
    for (auto& [query, listed, notListed] : queries) {
        tap(query);
        wait(0.1);
        auto shown = dialogs().getDlg<GmView>()->info->text();
        EXPECT_TRUE(shown.find(listed) != shown.npos && shown.find(notListed) == shown.npos) << query << "\n" << shown;
    }
}

TEST_F(AccountsTour, showsHowANewPackageComesIn) {
    start(2340, 1080);
    toLogin();
    instance<System>().network = NetworkState{true, false};
    // Set only now, as the client asks for its version when a button of the login screen is
    // tapped.
    web->answer("/ctrl/check.php", "update_game|" + web->url("/files/game.apk"));
    tap("btn_registered");
    ASSERT_TRUE(waitForScene(Screen::updateGame));
    // On this network the game has to ask before it loads anything.
    ASSERT_EQ(instance<System>().alerts.size(), 1u) << "megabytes cost money on the way";
    wait(0.1);
    picture("question");
    instance<System>().answerAlert();
    EXPECT_EQ(instance<System>().opened, std::vector{web->url("/files/game.apk")});
    auto event = create<updater::UpdateExtensionEvent>();
    // 1.5 of 10.2 megabytes have come. The event is raised by hand, in place of the device's own
    // downloader.
    event->prossId = 1.5 * 1024 * 1024;
    event->cuontLength = 10.2 * 1024 * 1024;
    instance<updater::VekraProxy>().raise(updater::UpdateExtensionEvent::UPDATE_CUONT_RECEIVED, event);
    picture("half");
    // The title has to begin at or below the lower edge of the bar.
    EXPECT_GE(find("titleTxt")->bounds().y, find("progressbar")->bounds().bottom()) << "also where the bar is large";
    // The same event is used again, now for the end of the loading. With this flag the client
    // reports a failure and offers another try.
    event->updateFlag = true;
    instance<updater::VekraProxy>().raise(updater::UpdateExtensionEvent::UPDATE_RECEIVED, event);
    ASSERT_EQ(instance<System>().alerts.size(), 1u);
    EXPECT_EQ(instance<System>().alerts.front().message, "下载失败，是否重新更新？");

    // This system leaves the package to the browser: no bar may stand still without a word.
    instance<System>().answerAlert();
    wait(0.1);
    // Exactly one: the answered question must be gone before the next is asked.
    ASSERT_EQ(instance<System>().alerts.size(), 1u);
    EXPECT_EQ(instance<System>().alerts.front().first, "重新打开");
    picture("inBrowser");

    // A program that cannot be started stands for a system without a browser. The message must
    // then end with the address, so that the player can open it elsewhere.
    instance<System>().opener = "no-such-program";
    instance<System>().answerAlert();
    wait(0.1);
    ASSERT_EQ(instance<System>().alerts.size(), 1u);
    EXPECT_TRUE(instance<System>().alerts.front().message.ends_with(web->url("/files/game.apk")));
    picture("noBrowser");
    instance<System>().answerAlert();
    picture("copied");
    // After the address is copied the alert is there again with the same first button, so the
    // player can still try to open it.
    EXPECT_EQ(instance<System>().alerts.front().first, "重新打开");
}
