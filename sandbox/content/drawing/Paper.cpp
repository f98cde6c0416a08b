/*
 * Draws on cairo pens. A shape is a function that adds its outline to the pen's path, so fills,
 * strokes, clips and shadows can each run it again when they need it. Outlines are lists of
 * points, which smooth() joins with arcs and polygon() with straight lines. Paints are plain
 * colours or gradients, and use() makes them the pen's source. Soft shadows go another way: the
 * drawing is recorded, turned into a mask, blurred and then painted through. Placed and Clipped
 * save the pen's state before they change it.
 */
#include "sandbox/content/drawing/Paper.h"

#include "sandbox/content/drawing/Scripts.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstdint>
#include <cstdlib>

// The colour is the same at each stop and just the alpha falls, so the shadow fades without
// changing its hue.
const Stops FIGURE_SHADOW = {{0, "#0f051e", .62}, {.6, "#0f051e", .42}, {1, "#0f051e", 0}};

namespace {

void roundPen(Pen pen) {
    cairo_set_line_join(pen, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(pen, CAIRO_LINE_CAP_ROUND);
}

}  // namespace

Picture::Picture(int width, int height) : width(width), height(height) {
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height);
    pen.reset(cairo_create(surface), cairo_destroy);
    cairo_surface_destroy(surface);  // the pen keeps it
    // The picture itself is passed as the pen here, so this has to come after the reset above.
    cairo_set_antialias(*this, CAIRO_ANTIALIAS_BEST);
    roundPen(*this);
}

// ---- chance ----

namespace {

// Spreads one seed over the generator's whole state, so that near seeds give unlike numbers.
struct Spread {
    using result_type = std::uint_least32_t;
    // generate() makes this a seed sequence: the generator calls it to have its state filled. The
    // constants and the order of the steps decide which numbers a seed gives, so a change to
    // either changes what is drawn by chance.
    unsigned seed;
    template <class I>
    void generate(I first, I last) const {
        const unsigned size = last - first;
        first[0] = 19650218;
        auto mixed = [&](unsigned i) { return first[i - 1] ^ (first[i - 1] >> 30); };
        // Steps through words 1 to size - 1 and starts again at 1. Word 0 takes a copy of the last
        // word first, because mixed(1) reads it.
        auto wrap = [&](unsigned& i) {
            if (++i >= size) {
                first[0] = first[size - 1];
                i = 1;
            }
        };
        for (unsigned i = 1; i < size; ++i)
            first[i] = std::uint32_t(1812433253u * mixed(i) + i);
        // i runs on from this pass into the next. With a size of 4 this pass visits 1, 2, 3 and 1
        // again, so the next one starts at 2.
        unsigned i = 1;
        for (unsigned n = 0; n < size; ++n) {
            first[i] = std::uint32_t((first[i] ^ (mixed(i) * 1664525u)) + seed);
            wrap(i);
        }
        for (unsigned n = 1; n < size; ++n) {
            first[i] = std::uint32_t((first[i] ^ (mixed(i) * 1566083941u)) - i);
            wrap(i);
        }
        // One bit that is set for certain keeps the state from being all zero, from which such a
        // generator could not move on.
        first[0] = 0x80000000u;
    }
};

}  // namespace

Dice::Dice(unsigned seed) {
    // It needs a name, since seed() takes its sequence by reference and not as a temporary.
    Spread spread{seed};
    numbers.seed(spread);
}

double Dice::random() {
    // Two numbers of 32 bits give 27 and 26 bits, joined to 53, as many as a double holds. The
    // result is at least 0 and less than 1. Each call uses up two numbers, the upper part first.
    double upper = numbers() >> 5, lower = numbers() >> 6;
    return (upper * 67108864 + lower) / 9007199254740992.0;
}

