/*
 * Buys diamonds in each way the game offers and compares what the player sees with what the other
 * side has booked. Packs are paid through the game server or through a publisher's web service,
 * and both are played by local ones that can hold back, lose or spoil their answers. The tests
 * count requests and calls, so a payment that is made twice shows even where the balance looks
 * right. Several of them move the stepped clock by hand, because the guards against double taps
 * and the time limits of calls depend on it.
 */
#include <httplib.h>
#include <SDL.h>
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "engine/network/Http.h"
#include "engine/network/Socket.h"
#include "game/features/vip/StageWebDlg.h"
#include "game/framework/Config.h"
#include "game/framework/LocalShareManager.h"
#include "game/framework/Services.h"
#include "game/framework/WordFilter.h"
#include "game/player/Message.h"
#include "game/player/MsgDialog.h"
#include "game/protocol/System.h"
#include "game/protocol/Vip.h"
#include "game/tables/Val.h"
#include "game/widgets/ShowLoader.h"
#include "game/widgets/TabMenu.h"
#include "tests/tours/RewardSteps.h"

// VIP levels, their gifts, and every way of buying diamonds.
class VipTour : public RewardSteps {
protected:
    void openChargeList() { openByTap("icon,view_title,btn_diamond", Screen::vip); }
    Scroller& packs() const { return control<Scroller>("chargeView"); }
    // The pages are numbered like the levels, from 0 to 15.
    int levelPage() const { return control<List>("vipInfoView,list_vip").pageIndex(); }

    void logOut() {
        services().logout();
        ASSERT_TRUE(waitForScene(Screen::login));
    }
    // The message is given time to settle and is then closed directly, so no tap can fall on the
    // list beneath it.
    void confirmPurchase() {
        ASSERT_TRUE(waitForDialog(Screen::message));
        wait(0.5);
        dialogs().closeDialog(Screen::message);
        wait(0.1);
    }
    std::map<std::string, std::string> lastCall(std::string_view script) const {
        std::map<std::string, std::string> query;
        // The calls are in the order in which they came and each match replaces the one before, so
        // the last one stays. Without a match the result is empty, which tests use to show that
        // nothing was called.
        for (auto& call : web->calls()) {
            if (call.path.ends_with(script)) query = call.query;
        }
        return query;
    }
};

TEST_F(VipTour, showsTheWayToTheNextLevelAndAllPrivileges) {
    enterAdvanced();
    openByTap("icon,btn_vip", Screen::vip);
    EXPECT_FALSE(shows("chargeView"));
    EXPECT_EQ(levelPage(), 3);
    EXPECT_EQ(text("vipInfoView,list_vip,3,txt_speed"), "战斗速度提升到 2 倍");
    picture("levels");

    auto turn = [&](const char* arrow, int times) {
        for (int i = 0; i < times; ++i) {
            tap(fmt::format("vipInfoView,{}", arrow));
            wait(0.4);
        }
    };
    // One tap more than the three pages to the left of level 3, so the list must stop at its first
    // page.
    turn("btn_left", 4);
    EXPECT_EQ(levelPage(), 0);
    EXPECT_EQ(text("vipInfoView,list_vip,0,txt_day"), "无");
    // The swipe leads to page 1, and one tap on the arrow must lead back to 0. An arrow that kept
    // its own count would still believe itself on page 0.
    drag("vipInfoView,list_vip", -380, 0);
    wait(0.8);
    turn("btn_left", 1);
    EXPECT_EQ(levelPage(), 0) << "the arrows follow a swipe";
    // Again one tap more than needed, this time at the upper end.
    turn("btn_right", 16);
    EXPECT_EQ(levelPage(), 15);
    picture("top");

    // Level 3 is reached with 680 diamonds; of free progress, level 2 counts 200.
    struct State {
        int level, charged, free;
        const char *needed, *next;
        double chargedWidth, freeWidth;
    };
    // The full bar is 550 wide and stands for 680. With 340 charged and 500 free, 200 of the free
    // ones count: 680 - 340 - 200 = 140 are missing, and the bars are 275 and about 162 wide. With
    // 700 charged the rest is -20, but the bar stays at 550. The last state adds 2,147,483,648
    // twice to 680, which does not fit into 32 bits, and negative progress must not give a
    // negative width.
    for (auto& state : {State{15, 300000, 0, "N/A", "", 0, 0}, State{2, 700, 0, "-20", "3", 550, 0},
                        State{2, 340, 500, "140", "3", 275, 550 * 200 / 680.0}, State{2, 340, 68, "272", "3", 275, 55},
                        State{2, INT32_MIN, INT32_MIN, "4,294,967,976", "3", 0, 0}}) {
        // The server sends this unasked, and the open screen has to follow it without being opened
        // anew.
        server->push("SVipInfo", {{"lev", state.level}, {"diamond", state.charged}, {"free", state.free}});
        wait(0.1);
        EXPECT_EQ(text("txt_needMoney"), state.needed);
        EXPECT_EQ(text("txt_nextlv"), state.next);
        EXPECT_NEAR(find("exp_curr")->width(), state.chargedWidth, 0.01);
        EXPECT_NEAR(find("exp_send")->width(), state.freeWidth, 0.01);
        // The two bars form one: free progress starts where the charged part ends.
        EXPECT_NEAR(find("exp_send")->x(), find("exp_curr")->x() + state.chargedWidth, 0.01);
    }
    wait(2.1);
    tap("btn_look");
    EXPECT_TRUE(shows("chargeView"));
    EXPECT_FALSE(shows("vipInfoView"));
    picture("packs");
}

