/*
 * Plays the mail, notice and feedback screens by taps against a sandbox server, then checks what
 * the screen shows and which requests went out. Letters that must exist from the start are put
 * into the account before the sign-in, while later ones are pushed into the running game. Refusals
 * are forced by replacing the server's answer to one command, and an empty handler brings the
 * normal answer back. The request counts run on through a scenario, so an added tap can upset a
 * check further down.
 */
#include "game/features/mail/EmailRenderItem.h"
#include "game/framework/Services.h"
#include "game/protocol/System.h"
#include "game/widgets/ShowLoader.h"
#include "tests/tours/RewardSteps.h"

class MailTour : public RewardSteps {
protected:
    List& mails() const { return control<List>("list_mail"); }
    std::string scrolled(std::string_view path) const { return control<ScrollText>(path).text(); }
    // The pause gives the reply and the redraw time to happen before the next line looks at the
    // screen.
    void tapAndWait(std::string_view path) {
        tap(path);
        wait(0.4);
    }
};

TEST_F(MailTour, readsClaimsAndDeletes) {
    auto& account = *server->player("advanced");
    // The order counts: "goods3" is expected to show "x 3", the number of the lucky stars in third
    // place. The 500 coins are checked against the player's purse after the claim.
    const sandbox::Json five = {{{"type", 101030}, {"num", 1}},
                                {{"type", sandbox::aHero}, {"num", 30011}, {"custom", 4}},
                                {{"type", sandbox::luckyStars}, {"num", 3}},
                                {{"type", sandbox::coins}, {"num", 500}},
                                {{"type", sandbox::diamonds}, {"num", 5}}};
    // The time is what the letter has left in seconds, here nine days or 777600. The sender "@" is
    // shown as the system administrator.
    account.mail.push_back({{"id", 9},
                            {"from", "@"},
                            {"content", "勇士，\n你在今日的角斗中排名 128，请收下你的奖励。"},
                            {"time", 9 * 86400},
                            {"items", five}});
    enterAdvanced();
    EXPECT_TRUE(hasAlertMark("icon,btn_mail"));
    openByTap("icon,btn_mail", Screen::mail);
    picture("opened");
    // No letter is selected yet, so this gives a tip and sends nothing. The count of two requests
    // below relies on that.
    tapAndWait("btn_get");
    EXPECT_EQ(shownTip(), "请先选择一封邮件");
    wait(2.5);

    tapAndWait("list_mail,0");
    picture("attachments");
    EXPECT_EQ(text("txt_sender"), "系统管理员");
    EXPECT_TRUE(text("list_mail,0,txt_opening").starts_with("勇士，"));
    EXPECT_EQ(text("goods3,txt_num"), "x 3");
    EXPECT_TRUE(shows("list_mail,0,read") && shows("list_mail,1,newMail"));

    server->answerWith(CGetMailItems::CMD, [](sandbox::Exchange& now) { now.code(130); });
    tapAndWait("btn_get");
    EXPECT_EQ(shownTip(), Langue::getLangue("codeError") + "130");
    server->answerWith(CGetMailItems::CMD, {});
    // Both are read after the refusal, so they also are the state that a refused claim must leave
    // untouched.
    const int count = mails().length(), coins = player().coin;
    tapTwiceBeforeTheReply("btn_get");
    wait(0.3);
    // One request was refused with code 130, and the two quick taps made one more.
    EXPECT_EQ(requests(CGetMailItems::CMD), 2);
    EXPECT_EQ(player().coin, coins + 500);
    EXPECT_EQ(mails().length(), count - 1);
    EXPECT_EQ(mails().selectedIndex(), 0);
    EXPECT_TRUE(shows("list_mail,0,read"));
    // With the claimed letter gone, the next one moved up and counts as read. Its id is kept to
    // find it again after the restart.
    const int readOne = mails().selectedItem().object<MailData>()->id;

    // A stranger's letter that comes while another is read.
    const Value letter = mails().selectedItem();
    const std::string words = scrolled("txt_des");
    // The invisible character keeps the sender from being exactly "@", so it must not pass for the
    // administrator. The text has a tag to be shown as plain letters, a word of two characters to
    // become "**", a byte that is not valid UTF-8, and a length that must end in "…".
    postLetter(*server, account, "@\u200B", "<b>笨蛋\xFF" + std::string(30000, 'W'));
    wait(2.5);
    EXPECT_EQ(mails().length(), count);
    // The new letter takes row 0, so the selection is compared by its item and not by its index.
    EXPECT_TRUE(mails().selectedItem() == letter);
    EXPECT_EQ(scrolled("txt_des"), words);
    tapAndWait("list_mail,0");
    picture("stranger");
    EXPECT_EQ(text("txt_sender"), "@ ");
    EXPECT_TRUE(scrolled("txt_des").starts_with("<b>**W") && scrolled("txt_des").ends_with("W…"));
    EXPECT_EQ(text("btn_get"), "删除");
    doubleTap("btn_get");
    wait(0.6);
    EXPECT_EQ(shownTip(), "删除成功");
    EXPECT_EQ(mails().length(), count - 1) << "a double tap spares the next mail";
    closeByTap("btn_close");

    kill();
    start();
    signIn(true);
    ASSERT_TRUE(waitFor([] { return !instance<MailMessage>().emails.empty(); }));
    int unread = 0;
    for (auto& mail : instance<MailMessage>().emails) {
        // Being read must survive the restart: the letter with the kept id may be missing here,
        // but not unread.
        EXPECT_TRUE(mail->isRead || mail->id != readOne);
        unread += !mail->isRead;
    }
    // Without an unread letter the check above would prove nothing.
    EXPECT_GT(unread, 0);

    wait(2.5);
    openByTap("icon,btn_mail", Screen::mail);
    tapAndWait(fmt::format("list_mail,{}", mails().length() - 1));
    // The length is taken once, and one tap is spent per letter, because a claim or a deletion
    // removes one. The selection has to move to a remaining letter by itself, starting from the
    // last row.
    for (int left = mails().length(); left > 0; --left)
        tapAndWait("btn_get");
    // The tip of the last deletion must have gone, or the empty tip expected below could not be
    // told from it.
    wait(2.5);
    picture("empty");
    EXPECT_TRUE(shows("txt_noMail"));
    tapAndWait("btn_get");
    EXPECT_EQ(shownTip(), "") << "nothing is left to be deleted";
    EXPECT_FALSE(hasAlertMark("icon,btn_mail"));

    // Days and hours are rounded down, minutes up: 71 hours are 2 days, 86340 seconds are 23
    // hours, and 3570 seconds or 59.5 minutes are 60 minutes. A time already past counts as 0.
    for (auto [seconds, told] : {std::pair{71 * 3600, "剩余2天"}, {86340, "剩余23小时"}, {3570, "剩余60分钟"}, {-5, "剩余0分钟"}})
        EXPECT_EQ(EmailRenderItem::timeLeft(seconds), told);
}

