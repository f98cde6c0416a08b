/*
 * Walks a display tree, collects its quads in batches and sends them to the GPU when the walk is
 * over. draw carries matrix, alpha and filter down in `now`. Pictures, fills and letters become
 * four corners in screen pixels, which quad cuts to the clip and gives to a batch. Turned clips
 * are batches too, and count in the stencil, so they must keep their place among the others. send
 * sorts the vertices by batch and draws batch after batch.
 */
#include <GLES2/gl2.h>
#include <cstring>
#include <tuple>
#include "engine/display/Gpu.h"

namespace {
Box around(const Point& a, const Point& b, const Point& c, const Point& d) {
    double l = std::min({a.x, b.x, c.x, d.x}), t = std::min({a.y, b.y, c.y, d.y});
    return {l, t, std::max({a.x, b.x, c.x, d.x}) - l, std::max({a.y, b.y, c.y, d.y}) - t};
}
bool upright(const Matrix& m) { return m.b == 0 && m.c == 0; }

// First `inner`, then `outer`.
ColourMatrix both(const ColourMatrix& outer, const ColourMatrix& inner) {
    ColourMatrix m;
    for (size_t row = 0; row < 4; ++row)
        for (size_t column = 0; column < 5; ++column) {
            // Column 4 is the constant part. If `inner` makes red 2r + 0.1 and `outer` makes it
            // 0.5r + 0.2, the result is r + 0.25: the inner constant goes through `outer` too.
            double sum = column == 4 ? outer[row * 5 + 4] : 0;
            for (size_t k = 0; k < 4; ++k)
                sum += outer[row * 5 + k] * inner[k * 5 + column];
            m[row * 5 + column] = sum;
        }
    return m;
}

class PreparingPainter : public Object {
public:
    Weak<Painter> painter;
};
}  // namespace

Painter::Painter(bool preparesTextures) : gpu(std::make_unique<Gpu>()) {
    if (preparesTextures) instance<PreparingPainter>().painter = this;
}
Painter::~Painter() = default;
Painter* Painter::preparing() { return instance<PreparingPainter>().painter.get(); }
void Painter::contextLost() { gpu = std::make_unique<Gpu>(); }
void Painter::prepare(const Texture& texture) { gpu->show(*texture.page, true); }

void Painter::paint(DisplayObject& root, int width, int height, unsigned colour, const Matrix& view) {
    screen = {0, 0, double(width), double(height)};
    now = {view};
    clips.clear();
    filters.clear();
    vertices.clear();
    batchOfQuad.clear();
    batches.clear();
    turnedClips = 0;
    done = {};
    bool bars = view * root.content() != screen;  // nothing is seen in the bars beside the root
    // When clip returns false the root is not drawn, but the screen is still cleared below.
    if (!bars || clip(root.content())) draw(root);
    if (!clips.empty()) unclip();
    glViewport(0, 0, width, height);
    // glClear obeys the scissor, so it has to be off to reach the whole screen.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(float(colour >> 16 & 255) / 255, float(colour >> 8 & 255) / 255, float(colour & 255) / 255, 1);
    // The tree has been walked by now, so it is known whether a turned clip needs a clean stencil.
    bool marks = std::any_of(batches.begin(), batches.end(), [](auto& b) { return b.kind == Batch::mark; });
    glClear(GL_COLOR_BUFFER_BIT | (marks ? GL_STENCIL_BUFFER_BIT : 0));
    send();
}

// A filter works on each picture by itself. That is the same as filtering the finished group, since colours enter it
// multiplied with alpha: mixing two layers and a matrix over them can change places.
void Painter::draw(DisplayObject& object) {
    if (!object.visible || object._alpha <= 0) return;
    auto before = now;
    now.matrix = now.matrix * object.matrix();
    now.alpha *= object._alpha;
    if (!now.matrix.flat()) {
        if (object.filter) {
            auto whole = now.filter ? both(filters[size_t(now.filter - 1)], *object.filter) : *object.filter;
            // Equal matrices share one number, because batchFor compares numbers: objects with
            // equal filters can then share a batch.
            auto known = std::find(filters.begin(), filters.end(), whole);
            now.filter = int(known - filters.begin()) + 1;
            if (known == filters.end()) filters.push_back(whole);
        }
        // Only clips opened by this object are closed below; those of its parents stay.
        auto inClips = clips.size();
        Turn::run("its drawing", &object, [&] { object.draw(*this); });
        while (clips.size() > inClips)
            unclip();  // an error left them
    }
    now = before;
}

