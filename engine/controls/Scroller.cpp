#include "engine/controls/Scroller.h"
#include "engine/display/Juggler.h"

namespace {
constexpr double threshold = 10, page = 0.3, fling = 0.35, flick = 200;  // units, seconds, seconds of way, units a second

class Layouts : public Object {  // those that wait for their layout
public:
    std::vector<Weak<Scroller>> waiting;
};
}  // namespace

void layOut() {
    auto& waiting = instance<Layouts>().waiting;
    for (int round = 0; round < 8 && !waiting.empty(); ++round)  // a layout may change others; what never rests waits a frame
        for (auto& scroller : std::exchange(waiting, {}))
            if (scroller && scroller->onStage() && !scroller->disposed())
                Turn::run("its layout", scroller.get(), [&] { scroller->validate(); });
}

Scroller::Scroller(double w, double h) : port(create<Sprite>()), view{w, h} {
    scrolls = true;
    add(port);
    setClipRect(Box{0, 0, w, h});
    listen(Event::touch, {this, &Scroller::touched});
    listen(Event::wheel, {this, &Scroller::wheelTurned});
    listen(Event::added, {this, &Scroller::entered});
    listen(Event::removed, {this, [this] {
                                if (curve) write(inside(target));
                                stopScrolling();
                            }});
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
    return found || !visible || !touchable || !content().holds(p) ? found : this;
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
    across = horizontal;
    along = vertical;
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
    if (telling || told == position) return;
    telling = true;  // who writes the position now is not told of it again before the next layout
    told = position;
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
    if (finger == dragging || finger == down) {
        if (seconds > 0) speed = {speed.x * 0.3 + moved.x / seconds * 0.7, speed.y * 0.3 + moved.y / seconds * 0.7};
        moved = {};
        return;
    }
    if (!curve) {  // a frame after the last move: its layout was still a part of the scrolling
        scrolling = false;
        return juggler().remove(this);
    }
    passed += seconds;
    Point end = inside(target);
    double part = passed < length ? curve(passed / length) : 1;
    Point next{from.x + (end.x - from.x) * part, from.y + (end.y - from.y) * part};
    if (passed >= length || (passed > length / 2 && std::hypot(end.x - next.x, end.y - next.y) < 0.5)) {
        curve = nullptr;
        next = end;
    }
    moveTo(next);
}

void Scroller::touched(Ref<Touch> touch) {
    Point at = stageToLocal(touch->at);
    if (touch->phase == Touch::began) {
        finger = down;
        held = touch;
        last = at;
        dragged = position;
        speed = moved = {};
        firstPage = pageIndex();
        // Caught on its way: that is no tap.
        if (scrolling) {
            finger = dragging;
            curve = nullptr;
        }
        juggler().add(this);
    }
    if (touch->taken && touch->taken.get() != this && std::exchange(finger, lost) == dragging) {
        speed = {};
        release();
    }
    if (touch->phase == Touch::moved) drag(at);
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
    bool upright = along == on && moves(false);
    bool sideways = across == on && moves(true);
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
    glide(inside(to), paging ? page : seconds, ease::out);
}
void Scroller::drag(Point at) {
    bool sideways = across == on && moves(true), upright = along == on && moves(false);
    if (finger == down) {
        if (!sideways) last.x = at.x;  // nothing is made up for when a direction opens later
        if (!upright) last.y = at.y;
        if (std::abs(at.x - last.x) <= threshold && std::abs(at.y - last.y) <= threshold) return;
        finger = dragging;
        scrolling = true;
    }
    if (finger != dragging) return;
    Point way{sideways ? last.x - at.x : 0, upright ? last.y - at.y : 0};
    last = at;
    dragged = {dragged.x + way.x, dragged.y + way.y};
    moved = {moved.x + way.x, moved.y + way.y};
    Point end = inside(dragged);  // beyond the ends it follows half as far
    moveTo({(dragged.x + end.x) / 2, (dragged.y + end.y) / 2});
}
void Scroller::release() {
    Point end = inside(position);
    if (paging) {
        bool thrown = std::abs(speed.x) > flick;
        int to = thrown ? firstPage + (speed.x > 0 ? 1 : -1) : int(std::lround(position.x / std::max(1.0, view.x)));
        end = inside({std::max(0, to) * view.x, end.y});
        if (end != position) glide(end, page, ease::out);
        return;
    }
    if (end != position) return glide(end, page, ease::out);  // back from beyond the end
    double fast = std::hypot(speed.x, speed.y);
    if (fast < flick / 4) return;
    Point way{speed.x * fling, speed.y * fling}, to = inside({position.x + way.x, position.y + way.y});
    double far = std::hypot(to.x - position.x, to.y - position.y), whole = std::hypot(way.x, way.y);
    if (far < 1) return;
    glide(to, std::clamp(3 * far / fast, 0.2, 3 * fling),
          far < whole * 0.9 ? ease::outBack : ease::out);  // the end gives way a little
}
