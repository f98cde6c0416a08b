#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>
#include "engine/core/Object.h"
#include "engine/display/Geometry.h"

// The pixels on the GPU that several textures may lie in. Keeps its source, so that it can be made again.
class Page;

// A picture to draw: a whole page or a region of it. Belongs to whoever loaded it; those who draw it hold it.
class Texture : public Object {
public:
    // Plain pixels, top row first, red green blue alpha, alpha multiplied in.
    static Ref<Texture> fromPixels(int width, int height, std::vector<std::uint8_t> rgba);
    static Ref<Texture> fromImage(std::string_view bytes, std::string_view name);       // a PNG; throws when it is broken
    static Ref<Texture> fromCompressed(std::string_view bytes, std::string_view name);  // the ".atf" container
    // A region of `whole`; `frame` is the picture's untrimmed box, seen from the region.
    static Ref<Texture> region(Ref<Texture> whole, Box part, Box frame = {}, bool turned = false);

    double width() const { return frame.w; }
    double height() const { return frame.h; }

    std::string name;  // for messages and tests
    std::shared_ptr<Page> page;
    Box part;   // in pixels of the page
    Box frame;  // the drawn box around `part`, in its pixels: x, y ≤ 0 where clear edges were trimmed
    bool turned = false;
};
