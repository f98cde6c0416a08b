/*
 * Plays through the daily sign-in and the lucky wheel and takes pictures of the reward dialogs on
 * other screen sizes. The tests tap as a player would, steer the server's replies and its random
 * number, and compare tips, awards and the number of requests. Much of it concerns replies that
 * come after the dialog is closed, or twice, where nothing may be lost or paid for again. Within a
 * test the steps build on each other: stars, days and a full bag carry over.
 */
#include "game/features/rewards/LuckyStarDlg.h"
#include "tests/tours/RewardSteps.h"

class RewardsTour : public RewardSteps {
protected:
    void openFromWelfare(std::string_view button, std::string_view dialog) {
        // The welfare dialog may still be open beneath the one just closed; it is then not opened
        // again.
        if (!dialogs().isShow(Screen::welfare)) openByTap("icon,btn_welfare", Screen::welfare);
        openByTap(button, dialog);
    }
    static LuckyStarDlg& wheel() { return dynamic_cast<LuckyStarDlg&>(*dialogs().getDlg(Screen::luckyStar)); }
    // A cell is lit when its middle lies within the visible light. Between two cells, or with the
    // light hidden, the result is -1.
    int litCell() const {
        for (size_t i = 0; i < wheel().cells.size(); ++i) {
            Box cell = wheel().cells[i]->quality->bounds();
            if (wheel().turnMC->visible && wheel().turnMC->bounds().holds({cell.x + cell.w / 2, cell.y + cell.h / 2}))
                return int(i);
        }
        return -1;
    }
    void spinTo(int cell) {
        // The server's next draw gives this cell whatever range it asks for, and so does every
        // later one until the function is replaced.
        server->random = [cell](int) { return cell; };
        tap("btn_Start");
    }
};

TEST_F(RewardsTour, signsInForAWeek) {
    start();
    reachCity();
    ASSERT_TRUE(waitForDialog(Screen::signIn));
    wait(2.5);
    picture("first-day");
    EXPECT_EQ(requests(CGet_sign::CMD), 0);
    EXPECT_TRUE(hasAlertMark("icon,btn_welfare"));
    tap("btn_day3");
    EXPECT_EQ(shownTip(), Langue::getLangue("signRewardNotAvailable"));
    wait(2.5);

    int coins = player().coin;
    // Two taps before the reply and a third one after it must lead to a single request, which is
    // counted below.
    tapTwiceBeforeTheReply("btn_day1");
    EXPECT_EQ(takeAward("award"), (Texts{"金币 x 2,000", "小瓶经验药水 x 2"}));
    EXPECT_EQ(player().coin, coins + 2000);
    tap("btn_day1");
    EXPECT_EQ(shownTip(), Langue::getLangue("signRewardReceived"));
    EXPECT_EQ(requests(CGet_sign::CMD), 1);
    EXPECT_FALSE(hasAlertMark("icon,btn_welfare"));
    closeByTap("closes");

    for (int day = 2; day <= 7; ++day) {
        nextDay();
        // 1 means that today's reward is still to be claimed; it is 0 once the day is settled.
        EXPECT_EQ(player().sign_reward, 1);
        openFromWelfare("btn_sign", Screen::signIn);
        EXPECT_EQ(text("text_currDayNum"), std::to_string(day));
        if (day == 4 || day == 7) picture("later");
        auto button = fmt::format("btn_day{}", day);
        tap(button);
        EXPECT_FALSE(takeAward().empty());
        EXPECT_TRUE(shows(button + ",stopReceive") && !shows(button + ",CanReceive"));
        closeByTap("closes");
        EXPECT_FALSE(hasAlertMark("btn_sign"));
    }
    EXPECT_EQ(server->player("dev1")->heroes.back()["type"], 30019);

    // The next week is richer. A full bag settles the day all the same.
    nextDay();
    openFromWelfare("btn_sign", Screen::signIn);
    EXPECT_EQ(text("list_award,0,icon,txt_count"), "x 4,000");
    // The order matters: code 9 leaves the day open, so the same button can be tried again, while
    // code 3 settles it although the bag is full.
    for (auto [code, received] : {std::pair{9, false}, {3, true}}) {
        server->answerWith(CGet_sign::CMD, [code = code](sandbox::Exchange& now) { now.code(code); });
        tap("btn_day1");
        wait(0.2);
        EXPECT_EQ(shownTip(), received ? Langue::getLangue("packFulls") : Langue::getLangue("codeError") + "9");
        EXPECT_EQ(shows("btn_day1,openBox"), received);
        EXPECT_EQ(player().sign_reward, received ? 0 : 1);
    }

    // Who leaves before the reply has claimed his day all the same.
    closeByTap("closes");
    nextDay();
    openFromWelfare("btn_sign", Screen::signIn);
    server->answerWith(CGet_sign::CMD, [](sandbox::Exchange& now) { now.reply({{"code", 0}, {"state", 0}}); });
    ASSERT_EQ(player().sign_reward, 1);
    server->held = true;
    tap("btn_day1");
    // The dialog is gone when the reply arrives, so the day has to be settled without its help.
    dialogs().closeAllDialog();
    server->held = false;
    wait(0.2);
    EXPECT_EQ(player().sign_reward, 0);
}

