#pragma once
#include "game/player/Message.h"
#include "game/player/TaskDataMgr.h"

// Keeps the player's tasks as the server tells them, claims rewards, and shows the tasks after a battle that moved them.
class TaskMessage : public Message {
public:
    static void requestTask();
    static void getTask(int taskId);            // claims its reward
    static void getSpecialTask(int specialId);  // the chosen task, which is done outside the game
    static void chenkOpenTipDialog();           // after a won battle: tasks that it opened
    static void chenkOverTipDialog();           // and then those that it finished
    void clear() override;

protected:
    void addListenerHandler() override;
    void stopWaiting() override { claimed = shared = 0; }

private:
    void initTasks(Ref<SInitTask> reply);
    void opened(Ref<SOpenTask> record);
    void finished(Ref<SSendTask> record);
    void progressed(Ref<SUpdateTask> record);
    void rewarded(Ref<SGetTask> reply);
    void special(Ref<SPlatformShare> reply);
    void overTaskTips();
    static bool announce();  // marks what can be done now; whether any of it is news
    static void showNews();

    int claimed = 0, shared = 0;  // tasks that wait for their reply
    bool isOver = false;          // one was finished away from the city
};