TEST_F(VipTour, sellsThePackThatIsTappedAndNoneForADrag) {
    start(2340, 1080);
    signIn();
    wait(2.5);
    auto& account = *server->player("dev1");
    for (auto& pack : DiamondShopData::list())
        pack->idNume = "";  // as in the tables of stores that go by the number
    openChargeList();
    EXPECT_EQ(text("chargeView,box1,itemPrice"), "30 元");

    // The box moves with the finger, which is lifted on it. The tap that catches the row on its way buys nothing either.
    drag("chargeView,box2", -120, 0);
    // The row has to be still rolling, or the next tap would be an ordinary purchase and prove
    // nothing.
    ASSERT_TRUE(packs().isScrolling());
    application().stage()->tap(packs());
    wait(2);
    EXPECT_EQ(requests(CDiamondshop::CMD), 0);

    // Brings the first boxes back into view before one of them is tapped.
    drag("chargeView", 340, 0);
    wait(2);
    server->held = true;  // no confirmation covers the list yet
    tap("chargeView,box1");
    wait(0.4);
    tap("chargeView,box1");
    // The held reply gets through only after both taps, so the second tap met an open purchase.
    server->held = false;
    confirmPurchase();
    EXPECT_EQ(requests(CDiamondshop::CMD), 1) << "a double tap is one purchase";
    EXPECT_EQ(account.charged, 300);
    // The account starts with 1,000 diamonds and the pack brings 300. The screen and the bar of
    // the city must both show the sum.
    EXPECT_EQ(text("txt_money"), "1,300");
    EXPECT_EQ(text("txt_vip"), "2");
    EXPECT_EQ(text("icon,view_title,txt_diamond"), "1,300");
    EXPECT_EQ(text("icon,txt_vip"), "2");
    wait(2);
    picture("bought");

    tap("chargeView,box7");
    confirmPurchase();
    // The month card gives its 300 at once, 1,300 + 300, and another 120 on the day after.
    EXPECT_EQ(player().diamond, 1600);
    nextDay();
    EXPECT_EQ(player().diamond, 1720) << "the month card's day";
}

