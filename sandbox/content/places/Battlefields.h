#pragma once
#include "sandbox/content/files/Output.h"

// Writes the grounds that battles are fought on into "scene/", one for each chapter, one for the arena and one for the dungeons:
// a calm floor below y 190, where the fighters stand, and what tells the place above it.
void makeBattlefields(const Output& output);
