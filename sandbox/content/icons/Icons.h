#pragma once
#include "sandbox/content/drawing/Paper.h"

// Icons lie round 0, 0 and fill about 66 by 66. `art` names a shape, a colour or material and how splendid it is, such as
// "potion green 2"; the last two may be missing. Throws for an unknown word.
Drawing icon(const std::string& art);
Colour colourNamed(const std::string& name);

// The shapes by subject. A grade is 1 to 7.
struct IconShape {
    const char* name;
    void (*draw)(Pen pen, Colour colour, int grade);
    Colour usual;
};
extern const std::vector<IconShape> GEAR, GOODS, SIGNS;
