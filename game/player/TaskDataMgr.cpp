/*
 * Sorts the player's tasks into a tree for display and works out which can be done, how far they
 * are and what they pay. `getTaskDatas` refills `groups` and builds the tree from it, and
 * `makeOneTask` reads the same groups afterwards, so its answer is as old as the last tree.
 * `isMakeTask` decides on the filter, the order and the suggestion alike, from the heroes' level
 * and the stage reached.
 */
#include "game/player/TaskDataMgr.h"
#include <algorithm>
#include "game/framework/Langue.h"
#include "game/framework/StringUtil.h"
#include "game/player/GameMgr.h"
#include "game/player/HeroDataMgr.h"
#include "game/tables/Kinds.h"
#include "game/widgets/GetGoodsAwardEffectDia.h"

Ref<TreeNode> TaskDataMgr::getTaskDatas(const Tasks& list) {
    groups.assign(SPECIALTASK - MAINTASK + 1, {});
    for (auto& task : list) {
        int kind = task->TaskType;
        if (kind < EPICTASK || kind > SPECIALTASK) continue;
        // Only daily tasks are hidden while they are under way and cannot be done yet; the other
        // kinds stay visible.
        if (kind == DAYTASK && task->state == RewardState::underWay && !isMakeTask(*task)) continue;
        // The index is the kind less 2: a daily task (4) goes to group 2, and an epic one (1)
        // would give -1, which `max` lifts to 0.
        groups[size_t(std::max(kind - MAINTASK, 0))].push_back(task);  // epic and main ones together
    }
    // Naming a node reads `group[0]`, so no empty group may remain.
    std::erase_if(groups, [](auto& group) { return group.empty(); });
    auto root = create<TreeNode>();
    for (auto& group : groups) {
        sortTask(group);
        auto node = create<TreeNode>();
        node->id = group[0]->TaskType;
        node->label = taskTyeName(node->id);
        for (auto& task : group) {
            auto leaf = create<TreeNode>();
            leaf->id = task->TaskId;
            leaf->label = task->TaskName;
            leaf->data = task;
            node->nodes.push_back(leaf);
        }
        root->nodes.push_back(node);
    }
    return root;
}
void TaskDataMgr::sortTask(Tasks& list) {
    // Higher states come first, then tasks that can be done, as false sorts before true, then
    // lower ids. With equal states, 3 and 7 blocked and 9 possible give 9, 3, 7.
    std::ranges::sort(list, {}, [](auto& task) { return std::tuple(-task->state, !isMakeTask(*task), task->TaskId); });
}
Ref<TaskData> TaskDataMgr::makeOneTask() const {
    // Two passes, so that a finished task in the last group still goes before a merely possible
    // one in the first.
    for (auto& group : groups)
        for (auto& task : group)
            if (task->state != RewardState::underWay) return task;
    for (auto& group : groups)
        for (auto& task : group)
            if (isMakeTask(*task)) return task;
    return nullptr;
}
std::string TaskDataMgr::taskTyeName(int type) {
    // Epic and main tasks share name 0, in step with their common group.
    return Langue::getLans("task_type_name").at(type > MAINTASK && type <= SPECIALTASK ? size_t(type - MAINTASK) : 0);
}

static std::int64_t sum(const std::vector<Ref<TaskPlan>>& plan) {
    std::int64_t sum = 0;
    for (auto& part : plan)
        sum += part->number;
    return sum;
}
std::int64_t TaskDataMgr::taskProgress(const TaskData& task) { return sum(task.taskVector); }
std::int64_t TaskDataMgr::totalProgress(const TaskData& task) { return sum(task.TaskPlanVector()); }
bool TaskDataMgr::isMakeTask(const TaskData& task) {
    static constexpr int fightsStage = 1;
    int reached = player().tollgateID;
    if (task.state != RewardState::underWay || instance<HeroDataMgr>().getHerosMaxLv() <= task.TaskLevel) return false;
    if (task.OperTaskType != fightsStage) return reached >= task.TaskTollgate;
    auto point = MainLineData::getPoint(task.OperTaskChlidType);
    // Stages of these three sorts count as open whatever main line stage was reached; an unknown
    // stage makes the task impossible.
    return point && (point->isFb() || point->isNightMare() || point->isStory() || reached >= point->pointID);
}
std::vector<Ref<IconData>> TaskDataMgr::GetTaskRwad(const TaskData& task, bool buttonModel, bool visibleName) {
    std::vector<Ref<IconData>> icons;
    for (auto& [type, count] : pairsOf(task.TaskAward)) {
        auto goods = Goods::goods().getValue(type);
        // Goods that no table knows are left out, so there may be fewer icons than awards.
        if (!goods) continue;
        icons.push_back(goodsIcon(*goods, "x " + amountText(count)));
        icons.back()->ButtonModel = buttonModel;
        if (!visibleName) icons.back()->Name.clear();
    }
    return icons;
}
void TaskDataMgr::playAwardEffect(const TaskData& task) { GetGoodsAwardEffectDia::showAward(GetTaskRwad(task, true, true)); }
Ref<TaskData> TaskDataMgr::taskDataByTollgateId(int id) const {
    Ref<TaskData> found;
    // There is no early exit: if several tasks match, the last one in the map's order is returned.
    for (auto& task : hash.values())
        if (task->OperTaskChlidType == id) found = task;
    return found;
}
