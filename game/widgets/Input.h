#pragma once
#include "engine/controls/TextInput.h"

// Drives one text field of a form: a hint while it is empty, its limits, and a check after each change. Set it up, then call
// `StartFactory`.
class Input : public Object {
public:
    Ref<TextInput> input;
    std::string defaultText;      // the hint; it never counts as text
    bool showDefaultText = true;  // off: there is no hint, and an empty field is checked like any other
    int max = 16, min = 6;        // characters
    int index = 0;                // goes along with every signal
    bool passMatch = true;        // checked as a password, else as a user name

    // The field's own, unless they are set.
    std::optional<int> size;                      // of the letters
    std::optional<unsigned> color, defaultColor;  // of what is typed, and of the hint

    Signal<int> onChangeRight, onChangeError, onRegainDefault;  // fit, unfit, empty again
    void StartFactory(const std::string& returnKeyLabel, Callback<> enterKeyCallback = {});
    void setFocus() { input->setFocus(true); }
    bool findText() const { return !input->text().empty(); }
    bool _isFocus() const { return showDefaultText && !(edited && findText()); }  // whether it counts as showing its hint

private:
    void focusIn();
    void changed();
    bool edited = false;  // before that the first touch empties what a form has filled in, unless there is no hint
};