TEST_F(MailTour, listsNoLetterWhoseTimeIsUp) {
    constexpr int seconds = 10;
    auto& letters = server->player("advanced")->mail;
    auto letter = [](int id, int time) {
        return sandbox::Json{{"id", id}, {"from", "@"}, {"content", "x"}, {"time", time}, {"items", sandbox::Json::array()}};
    };
    // A time of 0 means that the letter has no end, so just the second one runs out.
    letters = {letter(8, 0), letter(9, seconds)};
    enterAdvanced();
    openByTap("icon,btn_mail", Screen::mail);
    EXPECT_EQ(mails().length(), 2);
    closeByTap("btn_close");
    wait(seconds);
    openByTap("icon,btn_mail", Screen::mail);
    EXPECT_EQ(mails().length(), 1) << "whose end nobody has named";
    tapAndWait("list_mail,0");
    EXPECT_FALSE(hasAlertMark("icon,btn_mail"));
}

TEST_F(MailTour, readsTheNoticesAndWritesToTheMakers) {
    enterAdvanced(1024, 768);
    server->push("SNewNotice");
    wait(0.1);
    // The trip to the map and back builds the city anew, and the mark must still be there.
    scenes().changeScene(Screen::worldMap);
    scenes().changeScene(Screen::city);
    ASSERT_TRUE(hasAlertMark("icon,btn_notice"));
    // While the answer is held back, the mark must be gone already and the loader must show.
    server->held = true;
    openByTap("icon,btn_notice", Screen::notices);
    EXPECT_FALSE(hasAlertMark("icon,btn_notice"));
    EXPECT_TRUE(ShowLoader::shown());
    server->held = false;
    wait(0.2);
    picture("notices");
    EXPECT_NE(scrolled("info").find("顺风！\n\n【每日福利】"), std::string::npos);
    closeByTap("btn_close");

    openByTap("icon,ico_hero", Screen::settings);
    openByTap("btn_feed", Screen::feedback);
    EXPECT_FALSE(dialogs().isShow(Screen::settings));
    picture("feedback");
    // Blanks and line breaks count as nothing written, and the field is emptied.
    type("textArea", " \n ");
    tapAndWait("submit");
    EXPECT_EQ(shownTip(), "请先写下您的意见");
    EXPECT_EQ(text("textArea"), "");
    type("textArea", std::string(300, 'x'));
    // The letters are ASCII, so the size in bytes equals the 280 characters allowed.
    EXPECT_EQ(text("textArea").size(), 280u);

    TextInput::withFocus()->setFocus(false);
    tap("textArea");
    TextInput::withFocus()->typed("新");
    EXPECT_EQ(text("textArea"), "新") << "coming back selects all";

    type("textArea", "  第三关的宝箱打不开。\n请看一看！ ");
    tap("bugImage");
    server->answerWith(CFeedback::CMD, [](sandbox::Exchange& now) { now.code(127); });
    tapTwiceBeforeTheReply("submit");
    wait(0.3);
    EXPECT_EQ(shownTip(), "提交失败，请稍后再试");
    EXPECT_TRUE(text("textArea").starts_with("第三关")) << "a refusal loses nothing";
    server->answerWith(CFeedback::CMD, {});
    wait(2.5);
    tap("submit");
    wait(0.3);
    // The double tap made one request and the retry another. The assertion also guards the next
    // line, which uses the found request without a check.
    ASSERT_EQ(requests(CFeedback::CMD), 2);
    // The blanks around the text are cut off, while the line break inside it stays.
    EXPECT_EQ(std::ranges::find(server->received, int(CFeedback::CMD), &sandbox::Server::Request::command)->fields,
              (sandbox::Json{{"type", 2}, {"content", "第三关的宝箱打不开。\n请看一看！"}}));
    EXPECT_EQ(shownTip(), "提交成功，感谢您的支持！");
    EXPECT_TRUE(dialogs().isEmpty() && !ShowLoader::shown() && find("mini"));
}
