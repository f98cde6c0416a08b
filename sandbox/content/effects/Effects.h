#pragma once
#include "sandbox/content/effects/Act.h"

// The word of a power skill stands this much above the point where it is played, clear of the fighters' heads.
constexpr double WORD_Y = -100;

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
