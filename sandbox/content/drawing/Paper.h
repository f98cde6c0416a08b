#pragma once
#include "sandbox/content/drawing/Palette.h"

#include <cairo.h>
#include <functional>
#include <initializer_list>
#include <memory>
#include <numbers>
#include <random>
#include <string>
#include <vector>

// Cut paper: outlines, paints, and the one way to draw a piece. x grows to the right, y downwards; angles are radians and
// turn clockwise. What is drawn goes through a pen; its settings (clip, operator, place) are Cairo's own.

using Pen = cairo_t*;
using Drawing = std::function<void(Pen)>;  // draws something
using Shape = std::function<void(Pen)>;    // adds lines and curves to the pen's path
constexpr double TURN = 2 * std::numbers::pi;

// An empty picture and its pen.
class Picture {
public:
    Picture(int width, int height);
    operator Pen() const { return pen.get(); }
    cairo_surface_t* surface() const { return cairo_get_target(pen.get()); }
    int width, height;

private:
    std::shared_ptr<cairo_t> pen;
};

// Repeatable chance, the same on every machine.
class Dice {
public:
    explicit Dice(unsigned seed);
    double random();  // from 0 up to 1
    double uniform(double low, double high) { return low + (high - low) * random(); }
    unsigned below(unsigned count);  // 0 up to count - 1
    template <class List>
    auto choice(const List& list) {
        return *(std::begin(list) + below(std::size(list)));
    }

private:
    std::mt19937 numbers;
};

// ---- outlines ----

struct Point {
    double x, y;
    bool corner = false;  // where the line bends sharply
};

// Points of a line or shape, given as text such as "0,0! 8,-5 18,0!", where ! marks a corner, or as a list.
class Outline : public std::vector<Point> {
public:
    Outline() = default;
    Outline(const char* text);
    Outline(const std::string& text) : Outline(text.c_str()) {}
    Outline(std::initializer_list<Point> points) : vector(points) {}
    Outline(std::vector<Point> points) : vector(std::move(points)) {}

    Outline scaled(double widths, double heights = 1) const;
    Outline moved(double dx, double dy) const;
};

Outline bothSides(Outline right);                           // a symmetrical shape from its right half, listed downwards
std::vector<std::string> parted(const std::string& texts);  // several outlines, parted by /

// ---- shapes ----

Shape smooth(const Outline& outline, bool closed);  // through the points, straight between two corners
Shape curve(const Outline& outline, double x = 0, double y = 0, double scale = 1, bool mirror = false);  // closed
Shape polygon(const Outline& outline, bool closed = true);                                               // with straight sides
Shape straight(const std::vector<Outline>& lines);                                                       // open straight lines
Shape ellipse(double x, double y, double rx, double ry = 0, double turn = 0);  // a circle if ry is missing
Shape box(double x, double y, double w, double h, double radius = 0);
Shape arch(double x, double y, double w, double h);  // doorway with a round top; x, y is the middle of its sill
Shape limb(double length, double top, double foot);  // round-ended, hanging from 0, 0; the radii of its ends
Shape star(double x, double y, double outer, double inner, int spikes = 5);  // one spike up
Shape lozenge(double x, double y, double rx, double ry);                     // stands on a corner, centred on x, y
Shape ray(double x, double y, double length, double angle, double width);    // widens from x, y; width is an angle
Shape together(const std::vector<Shape>& shapes);

struct Extents {
    double left, top, right, foot;
};
Extents extents(Pen pen, const Shape& shape);

// ---- paints ----

// Colours of a gradient: evenly spread, or each with its place from 0 to 1 and its strength.
struct Stop {
    double at;
    Colour colour;
    double alpha = 1;
};
class Stops : public std::vector<Stop> {
public:
    Stops(std::initializer_list<Colour> even) : Stops(std::vector<Colour>(even)) {}
    Stops(const std::vector<Colour>& even);
    Stops(std::initializer_list<Stop> stops) : vector(stops) {}
};

// A colour or a gradient.
class Paint {
public:
    Paint(Colour colour) : colour(colour) {}
    Paint(const char* colour) : colour(colour) {}
    Paint(cairo_pattern_t* gradient, const Stops& stops);

