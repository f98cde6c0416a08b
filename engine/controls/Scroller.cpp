#include "engine/controls/Scroller.h"
#include "engine/display/Juggler.h"

namespace {
constexpr double dragStartsAfter = 10;  // units that the finger has moved
constexpr double snapSeconds = 0.3;     // to a page, or back from beyond an end
constexpr double throwSeconds = 0.35;   // a throw carries as far as the finger would have come in this time
constexpr double pageFlickSpeed = 200;  // units a second, from which on a page turns however short the way was
constexpr double slowestThrow = 50;     // units a second

class Layouts : public Object {  // those that wait for their layout
public:
    std::vector<Weak<Scroller>> waiting;
};
}  // namespace

void layOut() {
    constexpr int mostRounds = 8;  // one layout may change others; what never comes to rest waits for the next frame
    auto& waiting = instance<Layouts>().waiting;
    for (int round = 0; round < mostRounds && !waiting.empty(); ++round) {
        for (auto& scroller : std::exchange(waiting, {})) {
            if (!scroller || !scroller->onStage() || scroller->disposed()) continue;
            Turn::run("its layout", scroller.get(), [&] { scroller->validate(); });
        }
    }
}

Scroller::Scroller(double w, double h) : port(create<Sprite>()), view{w, h} {
    scrolls = true;
    add(port);
    setClipRect(Box{0, 0, w, h});
    listen(Event::touch, {this, &Scroller::touched});
    listen(Event::wheel, {this, &Scroller::wheelTurned});
    listen(Event::added, {this, &Scroller::entered});
    listen(Event::removed, {this, &Scroller::left});
}

void Scroller::left() {
    if (curve) write(inside(target));
    stopScrolling();
}

void Scroller::setWidth(double v) {
    view.x = v;
    if (clipRect()) setClipRect(Box{0, 0, view.x, view.y});
    change();
}
void Scroller::setHeight(double v) {
    view.y = v;
    if (clipRect()) setClipRect(Box{0, 0, view.x, view.y});
    change();
}
DisplayObject* Scroller::hit(Point p) {
    auto* found = Sprite::hit(p);
    return found ? found : DisplayObject::hit(p);
}

void Scroller::change() {
    if (!std::exchange(changed, true)) instance<Layouts>().waiting.emplace_back(this);
}
// Off the stage nothing is laid out.
void Scroller::entered() {
    if (changed) instance<Layouts>().waiting.emplace_back(this);
}
void Scroller::validate() {
    if (!std::exchange(changed, false)) return;
    measure();
    if (!curve && finger != dragging) {  // at rest: what was written by code, or fitted the old content
        position = inside(position);
        port->setPlace(-position.x, -position.y);
    }
    arrange();
    tell();
}

double Scroller::maxHorizontalPosition() const { return std::max(0.0, port->content().right() - view.x); }
double Scroller::maxVerticalPosition() const { return std::max(0.0, port->content().bottom() - view.y); }
Point Scroller::inside(Point p) const {
    return {std::clamp(p.x, 0.0, std::max(0.0, maxHorizontalPosition())),
            std::clamp(p.y, 0.0, std::max(0.0, maxVerticalPosition()))};
}
bool Scroller::moves(bool sideways) const { return (sideways ? maxHorizontalPosition() : maxVerticalPosition()) > 0; }

void Scroller::setPolicy(Policy horizontal, Policy vertical) {
    horizontalPolicy = horizontal;
    verticalPolicy = vertical;
}
void Scroller::setHorizontalPosition(double v) { write({v, position.y}); }
void Scroller::setVerticalPosition(double v) { write({position.x, v}); }
void Scroller::write(Point to) {
    curve = nullptr;
    dragged = to;  // a finger goes on from here
    moveTo(to);
}
void Scroller::moveTo(Point to) {
    if (to == position) return;
    position = to;
    port->setPlace(-to.x, -to.y);
    change();
    tell();
}
void Scroller::tell() {
    if (telling || toldPosition == position) return;
    telling = true;  // who writes the position now is not told of it again before the next layout
    toldPosition = position;
    raise(Event::scroll);
    telling = false;
}
void Scroller::rewind() {
    curve = nullptr;
    position = dragged = {};
    port->setPlace(0, 0);
}

int Scroller::pageCount() const { return view.x > 0 ? 1 + int(std::ceil(maxHorizontalPosition() / view.x - 1e-6)) : 1; }
int Scroller::pageIndex() const {
    if (view.x <= 0) return 0;
    double x = curve ? target.x : position.x;
    int index = std::max(0, int(std::lround(x / view.x)));
    if (changed) return index;  // how many there are shows at the layout
    return x >= maxHorizontalPosition() ? pageCount() - 1 : index;
}
void Scroller::scrollToPage(int index, double seconds) { scrollTo(index * view.x, position.y, seconds); }
void Scroller::scrollTo(double x, double y, double seconds) {
    if (seconds > 0)
        glide({x, y}, seconds, ease::out);
    else
        write({x, y});
}
void Scroller::glide(Point to, double seconds, double (*by)(double)) {
    from = position;
    target = to;
    passed = 0;
    length = seconds;
    curve = by;
    scrolling = true;
    juggler().add(this);
}
void Scroller::stopScrolling() {
    curve = nullptr;
    if (finger == dragging) finger = lost;
    scrolling = false;
    if (position != inside(position)) change();
}