TEST_F(RewardsTour, turnsTheWheel) {
    auto& account = enterAdvanced();
    openFromWelfare("btn_lucky", Screen::luckyStar);
    picture("wheel");
    EXPECT_EQ(text("text_diamond"), "20");

    // Once round, and on to the cell that the server has named: the pot.
    int diamonds = player().diamond;
    std::vector<int> path;
    spinTo(2);
    // The wheel is already turning, so this tap must not cost a star: 20 become 19, not 18.
    tap("btn_Start");
    ASSERT_TRUE(waitFor([&] {
        // Notes a cell when the light enters it and skips the gaps. A full round of 14 cells and
        // then 0, 1, 2 makes 17 entries.
        if (litCell() >= 0 && (path.empty() || path.back() != litCell())) path.push_back(litCell());
        return dialogs().isShow(Screen::goodsAward);
    }));
    EXPECT_EQ(path, (std::vector{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 0, 1, 2}));
    EXPECT_EQ(takeAward("pot"), Texts{fmt::format("钻石大奖 x {}", player().diamond - diamonds)});
    EXPECT_EQ(text("text_diamond"), "19");
    picture("stopped");

    // Who leaves meanwhile still sees his prize.
    spinTo(6);
    wait(0.5);
    closeByTap("btn_close");
    ASSERT_FALSE(dialogs().isShow(Screen::luckyStar));
    EXPECT_EQ(takeAward(), Texts{"夜枭 x 1"});
    openFromWelfare("btn_lucky", Screen::luckyStar);
    // Opened for the second time, the dialog asks for nothing, yet the list of last prizes already
    // begins with the hero just won.
    EXPECT_EQ(requests(CLuckInitInfo::CMD), 1);
    EXPECT_EQ(text("lastList,rows,0,text_award"), "英雄 x 1");
    EXPECT_EQ(text("richList,rows,0,text_name"), "艾薇");
    tap("richList,tabs,2");
    wait(0.2);
    EXPECT_EQ(text("richList,rows,0,text_name"), "老船长");

    // A late reply to an earlier start comes while the light is past its cell: the wheel comes to rest all the same.
    spinTo(13);
    wait(1.9);
    // The wheel is on its way to 13 when a reply naming cell 1 comes. The prize stays that of 13,
    // and the light must be still six seconds later.
    server->push("SLuck_start", {{"code", 0}, {"diamond", 900}, {"pos", 1}});
    EXPECT_EQ(takeAward(), Texts{"生命宝珠 x 1"});
    wait(6);
    const int resting = litCell();
    wait(0.5);
    EXPECT_EQ(litCell(), resting);

    // Who leaves before the answer and comes back cannot pay for a second turn meanwhile.
    server->answerWith(CLuck_start::CMD, [](sandbox::Exchange&) {});
    // The first start is never answered, and the dialog is closed and opened in between. The
    // second tap must add no request, so the count rises by one.
    const int starts = requests(CLuck_start::CMD);
    tap("btn_Start");
    closeByTap("btn_close");
    openFromWelfare("btn_lucky", Screen::luckyStar);
    tap("btn_Start");
    wait(0.2);
    EXPECT_EQ(requests(CLuck_start::CMD), starts + 1);
    // This is the answer that was owing. Its pot of seven digits also has to fit the width of its
    // field.
    server->push("SLuck_start", {{"code", 0}, {"diamond", 8888888}, {"pos", 1}});
    wait(0.2);
    picture("rich-pot");
    EXPECT_LE(wheel().potNumber->width(), wheel().get_diamond->width());
    EXPECT_EQ(takeAward(), Texts{"金币 x 5,000"});
    server->answerWith(CLuck_start::CMD, {});

    // On a slow line he leaves before the answer, and hears of it all the same.
    auto leaveBeforeTheAnswer = [&](int cell) {
        wait(2);
        // Held before the start and released after closing, so the answer finds no wheel to turn.
        server->held = true;
        spinTo(cell);
        closeByTap("btn_close");
        server->held = false;
        wait(0.2);
    };
    leaveBeforeTheAnswer(13);
    EXPECT_EQ(takeAward(), Texts{"生命宝珠 x 1"});
    openFromWelfare("btn_lucky", Screen::luckyStar);
    // Leaves no room for another hero, and cell 6 holds one. The bag stays full for the refusal
    // that follows.
    account.base["herotab"] = account.heroes.size();
    leaveBeforeTheAnswer(6);
    EXPECT_EQ(shownTip(), Langue::getLangue("packFulls"));

    // A refusal leaves the wheel ready.
    openFromWelfare("btn_lucky", Screen::luckyStar);
    spinTo(6);
    wait(0.2);
    EXPECT_EQ(shownTip(), Langue::getLangue("packFulls"));
    // Without a star the tap offers to buy some and sends nothing to the server.
    account.take(sandbox::luckyStars, account.have(sandbox::luckyStars));
    wait(0.2);
    int sent = requests(CLuck_start::CMD);
    tap("btn_Start");
    wait(0.8);
    EXPECT_TRUE(dialogs().isShow(Screen::fastBuy));
    EXPECT_EQ(requests(CLuck_start::CMD), sent);
    picture("no-stars");
}

TEST_F(RewardsTour, fitsOtherScreens) {
    for (auto [width, height] : {std::pair{1024, 768}, {2340, 1080}}) {
        enterAdvanced(width, height);
        for (auto screen : {Screen::signIn, Screen::luckyStar, Screen::achievements, Screen::tasks, Screen::strategy}) {
            dialogs().open(screen);
            wait(0.8);
            picture(screen);
            dialogs().closeDialog(screen);
        }
        // Ends the client, so that the next size gets a fresh start and login.
        stop();
    }
}
