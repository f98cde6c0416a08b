#pragma once
#include "game/features/tasks/TaskCellRender.h"
#include "game/framework/SpriterClip.h"
#include "game/widgets/FramedDialog.h"

class TaskDialogBase : public WindowDialog {
public:
    TaskDialogBase() : WindowDialog(860, 534, "史诗乐章", "closeBtn") {}
    CONTROL(taskBg1, Kit::well(252, 462).at(24, 48));
    CONTROL(tree, make<Tree>(240, 450).at(30, 54));
    CONTROL(taskBg2, Kit::well(544, 394).at(292, 48));
    CONTROL(taskName, label(26, Ink::highlight).at(312, 54).size(504, 40).bold().fit());
    CONTROL(rule, image("ui_renwu_fengexian").at(312, 94).untouchable());
    CONTROL(taskContent, label(24).at(316, 110).size(496, 108).left().top().fit());
    CONTROL(targetStrip, image("ui_renwu_hengtiao").at(300, 222).untouchable());
    CONTROL(taskMb, label(20, Ink::label).at(316, 258).size(100, 32).bold().left().text("任务目标:"));
    CONTROL(targets, group().at(440, 230).untouchable());
    CONTROL(rewardStrip, image("ui_renwu_hengtiao").at(300, 332).untouchable());
    CONTROL(taskRward, label(20, Ink::label).at(316, 368).size(100, 32).bold().left().text("任务奖励:"));
    CONTROL(rewards, group().at(436, 347));
    CONTROL(taskPass, image("ui_renwu_pass").at(696, 170).untouchable());
    CONTROL(taskButton, Kit::mainButton("", Kit::widest).at(414, 452));
    CONTROL(operBtnTxt, label(28).at(434, 454).size(260, 50).bold().outline(Ink::outline, 1).fit());
    CONTROL(noTasks, Kit::emptyNote(getLangue("task_none"), 544, 394).at(292, 48));
};

// The player's tasks as a tree, beside the chosen one with its targets and rewards. Its button claims the reward, or leads to
// where the task is done.
class TaskDialog : public TaskDialogBase {
public:
    void close() override;

protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;
    void openTweenComplete() override { selectTask(); }

private:
    void addClaimEffect();
    void fillTree();
    void refresh();
    void selectTask();
    void nodeClicked(Ref<TreeCell> cell);
    void showTask(Ref<TaskData> task);  // none empties the page
    void showTargets();
    void showRewards();
    void effectTouched(Ref<Touch> touch);
    void act();

    Ref<TaskData> picked;
    Ref<SpriterClip> claimEffect;
    const Ref<Texture> gotoFace = taskButton->upState();
};
