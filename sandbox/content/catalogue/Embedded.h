#pragma once
#include "sandbox/content/files/Output.h"

// Writes what the client carries in itself: logo, box and tip skins, the first progress bar.
void makeEmbedded(const Output& output);
