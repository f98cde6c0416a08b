#include "engine/display/Glyphs.h"
#include "engine/display/Painter.h"
#include "engine/display/RichText.h"

struct TextField::Laid {
    LaidText text;
    Point from;                   // of the whole text, in the own space
    std::vector<double> indents;  // of each line
    size_t end;                   // bytes to show
};

TextField::TextField(double w, double h, std::string text, TextFormat format)
    : box{w, h}, shown(std::move(text)), look(std::move(format)) {}
void TextField::change() { laid = nullptr; }
void TextField::setText(std::string_view v) {
    if (html || shown != v) {
        shown = v;
        html = false;
        markup.clear();
        change();
    }
}
void TextField::setHtml(std::string_view v) {
    if (html && markup == v) return;
    html = true;
    markup = v;
    shown = RichText::fromMarkup(markup, look).text;
    change();
}
void TextField::setFormat(const TextFormat& v) {
    if (look != v) {
        look = v;
        change();
    }
}
void TextField::setColour(unsigned v) {
    if (look.colour != v) {
        look.colour = v;
        change();
    }
}
void TextField::setFontSize(double v) {
    if (look.size != v) {
        look.size = v;
        change();
    }
}
void TextField::setBold(bool v) {
    if (look.bold != v) {
        look.bold = v;
        change();
    }
}
void TextField::setAlign(Align v) {
    if (across != v) {
        across = v;
        change();
    }
}
void TextField::setVAlign(VAlign v) {
    if (down != v) {
        down = v;
        change();
    }
}
void TextField::setAutoScale(bool v) {
    if (autoScale != v) {
        autoScale = v;
        change();
    }
}
void TextField::setWrap(bool v) {
    if (wrap != v) {
        wrap = v;
        change();
    }
}
void TextField::showFirst(int characters) {
    if (first != characters) {
        first = characters;
        change();
    }
}

void TextField::setWidth(double v) {
    if (double w = sideX(v); box.x != w) {
        box.x = w;
        change();
    }
}
void TextField::setHeight(double v) {
    if (double h = sideY(v); box.y != h) {
        box.y = h;
        change();
    }
}

const TextField::Laid& TextField::lay() const {
    if (laid) return *laid;
    auto rich = html ? RichText::fromMarkup(markup, look) : RichText{shown, {{0, look}}};
    laid = std::make_shared<Laid>();
    auto& text = laid->text;
    double width = wrap ? box.x : 0;
    text = LaidText::of(rich, width);
    if (autoScale && box.x > 0 && box.y > 0) {
        // The space between lines may hang over: it is the letters that have to fit.
        auto fits = [&] { return text.width <= box.x + 0.01 && text.height - text.lines.back().height / 6 <= box.y + 0.01; };
        double fitting = 0.2, tooLarge = 1;
        if (!fits()) {
            if (!wrap)
                fitting = std::max(fitting, 0.999 * std::min(box.x / text.width, box.y / text.height * 1.2));
            else
                for (int i = 0; i < 6; ++i) {
                    double middle = (fitting + tooLarge) / 2;
                    text = LaidText::of(rich, width, middle);
                    (fits() ? fitting : tooLarge) = middle;
                }
            text = LaidText::of(rich, width, fitting);
        }
    }

    double free = box.y - text.height;
    laid->from = {0, down == VAlign::top ? 0 : down == VAlign::center ? free / 2 : free};
    for (auto& line : text.lines)
        laid->indents.push_back((box.x - line.width) * (across == Align::left ? 0 : across == Align::center ? 0.5 : 1));
    laid->end = shown.size();
    if (first >= 0) {
        size_t end = 0;
        for (int n = 0; end < shown.size() && (n < first || (shown[end] & 0xC0) == 0x80); ++end)
            n += (shown[end] & 0xC0) != 0x80;
        laid->end = end;
    }
    return *laid;
}

Box TextField::textBounds() const {
    auto& l = lay();
    double left = l.indents.empty() ? 0 : *std::min_element(l.indents.begin(), l.indents.end());
    return {left, l.from.y, l.text.width, l.text.height};
}