unsigned Dice::below(unsigned count) {
    // Takes just as many bits as count needs and draws again when the number is too large, so that
    // each result is equally likely. For 6 that is 3 bits: 0 to 5 are returned, 6 and 7 thrown
    // away. Count must be at least 1, or nothing could be accepted.
    int bits = std::bit_width(count);
    for (;;)
        if (unsigned n = numbers() >> (32 - bits); n < count) return n;
}

// ---- outlines ----

Outline::Outline(const char* text) {
    // Reads points such as "-12,2! 12,2". The end + 1 steps over the comma, and a mark right after
    // the second number makes the point a corner. Points are parted by blanks.
    while (*text) {
        char* end;
        double x = std::strtod(text, &end), y = std::strtod(end + 1, &end);
        bool corner = *end == '!';
        push_back({x, y, corner});
        text = end + corner;
        while (*text == ' ')
            ++text;
    }
}

Outline Outline::scaled(double widths, double heights) const {
    // A negative factor mirrors the outline, which is how curve() uses it.
    Outline result = *this;
    for (Point& p : result) {
        p.x *= widths;
        p.y *= heights;
    }
    return result;
}

Outline Outline::moved(double dx, double dy) const {
    Outline result = *this;
    for (Point& p : result) {
        p.x += dx;
        p.y += dy;
    }
    return result;
}

Outline bothSides(Outline right) {
    // Walks back from the last of the given points, so that the outline goes down one side and up
    // the other. Points on the axis are not doubled: "0,0 5,3 0,6" gains just "-5,3". The point is
    // copied first, since appending may move the others in memory.
    for (size_t i = right.size(); i--;)
        if (Point p = right[i]; p.x) right.push_back({-p.x, p.y, p.corner});
    return right;
}

std::vector<std::string> parted(const std::string& texts) {
    std::vector<std::string> result;
    // "a/b" gives two parts. Without a further slash the last part runs to the end of the text; a
    // slash at the very end adds no empty part, and an empty text gives an empty list.
    for (size_t from = 0, to; from < texts.size(); from = to + 1) {
        to = std::min(texts.find('/', from), texts.size());
        result.push_back(texts.substr(from, to - from));
    }
    return result;
}

// ---- smooth lines ----

namespace {

// A vector of zero stands for "no direction" and tests as false; smooth() relies on this for
// corners and open ends.
struct Vector {
    double x = 0, y = 0;
    explicit operator bool() const { return x || y; }
};

Vector unit(double x, double y) {
    // The lower limit keeps a vector of zero at zero instead of dividing by it.
    double length = std::max(std::hypot(x, y), 1e-6);
    return {x / length, y / length};
}

// Direction, at the point, of the circle through it and its neighbours.
Vector tangent(const Point& before, const Point& point, const Point& after) {
    double ax = point.x - before.x, ay = point.y - before.y, bx = after.x - point.x, by = after.y - point.y;
    double a = std::max(std::hypot(ax, ay), 1e-6), b = std::max(std::hypot(bx, by), 1e-6);
    // Each direction is weighted with the length of the other side, so the nearer neighbour counts
    // for more. With neighbours 1 and 3 away the weights are 3 and 1.
    return unit(ax / a * b + bx / b * a, ay / a * b + by / b * a);
}

// Direction at the other end of an arc over the chord.
Vector mirrored(Vector direction, Vector chord) {
    // Reflects the direction about the chord, which has to be of length 1. Over the chord (1, 0),
    // leaving with (.6, -.8) means arriving with (.6, .8).
    double along = 2 * (chord.x * direction.x + chord.y * direction.y);
    return {along * chord.x - direction.x, along * chord.y - direction.y};
}

// Length of the curve's handle: that of a circular arc, but never so long that the curve could loop.
double handle(Vector direction, Vector chord, double length) {
    // Clamped because rounding can push the product just past 1, where acos gives no number.
    double angle = std::acos(std::clamp(direction.x * chord.x + direction.y * chord.y, -1.0, 1.0));
    // A straight run gets a third of the length. At a right angle the formula gives .67 and the
    // limit of .62 takes over. Capping the angle at 2.2 keeps the cosine well away from zero.
    return length * std::min(.62, 1 / (3 * std::pow(std::cos(std::min(angle, 2.2) / 2), 2)));
}

}  // namespace

