/*
 * Plays through achievements, tasks and advice against the sandbox server, with an account that
 * the tests change directly. Progress is recorded there and brought to the client by
 * doElsewhere(), or won in a battle; the tests then read what lists, tips and marks show, and take
 * the rewards. The go-to table feeds follow(), which rewrites a task in the client's memory, taps
 * its button and hands over to expectOnTop(). The table is walked from the city and also from a
 * win screen, where the dialogs must lead back to the tasks.
 */
#include "engine/core/Convert.h"
#include "game/features/tasks/AchievementDlg.h"
#include "game/features/tasks/TaskCellRender.h"
#include "game/framework/EventType.h"
#include "game/player/GameMessage.h"
#include "game/player/TaskDataMgr.h"
#include "game/tables/Kinds.h"
#include "tests/tours/RewardSteps.h"

using sandbox::Deed;

namespace {

// Where a kind of go-to leads, and which tab of that screen its parameter chooses. Stages, the chat and the web page end on no
// screen of this kind, and have steps of their own.
struct Way {
    // A kind may stand in more than one row, as 25 does for both pages of the VIP dialog: follow()
    // writes the row's parameter into the task before it taps.
    int kind;
    std::string_view screen;
    std::string_view tabs = "";
    int parameter = 0;
};
// clang-format off
constexpr Way ways[] = {
    {2,  Screen::blacksmith, "tabMenu_hero", 2},
    {3,  Screen::heroHall,   "tabs",         3},
    {4,  Screen::tavern,     "tabs",         1},
    {5,  Screen::orbs,       "tabs",         2},
    {6,  Screen::shop,       "tabs",         0},
    {20, Screen::bag,        "tabs",         2},
    {22, Screen::activities, "list_butt",    2},
    {25, Screen::vip,        "chargeView",   0},
    {25, Screen::vip,        "chargeView",   1},
    {8,  Screen::ladder},      {9,  Screen::ranks},        {10, Screen::tasks},     {11, Screen::vipGift},
    {12, Screen::fastBuy},     {13, Screen::confirm},      {14, Screen::strategy},  {15, Screen::mail},
    {17, Screen::notices},     {18, Screen::welfare},      {19, Screen::heroGallery},
    {21, Screen::achievements}, {23, Screen::luckyStar},   {24, Screen::vipGift},   {26, Screen::signIn},
    {28, Screen::worldMap},    {7,  Screen::dungeonMap},
};
// clang-format on

}  // namespace

class TasksTour : public RewardSteps {
protected:
    // Only direct children of the stage are found, and the pointers hold only until a toast is
    // taken down.
    static std::vector<TipAchievement*> toasts() {
        auto stage = application().stage();
        std::vector<TipAchievement*> found;
        for (int i = 0; i < stage->count(); ++i) {
            if (auto* toast = dynamic_cast<TipAchievement*>(&stage->at(i))) found.push_back(toast);
        }
        return found;
    }
    void doElsewhere(sandbox::Player& account, Deed deed, int subject = 0, int times = 1) {
        // The deed is written into the account on the server, not played in the client;
        // followGoals() brings the change over, and the wait lets it arrive.
        account.deeds.add(deed, subject, times);
        followGoals(*server, account);
        wait(0.2);
    }
    // Of a bar of tabs or a list; for the two pages of the VIP dialog, whether this one shows.
    int chosenIn(std::string_view path) const {
        if (auto* tabs = dynamic_cast<TabMenu*>(find(path))) return tabs->selectedIndex();
        // The bool serves as a tab number: 0 while this page is hidden, 1 while it shows. These
        // are the two parameters that the rows of kind 25 expect.
        if (path == "chargeView") return shows(path);
        auto* rows = dynamic_cast<List*>(find(path));
        return rows ? rows->selectedIndex() : -1;
    }

