/*
 * Runs the task window. fillTree builds the tree from the tasks in TaskDataMgr, a click on a leaf
 * passes its task to showTask, and that fills the page and sets what the button says. The chosen
 * task is held in `picked`, which the target list, the reward list and act() read. Its type and id
 * are also kept in TaskDataMgr, so selectTask can find the cell again after UPDATA_TASK_LIST has
 * rebuilt the tree.
 */
#include "game/features/tasks/TaskDialog.h"
#include "engine/display/Stage.h"
#include "game/features/tasks/TaskGoto.h"
#include "game/framework/QorFunctionManager.h"
#include "game/framework/QorGlobalDef.h"
#include "game/player/TaskDataMgr.h"
#include "game/player/TaskMessage.h"
#include "game/tables/Stages.h"
#include "game/widgets/BaseIcon.h"
#include "game/widgets/Res.h"
#include "game/widgets/ScreenEffects.h"

CLASS(TaskDialog)

namespace {

constexpr int mostIcons = 3;  // of targets, and of rewards

// What a condition of the task names: a point of the map or a monster. None for other tasks.
Ref<IconData> targetIcon(const TaskData& task, const TaskPlan& condition) {
    // The values are compared with TaskTarget, so stages must stay 1 and monsters 2. The second
    // enum below indexes the verbs instead and starts at 0.
    enum { stages = 1, monsters };
    auto point = task.TaskTarget == stages ? MainLineData::getPoint(condition.type) : nullptr;
    auto monster = task.TaskTarget == monsters ? MonsterData::monster().getValue(condition.type) : nullptr;
    // Also reached when the table has no entry for condition.type. showTargets then leaves the
    // condition out.
    if (!point && !monster) return nullptr;

    auto icon = monster ? heroIcon(*monster) : create<IconData>();
    enum { pass, defeat };
    auto verbs = Langue::getLans("task_target_name");
    if (monster) {
        icon->Name = verbs.at(defeat) + monster->name;
        icon->QualityTrue = Res::getQualityHeroTextures(0);
    } else {
        icon->Name = verbs.at(pass) + point->pointName;
        icon->IconTrue = point->points_ico;
        icon->GroundTrue.clear();
    }
    icon->Num = fmt::format("x {}", condition.number);
    return icon;
}

void alignCountRight(BaseIcon& icon, double fontSize) {
    icon.text_Num->setFormat({.size = fontSize, .bold = true, .outline = Ink::outline, .outlineWidth = 3});
    icon.text_Num->setAlign(Align::right);
    icon.text_Num->setSize(120, 40);
    icon.text_Num->setPlace(-34, 52);
}

}  // namespace

void TaskDialog::init() {
    clickBackroundClose();
    tree->setPolicy(Scroller::off, Scroller::on);
    tree->setCells([](bool group) -> Ref<TreeCell> {
        if (group) return create<TaskGroupCell>();
        return create<TaskCellRender>();
    });
    // Must come before showTask, which already hides claimEffect along with the stamp.
    addClaimEffect();
    showTask(nullptr);
}
void TaskDialog::addClaimEffect() {
    claimEffect = control("claimEffect", loopingEffect("effect_036"));
    claimEffect->play("round");
    claimEffect->setScale(0.6);
    claimEffect->setPlace(768, 394);
    claimEffect->touchable = true;
    claimEffect->listen(Event::touch, {this, &TaskDialog::effectTouched});
}
void TaskDialog::addListenerHandler() {
    TaskDialogBase::addListenerHandler();
    addViewListener(tree, "clickNode", &TaskDialog::nodeClicked);
    addViewListener(taskButton, Event::triggered, &TaskDialog::act);
    addContextListener(EventType::UPDATA_TASK_LIST, &TaskDialog::refresh);
}
// Only the tree is filled here. The selection waits for openTweenComplete.
void TaskDialog::show() {
    fillTree();
    QorFunctionManager::executeFunction(QorGlobalDef::STOP_CITY_ANIMATABLE);
}
void TaskDialog::close() {
    TaskDialogBase::close();
    QorFunctionManager::executeFunction(QorGlobalDef::PLAY_CITY_ANIMATABLE);
}