void Painter::picture(const Texture& t, Box to, unsigned tint, bool smooth) {
    picture(t, {0, 0, t.frame.w, t.frame.h}, to, tint, smooth);
}
void Painter::picture(const Texture& t, Box from, Box to, unsigned tint, bool smooth) {
    // Clear edges may have been cut off the picture: only the rest is there to draw.
    Box kept{-t.frame.x, -t.frame.y, t.turned ? t.part.h : t.part.w, t.turned ? t.part.w : t.part.h};
    // If a picture 100 wide lost 10 on each side, `frame.x` is -10 and `kept` runs from 10 to 90.
    // Drawn 200 wide, the stretch is 2 and the rest lands between 20 and 180, so the picture sits
    // where it would with its edges.
    Box seen = from.cut(kept);
    if (seen.empty() || !t.page) return;
    const Point stretch{to.w / from.w, to.h / from.h};
    const Box drawn{to.x + (seen.x - from.x) * stretch.x, to.y + (seen.y - from.y) * stretch.y, seen.w * stretch.x,
                    seen.h * stretch.y};
    const Box texels{seen.x - kept.x, seen.y - kept.y, seen.w, seen.h};
    auto& m = now.matrix;
    Corner corners[4] = {{m * Point{drawn.x, drawn.y}, texels.x, texels.y},
                         {m * Point{drawn.right(), drawn.y}, texels.right(), texels.y},
                         {m * Point{drawn.x, drawn.bottom()}, texels.x, texels.bottom()},
                         {m * Point{drawn.right(), drawn.bottom()}, texels.right(), texels.bottom()}};
    for (auto& c : corners) {
        // A part 20 wide and 50 high holds a picture of 50 × 20, whose top left lies at 20, 0 of
        // the part. The pair takes both old values before either is overwritten.
        if (t.turned) std::tie(c.u, c.v) = std::pair(t.part.w - c.v, c.u);  // it lies in the page on its right side
        c.u = (t.part.x + c.u) / t.page->width;
        c.v = (t.part.y + c.v) / t.page->height;
    }
    quad(t.page, corners, tint, smooth);
}
void Painter::fill(Box area, unsigned colour) {
    auto& m = now.matrix;
    // Places in a page run from 0 to 1, so -1 keeps plain corners distinct in a batch that also
    // holds pictures.
    Corner corners[4] = {{m * Point{area.x, area.y}, -1, -1},
                         {m * Point{area.right(), area.y}, -1, -1},
                         {m * Point{area.x, area.bottom()}, -1, -1},
                         {m * Point{area.right(), area.bottom()}, -1, -1}};
    quad(nullptr, corners, colour, true);
}

void Painter::letter(const std::shared_ptr<Page>& page, Box part, Box to, unsigned colour, bool inPixels) {
    // Without the matrix `to` counts as screen pixels, but alpha, filter and clips still apply in
    // quad.
    Matrix m = inPixels ? Matrix{} : now.matrix;
    const double left = part.x / page->width;
    const double right = part.right() / page->width;
    const double top = part.y / page->height;
    const double bottom = part.bottom() / page->height;
    Corner corners[4] = {{m * Point{to.x, to.y}, left, top},
                         {m * Point{to.right(), to.y}, right, top},
                         {m * Point{to.x, to.bottom()}, left, bottom},
                         {m * Point{to.right(), to.bottom()}, right, bottom}};
    quad(page, corners, colour, true);
}

// Cuts an upright quad down to a box, and its picture with it.
void Painter::trim(Corner (&corners)[4], Box to) {
    // Copies, since the loop overwrites the corners it measures against.
    const Corner start = corners[0];
    const Corner across = corners[1];
    const Corner down = corners[2];
    for (auto& corner : corners) {
        corner.at = {std::clamp(corner.at.x, to.x, to.right()), std::clamp(corner.at.y, to.y, to.bottom())};
        // The share of the way across: if a quad from 0 to 100 with `u` from 0 to 0.5 is cut at
        // 40, `x` is 0.4 and `u` becomes 0.2. The way down counts for `u` as well, because in a
        // turned picture `u` changes that way.
        const double x = (corner.at.x - start.at.x) / (across.at.x - start.at.x);
        const double y = (corner.at.y - start.at.y) / (down.at.y - start.at.y);
        corner.u = start.u + x * (across.u - start.u) + y * (down.u - start.u);
        corner.v = start.v + x * (across.v - start.v) + y * (down.v - start.v);
    }
}

