#pragma once
#include "engine/display/Stage.h"
#include <vector>

// A page of what the engine can show, to be looked at: with GALLERY=folder the tests save a picture of each.
struct GalleryPage {
    GalleryPage(const char* name, void (*build)(Stage& stage)) : name(name), build(build) { all().push_back(this); }
    static std::vector<const GalleryPage*>& all() { static std::vector<const GalleryPage*> pages; return pages; }
    const char* name;
    void (*build)(Stage& stage);
};
#define GALLERY_PAGE(name, ...) static const GalleryPage page_##name(#name, __VA_ARGS__);
