/*
 * Keeps a dialog centred by its frame and builds the two standard shapes, full screen and window.
 * The position depends on the frame, so the dialog is centred when it reaches the stage and again
 * when its width changes. Both shapes add their panel first and the close button last.
 */
#include "game/widgets/FramedDialog.h"
#include <fmt/format.h>
#include "game/widgets/DialogBackground.h"

void FramedDialog::addToStageHandler() {
    setToCenter();
    Dialog::addToStageHandler();
}
void FramedDialog::setFrameWidth(double width) {
    frame.w = width;
    setToCenter();
}

FullScreenDialog::FullScreenDialog(PanelHeight height, const char* closeName)
    : FramedDialog(Constants::standardWidth, Constants::standardHeight) {
    background = create<DialogBackgroundBase>();
    // The enum's value is part of the texture's name: wholeHeight gives "ui_kit_screen_596".
    add(image(fmt::format("ui_kit_screen_{}", int(height))).at(0, 16));
    _closeButton = control(closeName, Kit::closeButton().at(912, 62).it);
}

DisplayObject* FullScreenDialog::part(std::string_view name) {
    // The dialog's own controls come first, so the two aliases cannot hide one.
    if (auto* own = FramedDialog::part(name)) return own;
    if (name == "text_diamond") return find("money,diamond");
    if (name == "text_coin") return find("money,coin");
    return nullptr;
}

WindowDialog::WindowDialog(double width, double height, std::string_view title, const char* closeName)
    : FramedDialog(width, height) {
    constexpr double ribbonRise = 16, closeInset = 14;
    enableTween = true;
    add(Kit::panel(width, height));
    control("titleRibbon", make<TitleRibbon>(title).at(width / 2, -ribbonRise).it);
    _closeButton = control(closeName, Kit::closeButton().at(width - closeInset, closeInset).it);
}