TEST_F(VipTour, creditsEveryPaymentOnceAndToItsPayer) {
    auto& account = enterAdvanced();
    int before = account.charged;

    // The server credits it, and the line is cut before the client hears of that.
    openChargeList();
    server->held = true;
    tap("chargeView,box0");
    ASSERT_TRUE(waitFor([&] { return account.charged == before + 60; }));
    // The line has to be cut while the reply is still held. In the other order the reply could
    // arrive, and no receipt would be left to send again.
    server->cut();
    server->held = false;
    wait(0.5);
    stop();
    enterAdvanced();
    // The receipt outlived the restart and was sent a second time, but credited once: 50,000 + 60.
    EXPECT_EQ(requests(CDiamondshop::CMD), 2);
    EXPECT_EQ(player().diamond, 50060);

    // The receipt is lost on its way, and somebody else plays in between.
    openChargeList();
    // This answer takes the request and does nothing with it: no credit, no reply. It is removed
    // below before anybody signs in again.
    server->answerWith(CDiamondshop::CMD, [](auto&) {});
    tap("chargeView,box1");
    wait(0.3);
    server->answerWith(CDiamondshop::CMD, {});
    logOut();
    // Another account on the same device. The receipt that is waiting here must not be credited to
    // it.
    signIn();
    EXPECT_EQ(server->player("dev1")->charged, 0);
    logOut();
    signIn(true);
    wait(0.5);
    // The first pack's 60 and the second's 300, now that the payer is back.
    EXPECT_EQ(account.charged, before + 360);
    EXPECT_EQ(player().diamond, 50360);
    // A receipt is dropped once the server has confirmed it; one that stayed would be sent at
    // every sign-in.
    EXPECT_FALSE(localData().has(LocalShareManager::CHARGE));
}

TEST_F(VipTour, showsThePricesOfEachDeviceAndEdition) {
    enterAdvanced();
    // The prices as the store reports them, for two packs of three. The smallest has none and must
    // fall back on the price of the tables. A price of zero leaves the currency alone.
    DiamondShopData::updataShopData("diamond_30", 5.49, "de_DE@currency=EUR");
    DiamondShopData::updataShopData("diamond_68", 0, "de_DE@currency=EUR");
    struct Prices {
        const char *system, *edition;
        Texts lines;
    };
    for (auto& [system, edition, lines] :
         {Prices{"Android", "a_holmet", {"6 元", "30 元", "68 元"}}, Prices{"Android", "a_vyx", {"$0.99", "$4.99", "$9.99"}},
          Prices{"iOS", "ios", {"$0.99", "EUR 5.49", "EUR "}}}) {
        // The device is handed out as constant, so it is changed in place to play several systems
        // in one run. The store's prices may show on the last of them only, although they are
        // known in each round.
        const_cast<DeviceInfo&>(application().device()).system = system;
        config().device = edition;
        openChargeList();
        for (size_t i = 0; i < lines.size(); ++i)
            EXPECT_EQ(text(fmt::format("chargeView,box{},itemPrice", i)), lines[i]) << edition;
        picture(edition);
        // Closed in every round, so that the next edition builds its list afresh.
        closeByTap("btn_close");
    }
}

TEST_F(VipTour, givesTheOwnTiersGiftOnceADay) {
    auto& account = enterAdvanced(1024, 768);
    int coins = player().coin;
    openByTap("icon,btn_vipReward", Screen::vipGift);
    EXPECT_EQ(text("txt_levels"), "VIP 1 - 3 专享");
    picture("gift");
    auto chooseTier = [&](int tier) {
        // Tiers count from 1, the tabs from 0.
        application().stage()->tap(*control<TabMenu>("tabMenu_hero").tabBtns()[size_t(tier - 1)]);
        wait(0.1);
    };
    // The player is at level 3 and so in the first tier. The button of a higher tier must not even
    // ask the server.
    chooseTier(5);
    tap("btn_get");
    EXPECT_EQ(requests(CVipPrize::CMD), 0);
    picture("higher");
    tap("list_reward,1,prize,frame");
    ASSERT_TRUE(dialogs().isShow(Screen::itemInfo));
    wait(0.5);
    // The item's window opens above the gifts and must not hide them.
    EXPECT_TRUE(dialogs().getDlg(Screen::vipGift)->visible);
    dialogs().closeDialog(Screen::itemInfo);

    chooseTier(1);
    tapTwiceBeforeTheReply("btn_get");
    wait(0.3);
    EXPECT_EQ(shownTip(), "领取成功");
    EXPECT_EQ(player().coin, coins + 5000);
    // The city's icon goes with the claim, while the open window stays and shows the stamp.
    EXPECT_FALSE(shows("icon,btn_vipReward"));
    EXPECT_TRUE(shows("claimedStamp"));
    tap("btn_get");
    wait(0.1);
    // One request for three taps: two before the reply and one after it.
    EXPECT_EQ(requests(CVipPrize::CMD), 1);
    EXPECT_EQ(account.today["vipPrize"], 1);
    wait(2);
    picture("claimed");
}

