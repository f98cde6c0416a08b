#pragma once
#include "engine/display/DisplayObject.h"
#include "engine/display/Texture.h"

// Draws a display tree on the GPU. Pictures of one texture page go there together, whatever their colour, alpha and clip, unless
// something else lies between them; what a clip or the screen hides does not go there at all. Needs a current OpenGL ES context.
class Painter : public Object {
public:
    explicit Painter(bool preparesTextures);
    ~Painter() override;
    static Painter* preparing();  // the one that takes textures as they are loaded; none where few of them are ever drawn
    void paint(DisplayObject& root, int width, int height, unsigned colour, const Matrix& view = {});  // `view`: to the pixels
    std::vector<std::uint8_t> pixels() const;  // of the last painting, before it is shown; red green blue alpha, top row first
    void contextLost();                        // the pages make their pixels again
    void prepare(const Texture& texture);      // hands it to the GPU now, so that its first frame does not wait for that
    struct Work {
        int quads = 0, batches = 0;
    };
    const Work& work() const { return done; }  // of the last painting

    bool inMotion = false;  // the painting is a frame among many: what zooms need not be sharp

    void draw(DisplayObject& object);  // at its place, with its alpha and filter

    // For `draw` of an object, in its own space.
    void picture(const Texture& texture, Box to, unsigned tint = 0xFFFFFF, bool smooth = true);
    // A part of it, given in its pixels.
    void picture(const Texture& texture, Box from, Box to, unsigned tint = 0xFFFFFF, bool smooth = true);
    void fill(Box area, unsigned colour);
    // With `inPixels`, `to` is in the pixels of the screen instead.
    void letter(const std::shared_ptr<Page>& page, Box part, Box to, unsigned colour, bool inPixels);
    bool clip(Box area);  // limits what follows, up to `unclip`; false: nothing would be seen, no `unclip`
    void unclip();
    const Matrix& matrix() const { return now.matrix; }  // to the screen's pixels

private:
    struct Vertex {
        float x, y, u, v;
        std::uint8_t colour[4];
    };
    // Four of them are in the order top left, top right, bottom left, bottom right. `u` and `v` are the place in the page.
    struct Corner {
        Point at;
        double u, v;
    };
    struct State {
        Matrix matrix;
        double alpha = 1;
        int filter = 0;
    };
    struct Clip {
        Box box;
        bool turned = false;
        Corner area[4];
    };
    // What makes a new batch: another page, filter or edge that cuts through turned pictures.
    struct Batch {
        enum Kind { pictures, mark, unmark } kind = pictures;  // the latter two write a turned clip into the stencil
        std::shared_ptr<Page> page;                            // none yet: plain colours take any
        bool smooth = true, plain = false;                     // `plain`: there are plain colours in it
        int filter = 0;                                        // in `filters`, counted from 1; 0: none
        int turned = 0;                                        // how many turned clips it must lie in
        Box scissor;                                           // empty: none
        Box covered;                                           // around all its quads
        int first = 0, count = 0;                              // in quads
    };
    struct Gpu;

    void quad(const std::shared_ptr<Page>& page, Corner (&corners)[4], unsigned tint, bool smooth);
    static void trim(Corner (&corners)[4], Box to);
    Batch& batchFor(const std::shared_ptr<Page>& page, bool smooth, Box scissor, Box place);
    void add(Batch& batch, const Corner (&corners)[4], std::uint32_t colour);
    void markClip(const Clip& clip, Batch::Kind kind);
    void sortByBatch();
    void send();
    void useScissor(Box scissor) const;
    static void useStencil(const Batch& batch);

    std::unique_ptr<Gpu> gpu;
    State now;
    Box screen;
    std::vector<Clip> clips;
    int turnedClips = 0;
    std::vector<ColourMatrix> filters;
    std::vector<Vertex> vertices;  // as they were drawn
    std::vector<size_t> batchOfQuad;
    std::vector<Vertex> sorted;  // batch after batch
    std::vector<Batch> batches;
    Work done;
};