Shape smooth(const Outline& points, bool closed) {
    return [=](Pen pen) {
        // A signed count, so that count - 1 can be compared with i. The outline needs at least one
        // point, and it is copied into the shape, which may be run long after this call.
        const int count = points.size();
        std::vector<Vector> tangents(count);
        // Corners and the two ends of an open line keep a tangent of zero. In a closed outline the
        // first and the last point are neighbours.
        for (int i = 0; i < count; ++i)
            if (!points[i].corner && (closed || (i > 0 && i < count - 1)))
                tangents[i] = tangent(points[(i + count - 1) % count], points[i], points[(i + 1) % count]);
        cairo_move_to(pen, points[0].x, points[0].y);
        for (int i = 0; i < (closed ? count : count - 1); ++i) {
            const int next = (i + 1) % count;
            const auto &a = points[i], &b = points[next];
            double length = std::hypot(b.x - a.x, b.y - a.y);
            // Two points in one place have no chord to take a direction from.
            if (length < 1e-6) continue;
            Vector leave = tangents[i], arrive = tangents[next], chord = unit(b.x - a.x, b.y - a.y);
            // With no direction at either end the piece is a straight line.
            if (!leave && !arrive) {
                cairo_line_to(pen, b.x, b.y);
                continue;
            }
            // If just one end has a direction, the other takes its mirror image, which makes the
            // piece a plain arc.
            if (!leave) leave = mirrored(arrive, chord);
            if (!arrive) arrive = mirrored(leave, chord);
            double out = handle(leave, chord, length), in = handle(arrive, chord, length);
            cairo_curve_to(pen, a.x + leave.x * out, a.y + leave.y * out, b.x - arrive.x * in, b.y - arrive.y * in, b.x, b.y);
        }
        if (closed) cairo_close_path(pen);
    };
}

// ---- shapes ----

Shape curve(const Outline& outline, double x, double y, double scale, bool mirror) {
    // Scaling and mirroring come before the move, so the outline flips about its own x = 0 and x,
    // y are not scaled.
    return smooth(outline.scaled(mirror ? -scale : scale, scale).moved(x, y), true);
}

Shape polygon(const Outline& outline, bool closed) {
    return [=](Pen pen) {
        cairo_move_to(pen, outline[0].x, outline[0].y);
        for (const Point& p : outline)
            cairo_line_to(pen, p.x, p.y);
        if (closed) cairo_close_path(pen);
    };
}

Shape straight(const std::vector<Outline>& lines) {
    // The lines go into one path, so that a single stroke draws them all and a pale one does not
    // darken where they cross.
    std::vector<Shape> shapes;
    for (const Outline& l : lines)
        shapes.push_back(polygon(l, false));
    return together(shapes);
}

Shape ellipse(double x, double y, double rx, double ry, double turn) {
    return [=](Pen pen) {
        cairo_new_sub_path(pen);
        {
            // The scaling ends with this block while the path remains. A later stroke therefore
            // has the same width all round, however flat the ellipse.
            Placed round(pen, {.x = x, .y = y, .turn = turn});
            // An ry of 0 means a circle.
            cairo_scale(pen, rx, ry ? ry : rx);
            cairo_arc(pen, 0, 0, 1, 0, TURN);
        }
        cairo_close_path(pen);
    };
}

