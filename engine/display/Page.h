#pragma once
#include "engine/display/Geometry.h"
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

// Pixels as the GPU takes them: red green blue alpha, or blocks of 4 × 4.
struct Pixels {
    enum Format { rgba, dxt1, dxt5 } format = rgba;
    int width = 0, height = 0;
    std::vector<std::uint8_t> bytes;
    bool multiplied = true;         // alpha is multiplied into the colours
    Pixels plain() const;           // the same as rgba
};

// What several textures may lie in: one picture on the GPU. It can make its pixels again when the GPU has lost them.
class Page {
public:
    explicit Page(Pixels first, std::function<Pixels()> again = {});
    ~Page();
    const int width, height;
    const bool multiplied;
    void write(int x, int y, int w, int h, const std::uint8_t* rgba);      // a part; only on pages made without `again`

private:
    friend class Painter;
    Pixels pixels;                  // with `again` only until they are on the GPU
    std::function<Pixels()> again;
    Box changed;                    // since they are there
    unsigned id = 0;                // of the GPU, in the context of this number
    int context = 0;
    std::shared_ptr<std::vector<unsigned>> bin;         // where the painter finds what it has to delete
};
