/*
 * Turns finger positions into touch events for the object that was hit first and its ancestors,
 * wherever the finger goes later. `putDown` stores that way and `tell` sends each event along it.
 * The second half of a double tap waits in the phase `hover`: lifted, it vanishes unheard;
 * dragged, it begins late, at the point where it started.
 */
#include "engine/display/Stage.h"
#include "engine/display/DoubleTaps.h"

namespace {
bool isDrag(Point from, Point to, double screenHeight) {
    // On a screen 1280 pixels high, a drag is more than 20.
    constexpr double startsAfter = 1 / 64.0;  // of the height
    return std::hypot(to.x - from.x, to.y - from.y) > startsAfter * screenHeight;
}
}  // namespace

bool Touch::on(const DisplayObject& object) const {
    return std::any_of(way.begin(), way.end(), [&](auto& o) { return o.get() == &object; });
}

DisplayObject* Stage::hit(Point p) {
    auto* found = Sprite::hit(p);
    if (found) return found;
    return visible && touchable ? this : nullptr;
}

void Stage::touch(Touch::Phase phase, Point at) {
    if (phase == Touch::hover) return;
    if (phase == Touch::began) putDown(at);
    if (!finger) return;
    if (finger->phase == Touch::hover) {  // nobody has heard of it yet
        if (phase == Touch::ended) {
            finger = nullptr;
            return;
        }
        if (!isDrag(finger->start, at, size.y)) return;
        tell(Touch::began, finger->start);
    }
    // A listener to the late `began` may have cancelled the touch, so the finger is checked again.
    if (finger) tell(phase, at);
}

void Stage::putDown(Point at) {
    if (finger) cancelTouch();  // its end was lost
    finger = create<Touch>();
    finger->start = finger->at = at;
    Turn::run("touch", [&] {
        auto* found = hit(matrix().inverted() * at);
        finger->target = found;
        for (auto* o = found; o; o = o->parent()) {
            finger->way.emplace_back(o);
            finger->doubleTapTime = std::min(finger->doubleTapTime, o->doubleTapTime);
        }
    });
    if (doubleTaps().isSecondHalf(at, finger->doubleTapTime)) {
        doubleTaps().heldBack();
        finger->cancelled = true;
        finger->phase = Touch::hover;  // nobody hears of it unless it drags
    }
}

void Stage::tell(Touch::Phase phase, Point at) {
    Turn turn;
    auto touch = finger;  // a listener may end it
    // Cleared before the listeners run, so that one that calls `cancelTouch` cannot end the same
    // touch twice.
    if (phase == Touch::ended) finger = nullptr;
    touch->phase = phase;
    if (phase == Touch::began) doubleTaps().touchBegan(touch->doubleTapTime);
    doubleTaps().touched(at, size.y);
    touch->before = std::exchange(touch->at, at);
    // Strong references for the length of the event; objects that have died since the touch began
    // are left out.
    std::vector<Ref<Dispatcher>> way;
    for (auto& o : touch->way)
        if (o) way.emplace_back(o.get());
    if (way.empty()) return;
    ::Event event{Event::touch, touch, way.front(), nullptr, true};
    Turn::run("touch", [&] { raise(event, way); });
}

void Stage::cancelTouch() {
    // Nobody heard it begin, so nobody is told of an end.
    if (finger && finger->phase == Touch::hover) finger = nullptr;
    if (!finger) return;
    finger->cancelled = true;
    tell(Touch::ended, finger->at);
}

void Stage::tap(const DisplayObject& o) {
    auto b = o.bounds();
    tap(Point{b.x + b.w / 2, b.y + b.h / 2});
}

void Stage::turnWheel(Point at, double notches) {
    if (finger) return;
    if (auto* found = hit(matrix().inverted() * at)) found->raise(Event::wheel, notches, true);
}
