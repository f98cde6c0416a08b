#pragma once
#include "engine/display/Page.h"
#include "engine/display/Painter.h"

// The painter's side of OpenGL: programs, buffers and the pages that lie there.
struct Painter::Gpu {
    Gpu();
    ~Gpu();
    void load(const std::vector<Vertex>& vertices);
    void show(Page& page, bool smooth);  // makes it the texture to draw from
    // What a batch asks of the shader: to multiply alpha into the colours, to draw plain colours, to apply a colour matrix,
    // to take a page of alpha alone for white.
    enum Need { multiply = 1, plain = 2, filter = 4, white = 8 };
    void use(int needs, const ColourMatrix* matrix, Box screen);
    void quads(int first, int count);

private:
    struct Program {
        unsigned id = 0;
        int screen = -1, factors = -1, offsets = -1;
    };
    const Program& program(int needs);
    void upload(Page& page);
    Program programs[16];
    unsigned buffers[2] = {};
    bool hasBlocks = false;
    // Pages that ended leave their texture here to be deleted; pages of another context know another bin.
    std::shared_ptr<std::vector<unsigned>> bin = std::make_shared<std::vector<unsigned>>();
};
