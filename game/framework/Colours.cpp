#include "game/framework/Colours.h"
#include "engine/core/Convert.h"

unsigned ObjectUtil::getColorHSV(double hue, double saturation, double value) {
    constexpr int fullTurn = 360, sectorWidth = 60;
    const int degrees = toWhole(hue * fullTurn);
    if (degrees < 0) return 0;

    // In each sector one component is at its highest, one at its lowest, and the third on its way between the two.
    const double part = double(degrees % sectorWidth) / sectorWidth;
    auto component = [=](double paleness) { return unsigned(toWhole(value * (1 - paleness * saturation) * 255)); };
    const unsigned high = component(0);
    const unsigned low = component(1);
    const unsigned falling = component(part);
    const unsigned rising = component(1 - part);
    const unsigned sectors[] = {
        getColorRGB(high, rising, low),   // from red
        getColorRGB(falling, high, low),  // from yellow
        getColorRGB(low, high, rising),   // from green
        getColorRGB(low, falling, high),  // from cyan
        getColorRGB(rising, low, high),   // from blue
        getColorRGB(high, low, falling),  // from magenta
    };
    return sectors[degrees % fullTurn / sectorWidth];
}
