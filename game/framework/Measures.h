#pragma once
#include <numbers>
#include "engine/display/DisplayObject.h"

// Angles, distances and ranges on the screen.
namespace ObjectUtil {

// From radians to degrees and back. The screen's y points down, so the turned sign makes degrees grow counter-clockwise.
inline constexpr double DEG = -180 / std::numbers::pi;
inline constexpr double RAD = -std::numbers::pi / 180;

double angle(Point from, Point to);                                                     // in degrees, from 0 to below 360
void angleXY(DisplayObject& object, double angle, double length = 1, Point from = {});  // places it so far in that direction

double distance(Point one, Point other = {});
double distanceRects(const Box& one, const Box& other);  // the gap between them; 0 when they touch or overlap
double distanceRectPoint(Point point, const Box& box);

int sign(double value);                                                       // 0 also for what is no number
double clamp(double value, double min, double max);                           // the limits may come in either order
void clampInRect(DisplayObject& object, const Box& box, double padding = 0);  // its place, whatever its size

// What lies as far between `min2` and `max2` as the value does between `min` and `max`.
double scale(double value, double min, double max, double min2, double max2);
double scaleClamp(double value, double min, double max, double min2, double max2);  // and never beyond them

}  // namespace ObjectUtil
