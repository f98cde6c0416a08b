#pragma once
#include "sandbox/content/files/Output.h"

// Writes everybody who appears and all that moves: figures in "role/", their heads in "photo/", half-length pictures in
// "portrait/", what they hold in "weapon/", clips in "skill/", "effect/" and "fight/", and the progress bar of the start.
void makeFigures(const Output& out);

// The clips of skills and screens.
void makeClips(const Output& out);
