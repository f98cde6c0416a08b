/*
 * Writes numbers, reals and texts at the end of `data` and reads them back from `at`. Whole
 * numbers wider than a byte go through the two `number` methods, which choose the order of their
 * bytes; `real` orders its two halves itself. `inflate` starts from the first byte wherever `at`
 * stands, so it belongs before the first read.
 */
#include "engine/core/Bytes.h"
#include <zlib.h>
#include <algorithm>
#include <bit>

unsigned Bytes::number(int bytes) {
    auto* from = reinterpret_cast<const std::uint8_t*>(take(size_t(bytes)));
    unsigned v = 0;
    // Highest byte first: 01 02 gives 1 << 8 | 2 = 258, or 513 when little-endian.
    for (int i = 0; i < bytes; ++i)
        v = v << 8 | from[littleEndian ? bytes - 1 - i : i];
    return v;
}
void Bytes::number(int bytes, unsigned v) {
    for (int i = 0; i < bytes; ++i)
        data += char(v >> 8 * (littleEndian ? i : bytes - 1 - i));
}
double Bytes::real() {
    std::uint64_t first = number(4), second = number(4);
    return std::bit_cast<double>(littleEndian ? second << 32 | first : first << 32 | second);
}
void Bytes::real(double v) {
    auto bits = std::bit_cast<std::uint64_t>(v);
    auto high = unsigned(bits >> 32), low = unsigned(bits);
    number(4, littleEndian ? low : high);
    number(4, littleEndian ? high : low);
}
void Bytes::text(std::string_view v) {
    if (v.size() > 0xFFFF) missing("a text of at most 65535 bytes");
    u16(int(v.size()));
    data += v;
}

// Once inflated, in bytes. A few bytes can stand for gigabytes, while no file of the game comes near this.
static constexpr size_t largestFile = 128 << 20;

void Bytes::inflate() {
    z_stream stream{};
    stream.next_in = reinterpret_cast<Bytef*>(data.data());
    stream.avail_in = uInt(data.size());
    if (inflateInit(&stream) != Z_OK) missing("memory to inflate");
    std::string out;
    int state = Z_OK;
    while (state == Z_OK && out.size() < largestFile) {
        out.resize(std::min(std::max(4 * data.size(), 2 * out.size()) + 64, largestFile));
        // Growing may move the buffer, so the place to write is worked out anew from `total_out`.
        stream.next_out = reinterpret_cast<Bytef*>(out.data()) + stream.total_out;
        stream.avail_out = uInt(out.size() - stream.total_out);
        state = ::inflate(&stream, Z_NO_FLUSH);
    }
    out.resize(stream.total_out);
    inflateEnd(&stream);
    // Input that is cut off ends in an error state, output that is too large still in Z_OK. Either
    // way `data` and `at` are as before.
    if (state != Z_STREAM_END) missing("a whole zlib stream of a reasonable size");
    data = std::move(out);
    at = 0;
}