Shape box(double x, double y, double w, double h, double radius) {
    // The radius is held to half the shorter side, so a box 5 wide with a radius of 2.5 has fully
    // round ends. Without a radius it is a plain rectangle.
    double r = std::min({radius, w / 2, h / 2});
    if (r <= 0) return [=](Pen pen) { cairo_rectangle(pen, x, y, w, h); };
    return [=](Pen pen) {
        // Starts afresh, or cairo would draw a line from the path's last point to the first arc.
        // Between the arcs it adds the straight sides by itself.
        cairo_new_sub_path(pen);
        cairo_arc(pen, x + w - r, y + r, r, -TURN / 4, 0);
        cairo_arc(pen, x + w - r, y + h - r, r, 0, TURN / 4);
        cairo_arc(pen, x + r, y + h - r, r, TURN / 4, TURN / 2);
        cairo_arc(pen, x + r, y + r, r, TURN / 2, TURN * 3 / 4);
        cairo_close_path(pen);
    };
}

Shape arch(double x, double y, double w, double h) {
    return [=](Pen pen) {
        // x, y is the middle of the foot and h the whole height with the half circle, so h should
        // be no less than w / 2.
        cairo_move_to(pen, x - w / 2, y);
        cairo_line_to(pen, x - w / 2, y - h + w / 2);
        // Cairo raises an end angle that lies below the start by a full turn, so this arc runs
        // from the left over the top to the right.
        cairo_arc(pen, x, y - h + w / 2, w / 2, TURN / 2, 0);
        cairo_line_to(pen, x + w / 2, y);
        cairo_close_path(pen);
    };
}

Shape limb(double length, double top, double foot) {
    return [=](Pen pen) {
        // Hangs down from the origin: a half circle above it and another round the point at
        // length, with cairo joining them by the sides. In all it reaches from -top to length +
        // foot.
        cairo_new_sub_path(pen);
        cairo_arc(pen, 0, 0, top, TURN / 2, TURN);
        cairo_arc(pen, 0, length, foot, 0, TURN / 2);
        cairo_close_path(pen);
    };
}

Shape star(double x, double y, double outer, double inner, int spikes) {
    Outline corners;
    for (int i = 0; i < 2 * spikes; ++i) {
        // The first spike points straight up. Outer and inner corners alternate, so 5 spikes make
        // 10 corners, 36 degrees apart.
        double angle = -TURN / 4 + i * TURN / (2 * spikes), radius = i % 2 ? inner : outer;
        corners.push_back({x + std::cos(angle) * radius, y + std::sin(angle) * radius});
    }
    return polygon(corners);
}

Shape lozenge(double x, double y, double rx, double ry) { return polygon({{x - rx, y}, {x, y - ry}, {x + rx, y}, {x, y + ry}}); }

Shape ray(double x, double y, double length, double angle, double width) {
    auto end = [&](double a) { return Point{x + length * std::cos(a), y + length * std::sin(a)}; };
    // The angle is that of one edge, not of the middle; the wedge opens from there by the width.
    return polygon({{x, y}, end(angle), end(angle + width)});
}

Shape together(const std::vector<Shape>& shapes) {
    // All outlines land in one path, so overlapping parts are painted once. fillBetween() needs
    // this to leave out the inner shape.
    return [=](Pen pen) {
        for (const Shape& shape : shapes)
            shape(pen);
    };
}

Extents extents(Pen pen, const Shape& shape) {
    // Clears the path before measuring and leaves the shape on the pen. The width of a stroke is
    // not counted.
    cairo_new_path(pen);
    shape(pen);
    Extents e;
    cairo_path_extents(pen, &e.left, &e.top, &e.right, &e.foot);
    return e;
}

// ---- paints ----

Stops::Stops(const std::vector<Colour>& even) {
    // Three colours fall at 0, .5 and 1. A single one goes to 0, which also avoids dividing by
    // zero.
    for (size_t i = 0; i < even.size(); ++i)
        push_back({even.size() > 1 ? double(i) / (even.size() - 1) : 0, even[i]});
}

// The paint takes over the pattern and destroys it when the last owner goes, so callers hand over
// a new one.
Paint::Paint(cairo_pattern_t* pattern, const Stops& stops) : gradient(pattern, cairo_pattern_destroy) {
    for (const auto& [at, c, alpha] : stops)
        cairo_pattern_add_color_stop_rgba(pattern, at, c.r, c.g, c.b, alpha);
}

