#pragma once
#include "game/tables/HeroData.h"

// Lets the hero speak whom the player has chosen on a screen, unless it would be the same voice twice running.
class HeroVoice {
public:
    void play(const HeroData& hero);  // the player's heroes fall silent first

private:
    std::string heardLast;
};
