/*
 * Checks where the player lands after a battle, a video or a refusal that began in some other
 * window. The fixture plays the ways in: from a task, from the places where an item drops, or from
 * the videos of a stage. The tests then compare the scene and the whole stack of dialogs, from the
 * lowest to the topmost, with what was open when the stage was asked for. Most of them end with a
 * walk home, which fails if a window is left that cannot be closed.
 */
#include "game/features/tasks/TaskCellRender.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/TaskDataMgr.h"
#include "game/widgets/ItemInfo.h"
#include "tests/tours/GoodsSteps.h"
#include "tests/tours/MapSteps.h"
#include "tests/tours/RewardSteps.h"

namespace {

constexpr int goblinTask = 201, strengthenTask = 202;  // a stage's, and the smithy's
constexpr int goblinStage = 4, bigBoss = 9, stageWithVideos = 45;
constexpr int commonBadge = 111, ladderSword = 201050;  // what a stage gives, and what the ladder does

// A battle that follows a battle, a task or an item leads back to where its stage was asked for, and a refusal leads nowhere.
class WayBackTour : public MapSteps, public GoodsSteps, public RewardSteps {
protected:
    void followTask(int id) {
        auto& tree = control<Tree>("tree");
        auto* cell = tree.cell(id);
        ASSERT_TRUE(cell) << "There is no task " << id;
        // The task may lie outside the visible part of the list, where no tap reaches it. It is
        // scrolled to 100 below the upper edge, and the list gets a moment to move.
        tree.setVerticalPosition(cell->y() - 100);
        wait(0.1);
        application().stage()->tap(*cell);
        wait(0.1);
        tapAndWait("taskButton");
    }
    void enterFromATask(int stage) {
        openByTap("icon,btn_strategy", Screen::tasks);
        // The task is pointed at another stage before it is followed, so one task serves for every
        // stage that a test needs.
        instance<TaskDataMgr>().hash.getValue(goblinTask)->OperTaskChlidType = stage;
        followTask(goblinTask);
        ASSERT_TRUE(waitForDialog(Screen::formation));
    }
    void winFromATask() {
        enterFromATask(goblinStage);
        startBattle();
        watchBattle();
        auto result = dialogs().getDlg(Screen::battleWon);
        // The result is built up step by step, and the button back appears late. Until then the
        // window is not ready to be left.
        ASSERT_TRUE(waitFor([&] { return result->find("btn_return")->visible; }));
        wait(0.8);
        if (dialogs().isShow(Screen::tasks)) closeByTap("closeBtn");  // a new task, or a finished one
        ASSERT_EQ(where(), "BattleScene, WinView");
    }
    void chooseDropPlaceOf(int goods) {
        ItemInfo::showSources(*Goods::goods().getValue(goods));
        wait(0.6);
        tapAndWait("view_drop,list_equip,0");
    }
    void beTired() {
        // The server takes what there is, so the amount need not be known. The pause lets the
        // client hear of it.
        account().take(sandbox::stamina, account().have(sandbox::stamina));
        wait(0.2);
    }
    void watchAVideo() {
        // The list of videos may be folded away. It is unfolded only then, since the same button
        // might fold it again.
        if (!find("view_rank,row0,btn_look")->parent()->visible) tap("view_rank,btn_menu");
        wait(1);
        tap("view_rank,row0,btn_look");
        // A video runs like a battle, so it has begun once the game is no longer over.
        ASSERT_TRUE(waitFor([] { return !player().isGameover; }));
    }
    void passTheVideo() {
        tap("uiLayer,hud,tag_pass");
        wait(2);
    }
};

}  // namespace

TEST_F(WayBackTour, aBeginnerWhoFollowsHisTaskFromAWinComesHome) {
    constexpr int stage = 5, sword = 101001, stone = 101;
    auto& beginner = server->enroll("dev1");
    // The account stands at the stage that is about to be won, so that the win brings a new task.
    beginner.base["tollgateid"] = stage;
    auto& hero = beginner.addHero(30005, 15, 3, 10);
    // The task at the smithy needs a piece of equipment to work on, and the hero wears it.
    beginner.wear(hero, 1, beginner.addEquip(sword)["id"]);
    start();
    signIn();
    wait(6);  // the banners of what is open

    chooseStage(stage);
    tap("view_reward,btn_battle");
    startBattle();
    watchBattle();
    ASSERT_TRUE(waitForDialog(Screen::tasks));
    wait(0.8);
    // Without stones the smithy cannot go on, and tapping the missing stone shows where it drops.
    // They are taken after the win, which may have brought some.
    beginner.take(stone, beginner.have(stone));
    wait(0.2);
    followTask(strengthenTask);
    tapAndWait(rowOfGoods("list_bag", stone));
    ASSERT_EQ(where(), "BattleScene, WinView, TaskDialog, BlacksmithDlg, EquipInfoDlg");
    picture("drop-places");
    // Turning back comes first and must restore every window, for the second round starts from
    // what the first has left.
    for (bool fights : {false, true}) {
        SCOPED_TRACE(fights ? "he fights" : "he turns back");
        tap("view_drop,list_equip,0");
        ASSERT_TRUE(waitForDialog(Screen::formation));
        wait(0.5);
        if (fights)
            fight();
        else
            tap("btn_close");
        wait(0.5);
        // The win itself is not restored: its battle is over, so the same windows now stand above
        // the city.
        EXPECT_EQ(where(), "CityFace, DisparkDialog, TaskDialog, BlacksmithDlg, EquipInfoDlg");  // banners wait beneath
    }
    EXPECT_TRUE(walkHome()) << "He is caught in " << where();
}

