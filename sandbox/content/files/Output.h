#pragma once
#include <cairo.h>
#include <filesystem>
#include <string>
#include <string_view>

// The folder that the made files go to. May be used by several threads at once.
class Output {
public:
    explicit Output(std::filesystem::path root) : root(std::move(root)) {}

    void file(std::string_view path, std::string_view bytes) const;
    void png(std::string_view path, cairo_surface_t* picture) const;
    void folder(std::string_view path) const { std::filesystem::create_directories(root / path); }  // an empty one

private:
    std::filesystem::path place(std::string_view path) const;  // with its folders made
    std::filesystem::path root;
};

// The bytes of a picture as a PNG file.
std::string pngBytes(cairo_surface_t* picture);
