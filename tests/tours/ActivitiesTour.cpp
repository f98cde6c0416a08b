/*
 * Plays through the activities dialog with taps and typing, and compares the shown texts, tips,
 * diamonds and the requests the server recorded. The helpers open the dialog by way of the welfare
 * screen, pick an entry of its list and press controls of a numbered card. Paths that begin with
 * "page" address the entry chosen last, so a test must open and choose before it presses. The
 * tests also reach past the screen: they change the player, the settings, the tables or the
 * server's answers, and then check what the dialog makes of it.
 */
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "game/features/activities/ActivityFirstPay.h"
#include "tests/tours/RewardSteps.h"

// The activities: first charge, gift cards and gift codes.
class ActivitiesTour : public RewardSteps {
protected:
    // The values are used as child indexes below "page,cards", and days also as an opening
    // parameter of the dialog, so their order must match the order of the cards.
    enum Card { binding, invitation, days, sharing, liking, rating };

    void openActivities() {
        openByTap("icon,btn_welfare", Screen::welfare);
        openByTap("btn_first", Screen::activities);
    }
    // The activity is a position in the list counted from 0, not an id: choose(2) taps
    // "list_butt,2", the third entry.
    void choose(int activity) {
        tap(fmt::format("list_butt,{}", activity));
        wait(0.3);
    }
    // For example, on(days, "box,txt_count") gives "page,cards,2,box,txt_count".
    static std::string on(Card card, std::string_view control) { return fmt::format("page,cards,{},{}", int(card), control); }
    // Presses a button, and gives the tip that shows after the server's answer.
    std::string pressed(std::string_view path) {
        tap(path);
        // The tip depends on the server's answer, so reading it right after the tap would be too
        // early.
        wait(0.4);
        return shownTip();
    }
    std::string pressed(Card card) { return pressed(on(card, "receiveButton")); }
    // Turning does not renumber the cards: after one turn the tests still reach days as 2 and
    // sharing as 3.
    void nextCards() {
        tap("page,btn_right");
        wait(2.1);
    }
};

TEST_F(ActivitiesTour, aFirstChargeOpensItsPrizesAndACodeIsRedeemed) {
    start();
    signIn();
    wait(2.5);
    openActivities();
    EXPECT_EQ(text("page,Recharge"), "充值");
    picture("firstCharge");
    openByTap("page,Recharge", Screen::vip);
    picture("charging");
    tap("chargeView,box0");
    ASSERT_TRUE(waitForDialog(Screen::message));
    wait(0.5);
    dialogs().closeDialog(Screen::message);
    closeByTap("btn_close");

    // One button serves the whole course: it leads to the store, then claims the prize, then
    // reports that the prize is gone.
    EXPECT_EQ(text("page,Recharge"), "可领取");
    EXPECT_EQ(pressed("page,Recharge"), "领取成功");
    EXPECT_EQ(text("money,diamond"), "1,160");
    EXPECT_EQ(pressed("page,Recharge"), "奖励已经领取过了");

    choose(2);
    struct Attempt {
        const char *typed, *tip, *left;
    };
    // The order matters, because the last attempt needs the code already used by the third. The
    // spaces around " WELCOME " do not spoil the code, and only the successful attempt empties the
    // field.
    for (auto& attempt :
         {Attempt{"  ", "内容不能为空", "  "}, Attempt{"NOTHING", "礼包码不存在", "NOTHING"},
          Attempt{" WELCOME ", "兑换成功，奖励已经到账！", ""}, Attempt{"WELCOME", "礼包码已被使用", "WELCOME"}}) {
        type("page,txt_input", attempt.typed);
        EXPECT_EQ(pressed("page,btn_ok"), attempt.tip);
        EXPECT_EQ(text("page,txt_input"), attempt.left);
    }
    // The 1,160 from the first charge and 100 from the redeemed code.
    EXPECT_EQ(player().diamond, 1260);
    type("page,txt_input", "BY-KEY");
    // Holding the server keeps the first request unanswered while the second press arrives.
    server->held = true;
    press(SDLK_RETURN);
    press(SDLK_RETURN);
    server->held = false;
    wait(0.3);
    // Three of the attempts above were sent, since the blank one is refused without a request; the
    // key adds the fourth.
    EXPECT_EQ(sent("CActivateKey").size(), 4u) << "one for both presses";
    EXPECT_EQ(shownTip(), "礼包码不存在");
    wait(2.1);
    picture("code");
}

