#pragma once
#include "sandbox/content/files/Film.h"

// Those who stand and stroll about the town, as one clip whose 0, 0 is the town's upper left corner.
Film townspeople(const std::string& name);