TEST_F(VipTour, paysAtThePublisher) {
    // Catches the log from before the sign-in, so that the search at the end covers the
    // credentials as well.
    testing::internal::CaptureStderr();
    signInAtThePublisher();
    picture("city");
    EXPECT_EQ(wordFilter().filter("你这坏蛋，壞蛋"), "你这**，**") << "both are drawn alike";
    openChargeList();
    picture("packs");
    EXPECT_EQ(text("btn_look"), "查看特权") << "only the drawing is traditional";
    tap("chargeView,box1");
    ASSERT_TRUE(waitForDialog(Screen::payMethod));
    wait(0.4);
    // This tap comes 0.4 seconds after the window opened, where the second half of a double tap on
    // the pack might land. It has to be ignored.
    tap("box1");
    wait(0.5);
    EXPECT_TRUE(lastCall("pay_kelv_point.php").empty()) << "a double tap on the pack pays nothing";
    EXPECT_EQ(text("box1,txt_price"), "150");
    EXPECT_EQ(text("box3,txt_price"), "$4.99");
    picture("methods");

    doubleTap("box1");
    wait(0.5);
    EXPECT_EQ(player().diamond, 50300) << "a double tap is one order";
    EXPECT_EQ(shownTip(), "购买成功");
    EXPECT_FALSE(dialogs().isShow(Screen::payMethod)) << "who taps once more would pay again";
    picture("paid");
    // The window closed itself after the payment, so it is opened anew for the ways that lead to a
    // web page.
    tap("chargeView,box1");
    ASSERT_TRUE(waitForDialog(Screen::payMethod));

    auto openPage = [&](const char* method) {
        wait(0.6);  // a quick tap spends no real money
        tap(method);
        ASSERT_TRUE(waitForDialog(Screen::webPage));
        wait(2.1);
    };
    openPage("box2");
    picture("page");
    auto order = lastCall("pay_mycard_payment.php")["order_id"];
    EXPECT_TRUE(order.starts_with("2-"));
    EXPECT_EQ(instance<System>().opened, Texts{web->url("/publisher/pay.html?order_id=" + order)});
    auto result = "/publisher/onlinepay/payment?order_id=" + order;
    // The result page is loaded twice, as by a player who reloads it. The order must be credited
    // once, which the balance of 50,600 shows further down.
    for (int reload = 0; reload < 2; ++reload)
        httplib::Client(web->url()).Get(result);
    // No real browser reports where it is, so the test does. On reaching the result the client
    // closes its window and fetches the balance.
    dialogs().getDlg<StageWebDlg>()->page().onLocation.raise(web->url(result));
    wait(0.3);
    EXPECT_FALSE(dialogs().isShow(Screen::webPage));
    EXPECT_EQ(player().diamond, 50600);

    openPage("box3");
    // The page is left in two ways, by the back key and by a tap beside the window. Neither may
    // credit anything.
    press(SDLK_AC_BACK);
    EXPECT_FALSE(dialogs().isShow(Screen::webPage));
    instance<System>().dismissAlert();
    openPage("box3");
    application().stage()->tap({20, 320});
    wait(0.1);
    EXPECT_FALSE(dialogs().isShow(Screen::webPage));
    EXPECT_EQ(player().diamond, 50600);

    const size_t callsBefore = web->calls().size();
    tap("box4");
    wait(0.7);
    EXPECT_EQ(web->calls().size(), callsBefore) << "the fourth way is the store's, and this edition has none here";
    EXPECT_TRUE(dialogs().isShow(Screen::payMethod));

    // Counts exact paths, unlike the search for the last call, which compares only their ends.
    auto calls = [&](const char* path) { return std::ranges::count(web->calls(), path, &sandbox::Web::Call::path); };
    auto sessions = calls("/publisher/get_session_id.php");
    for (auto [error, tip] : {std::pair{"17", "17"}, {"\"Session expired\"", "Session expired"}}) {
        web->answer("/publisher/pay_kelv_point.php", fmt::format("{{\"error\": {}}}", error));
        tap("box1");
        wait(0.7);
        EXPECT_EQ(shownTip(), tip);
    }
    // Brackets nested this deep would exhaust the stack of code that calls itself once for each of
    // them. The player must still get a tip.
    constexpr size_t endless = 100'000;
    web->answer("/publisher/pay_kelv_point.php", "{\"error\": " + std::string(endless, '[') + std::string(endless, ']') + "}");
    tap("box1");
    wait(0.7);
    EXPECT_TRUE(shownTip().starts_with("[[")) << shownTip();
    // The three refusals together lead to one new session, not to one each.
    EXPECT_EQ(calls("/publisher/get_session_id.php"), sessions + 1);
    // One order from the double tap and one call for each of the three refusals. A new session
    // must not send the payment again by itself.
    EXPECT_EQ(calls("/publisher/pay_kelv_point.php"), 4) << "no payment is repeated unasked";
    closeByTap("btn_close");

    tap("chargeView,box8");
    ASSERT_TRUE(waitForDialog(Screen::myCardPay));
    type("txt_input1", sandbox::settings::cardNumber);
    // The password is still missing, which the client notices itself.
    tap("btn_ok");
    EXPECT_EQ(shownTip(), "请输入卡号和密码");
    type("txt_input2", "0000");
    tap("btn_ok");
    wait(0.3);
    EXPECT_EQ(shownTip(), "卡号或密码错误");
    // What was typed stays after a refusal, so that it can be corrected.
    EXPECT_EQ(text("txt_input2"), "0000");
    wait(2.1);
    picture("card");
    type("txt_input2", sandbox::settings::cardPassword);
    // The return key has to pay just like the button.
    press(SDLK_RETURN);
    wait(0.5);
    EXPECT_FALSE(dialogs().isShow(Screen::myCardPay));
    EXPECT_EQ(text("txt_money"), "50,900");
    tap("btn_look");
    EXPECT_EQ(text("btn_look"), "储值");
    wait(2.1);
    picture("levels");

    auto log = testing::internal::GetCapturedStderr();
    // A line that is known to be logged shows that the capture worked. Without it, the absence of
    // the secrets would mean nothing.
    ASSERT_NE(log.find("Scene CityFace"), log.npos);
    for (auto* secret : {"secret1", sandbox::settings::cardNumber, sandbox::settings::cardPassword})
        EXPECT_EQ(log.find(secret), log.npos) << secret;
}

