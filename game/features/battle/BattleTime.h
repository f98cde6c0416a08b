#pragma once
#include "game/framework/Constants.h"

// How long something that belongs to the fight takes at the speed that the player has chosen.
inline double battleSeconds(double atSingleSpeed) { return atSingleSpeed / constants().speed; }
