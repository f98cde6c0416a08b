#pragma once
#include "sandbox/content/Output.h"

// Writes everybody who appears: the animated figures in "role/", their heads in "photo/", half-length pictures in "portrait/"
// and what they hold in "weapon/".
void makeFigures(const Output& out);
