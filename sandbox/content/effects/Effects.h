#pragma once
#include "sandbox/content/effects/Act.h"

// The clips of fights: skills and blows drawn for a fighter on the left who aims to the right, and what blessings show.
std::vector<Film> skillEffects();
// The names of the great skills, as they are cried out before the blow.
std::vector<Film> skillWords();
// The clips of screens: rewards, marks, arrows, victory and defeat.
std::vector<Film> screenEffects();

// A constant of this type, in the art file of a feature, adds the feature's own clips to those of the screens.
struct ListedClips {
    explicit ListedClips(std::vector<Film> (*clips)());
};
