/*
 * Edits a string of UTF-8 bytes, with caret and anchor as the ends of a selection, and shows it
 * through a text field. Typing, pasting and erasing all end in replace(), which puts new text in
 * place of the selection; arrow keys and touches move the caret. update() rebuilds the field from
 * the string before each drawing and before a place is looked up in it, so that shown and written
 * bytes can be converted into each other. The focus lives in one shared object, so taking it means
 * that the previous holder lets go first. A scrolling box for text that is only read comes last.
 */
#include "engine/controls/TextInput.h"
#include <SDL.h>
#include "engine/controls/Key.h"
#include "engine/core/Clock.h"
#include "engine/core/Text.h"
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

// Of "0-9a-z_" or "^<>"; a backslash takes "-", "^" and itself as they are.
bool allowed(std::string_view rule, char32_t c) {
    if (rule.empty()) return true;
    const bool except = rule[0] == '^';
    const auto all = characters(rule.substr(except ? 1 : 0));
    // Leaves i on the character it took, so that the loop's ++i goes on behind it. A backslash at
    // the very end stands for itself.
    auto take = [&](size_t& i) {
        if (all[i] == "\\" && i + 1 < all.size()) ++i;
        return codePoint(all[i]);
    };
    bool found = false;
    for (size_t i = 0; i < all.size(); ++i) {
        char32_t from = take(i), to = from;
        // In "a-z_" the first turn takes a to z and leaves i on z; the next takes "_" alone. A "-"
        // at the end has nothing behind it and counts as itself.
        if (i + 2 < all.size() && all[i + 1] == "-") {
            i += 2;
            to = take(i);
        }
        found |= c >= from && c <= to;
    }
    // With "^<>", "<" is found and refused, "a" is not found and passes.
    return found != except;
}

// In "ab\ncd" with at = 4, the break at 2 gives 3. A break at `at` itself is not counted, so a
// caret at the end of a line still belongs to that line.
size_t startOfLine(std::string_view text, size_t at) {
    const size_t lineBreak = text.substr(0, at).rfind('\n');
    return lineBreak == text.npos ? 0 : lineBreak + 1;
}
}  // namespace

TextInput::TextInput(double w, double h, TextFormat format) : box{w, h}, look(std::move(format)), field(create<TextField>(w, h)) {
    field->setAlign(Align::left);
    field->touchable = false;
    field->name = Script::asTyped;
    add(field);
    listen(Event::touch, {this, &TextInput::touched});
    listen(Event::added, {this, &TextInput::entered});
    // This also withdraws a wish for the focus that is still waiting.
    listen(Event::removed, {this, [this] { setFocus(false); }});
}
void TextInput::entered() {
    if (wantsFocus) setFocus(true);
}

void TextInput::dispose() {
    setFocus(false);
    Sprite::dispose();
}
DisplayObject* TextInput::hit(Point p) { return visible && touchable && content().holds(p) ? this : nullptr; }

void TextInput::setText(std::string_view v) {
    // An equal text leaves the caret, the selection and the unsettled part alone.
    if (v == written) return;
    written = v;
    unfinished.clear();
    select(written.size(), written.size());
    // A text that is not being edited shows its beginning.
    if (!focused()) {
        // Has to come after select(), which asks for the caret to be revealed; it stands at the
        // end, so a long text would show its tail.
        scroll = {};
        revealsCaret = false;
    }
    raise(Event::change);
}

