#pragma once
#include "game/features/goods/GoodsPanel.h"
#include "game/widgets/FramedDialog.h"

// The base of the goods guide's dialogs: one panel or two, closed by a tap beside them. A drop row in any of them leads into
// its stage, and the battle back to the same dialogs.
class GoodsDialog : public FramedDialog {
protected:
    static constexpr double secondPanelX = GoodsPanel::panelWidth + 4;
    static constexpr double twoPanels = secondPanelX + GoodsPanel::panelWidth;
    static constexpr double closeInset = 16;

    explicit GoodsDialog(double width);
    void init() override;
    void addListenerHandler() override;

    // Beneath those that are there.
    template <class T>
    Ref<T> addPanel(const char* name) {
        auto panel = control(name, create<T>());
        add(panel, 0);
        return panel;
    }

    CONTROL(btn_close, Kit::closeButton().at(GoodsPanel::panelWidth - closeInset, closeInset));

private:
    void enterStage(Event& event);
};
