#pragma once
#include "game/tables/Goals.h"

// The player's tasks.
class TaskDataMgr : public Object {
public:
    HashMap<TaskData> hash;
    int currTaskType = 0, currTaskId = 0;               // the one chosen in the task dialog

    Ref<TaskData> taskDataByTollgateId(int id) const {  // the one that leads to a stage
        for (auto& task : hash.values()) if (task->OperTaskChlidType == id) return task;
        return nullptr;
    }
};
