#include "engine/display/RichText.h"
#include <pango/pango.h>
#include "engine/core/Text.h"
#include "engine/display/Glyphs.h"

namespace {
constexpr double smallestSize = 1, largestSize = 500;  // of a font

bool blank(char c) { return c == ' ' || c == '\t' || c == '\n' || c == '\r'; }

void append(std::string& to, char32_t character) {
    char bytes[7] = {};
    if (character && g_unichar_validate(character)) to.append(bytes, size_t(g_unichar_to_utf8(character, bytes)));
}

// "&amp;" at the start of a text: adds the character and gives the length, 0 when it is none.
size_t entity(std::string_view from, std::string& to) {
    auto end = from.substr(0, 12).find(';');
    if (end == from.npos) return 0;
    auto name = from.substr(1, end - 1);
    if (name.starts_with('#')) {
        bool hex = name.size() > 1 && (name[1] == 'x' || name[1] == 'X');
        std::string digits(name.substr(hex ? 2 : 1));
        char* rest = nullptr;
        auto code = std::strtoul(digits.c_str(), &rest, hex ? 16 : 10);
        if (digits.empty() || *rest) return 0;
        append(to, char32_t(std::min(code, 0x110000ul)));
        return end + 1;
    }
    static constexpr std::pair<std::string_view, char32_t> known[] = {{"amp", '&'},  {"lt", '<'},    {"gt", '>'},
                                                                      {"quot", '"'}, {"apos", '\''}, {"nbsp", 0xA0}};
    for (auto& [word, character] : known)
        if (word == name) {
            append(to, character);
            return end + 1;
        }
    return 0;
}

void skipBlanks(std::string_view& text) {
    while (!text.empty() && blank(text.front()))
        text.remove_prefix(1);
}

// Takes the beginning off a text, up to the first of some characters or to its end.
std::string_view takeUntil(std::string_view& text, std::string_view ends) {
    auto taken = text.substr(0, text.find_first_of(ends));
    text.remove_prefix(taken.size());
    return taken;
}

// The value of an attribute, in either kind of quotes or in none.
std::string takeValue(std::string_view& text) {
    if (!text.starts_with('"') && !text.starts_with('\'')) return std::string(takeUntil(text, " \t\r\n"));
    const auto quote = text.substr(0, 1);
    text.remove_prefix(1);
    std::string value(takeUntil(text, quote));
    if (!text.empty()) text.remove_prefix(1);
    return value;
}

void applyColour(std::string value, TextFormat& look) {
    if (value.starts_with('#')) value.erase(0, 1);
    char* rest = nullptr;
    auto colour = std::strtoul(value.c_str(), &rest, 16);  // which passes over "0x"
    if (!value.empty() && !*rest) look.colour = unsigned(colour & 0xFFFFFF);
}

// With a sign it is added to the size before.
void applySize(const std::string& value, TextFormat& look) {
    const bool isRelative = value.starts_with('+') || value.starts_with('-');
    const double size = std::atof(value.c_str()) + (isRelative ? look.size : 0);
    if (size >= smallestSize && size <= largestSize) look.size = size;
}

// Changes a look as the attributes of a FONT tag say: COLOR='#ff0000' size="20".
void applyFont(std::string_view attributes, TextFormat& look) {
    while (!attributes.empty()) {
        skipBlanks(attributes);
        const auto name = lowerCase(takeUntil(attributes, " \t\r\n="));
        skipBlanks(attributes);
        if (!attributes.starts_with('=')) continue;
        attributes.remove_prefix(1);
        skipBlanks(attributes);
        const auto value = takeValue(attributes);
        if (name == "color") applyColour(value, look);
        if (name == "size") applySize(value, look);
        if (name == "face") look.font = value;
    }
}

// Where a tag at the start of a text ends; 0 when it is none.
size_t tagEnd(std::string_view from) {
    size_t letter = from.starts_with("</") ? 2 : 1;
    if (letter >= from.size() || !(g_ascii_isalpha(from[letter]) || from[letter] == '!')) return 0;
    char quote = 0;
    for (size_t i = letter; i < from.size(); ++i) {
        char c = from[i];
        if (quote) {
            if (c == quote) quote = 0;
        } else if (c == '"' || c == '\'')
            quote = c;
        else if (c == '>')
            return i + 1;
        else if (c == '<')
            return 0;
    }
    return 0;
}
class MarkupReader {
public:
    explicit MarkupReader(const TextFormat& look) : rich{{}, {{0, look}}} {}
    RichText read(std::string_view markup) {
        while (!markup.empty())
            markup.remove_prefix(readPiece(markup));
        return std::move(rich);
    }

private:
    struct OpenTag {
        std::string name;
        TextFormat lookBefore;
    };

