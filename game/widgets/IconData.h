#pragma once
#include <string>
#include "engine/core/Object.h"

// What an icon in a list of rewards or goods shows. A part whose texture or text is empty is left out.
class IconData : public Object {
public:
    int frame = 0;
    static constexpr int ofGoods = 0, ofHero = 1;
    int IconType = ofGoods;
    int IconId = 0;
    std::string GroundTrue = "ui_gongyong_90wupingkuang", IconTrue, QualityTrue, HeroSignTrue, Name, Num;
    bool ButtonModel = false;  // a press tells more about it
};
