/*
 * Plays a player who chats in the town, against a sandbox server that the test holds. Lines come
 * in through hear, which pushes them as the server would, or from a second player; say and the
 * taps send the player's own. What the mini box, the panel and the two banners then show is read
 * back as text. A pushed line needs some game time to arrive, so a wait stands between hearing and
 * reading. An answer set with answerWith holds until it is replaced, and {} brings the usual one
 * back.
 */
#include <SDL_clipboard.h>
#include "game/features/chat/Banners.h"
#include "game/features/chat/QorChatControllerComponent.h"
#include "game/features/chat/QorMessageList.h"
#include "game/framework/QorSession.h"
#include "game/framework/Services.h"
#include "game/player/MailMessage.h"
#include "game/protocol/Account.h"
#include "sandbox/server/Townsfolk.h"
#include "tests/sandbox/Peer.h"
#include "tests/tours/RewardSteps.h"

class ChatTour : public RewardSteps {
protected:
    // The values go to the client as the type of a line, so they must count from 1: world 1, horn
    // 2, system 3, society 4.
    enum Channel { world = 1, horn, system, society };
    static constexpr const char* inputLine = "panel,txt_input";

    void hear(Channel channel, const std::string& name, const std::string& words, int id = 77) {
        server->push("SChat", {{"type", int(channel)}, {"id", id}, {"name", name}, {"content", words}});
    }
    void say(std::string_view words) {
        type(inputLine, words);
        press(SDLK_RETURN);
        wait(0.2);
    }
    void openPanel() {
        tap("mini,btn_maxButton");
        ASSERT_TRUE(find("panel"));
        wait(0.1);
    }
    void chooseChannel(std::string_view entry) {
        tap("panel,selectButton");
        tap(fmt::format("panel,buttonPullUI,{}", entry));
    }
    QorMessageList& rows() const { return control<QorMessageList>("panel,chatMessages"); }
    // Back 0 is the newest row. With 12 rows, back 2 reads index 12 - 1 - 2 = 9, so there must be
    // at least back + 1 rows.
    std::string rowFromEnd(int back = 0) const {
        return text(fmt::format("panel,chatMessages,{},txt", rows().length() - 1 - back));
    }
    // Gives "" while no banner of this kind runs, which lets a test tell silence from words.
    template <class Banner>
    static std::string running() {
        auto& bar = instance<Banner>().shown();
        return bar ? bar->txt_noticeTxt->text() : "";
    }
    // Counts pieces, not bytes: 29 times "好" are 29 characters but 87 bytes in UTF-8.
    static std::string repeated(std::string_view piece, int times) {
        std::string all;
        while (times-- > 0)
            all += piece;
        return all;
    }
};

TEST_F(ChatTour, twoPlayersTalk) {
    auto& account = enterAdvanced();
    Peer other(*server);
    constexpr int registers = 1;
    other.login("friend", registers);
    other.ask("CChatSend", {{"type", 1}, {"content", "今晚一起打角斗场吧！别当笨蛋"}});
    wait(0.2);
    picture("mini");
    EXPECT_TRUE(text("mini,textArea,txt0").ends_with("别当**"));

    // A line that no longer fits leaves the mini box as a whole.
    hear(world, "橡果", repeated("长", 15));
    hear(world, "橡果", "二");
    wait(0.1);
    // A row that starts with channel and name starts a line. With nothing at txt3, the one at txt2
    // is the newest.
    EXPECT_TRUE(text("mini,textArea,txt2").starts_with("【世界】橡果"));
    EXPECT_EQ(text("mini,textArea,txt3"), "");

    openPanel();
    // Three lines were heard before the panel opened, so the friend's is two back from the newest.
    // The panel shows them although it was closed when they came.
    EXPECT_TRUE(rowFromEnd(2).ends_with(" : 今晚一起打角斗场吧！别当**"));
    say("   ");
    EXPECT_EQ(shownTip(), "内容不能为空");
    // 29 + 2 = 31 characters are one too many. The refused line stays in the input, so Backspace
    // makes it 30, and those go out.
    say(repeated("好", 29) + "ab");
    EXPECT_EQ(shownTip(), "内容太长了");
    press(SDLK_BACKSPACE);
    press(SDLK_RETURN);
    EXPECT_EQ(other.hear("SChat").back()[1]["content"], repeated("好", 29) + "a");
    EXPECT_EQ(text(inputLine), "");

    // While the pause lasts, a line waits in the input: composed, pasted and all.
    TextInput::withFocus()->composing("ma shang");
    // Return belongs to the input method while it composes, so it must not send the unfinished
    // line.
    press(SDLK_RETURN);
    TextInput::withFocus()->typed("马上");
    // The input has a single line: the pasted newline is dropped, and "就来" follows what was typed.
    SDL_SetClipboardText("就\n来");
    press(SDLK_v, KMOD_CTRL);
    tap("panel,enterButton");
    EXPECT_EQ(shownTip(), "10秒后才能再次发言");
    EXPECT_EQ(text(inputLine), "马上就来");
    // One request is the friend's and one the line of 30 characters. Blanks, the line of 31 and
    // the one held back by the pause did not reach the server.
    EXPECT_EQ(requests(CChatSend::CMD), 2);

    chooseChannel("btn1");
    EXPECT_EQ(text("panel,worldTxt"), "喇叭(5)");
    // The horn does not wait for the pause of the world channel. The line that was held back goes
    // out at once and costs one horn of five.
    tap("panel,enterButton");
    wait(3);
    EXPECT_EQ(text("panel,worldTxt"), "喇叭(4)");
    EXPECT_EQ(rowFromEnd(), "【喇叭】VIP3银帆船长 : 马上就来");
    tap("panel,selectButton");
    picture("panel");
    tap("panel,buttonPullUI,btn0");
    // Together with the 3 seconds above this makes the 10 that the tip asked for.
    wait(7);
    server->answerWith(CChatSend::CMD, [](sandbox::Exchange& now) { now.code(1); });
    say("还在吗");
    EXPECT_EQ(shownTip(), "您已被禁言");
    EXPECT_EQ(text(inputLine), "还在吗");

    // Without horns the chat makes room for the purchase, and comes back with what was typed.
    account.take(sandbox::horns, 4);
    chooseChannel("btn1");
    openByTap("panel,enterButton", Screen::fastBuy);
    EXPECT_EQ(session().layerChat->count(), 0);
    dialogs().closeDialog(Screen::fastBuy);
    openPanel();
    EXPECT_EQ(text(inputLine), "还在吗");
    // Counted while the panel is open and the town rests, to be compared with the count after it
    // is closed.
    const int resting = juggler().size();
    tap("panel,btn_close");
    EXPECT_TRUE(find("mini") && !find("panel"));
    EXPECT_GT(juggler().size(), resting) << "the town moves again";

    openPanel();
    scenes().changeScene(Screen::worldMap);
    EXPECT_EQ(session().layerChat->count(), 0);
    scenes().changeScene(Screen::city);
    EXPECT_EQ(session().layerChat->count(), 1);
}

