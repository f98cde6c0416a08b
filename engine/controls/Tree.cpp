#include "engine/controls/Tree.h"

void Tree::setRoot(Ref<TreeNode> root) {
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
    Ref<TreeCell> held(&cell);
    if (!cell.node->nodes.empty())
        expand(cell, !cell.isExpanded());
    else
        for (auto& c : std::vector(cells))
            if (bool on = c == &cell; c->isSelected() != on) c->setSelected(on);
    cell.raise("clickNode", held, true);
}
void Tree::tapped(Touch& touch) {
    for (auto& c : cells)
        if (touch.on(*c)) return c->bounds().holds(touch.at) ? select(*c) : void();
}
void Tree::dispose() {
    Scroller::dispose();
    factory = nullptr;
    cells.clear();
}
