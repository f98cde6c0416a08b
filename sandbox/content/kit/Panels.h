#pragma once
#include "sandbox/content/drawing/Paper.h"

// What screens lie on: panels, plates, ribbons, rows. x, y is the upper left unless said otherwise.

Paint goldEdge(double x0, double y0, double x1, double y1);  // of all golden edges, from the lit corner to the far one
// Soft dark (or bright) seam along the inside of the shape.
void innerShadow(Pen pen, const Shape& shape, double width, double blur, double dy, double alpha, Colour colour);
void raisedText(Pen pen, const std::string& words, double x, double y, double size, Colour colour = ON_BUTTON,
                const char* font = SANS);  // with its own copy below it, centred on x, y

// The way into the panel from one of its corners.
struct Corner {
    int right, down;
};
inline constexpr Corner CORNERS[] = {{1, 1}, {-1, 1}, {1, -1}, {-1, -1}};
// Two leaves and a diamond, perhaps with a gem, on a corner at x, y.
void cornerLeaves(Pen pen, double x, double y, Corner corner, double scale, Colour gem = {});
void leavesOnCorners(Pen pen, double x, double y, double w, double h, double scale, Colour gem = {});  // on all four

// Two golden lines with a coloured band between them, 13 wide in all, round an open middle.
void pictureFrame(Pen pen, double x, double y, double w, double h, const Stops& band, double leafScale);

struct Panel {
    double radius = 10;
    bool corners = true, pattern = true;
};
void panel(Pen pen, double x, double y, double w, double h, const Panel& look = {});  // slate with a golden edge
void well(Pen pen, double x, double y, double w, double h);                           // sunk area in a panel

struct Parchment {
    double radius = 6;
    unsigned seed = 1;
    bool lifted = true;
};
void parchment(Pen pen, double x, double y, double w, double h, const Parchment& look = {});  // warm sheet for reading

enum class RibbonKind { red, blue, gold };
// Folded paper ribbon for a title, centred on x, its upper edge at y.
void ribbon(Pen pen, double x, double y, double w, double h, const std::string& title = "", double size = 28,
            RibbonKind kind = RibbonKind::red);

void plate(Pen pen, double x, double y, double w, double h, double radius = 0);  // dark; its ends are round without a radius
void namePlate(Pen pen, double x, double y);  // hanging name of a building, 66 by 29, centred on x
void listRow(Pen pen, double x, double y, double w, double h, bool chosen = false);  // lighter strip of slate
void inputField(Pen pen, double x, double y, double w, double h);                    // paper strip to write on
void speechBubble(Pen pen, double x, double y, double w, double h);                  // its tip points to the left
void tipStrip(Pen pen, double x, double y, double w, double h);                      // dark, fading at both ends
void confirmPanel(Pen pen, double x, double y, double w, double h);                  // parchment over room for buttons
void starCloth(Pen pen, double w, double h);  // under full-screen windows; tiles of 320 by 160 fit together
