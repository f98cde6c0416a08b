/*
 * Lays a text out when it is first needed, fits it into its box and draws it letter by letter.
 * Setters drop the layout through `change`; the next question or drawing calls `lay`, which cuts
 * the text to what can be seen if that is enough, lays it out, shrinks or shortens it, and places
 * its lines. Byte positions in the layout are those of `shown`, the text without tags, which is
 * why each step before the shortening keeps the bytes in their places. The measuring functions at
 * the end need no layout and add up the widths of letters.
 */
#include "engine/core/Text.h"
#include "engine/display/Glyphs.h"
#include "engine/display/Painter.h"
#include "engine/display/RichText.h"
#include "engine/display/Script.h"

struct TextField::Laid {
    LaidText text;
    Point from;                   // of the whole text, in the own space
    std::vector<double> indents;  // of each line
    size_t end;                   // bytes to show
    double scale = 1;             // of the font
    bool whole = true;            // false: only the beginning was laid out
    bool fits = true;
};

TextField::TextField(double w, double h, std::string text, TextFormat format)
    : box{w, h}, shown(std::move(text)), look(std::move(format)) {}
void TextField::change() { laid = nullptr; }
void TextField::setText(std::string_view v) {
    // After markup even the same letters are set anew, since the looks that the tags gave have to
    // go.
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
    // The markup is kept as well: `lay` reads it again, because its runs build on the look of that
    // moment.
    shown = RichText::fromMarkup(markup, look).text;
    change();
}
template <class T>
void TextField::update(T& member, const T& v) {
    // An equal value keeps the layout, so setting it again in every frame costs next to nothing.
    if (member == v) return;
    member = v;
    change();
}
void TextField::setFormat(const TextFormat& v) { update(look, v); }
void TextField::setColour(unsigned v) { update(look.colour, v); }
void TextField::setFontSize(double v) { update(look.size, v); }
void TextField::setBold(bool v) { update(look.bold, v); }
void TextField::setAlign(Align v) { update(across, v); }
void TextField::setVAlign(VAlign v) { update(down, v); }
void TextField::setAutoScale(bool v) { update(autoScale, v); }
void TextField::setWrap(bool v) { update(wrap, v); }
void TextField::setShortened(bool v) {
    shortened = v;
    // Wrapping and scaling follow this switch both ways: turning it off makes the text wrap and
    // stops the scaling, whatever was set before.
    wrap = !v;
    autoScale = v;
    change();
}
void TextField::showFirst(int characters) { update(first, characters); }
void TextField::setWidth(double v) { update(box.x, sideX(v)); }
void TextField::setHeight(double v) { update(box.y, sideY(v)); }

// How many bytes so many characters take.
static size_t bytesOfFirst(std::string_view text, size_t characters) {
    size_t end = 0;
    for (; end < text.size() && characters > 0; --characters)
        end += firstCharacter(text.substr(end)).size();
    return end;
}

static void cutAt(RichText& rich, size_t end) {
    // `end` must not lie beyond the text, or `resize` would add null bytes. The first run stays
    // even when nothing is left, as `lookAt` needs one.
    rich.text.resize(end);
    while (rich.runs.size() > 1 && rich.runs.back().start >= end)
        rich.runs.pop_back();
}

double TextField::smallestScale() const {
    constexpr double smallestFont = 8, smallestShortenedFont = 15;
    if (!autoScale) return 1;
    // A font of 32 may shrink to 8 / 32 = 0.25, or to about 0.47 when shortened; one of 6 stays at
    // 1 and is not enlarged.
    return std::min(1.0, (shortened ? smallestShortenedFont : smallestFont) / look.size);
}
size_t TextField::bytesThatCanBeSeen() const {
    constexpr double narrowestLetter = 0.2;  // of the font's size
    if (box.x <= 0 || box.y <= 0) return shown.size();
    const double size = std::max(1.0, look.size * smallestScale());
    // A generous estimate, at the smallest scale: a box of 200 by 50 and a size of 20 give (50 +
    // 2) * 3.5 = 182 characters.
    const double characters = (box.x / (size * narrowestLetter) + 2) * (box.y / size + 1);
    return bytesOfFirst(shown, size_t(std::min(characters, double(shown.size()))));
}

