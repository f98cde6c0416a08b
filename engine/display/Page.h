#pragma once
#include <cstdint>
#include <functional>
#include <future>
#include <memory>
#include <string>
#include <vector>
#include "engine/display/Geometry.h"

// Pixels as the GPU takes them: red green blue alpha, the alpha alone of something white, or blocks of 4 × 4.
struct Pixels {
    enum Format { rgba, alpha, dxt1, dxt5 } format = rgba;
    int width = 0, height = 0;
    std::vector<std::uint8_t> bytes;
    bool multiplied = true;  // alpha is multiplied into the colours
    bool inBlocks() const { return format == dxt1 || format == dxt5; }
    Pixels plain() const;  // blocks as rgba
};

// What several textures may lie in: one picture on the GPU. It either keeps its pixels, or makes them when they are first
// drawn and again when the GPU has lost them.
class Page {
public:
    explicit Page(Pixels kept);
    Page(int width, int height, std::function<Pixels()> make);
    ~Page();
    const int width, height;
    void write(Box part, const std::uint8_t* alphas, int stride);  // into one that keeps its pixels as alpha
    void makeAhead();  // begins to make its pixels on another core; `make` therefore shares nothing with the program

private:
    friend class Painter;
    Pixels made();  // those made ahead, or else new ones
    Pixels pixels;
    std::function<Pixels()> make;
    std::future<Pixels> ahead;
    bool multiplied = true;                      // known once it is on the GPU
    Box changed;                                 // since then
    unsigned id = 0;                             // of the GPU
    std::shared_ptr<std::vector<unsigned>> bin;  // where the painter finds what it has to delete; each context has another
};
