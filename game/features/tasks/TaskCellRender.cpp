/*
 * Fills the cells of the task tree, a group with its label and a turning arrow, a task with its
 * label and the marks that its type and state call for when the node is set.
 */
#include "game/features/tasks/TaskCellRender.h"
#include "game/player/TaskDataMgr.h"
#include "game/tables/Kinds.h"

void TaskGroupCell::setNode(Ref<TreeNode> v) {
    TreeCell::setNode(v);
    caption->setText(v->label);
}
void TaskGroupCell::setExpanded(bool v) {
    TreeCell::setExpanded(v);
    arrow->setRotation(v ? std::numbers::pi / 2 : 0);
}

void TaskCellRender::setNode(Ref<TreeNode> v) {
    TreeCell::setNode(v);
    // task() reads the cell's own node rather than v, so the base call has to come first.
    auto shown = task();
    bool epic = shown->TaskType == TaskDataMgr::EPICTASK;
    caption->setText(v->label);
    typeTag->visible = epic || shown->TaskType == TaskDataMgr::MAINTASK;
    if (epic) typeTag->setTexture(getTexture("ui_renwu_shishibiaoqian"));
    newMark->visible = shown->isNew && shown->state == RewardState::underWay;
    finishedMark->visible = shown->state == RewardState::claimable;
    doableMark->visible = TaskDataMgr::isMakeTask(*shown);
}
void TaskCellRender::setSelected(bool v) {
    TreeCell::setSelected(v);
    ground->setTexture(Kit::rowTexture(v));
    caption->setColour(v ? Ink::highlight : Ink::value);
}
// The flag is cleared in the task too, or the next setNode would show the mark again.
void TaskCellRender::removeNewIcon() {
    task()->isNew = false;
    newMark->visible = false;
}