// The tree.
void TaskDialog::fillTree() {
    auto& tasks = instance<TaskDataMgr>();
    tree->setRoot(tasks.getTaskDatas(tasks.hash.values()));
    tree->expandAll();
    // Judged by leaves, not by groups: a tree of empty groups still counts as having no tasks.
    noTasks->visible = !tree->firstLeaf();
}
// The page is emptied first, because the chosen task may no longer exist. It stays empty if
// selectTask finds no cell.
void TaskDialog::refresh() {
    showTask(nullptr);
    fillTree();
    selectTask();
}
void TaskDialog::selectTask() {
    auto& tasks = instance<TaskDataMgr>();
    TreeCell* cell = nullptr;
    // The task last clicked goes first, then the one that makeOneTask offers, then the first leaf.
    if (tasks.currTaskType || tasks.currTaskId)
        cell = tree->cell(tasks.currTaskId);
    else if (auto suggested = tasks.makeOneTask())
        cell = tree->cell(suggested->TaskId);
    else
        cell = tree->firstLeaf();
    if (!cell || !cell->above) return;  // a group can bear the id of a task that is gone
    tree->select(*cell);
    tree->validate();
    bool belowTheFold = cell->y() + cell->height() > tree->height();
    // Puts the middle of the cell in the middle of the view. A cell of height 68 at y 600 in a
    // tree 450 high ends at 668, below the fold, and gives 600 - 191 = 409.
    double centred = cell->y() - (tree->height() - cell->height()) / 2;
    if (belowTheFold) tree->setVerticalPosition(centred);
}
void TaskDialog::nodeClicked(Ref<TreeCell> cell) {
    auto* leaf = dynamic_cast<TaskCellRender*>(cell.get());
    if (!leaf) return;
    leaf->removeNewIcon();
    showTask(leaf->task());
    // `picked` is the clicked task by now, since showTask has just set it.
    instance<TaskDataMgr>().currTaskType = picked->TaskType;
    instance<TaskDataMgr>().currTaskId = picked->TaskId;
}

// The chosen task.
void TaskDialog::showTask(Ref<TaskData> task) {
    constexpr unsigned paleGreen = 0xE7FFCA;
    // Set before anything else, as showTargets and showRewards take the task from here and not
    // from the argument.
    picked = task;
    bool finished = task && task->state == RewardState::claimable;
    setVisible({taskPass, claimEffect}, finished);
    taskButton->setEnabled(bool(task));
    taskName->setText(task ? task->TaskName : "");
    taskContent->setText(task ? task->TaskDes : "");
    setVisible({rule, taskRward}, bool(task));
    showTargets();
    showRewards();

    // The button has one face for claiming and one for going, so the other branch has to put back
    // the face saved at construction.
    taskButton->setUpState(finished ? getTexture("ui_renwu_lingqu") : gotoFace);
    operBtnTxt->setColour(finished ? paleGreen : Ink::button);
    if (finished) {
        operBtnTxt->setText(getLangue("okUse"));
    } else if (task) {
        // With progress 2 of 5 the caption ends in "(2/5)".
        operBtnTxt->setText(
            fmt::format("{}({}/{})", getLangue("goto"), TaskDataMgr::taskProgress(*task), TaskDataMgr::totalProgress(*task)));
    } else {
        operBtnTxt->setText(getLangue("goto"));
    }
}
void TaskDialog::showTargets() {
    constexpr double step = 140, nameWidth = 260;
    targets->removeAll(true);
    for (auto& condition : picked ? picked->TaskPlanVector() : std::vector<Ref<TaskPlan>>()) {
        auto data = targetIcon(*picked, *condition);
        // Places follow from the count of icons already added, so a condition without an icon
        // leaves no gap: the next one still goes to 0, 140 or 280.
        if (!data || targets->count() == mostIcons) continue;
        auto target = icon(data).at(step * targets->count(), 0).set(&BaseIcon::setScale, 0.7).it;
        alignCountRight(*target, 28);
        target->text_Name->setFontSize(26);
        target->text_Name->setSize(nameWidth, 40);
        // Centres the name on x 48: the box is 260 wide and starts at 48 - 130 = -82.
        target->text_Name->setPlace(48 - nameWidth / 2, 96);
        targets->add(target);
    }
    makeRoomForTargets(targets->count() > 0);
}
// Without targets the sheet grows over their place.
void TaskDialog::makeRoomForTargets(bool any) {
    constexpr double targetsHeight = 116;
    setVisible({taskMb, targetStrip}, any);
    sketch->visible = !any;
    // From a full height of 288 the sheet shrinks to 172. Starting at y 48 it then ends at 220,
    // just above the target strip at 228.
    taskBg2->setHeight(any ? wholeSheetHeight - targetsHeight : wholeSheetHeight);
}
void TaskDialog::showRewards() {
    constexpr double step = 92;
    rewards->removeAll(true);
    if (!picked) return;
    for (auto& data : TaskDataMgr::GetTaskRwad(*picked)) {
        if (rewards->count() == mostIcons) break;
        auto reward = icon(data).at(step * rewards->count(), 0).set(&BaseIcon::setScale, 0.8).it;
        alignCountRight(*reward, 21);
        rewards->add(reward);
    }
}
// Acts on the press alone, so that the other phases of the same touch do not call act() again.
void TaskDialog::effectTouched(Ref<Touch> touch) {
    if (touch->isPress()) act();
}

// The button and the claim effect both end here. A claimable task is claimed and the window stays
// open. Any other task is handed to goToTask, whose answer decides whether the window closes.
void TaskDialog::act() {
    if (!picked) return;
    if (picked->state == RewardState::claimable) return TaskMessage::getTask(picked->TaskId);
    if (goToTask(*picked) == TaskWay::leavesDialog) close();
}
