#pragma once
#include "sandbox/content/drawing/Paper.h"

#include <map>

// Hair, beards and hats as tables of paper pieces, back to front. Origin and size are those of a head.

enum class Part { hair, tie, beard, skin, hat, trim, plume, stone };  // whose colour the hero chooses
enum class Kind {                                                     // and its sizes
    piece,                                                            // ink, depth, edge, as in `cut`
    patch,                                                            // alpha
    lines,                                                            // width, alpha; several, parted by /
    shine,                                                            // width, alpha; a line within the piece before it
    studs,                                                            // radius of the dots on the points
    gem,                                                              // radius
    leaf,                                                             // turn; its stalk is on the point
    halo                                                              // radius of a ring with nine rays
};

// A colour of its own, or that of a part.
struct Tint {
    Tint(Colour colour) : colour(colour) {}
    Tint(const char* colour) : colour(colour) {}
    Tint(Part part) : part(part) {}
    Colour colour;
    Part part = {};
};

// Points, or a shape with a formula.
struct Form {
    Form(const char* points) : points(points) {}
    Form(Shape shape) : shape(std::move(shape)) {}
    std::string points;
    Shape shape;
};

struct Garment {
    Kind kind;
    Tint tint;
    double step;  // light (+) or shade (-)
    Form form;
    double size, depth = 1, edge = 0;
};

using Wardrobe = std::map<std::string, std::vector<Garment>>;
extern const Wardrobe HAIR, HAIR_BEHIND, BEARDS, HATS, HATS_BEHIND;
