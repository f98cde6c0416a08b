#pragma once
#include "game/protocol/Tasks.h"
#include "game/tables/Data.h"

// Tasks, achievements, signing in, the lucky star, and strategy cards. Wherever a reward is told by a kind, 1 are coins,
// 2 diamonds, 3 lucky stars, 5 a hero and 7 stamina; any other number is a type of goods.

// A task of the tree; and one of the player's, as a copy with his progress.
class TaskData : public Data {
public:
    int TaskId = 0, TaskType = 0;  // 1 epic, 2 main, 3 branch, 4 daily, 5 special
    std::string TaskName, TaskDes;
    int TaskTarget = 0;  // conditions name points of the map (1) or monsters (2)
    int TaskLevel = 0, TaskTollgate = 0;
    std::string TaskAward, TaskCondition;         // "{type,count}…"
    int OperTaskType = 0, OperTaskChlidType = 0;  // where its button leads
    int state = 0;                                // 1: the reward waits
    std::vector<Ref<TaskPlan>> taskVector;        // how far each condition is met
    bool isNew = false, isTips = false;
    MORE_FIELDS(Data, TaskId, TaskType, TaskName, TaskDes, TaskTarget, TaskLevel, TaskTollgate, TaskAward, TaskCondition,
                OperTaskType, OperTaskChlidType, state, isNew, isTips)
    static HashMap<TaskData>& hash() { return tableOf<TaskData>(); }
    std::string key() const override { return std::to_string(TaskId); }

    std::vector<Ref<TaskPlan>> TaskPlanVector() const;  // what each condition asks for
};

class Attain : public Data {
public:
    std::string caption;
    int type = 0;                                    // 6 to 8 daily ones, 9 those of a range of stages
    int conditionType = 0, next = 0, condition = 0;  // those of one kind of condition form a chain
    int goodsType = 0, values = 0, quality = 0;      // the reward; for a hero `values` is his type
    std::string tollgate;
    int finish_num = -1;
    std::string icon;
    int start = 0, taskType = 0;
    MORE_FIELDS(Data, caption, type, conditionType, next, condition, goodsType, values, quality, tollgate, finish_num, icon,
                start, taskType)
    void setCell(std::string_view column, const Value& cell) override;
    bool isFinish() const { return condition == finish_num; }

    static HashMap<Attain>& hash() { return tableOf<Attain>(); }
    static std::vector<Ref<Attain>> taskList(int conditionType);
    static std::vector<Ref<Attain>> getListByType(int type, int tollgateId);
};

// A day of a set of seven.
class SignData : public Data {
public:
    int type = 0, coin = 0, diamond = 0;
    std::string hero, tid_num;  // "{hero,quality}…", "{type,count}…"
    int resign_cost = 0;
    MORE_FIELDS(Data, type, coin, diamond, hero, tid_num, resign_cost)
    static HashMap<SignData>& hash() { return tableOf<SignData>(); }
    std::string key() const override { return joined(type, id); }
};

// A cell of the wheel, of one issue (its id).
class LuckyStarData : public Data {
public:
    static constexpr int thePot = 3;                                    // as a `type`; any other is a `RewardKind` or goods
    int pos = 0, type = 0, num = 0, type1 = 0, quality = 0, value = 0;  // a hero is of the kind `type1`
    MORE_FIELDS(Data, pos, type, num, type1, quality, value)
    void setCell(std::string_view column, const Value& cell) override;
    static HashMap<LuckyStarData>& hash() { return tableOf<LuckyStarData>(); }
    static std::vector<Ref<LuckyStarData>> LuckGoods(int id);  // an issue's cells in order
    static Ref<LuckyStarData> getLuckItemInfo(int issue, int type, int pos);
    std::string key() const override { return joined(id, pos); }
};

class StrategyData : public Data {
public:
    int type = 0, starNum = 0;
    std::string des;
    MORE_FIELDS(Data, type, des, starNum)
    static void init(const Rows& rows);
    static std::vector<Ref<StrategyData>> list(int type);  // the cards of a tab
};
