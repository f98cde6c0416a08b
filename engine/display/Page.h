#pragma once
#include <cstdint>
#include <functional>
#include <future>
#include <memory>
#include <string>
#include <vector>
#include "engine/display/Geometry.h"

// Pixels as the GPU takes them: red green blue alpha, or blocks of 4 × 4.
struct Pixels {
    enum Format { rgba, dxt1, dxt5 } format = rgba;
    int width = 0, height = 0;
    std::vector<std::uint8_t> bytes;
    bool multiplied = true;  // alpha is multiplied into the colours
    Pixels plain() const;    // the same as rgba
};

// What several textures may lie in: one picture on the GPU. It either keeps its pixels, or makes them when they are first
// drawn and again when the GPU has lost them.
class Page {
public:
    explicit Page(Pixels kept);
    Page(int width, int height, std::function<Pixels()> make);
    ~Page();
    const int width, height;
    void write(int x, int y, int w, int h, const std::uint8_t* rgba);  // a part of one that keeps its pixels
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