// The earliest of the recent batches that the quad can join without getting under anything drawn since, else a new one. So a
// row of cards takes the batches of one card.
Painter::Batch& Painter::batchFor(const std::shared_ptr<Page>& page, bool smooth, Box scissor, Box place) {
    constexpr int furthestBack = 24;
    Batch* earliest = nullptr;
    for (int back = 1; back <= std::min(furthestBack, int(batches.size())); ++back) {
        auto& batch = *(batches.end() - back);
        // Joining a batch before a mark or unmark would draw the quad under another state of the
        // stencil.
        if (batch.kind != Batch::pictures) break;
        // A plain quad fits any page, and a batch of plain colours alone can still take one.
        const bool samePage = !page || !batch.page || (batch.page == page && batch.smooth == smooth);
        const bool sameClip = batch.turned == turnedClips && batch.scissor == scissor;
        if (samePage && sameClip && batch.filter == now.filter) earliest = &batch;
        if (earliest && !page) break;  // plain colours fit anywhere, but make the whole batch slower
        // Checked after the batch itself was considered: a quad may join a batch it overlaps, as
        // it is drawn last there, but going further back would put it under that batch.
        if (!batch.covered.cut(place).empty()) break;
    }
    if (earliest) return *earliest;
    return batches.emplace_back(Batch{.filter = now.filter, .turned = turnedClips, .scissor = scissor, .covered = place});
}

void Painter::quad(const std::shared_ptr<Page>& page, Corner (&c)[4], unsigned tint, bool smooth) {
    const Box place = around(c[0].at, c[1].at, c[2].at, c[3].at);
    const Box limit = clips.empty() ? screen : clips.back().box;
    const Box seen = place.cut(limit);
    if (seen.empty()) return;

    // Where the edge of a clip goes through it, an upright one is cut here and stays in its batch; the GPU cuts a turned one.
    Box scissor;
    // Without a clip the limit is the screen, whose edge needs no cutting here.
    if (!clips.empty() && seen != place) {
        // Judged by the corners and not by the matrix, since letters in pixels do not use it.
        const bool isUpright = c[0].at.y == c[1].at.y && c[0].at.x == c[2].at.x;
        if (isUpright)
            trim(c, seen);
        else
            scissor = limit;
    }

    auto& batch = batchFor(page, smooth, scissor, seen);
    batch.covered = batch.covered.united(seen);
    batch.plain |= !page;
    // The first picture sets page and smoothing for the batch; later ones must match them.
    if (page && !batch.page) {
        batch.page = page;
        batch.smooth = smooth;
    }

    std::uint8_t colour[4];
    // The colours are multiplied with alpha: 0xFF8000 at alpha 0.5 becomes 128, 64, 0 with an
    // alpha of 128.
    for (int i = 0; i < 3; ++i)
        colour[i] = std::uint8_t((tint >> (16 - 8 * i) & 255) * now.alpha + 0.5);
    colour[3] = std::uint8_t(255 * now.alpha + 0.5);
    std::uint32_t packed;
    // add copies the bytes back the same way, so their order does not depend on the machine.
    std::memcpy(&packed, colour, 4);
    add(batch, c, packed);
}
void Painter::add(Batch& batch, const Corner (&corners)[4], std::uint32_t colour) {
    ++batch.count;
    // Kept for each quad, because one that joins an earlier batch is not next to the others of
    // that batch in `vertices`. `batch` must be an element of `batches`.
    batchOfQuad.push_back(size_t(&batch - batches.data()));
    for (auto& c : corners) {
        Vertex v{float(c.at.x), float(c.at.y), float(c.u), float(c.v), {}};
        std::memcpy(v.colour, &colour, 4);
        vertices.push_back(v);
    }
}

bool Painter::clip(Box area) {
    auto& m = now.matrix;
    Box limit = clips.empty() ? screen : clips.back().box, box = m * area;
    // For a turned clip this is only the box around it; the stencil does the exact cut.
    Clip clip{box.cut(limit), !upright(m), {}};
    // Nothing has been pushed or marked yet, so an unclip after false would close another clip.
    if (clip.box.empty()) return false;
    if (clip.turned) {
        Point at[4] = {{area.x, area.y}, {area.right(), area.y}, {area.x, area.bottom()}, {area.right(), area.bottom()}};
        for (int i = 0; i < 4; ++i)
            clip.area[i] = {m * at[i], -1, -1};
        // Marked before the count goes up: the first clip raises pixels from 0 to 1, one inside it
        // only those at 1 to 2, so the inner clip never reaches outside the outer. unclip unmarks
        // before it counts down, which finds the same pixels at their higher number.
        markClip(clip, Batch::mark);
        ++turnedClips;
    }
    clips.push_back(clip);
    return true;
}
void Painter::unclip() {
    if (clips.back().turned) {
        markClip(clips.back(), Batch::unmark);
        --turnedClips;
    }
    clips.pop_back();
}
void Painter::markClip(const Clip& clip, Batch::Kind kind) {
    // Pushed directly and not through batchFor, so that it stays between what was drawn before and
    // after it.
    batches.push_back({.kind = kind, .plain = true, .turned = turnedClips});
    add(batches.back(), clip.area, ~0u);
}

