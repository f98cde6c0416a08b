/*
 * Converts between 16-bit units and their byte sequences, and from a named character set to UTF-8.
 * The first two functions are each other's counterpart: what utf16to8 writes, utf8to16 reads back
 * unit by unit, halves of pairs and zeros included. Only encodeCharset goes through iconv.
 */
#include "game/framework/Charsets.h"
#include <iconv.h>
#include <cerrno>
#include <memory>
#include "engine/core/Object.h"

namespace {

// A sequence is a first byte, whose upper bits tell its length, and further bytes of six bits each.
constexpr int firstOfTwo = 0xC0, firstOfThree = 0xE0, firstOfFour = 0xF0, furtherByte = 0x80;
constexpr int bitsAByte = 6, furtherBits = 0x3F;
constexpr char16_t largestOfOne = 0x7F, largestOfTwo = 0x7FF;

// The mask drops the higher bits, so callers need only shift.
char furtherByteOf(int bits) { return char(furtherByte | (bits & furtherBits)); }

}  // namespace

namespace StringUtil {

std::string utf16to8(std::u16string_view text) {
    std::string bytes;
    for (char16_t unit : text) {
        if (unit > largestOfTwo) {
            // 0x20AC becomes E2 82 AC: the upper 4 bits, then twice 6.
            bytes += {char(firstOfThree | unit >> 2 * bitsAByte), furtherByteOf(unit >> bitsAByte), furtherByteOf(unit)};
        } else if (unit > largestOfOne || unit == 0) {
            // A zero becomes C0 80, so the result never contains a zero byte.
            bytes += {char(firstOfTwo | unit >> bitsAByte), furtherByteOf(unit)};
        } else {
            bytes += char(unit);
        }
    }
    return bytes;
}

std::u16string utf8to16(std::string_view bytes) {
    std::u16string text;
    while (!bytes.empty()) {
        const int first = static_cast<unsigned char>(bytes.front());
        bytes.remove_prefix(1);
        if (first <= largestOfOne) text += char16_t(first);
        // Stray further bytes are passed over, and so are first bytes of four-byte sequences,
        // whose remaining bytes then drop out here one by one.
        if (first < firstOfTwo || first >= firstOfFour) continue;

        const bool isOfThree = first >= firstOfThree;
        const size_t further = isOfThree ? 2 : 1;
        // A sequence cut off by the end is dropped.
        if (bytes.size() < further) break;
        int unit = first - (isOfThree ? firstOfThree : firstOfTwo);
        for (char next : bytes.substr(0, further))
            unit = unit << bitsAByte | (next & furtherBits);
        bytes.remove_prefix(further);
        text += char16_t(unit);
    }
    return text;
}

std::string encodeCharset(std::string_view text, const std::string& charset) {
    const iconv_t opened = iconv_open("UTF-8", charset.c_str());
    if (opened == iconv_t(-1)) throw Missing("the character set " + charset);
    // Closes the converter on every way out, exceptions included.
    const std::unique_ptr<void, int (*)(iconv_t)> converter(opened, iconv_close);

    std::string source(text);
    char* in = source.data();
    size_t inLeft = source.size();
    std::string result;
    while (inLeft > 0) {
        char piece[256];
        char* out = piece;
        size_t outLeft = sizeof piece;
        const bool stopped = iconv(converter.get(), &in, &inLeft, &out, &outLeft) == size_t(-1);
        // On E2BIG iconv has already moved `in` forward, so the next round goes on from there with
        // an empty piece.
        const bool isBroken = stopped && errno != E2BIG;  // else only the piece is full
        result.append(piece, out);
        // What was converted is appended before the "?", which keeps the order. Skipping one byte
        // makes sure that the loop ends.
        if (isBroken && inLeft > 0) {
            result += '?';
            ++in;
            --inLeft;
        }
    }
    return result;
}

}  // namespace StringUtil
