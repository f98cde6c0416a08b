#pragma once
#include "game/widgets/Kit.h"

// A bar with a text on it: how far a hero is from his next level, or the player from the materials of a step.
class GrowthBar : public Sprite {
public:
    explicit GrowthBar(double length) : length(length) {
        touchable = false;
        trough->setWidth(length + 8);
        text->setWidth(length);
    }
    void show(double share, std::string_view words) {
        par->setWidth(length * std::clamp(share, 0.0, 1.0));
        text->setText(words);
    }

    CONTROL(trough, nineSlice("ui_hero_bar", {14, 0, 32, 26}).at(-4, 0));
    CONTROL(par, nineSlice("ui_gongyong_jingyantiao_baidi1", {8, 0, 142, 15}).at(0, 4).size(0, 17));
    CONTROL(text, label(17).at(0, -1).size(100, 26).bold().outline(Ink::outline, 2));

private:
    double length;
};
