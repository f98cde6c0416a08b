#pragma once
#include "engine/controls/Scroller.h"
#include "engine/display/Image.h"
#include "engine/display/TextField.h"

// One line that the player types, with the system's input methods. Raises "focusIn", "focusOut", "change" (also for writes
// by code, only when the text really changes, inside the write) and "enter".
class TextInput : public Sprite {
public:
    TextInput(double w, double h, TextFormat format = {});
    const std::string& text() const { return written; }
    void setText(std::string_view v);
    void setFormat(const TextFormat& v);
    const TextFormat& format() const { return look; }
    void setWidth(double v) override;
    void setHeight(double v) override;
    Box content() const override { return {0, 0, box.x, box.y}; }

    int maxChars = 0;                                   // 0: no limit; characters of an input method count as typed ones
    std::string restrict;                               // "0-9": only these can be typed; empty: all
    bool password = false;
    std::string keyboard;                               // "contact", "number": a hint for phones
    std::string returnKey;                              // "next", "go"
    Weak<TextInput> next;                               // where tab goes
    void setPrompt(std::string_view v);                 // shown while empty

    void setFocus(bool v);
    bool focused() const;
    void selectAll();
    void setEditable(bool v);

    // From the window, for the input that has the focus.
    static TextInput* withFocus();
    void typed(std::string_view text);
    void composing(std::string_view text);
    virtual void key(int code, bool ctrl, bool shift);

protected:
    void construct() override;
    void dispose() override;
    void touched(Event& event);
    virtual bool lines() const { return false; }
    void draw(Painter&) override;

private:
    Point box;
    std::string written, unfinished, prompt;
    TextFormat look;
    Ref<TextField> field;
    size_t caret = 0, anchor = 0;                       // bytes, always between characters
    bool editable = true;
};

// Several lines that scroll.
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
    void setFormat(const TextFormat& v);
    void setWidth(double v) override;
private:
    void fit();
    Ref<TextField> field;
};