Paint vertical(double top, double foot, const Stops& stops) { return linear(0, top, 0, foot, stops); }

Paint linear(double x0, double y0, double x1, double y1, const Stops& stops) {
    return {cairo_pattern_create_linear(x0, y0, x1, y1), stops};
}

Paint radial(double x, double y, double radius, const Stops& stops) { return radial(x, y, radius, stops, x, y); }

Paint radial(double x, double y, double radius, const Stops& stops, double focusX, double focusY) {
    // The first stop lies at the focus and the last on the circle, so a focus off the centre moves
    // the bright spot.
    return {cairo_pattern_create_radial(focusX, focusY, 0, x, y, radius), stops};
}

// ---- drawing ----

Placed::Placed(Pen pen, Place place) : pen(pen) {
    // What is drawn is scaled first, then turned, then moved, so x and y count in the units
    // outside and the mirroring is about the drawing's own axis.
    cairo_save(pen);
    cairo_translate(pen, place.x, place.y);
    cairo_rotate(pen, place.turn);
    cairo_scale(pen, place.mirror ? -place.scale : place.scale, place.scale);
}

Clipped::Clipped(Pen pen, const Shape& shape) : pen(pen) {
    cairo_save(pen);
    // Removes what may be left of an earlier path, which would otherwise widen the clip. The new
    // clip can just narrow one already in force.
    cairo_new_path(pen);
    shape(pen);
    cairo_clip(pen);
}

void use(Pen pen, const Paint& paint, double alpha) {
    // Alpha applies to plain colours. A gradient keeps the alphas of its stops, which is why
    // fill() treats it separately.
    if (paint.gradient)
        cairo_set_source(pen, paint.gradient.get());
    else
        cairo_set_source_rgba(pen, paint.colour.r, paint.colour.g, paint.colour.b, alpha);
}

void fill(Pen pen, const Shape& shape, const Paint& paint, double alpha) {
    // A gradient as a source cannot take a further alpha, so the shape becomes a clip and the
    // paint is laid through it.
    if (alpha < 1 && paint.gradient) {
        Clipped inside(pen, shape);
        use(pen, paint);
        cairo_paint_with_alpha(pen, alpha);
        return;
    }
    cairo_new_path(pen);
    shape(pen);
    use(pen, paint, alpha);
    cairo_fill(pen);
}

void fillBetween(Pen pen, const Shape& outer, const Shape& inner, const Paint& paint) {
    // Under this rule an area inside both shapes counts as outside. The usual rule is put back
    // afterwards for the fills that follow.
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_EVEN_ODD);
    fill(pen, together({outer, inner}), paint);
    cairo_set_fill_rule(pen, CAIRO_FILL_RULE_WINDING);
}

void flood(Pen pen, const Paint& paint, cairo_operator_t how) {
    // Saves the operator and the source. The paint covers the whole clip, so whoever calls this
    // sets the bounds.
    Placed here(pen);
    cairo_set_operator(pen, how);
    use(pen, paint);
    cairo_paint(pen);
}

void stroke(Pen pen, const Shape& shape, const Paint& paint, double width, double alpha) {
    cairo_new_path(pen);
    shape(pen);
    cairo_set_line_width(pen, width);
    use(pen, paint, alpha);
    cairo_stroke(pen);
}

void line(Pen pen, const Outline& outline, Colour colour, double width, double alpha) {
    stroke(pen, smooth(outline, false), colour, width, alpha);
}

void folds(Pen pen, const std::string& outlines, Colour colour, double width, double alpha) {
    for (const std::string& outline : parted(outlines))
        line(pen, outline, colour, width, alpha);
}