TEST_F(WayBackTour, whatIsRefusedChangesNothing) {
    enterAdvanced();
    const struct {
        const char* name;
        std::function<void()> refused;
    } cases[] = {
        {"too tired for a drop place",
         [this] {
             // With no stamina left, the stage where the badge drops is refused.
             beTired();
             chooseDropPlaceOf(commonBadge);
         }},
        {"the key of a nightmare is kept",
         [this] {
             // Plenty of stamina, so that the missing key alone can be the reason for the refusal.
             account().give(sandbox::stamina, 100);
             wait(0.2);
             GameMessage::gotoTollgateData(TollgateData::hash().getValue(bigBoss)->nightmare);
             wait(0.6);
         }},
    };
    for (auto& [name, refused] : cases) {
        SCOPED_TRACE(name);
        winFromATask();
        refused();
        ASSERT_TRUE(dialogs().isShow(Screen::confirm));
        tapAndWait("btn_close");
        // The first case asked from the item's window, which still lies beneath the question. The
        // second had none.
        if (dialogs().isShow(Screen::itemInfo)) tapAndWait("btn_close");
        EXPECT_EQ(where(), "BattleScene, WinView");
        // The refused stage must not have replaced the way back: the win still leads to the task
        // it came from.
        tapAndWait("btn_return");
        EXPECT_EQ(where(), "CityFace, TaskDialog");
        EXPECT_TRUE(walkHome()) << "He is caught in " << where();
        // The first case has used up the stamina, and the next round has to win a battle again.
        account().give(sandbox::stamina, 100);
        wait(0.2);
    }

    // The dungeons were the last map that was seen.
    enterMapOf(1001);
    tapAndWait("btn_return");
    chooseStage(bigBoss);
    tapAndWait("view_reward,btn_modle");
    tapAndWait("view_reward,btn_battle");
    ASSERT_TRUE(dialogs().isShow(Screen::confirm));
    tapAndWait("btn_close");
    EXPECT_EQ(where(), "NewMainWorld");
}

TEST_F(WayBackTour, aVideoLeadsBackToWhereItsStageWasEntered) {
    enterAdvanced();
    enterFromATask(stageWithVideos);
    watchAVideo();
    passTheVideo();
    // After the video comes the formation of its stage, and closing that leads to the task list,
    // not to the list of videos.
    ASSERT_TRUE(waitForDialog(Screen::formation));
    tapAndWait("btn_close");
    EXPECT_EQ(where(), "CityFace, TaskDialog");
    ASSERT_TRUE(walkHome());

    // The advice after a defeat leads to the videos too, when nothing else is amiss.
    auto& point = *MainLineData::getPoint(stageWithVideos);
    // With every one of these demands at zero the hero lacks nothing, so the videos move to the
    // first place of the advice.
    point.guide_equip = point.guide_strengthen = point.guide_quality = point.guide_gem = point.guide_gem_level = 0;
    loseEveryBattle();
    enterFromATask(stageWithVideos);
    startBattle();
    watchBattle();
    wait(0.6);
    tap("list_item,0,btn_ok");
    ASSERT_TRUE(waitForDialog(Screen::formation));
    wait(1);
    tapAndWait("btn_close");
    EXPECT_EQ(where(), "CityFace, TaskDialog");
    ASSERT_TRUE(walkHome());

    // While he watches, his stamina is spent elsewhere.
    enterFromATask(stageWithVideos);
    watchAVideo();
    // The stamina was there when the video began and is gone when it ends. The formation cannot
    // open, and the question that comes instead must not trap the player.
    beTired();
    passTheVideo();
    ASSERT_TRUE(waitForDialog(Screen::confirm));
    wait(0.5);
    EXPECT_TRUE(walkHome()) << "He is caught in " << where();
}

TEST_F(WayBackTour, aBannerWaitsUntilNothingHidesIt) {
    constexpr int stage = 3, itsTask = 101;
    auto& beginner = server->enroll("dev1");
    beginner.base["tollgateid"] = stage;
    beginner.addHero(30005, 15, 3, 10);
    start();
    signIn();
    wait(2);
    openByTap("icon,btn_strategy", Screen::tasks);
    followTask(itsTask);
    fight();
    ASSERT_TRUE(waitForScene(Screen::city));
    wait(5);
    // Five seconds are time enough for a banner to appear, but the task list still lies on top and
    // it has to wait.
    EXPECT_EQ(dialogs().getTopDialog(), dialogs().getDlg(Screen::tasks).get());
    closeByTap("closeBtn");
    wait(0.6);
    picture("banner");
    ASSERT_EQ(where(), "CityFace, DisparkDialog");
    EXPECT_TRUE(dialogs().getTopDialog()->visible);
    EXPECT_EQ(dialogs().getTopDialog()->count(), 1) << "the first of them, from its start";
    // A banner goes by itself once it is seen, without a tap.
    EXPECT_TRUE(waitFor([] { return dialogs().isEmpty(); }));
}

TEST_F(WayBackTour, theLadderOpensFromAboveAnyScene) {
    enterAdvanced();
    winFromATask();
    // This sword comes from the ladder and not from a stage, so no formation opens. The ladder is
    // laid above the win, whose scene stays as it is.
    chooseDropPlaceOf(ladderSword);
    picture("above-a-win");
    ASSERT_EQ(where(), "BattleScene, WinView, EquipInfoDlg, QorPvpComponent");
    EXPECT_TRUE(walkHome()) << "He is caught in " << where();
}
