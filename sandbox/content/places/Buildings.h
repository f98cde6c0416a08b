#pragma once
#include "sandbox/content/drawing/Paper.h"

// Buildings that can be tapped, so they carry an ink line. The middle of the front's foot is on 0, 0; each has a shaded
// right side that goes 28 to the right and 14 up. What moves (smoke, fire, whirls) is left to whoever shows them.

void hall(Pen pen);       // of heroes, with a golden dome; box -118, -243 … 118, 11
void tavern(Pen pen);     // timber-framed, a mug on its sign; box -117, -202 … 106, 14
void smithy(Pen pen);     // open forge, anvil, a hammer on the roof; box -94, -167 … 102, 10
void orbTower(Pen pen);   // its cup holds a glowing orb; box -46, -207 … 46, 3
void arena(Pen pen);      // round, flags on the far rim, a barred gate; box -108, -141 … 109, 15
void shop(Pen pen);       // potions behind a striped awning; box -88, -126 … 88, 8
void portal(Pen pen);     // stone arch with a compass; box -87, -163 … 87, 15
void guild(Pen pen);      // long house with shields on its front; box -112, -140 … 112, 10
void statue(Pen pen);     // golden lion on a pedestal for the best; box -44, -122 … 44, 10
void trialGate(Pen pen);  // gate in a rock, a bull's skull above it; box -104, -128 … 104, 10

void whirl(Pen pen);          // the light in the portal's arch, round its middle
Shape portalOpening();        // what the whirl shows through
void floatingStone(Pen pen);  // 14 wide
void floatingCrystal(Pen pen);

void masonry(Pen pen, const Shape& wall, Colour colour, unsigned seed, double size, double alpha);  // some stones showing
