#pragma once
#include "sandbox/content/drawing/Paper.h"

// The textures that screens ask for: name, size and drawing of each, by the atlas that they lie in.
// There is no list of atlases: each file in common/ and features/ announces its own.

using Look = std::function<void(Pen pen, double w, double h)>;  // fills a texture of this size

struct Texture {
    std::string name;
    int width, height;
    Look look;
};

struct Sheet {
    std::string path;  // of the atlas below the asset folder, without ending
    std::vector<Texture> textures;
};

// A constant of this type puts an atlas into the catalogue. One without textures is not written.
struct ListedAtlas {
    ListedAtlas(std::string path, std::vector<Texture> (*textures)());
};

// Likewise for a pack that comes and goes with its screens: it holds copies of textures that other atlases list.
struct CopiedAtlas {
    CopiedAtlas(std::string path, std::vector<std::string> names);
};

// All atlases. Throws if a path or a texture stands twice, or if a pack names a texture that no atlas lists.
std::vector<Sheet> catalogue();