    Tree& tree() const { return control<Tree>("tree"); }
    static int pickedTask() { return instance<TaskDataMgr>().currTaskId; }
    void pickTask(int id) {
        auto* cell = tree().cell(id);
        ASSERT_TRUE(cell) << "There is no task " << id;
        // Scrolls until the cell lies 100 below the top edge of the tree: at y 640 the position
        // becomes 540. A tap on a cell outside the view could miss it.
        tree().setVerticalPosition(cell->y() - 100);
        wait(0.1);
        application().stage()->tap(*cell);
        wait(0.1);
        ASSERT_EQ(pickedTask(), id);
    }
    // By a task of that kind, as if it were still to be done.
    void follow(const Way& way) {
        SCOPED_TRACE(fmt::format("go-to {}", way.kind));
        // The entries are shared with the client, so the changes below reach its own task and not
        // the server's. Under way, the button leads to the go-to; a claimable task would hand out
        // its reward instead.
        auto tasks = instance<TaskDataMgr>().hash.values();
        auto task = std::ranges::find(tasks, way.kind, [](auto& one) { return one->OperTaskType; });
        ASSERT_NE(task, tasks.end());
        (*task)->state = RewardState::underWay;
        (*task)->OperTaskChlidType = way.parameter;
        pickTask((*task)->TaskId);
        tap("taskButton");
        wait(0.5);
        expectOnTop(way.screen, way.tabs, way.parameter);
    }
    void expectOnTop(std::string_view screen, std::string_view tabs, int tab) {
        auto* top = dialogs().getTopDialog();
        // An open dialog has to be this screen and lie on top; being open underneath is not
        // enough. Only with no dialog left does the name count as a scene, which is how the maps
        // pass.
        EXPECT_TRUE(top ? top == dialogs().getDlg(screen).get() : scenes().isScene(screen)) << screen;
        if (tabs.empty()) return;
        EXPECT_EQ(chosenIn(tabs), tab) << screen;
    }
    void backToTheTasks() {
        // Dialogs go first, then a map is left for the city, because the icon that opens the tasks
        // is tapped there.
        dialogs().closeAllDialog();
        if (!scenes().isScene(Screen::city)) scenes().changeScene(Screen::city);
        wait(0.1);
        openByTap("icon,btn_strategy", Screen::tasks);
    }
};

TEST_F(TasksTour, claimsAchievements) {
    auto& account = enterAdvanced();
    account.take(sandbox::luckyStars, account.have(sandbox::luckyStars));  // they would keep the mark on
    openByTap("icon,btn_reward", Screen::achievements);
    picture("overview");
    const std::string first = "section,overall,taskList,0", title = first + ",plate,title";
    EXPECT_EQ(text("section,overall,par2,rate"), "0 / 17");
    // The last word of "0 / 17" is the total, here 17. The totals of the three sections must add
    // up to the one shown for them together.
    int ofAllSections = 0;
    for (auto* section : {"par2", "par3", "par4"})
        ofAllSections += toWhole(split(text(fmt::format("section,overall,{},rate", section)), ' ').back());
    EXPECT_EQ(text("section,overall,par1,rate"), fmt::format("0 / {}", ofAllSections));

    // The guide's hole lies over the first reward.
    auto* hole = dialogs().getTopDialog()->getGuideDisplay("成就");
    ASSERT_TRUE(hole);
    Box reward = find(first + ",plate,goodsIcon")->bounds();
    EXPECT_TRUE(hole->bounds().holds({reward.x + reward.w / 2, reward.y + reward.h / 2}));
    hole->dispose();

    int coins = player().coin;
    // Two taps before the reply may bring one reward only: the coins grow by 2,000, not by 4,000.
    tapTwiceBeforeTheReply(first);
    EXPECT_EQ(takeAward("award"), Texts{"金币 x 2,000"});
    EXPECT_EQ(player().coin, coins + 2000);
    EXPECT_EQ(text("money,coin"), "2,002,000");
    EXPECT_EQ(text(title), "冒险之路二");
    EXPECT_EQ(text("section,overall,par2,rate"), "1 / 17");

    // The mark stays as long as anything waits, also when that is the next of the same chain.
    while (shows(first + ",plate,okReceive")) {
        ASSERT_TRUE(hasAlertMark("icon,btn_welfare")) << text(title);
        // Each round claims the next of the chain from the same row. Lucky stars are taken away in
        // here as well, since they could hold the mark up after the last claim.
        account.take(sandbox::luckyStars, account.have(sandbox::luckyStars));
        tap(first);
        ASSERT_EQ(takeAward().size(), 1u);
    }
    EXPECT_FALSE(hasAlertMark("icon,btn_welfare"));
    int claims = requests(CAttain_get::CMD);
    tap(first);
    wait(0.2);
    EXPECT_EQ(requests(CAttain_get::CMD), claims);
    picture("claimed");
    closeByTap("btnClose");

    Goods::goods().remove(RewardKind::coins);  // money needs no row there
    doElsewhere(account, Deed::arenaWon);
    wait(0.5);
    picture("toast");
    ASSERT_EQ(toasts().size(), 1u);
    EXPECT_TRUE(toasts().front()->plate->goodsIcon->visible);
    EXPECT_TRUE(hasAlertMark("icon,btn_welfare"));
    wait(3);
    EXPECT_TRUE(toasts().empty());

    int lists = requests(CAttain_init::CMD);
    openByTap("icon,btn_reward", Screen::achievements);
    // The news of the victory has already reached the client's list, so opening the dialog asks
    // for no new one.
    EXPECT_EQ(requests(CAttain_init::CMD), lists);
    tap("menu,6");
    wait(0.1);
    picture("section");
    EXPECT_EQ(text("section,daily,0,plate,title"), "竞技之王一");
    tap("section,daily,0");
    EXPECT_EQ(takeAward(), Texts{"金币 x 2,000"});
    EXPECT_EQ(text("section,daily,1,plate,title"), "竞技之王二");
    EXPECT_FALSE(hasAlertMark("icon,btn_welfare"));
}

