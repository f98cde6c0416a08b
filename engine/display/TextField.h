#pragma once
#include "engine/display/Sprite.h"

enum class Align { left, center, right };
enum class VAlign { top, center, bottom };

struct TextFormat {
    std::string font;  // empty or unknown: the default, which has Chinese glyphs
    double size = 24;
    unsigned colour = 0xFFFFFF;
    bool bold = false;
    unsigned outline = 0;  // colour of a line around the glyphs
    double outlineWidth = 0;
    bool operator==(const TextFormat&) const = default;
};

// Text in a fixed box. It is laid out again only when something about it changes, and drawn sharp at any scale of the screen.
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
    void showFirst(int characters);  // −1: all; whole characters, for typing out

    void setWidth(double v) override;  // the box, not a scale
    void setHeight(double v) override;
    Box content() const override { return {0, 0, box.x, box.y}; }
    Box textBounds() const;           // of the laid-out lines, in the own space; valid at once
    Box caretBox(size_t byte) const;  // where a caret before this byte stands, of no width
    size_t byteAt(Point p) const;     // the nearest place for a caret
    void draw(Painter&) override;

private:
    struct Laid;  // the letters in their places
    const Laid& lay() const;
    void change();
    Point box;
    std::string shown, markup;
    TextFormat look;
    Align across = Align::center;
    VAlign down = VAlign::center;
    bool autoScale = false, wrap = true;
    bool html = false;
    int first = -1;
    mutable std::shared_ptr<Laid> laid;
};

// The width of plain text on one line. Cheap: advances are remembered, so hundreds of chat lines can be cut in a frame.
double textWidth(std::string_view text, const TextFormat& format);
// How many bytes of the text fit into a width; never through the middle of a character.
size_t fittingBytes(std::string_view text, const TextFormat& format, double width);
void registerFont(const std::string& file);  // a TrueType file, known from then on by its family name