    // An entity, a tag or one byte of text. Gives its length.
    size_t readPiece(std::string_view rest) {
        if (rest.starts_with('&')) {
            if (size_t length = entity(rest, rich.text)) return length;
        }
        if (size_t length = rest.starts_with('<') ? tagEnd(rest) : 0) {
            readTag(rest.substr(1, length - 2));
            return length;
        }
        rich.text += rest.front();
        return 1;
    }

    void readTag(std::string_view tag) {
        const bool closes = tag.starts_with('/');
        if (closes) tag.remove_prefix(1);
        const auto name = lowerCase(takeUntil(tag, " \t\r\n/"));
        if (name == "br")
            rich.text += '\n';
        else if (closes)
            close(name);
        else if (name == "font" || name == "b")
            open(name, tag);
    }

    void open(const std::string& name, std::string_view attributes) {
        auto look = rich.runs.back().look;
        openTags.push_back({name, look});
        if (name == "b")
            look.bold = true;
        else
            applyFont(attributes, look);
        goOnWith(look);
    }

    // Tags that were left open inside it end with it.
    void close(const std::string& name) {
        auto opened = std::find_if(openTags.rbegin(), openTags.rend(), [&](auto& tag) { return tag.name == name; });
        if (opened == openTags.rend()) return;
        goOnWith(opened->lookBefore);
        openTags.erase(std::prev(opened.base()), openTags.end());
    }

    void goOnWith(const TextFormat& look) {
        if (rich.runs.back().start == rich.text.size())
            rich.runs.back().look = look;
        else
            rich.runs.push_back({rich.text.size(), look});
    }

    RichText rich;
    std::vector<OpenTag> openTags;
};

}  // namespace

RichText RichText::fromMarkup(std::string_view markup, const TextFormat& look) { return MarkupReader(look).read(markup); }

const TextFormat& RichText::lookAt(size_t byte) const {
    auto after = std::upper_bound(runs.begin(), runs.end(), byte, [](size_t b, auto& r) { return b < r.start; });
    return std::prev(after)->look;
}

// Bytes that are no text become question marks, so that all others keep their place.
static std::string valid(std::string text) {
    const char* end = nullptr;
    for (size_t from = 0; !g_utf8_validate(text.data() + from, gssize(text.size() - from), &end); ++from) {
        from = size_t(end - text.data());
        text[from] = '?';
    }
    return text;
}

static double sizeOf(const TextFormat& look, double scale) { return std::clamp(look.size * scale, smallestSize, largestSize); }

// Pango takes over a millisecond to find the fonts for a size that it has not met. So the largest letters of any text are laid
// out in one and the same size. Gives how many of Pango's units a pixel then has.
static double unitsPerPixel(const RichText& rich, double scale) {
    constexpr double measuredSize = 100;
    double largest = 0;
    for (auto& run : rich.runs)
        largest = std::max(largest, sizeOf(run.look, scale));
    return measuredSize / largest * PANGO_SCALE;
}

