#pragma once
#include <functional>
#include "engine/controls/Scroller.h"

// A node of a tree: a group with nodes below it, or a leaf.
class TreeNode : public Object {
public:
    int id = 0;
    std::string label;
    Value data;
    std::vector<Ref<TreeNode>> nodes;
};

class Tree;

// Shows one node. The base draws nothing: the screen's own cells do.
class TreeCell : public Sprite {
public:
    Ref<TreeNode> node;
    Weak<Tree> tree;
    Weak<TreeCell> above;                                // the group's cell; empty for a group
    virtual void setNode(Ref<TreeNode> v) { node = v; }  // after `tree` and `above`
    virtual void setSelected(bool v) { selected = v; }   // of leaves
    virtual void setExpanded(bool v) { expanded = v; }   // of groups
    bool isSelected() const { return selected; }
    bool isExpanded() const { return expanded; }

private:
    bool selected = false, expanded = false;
};

// Groups that a tap opens and closes. Any tap raises "clickNode" with the cell, bubbling.
class Tree : public Scroller {
public:
    using Scroller::Scroller;
    void setCells(std::function<Ref<TreeCell>(bool group)> make) { factory = std::move(make); }
    void setRoot(Ref<TreeNode> root);  // drops the old cells; groups begin closed
    void expand(TreeCell& group, bool open = true);
    void expandAll();
    TreeCell* cell(int id) const;  // a leaf, else a group; null when no node has this id
    TreeCell* firstLeaf() const;
    void select(TreeCell& cell);  // as a tap does
    void redraw();                // gives every cell its node again
    void dispose() override;

protected:
    void arrange() override;
    void tapped(Touch& touch) override;

private:
    void build(const TreeNode& node, TreeCell* group);
    std::function<Ref<TreeCell>(bool)> factory;
    std::vector<Ref<TreeCell>> cells;  // groups and their leaves, in order
};
