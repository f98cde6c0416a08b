#include "engine/controls/TextInput.h"
#include <SDL.h>
#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "engine/device/Application.h"
#include "engine/display/Painter.h"
#include "engine/display/Script.h"

namespace {
constexpr double padding = 4, caretWidth = 2, dragThreshold = 10;
constexpr int blink = 500;  // milliseconds on, and as many off
constexpr unsigned selection = 0x3D6FB5;
constexpr std::string_view dot = "●";

class Focus : public Object {
public:
    Weak<TextInput> input;
    bool keepsSelection = false;  // the touch that brought the focus does not undo what "focusIn" has selected
};

char32_t code(std::string_view character) {
    auto first = static_cast<unsigned char>(character[0]);
    if (first < 0x80) return first;
    char32_t c = first & (0x3F >> (character.size() - 1));
    for (char next : character.substr(1))
        c = c << 6 | (next & 0x3F);
    return c;
}

// Of "0-9a-z_" or "^<>"; a backslash takes "-", "^" and itself as they are.
bool allowed(std::string_view rule, char32_t c) {
    if (rule.empty()) return true;
    bool found = false, except = rule[0] == '^';
    auto all = characters(rule.substr(except));
    auto take = [&](size_t& i) { return code(all[i] == "\\" && i + 1 < all.size() ? all[++i] : all[i]); };
    for (size_t i = 0; i < all.size(); ++i) {
        char32_t from = take(i), to = from;
        if (i + 2 < all.size() && all[i + 1] == "-") {
            i += 2;
            to = take(i);
        }
        found |= c >= from && c <= to;
    }
    return found != except;
}
}  // namespace

TextInput::TextInput(double w, double h, TextFormat format) : box{w, h}, look(std::move(format)), field(create<TextField>(w, h)) {
    field->setAlign(Align::left);
    field->touchable = false;
    field->name = Script::asTyped;
    add(field);
    listen(Event::touch, {this, &TextInput::touched});
    listen(Event::added, {this, [this] {
                              if (std::exchange(wanted, false)) setFocus(true);
                          }});
    listen(Event::removed, {this, [this] { setFocus(false); }});
}
void TextInput::dispose() {
    setFocus(false);
    Sprite::dispose();
}
DisplayObject* TextInput::hit(Point p) { return visible && touchable && content().holds(p) ? this : nullptr; }

void TextInput::setText(std::string_view v) {
    if (v == written) return;
    written = v;
    unfinished.clear();
    select(written.size(), written.size());
    // Who only reads begins at the start.
    if (!focused()) {
        shift = {};
        follows = false;
    }
    raise(Event::change);
}

TextInput* TextInput::withFocus() { return instance<Focus>().input.get(); }
void TextInput::setFocus(bool v) {
    wanted = v && !onStage();
    if (v == focused() || wanted) return;
    auto* stage = this->stage();
    if (v) {
        if (auto* other = withFocus()) other->setFocus(false);
        instance<Focus>().input = this;
        moved = systemClock().milliseconds();
        stage->listen(Event::touch, {this, &TextInput::touchedElsewhere});
        SDL_StartTextInput();
        raise("focusIn");
        return;
    }
    unfinished.clear();
    instance<Focus>().input = nullptr;
    if (!lines()) shift = {};
    if (stage) stage->unlisten(Event::touch, {this, &TextInput::touchedElsewhere});
    SDL_StopTextInput();
    raise("focusOut");
}
void TextInput::touchedElsewhere(Ref<Touch> touch) {
    if (touch->phase == Touch::began && !touch->on(*this)) setFocus(false);
}
void TextInput::touched(Ref<Touch> touch) {
    Point at = stageToLocal(touch->at);
    touch->taken = this;  // nothing around it scrolls with this finger
    bool& keepsSelection = instance<Focus>().keepsSelection;
    if (touch->phase == Touch::began) {
        anchor = caret;
        setFocus(true);
        keepsSelection = anchor != caret;
        pressed = at.y;
        scrolled = shift.y;
    }
    if (!focused()) return;
    unfinished.clear();
    bool overflows = lines() && field->height() > box.y - 2 * padding;
    if (!overflows && keepsSelection) return;
    if (!overflows && touch->phase != Touch::ended) return move(placeAt(at), touch->phase == Touch::moved);
    if (!overflows) return;
    if (std::abs(at.y - pressed) > dragThreshold) {
        shift.y = scrolled + pressed - at.y;
        follows = false;
    } else if (touch->phase == Touch::ended && !keepsSelection)
        move(placeAt(at), false);
}

