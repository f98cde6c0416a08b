#pragma once
#include "sandbox/content/effects/Act.h"

// The clips of fights: skills and blows drawn for a fighter on the left who aims to the right, and what blessings show.
std::vector<Film> skillEffects();
// The clips of screens: rewards, marks, arrows, victory and defeat.
std::vector<Film> screenEffects();
