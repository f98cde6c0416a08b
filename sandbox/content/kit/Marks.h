#pragma once
#include "sandbox/content/drawing/Paper.h"

// Frames, bars and small signs.

void bar(Pen pen, double x, double y, double w, double h, double share, Colour colour);  // filled to a share; 0 is a trough
void barFill(Pen pen, double x, double y, double w, double h, Colour colour);            // what fills a trough
Paint qualityEdge(Colour colour, double size);  // of a frame's rim in the colour of its quality

// Frames of things and heroes. Quality is 0 to 6; every second step adds an ornament. The drawings fill size by size.
void itemGround(Pen pen, double x, double y, double size, int quality);  // what lies under the icon
void itemFrame(Pen pen, double x, double y, double size, int quality);   // what lies over it
void heroFrame(Pen pen, double x, double y, double size, int quality);

// A glow with rays, behind what is on show. Both fade out before the radius.
void sunburst(Pen pen, double x, double y, double radius, Colour colour, double strength);

void starRow(Pen pen, double x, double y, int reached, double size, double gap, int total = 0);  // centred on x, y
void rankBadge(Pen pen, double x, double y, int rank, double scale = 1);  // 0 to 5; box -40, -33 … 40, 29 round x, y
void newBadge(Pen pen, double x, double y, const std::string& word, double scale = 1);  // red seal of radius 22
void alertMark(Pen pen, double x, double y, double radius);                             // red disc with an exclamation mark
void waitingRing(Pen pen, double x, double y);                                          // beads on a circle of radius 26
void padlock(Pen pen, double x, double y, double scale = 1);                            // box -16, -22 … 16, 18
void tick(Pen pen, double x, double y, double scale = 1);                               // green; box -20, -18 … 20, 16
void stamp(Pen pen, double x, double y, double w, double h, const std::string& word, Colour colour);  // slanted, framed word