void uncovered(Pen pen, const Shape& shape, double dx, double dy, Colour colour, double alpha) {
    Clipped inside(pen, shape);
    // The group is filled with the colour, then the shape is erased from it at an offset. What
    // remains is the strip the moved shape does not reach: with 0, -4 a band 4 high along the
    // foot. The group keeps the erasing away from the picture beneath.
    cairo_push_group(pen);
    use(pen, colour);
    cairo_paint(pen);
    cairo_set_operator(pen, CAIRO_OPERATOR_DEST_OUT);
    cairo_translate(pen, dx, dy);
    fill(pen, shape, WHITE);
    cairo_pop_group_to_source(pen);
    cairo_paint_with_alpha(pen, alpha);
}

void cut(Pen pen, const Shape& shape, Colour colour, double ink, double depth, double edge, const Cut& way) {
    if (ink) {
        Placed below(pen, {ink * .1, ink * .2});
        // The line is twice as wide as the ink, because the fill covers its inner half. The small
        // shift makes it a little heavier below and to the right.
        stroke(pen, shape, way.ink, ink * 2);
    }
    auto [left, top, right, foot] = extents(pen, shape);
    double width = right - left;
    fill(pen, shape,
         linear(left + width * .25, top, left + width * .6, foot,
                {light(colour, way.blend), colour, shade(colour, way.blend * .7)}));
    // Moving the shape up by the depth leaves a dark band at the foot; moving it down and right by
    // the edge leaves a light one at the top left. A zero skips the step.
    if (depth) uncovered(pen, shape, depth * way.slant, -depth, shade(colour, .3), .9);
    if (edge) uncovered(pen, shape, edge * .7, edge, light(colour, .62), .75);
}

void fan(Pen pen, double x, double y, double length, const Fan& rays, const Paint& paint, double alpha) {
    // Twelve rays stand .52 apart, so a width of .26 makes rays and gaps equal. Each is filled on
    // its own, and pale rays would add up where they overlap.
    for (int i = 0; i < rays.count; ++i)
        fill(pen, ray(x, y, length, i * TURN / rays.count + rays.turn, rays.width), paint, alpha);
}

void jewel(Pen pen, double x, double y, double radius, Colour colour) {
    cut(pen, ellipse(x, y, radius, radius * 1.12), colour, 1.5, radius * .4, 0);
    fill(pen, ellipse(x - radius * .3, y - radius * .38, radius * .32, radius * .38), WHITE, .95);
}

// ---- soft shadows and glows ----

namespace {

// Replaces every value by the mean of itself and its neighbours up to the radius away, down the columns.
void meanDown(std::vector<float>& values, int width, int height, int radius) {
    // The sums need the old values of rows that have already been overwritten.
    const std::vector<float> from = values;
    std::vector<float> sums(width);
    // Rows outside the mask count as empty, so the blur fades towards the edges.
    auto add = [&](int row, float sign) {
        if (row < 0 || row >= height) return;
        const float* source = &from[size_t(row) * width];
        for (int x = 0; x < width; ++x)
            sums[x] += sign * source[x];
    };
    for (int y = 0; y < radius; ++y)
        add(y, 1);
    const float share = 1.f / (2 * radius + 1);
    for (int y = 0; y < height; ++y) {
        // The window slides: with a radius of 2, row 5 adds row 7 and drops row 2, leaving the
        // five rows from 3 to 7.
        add(y + radius, 1);
        add(y - radius - 1, -1);
        for (int x = 0; x < width; ++x)
            values[size_t(y) * width + x] = sums[x] * share;
    }
}

void meanAcross(std::vector<float>& values, int width, int height, int radius) {
    std::vector<float> row(width + 2 * radius + 1);  // with empty margins, so that no end needs care
    const float share = 1.f / (2 * radius + 1);
    for (int y = 0; y < height; ++y) {
        float *target = &values[size_t(y) * width], sum = 0;
        // Pixel x stands at radius + 1 + x. In the loop below, row[x + 2 * radius + 1] is then the
        // pixel entering the window and row[x] the one leaving it.
        std::copy_n(target, width, &row[radius + 1]);
        for (int x = 0; x < radius; ++x)
            sum += row[radius + 1 + x];
        for (int x = 0; x < width; ++x) {
            sum += row[x + 2 * radius + 1] - row[x];
            target[x] = sum * share;
        }
    }
}

}  // namespace