// Points and cards are taken at once. Where no answer tells whether they were, the player reads so, and no button is left that
// takes them again.
TEST_F(VipTour, letsNobodyPayTwiceForWantOfAnAnswer) {
    const std::string points = "/publisher/pay_kelv_point.php", card = "/publisher/pay_mycard_ingame.php";
    signInAtThePublisher();
    openChargeList();
    size_t callsBefore = 0;
    auto payByPoints = [&] {
        tap("chargeView,box1");
        ASSERT_TRUE(waitForDialog(Screen::payMethod));
        // Long enough for the window to accept taps; an earlier one would be ignored as part of a
        // double tap.
        wait(0.7);
        // Counted right before the tap, so that the wait for the hanging call can tell it from the
        // calls that opened the window.
        callsBefore = web->calls().size();
        // The stage is tapped directly, without the frames that the usual step would let pass.
        application().stage()->tap(control("box1"));
    };
    auto payByCard = [&] {
        tap("chargeView,box8");
        ASSERT_TRUE(waitForDialog(Screen::myCardPay));
        type("txt_input1", "1234");
        type("txt_input2", "5678");
        wait(0.7);
        application().stage()->tap(control("btn_ok"));
    };
    // No frame passes until it is late: a tour's clock would wait for the reply.
    auto hang = [&] {
        // First the call has to reach the service, for one that never left counts as unpaid. Then
        // the clock leaps 20 seconds, past the time that the client waits for an answer.
        while (web->calls().size() == callsBefore)
            serveRequests();
        static_cast<SteppedClock&>(systemClock()).advance(20);
    };
    auto box = [] { return dialogs().isShow(Screen::message) ? dialogs().getDlg<MsgDialog>()->text() : ""; };
    const struct {
        const char *name, *answer;  // no answer: it hangs
        std::function<void()> happens;
    } cases[] = {
        {"a page instead of an answer", "<html>", payByPoints},
        {"nonsense about a card", "nonsense", payByCard},
        {"silence", nullptr,
         [&] {
             payByPoints();
             hang();
         }},
        {"silence while the player is elsewhere", nullptr,
         [&] {
             payByPoints();
             // The time limit runs out while the game is in the background, so the message has to
             // be there when the player returns.
             application().stop();
             hang();
             wait(0.5);
             application().start();
             services().activated.raise();
         }},
        {"silence after the line to the game has gone, too", nullptr,
         [&] {
             payByPoints();
             server->cut();
             // The question about the lost line comes first and is answered before the payment's
             // message is expected. Neither may swallow the other.
             while (box().empty())
                 serveSockets();
             hang();
             wait(0.7);
             ASSERT_EQ(box(), Val::getlange("connect_again"));
             tap("okButton");
         }},
    };
    for (auto& one : cases) {
        SCOPED_TRACE(one.name);
        // Both services get the same behaviour, whichever of them the case calls.
        for (auto& script : {points, card}) {
            if (one.answer)
                web->answer(script, one.answer);
            else
                web->hang(script);
        }
        one.happens();
        ASSERT_TRUE(waitFor([&] { return box() == "未收到支付结果，\n请先核对钻石"; })) << box();
        wait(0.7);
        EXPECT_FALSE(ShowLoader::shown());
        // The payment window is gone from beneath the message, and with it the button that would
        // pay again.
        EXPECT_EQ(where(), "CityFace, VipDlg, MsgDialog");
        picture("noAnswer");
        tap("okButton");
        // Closing the message leaves no second one behind it.
        EXPECT_EQ(box(), "");
        wait(0.7);
    }
}