TextInput* TextInput::withFocus() { return instance<Focus>().input.get(); }
void TextInput::setFocus(bool v) {
    // Set anew by each call, so a false before the stage is reached takes back an earlier true.
    wantsFocus = v && !onStage();
    if (v == focused() || wantsFocus) return;
    auto* stage = this->stage();
    if (v) {
        // The other goes first: its loss of focus empties the shared reference and stops SDL's
        // text input, which would undo the lines below.
        if (auto* other = withFocus()) other->setFocus(false);
        instance<Focus>().input = this;
        caretMovedAt = systemClock().milliseconds();
        stage->listen(Event::touch, {this, &TextInput::touchedElsewhere});
        SDL_StartTextInput();
        raise("focusIn");
        return;
    }
    unfinished.clear();
    // Emptied before "focusOut" is raised, so its listeners already find this input without the
    // focus.
    instance<Focus>().input = nullptr;
    if (!lines()) scroll = {};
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
        // With both ends together beforehand, a difference after setFocus() comes from a "focusIn"
        // listener, such as one that calls selectAll(). The flag then holds until the next press,
        // through the moves and the end of this touch.
        anchor = caret;
        setFocus(true);
        keepsSelection = anchor != caret;
        pressedAtY = at.y;
        scrollAtPress = scroll.y;
    }
    // A "focusIn" listener may have passed the focus on, or it was lost while the finger was down.
    if (!focused()) return;
    unfinished.clear();
    // update() makes the field at least as tall as the room and taller when the text needs it, so
    // more height means something to scroll.
    const bool scrollsInstead = lines() && field->height() > box.y - 2 * padding;
    if (!scrollsInstead) {
        // The press sets both ends; moves take the caret alone, which stretches the selection from
        // where the finger came down.
        if (!keepsSelection && touch->phase != Touch::ended) move(placeAt(at), touch->phase == Touch::moved);
    } else if (std::abs(at.y - pressedAtY) > dragThreshold) {
        // A finger that goes up from 100 to 70 adds 30 to the scroll at the press; update() cuts
        // off what lies beyond the text.
        scroll.y = scrollAtPress + pressedAtY - at.y;
        revealsCaret = false;
    } else if (touch->phase == Touch::ended && !keepsSelection) {
        // The caret waits for the end of the touch, because until then the press may still become
        // a scroll.
        move(placeAt(at), false);
    }
}

// `to` may lie before `from`. move() is told that it selects, or it would pull the anchor to the
// caret.
void TextInput::select(size_t from, size_t to) {
    anchor = std::min(from, written.size());
    move(to, true);
}
std::string TextInput::selectedText() const { return written.substr(selectionStart(), selectionEnd() - selectionStart()); }
// Every change of the caret comes through here: it is cut to the length, the next update scrolls
// to it, and the blinking restarts with the caret lit.
void TextInput::move(size_t to, bool selecting) {
    caret = std::min(to, written.size());
    if (!selecting) anchor = caret;
    revealsCaret = true;
    caretMovedAt = systemClock().milliseconds();
}
// Steps on until a byte begins a character: from 0 in "éa" it goes to 2. At the end of its
// direction it stays where it is.
size_t TextInput::nextCharacter(size_t from, int direction) const {
    const size_t end = direction < 0 ? 0 : written.size();
    while (from != end) {
        from += size_t(direction);
        if (from == end || !continuesCharacter(written[from])) break;
    }
    return from;
}

// Blanks go first, then the word: in "ab  cd", forward from 2 gives 6, backward from 6 gives 4. A
// line break counts as part of a word.
size_t TextInput::nextWord(size_t from, int direction) const {
    const size_t end = direction < 0 ? 0 : written.size();
    auto blankLiesAhead = [&] { return written[direction < 0 ? from - 1 : from] == ' '; };
    while (from != end && blankLiesAhead())
        from = nextCharacter(from, direction);
    while (from != end && !blankLiesAhead())
        from = nextCharacter(from, direction);
    return from;
}

size_t TextInput::besideCaret(int direction, bool wholeWord) const {
    return wholeWord ? nextWord(caret, direction) : nextCharacter(caret, direction);
}

size_t TextInput::inNextLine(int direction) {
    if (!lines()) return direction < 0 ? 0 : written.size();
    update();
    const Box now = field->caretBox(shownAt(caret));
    // Aims at the middle of the neighbouring line: with y = 20 and h = 10, down looks at 35 and up
    // at 15.
    return writtenAt(field->byteAt({now.x, now.y + now.h * (direction + 0.5)}));
}

