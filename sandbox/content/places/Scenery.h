#pragma once
#include "sandbox/content/drawing/Paper.h"

// Landscape in paper sheets: no ink lines, only tones, a light upper edge and a soft shadow on the one behind. Trees, houses and
// the like stand with their foot on x, y. A seed decides the chance details.

// ---- sky ----
void sky(Pen pen, const Stops& colours, double horizon, Point sun);
// from the top to the horizon, with a sun and its rays
void cloud(Pen pen, double x, double y, double scale, unsigned seed, double alpha = 1);  // 150 to 190 wide on a flat foot
void balloon(Pen pen, double x, double y, double scale);                                 // box -29, -46 … 29, 35
void birds(Pen pen, double x, double y, int count, unsigned seed);
void mountain(Pen pen, double x, double y, double w, double h, Colour colour, unsigned seed);  // far and folded

// ---- land ----
struct Land {  // the tones of a sheet from y0 to y1, its edge, and its shadow on the sheet behind
    double y0, y1;
    Colour top, foot, rim;
    double rimWidth, shadow, blur = 9, lift = -3;
    Colour shadowColour = "#151f42";
};
void land(Pen pen, const Shape& shape, const Land& look);
Shape ridge(double width, double y, double wave, int count, unsigned seed, double foot = 640);  // a sheet with a wavering edge
void grass(Pen pen, const Shape& shape, int count, Colour colour, unsigned seed, double size);
struct LanePoint {
    double x, y, width;
};
using Lane = std::vector<LanePoint>;
void ways(Pen pen, const std::vector<Lane>& centres, Colour colour, unsigned seed, double size);
// one piece, strewn with flat stones
void water(Pen pen, const Shape& shape, double y0, double y1, Colour top, Colour foot, unsigned seed, int ripples);
void rock(Pen pen, double x, double y, double scale = 1, Colour colour = "#8c94a4", unsigned seed = 1);  // box -22, -20 … 22, 5

// ---- plants ----
enum class Tree { round, pine, poplar };  // up to 78 high
Shape crown(double x, double y, double rx, double ry, int lobes, unsigned seed, double depth = .16);
// round lobes in sharp notches
void tree(Pen pen, Tree kind, double x, double y, double scale, Colour colour, unsigned seed, Colour trunk = "#804b2d");
void bush(Pen pen, double x, double y, double scale, Colour colour, unsigned seed, Colour blossom = {});
void flowers(Pen pen, double x, double y, double w, double h, int count, const std::vector<Colour>& colours, unsigned seed,
             double size = 1);
void foregroundLeaves(Pen pen, double x, double y, double scale, Colour colour, unsigned seed, double angle);
// a fan from a corner

// ---- small buildings ----
struct Cottage {
    Colour roof = "#c66b4f", air = "#a5ceba";
    double haze = .3;
    bool mirror = false;
};
void cottage(Pen pen, double x, double y, double scale, const Cottage& look = {});  // only scenery; box -29, -62 … 40, 0
void fence(Pen pen, const Outline& corners);

// The last coat of a whole scene: warm light round x, y, dark corners.
struct LastCoat {
    double x, y;
    Colour warm;
    double warmAlpha;
    Colour dark;
    double darkAlpha;
};
void lastCoat(Pen pen, const LastCoat& look, double width = 960);