TEST_F(ActivitiesTour, everyCardIsEarnedAndClaimed) {
    // A second account has to exist on the server, so that there is a valid code to enter besides
    // the player's own.
    auto& inviter = server->enroll("friend");
    auto& account = enterAdvanced();
    int diamonds = player().diamond;
    openActivities();
    choose(1);
    picture("friends");

    EXPECT_EQ(pressed(binding), "到达第100关后才能绑定");
    // Set by hand to pass the gate without playing; 100 itself is already enough.
    player().tollgateID = 100;
    pressed(binding);
    ASSERT_TRUE(dialogs().isShow(Screen::invitationCode));
    EXPECT_EQ(pressed("yesButton"), "请输入邀请码");
    type("inputCodeTxt", std::to_string(account.id));
    EXPECT_EQ(pressed("yesButton"), "邀请码不存在") << "nobody invites himself";
    // The spaces must not keep the id from being recognised.
    type("inputCodeTxt", fmt::format(" {} ", inviter.id));
    wait(2.1);
    picture("inviter");
    EXPECT_EQ(pressed("yesButton"), "绑定成功");
    EXPECT_EQ(inviter.ever["invited"], 1);
    // Binding only makes the prize ready, which the glow shows; the next press on the card claims
    // it.
    EXPECT_TRUE(shows(on(binding, "glow")));
    EXPECT_EQ(pressed(binding), "领取成功");
    EXPECT_TRUE(shows(on(binding, "claimedStamp")) && !shows(on(binding, "glow")));
    EXPECT_EQ(pressed(binding), "奖励已经领取过了");

    // Three friends exceed the first goal of 1. Claiming moves the goal on to 5, which three do
    // not reach, so the press after that is refused.
    EXPECT_EQ(text(on(invitation, "herosTxt")), "已邀请好友：3/1");
    EXPECT_EQ(pressed(on(invitation, "box,frame")), "领取成功");
    EXPECT_EQ(text(on(invitation, "herosTxt")), "已邀请好友：3/5");
    EXPECT_EQ(pressed(invitation), "还没有达到领取条件");

    nextCards();
    EXPECT_EQ(pressed(days), "领取成功");
    EXPECT_EQ(text(on(days, "box,txt_count")), "x 5");
    EXPECT_EQ(pressed(days), "领取成功") << "three days reach the second milestone too";
    EXPECT_EQ(pressed(days), "还没有达到领取条件");
    // The setting decides whether an application for sharing is found, so both outcomes can be
    // played without a real one.
    settings().set("shareExtension", "none");
    EXPECT_EQ(pressed(sharing), "没有找到可以分享的应用");
    settings().set("shareExtension", "share");
    EXPECT_EQ(pressed(sharing), "领取成功");
    EXPECT_EQ(text(on(sharing, "cdTxt")), "下次领取：1:0:0");
    wait(2.3);
    // Only the tens of the seconds are compared, which leaves room for the time the steps
    // themselves take.
    EXPECT_TRUE(text(on(sharing, "cdTxt")).starts_with("下次领取：0:59:5"));
    pressed(sharing);
    EXPECT_EQ(requests(CTamselShare::CMD), 1) << "a share does not count while the clock runs";
    picture("daysAndSharing");

    nextCards();
    picture("visits");
    // The first press on each of these cards opens its address; the prize comes with the second
    // press.
    for (auto card : {liking, rating})
        pressed(card);
    EXPECT_EQ(instance<System>().opened, (Texts{"http://localhost/club", "http://127.0.0.1/rate"}));
    pressed(liking);
    EXPECT_EQ(text(on(liking, "receiveButton")), "已领取");
    EXPECT_EQ(pressed(rating), "领取成功");
    // This counts from the diamonds held before the dialog was first opened, so it sums up all
    // claims so far.
    EXPECT_EQ(player().diamond, diamonds + 100 + 10 + 50);

    // Four days on, the next milestone waits and sharing counts again. The strategy cards open the dialog like this.
    for (int day = 0; day < 4; ++day)
        nextDay();
    dialogs().closeAllDialog();
    // Opens at list entry 1 with the days card in view, so neither choose nor nextCards is needed
    // before the press.
    dialogs().open(Screen::activities, Value::List{1, int(days)});
    wait(0.5);
    EXPECT_EQ(pressed(days), "领取成功");
    EXPECT_EQ(text(on(sharing, "cdTxt")), "");
    pressed(sharing);
    EXPECT_EQ(pressed(sharing), "领取成功");
    // The 160 checked above, and 210 more from the days card and the second share together.
    EXPECT_EQ(player().diamond, diamonds + 160 + 200 + 10);

    // The first share after the hour counts, however soon it comes.
    application().step(3597);
    // The step leaves only the last seconds of the hour. Polling for the empty countdown lets the
    // press follow at once, where a fixed wait would come later.
    ASSERT_TRUE(waitFor([&] { return text(on(sharing, "cdTxt")).empty(); }));
    pressed(sharing);
    EXPECT_EQ(pressed(sharing), "领取成功");
}

