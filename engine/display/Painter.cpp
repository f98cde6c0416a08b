#include "engine/display/Painter.h"

void Painter::draw(DisplayObject& object) { object.draw(*this); }
void Painter::picture(const Texture&, Box, unsigned, bool) {}
void Painter::picture(const Texture&, Box, Box, unsigned, bool) {}
void Painter::fill(Box, unsigned) {}
bool Painter::clip(Box area) { return !area.empty(); }
void Painter::unclip() {}
