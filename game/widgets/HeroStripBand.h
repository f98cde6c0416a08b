#pragma once
#include "engine/controls/Layout.h"
#include "game/framework/Constants.h"

// What lies under the hero strip at the foot of a full screen, with an arrow at either end that tells of more cards.
class HeroStripBand : public Sprite {
public:
    HeroStripBand() {
        touchable = false;
        // From edge to edge, also of a screen that is wider than the dialog.
        ground->setWidth(constants().FullScreenWidth / constants().dialogScale());
        ground->setX((Constants::standardWidth - ground->width()) / 2);
    }

    CONTROL(ground, image("ui_gongyong_wupingkuang_baozaodibian_xiao_di").at(0, 531).size(960, 113));
    CONTROL(leftArrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(50, 564).mirrored());
    CONTROL(rightArrow, image("ui_zhuangshi_baozhuhuoqu_jiantou1").at(910, 564));
};