// Some servers send the reward by letter when the bag is full, and go on in the chain.
TEST_F(TasksTour, goesOnToTheNextAchievementWhateverTheCode) {
    enterAdvanced();
    openByTap("icon,btn_reward", Screen::achievements);
    const std::string first = "section,overall,taskList,0";
    const int id = achievements().attainInfo->front()->id;
    const int next = Attain::hash().getValue(id)->next;
    ASSERT_TRUE(shows(first + ",plate,okReceive"));
    struct Reply {
        int code, id, type, shown;
    };
    enum { bagFull = 3, unheardOf = 9 };
    // The reply's id and type decide what the row shows, whatever the code says. Ids 0 and -1 name
    // no achievement, and the third reply does not make it claimable, so the row stays. The fourth
    // moves it on to the next one; the fifth names the first again and brings it back, so the
    // order of the replies matters.
    for (auto& reply : {Reply{bagFull, 0, 0, id},
                        {unheardOf, -1, 0, id},
                        {unheardOf, id, RewardState::underWay, id},
                        {bagFull, next, RewardState::claimable, next},
                        {unheardOf, id, RewardState::claimable, id}}) {
        // The reply is captured by copy, for the server keeps this function beyond the round of
        // the loop.
        server->answerWith(CAttain_get::CMD, [reply](sandbox::Exchange& now) {
            now.reply({{"code", reply.code}, {"id", reply.id}, {"type", reply.type}});
        });
        tap(first);
        wait(0.3);
        EXPECT_EQ(text(first + ",plate,title"), Attain::hash().getValue(reply.shown)->name);
        EXPECT_TRUE(shows(first + ",plate,okReceive")) << "he can go on";
    }
    EXPECT_EQ(requests(CAttain_get::CMD), 5);
}

TEST_F(TasksTour, takesATaskFromTheTreeToItsReward) {
    // A goods number, used to fill the bag below, and not the task 101 that is picked first.
    constexpr int firstStone = 101;
    auto& account = enterAdvanced();
    nextDay();
    openByTap("icon,btn_strategy", Screen::tasks);
    picture("finished");
    EXPECT_EQ(pickedTask(), 101);
    EXPECT_EQ(text("operBtnTxt"), "可领取");
    tap("taskButton");
    ASSERT_TRUE(waitForDialog(Screen::goodsAward));
    application().stage()->tap(*dialogs().getTopDialog());  // the second half of a double tap
    EXPECT_EQ(takeAward("award"), (Texts{"金币 x 2,000", "钻石 x 10", "初级强化石 x 3"}));
    EXPECT_EQ(pickedTask(), 102);
    tap("claimEffect");
    EXPECT_EQ(takeAward().size(), 3u);
    EXPECT_FALSE(tree().cell(102));

    pickTask(201);
    doElsewhere(account, Deed::kill, 40201, 2);
    EXPECT_EQ(text("operBtnTxt"), "前往(2/3)");
    picture("monsters");

    pickTask(313);
    picture("daily");
    openByTap("taskButton", Screen::signIn);
    tap("btn_day4");
    takeAward();
    closeByTap("closes");
    EXPECT_EQ(pickedTask(), 313);
    tap("taskButton");
    EXPECT_EQ(takeAward(), Texts{"金币 x 1,000"});

    // What finds no room in the bag comes by mail.
    const size_t letters = account.mail.size();
    // Full stacks of 99 go in while they fit, then single stones, until there is no room even for
    // one. Ending with the stacks could leave a gap for the reward.
    while (account.fits({{firstStone, 1}}))
        account.give(firstStone, account.fits({{firstStone, 99}}) ? 99 : 1);
    pickTask(103);
    tap("taskButton");
    wait(0.2);
    EXPECT_EQ(shownTip(), Langue::getLangue("packFulls"));
    EXPECT_FALSE(tree().cell(103));
    EXPECT_EQ(account.mail.size(), letters + 1);

    // What keeps a player from a stage.
    pickTask(201);
    // The level is raised in the client's copy alone, and set to 0 afterwards so that the next tap
    // gets as far as the missing stamina.
    instance<TaskDataMgr>().hash.getValue(201)->TaskLevel = 100;
    tap("taskButton");
    EXPECT_EQ(shownTip(), "英雄需要超过100级");
    instance<TaskDataMgr>().hash.getValue(201)->TaskLevel = 0;
    account.take(sandbox::stamina, account.have(sandbox::stamina));
    wait(0.2);
    openByTap("taskButton", Screen::confirm);
    EXPECT_TRUE(dialogs().isShow(Screen::tasks));
}

