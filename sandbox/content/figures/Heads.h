#pragma once
#include "sandbox/content/figures/Hero.h"

// Heads. The centre of the face is at 0, 0; the face is 62 wide and 60 high and looks to the left.

void head(Pen pen, const Hero& hero);        // without what is behind it
void behindHead(Pen pen, const Hero& hero);  // back hair and parts of the hat, up to 113 above and 59 below
void wholeHead(Pen pen, const Hero& hero);

// One eye round x, y, 15 wide and 16 high at size 1; narrow squeezes the far one.
void eye(Pen pen, double x, double y, double size, double narrow, Colour colour, Lids lids = Lids::open);
void brow(Pen pen, double x, double y, double length, double tilt, double width, Colour colour);
