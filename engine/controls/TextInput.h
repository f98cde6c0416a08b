#pragma once
#include <algorithm>
#include "engine/controls/Scroller.h"
#include "engine/display/TextField.h"

// One line that the player types, with the system's input methods. Raises "focusIn", "focusOut", "change" (also for writes
// by code, only when the text really changes, inside the write) and "enter". "full" says that not all that was typed had room,
// and comes with `maxChars`; it bubbles, so that one listener can tell the player whichever input it is.
class TextInput : public Sprite {
public:
    TextInput(double w, double h, TextFormat format = {});
    const std::string& text() const { return written; }
    void setText(std::string_view v);
    const TextFormat& format() const { return look; }
    void setFormat(const TextFormat& v) { look = v; }
    void setWidth(double v) override { box.x = std::max(0.0, v); }
    void setHeight(double v) override { box.y = std::max(0.0, v); }
    Box content() const override { return {0, 0, box.x, box.y}; }

    int maxChars = 0;      // in 16-bit units; 0: no limit. It stops typing and pasting, not writes by code
    std::string restrict;  // "0-9a-z_": only these can be typed; "^<>": all but these; empty: all
    bool password = false;
    std::string keyboard;                               // "contact", "number": a hint for phones
    std::string returnKey;                              // "next", "go"
    Weak<TextInput> next;                               // where tab goes
    void setPrompt(std::string_view v) { prompt = v; }  // shown while empty
    std::optional<unsigned> promptColour;               // none: that of the text, but paler

    void setFocus(bool v);  // before it is on the stage: when it gets there
    bool focused() const { return withFocus() == this; }
    void selectAll() { select(0, written.size()); }
    void select(size_t from, size_t to);  // bytes; the caret stands at `to`
    std::string selectedText() const;

    // From the window, for the input that has the focus. Key codes are those of `Key`, the others SDL's.
    static TextInput* withFocus();
    void typed(std::string_view text);
    void composing(std::string_view text);  // what an input method has not settled yet
    virtual void key(int code, bool ctrl, bool shift);

    DisplayObject* hit(Point p) override;
    void draw(Painter&) override;
    void dispose() override;

protected:
    virtual bool lines() const { return false; }

private:
    void touched(Ref<Touch> touch);
    void touchedElsewhere(Ref<Touch> touch);
    void entered();
    void replace(std::string_view by);  // the selection
    void erase(int direction, bool wholeWord);
    void shortcut(int letter);
    void move(size_t to, bool selecting);  // the caret

    // Places in the text are counted in bytes. A direction is −1 or 1.
    size_t selectionStart() const { return std::min(caret, anchor); }
    size_t selectionEnd() const { return std::max(caret, anchor); }
    size_t nextCharacter(size_t from, int direction) const;
    size_t nextWord(size_t from, int direction) const;
    size_t besideCaret(int direction, bool wholeWord) const;
    size_t inNextLine(int direction);
    size_t placeAt(Point p);

    // What is shown differs from the text by the dots of a password and by what an input method has not settled yet.
    void update();
    size_t shownAt(size_t byte) const;
    size_t writtenAt(size_t shownByte) const;
    size_t shownCaret() const;
    void drawSelection(Painter& painter) const;
    void drawCaret(Painter& painter) const;

    Point box;
    Point scroll;  // how far the text is moved in the box
    double pressedAtY = 0, scrollAtPress = 0;
    std::string written, unfinished, prompt;
    TextFormat look;
    Ref<TextField> field;
    size_t caret = 0, anchor = 0;   // the two ends of the selection, always between characters
    std::int64_t caretMovedAt = 0;  // it blinks from then on
    bool wantsFocus = false;        // as soon as it is on the stage
    bool revealsCaret = false;      // at the next update
};

// Several lines. The view follows the caret; when there is more than it shows, a finger scrolls instead of selecting.
class TextArea : public TextInput {
public:
    using TextInput::TextInput;

protected:
    bool lines() const override { return true; }
};

// Plain text in a box that scrolls by touch; new text starts at the top.
class ScrollText : public Scroller {
public:
    ScrollText(double w, double h, TextFormat format = {});
    void setText(std::string_view v);
    void setHtml(std::string_view v);
    const std::string& text() const { return field->text(); }
    const TextFormat& format() const { return field->format(); }
    void setWidth(double v) override;

private:
    void fit();
    Ref<TextField> field;
};
