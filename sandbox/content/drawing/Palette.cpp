/*
 * Derives the lit and shaded tones of a colour by mixing it with a few shared ones, where shade()
 * first dims each channel according to how warm the colour is.
 */
#include "sandbox/content/drawing/Palette.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

// How warm a colour is: 1 for reds and yellows, 0 for greens and blues; greys lie between.
double warmth(Colour c) {
    auto [low, high] = std::minmax({c.r, c.g, c.b});
    double range = high - low, sum = high + low;
    // Near greys have no steady hue, so they get a fixed value; this also avoids a division by
    // zero for black.
    if (range == 0 || range / (sum <= 1 ? sum : 2 - sum) <= .04) return .35;
    double sixth = high == c.r ? (c.g - c.b) / range : high == c.g ? 2 + (c.b - c.r) / range : 4 + (c.r - c.g) / range;
    // The peak is at a hue of 12 degrees.
    return std::clamp((std::cos((sixth * 60 - 12) * std::numbers::pi / 180) + .25) / .8, 0.0, 1.0);
}

}  // namespace

Colour mix(Colour first, Colour second, double share) {
    return {std::lerp(first.r, second.r, share), std::lerp(first.g, second.g, share), std::lerp(first.b, second.b, share)};
}

Colour light(Colour colour, double amount) { return mix(colour, LAMP_LIGHT, amount); }

Colour shade(Colour colour, double amount) {
    double w = warmth(colour);
    // With amount .5 a fully warm colour keeps .71 of its red but .44 of its green. The floor of 0
    // is for strong amounts: a cool red at 1 would reach -.25.
    auto dimmed = [&](double value, double warm, double cool) {
        return std::max(0.0, value * (1 - amount * std::lerp(cool, warm, w)));
    };
    return mix({dimmed(colour.r, .58, 1.25), dimmed(colour.g, 1.12, .86), dimmed(colour.b, 1.02, .58)}, DEEP_SHADOW,
               amount * .16);
}

Colour tone(Colour colour, double step) { return step > 0 ? light(colour, step) : shade(colour, -step); }

Colour leafLight(Colour colour, double amount) { return mix(colour, LEAF_LIGHT, amount); }
