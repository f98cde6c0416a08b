#pragma once
#include "sandbox/content/Output.h"
#include "sandbox/content/Paper.h"

// The box of all pixels that are not clear.
struct Ink { int left, top, right, foot; };
Ink inkOf(const Picture& picture);

// Pictures packed into one texture, with the list of their places that the client reads.
class Atlas {
public:
    // Empty margins are left out of the texture; the client puts them back, so the picture keeps its size.
    void add(std::string name, const Picture& picture);
    void write(const Output& out, const std::string& path) const;      // path.png and path.xml

private:
    struct Part { std::string name; Picture picture; int left, top, width, height; };
    std::vector<Part> parts;
};
