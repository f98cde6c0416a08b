/*
 * Turns a picture into a texture of blocks, 16 bytes for each 4 by 4 pixels. blocksOf reads every
 * block through pixelAt, and alphasOf and coloursOf each choose two end values and a step between
 * them for each pixel. Numbers within blocks go low byte first, the lengths round them high byte
 * first.
 */
#include "sandbox/content/files/Blocks.h"

#include "sandbox/tables/Amf3.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstdint>

namespace {

struct Pixel {
    int r, g, b, a;
};
using Block = std::array<Pixel, 16>;

// Cairo stores colours multiplied by alpha, here read as blue, green, red, alpha. The division
// undoes that with rounding: 64 at alpha 128 gives 128.
Pixel pixelAt(const Picture& picture, int x, int y) {
    cairo_surface_t* surface = picture.surface();
    const unsigned char* p = cairo_image_surface_get_data(surface) + size_t(y) * cairo_image_surface_get_stride(surface) + x * 4;
    const int alpha = p[3];
    auto plain = [&](int value) { return alpha ? std::min(255, (value * 255 + alpha / 2) / alpha) : 0; };
    return {plain(p[2]), plain(p[1]), plain(p[0]), alpha};
}

std::string littleEndian(std::uint64_t value, int bytes) {
    std::string text;
    for (int i = 0; i < bytes; ++i)
        text += char(value >> 8 * i);
    return text;
}

// The eight values between the lightest and the least light, and which of them each pixel takes.
std::string alphasOf(const Block& block) {
    auto [low, high] = std::minmax_element(block.begin(), block.end(), [](auto& one, auto& other) { return one.a < other.a; });
    const int first = high->a, second = low->a;
    std::uint64_t choices = 0;
    for (int i = 0; i < 16 && first > second; ++i) {
        // Steps run from 0 at the first alpha to 7 at the second, but the format numbers the two
        // ends 0 and 1, so steps 1 to 6 become 2 to 7. If all alphas are equal the loop is
        // skipped, which also avoids dividing by zero.
        const int step = ((first - block[i].a) * 7 + (first - second) / 2) / (first - second);  // from the first
        choices |= std::uint64_t(step == 0 ? 0 : step == 7 ? 1 : step + 1) << 3 * i;
    }
    return littleEndian(first, 1) + littleEndian(second, 1) + littleEndian(choices, 6);
}

// The same with four colours on the way from the darkest to the brightest.
std::string coloursOf(const Block& block) {
    // Clear pixels have no say in the two colours.
    auto brightness = [](const Pixel& p) { return p.a ? 2 * p.r + 4 * p.g + p.b : -1; };
    Pixel dark = {}, bright = {};
    int low = 1 << 20, high = -1;
    for (const Pixel& p : block) {
        const int value = brightness(p);
        if (value < 0) continue;
        if (value < low) {
            low = value;
            dark = p;
        }
        if (value > high) {
            high = value;
            bright = p;
        }
    }
    auto packed = [](const Pixel& p) {
        return (p.r * 31 + 127) / 255 << 11 | (p.g * 63 + 127) / 255 << 5 | (p.b * 31 + 127) / 255;
    };
    std::uint32_t choices = 0;
    for (int i = 0; i < 16 && high > low; ++i) {
        // With low 400 and high 1000, a brightness of 800 is step 1, written as 2. Clear pixels
        // count as darkest.
        const int value = std::max(low, brightness(block[i])), step = ((high - value) * 3 + (high - low) / 2) / (high - low);
        choices |= std::uint32_t(step == 0 ? 0 : step == 3 ? 1 : step + 1) << 2 * i;
    }
    return littleEndian(packed(bright), 2) + littleEndian(packed(dark), 2) + littleEndian(choices, 4);
}

}  // namespace

// Needs sides that are powers of two from 4 on: blocks are read whole, and the head holds only the
// exponents, such as 8 for 256.
std::string blocksOf(const Picture& picture) {
    cairo_surface_flush(picture.surface());
    std::string blocks;
    for (int y = 0; y < picture.height; y += 4)
        for (int x = 0; x < picture.width; x += 4) {
            Block block;
            for (int i = 0; i < 16; ++i)
                block[i] = pixelAt(picture, x + i % 4, y + i / 4);
            blocks += alphasOf(block) + coloursOf(block);
        }
    constexpr char ALPHA_BLOCKS = 5;
    auto power = [](int size) { return char(std::countr_zero(unsigned(size))); };
    const std::string head = {ALPHA_BLOCKS, power(picture.width), power(picture.height), 1};
    const std::string body = head + bigEndian(blocks.size(), 3) + blocks;
    return "ATF" + bigEndian(body.size(), 3) + body;
}
