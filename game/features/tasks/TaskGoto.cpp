/*
 * Leads the player to the place where a task is done. goToTask sends stage tasks to goToStage,
 * which has conditions of its own, and holds the others to the progress in TaskTollgate. A few
 * kinds then have their own case in the switch, and the rest are looked up in taskDoors and opened
 * as dialogs. A condition that is not met shows a rolling tip. The result tells the task dialog
 * whether to close.
 */
#include "game/features/tasks/TaskGoto.h"
#include "game/features/chat/QorChatControllerComponent.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/framework/SceneMgr.h"
#include "game/player/GameMessage.h"
#include "game/player/GameMgr.h"
#include "game/player/GoodsMessage.h"
#include "game/player/HeroDataMgr.h"
#include "game/player/TaskMessage.h"
#include "game/tables/ConfigData.h"
#include "game/widgets/RollTips.h"

namespace {

// The kinds of go-to that do more than open a dialog.
namespace GotoKind {
constexpr int stage = 1, dungeonMap = 7, ladder = 8, guild = 10, coins = 12, stamina = 13, chat = 16, likePage = 27,
              worldMap = 28;
}  // namespace GotoKind

// The other kinds, and how each dialog takes the task's parameter: its tab or page.
struct TaskDoor {
    int kind;
    std::string_view dialog;
    // The default lets a row leave this out when its dialog takes no parameter.
    enum { nothing, number, list } takes = nothing;
};
// clang-format off
constexpr TaskDoor taskDoors[] = {
    {2,  Screen::blacksmith, TaskDoor::list},
    {3,  Screen::heroHall,   TaskDoor::number},
    {4,  Screen::tavern,     TaskDoor::number},
    {5,  Screen::orbs,       TaskDoor::list},
    {6,  Screen::shop,       TaskDoor::list},
    {9,  Screen::ranks},
    {11, Screen::vipGift},
    {14, Screen::strategy,   TaskDoor::list},
    {15, Screen::mail},
    {17, Screen::notices},
    {18, Screen::welfare},
    {19, Screen::heroGallery},
    {20, Screen::bag,        TaskDoor::list},
    {21, Screen::achievements},
    {22, Screen::activities, TaskDoor::list},
    {23, Screen::luckyStar},
    {24, Screen::vipGift},
    {25, Screen::vip,        TaskDoor::number},
    {26, Screen::signIn},
};
// clang-format on

TaskWay refuseTask(std::string_view textId, int needed) {
    // The number is filled into the text, so the tip names the level or stage that is still
    // needed.
    RollTips::add(Langue::filled(textId, needed));
    return TaskWay::keepsDialog;
}

TaskWay goToStage(const TaskData& task) {
    int id = task.OperTaskChlidType;
    if (id <= 0) return TaskWay::keepsDialog;
    // The highest hero level has to be above TaskLevel: with 10, a hero of level 10 is refused and
    // one of level 11 may go.
    if (instance<HeroDataMgr>().getHerosMaxLv() <= task.TaskLevel) return refuseTask("task_leve_show", task.TaskLevel);
    auto point = MainLineData::getPoint(id);
    if (!point) return TaskWay::keepsDialog;
    bool mainLine = !point->isFb() && !point->isNightMare() && !point->isStory();
    // Only main-line stages are held to the player's progress. With tollgateID 12, stage 12 is
    // open and 13 is refused. Dungeon, nightmare and story stages skip this test.
    if (mainLine && player().tollgateID < point->pointID) return refuseTask("task_tollgate_show", point->pointID);
    // A way back to the present place is passed only when the player sets out from the city. From
    // elsewhere it is left empty.
    GameMessage::gotoTollgateData(id, scenes().isScene(Screen::city) ? WayBack::here() : WayBack());
    return TaskWay::keepsDialog;
}

void goToLikePage() {
    constexpr int liked = 1;
    ViewDispatcher::dispatch(EventType::GOTO_WEB, configData().likePage());
    TaskMessage::getSpecialTask(liked);
}

void openTaskDoor(int kind, int parameter) {
    auto door = std::ranges::find(taskDoors, kind, &TaskDoor::kind);
    if (door == std::end(taskDoors)) return logDebug("没有对应的操作类型");
    // Stays empty for dialogs that take nothing. A parameter of 3 goes as the plain number 3 or as
    // a list holding just 3, as the row says.
    Value given;
    if (door->takes == TaskDoor::number) given = parameter;
    if (door->takes == TaskDoor::list) given = Value::List{parameter};
    dialogs().open(door->dialog, given);
}

}  // namespace

TaskWay goToTask(const TaskData& task) {
    // Comes before the TaskTollgate test, so a stage task is judged by goToStage alone.
    if (task.OperTaskType == GotoKind::stage) return goToStage(task);
    if (player().tollgateID < task.TaskTollgate) return refuseTask("task_tollgate_show", task.TaskTollgate);
    switch (task.OperTaskType) {
        case GotoKind::dungeonMap:
            scenes().changeScene(Screen::dungeonMap);
            break;
        case GotoKind::worldMap:
            scenes().changeScene(Screen::worldMap);
            break;
        case GotoKind::ladder:
            // A player without an arena name has to register first. This is the one way out that
            // closes the task dialog.
            if (player().arenaname.empty()) {
                dialogs().open(Screen::ladderRegistration, false);
                return TaskWay::leavesDialog;
            }
            dialogs().open(Screen::ladder);
            break;
        case GotoKind::guild:
            logDebug("公会");
            break;
        case GotoKind::coins:
            dialogs().open(Screen::fastBuy, RewardKind::coins);
            break;
        case GotoKind::stamina:
            GoodsMessage::onBuyTiredClick();
            break;
        case GotoKind::chat:
            QorChatControllerComponent::open();
            QorFunctionManager::executeFunction(QorGlobalDef::MIN_SWITCHOVER_MAX);
            break;
        case GotoKind::likePage:
            goToLikePage();
            break;
        default:
            // A new kind that merely opens a dialog needs only a row in taskDoors, but its number
            // must not be one of the cases above.
            openTaskDoor(task.OperTaskType, task.OperTaskChlidType);
    }
    return TaskWay::keepsDialog;
}