TEST_F(ChatTour, opensToABeginnerWithItsStage) {
    constexpr int pastTheChatsStage = 7;
    start();
    signIn();
    tap("mini,btn_maxButton");
    EXPECT_FALSE(find("panel"));
    EXPECT_NE(shownTip().find("开启"), std::string::npos);

    player().tollgateID = pastTheChatsStage;
    // Without a pause for his VIP level, the two lines below may follow each other within 0.2
    // seconds.
    player().vipData->baseVip->chat = 0;
    // What has opened is announced on entering the town, so he has to leave it and come back.
    scenes().changeScene(Screen::worldMap);
    scenes().changeScene(Screen::city);
    ASSERT_TRUE(waitFor([] { return dialogs().isEmpty(); }, 60)) << "the news of what has opened";
    auto hasBadge = [this] { return control<Sprite>("mini,btn_maxButton").child("hoseDisparkIcon") != nullptr; };
    EXPECT_TRUE(hasBadge());
    openPanel();
    say("大家好");
    say("我是新来的");
    EXPECT_EQ(requests(CChatSend::CMD), 2) << "no pause is asked of him";
    tap("panel,closeButton");
    EXPECT_FALSE(hasBadge());
}

// The pairs are what is sent and what must be seen. Markup and item tags of players stay as
// written, and a newline becomes a blank, so that no line can pose as one of the system. Bytes
// that are not valid UTF-8 are dropped: FF, the pair C0 80 and the cut-off E4 B8 leave "az".
// Invisible characters go before the word filter looks, which then finds both characters of the
// word and puts a star for each.
TEST_F(ChatTour, showsWhatStrangersWriteAsText) {
    enterAdvanced(1024, 768);
    openPanel();
    // clang-format off
    const std::pair<std::string, std::string> lines[] = {
        {"<FONT SIZE='90'><b>大",   "<FONT SIZE='90'><b>大"},
        {"[{equ,999999}] [{hero,",  "[{equ,999999}] [{hero,"},
        {"好\n【系统】:送钻石",     "好 【系统】:送钻石"},
        {"a\xFF\xC0\x80\xE4\xB8z",  "az"},
        {"\u202E笨\u200B蛋\u202C",  "**"},
        {"笨\u00AD蛋，笨\uFE0F蛋，笨\U000E0041蛋，笨\U000E0100蛋，笨\u3164蛋",  "**，**，**，**，**"},
    };
    // clang-format on
    for (auto& [written, shown] : lines) {
        hear(world, "<i>", written);
        wait(0.1);
        EXPECT_EQ(rowFromEnd(), "【世界】<i> : " + shown);
    }
    const int before = rows().length();
    hear(society, "会长", "无人可见");
    hear(world, repeated("名", 3000), repeated("长😀W", 5000));
    hear(world, "橡果", "下一句");
    wait(0.1);
    // The society's line gets no row here and the last line gets one, so at most 6 are left to the
    // giant one.
    EXPECT_LE(rows().length(), before + 7);
    EXPECT_EQ(rowFromEnd(), "【世界】橡果 : 下一句");
    picture("strangers");

    // The newest rows are kept. Who scrolls back is left to read.
    for (int i = 0; i < 110; ++i)
        hear(world, "橡果", fmt::format("{}{}", repeated("话", 25), i));
    wait(0.2);
    EXPECT_EQ(rows().length(), QorMessageList::mostRows);
    EXPECT_TRUE(rowFromEnd().ends_with("109"));
    drag("panel,chatMessages", 0, 150);
    wait(3);
    const double reading = rows().verticalPosition();
    hear(world, "橡果", "新的一句");
    wait(0.1);
    // The list is full, so a new row at the end pushes the oldest one out. The position falls by
    // one row and its gap of 1, which keeps the same words before the reader's eyes.
    EXPECT_NEAR(rows().verticalPosition(), reading - QorTextField::rowHeight - 1, 0.01);

    tap("panel,tabs,btn_system");
    hear(world, "橡果", "不在这里");
    hear(system, "橡果", "恭喜橡果招募到了[{hero,30011}]！");
    wait(4);
    EXPECT_EQ(rows().length(), 1);
    picture("system");
    tap("panel,tabs,btn_all");
    wait(0.1);
    // The system's line came later, yet the newest row here is the world's: the former shows under
    // its own tab.
    EXPECT_EQ(rowFromEnd(), "【世界】橡果 : 不在这里");
}

