#pragma once
#include "game/widgets/FramedDialog.h"
#include "game/widgets/QorSprite.h"

// The base of the ladder and of the rank lists. It is a dialog, so that it scales, stacks and comes back after a battle as
// every other full screen does.
class QorPanel : public FullScreenDialog {
public:
    // Lays tiles that take touches behind the content. Under a full screen lies the cloth already, so only a panel that has
    // given up its `background` needs them.
    void showBackground() {
        QorUIBackGround::isTouchable() = true;
        add(create<QorUIBackGround>(), 0);
    }
};
