#pragma once
#include <cairo.h>
#include <pango/pango.h>
#include <map>
#include <string>
#include <string_view>
#include <unordered_map>
#include "engine/core/Object.h"
#include "engine/display/Page.h"

// A font's shapes at any size.
struct Face {
    ~Face() { cairo_font_face_destroy(shapes); }
    cairo_scaled_font_t* sized(int width, int height);  // in eighths of a pixel; lives until another size is asked for
    cairo_font_face_t* shapes = nullptr;

private:
    std::shared_ptr<cairo_scaled_font_t> last;
    std::pair<int, int> lastSize;
};

// The letters that were drawn lately, in the size they have on the screen, on pages that all texts share.
class Glyphs : public Object {
public:
    // The picture of a letter. `from` is its top left corner, seen from the letter's place.
    struct Drawn {
        std::shared_ptr<Page> page;
        Box part;
        Point from;
    };
    // `size`: of the font, in pixels each way; `shift`: quarters of a pixel to the right; `line`: the width of an outline
    // instead of the letter itself, in pixels.
    const Drawn& get(Face& face, unsigned glyph, Point size, int shift, double line);

    Face& face(PangoFont* font);
    PangoContext* context();                                                // for layouts: sizes in own units, nothing rounded
    std::string family(const std::string& wanted) const;                    // the wanted one if it is known, else the default
    float advance(char32_t character, const std::string& font, bool bold);  // of a font of size 1

    void registerFont(const std::string& file);
    Glyphs();
    ~Glyphs() override;

private:
    struct Shelf {
        int y, height, used;
    };
    struct Key {
        Face* face;
        unsigned glyph;
        int width, height, shift, line;
        bool operator==(const Key&) const = default;
    };
    struct Hash {
        size_t operator()(const Key& k) const;
    };
    struct Advances {
        std::vector<float> plane;
        std::unordered_map<char32_t, float> others;
    };
    void forgetFonts();
    Drawn draw(const Key& key);
    Drawn place(int w, int h);  // finds room for a letter
    std::unordered_map<Key, Drawn, Hash> drawn;
    std::vector<std::shared_ptr<Page>> pages;
    std::vector<Shelf> shelves;  // of the last page
    std::unordered_map<PangoFont*, Face*> fonts;
    std::map<std::string, std::unique_ptr<Face>> faces;
    std::map<std::pair<std::string, bool>, Advances> advances;
    std::vector<std::string> registered;
    PangoFontMap* map = nullptr;
    PangoContext* layouts = nullptr;
};
inline Glyphs& glyphs() { return instance<Glyphs>(); }