const TextField::Laid& TextField::lay(Extent extent) const {
    if (shortened) extent = Extent::seen;
    // A layout of the beginning serves only those who ask for what is seen; for others it is made
    // again in full.
    if (laid && (laid->whole || extent == Extent::seen)) return *laid;
    auto rich = html ? RichText::fromMarkup(markup, look) : RichText{shown, {{0, look}}};
    laid = std::make_shared<Laid>();
    if (extent == Extent::seen) cutAt(rich, bytesThatCanBeSeen());
    if (shortened) std::replace(rich.text.begin(), rich.text.end(), '\n', ' ');
    // Compared before the dots are added, while both lengths still count the same bytes.
    laid->whole = rich.text.size() == shown.size();
    if (Instances::has<Script>() && name != Script::asTyped) rich.text = instance<Script>().convert(rich.text);
    laid->text = LaidText::of(rich, wrap ? box.x : 0);
    if (autoScale && box.x > 0 && box.y > 0) shrinkToFit(rich);
    // After the shrinking: dots come only when the text is too wide even at the scale found there.
    if (shortened && laid->text.width > box.x) shorten(std::move(rich));
    place();
    // Only drawing heeds this. Lines are broken and placed for the hidden letters too, so a text
    // that appears bit by bit does not shift.
    laid->end = first < 0 ? std::string::npos : bytesOfFirst(shown, size_t(first));
    return *laid;
}

void TextField::shrinkToFit(const RichText& rich) const {
    auto& text = laid->text;
    const double width = wrap ? box.x : 0;
    // The space between lines may hang over: it is the letters that have to fit.
    auto fits = [&] { return text.width <= box.x + 0.01 && text.height - text.lines.back().height / 6 <= box.y + 0.01; };
    if (fits()) return;

    double fitting = smallestScale();
    if (!wrap) {
        // Without wrapping the size follows the scale, so one division is enough: 300 wide in a
        // box of 240 gives 0.8, less a thousandth for rounding. The letters of a single line need
        // 5/6 of its height, hence the 1.2.
        fitting = std::max(fitting, 0.999 * std::min(box.x / text.width, box.y / text.height * 1.2));
    } else if (laid->whole) {
        // Line breaks change with the scale, so it has to be tried. From 0.25 to 1 the first try
        // is 0.625, and six halvings leave a gap of about 0.012. A text that was cut skips this
        // and takes the smallest scale.
        double tooLarge = 1;
        for (int halvings = 0; halvings < 6; ++halvings) {
            const double middle = (fitting + tooLarge) / 2;
            text = LaidText::of(rich, width, middle);
            if (fits())
                fitting = middle;
            else
                tooLarge = middle;
        }
    }
    // The last try may have been one that was too large.
    text = LaidText::of(rich, width, fitting);
    laid->scale = fitting;
}

void TextField::shorten(RichText rich) const {
    const double room = box.x - look.size * laid->scale;  // the dots are as wide as the font is high
    size_t end = 0;
    for (auto& letter : laid->text.letters) {
        // The last letter that starts within the room goes too, and the dots take its place: in a
        // box of 100 with a size of 20 the room is 80, so a letter at 75 gives way to dots from 75
        // to 95.
        if (letter.at.x <= room) end = std::max(end, letter.byte);
    }
    cutAt(rich, end);
    rich.text += "…";
    laid->text = LaidText::of(rich, 0, laid->scale);
}

// Of a text that does not fit, the box shows the beginning.
void TextField::place() const {
    auto& text = laid->text;
    // Pango gives one line even for an empty text, so there is a last one.
    const double overhang = text.lines.back().height / 3;  // the space above and below the letters
    const bool tooWide = box.x > 0 && text.width > box.x + 1;
    const bool tooHigh = box.y > 0 && text.height - overhang > box.y;
    laid->fits = !tooWide && !tooHigh && (laid->whole || shortened);

    // May be below zero for a text that still counts as fitting: a line of 24 in a box of 20, set
    // in the middle, starts at -2.
    const double free = tooHigh ? 0 : box.y - text.height;
    // The alignments are indices here, so the order of their values must match these shares.
    constexpr double shareBefore[] = {0, 0.5, 1};  // of the free room, for each alignment
    laid->from = {0, free * shareBefore[int(down)]};
    const double share = tooWide ? 0 : shareBefore[int(across)];
    for (auto& line : text.lines)
        laid->indents.push_back((box.x - line.width) * share);
}

bool TextField::fits() const { return lay(Extent::seen).fits; }
double TextField::shrunkBy() const { return lay(Extent::seen).scale; }

Box TextField::textBounds() const {
    auto& l = lay();
    double left = l.indents.empty() ? 0 : *std::min_element(l.indents.begin(), l.indents.end());
    return {left, l.from.y, l.text.width, l.text.height};
}

Box TextField::caretBox(size_t byte) const {
    auto& l = lay();
    size_t line = 0;
    // A byte where a line starts belongs to that line, not to the end of the one before.
    while (line + 1 < l.text.lines.size() && l.text.lines[line + 1].start <= byte)
        ++line;
    // Holds when no letter follows in the line: the caret then stands behind the last one.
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
        // The caret may not stand inside a character of several bytes.
        if (byte < shown.size() && continuesCharacter(shown[byte])) continue;
        if (double d = std::abs(caretBox(byte).x - p.x); d < distance) {
            distance = d;
            nearest = byte;
        }
    }
    return nearest;
}

