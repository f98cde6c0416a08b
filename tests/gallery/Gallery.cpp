#include "tests/gallery/Gallery.h"
#include "engine/device/Application.h"
#include "engine/display/Painter.h"
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

// Each page comes up without an error and shows something.
TEST(Gallery, draws) {
    const char* folder = std::getenv("GALLERY");
    for (auto* page : GalleryPage::all()) {
        application().open({.width = 960, .height = 640, .window = false});
        page->build(*application().stage());
        for (int i = 0; i < 3; ++i) application().step(1 / 30.0);
        auto picture = application().picture();
        EXPECT_GT(application().painter().work().batches, 0) << page->name;
        if (folder) {
            std::filesystem::create_directories(folder);
            std::ofstream(std::filesystem::path(folder) / (std::string(page->name) + ".png"), std::ios::binary) << picture;
        }
        Instances::clear();
    }
}
