#pragma once
#include "engine/display/DisplayObject.h"
#include "engine/display/Texture.h"

// Draws a display tree: neighbours of one texture page go to the GPU together, and what a clip or the screen hides not at all.
class Painter {
public:
    void draw(DisplayObject& object);                   // at its place, with its alpha and filter

    // For `draw` of an object, in its own space.
    void picture(const Texture& texture, Box to, unsigned tint = 0xFFFFFF, bool smooth = true);
    void picture(const Texture& texture, Box from, Box to, unsigned tint = 0xFFFFFF, bool smooth = true);     // a part, in its pixels
    void fill(Box area, unsigned colour);
    bool clip(Box area);                                // limits what follows, up to `unclip`; false: nothing would be seen, no `unclip`
    void unclip();
};
