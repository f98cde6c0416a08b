#include "engine/display/RichText.h"
#include <pango/pango.h>
#include "engine/core/Text.h"
#include "engine/display/Glyphs.h"

namespace {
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

// Changes a look as the attributes of a FONT tag say: COLOR='#ff0000' size="20".
void applyFont(std::string_view attributes, TextFormat& look) {
    size_t at = 0;
    auto skip = [&] {
        while (at < attributes.size() && blank(attributes[at]))
            ++at;
    };
    for (skip(); at < attributes.size(); skip()) {
        size_t start = at;
        while (at < attributes.size() && !blank(attributes[at]) && attributes[at] != '=')
            ++at;
        auto name = lowerCase(attributes.substr(start, at - start));
        skip();
        if (at >= attributes.size() || attributes[at] != '=') {
            if (at == start) ++at;
            continue;
        }
        ++at;
        skip();
        if (at >= attributes.size()) return;
        char quote = attributes[at];
        bool quoted = quote == '"' || quote == '\'';
        size_t from = at + quoted, end = quoted ? attributes.find(quote, from) : attributes.find_first_of(" \t\r\n", from);
        std::string value(attributes.substr(from, end == attributes.npos ? end : end - from));
        at = end == attributes.npos ? attributes.size() : end + quoted;
        if (name == "color") {
            auto digits = value.substr(value.starts_with('#') ? 1 : value.starts_with("0x") ? 2 : 0);
            char* rest = nullptr;
            auto colour = std::strtoul(digits.c_str(), &rest, 16);
            if (!digits.empty() && !*rest) look.colour = unsigned(colour & 0xFFFFFF);
        } else if (name == "size") {
            double size = std::atof(value.c_str()), relative = value.starts_with('+') || value.starts_with('-') ? look.size : 0;
            if (size + relative >= 1 && size + relative <= 500) look.size = size + relative;
        } else if (name == "face")
            look.font = value;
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
}  // namespace

RichText RichText::fromMarkup(std::string_view markup, const TextFormat& look) {
    RichText rich{{}, {{0, look}}};
    std::vector<std::pair<std::string, TextFormat>> open;  // the tag and the look before it
    auto become = [&](const TextFormat& next) {
        if (rich.runs.back().start == rich.text.size())
            rich.runs.back().look = next;
        else
            rich.runs.push_back({rich.text.size(), next});
    };
    for (size_t at = 0; at < markup.size();) {
        auto rest = markup.substr(at);
        size_t length = rest[0] == '&' ? entity(rest, rich.text) : rest[0] == '<' ? tagEnd(rest) : 0;
        if (length && rest[0] == '<') {
            auto tag = rest.substr(1, length - 2);
            bool closing = tag.starts_with('/');
            if (closing) tag.remove_prefix(1);
            auto nameEnd = tag.find_first_of(" \t\r\n/");
            auto name = lowerCase(tag.substr(0, nameEnd));
            auto now = rich.runs.back().look;
            if (name == "br")
                rich.text += '\n';
            else if (closing) {
                auto opened = std::find_if(open.rbegin(), open.rend(), [&](auto& o) { return o.first == name; });
                if (opened != open.rend()) {
                    become(opened->second);
                    open.erase(std::prev(opened.base()), open.end());
                }
            } else if (name == "font" || name == "b") {
                open.emplace_back(name, now);
                if (name == "b")
                    now.bold = true;
                else
                    applyFont(nameEnd == tag.npos ? "" : tag.substr(nameEnd), now);
                become(now);
            }
        }
        if (!length) {
            rich.text += rest[0];
            length = 1;
        }
        at += length;
    }
    return rich;
}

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

// Pango finds the fonts, breaks the lines and shapes the letters. The lines are placed here: a CJK font asks for nearly one
// and a half times its size, for which no text box was made.
LaidText LaidText::of(const RichText& rich, double width, double scale) {
    constexpr double lineHeight = 1.2, baseLine = 0.98;
    auto units = [](int v) { return double(v) / PANGO_SCALE; };
    auto sizeOf = [&](const TextFormat& look) { return std::clamp(look.size * scale, 1.0, 500.0); };
    auto& shapes = glyphs();
    LaidText laid;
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
        add(pango_attr_size_new_absolute(int(sizeOf(look) * PANGO_SCALE)));
        add(pango_attr_weight_new(look.bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL));
        add(pango_attr_font_features_new("kern=0, liga=0, clig=0"));  // a text is as wide as its letters together: `textWidth`
    }
    pango_attr_list_insert(attributes, pango_attr_insert_hyphens_new(false));  // a word that is broken gains no letter
    pango_layout_set_attributes(layout, attributes);
    pango_layout_set_text(layout, valid(rich.text).c_str(), int(rich.text.size()));
    pango_layout_set_wrap(layout, PANGO_WRAP_WORD_CHAR);
    if (width > 0) pango_layout_set_width(layout, int(width * PANGO_SCALE) + 1);

    auto* at = pango_layout_get_iter(layout);
    do {
        auto* line = pango_layout_iter_get_line_readonly(at);
        int number = int(laid.lines.size());
        Line l{0, laid.height, 0, 0, size_t(line->start_index), size_t(line->start_index + line->length)};
        double size = 0, x = 0;
        size_t first = laid.letters.size();
        for (auto* r = line->runs; r; r = r->next) {
            auto* run = static_cast<PangoGlyphItem*>(r->data);
            auto& face = shapes.face(run->item->analysis.font);
            for (int i = 0; i < run->glyphs->num_glyphs; ++i) {
                auto& glyph = run->glyphs->glyphs[i];
                size_t byte = size_t(run->item->offset + run->glyphs->log_clusters[i]);
                auto& look = rich.lookAt(byte);
                size = std::max(size, sizeOf(look));
                if (glyph.glyph != PANGO_GLYPH_EMPTY && !(glyph.glyph & PANGO_GLYPH_UNKNOWN_FLAG))
                    laid.letters.push_back({&face,
                                            glyph.glyph,
                                            {x + units(glyph.geometry.x_offset), units(glyph.geometry.y_offset)},
                                            sizeOf(look),
                                            number,
                                            byte,
                                            look.colour});
                x += units(glyph.geometry.width);
            }
        }
        if (!size) size = sizeOf(rich.lookAt(l.start));
        l.width = x;
        l.height = size * lineHeight;
        for (size_t i = first; i < laid.letters.size(); ++i)
            laid.letters[i].at.y += l.top + size * baseLine;
        laid.height += l.height;
        laid.width = std::max(laid.width, x);
        laid.lines.push_back(l);
    } while (pango_layout_iter_next_line(at));
    pango_layout_iter_free(at);
    pango_attr_list_unref(attributes);
    g_object_unref(layout);
    return laid;
}
