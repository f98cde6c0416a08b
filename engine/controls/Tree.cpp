/*
 * Turns a tree of nodes into one flat list of cells, each group directly before what lies below
 * it, and each cell knowing its group's cell. Opening a group sets its state and asks for a
 * layout; arrange() then hides what lies under closed groups and stacks the rest in list order.
 */
#include "engine/controls/Tree.h"
#include <algorithm>
#include "engine/display/DoubleTaps.h"

void Tree::setRoot(Ref<TreeNode> root) {
    // The list is emptied first, so code that runs during a dispose() finds no half-dismantled
    // cells in it.
    for (auto& c : std::exchange(cells, {}))
        c->dispose();
    rewind();
    if (root) build(*root, nullptr);
    change();
}
void Tree::build(const TreeNode& above, TreeCell* group) {
    for (auto& node : above.nodes) {
        auto cell = factory(!node->nodes.empty());
        cells.push_back(cell);
        cell->tree = this;
        cell->above = group;
        port->add(cell);
        Turn::run("tree cell", [&] { cell->setNode(node); });  // one bad node leaves the others
        build(*node, cell.get());
    }
}

void Tree::arrange() {
    double y = 0;
    for (auto& c : cells) {
        bool open = true;
        // One closed group anywhere above hides the cell, even when its own group is open.
        for (auto* group = c->above.get(); group; group = group->above.get())
            open &= group->isExpanded();
        c->visible = open;
        c->setPlace(0, open ? y : 0);  // hidden ones make the content no longer
        if (open) y += c->height();
    }
}
void Tree::expand(TreeCell& group, bool open) {
    if (group.isExpanded() != open) group.setExpanded(open);
    change();
}
void Tree::expandAll() {
    // Goes over a copy, which stays whole if a cell's setExpanded() changes the list.
    for (auto& c : std::vector(cells))
        if (c->node && !c->node->nodes.empty()) expand(*c);
}
void Tree::redraw() {
    for (auto& c : std::vector(cells))
        Turn::run("tree cell", [&] { c->setNode(c->node); });
    change();
}

TreeCell* Tree::cell(int id) const {
    TreeCell* group = nullptr;
    for (auto& c : cells) {
        if (!c->node || c->node->id != id) continue;
        if (c->node->nodes.empty()) return c.get();
        if (!group) group = c.get();
    }
    return group;
}
TreeCell* Tree::firstLeaf() const {
    for (auto& c : cells)
        if (c->node && c->node->nodes.empty()) return c.get();
    return nullptr;
}
void Tree::select(TreeCell& cell) {
    // Keeps the cell alive if a setter or listener replaces the tree.
    Ref<TreeCell> held(&cell);
    const bool isGroup = !cell.node->nodes.empty();
    if (isGroup) {
        doubleTaps().screenChanged();
        expand(cell, !cell.isExpanded());
    } else {
        for (auto& other : std::vector(cells)) {
            const bool chosen = other == &cell;
            if (other->isSelected() != chosen) other->setSelected(chosen);
        }
    }
    cell.raise("clickNode", held, true);
}
void Tree::tapped(Touch& touch) {
    auto pressed = std::ranges::find_if(cells, [&](auto& cell) { return touch.on(*cell); });
    if (pressed != cells.end() && (*pressed)->bounds().holds(touch.at)) select(**pressed);
}
void Tree::dispose() {
    Scroller::dispose();
    // Lets go of whatever the function has captured.
    factory = nullptr;
    cells.clear();
}
