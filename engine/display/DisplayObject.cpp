/*
 * Places display objects within each other: sizes, bounds and hits come from an object's content
 * and the matrices of its owners. Walking up `owner` leads to the top, which is the stage only
 * when the object hangs in one.
 */
#include "engine/display/Stage.h"

double DisplayObject::width() const { return (matrix() * content()).w; }
double DisplayObject::height() const { return (matrix() * content()).h; }
void DisplayObject::setWidth(double v) {
    // Back to 1 first, so that the unscaled width is measured: content 50 wide, set to 100, gets a
    // scale of 2. A width of zero leaves the scale at 1 and avoids a division by zero.
    setScaleX(1);
    if (double now = width()) setScaleX(v / now);
}
void DisplayObject::setHeight(double v) {
    setScaleY(1);
    if (double now = height()) setScaleY(v / now);
}
double DisplayObject::sideX(double wanted) {
    if (!scaleX()) setScaleX(1);  // it comes back from nothing
    return std::max(0.0, wanted / std::abs(scaleX()));
}
double DisplayObject::sideY(double wanted) {
    if (!scaleY()) setScaleY(1);
    return std::max(0.0, wanted / std::abs(scaleY()));
}

Stage* DisplayObject::stage() const {
    auto* top = const_cast<DisplayObject*>(this);
    while (top->owner)
        top = top->owner;
    return dynamic_cast<Stage*>(top);
}
bool DisplayObject::inside(const DisplayObject& ancestor) const {
    for (auto* o = this; o; o = o->owner)
        if (o == &ancestor) return true;
    return false;
}
void DisplayObject::removeFromParent() {
    if (owner) owner->remove(*this);
}
Dispatcher* DisplayObject::above() const { return owner; }

Matrix DisplayObject::matrix() const {
    Matrix m{scale.x, 0, 0, scale.y};
    if (turn != 0) {
        double c = std::cos(turn), s = std::sin(turn);
        m = {scale.x * c, scale.x * s, -scale.y * s, scale.y * c};
    }
    // The pivot lands on `place`: with place 100, pivot 10 and scale 2 the shift is 80, and 10 * 2
    // + 80 is 100.
    m.tx = place.x - pivot.x * m.a - pivot.y * m.c;
    m.ty = place.y - pivot.x * m.b - pivot.y * m.d;
    return m;
}
Matrix DisplayObject::toStage() const {
    Matrix m = matrix();
    for (auto* p = owner; p; p = p->owner)
        m = p->matrix() * m;
    return m;
}
Box DisplayObject::bounds(const DisplayObject* in) const {
    Matrix m;
    for (auto* o = this; o; o = o->owner) {
        // Checked before the owner's matrix is applied, so the result is in that object's own
        // coordinates.
        if (o == in) return m * content();
        m = o->matrix() * m;
    }
    // `in` was not among the owners: the way leads up to the top and back down through its
    // inverse. Null gives the top's outer coordinates.
    return in ? in->toStage().inverted() * m * content() : m * content();
}

DisplayObject* DisplayObject::hit(Point p) { return visible && touchable && content().holds(p) ? this : nullptr; }

void DisplayObject::dispose() {
    Turn turn;
    Dispatcher::dispose();
    removeFromParent();
}
