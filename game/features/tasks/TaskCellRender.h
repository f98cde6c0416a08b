#pragma once
#include "engine/controls/Tree.h"
#include "game/tables/Goals.h"
#include "game/widgets/Kit.h"

// The heading of a group of tasks. Its arrow tells whether the group is open.
class TaskGroupCell : public TreeCell {
public:
    CONTROL(ground, image("ui_renwu_fenzu"));
    CONTROL(arrow, image("ui_renwu_jiantou").set(&Image::setPivotX, 14).set(&Image::setPivotY, 14).at(28, 22));
    CONTROL(caption, label(22, Ink::title).at(48, 4).size(144, 36).bold().fit());
    void setNode(Ref<TreeNode> v) override;
    void setExpanded(bool v) override;
};

// A task of the tree: its name under the marks that tell how it stands.
class TaskCellRender : public TreeCell {
public:
    CONTROL(ground, Kit::row(228, 58).at(6, 4));
    CONTROL(caption, label(20, Ink::value).at(14, 24).size(212, 34).bold().fit());
    CONTROL(typeTag, image("ui_renwu_zhuxianbiaoqian").at(82, 1).untouchable());
    CONTROL(newMark, image("ui_renwu_new1").at(160, 0).set(&Image::setScale, 0.7).untouchable());
    CONTROL(finishedMark, image("ui_yiwancheng").set(&Image::setScale, 0.7).untouchable());
    CONTROL(doableMark, image("ui_kezhixing").set(&Image::setScale, 0.7).untouchable());

    Ref<TaskData> task() const { return node->data.as<Ref<TaskData>>(); }
    void setNode(Ref<TreeNode> v) override;
    void setSelected(bool v) override;
    void removeNewIcon();
    Box content() const override { return {0, 0, 240, 68}; }
};