void blur(cairo_surface_t* mask, double radius) {
    // Cairo asks for a flush before its pixels are touched directly and for mark_dirty after they
    // were changed.
    cairo_surface_flush(mask);
    const int width = cairo_image_surface_get_width(mask), height = cairo_image_surface_get_height(mask);
    // The reach is cut to a whole number and is at least 1: a radius of 10 gives 5, so each mean
    // takes 11 pixels. The mask must have one byte for each pixel, and its rows may be longer than
    // its width.
    const int stride = cairo_image_surface_get_stride(mask), reach = std::max(1.0, radius / 1.8);
    unsigned char* pixels = cairo_image_surface_get_data(mask);
    std::vector<float> values(size_t(width) * height);
    for (int y = 0; y < height; ++y)
        std::copy_n(pixels + size_t(y) * stride, width, &values[size_t(y) * width]);
    for (int i = 0; i < 3; ++i) {  // three means come close to a bell curve
        meanDown(values, width, height, reach);
        meanAcross(values, width, height, reach);
    }
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            pixels[size_t(y) * stride + x] = std::clamp(values[size_t(y) * width + x] + .5f, 0.f, 255.f);
    cairo_surface_mark_dirty(mask);
}

void soft(Pen pen, const Drawing& draw, double radius, double dx, double dy, double alpha, Colour colour, cairo_operator_t how) {
    cairo_matrix_t matrix;
    cairo_get_matrix(pen, &matrix);
    // The length a unit along x has on the surface. It stands for both directions, so it suits an
    // even scale.
    const double scale = std::hypot(matrix.xx, matrix.yx);
    // Without given bounds the recording takes in whatever is drawn, and its ink tells afterwards
    // how large the mask must be.
    std::shared_ptr<cairo_surface_t> record(cairo_recording_surface_create(CAIRO_CONTENT_COLOR_ALPHA, nullptr),
                                            cairo_surface_destroy);
    {
        std::unique_ptr<cairo_t, void (*)(cairo_t*)> silhouette(cairo_create(record.get()), cairo_destroy);
        // A new pen has cairo's sharp joins, so the round ones are set again, and it gets the same
        // matrix to record in the surface's own pixels.
        roundPen(silhouette.get());
        cairo_set_matrix(silhouette.get(), &matrix);
        draw(silhouette.get());
    }
    double x, y, w, h, left, top, right, foot;
    cairo_recording_surface_ink_extents(record.get(), &x, &y, &w, &h);
    Placed here(pen);
    // From here on all measures are pixels. The offset is therefore scaled but not turned: the
    // shadow of a turned or mirrored thing still falls to the same side.
    cairo_identity_matrix(pen);
    cairo_clip_extents(pen, &left, &top, &right, &foot);
    // a mask just large enough for what can be seen
    const int margin = int(radius * scale * 3) + 3;
    // The mask is shifted by the offset after the blur, so parts outside the clip may move into it
    // and must be kept.
    const int reach = margin + int(std::max(std::abs(dx), std::abs(dy)) * scale) + 1;
    const int x0 = std::max(x - margin, left - reach), y0 = std::max(y - margin, top - reach);
    const int x1 = std::min(x + w + margin, right + reach), y1 = std::min(y + h + margin, foot + reach);
    if (x1 <= x0 || y1 <= y0) return;
    std::unique_ptr<cairo_surface_t, void (*)(cairo_surface_t*)> mask(
        cairo_image_surface_create(CAIRO_FORMAT_A8, x1 - x0, y1 - y0), cairo_surface_destroy);
    std::unique_ptr<cairo_t, void (*)(cairo_t*)> painter(cairo_create(mask.get()), cairo_destroy);
    // Moves the recording so that the mask's first pixel is x0, y0. The mask holds alpha alone, so
    // the colours of the drawing do not matter.
    cairo_set_source_surface(painter.get(), record.get(), -x0, -y0);
    cairo_paint(painter.get());
    blur(mask.get(), radius * scale);
    cairo_set_operator(pen, how);
    use(pen, colour, alpha);
    cairo_mask_surface(pen, mask.get(), x0 + dx * scale, y0 + dy * scale);
}

