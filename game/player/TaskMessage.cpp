/*
 * Applies the server's task records to the `TaskDataMgr` and raises `UPDATA_TASK_LIST` when single
 * tasks change. `initTasks` replaces the whole map, while the other handlers add, update or remove
 * one task. A claim or share notes its task in `claimed` or `shared` before the reply comes, and
 * the handler takes it out again. A task finished away from the city only sets `isOver`; the
 * dialog opens later, through `chenkOverTipDialog`.
 */
#include "game/player/TaskMessage.h"
#include <algorithm>
#include "engine/core/Log.h"
#include "game/framework/DialogMgr.h"
#include "game/framework/SceneMgr.h"
#include "game/tables/Kinds.h"

static TaskDataMgr& tasks() { return instance<TaskDataMgr>(); }
static Ref<TaskData> copyOf(int id) {
    auto row = TaskData::hash().getValue(id);
    if (!row) logWarning("The server names the task {}, which no table knows.", id);
    // The copy takes this player's state and progress, which do not belong in the table's row.
    return row ? clone(row) : nullptr;
}

void TaskMessage::addListenerHandler() {
    addHandler(&TaskMessage::initTasks);
    addHandler(&TaskMessage::opened);
    addHandler(&TaskMessage::finished);
    addHandler(&TaskMessage::rewarded);
    addHandler(&TaskMessage::progressed);
    addHandler(&TaskMessage::special);
}
void TaskMessage::clear() {
    // The waiting ids and `isOver` refer to tasks of the manager that is dropped here, so they
    // must go with it.
    stopWaiting();
    isOver = false;
    Instances::forget<TaskDataMgr>();
}

void TaskMessage::requestTask() {
    tasks().currTaskId = tasks().currTaskType = 0;
    sendMessage(create<CInitTask>());
}
void TaskMessage::initTasks(Ref<SInitTask> reply) {
    tasks().hash.clear();
    for (auto& info : reply->ids) {
        auto task = copyOf(info->id);
        if (!task) continue;
        task->taskVector = info->num;
        task->state = info->state;
        tasks().hash.put(task->TaskId, task);
    }
}
void TaskMessage::opened(Ref<SOpenTask> record) {
    logDebug("开启新任务{}", record->id);
    auto task = copyOf(record->id);
    if (!task) return;
    // The plan gives the parts to count; their numbers are then set to 0, as nothing is done yet.
    task->taskVector = task->TaskPlanVector();
    for (auto& part : task->taskVector)
        part->number = 0;
    task->isNew = true;
    tasks().hash.put(task->TaskId, task);
    dispatch(EventType::UPDATA_TASK_LIST);
}
void TaskMessage::finished(Ref<SSendTask> record) {
    logDebug("完成任务{}", record->id);
    if (auto task = tasks().hash.getValue(record->id)) task->state = RewardState::claimable;
    dispatch(EventType::UPDATA_TASK_LIST);
    if (!isOver) overTaskTips();
}
void TaskMessage::progressed(Ref<SUpdateTask> record) {
    auto task = tasks().hash.getValue(record->id);
    if (!task) return;
    // Bounded by the shorter list, so a record with fewer or more parts than the task stays within
    // both.
    for (size_t i = 0; i < std::min(record->num.size(), task->taskVector.size()); ++i)
        task->taskVector[i] = record->num[i];
    dispatch(EventType::UPDATA_TASK_LIST);
}

void TaskMessage::getTask(int taskId) {
    // `claimed` holds a single id, so a second claim has to wait until the first is answered.
    if (awaits(CGetTask::CMD)) return;
    auto request = create<CGetTask>();
    request->id = taskId;
    if (sendMessage(request)) instance<TaskMessage>().claimed = taskId;
}
void TaskMessage::rewarded(Ref<SGetTask> reply) {
    enum { done, notComplete, gone, bagFull };
    // Taken out before the code is looked at, so that a refusal leaves no old id behind.
    int id = std::exchange(claimed, 0);
    addTips(reply->code, {{notComplete, "task_no_complete"}, {gone, ""}, {bagFull, "packFulls"}}, "proError");
    // Code 1 and those above 3 keep the task; 0, 2 and 3 remove it, and only 0 plays the award.
    if (reply->code == notComplete || reply->code > bagFull) return;
    auto task = tasks().hash.remove(id);
    if (tasks().currTaskId == id) tasks().currTaskId = tasks().currTaskType = 0;
    if (task && reply->code == done) TaskDataMgr::playAwardEffect(*task);
    dispatch(EventType::UPDATA_TASK_LIST);
}
void TaskMessage::getSpecialTask(int specialId) {
    if (awaits(CPlatformShare::CMD)) return;
    auto request = create<CPlatformShare>();
    request->id = specialId;
    // The request carries `specialId`, so the chosen task is noted here; the player may choose
    // another before the reply.
    if (sendMessage(request)) instance<TaskMessage>().shared = tasks().currTaskId;
}
void TaskMessage::special(Ref<SPlatformShare> reply) {
    auto task = tasks().hash.getValue(std::exchange(shared, 0));
    if (reply->code) return addTips("proError");
    if (task) task->state = RewardState::claimable;
    dispatch(EventType::UPDATA_TASK_LIST);
}

// `finished` calls this only while the flag is unset, so a later finish in the city cannot clear
// it before the dialog was shown.
void TaskMessage::overTaskTips() { isOver = !scenes().isScene(Screen::city); }
bool TaskMessage::announce() {
    bool news = false;
    for (auto& task : tasks().hash.values()) {
        // `isTips` makes each task news only once, however often this runs.
        if (task->isTips || !TaskDataMgr::isMakeTask(*task)) continue;
        task->isTips = true;
        news = true;
    }
    return news;
}
static bool isFinished(const Ref<TaskData>& task) { return task && task->state == RewardState::claimable; }
void TaskMessage::chenkOpenTipDialog() {
    if (scenes().isScene(Screen::battle) && announce()) showNews();
}
void TaskMessage::chenkOverTipDialog() {
    if (!std::exchange(instance<TaskMessage>().isOver, false)) return;
    // Called for its marks alone: what can be done now will be seen in this dialog and should not
    // count as news again.
    announce();
    // The flag alone is not enough, since the finished task may be gone from the map by now.
    if (std::ranges::any_of(tasks().hash.values(), isFinished)) showNews();
}
// The dialog comes by itself, so it shows what waits to be claimed or done, and not the task that was looked at last.
void TaskMessage::showNews() {
    // A chosen task that waits to be claimed stays chosen; a missing one counts as not finished
    // and resets the choice.
    if (!isFinished(tasks().hash.getValue(tasks().currTaskId))) tasks().currTaskId = tasks().currTaskType = 0;
    dialogs().open(Screen::tasks);
    dispatch(EventType::UPDATA_TASK_LIST);  // it may have opened a moment ago, for a new task
}