void TextInput::replace(std::string_view by) {
    const size_t from = selectionStart();
    std::string all = written;
    all.erase(from, selectionEnd() - from);
    std::string fitting;
    bool isFull = false;
    for (auto c : characters(by)) {
        // A pasted "\r\n" thus becomes one break, or nothing in a single line.
        if (c == "\r" || (c == "\n" && !lines())) continue;
        // Breaks pass whatever `restrict` says; tabs and other control characters do not. Without
        // the cast, bytes above 127 could be negative and count as control characters.
        if (c != "\n" && (static_cast<unsigned char>(c[0]) < ' ' || !allowed(restrict, codePoint(c)))) continue;
        // The selection is already out of `all`, so its room can be used: with maxChars = 5 and
        // "cde" selected in "abcde", pasting "xyzw" gives "abxyz" and stops at "w".
        isFull = maxChars > 0 && textLength(all) + textLength(fitting) + textLength(c) > maxChars;
        if (isFull) break;
        fitting += c;
    }
    all.insert(from, fitting);
    unfinished.clear();
    bool same = all == written;
    // The text goes before move(), which cuts the caret to the new length. Events come last, as
    // listeners may write the text again.
    written = std::move(all);
    move(from + fitting.size(), false);
    if (!same) raise(Event::change);
    if (isFull) raise("full", maxChars, true);
}
void TextInput::typed(std::string_view text) { replace(text); }
void TextInput::composing(std::string_view text) {
    // Has to precede the assignment, because replace() clears the unsettled part.
    if (!text.empty() && caret != anchor) replace("");
    unfinished = text;
    move(caret, false);
}

void TextInput::erase(int direction, bool wholeWord) {
    // Without a selection one is made up to the neighbouring character or word. At an end it stays
    // empty, and replace() raises no "change".
    if (caret == anchor) anchor = besideCaret(direction, wholeWord);
    replace("");
}

void TextInput::key(int code, bool ctrl, bool shift) {
    if (!unfinished.empty()) return;  // these keys are the input method's
    // With 2 to 5 selected, left goes to 2 and right to 5, without a further step.
    const bool leavesSelection = !shift && caret != anchor;
    switch (code) {
        case SDLK_LEFT:
            return move(leavesSelection ? selectionStart() : besideCaret(-1, ctrl), shift);
        case SDLK_RIGHT:
            return move(leavesSelection ? selectionEnd() : besideCaret(1, ctrl), shift);
        case SDLK_UP:
            return move(inNextLine(-1), shift);
        case SDLK_DOWN:
            return move(inNextLine(1), shift);
        case SDLK_HOME:
            return move(startOfLine(written, caret), shift);
        case SDLK_END:
            // In the last line find() gives npos, which becomes the length.
            return move(std::min(written.find('\n', caret), written.size()), shift);
        case SDLK_BACKSPACE:
            return erase(-1, ctrl);
        case SDLK_DELETE:
            return erase(1, ctrl);
        case Key::back:
            return setFocus(false);
        case SDLK_TAB:
            if (next) next->setFocus(true);
            return;
        case SDLK_RETURN:
            if (lines()) return typed("\n");
            return raise("enter");
    }
    if (ctrl) shortcut(code);
}

