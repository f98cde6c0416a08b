#pragma once
#include "engine/controls/TextInput.h"

// Drives one text field of a form: a hint while it is empty, its limits, and a check after each change. Set it up, then call
// `StartFactory`.
class Input : public Object {
public:
    Ref<TextInput> input;
    std::string defaultText;  // the hint; it never counts as text
    int max = 16, min = 6;    // characters
    int index = 0;            // goes along with every signal
    bool passMatch = true;    // checked as a password, else as a user name

    Signal<int> onChangeRight, onChangeError, onRegainDefault;  // fit, unfit, empty again
    void StartFactory(const std::string& returnKeyLabel, Callback<> enterKeyCallback = {});
    void setFocus() { input->setFocus(true); }
    bool findText() const { return !input->text().empty(); }

private:
    void focusIn();
    void changed();
    bool edited = false;  // before that the first touch empties what a form has filled in
};