void TextInput::select(size_t from, size_t to) {
    anchor = std::min(from, written.size());
    move(to, true);
}
std::string TextInput::selectedText() const {
    return written.substr(std::min(caret, anchor), std::max(caret, anchor) - std::min(caret, anchor));
}
void TextInput::move(size_t to, bool selecting) {
    caret = std::min(to, written.size());
    if (!selecting) anchor = caret;
    follows = true;
    moved = systemClock().milliseconds();
}
size_t TextInput::step(size_t from, int by) const {
    auto character = [&](size_t i) { return i == 0 || i >= written.size() || (written[i] & 0xC0) != 0x80; };
    if ((by < 0 && from == 0) || (by > 0 && from >= written.size())) return from;
    do
        from += size_t(by);
    while (!character(from));
    return from;
}
size_t TextInput::word(size_t from, int by) const {
    auto space = [&](size_t i) {
        size_t c = by < 0 ? i - 1 : i;
        return c < written.size() && written[c] == ' ';
    };
    size_t end = by < 0 ? 0 : written.size();
    while (from != end && space(from))
        from = step(from, by);
    while (from != end && !space(from))
        from = step(from, by);
    return from;
}

void TextInput::replace(std::string_view by) {
    size_t from = std::min(caret, anchor), to = std::max(caret, anchor);
    std::string all = written, fitting;
    all.erase(from, to - from);
    for (auto c : characters(by)) {
        if (c == "\r" || (c == "\n" && !lines())) continue;
        if (c != "\n" && (static_cast<unsigned char>(c[0]) < ' ' || !allowed(restrict, code(c)))) continue;
        if (maxChars > 0 && textLength(all) + textLength(fitting) + textLength(c) > maxChars) break;
        fitting += c;
    }
    all.insert(from, fitting);
    unfinished.clear();
    move(0, false);
    bool same = all == written;
    written = std::move(all);
    move(from + fitting.size(), false);
    if (!same) raise(Event::change);
}
void TextInput::typed(std::string_view text) { replace(text); }
void TextInput::composing(std::string_view text) {
    if (!text.empty() && caret != anchor) replace("");
    unfinished = text;
    move(caret, false);
}

void TextInput::key(int code, bool ctrl, bool shift) {
    if (!unfinished.empty()) return;  // these keys are the input method's
    size_t from = std::min(caret, anchor), to = std::max(caret, anchor);
    auto go = [&](int by) { return !shift && from != to ? (by < 0 ? from : to) : ctrl ? word(caret, by) : step(caret, by); };
    auto line = [&](double lines) {  // the place as many lines below
        update();
        Box now = field->caretBox(shownAt(caret));
        return writtenAt(field->byteAt({now.x, now.y + now.h * (lines + 0.5)}));
    };
    auto erase = [&](int by) {
        if (from == to) anchor = ctrl ? word(caret, by) : step(caret, by);
        replace("");
    };
    switch (code) {
        case SDLK_LEFT:
            return move(go(-1), shift);
        case SDLK_RIGHT:
            return move(go(1), shift);
        case SDLK_UP:
            return move(lines() ? line(-1) : 0, shift);
        case SDLK_DOWN:
            return move(lines() ? line(1) : written.size(), shift);
        case SDLK_HOME:
            return move(from = written.rfind('\n', caret ? caret - 1 : 0) + 1, shift);
        case SDLK_END:
            return move(std::min(written.find('\n', caret), written.size()), shift);
        case SDLK_BACKSPACE:
            return erase(-1);
        case SDLK_DELETE:
            return erase(1);
        case Key::back:
            return setFocus(false);
        case SDLK_TAB:
            if (next) next->setFocus(true);
            return;
        case SDLK_RETURN:
            if (lines()) return typed("\n");
            return raise("enter");
    }
    if (!ctrl) return;
    if (code == 'A') return selectAll();
    if (code == 'V') {
        char* text = SDL_GetClipboardText();
        if (text) typed(text);
        SDL_free(text);
    }
    if ((code == 'C' || code == 'X') && from != to && !password) {
        SDL_SetClipboardText(selectedText().c_str());
        if (code == 'X') replace("");
    }
}

