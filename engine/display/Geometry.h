/*
 * Holds the plain values for places, upright boxes and the affine matrices that carry both from
 * one space to another.
 */
#pragma once
#include <algorithm>
#include <cmath>

struct Point {
    double x = 0, y = 0;
    bool operator==(const Point&) const = default;
};

struct Box {
    double x = 0, y = 0, w = 0, h = 0;
    double right() const { return x + w; }
    double bottom() const { return y + h; }
    bool empty() const { return w <= 0 || h <= 0; }
    // The left and top edges belong to the box, the right and bottom ones do not, so of two boxes
    // side by side just one holds a point on their common edge.
    bool holds(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
    bool operator==(const Box&) const = default;
    // An empty box still counts with its corner: {0, 0, 0, 0} united with {10, 10, 5, 5} gives {0,
    // 0, 15, 15}.
    Box united(const Box& o) const {
        double l = std::min(x, o.x), t = std::min(y, o.y);
        return {l, t, std::max(right(), o.right()) - l, std::max(bottom(), o.bottom()) - t};
    }
    // Boxes that do not overlap give a width or height of 0, not a negative one.
    Box cut(const Box& o) const {
        double l = std::max(x, o.x), t = std::max(y, o.y);
        return {l, t, std::max(0.0, std::min(right(), o.right()) - l), std::max(0.0, std::min(bottom(), o.bottom()) - t)};
    }
};

// Leads from one space to another: x' = a·x + c·y + tx, y' = b·x + d·y + ty.
struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;
    Point operator*(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    Matrix operator*(const Matrix& m) const {  // first m, then this
        return {a * m.a + c * m.b, b * m.a + d * m.b,        a * m.c + c * m.d,
                b * m.c + d * m.d, a * m.tx + c * m.ty + tx, b * m.tx + d * m.ty + ty};
    }
    bool operator==(const Matrix&) const = default;
    bool flat() const { return a * d == b * c; }  // everything falls onto a line or a point
    Matrix inverted() const {                     // of a flat one: all zero
        double n = a * d - b * c;
        if (n == 0) return {0, 0, 0, 0, 0, 0};
        // Scale 2 with tx = 10 gives n = 4, a scale of 0.5 and tx = -20 / 4 = -5, which leads 20
        // back to 5.
        return {d / n, -b / n, -c / n, a / n, (c * ty - d * tx) / n, (b * tx - a * ty) / n};
    }
    // All four corners are needed, as a turn may make any of them the outermost: a quarter turn (a
    // = 0, b = 1, c = -1, d = 0) makes {0, 0, 4, 2} into {-2, 0, 2, 4}.
    Box operator*(const Box& o) const {  // the upright box around the turned one
        Point p[] = {*this * Point{o.x, o.y}, *this * Point{o.right(), o.y}, *this * Point{o.x, o.bottom()},
                     *this * Point{o.right(), o.bottom()}};
        double l = p[0].x, r = l, t = p[0].y, u = t;
        for (auto& q : p) {
            l = std::min(l, q.x);
            r = std::max(r, q.x);
            t = std::min(t, q.y);
            u = std::max(u, q.y);
        }
        return {l, t, r - l, u - t};
    }
};
