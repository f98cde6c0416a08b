#include "game/widgets/Input.h"
#include "engine/core/Text.h"
#include "game/widgets/Verification.h"

void Input::StartFactory(const std::string& returnKeyLabel, Callback<> enterKeyCallback) {
    input->setText("");
    input->setPrompt(defaultText);
    input->maxChars = max;
    input->returnKey = returnKeyLabel;
    input->listen("focusIn", {this, &Input::focusIn});
    input->listen("focusOut", {this, &Input::changed});
    input->listen(Event::change, {this, &Input::changed});
    if (enterKeyCallback) input->listen("enter", {enterKeyCallback.owner.get(), [enterKeyCallback] { enterKeyCallback(); }});
}
void Input::focusIn() {
    if (!std::exchange(edited, true)) input->setText("");
}
void Input::changed() {
    if (!edited) return;
    auto& text = input->text();
    if (text.empty()) return onRegainDefault.raise(index);
    bool right = textLength(text) >= min && (passMatch ? Verification::specialUnicodes(text) : Verification::specialSign(text));
    (right ? onChangeRight : onChangeError).raise(index);
}
