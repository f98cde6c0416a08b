#pragma once
#include "game/tables/Goals.h"

// Whether the task dialog stays beneath the screen that a task leads to.
enum class TaskWay { keepsDialog, leavesDialog };

// Takes the player to where a task is done, or tells him what he still lacks for it.
TaskWay goToTask(const TaskData& task);