TEST_F(ActivitiesTour, standsWhatTheTablesDoNotKnow) {
    enterAdvanced(2340, 1080);
    // Without these rows the dialog has to show currency prizes that the goods table cannot
    // describe.
    for (int currency : {RewardKind::coins, RewardKind::diamonds, RewardKind::luckyStars, RewardKind::stamina})
        Goods::goods().remove(currency);
    // Changes the key and the id of a row together, so that the table stays consistent.
    auto renumber = [](int id, int as) {
        auto row = ActivityListData::hash().remove(id);
        row->id = as;
        ActivityListData::hash().put(as, row);
    };
    renumber(3, 10);
    // Row 2 has to move away before row 1 takes its number; the other way round, the first row
    // would replace it.
    renumber(2, 9);
    renumber(1, 2);
    // Id 77 has no row in the table, so three of the four ids become entries, in the order 2, 9,
    // 10 and not in that of the reply.
    server->answerWith(CStartFest::CMD, [](auto& now) {
        now.reply({{"ids", {{{"id", 10}}, {{"id", 77}}, {{"id", 2}}, {{"id", 9}}}}});
    });
    server->answerWith(CFirstPayStart::CMD, [](auto& now) { now.code(200); });
    // Here too 77 is unknown, and several fields are left out. The cards stand by ascending id, 2,
    // 3 and 6, at the indexes 0, 1 and 2, so the Card values do not fit and the paths below are
    // written out.
    server->answerWith(CDiamondFest::CMD, [](auto& now) {
        now.reply({{"ids",
                    {{{"id", 3}, {"val", 99}, {"num", 5}, {"state", 2}},
                     {{"id", 77}},
                     {{"id", 2}, {"val", 12}, {"num", 4}},
                     {{"id", 6}, {"num", 1}}}}});
    });
    openActivities();
    EXPECT_EQ(control<List>("list_butt").length(), 3);
    EXPECT_TRUE(dynamic_cast<ActivityFirstPay*>(find("page"))) << "the lowest number comes first";
    EXPECT_EQ(shownTip(), "操作失败，错误代码：200");
    EXPECT_EQ(text("page,Recharge"), "充值");

    // After its last step a card goes on showing that one.
    choose(1);
    // The 12 is the val sent for id 2; the goal stays at 10, that of the last step.
    EXPECT_EQ(text("page,cards,0,herosTxt"), "已邀请好友：12/10");
    EXPECT_EQ(text("page,cards,1,box,txt_count"), "x 1");
    wait(2.1);
    picture("lastSteps");
    nextCards();
    picture("stamina");
    EXPECT_EQ(text("page,cards,2,box,txt_count"), "x 50");

    // A fourth activity is scrolled to.
    auto fourth = create<ActivityListData>();
    fourth->id = 77;
    fourth->name = "限时兑换";
    fourth->Icon = ActivityListData::hash().getValue(10)->Icon;
    // This names the class that shows the page, which is why the field for codes is expected at
    // the end.
    fourth->showClass = "ActivityCodeView";
    ActivityListData::hash().put(77, fourth);
    // The server has been announcing 77 all along; opening the dialog anew lets the list find the
    // new row, as index 3.
    dialogs().closeAllDialog();
    openActivities();
    drag("list_butt", 0, -200);
    wait(2.1);
    choose(3);
    EXPECT_TRUE(shows("page,txt_input"));
}
