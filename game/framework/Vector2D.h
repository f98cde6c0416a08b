#pragma once
#include <string>
#include "engine/display/Geometry.h"

class Sprite;

// A way to go: how far, and where to (in radians). One of no length points right.
struct Vector2D : Point {
    static Vector2D of(double length, double angle) { return {{std::cos(angle) * length, std::sin(angle) * length}}; }

    double lengthSQ() const { return x * x + y * y; }
    double length() const { return std::sqrt(lengthSQ()); }
    double angle() const { return std::atan2(y, x); }
    bool isZero() const { return x == 0 && y == 0; }
    bool isNormalized() const { return length() == 1; }

    void setLength(double v);
    void setAngle(double v) { *this = of(length(), v); }
    Vector2D& normalize();
    Vector2D& truncate(double max);  // to that length at most
    Vector2D& reverse() { return *this = *this * -1; }
    Vector2D& zero() { return *this = {}; }

    Vector2D perp() const { return {{-y, x}}; }  // a quarter turn on, clockwise on the screen
    double dotProd(const Vector2D& w) const { return x * w.x + y * w.y; }
    double crossProd(const Vector2D& w) const { return x * w.y - y * w.x; }
    int sign(const Vector2D& w) const { return perp().dotProd(w) < 0 ? -1 : 1; }  // 1 when `w` lies on the side of `perp`
    double distSQ(const Vector2D& w) const { return (*this - w).lengthSQ(); }
    double dist(const Vector2D& w) const { return (*this - w).length(); }
    static double angleBetween(Vector2D a, Vector2D b);  // from 0 to π

    Vector2D operator+(const Vector2D& w) const { return {{x + w.x, y + w.y}}; }
    Vector2D operator-(const Vector2D& w) const { return {{x - w.x, y - w.y}}; }
    Vector2D operator*(double v) const { return {{x * v, y * v}}; }
    Vector2D operator/(double v) const { return {{x / v, y / v}}; }
    bool operator==(const Vector2D&) const = default;

    // To look at it while debugging.
    void draw(Sprite& graphics, unsigned color = 0) const;  // adds a thin line from the origin
    std::string toString() const;
};
