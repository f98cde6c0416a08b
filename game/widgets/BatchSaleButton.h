#pragma once
#include "game/framework/SpriterClip.h"
#include "game/framework/View.h"
#include "game/widgets/Kit.h"
#include "game/widgets/TapGuard.h"

// The button that sells several things in two presses: the first begins the marking, the second sells what is marked.
// It only shows the state; its owner keeps the marks. The round button is 72 by 72, with its caption below.
class BatchSaleButton : public Clickable {
public:
    CONTROL(btn_sell, button("ui_button_xinshanchuanniu"));
    CONTROL(text_over, label(20, Ink::button).at(-14, 72).size(100, 30).bold().fit().outline(Ink::outline));
    CONTROL(cancel, Kit::closeButton().at(72, -2).size(46, 46));

    static constexpr double flightSeconds = 0.3;

    Signal<> onPress, onCancel;

    void setMarking(bool marking);  // the purse lights up, and stays so until the marking ends
    void showMarked(bool any);      // only then can the marking be cancelled
    // Lets the picture of something sold fly into the purse, where it ends. It is `side` wide and high, and on display.
    void collect(DisplayObject& picture, double side, double landingScale = 1);
    void finish(Callback<> then);  // plays the rest of the clip; `then` is forgotten if the marking is set meanwhile

protected:
    void init() override { showMarked(false); }
    void addListenerHandler() override;

private:
    void pressed();
    Ref<SpriterClip> action;
    TapGuard taps;
};