Box TextField::caretBox(size_t byte) const {
    auto& l = lay();
    size_t line = 0;
    while (line + 1 < l.text.lines.size() && l.text.lines[line + 1].start <= byte)
        ++line;
    double x = l.text.lines[line].width;
    for (auto& letter : l.text.letters)
        if (letter.line == int(line) && letter.byte >= byte) x = std::min(x, letter.at.x);
    return {l.indents[line] + x, l.from.y + l.text.lines[line].top, 0, l.text.lines[line].height};
}
size_t TextField::byteAt(Point p) const {
    auto& l = lay();
    size_t line = 0;
    while (line + 1 < l.text.lines.size() && l.from.y + l.text.lines[line + 1].top <= p.y)
        ++line;
    size_t nearest = l.text.lines[line].start;
    double distance = 1e9;
    for (size_t byte = nearest; byte <= l.text.lines[line].end; ++byte) {
        if (byte < shown.size() && (shown[byte] & 0xC0) == 0x80) continue;
        if (double d = std::abs(caretBox(byte).x - p.x); d < distance) {
            distance = d;
            nearest = byte;
        }
    }
    return nearest;
}

// Letters are drawn in the size they have on the screen and on whole pixels, so that they are sharp at any scale, also of a
// stretched button; of turned texts, and of very large ones, the picture is turned and stretched.
void TextField::draw(Painter& painter) {
    if (shown.empty()) return;
    if (!laid) lay();
    auto l = laid;
    auto& m = painter.matrix();
    bool upright = m.b == 0 && m.c == 0 && m.a > 0 && m.d > 0;
    double turned = std::sqrt(std::abs(m.a * m.d - m.b * m.c));
    Point scale = upright ? Point{m.a, m.d} : Point{turned, turned};
    auto& shapes = glyphs();
    for (int outline = look.outlineWidth > 0; outline >= 0; --outline)
        for (auto& letter : l->text.letters) {
            if (letter.byte >= l->end) continue;
            Point at{l->from.x + l->indents[size_t(letter.line)] + letter.at.x, l->from.y + letter.at.y};
            double fit = std::min(1.0, 400 / (letter.size * std::max(scale.x, scale.y)));
            Point perUnit{scale.x * fit, scale.y * fit}, size{letter.size * perUnit.x, letter.size * perUnit.y}, pixel = m * at;
            if (std::min(size.x, size.y) < 0.5) continue;  // a dialog that just begins to open
            unsigned colour = outline ? look.outline : letter.colour;
            double quarters = std::floor(pixel.x * 4 + 0.5);
            int shift = upright ? int(quarters - 4 * std::floor(quarters / 4)) : 0;
            auto& [page, part, from] =
                shapes.get(*letter.face, letter.glyph, size, shift, outline * look.outlineWidth * perUnit.y);
            if (!page) continue;
            bool exact = upright && fit == 1;
            Box to = exact ? Box{std::floor(quarters / 4) + from.x, std::round(pixel.y) + from.y, part.w, part.h}
                           : Box{at.x + from.x / perUnit.x, at.y + from.y / perUnit.y, part.w / perUnit.x, part.h / perUnit.y};
            painter.letter(page, part, to, colour, exact);
        }
}

namespace {
// Goes through the characters until one no longer fits.
size_t measure(std::string_view text, const TextFormat& format, double limit, double& width) {
    auto& shapes = glyphs();
    for (size_t at = 0; at < text.size();) {
        auto c = std::uint8_t(text[at]);
        size_t bytes = c < 0xC0 ? 1 : c < 0xE0 ? 2 : c < 0xF0 ? 3 : 4;
        char32_t character = bytes == 1 ? (c < 0x80 ? c : '?') : c & (0xFF >> (bytes + 1));
        if (at + bytes > text.size()) bytes = text.size() - at;
        for (size_t i = 1; i < bytes; ++i)
            character = character << 6 | (std::uint8_t(text[at + i]) & 0x3F);
        double next = width + double(shapes.advance(character, format.font, format.bold)) * format.size;
        if (next > limit) return at;
        width = next;
        at += bytes;
    }
    return text.size();
}
}  // namespace
double textWidth(std::string_view text, const TextFormat& format) {
    double width = 0;
    measure(text, format, 1e300, width);
    return width;
}
size_t fittingBytes(std::string_view text, const TextFormat& format, double width) {
    double used = 0;
    return measure(text, format, width, used);
}
void registerFont(const std::string& file) { glyphs().registerFont(file); }
