#pragma once
#include "sandbox/content/files/Output.h"

// Writes everybody who appears: figures in "role/", their heads in "photo/", half-length pictures in
// "portrait/", and what they hold in "weapon/".
void makeFigures(const Output& out);

// Writes the clips of skills and screens in "skill/", "effect/" and "fight/", and the progress bar of the start.
void makeClips(const Output& out);
