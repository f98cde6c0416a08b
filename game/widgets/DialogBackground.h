#pragma once
#include "engine/controls/Layout.h"

// What lies under a dialog that fills the screen: `background = create<DialogBackgroundBase>();` in its `init`.
class DialogBackgroundBase : public Sprite {  // the cloth of most
public:
    DialogBackgroundBase() {
        for (int y : {0, 160, 320, 480})
            for (int x : {0, 320, 635})
                add(image("ui_gongyong_dianquanheng_di").at(x, y).size(325, 165).sharp().it);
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
