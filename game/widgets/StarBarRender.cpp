#include "game/widgets/StarBarRender.h"
#include "engine/controls/Layout.h"

void StarBarRender::updataStar(int count, double scale) {
    removeAll(true);
    for (int i = 0; i < count; ++i) {
        auto star = image("ui_yingxiongxingjie").it;
        star->setScale(scale);
        star->setX(i * star->width());
        add(star);
    }
}
void StarBarRender::standOn(double middleX, double bottomY) { setPlace(std::floor(middleX - width() / 2), bottomY - height()); }
