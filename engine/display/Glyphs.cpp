/*
 * Draws letters onto shared alpha pages and measures how wide characters are. get looks a letter
 * up by face, size, shift and outline; on a miss draw renders it with cairo at the size that
 * Face::sized sets up, and place finds it room on the last page. face leads Pango fonts that
 * differ only in size to one Face, which lives as long as the Glyphs, so its address can be part
 * of a key. advance measures apart from the pages, with a Pango layout at one fixed size, and
 * keeps each result.
 */
#include "engine/display/Glyphs.h"
#include <fontconfig/fontconfig.h>
#include <pango/pangocairo.h>
#include <pango/pangofc-fontmap.h>
#include <algorithm>
#include <cmath>
#include "engine/core/Log.h"
#include "engine/core/UnknownNames.h"
#include "engine/display/TextField.h"

namespace {
constexpr int side = 512;         // of a shared page; making a larger one holds up the frame that needs it
constexpr size_t mostPages = 32;  // then they begin anew: a text that is still shown is soon drawn again
constexpr const char* defaultFamily = "Noto Sans CJK SC";

// The caller owns the options and has to destroy them.
cairo_font_options_t* asDesigned() {  // no letter is bent to the pixels: texts keep their width at every scale
    auto* o = cairo_font_options_create();
    cairo_font_options_set_hint_style(o, CAIRO_HINT_STYLE_NONE);
    cairo_font_options_set_hint_metrics(o, CAIRO_HINT_METRICS_OFF);
    cairo_font_options_set_antialias(o, CAIRO_ANTIALIAS_GRAY);
    return o;
}
}  // namespace

Glyphs::Glyphs()
    : map(PANGO_FONT_MAP(g_object_ref(pango_cairo_font_map_get_default()))), layouts(pango_font_map_create_context(map)) {
    // At 72 dots per inch a point is one unit, so font sizes need no conversion.
    pango_cairo_font_map_set_resolution(PANGO_CAIRO_FONT_MAP(map), 72);
    auto* options = asDesigned();
    pango_cairo_context_set_font_options(layouts, options);
    cairo_font_options_destroy(options);
    pango_context_set_round_glyph_positions(layouts, false);
    pango_context_set_language(layouts, pango_language_from_string("zh-cn"));
}
Glyphs::~Glyphs() {
    forgetFonts();
    faces.clear();
    g_object_unref(layouts);
    g_object_unref(map);
}
PangoContext* Glyphs::context() { return layouts; }

// Gives back the references that face took. The Face objects stay in faces, so the keys of letters
// already drawn remain good.
void Glyphs::forgetFonts() {
    for (auto& [font, face] : std::exchange(fonts, {}))
        g_object_unref(font);
}
Face& Glyphs::face(PangoFont* font) {
    // This comes before the reference into the map is taken, which clearing would leave dangling.
    if (fonts.size() > 500) forgetFonts();  // texts that mix sizes may make many
    auto& known = fonts[font];
    if (known) return *known;
    // The map knows a font by its address. Holding a reference keeps that address from passing to
    // another font while the entry exists.
    g_object_ref(font);
    auto* description = pango_font_describe(font);  // one of another size has the same shapes
    pango_font_description_unset_fields(description, PANGO_FONT_MASK_SIZE);
    char* name = pango_font_description_to_string(description);
    auto& face = faces[name];
    g_free(name);
    pango_font_description_free(description);
    if (!face) {
        face = std::make_unique<Face>();
        auto* scaled = pango_cairo_font_get_scaled_font(PANGO_CAIRO_FONT(font));
        // The scaled font only lends its face, so a reference is taken here, which the destructor
        // of Face gives back.
        face->shapes = cairo_font_face_reference(cairo_scaled_font_get_font_face(scaled));
    }
    known = face.get();
    return *known;
}

