#pragma once
#include "sandbox/content/drawing/Scripts.h"
#include "sandbox/content/files/Output.h"

// The box of all pixels that are not clear.
struct Ink {
    int left, top, right, foot;
};
Ink inkOf(const Picture& picture);

// Clear margins are mostly left out of the texture; the client puts them back, so the picture keeps its size. A picture that is
// stretched or set against others keeps them, and its edge goes on by a pixel, so that no seam shows.
enum class Margins { trimmed, kept };

// Pictures packed into one texture, with the list of their places that the client reads.
class Atlas {
public:
    void add(std::string name, const Picture& picture, Margins margins = Margins::trimmed);
    void add(const std::string& name, const InBothScripts& pictures, Margins margins = Margins::trimmed);
    // Writes path.xml, and path.png or, for pictures that can do with fewer colours, the much smaller path.atf.
    void write(const Output& out, const std::string& path, bool inBlocks = false) const;

    struct Packed {
        Picture sheet;
        std::string places;
    };
    Packed packed(const std::string& name, bool inBlocks) const;

private:
    struct Part {
        std::string name;
        Picture picture;
        int left, top, width, height;
        Margins margins;
    };
    static std::string pixelsOf(const Part& part);
    std::vector<Part> parts;
};