// Where nobody took the call, nothing is paid: the window stays, with what was typed, for the next try.
TEST_F(VipTour, keepsAPaymentThatNeverLeft) {
    signInAtThePublisher();
    openChargeList();
    // Nothing listens on that port, so the connection is refused at once. This is a certain
    // failure, unlike silence after a call was taken.
    const std::string service = settings().text("publisherUrl"), nobody = "http://127.0.0.1:1/";
    const struct {
        const char* pack;
        std::string_view window;
        const char* pay;
    } cases[] = {{"chargeView,box1", Screen::payMethod, "box1"}, {"chargeView,box8", Screen::myCardPay, "btn_ok"}};
    for (auto& one : cases) {
        tap(one.pack);
        ASSERT_TRUE(waitForDialog(one.window));
        const bool byCard = one.window == Screen::myCardPay;
        if (byCard) {
            type("txt_input1", sandbox::settings::cardNumber);
            type("txt_input2", sandbox::settings::cardPassword);
        }
        // Changed only after the window has opened, so that the payment itself is what fails.
        settings().set("publisherUrl", nobody);
        wait(0.7);
        tap(one.pay);
        wait(0.5);
        EXPECT_EQ(shownTip(), "连接服务器失败，请稍后再试");
        ASSERT_EQ(where(), fmt::format("CityFace, VipDlg, {}", one.window));
        if (byCard) {
            EXPECT_EQ(text("txt_input1"), sandbox::settings::cardNumber);
        }
        picture("neverLeft");

        // The second try uses the same window and the same input; nothing is typed or chosen
        // again.
        settings().set("publisherUrl", service);
        const int diamonds = player().diamond;
        wait(0.7);
        tap(one.pay);
        wait(0.7);
        EXPECT_GT(player().diamond, diamonds);
        EXPECT_EQ(where(), "CityFace, VipDlg");
    }
}