// The letters of a text come one after the other: only the last size is worth keeping.
cairo_scaled_font_t* Face::sized(int width, int height) {
    if (last && lastSize == std::pair(width, height)) return last.get();
    cairo_matrix_t size, same;
    cairo_matrix_init_scale(&size, width / 8.0, height / 8.0);
    cairo_matrix_init_identity(&same);
    auto* options = asDesigned();
    last.reset(cairo_scaled_font_create(shapes, &size, &same, options), cairo_scaled_font_destroy);
    cairo_font_options_destroy(options);
    lastSize = {width, height};
    return last.get();
}

size_t Glyphs::Hash::operator()(const Key& k) const {
    // The lowest bits of an aligned address hardly differ from face to face, so they are dropped.
    size_t h = size_t(k.face) >> 4;
    for (int v : {int(k.glyph), k.width, k.height, k.shift, k.line})
        h = h * 1000003 ^ size_t(v);
    return h;
}
// The returned reference holds until a later call begins the pages anew; further letters do not
// move it. A copy of the Drawn keeps its page alive beyond that.
const Glyphs::Drawn& Glyphs::get(Face& face, unsigned glyph, Point size, int shift, double line) {
    // Rounding to eighths lets nearly equal sizes share a picture: 12.3 becomes 98, which is drawn
    // as 12.25.
    Key key{&face, glyph, int(std::lround(size.x * 8)), int(std::lround(size.y * 8)), shift, int(std::lround(line * 8))};
    auto at = drawn.find(key);
    if (at != drawn.end()) return at->second;
    // Letters, pages and shelves go together: a letter left in the map would keep its old page in
    // use, and a shelf left over would point into a page that is gone.
    if (pages.size() > mostPages) {
        drawn.clear();
        pages.clear();
        shelves.clear();
    }
    return drawn.emplace(key, draw(key)).first->second;
}

Glyphs::Drawn Glyphs::draw(const Key& key) {
    auto* font = key.face->sized(key.width, key.height);
    cairo_glyph_t glyph{key.glyph, 0, 0};
    cairo_text_extents_t ink;
    cairo_scaled_font_glyph_extents(font, &glyph, 1, &ink);
    // A space has no ink. Its empty result is kept like any other, so whoever calls get must
    // expect a Drawn without a page.
    if (ink.width <= 0 || ink.height <= 0) return {};
    const double line = key.line / 8.0;
    const double shift = key.shift / 4.0;
    // One clear pixel lies all round, so that a neighbour on the page never shows.
    const int left = int(std::floor(ink.x_bearing + shift - line)) - 1;
    const int top = int(std::floor(ink.y_bearing - line)) - 1;
    // With a bearing of 1.2, a width of 5, a shift of 0.5 and no outline, the ink runs from 1.7 to
    // 6.7; left is 0 and w is 8, which leaves the first and last columns clear.
    const int w = int(std::ceil(ink.x_bearing + ink.width + shift + line)) + 1 - left;
    const int h = int(std::ceil(ink.y_bearing + ink.height + line)) + 1 - top;
    // What does not fit on a page of its own is not drawn; it too gives a Drawn without a page.
    if (w > side || h > side) return {};

    auto* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, w, h);
    auto* to = cairo_create(surface);
    cairo_set_scaled_font(to, font);
    // Moves the letter's place so that the corner (left, top) falls on the surface's (0, 0);
    // `from` later tells the way back.
    glyph.x = shift - left;
    glyph.y = -top;
    if (key.line) {
        cairo_glyph_path(to, &glyph, 1);
        cairo_set_line_join(to, CAIRO_LINE_JOIN_ROUND);
        // The stroke is centred on the contour, so half of it lies outside: twice the width makes
        // the outline reach `line` beyond the letter. The fill then closes the inside.
        cairo_set_line_width(to, 2 * line);
        cairo_stroke_preserve(to);
        cairo_fill(to);
    } else
        cairo_show_glyphs(to, &glyph, 1);
    // Cairo may still have drawing pending, so it must finish before the bytes are read directly.
    cairo_surface_flush(surface);
    auto placed = place(w, h);
    placed.page->write(placed.part, cairo_image_surface_get_data(surface), cairo_image_surface_get_stride(surface));
    placed.from = {double(left), double(top)};
    cairo_destroy(to);
    cairo_surface_destroy(surface);
    return placed;
}

