/*
 * Writes bytes and cairo pictures to paths under one root, making the folders on the way and
 * turning a failed write into an exception.
 */
#include "sandbox/content/files/Output.h"

#include <fstream>
#include <stdexcept>

std::filesystem::path Output::place(std::string_view path) const {
    auto file = root / path;
    std::filesystem::create_directories(file.parent_path());
    return file;
}

void Output::file(std::string_view path, std::string_view bytes) const {
    std::ofstream stream(place(path), std::ios::binary);
    stream.write(bytes.data(), std::streamsize(bytes.size()));
    // A stream that did not open or took only part of the bytes stays failed, so this one check
    // covers both.
    if (!stream.flush()) throw std::runtime_error("cannot write " + std::string(path));
}

void Output::png(std::string_view path, cairo_surface_t* picture) const { file(path, pngBytes(picture)); }

std::string pngBytes(cairo_surface_t* picture) {
    std::string bytes;
    // Cairo hands over the PNG in pieces, so each call adds to the string behind the pointer.
    auto append = [](void* to, const unsigned char* data, unsigned length) {
        static_cast<std::string*>(to)->append(reinterpret_cast<const char*>(data), length);
        return CAIRO_STATUS_SUCCESS;
    };
    if (auto status = cairo_surface_write_to_png_stream(picture, append, &bytes)) {
        throw std::runtime_error(cairo_status_to_string(status));
    }
    return bytes;
}