TEST_F(VipTour, tellsWhatWentWrongAtThePublisher) {
    signInAtThePublisher();
    openChargeList();
    tap("chargeView,box1");
    ASSERT_TRUE(waitForDialog(Screen::payMethod));
    const std::pair<const char*, const char*> pages[] = {{"box2", "/publisher/pay_mycard_payment.php"},
                                                         {"box3", "/publisher/pay_banktransfer.php"}};
    for (auto& [method, script] : pages) {
        // A page, plain text and an empty list: none of them names an order to open a page for, so
        // each must end in the same tip and without the overlay.
        for (auto* answer : {"<html>", "nonsense", "[]"}) {
            web->answer(script, answer);
            wait(2.5);  // the last tip has gone
            tap(method);
            wait(0.5);
            EXPECT_EQ(shownTip(), "连接服务器失败，请稍后再试") << script << " answers " << answer;
            EXPECT_FALSE(ShowLoader::shown());
        }
        web->answer(script, "");
    }

    // Where no browser opens, the player reads where to go.
    instance<System>().opener = "no-such-program";
    wait(2.5);
    tap("box2");
    ASSERT_TRUE(waitFor([] { return !instance<System>().alerts.empty(); }));
    EXPECT_FALSE(dialogs().isShow(Screen::webPage)) << "it says that the page is open";
    // The address is put together from the order in the last call, so the player must be shown the
    // page of this very payment.
    const std::string address = web->url("/publisher/pay.html?order_id=" + lastCall("pay_mycard_payment.php")["order_id"]);
    EXPECT_TRUE(instance<System>().alerts.front().message.ends_with(address)) << instance<System>().alerts.front().message;
    picture("noBrowser");
    // Answering the alert copies the address, which is the player's way to reach the page without
    // a browser.
    instance<System>().answerAlert();
    wait(0.3);
    EXPECT_EQ(shownTip(), "网址已拷贝");
    char* copied = SDL_GetClipboardText();
    EXPECT_EQ(copied, address);
    // SDL hands the text over as a copy that the caller has to free.
    SDL_free(copied);

    // A broken line to the game server takes the waiting overlay away while the payment is still under way.
    const std::string points = "/publisher/pay_kelv_point.php";
    web->hang(points);
    wait(0.7);
    // The payment is started by a direct tap, and only the service is served until the call has
    // arrived there.
    application().stage()->tap(control("box1"));
    while (web->calls().back().path != points && openRequests())  // no step of the client: it would wait for the reply
        serveRequests();
    // Removes the waiting overlay as a broken line would, with the call still open.
    Message::forgetLoaders();
    // A frame, a second and new input pass for the guard against double taps, so it no longer
    // holds the second tap back. What stops that tap must be the open payment itself.
    doubleTaps().frameShown();
    static_cast<SteppedClock&>(systemClock()).advance(1);
    doubleTaps().inputRead();
    application().stage()->tap(control("box1"));
    EXPECT_EQ(openRequests(), 1) << "who taps again pays again";
    // The refused tap brings the overlay back, so the player sees that the payment is still
    // running.
    EXPECT_TRUE(ShowLoader::shown());
    web->answer(points, "[]");  // as some scripts write an object without members
    wait(0.5);
    EXPECT_FALSE(dialogs().isShow(Screen::payMethod)) << "it is paid";
}
