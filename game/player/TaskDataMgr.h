#pragma once
#include "engine/controls/Tree.h"
#include "game/tables/Goals.h"
#include "game/widgets/IconData.h"

// The player's tasks.
class TaskDataMgr : public Object {
public:
    enum { EPICTASK = 1, MAINTASK, BRANCHTASK, DAYTASK, SPECIALTASK };
    using Tasks = std::vector<Ref<TaskData>>;

    HashMap<TaskData> hash;
    int currTaskType = 0, currTaskId = 0;  // the one chosen in the task dialog; 0 none

    Ref<TreeNode> getTaskDatas(const Tasks& list);  // a group for each kind, with its tasks as leaves
    Ref<TaskData> makeOneTask() const;              // the one of that tree to go on with; none before there was one
    static std::string taskTyeName(int type);
    static std::int64_t taskProgress(const TaskData& task);
    static std::int64_t totalProgress(const TaskData& task);
    static bool isMakeTask(const TaskData& task);  // it can be done now
    static std::vector<Ref<IconData>> GetTaskRwad(const TaskData& task, bool buttonModel = true, bool visibleName = false);
    static void playAwardEffect(const TaskData& task);
    Ref<TaskData> taskDataByTollgateId(int id) const;  // the one that leads to a stage

private:
    static void sortTask(Tasks& list);
    std::vector<Tasks> groups;  // of the last tree
};
