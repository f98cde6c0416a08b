/*
 * Holds the parts of the vector that need more than one step, with lengths changed in place
 * through `setLength`.
 */
#include "game/framework/Vector2D.h"
#include "engine/core/Convert.h"
#include "engine/display/Image.h"

void Vector2D::setLength(double v) {
    // (3, 4) set to 10 becomes (6, 8). A zero vector has no direction to scale, so it becomes (v,
    // 0) instead of dividing by zero.
    const double before = length();
    *this = before == 0 ? Vector2D{{v, 0}} : *this * v / before;
}
Vector2D& Vector2D::normalize() {
    setLength(1);
    return *this;
}
Vector2D& Vector2D::truncate(double max) {
    if (length() > max) setLength(max);
    return *this;
}
double Vector2D::angleBetween(Vector2D a, Vector2D b) {
    const double cosine = a.normalize().dotProd(b.normalize());
    return std::acos(std::clamp(cosine, -1.0, 1.0));  // rounding may carry that of parallel vectors past 1
}

void Vector2D::draw(Sprite& graphics, unsigned color) const {
    constexpr double thickness = 1;
    auto line = create<Quad>(length(), thickness, color);
    line->setPivotY(thickness / 2);
    line->setRotation(angle());
    graphics.add(line);
}
std::string Vector2D::toString() const { return "[Vector2D (x:" + toText(x) + ", y:" + toText(y) + ")]"; }
