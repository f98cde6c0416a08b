/*
 * Lays out the task window and declares the dialog that drives it. The base class holds the
 * controls at fixed places, with the tree on the left and the page of the chosen task on the
 * right. The derived class holds the state and changes those controls as tasks are picked, claimed
 * or updated.
 */
#pragma once
#include "game/features/tasks/TaskCellRender.h"
#include "game/framework/SpriterClip.h"
#include "game/widgets/FramedDialog.h"

class TaskDialogBase : public WindowDialog {
public:
    TaskDialogBase() : WindowDialog(860, 534, "史诗乐章", "closeBtn") {}
    CONTROL(taskBg1, Kit::well(252, 462).at(24, 48));
    CONTROL(tree, make<Tree>(240, 450).at(30, 54));
    // Its lower edge, 48 + 288 = 336, is also that of targetStrip, 228 + 108. At full height the
    // sheet therefore covers the whole place of the targets.
    CONTROL(taskBg2, Kit::parchment(544, 288).at(292, 48));
    CONTROL(sketch, image("ui_renwu_fengjing").at(304, 202).untouchable());
    CONTROL(taskName, label(26, Ink::paperTitle).at(312, 58).size(504, 40).bold().fit());
    CONTROL(rule, quad(488, 1, Ink::paperRule).at(320, 102));
    CONTROL(taskContent, label(20, Ink::paperText).at(320, 114).size(488, 96).left().top().fit());
    CONTROL(targetStrip, Kit::well(544, 108).at(292, 228));
    CONTROL(taskMb, label(20, Ink::label).at(316, 266).size(100, 32).bold().left().text("任务目标："));
    CONTROL(targets, group().at(440, 235).untouchable());
    CONTROL(rewardStrip, Kit::well(544, 96).at(292, 344));
    CONTROL(taskRward, label(20, Ink::label).at(316, 376).size(100, 32).bold().left().text("任务奖励："));
    CONTROL(rewards, group().at(436, 356));
    CONTROL(taskPass, image("ui_renwu_pass").at(696, 243).untouchable());
    CONTROL(taskButton, Kit::mainButton("", Kit::widest).at(414, 452));
    CONTROL(operBtnTxt, label(28).at(434, 454).size(260, 50).bold().outline(Ink::outline, 1).fit());
    CONTROL(noTasks, label(24, Ink::paperTitle).at(312, 110).size(504, 60).bold().text(getLangue("task_none")).hidden());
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
    // The first selection is made once the window has finished opening.
    void openTweenComplete() override { selectTask(); }

private:
    void addClaimEffect();
    void fillTree();
    void refresh();
    void selectTask();
    void nodeClicked(Ref<TreeCell> cell);
    void showTask(Ref<TaskData> task);  // none empties the page
    void showTargets();
    void makeRoomForTargets(bool any);
    void showRewards();
    void effectTouched(Ref<Touch> touch);
    void act();

    Ref<TaskData> picked;
    Ref<SpriterClip> claimEffect;
    // This and wholeSheetHeight are read from controls of the base class, which are built before
    // these members. They keep the first look, which showTask and makeRoomForTargets later change.
    const Ref<Texture> gotoFace = taskButton->upState();
    const double wholeSheetHeight = taskBg2->height();
};
