#pragma once
#include "sandbox/content/drawing/Paper.h"

// What effects are made of: lights, paper flames, splinters. All lie round 0, 0; what flies points to the right.

Drawing glare(Colour colour, double radius = 40);  // soft, white in the middle
Drawing haze(Colour colour, double radius = 60);   // the same without a core
Drawing rays(Colour colour, int count = 12, double radius = 90);
Drawing ring(Colour colour, double radius = 50, double width = 8);
Drawing arcs(Colour colour, double radius = 40);  // three sound waves
Drawing spark(Colour colour, double size = 12);
Drawing burst(Colour rim, Colour middle, double radius = 40);                               // eleven points, white inside
Drawing sweep(Colour colour, double radius = 70, double degrees = 130, double width = 26);  // of a blade round 0, 0
Drawing streak(Colour colour, double length = 80, double width = 10);                       // its head at 0, 0
Drawing beam(Colour colour, double width = 60, double height = 200);                        // stands on 0, 0
Drawing flame(Colour colour = "#ff7a1f", double size = 1);                                  // stands on 0, 0
Drawing spike(Colour colour, double height = 60);                                           // crystal standing on 0, 0
Drawing splinter(Colour colour, double size = 10);
Drawing puff(Colour colour, double radius = 24);  // of smoke or snow
Drawing snowflake(double size = 10);
Drawing cog(Colour colour, double radius = 16);
Drawing wing(Colour colour, double size = 1);  // the right one, its root at 0, 0
Drawing skull(Colour colour, double size = 10);
Drawing arrowHead(Colour colour);  // large, pointing down
Drawing shot(Colour feathers);     // an arrow in flight
Drawing letters(const std::string& words, double size, const Stops& colour = {"#fffbe0", "#ffd23e", "#f08a1a"},
                Colour rim = "#4f0f10");
Drawing grown(Drawing draw, double scale, double turn = 0);  // the same larger, and turned by radians
Drawing both(Drawing lower, Drawing upper);
