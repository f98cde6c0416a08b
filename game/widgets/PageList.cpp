/*
 * Turns between two pages that lie in a ring, so the same other page serves as the next and the
 * one before. `Gesture` moves the current page with the finger and reports the direction, and
 * `PageList` keeps the other page beside it. On release a short swipe springs back and a longer
 * one goes on to a turn. `slide` moves both pages and makes the other one current when it has
 * arrived; until then further turns are refused. `PageView` draws the dots.
 */
#include "game/widgets/PageList.h"

Weak<ChainData> ChainData::createChain(const std::vector<Ref<ChainData>>& list) {
    for (size_t i = 0; i < list.size(); ++i) {
        // The remainder links the last entry back to the first. Of two entries each is both `next`
        // and `prev` of the other.
        auto& next = list[(i + 1) % list.size()];
        list[i]->next = next.get();
        next->prev = list[i].get();
    }
    // The result is weak, so the caller has to keep the list alive.
    return list.empty() ? nullptr : list.front().get();
}

Gesture::Gesture(DisplayObject& regist) : proxy(create<TouchProxy>(regist)) {
    proxy->onDown.add({this, &Gesture::down});
    proxy->onMove.add({this, &Gesture::move});
    proxy->onClick.add({this, &Gesture::release});
    proxy->onUp.add({this, &Gesture::up});
}
double Gesture::across(const Touch& touch) const {
    // Measured in the parent, because the target moves with the finger and its own coordinates
    // would move along.
    return target && target->parent() ? target->parent()->stageToLocal(touch.at).x : touch.at.x;
}
void Gesture::down(Touch& touch) {
    pressedX = across(touch);
    lastX = pressedX;
    isHeld = true;
}
void Gesture::move(Touch& touch) {
    // `lastX` is brought up to date even while moves are locked, so the page does not jump when
    // they are allowed again.
    double step = across(touch) - std::exchange(lastX, across(touch));
    if (!isMove || !target) return;
    juggler().removeTweens(target.get());  // caught on its way back
    target->setX(target->x() + step);
    if (std::abs(target->x()) > dragged) currentMove = true;
    onGesture.raise(target->x() < 0 ? LeftMove : RightMove);
}
void Gesture::release(Touch& touch) {
    isHeld = false;
    if (isMove) {
        // Counts from press to release and not along the path: a finger that goes far out and
        // returns ends as `back`.
        const double way = across(touch) - pressedX;
        if (std::abs(way) < swipe) {
            comBack();
            onGesture.raise(back);
        } else {
            onGesture.raise(way > 0 ? right : left);
        }
    }
    currentMove = false;
}
// A release far outside the pager ends the swipe like any other.
void Gesture::up(Touch& touch) {
    // `release` clears `isHeld`, so a press that has already ended as a click is not ended twice.
    if (isHeld) release(touch);
}
void Gesture::comBack() {
    if (!target) return;
    auto arrived = [this] { isMove = true; };
    juggler().tween(target.get(), springBack).to(property::x, target->pivotX()).then({this, arrived});
}

PageList::PageList(std::function<Page()> childClass) {
    scrolls = true;
    for (int i = 0; i < 2; ++i) {
        ring.push_back(create<ChainData>());
        ring.back()->data = childClass();
    }
    _select = ChainData::createChain(ring);
    gesture = create<Gesture>(*this);
    listen(Event::added, {this, &PageList::start}, true);
}
void PageList::start() {
    // Needs the stage for its size, which is why this waits until the pager is added.
    auto catcher = create<Quad>(stage()->stageWidth(), stage()->stageHeight());
    catcher->setAlpha(0);  // swipes over empty parts reach the pager
    Sprite::add(catcher, 0);
    display(page());
    gesture->target = &page();
    gesture->onGesture.add({this, &PageList::gestured});
    onInit.raise(page());
}
void PageList::display(Sprite& page) {
    if (page.parent() != this) add(&page);
    for (int i = 0; i < page.count(); ++i) {
        page.at(i).touchable = true;
        if (auto* button = dynamic_cast<Button*>(&page.at(i)))
            button->setDownState(nullptr);  // a finger that swipes presses nothing
    }
}

void PageList::gestured(Gesture::Kind kind) {
    switch (kind) {
        case Gesture::LeftMove:
            return follow(1);
        case Gesture::RightMove:
            return follow(-1);
        case Gesture::left:
            return onPrev();
        case Gesture::right:
            return onNext();
        case Gesture::back:
            // The other page goes at once, while the current one is still on its way back.
            return pageOf(*_select->next).removeFromParent();
    }
}
void PageList::follow(int side) {
    Ref<Sprite> other = &pageOf(*_select->next);
    // It is announced anew when the finger turns back past the middle, because another page belongs on the other side.
    const bool changesSides = (other->x() > page().x()) != (side > 0);
    // The signal below is raised when the other page enters or changes sides, not at every move.
    const bool comes = other->parent() != this || changesSides;
    if (other->parent() != this) add(other);
    // One `step` away from the current page: with a step of 960 and the page at -100, a page on
    // the right stands at 860.
    other->setX(side * step + page().x());
    if (comes) (side > 0 ? currentNext : currentPrev).raise(*other);
}
void PageList::slide(int side) {
    if (!ready) return;
    ready = false;
    gesture->isMove = false;
    Ref<Sprite> out = &page();
    Ref<Sprite> in = &pageOf(*_select->next);
    // A page not brought in by a finger starts beyond the side opposite to the movement. One that
    // was dragged in goes on from where it is.
    if (in->parent() != this) in->setX(-side * step);
    for (auto& p : {out, in})
        juggler().removeTweens(p.get());
    // The function holds a `Ref` to the old page, which keeps it alive until it is taken off.
    juggler().tween(out.get(), slideSeconds).to(property::x, side * step).then({this, [out] { out->removeFromParent(); }});
    display(*in);
    auto arrived = [this, in] {
        ready = true;
        gesture->isMove = true;
        // Changed on arrival and not before, so during the slide `page` is still the one that
        // leaves. The gesture gets its new target at the same moment.
        _select = _select->next;
        gesture->target = in.get();
    };
    juggler().tween(in.get(), slideSeconds).to(property::x, in->pivotX()).then({this, arrived});
    (side < 0 ? Prev : Next).raise(*in);
}
void PageList::dispose() {
    // Cleared before the pages go, so that none of these signals reaches a listener during the
    // disposal.
    for (auto* signal : {&Prev, &Next, &currentNext, &currentPrev, &onInit})
        signal->removeAll();
    // The page that is not on display has no parent, and `Sprite::dispose` alone would not reach
    // it.
    for (auto& node : ring)
        pageOf(*node).dispose();
    gesture->dispose();
    Sprite::dispose();
}

PageView::PageView(int count, double gap) {
    for (int i = 0; i < count; ++i) {
        dots.push_back(create<Image>(getTexture("ui_gongyong_yemianqiehuan2")));
        dots.back()->setX(i * (dots.back()->width() + gap));
        add(dots.back());
    }
}
void PageView::setSelectedIndex(int v) {
    // An index outside the row, such as -1, leaves all dots unlit.
    for (int i = 0; i < int(dots.size()); ++i)
        dots[size_t(i)]->setTexture(getTexture(i == v ? "ui_gongyong_yemianqiehuan1" : "ui_gongyong_yemianqiehuan2"));
}
