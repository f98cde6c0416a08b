/*
 * Does the arithmetic for places and ranges on the screen. Through `DEG` and `RAD` straight up is
 * 90 degrees and straight down 270.
 */
#include "game/framework/Measures.h"

namespace ObjectUtil {

double angle(Point from, Point to) {
    constexpr double fullTurn = 360;
    const double degrees = std::atan2(to.y - from.y, to.x - from.x) * DEG;
    // A tiny negative angle plus 360 can round to exactly 360, which `fmod` turns into 0.
    return degrees < 0 ? std::fmod(degrees + fullTurn, fullTurn) : degrees;
}
void angleXY(DisplayObject& object, double angle, double length, Point from) {
    object.setPlace(from.x + std::cos(angle * RAD) * length, from.y + std::sin(angle * RAD) * length);
}

double distance(Point one, Point other) { return std::hypot(other.x - one.x, other.y - one.y); }
double distanceRects(const Box& one, const Box& other) {
    // Ranges 0 to 10 and 15 to 20 give 5. When they overlap, both differences are negative and 0
    // wins.
    const double across = std::max({0.0, one.x - other.right(), other.x - one.right()});
    const double down = std::max({0.0, one.y - other.bottom(), other.y - one.bottom()});
    return std::hypot(across, down);
}
double distanceRectPoint(Point point, const Box& box) { return distanceRects({point.x, point.y, 0, 0}, box); }

int sign(double value) {
    if (value < 0) return -1;
    return value > 0 ? 1 : 0;
}
// `std::clamp` needs its limits in order, and they can arrive swapped: a box from 0 to 10 with a
// padding of 6 gives 6 and 4.
double clamp(double value, double min, double max) { return std::clamp(value, std::min(min, max), std::max(min, max)); }
void clampInRect(DisplayObject& object, const Box& box, double padding) {
    object.setX(clamp(object.x(), box.x + padding, box.right() - padding));
    object.setY(clamp(object.y(), box.y + padding, box.bottom() - padding));
}

double scale(double value, double min, double max, double min2, double max2) {
    // `min` and `max` must differ, as their distance divides.
    return min2 + (value - min) / (max - min) * (max2 - min2);
}
double scaleClamp(double value, double min, double max, double min2, double max2) {
    return clamp(scale(value, min, max, min2, max2), min2, max2);
}

}  // namespace ObjectUtil