void shadow(Pen pen, const Shape& shape, double radius, double dx, double dy, double alpha, Colour colour) {
    soft(
        pen, [&](Pen p) { fill(p, shape, WHITE); }, radius, dx, dy, alpha, colour);
}

void glow(Pen pen, const Shape& shape, double radius, double alpha, Colour colour) {
    soft(
        pen, [&](Pen p) { fill(p, shape, WHITE); }, radius, 0, 0, alpha, colour, CAIRO_OPERATOR_SCREEN);
}

void groundShadow(Pen pen, double x, double y, double radius, double flatness, const Stops& fade) {
    Placed here(pen, {x, y});
    cairo_scale(pen, 1, flatness);
    // The flood has no outline of its own and the last stop goes on outwards, so the fade has to
    // end with an alpha of 0.
    flood(pen, radial(0, 0, radius, fade));
}

// ---- type ----

double textWidth(Pen pen, const std::string& words, double size, const Type& type) {
    const cairo_font_weight_t weight = type.bold ? CAIRO_FONT_WEIGHT_BOLD : CAIRO_FONT_WEIGHT_NORMAL;
    // Font and size stay set on the pen, and text() relies on them for the letters it draws next.
    cairo_select_font_face(pen, type.font, CAIRO_FONT_SLANT_NORMAL, weight);
    cairo_set_font_size(pen, size);
    cairo_text_extents_t extents;
    cairo_text_extents(pen, words.c_str(), &extents);
    return extents.x_advance;
}

void text(Pen pen, const std::string& words, double x, double y, double size, const Type& type) {
    Placed here(pen);
    std::unique_ptr<cairo_font_options_t, void (*)(cairo_font_options_t*)> options(cairo_font_options_create(),
                                                                                   cairo_font_options_destroy);
    cairo_font_options_set_antialias(options.get(), CAIRO_ANTIALIAS_GRAY);
    // Without hinting the letters keep their proportions at any scale. The options are set before
    // measuring, so that the width fits what is drawn.
    cairo_font_options_set_hint_style(options.get(), CAIRO_HINT_STYLE_NONE);
    cairo_font_options_set_hint_metrics(options.get(), CAIRO_HINT_METRICS_OFF);
    cairo_set_font_options(pen, options.get());
    // y is about the middle of the letters, not their foot: with y = -6 and a size of 25 they
    // stand on 3.
    const double width = textWidth(pen, words, size, type), foot = y + size * .36;
    x -= type.align == Align::left ? 0 : type.align == Align::centre ? width / 2 : width;
    Shape letters = [&](Pen p) {
        cairo_move_to(p, x, foot);
        cairo_text_path(p, spelled(words).c_str());
    };
    if (type.rim) {
        if (type.rimShadow) {
            Placed below(pen, {0, type.rimWidth * .45});
            stroke(pen, letters, type.rim, type.rimWidth * 1.1, .55);
        }
        // The rim comes before the letters, which cover its inner half, so a width of 3 shows as
        // 1.5.
        stroke(pen, letters, type.rim, type.rimWidth);
    }
    // A single colour is painted plain; several run from above the letters, .86 of the size over
    // the foot, to just below it.
    if (type.colour.size() == 1)
        fill(pen, letters, type.colour[0].colour, type.alpha);
    else
        fill(pen, letters, vertical(foot - size * .86, foot + size * .1, type.colour), type.alpha);
}