void TextInput::shortcut(int letter) {
    if (letter == 'A') return selectAll();
    if (letter == 'V') {
        char* text = SDL_GetClipboardText();
        if (text) typed(text);
        SDL_free(text);
    }
    // For a password, cutting is left out along with copying, so nothing is deleted that was not
    // copied.
    if ((letter == 'C' || letter == 'X') && caret != anchor && !password) {
        SDL_SetClipboardText(selectedText().c_str());
        if (letter == 'X') replace("");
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
    field->setAlpha(shown.empty() && !promptColour ? 0.5 : 1);
    TextFormat format = look;
    if (shown.empty()) format.colour = promptColour.value_or(look.colour);
    if (password && !shown.empty()) format.size *= 0.65;  // the dots fill their squares
    field->setFormat(format);
    if (shown.empty()) shown = Instances::has<Script>() ? instance<Script>().convert(prompt) : prompt;  // it is not typed
    field->setText(shown);
    field->setWrap(lines());
    field->setVAlign(lines() ? VAlign::top : VAlign::center);
    Point room{std::max(0.0, box.x - 2 * padding), std::max(0.0, box.y - 2 * padding)};
    // The field outgrows the room when its text does; the difference is how far it can scroll.
    if (lines())
        field->setSize(room.x, std::max(room.y, field->textBounds().h + padding));
    else
        field->setSize(std::max(room.x, field->textBounds().w + padding), room.y);
    const Box caretBox = field->caretBox(shownCaret());
    auto scrolled = [&](double position, double caretStart, double caretEnd, double window, double whole) {
        // Moves no farther than needed: with a window of 100 and a caret from 150 to 152, position
        // 0 becomes 52 and 200 becomes 150.
        if (revealsCaret) position = std::min(std::max(position, caretEnd - window), caretStart);
        // Needed without a reveal too: the text may have become shorter, or a finger may have
        // pulled past an end.
        return std::clamp(position, 0.0, std::max(0.0, whole - window));
    };
    if (lines())
        scroll = {0, scrolled(scroll.y, caretBox.y, caretBox.bottom(), room.y, field->height())};
    else
        scroll = {scrolled(scroll.x, caretBox.x, caretBox.x + caretWidth, room.x, field->width()), 0};
    // If it stayed on, the next update would undo a finger's scrolling.
    revealsCaret = false;
    field->setPlace(padding - scroll.x, padding - scroll.y);
}

// The caret is shown behind the unsettled part: 3 written bytes and 2 unsettled ones give 5.
size_t TextInput::shownCaret() const {
    return shownAt(caret) + (password ? characters(unfinished).size() * dot.size() : unfinished.size());
}

// In a password, byte 2 of "éa" lies behind one character, hence behind one dot of three bytes: 3.
size_t TextInput::shownAt(size_t byte) const {
    return password ? characters(std::string_view(written).substr(0, byte)).size() * dot.size() : byte;
}
// The way back: shown byte 6 is two dots, which in "éa" are 3 bytes. The result is cut to the
// text, since an unsettled part makes what is shown longer.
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
    // While the text is empty the field may show the prompt, whose bytes are no places in the
    // text.
    return written.empty() ? 0 : writtenAt(field->byteAt({p.x - field->x(), p.y - field->y()}));
}

void TextInput::draw(Painter& painter) {
    update();
    if (!painter.clip(content())) return;
    // The selection lies under the text, the caret over it. shownAt() does not count an unsettled
    // part, so no selection is drawn while there is one.
    if (focused() && unfinished.empty()) drawSelection(painter);
    Sprite::draw(painter);
    if (focused()) drawCaret(painter);
    painter.unclip();
}

void TextInput::drawSelection(Painter& painter) const {
    for (size_t at = selectionStart(); at < selectionEnd(); at = nextCharacter(at, 1)) {
        const Box before = field->caretBox(shownAt(at));
        const Box after = field->caretBox(shownAt(nextCharacter(at, 1)));
        const double right = after.y > before.y ? field->width() : after.x;  // the last of a line reaches to its end
        painter.fill({field->x() + before.x, field->y() + before.y, right - before.x, before.h}, selection);
    }
}

void TextInput::drawCaret(Painter& painter) const {
    const Box place = field->caretBox(shownCaret());
    const double height = std::max(place.h, look.size * 1.2);  // the dots of a password make a lower line
    // Extra height is shared above and below: a box 10 high and a bar of 18 start the bar 4
    // higher.
    const Box bar{field->x() + place.x, field->y() + place.y - (height - place.h) / 2, caretWidth, height};
    if (!unfinished.empty()) {
        // The line runs under the unsettled part, from the written caret to the shown one.
        const double left = field->x() + field->caretBox(shownAt(caret)).x;
        painter.fill({left, bar.bottom() - 2, bar.x - left, 1}, look.colour);
    }
    // 300 ms after a move gives 0, lit; 700 gives 1, dark; 1200 gives 2, lit again.
    const bool isLit = (systemClock().milliseconds() - caretMovedAt) / blink % 2 == 0;
    if (isLit) painter.fill(bar, look.colour);

    // The input method's list of candidates opens beside the caret.
    const Box onScreen = painter.matrix() * bar;
    SDL_Rect candidates{int(onScreen.x), int(onScreen.y), 1, int(onScreen.h)};
    SDL_SetTextInputRect(&candidates);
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
// The field gets the full height of its text, so that the window has something to scroll over;
// called after each change of text or width, as both can alter that height.
void ScrollText::fit() {
    field->setHeight(field->textBounds().bottom());
    change();
}
