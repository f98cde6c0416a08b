#pragma once
#include "engine/display/Sprite.h"

enum class Align { left, center, right };
enum class VAlign { top, center, bottom };

inline constexpr const char* serifFont = "Noto Serif CJK SC";  // installed with the default one, so nobody registers it

struct TextFormat {
    std::string font;  // empty or unknown: the default, which has Chinese glyphs
    double size = 24;
    unsigned colour = 0xFFFFFF;
    bool bold = false;
    unsigned outline = 0;  // colour of a line around the glyphs
    double outlineWidth = 0;
    bool operator==(const TextFormat&) const = default;
};

struct RichText;

// Text in a fixed box, which cuts off what does not fit. It is laid out again only when something about it changes, and drawn
// sharp at any scale of the screen.
class TextField : public DisplayObject {
public:
    TextField(double w, double h, std::string text = "", TextFormat format = {});
    const std::string& text() const { return shown; }  // without markup
    void setText(std::string_view v);
    // With markup: FONT (COLOR, SIZE, FACE) and B, nested, in either case; entities; unknown tags are dropped, their text kept.
    void setHtml(std::string_view v);
    const TextFormat& format() const { return look; }
    void setFormat(const TextFormat& v);
    void setColour(unsigned v);
    void setFontSize(double v);
    void setBold(bool v);
    Align align() const { return across; }
    void setAlign(Align v);
    void setVAlign(VAlign v);
    void setAutoScale(bool v);       // the font shrinks until the text fits the box
    void setWrap(bool v);            // on by default; off: one line
    void setShortened(bool v);       // one line that ends in "…" when it is too long: for names that others chose
    void showFirst(int characters);  // −1: all; whole characters, for typing out

    void setWidth(double v) override;  // the box, not a scale
    void setHeight(double v) override;
    Box content() const override { return {0, 0, box.x, box.y}; }
    Box textBounds() const;           // of the laid-out lines, in the own space; valid at once
    bool fits() const;                // false: the box cuts a part of it off
    double shrunkBy() const;          // the factor by which the font was made smaller to fit; mostly 1
    Box caretBox(size_t byte) const;  // where a caret before this byte stands, of no width
    size_t byteAt(Point p) const;     // the nearest place for a caret
    void draw(Painter&) override;

private:
    struct Laid;                        // the letters in their places
    enum class Extent { seen, whole };  // of a text that is far too long, drawing needs only the beginning
    const Laid& lay(Extent extent = Extent::whole) const;
    double smallestScale() const;
    size_t bytesThatCanBeSeen() const;
    void shrinkToFit(const RichText& rich) const;
    void shorten(RichText rich) const;
    void place() const;
    const Matrix& sharpAt(const Painter& painter);
    void drawLetters(Painter& painter, const Matrix& sharp, bool outline) const;
    void change();
    template <class T>
    void update(T& member, const T& v);  // another value has the text laid out again
    Point box;
    std::string shown, markup;
    TextFormat look;
    Align across = Align::center;
    VAlign down = VAlign::center;
    bool autoScale = false, wrap = true, shortened = false;
    bool html = false;
    int first = -1;
    mutable std::shared_ptr<Laid> laid;
    std::optional<Matrix> rasterised;  // to the screen, when the letters were last made sharp
    Point lastScale;                   // at the last drawing
};

// The width of plain text on one line. Cheap: advances are remembered, so hundreds of chat lines can be cut in a frame.
double textWidth(std::string_view text, const TextFormat& format);
// How many bytes of the text fit into a width; never through the middle of a character.
size_t fittingBytes(std::string_view text, const TextFormat& format, double width);
void registerFont(const std::string& file);  // a TrueType file, known from then on by its family name
