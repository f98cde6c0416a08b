#include "engine/display/Texture.h"
#include <fmt/format.h>
#include <png.h>
#include <zlib.h>
#include <cstring>
#include "engine/display/Page.h"

Page::Page(Pixels kept) : width(kept.width), height(kept.height), pixels(std::move(kept)) {}
Page::Page(int width, int height, std::function<Pixels()> make) : width(width), height(height), make(std::move(make)) {}
Page::~Page() {
    if (id && bin) bin->push_back(id);
}
void Page::write(Box part, const std::uint8_t* alphas, int stride) {
    auto* corner = &pixels.bytes[size_t(part.y * width + part.x)];
    for (int row = 0; row < part.h; ++row)
        std::memcpy(corner + row * width, alphas + row * stride, size_t(part.w));
    changed = changed.empty() ? part : changed.united(part);
}
void Page::makeAhead() {
    if (make) ahead = std::async(make);
}
Pixels Page::made() {
    auto pixels = ahead.valid() ? ahead.get() : make();
    const bool fillsPage = pixels.width == width && pixels.height == height;
    if (!fillsPage) missing("pixels of the page's size");  // the GPU would read on behind them
    return pixels;
}

namespace {
constexpr int largest = 8192;  // a side; more is a broken file

[[noreturn]] void refuse(std::string_view name, std::string_view why) {
    throw std::runtime_error(fmt::format("texture {}: {}", name, why));
}

Ref<Texture> whole(std::shared_ptr<Page> page, std::string_view name) {
    auto t = create<Texture>();
    t->name = name;
    t->part = t->frame = {0, 0, double(page->width), double(page->height)};
    t->page = std::move(page);
    return t;
}

// A file is checked when it is loaded and decoded when it is first drawn, if ever. Each chunk ends with a sum over it.
struct Size {
    int width = 0, height = 0;
};
Size checkPng(std::string_view bytes, std::string_view name) {
    if (!bytes.starts_with("\x89PNG\r\n\x1A\n")) refuse(name, "no PNG");
    auto number = [&](size_t at) {
        unsigned v = 0;
        for (size_t i = at; i < at + 4; ++i)
            v = v << 8 | std::uint8_t(bytes[i]);
        return v;
    };
    Size size;
    for (size_t at = 8; bytes.size() - at >= 12;) {
        size_t length = number(at);
        if (length > bytes.size() - at - 12) break;
        auto chunk = bytes.substr(at + 4, length + 4);
        if (crc32(0, reinterpret_cast<const Bytef*>(chunk.data()), uInt(chunk.size())) != number(at + 8 + length))
            refuse(name, "damaged");
        if (chunk.starts_with("IHDR") && length >= 8) {
            if (size.width) refuse(name, "two headers");  // the decoder would believe the first
            unsigned w = number(at + 8), h = number(at + 12);
            if (!w || !h || w > largest || h > largest) refuse(name, "impossible size");
            size = {int(w), int(h)};
        }
        if (chunk.starts_with("IEND")) {
            if (!size.width) refuse(name, "no header");
            return size;
        }
        at += length + 12;
    }
    refuse(name, "ends too early");
}
Pixels decodePng(std::string_view bytes, std::string_view name) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    struct End {
        png_image& image;
        ~End() { png_image_free(&image); }
    } end{image};
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) refuse(name, image.message);
    image.format = PNG_FORMAT_RGBA;
    Pixels p{Pixels::rgba, int(image.width), int(image.height), std::vector<std::uint8_t>(PNG_IMAGE_SIZE(image))};
    if (!png_image_finish_read(&image, nullptr, p.bytes.data(), 0, nullptr)) refuse(name, image.message);
    for (auto *at = p.bytes.data(), *end = at + p.bytes.size(); at < end; at += 4)
        if (unsigned alpha = at[3]; alpha < 255)
            for (int c = 0; c < 3; ++c) {
                unsigned v = at[c] * alpha + 128;
                at[c] = std::uint8_t((v + (v >> 8)) >> 8);  // divided by 255
            }
    return p;
}

// The container of compressed textures; all numbers big-endian.
//     "ATF"    signature
//     then     3 bytes length of all that follows; or, from the second version on:
//              3 bytes reserved, byte 255, byte version, 4 bytes length of all that follows
//     byte     bit 7: cube map; bits 0 to 6: format. Taken here: 3 blocks without alpha, 5 blocks with alpha
//     2 bytes  width and height, each as its logarithm to base 2
//     byte     count of sizes, the full one first, each half of the one before
//     each     for every kind of GPU in turn (desktop: DXT1, with alpha DXT5; then PVRTC, ETC1, …) the length of its blocks
//              (3 bytes; 4 from the second version on; 0: not included) and the blocks
// The colours are not multiplied with alpha. Only the full size's desktop blocks are used; files need hold nothing else.
Pixels decodeContainer(std::string_view bytes, std::string_view name) {
    size_t at = 3;
    auto number = [&](int count) {
        if (size_t(count) > bytes.size() - at) refuse(name, "ends too early");
        size_t v = 0;
        while (count--)
            v = v << 8 | std::uint8_t(bytes[at++]);
        return v;
    };
    if (bytes.size() < 16 || !bytes.starts_with("ATF")) refuse(name, "no compressed texture");
    bool wide = std::uint8_t(bytes[6]) == 255;
    if (wide) at = 8;
    if (number(wide ? 4 : 3) > bytes.size() - at) refuse(name, "ends too early");
    auto format = number(1), across = number(1), down = number(1), sizes = number(1);
    if (format != 3 && format != 5)
        refuse(name, fmt::format("format {} is none of the two that hold plain blocks (3, 5)", format));
    if (across > 13 || down > 13 || !sizes) refuse(name, "impossible size");
    Pixels p{format == 5 ? Pixels::dxt5 : Pixels::dxt1, 1 << across, 1 << down, {}, format == 3};
    size_t length = number(wide ? 4 : 3),
           needed = size_t((p.width + 3) / 4) * size_t((p.height + 3) / 4) * (format == 5 ? 16 : 8);
    if (!length) refuse(name, "has no blocks for this kind of GPU");
    if (length != needed || length > bytes.size() - at) refuse(name, "its blocks do not fill its size");
    p.bytes.assign(bytes.begin() + std::ptrdiff_t(at), bytes.begin() + std::ptrdiff_t(at + length));
    return p;
}