    Colour colour;
    std::shared_ptr<cairo_pattern_t> gradient;
};

Paint vertical(double top, double foot, const Stops& stops);
Paint linear(double x0, double y0, double x1, double y1, const Stops& stops);
Paint radial(double x, double y, double radius, const Stops& stops);
Paint radial(double x, double y, double radius, const Stops& stops, double focusX, double focusY);

// ---- drawing ----

// While it lives, what is drawn has its origin at x, y and is turned, scaled and perhaps mirrored.
struct Place {
    double x = 0, y = 0, scale = 1, turn = 0;
    bool mirror = false;
};
class Placed {
public:
    explicit Placed(Pen pen, Place place = {});
    ~Placed() { cairo_restore(pen); }
    Placed(const Placed&) = delete;

private:
    Pen pen;
};

// While it lives, what is drawn shows within the shape only.
class Clipped {
public:
    Clipped(Pen pen, const Shape& shape);
    ~Clipped() { cairo_restore(pen); }
    Clipped(const Clipped&) = delete;

private:
    Pen pen;
};

void use(Pen pen, const Paint& paint, double alpha = 1);  // makes it the pen's source
void fill(Pen pen, const Shape& shape, const Paint& paint, double alpha = 1);
void fillBetween(Pen pen, const Shape& outer, const Shape& inner, const Paint& paint);  // leaves the inner one open
void flood(Pen pen, const Paint& paint, cairo_operator_t how = CAIRO_OPERATOR_OVER);    // everything within the clip
void stroke(Pen pen, const Shape& shape, const Paint& paint, double width, double alpha = 1);
void line(Pen pen, const Outline& outline, Colour colour, double width, double alpha = 1);  // open and smooth
// The inner lines of a piece, parted by /.
void folds(Pen pen, const std::string& outlines, Colour colour, double width = 1.5, double alpha = .8);
// The part of the shape that a copy of it, moved by dx, dy, leaves uncovered.
void uncovered(Pen pen, const Shape& shape, double dx, double dy, Colour colour, double alpha);

// One piece of paper: ink line, soft blend of tones, flat shadow lower right, thin light edge upper left.
struct Cut {
    double blend = .16, slant = -.6;
    Colour ink = INK;
};
void cut(Pen pen, const Shape& shape, Colour colour, double ink, double depth, double edge, const Cut& way = {});

// Rays of one length, evenly spread round a point.
struct Fan {
    int count;
    double width = TURN / count / 2;  // of a ray, as an angle
    double turn = 0;                  // where the first one begins
};
void fan(Pen pen, double x, double y, double length, const Fan& rays, const Paint& paint, double alpha = 1);

void jewel(Pen pen, double x, double y, double radius, Colour colour);  // polished stone with a glint

// ---- soft shadows and glows ----

void blur(cairo_surface_t* mask, double radius);  // an alpha mask, in place
// The silhouette of a drawing in one colour, blurred and moved by dx, dy.
void soft(Pen pen, const Drawing& draw, double radius, double dx, double dy, double alpha, Colour colour,
          cairo_operator_t how = CAIRO_OPERATOR_OVER);
void shadow(Pen pen, const Shape& shape, double radius, double dx, double dy, double alpha, Colour colour = SOFT_SHADOW);
void glow(Pen pen, const Shape& shape, double radius, double alpha, Colour colour);
void groundShadow(Pen pen, double x, double y, double radius, double flatness, const Stops& fade);  // flat oval
extern const Stops FIGURE_SHADOW;  // under a figure, from its middle to its rim

// ---- type ----

constexpr const char *SANS = "Noto Sans CJK SC", *SERIF = "Noto Serif CJK SC";
enum class Align { left, centre, right };

struct Type {
    Stops colour = {WHITE};  // several run down the letters
    const char* font = SANS;
    bool bold = true;
    Align align = Align::centre;
    Colour rim = {};  // of a line round the letters, with a paler copy below it
    double rimWidth = 3;
    bool rimShadow = true;
    double alpha = 1;
};

// Words whose middle is at height y; x is their left end, centre or right end.
void text(Pen pen, const std::string& words, double x, double y, double size, const Type& type = {});
double textWidth(Pen pen, const std::string& words, double size, const Type& type = {});
