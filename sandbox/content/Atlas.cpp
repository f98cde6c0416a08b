/*
 * Packs pictures into one texture and lists where each lies. add() cuts a picture down to its ink
 * unless its margins are kept. packed() sorts the parts by height, tries several widths with
 * layOut and draws the parts onto the smallest sheet; write() stores that sheet as a PNG beside
 * its XML list.
 */
#include "sandbox/content/Atlas.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <pugixml.hpp>
#include <sstream>
#include <stdexcept>

namespace {

constexpr int LARGEST = 4096;

struct Spot { int x, y; };

// Places for all sizes, the highest first, in rows of the given width, a clear pixel round each; gives the height needed.
int layOut(const std::vector<std::pair<int, int>>& sizes, int width, std::vector<Spot>& spots) {
    int x = 0, y = 0, row = 0;
    spots.clear();
    for (auto [w, h] : sizes) {
        // A part too wide for the sheet gives a height over the limit, which makes packed() skip
        // this width.
        if (w + 2 > width) return LARGEST + 1;
        // With width 64, sizes 30 by 20, 30 by 10 and 10 by 8 get the spots 1,1 and 33,1 and, in a
        // new row, 1,23; the height is 32.
        if (x + w + 2 > width) x = 0, y += row, row = 0;
        spots.push_back({x + 1, y + 1});
        x += w + 2;
        row = std::max(row, h + 2);
    }
    return y + row;
}

}  // namespace

Ink inkOf(const Picture& picture) {
    cairo_surface_t* surface = picture.surface();
    cairo_surface_flush(surface);
    const unsigned char* pixels = cairo_image_surface_get_data(surface);
    const int stride = cairo_image_surface_get_stride(surface);
    // The box starts inside out, so the first pixel with alpha sets all four sides.
    Ink ink = {picture.width, picture.height, 0, 0};
    for (int y = 0; y < picture.height; ++y) {
        auto* row = reinterpret_cast<const std::uint32_t*>(pixels + size_t(y) * stride);
        for (int x = 0; x < picture.width; ++x)
            if (row[x] >> 24) ink = {std::min(ink.left, x), std::min(ink.top, y), std::max(ink.right, x + 1), y + 1};
    }
    // right stays 0 when no pixel has alpha; one pixel then stands for the picture, so that its
    // part is not empty.
    return ink.right ? ink : Ink{0, 0, 1, 1};
}

void Atlas::add(std::string name, const Picture& picture, Margins margins) {
    auto [left, top, right, foot] = margins == Margins::kept ? Ink{0, 0, picture.width, picture.height} : inkOf(picture);
    parts.push_back({std::move(name), picture, left, top, right - left, foot - top, margins});
}

Atlas::Packed Atlas::packed(const std::string& name) const {
    std::vector<const Part*> order;
    for (const Part& part : parts) order.push_back(&part);
    std::stable_sort(order.begin(), order.end(), [](auto* a, auto* b) { return a->height > b->height; });
    std::vector<std::pair<int, int>> sizes;
    for (const Part* part : order) sizes.emplace_back(part->width, part->height);

    int width = 0, height = 0;
    std::vector<Spot> spots, trial;
    for (int w = 16; w <= LARGEST; w *= 2) {
        int needed = layOut(sizes, w, trial), h = std::bit_ceil(unsigned(needed));
        // Of equal areas the narrower sheet, found first, is kept.
        if (needed > LARGEST || (width && w * h >= width * height)) continue;
        width = w, height = h, spots = trial;
    }
    if (!width) throw std::runtime_error(name + ": too much for one texture");

    Picture sheet(width, height);
    pugi::xml_document list;
    pugi::xml_node root = list.append_child("TextureAtlas");
    root.append_attribute("imagePath") = (name + ".png").c_str();
    for (size_t i = 0; i < order.size(); ++i) {
        const auto& [part, picture, left, top, w, h, margins] = *order[i];
        auto [x, y] = spots[i];
        cairo_set_source_surface(sheet, picture.surface(), x - left, y - top);
        const int edge = margins == Margins::kept;
        // A kept picture fills the ring round it with copies of its edge pixels, so smoothing at
        // the border does not mix in clear ones.
        if (edge) cairo_pattern_set_extend(cairo_get_source(sheet), CAIRO_EXTEND_PAD);
        cairo_rectangle(sheet, x - edge, y - edge, w + 2 * edge, h + 2 * edge);
        cairo_fill(sheet);
        pugi::xml_node place = root.append_child("SubTexture");
        place.append_attribute("name") = part.c_str();
        auto put = [&](const char* key, int value) { place.append_attribute(key) = value; };
        put("x", x), put("y", y), put("width", w), put("height", h);
        // A 100 by 80 picture with 60 by 40 of ink from 10,5 gets frameX -10, frameY -5 and a
        // frame of 100 by 80.
        if (w != picture.width || h != picture.height)
            put("frameX", -left), put("frameY", -top), put("frameWidth", picture.width), put("frameHeight", picture.height);
    }
    std::ostringstream text;
    list.save(text, " ");
    return {sheet, text.str()};
}

void Atlas::write(const Output& out, const std::string& path) const {
    auto [sheet, places] = packed(path.substr(path.rfind('/') + 1));
    out.png(path + ".png", sheet.surface());
    out.file(path + ".xml", places);
}