Glyphs::Drawn Glyphs::place(int w, int h) {
    // A shelf may be somewhat higher than the letter, but not so much that space is wasted: one of
    // 21 takes heights from 16 to 21.
    auto fits = [&](Shelf& s) { return s.height >= h && s.height <= h + h / 4 + 2 && s.used + w <= side; };
    auto shelf = std::find_if(shelves.begin(), shelves.end(), fits);
    if (shelf == shelves.end()) {
        int height = std::min(h + 1, side), y = shelves.empty() ? 0 : shelves.back().y + shelves.back().height;
        // Only the last page is filled. When a new one begins, the shelves of the page before are
        // forgotten, along with the room left on them.
        if (pages.empty() || y + height > side) {
            pages.push_back(std::make_shared<Page>(Pixels{Pixels::alpha, side, side, std::vector<std::uint8_t>(side * side)}));
            shelves.clear();
            y = 0;
        }
        shelves.push_back({y, height, 0});
        shelf = shelves.end() - 1;
    }
    Box part{double(shelf->used), double(shelf->y), double(w), double(h)};
    shelf->used += w;
    return {pages.back(), part, {}};
}

std::string Glyphs::family(const std::string& wanted) const {
    // Names other than the serif font and the registered ones are noted as unknown and replaced,
    // so a misspelt font still shows text.
    if (wanted == serifFont || std::ranges::count(registered, wanted)) return wanted;
    unknownNames().add("font", wanted);
    return defaultFamily;
}
void Glyphs::registerFont(const std::string& file) {
    int count = 0;
    auto* path = reinterpret_cast<const FcChar8*>(file.c_str());
    auto* pattern = FcFreeTypeQuery(path, 0, nullptr, &count);
    if (!pattern || !FcConfigAppFontAddFile(nullptr, path)) return logError("font {}: cannot be used", file);
    FcChar8* name;
    // A font can carry several family names, for instance in different languages; each becomes one
    // that texts may ask for.
    for (int i = 0; FcPatternGetString(pattern, FC_FAMILY, i, &name) == FcResultMatch; ++i)
        registered.emplace_back(reinterpret_cast<char*>(name));
    FcPatternDestroy(pattern);
    // Pango keeps what it has looked up, so it must be told before it finds the new font.
    pango_fc_font_map_config_changed(PANGO_FC_FONT_MAP(map));
}

float Glyphs::advance(char32_t character, const std::string& font, bool bold) {
    auto& known = advances[{font, bold}];
    // -1 stands for not yet measured, as 0 is a real width. The first 65536 characters have a flat
    // table, made at the first use of a font and weight; those beyond go into a map.
    if (known.plane.empty()) known.plane.assign(0x10000, -1);
    float& width = character < 0x10000 ? known.plane[character] : known.others.try_emplace(character, -1.0f).first->second;
    if (width >= 0) return width;
    char text[7] = {};
    int bytes = g_unichar_to_utf8(character, text);
    auto* layout = pango_layout_new(layouts);
    auto* description = pango_font_description_from_string(bold ? "Bold" : "");
    pango_font_description_set_family(description, family(font).c_str());
    // Measured at size 100 and divided by 100 below: a width of 55.6 gives 0.556 for size 1.
    pango_font_description_set_absolute_size(description, 100 * PANGO_SCALE);
    pango_layout_set_font_description(layout, description);
    pango_layout_set_text(layout, text, bytes);
    PangoRectangle all;
    pango_layout_get_extents(layout, nullptr, &all);
    pango_font_description_free(description);
    g_object_unref(layout);
    // Control characters, such as a line break, take no room.
    width = float(character < ' ' ? 0 : all.width / 100.0 / PANGO_SCALE);
    return width;
}
