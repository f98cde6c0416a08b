#pragma once

// Colours as 0xRRGGBB, put together and taken apart.
namespace ObjectUtil {

constexpr unsigned getColorRGB(unsigned red = 0, unsigned green = 0, unsigned blue = 0) { return red << 16 | green << 8 | blue; }
constexpr unsigned getRed(unsigned color) { return color >> 16 & 0xFF; }
constexpr unsigned getGreen(unsigned color) { return color >> 8 & 0xFF; }
constexpr unsigned getBlue(unsigned color) { return color & 0xFF; }

// All three run from 0 to 1; the hue begins at red and goes round again beyond 1. A negative one gives black.
unsigned getColorHSV(double hue, double saturation, double value);

}  // namespace ObjectUtil
