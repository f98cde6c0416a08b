/*
 * Sets up a text field and checks it on every change and on loss of focus. The first focus clears
 * the hint; from then on `changed` raises one of the three signals with `index`.
 */
#include "game/widgets/Input.h"
#include "engine/core/Text.h"
#include "game/widgets/Verification.h"

void Input::StartFactory(const std::string& returnKeyLabel, Callback<> enterKeyCallback) {
    TextFormat look = input->format();
    look.size = size.value_or(look.size);
    look.colour = color.value_or(look.colour);
    input->setFormat(look);
    input->setText("");
    input->setPrompt(showDefaultText ? defaultText : "");
    input->promptColour = defaultColor;
    edited = !showDefaultText;
    input->maxChars = max;
    input->returnKey = returnKeyLabel;
    input->listen("focusIn", {this, &Input::focusIn});
    input->listen("focusOut", {this, &Input::changed});
    input->listen(Event::change, {this, &Input::changed});
    if (enterKeyCallback) input->listen("enter", {enterKeyCallback.owner.get(), [enterKeyCallback] { enterKeyCallback(); }});
}
void Input::focusIn() {
    // With no hint `edited` is already true after `StartFactory`, so text that was filled in
    // stays.
    if (!std::exchange(edited, true)) input->setText("");
}
void Input::changed() {
    auto& text = input->text();
    // A field emptied again counts as neither right nor wrong.
    if (edited && showDefaultText && text.empty()) return onRegainDefault.raise(index);
    const bool isAllowed = passMatch ? Verification::specialUnicodes(text) : Verification::specialSign(text);
    // The hint raises `onChangeError` however long it is, because `edited` is still false.
    const bool right = edited && textLength(text) >= min && isAllowed;
    (right ? onChangeRight : onChangeError).raise(index);
}
