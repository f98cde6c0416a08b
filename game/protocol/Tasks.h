#pragma once
#include "game/protocol/DataBase.h"

// The task tree.

// How far a condition is met.
struct TaskPlan : Record {
    int type = 0, number = 0;
    FIELDS(type, number)
};
using TaskVal = TaskPlan;

// The player's tasks: `state` 0 under way, 1 to claim.
struct TaskInfo : Record {
    int id = 0;
    std::vector<Ref<TaskPlan>> num;
    int state = 0;
    FIELDS(id, num, u8(state))
};
struct CInitTask : Request<36005> {};
struct SInitTask : Reply<36005> {
    std::vector<Ref<TaskInfo>> ids;
    FIELDS(ids)
};

// A task opens.
struct SOpenTask : Reply<36002> {
    int id = 0;
    FIELDS(id)
};

// Progress.
struct SUpdateTask : Reply<36003> {
    int id = 0;
    std::vector<Ref<TaskVal>> num;
    FIELDS(id, num)
};

// A task is done.
struct SSendTask : Reply<36001> {
    int id = 0;
    FIELDS(id)
};

// Claims one.
struct CGetTask : Request<36004> {
    int id = 0;
    FIELDS(id)
};
struct SGetTask : Reply<36004, Code> {};

// The task of liking the game's page.
struct CPlatformShare : Request<36006> {
    int id = 0;
    FIELDS(u8(id))
};
struct SPlatformShare : Reply<36006, Code> {};