static bool isUpright(const Matrix& m) { return m.b == 0 && m.c == 0 && m.a > 0 && m.d > 0; }
static Point scaleOf(const Matrix& m) {
    // The root of the area's growth: a quarter turn at double size gives 2, though `a` and `d` are
    // both 0.
    const double turned = std::sqrt(std::abs(m.a * m.d - m.b * m.c));
    return isUpright(m) ? Point{m.a, m.d} : Point{turned, turned};
}

// The way to the screen for which the letters are made. While the text zooms, those that it has are stretched: making them anew
// for every frame would cost two hundred times as much, and nobody could see it.
const Matrix& TextField::sharpAt(const Painter& painter) {
    const Point scale = scaleOf(painter.matrix());
    // `lastScale` is renewed only in motion. The first such frame with an unchanged scale ends the
    // zoom, and the letters are made sharp again.
    const bool zooms = painter.inMotion && std::exchange(lastScale, scale) != scale;
    // 0 when there are no letters yet, which makes them below.
    const double stretch = rasterised ? scale.y / scaleOf(*rasterised).y : 0;
    if (!zooms || stretch < 0.2 || stretch > 2) rasterised = painter.matrix();
    return *rasterised;
}

void TextField::draw(Painter& painter) {
    if (shown.empty()) return;
    // This also makes the layout that `drawLetters` reads from `laid`.
    const bool clipped = !fits();
    const double edge = look.outlineWidth;
    if (clipped && !painter.clip({-edge, -edge, box.x + 2 * edge, box.y + 2 * edge})) return;
    const Matrix& sharp = sharpAt(painter);
    // All outlines come first, so that none covers the letter beside it.
    if (look.outlineWidth > 0) drawLetters(painter, sharp, true);
    drawLetters(painter, sharp, false);
    if (clipped) painter.unclip();
}

// Letters are drawn in the size they have on the screen and on whole pixels, so that they are sharp at any scale, also of a
// stretched button; of turned texts, and of very large ones, the picture is turned and stretched.
void TextField::drawLetters(Painter& painter, const Matrix& sharp, bool outline) const {
    constexpr double largestLetter = 400, smallestLetter = 0.5;  // in pixels
    const bool upright = isUpright(sharp);
    const Point scale = scaleOf(sharp);
    const bool stretched = !upright || sharp != painter.matrix();
    auto& shapes = glyphs();
    for (auto& letter : laid->text.letters) {
        if (letter.byte >= laid->end) continue;
        const Point at{laid->from.x + laid->indents[size_t(letter.line)] + letter.at.x, laid->from.y + letter.at.y};
        // `at.y` is the base line, so a letter's size is taken off to judge whether it starts
        // below the box.
        if (!laid->fits && (at.x > box.x || at.y - letter.size > box.y)) continue;

        // A letter of 300 at scale 2 would be 600 pixels high; it is made at 400 and stretched by
        // 1.5.
        const double fit = std::min(1.0, largestLetter / (letter.size * std::max(scale.x, scale.y)));
        const Point perUnit{scale.x * fit, scale.y * fit};
        const Point size{letter.size * perUnit.x, letter.size * perUnit.y};
        if (std::min(size.x, size.y) < smallestLetter) continue;
        const Point pixel = sharp * at;
        const double quarters = std::floor(pixel.x * 4 + 0.5);
        // Quarters of a pixel, 0 to 3: 10.3 becomes 41 quarters, pixel 10 and shift 1. With
        // `floor`, -0.3 gives pixel -1 and shift 3, so the range also holds left of the edge.
        const int shift = upright ? int(quarters - 4 * std::floor(quarters / 4)) : 0;
        auto& [page, part, from] = shapes.get(*letter.face, letter.glyph, size, shift, outline * look.outlineWidth * perUnit.y);
        if (!page) continue;

        const bool exact = !stretched && fit == 1;
        // An exact letter is placed in whole screen pixels; others are given in the field's own
        // space, their pixels divided back by `perUnit`.
        const Box to = exact ? Box{std::floor(quarters / 4) + from.x, std::round(pixel.y) + from.y, part.w, part.h}
                             : Box{at.x + from.x / perUnit.x, at.y + from.y / perUnit.y, part.w / perUnit.x, part.h / perUnit.y};
        painter.letter(page, part, to, outline ? look.outline : letter.colour, exact);
    }
}

namespace {
// Goes through the characters until one no longer fits.
size_t measure(std::string_view text, const TextFormat& format, double limit, double& width) {
    auto& shapes = glyphs();
    for (size_t at = 0; at < text.size();) {
        const auto character = firstCharacter(text.substr(at));
        const char32_t code = codePoint(character);
        // Advances are for a font of size 1. A character with code 0 counts as the question mark
        // that the layout puts for bytes that are no text.
        const double next = width + double(shapes.advance(code ? code : '?', format.font, format.bold)) * format.size;
        // Tested before `width` grows, so it stays the width of what fits, and the result is the
        // start of a character.
        if (next > limit) return at;
        width = next;
        at += character.size();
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
