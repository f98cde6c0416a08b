/*
 * Paints small scenes without a window and compares single pixels of the result with the colours
 * they should have. A test builds its scene on a stage of 100 by 100, paints, and then reads a
 * copy of the pixels, so a change to the scene shows only after the next paint. Some tests also
 * read the painter's counts of batches and quads, to hold down the work that a scene takes.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>
#include "engine/device/Application.h"
#include "engine/display/Image.h"
#include "engine/display/Page.h"
#include "engine/display/Painter.h"

namespace {
constexpr unsigned red = 0xFF0000, green = 0x00FF00, blue = 0x0000FF, white = 0xFFFFFF, grey = 0x808080;

// The colours run row by row from the top, and the shifts put each into bytes as red, green, blue,
// alpha. They are already multiplied by alpha: half-clear red is 0x80800000, not 0x80FF0000.
Ref<Texture> texture(int w, int h, std::initializer_list<unsigned> colours) {  // one a pixel, "alpha red green blue"
    std::vector<std::uint8_t> rgba;
    for (auto c : colours)
        for (int shift : {16, 8, 0, 24})
            rgba.push_back(std::uint8_t(c >> shift));
    return Texture::fromPixels(w, h, rgba);
}

class Painting : public testing::Test {
protected:
    void SetUp() override {
        application().open({.width = 100, .height = 100, .window = false});
        stage = application().stage();
    }
    void TearDown() override { stage = nullptr; }
    void paint() {
        application().painter().paint(*stage, 100, 100, 0);
        pixels = application().painter().pixels();
    }
    unsigned at(int x, int y) const {
        // Four bytes a pixel, 100 pixels a row: (5, 2) starts at byte 820. Nothing checks the
        // range, so paint first and keep x and y within 0 to 99.
        auto* p = &pixels[size_t(y * 100 + x) * 4];
        return unsigned(p[0] << 16 | p[1] << 8 | p[2]);
    }
    struct Pixel {
        int x, y;
        unsigned colour;
    };
    // An empty result means that all agree. Each channel may be off by 2, which leaves room for
    // rounding.
    std::string wrong(std::initializer_list<Pixel> wanted) const {  // tells of each that is not as wanted
        std::string all;
        for (auto& p : wanted) {
            bool near = true;
            for (int shift : {0, 8, 16})
                near &= std::abs(int(at(p.x, p.y) >> shift & 255) - int(p.colour >> shift & 255)) <= 2;
            if (!near) all += fmt::format("({}, {}) is {:06x}, not {:06x}  ", p.x, p.y, at(p.x, p.y), p.colour);
        }
        return all;
    }
    template <class T>
    Ref<T> show(Ref<T> o, double x, double y, double w, double h) {
        o->setSize(w, h);
        o->setPlace(x, y);
        stage->add(o);
        return o;
    }
    Ref<Stage> stage;
    std::vector<std::uint8_t> pixels;
};

}  // namespace

TEST_F(Painting, picturesLieWhereTheyShould) {
    auto four = texture(2, 2, {0xFFFF0000, 0xFF00FF00, 0xFF0000FF, 0xFFFFFFFF});
    auto plain = show(create<Image>(four), 0, 0, 20, 20);
    auto mirrored = show(create<Image>(four), 60, 0, 20, 20);
    // A size of 20 gave this picture, 2 pixels wide, the scale 10. With -10 it keeps its size but
    // lies to the left of its place, over 40 to 60.
    mirrored->setScaleX(-10);
    auto turned = show(create<Image>(four), 100, 0, 20, 20);
    turned->setRotation(1.5707963267949);
    // The right column, green over white, sits one pixel inside an empty frame of 4 by 4. Shown at
    // 40 by 40, each pixel becomes 10, so the green begins at (10, 50).
    auto region = show(create<Image>(Texture::region(four, {1, 0, 1, 2}, {-1, -1, 4, 4})), 0, 40, 40, 40);
    // Taken as stored on its side, the picture is turned back: its right column, green and white,
    // becomes the top row.
    auto onItsSide = show(create<Image>(Texture::region(four, {0, 0, 2, 2}, {}, true)), 60, 60, 20, 20);
    for (auto& i : {plain, mirrored, turned, region, onItsSide})
        i->smooth = false;
    paint();
    // clang-format off
    EXPECT_EQ(wrong({
        {5, 5, red}, {15, 5, green}, {5, 15, blue}, {15, 15, white}, {25, 5, 0}, {45, 5, green}, {55, 5, red}, {55, 15, blue},
        {95, 5, red}, {95, 15, green}, {85, 5, blue}, {5, 45, 0}, {15, 55, green}, {15, 65, white}, {25, 55, 0},
        {65, 65, green}, {75, 65, white}, {65, 75, red}, {75, 75, blue}}), "");
    // clang-format on
    EXPECT_EQ(application().painter().work().batches, 1) << "regions of one page go together";
}

TEST_F(Painting, aRowOfCardsTakesTheBatchesOfOneAndKeepsItsOrder) {
    auto ground = texture(1, 1, {0xFFFF0000});
    auto badge = texture(1, 1, {0xFF00FF00});
    // No ground touches another card's badge, so all the grounds can go in one batch and all the
    // badges in a second.
    for (int x : {0, 30, 60}) {
        show(create<Image>(ground), x, 0, 30, 30);
        show(create<Image>(badge), x + 10, 10, 10, 10);
    }
    paint();
    EXPECT_EQ(application().painter().work().batches, 2);

    show(create<Image>(ground), 35, 5, 20, 20);  // over the second badge
    paint();
    EXPECT_EQ(wrong({{5, 5, red}, {15, 15, green}, {45, 15, red}, {75, 15, green}}), "");
}

TEST_F(Painting, alphaTintAndFilterReachTheChildren) {
    auto group = create<Sprite>();
    auto half = texture(1, 1, {0x80800000});  // red at one half
    for (int i = 0; i < 2; ++i) {
        auto image = create<Image>(half);
        image->setSize(20, 20);
        image->setX(i * 10);
        group->add(image);
    }
    stage->add(group);
    auto tinted = show(create<Image>(texture(1, 1, {0xFFFFFFFF})), 0, 50, 20, 20);
    tinted->tint = grey;
    tinted->setAlpha(0.5);
    paint();
    // Where the two halves overlap, 128 + 128 * 127 / 255 is about 192, or 0xC0. The white one is
    // tinted to 0x80 and halved by its alpha to 0x40.
    EXPECT_EQ(wrong({{5, 5, 0x800000}, {15, 5, 0xC00000}, {5, 55, 0x404040}}), "");
    group->filter = greyed;
    paint();
    EXPECT_EQ(wrong({{5, 5, 0x272727}, {15, 5, 0x3B3B3B}}), "") << "as if the finished group were filtered";
    // Four rows of five, the last number of each being added: green gains 255, which shows as 0x80
    // at half alpha.
    group->filter = ColourMatrix{1, 0, 0, 0, 0, 0, 1, 0, 0, 255, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0};
    paint();
    EXPECT_EQ(wrong({{5, 5, 0x808000}}), "") << "what is added is seen only where something is";
    EXPECT_EQ(wrong({{45, 5, 0}}), "");
}

TEST_F(Painting, clipsAreNestedAndMayBeTurned) {
    auto outer = create<Sprite>(), inner = create<Sprite>();
    auto image = create<Image>(texture(2, 1, {0xFFFF0000, 0xFF00FF00}));
    image->smooth = false;
    image->setSize(100, 100);
    inner->add(image);
    outer->add(inner);
    stage->add(outer);
    // Only what lies in both clips remains: x from 20 up to 80 and y from 40 up to 60, without the
    // far edges.
    outer->setClipRect(Box{20, 20, 60, 60});
    inner->setClipRect(Box{0, 40, 100, 20});
    paint();
    EXPECT_EQ(
        wrong(
            {{19, 50, 0}, {20, 50, red}, {49, 50, red}, {50, 50, green}, {79, 50, green}, {80, 50, 0}, {50, 39, 0}, {50, 60, 0}}),
        "");

    inner->setClipRect({});
    outer->setClipRect(Box{-20, -20, 40, 40});
    outer->setPlace(50, 50);
    // This brings the middle of the picture back to (50, 50), the point that outer turns about.
    // The turned clip has its sides 20 from there, so (33, 33), 24 away straight through a side,
    // is dark.
    inner->setPlace(-50, -50);
    outer->setRotation(0.785398163);
    show(create<Quad>(1, 1, blue), 0, 0, 10, 10);
    paint();
    EXPECT_EQ(wrong({{45, 30, red}, {55, 70, green}, {33, 33, 0}, {5, 5, blue}}), "") << "a square on its corner";
    image->setRotation(0.1);
    outer->setRotation(0);
    inner->setClipRect({});
    outer->setClipRect(Box{-20, -20, 40, 40});
    paint();
    EXPECT_TRUE(at(31, 50) && at(69, 50) && !at(29, 50) && !at(70, 50)) << "the edge also cuts what is turned";
}

TEST_F(Painting, aWindowOfAnotherShapeHasBars) {
    show(create<Quad>(1, 1, green), -50, 50, 200, 50);
    // The six numbers halve the scene and move it right by 25. The stage then fills 25 to 75
    // across and 0 to 50 down, and the quad, which is wider, must be cut there.
    application().painter().paint(*stage, 100, 100, 0, {0.5, 0, 0, 0.5, 25, 0});
    pixels = application().painter().pixels();
    EXPECT_EQ(wrong({{24, 40, 0}, {25, 25, green}, {74, 49, green}, {75, 40, 0}, {50, 24, 0}, {50, 50, 0}}), "");
}

TEST_F(Painting, nineSlicesKeepTheirCorners) {
    auto frame = texture(
        3, 3, {0xFFFF0000, 0xFF00FF00, 0xFFFF0000, 0xFF00FF00, 0xFF0000FF, 0xFF00FF00, 0xFFFF0000, 0xFF00FF00, 0xFFFF0000});
    auto slice = show(create<NineSlice>(frame, Box{1, 1, 1, 1}), 10, 10, 50, 30);
    slice->smooth = false;
    paint();
    EXPECT_EQ(
        wrong({{10, 10, red}, {59, 39, red}, {11, 10, green}, {58, 10, green}, {30, 11, blue}, {10, 20, green}, {60, 20, 0}}),
        "");
    EXPECT_EQ(slice->bounds(), (Box{10, 10, 50, 30}));
    slice->setWidth(1);
    paint();
    EXPECT_EQ(wrong({{10, 10, red}, {11, 10, 0}}), "");
    slice->setWidth(0);
    paint();
    EXPECT_EQ(wrong({{10, 10, 0}}), "");
    // Mirrored, the slice runs left from x = 10: a width of 5 covers pixels 5 to 9, with a corner
    // at each end.
    slice->setScaleX(-1);
    slice->setWidth(5);
    paint();
    EXPECT_EQ(wrong({{9, 10, red}, {5, 10, red}, {7, 10, green}}), "");
}

TEST_F(Painting, whatCannotBeSeenIsNotSent) {
    auto list = create<Sprite>();
    list->setClipRect(Box{0, 0, 100, 50});
    stage->add(list);
    auto image = texture(1, 1, {0xFFFFFFFF});
    for (int i = 0; i < 300; ++i) {
        auto row = create<Image>(image);
        row->setSize(100, 10);
        // Rows 100 to 104 start at 0 to 40, inside the clip. Row 99 ends at 0 and row 105 starts
        // at 50, so they only touch it and must not count.
        row->setY(i * 10 - 1000);
        list->add(row);
    }
    paint();
    EXPECT_EQ(application().painter().work().quads, 5);
    list->setAlpha(0);
    paint();
    EXPECT_EQ(application().painter().work().quads, 0);
}

TEST_F(Painting, aLostContextLosesNoPicture) {
    std::string file = application().picture();  // a PNG, black
    show(create<Quad>(1, 1, green), 0, 0, 100, 100);
    file = application().picture();
    auto image = show(create<Image>(Texture::fromImage(file, "green")), 0, 0, 50, 50);
    image->texture()->page->makeAhead();  // those pixels serve once
    auto made = show(create<Image>(texture(1, 1, {0xFFFF0000})), 50, 50, 50, 50);
    image->smooth = made->smooth = false;
    for (int round = 0; round < 2; ++round) {
        paint();
        EXPECT_EQ(wrong({{20, 20, green}, {70, 70, red}}), "");
        application().painter().contextLost();
    }
}

TEST_F(Painting, anErrorEndsOneDrawing) {
    struct Broken : Sprite {
        void draw(Painter& p) override {
            // The error leaves this clip open. If it outlived the drawing, the quad would not
            // reach (50, 50).
            p.clip({0, 0, 5, 5});
            Ref<Sprite>()->count();
        }
    };
    stage->add(create<Broken>());
    show(create<Quad>(1, 1, green), 0, 0, 100, 100);
    paint();
    EXPECT_EQ(wrong({{50, 50, green}}), "");
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1);
}