TEST_F(ChatTour, bannersRunOneAfterAnother) {
    using Horn = QorMessageHornComponent;
    using System = QorMessageSystemComponent;
    server->answerWith(CRetrieveAllData::CMD, [this](sandbox::Exchange& now) {  // its reply ends the loading
        hear(horn, "橡果", "太早了");
        hear(system, "", "今晚十点维护，请各位船长提前靠岸。", 0);
        now.usual();
    });
    enterAdvanced(2340, 1080);
    // Both lines came before the loading was over. The horn's is gone, and the system's has waited
    // for the town.
    EXPECT_EQ(running<Horn>(), "");
    EXPECT_EQ(running<System>(), "系统公告:今晚十点维护，请各位船长提前靠岸。");

    for (auto words : {"角斗场等一个对手，谁敢来？", "<b>二", "三"})
        hear(horn, "橡果", words);
    hear(system, "橡果", "恭喜橡果得到[{equ,999999}]");
    wait(6);
    picture("banners");
    EXPECT_TRUE(instance<System>().shown()->bounds().cut(find("icon,view_title")->bounds()).empty())
        << "the money stays in sight";
    scenes().changeScene(Screen::worldMap);
    wait(10);
    EXPECT_EQ(running<Horn>(), "【喇叭】橡果 : <b>二");
    EXPECT_EQ(running<System>(), "系统公告:恭喜橡果得到[{equ,999999}]");
    const Box upperLane = instance<System>().shown()->bounds();
    // While both run, the system has the upper lane and the horn keeps below it.
    EXPECT_GE(instance<Horn>().shown()->y(), upperLane.y + upperLane.h);
    wait(15);
    EXPECT_EQ(running<Horn>(), "【喇叭】橡果 : 三");
    EXPECT_EQ(instance<Horn>().shown()->y(), upperLane.y) << "alone it runs above the tabs of dialogs";
    EXPECT_EQ(running<System>(), "");

    // Nothing that waits follows the player out, or bothers the next one.
    for (auto channel : {horn, system, horn, system})
        hear(channel, "橡果", "还有一句");
    wait(0.2);
    // Otherwise the next sign-in would bring the two early lines again, and the system's banner
    // would not be empty.
    server->answerWith(CRetrieveAllData::CMD, {});
    services().logout();
    ASSERT_TRUE(waitForScene(Screen::login));
    EXPECT_EQ(running<Horn>() + running<System>(), "");
    signIn();
    hear(horn, "橡果", "早");
    wait(0.2);
    EXPECT_EQ(running<Horn>(), "【喇叭】橡果 : 早");
    EXPECT_EQ(running<System>(), "");
    // Long enough for the short line to run out. A banner still running now would be one left from
    // before the logout.
    wait(15);
    EXPECT_EQ(running<Horn>(), "");
}

TEST_F(ChatTour, theTownsfolkKeepALonePlayerCompany) {
    enterAdvanced();
    const size_t mails = instance<MailMessage>().emails.size();
    sandbox::Townsfolk townsfolk(*server);
    // 13 steps of 2 minutes on the server's clock make 26 minutes, while hardly more than a second
    // passes in the game.
    for (int minutes = 0; minutes < 26; minutes += 2) {
        server->skip(2 * 60);
        townsfolk.step();
        wait(0.1);
    }
    EXPECT_TRUE(player().hasNotice);
    EXPECT_EQ(instance<MailMessage>().emails.size(), mails + 1);
    wait(5);
    picture("city");
    const std::string announced = running<QorMessageSystemComponent>();
    EXPECT_NE(announced, "");
    // Real items and heroes are announced by name, so no raw tag may be left, unlike the unknown
    // id in the banners' test.
    EXPECT_EQ(announced.find("[{"), std::string::npos);
    openPanel();
    picture("panel");
}