void Scroller::advanceTime(double seconds) {
    if (held && held->phase == Touch::ended) {  // a listener kept its end from coming here
        held = nullptr;
        if (std::exchange(finger, none) == dragging) release();
    }
    if (finger == dragging || finger == down) return measureSpeed(seconds);
    if (!curve) {  // a frame after the last move: its layout was still a part of the scrolling
        scrolling = false;
        return juggler().remove(this);
    }
    passed += seconds;
    Point end = inside(target);
    double part = passed < length ? curve(passed / length) : 1;
    Point next{from.x + (end.x - from.x) * part, from.y + (end.y - from.y) * part};
    const bool almostThere = passed > length / 2 && std::hypot(end.x - next.x, end.y - next.y) < 0.5;
    if (passed >= length || almostThere) {
        curve = nullptr;
        next = end;
    }
    moveTo(next);
}

// The last frame counts most, so that a finger that comes to rest before it is lifted throws nothing.
void Scroller::measureSpeed(double seconds) {
    constexpr double lastFrameShare = 0.7;
    const Point way = std::exchange(movedThisFrame, {});
    if (seconds <= 0) return;
    speed = {std::lerp(speed.x, way.x / seconds, lastFrameShare), std::lerp(speed.y, way.y / seconds, lastFrameShare)};
}

void Scroller::pressed(const Ref<Touch>& touch) {
    held = touch;
    lastFinger = stageToLocal(touch->at);
    dragged = position;
    speed = {};
    movedThisFrame = {};
    firstPage = pageIndex();
    finger = down;
    if (scrolling) {  // a finger that catches it on its way does not tap
        finger = dragging;
        curve = nullptr;
    }
    juggler().add(this);
}

void Scroller::touched(Ref<Touch> touch) {
    if (touch->phase == Touch::began) pressed(touch);
    const bool takenByAnother = touch->taken && touch->taken.get() != this;
    if (takenByAnother && std::exchange(finger, lost) == dragging) {
        speed = {};
        release();
    }
    if (touch->phase == Touch::moved) drag(stageToLocal(touch->at));
    if (finger == dragging) touch->taken = this;
    if (touch->phase != Touch::ended) return;
    held = nullptr;
    auto was = std::exchange(finger, none);
    if (was == dragging)
        release();
    else if (was == down && !touch->cancelled)
        tapped(*touch);
}
void Scroller::wheelTurned(Event& event) {
    constexpr double notch = 80, seconds = 0.15;
    bool upright = verticalPolicy == on && moves(false);
    bool sideways = horizontalPolicy == on && moves(true);
    if (!upright && !sideways) return;
    event.stopped = true;

    double notches = event.data.real();
    Point to = curve ? target : position;
    if (upright) {
        to.y += notches * notch;
    } else if (paging) {
        to.x = (pageIndex() + (notches > 0 ? 1 : -1)) * view.x;
    } else {
        to.x += notches * notch;
    }
    glide(inside(to), paging ? snapSeconds : seconds, ease::out);
}
void Scroller::drag(Point at) {
    bool sideways = horizontalPolicy == on && moves(true), upright = verticalPolicy == on && moves(false);
    if (finger == down) {
        if (!sideways) lastFinger.x = at.x;  // nothing is made up for when a direction opens later
        if (!upright) lastFinger.y = at.y;
        if (std::abs(at.x - lastFinger.x) <= dragStartsAfter && std::abs(at.y - lastFinger.y) <= dragStartsAfter) return;
        finger = dragging;
        scrolling = true;
    }
    if (finger != dragging) return;
    Point way{sideways ? lastFinger.x - at.x : 0, upright ? lastFinger.y - at.y : 0};
    lastFinger = at;
    dragged = {dragged.x + way.x, dragged.y + way.y};
    movedThisFrame = {movedThisFrame.x + way.x, movedThisFrame.y + way.y};
    Point end = inside(dragged);  // beyond the ends it follows half as far
    moveTo({(dragged.x + end.x) / 2, (dragged.y + end.y) / 2});
}
void Scroller::release() {
    if (paging) return snapToPage();
    if (position != inside(position)) return glide(inside(position), snapSeconds, ease::out);
    throwOn();
}

void Scroller::snapToPage() {
    int page = int(std::lround(position.x / std::max(1.0, view.x)));
    if (std::abs(speed.x) > pageFlickSpeed) page = firstPage + (speed.x > 0 ? 1 : -1);
    const Point end = inside({page * view.x, position.y});
    if (end != position) glide(end, snapSeconds, ease::out);
}

void Scroller::throwOn() {
    constexpr double shortestGlide = 0.2;  // seconds
    const double pace = std::hypot(speed.x, speed.y);
    if (pace < slowestThrow) return;
    const Point end = inside({position.x + speed.x * throwSeconds, position.y + speed.y * throwSeconds});
    const double way = std::hypot(end.x - position.x, end.y - position.y);
    if (way < 1) return;

    // The curve starts at three times its mean speed, so in this time it takes up the speed of the finger.
    const double seconds = std::max(shortestGlide, 3 * way / pace);
    const bool hitsTheEnd = way < 0.9 * pace * throwSeconds;
    glide(end, seconds, hitsTheEnd ? ease::outBack : ease::out);
}
