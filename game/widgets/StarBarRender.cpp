/*
 * Builds a row of stars from left to right. A star finds its place from the number already in the
 * row, so the row is emptied before it is filled anew.
 */
#include "game/widgets/StarBarRender.h"
#include "engine/controls/Layout.h"

void StarBarRender::updataStar(int count, double scale) {
    removeAll(true);
    for (int i = 0; i < count; ++i)
        addStar("ui_yingxiongxingjie", scale);
}

void StarBarRender::showOutOfFive(int count, double scale) {
    constexpr int most = 5;
    // A count of 7 gives five full stars, and -1 gives five grey ones.
    const int reached = std::clamp(count, 0, most);
    updataStar(reached, scale);
    for (int i = reached; i < most; ++i)
        addStar("ui_hero_star_missing", scale);
}

void StarBarRender::addStar(const char* texture, double scale) {
    auto star = image(texture).it;
    star->setScale(scale);
    // With two stars of width 30 in the row, the next stands at 60. It must be placed before it is
    // added, or it would count itself.
    star->setX(count() * star->width());
    add(star);
}

void StarBarRender::standOn(double middleX, double bottomY) { setPlace(std::floor(middleX - width() / 2), bottomY - height()); }