// One block of colours: two of 16 bits and 16 choices between them.
void colours(const std::uint8_t* block, std::uint8_t (&out)[16][4], bool always4) {
    int c[4][3], first = block[0] | block[1] << 8, second = block[2] | block[3] << 8;
    for (int i = 0; i < 2; ++i) {
        int v = i ? second : first, r = v >> 11, g = v >> 5 & 63, b = v & 31;
        c[i][0] = r << 3 | r >> 2;
        c[i][1] = g << 2 | g >> 4;
        c[i][2] = b << 3 | b >> 2;
    }
    bool four = always4 || first > second;
    for (int k = 0; k < 3; ++k) {
        c[2][k] = four ? (2 * c[0][k] + c[1][k]) / 3 : (c[0][k] + c[1][k]) / 2;
        c[3][k] = four ? (c[0][k] + 2 * c[1][k]) / 3 : 0;
    }
    for (int i = 0; i < 16; ++i) {
        int which = block[4 + i / 4] >> i % 4 * 2 & 3;
        for (int k = 0; k < 3; ++k)
            out[i][k] = std::uint8_t(c[which][k]);
        out[i][3] = 255;
    }
}
// One block of alpha: two values and 16 choices of 3 bits.
void alphas(const std::uint8_t* block, std::uint8_t (&out)[16][4]) {
    int a[8] = {block[0], block[1]};
    // The others lie evenly between the two. If the first is not the greater, the last two are clear and opaque instead.
    const int steps = a[0] > a[1] ? 7 : 5;
    a[7] = 255;
    for (int i = 1; i < steps; ++i)
        a[i + 1] = ((steps - i) * a[0] + i * a[1]) / steps;
    std::uint64_t choices = 0;
    for (int i = 7; i >= 2; --i)
        choices = choices << 8 | block[i];
    for (int i = 0; i < 16; ++i)
        out[i][3] = std::uint8_t(a[choices >> 3 * i & 7]);
}
}  // namespace

Pixels Pixels::plain() const {
    if (!inBlocks()) return *this;
    Pixels p{rgba, width, height, std::vector<std::uint8_t>(size_t(width) * size_t(height) * 4), multiplied};
    auto* block = bytes.data();
    for (int y = 0; y < height; y += 4)
        for (int x = 0; x < width; x += 4) {
            std::uint8_t out[16][4];
            colours(block + (format == dxt5 ? 8 : 0), out, format == dxt5);
            if (format == dxt5) alphas(block, out);
            block += format == dxt5 ? 16 : 8;
            for (int i = 0; i < 16; ++i)
                if (x + i % 4 < width && y + i / 4 < height)
                    std::memcpy(&p.bytes[size_t((y + i / 4) * width + x + i % 4) * 4], out[i], 4);
        }
    return p;
}

Ref<Texture> Texture::fromPixels(int width, int height, std::vector<std::uint8_t> rgba) {
    if (width <= 0 || height <= 0 || rgba.size() != size_t(width) * size_t(height) * 4)
        refuse("of pixels", "its size is not that of its pixels");
    return whole(std::make_shared<Page>(Pixels{Pixels::rgba, width, height, std::move(rgba)}), "pixels");
}

// They keep the file, which is much smaller than its pixels.
static Ref<Texture> ofFile(int width, int height, std::string_view bytes, std::string_view name,
                           Pixels (*decode)(std::string_view, std::string_view)) {
    auto make = [decode, file = std::string(bytes), name = std::string(name)] { return decode(file, name); };
    return whole(std::make_shared<Page>(width, height, make), name);
}
Ref<Texture> Texture::fromImage(std::string_view bytes, std::string_view name) {
    auto size = checkPng(bytes, name);
    return ofFile(size.width, size.height, bytes, name, decodePng);
}
Ref<Texture> Texture::fromCompressed(std::string_view bytes, std::string_view name) {
    auto first = decodeContainer(bytes, name);
    return ofFile(first.width, first.height, bytes, name, decodeContainer);
}

Ref<Texture> Texture::region(Ref<Texture> whole, Box part, Box frame, bool turned) {
    auto t = create<Texture>();
    t->name = whole->name;
    t->page = whole->page;
    t->part = Box{whole->part.x + part.x, whole->part.y + part.y, part.w, part.h}.cut(whole->part);
    t->turned = turned;
    t->frame = !frame.empty() ? frame : turned ? Box{0, 0, part.h, part.w} : Box{0, 0, part.w, part.h};
    return t;
}
