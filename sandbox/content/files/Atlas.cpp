/*
 * Gathers pictures, cuts off their clear margins and packs them into one sheet with an XML list of
 * places. Adding only records a picture and its box; the work is done in packed, which merges
 * equal pictures, tries sheet widths with layOut, then paints the sheet and writes the list. The
 * order of the groups ties these steps together: sizes, spots and alike share their indexes, so
 * none of them may be reordered alone after the sort.
 */
#include "sandbox/content/files/Atlas.h"

#include "sandbox/content/files/Blocks.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <map>
#include <pugixml.hpp>
#include <sstream>
#include <stdexcept>

namespace {

constexpr int LARGEST = 4096;

struct Spot {
    int x, y;
};

// Places for all sizes, the highest first, in rows of the given width, a clear pixel round each; gives the height needed.
int layOut(const std::vector<std::pair<int, int>>& sizes, int width, std::vector<Spot>& spots) {
    int x = 0, y = 0, row = 0;
    spots.clear();
    for (auto [w, h] : sizes) {
        if (w + 2 > width) return LARGEST + 1;
        if (x + w + 2 > width) {
            x = 0;
            y += row;
            row = 0;
        }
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
    // Starts inside out, so that the first inked pixel sets all four sides. Right and foot lie one
    // past the last pixel.
    Ink ink = {picture.width, picture.height, 0, 0};
    for (int y = 0; y < picture.height; ++y) {
        auto* row = reinterpret_cast<const std::uint32_t*>(pixels + size_t(y) * stride);
        for (int x = 0; x < picture.width; ++x)
            if (row[x] >> 24) ink = {std::min(ink.left, x), std::min(ink.top, y), std::max(ink.right, x + 1), y + 1};
    }
    // A picture without ink counts as one clear pixel, so no region gets a size of zero.
    return ink.right ? ink : Ink{0, 0, 1, 1};
}

void Atlas::add(std::string name, const Picture& picture, Margins margins) {
    auto [left, top, right, foot] = margins == Margins::kept ? Ink{0, 0, picture.width, picture.height} : inkOf(picture);
    parts.push_back({std::move(name), picture, left, top, right - left, foot - top, margins});
}

// The client knows the twin of a region by this beginning of its name.
void Atlas::add(const std::string& name, const InBothScripts& pictures, Margins margins) {
    add(name, pictures.simplified, margins);
    if (pictures.traditional) add("script:" + name, *pictures.traditional, margins);
}

std::string Atlas::pixelsOf(const Part& part) {
    // The width is part of the key because 2 by 8 and 4 by 4 pixels have equally many bytes. Kept
    // pictures stay apart from trimmed ones, as they are painted with an extra edge.
    std::string pixels = std::to_string(part.width) + (part.margins == Margins::kept ? "kept" : "");
    cairo_surface_flush(part.picture.surface());
    const int stride = cairo_image_surface_get_stride(part.picture.surface());
    auto* first = reinterpret_cast<const char*>(cairo_image_surface_get_data(part.picture.surface()));
    for (int y = 0; y < part.height; ++y)
        pixels.append(first + size_t(part.top + y) * stride + part.left * 4, part.width * 4);
    return pixels;
}

Atlas::Packed Atlas::packed(const std::string& name, bool inBlocks) const {
    std::vector<std::vector<const Part*>> alike;  // what looks the same lies in the same place
    std::map<std::string, size_t> known;
    for (const Part& part : parts) {
        // The second argument is the index the group gets if the pixels are new.
        auto [at, isNew] = known.try_emplace(pixelsOf(part), alike.size());
        if (isNew) alike.emplace_back();
        alike[at->second].push_back(&part);
    }
    // High pictures first keep the rows tight. The indexes in known no longer fit after this.
    std::stable_sort(alike.begin(), alike.end(), [](auto& a, auto& b) { return a[0]->height > b[0]->height; });
    std::vector<std::pair<int, int>> sizes;
    for (auto& same : alike)
        sizes.emplace_back(same[0]->width, same[0]->height);

    int width = 0, height = 0;
    std::vector<Spot> spots, trial;
    // Tries every power of two as width. A needed height of 100 counts as 128 here, and 128 by 128
    // beats 256 by 64: the area is equal but the longer side is shorter.
    for (int w = 16; w <= LARGEST; w *= 2) {
        int needed = layOut(sizes, w, trial), h = std::bit_ceil(unsigned(needed));
        // the smallest, and of equals the one nearest to a square
        auto worth = [](int across, int down) { return std::pair(across * down, std::max(across, down)); };
        if (needed > LARGEST || (width && worth(w, h) >= worth(width, height))) continue;
        width = w;
        height = h;
        spots = trial;
    }
    if (!width) throw std::runtime_error(name + ": too much for one texture");
    if (!inBlocks) height = layOut(sizes, width, spots);  // only blocks need a power of two; empty rows cost the client memory

    Picture sheet(width, height);
    pugi::xml_document list;
    pugi::xml_node root = list.append_child("TextureAtlas");
    root.append_attribute("imagePath") = (name + ".png").c_str();
    for (size_t i = 0; i < alike.size(); ++i) {
        const Part& first = *alike[i][0];
        auto [x, y] = spots[i];
        // Shifts the picture so that the corner of its box lands on x, y; the rectangle keeps the
        // rest out.
        cairo_set_source_surface(sheet, first.picture.surface(), x - first.left, y - first.top);
        const int edge = first.margins == Margins::kept;
        // Repeats the border pixels into the clear pixel that layOut left round the picture.
        if (edge) cairo_pattern_set_extend(cairo_get_source(sheet), CAIRO_EXTEND_PAD);
        cairo_rectangle(sheet, x - edge, y - edge, first.width + 2 * edge, first.height + 2 * edge);
        cairo_fill(sheet);
        for (const Part* part : alike[i]) {
            pugi::xml_node place = root.append_child("SubTexture");
            place.append_attribute("name") = part->name.c_str();
            auto put = [&](const char* key, int value) { place.append_attribute(key) = value; };
            put("x", x);
            put("y", y);
            put("width", part->width);
            put("height", part->height);
            const Picture& whole = part->picture;
            // An untrimmed picture needs no frame. One of 40 by 40 with ink from 5, 8 to 25, 30 is
            // listed as 20 by 22 with frameX -5 and frameY -8.
            if (part->width == whole.width && part->height == whole.height) continue;
            put("frameX", -part->left);
            put("frameY", -part->top);
            put("frameWidth", whole.width);
            put("frameHeight", whole.height);
        }
    }
    std::ostringstream text;
    list.save(text, " ");
    return {sheet, text.str()};
}

void Atlas::write(const Output& out, const std::string& path, bool inBlocks) const {
    // The name is what follows the last slash, or the whole path if there is none.
    auto [sheet, places] = packed(path.substr(path.rfind('/') + 1), inBlocks);
    if (inBlocks)
        out.file(path + ".atf", blocksOf(sheet));
    else
        out.png(path + ".png", sheet.surface());
    out.file(path + ".xml", places);
}
