#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "game/features/startup/UpdateGameScene.h"
#include "game/features/store/AccountManager.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"
#include "game/player/ConnectMessage.h"
#include "game/player/GameMgr.h"
#include "game/protocol/GameSocket.h"
#include "tests/tours/Tour.h"

// Accounts of the game's own, purchases, and the developer's console.
class AccountsTour : public Tour {
protected:
    void startWithOwnAccounts(const char* edition = "windows") {
        settings().set("edition", edition);
        start();
        toLogin();
        wait(2.5);  // the server's note has gone
    }
    bool entersGame() {
        return waitFor([] { return instance<ConnectMessage>().isAutoLogin && instance<GameMgr>().coin > 0; });
    }
};

TEST_F(AccountsTour, registersSignsInAndChangesTheAccount) {
    startWithOwnAccounts();
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog("UserRegisterDlg"));
    wait(0.4);
    picture("empty");
    tap("btn_ok");
    EXPECT_EQ(text("txt_error"), "账号不能为空");
    type("input_user", "Robin");
    wait(0.1);
    picture("short");
    EXPECT_EQ(text("txt_error"), "账号和密码至少需要6个字符");
    type("input_user", "Robin22");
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
    ASSERT_TRUE(waitForScene("LoginScene"));
    toLogin();
    wait(2.5);
    tap("btn_login");
    ASSERT_TRUE(waitForDialog("UserLoginDlg"));
    wait(0.4);
    picture("remembered");
    EXPECT_EQ(text("userInput"), "robin22");
    type("psw1Input", "wrong:one");
    tap("btn_ok");
    ASSERT_TRUE(waitFor([&] { return !text("userTipTxt").empty(); }));
    wait(0.3);
    picture("wrong");
    EXPECT_EQ(text("userTipTxt"), "账号或密码错误");
    type("userInput", "advanced");
    type("psw1Input", "with:colons:");
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    EXPECT_EQ(constants().UID, server->player("advanced")->id);

    stop();
    startWithOwnAccounts();
    tap("btn_login");
    ASSERT_TRUE(waitForDialog("UserLoginDlg"));
    EXPECT_EQ(text("psw1Input"), "with:colons:");
    tap("btn_ok");
    EXPECT_TRUE(entersGame());
}

TEST_F(AccountsTour, registersAtThePublisherFirst) {
    startWithOwnAccounts("a_kelv");
    tap("btn_registered");
    ASSERT_TRUE(waitForDialog("UserRegisterDlg"));
    type("input_user", "ann.example");
    type("input_pwd1", "secret1");
    type("input_pwd2", "secret1");
    EXPECT_EQ(text("txt_error"), "邮箱格式不正确");
    type("input_user", "ann@a.example");
    tap("btn_ok");
    ASSERT_TRUE(entersGame());
    EXPECT_TRUE(server->player("ann@a.example"));
    std::string scripts;
    for (auto& call : web->calls())
        if (call.path.starts_with("/publisher/")) scripts += call.path.substr(11) + " ";
    EXPECT_NE(scripts.find("reg.php"), scripts.npos);
    EXPECT_NE(scripts.find("login.php"), scripts.npos) << scripts;

    stop();
    startWithOwnAccounts("a_kelv");
    tap("btn_login");
    ASSERT_TRUE(waitForDialog("UserLoginDlg"));
    type("psw1Input", "wrong & more=1");
    tap("btn_ok");
    wait(1);
    picture("refused");
    std::string sent;
    for (auto& call : web->calls())
        if (call.path == "/publisher/login.php") sent = call.query.at("password");
    EXPECT_EQ(sent, "wrong & more=1");
    EXPECT_TRUE(dialogs().isShow(Screen::userLogin));
    tap("btn_lost");
    EXPECT_EQ(instance<System>().opened, std::vector{web->url("/customer/account/forgotpassword/")});
}

TEST_F(AccountsTour, setsANewPasswordWithACode) {
    server->enroll("13800001234").password.set("forgotten");
    startWithOwnAccounts();
    tap("btn_login");
    ASSERT_TRUE(waitForDialog("UserLoginDlg"));
    tap("btn_lost");
    ASSERT_TRUE(waitForDialog("GetBackPasswordVerificationCodeDlg"));
    wait(0.4);
    picture("code");
    type("phoneNumberTxt", "13800001234");
    tap("securityCodeButton");
    wait(0.5);
    picture("sent");
    type("securityCodeTxt", std::to_string(sandbox::settings::verifyCode));
    tap("okButton");
    ASSERT_TRUE(waitForDialog("ResetPasswordDlg"));
    wait(2);
    picture("password");
    type("inputTxt", "Fresh1");
    type("reInputTxt", "Fresh1");
    tap("okButton");
    ASSERT_TRUE(entersGame());
    EXPECT_TRUE(server->player("13800001234")->password.matches("fresh1")) << "as the login form will send it";
}

TEST_F(AccountsTour, creditsWhatWasPaidWhileTheServerWasAway) {
    start();
    signIn();
    auto& player = *server->player("dev1");
    server->refuse(true);
    server->cut();
    ASSERT_TRUE(waitFor([] { return !gameSocket().connected(); }));
    accountManager().pay("1", "钻石", 6, 1, 60);
    accountManager().pay("2", "钻石", 30, 1, 300);
    wait(0.5);
    EXPECT_EQ(localData().get(LocalShareManager::CHARGE).list().size(), 2u);
    EXPECT_EQ(player.charged, 0);

    stop();
    server->refuse(false);
    start();
    signIn();
    ASSERT_TRUE(waitFor([] { return !localData().has(LocalShareManager::CHARGE); }));
    EXPECT_EQ(player.receipts.size(), 2u);
    EXPECT_EQ(instance<GameMgr>().diamond, 1000 + player.charged);
    wait(0.5);
    picture("credited");
}

TEST_F(AccountsTour, givesCoinsThroughTheConsole) {
    start();
    signIn();
    int before = instance<GameMgr>().coin;
    Key key{.code = 'G', .ctrl = true, .shift = true};
    application().onKeyDown.raise(key);
    ASSERT_TRUE(waitForDialog("GmView"));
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
}

TEST_F(AccountsTour, showsHowANewPackageComesIn) {
    start();
    toLogin();
    instance<System>().network = NetworkState{true, false};
    auto scene = scenes().changeScene<UpdateGameScene>(web->url("/files/game.apk"));
    ASSERT_EQ(instance<System>().alerts.size(), 1u) << "megabytes cost money on the way";
    wait(0.1);
    picture("question");
    instance<System>().answerAlert();
    auto event = create<updater::UpdateExtensionEvent>();
    event->prossId = 1.5 * 1024 * 1024;
    event->cuontLength = 10.2 * 1024 * 1024;
    instance<updater::VekraProxy>().raise(updater::UpdateExtensionEvent::UPDATE_CUONT_RECEIVED, event);
    wait(0.1);
    picture("half");
    event->updateFlag = true;
    instance<updater::VekraProxy>().raise(updater::UpdateExtensionEvent::UPDATE_RECEIVED, event);
    ASSERT_EQ(instance<System>().alerts.size(), 1u);
    EXPECT_EQ(instance<System>().alerts.front().message, "下载失败,是否从新更新?");
}
