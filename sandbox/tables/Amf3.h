/*
 * Appends AMF3 bytes to out, which the caller takes when done. put and flag write a type marker
 * and then the value, while number and text write the bare parts that callers need after a marker
 * of their own. Strings are numbered per object, so an Amf3 must serve a single stream.
 */
#pragma once
#include <bit>
#include <cstdint>
#include <map>
#include <string>

inline std::string bigEndian(std::uint64_t number, int bytes) {
    std::string out;
    while (bytes--)
        out += char(number >> 8 * bytes);
    return out;
}

// Writes the compact object encoding in which the client gets its tables and ready-made animations.
class Amf3 {
public:
    std::string out;

    void mark(int type) { out += char(type); }
    void number(unsigned value) {  // 7 bits a byte, the fourth byte holds 8
        // Only 29 bits survive, so a negative int goes out in two's complement: -1 becomes four
        // bytes of 0xFF.
        value &= 0x1FFFFFFF;
        if (value >= 0x200000)
            out += {char(0x80 | value >> 22), char(0x80 | value >> 15), char(0x80 | value >> 8), char(value)};
        else if (value >= 0x4000)
            out += {char(0x80 | value >> 14), char(0x80 | value >> 7), char(value & 0x7F)};
        else if (value >= 0x80)
            out += {char(0x80 | value >> 7), char(value & 0x7F)};
        else
            out += char(value);
    }
    void text(const std::string& value) {
        if (value.empty()) return number(1);
        // The size is taken before the insertion, so the first text gets index 0.
        auto [known, isNew] = texts.try_emplace(value, unsigned(texts.size()));
        if (!isNew) return number(known->second << 1);
        number(unsigned(value.size()) << 1 | 1);
        out += value;
    }
    // Whole values.
    void put(const std::string& value) {
        mark(6);
        text(value);
    }
    void put(int value) {
        mark(4);
        number(unsigned(value));
    }
    void put(double value) {
        mark(5);
        out += bigEndian(std::bit_cast<std::uint64_t>(value), 8);
    }
    void flag(bool value) { mark(value ? 3 : 2); }

private:
    std::map<std::string, unsigned> texts;
};
