#pragma once
#include "engine/display/Sprite.h"

// A hero's stars in a row. Touches go through it.
class StarBarRender : public Sprite {
public:
    StarBarRender() { touchable = false; }
    void updataStar(int count, double scale = 1);
    void showOutOfFive(int count, double scale);  // with grey stars for those that are missing
    void offsetXY(double x, double y) { setPlace(x, y); }
    void standOn(double middleX, double bottomY);  // places the row as it is now

private:
    void addStar(const char* texture, double scale);
};
