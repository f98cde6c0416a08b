/*
 * Loads small hand-made textures and checks both outcomes: good files must paint exact colours,
 * while cut, altered or oversized ones must be refused with a message that names the texture. A
 * shared helper turns each load into a text that is empty on success. Drawing goes through the
 * global application, which the tests open without a window, directly or by making their PNG.
 */
#include <gtest/gtest.h>
#include <zlib.h>
#include "engine/core/Bytes.h"
#include "engine/device/Application.h"
#include "engine/display/Image.h"
#include "engine/display/Page.h"
#include "engine/display/Painter.h"

namespace {
// One block of each kind: the left half red at 255, the right half blue at half alpha.
const std::string alphaBlock = {'\xFF', '\x80', '\x40', '\x02', '\x24', '\x40', '\x02', '\x24',
                                '\x00', '\xF8', '\x1F', '\x00', '\x50', '\x50', '\x50', '\x50'};
// The lengths are spelled out because the literals contain zero bytes, at which a string built
// without them would end.
const std::string compressed = std::string("ATF\x00\x00\x17", 6) + std::string("\x05\x02\x02\x01\x00\x00\x10", 7) + alphaBlock;
const std::string newer =
    std::string("ATF\x00\x00\x01\xFF\x03\x00\x00\x00\x18", 12) + std::string("\x05\x02\x02\x01\x00\x00\x00\x10", 8) + alphaBlock;

std::string png() {
    application().open({.width = 8, .height = 8, .window = false});
    return application().picture();
}
// Only runtime errors become text, so an exception of another kind fails the calling test instead
// of passing for a refusal.
std::string outcome(Ref<Texture> (*load)(std::string_view, std::string_view), const std::string& bytes) {
    try {
        return load(bytes, "hero")->page ? "" : "no page";
    } catch (const std::runtime_error& e) {
        return e.what();
    }
}
}  // namespace

TEST(Texture, readsBothVersionsOfTheCompressedContainer) {
    application().open({.width = 4, .height = 4, .window = false});
    auto& stage = *application().stage();
    for (auto& file : {compressed, newer}) {
        // Without this the second file would blend over the first, and its half-clear blue would
        // no longer lie on plain green.
        stage.removeAll();
        stage.add(create<Image>(Texture::fromCompressed(file, "hero")));
        application().painter().paint(stage, 4, 4, 0x00FF00);
        auto drawn = application().painter().pixels();
        EXPECT_EQ(std::vector(drawn.begin(), drawn.begin() + 3), (std::vector<std::uint8_t>{255, 0, 0}));
        // The last pixel without its fourth byte: blue at alpha 128 of 255 leaves 127 of the green
        // and adds 128 of blue.
        EXPECT_EQ(std::vector(drawn.end() - 4, drawn.end() - 1), (std::vector<std::uint8_t>{0, 127, 128}))
            << "half of it over green";
    }
    Pixels block{Pixels::dxt5, 4, 4, std::vector<std::uint8_t>(alphaBlock.begin(), alphaBlock.end())};
    auto plain = block.plain().bytes;
    EXPECT_EQ(std::vector(plain.begin(), plain.begin() + 4), (std::vector<std::uint8_t>{255, 0, 0, 255}));
    EXPECT_EQ(std::vector(plain.end() - 4, plain.end()), (std::vector<std::uint8_t>{0, 0, 255, 128}));
}

TEST(Texture, refusesBrokenFilesByName) {
    auto whole = png();
    for (auto [load, file] :
         {std::pair(&Texture::fromImage, whole), {&Texture::fromCompressed, compressed}, {&Texture::fromCompressed, newer}}) {
        EXPECT_EQ(outcome(load, file), "");
        // Begins with the empty file. A PNG's last 12 bytes are its closing chunk, so cuts inside
        // that are not tried; the older container, 29 bytes long, is cut to lengths 0 to 16.
        for (size_t cut = 0; cut < file.size() - 12; ++cut)
            EXPECT_EQ(outcome(load, file.substr(0, cut)).substr(0, 12), "texture hero") << cut;
        for (size_t at = 0; at < file.size(); ++at)
            for (int flip : {1, 0x80, 0xFF}) {  // refused or drawn, but no crash
                auto altered = file;
                altered[at] = char(altered[at] ^ flip);
                auto why = outcome(load, altered);
                EXPECT_TRUE(why.empty() || why.starts_with("texture hero")) << at << ": " << why;
            }
    }
    auto jpeg = compressed;
    // Byte 6 holds the format, which is 5 in the good file.
    jpeg[6] = 1;
    EXPECT_EQ(outcome(&Texture::fromCompressed, jpeg), "texture hero: format 1 is none of the two that hold plain blocks (3, 5)");
}

// The part of a PNG that tells its size, for a square.
static std::string headerOf(unsigned side) {
    Bytes chunk("IHDR");
    chunk.u32(side);
    chunk.u32(side);
    chunk.raw(std::string("\x08\x06\0\0\0", 5));  // red, green, blue and alpha of 8 bits each
    Bytes whole;
    // A chunk's length leaves out its four-letter type, so these 17 bytes are written as 13, while
    // the checksum covers both.
    whole.u32(unsigned(chunk.data.size() - 4));
    whole.raw(chunk.data);
    whole.u32(unsigned(crc32(0, reinterpret_cast<const Bytef*>(chunk.data.data()), uInt(chunk.data.size()))));
    return whole.data;
}

TEST(Texture, isNoLargerThanItsPixels) {
    constexpr int small = 8, large = 2048;
    auto file = png();
    file.insert(file.size() - 12, headerOf(large));  // before the last chunk, where no decoder looks for it
    EXPECT_EQ(outcome(&Texture::fromImage, file), "texture hero: two headers");

    // Should a size ever be wrong all the same, the picture stays clear.
    auto tooFew = [] { return Pixels{Pixels::rgba, small, small, std::vector<std::uint8_t>(small * small * 4)}; };
    auto texture = Texture::fromPixels(1, 1, {0, 0, 0, 0});
    texture->page = std::make_shared<Page>(large, large, tooFew);
    application().stage()->add(create<Image>(texture));
    application().painter().paint(*application().stage(), small, small, 0);
    // Reads the error count and clears it for whatever runs next.
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1);
}
