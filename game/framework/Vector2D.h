#pragma once
#include "engine/display/Geometry.h"

// A way to go: how far, and where to (in radians).
struct Vector2D : Point {
    double lengthSQ() const { return x * x + y * y; }
    double length() const { return std::sqrt(lengthSQ()); }
    double angle() const { return std::atan2(y, x); }
    void setLength(double v) { *this = of(v, angle()); }
    void setAngle(double v) { *this = of(length(), v); }
    static Vector2D of(double length, double angle) { return {{std::cos(angle) * length, std::sin(angle) * length}}; }
    Vector2D& truncate(double max) {
        setLength(std::min(max, length()));
        return *this;
    }
    // One of no length points right.
    Vector2D& normalize() {
        setLength(1);
        return *this;
    }
    double dist(const Vector2D& w) const { return (*this - w).length(); }
    double dotProd(const Vector2D& w) const { return x * w.x + y * w.y; }
    double crossProd(const Vector2D& w) const { return x * w.y - y * w.x; }
    Vector2D operator+(const Vector2D& w) const { return {{x + w.x, y + w.y}}; }
    Vector2D operator-(const Vector2D& w) const { return {{x - w.x, y - w.y}}; }
    Vector2D operator*(double v) const { return {{x * v, y * v}}; }
    bool operator==(const Vector2D&) const = default;
};
