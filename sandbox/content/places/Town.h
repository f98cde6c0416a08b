#pragma once
#include "sandbox/content/files/Output.h"

// Writes the town into "home/": the wide picture, its clouds, and the buildings that stand in it, some of them moving.
void makeTown(const Output& output);
