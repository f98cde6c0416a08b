#pragma once
#include "game/framework/Dialog.h"
#include "game/widgets/TitleRibbon.h"

// A dialog that stands in the middle of the screen by the size of its frame, whatever hangs over its edges.
class FramedDialog : public Dialog {
public:
    Box content() const override { return frame; }

protected:
    FramedDialog(double width, double height) : frame{0, 0, width, height} {}
    void addToStageHandler() override;
    void setFrameWidth(double width);  // for a dialog that grows by a side panel

private:
    Box frame;
};

// Fills the design space: the cloth of stars, the large panel from (14, 30) and the close button, which is already bound.
// Tabs are `Kit::tabs` and the money `moneyPlates()`; content lies from y 118, between x 40 and 918.
class FullScreenDialog : public FramedDialog {
protected:
    enum PanelHeight { aboveStrip = 488, wholeHeight = 596 };
    // `closeName` is the close button's name in the paths of guides.
    explicit FullScreenDialog(PanelHeight height = wholeHeight, const char* closeName = "btn_close");

    // Guides know the texts of the money plates as the dialog's own: "text_diamond" and "text_coin".
    DisplayObject* part(std::string_view name) override;
};

// A window whose panel reaches from (0, 0) to its size, with the title ribbon and the close button, which is already bound.
// Content lies from y 48, 24 from the sides; footer buttons stand at y = height − 76.
class WindowDialog : public FramedDialog {
protected:
    WindowDialog(double width, double height, std::string_view title, const char* closeName = "btn_close");
};