TEST_F(TasksTour, returnsFromAStageToItsTask) {
    auto& account = enterAdvanced();
    // Two of three kills and nine of ten victories are done beforehand, so that the one battle
    // below finishes both task 201 and achievement 701.
    doElsewhere(account, Deed::kill, 40201, 2);
    doElsewhere(account, Deed::battleWon, 0, 9);
    openByTap("icon,btn_strategy", Screen::tasks);
    pickTask(201);
    tap("taskButton");
    startBattle();
    ASSERT_TRUE(waitFor([&] { return find("uiLayer,story") && find("uiLayer,story")->onStage(); }));
    wait(2);
    picture("story");

    // The tenth victory is an achievement, and its toast waits for the win screen.
    ASSERT_TRUE(waitFor([&] {
        if (auto* story = find("uiLayer,story"); story && story->onStage()) tap("uiLayer,story");
        return achievements().getAttainInfoById(701)->type == RewardState::claimable;
    }));
    EXPECT_TRUE(toasts().empty());
    watchBattle();
    wait(1);
    EXPECT_EQ(toasts().size(), 1u);
    picture("won");
    ASSERT_TRUE(waitForDialog(Screen::tasks));
    wait(0.8);

    // Here too the other tasks lead to their dialogs, and these back to the tasks.
    for (auto& way : ways) {
        // The tasks are already open here, and the maps would change the scene and take away the
        // win screen, which the end of this test still needs.
        if (way.screen == Screen::tasks || way.screen == Screen::worldMap || way.screen == Screen::dungeonMap) continue;
        follow(way);
        dialogs().closeDialog(way.screen);
    }
    pickTask(201);
    closeByTap("closeBtn");
    leaveResult();

    ASSERT_TRUE(waitForScene(Screen::city) && waitForDialog(Screen::tasks));
    wait(0.8);
    picture("back");
    EXPECT_EQ(pickedTask(), 201);
    tap("taskButton");
    EXPECT_EQ(takeAward().size(), 2u);
    EXPECT_FALSE(tree().cell(201));
}

TEST_F(TasksTour, showsWhatWaitsOverAWinAndNotWhatWasLookedAtLast) {
    constexpr int plainStage = 40, todaysVictories = 99;
    auto& account = enterAdvanced();
    doElsewhere(account, Deed::stageWon, 0, todaysVictories);  // so that the battle itself finishes no task
    openByTap("icon,btn_strategy", Screen::tasks);
    // Task 201 is looked at last and is still unfinished, so coming back to it after the win would
    // show a go-to button instead of a claimable one.
    pickTask(201);
    closeByTap("closeBtn");

    GameMessage::gotoTollgateData(plainStage, scenes().sceneClass);
    startBattle();
    watchBattle();
    ASSERT_TRUE(waitForDialog(Screen::tasks));
    wait(0.8);
    picture("over-a-win");
    EXPECT_EQ(text("operBtnTxt"), "可领取") << pickedTask();
}

