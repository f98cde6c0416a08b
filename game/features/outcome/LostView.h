#pragma once
#include "game/features/outcome/NewLostRender.h"
#include "game/features/outcome/OutcomeView.h"

// The controls of the lost screen. Panel and buttons move up when there is less advice than fits.
class NewLostViewBase : public OutcomeView {
public:
    CONTROL(ground, Kit::panel(710, 416).at(-25, 70));
    CONTROL(rule, image("ui_jiesuan_hengtiao").at(0, 120));
    CONTROL(list_item, list(662, 340).at(-1, 142));
    CONTROL(btn_replay, button("ui_button_chongfu_iocn").at(207, 500));
    CONTROL(btn_return, button("ui_button_fanhui_iocn").at(367, 500));
};

// Closes a lost battle, and tells the player what would make his team stronger.
class LostView : public NewLostViewBase {
protected:
    void init() override;
    void addListenerHandler() override;
    void show() override;

private:
    void fitTo(int rows);
    void leave();
};