void Painter::useScissor(Box scissor) const {
    if (scissor.empty()) return glDisable(GL_SCISSOR_TEST);
    // Edges are rounded before the size is taken from them, so two boxes with a common edge meet
    // without gap or overlap.
    const int left = int(std::lround(scissor.x));
    const int right = int(std::lround(scissor.right()));
    const int top = int(std::lround(scissor.y));
    const int bottom = int(std::lround(scissor.bottom()));
    glEnable(GL_SCISSOR_TEST);
    glScissor(left, int(screen.h) - bottom, right - left, bottom - top);  // its rows count from below
}

// The stencil holds for each pixel how many turned clips it lies in.
void Painter::useStencil(const Batch& batch) {
    const GLboolean paints = batch.kind == Batch::pictures;
    // Marks change only the stencil, so their colour stays off the screen.
    glColorMask(paints, paints, paints, paints);
    if (paints && batch.turned == 0) return glDisable(GL_STENCIL_TEST);
    const GLenum counting = batch.kind == Batch::mark ? GL_INCR : GL_DECR;
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(GL_EQUAL, batch.turned, 0xFF);
    glStencilOp(GL_KEEP, GL_KEEP, paints ? GL_KEEP : counting);
}

void Painter::sortByBatch() {
    int quads = 0;
    // Each batch gets its start and its count goes back to 0, to serve as the filling place below.
    // If three quads belong to batches 0, 1 and 0, the starts are 0 and 2, and the third quad goes
    // to place 1. Within a batch the order of drawing stays.
    for (auto& batch : batches) {
        batch.first = quads;
        quads += std::exchange(batch.count, 0);
    }
    sorted.resize(vertices.size());
    for (size_t quad = 0; quad < batchOfQuad.size(); ++quad) {
        auto& batch = batches[batchOfQuad[quad]];
        std::copy_n(&vertices[quad * 4], 4, &sorted[size_t(batch.first + batch.count) * 4]);
        ++batch.count;
    }
}

void Painter::send() {
    done.quads = int(vertices.size() / 4);
    if (batches.empty()) return;
    sortByBatch();
    gpu->load(sorted);
    bool scissorIsOn = false;
    bool stencilIsOn = false;
    for (auto& b : batches) {
        // show comes before the needs are worked out, since `multiplied` is known only once the
        // page is on the GPU.
        if (b.page) gpu->show(*b.page, b.smooth);
        int needs = b.plain ? Gpu::plain : 0;
        if (b.page && !b.page->multiplied) needs |= Gpu::multiply;
        if (b.page && b.page->pixels.format == Pixels::alpha) needs |= Gpu::white;
        gpu->use(needs, b.filter ? &filters[size_t(b.filter - 1)] : nullptr, screen);

        const bool needsScissor = !b.scissor.empty();
        const bool needsStencil = b.turned > 0 || b.kind != Batch::pictures;
        // Also called for the first batch that no longer needs it, to switch it off.
        if (needsScissor || scissorIsOn) useScissor(b.scissor);
        if (needsStencil || stencilIsOn) useStencil(b);
        scissorIsOn = needsScissor;
        stencilIsOn = needsStencil;
        gpu->quads(b.first, b.count);
        ++done.batches;
    }
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_STENCIL_TEST);
    // The last batch may be an unmark, which turns colour writing off; the next painting's glClear
    // would then leave the colours as they were.
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
}

std::vector<std::uint8_t> Painter::pixels() const {
    size_t row = size_t(screen.w) * 4, rows = size_t(screen.h);
    std::vector<std::uint8_t> read(row * rows), up(row * rows);
    glReadPixels(0, 0, int(screen.w), int(screen.h), GL_RGBA, GL_UNSIGNED_BYTE, read.data());
    // glReadPixels gives the bottom row first, so the rows are copied in reverse.
    for (size_t y = 0; y < rows; ++y)
        std::copy_n(&read[(rows - 1 - y) * row], row, &up[y * row]);
    return up;
}