// What is shown: the text with the unsettled part in it, dots for a password, or the prompt.
void TextInput::update() {
    std::string shown = written;
    shown.insert(caret, unfinished);
    if (password) {
        auto count = characters(shown).size();
        shown.clear();
        while (count--)
            shown += dot;
    }
    field->setAlpha(shown.empty() ? 0.5 : 1);
    TextFormat format = look;
    if (password && !shown.empty()) format.size *= 0.65;  // the dots fill their squares
    field->setFormat(format);
    if (shown.empty()) shown = Instances::has<Script>() ? instance<Script>().convert(prompt) : prompt;  // it is not typed
    field->setText(shown);
    field->setWrap(lines());
    field->setVAlign(lines() ? VAlign::top : VAlign::center);
    Point room{std::max(0.0, box.x - 2 * padding), std::max(0.0, box.y - 2 * padding)};
    if (lines())
        field->setSize(room.x, std::max(room.y, field->textBounds().h + padding));
    else
        field->setSize(std::max(room.x, field->textBounds().w + padding), room.y);
    Box now = field->caretBox(shownAt(caret) + (password ? characters(unfinished).size() * dot.size() : unfinished.size()));
    auto follow = [&](double shift, double from, double to, double room, double all) {
        if (follows) shift = std::min(std::max(shift, to - room), from);
        return std::clamp(shift, 0.0, std::max(0.0, all - room));
    };
    shift = {lines() ? 0 : follow(shift.x, now.x, now.x + caretWidth, room.x, field->width()),
             lines() ? follow(shift.y, now.y, now.y + now.h, room.y, field->height()) : 0};
    follows = false;
    field->setPlace(padding - shift.x, padding - shift.y);
}
size_t TextInput::shownAt(size_t byte) const {
    return password ? characters(std::string_view(written).substr(0, byte)).size() * dot.size() : byte;
}
size_t TextInput::writtenAt(size_t byte) const {
    if (!password) return std::min(byte, written.size());
    auto all = characters(written);
    size_t place = 0, count = std::min(byte / dot.size(), all.size());
    for (size_t i = 0; i < count; ++i)
        place += all[i].size();
    return place;
}
size_t TextInput::placeAt(Point p) {
    update();
    return written.empty() ? 0 : writtenAt(field->byteAt({p.x - field->x(), p.y - field->y()}));
}

void TextInput::draw(Painter& painter) {
    update();
    if (!painter.clip(content())) return;
    auto fill = [&](double x, double y, double w, double h, unsigned colour) {
        painter.fill({field->x() + x, field->y() + y, w, h}, colour);
    };
    if (focused() && caret != anchor && unfinished.empty())
        for (size_t i = std::min(caret, anchor), end = std::max(caret, anchor); i < end;) {
            size_t after = step(i, 1);
            Box one = field->caretBox(shownAt(i)), next = field->caretBox(shownAt(after));
            fill(one.x, one.y, next.y > one.y ? field->width() - one.x : next.x - one.x, one.h, selection);
            i = after;
        }
    Sprite::draw(painter);
    if (focused()) {
        size_t settled = shownAt(caret),
               end = settled + (password ? characters(unfinished).size() * dot.size() : unfinished.size());
        Box from = field->caretBox(settled), now = field->caretBox(end);
        if (double more = look.size * 1.2 - now.h; more > 0) {
            now.y -= more / 2;
            now.h += more;
        }
        if (!unfinished.empty()) fill(from.x, now.y + now.h - 2, now.x - from.x, 1, look.colour);
        if ((systemClock().milliseconds() - moved) / blink % 2 == 0) fill(now.x, now.y, caretWidth, now.h, look.colour);
        Box shown = painter.matrix() * Box{field->x() + now.x, field->y() + now.y, 1, now.h};
        SDL_Rect place{int(shown.x), int(shown.y), 1, int(shown.h)};
        SDL_SetTextInputRect(&place);  // the input method's list of candidates opens beside it
    }
    painter.unclip();
}

ScrollText::ScrollText(double w, double h, TextFormat format)
    : Scroller(w, h), field(create<TextField>(w, h, "", std::move(format))) {
    field->setAlign(Align::left);
    field->setVAlign(VAlign::top);
    port->add(field);
}
void ScrollText::setText(std::string_view v) {
    field->setText(v);
    rewind();
    fit();
}
void ScrollText::setHtml(std::string_view v) {
    field->setHtml(v);
    rewind();
    fit();
}
void ScrollText::setWidth(double v) {
    Scroller::setWidth(v);
    field->setWidth(v);
    fit();
}
void ScrollText::fit() {
    field->setHeight(field->textBounds().bottom());
    change();
}
