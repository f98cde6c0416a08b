#pragma once
#include "sandbox/content/Buttons.h"
#include "sandbox/content/Panels.h"

// The textures that screens ask for: name, size and drawing of each, by the atlas that they lie in.

using Look = std::function<void(Pen pen, double w, double h)>;      // fills a texture of this size

struct Texture {
    std::string name;
    int width, height;
    Look look;
};

struct Sheet {
    std::string path;                       // of the atlas below the asset folder, without ending
    std::vector<Texture> textures;
};

std::vector<Sheet> catalogue();

// The textures by subject.
std::vector<Texture> frameTextures(), boardTextures(), buttonTextures(), signTextures(), cityTextures(), cardTextures(),
    activityTextures(),
    mapTextures(), worldTextures(), battleTextures();

// ---- looks that many textures share ----

Look pictured(const std::string& art, double size = 1);             // an icon with its soft shadow, as large as fits
Look pressed(ButtonLook look = {}, const std::string& label = "");  // a button with room for its shadow
Look menuEntry(const std::string& art, const std::string& caption); // a menu button, 66 by 78
Look lettered(const std::string& words, const std::vector<Colour>& colours = {"#fff6c2", "#ffc545"}, const char* font = SERIF);
Look titled(const std::string& words = "", RibbonKind kind = RibbonKind::red);      // a ribbon
// A part of a larger picture, w by h with its corner at x, y: halves and sides of panels that fit together.
Look partOf(double x, double y, double wholeWidth, double wholeHeight, Look whole);
