#pragma once
#include "sandbox/content/drawing/Paper.h"

#include <map>

// Pictures of skills, 80 by 80, by the number in their name: one gesture on a glowing ground.
std::map<int, Drawing> skillPictures();
