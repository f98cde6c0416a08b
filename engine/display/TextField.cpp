#include "engine/display/TextField.h"

struct TextField::Laid {};

TextField::TextField(double w, double h, std::string text, TextFormat format) : box{w, h}, shown(std::move(text)), look(std::move(format)) {}
void TextField::change() { laid = nullptr; }
void TextField::setText(std::string_view v) { if (shown != v || !markup.empty()) shown = v, markup.clear(), change(); }
void TextField::setHtml(std::string_view v) { if (markup != v) markup = v, shown = v, change(); }
void TextField::setFormat(const TextFormat& v) { if (look != v) look = v, change(); }
void TextField::setColour(unsigned v) { if (look.colour != v) look.colour = v, change(); }
void TextField::setFontSize(double v) { if (look.size != v) look.size = v, change(); }
void TextField::setBold(bool v) { if (look.bold != v) look.bold = v, change(); }
void TextField::setAlign(Align v) { if (across != v) across = v, change(); }
void TextField::setVAlign(VAlign v) { if (down != v) down = v, change(); }
void TextField::setAutoScale(bool v) { if (autoScale != v) autoScale = v, change(); }
void TextField::setWrap(bool v) { if (wrap != v) wrap = v, change(); }
void TextField::showFirst(int characters) { first = characters; }
void TextField::setWidth(double v) { if (box.x != v) box.x = std::max(0.0, v), change(); }
void TextField::setHeight(double v) { if (box.y != v) box.y = std::max(0.0, v), change(); }

// For the first hour only: the layout follows.
Box TextField::textBounds() const { return {0, 0, textWidth(shown, look), look.size * 1.4}; }
Box TextField::caretBox(size_t byte) const { return {textWidth(shown.substr(0, byte), look), 0, 0, look.size * 1.4}; }
size_t TextField::byteAt(Point p) const { return fittingBytes(shown, look, p.x); }
void TextField::draw(Painter&) {}
double textWidth(std::string_view text, const TextFormat& format) { return double(text.size()) * format.size / 2; }
size_t fittingBytes(std::string_view text, const TextFormat& format, double width) {
    return std::min(text.size(), size_t(width / format.size * 2));
}
void registerFont(const std::string&) {}
