#pragma once
#include <string>
#include "engine/core/Object.h"

// Bytes to be written at the end and read from a place that moves on. Whole numbers are big-endian unless asked otherwise.
// Reading past the end throws `Missing`.
class Bytes {
public:
    Bytes() = default;
    explicit Bytes(std::string data) : data(std::move(data)) {}

    std::string data;
    size_t at = 0;  // where the next read begins
    bool littleEndian = false;

    size_t left() const { return at < data.size() ? data.size() - at : 0; }
    void clear() {
        data = {};
        at = 0;
    }

    int u8() { return std::uint8_t(*take(1)); }
    int u16() { return int(number(2)); }
    int i16() { return std::int16_t(number(2)); }
    int i32() { return int(number(4)); }
    unsigned u32() { return number(4); }
    double real();                                     // eight bytes
    std::string text() { return raw(size_t(u16())); }  // UTF-8 behind its length
    std::string raw(size_t length) { return {take(length), length}; }

    // The low bits of a number go out, whatever its sign.
    void u8(int v) { data += char(v); }
    void u16(int v) { number(2, unsigned(v)); }
    void u32(unsigned v) { number(4, v); }
    void i32(int v) { number(4, unsigned(v)); }
    void real(double v);
    void text(std::string_view v);  // a text too long for its length throws
    void raw(std::string_view v) { data += v; }

    void inflate();  // all of it is one zlib stream; any other throws

private:
    const char* take(size_t length) {
        if (length > left()) missing("the end of the data");
        return data.data() + std::exchange(at, at + length);
    }
    unsigned number(int bytes);
    void number(int bytes, unsigned v);
};
