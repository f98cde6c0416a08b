/*
 * Derives the scales and the design-unit size from the device's pixels, then places objects by
 * them, so setScreen must come first.
 */
#include "game/framework/Constants.h"
#include <algorithm>

void Constants::setScreen(int width, int height) {
    FullScreenWidth = width;
    FullScreenHeight = height;
    scale = height / double(standardHeight);
    scale_x = width / double(standardWidth);
    // Rounded down: 1280 x 720 has scale 1.125 and gives 1137 x 640.
    virtualWidth = int(width / scale);
    virtualHeight = int(height / scale);
    isScaleWidth = width / double(height) < 1.5;
}
void Constants::setToStageCenter(DisplayObject& target, int gapX, int gapY, bool bySize) const {
    setXToStageCenter(target, gapX, bySize);
    // The gap is in device pixels: 9 at scale 1.125 moves by 8 units.
    target.setY((virtualHeight - (bySize ? target.height() : 0)) * 0.5 + gapY / scale);
}
void Constants::setXToStageCenter(DisplayObject& target, int gapX, bool bySize) const {
    target.setX((virtualWidth - (bySize ? target.width() : 0)) * 0.5 + gapX / scale);
}
void Constants::fillStageWidth(DisplayObject& picture) const {
    double screenWidth = wholeScreen().w;
    picture.setScale(std::max(1.0, screenWidth / picture.width()));
    picture.setX((screenWidth - picture.width()) / 2);
}
