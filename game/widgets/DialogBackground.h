#pragma once
#include "engine/controls/Layout.h"
#include "game/framework/Constants.h"

// What lies under a dialog that fills the screen: `background = create<DialogBackgroundBase>();` in its `init`.
class DialogBackgroundBase : public Sprite {  // the cloth of most
public:
    DialogBackgroundBase() {
        // As many tiles as the screen needs, so that the stars keep their shape on a wide one.
        constexpr int tileWidth = 320, tileHeight = 160;
        Box screen = constants().wholeScreen();
        for (int y = 0; y < screen.h; y += tileHeight) {
            for (int x = 0; x < screen.w; x += tileWidth)
                add(image("ui_gongyong_dianquanheng_di").at(x, y));
        }
        setClipRect(screen);
    }
};
class DialogBackground1Base : public Sprite {  // boards
public:
    DialogBackground1Base() {
        for (int y = 0; y <= 576; y += 72) {
            add(image("ui_gongyong_yibanmubanhentiao").at(0, y).size(490, 73).sharp().it);
            add(image("ui_gongyong_yibanmubanhentiao").at(960, y).size(490, 73).mirrored().sharp().it);
        }
    }
};