// The caller lets it go.
static PangoLayout* layoutOf(const RichText& rich, double width, double scale, double units) {
    auto& shapes = glyphs();
    auto* layout = pango_layout_new(shapes.context());
    auto* attributes = pango_attr_list_new();
    for (size_t i = 0; i < rich.runs.size(); ++i) {
        auto& look = rich.runs[i].look;
        auto add = [&](PangoAttribute* a) {
            a->start_index = unsigned(rich.runs[i].start);
            a->end_index = unsigned(i + 1 < rich.runs.size() ? rich.runs[i + 1].start : rich.text.size());
            pango_attr_list_insert(attributes, a);
        };
        add(pango_attr_family_new(shapes.family(look.font).c_str()));
        add(pango_attr_size_new_absolute(int(std::lround(sizeOf(look, scale) * units))));
        add(pango_attr_weight_new(look.bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL));
        add(pango_attr_font_features_new("kern=0, liga=0, clig=0"));  // a text is as wide as its letters together: `textWidth`
    }
    pango_attr_list_insert(attributes, pango_attr_insert_hyphens_new(false));  // a word that is broken gains no letter
    pango_layout_set_attributes(layout, attributes);
    pango_layout_set_text(layout, valid(rich.text).c_str(), int(rich.text.size()));
    pango_layout_set_wrap(layout, PANGO_WRAP_WORD_CHAR);
    if (width > 0) pango_layout_set_width(layout, int(width * units) + 1);

    pango_attr_list_unref(attributes);
    return layout;
}

// Lines are placed here and not by Pango: a CJK font asks for nearly one and a half times its size, for which no text box
// was made.
static void addLine(LaidText& laid, const PangoLayoutLine& line, const RichText& rich, double scale, double units) {
    constexpr double lineHeight = 1.2, baseLine = 0.98;  // of the largest font in the line
    const size_t firstLetter = laid.letters.size();
    double largest = 0;
    double x = 0;
    for (auto* link = line.runs; link; link = link->next) {
        auto* run = static_cast<PangoGlyphItem*>(link->data);
        auto& face = glyphs().face(run->item->analysis.font);
        for (int i = 0; i < run->glyphs->num_glyphs; ++i) {
            auto& glyph = run->glyphs->glyphs[i];
            const auto byte = size_t(run->item->offset + run->glyphs->log_clusters[i]);
            auto& look = rich.lookAt(byte);
            const double size = sizeOf(look, scale);
            const Point at{x + glyph.geometry.x_offset / units, glyph.geometry.y_offset / units};
            const bool hasShape = glyph.glyph != PANGO_GLYPH_EMPTY && !(glyph.glyph & PANGO_GLYPH_UNKNOWN_FLAG);
            if (hasShape) laid.letters.push_back({&face, glyph.glyph, at, size, int(laid.lines.size()), byte, look.colour});
            largest = std::max(largest, size);
            x += glyph.geometry.width / units;
        }
    }

    const auto start = size_t(line.start_index);
    if (largest == 0) largest = sizeOf(rich.lookAt(start), scale);  // an empty line
    for (size_t i = firstLetter; i < laid.letters.size(); ++i)
        laid.letters[i].at.y += laid.height + largest * baseLine;
    laid.lines.push_back({0, laid.height, x, largest * lineHeight, start, start + size_t(line.length)});
    laid.height += largest * lineHeight;
    laid.width = std::max(laid.width, x);
}

// Pango finds the fonts, breaks the lines and shapes the letters.
LaidText LaidText::of(const RichText& rich, double width, double scale) {
    LaidText laid;
    const double units = unitsPerPixel(rich, scale);
    auto* layout = layoutOf(rich, width, scale, units);
    for (auto* link = pango_layout_get_lines_readonly(layout); link; link = link->next)
        addLine(laid, *static_cast<PangoLayoutLine*>(link->data), rich, scale, units);
    g_object_unref(layout);
    return laid;
}
