/*
 * Keeps children in drawing order and a link from each back to its parent; adding and removing
 * change both. When an object joins or leaves the stage, the news goes down from it through its
 * descendants. Listeners may rearrange the tree meanwhile, so such walks use a copy of the list
 * and check the owner again before each step. Drawing goes through the list from the bottom, hit
 * testing from the top.
 */
#include "engine/display/Sprite.h"
#include "engine/display/Painter.h"

Sprite::~Sprite() {
    // Others may still hold a child; its link must not point to a parent that is gone.
    for (auto& c : children)
        c->owner = nullptr;
}

// Each object hears once that it came to the stage or left it, whatever the listeners before it did to the tree.
void Sprite::tell(DisplayObject& object, bool entered) {
    if (object.entered == entered) return;
    Ref<DisplayObject> held(&object);
    object.entered = entered;
    object.raise(entered ? Event::added : Event::removed);
    auto* sprite = dynamic_cast<Sprite*>(&object);
    if (!sprite || sprite->children.empty()) return;
    // If a listener to the entry has already taken the object off again, `entered` differs and its
    // children hear nothing of this entry.
    for (auto& c : std::vector(sprite->children))
        if (c->owner == sprite && object.entered == entered) tell(*c, entered);
}

void Sprite::add(Ref<DisplayObject> child, int index) {
    if (inside(*child)) missing("a container outside the object that is added to it");
    Turn turn;
    if (child->owner == this)
        std::erase(children, child);  // only moves
    else
        child->removeFromParent();
    // Counted without the child when it only moves: of A B C, A moved to 1 gives B A C.
    children.insert(index < 0 || index > count() ? children.end() : children.begin() + index, child);
    child->owner = this;
    if (onStage()) tell(*child, true);
}
void Sprite::addUnder(Ref<DisplayObject> child, const DisplayObject& sibling) {
    // With the child at 1 and the sibling at 3, taking the child out moves the sibling to 2, so 2
    // is the index to insert at.
    int index = indexOf(sibling), now = indexOf(*child);
    if (index < 0) missing("the sibling to lie under");
    add(child, now >= 0 && now < index ? index - 1 : index);
}
void Sprite::remove(DisplayObject& child, bool dispose) {
    if (child.owner != this) return;
    Turn turn;
    // The list may have the last reference, and the child is still needed after it is erased.
    Ref<DisplayObject> held(&child);
    // Told before the link is cut, so listeners to the exit still find the parent.
    tell(child, false);
    if (child.owner == this) {  // its own exit may have moved it
        child.owner = nullptr;
        std::erase(children, held);
    }
    if (dispose) child.dispose();
}
void Sprite::removeAll(bool dispose) {
    Turn turn;
    for (auto& c : std::vector(children))
        if (c->owner == this) remove(*c, dispose);
}

DisplayObject& Sprite::at(int index) const {
    if (index < 0 || index >= count()) missing("a child at this index");
    return *children[size_t(index)];
}
int Sprite::indexOf(const DisplayObject& child) const {
    for (int i = 0; i < count(); ++i)
        if (children[size_t(i)].get() == &child) return i;
    return -1;
}
DisplayObject* Sprite::child(std::string_view name) const {
    for (auto& c : children)
        if (c->name == name) return c.get();
    return nullptr;
}
void Sprite::swap(int one, int other) {
    if (std::min(one, other) < 0 || std::max(one, other) >= count()) missing("a child at this index");
    std::swap(children[size_t(one)], children[size_t(other)]);
}
void Sprite::sort(bool (*before)(const DisplayObject&, const DisplayObject&)) {
    std::stable_sort(children.begin(), children.end(), [&](auto& a, auto& b) { return before(*a, *b); });
}

DisplayObject* Sprite::part(std::string_view name) {
    for (auto& [known, object] : named)
        if (name == known) return object.get();
    return nullptr;
}
DisplayObject* Sprite::find(std::string_view path) {
    auto comma = path.find(',');
    // Without a comma the whole path is the name. The rest of a longer one goes to the inner
    // sprite, which looks it up by its own `part`.
    auto* found = part(path.substr(0, comma));
    if (comma == path.npos || !found) return found;
    auto* inner = dynamic_cast<Sprite*>(found);
    return inner ? inner->find(path.substr(comma + 1)) : nullptr;
}

Box Sprite::content() const {
    std::optional<Box> all;
    for (auto& c : children) {
        Box b = c->matrix() * c->content();
        // An empty child would pull the box to its place: one at 0 beside a picture from 100 to
        // 150 would make it 0 to 150.
        if (b.w || b.h) all = all ? all->united(b) : b;
    }
    if (!all) return {};
    return clip ? all->cut(*clip) : *all;
}
DisplayObject* Sprite::hit(Point p) {
    if (!visible || !touchable || (clip && !clip->holds(p))) return nullptr;
    for (auto c = children.rbegin(); c != children.rend(); ++c) {
        if (!(*c)->visible || !(*c)->touchable) continue;
        Matrix m = (*c)->matrix();
        if (m.flat()) continue;  // of no width: nothing to touch
        if (auto* found = (*c)->hit(m.inverted() * p)) return found;
    }
    return nullptr;
}
void Sprite::draw(Painter& painter) {
    if (clip && !painter.clip(*clip)) return;
    for (auto& c : children)
        painter.draw(*c);
    if (clip) painter.unclip();
}

void Sprite::dispose() {
    if (disposed()) return DisplayObject::dispose();
    Turn turn;
    for (auto& c : std::vector(children))
        Turn::run("its disposal", c.get(), [&] { c->dispose(); });
    DisplayObject::dispose();
}