TEST_F(TasksTour, leadsToWhereEachTaskIsDone) {
    enterAdvanced();
    for (auto& way : ways) {
        backToTheTasks();
        follow(way);
        // Where a dialog was the goal, the city stays and the tasks lie open beneath; where a map
        // was, both are gone.
        EXPECT_EQ(dialogs().isShow(Screen::tasks), scenes().isScene(Screen::city)) << "a map closes all dialogs";
    }

    // The chat opens above the tasks, and its mini box waits until they have closed.
    backToTheTasks();
    pickTask(308);
    tap("taskButton");
    ASSERT_TRUE(find("panel,txt_input"));
    tap("panel,closeButton");
    EXPECT_FALSE(find("mini")->parent()->visible);
    closeByTap("closeBtn");
    EXPECT_TRUE(find("mini")->parent()->visible);

    backToTheTasks();
    // Without an arena name the task has to lead to the registration first.
    player().arenaname.clear();
    pickTask(301);
    tap("taskButton");
    EXPECT_TRUE(waitForDialog(Screen::ladderRegistration));

    backToTheTasks();
    std::string address;
    // The handler writes into a local variable, so its listener is disposed of before the test
    // ends; a later event would otherwise write to a string that no longer exists.
    auto listener = create<Object>();
    instance<ViewDispatcher>().listen(EventType::GOTO_WEB, {listener.get(), [&](Event& event) { address = event.data.text(); }});
    pickTask(401);
    tap("taskButton");
    wait(0.3);
    listener->dispose();
    EXPECT_EQ(address, "http://localhost/club");
    EXPECT_EQ(text("operBtnTxt"), "可领取");

    instance<TaskDataMgr>().hash.clear();
    backToTheTasks();
    EXPECT_TRUE(shows("noTasks"));
    picture("none");
}

TEST_F(TasksTour, givesAdvice) {
    start();
    signIn();
    wait(2.5);
    openByTap("icon,btn_help", Screen::strategy);
    picture("rich");
    // The second round shows that the advice comes back into view and its button still works after
    // the dialog above it was closed.
    for (int again = 0; again < 2; ++again) {
        openByTap("list_btn,0,btn_go", Screen::achievements);
        closeByTap("btnClose");
        EXPECT_TRUE(dialogs().getDlg(Screen::strategy)->visible);
    }
    // A drag across the cards must scroll them and open nothing, so the advice is still on top
    // afterwards.
    drag("list_btn", -600, 0);
    wait(1);
    picture("scrolled");
    EXPECT_EQ(dialogs().getTopDialog(), dialogs().getDlg(Screen::strategy).get());

    application().stage()->tap(*control<TabMenu>("tabMenu_zhil").tabBtns().at(1));
    wait(0.2);
    EXPECT_EQ(text("list_btn,0,txt_name"), "强化装备");
    tap("list_btn,0");
    wait(0.3);
    picture("locked");
    EXPECT_NE(shownTip().find("开启"), std::string::npos);
    EXPECT_EQ(dialogs().getTopDialog(), dialogs().getDlg(Screen::strategy).get());
}

TEST_F(TasksTour, leadsToWhereAdviceIsFollowed) {
    struct Card {
        size_t tab;
        int place;
        std::string_view screen, tabs = "";
        int chosen = 0;
    };
    // clang-format off
    const Card cards[] = {
        {0, 1, Screen::signIn},
        {0, 2, Screen::activities, "list_butt",    1},
        {0, 3, Screen::activities, "list_butt",    1},
        {0, 4, Screen::vip,        "chargeView",   1},
        {0, 5, Screen::strategy},
        {1, 0, Screen::blacksmith, "tabMenu_hero", 2},
        {1, 1, Screen::heroHall,   "tabs",         0},
        {1, 2, Screen::blacksmith, "tabMenu_hero", 3},
        {1, 3, Screen::blacksmith, "tabMenu_hero", 1},
    };
    // clang-format on
    enterAdvanced();
    for (auto& card : cards) {
        openByTap("icon,btn_help", Screen::strategy);
        application().stage()->tap(*control<TabMenu>("tabMenu_zhil").tabBtns().at(card.tab));
        // The later places may lie outside the view, so the list is moved before the tap.
        control<List>("list_btn").scrollToItem(card.place);
        wait(0.5);
        tap(fmt::format("list_btn,{}", card.place));
        wait(0.5);
        expectOnTop(card.screen, card.tabs, card.chosen);
        dialogs().closeAllDialog();
    }
}
